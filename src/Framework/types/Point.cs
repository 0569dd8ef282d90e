using System.Diagnostics.CodeAnalysis;

namespace ruvod.vavoz.type;

/// <summary>A place on the plane, and a height. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct Point : ISerializable
{
    public int X, Y, H;
    bool empty_;

    public static readonly Point Null = new(0, 0, 0, true);

    public Point(int x, int y, int h) : this(x, y, h, false) { }
    internal Point(int x, int y, int h, bool empty) => (X, Y, H, empty_) = (x, y, h, empty);

    public readonly bool IsEmpty => empty_;
    public void Set(int x, int y, int h) => (X, Y, H) = (x, y, h);

    public readonly float Length => FastMath.Sqrt(X * X + Y * Y);
    public readonly float Length2 => X * X + Y * Y;
    public readonly int Cross(Point v) => X * v.Y - Y * v.X;
    public readonly int Dot(Point v) => X * v.X + Y * v.Y;
    public readonly PointF Normalize() => ((PointF)this).Normalize();

    public static implicit operator PointF(Point p) => new(p.X, p.Y, p.H, p.empty_);
    public static Point operator +(Point z, Point w) => new(z.X + w.X, z.Y + w.Y, z.H + w.H);
    public static Point operator -(Point z, Point w) => new(z.X - w.X, z.Y - w.Y, z.H - w.H);
    public static Point operator *(Point z, Point w) => new(z.X * w.X, z.Y * w.Y, z.H * w.H);
    public static Point operator /(Point z, Point w) => new(z.X / w.X, z.Y / w.Y, z.H / w.H);
    public static Point operator +(Point z, int k) => new(z.X + k, z.Y + k, z.H + k);
    public static Point operator -(Point z, int k) => new(z.X - k, z.Y - k, z.H - k);
    public static Point operator *(Point z, int k) => new(z.X * k, z.Y * k, z.H * k);
    public static Point operator /(Point z, int k) => new(z.X / k, z.Y / k, z.H / k);
    public static Point operator ++(Point z) => new(z.X + 1, z.Y + 1, z.H + 1, z.empty_);
    public static Point operator --(Point z) => new(z.X - 1, z.Y - 1, z.H - 1, z.empty_);
    public static Point operator +(Point z) => new(z.X, z.Y, z.H);
    public static Point operator -(Point z) => new(-z.X, -z.Y, -z.H);

    public static bool operator ==(Point a, Point b) =>
        a.empty_ == b.empty_ && (a.empty_ || (a.X == b.X && a.Y == b.Y && a.H == b.H));

    public static bool operator !=(Point a, Point b) => !(a == b);
    public static bool operator ==(Point a, object? b) => b == null ? a.empty_ : b is Point other && a == other;
    public static bool operator !=(Point a, object? b) => !(a == b);
    public static bool operator true(Point a) => !a.empty_;
    public static bool operator false(Point a) => a.empty_;
    public static bool operator !(Point a) => a.empty_;

    /// <summary>Unlike the operator this tells empty values with different numbers apart, as the hash does.</summary>
    public override readonly bool Equals([NotNullWhen(true)] object? obj) =>
        obj is Point other && empty_ == other.empty_ && X == other.X && Y == other.Y && H == other.H;

    public override readonly int GetHashCode() => HashCode.Combine(X, Y, H, empty_);

    public override readonly string ToString() =>
        empty_ ? "null" : FormattableString.Invariant($"( X:{X} Y:{Y} H:{H} )");

    public readonly void Serialize(OutputStream stream)
    {
        if (empty_) throw new NullReferenceException("an empty value has no bytes");
        StreamUtil.WriteInt(stream, X);
        StreamUtil.WriteInt(stream, Y);
        StreamUtil.WriteInt(stream, H);
    }

    public void Deserialize(InputStream stream)
    {
        X = StreamUtil.ReadInt(stream);
        Y = StreamUtil.ReadInt(stream);
        H = StreamUtil.ReadInt(stream);
    }
}
