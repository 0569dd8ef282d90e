namespace Brenquist.Framework.Tests.render;

public sealed class SheetTests : IDisposable
{
    const int Picture = 0, Square = -2;

    readonly host.Program program = new host.Program().Begin();

    public void Dispose() => program.Dispose();

    /// <summary>One layer; a piece of picture 0 that moves from 10 to 20 between its keys 0 and 5.</summary>
    static byte[] Sheet()
    {
        using var bytes = new ByteArrayOutputStream();
        var data = new DataOutputStream(bytes);
        data.WriteByte(-1);
        data.WriteShort(1);
        data.WriteShort(6);
        data.WriteShort(2);
        foreach (var (frame, x) in new[] { (0, 10), (5, 20) })
        {
            foreach (int value in new[] { frame, Picture, x, 3 }) data.WriteShort(value);
            data.WriteByte(0);
            foreach (int value in new[] { 4, 5, 8, 6 }) data.WriteShort(value);
            data.WriteByte(0);
        }
        return bytes.ToByteArray();
    }

    [Fact]
    public void BetweenTwoKeysACellMoves()
    {
        var sheet = new Seb(Sheet());
        Assert.Equal([10, 14, 20], new[] { 0, 2, 5 }.Select(frame => sheet.GetSprite(frame, 0)![Seb.SP_TRANS_X]));
        Assert.Equal((8, 6), (sheet.GetBRect(0).Width, sheet.GetBRect(0).Height));
        Assert.Null(sheet.GetSprite(6, 0));
    }

    [Fact]
    public void MirroredFramesLieOnTheOtherSide() => Assert.Equal(-18, new Seb(Sheet()).GetSprite(10000, 0)![Seb.SP_TRANS_X]);

    /// <summary>A bar that grows from 10 to 30 around its middle: mirrored it stays there, whatever its width.</summary>
    [Fact]
    public void AMirroredCellMovesAsSteadilyAsItsOriginal()
    {
        using var bytes = new ByteArrayOutputStream();
        var data = new DataOutputStream(bytes);
        data.WriteByte(-1);
        foreach (int value in new[] { 1, 21, 2 }) data.WriteShort(value);
        foreach (var (frame, width) in new[] { (0, 10), (20, 30) })
        {
            foreach (int value in new[] { frame, Square, -width / 2, 0 }) data.WriteShort(value);
            data.WriteByte(0);
            data.WriteInt(-1);
            foreach (int value in new[] { width, 6 }) data.WriteShort(value);
        }
        var sheet = new Seb(bytes.ToByteArray());
        for (int frame = 0; frame <= 20; frame++) Assert.Equal(sheet.GetSprite(frame, 0)![Seb.SP_TRANS_X], sheet.GetSprite(10000 + frame, 0)![Seb.SP_TRANS_X]);
    }

    /// <summary>A bar of three squares 4 wide: its pieces touch, also under a matrix.</summary>
    [Fact]
    public void ABarStaysWholeUnderAMatrix()
    {
        using var bytes = new ByteArrayOutputStream();
        var data = new DataOutputStream(bytes);
        data.WriteByte(-1);
        foreach (int value in new[] { 3, 1 }) data.WriteShort(value);
        for (int layer = 0; layer < 3; layer++)
        {
            foreach (int value in new[] { 1, 0, Square, 4 * layer, 0 }) data.WriteShort(value);
            data.WriteByte(0);
            data.WriteInt(-1);
            foreach (int value in new[] { 4, 4 }) data.WriteShort(value);
        }
        var list = new DrawList();
        var g = new Graphics(list, 200, 200);
        g.PushMatrix(Matrix.ScaleTemporary(2, 2, 0, 0));
        new Seb(bytes.ToByteArray()).DrawHorizontalLayer(g, 10, 20, 16, 0, 0);
        Assert.Equal([(10, 8), (18, 8), (26, 8), (34, 8)], list.Describe().OrderBy(drawn => drawn.X).Select(drawn => ((int)drawn.X, (int)drawn.Width)));
        Assert.All(list.Describe(), drawn => Assert.Equal(20, drawn.Y));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(12)]
    public void ACutSheetIsRefused(int length) => Assert.ThrowsAny<IOException>(() => new Seb(Sheet()[..length]));
}
