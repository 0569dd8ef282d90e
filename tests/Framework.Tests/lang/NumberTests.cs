/*
 * Checks how the J number classes parse, print, compare and calculate, mostly at the edges of
 * their ranges. The tests share no state. ParseInt gets one table of accepted texts and one of
 * refused texts with the exception expected for each, while the other tests compare results
 * directly.
 */
namespace Brenquist.Framework.Tests.lang;

public class NumberTests
{
    /// <summary>
    /// Decimal text may have blanks around it, a sign and leading zeros. Radix 16 is read as a bit
    /// pattern, so FFFFFFFF is -1.
    /// </summary>
    [Theory]
    [InlineData(" 42\t", 10, 42)]
    [InlineData("+7", 10, 7)]
    [InlineData("007", 10, 7)]
    [InlineData("-2147483648", 10, int.MinValue)]
    [InlineData("ff", 16, 255)]
    [InlineData("FFFFFFFF", 16, -1)]
    [InlineData("12", 8, 10)]
    [InlineData("1010", 2, 10)]
    public void NumbersFromText(string text, int radix, int value) => Assert.Equal(value, JInteger.ParseInt(text, radix));

    /// <summary>
    /// Malformed text gives FormatException, a value too large OverflowException and an unsupported
    /// radix ArgumentException. Hex takes neither sign nor blanks, unlike decimal. The trailing NUL
    /// is refused although .NET's own parsing lets it pass.
    /// </summary>
    [Theory]
    [InlineData("", 10, typeof(FormatException))]
    [InlineData("4 2", 10, typeof(FormatException))]
    [InlineData("1,000", 10, typeof(FormatException))]
    [InlineData("0x1F", 10, typeof(FormatException))]
    [InlineData("1.0", 10, typeof(FormatException))]
    [InlineData("1\0", 10, typeof(FormatException))]
    [InlineData("2147483648", 10, typeof(OverflowException))]
    [InlineData("-1", 16, typeof(FormatException))]
    [InlineData(" 1F", 16, typeof(FormatException))]
    [InlineData("100000000", 16, typeof(OverflowException))]
    [InlineData("12", 2, typeof(FormatException))]
    [InlineData("12", 36, typeof(ArgumentException))]
    public void NoNumbers(string text, int radix, Type error) => Assert.Throws(error, () => JInteger.ParseInt(text, radix));

    [Fact]
    public void NarrowAndWideNumbers()
    {
        // Hex fills the width of the type: 80 sets the top bit of a byte and gives -128, while 100
        // needs a ninth bit and overflows.
        Assert.Equal((-1, -128, short.MinValue), (JByte.ParseByte("FF", 16), JByte.ParseByte("80", 16), JShort.ParseShort("8000", 16)));
        Assert.Throws<OverflowException>(() => JByte.ParseByte("128"));
        Assert.Throws<OverflowException>(() => JByte.ParseByte("100", 16));
        Assert.Equal(JLong.MAX_VALUE, JLong.ParseLong("9223372036854775807"));
    }

    [Fact]
    public void RealNumbers()
    {
        // Real numbers allow group commas and a trailing minus, but no exponent.
        Assert.Equal((1234.5f, -2.5f), (JFloat.ParseFloat("1,234.5"), JFloat.ParseFloat("2.5-")));
        Assert.Equal(double.NegativeInfinity, JDouble.ParseDouble(" -Infinity"));
        Assert.Throws<FormatException>(() => JFloat.ParseFloat("1e3"));
        Assert.Throws<FormatException>(() => JFloat.ParseFloat("1\0"));
        // Sixty nines are near 1e60, beyond a float's 3.4e38, and must throw rather than become
        // infinity.
        Assert.Throws<OverflowException>(() => JFloat.ParseFloat(new('9', 60)));
    }

    [Fact]
    public void NumbersToText()
    {
        // ToString writes a minus and the magnitude. The magnitude of int.MinValue does not fit an
        // int, so simply negating it would go wrong.
        Assert.Equal(("26", "-ff", "-80000000", "-101"),
            (JInteger.ToString(26, 10), JInteger.ToString(-255, 16), JInteger.ToString(int.MinValue, 16), JInteger.ToString(-5, 2)));
        Assert.Equal("-8000000000000000", JLong.ToString(long.MinValue, 16));
        // These three print the bits without a sign: -1 in octal is 32 set bits, a 3 and ten 7s.
        Assert.Equal(("fffffffe", "37777777777", "0"), (JInteger.ToHexString(-2), JInteger.ToOctalString(-1), JInteger.ToBinaryString(0)));
    }

    [Fact]
    public void BoxesAreEqualByClassAndValue()
    {
        Assert.True(new JInteger(1).Equals(new JInteger(1)));
        Assert.False(new JInteger(1).Equals(new JLong(1)));
        Assert.False(new JDouble(double.NaN).Equals(new JDouble(double.NaN)));
        Assert.True(new JFloat(0f).Equals(new JFloat(-0f)));
        // Equal boxes must hash alike, although the bits of 0 and -0 differ.
        Assert.Equal(new JFloat(0f).GetHashCode(), new JFloat(-0f).GetHashCode());
    }

    [Fact]
    public void MathAtTheEdges()
    {
        Assert.Equal((int.MinValue, long.MinValue), (JMath.Abs(int.MinValue), JMath.Abs(long.MinValue)));
        // Comparing with NaN is false, and the second argument is then the result, so the order of
        // arguments matters.
        Assert.Equal((double.NaN, 1.0), (JMath.Max(1, double.NaN), JMath.Max(double.NaN, 1)));
        // With the bounds crossed, the lower one wins: 5 within 10 to 1 gives 10.
        Assert.Equal((10, 0, 7), (JMath.Clamp(5, 10, 1), JMath.Clamp(-3, 0, 7), JMath.Clamp(9, 0, 7)));
        Assert.True(double.IsNaN(JMath.Clamp(double.NaN, 0, 1)));
        Assert.Equal((180, JMath.PI), (JMath.ToDegrees(JMath.PI), JMath.ToRadians(180)));
    }
}
