namespace system.billing;

public class MyBilling : BillingManager
{
    public static MyBilling GetInstance() => throw new NotImplementedException();
    public void Init() => throw new NotImplementedException();
    public void Finish() => throw new NotImplementedException();
}
