namespace ruvod.vavoz.ui;

// Work for the UI thread, and waiting.
public abstract partial class IApplication
{
    public delegate object? UIMethod();
    public delegate bool WaitMethod();

    readonly Queue<ThreadStart> updateMethodTasks_ = [];
    readonly Handler handler_ = new();
    bool isWaiting_;

    public Handler GetHandler() => handler_;

    /// <summary>Is the caller the UI thread?</summary>
    public bool CheckUiThread() => Machine.Current.Ui.IsHere;

    /// <summary>
    /// Runs it on the UI thread: at once when that is the caller, else in the next frame. Who waits gets its result or
    /// its own exception; without waiting errors are dropped.
    /// </summary>
    public object? RunOnUiThread(UIMethod method, bool wait)
    {
        var ui = Machine.Current.Ui;
        if (wait) return ui.IsHere ? method() : ui.Run<object?>(method.Invoke);
        object? result = null;
        ui.Run(() => { result = method(); }, wait: false);
        return ui.IsHere ? result : null;
    }

    public void RunOnUiThread(ThreadStart start, bool wait)
    {
        var ui = Machine.Current.Ui;
        if (wait && ui.IsHere) start();
        else ui.Run(start.Invoke, wait);
    }

    /// <summary>Runs what waits for the UI thread; answers how much succeeded.</summary>
    internal int ExecuteUIMethods() => Machine.Current.Ui.Drain();

    /// <summary>Runs it at once inside a frame's update, else in the next one. UI thread.</summary>
    public bool RunOnUpdate(ThreadStart start)
    {
        if (update_) start();
        else updateMethodTasks_.Enqueue(start);
        return update_;
    }

    /// <summary>An error ends it; what is left runs in the next frame.</summary>
    void ExecuteUpdateMethods()
    {
        while (updateMethodTasks_.TryDequeue(out var task)) task();
    }

    /// <summary>Does the UI thread wait for something?</summary>
    public bool IsWaiting() => isWaiting_;

    /// <summary>Waits until the condition holds, or for the given milliseconds when there are any. The UI thread goes on serving the others.</summary>
    public bool Wait(WaitMethod wait, long interval, long timeout)
    {
        var clock = Machine.Current.Clock;
        var start = clock.Elapsed;
        bool here = CheckUiThread();
        try
        {
            while (!wait())
            {
                if (timeout >= 1 && (clock.Elapsed - start).TotalMilliseconds > timeout) return false;
                if (here)
                {
                    isWaiting_ = true;
                    ExecuteUIMethods();
                }
                JThread.Sleep(Math.Max(1, interval));
            }
            return true;
        }
        finally
        {
            if (here) isWaiting_ = false;
        }
    }

    public static void Sleep(int ms) => JThread.Sleep(ms);
}
