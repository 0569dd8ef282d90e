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

    public const int TALK_MSG_ID_INIT_NONROUTE = 57;

    /// <summary>Kinds of tables that <see cref="AdjustDataList"/> orders by id.</summary>
    public const int DATA_CHIP = 0, DATA_EVENT = 1;

    /// <summary>Clock ticks of a week, of a day's second, and of one step of the simulation.</summary>
    public const int WEEK_SECOND = 10800, DAY_SECOND = 20, FRAME_TIME = 27;

    public const int WeeksOfMonth = 4, MonthsOfYear = 12, TicksOfMonth = WeeksOfMonth * WEEK_SECOND;

    public const int ENDING_YEAR = 15;
}
