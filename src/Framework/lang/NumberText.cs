using System.Globalization;
using System.Numerics;

namespace java.lang;

/// <summary>Numbers from text and back, the same for all boxes.</summary>
static class NumberText
{
    public static T ParseInteger<T>(string s, int radix) where T : IBinaryInteger<T>, IMinMaxValue<T>
    {
        RefuseNul(s);
        switch (radix)
        {
            case 10:
                return T.Parse(s, NumberStyles.Integer, CultureInfo.InvariantCulture);
            case 16:
                // Digits are the type's bit pattern: FF is −1 as a byte.
                return FromBits<T>(ulong.Parse(s, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture));
            case 2 or 8:
                if (s == "") throw new FormatException("empty number");
                ulong bits = 0;
                foreach (char c in s)
                {
                    if (c < '0' || c >= '0' + radix) throw new FormatException($"not a number: {s}");
                    bits = checked(bits * (ulong)radix + (ulong)(c - '0'));
                }
                return FromBits<T>(bits);
            default:
                throw new ArgumentException($"radix {radix}", nameof(radix));
        }
    }

    /// <summary>.NET lets these characters pass at the end of a number.</summary>
    static void RefuseNul(string s)
    {
        ArgumentNullException.ThrowIfNull(s);
        if (s.Contains('\0')) throw new FormatException($"not a number: {s}");
    }

    static T FromBits<T>(ulong bits) where T : IBinaryInteger<T>
    {
        int width = T.Zero.GetByteCount() * 8;
        return width < 64 && bits >> width != 0 ? throw new OverflowException() : T.CreateTruncating(bits);
    }

    public static string ToString(long value, int radix)
    {
        if (radix == 10) return value.ToString(CultureInfo.InvariantCulture);
        if (radix is not (2 or 8 or 16)) throw new ArgumentException($"radix {radix}", nameof(radix));
        ulong size = value < 0 ? (ulong)unchecked(-value) : (ulong)value;
        return (value < 0 ? "-" : "") + Unsigned(size, radix);
    }

    public static string Unsigned(ulong value, int radix)
    {
        Span<char> digits = stackalloc char[64];
        int at = digits.Length;
        do
        {
            digits[--at] = "0123456789abcdef"[(int)(value % (ulong)radix)];
            value /= (ulong)radix;
        }
        while (value != 0);
        return digits[at..].ToString();
    }

    const NumberStyles Real = NumberStyles.AllowLeadingWhite | NumberStyles.AllowTrailingWhite | NumberStyles.AllowLeadingSign
        | NumberStyles.AllowTrailingSign | NumberStyles.AllowThousands | NumberStyles.AllowDecimalPoint;

    public static T ParseReal<T>(string s) where T : IFloatingPointIeee754<T>
    {
        RefuseNul(s);
        var value = T.Parse(s, Real, CultureInfo.InvariantCulture);
        bool named = s.Contains("Infinity", StringComparison.OrdinalIgnoreCase);
        return T.IsInfinity(value) && !named ? throw new OverflowException() : value;
    }
}
