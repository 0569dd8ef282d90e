using System.Numerics;

namespace game_lumo;

/// <summary>Small arithmetic of the simulation: the one random sequence that it draws from, scales, and the constants of its motions.</summary>
public static class GameUtil
{
    public const int UP = 0, DOWN = 1, LEFT = 2, RIGHT = 3, SELECT = 4;

    /// <summary>Steps on the map, where y grows upward, and on the screen, where it grows downward. The last stands still.</summary>
    public static readonly int[][] DIRECT = [[0, 1], [0, -1], [-1, 0], [1, 0]], DRAW_DIRECT = [[0, -1], [0, 1], [-1, 0], [1, 0], [0, 0]];

    /// <summary>A seeded one makes a whole day repeatable.</summary>
    public static JRandom random = new();

    /// <summary>0 … n − 1; of nothing, 0.</summary>
    public static int Random(int n) => n == 0 ? 0 : Math.Abs(random.NextInt() % n);

    public static int AddRand(int value, int rand_min, int rand_max, int ret_min, int ret_max) =>
        Clamp(value + rand_min + Random(rand_max - rand_min + 1), ret_min, ret_max);

    /// <summary>
    /// Carries x from one range over to another, either of which may run downward; with a limit it doesn't leave the
    /// second. The type decides: whole numbers cut towards zero, and int multiplies in 32 bits.
    /// </summary>
    public static T RateConvert<T>(T x, T c1min, T c1max, T c2min, T c2max, bool ch_limit) where T : INumber<T>
    {
        if (c1max == c1min) return c2min;
        bool rises = c1min < c1max;
        if (ch_limit && (rises ? x < c1min : x > c1min)) return c2min;
        if (ch_limit && (rises ? x > c1max : x < c1max)) return c2max;
        return (x - c1min) * (c2max - c2min) / (c1max - c1min) + c2min;
    }

    /// <summary>The shares of X in the proportion a2 : b2.</summary>
    public static float RateChA(float a2, float b2, float X) => a2 + b2 == 0 ? 0 : a2 * X / (a2 + b2);
    public static float RateChB(float a2, float b2, float X) => a2 + b2 == 0 ? 0 : b2 * X / (a2 + b2);

    /// <summary>A raw value as a score from 0 to 100; the last fifth is hard to get.</summary>
    public static int ConvertGameEva(int param) => param switch
    {
        < 0 => 0,
        <= 255 => param * 80 / 256,
        <= 1000 => (param * 20 - 5120) / 744 + 80,
        _ => 100,
    };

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

    /// <summary>With exchanged limits the lower one counts.</summary>
    public static int Clamp(int val, int min, int max) => Math.Max(min, Math.Min(val, max));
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

    // Motions: in each step the acceleration is added to the velocity, then the velocity to the place.

    /// <summary>Slows down and stops after the distance.</summary>
    public static float SetVStop(float dis, int t) => 2 * dis / (t - 1);
    public static float SetAStop(float dis, int t) => -2 * dis / (t * (t - 1));

    /// <summary>Goes out and comes back.</summary>
    public static float SetVReturn(float dis, int t) => 2 * dis / (t + 2);
    public static float SetAReturn(float dis, int t) => -4 * dis / (t * (t + 2));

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

    /// <summary>Two rectangles that reach down from their upper edge; touching counts.</summary>
    public static bool ChRectHitRect(float x1, float y1, float w1, float h1, float x2, float y2, float w2, float h2) =>
        x1 + w1 >= x2 && x2 + w2 >= x1 && y2 - h2 <= y1 && y1 - h1 <= y2;
}
