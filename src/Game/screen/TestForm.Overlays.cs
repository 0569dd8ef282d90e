namespace form;

// What the tools show on the map: the model before it is built, whether it may stand there, and the frame around the cursor.
public partial class TestForm
{
    const int BlinkPeriod = 20, BlinkOn = 10;

    const int FrameAlpha = 160, FramePeriod = 16, FrameLines = 5;
    static readonly int[] frameColors_ = Colors((211, 255, 255), (211, 255, 255), (126, 215, 250), (68, 177, 255), (0, 93, 231));
    static readonly int[] destructFrameColors_ = Colors((255, 243, 218), (255, 223, 154), (255, 164, 48), (247, 126, 126), (219, 24, 24));

    /// <summary>Pictures for which the new model still grows out of the map.</summary>
    public static int mapchipScaleCount_;

    static readonly (int, int) NoCell = (None, None);

    /// <summary>Where the last placement was, while the cursor is still there.</summary>
    (int X, int Y) builtCell_ = NoCell;

    /// <summary>Phase in which the preview blinks.</summary>
    int constructBlinkWait_;
    int touchBuildDragFrame2_;

    static int[] Colors(params (int R, int G, int B)[] colors) => Array.ConvertAll(colors, c => Graphics.GetColorOfRGB(c.R, c.G, c.B));

    /// <summary>Marks the cursor where the tool can't be used.</summary>
    public void Ch_cursorNo()
    {
        if (!IsEditing) return;
        int[] cell = camera.cursor_address;
        bool open = state_ == STATE_BUILD ? Building.ChSetSpace(Model, cell[0], cell[1]) : Building.ChSetSpace(cell[0], cell[1]);
        if (!open) camera.SetDrawCusrsorNo();
    }

    void DrawEditing(Graphics g)
    {
        if (IsEditing && state_ != STATE_BUILD) touchBuildSize_ = 1;
        bool shows = constructBlinkWait_ < BlinkOn;
        int x = camera.cursor_address[0], y = camera.cursor_address[1];
        switch (state_)
        {
            case STATE_BUILD:
                touchBuildSize_ = Model.size_yoko_;
                if (shows) DrawPreview(g, x, y);
                DrawVerdict(g, x, y);
                break;
            case STATE_BUILD_ROAD when shows:
                DrawRoadPreview(g, x, y);
                break;
            case STATE_DESTRUCT when shows && IsBuilt(x, y) && IsShaft(x, y):
                DrawShaftFrame(g, Building.tenant[y][x]);
                break;
            case STATE_TENANTMOVE when shows && HasStart:
                DrawPreview(g, x, y);
                break;
            case STATE_SALE:
                if (!shows) break;
                int[] at = Camera.ConvertScreenToCamera(camera.cursor_pos);
                apdat_.DrawCommonSheet(g, at[0], at[1], Sheets.Common2.SaleTag, Pictures.Common2.SaleTag, 1);
                break;
        }
        if (IsEditing && state_ != STATE_SALE) DrawBuildEffect(g);
        if (mapchipScaleCount_ > 0) DrawPop(g);
        ShowCursorNo(g);
    }

    /// <summary>The model with the floor that it would get.</summary>
    void DrawPreview(Graphics g, int cellX, int cellY)
    {
        var (x, y) = CellOrigin(cellX, cellY);
        var common = apdat_.resCom_;
        var floor = common.img[cellY == GroundFloor ? AppData.RESCOM_IMG_FLOOR00 : Pictures.Common.Strip];
        for (int row = 0; row < Model.size_tate_; row++)
            for (int column = 0; column < Model.size_yoko_; column++)
                g.DrawImage(floor, x + column * Camera.MAP_SCREEN_TENANT_W, y + (1 - row) * Camera.MAP_SCREEN_TENANT_H);
        switch (Model.type_)
        {
            case Tenant.TYPE_ESCALATOR:
                apdat_.DrawSeb(g, x, y - 10, common.seb[Model.seb_], common.img[Model.img_], step_direct * 2);
                break;
            case Tenant.TYPE_STAIR:
                int raised = Model.id_ switch { 1 => 12, 2 => 9, _ => 0 };
                apdat_.DrawSeb(g, x, y - raised, common.seb[Model.seb_], common.img[Model.img_], step_direct);
                break;
            case Tenant.TYPE_ENTRANCE:
                apdat_.DrawSeb(g, x, y, common.seb[Model.seb_], common.img[Model.img_], 0);
                break;
            default:
                g.DrawImage(common.img[Model.img_], x, y);
                break;
        }
    }

    /// <summary>
    /// May it stand here? If not, the help line says why; but not of the place where something was built just now, before
    /// the cursor has left it.
    /// </summary>
    void DrawVerdict(Graphics g, int cellX, int cellY)
    {
        var (x, y) = CellOrigin(cellX, cellY);
        if (builtCell_ != (cellX, cellY)) builtCell_ = NoCell;
        bool allowed = ChPutTenant(Model, cellX, cellY, message: builtCell_ == NoCell);
        if (allowed) Building.ResetUnderExplain();
        g.DrawImage(apdat_.resCom_.img[allowed ? Pictures.Common.Here : Pictures.Common.NotHere], x + CursorWidth / 2 - 14, y + (allowed ? 15 : 18));
    }

    static int CursorWidth => touchBuildSize_ * Camera.MAP_SCREEN_TENANT_W;

    void DrawRoadPreview(Graphics g, int x, int y)
    {
        const int single = 0, horizontal = 1, vertical = 2;
        if (!HasStart)
        {
            DrawRoadCell(g, x, y, single);
            return;
        }
        var run = WithinOpenArea(RunBetween(Model, buildRoadStartX_, buildRoadStartY_, x, y));
        for (int i = run.From; i <= run.To; i++) DrawRoadCell(g, run.X(i), run.Y(i), run.Vertical ? vertical : horizontal);
    }

    void DrawRoadCell(Graphics g, int cellX, int cellY, int line)
    {
        var (x, y) = CellOrigin(cellX, cellY);
        Tenant.Draw_buildRoad(g, Model, x, y);
        Tenant.Draw_buildRoadLine(g, x, y, line);
    }

    /// <summary>The whole shaft would go.</summary>
    void DrawShaftFrame(Graphics g, Tenant cell)
    {
        var (x, y) = CellOrigin(cell.body_x[0], cell.body_y[0]);
        g.SetColor(255, 0, 255);
        for (int row = 0; row < cell.size_tate[0]; row++) g.DrawRect(x, y - row * Map.FloorHeight, Camera.MAP_SCREEN_TENANT_W, Map.FloorHeight);
    }

    /// <summary>A frame that grows and fades around the cursor.</summary>
    public void DrawBuildEffect(Graphics g)
    {
        int alpha = Graph.Easing(FrameAlpha, 0, FramePeriod, ++touchBuildDragFrame2_, 0), grown = touchBuildDragFrame2_ / 2;
        if (alpha < 1) (touchBuildDragFrame2_, alpha, grown) = (0, FrameAlpha, 0);
        g.SetRenderMode(Graphics.OP_ADD, alpha);
        var (x, y) = CellOrigin(camera.cursor_address[0], camera.cursor_address[1]);
        int[] colors = state_ == STATE_DESTRUCT ? destructFrameColors_ : frameColors_;
        for (int line = 1; line <= FrameLines; line++)
        {
            int away = grown + line;
            g.SetColor(colors[line - 1]);
            AppData.DrawRect3(g, x - away, y - away, CursorWidth + 2 * away - 1, 41 + 2 * away);
        }
        g.SetRenderMode();
    }

    /// <summary>A sign at the cursor that says: not here.</summary>
    public void ShowCursorNo(Graphics g)
    {
        bool refused = camera_.flg_drawCursorNo && padTouchNow_ && !touchBuildDrag_;
        camera_.flg_drawCursorNo = false;
        if (!refused || apdat_.resCom_.img[Pictures.Common.NotHere] is not { } sign) return;
        int[] at = Camera.ConvertScreenToCamera(camera.cursor_pos);
        g.DrawImage(sign, at[0] - sign.Width / 2, at[1] - sign.Height / 2);
    }

    /// <summary>A copy of what was just built grows and fades.</summary>
    void DrawPop(Graphics g)
    {
        const int height = 32;
        float scale = 1.5f - 0.05f * mapchipScaleCount_;
        int width = CursorWidth, besideWidth = (int)((scale - 1) * width / 2), besideHeight = (int)((scale - 1) * height / 2);
        Log.Info($"mapchipScaleCount_ : {mapchipScaleCount_}");
        Log.Info($"temp_pad_w : {besideWidth}");
        Log.Info($"temp_pad_h : {besideHeight}");
        var (x, y) = CellOrigin(camera.cursor_address[0], camera.cursor_address[1]);
        g.SetRenderMode(Graphics.OP_ADD, Math.Min(31 * mapchipScaleCount_, 255));
        g.DrawScaledImage(PopImage(), x - besideWidth, y - besideHeight, scale * width, scale * height, 0, 0, width, height);
        g.SetRenderMode();
        mapchipScaleCount_--;
        build_OK = false;
    }

    Image? PopImage() => Model.img_ switch
    {
        Pictures.Common.Escalator => apdat_.resCom2_.img[step_direct == 0 ? Pictures.Common2.PopEscalatorRight : Pictures.Common2.PopEscalatorLeft],
        Pictures.Common.Stairs => apdat_.resCom2_.img[step_direct == 0 ? Pictures.Common2.PopStairsRight : Pictures.Common2.PopStairsLeft],
        int image => apdat_.resCom_.img[image],
    };
}
