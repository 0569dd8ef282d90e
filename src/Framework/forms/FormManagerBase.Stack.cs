namespace ruvod.vavoz.form;

// Short names for places on the stack, and forms that change theirs.
public partial class FormManagerBase
{
    public int Count => GetFormsNum();
    public FormBase this[int index] => GetForm(index);
    public FormBase? Top => GetTopForm();
    public FormBase? Front => GetTopForm();
    public FormBase? Down => GetDownForm();
    public FormBase? Back => GetDownForm();
    public FormBase? Current => GetCurrentForm();

    /// <summary>Isn't it about to leave?</summary>
    public bool CheckUsable(FormBase form) => form.formProcMode_ != MODE_FINISH;

    /// <summary>Does a form wait to be made ready, or to leave?</summary>
    public bool CheckInitOrFinish() => formStack_.Exists(form => form.formProcMode_ is MODE_INIT or MODE_FINISH);

    public void MoveToTop(FormBase form) => Move(form, formStack_.Count - 1);
    public void MoveToDown(FormBase form) => Move(form, 0);

    /// <summary>The soft keys change with the next frame, not with this one.</summary>
    void Move(FormBase form, int index)
    {
        if (!formStack_.Remove(form)) return;
        formStack_.Insert(index, form);
        formStack_[^1].ShowSoftLabels();
        (softlabel_, drawall_) = (false, true);
    }
}
