namespace system.billing;

/// <summary>
/// The shop's books: what is sold, what the player owns, what has still to be delivered, and what has happened so far. The
/// store's inventory and the server's list change the items; items make tasks; tasks are delivered, and logged.
/// </summary>
public abstract partial class BillingManager : StoreBase
{
    const int ItemMax = 1000;

    public static BillingManager? instance_ { get => Only<BillingManager>.Value; set => Only<BillingManager>.Value = value; }

    /// <summary>Items by their ids; in the catalogue's order; and in series, of which the shop shows one item each.</summary>
    BillingItem?[] items_ = new BillingItem?[ItemMax];
    List<BillingItem> itemList_ = [];
    BillingItem[][] itemGroup_ = [];

    public static BillingManager GetInstance() => instance_ ?? throw new InvalidOperationException("no shop");

    public void Init(string[][] data) => Init(data, "payment", []);

    /// <param name="data">Rows of id, flags, product id, name, price, type, explanation and, for some, the stores that have it.</param>
    public override void Init(string[][] data, string paymentProduct, string[] subscription)
    {
        base.Init(data, paymentProduct, subscription);
        (applyTaskList_, purchaseLog_, items_) = ([], [], new BillingItem?[ItemMax]);
        itemList_ = [.. data.Select(MakeItem)];
        foreach (var item in itemList_) items_[item.id_] = item;
        itemGroup_ = [.. from item in itemList_ group item by item.seriesName_ ?? (object)item into series select series.OrderBy(item => item.seriesNumber_).ToArray()];
    }

    protected virtual BillingItem NewItem() => new();

    BillingItem MakeItem(string[] row)
    {
        int flags = 0;
        for (int i = 0; i < row[1].Length; i++)
            if (row[1][i] == '1') flags |= 1 << i;
        if (row.Length > 7 && row[7] != "" && !StringUtil.Split(row[7], "|").Any(IsOwnPlatform)) flags |= BillingItem.FLAG_NOTSALE;
        var item = NewItem();
        item.Init(JInteger.ParseInt(row[0]), flags, row[2], row[3], row[4], JInteger.ParseInt(row[5]), row[6]);
        return item;
    }

    static bool IsOwnPlatform(string platform) => platform switch
    {
        "and" => Config.APPLI_TYPE == Config.APPLITYPE_ANDROID,
        "ios" => Config.APPLI_TYPE == Config.APPLITYPE_IPHONE,
        _ => false,
    };

    public override BillingItem?[] GetItems() => items_;
    public BillingItem? GetItem(int id) => (uint)id < ItemMax ? items_[id] : null;
    public BillingItem? GetItem(string productId) => itemList_.Find(item => item.productId_ == productId);
    public List<BillingItem> GetItemListAll() => itemList_;
    public BillingItem[][] GetItemGroup() => itemGroup_;
    public List<BillingItem> GetItemList(bool game) => itemList_.FindAll(item => item.Check(BillingItem.FLAG_GAMEONLY) == game);

    /// <summary>What can be bought now.</summary>
    public BillingItem[] GetSales() => [.. from item in itemList_
        where !item.Check(BillingItem.FLAG_NOTSALE) && (!item.Check(BillingItem.FLAG_GAMEONLY) || CheckPlayingGame()) && (!item.testProduct_ || Config.DEBUG)
        select item];

    public virtual void Finish() { }

    /// <summary>For what may fail without harm: it is done again later.</summary>
    internal static bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            return false;
        }
    }
}
