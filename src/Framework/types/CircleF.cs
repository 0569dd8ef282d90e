namespace ruvod.vavoz.type;

/// <summary>A centre and a radius. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct CircleF : IValue
{
    public PointF Position;
    public float Radius;
    bool empty_;

    public static readonly CircleF Null = new(0, 0, 0, 0, true);

    public CircleF(float x, float y, float h, float radius) : this(x, y, h, radius, false) { }
    internal CircleF(float x, float y, float h, float radius, bool empty) => (Position, Radius, empty_) = (new(x, y, h), radius, empty);
    public CircleF(PointF position, float radius) => (Position, Radius) = (position, radius);

    public float X { readonly get => Position.X; set => Position.X = value; }
    public float Y { readonly get => Position.Y; set => Position.Y = value; }
    public float H { readonly get => Position.H; set => Position.H = value; }
    public readonly bool IsEmpty => empty_;
    public void Set(float x, float y, float h, float radius) => Set(new(x, y, h), radius);
    public void Set(PointF position, float radius) => (Position, Radius) = (position, radius);

    public static explicit operator Circle(CircleF c) => new((int)c.X, (int)c.Y, (int)c.H, (int)c.Radius, c.empty_);

    public void Each<W>(ref W n) where W : INumbers { Position.Each(ref n); n.Next("Radius", ref Radius); }

    // A missing centre makes another circle here, though == looks at the numbers alone.
    public override readonly bool Equals(object? obj) => obj is CircleF c && empty_ == c.empty_ && Radius.Equals(c.Radius) && Position.Equals(c.Position);
    public override readonly int GetHashCode() => HashCode.Combine(Position, Radius, empty_);
    public override readonly string ToString() => Values.Text(this);
}
