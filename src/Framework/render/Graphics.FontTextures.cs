namespace ruvod.vavoz.ui;

// Texts drawn as pictures of themselves: they turn and stretch with the matrices. A font's switch decides.
public partial class Graphics
{
    /// <param name="Color">Opaque: what shines through is decided at each draw.</param>
    /// <param name="Outline">By how much its strokes are thicker, in pixels; 0 for a plain text.</param>
    readonly record struct FontTextureKey(string Text, int Color, int Size, int Outline);

    sealed class FontTexture(FontTextureKey key, Image image)
    {
        public FontTextureKey Key => key;
        public Image Image => image;
        public int LastFrame { get; set; } = IApplication.TotalFrames;
        public int Idle => IApplication.TotalFrames - LastFrame;
    }

    const int KeptFontTextures = 100, BusyFrames = 5, ValidFrames = 40;

    /// <summary>The latest used first.</summary>
    static readonly List<FontTexture> fontTextureList_ = [];

    readonly Stack<bool> useFontTextureStack_ = new();

    /// <summary>The next texts are outlines: one picture with thicker strokes instead of many copies around the place.</summary>
    bool fontTextureBold_;

    /// <summary>What every context begins with.</summary>
    public static bool DefaultUseFontTexture { get; set; }

    public void PushFontTexture(bool use)
    {
        useFontTextureStack_.Push(font_.useFontTexture_);
        font_.useFontTexture_ = use;
    }

    public void PopFontTexture()
    {
        if (useFontTextureStack_.TryPop(out bool saved)) font_.useFontTexture_ = saved;
    }

    /// <summary>The text in the current font and colour, as large as on the target; null if there is nothing to see.</summary>
    public Image? GetFontTexture(string? text) => FindFontTexture(new(text ?? "null", color_ | BLACK, PixelSize(worldScale_), 0));

    /// <summary>With thicker strokes, to lie below a plain one as its outline.</summary>
    public Image? GetFontTextureBold(string? text) => FindFontTexture(new(text ?? "null", color_ | BLACK, PixelSize(worldScale_), OutlinePixels));

    int PixelSize(float scale) => Math.Max(1, (int)(scale * font_.GetHeight() + 0.001f));
    int OutlinePixels => (int)Math.Max(1, outlineWidth_ * worldScale_);

    static Image? FindFontTexture(FontTextureKey key)
    {
        int index = fontTextureList_.FindIndex(known => known.Key == key);
        if (index >= 0)
        {
            var known = fontTextureList_[index];
            known.LastFrame = IApplication.TotalFrames;
            fontTextureList_.RemoveAt(index);
            fontTextureList_.Insert(0, known);
            return known.Image;
        }
        if (fontTextureList_.Count > KeptFontTextures && fontTextureList_[^1].Idle > BusyFrames) RemoveLastFontTexture();
        var image = key.Outline == 0 ? RuvodPlugin.MakeFontTexture(key.Text, key.Color, key.Size)
            : RuvodPlugin.MakeFontTextureBold(key.Text, key.Color, key.Size, key.Outline, outlineQuality_);
        if (image == null) return null;
        IApplication.GetCurrentApp().Updated += RemoveExpiredFontTextures;
        fontTextureList_.Insert(0, new(key, image));
        return image;
    }

    static void RemoveLastFontTexture()
    {
        fontTextureList_[^1].Image.Dispose();
        fontTextureList_.RemoveAt(fontTextureList_.Count - 1);
    }

    /// <summary>Once a frame. The list is in the order of use, so those that go are its last.</summary>
    static void RemoveExpiredFontTextures(object? sender, EventArgs e)
    {
        while (fontTextureList_.Count > 0 && fontTextureList_[^1].Idle > ValidFrames) RemoveLastFontTexture();
    }

    /// <summary>A line whose upper left corner lies by (dx, dy) from its place, at so many pixels a unit.</summary>
    void DrawAsPicture(string text, float x, float y, float dx, float dy, float scale, Rgba color)
    {
        int outline = fontTextureBold_ ? OutlinePixels : 0;
        if (FindFontTexture(new(text, GetColorOfRGB(color.R, color.G, color.B), PixelSize(scale), outline)) is not { } image) return;
        (dx, dy) = (dx - outline / scale, dy - outline / scale);
        if (IsUpright)
        {
            // Like all letters it begins at a whole pixel.
            var (px, py) = Map(x, y, dx, dy);
            (dx, dy) = (dx + (MathF.Floor(px + 0.5f) - px) / scale, dy + (MathF.Floor(py + 0.5f) - py) / scale);
        }
        bool isInner = BeginLocalCoordination(ref x, ref y);
        PushRenderMode(OP_ADD, color.A, 255 - color.A);
        DrawScaledImage(image, x + dx, y + dy, image.Width / scale, image.Height / scale, 0, 0, image.Width, image.Height);
        PopRenderMode();
        if (isInner) EndLocalCoordination();
    }
}
