namespace ruvod.vavoz.plugin;

// Texts as pictures.
public static partial class RuvodPlugin
{
    /// <param name="color">0xAARRGGBB.</param>
    /// <param name="size">In pixels.</param>
    public static Image? MakeFontTexture(string text, int color, int size) => MakeFontTextureBold(text, color, size, 0, 0);

    /// <summary>With thicker strokes, all in one colour: a text drawn over it in another one has an outline.</summary>
    /// <param name="ourlineQuality">Of no account: it is always the best.</param>
    public static Image? MakeFontTextureBold(string text, int color, int size, int outlineWidth, int ourlineQuality)
    {
        if (Font.Face is not { } face || size <= 0) return null;
        using var picture = face.Picture(text, size, Rgba.FromArgb(color), outlineWidth);
        var image = Image.CreateImage(picture.Width, picture.Height, Image.Format.ARGB32);
        picture.Pixels.CopyTo(image.GetTexture()!.Pixels);
        return image;
    }

    public static SizeF GetFontTextureSize(string text, int size) =>
        Font.Face is { } face ? new(face.Width(text, size), size * text.Split('\n').Length) : default;
}
