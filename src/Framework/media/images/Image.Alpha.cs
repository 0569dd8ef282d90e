namespace ruvod.vavoz.ui;

// What shines through.
public partial class Image
{
    public const int ALPHATYPE_OPAQUE = 0, ALPHATYPE_ALPHATEST = 1, ALPHATYPE_TRANSPARENT = 2, ALPHATYPE_OPATRANS = 3;

    const int ColorBits = 0xFFFFFF;

    int alpha_ = 255, alphaType_ = -1, transparentColor_;

    public int Alpha => alpha_;
    public int GetAlpha() => alpha_;

    /// <summary>The colour that <see cref="SetTransparentEnabled"/> makes clear, 0xRRGGBB.</summary>
    public int TransparentColor { get => transparentColor_; set => transparentColor_ = value; }
    public int GetTransparentColor() => transparentColor_;
    public void SetTransparentColor(int rgb) => transparentColor_ = rgb;

    public void SetAlphaType(int type) => alphaType_ = type;

    /// <summary>Scanned once, when there is something to scan.</summary>
    public int GetAlphaType()
    {
        if (alpha_ < 255) return alpha_ <= 0 ? ALPHATYPE_ALPHATEST : ALPHATYPE_TRANSPARENT;
        if (alphaType_ >= 0 || texture_ == null) return Math.Max(alphaType_, ALPHATYPE_OPAQUE);
        bool clear = false, half = false, solid = false;
        foreach (var pixel in OpenPixels(write: false)!.Pixels)
        {
            clear |= pixel.A < 3;
            half |= pixel.A is >= 3 and < 255;
            solid |= pixel.A == 255;
        }
        return alphaType_ = half ? solid ? ALPHATYPE_OPATRANS : ALPHATYPE_TRANSPARENT : clear ? ALPHATYPE_ALPHATEST : ALPHATYPE_OPAQUE;
    }

    /// <summary>What the kind of file tells; −1 if it may be anything.</summary>
    public static int GetAlphaType(byte[] data) => GetFileFormat(data) switch { "gif" => ALPHATYPE_ALPHATEST, "jpg" => ALPHATYPE_OPAQUE, _ => -1 };

    /// <summary>One alpha for the whole picture; that of its pixels is lost.</summary>
    public void SetAlpha(int alpha)
    {
        if (alpha == alpha_ || OpenPixels(write: true) is not { } texture) return;
        alpha_ = alpha;
        foreach (ref var pixel in texture.Pixels) pixel = Kept(pixel with { A = (byte)Math.Clamp(alpha, 0, 255) });
        texture.Changed();
    }

    /// <summary>Makes one colour clear, or everything opaque.</summary>
    public void SetTransparentEnabled(bool enabled)
    {
        if (OpenPixels(write: true) is not { } texture) return;
        bool hadAlpha = HasAlpha;
        if (hadAlpha != enabled) format_ = enabled ? Format.ARGB32 : Format.RGB24;
        texture.AlphaLocked = !enabled;
        foreach (ref var pixel in texture.Pixels)
        {
            bool isKey = enabled && ((ToArgb(pixel) ^ transparentColor_) & ColorBits) == 0;
            pixel = pixel with { A = isKey ? (byte)0 : hadAlpha && enabled ? pixel.A : (byte)255 };
        }
        texture.Changed();
    }
}
