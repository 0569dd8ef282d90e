using ruvod.vavoz.analytics;
using ruvod.vavoz.system.notification.ui;

namespace ruvod.vavoz.ui;

/// <summary>What online services need of a program's life. Without a server nothing here does anything.</summary>
partial class IApplication
{
    /// <summary>Parts that must not wait for a server: players come and go while it is slow.</summary>
    JThread? ExecuteAsyncConnectThread_;
    volatile string ret_ = "";

    static void BeginOnline() => AnalyticsTracker.Setup();

    void LeaveOnline() => NotifyManager.instance_?.DoNotify();

    void ResumeOnline()
    {
        NotifyManager.instance_?.DoCancel();
        if (RuvodAccount.IsOpendLoginPage) RuvodAccount.Resume();
        AnalyticsTracker.DispatchPageView();
        StartAsyncConnectThread();
        ClockTime.UpdateServerTime();
    }

    static void EndOnline()
    {
        Http.Interrupt();
        RuvodBase.GetInstance().Finish();
        ClockTime.Destroy();
    }

    /// <summary>Sends in the background what waits for a connection, if anything does.</summary>
    public void StartAsyncConnectThread()
    {
        var service = RuvodBase.GetInstance();
        if (ExecuteAsyncConnectThread_ != null || !service.IsLogin() || service.GetAsyncConnectNum() == 0) return;
        ExecuteAsyncConnectThread_ = new(() =>
        {
            try
            {
                using (service.ReadyConnection()) RuvodBase.ExecuteAsyncConnects();
            }
            finally
            {
                ExecuteAsyncConnectThread_ = null;
            }
            Machine.Current.Ui.Run(service.Save, wait: true);
        });
        ExecuteAsyncConnectThread_.Start();
    }

    /// <summary>Posts texts to a server's procedure as "keyword1", "keyword2"; its answer is <see cref="GetRetOfSrvProc"/> when the task ends.</summary>
    public Task DoProcOnSrv(string url, string[] keys)
    {
        ret_ = "";
        return Task.Run(() => ret_ = Http.PostForm(url, [.. keys.SelectMany((key, i) => new[] { $"keyword{i + 1}", key })]));
    }

    /// <summary>"" for any failure.</summary>
    public static string GetRetOfSrvProc() => instance_.ret_;
}
