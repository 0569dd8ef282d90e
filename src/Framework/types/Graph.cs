namespace ruvod.vavoz.graph;

/// <summary>Curves for animations that run on a frame counter.</summary>
public static class Graph
{
    const int One = 4096;

    /// <summary>A point of a quadratic curve at t / 4096.</summary>
    public static int[] Bezier(int x1, int y1, int x2, int y2, int x3, int y3, int t, int[]? result)
    {
        result ??= new int[2];
        (result[0], result[1]) = (At(x1, x2, x3), At(y1, y2, y3));
        return result;

        int At(long p1, long p2, long p3)
        {
            long d = One - t;
            return (int)((d * (d * p1 + 2L * t * p2) + (long)t * t * p3) / ((long)One * One));
        }
    }

    public static float[] BezierF(float x1, float y1, float x2, float y2, float x3, float y3, int t, float[]? result)
    {
        result ??= new float[2];
        (result[0], result[1]) = (At(x1, x2, x3), At(y1, y2, y3));
        return result;

        float At(float p1, float p2, float p3)
        {
            float d = One - t, e = t;
            return (d * p1 * d + (p2 + p2) * e * d + e * p3 * e) / (One * (float)One);
        }
    }

    /// <summary>Moves from V1 towards V2 in steps that shrink evenly; the last step is held.</summary>
    public static int Lerp(int V1, int V2, int length, int frame)
    {
        const long unit = 100_000_000;
        frame = Math.Min(frame, length - 1);
        if (frame < 1) return V1;
        long a = V1 * unit, step = (V2 * unit - a) / (length * (length + 1) / 2);
        long steps = length + (length - 1L) * (frame - 1) - (frame - 1L) * (frame - 2) / 2;
        return (int)((a + step * steps) / unit);
    }

    /// <summary>Between V0 and V1; a positive edging starts fast and settles softly, a negative one the other way round.</summary>
    public static int Easing(int V0, int V1, int length, int frame, int edging) =>
        frame < 0 ? V0 : frame >= length ? V1
        : Math.Clamp((int)(V0 + Bend(frame / (float)length, edging) * (V1 - V0)), Math.Min(V0, V1), Math.Max(V0, V1));

    public static long Easing(long V0, long V1, long length, long frame, int edging) =>
        frame < 0 ? V0 : frame >= length ? V1
        : Math.Clamp((long)(V0 + Bend(frame / (float)length, edging) * (V1 - V0)), Math.Min(V0, V1), Math.Max(V0, V1));

    public static float Easing(float V0, float V1, float length, float frame, float edging) =>
        frame < 0 ? V0 : frame >= length ? V1
        : Math.Clamp(V0 + (V1 - V0) * Bend(frame / length, edging), Math.Min(V0, V1), Math.Max(V0, V1));

    static float Bend(float p, float edging) => p + edging / 314.15927f * FastMath.Sin(p * 180);
}
