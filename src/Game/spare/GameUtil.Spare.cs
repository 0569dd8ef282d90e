namespace game_lumo;

// Other motions, curves and directions. Nothing calls these.
public static partial class GameUtil
{
    public const int UP = 0, DOWN = 1, LEFT = 2, RIGHT = 3, SELECT = 4;

    /// <summary>Steps on the map, where y grows upward, and on the screen, where it grows downward. The last stands still.</summary>
    public static readonly int[][] DIRECT = [[0, 1], [0, -1], [-1, 0], [1, 0]], DRAW_DIRECT = [[0, -1], [0, 1], [-1, 0], [1, 0], [0, 0]];

    /// <summary>A point on a curve through two ends, drawn towards the middle one; t runs from 0 to 4096.</summary>
    public static int[] Bezier(long x1, long y1, long x2, long y2, long x3, long y3, int t, int[]? result)
    {
        const long one = 4096, square = one * one;
        long s = one - t;
        result ??= new int[2];
        result[0] = (int)((s * s * x1 + 2 * t * s * x2 + (long)t * t * x3) / square);
        result[1] = (int)((s * s * y1 + 2 * t * s * y2 + (long)t * t * y3) / square);
        return result;
    }

    public static int Pow(int x, int y)
    {
        int result = 1;
        for (int i = 0; i < y; i++) result *= x;
        return result;
    }

    public static long Clamp(long val, long min, long max) => Math.Max(min, Math.Min(val, max));
    public static int ClampMin(int val, int min) => Math.Max(val, min);
    public static int ClampMax(int val, int max) => Math.Min(val, max);
    public static long ClampMin(long val, long min) => Math.Max(val, min);
    public static long ClampMax(long val, long max) => Math.Min(val, max);

    /// <summary>−1 for anything but a single direction or select.</summary>
    public static int ConvertKeyToGameKey(int key) => key switch
    {
        Canvas.KEY_UP => UP,
        Canvas.KEY_DOWN => DOWN,
        Canvas.KEY_LEFT => LEFT,
        Canvas.KEY_RIGHT => RIGHT,
        Canvas.KEY_SELECT => SELECT,
        _ => -1,
    };

    public static float SetVVelocity(float dis, int t) => dis / t;
    public static float SetAVelocity(float dis, int t) => 0;

    /// <summary>An acceleration that lasts for t1 steps, whose speed is then kept for t2.</summary>
    public static float SetAMSet(float dis, int t1, int t2) => t1 * (t1 + t2) is var steps and not 0 ? dis / steps : 0;

    /// <summary>Covers the distance while the speed changes to this part of what it was.</summary>
    public static float SetVdecreV(float decre_rate, float DIS, int TIME) => 2 * DIS / (2 * TIME + (decre_rate - 1) * (TIME + 1));
    public static float SetAdecreV(float decre_rate, float DIS, int TIME) => (decre_rate - 1) * SetVdecreV(decre_rate, DIS, TIME) / TIME;

    /// <summary>The start velocity for an acceleration, and the acceleration for a start velocity.</summary>
    public static float SetV(float a, float DIS, int TIME) => DIS / TIME + (TIME + 1) * a * -0.5f;
    public static float GetA_fixV0DIS(float v0, float DIS, int TIME) => 2 * (DIS - TIME * v0) / (TIME * (TIME + 1));

    /// <summary>Where somebody is who goes out and comes back, also between two steps.</summary>
    public static float Convert_return(float time, int TIME, float DIS)
    {
        if (time <= 0 || time > TIME) return 0;
        float g = -8 * DIS / (TIME * TIME), u = 2 * DIS / TIME + g * (TIME + 2) * -0.25f;
        return u * time + (time + 1) * time * g * 0.5f;
    }
}
