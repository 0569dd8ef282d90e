namespace data_lumo;

/// <summary>A service that a shop can learn; while it is on, its values are added to the shop's.</summary>
public class Service : BaseData
{
    public const int KIND_NORMAL = 0, KIND_LOVE = 1, KIND_SPEND = 2, KIND_ATTACK = 3, KIND_LIMIT = 4, FLAG_INIT = 1;

    /// <summary>The service with which some articles are fine ones.</summary>
    public const int HIGHQUALITYITEM_ID = 0;

    /// <summary>Fine articles in percent.</summary>
    public const int RATE_GETHQITEM = 15;

    public string name_ = "";
    public int kind_, quality_, topic_, serving_, romance_, income_, upkeep_, stockMax_, buy_price_;
    public string explain_ = "";
    public int challenge_cost_, challenge_difficult_;

    public Service(int no, string row) => Load(no, row);

    /// <summary>What it adds to quality, fame, stock and upkeep, or how that differs from what another one adds.</summary>
    public int[] GetItemSub(Service? nowEquip_item) =>
    [
        quality_ - (nowEquip_item?.quality_ ?? 0), topic_ - (nowEquip_item?.topic_ ?? 0),
        stockMax_ - (nowEquip_item?.stockMax_ ?? 0), upkeep_ - (nowEquip_item?.upkeep_ ?? 0),
    ];

    public void Load(int no, string row)
    {
        var cells = new TableRow(row);
        id_ = cells.Int();
        name_ = cells.Text();
        kind_ = cells.Int();
        quality_ = cells.Int();
        topic_ = cells.Int();
        serving_ = cells.Int();
        romance_ = cells.Int();
        income_ = cells.Int();
        upkeep_ = cells.Int();
        stockMax_ = cells.Int();
        buy_price_ = cells.Int();
        explain_ = cells.Text();
        challenge_cost_ = cells.Int();
        challenge_difficult_ = cells.Int();
        flag_ = cells.Int();
    }
}
