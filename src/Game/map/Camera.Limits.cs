namespace game_lumo;

// How far the view may leave the store. A finger may drag it further; let go, it glides on and is pulled back.
public partial class Camera
{
    /// <summary>How far the view may show what lies around the store, in pixels of the map. Keys may lead it further to the right.</summary>
    const int LeftMargin = 40, TopMargin = 200, RightMargin = 312, BottomMargin = 30, KeysRightMargin = 410;

    const float Braking = 0.82f, Gliding = 0.86f, SlowestReturn = 3;
    const int GlideEnds = 2;

    /// <summary>The lowest that the view shows, below the store.</summary>
    static int Floor => limit_bottom - CURSOR_MOVE_Y_DOWN;

    /// <summary>After the store has grown, and at the start of a game.</summary>
    public void SetCameraLimitData()
    {
        var open = Map.OpenArea;
        limit_pos_lt.Set(Column(open.Left), Row(open.Top + 1), 0);
        limit_pos_rb.Set(Column(open.Right + 1), Row(open.Bottom), 0);
        limit_left = limit_left_camera = (int)limit_pos_lt.x;
        limit_top = (int)limit_pos_lt.y;
        limit_right = limit_right_camera = (int)limit_pos_rb.x;
        limit_bottom = (int)limit_pos_rb.y;

        static int Column(int column) => DEPART_SCREEN_LEFT + column * MAP_SCREEN_TENANT_W;
        static int Row(int row) => DEPART_SCREEN_BOTTOM + row * Map.FloorHeight;
    }

    /// <summary>Keeps view and cursor within their limits.</summary>
    public void SetCameraRect()
    {
        if (resizeNow) PullBack();
        if (touchNow) Keep(210, 350, 512, 180);
        else KeepTight();
        if (staysNear || tenantAllNow > 0) KeepTight();
        if (tenantAllNow > 0) tenantAllNow--;
        if (touchNow) dragSlideNow = false;
        else if (dragSlideNow && !resizeNow) Glide();
        cursor_pos.x = Math.Clamp(cursor_pos.x, limit_left_camera - CURSOR_MOVE_X, limit_right_camera + CURSOR_MOVE_X + 22);
        cursor_pos.y = Math.Clamp(cursor_pos.y, Floor + 122, limit_top + CURSOR_MOVE_Y_UP - 22);
    }

    static void KeepTight() => Keep(LeftMargin, TopMargin, RightMargin, BottomMargin);

    /// <summary>The view shows more than what lies between the limits: nothing is left to drag, and the store stands in the middle.</summary>
    static bool IsWide => Width > limit_right + RightMargin - (limit_left - LeftMargin);

    static bool IsHigh => Height > limit_top + TopMargin - (Floor - BottomMargin);

    /// <summary>In whole pixels. When the view is higher than the limits, the lower one wins.</summary>
    static void Keep(int left, int top, int right, int bottom)
    {
        pos.x = Math.Max((int)pos.x, limit_left - left);
        pos.y = Math.Min((int)pos.y, limit_top + top);
        pos.x = IsWide ? (limit_left + limit_right - Width) / 2 + VIEW_CENTER : Math.Min((int)pos.x + Width, limit_right + right) - Width;
        pos.y = Math.Max((int)pos.y - Height, Floor - bottom) + Height;
    }

    /// <summary>How far the view lies beyond each of the tight limits; above 0 it is outside. A view larger than them can't be inside, and stays.</summary>
    static (float Left, float Top, float Right, float Bottom) Beyond
    {
        get
        {
            int left = limit_left - LeftMargin, top = limit_top + TopMargin, right = limit_right + RightMargin, bottom = Floor - BottomMargin;
            return (IsWide ? 0 : left - pos.x, IsHigh ? 0 : pos.y - top, IsWide ? 0 : pos.x + Width - right, IsHigh ? 0 : bottom - (pos.y - Height));
        }
    }

    static void PullBack()
    {
        var beyond = Beyond;
        if (beyond.Left > 0) pos.x += modosuXSpeed;
        if (beyond.Top > 0) pos.y -= modosuYSpeed;
        if (beyond.Right > 0) pos.x -= modosuXSpeed;
        if (beyond.Bottom > 0) pos.y += modosuYSpeed;
        modosuXSpeed = Math.Max(modosuXSpeed * Braking, SlowestReturn);
        modosuYSpeed = Math.Max(modosuYSpeed * Braking, SlowestReturn);
        if (Beyond is { Left: <= 0, Top: <= 0, Right: <= 0, Bottom: <= 0 }) touchNow = resizeNow = false;
    }

    static void Glide()
    {
        if ((int)dragSpeedX is >= -GlideEnds and <= GlideEnds) dragSpeedX = 0;
        if ((int)dragSpeedY is >= -GlideEnds and <= GlideEnds) dragSpeedY = 0;
        pos.x -= dragSpeedX * 100 / scale_;
        pos.y += dragSpeedY * 100 / scale_;
        dragSpeedX *= Gliding;
        dragSpeedY *= Gliding;
    }

    /// <summary>The view lies so far outside its limits that it follows a finger more slowly.</summary>
    public static bool IsDraggedOut =>
        !IsWide && (pos.x < limit_left - 160 || pos.x + Width > limit_right + RightMargin)
        || !IsHigh && (pos.y > limit_top + 80 || pos.y - Height < Floor - BottomMargin);

    /// <summary>After a zoom.</summary>
    public static void AdjustCameraPad() =>
        Keep(LeftMargin, TopMargin, Width / 4 - (int)(scale_ / 100f * LeftMargin) + 160, BottomMargin);

    /// <summary>The further the view was dragged away, the faster it returns.</summary>
    public static void SetModosuSpeed2()
    {
        const int steps = 6;
        var beyond = Beyond;
        if (beyond.Left > 0) modosuXSpeed = beyond.Left / steps;
        if (beyond.Right > 0) modosuXSpeed = beyond.Right / steps;
        if (beyond.Top > 0) modosuYSpeed = beyond.Top / steps;
        if (beyond.Bottom > 0) modosuYSpeed = beyond.Bottom / steps;
    }
}
