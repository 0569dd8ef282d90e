using ruvod.vavoz.panel;

namespace ext.util;

// Texts: drawn, measured, converted.
public static partial class Lib
{
    public static void DrawString2(Graphics g, string str, int x, int y, int anchor, int lineSpace) => DrawString2(g, str, x, y, -1, -1, anchor, lineSpace);

    /// <summary>A marked-up text in a box.</summary>
    public static void DrawString2(Graphics g, string str, int x, int y, int w, int h, int anchor, int lineSpace = 0) =>
        TextLayout.Draw(g, str, x, y, w, h, g.GetColor(), lineSpace, anchor);

    public static void DrawStringBold(Graphics g, Font f, string text, int x, int y, int color)
    {
        g.PushFont(f);
        g.DrawStringBold(text, x, y, color);
        g.PopFont();
    }

    public static int StringWidth(Graphics g, string str) => g.StringWidth(str);

    public static void SetFontSize(Graphics? g, Font? f, int size)
    {
        if (g == null || f == null || size < 0) return;
        f.SetSize(size, true);
        g.SetFont(f);
    }

    public static bool IsSimpleChara(char c) => FepPanel.IsSimpleChara(c);
    public static int GetStringLength(string s) => FepPanel.GetStringLength(s);

    /// <summary>Hundredths with a point: 123 is "1.23".</summary>
    public static string ConvertToPointNumberStr(int value) => JInteger.ToString(value).PadLeft(3, '0').Insert(1, ".");
}
