namespace ruvod.vavoz.graphics;

/// <summary>A rectangle by its four edges, changed in place.</summary>
public class Rectangle
{
    public int bottom, left, right, top;

    public Rectangle() { }
    public Rectangle(int left, int top, int right, int bottom) => Set(left, top, right, bottom);
    public Rectangle(Rectangle rc) => Set(rc);

    public void Set(int left, int top, int right, int bottom) =>
        (this.left, this.top, this.right, this.bottom) = (left, top, right, bottom);

    public void Set(Rectangle rc) => Set(rc.left, rc.top, rc.right, rc.bottom);
    public int Width() => right - left;
    public int Height() => bottom - top;
    public RectF ToRect() => new(left, top, Width(), Height());

    public override bool Equals(object? obj) =>
        obj is Rectangle other && other.left == left && other.top == top && other.right == right && other.bottom == bottom;

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
