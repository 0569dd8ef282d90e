namespace form;

// Small drawings that many pages use.
public partial class SubForm
{
    /// <summary>Outlined text. Afterwards color and size of letters are as before.</summary>
    public static void DrawStringBold_colorAndFontSizeAndWidth(Graphics g, string str, int ox, int oy, int ow, int color1, int color2, int fontSize,
        int anchor, int outlineQuality = -1, float outlineWidth = float.NaN) => throw new NotImplementedException();

    /// <summary>Registers the touch areas of a scroll bar that others draw.</summary>
    public static void DrawScroll(Graphics g, int x, int y, int w, int h, int num, int showMax, int expand, int selectValueType) => throw new NotImplementedException();
}
