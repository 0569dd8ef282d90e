namespace main;

// Drawing kit: labels to be touched.
public partial class AppData
{
    readonly int[] drawCommand_tmp = new int[4], getEvenlyDivisionArea_tmp_ = new int[2];

    /// <summary>Light, shade and rim of a key.</summary>
    static readonly int[]
        ChosenKey = [Graphics.GetColorOfRGB(255, 240, 160), Graphics.GetColorOfRGB(240, 148, 58), Graphics.GetColorOfRGB(185, 90, 46)],
        OtherKey = [Graphics.WHITE, Graphics.GetColorOfRGB(166, 214, 240), Graphics.GetColorOfRGB(63, 134, 207)];

    /// <summary>What can be pressed stands out of its page: golden if it is chosen, else pale. The rim lies outside the given place.</summary>
    public static void DrawKey(Graphics g, int x, int y, int width, int height, bool chosen)
    {
        int[] colors = chosen ? ChosenKey : OtherKey;
        g.FillRect(x, y, width, height, chosen ? SubForm.SC_WINDOW_SELECT : WindowBody);
        g.FillRect(x, y, width, 1, colors[0]);
        g.FillRect(x, y + height - 1, width, 1, colors[1]);
        g.FillRect(x, y - 1, width, 1, colors[2]);
        g.FillRect(x, y + height, width, 1, colors[2]);
        g.FillRect(x - 1, y, 1, height, colors[2]);
        g.FillRect(x + width, y, 1, height, colors[2]);
    }

    public int[] DrawCommand(Graphics g, string str, int x, int y, int anchor, bool active, int margin, bool cursor, FormBase? form, int frame) =>
        DrawCommand(g, str, x, y, anchor, active, margin, cursor, form, frame, SubForm.SC_WINDOW_BLACK);

    /// <summary>How far a key goes beyond its label, and how far it can be touched.</summary>
    const int KeyRim = 6, Reach = 15;

    /// <summary>A label on a key; without <paramref name="cursor"/> the key is only there while it is active.</summary>
    /// <returns>Where it can be touched: x, y, width, height. The next call overwrites the array.</returns>
    public int[] DrawCommand(Graphics g, string str, int x, int y, int anchor, bool active, int margin, bool cursor, FormBase? form, int frame, int color)
    {
        var (px, py, width, height) = Place(g, str, x, y, anchor);
        if (active || cursor) DrawKey(g, px - margin - KeyRim, py - 1, width + 2 * (margin + KeyRim), height + (MyFormBase.TH() ? 6 : 2), active);
        g.SetColor(color);
        g.DrawString(str, px, py);
        return Area(px - margin - Reach, py - 1 - Reach, width + 2 * (margin + Reach), height + 2 + 2 * Reach);
    }

    /// <summary>The key alone, in the area that <see cref="DrawCommand(Graphics, string, int, int, int, bool, int, bool, FormBase?, int)"/> answers.</summary>
    public static int[] KeyIn(int[] area) => [area[0] + Reach - KeyRim, area[1] + Reach, area[2] - 2 * (Reach - KeyRim), area[3] - 2 * Reach];

    Font? font_;

    (int X, int Y, int Width, int Height) Place(Graphics g, string str, int x, int y, int anchor)
    {
        int width = g.StringWidth(str), height = (font_ = g.GetFont(font_)).GetHeight();
        int[] place = Graphics.GetAnchorPosition(x, y, width, height, anchor);
        return (place[0], place[1], width, height);
    }

    int[] Area(int x, int y, int width, int height)
    {
        (drawCommand_tmp[0], drawCommand_tmp[1], drawCommand_tmp[2], drawCommand_tmp[3]) = (x, y, width, height);
        return drawCommand_tmp;
    }

    /// <summary>Left and right edge of one of several equal cells; the next call overwrites the array.</summary>
    public int[] GetEvenlyDivisionArea(int left, int right, int padding, int index, int max)
    {
        int width = (right - left - padding * (max - 1)) / max;
        getEvenlyDivisionArea_tmp_[0] = left + index * (width + padding);
        getEvenlyDivisionArea_tmp_[1] = getEvenlyDivisionArea_tmp_[0] + width;
        return getEvenlyDivisionArea_tmp_;
    }
}
