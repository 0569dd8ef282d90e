/*
 * Pins down a decimal number kept as whole hundredths in a 64-bit integer: its text, parts,
 * arithmetic, comparisons and bytes. The helper F turns text into values for the other tests, so
 * their results rest on parsing being right. Expected values are mostly given as text, because
 * ToString shows both decimals and so reveals what was cut off.
 */
namespace Brenquist.Framework.Tests.types;

public class FixedFloatTests
{
    static FixedFloat F(string text) => FixedFloat.Parse(text);

    [Theory]
    [InlineData("1.5", "1.50")]
    [InlineData("1.239", "1.23")]
    [InlineData("-0.50", "-0.50")]
    [InlineData("0.05", "0.05")]
    [InlineData("-12.3", "-12.30")]
    [InlineData(" 12 ", "12.00")]
    [InlineData("1.2.3", "1.20")]
    [InlineData("90000000000.01", "90000000000.01")]
    [InlineData("5.", null)]
    [InlineData(".5", null)]
    [InlineData("1.x", null)]
    [InlineData("abc", null)]
    [InlineData("", null)]
    [InlineData("99999999999999999999", null)]
    [InlineData("999999999999999999.5", null)]
    [InlineData(null, null)]
    public void Texts(string? text, string? number)
    {
        // A refused text must leave zero in the out value, hence "0.00" for a null expectation.
        // 999999999999999999.5 fits a long as a whole number, but no longer once it is counted in
        // hundredths.
        Assert.Equal(number != null, FixedFloat.TryParse(text, out var read));
        Assert.Equal(number ?? "0.00", read.ToString());
    }

    [Fact]
    public void PartsCarryTheSign()
    {
        Assert.Equal(("-0.05", 0, -5), (new FixedFloat(0, -5).ToString(), new FixedFloat(0, -5).Integer, new FixedFloat(0, -5).Decimal));
        // 150 hundredths do not carry into the whole part: the result is 3.50, not 4.50.
        Assert.Equal("3.50", new FixedFloat(3, 150).ToString());
        // The part set last gives its sign to the whole number, so -3.75 with Decimal 25 becomes
        // 3.25.
        Assert.Equal(["-4.25", "3.25", "4.25"], new[] { F("1.25") with { Integer = -4 }, F("-3.75") with { Decimal = 25 }, F("-1.25") with { Integer = 4 } }.Select(f => $"{f}"));
    }

    [Fact]
    public void FloatsNextToAHundredth()
    {
        // 0.53f is really about 0.52999997, so plain cutting would yield 0.52.
        Assert.Equal(["0.53", "-3.00", "3.00", "2.99"], new[] { 0.53f, -3f, 2.999f, 2.995f }.Select(x => new FixedFloat(x).ToString()));
        FixedFloat f = 0.53f;
        Assert.True(f == 0.53f);
        Assert.True(f >= 0.53f);
        Assert.False(f > 0.53f);
        Assert.True(f.Equals(0.53f));
        Assert.True(f.CompareTo((object)0.53f) == 0);
        Assert.False(f < float.NaN);
        Assert.False(f >= float.NaN);
        Assert.False(f == float.NaN);
        Assert.True(f != float.NaN);
        Assert.Equal("-1.00", (F("2.00") + -3f).ToString());
        Assert.Equal("2.00", (F("2.00") + 0.004f).ToString());
    }

    [Fact]
    public void CalculatesInTheTypeOnTheLeft()
    {
        // The right operand loses its hundredths first: 7 - 1.99 is 7 - 1 = 6, whereas 5.01 cut
        // afterwards would be 5.
        Assert.Equal((8, 6, 2, 2L), (7 + F("1.99"), 7 - F("1.99"), 5 / F("2.00"), 5L / F("2.00")));
        Assert.Equal(3.5f, 1.5f + F("2.00"));
        Assert.Equal(["0.66", "-0.66", "0.33", "6.25", "3.96", "5.00"],
            new[] { F("2") / 3, F("-2") / 3, F("1") / F("3"), F("2.5") * F("2.5"), F("1.99") * F("1.99"), F("2.5") * 2 }.Select(f => f.ToString()));
        // 30000000 is 3,000,000,000 hundredths, which no int can hold.
        Assert.True(F("30000000") > 29_999_999);
        Assert.True(F("30000000") * 100 == 3_000_000_000L);
    }

    [Fact]
    public void ComparesWithWhatItKnows()
    {
        Assert.True(F("2").Equals(2));
        Assert.True(F("2").Equals(2L));
        Assert.False(F("2").Equals(2.0));
        Assert.False(F("2").Equals(null));
        // CompareTo answers 0 for null, text and a double, so 0 does not imply that Equals is
        // true.
        Assert.Equal([0, 0, 0, 1, -1], new object?[] { null, "1", 1.0, 1, 3L }.Select(F("2").CompareTo));
    }

    [Fact]
    public void Bytes()
    {
        var bytes = new ByteArrayOutputStream();
        F("-0.01").Serialize(bytes);
        F("1").Serialize(bytes);
        Assert.Equal("FFFFFFFFFFFFFFFF0000000000000064", Convert.ToHexString(bytes.ToByteArray()));
        var read = default(FixedFloat);
        // Reads the first eight bytes only; the 1 behind them, 100 hundredths or 64 in hex, stays
        // unread.
        read.Deserialize(new ByteArrayInputStream(bytes.ToByteArray()));
        Assert.Equal("-0.01", read.ToString());
    }
}
