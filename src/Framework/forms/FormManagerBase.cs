namespace ruvod.vavoz.form;

/// <summary>The stack of screens.</summary>
public partial class FormManagerBase
{
    public const int MODE_INIT = 0, MODE_PREUPDATE = 1, MODE_UPDATE = 2, MODE_DRAW = 3, MODE_FINISH = 4;

    public static FormManagerBase instance_ = null!;

    readonly List<FormBase> forms_ = [];

    public bool capturing_;

    public int GetFormsNum() => forms_.Count;
    public FormBase GetForm(int index) => forms_[index];
    public FormBase? GetTopForm() => forms_.LastOrDefault();
    public FormBase? GetCurrentForm() => GetTopForm();
    public void Push(FormBase form) => forms_.Add(form);
    public bool RemoveAllForms() => true;
    public void Deactivate() { }
    public void ShowTerminationDialog() { }
    public virtual bool DoMethod(FormBase form, CallMethodType type, Graphics? g) => true;
    public void ProcessBackKey(bool terminate) { }
    public static void ProcessEvent(AppEventType type, object?[]? args) { }
}
