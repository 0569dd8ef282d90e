namespace ruvod.vavoz.ui;

// Texts that are drawn or measured in one call. Screens draw the same ones again and again, so finished layouts are
// kept for as long as they are in use.
public partial class TextLayout
{
    readonly record struct Key(string Text, float Width, float Height, int Color, int LineSpace, int Anchor, int Font)
    {
        /// <summary>Letters have other widths in a window of another size.</summary>
        public float Scale { get; } = CurrentScale;
    }

    sealed class Stored(TextLayout layout)
    {
        public readonly TextLayout Layout = layout;
        public int LastAccess;
    }

    const int MeasuringWidth = 1000;

    static readonly Dictionary<Key, Stored> cache_ = [];
    static readonly List<Key> unused_ = [];
    static readonly Font fontBuf2_ = new();
    static int cacheSize_ = 60;

    public static void ClearCache()
    {
        cache_.Clear();
        Language.ClearCache();
    }

    /// <summary>So many are kept before the unused ones go.</summary>
    public static void SetCacheSize(int size)
    {
        ClearCache();
        cacheSize_ = size;
    }

    static TextLayout GetLayout(in Key key)
    {
        if (!cache_.TryGetValue(key, out var stored))
        {
            if (cache_.Count >= cacheSize_) RemoveUnused();
            var layout = new TextLayout(true, true)
            {
                width_ = key.Width, height_ = key.Height, lineSpace_ = key.LineSpace, anchor_ = key.Anchor, color_ = key.Color,
                multiLine_ = key.LineSpace > 0,
            };
            layout.font_.SetSize(key.Font, true);
            layout.SetText(key.Text);
            layout.Flush();
            cache_[key] = stored = new(layout);
        }
        stored.LastAccess = IApplication.TotalFrames;
        return stored.Layout;
    }

    static void RemoveUnused()
    {
        foreach (var (key, stored) in cache_)
            if (stored.LastAccess < IApplication.TotalFrames - 1) unused_.Add(key);
        foreach (var key in unused_) cache_.Remove(key);
        unused_.Clear();
    }

    public static void Draw(Graphics g, string? text, float x, float y, int color, int anchor = TopLeft) => Draw(null, g, text, x, y, color, anchor);

    public static void Draw(TextFormat? lf, Graphics g, string? text, float x, float y, int color, int anchor) =>
        Draw(lf, g, text, x, y, -1, -1, color, Graphics.GetLineSpace(), anchor);

    public static RectF Draw(Graphics g, string? text, float x, float y, float w, float h, int color, int lineSpace, int anchor = TopLeft) =>
        Draw(null, g, text, x, y, w, h, color, lineSpace, anchor);

    /// <summary>Draws in a box, −1 for a side without limit; answers what was used of it.</summary>
    public static RectF Draw(TextFormat? lf, Graphics g, string? text, float x, float y, float w, float h, int color, int lineSpace, int anchor)
    {
        using var sample = Profiler.Sample("TextLayout");
        if (anchor == 0) anchor = TopLeft;
        const int lower = Graphics.ANCHOR_MIDDLE | Graphics.ANCHOR_BOTTOM;
        var font = g.GetFont(fontBuf2_);
        if (lf != null && !Language.Japanese()) (x, y, anchor) = ((int)(lf.GetX(x) + 0.01f), (int)(lf.GetY(y) + 0.01f), lf.GetAnchor(anchor));
        int height = font.GetHeight();
        bool smaller = font.SetSizeFor(lf);
        if (smaller)
        {
            if ((anchor & lower) == 0) y += (height - font.GetHeight()) * 0.5f;
            Font.LockLocalizeSetting();
        }
        bool offset = g.fontScaleOffsetEnable_;
        if ((anchor & lower) != 0) g.fontScaleOffsetEnable_ = false;
        try
        {
            int used = font.GetHeight();
            var layout = GetLayout(new(text ?? "", w, h, color, lineSpace, anchor, font.size_));
            if ((anchor & Graphics.ANCHOR_MIDDLE) != 0 && layout.textBlocks_.Length > 0) y += (used - layout.textBlocks_[0].font_.GetHeight()) * 0.25f;
            layout.Draw(g, x, y, 0);
            return layout.Extent(y, h);
        }
        finally
        {
            g.fontScaleOffsetEnable_ = offset;
            if (smaller) Font.UnlockLocalizeSetting();
        }
    }

    RectF Extent(float y, float h)
    {
        if (textBlocks_.Length == 0) return new(0, y, 0, h);
        float left = float.MaxValue, right = float.MinValue;
        foreach (var block in textBlocks_) (left, right) = (Math.Min(left, block.x_), Math.Max(right, block.x_ + block.width_));
        return new(left, y, right - left, h);
    }

    public static float StringWidthF(Font font, string? text) => StringWidthF(null, font, text);

    public static float StringWidthF(TextFormat? lf, Font font, string? text)
    {
        int size = font.GetSizeFor(lf, out bool smaller);
        if (smaller) Font.LockLocalizeSetting();
        try
        {
            return GetLayout(new(text ?? "", MeasuringWidth, font.GetHeight(), Graphics.BLACK, 0, TopLeft, size)).textWidth_;
        }
        finally
        {
            if (smaller) Font.UnlockLocalizeSetting();
        }
    }

    public static int StringWidth(Font font, string? text) => StringWidth(null, font, text);
    public static int StringWidth(TextFormat? lf, Font font, string? text) => (int)(StringWidthF(lf, font, text) + 0.01f);
}
