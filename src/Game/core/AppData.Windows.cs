namespace main;

// Drawing kit: windows with a title, white boxes in them, rounded boxes. The colour stays what it was last.
public partial class AppData
{
    const int Centre = PageSize / 2;

    static readonly int White = Graphics.WHITE,
        WindowOuterLine = Graphics.GetColorOfRGB(41, 69, 125),
        WindowBody = Graphics.GetColorOfRGB(228, 246, 253),
        WindowInnerLine = Graphics.GetColorOfRGB(174, 242, 233),
        WindowTitleLine = Graphics.GetColorOfRGB(38, 149, 255),
        BoxLine = Graphics.GetColorOfRGB(197, 227, 245),
        Box2Line = Graphics.GetColorOfRGB(201, 204, 208),
        Box2InnerLine = Graphics.GetColorOfRGB(245, 242, 225);

    public void DrawWindow(Graphics g, int GWidth, int GHeight, int GTop, string? T_S) => DrawWindow(g, GWidth, GHeight, GTop, T_S, Centre);

    /// <param name="g">Where to draw.</param>
    /// <param name="GWidth">Of the body.</param>
    /// <param name="GHeight">Of the body.</param>
    /// <param name="GTop">How far below the middle of the screen the window stands.</param>
    /// <param name="T_S">Its title.</param>
    /// <param name="center">Middle of the title; the window itself always stands in the middle.</param>
    public void DrawWindow(Graphics g, int GWidth, int GHeight, int GTop, string? T_S, int center)
    {
        int left = Centre - GWidth / 2, top = GTop - GHeight / 2 + 119;
        g.SetColor(WindowOuterLine);
        g.DrawRect(left - 1, top - 1, GWidth + 1, GHeight + 2);
        g.SetColor(WindowBody);
        g.FillRect(left, top, GWidth, GHeight);
        g.SetColor(WindowInnerLine);
        g.DrawRect(left, top, GWidth - 1, GHeight);
        DrawSeb(g, left + 1, top + 1, resCom2_.seb[RESCOM2_SEB_WNDBAR], resCom2_.img, 0, 1000, 1000, GWidth - 2, -1);
        g.SetColor(WindowTitleLine);
        g.FillRect(left + 1, top + 17, GWidth - 2, 1);
        g.SetColor(SubForm.SC_WINDOW_TITLE);
        g.DrawString(T_S, center - g.StringWidth(T_S) / 2, top + 3);
    }

    public void DrawBox(Graphics g, int BoxX1, int BoxY1, int BoxX2, int BoxY2, int head = 0)
    {
        int w = BoxX2 - BoxX1, h = BoxY2 - BoxY1;
        g.SetColor(White);
        g.FillRect(BoxX1, BoxY1, w, h);
        g.DrawRect(BoxX1, BoxY1, w - 1, h - 1);
        g.SetColor(BoxLine);
        g.DrawRect(BoxX1 + 1, BoxY1 + 1, w - 3, h - 3);
        g.SetColor(White);
        g.DrawRect(BoxX1 + 2, BoxY1 + 2, w - 5, h - 5);
        DrawCorners(g, RESCOM2_SEB_WNDCORNER, head, BoxX1, BoxY1, BoxX2, BoxY2);
    }

    public void DrawBox2(Graphics g, int BoxX1, int BoxY1, int BoxX2, int BoxY2, int head = 0)
    {
        int w = BoxX2 - BoxX1, h = BoxY2 - BoxY1;
        g.SetColor(White);
        g.FillRect(BoxX1, BoxY1, w, h);
        g.SetColor(Box2Line);
        g.DrawRect(BoxX1, BoxY1, w - 1, h - 1);
        g.SetColor(Box2InnerLine);
        g.DrawRect(BoxX1 + 1, BoxY1 + 1, w - 3, h - 3);
        DrawCorners(g, RESCOM2_SEB_WNDCORNER2, head, BoxX1, BoxY1, BoxX2 + 2, BoxY2 + 2);
    }

    void DrawCorners(Graphics g, int sheet, int head, int left, int top, int right, int bottom)
    {
        if (resCom2_.seb[sheet] is not { } corners) return;
        corners.DrawFrame(g, left, top, resCom2_.img, head, -1);
        corners.DrawFrame(g, right, top, resCom2_.img, head + 1, -1);
        corners.DrawFrame(g, right, bottom, resCom2_.img, head + 2, -1);
        corners.DrawFrame(g, left, bottom, resCom2_.img, head + 3, -1);
    }

    public void FillArcRect(Graphics g, int x, int y, int w, int h, int r)
    {
        int d = 2 * r;
        g.FillRect(x, y + r, r, h - d);
        g.FillRect(x + w - r, y + r, r, h - d);
        g.FillRect(x + r, y, w - d, r);
        g.FillRect(x + r, y + h - r, w - d, r);
        g.FillRect(x + r, y + r, w - d, h - d);
        g.FillArc(x, y, d, d, 90, 90);
        g.FillArc(x, y + h - d, d, d, 180, 90);
        g.FillArc(x + w - d, y, d, d, 0, 90);
        g.FillArc(x + w - d, y + h - d, d, d, 270, 90);
    }

    /// <summary>An outline of exactly this size, of lines one pixel wide.</summary>
    public static void DrawRect3(Graphics g, float x, float y, float width, float height)
    {
        float right = x + width - 1, bottom = y + height - 1;
        g.DrawLine(x, y, right, y, 1);
        g.DrawLine(x, bottom, right, bottom, 1);
        g.DrawLine(x, y + 1, x, bottom - 1, 1);
        g.DrawLine(right, y + 1, right, bottom - 1, 1);
    }

    public bool IsTopForm(FormBase formBase) => FormManager.GetInstance().GetTopForm() == formBase;
}
