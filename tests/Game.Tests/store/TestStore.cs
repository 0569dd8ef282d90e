using system.billing;

namespace Brenquist.Server;

/// <summary>A platform's store with one customer. It outlives the program that asks it.</summary>
sealed class TestStore
{
    readonly Dictionary<string, string> owned = [];

    /// <summary>What is sold, and for how much.</summary>
    public Dictionary<string, string> Prices { get; } = new() { ["ticket_1_case0"] = "¥120", ["ticket_10_case0_00"] = "¥980", ["ticket_10_case0_01"] = "¥980" };

    public int Orders { get; private set; }

    public TestStore Copy()
    {
        var copy = new TestStore { Orders = Orders };
        foreach (var (product, json) in owned) copy.owned[product] = json;
        return copy;
    }

    public string Buy(string product) => owned[product] =
        $$"""{"orderId":"ORDER-{{++Orders}}","productId":"{{product}}","purchaseTime":{{1_700_000_000_000 + Orders * 1000}},"purchaseState":0,"token":"T-{{Orders}}"}""";

    public IReadOnlyDictionary<string, string> Owned => owned;
    public bool UseUp(string product) => owned.Remove(product);
}

/// <summary>The game's shop, with a store behind it.</summary>
class TestShop : MyBilling
{
    readonly TestStore store;

    public TestShop(TestStore store)
    {
        this.store = store;
        instance_ = this;
    }

    Purchase Known(string product, string json)
    {
        if (GetReceipts().Find(receipt => receipt.GetReceipt() == json) is { } known) return known.GetPurchase();
        var receipt = new Receipt(product, json, GetProductType(product));
        AddReceipt(receipt);
        return receipt.GetPurchase();
    }

    protected override int GetProductType(string productID) =>
        GetItem(productID)!.Check(BillingItem.FLAG_CONSUME) ? Receipt.TYPE_CONSUMABLE : Receipt.TYPE_NON_CONSUMABLE;

    protected override Inventory QueryInventory(bool querySkuDetails, List<string> moreItemSkus, bool checkSubscription)
    {
        var answer = new Inventory();
        foreach (string product in moreItemSkus)
        {
            if (store.Prices.TryGetValue(product, out string? price))
                answer.AddSkuDetails(new($$"""{"productId":"{{product}}","type":"inapp","price":"{{price}}","title":"T","description":"One\ntwo"}"""));
            if (store.Owned.TryGetValue(product, out string? json)) answer.AddPurchase(Known(product, json));
        }
        return answer;
    }

    protected override Purchase? LaunchPurchaseFlow(string productId) => Known(productId, store.Buy(productId));

    protected override bool ConsumeItem(Purchase purchase) => store.UseUp(purchase.mSku!) && base.ConsumeItem(purchase);
}
