namespace form;

/// <summary>
/// The main screen. Each update it runs the steps of the simulation, or the tool with which the player edits the store;
/// each picture it shows a stretched piece of the map, which was painted just before, and the bars above it.
/// </summary>
public partial class TestForm() : MyFormBase(6)
{
    public const int
        STATE_MAIN = 0, STATE_BUILD = 1, STATE_BUILD_ROAD = 2, STATE_DESTRUCT = 3, STATE_TENANTMOVE = 4, STATE_SALE = 5,
        STATE_HINT_ON = 6, STATE_HINT_OFF = 7;

    /// <summary>The map begins below the upper bar, and the lower bar is as high.</summary>
    public const int VIEW_X = 0, VIEW_Y = 22, BOTTOM_INFO_BAR = 22;

    public static int state_;

    /// <summary>Size of the map's part of the view.</summary>
    public static int VIEW_W = 240, VIEW_H = 196;

    /// <summary>Zoom in percent.</summary>
    public static int scale_ = 100;
    public static bool flg_allDraw, mode_sale_now, build_OK;
    public static int mode_sale_hanabi, mode_hanabi_tenant, tenantAllNow, mapchipScaleCount_;
    public static Offscreen? imgOffscreen;

    /// <summary>The current touch drags the cursor.</summary>
    public static bool touchBuildDrag_, isBuildTrack_;

    /// <summary>Model that is built or moved: its place in the table of models.</summary>
    public int buildNo_;

    /// <summary>Upper end of the stairs to be built: 0 right, 1 left.</summary>
    public int step_direct;

    /// <summary>Counts down after the tool was chosen.</summary>
    public int buildEffectWait_;

    public void SetAllDraw() => flg_allDraw = true;
    public void ChangeState(int state) => throw new NotImplementedException();
    public bool BuildMode(int no) => throw new NotImplementedException();
    public bool DestructMode() => throw new NotImplementedException();
    public bool TenantMoveMode() => throw new NotImplementedException();
    public void SetPutTenantRect(int model_id) => throw new NotImplementedException();
    public void ClearTenantRect() => throw new NotImplementedException();
    public void Regist_topHelp(string str, int wait) => throw new NotImplementedException();
    public void Regist_topHelp(string str) => throw new NotImplementedException();
    public void SetBottomBarDraw() { }
    public static int GetGameWidth() => throw new NotImplementedException();
    public static int GetGameHeight() => throw new NotImplementedException();
    public static int GetScaleMin() => throw new NotImplementedException();
    public static int GetScaleMax() => 200;
    public void SetScale(int scale) => throw new NotImplementedException();
    public bool Ch_DrawMiddleWindow() => throw new NotImplementedException();
    public int GetMiddleWindowMode() => throw new NotImplementedException();
    public Offscreen MyCreateOffscreen() => throw new NotImplementedException();
}
