namespace Brenquist.Framework.Tests.render;

/// <summary>Where texts land under matrices, on the screen and in a picture.</summary>
public sealed class TextPlaceTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly DrawList list = new();

    public void Dispose()
    {
        Font.SetScale(100);
        Offscreen.DisposeAll();
        program.Dispose();
    }

    /// <summary>Twice as large about (20, 30), whatever the anchor; letters are half as wide as high.</summary>
    [Theory]
    [InlineData(Graphics.ANCHOR_LEFT | Graphics.ANCHOR_TOP, 20, 30)]
    [InlineData(Graphics.ANCHOR_RIGHT | Graphics.ANCHOR_BOTTOM, 0, 10)]
    [InlineData(Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE, 10, 20)]
    public void AnAnchorGrowsWithTheText(int anchor, float x, float y)
    {
        var g = new Graphics(list, 200, 200);
        Draw(g, anchor);
        var drawn = Assert.Single(list.Describe());
        Assert.Equal((x, y, 20, 20), (drawn.X, drawn.Y, drawn.Width, drawn.Height));
    }

    /// <param name="scale">Percent, as a language's pack may ask for.</param>
    [Theory]
    [InlineData(1, 100)]
    [InlineData(2, 100)]
    [InlineData(2, 60)]
    public void APictureShowsItsTextsWhereTheScreenWould(int density, int scale)
    {
        Font.SetScale(scale);
        var target = Offscreen.CreateOffscreen((g, _) =>
        {
            Draw(g, Graphics.ANCHOR_RIGHT | Graphics.ANCHOR_BOTTOM);
            return true;
        }, null, Layout, 0, density);
        target.Render();
        var screen = new Graphics(list, 200, 200);
        screen.DrawImage(target.Image, 100, 100);
        var drawn = Assert.Single(list.Describe(), drawn => drawn.Text != null);
        int size = 20 * scale / 100;
        Assert.Equal((120 - size, 130 - size, size, size), (drawn.X, drawn.Y, drawn.Width, drawn.Height));

        static void Layout(out int width, out int height, out Image.Format format, out Image.Filter filter) =>
            (width, height, format, filter) = (64, 64, Image.Format.Default, Image.Filter.Point);
    }

    [Fact]
    public void LinesWithAShadowStandAsFarApartAsPlainOnes()
    {
        Graphics.SetLineSpace(5);
        try
        {
            var g = new Graphics(list, 200, 200);
            g.DrawString("a\nb", 20, 30);
            g.DrawStringShadow("a\nb", 20, 30, Graphics.RED);
            var lines = list.Describe();
            Assert.Equal(lines[..2], lines[^2..].Select((line, i) => line with { Command = lines[i].Command }));
            Assert.Equal(17, lines[^1].Y - lines[^2].Y);
        }
        finally
        {
            Graphics.SetLineSpace(0);
        }
    }

    static void Draw(Graphics g, int anchor)
    {
        g.PushFont(10);
        g.PushMatrix(Matrix.ScaleTemporary(2, 2, 0, 0));
        g.DrawString("ab", 20, 30, anchor);
        g.PopMatrix();
    }

    [Fact]
    public void OutlinesHaveAllTheirRingsEverywhere()
    {
        float width = Graphics.GetOutlineWidth();
        Graphics.SetOutlineQuality(1);
        Graphics.SetOutlineWidth(4);
        try
        {
            var g = new Graphics(list, 200, 200);
            g.DrawStringBold("a", 50, 50, Graphics.RED);
            g.DrawStringBold2("a", 50, 50, Graphics.RED);
            g.DrawTextBold("a", 50, 50, 100, Graphics.RED, Graphics.ANCHOR_LEFT | Graphics.ANCHOR_TOP);
            var places = list.Describe().Select(drawn => drawn.X).Chunk(17).ToArray();
            Assert.Equal(3, places.Length);
            Assert.All(places, row => Assert.Equal([46, 48, 50, 52, 54], row.Distinct().Order()));
        }
        finally
        {
            Graphics.SetOutlineQuality(0);
            Graphics.SetOutlineWidth(width);
        }
    }
}
