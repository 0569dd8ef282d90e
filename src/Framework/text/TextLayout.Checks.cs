namespace ruvod.vavoz.ui;

// For developers: where texts have their boxes, and which had to become too small.
public partial class TextLayout
{
    static bool renderRectVisible_, checksAll_;
    int textCheckSize_;

    public static void SetRenderRectVisible(bool visible) => renderRectVisible_ = visible;
    public static bool GetRenderRectVisible() => renderRectVisible_;

    /// <param name="size">Texts that were fitted with letters smaller than this get a red frame; −1: smaller than asked for.</param>
    public void SetTextCheckSize(int size)
    {
        if (Config.DEBUG) textCheckSize_ = size;
    }

    /// <summary>Each layout shows its box, and whether it had to become smaller than asked for.</summary>
    public static void CheckAll(bool on) => renderRectVisible_ = checksAll_ = on;

    void DrawChecks(Graphics g, float x, float y)
    {
        if (width_ == -1 || height_ == -1) return;
        if (renderRectVisible_) Frame(2, Graphics.GetColorOfRGB(0, 255, 0));
        int size = textCheckSize_ == 0 && checksAll_ ? -1 : textCheckSize_;
        if (size == 0 || !autoScale_ || textBlocks_.Length == 0) return;
        int asked = font_.GetHeight(), used = GetRenderingFontSize();
        if (used == asked || used >= (size == -1 ? asked : size)) return;
        for (int distance = 2; distance <= 3; distance++) Frame(distance, Graphics.GetColorOfRGB(255, 0, 0));

        void Frame(int distance, int color)
        {
            g.SetColor(color);
            g.DrawRect2(x - distance, y - distance, width_ + 2 * distance, height_ + 2 * distance);
        }
    }
}
