namespace game_lumo;

// One step of the camera, by its mode.
public partial class Camera
{
    const int TIME_AUTOFOCUS = 12, RunSpeed = 12;

    /// <summary>How far the cursor stands below the middle of the view, and how near to its edge a dragged cursor scrolls.</summary>
    const int CursorBelowMiddle = 14, ScrollEdge = 24, UpperEdge = 46;

    /// <summary>Steps that a drag must stay at the edge: a click there leaves the view where it is.</summary>
    const int EdgePause = 8;
    int atEdge_;

    /// <summary>Pixels a step, straight and slantwise: a key that is held longer moves the cursor faster.</summary>
    (int Straight, int Diagonal) CursorSpeed => cursorPressCnt_ switch { < 4 => (3, 3), <= 20 => (6, 5), _ => (12, 9) };

    /// <param name="dragged">Where a finger holds a tool's cursor in the view.</param>
    public void Update_move((int X, int Y)? dragged = null)
    {
        switch (camera_mode)
        {
            case CAMERA_MODE_SCOPE_FOLLOW:
                Update_scope();
                break;
            case CAMERA_MODE_AUTO_FOCUS:
                Update_autoFocus();
                if (++cnt_autoFocus >= TIME_AUTOFOCUS) (camera_mode, cnt_autoFocus) = (CAMERA_MODE_TENANTCUSTOMER, 0);
                break;
            case CAMERA_MODE_AUTO_FOCUS2:
                if (Update_autoFocus2()) camera_mode = scope_obj != null ? CAMERA_MODE_SCOPE_FOLLOW : CAMERA_MODE_NORMAL;
                break;
            case CAMERA_MODE_TENANTCUSTOMER:
                Update_normal(dragged);
                break;
        }
        if (!firstInit) return;
        firstInit = false;
        pos.Set(VIEW_CENTER - Width / 2, -100, 0);
        cursor_pos.Set(0, -100, 0);
        FindCell();
    }

    void BeginStep() => old_cursorPos.Set(cursor_pos);

    void FindCell() => Map.GetInstance().GetAddressFromScreen(cursor_pos.x, cursor_pos.y, cursor_address);

    /// <summary>Finds the cell under the cursor, and hides a cursor that rests.</summary>
    void EndStep()
    {
        FindCell();
        markedAgo_++;
        if (cursor_pos.x != old_cursorPos.x || cursor_pos.y != old_cursorPos.y) notDisp_cnt = NOTDISP_MAX;
        if (notDisp_cnt > 0) notDisp_cnt--;
    }

    void Update_normal((int X, int Y)? dragged)
    {
        if (scale_ != oldScale_) centerMoveCursorFlag_ = true;
        oldScale_ = scale_;
        BeginStep();
        var (x, y) = GetKeyDirection();
        bool scrolls = (x, y) == (0, 0) && dragged != null;
        if (scrolls) (x, y) = GetEdgeDirection(dragged!.Value);
        atEdge_ = scrolls && (x, y) != (0, 0) ? atEdge_ + 1 : 0;
        if (atEdge_ is > 0 and <= EdgePause) (x, y) = (0, 0);
        v.Set(0, 0, 0);
        if ((x, y) == (0, 0)) cursorPressCnt_ = 0;
        else
        {
            var (straight, diagonal) = CursorSpeed;
            int speed = x != 0 && y != 0 ? diagonal : straight;
            v.Set(x * speed, y * speed, 0);
            cursorPressCnt_++;
            cursor_pos.Add(v);
            if (scrolls) pos.Add(v);
            else FollowCursor();
        }
        SetCameraRect();
        EndStep();
    }

    /// <summary>Up beats down, right beats left.</summary>
    static (int X, int Y) GetKeyDirection()
    {
        var canvas = Canvas.GetInstance();
        return (canvas.CheckKeyState(Canvas.KEY_RIGHT) ? 1 : canvas.CheckKeyState(Canvas.KEY_LEFT) ? -1 : 0,
            canvas.CheckKeyState(Canvas.KEY_UP) ? 1 : canvas.CheckKeyState(Canvas.KEY_DOWN) ? -1 : 0);
    }

    /// <summary>A building that is dragged to the edge of the view takes the view along.</summary>
    static (int X, int Y) GetEdgeDirection((int X, int Y) at) =>
        (at.X > VIEW_W - ScrollEdge ? 1 : at.X < ScrollEdge ? -1 : 0, at.Y < UpperEdge ? 1 : at.Y > VIEW_H - ScrollEdge ? -1 : 0);

    /// <summary>Keys move the cursor in the middle of the view, as far as the limits allow.</summary>
    void FollowCursor()
    {
        SetCameraRect();
        if (centerMoveCursorFlag_) CenterCursor(Width, Height);
        centerMoveCursorFlag_ = false;
        LookAtCursor();
    }

    /// <summary>Puts the cursor into the middle of what a view of this size shows.</summary>
    public void CenterCursor(int width, int height) =>
        cursor_pos.Set(pos.x + width / 2 - VIEW_CENTER, pos.y - height / 2 + VIEW_CENTER - CursorBelowMiddle, 0);

    /// <summary>In a window of another size the middle of the map is still its middle, and the cursor stays at its place.</summary>
    public void FitView((int Width, int Height) size)
    {
        if (size == (VIEW_W, VIEW_H)) return;
        var (x, y) = (cursor_pos.x, cursor_pos.y);
        CenterCursor(Width, Height);
        (VIEW_W, VIEW_H) = size;
        LookAtCursor();
        cursor_pos.Set(x, y, 0);
    }

    /// <summary>Moves the view until the cursor stands in its middle, as far as the limits allow.</summary>
    public void LookAtCursor()
    {
        int shift = ((int)(scale_ / 100f * Width) - 2 * VIEW_CENTER) / 2;
        pos.x = Math.Max((int)(cursor_pos.x + VIEW_W / 2 - Width / 2), limit_left - LeftMargin);
        pos.y = Math.Min((int)(cursor_pos.y - VIEW_CENTER + Height / 2 + CursorBelowMiddle), limit_top + TopMargin);
        pos.x = Math.Min((int)pos.x + Width - shift, limit_right + KeysRightMargin) - Width;
        pos.y = Math.Max((int)pos.y - Height, Floor - BottomMargin) + Height;
    }

    /// <summary>A line appears above the lower bar: the ground floor, if it was seen there, moves up from under it.</summary>
    /// <param name="bar">Height of what covered the map before, in units of the view.</param>
    public static void MakeRoom(int bar, int line)
    {
        int ground = DEPART_SCREEN_BOTTOM + Map.OFF_GFLOOR * Map.FloorHeight, end = (int)pos.y + VIEW_CENTER - VIEW_Y - Height;
        int hidden = end + (bar + line) * 100 / scale_ - ground;
        if (hidden > 0 && end + bar * 100 / scale_ < ground + Map.FloorHeight) pos.y -= hidden;
    }

    /// <summary>Follows a person.</summary>
    void Update_scope()
    {
        BeginStep();
        if (scope_obj == null) return;
        pos.x = scope_obj.screen_pos.x + VIEW_CENTER - Width / 2;
        pos.y = scope_obj.screen_pos.y + Height / 2 - 90;
        SetCameraRect();
        FindCell();
        if (GetKeyDirection() != (0, 0)) notDisp_cnt = NOTDISP_MAX;
        if (notDisp_cnt > 0) notDisp_cnt--;
    }

    /// <summary>Flies to a place of the map and slows down towards it.</summary>
    public void SetAutoFocusMode(Vector3D goal)
    {
        float x = goal.x - cursor_pos.x, y = goal.y - cursor_pos.y;
        v.Set(GameUtil.SetVStop(x, TIME_AUTOFOCUS), GameUtil.SetVStop(y, TIME_AUTOFOCUS), 0);
        a.Set(GameUtil.SetAStop(x, TIME_AUTOFOCUS), GameUtil.SetAStop(y, TIME_AUTOFOCUS), 0);
        (camera_mode, cnt_autoFocus) = (CAMERA_MODE_AUTO_FOCUS, 0);
    }

    void Update_autoFocus()
    {
        BeginStep();
        v.Add(a);
        cursor_pos.Add(v);
        pos.Set(cursor_pos.x - Width / 2 + VIEW_CENTER, cursor_pos.y - VIEW_CENTER + Height / 2 + CursorBelowMiddle, 0);
        AdjustCameraPad();
        EndStep();
    }

    public void SetScopeMode(int h_id) => (camera_mode, scope_obj) = (CAMERA_MODE_SCOPE_FOLLOW, HumanManager.GetInstance().human_k[h_id]);

    public bool FollowsSomebody => camera_mode == CAMERA_MODE_SCOPE_FOLLOW && scope_obj != null;
    public void StopFollowing() => (camera_mode, scope_obj) = (CAMERA_MODE_TENANTCUSTOMER, null);

    /// <summary>The cursor runs to a person. True when it is there.</summary>
    bool Update_autoFocus2()
    {
        if (scope_obj == null) return true;
        BeginStep();
        var goal = scope_obj.screen_pos;
        float x = Math.Abs(goal.x - cursor_pos.x), y = Math.Abs(goal.y - cursor_pos.y);
        v.Set(GameUtil.RateChA(x, y, RunSpeed), GameUtil.RateChB(x, y, RunSpeed), 0);
        cursor_pos.x = Approach(cursor_pos.x, goal.x, v.x);
        cursor_pos.y = Approach(cursor_pos.y, goal.y, v.y);
        pos.Set(cursor_pos);
        SetCameraRect();
        EndStep();
        return cursor_pos.x == goal.x && cursor_pos.y == goal.y;
    }

    static float Approach(float from, float to, float step) => Math.Abs(to - from) <= step ? to : from + Math.Sign(to - from) * step;
}
