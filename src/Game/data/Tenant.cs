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

    /// <summary>Keys by which others sort shops.</summary>
    public int temp_param1, temp_param2, temp_param3;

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

    /// <summary>Nobody waits, no balloons.</summary>
    public void Init()
    {
        Array.Fill(procession, -1);
        ClearBalloons();
    }

    /// <summary>As in a new building.</summary>
    public void Reset() => throw new NotImplementedException();

    public void Build(ChipModel model, int in_body_x, int in_body_y, int in_size_yoko, int in_size_tate) => throw new NotImplementedException();
    public void Destruct(int destruct_mode, int in_body_x, int in_body_y) => throw new NotImplementedException();
    public void Update() => throw new NotImplementedException();
    public void SetSpFloorData(int spFloor_id, int flg_effect) => throw new NotImplementedException();
}
