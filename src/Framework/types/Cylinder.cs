namespace ruvod.vavoz.type;

/// <summary>A circle and a height above it. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct Cylinder : IValue
{
    public Circle Circle;
    public int Height;
    bool empty_;

    public static readonly Cylinder Null = new(0, 0, 0, 0, 0, true);

    public Cylinder(int x, int y, int h, int radius, int height) : this(x, y, h, radius, height, false) { }
    internal Cylinder(int x, int y, int h, int radius, int height, bool empty) => (Circle, Height, empty_) = (new(x, y, h, radius), height, empty);
    public Cylinder(Circle circle, int height) => (Circle, Height) = (circle, height);

    public int X { readonly get => Circle.X; set => Circle.X = value; }
    public int Y { readonly get => Circle.Y; set => Circle.Y = value; }
    public int H { readonly get => Circle.H; set => Circle.H = value; }
    public int Radius { readonly get => Circle.Radius; set => Circle.Radius = value; }
    public readonly bool IsEmpty => empty_;
    public void Set(int x, int y, int h, int radius, int height) => Set(new(x, y, h, radius), height);
    public void Set(Circle circle, int height) => (Circle, Height) = (circle, height);

    public static implicit operator CylinderF(Cylinder c) => new(c.X, c.Y, c.H, c.Radius, c.Height, c.empty_);

    public void Each<W>(ref W n) where W : INumbers { Circle.Each(ref n); n.Next("Height", ref Height); }

    public override readonly bool Equals(object? obj) => obj is Cylinder c && empty_ == c.empty_ && Height.Equals(c.Height) && Circle.Equals(c.Circle);
    public override readonly int GetHashCode() => HashCode.Combine(Circle, Height, empty_);

    /// <summary>The height stands before the radius, other than in the bytes.</summary>
    public override readonly string ToString() => empty_ ? "null" : $"( X:{X} Y:{Y} H:{H} Height:{Height} Radius:{Radius} )";
}
