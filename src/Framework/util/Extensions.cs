namespace ruvod.vavoz.util;

/// <summary>Numbers with a fixed number of decimals.</summary>
public static class Extensions
{
    public static float GetDecimals(this float v) => v - (long)v;
    public static double GetDecimals(this double v) => v - (long)v;

    public static string ToString(this float v, int figures, int decimals) => ToString((double)v, figures, decimals);

    /// <summary>Digits beyond the last decimal are cut off, never rounded.</summary>
    public static string ToString(this double v, int figures, int decimals)
    {
        string whole = StringUtil.FormatString((long)v, figures);
        if (decimals <= 0) return whole;
        int fraction = (int)(Math.Abs(v.GetDecimals()) * Math.Pow(10, decimals));
        return $"{whole}.{StringUtil.FormatString(fraction, decimals, '0')}";
    }
}
