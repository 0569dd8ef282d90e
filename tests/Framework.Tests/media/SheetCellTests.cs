namespace Brenquist.Framework.Tests.media;

public sealed class SheetCellTests : IDisposable
{
    const int Square = Seb.TEXID_FRECT, Mark = Seb.TEXID_HIDERECT, Line = Seb.TEXID_HIDELINE;

    readonly host.Program program = new host.Program().Begin();

    public void Dispose()
    {
        Seb.AutoAnimation = false;
        program.Dispose();
    }

    /// <summary>Two keys, x from 0 to 20: a cell of picture 3 and below it a square.</summary>
    static Seb Moving() => SheetData.Make(11, [new(0, 3, 0, 5, 10, 6), new(10, 3, 20, 5, 10, 6)], [new(0, Square, 0, 0, 9, 4), new(10, Square, 20, 0, 29, 4)]);

    [Theory]
    [InlineData(3, 0, false, 6, 10)]          // 20 × 4096 / 10 × 3 / 4096
    [InlineData(10003, 0, false, -16, 10)]
    [InlineData(3, 0, true, -16, 10)]
    [InlineData(10003, 0, true, 6, 10)]       // mirrored twice
    [InlineData(5, 1, false, 10, 19)]
    [InlineData(10000, 1, false, -8, 9)]      // an odd width counts as one narrower
    public void CellsMoveAndAreMirrored(int frame, int layer, bool reversed, int x, int width)
    {
        var sheet = Moving();
        sheet.Reverse(reversed, false);
        foreach (int cache in new[] { 0, 2 })
        {
            sheet.SetCacheSize(cache);
            Assert.Equal((x, width), (sheet.Get(frame)[layer].X, sheet.Get(frame)[layer].W));
            Assert.Equal((x, width), (sheet.GetSpriteLocal(frame, layer)![Seb.SP_TRANS_X], sheet[frame, layer]![Seb.SP_W]));
        }
    }

    [Fact]
    public void AKeptCellStaysWhileOthersAreLookedUp()
    {
        var sheet = Moving();
        sheet.SetCacheSize(2);
        int[] first = sheet.GetSprite(1, 0)!, second = sheet.GetSprite(10001, 0)!;
        Assert.Same(first, sheet.GetSprite(1, 0));
        Assert.Same(second, sheet.GetSprite(5, 0));    // the one that nobody asked for longest
        Assert.Equal((2, 10), (first[Seb.SP_TRANS_X], second[Seb.SP_TRANS_X]));
        Assert.Null(sheet.GetSprite(11, 0));
        sheet.SetCacheSize(2);
        Assert.Null(sheet.GetSprite(-1, 0));
        sheet.Reverse(true, false);
        Assert.Equal(-12, sheet.GetSprite(1, 0)![Seb.SP_TRANS_X]);
    }

    [Fact]
    public void EachThreadHasCellsOfItsOwn()
    {
        var sheet = Moving();
        int[] here = sheet.GetSpriteLocal(0, 0)!;
        var thread = new Thread(() => sheet.GetSpriteLocal(10, 0));
        thread.Start();
        thread.Join();
        Assert.Equal(0, here[Seb.SP_TRANS_X]);
    }

    /// <summary>The section names two of three frames.</summary>
    [Fact]
    public void FramesMayTellWhereTheirPixelsAre()
    {
        byte[] sheet = SheetData.Write(3, [[new(0, 0, 0, 0, 8, 8), new(2, 0, 0, 0, 8, 8)]]);
        byte[] section = [0, 0, 0, 22, .. "RECT"u8, 0, 2, 0, 1, 0, 1, 0, 4, 0, 4, 0, 2, 0, 2, 0, 4, 0, 4];
        var measured = new Seb([.. sheet, .. section]);
        Assert.Equal([(1, 4), (2, 4), (0, 8), (-6, 4)], new[] { 0, 1, 2, 10001 }.Select(measured.GetPixelRect).Select(r => (r.X, r.Width)));
        Assert.Equal(new Rect(0, 0, 8, 8), measured.GetPixelRect());
        Assert.Equal(new Rect(0, 0, 8, 8), new Seb(sheet).GetPixelRect(1));
    }

    /// <summary>One layer before, two behind the marker; the default depth is whoever asks.</summary>
    [Theory]
    [InlineData(1, 7, int.MaxValue, 7, 40)]
    [InlineData(3, 7, int.MaxValue, 21, 120)]
    [InlineData(2, 5, 40, 10, 10)]
    public void AMarkerParksLayersAtItsDepth(int scale, int usual, int ignored, int before, int behind)
    {
        var sheet = SheetData.MakeFrame(new(0, 0, 0, 0, 8, 8), new(0, Mark, 10, 40, 6, 1), new(0, Seb.TEXID_NONE, 0, 0, 0, 0), new(0, 0, 2, 3, 8, 8), new(0, 0, 4, 3, 8, 8));
        sheet.GetDepthInfo(0, 5, 99);    // another caller before
        var groups = sheet.GetDepthInfo(0, scale, usual, ignored)!;
        Assert.Equal([(0, 1, before), (3, 2, behind)], groups.Select(group => (group.start, group.length, group.depth)));
        Assert.Equal((13, 40), (groups[1].x, groups[1].y));
        Assert.Equal([102, 103, 11, 9], groups[1].GetBoundingRect(100, 100));
        Assert.Null(sheet.GetDepthInfo(1, scale));
    }

    [Fact]
    public void ALayerWithoutACellBeginsNoDepth()
    {
        var sheet = SheetData.Make(2, [new(1, 0, 0, 0, 8, 8)], [new(0, 0, 0, 0, 8, 8), new(1, 0, 0, 0, 8, 8)]);
        Assert.Equal([(1, 1), (0, 2)], new[] { 0, 1 }.Select(frame => Assert.Single(sheet.GetDepthInfo(frame, 1)!)).Select(group => (group.start, group.length)));
    }

    /// <summary>Also if it was asked for before.</summary>
    [Fact]
    public void AGroupLiesWhereItsMirroredSheetDoes()
    {
        var sheet = SheetData.MakeFrame(new Key(0, 0, 2, 0, 10, 10));
        sheet.Reverse(true, false);
        Assert.Equal(88, sheet.GetDepthInfo(0, 1)![0].GetBoundingRect(100, 0)[0]);
        sheet.Reverse(false, false);
        Assert.Equal(102, sheet.GetDepthInfo(0, 1)![0].GetBoundingRect(100, 0)[0]);
    }

    [Fact]
    public void DepthLinesGiveTheirLeastHeight()
    {
        var sheet = SheetData.MakeFrame(new(0, Line, 10, 30, 4, 8) { U = 5, V = -12 }, new(0, 0, 0, 0, 8, 8));
        var group = Assert.Single(sheet.GetDepthInfo(0, 2, 500)!);
        Assert.Equal((36, 8), (group.depth, group.depthLines!.Length));
    }

    [Fact]
    public void LayersAreDrawnAtTheirDepths()
    {
        var sheet = SheetData.MakeFrame(new(0, Square, 0, 0, 8, 8), new(0, Mark, 0, -20, 8, 1), new(0, Square, 4, 0, 8, 8));
        var image = Image.CreateImage(20, 20);
        var g = image.GetGraphics()!;
        sheet.Render(g, 0, 10, 0);
        Assert.Equal(-10, g.GetDepth());
        sheet.Render(g, 0, 10, 50, 0);
        Assert.Equal(30, g.GetDepth());
    }

    [Theory]
    [InlineData(Mark, 8, true)]
    [InlineData(Square, 0, true)]
    [InlineData(Square, 8, false)]
    [InlineData(0, 8, false)]
    public void AFrameMayBeEmpty(int picture, int size, bool empty) => Assert.Equal(empty, SheetData.MakeFrame(new Key(0, picture, 0, 0, size, size)).CheckEmpty(0));

    /// <summary>One frame a picture, from the start after a picture without it.</summary>
    [Fact]
    public void SheetsPlayWhileTheyAreShown()
    {
        var sheet = SheetData.Make(3, [new Key(0, Square, 0, 0, 4, 4), new Key(2, Square, 0, 0, 4, 4)]);
        var shown = new List<int>();
        bool visible = true;
        program.Drawing = () =>
        {
            if (!visible) return;
            sheet.Draw(new Graphics(new DrawList(), 20, 20), 0, 0);
            shown.Add(sheet.GetCurFrame());
        };
        Seb.AutoAnimation = true;
        program.Frames(4);
        visible = false;
        program.Frames(1);
        visible = true;
        program.Frames(2);
        Assert.Equal([0, 1, 2, 0, 0, 1], shown);
    }

    [Fact]
    public void CustomPicturesStandInForThoseOfTheSet()
    {
        var own = Image.CreateImage(8, 8);
        var sheet = SheetData.MakeFrame(new Key(0, 0, 0, 0, 8, 8));
        sheet.Resource = new ResourceManager { img = [null] };
        var list = new DrawList();
        var g = new Graphics(list, 20, 20);
        sheet.Draw(g, 0, 0);
        Assert.Empty(list.Describe());
        sheet.Resource.CustomImages[0] = own;
        sheet.Draw(g, 0, 0);
        Assert.Single(list.Describe());
    }
}
