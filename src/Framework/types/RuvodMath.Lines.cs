using System.Numerics;
using ruvod.vavoz.m3d4.util3d;

namespace ruvod.vavoz.math;

/// <summary>Segments and endless lines. A segment's ends belong to it; parallel segments never cross.</summary>
public static partial class RuvodMath
{
    /// <summary>Do the segments AB and CD cross? <paramref name="cross"/> receives the point.</summary>
    public static bool CheckHitLine(float ax, float ay, float bx, float by, float cx, float cy, float dx, float dy, float[]? cross)
    {
        if (!Cross(ax, ay, bx, by, cx, cy, dx, dy, out float x, out float y)) return false;
        if (cross != null) (cross[0], cross[1]) = (x, y);
        return true;
    }

    public static Hit CheckHitLine(PointF a, PointF b, PointF c, PointF d) =>
        Cross(a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y, out float x, out float y) ? new(x, y, a.H, 1) : new(false);

    /// <summary>The same with whole numbers; the point is cut to whole numbers.</summary>
    public static bool CheckHitLine(int ax, int ay, int bx, int by, int cx, int cy, int dx, int dy, int[]? cross)
    {
        if (!Cross(ax, ay, bx, by, cx, cy, dx, dy, out float x, out float y)) return false;
        if (cross != null) (cross[0], cross[1]) = ((int)x, (int)y);
        return true;
    }

    /// <summary>Whole numbers are exact up to the division.</summary>
    static bool Cross<T>(T ax, T ay, T bx, T by, T cx, T cy, T dx, T dy, out float x, out float y) where T : INumber<T>
    {
        (x, y) = (float.NaN, float.NaN);
        T den = (bx - ax) * (dy - cy) - (by - ay) * (dx - cx);
        if (den == T.Zero) return false;
        float s = Real((by - ay) * (cx - ax) - (bx - ax) * (cy - ay)) / Real(den), t = Real((cx - ax) * (dy - cy) - (cy - ay) * (dx - cx)) / Real(den);
        if (s is < 0 or > 1 || t is < 0 or > 1) return false;
        x = Place(ax, bx, cx, dx);
        y = Place(ay, by, cy, dy);
        return true;

        // Upright and level segments keep their exact coordinate.
        float Place(T a, T b, T c, T d) => c == d ? Real(c) : a == b ? Real(a) : Real(a) + t * (Real(b) - Real(a));
        static float Real(T number) => float.CreateTruncating(number);
    }

    /// <summary>Does the segment enter the circle? Who starts inside doesn't enter.</summary>
    public static Hit CheckHitLineCircle(PointF p1, PointF p2, CircleF circle) => Enter(p1, p2 - p1, circle);

    /// <summary>The same on the ground, for the way from <paramref name="pos1"/> along <paramref name="vec1"/>.</summary>
    public static bool CheckHitLineCircle(Vector3D pos1, Vector3D vec1, Vector3D pos2, float r, Vector3D? cross)
    {
        var hit = Enter(Ground(pos1), Ground(vec1), new(Ground(pos2), r));
        if (hit.IsHit) cross?.Set(hit.CrossPoint.X, 0, hit.CrossPoint.Y);
        return hit.IsHit;
    }

    static Hit Enter(PointF start, PointF way, CircleF circle)
    {
        var f = start - circle.Position;
        float a = way.Length2, b = 2 * way.Dot(f), c = f.Length2 - circle.Radius * circle.Radius;
        float disc = b * b - 4 * a * c;
        if (a == 0 || disc < 0) return new(false);
        float t = (-b - FastMath.Sqrt(disc)) / (a * 2);
        return t is < 0 or > 1 ? new(false) : new(start + way * t, t);
    }

    /// <summary>Does any part of the segment lie in the rectangle or on its edges?</summary>
    public static bool CheckHitLineRect(PointF p1, PointF p2, float rcx, float rcy, float rcw, float rch)
    {
        float right = rcx + rcw, bottom = rcy + rch;
        return CheckHitPointRect(p1.X, p1.Y, rcx, rcy, rcw, rch) || CheckHitPointRect(p2.X, p2.Y, rcx, rcy, rcw, rch)
            || Meets(rcx, rcy, right, rcy) || Meets(rcx, bottom, right, bottom)
            || Meets(rcx, rcy, rcx, bottom) || Meets(right, rcy, right, bottom);

        bool Meets(float x1, float y1, float x2, float y2) => CheckHitLinePlane(p1.X, p1.Y, p2.X, p2.Y, x1, y1, x2, y2);
    }

    public static bool CheckHitLineRect(Vector3D p1, Vector3D p2, float rcx, float rcy, float rcw, float rch) =>
        CheckHitLineRect(Ground(p1), Ground(p2), rcx, rcy, rcw, rch);

    /// <summary>Do the boxes around the segments overlap?</summary>
    public static bool CheckLineCrossRough(float a1x, float a1y, float a2x, float a2y, float b1x, float b1y, float b2x, float b2y)
    {
        return Overlap(a1x, a2x, b1x, b2x) && Overlap(a1y, a2y, b1y, b2y);

        static bool Overlap(float a1, float a2, float b1, float b2) =>
            Math.Min(b1, b2) <= Math.Max(a1, a2) && Math.Min(a1, a2) <= Math.Max(b1, b2);
    }

    public static bool CheckLineCrossRough(PointF a1, PointF a2, PointF b1, PointF b2) =>
        CheckLineCrossRough(a1.X, a1.Y, a2.X, a2.Y, b1.X, b1.Y, b2.X, b2.Y);

    /// <summary>Has each segment's line the other's ends on both sides, or one of them on it?</summary>
    public static bool CheckLineCrossLeftRight(float a1x, float a1y, float a2x, float a2y, float b1x, float b1y, float b2x, float b2y)
    {
        return Divides(a1x, a1y, a2x, a2y, b1x, b1y, b2x, b2y) && Divides(b1x, b1y, b2x, b2y, a1x, a1y, a2x, a2y);

        static bool Divides(float x1, float y1, float x2, float y2, float px, float py, float qx, float qy)
        {
            float dx = x1 - x2, dy = y1 - y2;
            return !((dy * (x1 - px) + dx * (py - y1)) * (dy * (x1 - qx) + dx * (qy - y1)) > 0);
        }
    }

    public static bool CheckLineCrossLeftRight(PointF a1, PointF a2, PointF b1, PointF b2) =>
        CheckLineCrossLeftRight(a1.X, a1.Y, a2.X, a2.Y, b1.X, b1.Y, b2.X, b2.Y);

    /// <summary>Do the segments cross or touch? Unlike <see cref="CheckHitLine(PointF, PointF, PointF, PointF)"/> this sees segments that lie on one line.</summary>
    public static bool CheckHitLinePlane(float a1x, float a1y, float a2x, float a2y, float b1x, float b1y, float b2x, float b2y) =>
        CheckLineCrossRough(a1x, a1y, a2x, a2y, b1x, b1y, b2x, b2y) && CheckLineCrossLeftRight(a1x, a1y, a2x, a2y, b1x, b1y, b2x, b2y);

    public static bool CheckHitLinePlane(PointF a1, PointF a2, PointF b1, PointF b2) =>
        CheckHitLinePlane(a1.X, a1.Y, a2.X, a2.Y, b1.X, b1.Y, b2.X, b2.Y);

    public static bool CheckHitLinePlane(Vector3D a1, Vector3D a2, Vector3D b1, Vector3D b2) =>
        CheckHitLinePlane(Ground(a1), Ground(a2), Ground(b1), Ground(b2));

    /// <summary>Where the endless lines through V1, V2 and V3, V4 cross; parallel ones give no number.</summary>
    public static void GetCrossLine(float v1x, float v1y, float v2x, float v2y, float v3x, float v3y, float v4x, float v4y,
        out float cx, out float cy)
    {
        float a1 = v2y - v1y, b1 = v1x - v2x, c1 = -(b1 * v1y) - a1 * v1x;
        float a2 = v4y - v3y, b2 = v3x - v4x, c2 = -(b2 * v3y) - a2 * v3x;
        float det = b1 * a2 - a1 * b2;
        cx = (c1 * b2 - b1 * c2) / det;
        cy = (a1 * c2 - c1 * a2) / det;
    }

    public static Vector3D GetCrossLine(float v1x, float v1y, float v2x, float v2y, float v3x, float v3y, float v4x, float v4y)
    {
        GetCrossLine(v1x, v1y, v2x, v2y, v3x, v3y, v4x, v4y, out float x, out float z);
        return new(x, 0, z);
    }

    public static Vector3D GetCrossLine(Vector3D V1, Vector3D V2, Vector3D V3, Vector3D V4) =>
        GetCrossLine(V1.x_, V1.z_, V2.x_, V2.z_, V3.x_, V3.z_, V4.x_, V4.z_);

    public static PointF GetCrossLine(PointF V1, PointF V2, PointF V3, PointF V4)
    {
        GetCrossLine(V1.X, V1.Y, V2.X, V2.Y, V3.X, V3.Y, V4.X, V4.Y, out float x, out float y);
        return new(x, y, 0);
    }

    /// <summary>The foot of the perpendicular from p onto the endless line through a1 and a2.</summary>
    public static Hit GetCrossPlane(PointF a1, PointF a2, PointF p)
    {
        PointF d = a2 - a1, w = p - a1;
        return d.Length2 == 0 ? new(false) : new(a1 + d * (w.Dot(d) / d.Length2), 1);
    }

    /// <summary>The same on the ground; null when a1 and a2 coincide.</summary>
    public static Vector3D? GetCrossPlane(Vector3D a1, Vector3D a2, Vector3D p) =>
        GetCrossPlane(Ground(a1), Ground(a2), Ground(p)) is { IsHit: true, CrossPoint: var foot } ? new(foot.X, 0, foot.Y) : null;
}
