namespace ruvod.vavoz.ui;

// Texts with an outline or a shadow: copies around the place, then the text itself.
public partial class Graphics
{
    /// <summary>Neighbours of a letter that its outline covers, then those of its shadow.</summary>
    internal static readonly (int X, int Y)[] Ring = [(-1, -1), (0, -1), (1, -1), (-1, 0), (1, 0), (-1, 1), (0, 1), (1, 1)], Shade = [(1, 0), (0, 1), (1, 1)];

    /// <summary>As <see cref="DrawRaw"/>, with an outline.</summary>
    internal void DrawRawBold(string text, float x, float y, int color) => DrawAround(Ring, text, x, y, color, TopLeft);

    /// <summary>Copies around the place, then the text itself.</summary>
    void DrawAround((int X, int Y)[] places, string text, float x, float y, int color, int anchor)
    {
        using (In(color))
            for (int i = 0; NextCopy(places, i, out float dx, out float dy); i++) DrawRaw(text, x + dx, y + dy, anchor);
        DrawRaw(text, x, y, anchor);
    }

    /// <summary>How far the copies of an outline or shadow lie from the text, ring after ring; false behind the last.</summary>
    bool NextCopy((int X, int Y)[] places, int index, out float dx, out float dy)
    {
        if (font_.useFontTexture_ && places == Ring)
        {
            (dx, dy) = (0, 0);
            return fontTextureBold_ = index == 0;
        }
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
            if (NeedsLayout(text)) LayoutAround(places, text, x, y, color, anchor);
            else DrawAround(places, Language.UnicodeToChanakya(text), x, y, color, anchor);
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
    public void DrawStringBold2(TextFormat? lf, string? text, float x, float y, int color, int anchor = TopLeft) =>
        LayoutAround(Ring, lf, text, x, y, color, anchor);

    public void DrawStringBold2(string? text, float x, float y, int color, int anchor = TopLeft) => DrawStringBold2(null, text, x, y, color, anchor);

    public void DrawStringShadow2(TextFormat? lf, string? text, float x, float y, int color, int anchor = TopLeft) =>
        LayoutAround(Shade, lf, text, x, y, color, anchor);

    public void DrawStringShadow2(string? text, float x, float y, int color, int anchor = TopLeft) => DrawStringShadow2(null, text, x, y, color, anchor);

    void LayoutAround((int X, int Y)[] places, TextFormat? lf, string? text, float x, float y, int color, int anchor)
    {
        var saved = BeginSize(lf, anchor, ref x, ref y, ref anchor);
        try
        {
            LayoutAround(places, text ?? "null", x, y, color, anchor);
        }
        finally
        {
            EndSize(saved);
        }
    }
}
