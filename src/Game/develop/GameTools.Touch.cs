namespace game_lumo;

// Where the last touch was, and how fast pictures come. All in pixels.
public partial class GameTools
{
    const int BoxHeight = 14;

    /// <summary>Pictures of the map since a tool's cursor is dragged.</summary>
    int touchBuildDragFrame_;

    /// <summary>A cross through the last touch.</summary>
    void DrawTouch(Graphics g, GameView view)
    {
        if (!visibleTouchRange_) return;
        int[] at = view.LocalTouchToScreen(view.lastTouchX, view.lastTouchY);
        g.DrawLine(view.x_, at[1], view.x_ + view.width_, at[1], 1, Red);
        g.DrawLine(at[0], view.y_, at[0], view.y_ + view.height_, 1, Red);
    }

    /// <summary>Frames a second, and free memory.</summary>
    static void DrawPace(Graphics g, GameView view, int fps)
    {
        string memory = $"{JRuntime.GetRuntime().FreeMemory()}";
        DrawBox(g, $"{fps}", view.x_, view.y_, BoxHeight);
        DrawBox(g, memory, view.x_ + BoxHeight + 1, view.y_, g.StringWidth(memory) + 2);
    }

    static void DrawBox(Graphics g, string text, int x, int y, int width)
    {
        g.SetRenderMode(Graphics.OP_ADD, 128, 128);
        g.FillRect(x, y, width, BoxHeight, Graphics.BLACK);
        g.SetRenderMode();
        g.DrawString(text, x + 1, y + 1, Graphics.ANCHOR_LEFT, Graphics.WHITE);
    }
}
