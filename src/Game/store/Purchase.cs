namespace system.billing;

public class Purchase
{
    public string? mOrderId;
    public string? mSku;
    public long mPurchaseTime;
    public string? mOriginalJson;
}
