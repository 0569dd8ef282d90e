using ruvod.vavoz.m3d4.util3d;

namespace ruvod.vavoz.math;

/// <summary>
/// Hit tests and small geometry; angles in degrees. Operations on vectors work on the ground, in x and z.
/// </summary>
public static partial class RuvodMath
{
    public const float PI = 3.1415927f;

    /// <summary>A vector as a point of the ground plane.</summary>
    static PointF Ground(Vector3D v) => new(v.x_, v.z_, v.y_);

    /// <summary>All four edges are outside.</summary>
    public static bool CheckHitPointRect(int x, int y, int rcx, int rcy, int rcw, int rch) =>
        rcx < x && x < rcx + rcw && rcy < y && y < rcy + rch;

    public static bool CheckHitPointRect(float x, float y, float rcx, float rcy, float rcw, float rch) =>
        rcx < x && x < rcx + rcw && rcy < y && y < rcy + rch;

    public static bool CheckHitPointRect(Point p, Rect rc) => CheckHitPointRect(p.X, p.Y, rc.X, rc.Y, rc.Width, rc.Height);
    public static bool CheckHitPointRect(PointF p, RectF rc) => CheckHitPointRect(p.X, p.Y, rc.X, rc.Y, rc.Width, rc.Height);

    /// <summary>Rectangles that only touch overlap.</summary>
    public static bool CheckHitRect(float x1, float y1, float w1, float h1, float x2, float y2, float w2, float h2) =>
        x1 <= x2 + w2 && x2 <= x1 + w1 && y1 <= y2 + h2 && y2 <= y1 + h1;

    public static bool CheckHitRect(int x1, int y1, int w1, int h1, int x2, int y2, int w2, int h2) =>
        x1 <= x2 + w2 && x2 <= x1 + w1 && y1 <= y2 + h2 && y2 <= y1 + h1;

    public static bool CheckHitRect(RectF rect1, RectF rect2) =>
        CheckHitRect(rect1.X, rect1.Y, rect1.Width, rect1.Height, rect2.X, rect2.Y, rect2.Width, rect2.Height);

    /// <summary>Each array holds x, y, width, height.</summary>
    public static bool CheckHitRect(int[] rect1, int[] rect2) =>
        CheckHitRect(rect1[0], rect1[1], rect1[2], rect1[3], rect2[0], rect2[1], rect2[2], rect2[3]);

    /// <summary>The circle's line belongs to it.</summary>
    public static bool CheckHitPointCircle(Vector3D pos1, Vector3D pos2, float r) =>
        CheckHitPointCircle(Ground(pos1), new CircleF(Ground(pos2), r));

    public static bool CheckHitPointCircle(PointF p, CircleF circle) =>
        GetDistanceSq(p.X, p.Y, circle.X, circle.Y) <= circle.Radius * circle.Radius;

    /// <summary>Circles that only touch hit.</summary>
    public static bool CheckHitCircle(Vector3D pos1, float rad1, Vector3D pos2, float rad2) => CheckHitPointCircle(pos1, pos2, rad1 + rad2);

    public static bool CheckHitCircle(CircleF c1, CircleF c2) => CheckHitPointCircle(c1.Position, new(c2.Position, c1.Radius + c2.Radius));

    /// <summary>The faces belong to the box.</summary>
    public static bool CheckHitPointBox(PointF point, PointF min, PointF max) =>
        min.X <= point.X && point.X <= max.X && min.Y <= point.Y && point.Y <= max.Y && min.H <= point.H && point.H <= max.H;

    public static bool CheckHitPointBox(Vector3D point, Vector3D min, Vector3D max) => CheckHitPointBox(Ground(point), Ground(min), Ground(max));

    /// <summary>Edges and corners belong to the triangle; either winding.</summary>
    public static bool CheckHitPointTriangle(PointF p, PointF C1, PointF C2, PointF C3) => IsContainPoint([C1, C2, C3], p.X, p.Y);

    public static bool CheckHitPointTriangle(Vector3D p, Vector3D C1, Vector3D C2, Vector3D C3) =>
        CheckHitPointTriangle(Ground(p), Ground(C1), Ground(C2), Ground(C3));

    /// <summary>Is the point in the convex polygon? Its edges belong to it; either winding.</summary>
    public static bool IsContainPoint(PointF[] v, float x, float z) => IsContainPoint(v.AsSpan(), x, z);

    public static bool IsContainPoint(Vector3D[] v, float x, float z) => IsContainPoint(Array.ConvertAll(v, Ground), x, z);

    static bool IsContainPoint(ReadOnlySpan<PointF> corners, float x, float y)
    {
        bool left = false, right = false;
        for (int i = 0; i < corners.Length; i++)
        {
            PointF a = corners[i], b = corners[(i + 1) % corners.Length];
            float side = (a.X - x) * (b.Y - y) - (a.Y - y) * (b.X - x);
            left |= side < 0;
            right |= side > 0;
        }
        return !(left && right);
    }
}
