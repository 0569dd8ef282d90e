namespace ruvod.vavoz.type;

/// <summary>A cell of a grid, and its floor. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct Location : IValue
{
    public int Xi, Yi, Hi;
    bool empty_;

    public static readonly Location Null = new(0, 0, 0, true);

    public Location(int xi, int yi, int hi) : this(xi, yi, hi, false) { }
    internal Location(int xi, int yi, int hi, bool empty) => (Xi, Yi, Hi, empty_) = (xi, yi, hi, empty);

    public readonly bool IsEmpty => empty_;
    public void Set(int xi, int yi, int hi) => (Xi, Yi, Hi) = (xi, yi, hi);

    public static implicit operator Point(Location z) => new(z.Xi, z.Yi, z.Hi, z.empty_);
    public static implicit operator Location(Point p) => new(p.X, p.Y, p.H, p.IsEmpty);
    public static Location operator +(Location z, Location w) => new(z.Xi + w.Xi, z.Yi + w.Yi, z.Hi + w.Hi);
    public static Location operator -(Location z, Location w) => new(z.Xi - w.Xi, z.Yi - w.Yi, z.Hi - w.Hi);
    public static Location operator *(Location z, Location w) => new(z.Xi * w.Xi, z.Yi * w.Yi, z.Hi * w.Hi);
    public static Location operator /(Location z, Location w) => new(z.Xi / w.Xi, z.Yi / w.Yi, z.Hi / w.Hi);
    public static Location operator +(Location z, int k) => new(z.Xi + k, z.Yi + k, z.Hi + k);
    public static Location operator -(Location z, int k) => new(z.Xi - k, z.Yi - k, z.Hi - k);
    public static Location operator *(Location z, int k) => new(z.Xi * k, z.Yi * k, z.Hi * k);
    public static Location operator /(Location z, int k) => new(z.Xi / k, z.Yi / k, z.Hi / k);
    public static Location operator ++(Location z) => new(z.Xi + 1, z.Yi + 1, z.Hi + 1, z.empty_);
    public static Location operator --(Location z) => new(z.Xi - 1, z.Yi - 1, z.Hi - 1, z.empty_);
    public static Location operator +(Location z) => new(z.Xi, z.Yi, z.Hi);
    public static Location operator -(Location z) => new(-z.Xi, -z.Yi, -z.Hi);

    public void Each<W>(ref W n) where W : INumbers { n.Next("Xi", ref Xi); n.Next("Yi", ref Yi); n.Next("Hi", ref Hi); }
    public override readonly bool Equals(object? obj) => Values.Equal(this, obj);
    public override readonly int GetHashCode() => Values.Hash(this);
    public override readonly string ToString() => Values.Text(this);
}
