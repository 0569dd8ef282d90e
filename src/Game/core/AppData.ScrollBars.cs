/*
 * Draws scroll bars for lists and for pages, and registers the touch areas that work them. Both
 * drawing paths first ask GetThumb for the line count and thumb length, then paint the track, and
 * go on only when at least one pixel of thumb is left. The list path hands the rest to
 * SubForm.DrawScroll, while the page path registers its touch areas with GameView itself. The
 * first line shown affects the outcome only through that length test, since both callers discard
 * the position.
 */
namespace main;

// Drawing kit: scroll bars. They take the first line shown, the last line there is, and how many lines are shown at once.
public partial class AppData
{
    static readonly int ScrollTrack = Graphics.GetColorOfRGB(52, 109, 163);

    /// <summary>A thumb shorter than one pixel isn't there.</summary>
    static (int Lines, int Position, int Length) GetThumb(int track, int value, int maximum, int largeChange)
    {
        // The maximum is the index of the last line, so the count is one more. A short list counts
        // as one full page: maximum 3 with 8 lines shown gives 8. The outer floor of 1 keeps an
        // empty list (maximum -1, nothing shown) from dividing by zero.
        int lines = Math.Max(Math.Max(maximum, largeChange - 1) + 1, 1), position = track * value / lines;
        // The cap keeps the thumb inside the track. With track 100, value 5, maximum 19 and 10
        // lines shown, there are 20 lines, the position is 25 and the length is 50; value 15 moves
        // the position to 75 and cuts the length to 25.
        return (lines, position, Math.Min(track * largeChange / lines, track - position));
    }

    /// <summary>Scrolls a list and moves its selection along.</summary>
    public void DrawVerticalScroll2(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) =>
        DrawListScroll(g, x, y, w, h, value, maximum, largeChange, GameView.VALUE_SELECT);

    /// <summary>
    /// Static, so the selection action has to come in as an argument; the track stays visible even
    /// when there is no thumb to work.
    /// </summary>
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

    /// <summary>
    /// The bar width narrows only the first touch area; the background area registered after it
    /// stays 4 wide for both variants.
    /// </summary>
    static void DrawPageScroll(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange, int barWidth)
    {
        var (lines, _, length) = GetThumb(h, value, maximum, largeChange);
        DrawTrack(g, x, y, w, h);
        if (length < 1) return;
        int height = h - 2 + largeChange;
        // The line count and page size travel with the touch, together with the same action value
        // that the area itself is registered under.
        GameView.AddTouch(g, GameView.ID_VSCROLLBAR, x + 1, y + 1, barWidth, height, GameView.VALUE_PAGE,
            TouchOption.Create([lines, largeChange, GameView.VALUE_PAGE]));
        GameView.AddTouch(g, GameView.ID_SCROLLBG, x + 1, y + 1, 4, height);
    }

    /// <summary>
    /// Leaves one pixel free at the top and at the bottom: a height of 100 fills 98 rows from y +
    /// 1. The colour stays set on g afterwards, so whatever is drawn next must set its own.
    /// </summary>
    static void DrawTrack(Graphics g, int x, int y, int w, int h)
    {
        g.SetColor(ScrollTrack);
        g.FillRect(x, y + 1, w, h - 2);
    }
}
