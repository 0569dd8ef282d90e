namespace ruvod.vavoz.type;

/// <summary>A width and a height. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct Size : IValue
{
    public int Width, Height;
    bool empty_;

    public static readonly Size Null = new(0, 0, true);

    public Size(int width, int height) : this(width, height, false) { }
    internal Size(int width, int height, bool empty) => (Width, Height, empty_) = (width, height, empty);

    public readonly bool IsEmpty => empty_;
    public void Set(int width, int height) => (Width, Height) = (width, height);

    public static implicit operator SizeF(Size s) => new(s.Width, s.Height, s.empty_);

    public void Each<W>(ref W n) where W : INumbers { n.Next("Width", ref Width); n.Next("Height", ref Height); }
    public override readonly bool Equals(object? obj) => Values.Equal(this, obj);
    public override readonly int GetHashCode() => Values.Hash(this);
    public override readonly string ToString() => Values.Text(this);
}
