using System.Text;
using System.Text.RegularExpressions;

namespace ruvod.vavoz.system;

/// <summary>
/// How a request is addressed and signed: all that it asks travels in one parameter, enciphered, with the digests of this
/// parameter and of the body.
/// </summary>
partial class RuvodBase
{
    const int DefaultLogLevel = 222;

    readonly Dictionary<string, int> cgiLogLevel_ = [];

    /// <summary>How much the server notes of requests of this name; −1 leaves a figure as it is.</summary>
    public void SetLogLevel(string cgi, int send, int receive, int query) =>
        cgiLogLevel_[cgi] = (send == -1 ? 2 : send) * 100 + (receive == -1 ? 2 : receive) * 10 + (query == -1 ? 3 : query);

    /// <summary>May lead a request elsewhere, or ask something else; the address isn't signed yet.</summary>
    protected virtual string Proc_changeUrl(string url, string cgi) => url;

    /// <summary>A parameter; nothing for no value.</summary>
    public static string MakeQuery(string key, string? value)
    {
        value = value?.Replace("\b", "");
        if (string.IsNullOrEmpty(value)) return "";
        return (key.StartsWith('&') ? "" : "&") + key + (key.EndsWith('=') ? "" : "=") + URLEncoder.Encode(value);
    }

    public static string MakeQuery(string key, int value) => MakeQuery(key, $"{value}");

    public string MakeUrl(string cgi, byte[]? body = null) => MakeUrl(this, appliVersion_, userId_, host_, cgi, body);

    public static string MakeUrl(RuvodBase? service, int version, string userId, string host, string cgi, byte[]? body)
    {
        string? ownBase = null;
        if (cgi.StartsWith("http://", StringComparison.Ordinal) || cgi.StartsWith("https://", StringComparison.Ordinal))
        {
            int file = cgi.Split('?')[0].LastIndexOf('/') + 1;
            (ownBase, cgi) = (cgi[..file], cgi[file..]);
        }
        string name = Regex.Match(cgi, @"([^/]*)\.(?:php|cgi)").Groups[1].Value;
        int split = cgi.IndexOf('?') is var mark and >= 0 ? mark : cgi.IndexOf('&');
        string path = split < 0 ? cgi : cgi[..split], query = split < 0 || split + 1 == cgi.Length ? "" : "&" + cgi[(split + 1)..];

        string package = IApplication.GetCurrentApp().GetPackageName();
        foreach (var (key, value) in ((string, string)[])[("&pid=", $"{Config.PID}"), ("&ver=", $"{version}"), ("&userid=", userId), ("&pkg=", package)])
            if (!query.Contains(key)) query += MakeQuery(key, value);
        query = query.Replace("&&", "&").TrimStart('&');

        string address = (ownBase ?? Base(host, cgi)) + path;
        if (address == path || Http.IsOfNobody(query)) return path;    // no server, or no player: nothing that could be sent
        if (ownBase == null && !cgi.Contains("virtual_currency.php") && service != null)
        {
            string[] changed = service.Proc_changeUrl(address + "?" + query, cgi).Split('?', 2);
            (address, query) = (changed[0], changed.ElementAtOrDefault(1) ?? "");
        }

        string hidden = Convert.ToBase64String(Hide(Encoding.UTF8.GetBytes(query)));
        string url = $"{address}?_1={URLEncoder.Encode(hidden)}&_2={MD5.GetValue(Encoding.UTF8.GetBytes(hidden))}";
        if (body != null) url += "&_3=" + MD5.GetValue(body);
        url += $"&hl={(Language.Japanese() ? "ja" : "en")}&log={service?.cgiLogLevel_.GetValueOrDefault(name, DefaultLogLevel) ?? DefaultLogLevel}&pkg={package}";
        return cgi.Contains("startUpSync") ? url + "&sus=1" : url;
    }

    /// <summary>The folder that a request's file lies in.</summary>
    static string Base(string host, string cgi)
    {
        if (cgi.Contains("virtual_currency.php")) return GetPaymentHost() is var payment and not "" ? payment + "vc/cgi/" : "";
        if (host == "" || Regex.IsMatch(cgi, "/gm[0-9]+/cgi/")) return host;
        return $"{host}{(Config.APPLI_TYPE is Config.APPLITYPE_ANDROID or Config.APPLITYPE_IPHONE ? "android/" : "")}gm{Config.PID}/cgi/";
    }

    static byte[] Hide(byte[] data)
    {
        Encrypter.Encode(data, Config.REQUEST_KEY);
        return data;
    }

    /// <summary>What a signed address asks, in readable form.</summary>
    public static string DecodeUrl(string url)
    {
        const string mark = "_1=";
        int from = url.IndexOf(mark, StringComparison.Ordinal) + mark.Length, to = url.IndexOf('&', from);
        if (to < 0) to = url.Length;
        string plain = Encoding.UTF8.GetString(Hide(Convert.FromBase64String(URLDecoder.Decode(url[from..to]))));
        url = URLDecoder.Decode(url[..(from - mark.Length)] + plain + url[to..]);
        int question = url.IndexOf('?');
        var parameters = url[(question + 1)..].Split('&').Distinct()
            .Where(text => !text.StartsWith("_2=", StringComparison.Ordinal) && !text.StartsWith("hl=", StringComparison.Ordinal) && !text.StartsWith("log=", StringComparison.Ordinal));
        return url[..(question + 1)] + string.Join('&', parameters);
    }

    public byte[] HttpConnect(string url, byte[]? body, bool check) => HttpConnect(url, body, check, split: false)[0];

    /// <summary>Sends a finished address, on the connection that this thread has brought along, if any.</summary>
    public byte[][] HttpConnect(string url, byte[]? body, bool check, bool split) =>
        (RegistConnectBatching(url, body, check, split) ?? Own()?.Connect(url, body, check, split)) ?? Http.Connect(url, body, check, split);

    public static byte[]? Connect(string cgi, byte[]? body = null) => Connect(cgi, body, split: false, autoLogin: true)?.FirstOrDefault();
    public static byte[][]? Connect(string cgi, bool split) => Connect(cgi, null, split, autoLogin: true);

    /// <summary>Asks the game server. Who isn't logged in yet is so first; what waits for a connection follows.</summary>
    public static byte[][]? Connect(string? cgi, byte[]? body, bool split, bool autoLogin)
    {
        var service = GetInstance();
        if (autoLogin && cgi != null && !OfflineMode && !service.login_) service.ConnectLogin(false, false);
        byte[][]? records = cgi == null ? null : service.HttpConnect(service.MakeUrl(cgi, body), body, true, split);
        if (autoLogin && !OfflineMode) service.Connected(cgi, body, split);
        return records;
    }

    /// <summary>A signed request to any host, without a player.</summary>
    public static byte[]? SConnect(string host, string? cgi, byte[]? body)
    {
        GetInstance();
        if (cgi == null) return null;
        return Http.Connect(MakeUrl(null, 100, "", Config.Address(host.TrimEnd('/'), "/"), cgi, body), body, true);
    }

    /// <summary>The server that all products share; "" if there is none.</summary>
    public static string GetCommonServer() => Config.Address(GetInstance().OnDevelopmentServer ? Config.HOST_COMMON_DEVELOPMENT : Config.HOST_COMMON, "/");

    public static string GetPaymentHost() =>
        Config.Address(IsDevelopment || GetInstance().accountType_ != 1 ? Config.HOST_PAYMENT_DEVELOPMENT : Config.HOST_PAYMENT, "/");

    /// <summary>For developers who put a text into the program that isn't to be found by everybody.</summary>
    public static string Encode(string text)
    {
        if (!Config.DEBUG) return "";
        byte[] data = Encoding.UTF8.GetBytes(Convert.ToBase64String(Encoding.UTF8.GetBytes(text)));
        Encrypter.Encode(data, Config.TEXT_KEY);
        return string.Join(',', data);
    }

    public static string Decode(int[] numbers)
    {
        byte[] data = [.. numbers.Select(number => (byte)number)];
        Encrypter.Encode(data, Config.TEXT_KEY);
        return Encoding.UTF8.GetString(Convert.FromBase64String(Encoding.UTF8.GetString(data)));
    }
}
