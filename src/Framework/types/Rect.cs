namespace ruvod.vavoz.type;

/// <summary>A rectangle. It may stand for no value at all (<see cref="IsEmpty"/>).</summary>
public struct Rect : IValue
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

    public void Each<W>(ref W n) where W : INumbers { n.Next("X", ref X); n.Next("Y", ref Y); n.Next("Width", ref Width); n.Next("Height", ref Height); }
    public override readonly bool Equals(object? obj) => Values.Equal(this, obj);
    public override readonly int GetHashCode() => Values.Hash(this);
    public override readonly string ToString() => Values.Text(this);
}
