namespace java.lang;

/// <summary>A number as an object; equal by value.</summary>
public class JLong(long value)
{
    public const long MAX_VALUE = long.MaxValue, MIN_VALUE = long.MinValue;

    readonly long value_ = value;

    public static implicit operator JLong(long value) => new(value);
    public static implicit operator long(JLong box) => box.value_;
    public long LongValue() => value_;

    public static long ParseLong(string s) => NumberText.ParseInteger<long>(s, 10);

    /// <summary>Radix 2, 8, 10 or 16.</summary>
    public static long ParseLong(string s, int radix) => NumberText.ParseInteger<long>(s, radix);

    public static string ToString(long l) => NumberText.ToString(l, 10);
    public static string ToString(long l, int radix) => NumberText.ToString(l, radix);

    public override string ToString() => NumberText.ToString(value_, 10);
    public override bool Equals(object? obj) => obj is JLong other && other.value_ == value_;
    public override int GetHashCode() => value_.GetHashCode();
}
