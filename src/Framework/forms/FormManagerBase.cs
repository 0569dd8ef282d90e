namespace ruvod.vavoz.form;

/// <summary>
/// The stack of screens. Here: which forms are on it, and how they come and go, from any thread. The frame and the
/// painting have files of their own.
/// </summary>
public partial class FormManagerBase
{
    public const int MODE_INIT = 0, MODE_PREUPDATE = 1, MODE_UPDATE = 2, MODE_DRAW = 3, MODE_FINISH = 4;

    public static FormManagerBase instance_ { get => Only<FormManagerBase>.Value!; set => Only<FormManagerBase>.Value = value; }

    /// <summary>The lowest first.</summary>
    readonly List<FormBase> formStack_ = [];

    /// <summary>Whether the player was in a game, for the online service, when each screen first opened.</summary>
    readonly Dictionary<FormBase, bool> isGame_ = [];

    /// <summary>The form whose operation is running.</summary>
    FormBase? currentForm_;

    /// <summary>The player has agreed to end: nothing opens any more.</summary>
    bool termination_;

    public bool capturing_;

    public FormManagerBase() => instance_ = this;

    public static FormManagerBase GetInstance() => instance_;
    public int GetFormsNum() => formStack_.Count;
    public FormBase GetForm(int index) => formStack_[index];
    public int GetFormIndex(FormBase form) => formStack_.IndexOf(form);
    public FormBase? GetTopForm() => formStack_.Count == 0 ? null : formStack_[^1];
    public FormBase? GetDownForm() => formStack_.Count == 0 ? null : formStack_[0];
    public FormBase? GetCurrentForm() => currentForm_ ?? GetTopForm();

    public bool Push(FormBase form) => Push(null, form);

    /// <param name="position">The form above which, or below which, it opens; without one on top, or at the very bottom.</param>
    public bool Push(FormBase? position, FormBase form, bool before = false)
    {
        if (!termination_) IApplication.GetCurrentApp().RunOnUiThread(() => Insert(position, form, before), wait: true);
        return true;
    }

    /// <summary>A form that is on the stack already moves, and isn't made ready again.</summary>
    void Insert(FormBase? position, FormBase form, bool before)
    {
        if (!formStack_.Remove(form)) form.formProcMode_ = MODE_INIT;
        int anchor = position is { formProcMode_: not (MODE_INIT or MODE_FINISH) } ? formStack_.IndexOf(position) : -1;
        if (before) formStack_.Insert(Math.Max(0, anchor), form);
        else formStack_.Insert(anchor < 0 ? formStack_.Count : anchor + 1, form);
        form.formManager_ = this;
        drawall_ = true;
        formStack_[^1].ShowSoftLabels();
    }

    public bool Pop() => Pop(null);

    /// <summary>Marks a form, or the top one, to leave; it is gone when its <see cref="FormBase.Finish"/> says so.</summary>
    public bool Pop(FormBase? form)
    {
        IApplication.GetCurrentApp().RunOnUiThread(() => Remove(form ?? GetTopForm()), wait: true);
        return true;
    }

    void Remove(FormBase? form)
    {
        if (form == null) return;
        form.formProcMode_ = MODE_FINISH;
        drawall_ = true;
        if (formStack_.FindLast(other => other.formProcMode_ != MODE_FINISH) is not { } next) return;
        next.ShowSoftLabels();
        if (next.formProcMode_ == MODE_DRAW) next.formProcMode_ = MODE_PREUPDATE;
    }

    /// <summary>Leaves all other forms.</summary>
    /// <param name="async">On a thread of its own, while the player sees that something is loading.</param>
    public bool ChangeCurrentForm(FormBase form, bool async = false)
    {
        if (!termination_) IApplication.GetCurrentApp().RunOnUiThread(() => Change(form, async), wait: true);
        return true;
    }

    void Change(FormBase form, bool async)
    {
        asyncChange_ = async;
        bool known = formStack_.Remove(form), again = form == (currentForm_ ?? GetTopForm());
        foreach (var other in formStack_) other.formProcMode_ = MODE_FINISH;
        if (known && !again) formStack_.Add(form);
        Insert(null, form, before: false);
        IApplication.instance_?.Tools?.Change(form);
        var service = RuvodBase.GetInstance();
        if (isGame_.TryGetValue(form, out bool playing)) service.SetGameState(playing);
        else isGame_.Add(form, service.IsGamePlaying());
    }

    /// <summary>All but dialogs.</summary>
    public bool RemoveAllForms()
    {
        IApplication.GetCurrentApp().RunOnUiThread(() =>
        {
            foreach (var form in formStack_)
                if (form is not DialogForm) form.formProcMode_ = MODE_FINISH;
        }, wait: true);
        return true;
    }

    /// <summary>The pages above the highest whole screen.</summary>
    public void RemoveAllDialogs()
    {
        for (int i = formStack_.Count - 1; i > 0 && !formStack_[i].CheckMainWindow(); i--) Pop(formStack_[i]);
    }

    public static void ProcessEvent(AppEventType type, object?[]? args) => instance_?.ProcessEvent(new AppEvent(type, args));

    bool notifiedExitEvent_;

    /// <summary>Tells the forms, the top one first, until one keeps it. They hear of the end once.</summary>
    public void ProcessEvent(AppEvent e)
    {
        if (e.Type == AppEventType.Exit)
        {
            if (notifiedExitEvent_) return;
            notifiedExitEvent_ = true;
        }
        OnProcessEvent(e);
        for (int i = formStack_.Count - 1; i >= 0; i--)
            if (formStack_[i].IsAlive() && formStack_[i].ProcessEvent(e)) return;
    }

    /// <param name="terminate">When no form takes the key, the player is asked whether to end.</param>
    public void ProcessBackKey(bool terminate = true)
    {
        for (int i = formStack_.Count - 1; i >= 0; i--)
            if (formStack_[i].IsAlive() && formStack_[i].ProcessBackKey()) return;
        if (terminate) ShowTerminationDialog();
    }

    protected virtual void OnProcessEvent(AppEvent e) { }
}
