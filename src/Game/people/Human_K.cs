namespace game_lumo;

/// <summary>
/// One person of the store, customer or clerk: data and a queue of commands, nothing more. In every simulation step the
/// person runs the command at the head of its queue, which moves it a little or waits. Steps never wait and never fail:
/// a plan that breaks is replaced by another one.
/// </summary>
public partial class Human_K
{
    public const int INTENANT_BUYITEM_MAX = 15, ITEM_BAG_NUM = 4, EF_TENANTITEM_NUM = 10;
    public const int DRAW_MODE_DRAW = 0, DRAW_MODE_ZSORT = 1, DRAW_MODE_H_ZSORT = 2;

    /// <summary>Bits of <see cref="flg_anime"/>: what the person is seen doing.</summary>
    public const int
        ANIME_WALK = 1, ANIME_DIRECT = 2, ANIME_USEREGI = 4, ANIME_JAMP = 8, ANIME_CLERKACT = 16, ANIME_TEATIME = 32, ANIME_GETITEM = 64,
        ANIME_ROTATE = 128, ANIME_TOLET = 256, ANIME_REST = 512, ANIME_REFRESH = 1024, ANIME_ADMIRE = 2048;

    /// <summary>Bits of <see cref="flg_move"/>: where the person is going, and how.</summary>
    public const int
        FLG_RETURNROUTE = 1, FLG_HASHIGO = 2, FLG_MOVE_IMPOSSIBLE = 4, FLG_ELEVATOR_IN = 8, FLG_ELEVATOR_HIDE_BACK = 16,
        FLG_ELEVATOR_OUT_CLO = 32, FLG_ELEVATOR_OUT_GO = 64, FLG_ESCALATOR_USE = 128, FLG_BUY = 256, FLG_SHOPPING_BAG = 512,
        FLG_NODISP_BAG = 1024, FLG_SHOPPING_CAGO = 2048, FLG_SHOPPING_TABLE = 4096, FLG_STAIR_USE = 8192;

    /// <summary>Steps of the little shows: happiness gained, hearts, hops, clerks at work.</summary>
    public const int
        GET_HAPPY_TIME_P1 = 10, GET_HAPPY_TIME_P2 = 12, GET_HAPPY_TIME_P3 = 10, GET_HAPPY_TIME_P4 = 10, GET_HAPPY_END_TIME = 42,
        GET_HAPPY_H = 25, GET_HAPPY_WAIT = 5,
        GET_HEART_END_TIME = 30, GET_HEART_HEART_STOP = 2, GET_HEART_AFTER = 1, GET_HEART_WAIT = 15,
        ANIME_USEREGI_TIME_P1 = 8, ANIME_USEREGI_TIME_P2 = 8,
        ANIME_JAMP_TIME = 6, ANIME_JAMP_DIS = 80000, ANIME_JAMP_NUM = 2, ANIME_JAMP_WAIT = 3, ANIME_JAMP_RATE = 30,
        CLERKACT_FRAME = 20, CLERKACT_NUM = 4;

    /// <summary>A clerk stops for an action in one of this many steps.</summary>
    public const int CLERKACT_RATE = 120;
    public static readonly int[] CLERK_ACT_RAND = [50, 100, 100, 100];

    static AppData apdat_ => AppData.GetInstance();
    static PlayerData p_data => PlayerData.GetInstance();

    /// <summary>Place in the pool; the lines and places of shops and elevators hold this number.</summary>
    public int id;

    /// <summary>0: the place in the pool is free.</summary>
    public int flg_exist;

    /// <summary>Steps, modulo 1000.</summary>
    public int frame;

    /// <summary>Points {column, floor row, flags of the node} still to go, the destination first; used up from the end.</summary>
    public Vector<int[]> route_data = new();

    public readonly Vector3D pos = new(), old_pos = new(), g_pos = new(), screen_pos = new(), v = new(), a = new(), elevatorOut_pos = new();

    public int flg_anime, cnt_anime, flg_move, seb_id, img_id, floor_number;

    /// <summary>{column, floor row}: where the person stands, and where its route ends.</summary>
    public readonly int[] address = new int[2], goal_address = new int[2];
    public int goal_tenantId;

    /// <summary>Progress within a step of several phases.</summary>
    public int mpoint_index;

    /// <summary>Side of the doorway, 0 left, 1 right.</summary>
    public int entrance_direct;

    /// <summary>Set by the elevator: steps to wait before getting off.</summary>
    public int wait_elevatorOut;

    public int c_data_id;
    public Customer? c_data;
    public int clerk_id, clerk_afterActBonus;

    /// <summary>Passes still to go in this shop, and what was taken: 0 an article, 1 a fine one, −1 nothing.</summary>
    public int inTenant_buyNum, inTenant_buyIndex;
    public readonly int[] inTenant_buyList = new int[INTENANT_BUYITEM_MAX];
    public int item_bag;

    /// <summary>Shops paid in on this trip, and those in a row on one floor.</summary>
    public int hashigo_cnt, hashigo_useCommonFlor;

    /// <summary>Columns of the shops already chosen on this floor, a bit each.</summary>
    public int flg_tuseHNum;

    public int flg_fukidashi, cnt_fukidashi, wait_fukidashi, id_fukidashi;

    /// <summary>Whether the word has found a place in the map's picture; null before it was looked for.</summary>
    internal bool? isHeard_;

    public int getHappyPoint, cnt_getHappyPoint;
    public bool flg_getHappyPoint;
    public int disp_heartEfPoint, cnt_getHeartPoint, heart_getNum;
    public bool flg_getHeartPoint, heart_overLine;
    public readonly int[] heart_screenPos = new int[2];

    public bool flg_disp, flg_hitCursor;
    public JampObj jamp_obj = new();
    public readonly EffectObj[] ef_tenantItem = new EffectObj[EF_TENANTITEM_NUM];
    public int ef_tenantItem_index;

    /// <summary>Steps spent cut off from everything.</summary>
    public int imPossible_cnt;

    public Human_K(int id)
    {
        this.id = id;
        for (int i = 0; i < ef_tenantItem.Length; i++) ef_tenantItem[i] = new();
    }
}
