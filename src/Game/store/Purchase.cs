namespace system.billing;

/// <summary>One order at the store.</summary>
public class Purchase
{
    public string? mItemType;
    public string? mOrderId;
    public string? mPackageName;

    /// <summary>The product's id.</summary>
    public string? mSku;

    /// <summary>In milliseconds.</summary>
    public long mPurchaseTime;
    public int mPurchaseState;
    public string? mDeveloperPayload;
    public string? mToken;

    /// <summary>What it was read from.</summary>
    public string? mOriginalJson;
    public string? mSignature;

    public Purchase() { }

    public Purchase(string itemType, string json, string? signature)
    {
        string? Value(string key) => Json.Read(json, key, ':');
        (mItemType, mOriginalJson, mSignature) = (itemType, json, signature);
        (mOrderId, mPackageName, mSku) = (Value(Json.JsonParam.ORDER_ID), Value(Json.JsonParam.PACKAGE_NAME), Value(Json.JsonParam.PRODUCT_ID));
        mPurchaseTime = JLong.ParseLong(Value(Json.JsonParam.PURCHASE_TIME) ?? "");
        mPurchaseState = JInteger.ParseInt(Value(Json.JsonParam.PURCHASE_STATE) ?? "");
        mDeveloperPayload = Value(Json.JsonParam.DEVELOPER_PAYLOAD);
        mToken = Value(Json.JsonParam.TOKEN) ?? Value(Json.JsonParam.PURCHASE_TOKEN);
        if (itemType == IabHelper.ITEM_TYPE_SUBS && string.IsNullOrEmpty(mOrderId) && mToken != null) mOrderId = mToken.Split('.')[0];
    }

    public string? GetItemType() => mItemType;
    public string? GetOrderId() => mOrderId;
    public string? GetPackageName() => mPackageName;
    public string? GetSku() => mSku;
    public long GetPurchaseTime() => mPurchaseTime;
    public int GetPurchaseState() => mPurchaseState;
    public string? GetDeveloperPayload() => mDeveloperPayload;
    public string? GetToken() => mToken;
    public string? GetOriginalJson() => mOriginalJson;
    public string? GetSignature() => mSignature;
    public void SetPurchaseTime(long time) => mPurchaseTime = time;

    public override string ToString() => $"PurchaseInfo(type:{mItemType}):{mOriginalJson}";
}
