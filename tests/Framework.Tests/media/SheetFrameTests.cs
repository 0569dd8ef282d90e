namespace Brenquist.Framework.Tests.media;

/// <summary>Bars out of three pieces, windows out of nine, and areas out of one.</summary>
public sealed class SheetFrameTests : IDisposable
{
    const int Square = Seb.TEXID_FRECT, Cap = 6, Middle = 4, Breadth = 5;

    readonly host.Program program = new host.Program().Begin();
    readonly DrawList list = new();
    readonly Graphics g;

    public SheetFrameTests() => g = new(list, 400, 400);

    public void Dispose() => program.Dispose();

    IEnumerable<(int X, int Y, int Width, int Height)> Drawn => list.Describe().Select(piece => ((int)piece.X, (int)piece.Y, (int)piece.Width, (int)piece.Height));

    /// <summary>Three pieces as layers of one frame, or as frames that all begin at the origin.</summary>
    static Seb Bar(bool upright, bool layers, bool around)
    {
        int[] lengths = [Cap, Middle, Cap], places = around ? [-Cap, 0, 0] : layers ? [0, Cap, Cap + Middle] : [0, 0, 0];
        Key[] keys = [.. lengths.Select((length, i) => upright ? new Key(0, Square, 0, places[i], Breadth, length) : new Key(0, Square, places[i], 0, length, Breadth))];
        return layers ? SheetData.MakeFrame(keys) : SheetData.Make(3, [keys[0], keys[1] with { Frame = 1 }, keys[2] with { Frame = 2 }]);
    }

    public static IEnumerable<object[]> Bars =>
        from way in Enumerable.Range(0, 16)
        from length in new[] { 5, 30 }
        select new object[] { (way & 1) != 0, (way & 2) != 0, (way & 4) != 0, (way & 8) != 0, length };

    /// <summary>Without gaps, and as broad as asked. A bar that goes around its length has its caps outside.</summary>
    [Theory]
    [MemberData(nameof(Bars))]
    public void ABarIsWhole(bool upright, bool layers, bool around, bool sized, int length)
    {
        var sheet = Bar(upright, layers, around);
        switch (upright, layers, sized)
        {
            case (false, false, false): sheet.DrawHorizontal(g, 100, 50, length, 0); break;
            case (false, false, true): sheet.DrawHorizontalRect(g, 100, 50, length, 9, 0); break;
            case (false, true, false): sheet.DrawHorizontalLayer(g, 100, 50, length, 0, 0); break;
            case (false, true, true): sheet.DrawHorizontalRectLayer(g, 100, 50, length, 9, 0, 0); break;
            case (true, false, false): sheet.DrawVertical(g, 50, 100, length, 0); break;
            case (true, false, true): sheet.DrawVerticalRect(g, 50, 100, 9, length, 0); break;
            case (true, true, false): sheet.DrawVerticalLayer(g, 50, 100, length, 0, 0); break;
            case (true, true, true): sheet.DrawVerticalRectLayer(g, 50, 100, 9, length, 0, 0); break;
        }
        int at = around ? 100 - Cap : 100;
        foreach (var (x, y, width, height) in Drawn.OrderBy(piece => upright ? piece.Y : piece.X))
        {
            int breadth = sized ? 9 : Breadth;
            Assert.Equal(upright ? (50, at, breadth) : (at, 50, breadth), (x, y, upright ? width : height));
            at += upright ? height : width;
        }
        Assert.Equal(around ? 100 + length + Cap : 100 + Math.Max(length, 2 * Cap), at);
    }

    /// <summary>Nine squares of 8: the corners alone when there is no room for more.</summary>
    [Theory]
    [InlineData(true, 10, 4)]
    [InlineData(false, 10, 4)]
    [InlineData(true, 32, 16)]
    [InlineData(false, 32, 16)]
    public void AWindowIsWhole(bool layers, int size, int pieces)
    {
        Key[] keys = [.. Enumerable.Range(0, 9).Select(i => new Key(layers ? 0 : i, Square, layers ? i % 3 * 8 : 0, layers ? i / 3 * 8 : 0, 8, 8))];
        if (layers) SheetData.MakeFrame(keys).DrawRectLayer(g, 100, 100, size, size, 0, 0);
        else SheetData.Make(9, keys).DrawRect(g, 100, 100, size, size, 0);
        int whole = Math.Max(16, size);
        Assert.Equal(pieces, Drawn.Distinct().Count());
        Assert.Equal(whole * whole, Drawn.Sum(piece => piece.Width * piece.Height));
        Assert.All(Drawn, piece => Assert.True(piece.X >= 100 && piece.Y >= 100 && piece.X + piece.Width <= 100 + whole && piece.Y + piece.Height <= 100 + whole));
    }

    [Theory]
    [InlineData(Seb.WrapModes.Repeat, 40, "0+16 16+16 32+8")]
    [InlineData(Seb.WrapModes.Magnify, 40, "0+40")]
    [InlineData(Seb.WrapModes.Magnify, 10, "0+10")]
    [InlineData(Seb.WrapModes.Scale, 10, "0+10")]
    [InlineData(Seb.WrapModes.Ratio, 250, "0+40")]
    [InlineData(Seb.WrapModes.Clamp, 40, "0+16 16+24")]
    [InlineData(Seb.WrapModes.Clamp, 10, "0+10")]
    [InlineData(Seb.WrapModes.Scale, -1, "0+16")]
    [InlineData(Seb.WrapModes.Scale, 0, "")]
    public void ACellFillsALength(Seb.WrapModes wrap, int width, string expected)
    {
        var sheet = SheetData.MakeFrame(new Key(0, 0, 0, 0, 16, 16));
        sheet.Resource = new() { img = [Image.CreateImage(16, 16)] };
        sheet.DrawRect(g, 0, 0, width, -1, 0, wrap, Seb.WrapModes.Repeat);
        var drawn = list.Describe().Select(piece => $"{piece.X}+{piece.Width}");
        Assert.Equal(expected, string.Join(' ', drawn));
    }

    [Fact]
    public void TwiceAsWideIsTwoTiles()
    {
        SheetData.MakeFrame(new Key(0, Square, 3, 0, 10, 10)).DrawRatio(g, 0, 0, 200, 100, 0);
        Assert.Equal([(3, 0, 10, 10), (13, 0, 10, 10)], Drawn);
    }
}
