namespace ruvod.vavoz.graphics;

/// <summary>A rectangle by its four edges, changed in place.</summary>
public class RectangleF
{
    public float bottom, left, right, top;

    public RectangleF() { }
    public RectangleF(float left, float top, float right, float bottom) => Set(left, top, right, bottom);
    public RectangleF(RectangleF rc) => Set(rc);

    public RectangleF(Rectangle rc) : this(rc.left, rc.top, rc.right, rc.bottom) { }
    public void Set(Rectangle rc) => Set(rc.left, rc.top, rc.right, rc.bottom);

    public void Set(float left, float top, float right, float bottom) =>
        (this.left, this.top, this.right, this.bottom) = (left, top, right, bottom);

    public void Set(RectangleF rc) => Set(rc.left, rc.top, rc.right, rc.bottom);
    public float Width() => right - left;
    public float Height() => bottom - top;
    public RectF ToRect() => new(left, top, Width(), Height());

    public override bool Equals(object? obj) =>
        obj is RectangleF other && other.left == left && other.top == top && other.right == right && other.bottom == bottom;

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
