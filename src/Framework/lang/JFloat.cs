using System.Globalization;

namespace java.lang;

/// <summary>A number as an object; equal by value, and one that is no number equals nothing.</summary>
public class JFloat(float value)
{
    public const float MAX_VALUE = float.MaxValue, MIN_VALUE = float.MinValue, NaN = float.NaN,
        NEGATIVE_INFINITY = float.NegativeInfinity, POSITIVE_INFINITY = float.PositiveInfinity;

    readonly float value_ = value;

    public JFloat(double value) : this((float)value) { }

    public static implicit operator JFloat(float value) => new(value);
    public static implicit operator float(JFloat box) => box.value_;
    public float FloatValue() => value_;

    public static float ParseFloat(string s) => NumberText.ParseReal<float>(s);
    public static JFloat ValueOf(string s) => new(ParseFloat(s));
    public static string ToString(float value) => value.ToString(CultureInfo.InvariantCulture);
    public static bool IsNaN(float value) => float.IsNaN(value);
    public static bool IsInfinite(float value) => float.IsInfinity(value);
    public bool IsNaN() => float.IsNaN(value_);
    public bool IsInfinite() => float.IsInfinity(value_);

    public override string ToString() => ToString(value_);
    public override bool Equals(object? obj) => obj is JFloat other && other.value_ == value_;
    public override int GetHashCode() => value_.GetHashCode();
}
