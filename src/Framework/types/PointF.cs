using System.Diagnostics.CodeAnalysis;
using ruvod.vavoz.m3d4.util3d;

namespace ruvod.vavoz.type;

/// <summary>A place on the plane, and a height. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct PointF : ISerializable
{
    public float X, Y, H;
    bool empty_;

    public static readonly PointF Null = new(0, 0, 0, true);

    public PointF(float x, float y, float h) : this(x, y, h, false) { }
    internal PointF(float x, float y, float h, bool empty) => (X, Y, H, empty_) = (x, y, h, empty);

    /// <summary>The ground under a vector, which is upright in y; without a vector no value.</summary>
    public PointF(Vector3D? vector) : this(vector?.x_ ?? 0, vector?.z_ ?? 0, vector?.y_ ?? 0, vector == null) { }

    public readonly bool IsEmpty => empty_;
    public void Set(float x, float y, float h) => (X, Y, H) = (x, y, h);

    public float Length
    {
        readonly get => FastMath.Sqrt(X * X + Y * Y);
        set => this = Normalize() * value;
    }

    public readonly float Length2 => X * X + Y * Y;
    public readonly float Cross(PointF v) => X * v.Y - Y * v.X;
    public readonly float Dot(PointF v) => X * v.X + Y * v.Y;

    /// <summary>Length 1 on the plane; the height stays.</summary>
    public readonly PointF Normalize() => Length is var length and > 0 ? new(X / length, Y / length, H) : this;

    public static explicit operator Point(PointF p) => new((int)p.X, (int)p.Y, (int)p.H, p.empty_);
    public static PointF operator +(PointF z, PointF w) => new(z.X + w.X, z.Y + w.Y, z.H + w.H);
    public static PointF operator -(PointF z, PointF w) => new(z.X - w.X, z.Y - w.Y, z.H - w.H);
    public static PointF operator *(PointF z, PointF w) => new(z.X * w.X, z.Y * w.Y, z.H * w.H);
    public static PointF operator /(PointF z, PointF w) => new(z.X / w.X, z.Y / w.Y, z.H / w.H);
    public static PointF operator +(PointF z, float k) => new(z.X + k, z.Y + k, z.H + k);
    public static PointF operator -(PointF z, float k) => new(z.X - k, z.Y - k, z.H - k);
    public static PointF operator *(PointF z, float k) => new(z.X * k, z.Y * k, z.H * k);
    public static PointF operator /(PointF z, float k) => new(z.X / k, z.Y / k, z.H / k);
    public static PointF operator ++(PointF z) => new(z.X + 1, z.Y + 1, z.H + 1, z.empty_);
    public static PointF operator --(PointF z) => new(z.X - 1, z.Y - 1, z.H - 1, z.empty_);
    public static PointF operator +(PointF z) => new(z.X, z.Y, z.H);
    public static PointF operator -(PointF z) => new(-z.X, -z.Y, -z.H);

    public static bool operator ==(PointF a, PointF b) =>
        a.empty_ == b.empty_ && (a.empty_ || (a.X == b.X && a.Y == b.Y && a.H == b.H));

    public static bool operator !=(PointF a, PointF b) => !(a == b);
    public static bool operator ==(PointF a, object? b) => b == null ? a.empty_ : b is PointF other && a == other;
    public static bool operator !=(PointF a, object? b) => !(a == b);
    public static bool operator true(PointF a) => !a.empty_;
    public static bool operator false(PointF a) => a.empty_;
    public static bool operator !(PointF a) => a.empty_;

    /// <summary>Unlike the operator this tells empty values with different numbers apart, as the hash does.</summary>
    public override readonly bool Equals([NotNullWhen(true)] object? obj) =>
        obj is PointF other && empty_ == other.empty_ && X == other.X && Y == other.Y && H == other.H;

    public override readonly int GetHashCode() => HashCode.Combine(X, Y, H, empty_);

    public override readonly string ToString() =>
        empty_ ? "null" : FormattableString.Invariant($"( X:{X} Y:{Y} H:{H} )");

    public readonly void Serialize(OutputStream stream)
    {
        if (empty_) throw new NullReferenceException("an empty value has no bytes");
        StreamUtil.WriteFloat(stream, X);
        StreamUtil.WriteFloat(stream, Y);
        StreamUtil.WriteFloat(stream, H);
    }

    public void Deserialize(InputStream stream)
    {
        X = StreamUtil.ReadFloat(stream);
        Y = StreamUtil.ReadFloat(stream);
        H = StreamUtil.ReadFloat(stream);
    }
}
