using System.Numerics;

namespace Brenquist.Framework.Tests.render;

public sealed class PixelTests : IDisposable
{
    const int Half = unchecked((int)0x80102030), Solid = unchecked((int)0xFF102030), Magenta = unchecked((int)0xFFFF00FF), ClearMagenta = 0xFF00FF;

    readonly host.Program program = new host.Program().Begin();

    public void Dispose() => program.Dispose();

    [Theory]
    [InlineData(300, -5, 128, 255, unchecked((int)0xFFFF0080))]
    [InlineData(1, 2, 3, 4, 0x04010203)]
    public void ColoursKeepTheirPartsInBounds(int r, int g, int b, int a, int expected)
    {
        Assert.Equal(expected, Graphics.GetColorOfRGB(r, g, b, a));
        Assert.Equal(expected, Graphics.ColorToArgb(Graphics.ArgbToColor(expected)));
        var parts = Graphics.GetColorElements(expected);
        Assert.Equal(expected, parts.A << 24 | parts.R << 16 | parts.G << 8 | parts.B);
    }

    [Fact]
    public void FractionsOutOfBoundsAreCut()
    {
        Assert.Equal(unchecked((int)0xFFFF7F00), Graphics.ColorToArgb(new(1, 0.5f, 0, 1)));
        Assert.Equal(unchecked((int)0xFFFF0000), Graphics.ColorToArgb(new(2, -1, float.NaN, 1)));
    }

    [Fact]
    public void RectanglesAreReadFromTheTopOrTheBottom()
    {
        using var image = Image.CreateImage(3, 2, Image.Format.ARGB32);
        image.SetARGBPixels(1, 0, 2, 2, [0, 1, 2, 3, 4], 1);
        Assert.Equal([0, 0, 0, 1, 2], image.GetARGBPixels(1, 0, 2, 1, null, 3)!);
        Assert.Equal([3, 4, 1, 2], image.GetNativePixels(1, 0, 2, 2)!.Select(Graphics.ColorToArgb));
        image.SetNativePixels(0, 0, 1, 2, [Vector4.One, default]);
        Assert.Equal((0, -1), (image.GetARGBPixel(0, 0), image.GetARGBPixel(0, 1)));
        Assert.Throws<ArgumentException>(() => image.GetARGBPixels(2, 0, 2, 1, null, 0));
        Assert.Equal(Graphics.WHITE, new Image().GetARGBPixel(0, 0));
    }

    [Fact]
    public void BetweenPixelsTheyMix()
    {
        using var image = Image.CreateImage(2, 2);
        image.SetARGBPixels(0, 0, 2, 2, [Graphics.BLACK, Graphics.RED, Graphics.BLUE, Graphics.WHITE], 0);
        Assert.Equal([Graphics.RED, Graphics.BLUE, unchecked((int)0xFF7F0000), unchecked((int)0xFF7F3F7F)],
            new[] { (1f, 0f), (0, 1), (0.5f, 0), (0.5f, 0.5f) }.Select(at => image.GetARGBPixelBilinear(at.Item1, at.Item2)));
    }

    [Fact]
    public void APictureWithoutAlphaStaysOpaque()
    {
        using var image = Image.CreateImage(2, 1);
        Assert.Equal(Graphics.BLACK, image.GetARGBPixel(0, 0));
        image.SetARGBPixel(0, 0, Half);
        Assert.Equal(Solid, image.GetARGBPixel(0, 0));
        image.SetARGBPixel(1, 0, Magenta);
        image.SetTransparentColor(Magenta);
        image.SetTransparentEnabled(true);
        Assert.Equal((Solid, ClearMagenta, Image.ALPHATYPE_ALPHATEST), (image.GetARGBPixel(0, 0), image.GetARGBPixel(1, 0), image.GetAlphaType()));
        image.SetAlpha(128);
        Assert.Equal((Half, Image.ALPHATYPE_TRANSPARENT), (image.GetARGBPixel(0, 0), image.GetAlphaType()));
        image.SetAlpha(0);
        Assert.Equal(Image.ALPHATYPE_ALPHATEST, image.GetAlphaType());
    }

    [Fact]
    public void AListThatWaitsKeepsTheOldContent()
    {
        using var image = Image.CreateImage(1, 1);
        var list = new DrawList();
        var g = new Graphics(list, 10, 10);
        foreach (int color in new[] { Graphics.RED, Graphics.LIME })
        {
            image.Clear(color);
            g.DrawImage(image, 0, 0);
        }
        Assert.Equal([255, 0], list.Describe().Select(drawn => (int)drawn.Texture!.Pixels[0].R));
    }

    /// <summary>A tail of a JPEG: a segment of 4 bytes, then the frame's.</summary>
    static byte[] Jpeg(byte frame) => [0xFF, 0xD8, 0xFF, 0xE0, 0, 4, 1, 2, 0xFF, frame, 0, 11, 8, 0, 5, 1, 2];

    static readonly byte[] Gif = [.. "GIF89a"u8, 3, 1, 4, 0, 0x80, 0, 0, 1, 2, 3, 4, 5, 6];

    /// <summary>No common colours, but an extension, and a picture with two of its own.</summary>
    static readonly byte[] LocalGif = [.. "GIF89a"u8, 3, 0, 4, 0, 0, 0, 0, 0x21, 0xF9, 4, 0, 0, 0, 0, 0, 0x2C, 0, 0, 0, 0, 3, 0, 4, 0, 0x80, 1, 2, 3, 4, 5, 6];

    [Fact]
    public void HeadersTellTheSize()
    {
        using var texture = new Texture(7, 9);
        Assert.Equal([7, 9], Image.GetAreaSize(texture.EncodePng()));
        foreach (byte frame in new byte[] { 0xC0, 0xC2 }) Assert.Equal([258, 5], Image.GetAreaSize(Jpeg(frame)));
        Assert.Equal([259, 4], Image.GetAreaSize(Gif));
        Assert.Equal([0, 0], Image.GetAreaSize([1, 2, 3]));
        foreach (var cut in new[] { Jpeg(0xC0)[..14], Jpeg(0xDB), Gif[..9], texture.EncodePng()[..20] }) Assert.Throws<IOException>(() => Image.GetAreaSize(cut));
    }

    [Fact]
    public void AGifTakesOtherColours()
    {
        Assert.Equal([13, 2], Image.GetPaletteInfo(Gif)!);
        Assert.Equal([31, 2], Image.GetPaletteInfo(LocalGif)!);
        for (int length = 0; length < LocalGif.Length; length++) Assert.Null(Image.GetPaletteInfo(LocalGif[..length]));
        Assert.Equal([1, 2, 3, 9, 8, 7], Image.OverwritePaletteData([.. Gif], [0, 0, 0, 9, 8, 7, 6], 1, 1, 5)[13..]);
    }
}
