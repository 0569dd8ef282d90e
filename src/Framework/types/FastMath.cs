namespace ruvod.vavoz.m3d4.util3d;

/// <summary>Single-precision functions; angles in degrees.</summary>
public static class FastMath
{
    public static float Sin(float a) => (float)Math.Sin(JMath.ToRadians(a));
    public static float Cos(float a) => (float)Math.Cos(JMath.ToRadians(a));
    public static float Tan(float a) => float.IsFinite(a) ? (float)Math.Tan(JMath.ToRadians(a)) : 0;

    public static float Asin(float a)
    {
        if (float.IsNaN(a)) throw new ArgumentException(null, nameof(a));
        if (a is < -1 or > 1) throw new ArithmeticException(FormattableString.Invariant($"asin OutOfRange:{a} / [-1, 1]"));
        return (float)JMath.ToDegrees(Math.Asin(a));
    }

    public static float Acos(float a) => (float)JMath.ToDegrees(Math.Acos(a));
    public static float Atan(float a) => (float)JMath.ToDegrees(Math.Atan(a));

    /// <summary>The direction of the line through the origin and (a, b), folded into 0 to 180.</summary>
    public static float Atan2(float a, float b) => (float)(JMath.ToDegrees(Math.Atan2(b, a)) + (b < 0 ? 180 : 0));

    public static float Sqrt(float x) => MathF.Sqrt(x);
    public static float Abs(float a) => a < 0 ? -a : a;
    public static float Add(float x, float y) => x + y;
    public static float Sub(float x, float y) => x - y;
    public static float Mul(float x, float y) => x * y;
    public static float Div(float x, float y) => x / y;

    /// <summary>To fixed point with 12 binary places.</summary>
    public static int FloatToInnerInt(float v)
    {
        float a = v * 4096;
        return MathF.Abs(a) > 2147483648f ? throw new ArgumentException(null, nameof(v)) : (int)a;
    }

    public static float InnerIntToFloat(int v) => v / 4096f;
}
