using system.billing;

namespace Brenquist.Server;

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
        if (!store.Open) throw new IOException("closed");
        var answer = new Inventory();
        string text = Language.Japanese() ? @"世界でも珍しい\nぴかぴかの一枚" : @"Worldwide rare\nand shiny";
        foreach (string product in moreItemSkus)
        {
            if (store.Prices.TryGetValue(product, out string? price))
                answer.AddSkuDetails(new($$"""{"productId":"{{product}}","type":"inapp","price":"{{price}}","title":"T","description":"{{text}}"}"""));
            if (store.Owned.TryGetValue(product, out string? json)) answer.AddPurchase(Known(product, json));
        }
        return answer;
    }

    protected override Purchase? LaunchPurchaseFlow(string productId) => Known(productId, store.Buy(productId));

    protected override bool ConsumeItem(Purchase purchase) => store.UseUp(purchase.mSku!) && base.ConsumeItem(purchase);
}
