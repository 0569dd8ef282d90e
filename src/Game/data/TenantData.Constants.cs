namespace data_lumo;

public partial class TenantData
{
    public const int ITEM_MAX = 5;

    /// <summary>A shop's figures, as pages list them and as bonus points count for them.</summary>
    public const int PID_QUALITY = 0, PID_TOPIC = 1, PID_INCOME = 2, PID_UPKEEP = 3, PID_STOCKMAX = 4, PID_BONUS = 5, PID_MAX = 6;
    public const int BONUSP_QUALITY = 0, BONUSP_TOPIC = 1, BONUSP_INCOME = 2, BONUSP_UPKEEP = 3, BONUSP_STOCKMAX = 4, BONUSP_BONUS = 5, BONUSP_MAX = 6;

    public const int TENANTUSER_MAX = 7, USER_NONE = -1, MAX_USERSPACE = 7;

    /// <summary>Places in a shop that people walk to.</summary>
    public const int
        GOALPOS_TENANTUSE_BUYITEM = 0, GOALPOS_TENANTUSE_PRIREGI = 1, GOALPOS_TENANTUSE_REGI = 2, GOALPOS_TENANTUSE_DINNER = 3,
        GOALPOS_TENANTUSE_TOLET = 4, GOALPOS_TENANTUSE_REST = 5;

    /// <summary>What people do at a place in a shop.</summary>
    public const int
        TENANT_USESPACE_NONUSESPACE = 0, TENANT_USESPACE_BUYITEM = 1, TENANT_USESPACE_DINNER = 2, TENANT_USESPACE_TOLET = 3,
        TENANT_USESPACE_REST = 4, TENANT_USESPACE_PLAY = 5, TENANT_USESPACE_REFRESH = 6, TENANT_USESPACE_ADMIRE = 7;

    /// <summary>Steps for taking an article, for a meal and for a rest.</summary>
    public const int MAXTIME_GETITEM = 22, MAXTIME_TEATIME = 56, MAXTIME_REST = 35;

    /// <summary>Kinds of shops.</summary>
    public const int KIND_MEAL = 0, KIND_DAILY = 1, KIND_ELEC = 2, KIND_BEAUTY = 3, KIND_ENTERTAINMENT = 4, KIND_EQUIPMENT = 5, KIND_ELSE = 6, KIND_NUM = 7;

    /// <summary>Price of moving a shop; what building and moving cost more with each floor away from the ground.</summary>
    public const int TENANTMOVE_COST = 50, TENANT_COST_FLOOR_RATE = 50;

    /// <summary>Number of levels.</summary>
    public const int LV_MAX = 10;

    /// <summary>Steps in which the shutter goes up.</summary>
    public const int SHUTTER_ANIME_TIME = 35;

    /// <summary>Hearts that a sale costs, and its weeks.</summary>
    public const int SALE_HEART_DECRE = 10, SALE_WEEK = 3;

    public static readonly string[] PID_STR = ["品質", "評判", "価格", "維持費", "在庫", "ﾎﾞｰﾅｽ", "MAX"];
    public static readonly string[] KIND_NAME = ["食事", "日用", "電化", "美容", "娯楽", "設備 ", "その他"];

    /// <summary>Points that release each service slot.</summary>
    public static readonly int[] TORELEASE_VALUE = [100, 200, 300, 400, 500];

    /// <summary>Places for users by the shop's width, and the lines between which they lie, in percent.</summary>
    public static readonly int[] NUM_USEPOINT = [1, 2, 3, 4, 4], USEPOINT_LINE_LEFT = [50, 50, 50, 50, 50], USEPOINT_LINE_RIGHT = [80, 80, 80, 80, 80];

    /// <summary>1: every development of a service succeeds.</summary>
    public static int FLG_SERVICE_DEVELOP;

    /// <summary>How many articles a customer takes, by the kind of use.</summary>
    public static readonly int[][] TUSE_PARAM = [[1, 6, 1, 4], [1, 6, 1, 1], [1, 6, 1, 4], [1, 6, 1, 1], [1, 6, 1, 4]];

    /// <summary>Fame from the height: near the top, in the middle, underground.</summary>
    public static readonly int[] FLOOR_BOUNUS_FLOOR = [50, 30, 10];

    /// <summary>Quality and fame on a floor that the model likes, by floor row.</summary>
    public static readonly int[][] FLOOR_BOUNUS_LIKE =
    [
        [30, 30], [30, 30], [30, 30], [20, 20], [20, 20],
        [10, 10], [10, 10], [10, 10], [25, 25], [25, 25], [25, 25], [40, 40], [40, 40], [40, 40],
        [50, 50], [50, 50], [50, 50], [50, 50], [50, 50], [50, 50],
    ];
}
