using StringUtil = ruvod.vavoz.plugin.util.StringUtil;

namespace Brenquist.Framework.Tests.platform;

public class TextCodecTests
{
    public static TheoryData<string?[], string> Arrays => new()
    {
        { ["a", null, ""], "\"a\",,\"\"" },
        { ["1,2&3@4\\5\"6"], "\"1\\,2\\&3\\@4\\\\5\"6\"" },
        { ["\\", ",", "百貨店"], "\"\\\\\",\"\\,\",\"百貨店\"" },
    };

    [Theory]
    [MemberData(nameof(Arrays))]
    public void TextsComeBackFromOne(string?[] texts, string encoded)
    {
        Assert.Equal(encoded, StringUtil.GetString(texts));
        Assert.Equal(texts, StringUtil.GetStrArray(encoded));
    }

    [Fact]
    public void NothingAndDamagedTextsAreRead()
    {
        Assert.Null(StringUtil.GetStrArray(null));
        Assert.Equal(new string?[] { null }, StringUtil.GetStrArray(""));
        Assert.Equal(new string?[] { "", "a\"" }, StringUtil.GetStrArray("\",\"a\\\""));
    }

    /// <summary>Both orders are the format.</summary>
    [Fact]
    public void NestedTextsAreWrittenAndReadInOppositeOrders()
    {
        Assert.Equal("\"a\"&\"b\",\"c\"", StringUtil.GetString([["a", "b"], ["c"]]));
        Assert.Equal([["a"], ["b", "c"]], StringUtil.GetStrArray2("\"a\"&\"b\",\"c\""));
        Assert.Equal("\"a\"@\"b\"&\"c\",\"d\"", StringUtil.GetString([[["a", "b"], ["c"]], [["d"]]]));
        Assert.Equal([[["a"]], [["b"], ["c", "d"]]], StringUtil.GetStrArray3("\"a\"@\"b\"&\"c\",\"d\""));
    }
}
