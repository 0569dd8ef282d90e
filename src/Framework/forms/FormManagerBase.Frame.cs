using ruvod.vavoz.panel;

namespace ruvod.vavoz.form;

// The frame: new forms are made ready, removed ones leave, the top one takes its input and is updated. Only a painting
// makes it ready for the next update, so input is used once for each picture.
public partial class FormManagerBase
{
    bool resume_, showTerminationDialog_, warned_, serviceUpdate_, softlabel_ = true;
    volatile bool waitLateUpdate_;

    /// <summary>The player returned to the window.</summary>
    public virtual void Resume()
    {
        resume_ = true;
        Canvas.GetInstance().GetSurfaceManager()?.ClearTouchComponent();
        Canvas.GetInstance().ClearKeyBuffer();
    }

    /// <summary>Nobody catches up what he missed under a dialog.</summary>
    public void Deactivate() => endUpdateForm_ = null;

    public bool Execute()
    {
        var recorder = SaveRecorderBase.GetInstance();
        recorder?.Lock();
        WaitForUpdateLock();
        try
        {
            while (Pass()) { }
        }
        finally
        {
            updateLock_.Exit();
            recorder?.Unlock(true);    // runs reserved saves, which may wait for a thread that wants the other lock
        }
        EndUpdate();
        return true;
    }

    /// <summary>
    /// Moves the forms on. True when something was updated or another form came to the top: then another pass follows in
    /// the same frame, so that new forms needn't wait for the next one.
    /// </summary>
    bool Pass()
    {
        if (formStack_.Count == 0) return false;
        updateStartTime_ = Math.Max(updateStartTime_ + 1, JSystem.CurrentTimeMillis());
        if (IApplication.GetCurrentApp().IsTermination())
        {
            LeaveAll();
            return false;
        }
        if (resume_) ResumeTop();
        ExecuteInitAndFinish();
        if (showTerminationDialog_)
        {
            showTerminationDialog_ = false;
            DoTerminationDialog();
            if (Config.GUI_DIALOG || termination_) return false;
        }
        ExecuteInitAndFinish();
        if (StandsStill())
        {
            PreUpdate();
            DispatchTouches();
        }
        else
        {
            if (UpdateService()) return true;
            for (int i = formStack_.Count - 2; i >= 0; i--) formStack_[i].continuousUpdate_ = 0;
            if (FepPanel.Update()) ExecuteInitAndFinish();
            if (!CountWait() && UpdateTop()) return true;
            if (frameAdvance_) (pause_, frameAdvance_) = (true, false);
        }
        EndPasses();
        return false;
    }

    /// <summary>The online service, once a frame; answers whether it opened or left a form.</summary>
    bool UpdateService()
    {
        if (serviceUpdate_) return false;
        serviceUpdate_ = true;
        var top = GetTopForm();
        RuvodBase.GetInstance().Update();
        ruvod.vavoz.system.notification.ui.NotifyManager.instance_?.UpdateValues();
        return top != GetTopForm();
    }

    /// <summary>The program ends: forms that fail to leave are left all the same.</summary>
    void LeaveAll()
    {
        StopAsyncThread();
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

    void EndPasses()
    {
        if (softlabel_) Canvas.GetInstance().UpdateSoftLabel();
        (softlabel_, serviceUpdate_, waitLateUpdate_) = (true, false, false);
        CountFrame();
        Vibrate();
        Updated();
    }

    /// <summary>Moves the top form on; answers whether it was updated.</summary>
    bool UpdateTop()
    {
        while (GetTopForm() is { } top)
        {
            int updates = 1;    // what was not done the first time is tried once more
            if (top.formProcMode_ == MODE_PREUPDATE)
            {
                DispatchTouches();
                if (GetTopForm() != top) continue;
                PreUpdate();
                top.formProcMode_ = MODE_UPDATE;
                updates = CountUpdates(top);
            }
            if (top.formProcMode_ != MODE_UPDATE) return false;
            Update(top, updates);
            if (top.formProcMode_ != MODE_FINISH)
            {
                top.continuousUpdate_++;
                return true;
            }
            ExecuteInitAndFinish();
        }
        return false;
    }

    /// <summary>So often, as long as it stays on top. While a text is entered it rests.</summary>
    void Update(FormBase top, int updates)
    {
        for (int i = 0; i < updates && GetTopForm() == top && top.formProcMode_ is MODE_UPDATE or MODE_DRAW; i++)
        {
            (frameSkipped_, top.formProcMode_) = (i > 0, MODE_UPDATE);
            if ((FepPanel.Current != null || Call(top, CallMethodType.Update)) && top.formProcMode_ == MODE_UPDATE)
                top.formProcMode_ = MODE_DRAW;
        }
        frameSkipped_ = false;
    }

    /// <summary>Tells the touches, unless the top form has had this frame's.</summary>
    public void DoTouchEvents()
    {
        if (GetTopForm() is null or { formProcMode_: MODE_PREUPDATE }) DispatchTouches();
        else if (CheckInitOrFinish()) ExecuteInitAndFinish();
    }

    void DispatchTouches()
    {
        Canvas.GetInstance().PollMouse();
        Canvas.GetInstance().GetSurfaceManager()?.DoEvents();
        if (CheckInitOrFinish()) ExecuteInitAndFinish();
    }

    void ResumeTop()
    {
        var top = GetTopForm()!;
        if (top.IsAlive() && Call(top, CallMethodType.Resume)) resume_ = false;
        else Warn(top, "Resume");
    }

    /// <summary>Here, or on a thread of its own if that was asked for. An error there is thrown here.</summary>
    void ExecuteInitAndFinish()
    {
        if (asyncThread_ != null) return;
        ThrowAsyncError();
        if (asyncChange_) StartAsyncThread();
        else FinishAndInit();
    }

    /// <summary>Removed forms leave from the top down, then new ones are made ready from the bottom up. Both may open and remove others.</summary>
    void FinishAndInit()
    {
        for (int i = formStack_.Count - 1; i >= 0; i--)
        {
            if (i >= formStack_.Count || formStack_[i] is not { formProcMode_: MODE_FINISH } form) continue;
            try
            {
                if (!Call(form, CallMethodType.Finish)) Warn(form, "Finish");
                else if (form.formProcMode_ == MODE_FINISH) TakeOff(form);
            }
            catch
            {
                TakeOff(form);    // or it would fail again in every frame, and nobody could leave it
                throw;
            }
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

    /// <summary>The UI thread looks through the stack meanwhile, for the keys and the picture: it must not lose a form in the middle of that.</summary>
    void TakeOff(FormBase form) => IApplication.GetCurrentApp().RunOnUiThread(() => { formStack_.Remove(form); }, wait: true);

    /// <summary>What was pressed or touched was meant for another form.</summary>
    static void ForgetInput() => IApplication.GetCurrentApp().RunOnUiThread(() =>
    {
        var canvas = Canvas.GetInstance();
        if (canvas.GetSurfaceManager() is { } manager)
            foreach (var surface in manager.GetSurfaceList())
                if (surface.IsGameSurface()) surface.ClearTouchComponent();
        canvas.ClearKeyBuffer();
    }, wait: true);

    /// <summary>Once a run: a form that is never ready looks like a hang.</summary>
    void Warn(FormBase form, string method)
    {
        if (warned_) return;
        warned_ = true;
        RuvodPlugin.ShowToast($"{form} の {method}() で false が返されました。", 0);
    }

    /// <summary>With the form as the current one: its touch areas, waits and new pages belong to it.</summary>
    bool Call(FormBase form, CallMethodType type, Graphics? g = null)
    {
        var outer = currentForm_;
        currentForm_ = form;
        using var sample = Profiler.Sample(form, type);
        var tools = IApplication.instance_.Tools;
        long start = tools != null ? JSystem.CurrentTimeMillis() : 0;
        try
        {
            return DoMethod(form, type, g);
        }
        finally
        {
            tools?.Took(form, type, JSystem.CurrentTimeMillis() - start);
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
            case CallMethodType.Update:
                form.updated_ = true;
                return form.Update();
            case CallMethodType.Draw: form.Draw(g!); return true;
            default: form.Suspend(); return true;
        }
    }

    public void ShowTerminationDialog() => (showTerminationDialog_, endUpdateForm_) = (true, null);
    public bool CheckShowTerminationDialog() => showTerminationDialog_;

    protected virtual string TerminationQuestion => "ゲームを終了します";

    /// <summary>Asks whether to end. The answer may come later, from a dialog that is a form itself.</summary>
    protected virtual void DoTerminationDialog()
    {
        var dialog = new Dialog(Dialog.DIALOG_YESNO, "確認");
        dialog.SetText(TerminationQuestion);
        dialog.Show(answer =>
        {
            if (answer == Dialog.BUTTON_YES) Terminate();
        });
    }

    /// <summary>The player leaves: the forms hear of it, then they go.</summary>
    public void Terminate()
    {
        ProcessEvent(AppEventType.Exit, null);
        termination_ = true;
        RemoveAllForms();
    }

    /// <summary>Right before the top form's update: latches the keys.</summary>
    protected virtual void PreUpdate() => Canvas.GetInstance().DecideKeyState();
    protected virtual void Updated() { }
}
