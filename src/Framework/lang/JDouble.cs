using System.Globalization;

namespace java.lang;

/// <summary>A number as an object; equal by value, and one that is no number equals nothing.</summary>
public class JDouble(double value)
{
    public const double MAX_VALUE = double.MaxValue, MIN_VALUE = double.MinValue, NaN = double.NaN,
        NEGATIVE_INFINITY = double.NegativeInfinity, POSITIVE_INFINITY = double.PositiveInfinity;

    readonly double value_ = value;

    public static implicit operator JDouble(double value) => new(value);
    public static implicit operator double(JDouble box) => box.value_;
    public double DoubleValue() => value_;

    public static double ParseDouble(string s) => NumberText.ParseReal<double>(s);
    public static JDouble ValueOf(string s) => new(ParseDouble(s));
    public static string ToString(double value) => value.ToString(CultureInfo.InvariantCulture);
    public static bool IsNaN(double value) => double.IsNaN(value);
    public static bool IsInfinite(double value) => double.IsInfinity(value);
    public bool IsNaN() => double.IsNaN(value_);
    public bool IsInfinite() => double.IsInfinity(value_);

    public override string ToString() => ToString(value_);
    public override bool Equals(object? obj) => obj is JDouble other && other.value_ == value_;
    public override int GetHashCode() => value_.GetHashCode();
}
