namespace system.billing;

public class ApplyTask(string gift)
{
    public BillingItem? item_;
    public string name_ = "";
    public int provisionValueI_;
    public string Gift => gift;
    public bool Enable() => throw new NotImplementedException();
}
