namespace ruvod.vavoz.ui;

// Texts wrapped in a box.
public partial class Graphics
{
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
        DrawTextShadow(null, text, x, y, width, color, anchor);

    public float DrawTextShadow(TextFormat? lf, string? text, float x, float y, float width, int color, int anchor) =>
        DrawTextAround(Shade, lf, text ?? "null", width < 0 ? x + width : x, y, Math.Abs(width), color, anchor);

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
    public float TextWidth(string? text, float width) => TextWidth(null, text, width);

    public float TextWidth(TextFormat? lf, string? text, float width)
    {
        text ??= "null";
        float x = 0, y = 0;
        int anchor = TopLeft;
        var saved = BeginSize(lf, anchor, ref x, ref y, ref anchor);
        try
        {
            float result = StringWidthF(text);
            if (result <= Math.Abs(width)) return result;
            fontBuf_.Copy(font_);
            for (int size = font_.GetHeight(); size >= 4 && result > Math.Abs(width); size--)
            {
                fontBuf_.SetSize(size, false);
                result = fontBuf_.StringWidth(null, text);
            }
            return result;
        }
        finally
        {
            EndSize(saved);
        }
    }
}
