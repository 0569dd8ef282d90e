namespace data_lumo;

/// <summary>
/// A cell of the building's grid, made once: empty, a corridor, or a piece of something built. A building is written into
/// every cell that it covers; the leftmost one, its head, owns the shop's business and draws the picture. Stairs live in a
/// second part of the same cell, with a model, a head and a size of their own.
/// </summary>
public partial class Tenant
{
    /// <summary>Steps after a shop's shutter came down during which a balloon tells that it is closed.</summary>
    public const int SHUTTER_BALLOON_TIME = 60;

    /// <summary>Shops whose first opening is news, and the bit that remembers it.</summary>
    static readonly (int Model, int Bit, Action Tell)[] openings =
    [
        (TENANT_ID_MOVIE, PlayerData.EVENT_ACT3_BUILD_MOVIE, StoreNews.FirstCinema),
        (TENANT_ID_HOSPITAL, PlayerData.EVENT_ACT3_BUILD_HOSPITAL, StoreNews.FirstHospital),
        (TENANT_ID_AQUARIUM, PlayerData.EVENT_ACT3_BUILD_AQUARIUM, StoreNews.FirstAquarium),
        (TENANT_ID_CAJINO, PlayerData.EVENT_ACT3_BUILD_CAJINO, StoreNews.FirstCasino),
        (TENANT_ID_PURANETA, PlayerData.EVENT_ACT3_BUILD_PURANETA, StoreNews.FirstPlanetarium),
        (TENANT_ID_CONVINI, PlayerData.EVENT_ACT3_BUILD_COVINI, StoreNews.FirstConvenienceStore),
        (TENANT_ID_SERVICECOUTER, PlayerData.EVENT_ACT3_BUILD_SERVICECOUNTER, StoreNews.FirstServiceCounter),
    ];

    static AppData apdat_ => AppData.GetInstance();
    static PlayerData p_data => PlayerData.GetInstance();

    public bool flg_exist;

    /// <summary>Floor row and column.</summary>
    public int floor, house_number;

    /// <summary>Direction of the stairs: upper end right 0, left 1.</summary>
    public int direct;

    /// <summary>Column and row of the head, and size in cells: of the building and of the stairs.</summary>
    public readonly int[] body_x = new int[2], body_y = new int[2], size_yoko = new int[2], size_tate = new int[2];

    /// <summary>Steps until the building is finished.</summary>
    public int construction_cnt;
    public int depart_setup;

    /// <summary>People who wait here, at a shop or at an elevator's door; −1 is a free place.</summary>
    public readonly int[] procession = new int[MAX_PROCESSTION];

    /// <summary>Joined to the ground floor; reachable from it on foot.</summary>
    public bool ch_connectGround, ch_movingGround;

    /// <summary>The shop is open.</summary>
    public bool flg_business;

    /// <summary>How far the shutter is up, and the steps since it came down.</summary>
    public int cnt_shutter, cnt_shutterFukidashi = SHUTTER_BALLOON_TIME;

    public ChipModel? chip_tenant, chip_step;
    public int chip_tenantId = -1, chip_stepId = -1;

    /// <summary>The cell's place in the search for ways.</summary>
    public readonly MovePoint move_point;
    public Elevator? elevator;
    public Entrance? entrance;

    /// <summary>Only in the head of a shop.</summary>
    public TenantData? tenantData;

    /// <summary>Steps, for what blinks.</summary>
    public int frame;

    /// <summary>The chosen model, or a sale, can be put here.</summary>
    public bool flg_build;
    public bool flg_hitCursor;

    /// <summary>In view, and where there.</summary>
    public bool flg_inDisplay;
    public readonly int[] disp_pos = new int[2];

    /// <summary>Mark of the flood that finds what can be reached.</summary>
    public bool ch_movingGround_finish;

    public readonly EffectObj ef_equipBonus = new();
    public readonly Vector3D ef_screenPos = new();

    public Tenant(int in_floor, int in_house_number)
    {
        (floor, house_number) = (in_floor, in_house_number);
        move_point = new(in_house_number, in_floor);
        Init();
    }

    /// <summary>The cell in which the building, or the stairs, begin.</summary>
    public bool IsHead => house_number == body_x[ID_TENANT] && floor == body_y[ID_TENANT];
    public bool IsStepHead => house_number == body_x[ID_STEP] && floor == body_y[ID_STEP];
    public bool IsShopHead => chip_tenant?.type_ == TYPE_TENANT && IsHead;

    /// <summary>The cell that stands for the whole building, and owns a shop's business.</summary>
    public Tenant Head => Map.GetInstance().tenant[body_y[ID_TENANT]][body_x[ID_TENANT]];

    /// <summary>A floor of an elevator.</summary>
    public bool IsShaft => flg_exist && chip_tenant?.type_ == TYPE_ELEVATOR;

    /// <summary>Nobody waits, no balloons.</summary>
    public void Init()
    {
        Array.Fill(procession, -1);
        ClearBalloons();
    }

    /// <summary>Nobody here waits for this person any longer.</summary>
    public void Forget(int person)
    {
        Leave(procession, Array.IndexOf(procession, person));
        if (elevator != null) Leave(elevator.pro_inElevator, Array.IndexOf(elevator.pro_inElevator, person));
        if (tenantData == null) return;
        if (tenantData.regiUseCustomerId == person) tenantData.regiUseCustomerId = TenantData.USER_NONE;
        int place = Array.IndexOf(tenantData.userSpace, person);
        if (place >= 0) tenantData.userSpace[place] = TenantData.USER_NONE;
    }

    /// <summary>Those behind the place move up; −1 is no place.</summary>
    public static void Leave(int[] line, int place)
    {
        if (place < 0) return;
        Array.Copy(line, place + 1, line, place, line.Length - place - 1);
        line[^1] = -1;
    }

    /// <summary>Back to the empty cell before the first game.</summary>
    public void Reset()
    {
        flg_exist = flg_business = ch_connectGround = ch_movingGround = ch_movingGround_finish = flg_build = flg_hitCursor = flg_inDisplay = false;
        direct = construction_cnt = depart_setup = cnt_shutter = frame = flg_fukidashi = 0;
        cnt_shutterFukidashi = SHUTTER_BALLOON_TIME;
        for (int part = ID_TENANT; part <= ID_STEP; part++) body_x[part] = body_y[part] = size_yoko[part] = size_tate[part] = 0;
        (chip_tenant, chip_step, chip_tenantId, chip_stepId) = (null, null, -1, -1);
        (elevator, entrance, tenantData) = (null, null, null);
        ef_equipBonus.flg_exist = false;
        move_point.flg_connect = MovePoint.FLG_NOTEXIST;
        move_point.ClearEdges();
        Init();
    }

    /// <summary>Puts a model into the cell; the corridor is a cell without any.</summary>
    public void Build(ChipModel model, int in_body_x, int in_body_y, int in_size_yoko, int in_size_tate, int in_direct = 0)
    {
        flg_exist = true;
        if (model.type_ is TYPE_STAIR or TYPE_ESCALATOR)
        {
            (chip_step, chip_stepId, direct) = (model, model.id_, in_direct);
            SetBody(ID_STEP);
        }
        else if (model.id_ != TENANT_ID_ROUTE)
        {
            (chip_tenant, chip_tenantId) = (model, model.id_);
            SetBody(ID_TENANT);
        }
        Map.GetInstance().SetDepartParts();
        if (model.buildWait_ != 0) construction_cnt = model.buildWait_;

        void SetBody(int part) =>
            (body_x[part], body_y[part], size_yoko[part], size_tate[part]) = (in_body_x, in_body_y, in_size_yoko, in_size_tate);
    }

    /// <param name="in_body_x">With in_body_y the head of what is torn down.</param>
    public void Destruct(int destruct_mode, int in_body_x, int in_body_y)
    {
        switch (destruct_mode)
        {
            case DESTRUCT_MODE_ALL:
                (flg_exist, chip_tenant, chip_step, chip_tenantId, chip_stepId) = (false, null, null, -1, -1);
                break;
            case DESTRUCT_MODE_TENANT_ONLY:
                if (chip_tenant != null) RemoveVehicles(chip_tenant, in_body_x, in_body_y);
                if (tenantData != null) p_data.RemoveTenantData(tenantData);
                (elevator, entrance, tenantData, chip_tenant, chip_tenantId) = (null, null, null, null, -1);
                break;
            case DESTRUCT_MODE_STEP_ONLY:
                (chip_step, chip_stepId) = (null, -1);
                break;
            default:
                return;
        }
        if (chip_tenant == null) construction_cnt = flg_fukidashi = 0;    // or what is built here next would have them
        Init();
        Map.GetInstance().SetDepartParts();
    }

    static void RemoveVehicles(ChipModel stop, int x, int y)
    {
        if (stop.Check(ChipModel.FLAG_TRAIN)) VehicleManager.GetInstance().DeleteTrain(x, y);
        if (stop.Check(ChipModel.FLAG_BUS)) VehicleManager.GetInstance().DeleteBus(x, y);
        if (stop.Check(ChipModel.FLAG_HELI)) VehicleManager.GetInstance().DeleteHeli(x, y);
    }

    /// <summary>One step of the simulation.</summary>
    public void Update()
    {
        if (construction_cnt > 0 && chip_tenant != null)
        {
            construction_cnt--;
            if (construction_cnt == 0 && IsHead && chip_tenant.type_ != TYPE_ELEVATOR) Finish(chip_tenant);
        }
        ChFukidashi();
        frame = (frame + 1) % int.MaxValue;
        elevator?.Update();
        entrance?.Update();
        Update_money();
        Update_tf();
    }

    /// <summary>The scaffold is gone: the building opens.</summary>
    void Finish(ChipModel model)
    {
        flg_fukidashi |= FLG_FUKIDASHI_OPEN;
        if (model.Likes(floor)) flg_fukidashi |= FLG_FUKIDASHI_COMPATIBLE;
        SpFloor.Ch_spFloorMain(this);
        if (!ch_movingGround && AppData.FirstTime(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_NOROUTETENANT)) StoreNews.FirstCutOff();
        if (tenantData == null) return;
        foreach (var (id, bit, tell) in openings)
            if (id == model.id_ && AppData.FirstTime(ref p_data.flg_eventAct3, bit)) tell();
    }

    /// <summary>Makes the shop a member of a special floor.</summary>
    /// <param name="flg_effect">1: with a balloon.</param>
    public void SetSpFloorData(int spFloor_id, int flg_effect)
    {
        int bit = 1 << spFloor_id;
        if (tenantData == null || (tenantData.flg_spFloor & bit) != 0) return;
        tenantData.flg_spFloor |= bit;
        if (flg_effect != 0) flg_fukidashi |= FLG_FUKIDASHI_SPFLOOR;
        tenantData.SetParamData();
    }
}
