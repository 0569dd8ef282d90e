namespace ruvod.vavoz.type;

/// <summary>A width and a height. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct SizeF : IValue
{
    public float Width, Height;
    bool empty_;

    public SizeF(float width, float height) : this(width, height, false) { }
    internal SizeF(float width, float height, bool empty) => (Width, Height, empty_) = (width, height, empty);

    public readonly bool IsEmpty => empty_;
    public void Set(float width, float height) => (Width, Height) = (width, height);

    public void Each<W>(ref W n) where W : INumbers { n.Next("Width", ref Width); n.Next("Height", ref Height); }
    public override readonly bool Equals(object? obj) => Values.Equal(this, obj);
    public override readonly int GetHashCode() => Values.Hash(this);
    public override readonly string ToString() => Values.Text(this);
}
