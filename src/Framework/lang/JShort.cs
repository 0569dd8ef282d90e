namespace java.lang;

/// <summary>A number as an object; equal by value.</summary>
public class JShort(short value)
{
    public const short MAX_VALUE = short.MaxValue, MIN_VALUE = short.MinValue;

    readonly short value_ = value;

    public static implicit operator JShort(short value) => new(value);
    public static implicit operator short(JShort box) => box.value_;
    public short ShortValue() => value_;

    public static short ParseShort(string s) => NumberText.ParseInteger<short>(s, 10);

    /// <summary>Radix 2, 8, 10 or 16.</summary>
    public static short ParseShort(string s, int radix) => NumberText.ParseInteger<short>(s, radix);

    public override string ToString() => NumberText.ToString(value_, 10);
    public override bool Equals(object? obj) => obj is JShort other && other.value_ == value_;
    public override int GetHashCode() => value_.GetHashCode();
}
