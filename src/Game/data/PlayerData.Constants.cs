namespace data_lumo;

public partial class PlayerData
{
    public const int FLOORNUM_MAX = 12, BFLOORNUM_MAX = 4;

    /// <summary>Stars of the best store.</summary>
    public const int DEPART_LV_MAX = 5;

    /// <summary>Rows of the report book; the last sums up whatever counts as profit.</summary>
    public const int REPORT_BUILD = 0, REPORT_TENANT = 1, REPORT_CLERK = 2, REPORT_APARTAREA = 3, REPORT_ELSE = 4, REPORT_BENEFIT = 5;

    /// <summary>What changes the popularity.</summary>
    public const int
        SALEPID_BUILDTENANT = 0, SALEPID_DESTRUCT = 1, SALEPID_REGULAR = 2, SALEPID_SALE = 3, SALEPID_SPFLOOR = 4,
        SALEPID_AREACONST = 5, SALEPID_MONTH = 6, SALEPID_REGULARBONUS = 7, SALEPID_USETENANT = 8, SALEPID_ADVERTISE = 9,
        SALEPID_EVENT = 10;
    public const int SALE_ADD_SEASON = 500, SALE_ADD_SPFLOOR_NEW = 700, SALE_ADD_SPFLOOR_ANY = 0;

    public const int DEPART_EFPUP_NUM = 3, MAX_EF_FIREWORK = 14;

    /// <summary>Steps of a fever, and of its end that is shown.</summary>
    public const int FEVER_TIME = 1200, FEVER_ENDANIME = 350;

    /// <summary>Ticks from a rise of the store's level until the next goals are shown.</summary>
    public const int NEXTRANKING_TIME = 18360;

    public const int CLERK_ID_NONE = -1;

    /// <summary>What else than a building stands on a district's plot.</summary>
    public const int APARTBLOCK_ID_RIVAL = -4, APARTBLOCK_ID_NONE2 = -3, APARTBLOCK_ID_NONE = -2, APARTBLOCK_ID_SALE = -1,
        APARTBLOCK_ID_DEPART = 0, DEPART_BLOCK_ID = 1;

    public const int WEATHER_SUN = 0, WEATHER_CLOUD = 1, WEATHER_RAIN = 2, WEATHER_SNOW = 3, WEATHER_FEVER = 4;
    public const int SEASON_SPRING = 0, SEASON_SUMMER = 1, SEASON_AUTUMN = 2, SEASON_WINTER = 3;
    public const int MIDDLEWINDOW_MODE_REPORT = 0, MIDDLEWINDOW_MODE_SALE = 1;

    /// <summary>Bits of flg_eventAct: talks and events that were shown once.</summary>
    public const int
        EVENT_ACT_ENDING = 1 << 0, EVENT_ACT_RIVALAPPEAR = 1 << 1, EVENT_ACT_INIT_BUILD = 1 << 2,
        EVENT_ACT_INIT_BUILDSTEP = 1 << 3, EVENT_ACT_INIT_BUILDEQUIP = 1 << 4, EVENT_ACT_INIT_BUILDSPECIAL = 1 << 5,
        EVENT_ACT_INIT_BUSINESS = 1 << 6, EVENT_ACT_INIT_BUYTENANT = 1 << 7, EVENT_ACT_INIT_BUYTENANT2 = 1 << 8,
        EVENT_ACT_INIT_NONROUTE_GROUND = 1 << 9, EVENT_ACT_INIT_NONROUTE_AIR = 1 << 10,
        EVENT_ACT_INIT_BADTIME = 1 << 11, EVENT_ACT_INIT_RAIN = 1 << 12, EVENT_ACT_INIT_FEVER = 1 << 13,
        EVENT_ACT_INIT_REGULARBONUS = 1 << 14, EVENT_ACT_INIT_CLERK = 1 << 15, EVENT_ACT_OPENMENU_SPECIAL = 1 << 16,
        EVENT_ACT_INIT_CUSTOMER = 1 << 17, EVENT_ACT_INIT_SALE = 1 << 18, EVENT_ACT_SELECT_NONCLERK = 1 << 19,
        EVENT_ACT_INIT_REQUEST = 1 << 20, EVENT_ACT_NOTINVEST_RATE = 1 << 21, EVENT_ACT_NOCLERK = 1 << 22,
        EVENT_ACT_INIT_NOROUTETENANT = 1 << 23, EVENT_ACT_INIT_SCCESSSERVICE = 1 << 24,
        EVENT_ACT_INIT_UNDERG = 1 << 28, EVENT_ACT_INIT_CLERK_SELECT = 1 << 25, EVENT_ACT_RANKUP_VODEZAR = 1 << 26,
        EVENT_ACT_RANK_UNDERPRIRANK = 1 << 27;

    /// <summary>Bits of flg_eventAct2.</summary>
    public const int
        EVENT_ACT2_INIT_SDEVELOP = 1 << 0, EVENT_ACT2_INIT_FALSE_SERVICE = 1 << 1,
        EVENT_ACT2_INIT_SELECT_OUT = 1 << 2, EVENT_ACT2_INIT_LVUP = 1 << 3, EVENT_ACT2_INIT_ADVER = 1 << 4,
        EVENT_ACT2_INIT_FALSE_GOAL = 1 << 5, EVENT_ACT2_INIT_SPFLOOR_D = 1 << 6, EVENT_ACT2_INIT_RANKUP = 1 << 7,
        EVENT_ACT2_INIT_BONUS = 1 << 8, EVENT_ACT2_ADVER0 = 1 << 9, EVENT_ACT2_REQUEST_BUS = 1 << 10,
        EVENT_ACT2_REQUEST_ESCALATOR = 1 << 11, EVENT_ACT2_REQUEST_ELEVATOR = 1 << 12,
        EVENT_ACT2_CANNOT_RANKUP = 1 << 13, EVENT_ACT2_GO_1STAR = 1 << 14, EVENT_ACT2_GO_1STAR2 = 1 << 15,
        EVENT_ACT2_INIT_RANKING = 1 << 16, EVENT_ACT2_INIT_REGULAR = 1 << 17, EVENT_ACT2_RBONUS_FREND = 1 << 18,
        EVENT_ACT2_RBONUS_MONEY = 1 << 19, EVENT_ACT2_RBONUS_HEART = 1 << 20, EVENT_ACT2_RBONUS_TENANT = 1 << 21,
        EVENT_ACT2_TORANKUP_MIN = 1 << 22, EVENT_ACT2_CAN_CHANGECLERK = 1 << 23, EVENT_ACT2_CHANGE_T = 1 << 24;

    /// <summary>Bits of flg_eventAct3.</summary>
    public const int
        EVENT_ACT3_INIT_SPFLOOR = 1 << 0, EVENT_ACT3_INIT_TICOME_500OVER = 1 << 1,
        EVENT_ACT3_INIT_TICOME_5000OVER = 1 << 2, EVENT_ACT3_CUSTOMER1000 = 1 << 3, EVENT_ACT3_BUILD_BUS = 1 << 4,
        EVENT_ACT3_BUILD_STATION = 1 << 5, EVENT_ACT3_BUILD_HELI = 1 << 6, EVENT_ACT3_INIT_BADBUSINESS = 1 << 7,
        EVENT_ACT3_INIT_LOSTITEM = 1 << 8, EVENT_ACT3_INIT_FEVER = 1 << 9, EVENT_ACT3_INIT_QUALITY100 = 1 << 10,
        EVENT_ACT3_INIT_TOPIC200 = 1 << 11, EVENT_ACT3_INIT_REGI100 = 1 << 12, EVENT_ACT3_INIT_LV10TENANT = 1 << 13,
        EVENT_ACT3_BUILD_MOVIE = 1 << 14, EVENT_ACT3_BUILD_HOSPITAL = 1 << 15, EVENT_ACT3_BUILD_AQUARIUM = 1 << 16,
        EVENT_ACT3_BUILD_CAJINO = 1 << 17, EVENT_ACT3_BUILD_PURANETA = 1 << 18, EVENT_ACT3_BUILD_COVINI = 1 << 19,
        EVENT_ACT3_BUILD_SERVICECOUNTER = 1 << 20, EVENT_ACT3_REGULARNUM88 = 1 << 21, EVENT_ACT3_RANKING1 = 1 << 22;

    /// <summary>Bits of flg_game: menus that are open.</summary>
    public const int
        GAME_OPEN_AREAAPART = 1 << 0, GAME_OPEN_BUYTENANT = 1 << 1, GAME_OPEN_SALE = 1 << 2, GAME_OPEN_CLERK = 1 << 3,
        GAME_RANK_TOP = 1 << 4;

    /// <summary>Bits of flg_newMark: menus marked as new.</summary>
    public const int
        NEWMARK_APARTAREA = 1 << 0, NEWMARK_BUYTENANT = 1 << 1, NEWMARK_CHANGECLERK = 1 << 2,
        NEWMARK_ADVERTISE = 1 << 3, NEWMARK_SALE = 1 << 4, NEWMARK_SPFLOOR = 1 << 5;

    public const int ADVER_TIRASHI = 0, ADVER_NET = 1, ADVER_CAR = 2, ADVER_BALOON = 3, ADVER_TV = 4, ADVER_NUM = 5;

    /// <summary>Rows of the score at the ending, and points for one of each.</summary>
    public const int
        CPOINT_ENDMONEY = 0, CPOINT_NUMREGULAR = 1, CPOINT_COMENUM = 2, CPOINT_GETHEARTNUM = 3,
        CPOINT_DISCOVER_TENANT = 4, CPOINT_END = 5;
    public const float
        MULTI_ENDMONEY = 0.1f, MULTI_NUMREGULAR = 1000, MULTI_COMENUM = 10, MULTI_GETHEARTNUM = 10,
        MULTI_DISCOVER_TENANT = 1000;

    /// <summary>Models that have a part of their own.</summary>
    public const int
        SP_TENANT_BUS = 6, SP_TENANT_STATION = 7, SP_TENANT_HELI = 8, SP_TENANT_MOVIE = 17, SP_TENANT_HOSPITAL = 33,
        SP_TENANT_AQUA = 38, SP_TENANT_BORING = 46, SP_TENANT_SENTOU = 47, SP_TENANT_TENBOUDAI = 66,
        SP_TENANT_OKUGAI = 72, SP_TENANT_BUSSAN = 76, SP_TENANT_FUDOU = 79, SP_TENANT_BAKEN = 81, SP_TENANT_LIVE = 82,
        SP_TENANT_MUSIAM = 83, SP_TENANT_PURANETA = 84, SP_TENANT_CAJINO = 85;
}
