namespace main;

// Drawing kit: labels to be touched, a meter, and tests of rectangles.
public partial class AppData
{
    static readonly int SelectedLabel = Graphics.GetColorOfRGB(205, 235, 111),
        MeterGround = Graphics.GetColorOfRGB(64, 64, 64), MeterBar = Graphics.GetColorOfRGB(32, 32, 32), MeterFill = Graphics.GetColorOfRGB(64, 255, 128);

    readonly int[] drawCommand_tmp = new int[4], getEvenlyDivisionArea_tmp_ = new int[2];

    /// <summary>Inside; the edges are not.</summary>
    public static bool ColRect(int x, int y, int left, int top, int right, int bottom) => left < x && x < right && top < y && y < bottom;

    /// <summary>Whether two rectangles meet; touching edges count.</summary>
    public static bool ColRect(int left1, int top1, int right1, int bottom1, int left2, int top2, int right2, int bottom2) =>
        right1 >= left2 && bottom1 >= top2 && left1 <= right2 && top1 <= bottom2;

    public static bool ColRect(float left1, float top1, float right1, float bottom1, float left2, float top2, float right2, float bottom2) =>
        right1 >= left2 && bottom1 >= top2 && left1 <= right2 && top1 <= bottom2;

    /// <summary>A zone may reach over midnight.</summary>
    public static bool CheckTimeZone(int time, int start, int end) =>
        start <= end ? start <= time && time < end : time >= start || time < end;

    /// <summary>A row of thin bars that fill up one after the other.</summary>
    public void DrawMeter(Graphics g, int x, int y, int value, int max, int scaleNum, bool reverse, int anchor, int height = 12)
    {
        int width = 2 * scaleNum + 3;
        if ((anchor & Graphics.ANCHOR_RIGHT) != 0) x -= width;
        else if ((anchor & Graphics.ANCHOR_CENTER) != 0) x -= width / 2;
        g.SetColor(Graphics.BLACK);
        g.FillRect(x, y, width, height - 4);
        bool ground = height >= 9;
        if (ground)
        {
            g.SetColor(MeterGround);
            g.FillRect(x + 1, y + 1, width - 2, height - 6);
        }
        int top = ground ? y + 2 : y + 1, barHeight = ground ? height - 8 : height - 6, per = max / scaleNum;
        for (int i = 0; i < scaleNum; i++)
        {
            int barX = x + 2 + 2 * (reverse ? scaleNum - 1 - i : i);
            g.SetColor(MeterBar);
            g.FillRect(barX, top, 1, barHeight);
            int fill = Math.Min((value - i * per) * barHeight / per, barHeight);
            if (fill < 1) continue;
            g.SetColor(MeterFill);
            g.FillRect(barX, top + barHeight - fill, 1, fill);
        }
    }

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

    /// <summary>The same with a highlight of a fixed width, in the context's colour.</summary>
    public int[] DrawCommand(Graphics g, string str, int x, int y, int w, int anchor, bool active, bool cursor, FormBase? form, int frame)
    {
        var (px, py, _, height) = Place(g, str, x, y, anchor);
        if (active) g.FillRect(x - w / 2, py - 1, w, height + 2, SelectedLabel);
        g.DrawString(str, px, py);
        return Area(x - w / 2, py - 1, w, height + 2);
    }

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
