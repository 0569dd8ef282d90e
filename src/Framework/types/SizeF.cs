using System.Diagnostics.CodeAnalysis;

namespace ruvod.vavoz.type;

/// <summary>A width and a height. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct SizeF : ISerializable
{
    public float Width, Height;
    bool empty_;

    public SizeF(float width, float height) : this(width, height, false) { }
    internal SizeF(float width, float height, bool empty) => (Width, Height, empty_) = (width, height, empty);

    public readonly bool IsEmpty => empty_;
    public void Set(float width, float height) => (Width, Height) = (width, height);

    public static bool operator ==(SizeF a, SizeF b) =>
        a.empty_ == b.empty_ && (a.empty_ || (a.Width == b.Width && a.Height == b.Height));

    public static bool operator !=(SizeF a, SizeF b) => !(a == b);
    public static bool operator ==(SizeF a, object? b) => b == null ? a.empty_ : b is SizeF other && a == other;
    public static bool operator !=(SizeF a, object? b) => !(a == b);
    public static bool operator true(SizeF a) => !a.empty_;
    public static bool operator false(SizeF a) => a.empty_;
    public static bool operator !(SizeF a) => a.empty_;

    /// <summary>Unlike the operator this tells empty values with different numbers apart, as the hash does.</summary>
    public override readonly bool Equals([NotNullWhen(true)] object? obj) =>
        obj is SizeF other && empty_ == other.empty_ && Width == other.Width && Height == other.Height;

    public override readonly int GetHashCode() => HashCode.Combine(Width, Height, empty_);

    public override readonly string ToString() =>
        empty_ ? "null" : FormattableString.Invariant($"( Width:{Width} Height:{Height} )");

    public readonly void Serialize(OutputStream stream)
    {
        if (empty_) throw new NullReferenceException("an empty value has no bytes");
        StreamUtil.WriteFloat(stream, Width);
        StreamUtil.WriteFloat(stream, Height);
    }

    public void Deserialize(InputStream stream)
    {
        Width = StreamUtil.ReadFloat(stream);
        Height = StreamUtil.ReadFloat(stream);
    }
}
