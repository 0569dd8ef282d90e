namespace surface;

// When all forms have drawn, the view adds what only a whole list can tell, and paints what lies over everything.
public partial class GameView
{
    const int EdgeRowReach = 10, LowerZoneHeight = 240, UnusedBarShift = 20;

    public override void EndTouchRegist(Graphics g)
    {
        bool marks = false;
        TouchComponent? bar = null, first = null, last = null;
        for (int i = 0; i < GetComponentLength(); i++)
        {
            var component = GetComponent(i);
            marks |= component.Check(TouchOption.FLAG_MARKER);
            if (component.id is ID_VSCROLLBAR or ID_VSCROLLBAR3) bar = component;
            if (component.id != ID_SLIST) continue;
            if (first == null || GetRow(component) < GetRow(first)) first = component;
            if (last == null || GetRow(component) > GetRow(last)) last = component;
        }
        if (first != null) EndList(first, last!, bar);
        if (bar?.option is { args: [int total, int visible, ..] } option && total <= visible) GiveRoomToRows(bar, option);
        if (marks)
            AddTouchComponent(ID_UNMARKER, 0, 0, GetGameWidth(), GetGameHeight(), 0, TouchOption.Create(TouchOption.FLAG_THROUGH));
        DrawMarkerFrames(g);
        if (IApplication.commonFramesUpdate_) loopFrame_ = Next(loopFrame_);
        base.EndTouchRegist(g);
    }

    static int GetRow(TouchComponent component) => (short)component.value;

    /// <summary>The rows at both ends reach further, and a pointer that rests on them or beyond scrolls the list.</summary>
    void EndList(TouchComponent first, TouchComponent last, TouchComponent? bar)
    {
        int top = first.y, bottom = last.y + last.height, left = int.MaxValue, right = int.MinValue;
        bool touchesFirst = false, touchesLast = false;
        for (int i = 0; i < GetComponentLength(); i++)
        {
            var row = GetComponent(i);
            if (row.id != ID_SLIST) continue;
            bool isFirst = row.y == top, isLast = row.y + row.height == bottom;
            if (!isFirst && !isLast) continue;
            if (isFirst)
            {
                row.y -= EdgeRowReach;
                row.height += EdgeRowReach;
                touchesFirst |= CheckTouch(row.id, row.value);
            }
            if (isLast)
            {
                row.height += EdgeRowReach;
                touchesLast |= CheckTouch(row.id, row.value);
            }
            (left, right) = (Math.Min(left, row.x), Math.Max(right, row.x + row.width));
        }
        if (bar == null) return;
        int up = bar.value, down = bar.value | 1;
        if (touchesFirst || CheckTouch(ID_VSCROLLBTN, up)) AddZone(left, 0, right - left, first.y, up, bar);
        if (touchesLast || CheckTouch(ID_VSCROLLBTN, down)) AddZone(left, last.y + last.height, right - left, LowerZoneHeight, down, bar);
    }

    void AddZone(int x, int y, int width, int height, int value, TouchComponent bar) =>
        AddTouchComponent(ID_VSCROLLBTN, x, y, width, height, value, TouchOption.Create((int[]?)bar.option?.args?.Clone()));

    /// <summary>A bar with nothing to scroll makes way for the rows beside it.</summary>
    void GiveRoomToRows(TouchComponent bar, TouchOption option)
    {
        option.flag |= TouchOption.FLAG_MIN_PRIORITY;
        bar.x += UnusedBarShift;
        for (int i = 0; i < GetComponentLength(); i++)
            if (GetComponent(i) is { id: ID_SLIST } row) row.width += UnusedBarShift;
    }
}
