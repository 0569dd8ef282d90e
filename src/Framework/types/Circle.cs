namespace ruvod.vavoz.type;

/// <summary>A centre and a radius. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct Circle : IValue
{
    public Point Position;
    public int Radius;
    bool empty_;

    public static readonly Circle Null = new(0, 0, 0, 0, true);

    public Circle(int x, int y, int h, int radius) : this(x, y, h, radius, false) { }
    internal Circle(int x, int y, int h, int radius, bool empty) => (Position, Radius, empty_) = (new(x, y, h), radius, empty);
    public Circle(Point position, int radius) => (Position, Radius) = (position, radius);

    public int X { readonly get => Position.X; set => Position.X = value; }
    public int Y { readonly get => Position.Y; set => Position.Y = value; }
    public int H { readonly get => Position.H; set => Position.H = value; }
    public readonly bool IsEmpty => empty_;
    public void Set(int x, int y, int h, int radius) => Set(new(x, y, h), radius);
    public void Set(Point position, int radius) => (Position, Radius) = (position, radius);

    public static implicit operator CircleF(Circle c) => new(c.X, c.Y, c.H, c.Radius, c.empty_);

    public void Each<W>(ref W n) where W : INumbers { Position.Each(ref n); n.Next("Radius", ref Radius); }

    // A missing centre makes another circle here, though == looks at the numbers alone.
    public override readonly bool Equals(object? obj) => obj is Circle c && empty_ == c.empty_ && Radius.Equals(c.Radius) && Position.Equals(c.Position);
    public override readonly int GetHashCode() => HashCode.Combine(Position, Radius, empty_);
    public override readonly string ToString() => Values.Text(this);
}
