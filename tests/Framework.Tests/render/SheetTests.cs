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

    [Theory]
    [InlineData(3)]
    [InlineData(12)]
    public void ACutSheetIsRefused(int length) => Assert.ThrowsAny<IOException>(() => new Seb(Sheet()[..length]));
}
