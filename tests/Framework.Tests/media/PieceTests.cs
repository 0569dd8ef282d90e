using System.Numerics;

namespace Brenquist.Framework.Tests.media;

/// <summary>Pictures put together from pieces, and textures in other sizes.</summary>
public sealed class PieceTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();

    public void Dispose() => program.Dispose();

    static byte[] Piece(params int[] values) => [.. values.SelectMany(value => new[] { (byte)(value >> 8), (byte)value })];

    /// <summary>Two blocks of 8 × 8: the first of a piece of its own below one of picture 1, the second empty.</summary>
    static readonly byte[] Blocks = [8, 8, 2, 1, 2, .. Piece(-1, 0, 0, 16, 4, 8, 8), .. Piece(1, 2, 2, 300, 0, 4, 3), 0];

    /// <summary>One sprite at (255, 2), 6 × 4.</summary>
    static readonly byte[] Sprites = [0xFF, 1, 1, 255, 2, 6, 4, .. Piece(-1, 1, 0, 40, 0, 5, 4)];

    static Image Make(byte[] pieces, Image other)
    {
        var image = Image.CreateImage(400, 16, Image.Format.ARGB32);
        image.LoadOptimize(pieces, [null, other]);
        return image;
    }

    [Fact]
    public void PiecesAreFoundByTheirPlaces()
    {
        var image = Make(Blocks, new());
        Assert.True(image.HasOptimize);
        Assert.Equal([-1, 0, 0, 16, 4, 8, 8], image.GetOptimize(0, 0, 0)!);
        Assert.Equal(300, image.GetOptimize(0, 0, 1)![Image.OPT_SRCX]);
        Assert.Null(image.GetOptimize(0, 0, 2));
        Assert.Null(image.GetOptimize(1, 0, 0));
        Assert.Null(image.GetOptimize(2, 0, 0));
        image.LoadOptimize(Sprites, null);
        Assert.Equal([255, 2, 6, 4], image.GetOptimizeSeb(0));
        Assert.Equal("img/a.b.opt", Image.GetOptionFile("img/a.b.png,bin,pt"));
    }

    [Theory]
    [InlineData(0, 0, 8, 8, false, "0,0,8,8 2,2,4,3")]
    [InlineData(4, 0, 4, 8, false, "0,0,4,8 0,2,2,3")]
    [InlineData(4, 0, 8, 8, false, "0,0,4,8 0,2,2,3")]    // nothing of the next block
    [InlineData(0, 0, 5, 8, true, "0,0,5,8 0,2,3,3")]
    [InlineData(8, 0, 8, 8, false, "")]
    public void OnlyWhatLiesInsideIsDrawn(int sx, int sy, int width, int height, bool mirrored, string expected)
    {
        var list = new DrawList();
        var g = new Graphics(list, 100, 100);
        if (mirrored) g.SetFlipMode(Graphics.FLIP_HORIZONTAL);
        g.DrawImage(Make(Blocks, Image.CreateImage(400, 8)), 0, 0, sx, sy, width, height);
        Assert.Equal(expected, string.Join(' ', list.Describe().Select(piece => $"{piece.X},{piece.Y},{piece.Width},{piece.Height}")));
    }

    /// <summary>Twice as large, and turned as one picture.</summary>
    [Fact]
    public void PiecesStayTogetherUnderAMatrix()
    {
        var list = new DrawList();
        var g = new Graphics(list, 100, 100);
        g.PushMatrix(Matrix.ScaleTemporary(2, 2, 0, 0));
        g.DrawImage(Make(Blocks, Image.CreateImage(400, 8)), 10, 10);
        Assert.Equal([(10, 10, 16), (14, 14, 8)], list.Describe().Select(piece => ((int)piece.X, (int)piece.Y, (int)piece.Width)));
    }

    [Fact]
    public void ASpriteIsAskedForByItsRectangle()
    {
        var list = new DrawList();
        var g = new Graphics(list, 100, 100);
        var image = Make(Sprites, new());
        g.DrawImage(image, 0, 0, 255, 2, 6, 3);
        Assert.Empty(list.Describe());
        g.PushImageClip(0, 0, 3, 3);    // sprites can't be cut
        g.DrawImage(image, 0, 0, 255, 2, 6, 4);
        Assert.Equal((1, 5), Assert.Single(list.Describe().Select(piece => ((int)piece.X, (int)piece.Width))));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(20)]
    public void CutTablesAreRefused(int length) => Assert.ThrowsAny<IOException>(() => Make(Blocks[..length], new()));

    [Fact]
    public void TexturesAreScaledFromTheLowerLeft()
    {
        using var small = new Texture(2, 2);
        new[] { 0, 100, 200, 40 }.Select(value => new Rgba((byte)value, 0, 0, 255)).ToArray().CopyTo(small.Pixels);    // below: 200, 40
        using Texture soft = Image.ThreadedScale(small, 4, 4, true), hard = Image.ThreadedScale(small, 4, 1, false);
        Assert.Equal([200, 160, 120, 80], soft.Pixels[12..].ToArray().Select(pixel => (int)pixel.R));
        Assert.Equal(150, soft.Pixels[8].R);
        Assert.Equal([200, 200, 40, 40], hard.Pixels.ToArray().Select(pixel => (int)pixel.R));
        Assert.Equal(new Vector4(3), Image.ColorLerpUnclamped(Vector4.One, new Vector4(2), 2));
    }
}
