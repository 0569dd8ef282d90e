using system.billing;

namespace system.form;

/// <summary>Waits while all that the player owns is asked for anew, then goes on to another page and tells the outcome.</summary>
/// <param name="next">The page to go on to, if any.</param>
public class RestoreForm(FormBase? next) : MyFormBase(FORMID_RESTORE)
{
    public const int FORMID_RESTORE = 906;

    readonly Worker worker_ = new();
    string? message_;

    public override string ToString() => "RestoreForm";
    public override bool CheckMainWindow() => false;

    public override bool Init()
    {
        base.Init();
        SetSoftLabel("", "", null, null);
        worker_.Start(0, () => result_ = BillingManager.GetInstance().CallRestoreFlow(out message_) ? 1 : 0);
        return true;
    }

    public override bool Update()
    {
        base.Update();
        if (worker_.Take() is not (Worker.THSTATE_SUCCESS or Worker.THSTATE_FAILURE)) return true;
        Pop();
        if (next != null) formMan_.Push(next);
        if (!string.IsNullOrEmpty(message_)) formMan_.Push(SubForm.MakeDialog(message_));
        return true;
    }
}
