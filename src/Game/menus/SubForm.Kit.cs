namespace form;

// Drawings for other screens.
public partial class SubForm
{
    /// <summary>Outlined text. Afterwards color, size of letters and outline are as before.</summary>
    /// <param name="color2">Of the outline.</param>
    /// <param name="outlineQuality">Negative keeps the one in use; so does an outline width that is not a number.</param>
    public static void DrawStringBold_colorAndFontSizeAndWidth(Graphics g, string str, int ox, int oy, int ow, int color1, int color2, int fontSize,
        int anchor, int outlineQuality = -1, float outlineWidth = float.NaN)
    {
        int color = g.GetColor(), quality = Graphics.GetOutlineQuality();
        float width = Graphics.GetOutlineWidth();
        if (outlineQuality >= 0) Graphics.SetOutlineQuality(outlineQuality);
        if (!float.IsNaN(outlineWidth)) Graphics.SetOutlineWidth(outlineWidth);
        PushFontSize(g, fontSize);
        try
        {
            g.SetColor(color1);
            g.DrawTextBold(str, ox, oy, ow, color2, anchor);
        }
        finally
        {
            BackFontSize(g);
            g.SetColor(color);
            SetStringBoldOutline(quality, width);
        }
    }

    public static void SetStringBoldOutline(int quality, float width)
    {
        Graphics.SetOutlineQuality(quality);
        Graphics.SetOutlineWidth(width);
    }

    /// <summary>Registers the touch areas of a scroll bar that others draw.</summary>
    /// <param name="selectValueType">Kind of the value that moves along with the scrolling.</param>
    public static void DrawScroll(Graphics g, int x, int y, int w, int h, int num, int showMax, int expand, int selectValueType)
    {
        int height = h + expand - 6;
        GameView.AddTouch(g, GameView.ID_VSCROLLBAR, x + 4, y + 1, 2, height, GameView.VALUE_SCROLL, TouchOption.Create([num, showMax, selectValueType]));
        GameView.AddTouch(g, GameView.ID_SCROLLBG, x + 4, y + 1, 2, height);
    }
}
