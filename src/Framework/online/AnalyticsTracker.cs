namespace ruvod.vavoz.analytics;

/// <summary>
/// Counts page views at a counting service: each is a whole address, which waits in the settings until it could be sent.
/// Without a service's address nothing is counted or kept.
/// </summary>
public static class AnalyticsTracker
{
    const string ANALYTICS_KEY = "_AnalyticsTracker", Marker = "1";

    public sealed class AnalyticsData(string url)
    {
        public string Url { get; init; } = url;
        public int Retry { get; set; }
        public long Date { get; init; } = ClockTime.GetTime();
    }

    /// <summary>The running program's queue, the oldest view first.</summary>
    sealed class Queue
    {
        public readonly List<AnalyticsData> Waiting = [];
        public JThread? Sender;
    }

    static readonly Lock lock_ = new();
    static Queue? queue_ { get => Only<Queue>.Value; set => Only<Queue>.Value = value; }

    static string Endpoint => Config.Address(Config.HOST_ANALYTICS, "/collect");

    /// <summary>Is there a service that counts?</summary>
    public static bool IsSetup => queue_ != null;

    /// <summary>Once a start: what earlier ones couldn't send is sent. The first one tells where the player came from.</summary>
    public static void Setup()
    {
        if (queue_ != null || Endpoint == "") return;
        queue_ = new();
        try
        {
            if (PlayerPrefs.GetString(ANALYTICS_KEY) is { Length: > 0 } stored) Read(stored);
            else
            {
                TrackInstallation();
                Save();
            }
            DispatchPageView();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);    // counting is never worth a failed start
        }
    }

    static void Read(string stored)
    {
        lock (lock_)
        {
            foreach (string line in stored[Marker.Length..].Split('\n', StringSplitOptions.RemoveEmptyEntries))
            {
                string[] cells = line.Split('\t');
                queue_!.Waiting.Add(new(cells[0]) { Retry = JInteger.ParseInt(cells[1]), Date = JLong.ParseLong(cells[2]) });
            }
        }
    }

    static void TrackInstallation()
    {
        if (RuvodPlugin.GetInstallReferrer(null) is { Length: > 0 } referrer) TrackPageView(true, Config.ANALYTICS_ID_REFERRER, "referrer", referrer);
        else if (!Config.VAVOZ_EDITOR && !Config.DEBUG && Config.APPLI_TYPE == Config.APPLITYPE_ANDROID)
        {
            var locale = JLocale.GetDefault();
            string country = locale.GetCountry();
            TrackPageView(true, Config.ANALYTICS_ID_REFERRER, "noreferrer", locale.GetLanguage() + (country == "" ? "" : "-" + country));
        }
    }

    /// <param name="packageName">Does the page's path begin with the program's name?</param>
    /// <param name="id">Whose page views are counted; "" counts nothing.</param>
    public static void TrackPageView(bool packageName, string id, params string[] p)
    {
        if (queue_ is not { } queue || id == "") return;
        string package = IApplication.GetCurrentApp().GetPackageName(), path = string.Join('/', p);
        if (!path.StartsWith('/')) path = "/" + path;
        if (packageName) path = $"/{package}{path}";
        string url = $"{Endpoint}?&v=1&tid={id}&cid={MakeClientId()}&t=pageview&dl={Encode(Config.Address(Config.HOST_SITE, "/"))}" +
            $"&an={GetApplicationName()}&dp={Encode(path)}&z={Random.Shared.Next()}";
        lock (lock_) queue.Waiting.Add(new(url));
        Save();
    }

    public static string GetApplicationName() => IApplication.GetCurrentApp().GetPackageName().Split('.')[^1];
    public static string MakeClientId() => Guid.NewGuid().ToString();
    public static string Encode(string text) => Uri.EscapeDataString(text);

    /// <summary>On the UI thread as a whole: else an older state might be written after a newer one.</summary>
    public static void Save()
    {
        if (queue_ is { } queue) Machine.Current.Ui.Run(() => Write(queue), wait: true);
    }

    static void Write(Queue queue)
    {
        try
        {
            string stored;
            lock (lock_) stored = Marker + string.Join('\n', queue.Waiting.Select(view => $"{view.Url}\t{view.Retry}\t{view.Date}"));
            PlayerPrefs.SetString(ANALYTICS_KEY, stored);
            PlayerPrefs.Save();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);    // the old value stays, and the next change writes again
        }
    }

    /// <summary>Sends what waits, in the background.</summary>
    public static void DispatchPageView()
    {
        if (queue_ is not { } queue || Config.VAVOZ_EDITOR) return;
        lock (lock_)
        {
            if (queue.Sender != null || queue.Waiting.Count == 0) return;
            queue.Sender = new(() => Send(queue));
            queue.Sender.Start();
        }
    }

    static void Send(Queue queue)
    {
        while (Next(queue) is { } view)
        {
            bool sent = Try(view);
            lock (lock_)
            {
                if (sent) queue.Waiting.Remove(view);
                else queue.Sender = null;    // until somebody counts again
            }
            Save();
            if (!sent) return;
        }
    }

    /// <summary>Without one the sender is done: whoever counts from now on needs another.</summary>
    static AnalyticsData? Next(Queue queue)
    {
        lock (lock_)
        {
            if (queue.Waiting.Count > 0) return queue.Waiting[0];
            queue.Sender = null;
            return null;
        }
    }

    static bool Try(AnalyticsData view)
    {
        try
        {
            new HttpObject(false).Connect(view.Url, null, false);
            return true;
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            view.Retry++;
            Log.Info(e);
            return false;
        }
    }
}
