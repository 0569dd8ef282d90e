namespace data_lumo;

/// <summary>
/// The business of one shop: its level, figures, stock and books, its service slots, and who is using it. The figures are
/// derived from scratch whenever something around the shop changes.
/// </summary>
public partial class TenantData
{
    /// <summary>The figures as the game uses and shows them end here.</summary>
    const int SHOWN_MAX = 999;

    /// <summary>The shop's head cell.</summary>
    public readonly Tenant parent;

    public int tenant_lv;

    /// <summary>Customers counted toward the next level.</summary>
    public int tenant_numCustomer;

    /// <summary>Points on single figures; the last are not yet handed out.</summary>
    public readonly int[] tenant_bonusParam = new int[BONUSP_MAX];

    public int quality, serving, topic, romance;

    /// <summary>Price of an article, and what the shop costs a month.</summary>
    public int income, upkeep;
    public int stock_max, stock;

    /// <summary>Bonuses found when the figures were derived.</summary>
    public int bonus_num;

    /// <summary>Income and expense: this year and last year, by month.</summary>
    public readonly int[][] report_month_plus = TwoYears(), report_month_minus = TwoYears();
    static int[][] TwoYears() => [new int[AppData.MonthsOfYear], new int[AppData.MonthsOfYear]];

    /// <summary>Number among the shops of the same model.</summary>
    public int number_shop;

    /// <summary>Service in each slot, −1 for none, and whether it is on.</summary>
    public readonly int[] service_id = new int[ITEM_MAX];
    public readonly bool[] service_onOff = new bool[ITEM_MAX];
    public int num_serviceEquip;

    /// <summary>Special floors that the shop belongs to, and equipment that it profits from: a bit each.</summary>
    public int flg_spFloor, flg_equipBonus;

    /// <summary>Weeks of sale left.</summary>
    public int sale_point;

    /// <summary>Next slot to release, the released ones as bits, and the points gathered for the next.</summary>
    public int slot_nowIndex, slot_release, slot_point;
    public int service_knowhow;

    /// <summary>Who stands at the till, and at each place of use.</summary>
    public int regiUseCustomerId = USER_NONE;
    public readonly int[] userSpace = new int[MAX_USERSPACE];

    /// <summary>Monthly profits that a page draws.</summary>
    public readonly int[] report_benefit_month = new int[AppData.MonthsOfYear];

    /// <summary>Slot points for a clerk's action.</summary>
    public const int UPPOINT = 5;

    static AppData apdat_ => AppData.GetInstance();
    static PlayerData p_data => PlayerData.GetInstance();

    /// <summary>A new shop, still closed and empty.</summary>
    public TenantData(Tenant tenant)
    {
        parent = tenant;
        number_shop = p_data.GetNumberShop(Model.id_);
        Array.Fill(service_id, -1);
        Array.Fill(userSpace, USER_NONE);
        SetParamData();
    }

    /// <summary>A shop of a stored game.</summary>
    public TenantData(Tenant tenant, InputStream stream)
    {
        parent = tenant;
        Deserialize(stream);
    }

    public ChipModel Model => parent.chip_tenant!;

    /// <summary>At the highest level nothing is left to reach, however many customers came.</summary>
    public bool CanLevelUp => tenant_lv + 1 < LV_MAX && tenant_numCustomer >= Model.GetNumNextLvUp(tenant_lv);

    public int GetQuality() => Math.Min(quality, SHOWN_MAX);
    public int GetTopic() => Math.Min(topic, SHOWN_MAX);
    public int GetIncome() => Math.Min(income, SHOWN_MAX);
    public int GetUpkeep() => Math.Min(upkeep, SHOWN_MAX);
    public int GetStock_max() => Math.Min(stock_max, SHOWN_MAX);
    public int GetServing() => Math.Min(serving, SHOWN_MAX);
    public int GetRomance() => Math.Min(romance, SHOWN_MAX);
}
