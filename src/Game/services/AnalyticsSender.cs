namespace analytics;

/// <summary>
/// Counts single page views at once, without a queue: where an installation came from is told like this. What couldn't be
/// sent waits in the settings.
/// </summary>
public static class AnalyticsSender
{
    const string INSTALL_REFERRER_KEY = "_InstallReferrer", NoReferrer = "no_referrer";

    public enum HitType { PageView, ScreenView, Event, Transaction, Item, Social, Exception, Timing }

    static readonly string[] HIT_TYPES = ["pageview", "screenview", "event", "transaction", "item", "social", "exception", "timing"];

    public delegate void OnSendInstallReferrerCompleted(bool succeeded);

    static string Endpoint => Config.Address(Config.HOST_ANALYTICS, "/collect");

    public static string MakeQuery(string key, string? value) => value == null ? "" : $"{key}={value}";
    public static string MakeQuery(string key, int value) => $"{key}={value}";
    public static string Encode(string text) => Uri.EscapeDataString(text);
    public static string MakeClientId() => Guid.NewGuid().ToString();
    public static string GetApplicationName() => IApplication.GetCurrentApp().GetPackageName().Split('.')[^1];

    /// <summary>Worker thread. False at once without a counting service or an id there.</summary>
    /// <param name="id">Whose page views are counted.</param>
    /// <param name="queries">More parts of the address, as they are.</param>
    public static bool SendData(HitType type, string? id, string[] queries)
    {
        if (Endpoint == "" || string.IsNullOrEmpty(id)) return false;
        string[] parts =
        [
            MakeQuery("&v", 1), MakeQuery("&tid", id), MakeQuery("&cid", MakeClientId()), MakeQuery("&t", HIT_TYPES[(int)type]),
            MakeQuery("&dl", Encode(Config.Address(Config.HOST_SITE, "/"))), MakeQuery("&an", GetApplicationName()),
            .. queries, MakeQuery("&z", new Random((int)ClockTime.GetTime()).Next()),
        ];
        try
        {
            Http.Connect($"{Endpoint}?{string.Concat(parts)}", null, check: false);
            return true;
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Println("AnalyticsSender.SendData: データの送信に失敗しました。");
            Log.Info(e);
            return false;
        }
    }

    public static bool SendReferrer(string? referrer)
    {
        if (referrer == null) Log.Println("AnalyticsSender.SendReferrer: referrer is null.");
        string page = $"/{IApplication.GetCurrentApp().GetPackageName()}/referrer/{referrer}";
        return SendData(HitType.PageView, Config.ANALYTICS_ID_REFERRER, [MakeQuery("&dp", Encode(page))]);
    }

    public static void SaveInstallReferrer(string referrer) => Try("リファラの保存に失敗しました。", () =>
    {
        PlayerPrefs.SetString(INSTALL_REFERRER_KEY, referrer);
        PlayerPrefs.Save();
        return true;
    });

    public static string? LoadInstallReferrer() => Try("リファラの読み込みに失敗しました。", () => PlayerPrefs.GetString(INSTALL_REFERRER_KEY, null));

    public static void DeleteInstallReferrer() => Try("", () =>
    {
        PlayerPrefs.DeleteKey(INSTALL_REFERRER_KEY);
        PlayerPrefs.Save();
        return true;
    });

    static T? Try<T>(string complaint, Func<T> access, [System.Runtime.CompilerServices.CallerMemberName] string operation = "")
    {
        try
        {
            return access();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            if (complaint != "") Log.Println($"AnalyticsSender.{operation}: {complaint}");
            Log.Info(e);
            return default;
        }
    }

    /// <summary>A shop has told where this installation came from.</summary>
    public static void OnReceiveReferrer(string? referrer) => new JThread(() =>
    {
        string known = string.IsNullOrEmpty(referrer) ? NoReferrer : referrer;
        // Without a counting service it is never owed.
        if (!SendReferrer(known) && Endpoint != "" && Config.ANALYTICS_ID_REFERRER != "") SaveInstallReferrer(known);
    }).Start();

    /// <summary>Sends what is owed; true if nothing is any more.</summary>
    public static bool RetrySendInstallReferrer()
    {
        if (LoadInstallReferrer() is not { Length: > 0 } referrer) return true;
        if (!SendReferrer(referrer)) return false;
        DeleteInstallReferrer();
        return true;
    }

    public static void RetrySendInstallReferrerAsync(OnSendInstallReferrerCompleted? completed) =>
        new JThread(() =>
        {
            bool succeeded = RetrySendInstallReferrer();
            completed?.Invoke(succeeded);
        }).Start();
}
