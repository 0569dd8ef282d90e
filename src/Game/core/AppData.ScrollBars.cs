namespace main;

// Drawing kit: scroll bars. They take the first line shown, the last line there is, and how many lines are shown at once.
public partial class AppData
{
    static readonly int ScrollLine = Graphics.GetColorOfRGB(78, 85, 205), ScrollThumb = Graphics.GetColorOfRGB(53, 23, 216),
        ScrollTrack = Graphics.GetColorOfRGB(52, 109, 163);

    /// <summary>A thumb shorter than one pixel isn't there.</summary>
    static (int Lines, int Position, int Length) GetThumb(int track, int value, int maximum, int largeChange)
    {
        int lines = Math.Max(Math.Max(maximum, largeChange - 1) + 1, 1), position = track * value / lines;
        return (lines, position, Math.Min(track * largeChange / lines, track - position));
    }

    public void DrawVerticalScroll(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange)
    {
        var (_, position, length) = GetThumb(h, value, maximum, largeChange);
        g.SetColor(ScrollLine);
        g.FillRect(x + 1, y, 1, h - 2);
        g.SetColor(ScrollThumb);
        g.FillRect(x, y, w, 1);
        g.FillRect(x, y + h - 3, w, 1);
        DrawThumb(g, x, y + position, w, length);
    }

    public void DrawHorizontallScroll(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange)
    {
        var (_, position, length) = GetThumb(w, value, maximum, largeChange);
        g.SetColor(ScrollLine);
        g.FillRect(x, y + 1, w - 2, 1);
        g.SetColor(ScrollThumb);
        g.FillRect(x, y, 1, h);
        g.FillRect(x + w - 3, y, 1, h);
        DrawThumb(g, x + position, y, length, h);
    }

    static void DrawThumb(Graphics g, int x, int y, int w, int h)
    {
        if (w < 1 || h < 1) return;
        g.FillRect(x, y, w, h);
        g.SetColor(ScrollLine);
        g.FillRect(x, y, 1, 1);
        g.FillRect(x + w - 1, y, 1, 1);
        g.FillRect(x, y + h - 1, 1, 1);
        g.FillRect(x + w - 1, y + h - 1, 1, 1);
    }

    /// <summary>Scrolls a list and moves its selection along.</summary>
    public void DrawVerticalScroll2(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) =>
        DrawListScroll(g, x, y, w, h, value, maximum, largeChange, GameView.VALUE_SELECT);

    public void DrawVerticalScroll3(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) =>
        DrawListScroll(g, x, y, w, h, value, maximum, largeChange, GameView.VALUE_SELECT2);

    static void DrawListScroll(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange, int selection)
    {
        var (lines, _, length) = GetThumb(h, value, maximum, largeChange);
        DrawTrack(g, x, y, w, h);
        if (length > 0) SubForm.DrawScroll(g, x - 3, y, w, h, lines, largeChange, largeChange, selection);
    }

    /// <summary>Turns pages.</summary>
    public void DrawVerticalScrollPage(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) =>
        DrawPageScroll(g, x, y, w, h, value, maximum, largeChange, barWidth: 4);

    public void DrawVerticalScrollPage2(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) =>
        DrawPageScroll(g, x, y, w, h, value, maximum, largeChange, barWidth: 2);

    static void DrawPageScroll(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange, int barWidth)
    {
        var (lines, _, length) = GetThumb(h, value, maximum, largeChange);
        DrawTrack(g, x, y, w, h);
        if (length < 1) return;
        int height = h - 2 + largeChange;
        GameView.AddTouch(g, GameView.ID_VSCROLLBAR, x + 1, y + 1, barWidth, height, GameView.VALUE_PAGE,
            TouchOption.Create([lines, largeChange, GameView.VALUE_PAGE]));
        GameView.AddTouch(g, GameView.ID_SCROLLBG, x + 1, y + 1, 4, height);
    }

    static void DrawTrack(Graphics g, int x, int y, int w, int h)
    {
        g.SetColor(ScrollTrack);
        g.FillRect(x, y + 1, w, h - 2);
    }
}
