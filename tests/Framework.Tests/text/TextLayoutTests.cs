namespace Brenquist.Framework.Tests.text;

public sealed class TextLayoutTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();

    public TextLayoutTests() => Language.SetLanguagePack(Language.RUVOD_JAPANESE, save: false);

    public void Dispose() => program.Dispose();

    static TextLayout Lay(string text, float width = -1, float height = -1, int anchor = 17, bool fit = false, int lineSpace = 2)
    {
        var layout = new TextLayout(fit, localizeFontEnable: false);
        layout.SetSize(width, height);
        layout.SetAnchor(anchor);
        layout.SetLineSpace(lineSpace);
        layout.SetText(text);
        return layout;
    }

    static string Texts(TextLayout layout) => string.Join('|', layout.textBlocks_.Select(block => block.text_));

    [Theory]
    [InlineData("<co=0070FF>青</co>い", "青|い", 0xFF0070FF, 0xFF000000)]
    [InlineData("<co=60,100,200>a<co=x>b", "a|b", 0xFF3C64C8, 0xFF000000)]
    [InlineData("<co=60,100>a<co=0,256,0>b", "a|b", 0xFF3C6400, 0xFF010000)]
    [InlineData("<bo>a", "<bo>a", 0xFF000000, 0xFF000000)]
    [InlineData("a < b", "a < b", 0xFF000000, 0xFF000000)]
    [InlineData("<this is no tag but a long sentence>", "this is no tag but a long sentence>", 0xFF000000, 0xFF000000)]
    [InlineData("a<this is no tag but a long sentence>", "a|this is no tag but a long sentence>", 0xFF000000, 0xFF000000)]
    [InlineData("a<br>b", "a|b", 0xFF000000, 0xFF000000)]
    public void MarkupBecomesBlocks(string text, string blocks, uint first, uint last)
    {
        var layout = Lay(text);
        Assert.Equal(blocks, Texts(layout));
        Assert.Equal((first, last), ((uint)layout.textBlocks_[0].color_, (uint)layout.textBlocks_[^1].color_));
    }

    [Fact]
    public void LinesBreakAtTheEdgeAndTheRestGoesOn()
    {
        var layout = Lay("あいうえおかきくけこ", width: 12 * 4);
        Assert.Equal("あいうえ|おかきく|けこ", Texts(layout));
        Assert.Equal([0, 14, 28], layout.textBlocks_.Select(block => (int)block.y_));
    }

    [Theory]
    [InlineData("あいうLimeがえ", "あいうLi|meがえ", "あいう|Limeがえ")]
    [InlineData("あいう$5,000え", "あいう$5|,000え", "あいう|$5,000え")]
    [InlineData("あいう「え」お", "あいう「|え」お", "あいう|「え」お")]
    [InlineData("あいうえ お", "あいうえ| お", "あいうえ|お")]
    public void WhatBelongsTogetherCanStayOnOneLine(string text, string torn, string whole)
    {
        var layout = Lay(text, width: 12 * 4);
        Assert.Equal(torn, Texts(layout));
        layout.SetKeepWhole(true);
        layout.SetText(text);
        Assert.Equal(whole, Texts(layout));
    }

    [Fact]
    public void NothingStandsBehindACommaThatHangsOverTheEdge()
    {
        var layout = Lay("", width: 12 * 2 + 9);
        layout.SetTextFormat(true);
        layout.SetText("花屋、ｶﾌｪ");
        Assert.Equal("花屋、|ｶﾌｪ", Texts(layout));
    }

    [Fact]
    public void AControllersButtonTakesItsPlaceAmongTheLetters()
    {
        var layout = Lay("あ<btn=16, 1>いう", width: 12 * 3);
        Assert.Equal("あ||いう", Texts(layout));
        var button = layout.textBlocks_[1];
        Assert.Equal((14f, "16 1", false, 1), (button.width_, string.Join(' ', button.pictographParam_!), button.isPictograph_, button.Length));
        Assert.Equal((12f, 4), (button.x_, layout.length_));
    }

    [Fact]
    public void AButtonGoesToTheNextLineWithItsWord()
    {
        Language.SetLanguagePack(Language.RUVOD_ENGLISH, save: false);
        var blocks = Lay("press <btn=16>now", width: Lay("press ").textWidth_ + 14 + 4).textBlocks_;
        Assert.Equal([0, 14, 14], blocks.Select(block => (int)block.y_));
    }

    [Theory]
    [InlineData(2, 2, 48)]
    [InlineData(3, 2, 48)]    // letters aren't stretched sideways
    public void PiecesGrowApartWithTheirMatrix(float across, float down, float width)
    {
        var list = new DrawList();
        var g = new Graphics(list, 240, 240);
        var layout = Lay("ああ<co=ff0000>い");
        layout.Flush();
        g.PushMatrix(Matrix.ScaleTemporary(across, down, 0, 0));
        layout.Draw(g, 20, 30);
        g.PopMatrix();
        Assert.False(g.CheckLocalMatrix());
        Assert.Equal([(20f, 30f, width), (20 + width, 30, width / 2)], list.Describe().Select(drawn => (drawn.X, drawn.Y, drawn.Width)));
    }

    [Fact]
    public void APackMakesOnlySingleLinesLargerOrSmaller()
    {
        Font.SetScale(50);
        try
        {
            Assert.Equal((12, 12), (new TextLayout().GetLineHeight(), Lay("あ").GetRenderingFontSize()));
            var single = new TextLayout { multiLine_ = false };
            single.SetText("あ");
            Assert.Equal(6, single.GetRenderingFontSize());
        }
        finally { Font.SetScale(100); }
    }

    [Fact]
    public void WordsStayWhole()
    {
        Language.SetLanguagePack(Language.RUVOD_ENGLISH, save: false);
        float word = Lay("hello").textWidth_;
        Assert.Equal("hello |wide |world", Texts(Lay("hello wide world", width: word + 8)));
        var tooLong = Lay("incomprehensibilities now", width: word);
        Assert.All(tooLong.textBlocks_, block => Assert.True(block.x_ + block.width_ <= word + 0.01f));
    }

    [Theory]
    [InlineData(17, 0, 0)]
    [InlineData(34, 38, 24)]
    [InlineData(68, 76, 48)]
    public void ALineStandsWhereItsAnchorSays(int anchor, int x, int y)
    {
        var block = Lay("ああ", width: 100, height: 60, anchor).textBlocks_[0];
        Assert.Equal((x, y), ((int)block.x_, (int)block.y_));
    }

    [Fact]
    public void SmallerLettersStandInTheMiddleOfTheirLine()
    {
        var layout = Lay("<si=24>大</si>小");
        Assert.Equal((0, 6), ((int)layout.textBlocks_[0].y_, (int)layout.textBlocks_[1].y_));
    }

    [Fact]
    public void ATextShrinksIntoItsBox()
    {
        var layout = Lay("あいうえおかきくけこさしすせそ", width: 60, height: 26, fit: true);
        Assert.InRange(layout.GetHeight(), 1, 27);
        Assert.Equal(12, layout.GetFont().GetHeight());
    }

    [Fact]
    public void ATextShrinksByOnePixelAtATimeUnderAPacksScale()
    {
        Font.SetScale(75);
        try
        {
            var layout = new TextLayout(true, false) { multiLine_ = false };
            layout.SetSize(9 * 5 - 1, 12);
            layout.SetText("あいうえお");
            Assert.Equal(8, layout.GetRenderingFontSize());
        }
        finally { Font.SetScale(100); }
    }

    [Fact]
    public void KeptTextsAreFittedAgainWhenTheWindowChangesItsSize()
    {
        const string text = "Many more words than there is room for in a box as small as this";
        Language.SetLanguagePack(Language.RUVOD_ENGLISH, save: false);
        var (font, g) = (new Font(), new Graphics(new DrawList(), 240, 240));
        var kept = Lay(text, width: 60, height: 80, fit: true);
        kept.SetSize(60, 40);    // from the next layout on
        var widths = new List<float>();
        foreach (var (width, height) in new[] { (517, 800), (480, 800), (517, 800) })
        {
            program.Machine.Input.Send(InputKind.Resize, x: width, y: height);
            program.Frames(1);
            kept.Draw(g, 0, 0);
            var fresh = Lay(text, width: 60, height: 40, fit: true);
            Assert.Equal((fresh.GetRenderingFontSize(), fresh.GetRenderingHeight()), (kept.GetRenderingFontSize(), kept.GetRenderingHeight()));
            widths.Add(TextLayout.StringWidthF(font, text));
        }
        Assert.Equal(widths[0], widths[2]);
        Assert.NotEqual(widths[0], widths[1]);
    }

    [Fact]
    public void ATextThatIsCutCutsNothingElse()
    {
        var g = new Graphics(new DrawList(), 240, 240);
        int[] clip = [.. g.GetClip()];
        Lay("あいうえおかきくけこ", width: 12 * 4, height: 12).Draw(g, 10, 10);
        Assert.Equal(clip, g.GetClip());
    }

    [Fact]
    public void LettersComeOneByOne()
    {
        var layout = Lay("あいうえお", width: 100, anchor: Graphics.ANCHOR_CENTER);
        layout.SetSpeed(1000);
        Assert.Equal(0, layout.StringWidth());
        layout.Frame();
        Assert.Equal((1000, 12), (layout.pos_, layout.StringWidth()));
        ((StepClock)program.Machine.Clock).Advance(200);
        program.Frames(1);
        layout.Frame();
        Assert.True(layout.IsEnd());
        layout.Reset();
        layout.Flush();
        layout.Frame();
        Assert.True(layout.IsEnd());
    }

    [Fact]
    public void LettersGoOnComingWhenTheClockIsSetBack()
    {
        var layout = Lay("あいうえお");
        layout.SetSpeed(1000);
        layout.Frame();
        ((StepClock)program.Machine.Clock).SetBack(3_600_000);
        program.Frames(1);
        layout.Frame();
        Assert.Equal(2000, layout.pos_);
    }

    [Fact]
    public void PagesBeginOnTheirFirstLine()
    {
        var layout = Lay("一<ff>二", width: 100, height: 12 * 3 + 2 * 2);
        Assert.Equal(3 * 14, (int)layout.textBlocks_[^1].y_);
    }
}
