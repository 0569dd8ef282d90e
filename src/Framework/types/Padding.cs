namespace ruvod.vavoz.type;

/// <summary>Four margins. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct Padding : IValue
{
    public int Left, Top, Right, Bottom;
    bool empty_;

    public static readonly Padding Null = new(0, 0, 0, 0, true);

    public Padding(int left, int top, int right, int bottom) : this(left, top, right, bottom, false) { }
    internal Padding(int left, int top, int right, int bottom, bool empty) => (Left, Top, Right, Bottom, empty_) = (left, top, right, bottom, empty);

    public readonly bool IsEmpty => empty_;
    public void Set(int left, int top, int right, int bottom) => (Left, Top, Right, Bottom) = (left, top, right, bottom);

    public Padding(int all) : this(all, all, all, all) { }
    public void Set(int all) => Set(all, all, all, all);
    public readonly Size Size => new(Left + Right, Top + Bottom);
    public static implicit operator PaddingF(Padding p) => new(p.Left, p.Top, p.Right, p.Bottom, p.empty_);

    public void Each<W>(ref W n) where W : INumbers { n.Next("Left", ref Left); n.Next("Top", ref Top); n.Next("Right", ref Right); n.Next("Bottom", ref Bottom); }
    public override readonly bool Equals(object? obj) => Values.Equal(this, obj);
    public override readonly int GetHashCode() => Values.Hash(this);
    public override readonly string ToString() => Values.Text(this);
}
