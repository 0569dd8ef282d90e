namespace system.form;

public class BillingForm : MyFormBase
{
    public const int FORMID_BILLING = 900;
    public const int TYPE_MARKET_NOTES = 0, TYPE_HTTP_CONNECT_ERR = 1, TYPE_SHOP = 2, TYPE_BILLING_ITEM = 3, TYPE_RECEIVED_MARKET = 4, TYPE_SHOP_CHOICE = 5;

    public BillingForm(int type, billing.ApplyTask? provide = null) : base(FORMID_BILLING) { }
}
