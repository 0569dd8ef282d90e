using ruvod.vavoz.panel;

namespace ruvod.vavoz.form;

// The frame: new forms are made ready, removed ones leave, the top one takes its input and is updated. Only a painting
// makes it ready for the next update, so input is used once for each picture.
public partial class FormManagerBase
{
    bool resume_, showTerminationDialog_, warned_;

    /// <summary>Frames a second when the top form has no wish of its own.</summary>
    public int tagFps_;

    int wait_;
    FormBase? waitForm_;

    public int GetTargetFps() => GetTopForm() is { frameRate_: not -1 } form ? form.frameRate_ : tagFps_;
    public void SetTargetFps(int fps) => tagFps_ = fps;

    /// <summary>The top form isn't updated for so many frames.</summary>
    public virtual void SetWait(int frames) => (wait_, waitForm_) = (frames, GetCurrentForm());
    public bool IsWait() => wait_ > 0;

    /// <summary>The player returned to the window.</summary>
    public virtual void Resume()
    {
        resume_ = true;
        Canvas.GetInstance().GetSurfaceManager()?.ClearTouchComponent();
        Canvas.GetInstance().ClearKeyBuffer();
    }

    public void Deactivate() { }

    public bool Execute()
    {
        while (!Pass()) { }
        return true;
    }

    /// <summary>False when something was updated: forms that it opened are then updated in the same frame.</summary>
    bool Pass()
    {
        if (formStack_.Count == 0) return true;
        if (IApplication.GetCurrentApp().IsTermination())
        {
            LeaveAll();
            return true;
        }
        if (resume_) ResumeTop();
        ExecuteInitAndFinish();
        if (showTerminationDialog_)
        {
            showTerminationDialog_ = false;
            if (DoTerminationDialog()) Terminate();
            return true;
        }
        for (int i = formStack_.Count - 2; i >= 0; i--) formStack_[i].continuousUpdate_ = 0;
        if (FepPanel.Poll()) ExecuteInitAndFinish();
        if (Waits() || !UpdateTop()) return EndPass();
        return false;
    }

    /// <summary>The program ends: forms that fail to leave are left all the same.</summary>
    void LeaveAll()
    {
        try
        {
            for (int i = formStack_.Count - 1; i >= 0; i--)
                if (formStack_[i].formProcMode_ != MODE_INIT) Call(formStack_[i], CallMethodType.Finish);
        }
        finally
        {
            formStack_.Clear();
        }
    }

    bool EndPass()
    {
        Canvas.GetInstance().UpdateSoftLabel();
        Updated();
        return true;
    }

    bool Waits()
    {
        if (wait_ == 0) return false;
        if (--wait_ > 0) return true;
        OnWaitFinished();
        ExecuteInitAndFinish();
        return false;
    }

    /// <summary>Moves the top form on; answers whether it was updated.</summary>
    bool UpdateTop()
    {
        while (GetTopForm() is { } top)
        {
            if (top.formProcMode_ == MODE_PREUPDATE)
            {
                DoTouchEvents();
                if (GetTopForm() != top) continue;
                PreUpdate();
                top.formProcMode_ = MODE_UPDATE;
            }
            if (top.formProcMode_ != MODE_UPDATE) return false;
            if ((FepPanel.Current != null || Call(top, CallMethodType.Update)) && top.formProcMode_ == MODE_UPDATE)
                top.formProcMode_ = MODE_DRAW;
            if (top.formProcMode_ != MODE_FINISH)
            {
                top.continuousUpdate_++;
                return true;
            }
            ExecuteInitAndFinish();
        }
        return false;
    }

    void DoTouchEvents()
    {
        Canvas.GetInstance().GetSurfaceManager()?.DoEvents();
        if (formStack_.Exists(form => form.formProcMode_ is MODE_INIT or MODE_FINISH)) ExecuteInitAndFinish();
    }

    void ResumeTop()
    {
        var top = GetTopForm()!;
        if (top.IsAlive() && Call(top, CallMethodType.Resume)) resume_ = false;
        else Warn(top, "Resume");
    }

    /// <summary>Removed forms leave from the top down, then new ones are made ready from the bottom up. Both may open and remove others.</summary>
    void ExecuteInitAndFinish()
    {
        for (int i = formStack_.Count - 1; i >= 0; i--)
        {
            if (i >= formStack_.Count || formStack_[i] is not { formProcMode_: MODE_FINISH } form) continue;
            if (!Call(form, CallMethodType.Finish)) Warn(form, "Finish");
            else if (form.formProcMode_ == MODE_FINISH) formStack_.Remove(form);
            ForgetInput();
        }
        for (int i = 0; i < formStack_.Count; i++)
        {
            if (formStack_[i] is not { formProcMode_: MODE_INIT } form) continue;
            if (!Call(form, CallMethodType.Init)) Warn(form, "Init");
            else if (form.formProcMode_ == MODE_INIT) form.formProcMode_ = MODE_PREUPDATE;
            ForgetInput();
        }
    }

    /// <summary>What was pressed or touched was meant for another form.</summary>
    static void ForgetInput()
    {
        var canvas = Canvas.GetInstance();
        if (canvas.GetSurfaceManager() is { } manager)
            foreach (var surface in manager.GetSurfaceList())
                if (surface.IsGameSurface()) surface.ClearTouchComponent();
        canvas.ClearKeyBuffer();
    }

    /// <summary>Once a run: a form that is never ready looks like a hang.</summary>
    void Warn(FormBase form, string method)
    {
        if (warned_) return;
        warned_ = true;
        Log.Info($"{form} の {method}() で false が返されました。");
    }

    /// <summary>With the form as the current one: its touch areas, waits and new pages belong to it.</summary>
    bool Call(FormBase form, CallMethodType type, Graphics? g = null)
    {
        var outer = currentForm_;
        currentForm_ = form;
        try
        {
            return DoMethod(form, type, g);
        }
        finally
        {
            currentForm_ = outer;
        }
    }

    public virtual bool DoMethod(FormBase form, CallMethodType type, Graphics? g)
    {
        switch (type)
        {
            case CallMethodType.Init: return form.Init();
            case CallMethodType.Resume: return form.Resume();
            case CallMethodType.Finish: return form.Finish();
            case CallMethodType.Update: return form.Update();
            case CallMethodType.Draw: form.Draw(g!); return true;
            default: form.Suspend(); return true;
        }
    }

    public void ShowTerminationDialog() => showTerminationDialog_ = true;

    /// <summary>Asks whether to end.</summary>
    protected virtual bool DoTerminationDialog()
    {
        var dialog = new Dialog(Dialog.DIALOG_YESNO, "確認");
        dialog.SetText("ゲームを終了します");
        return dialog.Show() == Dialog.BUTTON_YES;
    }

    void Terminate()
    {
        ProcessEvent(AppEventType.Exit, null);
        termination_ = true;
        RemoveAllForms();
    }

    /// <summary>Right before the top form's update: latches the keys.</summary>
    protected virtual void PreUpdate() => Canvas.GetInstance().DecideKeyState();
    protected virtual void Updated() { }
    protected virtual void OnWaitFinished() { }
}
