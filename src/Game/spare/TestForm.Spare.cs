namespace form;

// Nothing calls these: measures of the view, short forms, a help line of its own, and the timing of messages that scroll.
public partial class TestForm
{
    const int TOPHELP_CNT = 60;
    const int Arrows = Canvas.KEY_LEFT | Canvas.KEY_UP | Canvas.KEY_RIGHT | Canvas.KEY_DOWN;

    /// <summary>Updates for which the first message holds and scrolls, and then each further one.</summary>
    static readonly int[] BTMMESSAGE_ANIME = [60, 25, 50, 25];

    readonly int[] getScaleRange_tmp = new int[2];
    string topHelp_str = "";
    int topHelp_cnt, btmMessage_cnt;

    /// <summary>Something was built just now, and still pops up.</summary>
    public static bool build_OK => mapchipScaleCount_ > 0;

    /// <summary>The smallest and the largest zoom; the next call overwrites the array.</summary>
    public int[] GetScaleRange()
    {
        (getScaleRange_tmp[0], getScaleRange_tmp[1]) = (GetScaleMin(), GetScaleMax());
        return getScaleRange_tmp;
    }

    public int GetViewOffsetX() => (int)-Camera.pos.x;
    public int GetViewOffsetY() => (int)(VIEW_Y - Camera.pos.y);

    /// <summary>With whole numbers it is a place; with others the view moves by them.</summary>
    public static void SetCameraPosition(int x, int y) => (Camera.pos.x, Camera.pos.y) = (x, y);

    /// <summary>How far a page in the middle of the view is from its corner.</summary>
    public static int ZureX() => (view_.GetGameWidth() - PageSize) / 2;
    public static int ZureY() => (view_.GetGameHeight() - PageSize) / 2;

    /// <summary>The person under the cursor.</summary>
    public Human_K? GetHuman() => HumanManager.GetInstance().GetHuman((int)camera.cursor_pos.x, (int)camera.cursor_pos.y);

    /// <summary>Ask for a new picture of the map or of the lower bar. Both are painted anew in every frame, since people walk there.</summary>
    public void SetAllDraw() { }
    public void SetBottomBarDraw() { }

    public void InitOffscreen() => imgOffscreen = MyCreateOffscreen();

    /// <summary>The building alone, into whatever is being painted.</summary>
    public void UpdateOffscreen()
    {
        if (Graphics.GetCurrent() is { } g) Building.Draw(g);
    }

    /// <summary>The last two values are not used. Of the map's pieces only steps, doors and half walls are sheets.</summary>
    public void InsertGameObject(int type, int id, int depth, int img, int seb, int frame, int x, int y, int dark, int layer)
    {
        bool isSheet = type != Map.GOBJTYPE_MAPCHIP || id is Tenant.TENANT_ID_STAIRS1 or Tenant.TENANT_ID_STAIRS2 or Tenant.TENANT_ID_ESCALATOR
            || img is Pictures.Common.HalfWalls or Pictures.Common.Escalator or Pictures.Common.Elevator or Pictures.Common.Entrance;
        Building.InsertGameObject(depth, new(type, x, y, id, img, isSheet ? seb : DepthPool.NoSheet, frame));
    }

    public void ProgressTime(int add, int frameCount) => autoSave_ |= p_data.ProgressTime(add, frameCount);
    public void ClearZSortObjects() => Building.ClearZSortObjects();
    public void DrawZSortObjects2(Graphics g, int layer) => Building.DrawZSortObjects2(g);

    public bool TenantMoveMode2(int no)
    {
        buildNo_ = no;
        return true;
    }

    public void Proc_connectionElevator(ChipModel? buildModel, int start_x, int start_y, int end_x, int end_y) => Building.JoinShafts(start_x);

    public int GetBuildRoadCost(ChipModel model, int start_x, int start_y, int end_x, int end_y) =>
        Building.PriceOf(model, start_x, start_y, end_x, end_y);

    /// <param name="tenantSpace_id">0 the shop or facility, 1 the stairs, 2 the bare floor.</param>
    /// <param name="flg_tenantMove">It will stand elsewhere: no refund, no talk.</param>
    public void Proc_destructTenantSpace(int tenantSpace_id, int address_x, int address_y, bool flg_tenantMove = false) =>
        Building.Remove(tenantSpace_id, address_x, address_y, flg_tenantMove);

    public void Move_tenant(int body_x, int body_y, int next_body_x, int next_body_y) =>
        Building.Move(Building.tenant[body_y][body_x], next_body_x, next_body_y);

    public void Regist_topHelp(string str, int wait = 0) => PlayerData.Notice(str, wait);
    public void Update_topHelp() => topHelp_cnt = Math.Max(0, topHelp_cnt - 1);

    public void Draw_topHelp(Graphics g)
    {
        if (topHelp_cnt > 0) Draw_hishoTalk(g, topHelp_str);
    }

    public void Draw_hishoTalk(Graphics g, string message) => apdat_.Draw_helpMessage(g, message, HelpLineY);

    public bool Ch_DrawMiddleWindow() => p_data.flg_middleWindow;
    public void Regist_middleWindow() => p_data.OpenMiddleWindow(PlayerData.MIDDLEWINDOW_MODE_REPORT, Save[AppData.SAVEI_YEAR], Save[AppData.SAVEI_MONTH]);
    public void Regist_saleWindow() => p_data.OpenMiddleWindow(PlayerData.MIDDLEWINDOW_MODE_SALE, Save[AppData.SAVEI_YEAR], Save[AppData.SAVEI_MONTH]);

    /// <summary>Counts for how long the player has only been looking at a shop.</summary>
    public void Update_btmMessage()
    {
        if (canvas_.GetKeyState() != 0) btmMessage_cnt = 0;
        else if (!canvas_.CheckKeyRepeat(Arrows) && camera.camera_mode == Camera.CAMERA_MODE_TENANTCUSTOMER) btmMessage_cnt = (btmMessage_cnt + 1) % int.MaxValue;
    }

    /// <summary>Which message is shown after a number of updates.</summary>
    public static int GetAnimeId(int count)
    {
        int first = BTMMESSAGE_ANIME[0] + BTMMESSAGE_ANIME[1], further = BTMMESSAGE_ANIME[2] + BTMMESSAGE_ANIME[3];
        return count < first ? 0 : (count - first) / further + 1;
    }

    /// <summary>How far it has scrolled; 0 while it holds.</summary>
    public static int GetAnimeScrollCnt(int count)
    {
        int first = BTMMESSAGE_ANIME[0] + BTMMESSAGE_ANIME[1], further = BTMMESSAGE_ANIME[2] + BTMMESSAGE_ANIME[3];
        return Math.Max(0, count < first ? count - BTMMESSAGE_ANIME[0] : (count - first) % further - BTMMESSAGE_ANIME[2]);
    }
}
