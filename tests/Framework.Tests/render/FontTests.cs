using SkiaSharp;

namespace Brenquist.Framework.Tests.render;

public sealed class FontTests
{
    /// <summary>English has a file of its own, which is whole, and a better one, which is damaged; Japanese has none.</summary>
    [Fact]
    public void ALanguageMayComeWithItsTypeface()
    {
        using var face = SKFontManager.Default.MatchCharacter('A').OpenStream();
        byte[] file = new byte[face.Length];
        face.Read(file, file.Length);
        using var program = new host.Program("en-US", null, ("Fonts/default-en.ttf", file), ("Fonts/default-en-us.ttf", file[..100])).Begin();
        Language.SetLanguagePack(Language.RUVOD_JAPANESE, save: false);
        Assert.Same(Typeface.Grid, new Font().GetFont());    // and what an earlier test found for English is forgotten
        Language.SetLanguagePack(Language.RUVOD_ENGLISH, save: false);
        var own = new Font().GetFont();
        Assert.NotNull(own);
        Assert.NotSame(Typeface.Grid, own);
        Assert.Same(own, Typeface.Find("default-en"));
        Language.SetLanguagePack(Language.RUVOD_JAPANESE, save: false);
        Assert.Same(Typeface.Grid, new Font().GetFont());
    }

    [Theory]
    [InlineData(Font.SIZE_MEDIUM, true, 100, 24)]
    [InlineData(Font.SIZE_MEDIUM, true, 85, 20)]
    [InlineData(Font.SIZE_LARGE, false, 100, 2)]
    [InlineData(18, true, 100, 18)]
    [InlineData(-5, true, 100, 1)]    // translators' tables may ask for any size
    [InlineData(int.MaxValue, true, 400, 500)]
    public void SizesArePresetsOrPixels(int size, bool usePreset, int scale, int pixels)
    {
        using var program = new host.Program().Begin();
        Font.SetScale(scale);
        var font = new Font();
        font.SetSize(size, usePreset);
        Font.SetScale(100);
        Assert.Equal(pixels, font.GetHeight());
        Assert.NotEqual(0, font.StringWidth("あ"));
        font.Dispose();
        Assert.Equal(0, font.StringWidth("あ"));
    }
}
