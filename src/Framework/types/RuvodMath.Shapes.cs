using ruvod.vavoz.m3d4.util3d;

namespace ruvod.vavoz.math;

/// <summary>Constructions: circles of a triangle, normals, and the way from space to the screen.</summary>
public static partial class RuvodMath
{
    public static float GetTriangleArea(float ax, float ay, float bx, float by, float cx, float cy) =>
        MathF.Abs((bx - ax) * (cy - ay) - (by - ay) * (cx - ax)) * 0.5f;

    /// <summary>Centre and radius of the circle inside the triangle, in <paramref name="vout"/> or a new array.</summary>
    public static float[] GetInscribedCircle(float ax, float ay, float bx, float by, float cx, float cy, float[]? vout = null) =>
        GetEscribedCircle(ax, ay, bx, by, cx, cy, side: -1, vout);

    /// <summary>The circle that touches a side from outside: 0 is AB, 1 BC, 2 CA; any other the circle inside.</summary>
    public static float[] GetEscribedCircle(float ax, float ay, float bx, float by, float cx, float cy, int side = 0, float[]? vout = null)
    {
        // Each corner weighs as much as the side opposite to it; the side that is touched from outside counts negative.
        float a = GetDistance(bx, by, cx, cy), b = GetDistance(cx, cy, ax, ay), c = GetDistance(ax, ay, bx, by);
        if (side == 0) c = -c;
        else if (side == 1) a = -a;
        else if (side == 2) b = -b;
        float round = a + b + c;
        return Circle((a * ax + b * bx + c * cx) / round, (a * ay + b * by + c * cy) / round,
            GetTriangleArea(ax, ay, bx, by, cx, cy) * 2 / round, vout);
    }

    /// <summary>The circle through the corners.</summary>
    public static float[] GetCircumscribedCircle(float ax, float ay, float bx, float by, float cx, float cy, float[]? vout = null)
    {
        float a = GetDistanceSq(bx, by, cx, cy), b = GetDistanceSq(cx, cy, ax, ay), c = GetDistanceSq(ax, ay, bx, by);
        float wa = a * (b + c - a), wb = b * (a + c - b), wc = c * (a + b - c);
        float area = GetTriangleArea(ax, ay, bx, by, cx, cy), sum = area * area * 16;
        return Circle((wa * ax + wb * bx + wc * cx) / sum, (wa * ay + wb * by + wc * cy) / sum,
            FastMath.Sqrt(a) * FastMath.Sqrt(b) * FastMath.Sqrt(c) / (area * 4), vout);
    }

    static float[] Circle(float x, float y, float radius, float[]? vout)
    {
        vout ??= new float[3];
        (vout[0], vout[1], vout[2]) = (x, y, radius);
        return vout;
    }

    /// <summary>On which side of P1P2 is P? 1, −1, or 0 on the line.</summary>
    public static int GetLineSide(float px, float py, float x1, float y1, float x2, float y2) =>
        Math.Sign(x1 * (y2 - py) + px * (y1 - y2) + x2 * (py - y1));

    /// <summary>Of length 1, upright on the triangle.</summary>
    public static Vector3D GetNormalVector(Vector3D p1, Vector3D p2, Vector3D p3)
    {
        var normal = new Vector3D();
        normal.Cross(p2 - p1, p3 - p1);
        normal.Normalize();
        return normal;
    }

    /// <summary>Of length 1, upright on the way from V1 to V2.</summary>
    public static PointF GetNormalVector2D(PointF V1, PointF V2)
    {
        var d = V2 - V1;
        return new PointF(d.Y, -d.X, 0).Normalize();
    }

    public static float[] GetNormalVector2D(float x1, float y1, float x2, float y2)
    {
        var normal = GetNormalVector2D(new PointF(x1, y1, 0), new(x2, y2, 0));
        return [normal.X, normal.Y];
    }

    /// <summary>Screen place and depth of a point, on a screen of 240 × 240 around (120, 120).</summary>
    public static float[] TransPoint(float x, float y, float z, Transform viewMatrix, int viewAngle)
    {
        const float half = 120;
        float scale = half / FastMath.Tan(viewAngle / 2);
        viewMatrix.TransVector(ref x, ref y, ref z);
        return [scale * x / z + half, scale * y / z + half, z];
    }
}
