namespace Brenquist.Framework.Tests.lang;

public class TextTests
{
    [Theory]
    [InlineData("82A041B1", "あAｱ")]
    [InlineData("8140889F", "　亜")]
    [InlineData("FA40EEEF", "ⅰⅰ")]    // the same letter twice in the table
    [InlineData("ED40FA5C", "纊纊")]
    [InlineData("8160817C8145", "～－・")]
    [InlineData("4182", "A\uFFFD")]
    [InlineData("00F040817F41", "\0\uFFFD\uFFFDA")]
    public void JapaneseTextOfWindows(string hex, string text) => Assert.Equal(text, JString.New(Convert.FromHexString(hex), "shift_jis"));

    [Fact]
    public void TheJapaneseTableIsWhole()
    {
        var codes = Enumerable.Range(0, 0x10000).Where(code => JString.GetUnicode(code) != 0).ToList();
        var starts = codes.Where(code => JString.GetUnicode(code - 1) == 0).ToList();
        Assert.Equal((7914, 104), (codes.Count, starts.Count));
        Assert.Equal([0x0001, 0x00A1, 0x8140, 0x8180, 0x81B8, 0x81C8, 0x81DA, 0x81F0, 0x81FC, 0x824F], starts[..10]);
        Assert.Equal(12, codes.Count(code => code >= starts[^1]));
    }

    [Fact]
    public void MarksAtTheStart()
    {
        byte[] marked = [0xEF, 0xBB, 0xBF, 0x41];
        Assert.Equal(("A", "A"), (JString.New(marked), JString.New(marked, "UTF-8")));
        Assert.Equal("\uFEFFA", JString.New(marked, 0, 4));
        Assert.Equal("", JString.New(marked[..3]));
        Assert.Equal("あ", JString.New([0x1B, 0x24, 0x42, 0x24, 0x22, 0x1B, 0x28, 0x42], "JIS"));
        Assert.Throws<ArgumentException>(() => JString.New(marked, "no such encoding"));
    }

    [Fact]
    public void PartsOfStrings()
    {
        Assert.Equal(("bc", "", "cd"), (StringEx.SubstringJ("abcd", 1, 3), StringEx.SubstringJ("abcd", 2, 2), StringEx.SubstringJ("abcd", 2)));
        Assert.Throws<ArgumentOutOfRangeException>(() => StringEx.SubstringJ("abcd", 3, 1));
        Assert.Equal((3, 1, -1), (StringEx.IndexOf("abcb", 'b', 2), StringEx.LastIndexOf("abcb", 'b', 2), StringEx.LastIndexOf("", 'b', 5)));
        Assert.Equal((true, false, true, false),
            (StringEx.StartsWith("abc", "bc", 1), StringEx.StartsWith("abc", "bc", 2), StringEx.StartsWith("abc", "", 10), StringEx.StartsWith("abc", "a", 10)));
        Assert.Equal((true, false, true),
            (StringEx.EqualsIgnoreCase("ABC", "abc"), StringEx.EqualsIgnoreCase("abc", null), StringEx.EqualsIgnoreCase(null, null)));
    }

    [Theory]
    [InlineData("Hello World", "%48%65%6C%6C%6F+%57%6F%72%6C%64")]
    [InlineData("a-b_c.d*e", "%61-%62_%63.%64*%65")]
    [InlineData("あ+🏬", "%E3%81%82%2B%F0%9F%8F%AC")]
    [InlineData("", "")]
    public void TextInAddresses(string text, string escaped)
    {
        Assert.Equal(escaped, URLEncoder.Encode(text));
        Assert.Equal(text, URLDecoder.Decode(escaped));
    }

    [Fact]
    public void AddressesOfOthers()
    {
        Assert.Equal("あ🏬 b", URLDecoder.Decode("%e3%81%82🏬+b"));
        Assert.Equal("\uFFFDA", URLDecoder.Decode("\uD83C%41"));
        Assert.Throws<ArgumentOutOfRangeException>(() => URLDecoder.Decode("100%"));
        Assert.Throws<FormatException>(() => URLDecoder.Decode("%G1"));
        Assert.Throws<FormatException>(() => URLDecoder.Decode("%+1"));
    }
}
