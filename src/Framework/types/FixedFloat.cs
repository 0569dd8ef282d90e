namespace ruvod.vavoz.type;

/// <summary>A number with two decimals that calculates without rounding errors: it counts hundredths.</summary>
public struct FixedFloat : ISerializable, IComparable, IComparable<FixedFloat>
{
    long value_;

    public FixedFloat(long value) => value_ = value * 100;
    public FixedFloat(float value) => value_ = Hundredths(value);

    /// <summary>Either part may carry the sign: (0, −5) is −0.05.</summary>
    public FixedFloat(int intValue, int decimalValue) =>
        value_ = Signed(Math.Abs((long)intValue) * 100 + Math.Abs((long)decimalValue) % 100, intValue < 0 || decimalValue < 0);

    static FixedFloat Of(long hundredths) => new() { value_ = hundredths };

    static long Signed(long magnitude, bool negative) => negative ? -magnitude : magnitude;

    /// <summary>A tenth of a hundredth more, since 0.53f lies a little below 0.53.</summary>
    static long Hundredths(float x) => Signed((long)(MathF.Abs(x) * 100 + 0.1f), x < 0);

    /// <summary>The number of hundredths.</summary>
    public long Value { readonly get => value_; set => value_ = value; }

    /// <summary>The whole part. Whoever sets a part sets the sign, too.</summary>
    public int Integer
    {
        readonly get => (int)(value_ / 100);
        set => value_ = Signed(Math.Abs((long)value) * 100 + Math.Abs(value_ % 100), value < 0);
    }

    /// <summary>The hundredths, with the number's sign.</summary>
    public int Decimal
    {
        readonly get => (int)(value_ % 100);
        set => value_ = Signed(Math.Abs(value_ / 100) * 100 + Math.Abs((long)value), value < 0);
    }

    public static implicit operator FixedFloat(long value) => new(value);
    public static implicit operator FixedFloat(float value) => new(value);
    public static explicit operator int(FixedFloat f) => f.Integer;
    public static implicit operator float(FixedFloat f) => (float)f.value_ / 100;

    public static FixedFloat operator +(FixedFloat f, FixedFloat g) => Of(f.value_ + g.value_);
    public static FixedFloat operator -(FixedFloat f, FixedFloat g) => Of(f.value_ - g.value_);
    public static FixedFloat operator *(FixedFloat f, FixedFloat g) => Of(f.value_ * g.value_ / 100);
    public static FixedFloat operator /(FixedFloat f, FixedFloat g) => Of(f.value_ * 100 / g.value_);
    public static FixedFloat operator *(FixedFloat f, long l) => Of(f.value_ * l);
    public static FixedFloat operator /(FixedFloat f, long l) => Of(f.value_ / l);
    public static FixedFloat operator *(FixedFloat f, float x) => Of((long)(f.value_ * x));
    public static FixedFloat operator /(FixedFloat f, float x) => Of((long)(f.value_ / x));
    public static FixedFloat operator ++(FixedFloat f) => f + 1;
    public static FixedFloat operator --(FixedFloat f) => f - 1;

    // A plain number on the left keeps its type.
    public static int operator +(int i, FixedFloat f) => (int)((long)i + f);
    public static int operator -(int i, FixedFloat f) => (int)((long)i - f);
    public static int operator *(int i, FixedFloat f) => (int)((long)i * f);
    public static int operator /(int i, FixedFloat f) => (int)((long)i / f);
    public static long operator +(long l, FixedFloat f) => l + f.value_ / 100;
    public static long operator -(long l, FixedFloat f) => l - f.value_ / 100;
    public static long operator *(long l, FixedFloat f) => l * f.value_ / 100;
    public static long operator /(long l, FixedFloat f) => l * 100 / f.value_;
    public static float operator +(float x, FixedFloat f) => x + (float)f;
    public static float operator -(float x, FixedFloat f) => x - (float)f;
    public static float operator *(float x, FixedFloat f) => f.value_ * x / 100;
    public static float operator /(float x, FixedFloat f) => x * 100 / f.value_;

    public static bool operator ==(FixedFloat f, FixedFloat g) => f.value_ == g.value_;
    public static bool operator !=(FixedFloat f, FixedFloat g) => f.value_ != g.value_;
    public static bool operator <(FixedFloat f, FixedFloat g) => f.value_ < g.value_;
    public static bool operator >(FixedFloat f, FixedFloat g) => f.value_ > g.value_;
    public static bool operator <=(FixedFloat f, FixedFloat g) => f.value_ <= g.value_;
    public static bool operator >=(FixedFloat f, FixedFloat g) => f.value_ >= g.value_;
    public static bool operator ==(FixedFloat f, long l) => f == new FixedFloat(l);
    public static bool operator !=(FixedFloat f, long l) => f != new FixedFloat(l);
    public static bool operator <(FixedFloat f, long l) => f < new FixedFloat(l);
    public static bool operator >(FixedFloat f, long l) => f > new FixedFloat(l);
    public static bool operator <=(FixedFloat f, long l) => f <= new FixedFloat(l);
    public static bool operator >=(FixedFloat f, long l) => f >= new FixedFloat(l);
    public static bool operator ==(FixedFloat f, float x) => f.Order(x) == 0;
    public static bool operator !=(FixedFloat f, float x) => f.Order(x) != 0;
    public static bool operator <(FixedFloat f, float x) => f.Order(x) < 0;
    public static bool operator >(FixedFloat f, float x) => f.Order(x) > 0;
    public static bool operator <=(FixedFloat f, float x) => f.Order(x) <= 0;
    public static bool operator >=(FixedFloat f, float x) => f.Order(x) >= 0;

    /// <summary>Null beside what is no number.</summary>
    readonly int? Order(float x) => float.IsNaN(x) ? null : CompareTo(new FixedFloat(x));

    readonly int? Order(object? obj) => obj switch
    {
        int i => CompareTo(new FixedFloat(i)),
        long l => CompareTo(new FixedFloat(l)),
        float x => Order(x),
        FixedFloat f => CompareTo(f),
        _ => null,
    };

    public readonly int CompareTo(FixedFloat other) => value_.CompareTo(other.value_);
    public readonly int CompareTo(object? obj) => Order(obj) ?? 0;
    public override readonly bool Equals(object? obj) => Order(obj) == 0;
    public override readonly int GetHashCode() => value_.GetHashCode();
    public override readonly string ToString() => (value_ / 100m).ToString("0.00");

    /// <summary>A whole part and, behind a point, decimals, of which two count.</summary>
    public static FixedFloat Parse(string s)
    {
        string[] parts = s.Split('.');
        long whole = long.Parse(parts[0]);
        if (parts.Length == 1) return Of(checked(whole * 100));

        var digits = parts[1].AsSpan().Trim();
        bool negative = parts[0].Contains('-') || digits.StartsWith('-');
        if (digits.StartsWith('-') || digits.StartsWith('+')) digits = digits[1..];
        if (digits.IsEmpty || digits.ContainsAnyExceptInRange('0', '9')) throw new FormatException($"no decimals: {s}");
        int hundredths = (digits[0] - '0') * 10 + (digits.Length > 1 ? digits[1] - '0' : 0);
        return Of(Signed(checked(Math.Abs(whole) * 100 + hundredths), negative));
    }

    public static bool TryParse(string? s, out FixedFloat result)
    {
        result = default;
        if (s == null) return false;
        try
        {
            result = Parse(s);
            return true;
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            return false;
        }
    }

    public readonly void Serialize(OutputStream stream) => StreamUtil.WriteLong(stream, value_);
    public void Deserialize(InputStream stream) => value_ = StreamUtil.ReadLong(stream);
}
