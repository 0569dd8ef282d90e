using System.Diagnostics.CodeAnalysis;

namespace ruvod.vavoz.type;

/// <summary>Four margins. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct PaddingF : ISerializable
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

    public static bool operator ==(PaddingF a, PaddingF b) =>
        a.empty_ == b.empty_ && (a.empty_ || (a.Left == b.Left && a.Top == b.Top && a.Right == b.Right && a.Bottom == b.Bottom));

    public static bool operator !=(PaddingF a, PaddingF b) => !(a == b);
    public static bool operator ==(PaddingF a, object? b) => b == null ? a.empty_ : b is PaddingF other && a == other;
    public static bool operator !=(PaddingF a, object? b) => !(a == b);
    public static bool operator true(PaddingF a) => !a.empty_;
    public static bool operator false(PaddingF a) => a.empty_;
    public static bool operator !(PaddingF a) => a.empty_;

    /// <summary>Unlike the operator this tells empty values with different numbers apart, as the hash does.</summary>
    public override readonly bool Equals([NotNullWhen(true)] object? obj) =>
        obj is PaddingF other && empty_ == other.empty_ && Left == other.Left && Top == other.Top && Right == other.Right && Bottom == other.Bottom;

    public override readonly int GetHashCode() => HashCode.Combine(Left, Top, Right, Bottom, empty_);

    public override readonly string ToString() =>
        empty_ ? "null" : FormattableString.Invariant($"( Left:{Left} Top:{Top} Right:{Right} Bottom:{Bottom} )");

    public readonly void Serialize(OutputStream stream)
    {
        if (empty_) throw new NullReferenceException("an empty value has no bytes");
        StreamUtil.WriteFloat(stream, Left);
        StreamUtil.WriteFloat(stream, Top);
        StreamUtil.WriteFloat(stream, Right);
        StreamUtil.WriteFloat(stream, Bottom);
    }

    public void Deserialize(InputStream stream)
    {
        Left = StreamUtil.ReadFloat(stream);
        Top = StreamUtil.ReadFloat(stream);
        Right = StreamUtil.ReadFloat(stream);
        Bottom = StreamUtil.ReadFloat(stream);
    }
}
