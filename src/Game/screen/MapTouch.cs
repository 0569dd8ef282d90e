namespace form;

/// <summary>
/// The mouse or a finger on the map. In the living store a tap picks a person or a place. With a tool in hand a tap leads its
/// cursor there, and one on the cursor confirms. A drag scrolls the map, or carries the cursor if it began there.
/// </summary>
sealed class MapTouch(TestForm screen)
{
    /// <summary>A hand that trembles doesn't drag.</summary>
    const int DeadZone = 3;

    /// <summary>The current touch holds the cursor of a tool, or the map. Two fingers hold neither: they zoom.</summary>
    public bool touchBuildDrag_, touchDragCamera_;

    /// <summary>It is no tap any more.</summary>
    bool dragged_;

    /// <summary>Letting go confirms.</summary>
    bool touchReadyBuild_;

    /// <summary>A click has put the cursor somewhere since the tool was chosen, or since a page closed over it.</summary>
    internal bool cursorPlaced_;

    /// <summary>Where the pointer was last, in units of the view.</summary>
    public int touchXNow, touchYNow;

    /// <summary>Who stood where the last touch began.</summary>
    Human_K? select;

    /// <summary>Which cell of a wide cursor is under the pointer.</summary>
    int touchBuildX_;

    readonly MapZoom zoom_ = new(screen);
    readonly int[] touch_address = new int[2];
    int buildDownX_, buildDownY_;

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
            case TouchEvent.TYPE_CLICK when TestForm.state_ == TestForm.STATE_MAIN && !dragged_:
                Pick();
                break;
            case TouchEvent.TYPE_PINCH:
                touchBuildDrag_ = touchDragCamera_ = touchReadyBuild_ = false;
                dragged_ = true;
                zoom_.Pinch(e.pinch);
                break;
        }
    }

    void TouchDown(TouchEvent e, int x, int y)
    {
        Camera.dragSpeedX = Camera.dragSpeedY = 0;
        touchDragCamera_ = true;
        touchBuildDrag_ = touchReadyBuild_ = false;
        dragged_ = camera.camera_mode == Camera.CAMERA_MODE_AUTO_FOCUS;    // the second click on a list would divert its flight
        camera.notDisp_cnt = Camera.NOTDISP_MAX;
        (buildDownX_, buildDownY_) = (e.x, e.y);
        Camera.resizeNow = false;
        if (dragged_) return;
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

    /// <summary>A touch that begins on the cursor holds it, and may confirm, unless it was meant for a page that has just closed.</summary>
    void GrabCursor(int x, int y)
    {
        Map.GetInstance().GetAddressFromScreen(x, y, touch_address);
        int cell = touch_address[0] - camera.cursor_address[0];
        if (touch_address[1] != camera.cursor_address[1] || cell < 0 || cell >= screen.CursorWidth) return;
        (touchBuildDrag_, touchDragCamera_, touchBuildX_) = (true, false, cell);
        if (!cursorPlaced_ && screen.MayBeStrayClick) return;
        touchBuildX_ = CellsToTheLeft(x, y, cell);
        if (touchBuildX_ != cell) PlaceCursor(x, y);
        else if (screen.tool_ is { BeginsAtTouch: true }) canvas_.KeyClick(Canvas.KEY_SELECT);
        else touchReadyBuild_ = true;
    }

    void TouchDrag(TouchEvent e, int x, int y)
    {
        if (canvas_.GetFingersNum() > 1) return;
        if (!dragged_ && Math.Abs(e.x - buildDownX_) <= DeadZone && Math.Abs(e.y - buildDownY_) <= DeadZone) return;
        dragged_ = true;
        touchReadyBuild_ = false;
        Camera.resizeNow = false;
        if (touchDragCamera_) ScrollMap(e.dx * 100f / Camera.scale_, e.dy * 100f / Camera.scale_);
        if (touchBuildDrag_) PlaceCursor(x, y);
        if (TestForm.IsEditing) camera.notDisp_cnt = Camera.NOTDISP_MAX;
    }

    /// <summary>The map follows the finger, beyond its limits at half the speed, and glides on if it is let go in motion.</summary>
    void ScrollMap(float dx, float dy)
    {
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

    /// <summary>It may have begun while a page was closing, unseen. Then it still leads the cursor.</summary>
    void TouchUp(int x, int y)
    {
        if (TestForm.IsEditing && touchReadyBuild_) canvas_.KeyClick(Canvas.KEY_SELECT);
        else if (TestForm.IsEditing && !touchBuildDrag_ && !dragged_)
        {
            touchBuildX_ = CellsToTheLeft(x, y);
            PlaceCursor(x, y);
            cursorPlaced_ = true;
        }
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

    void LetGo(bool thrown)
    {
        touchBuildDrag_ = touchDragCamera_ = touchReadyBuild_ = dragged_ = false;
        if (!thrown) Camera.dragSpeedX = Camera.dragSpeedY = 0;
        Camera.touchNow = false;
        Camera.centerMoveCursorFlag_ = Camera.dragSlideNow = Camera.resizeNow = true;
        Camera.SetModosuSpeed2();
    }

    /// <summary>Whoever stood there is followed and tells who it is; else the place counts, as with the select key.</summary>
    void Pick()
    {
        if (select is { flg_exist: not 0 } person)
        {
            person.flg_hitCursor = true;
            camera.scope_obj = person;
            StoreNews.PersonChosen(person);
            return;
        }
        if (camera.pursuitHuman) camera.pursuitHuman = false;
        else camera.select_touch = true;
        camera.scope_obj = null;
        canvas_.KeyClick(Canvas.KEY_SELECT);
    }
}
