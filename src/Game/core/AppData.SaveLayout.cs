namespace main;

/// <summary>What the system record and a saved game hold, and what they hold at first.</summary>
public partial class AppData
{
    const int Year = 10000, Month = 100;

    public const int
        SYSSAVEI_VER = 0,
        SYSSAVEI_FLAG = 1,
        SYSSAVEI_DLCNT = 2,
        SYSSAVEI_BGM_LEVEL = 3,
        SYSSAVEI_SE_LEVEL = 4,
        SYSSAVEI_SAVE1_DATE = 6, // year × 10000 + month × 100 + week; -1 for an empty slot
        SYSSAVEI_SAVE2_DATE = 7,
        SYSSAVEI_AUTO1_DATE = 8,
        SYSSAVEI_AUTO2_DATE = 9,
        SYSSAVEI_CURRENT_SAVE = 10,
        SYSSAVEI_OPEN_HIGHSPEED = 11,
        SYSSAVEI_BUILD_HINT = 12,
        SYSSAVEI_SCREEN_ORIENTATION = 13,
        SYSSAVEI_CURRENCY = 14, // 0 yen, 1 dollars
        SYSSAVEI_PADMODE = 15,
        SYSSAVEI_ZUZUZURI_TWITTED = 16,
        SYSSAVEI_END = 17;

    /// <summary>Bits of <see cref="SYSSAVEI_FLAG"/>.</summary>
    public const int SYSSAVE_FLAG_RES_DOWNLOADED = 1, SYSSAVE_FLAG_RECEIVED = 2;

    public const int
        SYSSAVEL_HIGHSCORE = 0,
        SYSSAVEL_NET_HIGHSCORE = 1,
        SYSSAVEL_MONEY_HIGHSCORE = 2,
        SYSSAVEL_MONEY_NET_HIGHSCORE = 3,
        SYSSAVEL_END = 4;

    public const int
        SYSSAVES_HIGHSCORE_NAME = 0,
        SYSSAVES_MONEY_HIGHSCORE_NAME = 1,
        SYSSAVES_SAVE1_NAME = 2,
        SYSSAVES_SAVE2_NAME = 3,
        SYSSAVES_SAVE1_MONEY = 4,
        SYSSAVES_SAVE2_MONEY = 5,
        SYSSAVES_AUTO1_NAME = 6,
        SYSSAVES_AUTO2_NAME = 7,
        SYSSAVES_AUTO1_MONEY = 8,
        SYSSAVES_AUTO2_MONEY = 9,
        SYSSAVES_ERROR = 10,
        SYSSAVES_END = 11;

    /// <summary>One byte for each shop model, special floor and customer: what earlier games have found.</summary>
    public const int SYSSAVEB_DISCOVER_TENANT = 0, SYSSAVEB_DISCOVER_SPFLOOR = 1, SYSSAVEB_VISITORS = 2, SYSSAVEB_END = 3;

    public const int SYSSAVEP_END = 0;

    public const int SAVEP_EVENT_NUM = 0, SAVEP_END = 1;

    public const int
        SAVEI_SAVEVER = 0,
        SAVEI_YEAR = 1,
        SAVEI_MONTH = 2,
        SAVEI_WEEK = 3,
        SAVEI_TIME = 4, // clock ticks within the week
        SAVEI_CURSOR_X = 5,
        SAVEI_CURSOR_Y = 6,
        SAVEI_FLAG = 7,
        SAVEI_RIDE_TALK_CHARA = 8,
        SAVEI_MAIN_BGM_GRADE = 9,
        SAVEI_QUALITY = 10,
        SAVEI_GAME_SPEED = 11,
        SAVEI_ENDING = 12,
        SAVEI_SCALE = 13,
        SAVEI_END = 14;

    /// <summary>Bits of <see cref="SAVEI_FLAG"/>.</summary>
    public const int
        FLAG_BROADCAST = 1,
        FLAG_MERCHANT = 2,
        FLAG_INVEST = 4,
        FLAG_EXPL_ROAD = 256,
        FLAG_EXPL_BUILD_ROAD = 512,
        FLAG_EXPL_CUSTOMER_FOLLOW = 1024,
        FLAG_EXPL_HINT = 2048,
        FLAG_EXPL_TENANT_INFO = 4096;

    public const int SAVEL_MONEY = 0, SAVEL_PR = 1, SAVEL_VTR = 2, SAVEL_END = 3;

    public const int SAVES_NAME = 0, SAVES_END = 1;

    public const int
        SAVEB_DEPART = 0,
        SAVEB_PLAYERDATA = 1,
        SAVEB_CUSTOMER_OBJ = 2,
        SAVEB_CUSTOMERDATA = 3,
        SAVEB_CAMERA = 4,
        SAVEB_VEHICLE = 5,
        SAVEB_APART = 6,
        SAVEB_DELAY_EVENTS = 7,
        SAVEB_RIVAL = 8,
        SAVEB_END = 9;

    // Their lengths let the compiler ask for a first value of each name.
    public static readonly Property[] defSysSaveP_ = new Property[SYSSAVEP_END] { };
    public static readonly int[] defSysSaveI_ = new int[SYSSAVEI_END] { APPLI_VERSION, 0, 0, 5, 5, 0, -1, -1, -1, -1, 0, 0, 1, -1, 0, 1, 0 };
    public static readonly long[] defSysSaveL_ = new long[SYSSAVEL_END] { 0, 0, 0, 0 };
    public static readonly string[] defSysSaveS_ =
        new string[SYSSAVES_END] { "記録がありません", "記録がありません", "", "", "5000", "5000", "", "", "5000", "5000", "" };
    public static readonly byte[][] defSysSaveB_ = new byte[SYSSAVEB_END][] { [], [], [] };

    public static readonly Property[] defSaveP_ = new Property[SAVEP_END] { new() };
    public static readonly int[] defSaveI_ = new int[SAVEI_END] { 0, 0, 3, 0, 0, 0, 0, 255, -1, 0, 1, 0, 0, 80 };
    public static readonly long[] defSaveL_ = new long[SAVEL_END] { 2000, 20, 0 };
    public static readonly string[] defSaveS_ = new string[SAVES_END] { "" };
    public static readonly byte[][] defSaveB_ = new byte[SAVEB_END][] { [], [], [], [], [], [], [], [], [] };
}
