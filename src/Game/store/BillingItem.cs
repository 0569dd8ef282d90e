namespace system.billing;

public class BillingItem
{
    public int id_;
    public string productId_ = "";
    public string name_ = "";
    public string price_ = "";
    public string explain_ = "";
    public int state_;
    public bool provision_;
    public Purchase? purchase_;
    public string provisionType_ = "";
    public int provisionValueI_;
    public string? seriesName_;
    public int seriesNumber_;
}
