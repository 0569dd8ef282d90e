namespace ruvod.vavoz.util;

public static partial class Language
{
    /// <summary>For developers: pages through the framework's texts, two in a line.</summary>
    public static void DrawDisplay_BUILTIN_TRANSLATE_TABLE(Graphics g, int viewW, int viewH, int frame)
    {
        const int LineHeight = 12;
        if (!Japanese())
        {
            Log.Info("DrawDisplay_BUILTIN_TRANSLATE_TABLE    [not japanese]");
            return;
        }
        string[] texts = [.. BuiltInLines(BUILTIN_TEXTS).Select(line => Cells(line)[0])];
        int shown = viewH / LineHeight * 2;
        g.SetColor(255, 255, 255);
        for (int i = 0; i < shown; i++)
            g.DrawString(texts[(int)(((long)frame * shown + i) % texts.Length)], i % 2 * (viewW / 2), i / 2 * LineHeight);
    }
}
