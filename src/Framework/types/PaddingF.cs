namespace ruvod.vavoz.type;

/// <summary>Four margins. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct PaddingF : IValue
{
    public float Left, Top, Right, Bottom;
    bool empty_;

    public static readonly PaddingF Null = new(0, 0, 0, 0, true);

    public PaddingF(float left, float top, float right, float bottom) : this(left, top, right, bottom, false) { }
    internal PaddingF(float left, float top, float right, float bottom, bool empty) => (Left, Top, Right, Bottom, empty_) = (left, top, right, bottom, empty);

    public readonly bool IsEmpty => empty_;
    public void Set(float left, float top, float right, float bottom) => (Left, Top, Right, Bottom) = (left, top, right, bottom);

    public PaddingF(float all) : this(all, all, all, all) { }
    public void Set(float all) => Set(all, all, all, all);
    public readonly SizeF Size => new(Left + Right, Top + Bottom);
    public static explicit operator Padding(PaddingF p) => new((int)p.Left, (int)p.Top, (int)p.Right, (int)p.Bottom, p.empty_);

    public void Each<W>(ref W n) where W : INumbers { n.Next("Left", ref Left); n.Next("Top", ref Top); n.Next("Right", ref Right); n.Next("Bottom", ref Bottom); }
    public override readonly bool Equals(object? obj) => Values.Equal(this, obj);
    public override readonly int GetHashCode() => Values.Hash(this);
    public override readonly string ToString() => Values.Text(this);
}
