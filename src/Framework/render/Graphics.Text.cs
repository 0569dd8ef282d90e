namespace ruvod.vavoz.ui;

/// <summary>
/// Texts. They come in Japanese and are shown in the player's language; outside Japanese they may be drawn a little
/// smaller, and a format may give them another size and place.
/// </summary>
public partial class Graphics
{
    const int TopLeft = ANCHOR_LEFT | ANCHOR_TOP;

    static bool autoTextLayout_;
    static float outlineWidth_ = 1;
    static int outlineQuality_, lineSpacing_;
    [ThreadStatic] static Stack<bool>? autoTextLayoutStack_;

    readonly List<Font> fontStack_ = [];
    readonly Font font_, fontBuf_;
    int fontCount_;

    /// <summary>Smaller letters of translated texts stand in the middle of their line.</summary>
    internal bool fontScaleOffsetEnable_;

    void ResetFont()
    {
        fontCount_ = 0;
        fontScaleOffsetEnable_ = true;
        font_.Init();
        font_.useFontTexture_ = DefaultUseFontTexture;
        fontTextureBold_ = false;
        useFontTextureStack_.Clear();
    }

    /// <summary>What all contexts have in common.</summary>
    static void ResetShared()
    {
        Font.UnlockLocalizeSetting();
        Font.ClearLocalizeSettings();
        autoTextLayoutStack_?.Clear();
        TextLayout.pictographVisible_ = true;
        stretchArea_ = null;
    }

    public static void SetAutoTextLayout(bool enable) => autoTextLayout_ = enable;
    public static bool IsAutoTextLayout() => autoTextLayout_;
    public static void PushAutoTextLayout(bool enable) => (autoTextLayoutStack_ ??= new()).Push(enable);
    public static bool PopAutoTextLayout() => autoTextLayoutStack_ is { Count: > 0 } stack ? stack.Pop() : autoTextLayout_;
    public static bool PeekAutoTextLayout() => autoTextLayoutStack_ is { Count: > 0 } stack ? stack.Peek() : autoTextLayout_;
    public static void SetOutlineWidth(float width) => outlineWidth_ = width;
    public static float GetOutlineWidth() => outlineWidth_;
    public static void SetOutlineQuality(int quality) => outlineQuality_ = quality;
    public static int GetOutlineQuality() => outlineQuality_;
    public static void SetLineSpace(int lineSpace) => lineSpacing_ = lineSpace;
    public static int GetLineSpace() => lineSpacing_;

    public Font GetFont(Font? copy)
    {
        copy ??= new();
        copy.Copy(font_);
        return copy;
    }

    internal Font CurrentFont => font_;

    /// <summary>Whether texts are drawn as pictures stays the context's own matter.</summary>
    public void SetFont(Font f)
    {
        bool asPictures = font_.useFontTexture_;
        font_.Copy(f);
        font_.useFontTexture_ = asPictures;
        font_.UpdateFontScale();
    }

    public void PushFont()
    {
        if (fontStack_.Count == fontCount_) fontStack_.Add(new());
        fontStack_[fontCount_++].Copy(font_);
    }

    public void PushFont(Font f)
    {
        PushFont();
        SetFont(f);
    }

    public void PushFont(int size)
    {
        fontBuf_.Copy(font_);
        fontBuf_.SetSize(size, true);
        PushFont(fontBuf_);
    }

    public void PopFont()
    {
        if (fontCount_ > 0) SetFont(fontStack_[--fontCount_]);
    }

    public int StringWidth(string? text) => font_.StringWidth(null, text);
    public int StringWidth(TextFormat? lf, string? text) => font_.StringWidth(lf, text);
    public float StringWidthF(string? text) => font_.StringWidthF(null, text);
    public float StringWidthF(TextFormat? lf, string? text) => font_.StringWidthF(lf, text);

    /// <summary>What a drawer changed of the font, to be put back.</summary>
    readonly record struct Sizing(int Size, bool Preset, bool Locked);

    /// <summary>Takes over the format's size and place, or the smaller size of translated texts.</summary>
    Sizing BeginSize(TextFormat? lf, int callerAnchor, ref float x, ref float y, ref int anchor)
    {
        var (size, preset, height) = (font_.size_, font_.usePreset_, font_.GetHeight());
        if (lf != null && !Language.Japanese()) (x, y, anchor) = (lf.GetX(x), lf.GetY(y), lf.GetAnchor(anchor));
        bool smaller = font_.SetSizeFor(lf);
        if (smaller)
        {
            if ((callerAnchor & (ANCHOR_MIDDLE | ANCHOR_BOTTOM)) == 0) y += (height - font_.GetHeight()) / 2f;
            Font.LockLocalizeSetting();
        }
        return new(size, preset, Locked: smaller);
    }

    void EndSize(Sizing saved)
    {
        if (saved.Locked) Font.UnlockLocalizeSetting();
        if (font_.size_ != saved.Size) font_.SetSize(saved.Size, saved.Preset);
    }

    public void DrawString(string? text, float x, float y, int anchor = TopLeft) => DrawString(null, text, x, y, anchor);
    public void DrawString(long value, float x, float y, int anchor = TopLeft) => DrawString(null, value, x, y, anchor);
    public void DrawString(TextFormat? lf, long value, float x, float y, int anchor = TopLeft) => DrawString(lf, JLong.ToString(value), x, y, anchor);
    public void DrawChars(char[] data, float x, float y, int offset, int length) => DrawString(new string(data, offset, length), x, y);

    public void DrawString(string? text, float x, float y, int anchor, int color) => DrawString(null, text, x, y, anchor, color);

    public void DrawString(TextFormat? lf, string? text, float x, float y, int anchor, int color)
    {
        using (In(color)) DrawString(lf, text, x, y, anchor);
    }

    public void DrawString(TextFormat? lf, string? text, float x, float y, int anchor = TopLeft)
    {
        text = Language.TranslateText(text ?? "null", true) ?? "";
        if (NeedsLayout(text))
        {
            TextLayout.Draw(null, this, text, x, y, color_, anchor);
            return;
        }
        var saved = BeginSize(lf, anchor, ref x, ref y, ref anchor);
        try
        {
            DrawRaw(Language.UnicodeToChanakya(text), x, y, anchor);
        }
        finally
        {
            EndSize(saved);
        }
    }

    /// <summary>Marks, or lines with a space between them.</summary>
    static bool NeedsLayout(string text) => (PeekAutoTextLayout() && text.Contains('<')) || (lineSpacing_ != 0 && text.Contains('\n'));

    /// <summary>Draws a text as it is: translated, without markup, in the current font.</summary>
    internal void DrawRaw(string text, float x, float y, int anchor)
    {
        if (render_ != null)
        {
            AddTextTask(render_, text, x, y, anchor);
            return;
        }
        if (Font.Face is not { } face) return;
        using var sample = Profiler.Sample("DrawString");
        Count(ref Config.drawStringCount_);
        var (dx, dy) = FromAnchor(text, anchor);
        var (px, py, scale) = MapLine(x, y, dx, dy, font_.GetHeight());
        Rgba color = TextColor();
        if (font_.useFontTexture_)
        {
            DrawAsPicture(text, x, y, dx, dy, scale, color);
            return;
        }
        ApplyClip(plain: true);
        list_.Blend = BlendState.Over;
        list_.Text(face, PixelSize(scale), font_.GetFontStyle(), text, px, py, color);
    }

    /// <summary>The way from the anchor to the upper left corner of a line.</summary>
    (float X, float Y) FromAnchor(string text, int anchor)
    {
        float width = (anchor & (ANCHOR_CENTER | ANCHOR_RIGHT)) != 0 ? font_.RawWidth(text) : 0;
        int height = font_.GetHeight();
        return ((anchor & ANCHOR_CENTER) != 0 ? -width / 2 : -width,
            (anchor & ANCHOR_MIDDLE) != 0 ? -height / 2f
            : (anchor & ANCHOR_BOTTOM) != 0 ? -height
            : fontScaleOffsetEnable_ ? (height * 100 / font_.fontScale_ - height) / 2 : 0);
    }

    /// <summary>A text is drawn in one pass, however strong the drawing is.</summary>
    Rgba TextColor()
    {
        if (renderSrcRatio_ >= 255) return plain_;
        return renderOperator_ switch
        {
            OP_REPL => new(Part(plain_.R), Part(plain_.G), Part(plain_.B), plain_.A),
            OP_ADD => plain_ with { A = Part(plain_.A) },
            _ => plain_,
        };

        byte Part(byte whole) => (byte)(whole * renderSrcRatio_ / 255);
    }

    /// <summary>
    /// Where a line of text begins, and how large its letters are: matrices move and scale texts, but don't turn or stretch them.
    /// </summary>
    (float X, float Y, float Scale) MapLine(float x, float y, float dx, float dy, int height)
    {
        var (px, py) = Map(x, y, dx, dy);
        if (IsUpright) return (px, py, worldScale_);
        var (right, bottom) = Map(x, y, dx + height * 0.5f, dy + height);
        float scale = Math.Min(Math.Abs(right - px) / (height * 0.5f), Math.Abs(bottom - py) / height);
        return (px, py + (Math.Abs(bottom - py) - scale * height) / 2, scale);
    }

    /// <summary>The text waits in the picture's own units until that is drawn on the screen.</summary>
    void AddTextTask(Image picture, string text, float x, float y, int anchor)
    {
        var font = new Font(font_);
        float density = (float)width_ / picture.Width;
        var (px, py, scale) = MapLine(x, y, 0, 0, font.GetHeight());
        if (scale != density) font.SetHeight((int)(scale / density * font.GetHeight() + 0.001f));
        Tasks.Texts.Add(new(text, px / density, py / density, anchor, color_, font));
    }

    /// <summary>With markup.</summary>
    public void DrawString2(string? text, float x, float y, int anchor = TopLeft) => DrawString2(null, text, x, y, anchor);

    public void DrawString2(TextFormat? lf, string? text, float x, float y, int anchor = TopLeft) =>
        TextLayout.Draw(lf, this, text ?? "null", x, y, color_, anchor);

    public void DrawString2(string? text, float x, float y, int anchor, int color) => DrawString2(null, text, x, y, anchor, color);

    public void DrawString2(TextFormat? lf, string? text, float x, float y, int anchor, int color)
    {
        using (In(color)) DrawString2(lf, text, x, y, anchor);
    }
}
