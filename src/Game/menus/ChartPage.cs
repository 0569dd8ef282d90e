namespace form;

/// <summary>A year of profits.</summary>
abstract class ChartPage : Page
{
    /// <summary>Beyond the ends of a chart lies the other of the two years.</summary>
    protected void MoveMonth(int direction)
    {
        value1_ += direction;
        if (value1_ is >= 0 and < AppData.MonthsOfYear) return;
        value1_ = (value1_ + AppData.MonthsOfYear) % AppData.MonthsOfYear;
        select_ = 1 - select_;
    }

    /// <summary>Twelve bars over the names of the months; losses have a colour of their own. Pointing at one chooses the month, <see cref="Page.value1_"/>.</summary>
    protected void DrawYearChart(Graphics g, int[] values, int left, int top)
    {
        const int step = 16, barWidth = 9;
        int line = Graphics.GetColorOfRGB(142, 204, 206), height = apdat_.resCom2_.img[Pictures.Common2.ChartBar]?.Height ?? 0, largest = values.Max(Math.Abs);
        g.DrawRect(left, top, 193, 103, line);
        g.FillRect(left, top + 82, 194, 1, line);
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.ChartMonths], left + 1, top + 83);
        g.FillRect(left + 1, top + 1, 192, 81, Graphics.GetColorOfRGB(241, 241, 241));
        int lastX = 0, lastY = 0;
        for (int month = 0; month < values.Length; month++)
        {
            int x = left + 4 + step * month, length = largest == 0 ? 0 : GameUtil.RateConvert(Math.Abs(values[month]), 0, largest, 0, height, true);
            int y = top + 2 + height - length;
            g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.ChartBar], x, y, values[month] < 0 ? barWidth : 0, 0, barWidth, length);
            if (month > 0) g.DrawLine(lastX, lastY, x + 4, y, 1, Graphics.GetColorOfRGB(167, 205, 255));
            (lastX, lastY) = (x + 4, y);
            g.FillRect(x + 3, y - 1, 3, 3, Graphics.GetColorOfRGB(34, 93, 170));
            GameView.AddTouch(g, GameView.ID_NO, x, top + 2, step, height, Tv(GameView.VALUE_VALUE1, month));
        }
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.HandDown], left + 6 + step * value1_, top - 7 + 7 * (frame_ % 12) / 12);
    }

    /// <summary>What stands over and under a year's chart.</summary>
    protected static void DrawAmount(Graphics g, string name, string amount, int y, int nameColor, int color)
    {
        const int left = 81, right = 220, gap = 4;
        TextLayout.Draw(g, name, left, y, right - g.StringWidth(amount) - gap - left, 12, nameColor, 0);
        g.DrawString(amount, right, y, TopRight, color);
    }

    /// <summary>The arrows lead from one year to the other.</summary>
    public override bool OnTouchEvent(TouchEvent e)
    {
        if (e.component.id != GameView.ID_DLGPAGE) return true;
        if (e.type == TouchEvent.TYPE_DOWN)
        {
            select_ = select_ == 0 ? 1 : 0;
            SlideAway(e.component);
        }
        return false;
    }
}
