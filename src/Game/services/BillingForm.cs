namespace system.form;

public class BillingForm : MyFormBase
{
    public BillingForm(int type, billing.ApplyTask? provide = null) : base(900) { }
}
