using ruvod.vavoz.m3d4.util3d;

namespace ruvod.vavoz.util;

// The framework's small values: their numbers alone. Whether a value is empty isn't stored.
public static partial class StreamUtil
{
    static void WriteValue<T>(OutputStream os, T data) where T : struct, IValue
    {
        var writer = new Values.Writer(os);
        data.Each(ref writer);
    }

    static T ReadValue<T>(InputStream stream) where T : struct, IValue
    {
        var value = default(T);
        var reader = new Values.Reader(stream);
        value.Each(ref reader);
        return value;
    }

    public static void WritePoint(OutputStream os, Point data) => WriteValue(os, data);
    public static void WritePointF(OutputStream os, PointF data) => WriteValue(os, data);
    public static void WriteLocation(OutputStream os, Location data) => WriteValue(os, data);
    public static void WriteCircle(OutputStream os, Circle data) => WriteValue(os, data);
    public static void WriteCircleF(OutputStream os, CircleF data) => WriteValue(os, data);
    public static void WriteCylinder(OutputStream os, Cylinder data) => WriteValue(os, data);
    public static void WriteCylinderF(OutputStream os, CylinderF data) => WriteValue(os, data);
    public static void WriteRect(OutputStream os, Rect data) => WriteValue(os, data);
    public static void WriteRectF(OutputStream os, RectF data) => WriteValue(os, data);
    public static void WriteSize(OutputStream os, Size data) => WriteValue(os, data);
    public static void WriteSizeF(OutputStream os, SizeF data) => WriteValue(os, data);
    public static void WriteFixedFloat(OutputStream os, FixedFloat data) => data.Serialize(os);
    public static void WriteVector3D(OutputStream os, Vector3D value) => value.Serialize(os);

    public static Point ReadPoint(InputStream stream) => ReadValue<Point>(stream);
    public static PointF ReadPointF(InputStream stream) => ReadValue<PointF>(stream);
    public static Location ReadLocation(InputStream stream) => ReadValue<Location>(stream);
    public static Circle ReadCircle(InputStream stream) => ReadValue<Circle>(stream);
    public static CircleF ReadCircleF(InputStream stream) => ReadValue<CircleF>(stream);
    public static Cylinder ReadCylinder(InputStream stream) => ReadValue<Cylinder>(stream);
    public static CylinderF ReadCylinderF(InputStream stream) => ReadValue<CylinderF>(stream);
    public static Rect ReadRect(InputStream stream) => ReadValue<Rect>(stream);
    public static RectF ReadRectF(InputStream stream) => ReadValue<RectF>(stream);
    public static Size ReadSize(InputStream stream) => ReadValue<Size>(stream);
    public static SizeF ReadSizeF(InputStream stream) => ReadValue<SizeF>(stream);
    public static FixedFloat ReadFixedFloat(InputStream stream) => new() { Value = ReadLong(stream) };
    public static Vector3D ReadVector3D(InputStream stream) => new(ReadFloat(stream), ReadFloat(stream), ReadFloat(stream));

    /// <summary>Records of an older edition hold ten-thousandths.</summary>
    public static Vector3D ReadVector3D_iOS_OLD(InputStream stream) =>
        new(ReadFloat_iOS_OLD(stream), ReadFloat_iOS_OLD(stream), ReadFloat_iOS_OLD(stream));
}
