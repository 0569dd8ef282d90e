using System.Diagnostics.CodeAnalysis;

namespace ruvod.vavoz.type;

/// <summary>A width and a height. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct Size : ISerializable
{
    public int Width, Height;
    bool empty_;

    public static readonly Size Null = new(0, 0, true);

    public Size(int width, int height) : this(width, height, false) { }
    internal Size(int width, int height, bool empty) => (Width, Height, empty_) = (width, height, empty);

    public readonly bool IsEmpty => empty_;
    public void Set(int width, int height) => (Width, Height) = (width, height);

    public static implicit operator SizeF(Size s) => new(s.Width, s.Height, s.empty_);

    public static bool operator ==(Size a, Size b) =>
        a.empty_ == b.empty_ && (a.empty_ || (a.Width == b.Width && a.Height == b.Height));

    public static bool operator !=(Size a, Size b) => !(a == b);
    public static bool operator ==(Size a, object? b) => b == null ? a.empty_ : b is Size other && a == other;
    public static bool operator !=(Size a, object? b) => !(a == b);
    public static bool operator true(Size a) => !a.empty_;
    public static bool operator false(Size a) => a.empty_;
    public static bool operator !(Size a) => a.empty_;

    /// <summary>Unlike the operator this tells empty values with different numbers apart, as the hash does.</summary>
    public override readonly bool Equals([NotNullWhen(true)] object? obj) =>
        obj is Size other && empty_ == other.empty_ && Width == other.Width && Height == other.Height;

    public override readonly int GetHashCode() => HashCode.Combine(Width, Height, empty_);

    public override readonly string ToString() =>
        empty_ ? "null" : FormattableString.Invariant($"( Width:{Width} Height:{Height} )");

    public readonly void Serialize(OutputStream stream)
    {
        if (empty_) throw new NullReferenceException("an empty value has no bytes");
        StreamUtil.WriteInt(stream, Width);
        StreamUtil.WriteInt(stream, Height);
    }

    public void Deserialize(InputStream stream)
    {
        Width = StreamUtil.ReadInt(stream);
        Height = StreamUtil.ReadInt(stream);
    }
}
