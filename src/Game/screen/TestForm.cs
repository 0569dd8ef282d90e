namespace form;

/// <summary>
/// The main screen. Each update it runs the steps of the simulation, or the tool with which the player edits the store;
/// each picture it shows a stretched piece of the map, which was painted just before, and the bars above it.
/// </summary>
public partial class TestForm : MyFormBase
{
    public const int
        STATE_MAIN = 0, STATE_BUILD = 1, STATE_BUILD_ROAD = 2, STATE_DESTRUCT = 3, STATE_TENANTMOVE = 4, STATE_SALE = 5,
        STATE_HINT_ON = 6, STATE_HINT_OFF = 7, STATE_CAPTURE = 8, STATE_CAPTURE_EXE = 9;

    /// <summary>The map begins below the upper bar, and the lower bar is as high.</summary>
    public const int VIEW_X = 0, VIEW_Y = Camera.VIEW_Y, BOTTOM_INFO_BAR = 22;

    /// <summary>Of each state: left and right soft key, and the tool that the player gets. The hint's key follows its setting.</summary>
    static readonly (int Left, int Right, Func<Tool>? Tool)[] states_ =
    [
        (AppData.SOFT_SAVE, AppData.SOFT_MENU, null),
        (AppData.SOFT_HINT, AppData.SOFT_MODORU, () => new BuildTool()),
        (AppData.SOFT_HINT, AppData.SOFT_MODORU, () => new RoadTool()),
        (AppData.SOFT_HINT, AppData.SOFT_MODORU, () => new DemolishTool()),
        (AppData.SOFT_HINT, AppData.SOFT_MODORU, () => new MoveTool()),
        (AppData.SOFT_HINT, AppData.SOFT_MODORU, () => new SaleTool()),
        (AppData.SOFT_HINT_ON, AppData.SOFT_MODORU, null),
        (AppData.SOFT_HINT_OFF, AppData.SOFT_MODORU, null),
        (AppData.SOFT_NONE, AppData.SOFT_MODORU, () => new CaptureTool()),
        (AppData.SOFT_NONE, AppData.SOFT_NONE, () => new CaptureTool()),
    ];

    public static int state_;

    /// <summary>In the player's hand.</summary>
    internal Tool? tool_;

    internal MapTouch touch_;

    public static Camera camera = null!;
    public PlayerData p_data = null!;

    /// <summary>One page for the whole game: it is opened again and again.</summary>
    public SubForm menu_ = null!;

    /// <summary>Frames since the state changed.</summary>
    public int frame_;

    int[] Save => apdat_.save_.ints;
    int[] SystemSave => apdat_.sysSave_.ints;
    long Money => apdat_.save_.lngs[AppData.SAVEL_MONEY];
    static Map Building => Map.GetInstance();

    /// <summary>The player edits the store; the simulation stands still.</summary>
    internal static bool IsEditing => state_ != STATE_MAIN && !isCaptureState();

    public TestForm() : base(AppData.FORMID_TEST) => touch_ = new(this);

    public override bool Init()
    {
        base.Init();
        p_data = PlayerData.GetInstance();
        camera = Camera.GetInstance();
        menu_ = new(SubForm.TYPE_MAIN_MENU, 1, 24);
        canvas_.DecideKeyState();
        scale_ = Save[AppData.SAVEI_SCALE] > 0 ? Save[AppData.SAVEI_SCALE] : 100;
        touch_ = new(this);
        ChangeState(STATE_MAIN);
        ClearScript();
        autoSave_ = hasLived_ = isBehind_ = false;
        InitFpsBoost();
        apdat_.PlayBgm(AppData.RESSOUND_SND_BGM_MAIN_NORMAL);
        p_data.CreateEquipBuildV();
        ApartArea.AREA_NAME[ApartArea.AREA_ID_DEPART] = apdat_.save_.strs[AppData.SAVES_NAME];
        (Camera.VIEW_W, Camera.VIEW_H) = ViewSize;
        IApplication.SetScreenLimit(false);
        return true;
    }

    public override bool Resume()
    {
        InitFpsBoost();
        return base.Resume();
    }

    public override bool Finish()
    {
        base.Finish();
        imgOffscreen?.Dispose();
        imgOffscreen = null;
        return true;
    }

    public void ChangeState(int state)
    {
        SetStateSoftLabel(state);
        dialog_ = null;
        touch_.cursorPlaced_ = false;
        frame_ = 0;
        isBehind_ |= IsEditing;
        state_ = state;
        tool_ = states_.ElementAtOrDefault(state).Tool?.Invoke();
        tool_?.screen_ = this;
        if (state == STATE_MAIN && camera.camera_mode == Camera.CAMERA_MODE_SCOPE_NORMAL)
            SetSoftLabels(AppData.SOFT_CHANGE, AppData.SOFT_MENU);
        else if (state == STATE_BUILD && Model.IsStep)
            SetSoftLabels(AppData.SOFT_CHANGE, AppData.SOFT_MODORU);
        step_direct = 0;
        ClearTenantRect();
        tool_?.MarkPlaces();
        if (state == STATE_MAIN) Building.ResetUnderExplain();    // a refusal goes with its tool
        if (IsEditing) Camera.MakeRoom(VIEW_H + VIEW_Y - Bottom, HelpLineHeight);
    }

    internal void LeaveTool() => ChangeState(STATE_MAIN);

    public void SetStateSoftLabel(int state)
    {
        if ((uint)state >= (uint)states_.Length) return;
        Log.Info($"apdat_.sysSave_.ints[AppData.SYSSAVEI_BUILD_HINT] : {SystemSave[AppData.SYSSAVEI_BUILD_HINT]}");
        var (left, right, _) = states_[state];
        if (left == AppData.SOFT_HINT)
            left = SystemSave[AppData.SYSSAVEI_BUILD_HINT] != 0 ? AppData.SOFT_HINT_OFF : AppData.SOFT_HINT_ON;
        SetSoftLabels(left, right);
    }

    public bool BuildMode(int no)
    {
        buildNo_ = no;
        ChangeState(Model.Check(ChipModel.FLAG_CONTINUE) ? STATE_BUILD_ROAD : STATE_BUILD);
        constructBlinkWait_ = 0;
        return true;
    }

    public bool DestructMode()
    {
        ChangeState(STATE_DESTRUCT);
        return true;
    }

    public bool TenantMoveMode()
    {
        ChangeState(STATE_TENANTMOVE);
        return true;
    }

    public override string ToString() => $"TestForm:{state_}";
}
