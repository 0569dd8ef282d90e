namespace ruvod.vavoz.type;

/// <summary>A place on the plane, and a height. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct Point : IValue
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

    public void Each<W>(ref W n) where W : INumbers { n.Next("X", ref X); n.Next("Y", ref Y); n.Next("H", ref H); }
    public override readonly bool Equals(object? obj) => Values.Equal(this, obj);
    public override readonly int GetHashCode() => Values.Hash(this);
    public override readonly string ToString() => Values.Text(this);
}
