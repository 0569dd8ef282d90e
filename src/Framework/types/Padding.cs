using System.Diagnostics.CodeAnalysis;

namespace ruvod.vavoz.type;

/// <summary>Four margins. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct Padding : ISerializable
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

    public static bool operator ==(Padding a, Padding b) =>
        a.empty_ == b.empty_ && (a.empty_ || (a.Left == b.Left && a.Top == b.Top && a.Right == b.Right && a.Bottom == b.Bottom));

    public static bool operator !=(Padding a, Padding b) => !(a == b);
    public static bool operator ==(Padding a, object? b) => b == null ? a.empty_ : b is Padding other && a == other;
    public static bool operator !=(Padding a, object? b) => !(a == b);
    public static bool operator true(Padding a) => !a.empty_;
    public static bool operator false(Padding a) => a.empty_;
    public static bool operator !(Padding a) => a.empty_;

    /// <summary>Unlike the operator this tells empty values with different numbers apart, as the hash does.</summary>
    public override readonly bool Equals([NotNullWhen(true)] object? obj) =>
        obj is Padding other && empty_ == other.empty_ && Left == other.Left && Top == other.Top && Right == other.Right && Bottom == other.Bottom;

    public override readonly int GetHashCode() => HashCode.Combine(Left, Top, Right, Bottom, empty_);

    public override readonly string ToString() =>
        empty_ ? "null" : FormattableString.Invariant($"( Left:{Left} Top:{Top} Right:{Right} Bottom:{Bottom} )");

    public readonly void Serialize(OutputStream stream)
    {
        if (empty_) throw new NullReferenceException("an empty value has no bytes");
        StreamUtil.WriteInt(stream, Left);
        StreamUtil.WriteInt(stream, Top);
        StreamUtil.WriteInt(stream, Right);
        StreamUtil.WriteInt(stream, Bottom);
    }

    public void Deserialize(InputStream stream)
    {
        Left = StreamUtil.ReadInt(stream);
        Top = StreamUtil.ReadInt(stream);
        Right = StreamUtil.ReadInt(stream);
        Bottom = StreamUtil.ReadInt(stream);
    }
}
