using System.Text;

namespace ruvod.vavoz.io;

/// <summary>The way to every server. Each thread has a connection of its own, which keeps its last error.</summary>
public static class Http
{
    public const int HTTP_OK = 0, HTTP_NG = -98;

    /// <summary>Connections that are kept for their errors.</summary>
    const int Kept = 20;

    /// <summary>A player without an id, also encoded: such an address must not go out.</summary>
    static readonly string[] nobody_ = ["NULLGWDOCOMO", URLEncoder.Encode("NULLGWDOCOMO")];

    sealed class HttpThread(JThread thread)
    {
        public readonly JThread thread_ = thread;
        public HttpObject http_ = new(false);
        public bool connect_;
    }

    static readonly Lock lock_ = new();

    /// <summary>The running program's, the most recently used first.</summary>
    static List<HttpThread> httpThreads_ => Only<List<HttpThread>>.Value ??= [];

    /// <summary>Do new requests ask the player to try again?</summary>
    public static bool IsRetryEnable { get; set; }

    internal static bool IsOfNobody(string query) => nobody_.Any(query.Contains);

    internal static bool IsAddress(string url) =>
        !IsOfNobody(url) && Uri.TryCreate(url, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    public static byte[] Connect(string url, byte[]? body, bool check) => Connect(url, body, check, split: false)[0];

    public static byte[][] Connect(string url, byte[]? body, bool check, bool split)
    {
        var entry = Enter();
        if (Config.DEBUG && Machine.Current.Ui.IsHere) RuvodPlugin.ShowToast("UIスレッドで通信が行われました。\niOS版ではフリーズします。\n" + url, 1);
        try
        {
            return entry.http_.Connect(url, body, check, split);
        }
        finally
        {
            lock (lock_) ToFront(entry);
            entry.connect_ = false;
        }
    }

    static HttpThread Enter()
    {
        lock (lock_)
        {
            var known = httpThreads_.Find(entry => JThread.IsCurrentThread(entry.thread_));
            var entry = known ?? new(JThread.CurrentThread());
            ToFront(entry);
            if (known == null && httpThreads_.Count > Kept && httpThreads_.FindLastIndex(old => !old.connect_) is var idle and >= 0) httpThreads_.RemoveAt(idle);
            (entry.http_, entry.connect_) = (new(IsRetryEnable), true);
            return entry;
        }
    }

    static void ToFront(HttpThread entry)
    {
        httpThreads_.Remove(entry);
        httpThreads_.Insert(0, entry);
    }

    /// <summary>Whose error is asked for: this thread's, else that of the connection that rests since the shortest time.</summary>
    static HttpObject? Asked
    {
        get
        {
            lock (lock_)
            {
                var entry = httpThreads_.Find(entry => JThread.IsCurrentThread(entry.thread_)) ??
                    httpThreads_.Find(entry => !entry.connect_) ?? httpThreads_.FirstOrDefault();
                return entry?.http_;
            }
        }
    }

    public static int GetErrorCode() => Asked?.GetErrorCode() ?? HTTP_OK;
    public static int PopErrorCode() => Asked?.PopErrorCode() ?? HTTP_OK;
    public static string GetErrorText() => Asked?.GetErrorText() ?? "";
    public static string PopErrorText() => Asked?.PopErrorText() ?? "";
    public static string GetErrorText2() => Asked?.GetErrorText2() ?? "";
    public static string? GetErrorUrl() => Asked is { } http ? http.GetErrorUrl() : "";
    public static string? PopErrorUrl() => Asked is { } http ? http.PopErrorUrl() : "";

    /// <summary>
    /// While <see cref="Config.HTTPS"/> is on, hosts that have moved are asked where they are now, and nothing travels in the
    /// clear, but to this very machine.
    /// </summary>
    public static string GetHttpsUrl(string url)
    {
        const string plain = "http://";
        if (!Config.HTTPS) return url;
        foreach (var (former, current) in Config.HTTP_TO_HTTPS) url = url.Replace(former, current, StringComparison.Ordinal);
        if (!url.StartsWith(plain, StringComparison.Ordinal)) return url;
        return Uri.TryCreate(url, UriKind.Absolute, out var uri) && uri.IsLoopback ? url : "https://" + url[plain.Length..];
    }

    /// <summary>Ends every running request with an error.</summary>
    public static void Interrupt()
    {
        lock (lock_)
            foreach (var entry in httpThreads_.Where(entry => entry.connect_)) entry.http_.Interrupt();
    }

    /// <summary>Posts a form's fields, name and value in turn, and answers the reply; "" for any failure.</summary>
    public static string PostForm(string url, params string[] keys)
    {
        const int patience = 10_000;
        if (!Config.INTERNET || RuvodBase.OfflineMode || !IsAddress(url)) return "";
        string body = string.Join('&', keys.Chunk(2).Select(pair => $"{Uri.EscapeDataString(pair[0])}={Uri.EscapeDataString(pair[1])}"));
        using var call = new WebCall(GetHttpsUrl(url), Encoding.ASCII.GetBytes(body), patience, "application/x-www-form-urlencoded");
        call.Wait(-1);
        return call.Error == "" ? Encoding.UTF8.GetString(call.Body) : "";
    }
}
