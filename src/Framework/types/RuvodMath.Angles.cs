namespace ruvod.vavoz.math;

/// <summary>Directions, distances and flights.</summary>
public static partial class RuvodMath
{
    /// <summary>The direction of (x, z) in [0, 360), from +z towards +x.</summary>
    public static float VecToAngle(float x, float z)
    {
        if (x == 0) return z < 0 ? 180 : 0;
        float angle = FastMath.Atan2(z, x);
        return x < 0 ? (angle + 180) % 360 : angle;
    }

    /// <summary>The angle from V1 to V2 in [0, 360).</summary>
    public static float VecToAngle(float v1x, float v1y, float v2x, float v2y)
    {
        (v1x, v1y) = Unit(v1x, v1y);
        (v2x, v2y) = Unit(v2x, v2y);
        float angle = FastMath.Acos(Math.Clamp(DotProduct(v1x, v1y, v2x, v2y), -1, 1));
        return angle > 0 && v1y * v2x - v1x * v2y > 0 ? 360 - angle : angle;

        static (float X, float Y) Unit(float x, float y)
        {
            float square = x * x + y * y;
            // What is almost of length 1 isn't made worse by a division.
            return square is > 0.9999f and < 1.0001f ? (x, y) : (x / FastMath.Sqrt(square), y / FastMath.Sqrt(square));
        }
    }

    /// <summary>The shorter way round between two directions.</summary>
    public static float GetDifferenceAngle(float angle1, float angle2)
    {
        float difference = MathF.Abs(angle2 - angle1);
        return difference <= 180 ? difference : MathF.Abs(difference - 360);
    }

    /// <summary>The launch angle that reaches a distance; no number when it is out of reach.</summary>
    public static float GetArrivalAngle(float speed, float gravity, float distance)
    {
        float r = gravity * distance / (speed * speed);
        return r > 1 ? float.NaN : FastMath.Asin(r) * 0.5f;
    }

    public static float GetArrivalDistance(float speed, float gravity, float angle) =>
        FastMath.Cos(angle) * speed * (FastMath.Sin(angle) * speed) * 2 / gravity;

    public static float GetArrivalSpeed(float gravity, float angle, float distance) =>
        FastMath.Sqrt(distance / (FastMath.Sin(2 * angle) / gravity));

    public static float GetDistance(float x1, float y1, float x2, float y2) => FastMath.Sqrt(GetDistanceSq(x1, y1, x2, y2));
    public static float GetDistanceSq(float x1, float y1, float x2, float y2) => (y2 - y1) * (y2 - y1) + (x2 - x1) * (x2 - x1);

    public static float DotProduct(float v1x, float v1y, float v2x, float v2y) => v1x * v2x + v1y * v2y;

    /// <summary>Of AB and CD.</summary>
    public static float DotProduct(float ax, float ay, float bx, float by, float cx, float cy, float dx, float dy) =>
        DotProduct(bx - ax, by - ay, dx - cx, dy - cy);

    public static int DotProduct(int ax, int ay, int bx, int by, int cx, int cy, int dx, int dy) =>
        (bx - ax) * (dx - cx) + (by - ay) * (dy - cy);

    /// <summary>Of AB and AC.</summary>
    public static float DotProduct(float ax, float ay, float bx, float by, float cx, float cy) =>
        DotProduct(ax, ay, bx, by, ax, ay, cx, cy);

    public static int DotProduct(int ax, int ay, int bx, int by, int cx, int cy) => DotProduct(ax, ay, bx, by, ax, ay, cx, cy);
}
