namespace java.lang;

/// <summary>A number as an object; equal by value.</summary>
public class JInteger(int value)
{
    public const int MAX_VALUE = int.MaxValue, MIN_VALUE = int.MinValue;

    readonly int value_ = value;

    public static implicit operator JInteger(int value) => new(value);
    public static implicit operator int(JInteger box) => box.value_;
    public int IntValue() => value_;

    public static int ParseInt(string s) => NumberText.ParseInteger<int>(s, 10);

    /// <summary>Radix 2, 8, 10 or 16.</summary>
    public static int ParseInt(string s, int radix) => NumberText.ParseInteger<int>(s, radix);

    public static JInteger ValueOf(string s) => new(ParseInt(s));
    public static JInteger ValueOf(string s, int radix) => new(ParseInt(s, radix));
    public static string ToHexString(int i) => NumberText.Unsigned((uint)i, 16);
    public static string ToOctalString(int i) => NumberText.Unsigned((uint)i, 8);
    public static string ToBinaryString(int i) => NumberText.Unsigned((uint)i, 2);

    public static string ToString(int i) => NumberText.ToString(i, 10);
    public static string ToString(int i, int radix) => NumberText.ToString(i, radix);

    public override string ToString() => NumberText.ToString(value_, 10);
    public override bool Equals(object? obj) => obj is JInteger other && other.value_ == value_;
    public override int GetHashCode() => value_.GetHashCode();
}
