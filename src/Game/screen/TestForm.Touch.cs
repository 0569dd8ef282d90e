namespace form;

// Drags scroll the map or carry the cursor of a tool, the wheel and two fingers zoom, a tap picks a person or a place.
public partial class TestForm
{
    /// <summary>Width of the range of a pinch in which the map stays at 100 %.</summary>
    const int PINCH_SACLE_PADDING = 40;

    const int NormalScale = 100, PinchMax = 200 + PINCH_SACLE_PADDING, PinchPauseMs = 150;
    const int DeadZone = 3;

    /// <summary>The current touch drags the cursor of a tool.</summary>
    public static bool touchBuildDrag_;

    /// <summary>The touch began on the cursor: letting go there confirms.</summary>
    public static bool touchReadyBuild_;
    public static bool padTouchNow_;

    /// <summary>The map was dragged from beyond its limits, where it follows a finger more slowly.</summary>
    public static bool screenOut;

    /// <summary>A click has put the cursor somewhere since the tool was chosen, or since a page closed over it.</summary>
    bool cursorPlaced_;

    /// <summary>Width of the cursor in cells.</summary>
    int touchBuildSize_ => state_ == STATE_BUILD ? Model.size_yoko_ : 1;
    public static int touchXNow, touchYNow;

    /// <summary>Who stood where the last touch began.</summary>
    public static Human_K? select;

    readonly int[] touch_address = new int[2];
    int touchBuildX_, buildDownX_, buildDownY_;
    bool touchDragCamera_, dragged_, buildLock_, pinch_now;
    float pinchScaleValue_;
    long lastPinchTime_;

    /// <summary>The update before which the map was dragged last.</summary>
    int lastDrag_;

    public override bool OnTouchEvent(TouchEvent e)
    {
        if (e.component.id != GameView.ID_CAMERA) return true;
        OnTouchCamera(e.type, e);
        return false;
    }

    /// <summary>A touch of the map.</summary>
    public void OnTouchCamera(int type, TouchEvent e)
    {
        int x = (int)Camera.pos.x - Camera.VIEW_CENTER + e.x * 100 / scale_;
        int y = (int)Camera.pos.y + Camera.VIEW_CENTER - (e.y - VIEW_Y) * 100 / scale_ - VIEW_Y;
        (touchXNow, touchYNow) = (e.x, e.y);
        bool byWheel = canvas_.PinchesByWheel;    // its fingers grab nothing
        Camera.touchNow = !byWheel;
        switch (type)
        {
            case TouchEvent.TYPE_DOWN when !byWheel:
                TouchDown(e, x, y);
                break;
            case TouchEvent.TYPE_GRID_DRAG:
                TouchDrag(e, x, y);
                break;
            case TouchEvent.TYPE_UP:
                TouchUp(x, y);
                break;
            case TouchEvent.TYPE_CLICK:
                if (!dragged_ && !pinch_now) TouchClick();
                break;
            case TouchEvent.TYPE_PINCH:
                TouchPinch(e.pinch);
                break;
        }
    }

    void TouchDown(TouchEvent e, int x, int y)
    {
        Camera.dragSpeedX = Camera.dragSpeedY = 0;
        touchDragCamera_ = buildLock_ = true;
        dragged_ = pinch_now = touchBuildDrag_ = false;
        camera.notDisp_cnt = Camera.NOTDISP_MAX;
        (buildDownX_, buildDownY_) = (e.x, e.y);
        Camera.resizeNow = false;
        if (state_ == STATE_MAIN) PointAtPerson(x, y);
        else if (IsEditing) GrabCursor(x, y);
    }

    void PointAtPerson(int x, int y)
    {
        if (camera.camera_mode is Camera.CAMERA_MODE_SCOPE_NORMAL or Camera.CAMERA_MODE_SCOPE_FOLLOW)
            camera.camera_mode = Camera.CAMERA_MODE_TENANTCUSTOMER;
        camera.cursor_pos.Set(x, y, 0);
        select = camera.PointedPlate() == null ? GetHuman() : null;
        if (select == null || select == camera.scope_obj) return;
        camera.notDisp_cnt = 0;
        TouchEffectManager.GetInstance().AddEffect(view_, TouchEffect.ID_HUMAN, 0, 0, null, select);
    }

    void GrabCursor(int x, int y)
    {
        Building.GetAddressFromScreen(x, y, touch_address);
        int cell = touch_address[0] - camera.cursor_address[0];
        touchReadyBuild_ = touch_address[1] == camera.cursor_address[1] && cell >= 0 && cell < touchBuildSize_;
        if (!touchReadyBuild_) return;
        touchBuildX_ = cell;
        touchBuildDrag_ = true;
        touchDragCamera_ = false;
        touchReadyBuild_ = cursorPlaced_ || !MayBeStrayClick;
        // A corridor begins where its cursor is touched: letting go doesn't end it there.
        if (!touchReadyBuild_ || state_ != STATE_BUILD_ROAD || Model.type_ == Tenant.TYPE_ELEVATOR) return;
        canvas_.KeyClick(Canvas.KEY_SELECT);
        touchReadyBuild_ = false;
    }

    void TouchDrag(TouchEvent e, int x, int y)
    {
        if (canvas_.GetFingersNum() > 1) return;
        if (buildLock_ && Math.Abs(e.x - buildDownX_) <= DeadZone && Math.Abs(e.y - buildDownY_) <= DeadZone) return;
        buildLock_ = false;
        Camera.resizeNow = false;
        if (touchDragCamera_) ScrollMap(e.dx * 100f / scale_, e.dy * 100f / scale_);
        if (touchBuildDrag_)
        {
            padTouchNow_ = touchReadyBuild_ = false;
            camera.cursor_pos.Set(x - touchBuildX_ * Camera.MAP_SCREEN_TENANT_W, y, 0);
        }
        if (IsEditing) camera.notDisp_cnt = Camera.NOTDISP_MAX;
        dragged_ = true;
    }

    /// <summary>The map follows the finger, beyond its limits at half the speed, and glides on if it is let go in motion.</summary>
    void ScrollMap(float dx, float dy)
    {
        padTouchNow_ = touchReadyBuild_ = false;
        screenOut = Camera.IsDraggedOut;
        if (screenOut) (dx, dy) = (dx / 2, dy / 2);
        camera.notDisp_cnt = 0;
        SetCameraPosition(dx, dy);
        Camera.dragSpeedX = 0.8f * dx;
        Camera.dragSpeedY = 0.8f * dy;
        lastDrag_ = update_;
    }

    /// <summary>The map keeps to the pointer also between two steps.</summary>
    public override void Follow(Action paint)
    {
        if (!dragged_ || !touchDragCamera_ || !IsMapTouched) return;
        var (x, y) = Machine.Current.Input.Pointer;
        int[] at = view_.ScreenTouchToLocal((int)x, (int)y);
        if ((at[0], at[1]) == (touchXNow, touchYNow)) return;
        float share = Camera.IsDraggedOut ? 50f : 100f, left = Camera.pos.x, top = Camera.pos.y;
        SetCameraPosition((at[0] - touchXNow) * share / scale_, (at[1] - touchYNow) * share / scale_);
        paint();
        (Camera.pos.x, Camera.pos.y) = (left, top);
    }

    void TouchUp(int x, int y)
    {
        bool scrolled = dragged_ && touchDragCamera_;
        if (!scrolled && IsEditing)
        {
            if (touchReadyBuild_) canvas_.KeyClick(Canvas.KEY_SELECT);
            if (touchBuildDrag_) touchBuildDrag_ = false;
            else if (!pinch_now)
            {
                camera.cursor_pos.Set(x, y, 0);
                cursorPlaced_ = true;
            }
        }
        pinch_now = false;
        if (update_ - lastDrag_ > 1) Camera.dragSpeedX = Camera.dragSpeedY = 0;
        Camera.touchNow = false;
        Camera.centerMoveCursorFlag_ = Camera.dragSlideNow = Camera.resizeNow = true;
        Camera.SetModosuSpeed2();
    }

    void TouchClick()
    {
        if (state_ == STATE_MAIN && select is { flg_exist: not 0 } person) FollowPerson(person);
        else if (state_ == STATE_MAIN)
        {
            if (camera.pursuitHuman) camera.pursuitHuman = false;
            else camera.select_touch = true;
            camera.scope_obj = null;
            canvas_.KeyClick(Canvas.KEY_SELECT);
        }
        if (!touchBuildDrag_ || !touchReadyBuild_) return;
        canvas_.KeyClick(Canvas.KEY_SELECT);
        if (state_ != STATE_BUILD || mapchipScaleCount_ != 0) return;
        TouchEffectManager.GetInstance().AddEffect(view_, TouchEffect.ID_MAPCHIP, 0, 0, null);
    }

    /// <summary>Follows a person and tells who it is.</summary>
    static void FollowPerson(Human_K person)
    {
        person.flg_hitCursor = true;
        camera.scope_obj = person;
        StoreNews.PersonChosen(person);
    }

    void TouchPinch(float pinch)
    {
        const float pinchOfWheel = 100;    // the same in windows of all sizes
        bool wheel = KInput.mouseWheelMove_;
        if (wheel) pinch = KInput.TakeWheel() * pinchOfWheel;
        camera.notDisp_cnt = 0;
        long now = JSystem.CurrentTimeMillis();
        if (now - lastPinchTime_ > (wheel ? 0 : PinchPauseMs)) LeaveNormalScale(pinch);
        lastPinchTime_ = now;
        touchBuildDrag_ = touchDragCamera_ = false;
        if (canvas_.GetJoystickAnalog(Canvas.JOYSTICK_INDEX_StickRUp, true) != 0) pinch /= 2;    // a stick zooms in every frame
        pinchScaleValue_ = AppData.Clamp(pinchScaleValue_ + pinch, GetScaleMin(), PinchMax);
        int scale = ScaleOfPinch((int)pinchScaleValue_);
        if (wheel) SetScaleAtPointer(scale);
        else SetScale(scale);
        pinch_now = true;
    }

    /// <summary>A new pinch doesn't have to cross the range in which nothing changes.</summary>
    void LeaveNormalScale(float pinch)
    {
        if (pinchScaleValue_ is < NormalScale or > NormalScale + PINCH_SACLE_PADDING) return;
        if (pinch < 0) pinchScaleValue_ = NormalScale;
        if (pinch > 0) pinchScaleValue_ = NormalScale + PINCH_SACLE_PADDING;
    }

    internal static int ScaleOfPinch(int value) => value <= NormalScale ? value : Math.Max(value - PINCH_SACLE_PADDING, NormalScale);
    internal static int PinchOfScale(int scale) => scale <= NormalScale ? scale : scale + PINCH_SACLE_PADDING;

    public Human_K? GetHuman()
    {
        camera_ = camera;
        return GetHuman((int)camera.cursor_pos.x, (int)camera.cursor_pos.y);
    }

    public Human_K? GetHuman(int x, int y) => GetHuman(x, y, 6, 6);

    /// <summary>The nearest person in the store whose figure, widened by the margins, covers a point of the map.</summary>
    public Human_K? GetHuman(int x, int y, int px, int py)
    {
        Human_K? nearest = null;
        int best = int.MaxValue;
        foreach (var person in HumanManager.GetInstance().human_k)
        {
            if (person.flg_exist == 0) continue;
            float left = person.screen_pos.x, top = person.screen_pos.y;
            if (!RuvodMath.CheckHitPointRect(x, y, (int)left - (px + 16) / 2, (int)(top - px), px + 16, py + 28)) continue;
            int dx = (int)(left - x), dy = (int)(top - 15 - y), distance = dx * dx + dy * dy;
            if (distance >= best) continue;
            (nearest, best) = (person, distance);
        }
        return nearest;
    }

    public static void SetCameraPosition(float x, float y)
    {
        Camera.pos.x -= x;
        Camera.pos.y += y;
    }

    public static void SetCameraPosition(int x, int y)
    {
        Camera.pos.x = x;
        Camera.pos.y = y;
    }
}
