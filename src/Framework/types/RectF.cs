namespace ruvod.vavoz.type;

/// <summary>A rectangle. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct RectF : IValue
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

    public void Each<W>(ref W n) where W : INumbers { n.Next("X", ref X); n.Next("Y", ref Y); n.Next("Width", ref Width); n.Next("Height", ref Height); }
    public override readonly bool Equals(object? obj) => Values.Equal(this, obj);
    public override readonly int GetHashCode() => Values.Hash(this);
    public override readonly string ToString() => Values.Text(this);
}
