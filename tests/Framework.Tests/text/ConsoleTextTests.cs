using System.Text;

namespace Brenquist.Framework.Tests.text;

public class ConsoleTextTests
{
    /// <summary>A file of pairs, and over it the lines beside the language packs.</summary>
    [Theory]
    [InlineData("クリック", "<btn=0>")]
    [InlineData("<po=c>クリック", "<po=c><btn=0>")]
    [InlineData("二\n行", "two lines")]
    [InlineData("マウス", "new")]
    [InlineData("キー", "キー")]
    [InlineData("クリック</co>", "<btn=0></co>")]
    [InlineData("クリック\tキー\tマウス", "<btn=0>\tキー\tnew")]
    public void WordsForControllersReplaceTheShownText(string shown, string instead)
    {
        using var program = new host.Program("ja-JP", null,
            ("console_ja.txt", Encoding.UTF8.GetBytes("// a remark\r\n\r\n<po=c>クリック\r\n<btn=0>\r\n二<br>行\r\ntwo lines\r\nマウス\r\nold\r\nキー")),
            ("language.dat", JarInflaterTests.Archive(("cstext.txt", "damaged\nja\nja: \"マウス\" => \"new\"\nja: \"キー\" =>\nen: \"キー\" => \"key\"")))).Begin();
        Assert.Equal(shown, Language.TranslateText(shown));
        Canvas.GetInstance().lastInputDevice_ = Canvas.InputDevices.Joystick;
        TextLayout.ClearCache();
        Assert.Equal(instead, Language.TranslateText(shown));
    }
}
