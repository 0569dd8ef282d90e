namespace form;

// What developers see while they drag a tool's cursor: where it can go, and at which of the view's edges it is.
public partial class TestForm
{
    const int DragShown = 10, DragFades = 20;

    bool ShowsDrag => touch_.DragsCursor && state_ is not (STATE_DESTRUCT or STATE_SALE);

    /// <summary>Arrows around the cursor, in the map's picture; they fade soon after the drag began.</summary>
    /// <param name="frame">Pictures since the drag began.</param>
    public void ShowTouchArrow(Graphics g, ref int frame)
    {
        frame = ShowsDrag ? frame + 1 : 0;
        int alpha = frame == 0 ? 0 : Graph.Easing(255, 0, DragFades, frame - DragShown, 0);
        if (alpha < 1) return;
        var (x, y) = CellOrigin(camera.cursor_address[0], camera.cursor_address[1]);
        int width = CursorWidth * Camera.MAP_SCREEN_TENANT_W;
        g.SetRenderMode(Graphics.OP_ADD, alpha);
        GamePad.debugDrawImage(g, x + width / 2 - 11, y - 50, GamePad.TEX_ARROW_UP);
        GamePad.debugDrawImage(g, x + width / 2 - 10, y + 50, GamePad.TEX_ARROW_DOWN);
        GamePad.debugDrawImage(g, x - 34, y + 4, GamePad.TEX_ARROW_LEFT);
        GamePad.debugDrawImage(g, x + width + 10, y + 4, GamePad.TEX_ARROW_RIGHT);
        g.SetRenderMode();
    }

    /// <summary>Bars at the edges that the touch is near to. They pulse as long as it lasts.</summary>
    public void ShowTouchEdges(Graphics g, int frame)
    {
        const int near = 24, thickness = 12;
        int alpha = frame <= DragShown ? 0 : Graph.Easing(255, 0, DragFades, frame % (DragShown + DragFades) - DragShown, 0);
        if (alpha < 1) return;
        int width = view_.GetGameWidth(), height = view_.GetGameHeight();
        g.SetRenderMode(Graphics.OP_ADD, alpha);
        if (touch_.touchYNow < VIEW_Y + near) GamePad.debugDrawScaledImage(g, 0, VIEW_Y, width, thickness, GamePad.TEX_BAR_UP);
        if (touch_.touchXNow > VIEW_W - near) GamePad.debugDrawScaledImage(g, width - thickness, VIEW_Y, thickness, height, GamePad.TEX_BAR_RIGHT);
        if (touch_.touchYNow > VIEW_H - near) GamePad.debugDrawScaledImage(g, 0, height - VIEW_Y - thickness, width, thickness, GamePad.TEX_BAR_DOWN);
        if (touch_.touchXNow < near) GamePad.debugDrawScaledImage(g, 0, VIEW_Y, thickness, height, GamePad.TEX_BAR_LEFT);
        g.SetRenderMode();
    }
}
