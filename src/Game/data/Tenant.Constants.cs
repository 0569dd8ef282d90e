namespace data_lumo;

public partial class Tenant
{
    /// <summary>Kinds of models.</summary>
    public const int
        TYPE_TENANT = 0, TYPE_ROUTE = 1, TYPE_STAIR = 2, TYPE_ESCALATOR = 3, TYPE_ELEVATOR = 4, TYPE_ENTRANCE = 5,
        TYPE_STATION = 6, TYPE_BUS = 7, TYPE_HELI = 8, TYPE_ELSE = 9;

    /// <summary>Parts of a cell: the first two are places in the arrays of addresses and sizes.</summary>
    public const int ID_TENANT = 0, ID_STEP = 1, ID_ROUTE = 2;

    /// <summary>Models that are treated in a way of their own.</summary>
    public const int
        TENANT_ID_ROUTE = 0, TENANT_ID_STAIRS1 = 1, TENANT_ID_STAIRS2 = 2, TENANT_ID_ESCALATOR = 3, TENANT_ID_ELEVATOR = 4,
        TENANT_ID_BUS = 6, TENANT_ID_STATION = 7, TENANT_ID_HELI = 8, TENANT_ID_MOVIE = 17, TENANT_ID_SERVICECOUTER = 28,
        TENANT_ID_HOSPITAL = 33, TENANT_ID_CONVINI = 36, TENANT_ID_AQUARIUM = 38, TENANT_ID_PURANETA = 84, TENANT_ID_CAJINO = 85;

    /// <summary>Pieces of the store's shell, drawn at this cell.</summary>
    public const int
        DEPART_NORAML = 0, DEPART_ROOFTOP = 1, DEPART_ROOFTOP_LEFT = 2, DEPART_ROOFTOP_RIGHT = 4,
        DEPART_FLOORLEFT = 8, DEPART_FLOORRIGHT = 16, DEPART_FLOORLEFT_ENTRANCE = 32, DEPART_FLOORRIGHT_ENTRANCE = 64,
        DEPART_FLOORLEFT_ENTRANCE_HALF = 128, DEPART_FLOORRIGHT_ENTRANCE_HALF = 256;

    /// <summary>What is torn down.</summary>
    public const int DESTRUCT_MODE_ALL = 0, DESTRUCT_MODE_TENANT_ONLY = 1, DESTRUCT_MODE_STEP_ONLY = 2, DESTRUCT_MODE_NOTHING = 3;

    public const int MAX_PROCESSTION = 4, NUM_MONEY = 5;

    /// <summary>Steps of building left at which the first scaffold still shows.</summary>
    public const int CONSTRUCTION_MAX = 60;

    /// <summary>Speech balloons that wait to be shown.</summary>
    public const int FLG_FUKIDASHI_SPFLOOR = 1, FLG_FUKIDASHI_OPEN = 2, FLG_FUKIDASHI_COMPATIBLE = 4;

    /// <summary>The little picture of a bonus from equipment: how it rises and stays.</summary>
    public const int EF_EQUIPBONUS_OY = -6, EF_EQUIPBONUS_DIS = 130000, EF_EQUIPBONUS_TIME = 15, EF_EQUIPBONUS_STOP_TIME = 10;

    // Where people stand in a shop, by its width in cells.

    /// <summary>Places of the line in use; places across and behind one another.</summary>
    public static readonly int[] num_procession = [2, 4, 4, 4, 4], num_lineYoko = [1, 4, 6, 8, 10], num_lineTate = [1, 1, 1, 1, 1];

    /// <summary>The line's ends in percent of the width and of the depth.</summary>
    public static readonly int[]
        eva_startLine_x = [60, 38, 30, 30, 30], eva_endLine_x = [90, 90, 90, 90, 90],
        eva_startLine_z = [45, 45, 45, 45, 10], eva_endLine_z = [55, 65, 65, 65, 55];

    /// <summary>Where people come in and go out, in percent of the width.</summary>
    public static readonly int[] eva_entrance = [35, 35, 20, 20, 20], eva_exit = [30, 25, 10, 10, 10];
}
