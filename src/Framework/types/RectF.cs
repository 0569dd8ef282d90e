using System.Diagnostics.CodeAnalysis;

namespace ruvod.vavoz.type;

/// <summary>A rectangle. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct RectF : ISerializable
{
    public float X, Y, Width, Height;
    bool empty_;

    public static readonly RectF Null = new(0, 0, 0, 0, true);

    public RectF(float x, float y, float width, float height) : this(x, y, width, height, false) { }
    internal RectF(float x, float y, float width, float height, bool empty) => (X, Y, Width, Height, empty_) = (x, y, width, height, empty);

    public readonly bool IsEmpty => empty_;
    public void Set(float x, float y, float width, float height) => (X, Y, Width, Height) = (x, y, width, height);

    /// <summary>Moves the rectangle; its width stays.</summary>
    public float Left { readonly get => X; set => X = value; }
    public float Top { readonly get => Y; set => Y = value; }

    /// <summary>Changes the width.</summary>
    public float Right { readonly get => X + Width; set => Width = value - X; }
    public float Bottom { readonly get => Y + Height; set => Height = value - Y; }
    public readonly PointF Center => new(X + Width * 0.5f, Y + Height * 0.5f, 0);

    /// <summary>Left and top edge belong to the rectangle, right and bottom don't.</summary>
    public readonly bool Contains(float x, float y) => !empty_ && x >= X && x < X + Width && y >= Y && y < Y + Height;

    public static explicit operator Rect(RectF r) => new((int)r.X, (int)r.Y, (int)r.Width, (int)r.Height, r.empty_);
    public static RectF operator *(RectF r, float k) => new(r.X * k, r.Y * k, r.Width * k, r.Height * k);
    public static RectF operator /(RectF r, float k) => new(r.X / k, r.Y / k, r.Width / k, r.Height / k);

    public static bool operator ==(RectF a, RectF b) =>
        a.empty_ == b.empty_ && (a.empty_ || (a.X == b.X && a.Y == b.Y && a.Width == b.Width && a.Height == b.Height));

    public static bool operator !=(RectF a, RectF b) => !(a == b);
    public static bool operator ==(RectF a, object? b) => b == null ? a.empty_ : b is RectF other && a == other;
    public static bool operator !=(RectF a, object? b) => !(a == b);
    public static bool operator true(RectF a) => !a.empty_;
    public static bool operator false(RectF a) => a.empty_;
    public static bool operator !(RectF a) => a.empty_;

    /// <summary>Unlike the operator this tells empty values with different numbers apart, as the hash does.</summary>
    public override readonly bool Equals([NotNullWhen(true)] object? obj) =>
        obj is RectF other && empty_ == other.empty_ && X == other.X && Y == other.Y && Width == other.Width && Height == other.Height;

    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Width, Height, empty_);

    public override readonly string ToString() =>
        empty_ ? "null" : FormattableString.Invariant($"( X:{X} Y:{Y} Width:{Width} Height:{Height} )");

    public readonly void Serialize(OutputStream stream)
    {
        if (empty_) throw new NullReferenceException("an empty value has no bytes");
        StreamUtil.WriteFloat(stream, X);
        StreamUtil.WriteFloat(stream, Y);
        StreamUtil.WriteFloat(stream, Width);
        StreamUtil.WriteFloat(stream, Height);
    }

    public void Deserialize(InputStream stream)
    {
        X = StreamUtil.ReadFloat(stream);
        Y = StreamUtil.ReadFloat(stream);
        Width = StreamUtil.ReadFloat(stream);
        Height = StreamUtil.ReadFloat(stream);
    }
}
