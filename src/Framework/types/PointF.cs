using ruvod.vavoz.m3d4.util3d;

namespace ruvod.vavoz.type;

/// <summary>A place on the plane, and a height. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct PointF : IValue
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

    public void Each<W>(ref W n) where W : INumbers { n.Next("X", ref X); n.Next("Y", ref Y); n.Next("H", ref H); }
    public override readonly bool Equals(object? obj) => Values.Equal(this, obj);
    public override readonly int GetHashCode() => Values.Hash(this);
    public override readonly string ToString() => Values.Text(this);
}
