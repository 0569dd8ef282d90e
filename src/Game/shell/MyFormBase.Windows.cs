namespace form;

// The standard window, the size of letters, and touch areas that are collected while drawing.
public partial class MyFormBase
{
    /// <summary>Pages are laid out in a square, which stands in the middle of the view.</summary>
    public const int PageSize = 240;

    public const int TITLE_HEIGHT = 16;
    public const int WNDFLAG_LEFT_ARW = 1, WNDFLAG_RIGHT_ARW = 2, WNDFLAG_BOX = 4;

    /// <summary>Where a window's edges stand in what <see cref="DrawWindow(Graphics, int, int, string, int, int, int, int, int)"/> returns.</summary>
    public const int
        WNDRET_TOP = 0, WNDRET_RIGHT = 1, WNDRET_BOTTOM = 2, WNDRET_LEFT = 3, WNDRET_WIDTH = 4, WNDRET_HEIGHT = 5,
        WNDRET_BOX_TOP = 6, WNDRET_BOX_RIGHT = 7, WNDRET_BOX_BOTTOM = 8, WNDRET_BOX_LEFT = 9, WNDRET_BOX_WIDTH = 10, WNDRET_BOX_HEIGHT = 11,
        WNDRET_BOX_END = 12;

    static int fontSize_;

    readonly int[] drawWindow_tmp = new int[WNDRET_BOX_END];

    public readonly List<sTouchPoint> touchList_ = [];

    public void ResetTouchList() => touchList_.Clear();
    public void AddTouchList(int id, int x, int y, int w, int h, int val, TouchOption? opt) => touchList_.Add(new(id, x, y, w, h, val, opt));

    /// <summary>Gives the areas to the view. A command's is the whole view.</summary>
    public void AttachTouchList(Graphics g)
    {
        foreach (var (id, x, y, w, h, val, opt) in touchList_)
        {
            if (id == GameView.ID_DLGCMD) GameView.AddTouch(id);
            else GameView.AddTouch(g, id, x, y, w, h, val, opt);
        }
    }

    /// <summary>Sets the size of letters until <see cref="BackFontSize"/>; one level deep.</summary>
    public static void PushFontSize(Graphics g, int size)
    {
        var font = g.GetFont(null);
        fontSize_ = font.GetSize();
        font.SetSize(size, true);
        g.SetFont(font);
    }

    public static void BackFontSize(Graphics g)
    {
        var font = g.GetFont(null);
        font.SetSize(fontSize_, true);
        g.SetFont(font);
    }

    public int[] DrawWindow(Graphics g, int width, int height, string title, int sideSpace, int topSpace, int bottomSpace, int flag) =>
        DrawWindow(g, width, height, title, sideSpace, topSpace, bottomSpace, -1, flag);

    /// <summary>The standard window, around the middle of the game's layout, with the box in it that the spaces leave.</summary>
    /// <returns>The window's edges, below the title; the next call overwrites them.</returns>
    public int[] DrawWindow(Graphics g, int width, int height, string title, int sideSpace, int topSpace, int bottomSpace, int barArwSpace, int flag)
    {
        apdat_.DrawWindow(g, width, height, 0, title);
        int top = PageSize / 2 + TITLE_HEIGHT - height / 2, left = PageSize / 2 - width / 2, right = left + width, bottom = top + height - TITLE_HEIGHT;
        int boxTop = top + topSpace, boxLeft = left + sideSpace, boxRight = right - sideSpace, boxBottom = bottom - bottomSpace;
        int[] edges = drawWindow_tmp;
        (edges[WNDRET_TOP], edges[WNDRET_RIGHT], edges[WNDRET_BOTTOM], edges[WNDRET_LEFT]) = (top, right, bottom, left);
        (edges[WNDRET_WIDTH], edges[WNDRET_HEIGHT]) = (right - left + 1, bottom - top + 1);
        (edges[WNDRET_BOX_TOP], edges[WNDRET_BOX_RIGHT], edges[WNDRET_BOX_BOTTOM], edges[WNDRET_BOX_LEFT]) = (boxTop, boxRight, boxBottom, boxLeft);
        (edges[WNDRET_BOX_WIDTH], edges[WNDRET_BOX_HEIGHT]) = (boxRight - boxLeft + 1, boxBottom - boxTop + 1);
        if (Check(flag, WNDFLAG_BOX)) apdat_.DrawBox(g, boxLeft, boxTop, boxRight, boxBottom);
        return edges;
    }

    public static int GetBoxHeaderY(int boxTop) => boxTop - 16;
    public static int GetBoxFooterY(int boxBottom) => boxBottom + 4;

    /// <summary>An arrow beside a title: a touch of it presses its key.</summary>
    protected void DrawArrow(Graphics g, int x, int y, int frame, int key)
    {
        apdat_.resCom2_.DrawSeb(g, x, y, AppData.RESCOM2_SEB_ARROW, frame);
        GameView.AddTouch(g, GameView.ID_DLGPAGE, x, y, apdat_.resCom2_.seb[AppData.RESCOM2_SEB_ARROW]!, frame, key);
    }
}
