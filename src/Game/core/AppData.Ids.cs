namespace main;

/// <summary>Numbers by which screens, sets, records and events are known.</summary>
public partial class AppData
{
    public const int APPLI_VERSION = 224, PID = 30;

    public const int
        FORMID_BOOT = 0,
        FORMID_TITLE = 1,
        FORMID_GAME = 2,
        FORMID_RANK = 3,
        FORMID_SUB = 4, // every menu page
        FORMID_DEBUG = 5,
        FORMID_TEST = 6; // the main screen

    /// <summary>Store of the system record and the saved games, and store of the packaged archives.</summary>
    public const int RS_SYSTEM = 0, RS_RESOURCE = 1;

    public const int RSSYS_SYSSAVE = 0, RSSYS_SAVE1 = 1, RSSYS_SAVE2 = 2, RSSYS_AUTO1 = 3, RSSYS_AUTO2 = 4;

    public const int
        RSRES_XLS = 0,
        RSRES_COMMON = 1,
        RSRES_COMMON2 = 2,
        RSRES_HUMAN = 3,
        RSRES_EVENT = 4,
        RSRES_AREA = 5,
        RSRES_SALE = 6,
        RSRES_TITLE = 7,
        RSRES_SOUND = 8;

    /// <summary>Names of both stores' records; those of the second are the packaged archives.</summary>
    public static readonly string[][] RSFILENAMESS =
    [
        ["system", "save1", "save2", "auto1", "auto2"],
        ["xls", "common", "common2", "human", "event", "area", "sale", "title", "sound"],
    ];

    /// <summary>Events that the program itself starts.</summary>
    public const int EVENT_NEWGAME = 0, EVENT_INIT_REGI100 = 19, EVENT_RANKING1 = 29;

    public const int TALK_MSG_ID_INIT_NONROUTE = 57;

    /// <summary>The first customer among the characters that can talk.</summary>
    public const int CHARA_CUSTOMER_START = 4;

    /// <summary>Kinds of tables that <see cref="AdjustDataList"/> orders by id.</summary>
    public const int DATA_CHIP = 0, DATA_EVENT = 1;

    /// <summary>Fields of a node on a route map.</summary>
    public const int
        NODE_COST = 0,
        NODE_HCOST = 1,
        NODE_X = 2,
        NODE_Y = 3,
        NODE_FROM_X = 4,
        NODE_FROM_Y = 5,
        NODE_FIX = 6,
        NODE_QUEUE = 7,
        NODE_END = 8;

    public const int TROPHY_ZUZUZURI = 0, TROPHY_MANYFLOOR_5 = 9, TROPHY_END = 10;
    public const int TROPHY_GET_NONE = 0, TROPHY_GET_START = 1, TROPHY_GET_ALREADY = 2;

    /// <summary>Clock ticks of a week, of a day's second, and of one step of the simulation.</summary>
    public const int WEEK_SECOND = 10800, DAY_SECOND = 20, FRAME_TIME = 27;

    public const int WeeksOfMonth = 4, MonthsOfYear = 12, TicksOfMonth = WeeksOfMonth * WEEK_SECOND;

    public const int ONE_DAY_WEEK = 4, ENDING_YEAR = 15, STAY_WEEK = 2, EVA_MAX = 1000, GAMEEVA_MAX = 100;

    public const int STEP_X = 30, STEP_Y = 15, SIZE_W = 60, SIZE_H = 29;

    public const int
        CHIP_KOUZI = 0,
        CHIP_GROUND = 4,
        CHIP_LOBBY_OUTCOUNTER = 38,
        CHIP_LOBBY_CORRIDOR = 39,
        CHIP_LOBBY_INCOUNTER = 40,
        CHIP_LOBBY_ENTRANCE = 41;
}
