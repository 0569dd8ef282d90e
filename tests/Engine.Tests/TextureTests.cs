using SkiaSharp;

namespace Brenquist.Engine.Tests;

public class TextureTests
{
    [Fact]
    public void EveryColourSurvivesItsFileUnderEveryAlpha()
    {
        using var picture = new Texture(256, 256);
        for (int i = 0; i < picture.Pixels.Length; i++) picture.Pixels[i] = new((byte)i, (byte)~i, (byte)(i * 7), (byte)(i >> 8));
        byte[] file = picture.EncodePng();
        using var read = Texture.Decode(file)!;
        Assert.True(picture.Pixels.SequenceEqual(read.Pixels));
        Assert.Null(Texture.Decode(file.AsSpan(0, file.Length / 2)));
        Assert.Null(Texture.Decode("no picture"u8));
        Assert.Null(Texture.Decode([]));
    }

    [Fact]
    public void PhotographsAndTheFirstPictureOfAFilmAreRead()
    {
        using var bitmap = new SKBitmap(20, 10);
        bitmap.Erase(SKColors.Red);
        using var photograph = Texture.Decode(bitmap.Encode(SKEncodedImageFormat.Jpeg, 100).ToArray())!;
        Assert.Equal((20, 10, 255), (photograph.Width, photograph.Height, photograph.Pixels[0].A));
        Assert.InRange(photograph.Pixels[^1].R, 250, 255);

        // Two frames of one pixel: white, then black.
        byte[] film = [.. "GIF89a"u8, 1, 0, 1, 0, 0x80, 0, 0, 255, 255, 255, 0, 0, 0,
            0x2C, 0, 0, 0, 0, 1, 0, 1, 0, 0, 2, 2, 0x44, 1, 0,
            0x2C, 0, 0, 0, 0, 1, 0, 1, 0, 0, 2, 2, 0x4C, 1, 0, 0x3B];
        using var first = Texture.Decode(film)!;
        Assert.Equal(new Rgba(255, 255, 255, 255), first.Pixels[0]);
    }
}
