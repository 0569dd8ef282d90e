using System.Text;

namespace Brenquist.Framework.Tests;

public class StringUtilTests : IClassFixture<lang.MachineFixture>
{
    [Fact]
    public void EncodingsAreGuessed()
    {
        Encoding.RegisterProvider(CodePagesEncodingProvider.Instance);
        (byte[] Bytes, string? Code, string? Text)[] cases =
        [
            ([], "UTF-8", ""),
            ([0xEF, 0xBB, 0xBF, 0x41], "UTF-8", "A"),
            ("百貨店 A\uFFFD"u8.ToArray(), "UTF-8", "百貨店 A\uFFFD"),
            ([0x82, 0xA0, 0x41, 0xB1], "Shift_JIS", "あAｱ"),
            ([0xFA, 0x40], "Shift_JIS", "ⅰ"),
            ([0x82, 0xA0, 0x00, 0x41], "Shift_JIS", "あ\0A"),
            (Encoding.GetEncoding("shift_jis").GetBytes("百貨店\n名前"), "Shift_JIS", "百貨店\n名前"),
            (Encoding.Unicode.GetBytes("é, è"), "UTF-16", "é, è"),
            ([.. "\e$B$\"\e(B"u8, 0x80], "JIS", "あ\u0080"),
            ([0x41, 0x82], null, "A\uFFFD"),
            ([.. Encoding.GetEncoding("shift_jis").GetBytes("百貨店"), 0xF0, 0x40, 0x41], "Shift_JIS", "百貨店\uFFFDA"),
            ([.. "百貨店 "u8, 0xF0, 0x40, 0x41], "UTF-8", "百貨店 \uFFFD@A"),
            ([0x01, 0xFE, 0x82], null, "\u0001\uFFFD\uFFFD"),
        ];
        Assert.All(cases, item => Assert.Equal((item.Code, item.Text), (StringUtil.GetCode(item.Bytes), StringUtil.GetString(item.Bytes))));
    }

    [Fact]
    public void PlaceholdersAreFilled()
    {
        Assert.Equal("AとB", StringUtil.Replace("<0>と<1>", "A\tB"));
        Assert.Equal("<0>と<1>", StringUtil.Replace("<0>と<1>", ""));
        Assert.Equal("花さんさん", StringUtil.Replace("<0>さん", "花さん"));
        StringUtil.SanSanRemove = true;
        Assert.Equal("花さん、<1>", StringUtil.Replace("<0>さん、<1>", "花さん"));
        StringUtil.SanSanRemove = false;
        Assert.Equal("aabaab", StringUtil.Replace("abab", "a", "aa"));
        Assert.Throws<ArgumentException>(() => StringUtil.Replace("a", "", "b"));
    }

    [Fact]
    public void TextsAreSplitAndJoined()
    {
        Assert.Equal(["a", "b", "", "c"], StringUtil.Split("a ,b,, c", ","));
        Assert.Equal(["a", "b", "c"], StringUtil.Split("a ,b,, c", ",", true));
        Assert.Equal(["a,b\t", "c\\", "", "d"], StringUtil.Split(@"a\,b\t,c\\,,d\q\", ",", false, false, true));
        Assert.Empty(StringUtil.Split(null, ","));
        Assert.Throws<ArgumentException>(() => StringUtil.Split("a", ""));
        Assert.Equal([1, -2], StringUtil.SplitIntegers("1, ,-2", ","));
        Assert.Equal("a,,b,c", StringUtil.Join(",", null, "a", null, new object[] { "b", "c" }));
    }

    [Fact]
    public void NumbersAndTextsFillTheirColumns()
    {
        Assert.Equal(("007", "700", "  名前", "名前"), (StringUtil.FormatString(7, 3, '0'), StringUtil.FormatString(7, 3, '0', true),
            StringUtil.FormatString("名前", 8), StringUtil.FormatString("名前", 2)));
        Assert.Equal(("  3.14", "2.062", "9"), (3.14159.ToString(3, 2), 2.0625.ToString(1, 3), 9.99.ToString(1, 0)));
        Assert.Equal("Ａ １", StringUtil.ToWideString("A 1"));
        Assert.Equal(7, EnumArray.GetLength(typeof(DayOfWeek)));
    }
}
