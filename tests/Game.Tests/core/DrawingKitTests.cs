namespace Brenquist.Game.Tests.core;

/// <summary>Where the shared drawings of all pages put their pieces.</summary>
public sealed class DrawingKitTests : IDisposable
{
    const int Digits = AppData.RESCOM2_SEB_NUMBER00;

    readonly GameProgram game = new();

    public void Dispose() => game.Dispose();

    string Places(Action<Graphics> drawing) => string.Join(' ', game.Draw(drawing).Select(drawn => drawn.X));
    static string Box(Drawn drawn) => $"{drawn.X},{drawn.Y} {drawn.Width}x{drawn.Height}";

    /// <summary>People may have nothing to say for a long time.</summary>
    [Fact]
    public void BalloonsKeepTheirFrame()
    {
        game.Frames(100);
        Assert.Contains(game.Draw(g => game.Data.DrawFukidashi(g, 100, 100, 0)), drawn => drawn.Texture != null);
    }

    /// <summary>A ring around two dots, whose own places stay clear.</summary>
    [Fact]
    public void OutlinesLieBesideThePicture()
    {
        const int red = unchecked((int)0xFFFF0000);
        using var dots = Image.CreateImage(8, 8, Image.Format.ARGB32);
        dots.GetTexture()!.Pixels[3 * 8 + 4] = dots.GetTexture()!.Pixels[3 * 8 + 6] = new(0, 0, 255, 255);
        var ring = Assert.Single(game.Draw(g => game.Data.DrawOutline(g, 50, 60, dots, 4, 3, 3, 1, 1, red)));
        Assert.Equal("49,59 5x3", Box(ring));
        string[] rows = [.. ring.Texture!.Pixels.ToArray().Chunk(5).Select(row => string.Concat(row.Select(pixel => pixel == Rgba.FromArgb(red) ? '#' : '.')))];
        Assert.Equal(["#####", "#.#.#", "#####"], rows);
    }

    [Fact]
    public void OutlinesOfASheetLieWhereItIsDrawn()
    {
        var (sheet, pictures) = (game.Data.resCom2_.seb[Digits]!, game.Data.resCom2_.img);
        var digit = Assert.Single(game.Draw(g => sheet.DrawFrame(g, 50, 60, pictures, 7, -1)));
        var ring = Assert.Single(game.Draw(g => game.Data.DrawOutline(g, 50, 60, sheet, pictures, 7, 2, Graphics.WHITE)));
        Assert.Equal((digit.X - 2, digit.Y - 2), (ring.X, ring.Y));
        Assert.Contains(ring.Texture!.Pixels.ToArray(), pixel => pixel.A != 0);
    }

    [Fact]
    public void RowsOfDigits()
    {
        Assert.Equal("65 74 83 92", Places(g => game.Data.DrawNumImage(g, Digits, 1234, 100, 10, 1, Graphics.ANCHOR_RIGHT)));
        Assert.Equal("112 120", Places(g => game.Data.DrawNumImage(g, Digits, 50, 120, 0, 0, Graphics.ANCHOR_CENTER)));
        Assert.Equal("8 16 24", Places(g => game.Data.DrawNumImage(g, Digits, " 1", 0, ":", 0, 0)));
        // 1,234,567: a comma takes three pixels and lies behind its digit.
        Assert.Equal("38 46 49 57 65 73 76 84 92", Places(g => game.Data.DrawNumImageCoommnma(g, Digits, 1234567, 100, 0, 0, Graphics.ANCHOR_RIGHT)));
    }

    [Fact]
    public void MoneyInBothCurrencies()
    {
        var minus = game.Data.resCom2_.img[AppData.RESCOM2_IMG_NUMBER05];
        var debt = game.Draw(g => game.Data.DrawMoneyNumImage(g, Digits, -45, 100, 0));
        Assert.Equal([90, 100, 108], debt.Take(3).Select(drawn => drawn.X));
        Assert.All(debt.Take(3), drawn => Assert.Same(debt[0].Texture, drawn.Texture));
        Assert.NotSame(debt[0].Texture, debt[3].Texture);
        Assert.NotNull(minus);

        game.Data.sysSave_.ints[AppData.SYSSAVEI_CURRENCY] = 1;
        Assert.Equal("103 113 121 124 132 140", Places(g => game.Data.DrawMoneyNumImage(g, Digits, 12, 100, 0)));
        foreach (long value in (ReadOnlySpan<long>)[0, 4, 10, -45, 12345, -9876543])    // sums end below each other
            Assert.Equal(105, game.Draw(g => game.Data.DrawMoneyNumImage(g, Digits, value, 100, 0, 0, Graphics.ANCHOR_RIGHT))[^1].X);
    }

    /// <summary>The amount as it is kept, whatever currency was set before, and its mark behind it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void MoneyInAddedLanguages(int currency)
    {
        game.Data.sysSave_.ints[AppData.SYSSAVEI_CURRENCY] = currency;
        Assert.True(Language.SetLanguagePack("fr.csv", "@title,Français\n@language,fr\n#0,Couloir"u8.ToArray()));
        Assert.Equal("12G", MyFormBase.YEN("万円", 12));
        Assert.Equal(["100", "108", "119"], Places(g => game.Data.DrawMoneyNumImage(g, Digits, 12, 100, 0)).Split(' ').Order());
        Assert.Equal(["100", "108", "119"], Places(g => game.Data.DrawMoneyNumImage2(g, Digits, 12, 100, 0)).Split(' ').Order());
    }

    [Fact]
    public void AWindowStandsInTheMiddle()
    {
        var drawn = game.Draw(g => game.Data.DrawWindow(g, 200, 100, -20, "title", 60));
        float left = drawn.Take(4).Min(line => line.X), top = drawn.Take(4).Min(line => line.Y);
        Assert.Equal("19,48 202x103", $"{left},{top} {drawn.Take(4).Max(line => line.X + line.Width) - left}x{drawn.Take(4).Max(line => line.Y + line.Height) - top}");
        Assert.Equal("20,49 200x100", Box(drawn[4]));
        Assert.Contains(drawn, line => Box(line) == "21,66 198x1");
        var title = drawn[^1];
        Assert.Equal(("title", 52f), (title.Text, title.Y));
        Assert.InRange(title.X + title.Width / 2, 59, 61);
    }

    [Fact]
    public void ACommandTellsWhereItCanBeTouched()
    {
        int[] area = [];
        var drawn = game.Draw(g =>
        {
            g.PushFont(12);
            area = [.. game.Data.DrawCommand(g, "はい", 120, 200, Graphics.ANCHOR_CENTER, true, 4, true, null, 0)];
        });
        Assert.Equal([89, 184, 62, 44], area);
        Assert.Equal("98,199 44x14", Box(drawn[0]));
    }

    [Theory]
    [InlineData(0, 9, 5, "0 50")]
    [InlineData(9, 9, 5, "90 10")]
    [InlineData(0, 2, 5, "0 100")]
    [InlineData(0, 0, 0, "")]
    public void TheThumbOfAList(int first, int last, int shown, string expected)
    {
        var thumb = game.Draw(g => game.Data.DrawVerticalScroll(g, 0, 0, 4, 100, first, last, shown)).Skip(3).FirstOrDefault();
        Assert.Equal(expected, thumb.Width == 0 ? "" : $"{thumb.Y} {thumb.Height}");
    }

    /// <summary>More notices than anybody expects: all of them stand above each other, the oldest lowest.</summary>
    [Fact]
    public void NoticesPileUp()
    {
        for (int i = 0; i < 150; i++) game.Data.AddPopupMessage(-1, $"{i}");
        for (int i = 0; i < 9; i++) game.Data.UpdatePopupMessage();
        var lines = game.Draw(g => game.Data.DrawPopupMessage(g, 250)).Where(drawn => drawn.Text != null).ToList();
        Assert.Equal(150, lines.Count);
        Assert.Equal(("0", 229f + 6), (lines[^1].Text, lines[^1].Y));
        Assert.Equal(("1", 210f + 6), (lines[^2].Text, lines[^2].Y));
        for (int i = 0; i < 52; i++) game.Data.UpdatePopupMessage();
        Assert.NotNull(game.Data.GetPopupMessage(-1));
        game.Data.UpdatePopupMessage();
        Assert.Null(game.Data.GetPopupMessage(-1));
    }
}
