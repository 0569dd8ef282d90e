/*
 * Reads five values of a product out of its JSON text when it is built, so the getters only hand
 * back fields, and a later change of mJson shows in ToString but not in them.
 */
namespace system.billing;

/// <summary>What the store says of a product: price, title, description.</summary>
public class SkuDetails
{
    public string? mItemType, mSku, mType, mPrice, mTitle, mDescription, mJson;

    public SkuDetails() { }
    public SkuDetails(string jsonSkuDetails) : this(IabHelper.ITEM_TYPE_INAPP, jsonSkuDetails) { }

    public SkuDetails(string itemType, string jsonSkuDetails)
    {
        // Reads the constructor's argument, so it doesn't depend on mJson being set first.
        string? Value(string key) => Json.Read(jsonSkuDetails, key, ':');
        (mItemType, mJson) = (itemType, jsonSkuDetails);
        (mSku, mType, mPrice, mTitle, mDescription) = (Value("productId"), Value("type"), Value("price"), Value("title"), Value("description"));
    }

    public string? GetSku() => mSku;
    public string? GetTypeA() => mType;
    public string? GetPrice() => mPrice;
    public string? GetTitle() => mTitle;
    public string? GetDescription() => mDescription;

    public override string ToString() => "SkuDetails:" + mJson;
}
