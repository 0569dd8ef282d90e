namespace system;

// Nothing calls these.
public static partial class Boxes
{
    public static void FillRect4(Graphics g, int x, int y, int w, int h, int c1, int c2, int c3, int c4)
    {
        Outline(g, x, y, w, h, c1);
        Outline(g, x + 1, y + 1, w - 2, h - 2, c2);
        Outline(g, x + 2, y + 2, w - 4, h - 4, c3);
        FillRect(g, x + 3, y + 3, w - 6, h - 6, c4);
    }

    /// <summary>With a shadow along its bottom and its right side.</summary>
    public static void FillRectShadow(Graphics g, int x, int y, int w, int h, int c1, int c2, int c3)
    {
        Outline(g, x, y, w, h, c1);
        g.SetColor(c2);
        g.DrawLine(x + 1, y + h - 2, x + w - 2, y + h - 2, 1);
        g.DrawLine(x + w - 2, y + 1, x + w - 2, y + h - 2, 1);
        FillRect(g, x + 1, y + 1, w - 3, h - 3, c3);
    }

    public static void DrawRect3(Graphics g, int x, int y, int w, int h, int c1, int c2, int c3)
    {
        DrawRect2(g, x, y, w, h, c1, c2);
        DrawRect(g, x + 2, y + 2, w - 4, h - 4, c3);
    }

    /// <summary>A band with a line along its top and its bottom.</summary>
    public static void DrawObi(Graphics g, int x, int y, int w, int h, int c1, int c2)
    {
        FillRect(g, x, y, w, 1, c1);
        FillRect(g, x, y + 1, w, h - 2, c2);
        FillRect(g, x, y + h - 1, w, 1, c1);
    }
}
