namespace java.lang;

/// <summary>A number as an object; equal by value.</summary>
public class JByte(sbyte value)
{
    public const sbyte MAX_VALUE = sbyte.MaxValue, MIN_VALUE = sbyte.MinValue;

    readonly sbyte value_ = value;

    public static implicit operator JByte(sbyte value) => new(value);
    public static implicit operator sbyte(JByte box) => box.value_;
    public sbyte ByteValue() => value_;

    public static sbyte ParseByte(string s) => NumberText.ParseInteger<sbyte>(s, 10);

    /// <summary>Radix 2, 8, 10 or 16.</summary>
    public static sbyte ParseByte(string s, int radix) => NumberText.ParseInteger<sbyte>(s, radix);

    public override string ToString() => NumberText.ToString(value_, 10);
    public override bool Equals(object? obj) => obj is JByte other && other.value_ == value_;
    public override int GetHashCode() => value_.GetHashCode();
}
