namespace ruvod.vavoz.type;

/// <summary>A circle and a height above it. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct CylinderF : IValue
{
    public CircleF Circle;
    public float Height;
    bool empty_;

    public CylinderF(float x, float y, float h, float radius, float height) : this(x, y, h, radius, height, false) { }
    internal CylinderF(float x, float y, float h, float radius, float height, bool empty) => (Circle, Height, empty_) = (new(x, y, h, radius), height, empty);
    public CylinderF(CircleF circle, float height) => (Circle, Height) = (circle, height);

    public float X { readonly get => Circle.X; set => Circle.X = value; }
    public float Y { readonly get => Circle.Y; set => Circle.Y = value; }
    public float H { readonly get => Circle.H; set => Circle.H = value; }
    public float Radius { readonly get => Circle.Radius; set => Circle.Radius = value; }
    public readonly bool IsEmpty => empty_;
    public void Set(float x, float y, float h, float radius, float height) => Set(new(x, y, h, radius), height);
    public void Set(CircleF circle, float height) => (Circle, Height) = (circle, height);

    public static explicit operator Cylinder(CylinderF c) => new((int)c.X, (int)c.Y, (int)c.H, (int)c.Radius, (int)c.Height, c.empty_);

    public void Each<W>(ref W n) where W : INumbers { Circle.Each(ref n); n.Next("Height", ref Height); }

    public override readonly bool Equals(object? obj) => obj is CylinderF c && empty_ == c.empty_ && Height.Equals(c.Height) && Circle.Equals(c.Circle);
    public override readonly int GetHashCode() => HashCode.Combine(Circle, Height, empty_);

    /// <summary>The height stands before the radius, other than in the bytes.</summary>
    public override readonly string ToString() => empty_ ? "null" : $"( X:{X} Y:{Y} H:{H} Height:{Height} Radius:{Radius} )";
}
