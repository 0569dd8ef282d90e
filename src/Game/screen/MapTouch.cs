namespace form;

/// <summary>
/// The mouse or a finger on the map: a drag scrolls it or carries the cursor of a tool, the wheel and two fingers zoom, a tap
/// picks a person or a place.
/// </summary>
sealed class MapTouch(TestForm screen)
{
    /// <summary>Width of the range of a pinch in which the map stays at 100 %.</summary>
    const int PINCH_SACLE_PADDING = 40;

    internal const int PinchMax = 200 + PINCH_SACLE_PADDING;
    const int NormalScale = 100, PinchPauseMs = 150, DeadZone = 3;

    /// <summary>The current touch drags the cursor of a tool.</summary>
    public bool touchBuildDrag_;

    /// <summary>The touch began on the cursor: letting go there confirms.</summary>
    bool touchReadyBuild_;

    /// <summary>A click has put the cursor somewhere since the tool was chosen, or since a page closed over it.</summary>
    internal bool cursorPlaced_;

    /// <summary>Where the pointer was last, in units of the view.</summary>
    public int touchXNow, touchYNow;

    /// <summary>Who stood where the last touch began.</summary>
    Human_K? select;

    readonly int[] touch_address = new int[2];
    int touchBuildX_, buildDownX_, buildDownY_;
    bool touchDragCamera_, dragged_, buildLock_, pinch_now;
    float pinchScaleValue_ = PinchOfScale(Camera.scale_);
    long lastPinchTime_;

    /// <summary>The update before which the map was dragged last.</summary>
    int lastDrag_;

    static Camera camera => Camera.GetInstance();
    static Canvas canvas_ => Canvas.GetInstance();
    static GameView view_ => MyFormBase.view_;

    internal static bool IsMapTouched => view_.CheckFirstTouch(GameView.ID_CAMERA);
    internal bool DragsCursor => TestForm.IsEditing && touchBuildDrag_ && IsMapTouched;

    public void OnTouchCamera(int type, TouchEvent e)
    {
        int x = (int)Camera.pos.x - Camera.VIEW_CENTER + e.x * 100 / Camera.scale_;
        int y = (int)Camera.pos.y + Camera.VIEW_CENTER - (e.y - TestForm.VIEW_Y) * 100 / Camera.scale_ - TestForm.VIEW_Y;
        (touchXNow, touchYNow) = (e.x, e.y);
        bool byWheel = canvas_.PinchesByWheel;    // its fingers grab nothing
        if (type is TouchEvent.TYPE_DOWN or TouchEvent.TYPE_GRID_DRAG or TouchEvent.TYPE_PINCH) Camera.touchNow = !byWheel;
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
        if (TestForm.state_ == TestForm.STATE_MAIN) PointAtPerson(x, y);
        else if (TestForm.IsEditing) GrabCursor(x, y);
    }

    void PointAtPerson(int x, int y)
    {
        if (camera.camera_mode is Camera.CAMERA_MODE_SCOPE_NORMAL or Camera.CAMERA_MODE_SCOPE_FOLLOW)
            camera.camera_mode = Camera.CAMERA_MODE_TENANTCUSTOMER;
        camera.cursor_pos.Set(x, y, 0);
        select = camera.PointedPlate() == null && !camera.IsMarkedShopMeant() ? HumanManager.GetInstance().GetHuman(x, y) : null;
        if (select == null || select == camera.scope_obj) return;
        camera.notDisp_cnt = 0;
        TouchEffectManager.GetInstance().AddEffect(view_, TouchEffect.ID_HUMAN, 0, 0, null, select);
    }

    void GrabCursor(int x, int y)
    {
        Map.GetInstance().GetAddressFromScreen(x, y, touch_address);
        int cell = touch_address[0] - camera.cursor_address[0];
        touchReadyBuild_ = touch_address[1] == camera.cursor_address[1] && cell >= 0 && cell < screen.CursorWidth;
        if (!touchReadyBuild_) return;
        touchBuildX_ = cell;
        touchBuildDrag_ = true;
        touchDragCamera_ = false;
        touchReadyBuild_ = cursorPlaced_ || !screen.MayBeStrayClick;
        if (touchReadyBuild_ && CellsToTheLeft(x, y, cell) is var fitting && fitting != cell)
        {
            (touchBuildX_, touchReadyBuild_) = (fitting, false);
            PlaceCursor(x, y);
        }
        if (!touchReadyBuild_ || screen.tool_ is not { BeginsAtTouch: true }) return;
        canvas_.KeyClick(Canvas.KEY_SELECT);
        touchReadyBuild_ = false;
    }

    void TouchDrag(TouchEvent e, int x, int y)
    {
        if (canvas_.GetFingersNum() > 1) return;
        if (buildLock_ && Math.Abs(e.x - buildDownX_) <= DeadZone && Math.Abs(e.y - buildDownY_) <= DeadZone) return;
        buildLock_ = false;
        Camera.resizeNow = false;
        if (touchDragCamera_) ScrollMap(e.dx * 100f / Camera.scale_, e.dy * 100f / Camera.scale_);
        if (touchBuildDrag_)
        {
            touchReadyBuild_ = false;
            PlaceCursor(x, y);
        }
        if (TestForm.IsEditing) camera.notDisp_cnt = Camera.NOTDISP_MAX;
        dragged_ = true;
    }

    /// <summary>The map follows the finger, beyond its limits at half the speed, and glides on if it is let go in motion.</summary>
    void ScrollMap(float dx, float dy)
    {
        touchReadyBuild_ = false;
        if (Camera.IsDraggedOut) (dx, dy) = (dx / 2, dy / 2);
        camera.notDisp_cnt = 0;
        TestForm.SetCameraPosition(dx, dy);
        Camera.dragSpeedX = 0.8f * dx;
        Camera.dragSpeedY = 0.8f * dy;
        lastDrag_ = screen.update_;
    }

    /// <summary>The map keeps to the pointer also between two steps.</summary>
    public void Follow(Action paint)
    {
        if (!dragged_ || !touchDragCamera_ || !IsMapTouched) return;
        var (x, y) = Machine.Current.Input.Pointer;
        int[] at = view_.ScreenTouchToLocal((int)x, (int)y);
        if ((at[0], at[1]) == (touchXNow, touchYNow)) return;
        float share = Camera.IsDraggedOut ? 50f : 100f, left = Camera.pos.x, top = Camera.pos.y;
        TestForm.SetCameraPosition((at[0] - touchXNow) * share / Camera.scale_, (at[1] - touchYNow) * share / Camera.scale_);
        paint();
        (Camera.pos.x, Camera.pos.y) = (left, top);
    }

    void TouchUp(int x, int y)
    {
        bool scrolled = dragged_ && touchDragCamera_;
        if (!scrolled && TestForm.IsEditing)
        {
            if (touchReadyBuild_) canvas_.KeyClick(Canvas.KEY_SELECT);
            if (touchBuildDrag_) touchBuildDrag_ = false;
            else if (!pinch_now)
            {
                touchBuildX_ = CellsToTheLeft(x, y);
                PlaceCursor(x, y);
                cursorPlaced_ = true;
            }
        }
        pinch_now = false;
        LetGo(thrown: screen.update_ - lastDrag_ <= 1);
    }

    /// <summary>The touched cell belongs to the cursor.</summary>
    void PlaceCursor(int x, int y) => camera.cursor_pos.Set(x - touchBuildX_ * Camera.MAP_SCREEN_TENANT_W, y, 0);

    /// <summary>A wide shop moves so far to the left of the touched cell as it must to fit there.</summary>
    /// <param name="now">There it stays if it fits, or if it fits nowhere.</param>
    int CellsToTheLeft(int x, int y, int now = 0)
    {
        int width = screen.CursorWidth;
        if (width == 1) return now;
        Map.GetInstance().GetAddressFromScreen(x, y, touch_address);
        return Enumerable.Range(0, width).Prepend(now).Where(Fits).FirstOrDefault(now);

        bool Fits(int cells) => screen.ChPutTenant(screen.Model, touch_address[0] - cells, touch_address[1], message: false);
    }

    /// <summary>A page that has opened under the finger has taken it away.</summary>
    public void Update()
    {
        if (Camera.touchNow && !IsMapTouched) LetGo(thrown: false);
    }

    static void LetGo(bool thrown)
    {
        if (!thrown) Camera.dragSpeedX = Camera.dragSpeedY = 0;
        Camera.touchNow = false;
        Camera.centerMoveCursorFlag_ = Camera.dragSlideNow = Camera.resizeNow = true;
        Camera.SetModosuSpeed2();
    }

    void TouchClick()
    {
        if (TestForm.state_ == TestForm.STATE_MAIN && select is { flg_exist: not 0 } person) FollowPerson(person);
        else if (TestForm.state_ == TestForm.STATE_MAIN)
        {
            if (camera.pursuitHuman) camera.pursuitHuman = false;
            else camera.select_touch = true;
            camera.scope_obj = null;
            canvas_.KeyClick(Canvas.KEY_SELECT);
        }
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
        pinchScaleValue_ = Math.Clamp(pinchScaleValue_ + pinch, TestForm.GetScaleMin(), PinchMax);
        int scale = ScaleOfPinch((int)pinchScaleValue_);
        if (wheel) screen.SetScaleAtPointer(scale);
        else screen.SetScale(scale);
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
    static int PinchOfScale(int scale) => scale <= NormalScale ? scale : scale + PINCH_SACLE_PADDING;
}
