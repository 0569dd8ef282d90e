using System.Numerics;

namespace game_lumo;

/// <summary>Small arithmetic of the simulation: the one random sequence that it draws from, scales, and the constants of its motions.</summary>
public static partial class GameUtil
{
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

    /// <summary>With exchanged limits the lower one counts.</summary>
    public static int Clamp(int val, int min, int max) => Math.Max(min, Math.Min(val, max));

    // Motions: in each step the acceleration is added to the velocity, then the velocity to the place.

    /// <summary>Slows down and stops after the distance.</summary>
    public static float SetVStop(float dis, int t) => 2 * dis / (t - 1);
    public static float SetAStop(float dis, int t) => -2 * dis / (t * (t - 1));

    /// <summary>Goes out and comes back.</summary>
    public static float SetVReturn(float dis, int t) => 2 * dis / (t + 2);
    public static float SetAReturn(float dis, int t) => -4 * dis / (t * (t + 2));

    /// <summary>Two rectangles that reach down from their upper edge; touching counts.</summary>
    public static bool ChRectHitRect(float x1, float y1, float w1, float h1, float x2, float y2, float w2, float h2) =>
        x1 + w1 >= x2 && x2 + w2 >= x1 && y2 - h2 <= y1 && y1 - h1 <= y2;
}
