namespace ruvod.vavoz.ui;

/// <summary>
/// Texts. They come in Japanese and are shown in the player's language; outside Japanese they may be drawn a little
/// smaller, and a format may give them another size and place.
/// </summary>
public partial class Graphics
{
    const int TopLeft = ANCHOR_LEFT | ANCHOR_TOP;

    /// <summary>Neighbours of a letter that its outline covers, then those of its shadow.</summary>
    static readonly (int X, int Y)[] Ring = [(-1, -1), (0, -1), (1, -1), (-1, 0), (1, 0), (-1, 1), (0, 1), (1, 1)], Shade = [(1, 0), (0, 1), (1, 1)];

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
    }

    /// <summary>What all contexts have in common.</summary>
    static void ResetSharedText()
    {
        Font.UnlockLocalizeSetting();
        Font.ClearLocalizeSettings();
        autoTextLayoutStack_?.Clear();
        TextLayout.pictographVisible_ = true;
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

    public void SetFont(Font f)
    {
        font_.Copy(f);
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
        var saved = new Sizing(font_.size_, font_.usePreset_, false);
        if (lf != null && !Language.Japanese())
        {
            if (lf.font_ != -1 && lf.font_ != font_.size_) font_.SetSize(lf.font_, true);
            (x, y, anchor) = (lf.GetX(x), lf.GetY(y), lf.GetAnchor(anchor));
        }
        if ((lf == null || lf.font_ == -1) && font_.IsNeedLocalizeScale())
        {
            int before = font_.GetHeight();
            font_.SetSize(font_.GetLocalizeScale(), true);
            if ((callerAnchor & (ANCHOR_MIDDLE | ANCHOR_BOTTOM)) == 0) y += (before - font_.GetHeight()) / 2f;
            Font.LockLocalizeSetting();
            saved = saved with { Locked = true };
        }
        return saved;
    }

    void EndSize(Sizing saved)
    {
        if (saved.Locked) Font.UnlockLocalizeSetting();
        if (font_.size_ != saved.Size) font_.SetSize(saved.Size, saved.Preset);
    }

    public void DrawString(string? text, float x, float y, int anchor = TopLeft) => DrawString(null, text, x, y, anchor);
    public void DrawString(long value, float x, float y, int anchor = TopLeft) => DrawString(null, JLong.ToString(value), x, y, anchor);

    public void DrawString(string? text, float x, float y, int anchor, int color) => DrawString(null, text, x, y, anchor, color);

    public void DrawString(TextFormat? lf, string? text, float x, float y, int anchor, int color)
    {
        int saved = color_;
        SetColor(color);
        DrawString(lf, text, x, y, anchor);
        SetColor(saved);
    }

    public void DrawString(TextFormat? lf, string? text, float x, float y, int anchor = TopLeft)
    {
        text = Language.TranslateText(text ?? "null", true) ?? "";
        if ((PeekAutoTextLayout() && text.Contains('<')) || (lineSpacing_ != 0 && text.Contains('\n')))
        {
            TextLayout.Draw(null, this, text, x, y, color_, anchor);
            return;
        }
        var saved = BeginSize(lf, anchor, ref x, ref y, ref anchor);
        try
        {
            DrawRaw(text, x, y, anchor);
        }
        finally
        {
            EndSize(saved);
        }
    }

    /// <summary>Draws a text as it is: translated, without markup, in the current font.</summary>
    internal void DrawRaw(string text, float x, float y, int anchor)
    {
        if (render_ != null)
        {
            AddTextTask(render_, text, x, y, anchor);
            return;
        }
        if (font_.Face is not { } face) return;
        int used = font_.GetHeight();
        float dx = 0, dy = 0;
        if ((anchor & (ANCHOR_CENTER | ANCHOR_RIGHT)) != 0)
        {
            float width = font_.RawWidth(text);
            dx = (anchor & ANCHOR_CENTER) != 0 ? -width / 2 : -width;
        }
        if ((anchor & ANCHOR_MIDDLE) != 0) dy = -used / 2f;
        else if ((anchor & ANCHOR_BOTTOM) != 0) dy = -used;
        else if (fontScaleOffsetEnable_) dy = (used * 100 / font_.fontScale_ - used) / 2;
        var (px, py, scale) = MapLine(x, y, dx, dy, used);
        Rgba color = plain_;
        if (renderOperator_ == OP_REPL && renderSrcRatio_ < 255) color = PassColor(color, new(BlendState.Over, renderSrcRatio_, 255));
        if (renderOperator_ == OP_ADD && renderSrcRatio_ < 255) color = color with { A = (byte)(color.A * renderSrcRatio_ / 255) };
        ApplyClip(plain: true);
        list_.Blend = BlendState.Over;
        list_.Text(face, Math.Max(1, (int)(scale * used + 0.001f)), font_.GetFontStyle(), text, px, py, color);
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
        if (scale != density) font.SetSize((int)(scale / density * font.GetHeight() + 0.001f), false);
        Tasks.Texts.Add(new(text, px / density, py / density, anchor, color_, font));
    }

    /// <summary>As <see cref="DrawRaw"/>, with an outline.</summary>
    internal void DrawRawBold(string text, float x, float y, int color) => DrawAround(Ring, text, x, y, color, TopLeft);

    /// <summary>Copies around the place, then the text itself.</summary>
    void DrawAround((int X, int Y)[] places, string text, float x, float y, int color, int anchor)
    {
        int own = color_;
        SetColor(color);
        for (int i = 0; NextCopy(places, i, out float dx, out float dy); i++) DrawRaw(text, x + dx, y + dy, anchor);
        SetColor(own);
        DrawRaw(text, x, y, anchor);
    }

    /// <summary>How far the copies of an outline or shadow lie from the text, ring after ring; false behind the last.</summary>
    bool NextCopy((int X, int Y)[] places, int index, out float dx, out float dy)
    {
        int ring = index / places.Length + 1, rings = outlineQuality_ + 1;
        // Less than a pixel apart, copies would fall lopsided or on one another.
        float d = Math.Max(1, MathF.Round(outlineWidth_ * ring / rings * worldScale_)) / worldScale_;
        var place = places[index % places.Length];
        (dx, dy) = (d * place.X, d * place.Y);
        return ring <= rings;
    }

    void DrawAround((int X, int Y)[] places, TextFormat? lf, string? text, float x, float y, int color, int anchor)
    {
        text = Language.TranslateText(text ?? "null", true) ?? "";
        var saved = BeginSize(lf, anchor, ref x, ref y, ref anchor);
        try
        {
            if (PeekAutoTextLayout() && text.Contains('<')) LayoutAround(places, text, x, y, color, anchor);
            else DrawAround(places, text, x, y, color, anchor);
        }
        finally
        {
            EndSize(saved);
        }
    }

    void LayoutAround((int X, int Y)[] places, string text, float x, float y, int color, int anchor)
    {
        string plain = TextLayout.RemoveColorTag(text);
        TextLayout.buttonVisible_ = false;
        try
        {
            for (int i = 0; NextCopy(places, i, out float dx, out float dy); i++) TextLayout.Draw(null, this, plain, x + dx, y + dy, color, anchor);
        }
        finally
        {
            TextLayout.buttonVisible_ = true;
        }
        TextLayout.Draw(null, this, text, x, y, color_, anchor);
    }

    /// <summary>Outlined in <paramref name="color"/>; the text itself takes the context's colour.</summary>
    public void DrawStringBold(TextFormat? lf, string? text, float x, float y, int color, int anchor = TopLeft) =>
        DrawAround(Ring, lf, text, x, y, color, anchor);

    public void DrawStringBold(string? text, float x, float y, int color, int anchor = TopLeft) => DrawAround(Ring, null, text, x, y, color, anchor);

    public void DrawStringShadow(string? text, float x, float y, int color, int anchor = TopLeft) =>
        DrawAround(Shade, null, text, x, y, color, anchor);

    public void DrawStringShadow(TextFormat? lf, string? text, float x, float y, int color, int anchor = TopLeft) =>
        DrawAround(Shade, lf, text, x, y, color, anchor);

    /// <summary>With markup, whatever the switch for it says; the text isn't translated.</summary>
    public void DrawStringBold2(TextFormat? lf, string? text, float x, float y, int color, int anchor = TopLeft)
    {
        var saved = BeginSize(lf, anchor, ref x, ref y, ref anchor);
        try
        {
            LayoutAround(Ring, text ?? "null", x, y, color, anchor);
        }
        finally
        {
            EndSize(saved);
        }
    }

    public void DrawStringBold2(string? text, float x, float y, int color, int anchor = TopLeft) => DrawStringBold2(null, text, x, y, color, anchor);

    /// <summary>With markup.</summary>
    public void DrawString2(string? text, float x, float y, int anchor = TopLeft) => DrawString2(null, text, x, y, anchor);

    public void DrawString2(TextFormat? lf, string? text, float x, float y, int anchor = TopLeft) =>
        TextLayout.Draw(lf, this, text ?? "null", x, y, color_, anchor);

    /// <summary>Wrapped in a box; a negative width extends it to the left. Answers the width that was used.</summary>
    public float DrawText(string? text, float x, float y, float width, int anchor) => DrawText(null, text, x, y, width, anchor);

    public float DrawText(TextFormat? lf, string? text, float x, float y, float width, int anchor)
    {
        text ??= "null";
        int layout = WithMiddle(anchor);
        if (width < 0) (x, width) = (x + width, -width);
        var saved = BeginSize(lf, anchor, ref x, ref y, ref layout);
        try
        {
            int used = font_.GetHeight();
            if ((anchor & (ANCHOR_MIDDLE | ANCHOR_BOTTOM)) != 0)
            {
                used = ShrinkToFit(text, width, used);
                y -= (anchor & ANCHOR_MIDDLE) != 0 ? used / 2f : used;
                layout &= ~((anchor & ANCHOR_MIDDLE) != 0 ? ANCHOR_MIDDLE : ANCHOR_BOTTOM);
            }
            return TextLayout.Draw(this, text, x, y, width, used, color_, lineSpacing_, layout).Width;
        }
        finally
        {
            EndSize(saved);
        }
    }

    static int WithMiddle(int anchor) => (anchor & (ANCHOR_TOP | ANCHOR_MIDDLE | ANCHOR_BOTTOM)) == 0 ? anchor | ANCHOR_MIDDLE : anchor;

    int ShrinkToFit(string text, float width, int used)
    {
        if (width >= StringWidth(text)) return used;
        fontBuf_.Copy(font_);
        while (used >= 4 && width < fontBuf_.StringWidth(null, text)) fontBuf_.SetSize(--used, false);
        return used;
    }

    public float DrawTextBold(string? text, float x, float y, float width, int color, int anchor) =>
        DrawTextBold(null, text, x, y, width, color, anchor);

    public float DrawTextBold(TextFormat? lf, string? text, float x, float y, float width, int color, int anchor) =>
        DrawTextAround(Ring, lf, text ?? "null", x, y, width, color, anchor);

    public float DrawTextShadow(string? text, float x, float y, float width, int color, int anchor) =>
        DrawTextAround(Shade, null, text ?? "null", width < 0 ? x + width : x, y, Math.Abs(width), color, anchor);

    float DrawTextAround((int X, int Y)[] places, TextFormat? lf, string text, float x, float y, float width, int color, int anchor)
    {
        int layout = WithMiddle(anchor);
        var saved = BeginSize(lf, anchor, ref x, ref y, ref layout);
        bool pictographs = TextLayout.pictographVisible_;
        try
        {
            int used = font_.GetHeight();
            if ((anchor & ANCHOR_MIDDLE) != 0) y -= used / 2;
            else if ((anchor & ANCHOR_BOTTOM) != 0) y -= used;
            TextLayout.pictographVisible_ = false;
            for (int i = 0; NextCopy(places, i, out float dx, out float dy); i++)
                TextLayout.Draw(this, text, x + dx, y + dy, width, used, color, lineSpacing_, layout);
            TextLayout.pictographVisible_ = pictographs;
            return TextLayout.Draw(this, text, x, y, width, used, color_, lineSpacing_, layout).Width;
        }
        finally
        {
            TextLayout.pictographVisible_ = pictographs;
            EndSize(saved);
        }
    }

    /// <summary>The width that a text takes in a box, after shrinking to fit.</summary>
    public float TextWidth(string? text, float width)
    {
        float own = StringWidthF(text);
        if (own <= Math.Abs(width)) return own;
        fontBuf_.Copy(font_);
        float result = own;
        for (int size = font_.GetHeight(); size >= 4 && result > Math.Abs(width); size--)
        {
            fontBuf_.SetSize(size, false);
            result = fontBuf_.StringWidth(null, text);
        }
        return result;
    }
}
