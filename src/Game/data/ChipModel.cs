namespace data_lumo;

/// <summary>
/// A thing that can be built: a shop, a corridor, stairs, a lift, a stop. Pairs hold the values at the lowest and at
/// the highest level.
/// </summary>
public partial class ChipModel : BaseData
{
    public const int CATEGORY_ENVIRONMENT = 0, CATEGORY_WORKSHOP = 1, CATEGORY_SIGHTSEEING = 2;

    /// <summary>INIT: known from the start. CONTINUE: laid as a line of cells.</summary>
    public const int FLAG_INIT = 1, FLAG_CONTINUE = 2, FLAG_TRAIN = 4, FLAG_HELI = 8, FLAG_BUS = 16,
        FLAG_BUILD_ONLY_GROUND = 32, FLAG_BUILD_ONLY_UNDERG = 64;

    /// <summary>Place in the table.</summary>
    public int sort_;
    public string name_ = "", base_name_ = "";
    public readonly int[] quality_ = new int[2], topic_ = new int[2], serving_ = new int[2], romance_ = new int[2],
        income_ = new int[2], upkeep_ = new int[2], stock_ = new int[2];
    public int build_cost_, buy_price_;

    /// <summary>Base, step for each level, cap.</summary>
    public readonly int[] necess_lvUpNum = new int[3], bonus_lvUp = new int[3];

    public int num_itemEquip;
    public readonly int[] service_id = new int[5];
    public int rareItem_id;

    /// <summary>Rows in which the shop does better; null for none.</summary>
    public int[]? like_floor;

    public bool Likes(int row) => like_floor != null && Array.IndexOf(like_floor, row) >= 0;

    public int season_id, kind_, category_, img_, seb_, frame_, type_, size_yoko_, size_tate_;
    public readonly int[] screen_offset = new int[4];

    /// <summary>Way of a climb: the first half of the points lies on the lower floor.</summary>
    public int[][] mpoint_data = [];

    public int haveNum_;
    public string explain_ = "";
    public int proc_id_, regiIcon_id_, getItemIcon_id_;
    public int[] fukidashi_id_ = [];

    /// <summary>Store level from which it is for sale; −1 never.</summary>
    public int store_lv_;
    public int getHeart_min_, getHeart_max_, buildWait_;

    public ChipModel() { }
    public ChipModel(int no, string row) => Load(no, row);

    public void Load(int no, string row)
    {
        var cells = new TableRow(row);
        sort_ = no;
        id_ = cells.Int();
        kind_ = cells.Int();
        name_ = cells.Text();
        base_name_ = cells.Text();
        category_ = cells.Int();
        cells.Ints(quality_);
        cells.Ints(topic_);
        cells.Ints(serving_);
        cells.Ints(romance_);
        cells.Ints(income_);
        cells.Ints(upkeep_);
        cells.Ints(stock_);
        build_cost_ = cells.Int();
        buy_price_ = cells.Int();
        cells.Ints(necess_lvUpNum);
        cells.Ints(bonus_lvUp);
        num_itemEquip = cells.Int();
        cells.Ints(service_id);
        rareItem_id = cells.Int();
        like_floor = ReadFloors(cells.Text());
        season_id = cells.Int();
        img_ = cells.Int();
        seb_ = cells.Int();
        frame_ = cells.Int();
        type_ = cells.Int();
        haveNum_ = cells.Int();
        explain_ = cells.Text();
        proc_id_ = cells.Int();
        regiIcon_id_ = cells.Int();
        getItemIcon_id_ = cells.Int();
        fukidashi_id_ = cells.List();
        store_lv_ = cells.Int();
        getHeart_min_ = cells.Int();
        getHeart_max_ = cells.Int();
        buildWait_ = cells.Int();
        size_yoko_ = cells.Int();
        size_tate_ = cells.Int();
        cells.Ints(screen_offset);
        mpoint_data = cells.Lists();
        flag_ = cells.Int();
    }

    /// <summary>"B1" is the row below the ground floor, "1" the ground floor.</summary>
    static int[]? ReadFloors(string cell) =>
        cell == "" ? null
        : [.. StringUtil.Split(cell, ",").Select(floor =>
            floor.Contains('B') ? Map.OFF_GFLOOR - JInteger.ParseInt(floor[1..]) : JInteger.ParseInt(floor) + Map.OFF_GFLOOR - 1)];

    /// <summary>Customers until the next level.</summary>
    public int GetNumNextLvUp(int now_lv) => Math.Min(necess_lvUpNum[0] + now_lv * necess_lvUpNum[1], necess_lvUpNum[2]);

    /// <summary>Points for having reached a level.</summary>
    public int GetLvUpBonus(int now_lv) => Math.Min(bonus_lvUp[0] + bonus_lvUp[1] * (now_lv - 1), bonus_lvUp[2]);

    public bool IsStep => type_ is Tenant.TYPE_STAIR or Tenant.TYPE_ESCALATOR;

    /// <summary>How far the picture of stairs or an escalator reaches above their cell.</summary>
    public int StepsAbove => type_ == Tenant.TYPE_ESCALATOR ? 10 : id_ switch { Tenant.TENANT_ID_STAIRS1 => 12, Tenant.TENANT_ID_STAIRS2 => 9, _ => 0 };
}
