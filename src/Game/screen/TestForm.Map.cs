namespace form;

// The map's picture, the zoom, and the picture of the whole screen.
public partial class TestForm
{
    const int ScaleMax = 200, NarrowView = 240;

    // The camera's, by the names that pages know.
    public static int VIEW_W => Camera.VIEW_W;
    public static int VIEW_H => Camera.VIEW_H;
    public static int scale_ { get => Camera.scale_; set => Camera.scale_ = value; }
    public static int tenantAllNow { get => Camera.tenantAllNow; set => Camera.tenantAllNow = value; }
    public static int GetGameWidth() => Camera.Width;
    public static int GetGameHeight() => Camera.Height;

    /// <summary>The map at 100 %. Zooming shows another piece of it.</summary>
    public static Offscreen? imgOffscreen;

    public static int GetScaleMin()
    {
        bool narrow = view_.GetGameWidth() <= NarrowView;
        return Config.BUILD_TYPE == Config.BUILDTYPE_AMAZON ? (narrow ? 60 : 75) : narrow ? 35 : 50;
    }

    public static int GetScaleMax() => ScaleMax;

    /// <summary>The middle of the map stays where it is.</summary>
    public void SetScale(int scale) => SetScale(scale, 0.5f, 0.5f);

    /// <summary>What the mouse points at stays under it.</summary>
    internal void SetScaleAtPointer(int scale)
    {
        var (x, y) = Canvas.MousePlace;
        int[] at = view_.ScreenTouchToLocal((int)x, (int)y);
        SetScale(scale, Math.Clamp((float)at[0] / VIEW_W, 0, 1), Math.Clamp((float)(at[1] - VIEW_Y) / VIEW_H, 0, 1));
    }

    /// <param name="x">With <paramref name="y"/> the point of the view that stays where it is: from 0 at the left to 1 at the right.</param>
    void SetScale(int scale, float x, float y)
    {
        scale = Math.Clamp(scale, GetScaleMin(), GetScaleMax());
        if (scale == scale_) return;
        int width = GetGameWidth(), height = GetGameHeight(), left = (int)Camera.pos.x, top = (int)Camera.pos.y;
        scale_ = scale;
        (Camera.pos.x, Camera.pos.y) = (left - (int)((GetGameWidth() - width) * x), top + (int)((GetGameHeight() - height) * y));
        Camera.AdjustCameraPad();
        Save[AppData.SAVEI_SCALE] = scale;
    }

    /// <summary>Moves the view as the map is dragged: to the right, and down.</summary>
    public static void SetCameraPosition(float x, float y)
    {
        Camera.pos.x -= x;
        Camera.pos.y += y;
    }

    public Offscreen MyCreateOffscreen() => Offscreen.CreateOffscreen(DynamicRender, null, GetLayoutMethod, 0, 1);

    /// <summary>Large enough for the smallest zoom: the whole view is filled then, too.</summary>
    public void GetLayoutMethod(out int width, out int height, out Image.Format format, out Image.Filter filterMode)
    {
        width = view_.GetGameWidth() * 100 / GetScaleMin() + 1;
        height = view_.GetGameHeight() * 100 / GetScaleMin() + 1;
        (format, filterMode) = (Image.Format.ARGB32, AppData.ShowsEffects ? Image.Filter.Bilinear : Image.Filter.Point);
    }

    public bool DynamicRender(Graphics g, Offscreen target)
    {
        target.Clear(0);
        _draw_newVer(g);
        return true;
    }

    /// <summary>Paints the map.</summary>
    void _draw_newVer(Graphics g)
    {
        if (!IsAlive()) return;    // the title is on, or the pictures are just being read anew
        TitleForm.title_now = false;
        SetView();
        camera.SetCameraRect();
        Building.ClearZSortObjects();
        bool onTop = apdat_.IsTopForm(this);
        try
        {
            Building.Draw(g);
            Building.Draw_tenantActiveObj(g);
            VehicleManager.GetInstance().Draw_heli(g);
            HumanManager.GetInstance().Draw(g);
            Building.InsertGameObject(Map.GOBJDEPTH_HUMAN, new(Map.GOBJTYPE_HUMAN_ALL));
            DrawPointedShop(g);
            Building.DrawZSortObjects2(g);
            VehicleManager.GetInstance().Draw_heliShadow(g);
            DrawEditing(g);
            if (state_ == STATE_SALE || state_ == STATE_MAIN && p_data.mode_sale_hanabi == 0 && onTop) p_data.Draw_mapFirework(g);
            if (touch_.DragsCursor) camera.notDisp_cnt = 0;
            else if (onTop && (state_ != STATE_MAIN || !p_data.flg_middleWindow)) camera.Draw(g);
            GameTools.Current?.DrawMap(g);
        }
        finally
        {
            g.ClearImageClip();
            g.SetClipEnable(false);
        }
    }

    /// <summary>Green frames around the shop under the cursor.</summary>
    void DrawPointedShop(Graphics g)
    {
        if (camera.notDisp_cnt < 1 || camera.scope_obj != null) return;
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
    internal (int X, int Y) CellOrigin(int x, int y)
    {
        (cellOrigin_[0], cellOrigin_[1]) = (x, y);
        int[] at = Building.GetDepartDispPos(cellOrigin_);
        return (at[0], at[1] - Map.FloorHeight - 1);
    }

    public override void Draw(Graphics g)
    {
        SetView();    // the window may just have got another size
        base.Draw(g);
        int scale = Math.Clamp(scale_, GetScaleMin(), MapZoom.PinchMax);
        if (scale != scale_) SetScale(scale);
        RegisterTouches();

        DrawStore(g);
        var shade = apdat_.resCom_.img[Pictures.Common.BottomEdge];
        if (shade != null) Stretch(g, shade, view_.GetGameHeight() - shade.Height);
        tool_?.DrawOver(g);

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
        if (MapTouch.IsMapTouched)
        {
            // A drag goes on wherever the finger goes.
            var everywhere = TouchOption.Drag(1, 1, TouchOption.FLAG_TOP_PRIORITY | TouchOption.FLAG_CANCEL_SCREEN_LIMIT);
            AddTouchList(GameView.ID_CAMERA, -1000, -1000, 2000, 2000, 0, everywhere);
        }
        else AddTouchList(GameView.ID_CAMERA, 0, VIEW_Y, VIEW_W, VIEW_H, 0, TouchOption.Drag(1, 1));
        if (state_ == STATE_MAIN)
            AddTouchList(GameView.ID_KEYCLICK, 0, -200, VIEW_W, 200 + VIEW_Y, Canvas.KEYID_SOFT2, TouchOption.Create(TouchOption.FLAG_CANCEL_SCREEN_LIMIT));
    }

    public override bool OnTouchEvent(TouchEvent e)
    {
        if (e.component.id != GameView.ID_CAMERA) return true;
        touch_.OnTouchCamera(e.type, e);
        return false;
    }

    public override void Follow(Action paint) => touch_.Follow(paint);

    /// <summary>Sunlight in the first half of a fine month.</summary>
    void DrawLight(Graphics g)
    {
        bool shines = p_data.now_weather == PlayerData.WEATHER_SUN || p_data.flg_fever == 1;
        if (!AppData.ShowsEffects || !shines || Save[AppData.SAVEI_WEEK] > 1 || apdat_.resCom_.img[Pictures.Common.Sunlight] is not { } light) return;
        g.SetRenderMode(Graphics.OP_ADD, 255, 255);
        Stretch(g, light, VIEW_Y);
        g.SetRenderMode();
    }

    static void Stretch(Graphics g, Image image, int y) =>
        g.DrawScaledImage(image, 0, y, view_.GetGameWidth(), image.Height, 0, 0, image.Width, image.Height);
}
