using System.Diagnostics.CodeAnalysis;

namespace ruvod.vavoz.type;

/// <summary>A rectangle. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct Rect : ISerializable
{
    public int X, Y, Width, Height;
    bool empty_;

    public static readonly Rect Null = new(0, 0, 0, 0, true);

    public Rect(int x, int y, int width, int height) : this(x, y, width, height, false) { }
    internal Rect(int x, int y, int width, int height, bool empty) => (X, Y, Width, Height, empty_) = (x, y, width, height, empty);

    public readonly bool IsEmpty => empty_;
    public void Set(int x, int y, int width, int height) => (X, Y, Width, Height) = (x, y, width, height);

    /// <summary>Moves the rectangle; its width stays.</summary>
    public int Left { readonly get => X; set => X = value; }
    public int Top { readonly get => Y; set => Y = value; }

    /// <summary>Changes the width.</summary>
    public int Right { readonly get => X + Width; set => Width = value - X; }
    public int Bottom { readonly get => Y + Height; set => Height = value - Y; }
    public readonly Point Center => new(X + Width / 2, Y + Height / 2, 0);

    /// <summary>Left and top edge belong to the rectangle, right and bottom don't.</summary>
    public readonly bool Contains(int x, int y) => !empty_ && x >= X && x < X + Width && y >= Y && y < Y + Height;

    public static implicit operator RectF(Rect r) => new(r.X, r.Y, r.Width, r.Height, r.empty_);
    public static Rect operator *(Rect r, int k) => new(r.X * k, r.Y * k, r.Width * k, r.Height * k);
    public static Rect operator /(Rect r, int k) => new(r.X / k, r.Y / k, r.Width / k, r.Height / k);
    public static RectF operator *(Rect r, float k) => new(r.X * k, r.Y * k, r.Width * k, r.Height * k);
    public static RectF operator /(Rect r, float k) => new(r.X / k, r.Y / k, r.Width / k, r.Height / k);

    public static bool operator ==(Rect a, Rect b) =>
        a.empty_ == b.empty_ && (a.empty_ || (a.X == b.X && a.Y == b.Y && a.Width == b.Width && a.Height == b.Height));

    public static bool operator !=(Rect a, Rect b) => !(a == b);
    public static bool operator ==(Rect a, object? b) => b == null ? a.empty_ : b is Rect other && a == other;
    public static bool operator !=(Rect a, object? b) => !(a == b);
    public static bool operator true(Rect a) => !a.empty_;
    public static bool operator false(Rect a) => a.empty_;
    public static bool operator !(Rect a) => a.empty_;

    /// <summary>Unlike the operator this tells empty values with different numbers apart, as the hash does.</summary>
    public override readonly bool Equals([NotNullWhen(true)] object? obj) =>
        obj is Rect other && empty_ == other.empty_ && X == other.X && Y == other.Y && Width == other.Width && Height == other.Height;

    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Width, Height, empty_);

    public override readonly string ToString() =>
        empty_ ? "null" : FormattableString.Invariant($"( X:{X} Y:{Y} Width:{Width} Height:{Height} )");

    public readonly void Serialize(OutputStream stream)
    {
        if (empty_) throw new NullReferenceException("an empty value has no bytes");
        StreamUtil.WriteInt(stream, X);
        StreamUtil.WriteInt(stream, Y);
        StreamUtil.WriteInt(stream, Width);
        StreamUtil.WriteInt(stream, Height);
    }

    public void Deserialize(InputStream stream)
    {
        X = StreamUtil.ReadInt(stream);
        Y = StreamUtil.ReadInt(stream);
        Width = StreamUtil.ReadInt(stream);
        Height = StreamUtil.ReadInt(stream);
    }
}
