namespace system.billing;

/// <summary>A store's answer: what is sold and what is owned, by product id.</summary>
public class Inventory
{
    public readonly Dictionary<string, SkuDetails> mSkuMap = [];
    public readonly Dictionary<string, Purchase> mPurchaseMap = [];

    public SkuDetails? GetSkuDetails(string sku) => mSkuMap.GetValueOrDefault(sku);
    public Purchase? GetPurchase(string sku) => mPurchaseMap.GetValueOrDefault(sku);
    public bool HasDetails(string sku) => mSkuMap.ContainsKey(sku);
    public bool HasPurchase(string sku) => mPurchaseMap.ContainsKey(sku);
    public void AddSkuDetails(SkuDetails d) => mSkuMap[d.mSku ?? ""] = d;
    public void AddPurchase(Purchase p) => mPurchaseMap[p.mSku ?? ""] = p;
    public void ErasePurchase(string sku) => mPurchaseMap.Remove(sku);

    public List<string> GetAllOwnedSkus() => [.. mPurchaseMap.Keys];
    public List<string> GetAllOwnedSkus(string itemType) => [.. from owned in mPurchaseMap where owned.Value.mItemType == itemType select owned.Key];
    public List<Purchase> GetAllPurchases() => [.. mPurchaseMap.Values];
}
