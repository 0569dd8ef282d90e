namespace form;

// The map's picture, the zoom, and the picture of the whole screen.
public partial class TestForm
{
    const int ScaleMax = 200, NarrowView = 240;

    /// <summary>Size of the map's part of the view.</summary>
    public static int VIEW_W = 240, VIEW_H = 196;

    /// <summary>Zoom in percent.</summary>
    public static int scale_ = NormalScale;

    /// <summary>Counts down while the list of all facilities was open a moment ago.</summary>
    public static int tenantAllNow;

    /// <summary>The map at 100 %. Zooming shows another piece of it.</summary>
    public static Offscreen? imgOffscreen;

    /// <summary>Sizes of the view and of the map in it when the camera was last fitted to them.</summary>
    int saveViewX_, saveViewY_, saveGameViewX_, saveGameViewY_;

    /// <summary>The visible part of the map, in its own pixels.</summary>
    public static int GetGameWidth() => view_.GetGameWidth() * 100 / scale_;
    public static int GetGameHeight() => (view_.GetGameHeight() - VIEW_Y) * 100 / scale_;

    public static int GetScaleMin()
    {
        bool narrow = view_.GetGameWidth() <= NarrowView;
        return Config.BUILD_TYPE == Config.BUILDTYPE_AMAZON ? (narrow ? 60 : 75) : narrow ? 35 : 50;
    }

    public static int GetScaleMax() => ScaleMax;

    /// <summary>The middle of the map stays where it is.</summary>
    public void SetScale(int scale)
    {
        scale = AppData.Clamp(scale, GetScaleMin(), GetScaleMax());
        if (scale == scale_) return;
        int width = GetGameWidth(), height = GetGameHeight(), x = (int)Camera.pos.x, y = (int)Camera.pos.y;
        scale_ = scale;
        SetCameraPosition(x - (GetGameWidth() - width) / 2, y + (GetGameHeight() - height) / 2);
        Camera.AdjustCameraPad();
        Save[AppData.SAVEI_SCALE] = scale;
    }

    /// <summary>The player prefers a fine picture to a fast one; true also before there is a game.</summary>
    public static bool ShowsEffects => AppData.GetInstance().save_?.ints[AppData.SAVEI_QUALITY] != 0;

    public Offscreen MyCreateOffscreen() => Offscreen.CreateOffscreen(DynamicRender, null, GetLayoutMethod, 0, 1);

    /// <summary>Large enough for the smallest zoom: the whole view is filled then, too.</summary>
    public void GetLayoutMethod(out int width, out int height, out Image.Format format, out Image.Filter filterMode)
    {
        width = view_.GetGameWidth() * 100 / GetScaleMin() + 1;
        height = view_.GetGameHeight() * 100 / GetScaleMin() + 1;
        (format, filterMode) = (Image.Format.ARGB32, ShowsEffects ? Image.Filter.Bilinear : Image.Filter.Point);
    }

    public bool DynamicRender(Graphics g, Offscreen target)
    {
        target.Clear(0);
        _draw_newVer(g);
        return true;
    }

    /// <summary>Paints the map. Meanwhile the view is as large as what is seen of it.</summary>
    void _draw_newVer(Graphics g)
    {
        if (camera_ == null) return;
        TitleForm.title_now = false;
        camera_.SetCameraRect();
        pool_.Clear();
        (int width, int height) = (VIEW_W, VIEW_H);
        (VIEW_W, VIEW_H) = (GetGameWidth(), GetGameHeight());
        try
        {
            Building.Draw(g);
            Building.Draw_tenantActiveObj(g);
            VehicleManager.GetInstance().Draw_heli(g);
            HumanManager.GetInstance().Draw(g);
            InsertGameObject(GOBJDEPTH_HUMAN, new(GOBJTYPE_HUMAN_ALL));
            DrawPointedShop(g);
            DrawZSortObjects2(g);
            VehicleManager.GetInstance().Draw_heliShadow(g);
            DrawEditing(g);
            if (state_ == STATE_SALE || state_ == STATE_MAIN && mode_sale_hanabi == 0 && apdat_.IsTopForm(this)) p_data.Draw_mapFirework(g);
            if (IsDraggingCursor) camera_.notDisp_cnt = 0;
            else camera.Draw(g);
            GameTools.Current?.DrawMap(g);
        }
        finally
        {
            g.ClearImageClip();
            g.SetClipEnable(false);
            (VIEW_W, VIEW_H) = (width, height);
        }
    }

    /// <summary>Green frames around the shop under the cursor.</summary>
    void DrawPointedShop(Graphics g)
    {
        if (camera_.notDisp_cnt < 1 || camera.scope_obj != null) return;
        var cell = CellAtCursor();
        if (cell is not { flg_exist: true, chip_tenant.type_: not (Tenant.TYPE_ELEVATOR or Tenant.TYPE_ENTRANCE) }) return;
        var (x, y) = CellOrigin(cell.body_x[0], cell.body_y[0]);
        g.SetColor(0, 255, 0);
        for (int row = 0; row < cell.size_tate[0]; row++)
            g.DrawRect(x, y - row * Map.FloorHeight, Camera.MAP_SCREEN_TENANT_W * cell.size_yoko[0] - 1, 32);
    }

    /// <summary>The cell under the cursor, or the nearest one.</summary>
    static Tenant CellAtCursor() =>
        Building.tenant[Math.Clamp(camera.cursor_address[1], 0, Rows - 1)][Math.Clamp(camera.cursor_address[0], 0, Columns - 1)];

    readonly int[] cellOrigin_ = new int[2];

    /// <summary>Upper left corner of a cell in the map's picture.</summary>
    (int X, int Y) CellOrigin(int x, int y)
    {
        (cellOrigin_[0], cellOrigin_[1]) = (x, y);
        int[] at = Building.GetDepartDispPos(cellOrigin_);
        return (at[0], at[1] - Map.FloorHeight - 1);
    }

    void RememberViewSize()
    {
        (saveGameViewX_, saveGameViewY_) = (GetGameWidth(), GetGameHeight());
        (saveViewX_, saveViewY_) = (view_.GetGameWidth(), view_.GetGameHeight());
    }

    /// <summary>In a window of another size the middle of the map is still its middle.</summary>
    void FitCamera()
    {
        if (view_.GetGameWidth() == saveViewX_ && view_.GetGameHeight() == saveViewY_) return;
        camera.CenterCursor(saveGameViewX_, saveGameViewY_);
        camera.LookAtCursor();
        RememberViewSize();
    }

    public override void Draw(Graphics g)
    {
        FitCamera();
        base.Draw(g);
        SetViewSize();
        int scale = AppData.Clamp(scale_, GetScaleMin(), PinchMax);
        if (scale != scale_) SetScale(scale);
        RegisterTouches();

        DrawStore(g);
        var shade = apdat_.resCom_.img[Pictures.Common.BottomEdge];
        if (shade != null) Stretch(g, shade, view_.GetGameHeight() - shade.Height);
        if (state_ == STATE_CAPTURE) DrawShutter(g);

        g.SetClipEnable(true);
        DrawPermanent(g);
        g.SetClipEnable(false);
        AttachTouchList(g);
        ResetTouchList();
    }

    /// <summary>The map in its light, without anything that lies over it.</summary>
    void DrawStore(Graphics g)
    {
        imgOffscreen ??= MyCreateOffscreen();
        g.DrawScaledImage(imgOffscreen.Image, 0, VIEW_Y, VIEW_W, VIEW_H, 0, VIEW_Y, GetGameWidth(), GetGameHeight());
        DrawLight(g);
    }

    /// <summary>The map, and a strip that opens the menu.</summary>
    void RegisterTouches()
    {
        if (IsMapTouched)
        {
            // A drag goes on wherever the finger goes.
            var everywhere = TouchOption.Drag(1, 1, TouchOption.FLAG_TOP_PRIORITY | TouchOption.FLAG_CANCEL_SCREEN_LIMIT);
            AddTouchList(GameView.ID_CAMERA, -1000, -1000, 2000, 2000, 0, everywhere);
        }
        else AddTouchList(GameView.ID_CAMERA, 0, VIEW_Y, VIEW_W, VIEW_H, 0, TouchOption.Drag(1, 1));
        if (state_ == STATE_MAIN)
            AddTouchList(GameView.ID_KEYCLICK, 0, -200, VIEW_W, 232, Canvas.KEYID_SOFT2, TouchOption.Create(TouchOption.FLAG_CANCEL_SCREEN_LIMIT));
    }

    static bool IsMapTouched => view_.CheckFirstTouch(GameView.ID_CAMERA);
    public static bool IsDraggingCursor => IsEditing && touchBuildDrag_ && IsMapTouched;

    /// <summary>Sunlight in the first half of a fine month.</summary>
    void DrawLight(Graphics g)
    {
        bool shines = p_data.now_weather == PlayerData.WEATHER_SUN || p_data.flg_fever == 1;
        if (!ShowsEffects || !shines || Save[AppData.SAVEI_WEEK] > 1 || apdat_.resCom_.img[Pictures.Common.Sunlight] is not { } light) return;
        g.SetRenderMode(Graphics.OP_ADD, 255, 255);
        Stretch(g, light, VIEW_Y);
        g.SetRenderMode();
    }

    static void Stretch(Graphics g, Image image, int y) =>
        g.DrawScaledImage(image, 0, y, view_.GetGameWidth(), image.Height, 0, 0, image.Width, image.Height);
}
