namespace ruvod.vavoz.math;

/// <summary>Hit tests and small geometry. Angles in degrees.</summary>
public static class RuvodMath
{
    public const float PI = 3.1415927f;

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

    /// <summary>Do the segments AB and CD meet? Their ends belong to them; parallel ones never meet.</summary>
    public static bool CheckHitLine(float ax, float ay, float bx, float by, float cx, float cy, float dx, float dy, float[]? cross)
    {
        float den = (bx - ax) * (dy - cy) - (by - ay) * (dx - cx);
        if (den == 0) return false;
        float s = ((by - ay) * (cx - ax) - (bx - ax) * (cy - ay)) / den;
        float t = ((cx - ax) * (dy - cy) - (cy - ay) * (dx - cx)) / den;
        if (s is < 0 or > 1 || t is < 0 or > 1) return false;
        if (cross == null) return true;
        // Upright and level segments keep their exact coordinate.
        cross[0] = cx == dx ? cx : ax == bx ? ax : ax + t * (bx - ax);
        cross[1] = cy == dy ? cy : ay == by ? ay : ay + t * (by - ay);
        return true;
    }

    public static Hit CheckHitLine(PointF a, PointF b, PointF c, PointF d)
    {
        var cross = new float[2];
        return CheckHitLine(a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y, cross) ? new(cross[0], cross[1], a.H, 1) : new(false);
    }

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

    public static PointF GetCrossLine(PointF V1, PointF V2, PointF V3, PointF V4)
    {
        GetCrossLine(V1.X, V1.Y, V2.X, V2.Y, V3.X, V3.Y, V4.X, V4.Y, out float x, out float y);
        return new(x, y, 0);
    }

    public static float GetTriangleArea(float ax, float ay, float bx, float by, float cx, float cy) =>
        MathF.Abs((bx - ax) * (cy - ay) - (by - ay) * (cx - ax)) * 0.5f;

    /// <summary>Is the point in the convex polygon? Its edges belong to it; either winding.</summary>
    public static bool IsContainPoint(PointF[] v, float x, float z)
    {
        bool left = false, right = false;
        for (int i = 0; i < v.Length; i++)
        {
            var a = v[i];
            var b = v[(i + 1) % v.Length];
            float side = (x - a.X) * (b.Y - a.Y) - (z - a.Y) * (b.X - a.X);
            left |= side < 0;
            right |= side > 0;
        }
        return !(left && right);
    }

    /// <summary>The direction of (x, z) in [0, 360), from +z towards +x.</summary>
    public static float VecToAngle(float x, float z)
    {
        if (x == 0) return z < 0 ? 180 : 0;
        float angle = (float)JMath.ToDegrees(Math.Atan2(x, z));
        return angle < 0 ? angle + 360 : angle;
    }

    public static float GetDistance(float x1, float y1, float x2, float y2) => FastMath.Sqrt(GetDistanceSq(x1, y1, x2, y2));
    public static float GetDistanceSq(float x1, float y1, float x2, float y2) => (y2 - y1) * (y2 - y1) + (x2 - x1) * (x2 - x1);

    public static int Pow(int x, int y)
    {
        int result = 1;
        for (int i = 0; i < y; i++) result = unchecked(result * x);
        return result;
    }

    /// <summary>The whole part of the root.</summary>
    public static long Sqrt(long c)
    {
        long root = (long)Math.Sqrt(c);
        while (root * root > c) root--;
        while ((root + 1) * (root + 1) <= c) root++;
        return root;
    }
}
