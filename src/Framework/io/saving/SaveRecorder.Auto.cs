namespace ruvod.vavoz.ui;

// The save that goes by itself. There is one thread at a time; who asks for a newer save meanwhile makes it start over.
public abstract partial class SaveRecorder
{
    const int FormPollMs = 100;

    readonly Lock asLock_ = new();    // no request slips in between the thread's last look and its end
    Order? asOrder_;
    JThread? asThread_;
    volatile bool asRedo_, asCancel_, asCheckSaveForm_;

    /// <summary>The forms that were open when the save was asked for: the game as it should be saved.</summary>
    volatile FormBase[] asForms_ = [];

    bool Stopped => asCancel_ || asRedo_;

    /// <summary>Is a save being packed that will be stored if the player stays where he is?</summary>
    public bool IsAutoSaving() => Volatile.Read(ref asThread_) != null && asCheckSaveForm_ && CheckSaveForm();

    /// <summary>Ends a save that goes by itself, and waits for that.</summary>
    public void CancelAutoSave() =>
        // Set again and again, because the UI thread serves others meanwhile, and they may do the same.
        IApplication.GetCurrentApp().Wait(() => !(asCancel_ = Volatile.Read(ref asThread_) != null), 1, 0);

    void BeginAutoSave(Order order)
    {
        var manager = FormManagerBase.GetInstance();
        asForms_ = [.. Enumerable.Range(0, manager.GetFormsNum()).Select(manager.GetForm).Where(form => form.IsAlive())];
        lock (asLock_)
        {
            (asRedo_, asCheckSaveForm_) = (asThread_ != null, true);
            if (asRedo_) return;
            asOrder_ = order;
            asThread_ = new(AutoSave);
            asThread_.Start();
        }
    }

    void AutoSave()
    {
        try
        {
            do TryAutoSave(asOrder_!);
            while (GoesOn());
        }
        catch (ThreadEndException)
        {
            Volatile.Write(ref asThread_, null);
            throw;
        }
    }

    bool GoesOn()
    {
        lock (asLock_)
        {
            if (asRedo_ && !asCancel_) return true;
            asThread_ = null;
            return false;
        }
    }

    void TryAutoSave(Order order)
    {
        try
        {
            AutoSave(order);
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            if (order.Log) RuvodPlugin.ShowToast(e.Message, 0);
        }
    }

    void AutoSave(Order order)
    {
        (asCheckSaveForm_, asRedo_) = (true, false);
        long start = JSystem.CurrentTimeMillis();
        PreSaveGame();
        order.PreSave?.Invoke();
        asRedo_ = false;    // who asked until here gets what is packed now
        if (asCancel_) return;
        long packStart = JSystem.CurrentTimeMillis();
        var packing = new Packing(this, order);
        var record = packing.Run();
        long packed = JSystem.CurrentTimeMillis();
        if (record == null || !CheckSaveForm() || Stopped) return;
        asCheckSaveForm_ = false;
        order.PostSave?.Invoke(record.ToByteArray());
        PostSaveGame();
        if (order.Log && !Stopped) RuvodPlugin.ShowToast(Describe(packing.Log, packed - packStart, JSystem.CurrentTimeMillis() - start), 0);
    }

    static string Describe(AutoSaveLogData log, long packTime, long totalTime)
    {
        string text = $"try : {log.TryCount}\npack : {packTime} ms\ntotal : {totalTime} ms";
        var missed = log.DataIds.Where((_, i) => log.DataMis[i] > 0).ToArray();
        if (missed.Length > 0) text += "\nmiss : " + string.Join(",", missed);
        return log.LockTotalTime > 0 ? $"{text}\nlock : {log.LockTime} / {log.LockTotalTime} ms" : text;
    }

    /// <summary>Is the player where he was when the save was asked for?</summary>
    bool CheckSaveForm()
    {
        try
        {
            return FormManagerBase.GetInstance().GetTopForm() is { } top && asForms_.Contains(top);
        }
        catch (ArgumentException)
        {
            return false;    // the stack is changing right now
        }
    }

    /// <summary>Waits until a page over the game has gone.</summary>
    void WaitSaveForm()
    {
        while (!asCancel_ && !CheckSaveForm())
        {
            if (FormManagerBase.GetInstance().GetFormsNum() < 2) throw new InvalidOperationException("serialize failure (changed form)");
            JThread.Sleep(FormPollMs);
        }
    }
}
