namespace ruvod.vavoz.surface;

// Drags: in grid steps, over cells, or by plain distance; and the scroll background.
public partial class SurfaceBase
{
    void AddDrag(TouchComponent component, TouchPoint start, int x, int y)
    {
        if (component.option is { } option)
        {
            if ((option.dragGridW > 0 || option.dragGridH > 0) && AddGridDrag(component, option, start, x, y)) return;
            if (option.dragCell != null)
            {
                AddCellDrag(component, option.dragCell, x, y);
                return;
            }
        }
        var drag = Add(TouchEvent.TYPE_DRAG, component);
        (drag.dx, drag.dy) = ((int)(x - start.x), (int)(y - start.y));
    }

    /// <summary>True when the pointer has made a whole step.</summary>
    bool AddGridDrag(TouchComponent component, TouchOption option, TouchPoint start, int x, int y)
    {
        SetDragLimits(component, option, start);
        if (option.dragLeft > x) x = (int)option.dragLeft;
        if (option.dragRight < x) x = (int)option.dragRight;
        if (option.dragTop > y) y = (int)option.dragTop;
        if (option.dragBottom < y) y = (int)option.dragBottom;
        int columns = option.dragGridW > 0 ? (int)((x - start.dragBaseX) / option.dragGridW) : 0;
        int rows = option.dragGridH > 0 ? (int)((y - start.dragBaseY) / option.dragGridH) : 0;
        if (columns == 0 && rows == 0) return false;
        start.dragBaseX += option.dragGridW * columns;
        start.dragBaseY += option.dragGridH * rows;
        var drag = Add(TouchEvent.TYPE_GRID_DRAG, component);
        (drag.dx, drag.dy) = (columns, rows);
        return true;
    }

    /// <summary>A list ends where its first or last item is reached: the limits follow from what it shows now.</summary>
    static void SetDragLimits(TouchComponent component, TouchOption option, TouchPoint start)
    {
        if (!float.IsNaN(option.dragTop) || !float.IsNaN(option.dragLeft) || component.value is 0 or -1) return;
        if (option.args is not [int items, int visible, ..]) return;
        int first = GetFormValue(component, TouchValues.GetKind(component.value & int.MaxValue)), rest = items - first - visible;
        if (option.dragGridH > 0)
        {
            option.dragTop = (int)(start.dragBaseY - option.dragGridH * first - 1);
            option.dragBottom = (int)(start.dragBaseY + option.dragGridH * rest + 1);
        }
        else
        {
            option.dragLeft = (int)(start.dragBaseX - option.dragGridW * first - 1);
            option.dragRight = (int)(start.dragBaseX + option.dragGridW * rest + 1);
        }
    }

    void AddCellDrag(TouchComponent component, int[] cells, int x, int y)
    {
        var drag = Add(TouchEvent.TYPE_CELL_DRAG, component);
        drag.dx = Cell(x - cells[0], cells[2], cells[4], cells);
        drag.dy = Cell(y - cells[1], cells[3], cells[5], cells);
    }

    /// <summary>The cell at a distance from the first one's edge. A gap belongs to the cell before it.</summary>
    static int Cell(int distance, int length, int count, int[] cells)
    {
        int cell = count > 1 ? (int)(distance / ((float)length / count)) : 0;
        if (cells is [_, _, _, _, _, _, int gap, int gapLength, ..])
        {
            if (cell >= gap + gapLength) cell -= gapLength - 1;
            else if (cell > gap) cell = gap;
        }
        return Math.Max(0, Math.Min(cell, count - 1));
    }

    static FormBase? TopForm => FormManagerBase.instance_?.GetTopForm();

    /// <summary>What the component of the form says, or else the form.</summary>
    static int GetFormValue(TouchComponent area, int kind) =>
        area.component?.DoGetTouchValue(kind, 0) is { Active: true } own ? own : TopForm?.DoGetTouchValue(kind, 0) ?? 0;

    static void SetFormValue(TouchComponent area, int kind, int value)
    {
        if (area.component?.DoSetTouchValue(kind, value) != true) TopForm?.DoSetTouchValue(kind, value);
    }

    /// <summary>A tap beside the scroll bar: the list goes there, and the bar takes the touch.</summary>
    protected void OnScrollBg(TouchEvent e)
    {
        if (e.type != TouchEvent.TYPE_DOWN || e.component.option?.args is not [int itemsInRow, int horizontal, ..]) return;
        if (GetScrollBarComponent() is not { option.args: [int rows, int visible, int selectionKind, ..] } bar || rows <= visible) return;

        var area = e.component;
        int distance = horizontal != 0 ? e.x - area.x : e.y - area.y, length = horizontal != 0 ? area.width : area.height;
        int top = Math.Clamp(distance * rows / length - visible / 2, 0, rows - visible);

        if (selectionKind != -1)
        {
            int kind = TouchValues.GetKind(selectionKind), selected = GetFormValue(bar, kind);
            if (selected < top * itemsInRow || selected >= (top + visible) * itemsInRow)
            {
                int last = rows * itemsInRow - 1;
                SetFormValue(bar, kind, Math.Min(selected % itemsInRow + Math.Min(top * itemsInRow, last), last));
            }
        }
        SetFormValue(bar, TouchValues.GetKind(bar.value), top);
        TouchDown(bar.id);
    }
}
