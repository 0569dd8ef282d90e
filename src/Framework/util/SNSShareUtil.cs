namespace ruvod.vavoz.util;

/// <summary>Sharing of text and pictures.</summary>
public static class SNSShareUtil
{
    public delegate void OnCaptureCompleted();

    /// <summary>Withdrawn: nothing is shared, but the caller is told after two seconds that it is over.</summary>
    public static void ShareScreenshot(string? text, string? url, OnCaptureCompleted? method)
    {
        Log.Info("ストレージにアクセス出来ないのでこの機能は廃止中");
        new JThread(() =>
        {
            JThread.Sleep(2000);
            if (method != null) IApplication.instance_.RunOnUiThread(method.Invoke, true);
        }).Start();
    }
}
