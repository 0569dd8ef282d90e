using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Brenquist.Framework.Tests.text;

public sealed class ChanakyaTests : IDisposable
{
    /// <summary>Any face will do: that it comes with the program tells its layout.</summary>
    host.Program program = Start(("Fonts/default-hi.ttf", AnyFace()));

    static host.Program Start(params (string, byte[])[] fonts) =>
        new host.Program("ja-JP", null, [("language_pack_template_en.txt", Encoding.UTF8.GetBytes("0,talk,0-2,Good morning")), .. fonts]).Begin();

    static byte[] AnyFace()
    {
        using var face = SKFontManager.Default.MatchCharacter('A').OpenStream();
        byte[] file = new byte[face.Length];
        face.Read(file, file.Length);
        return file;
    }

    public void Dispose() => program.Dispose();

    static void Speak(string code) => Assert.True(Language.SetLanguagePack("/home/pack.csv", Encoding.UTF8.GetBytes($"@title,x\n@language,{code}\n\n#0,x")));

    static string Letters(string codes) => string.Concat(codes.Split(' ').Select(code => (char)int.Parse(code, NumberStyles.HexNumber, CultureInfo.InvariantCulture)));

    [Theory]
    [InlineData("0915 093F", "00E7 00B7 00A4")]
    [InlineData("0938 094D 0924 093F", "00E7 0113 00CC")]
    [InlineData("0939 093F 0928 094D 0926 0940", "00E7 00E3 2039 00CE 00E8")]
    [InlineData("0936 094D 0930 0940", "0178 00E6 00E8")]
    [InlineData("0927 0930 094D 092E", "00CF 00D7 00FC")]
    [InlineData("0927 0930 094D 092E 0902", "00CF 00D7 011A")]
    [InlineData("0915 0930 094D 092E 0940", "00B7 00A4 00D7 00E8 00FC")]
    [InlineData("0921 093C 093F", "00E7 00C7 00B8")]
    [InlineData("092B 093C 093F", "00E7 00C8 00B8 00A4")]
    [InlineData("0930 094D 0915", "00DA 0115 00F7 00B7 00A4")]
    [InlineData("0915 0930 094D", "00B7 00A4 0020")]
    [InlineData("2018 0915 2019", "00D2 00B7 00A4 00D3")]
    [InlineData("201C 0915 201D", "201C 00B7 00A4 201D")]
    [InlineData("093F", "093F")]
    [InlineData("094D 0915 093F", "094D 00E7 0915")]
    public void HindiIsWrittenWithTheFontsLetters(string text, string shown)
    {
        Speak("hi");
        for (int i = 0; i < 2; i++) Assert.Equal(Letters(shown), Language.UnicodeToChanakya(Letters(text)));
    }

    [Fact]
    public void OtherLanguagesAndTheSwitchLeaveATextAlone()
    {
        const string text = "कि";
        Assert.Same(text, Language.UnicodeToChanakya(text));
        Speak("hi-IN");
        Assert.Same(text, Language.UnicodeToChanakya(text));
        Speak("hi");
        Assert.Equal("", Language.UnicodeToChanakya(""));
        Assert.Null(Language.UnicodeToChanakya(null));
        Language.UnicodeToChanakyaEnable = false;
        try { Assert.Same(text, Language.UnicodeToChanakya(text)); }
        finally { Language.UnicodeToChanakyaEnable = true; }
    }

    [Fact]
    public void WithoutSuchAFontHindiStaysAsItIsWritten()
    {
        program.Dispose();
        program = Start();
        Speak("hi");
        Assert.Equal("कि", Language.UnicodeToChanakya("कि"));
    }

    /// <summary>Once where it is laid out, and not again where its pieces are measured and drawn.</summary>
    [Fact]
    public void ALayoutHoldsTheFontsLetters()
    {
        Speak("hi");
        var layout = new TextLayout();
        layout.SetText("<co=ff0000>कि</co>");
        Assert.Equal("ç·¤", Assert.Single(layout.textBlocks_).text_);
    }

    [Fact]
    public void SoDoOutlinesAndShadows()
    {
        Speak("hi");
        var list = new DrawList();
        var g = new Graphics(list, 100, 100);
        g.DrawStringBold("कि", 0, 0, Graphics.RED);
        g.DrawStringShadow("कि", 0, 0, Graphics.RED);
        Assert.All(list.Describe(), drawn => Assert.Equal("ç·¤", drawn.Text));
    }
}
