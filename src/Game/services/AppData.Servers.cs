namespace main;

// Scores, rankings and data on the game's own server, and the letter to its support. Nothing in the game calls any of it:
// a build with a server (Config.HOST_SCORE) may. All requests wait, so they belong on a worker thread.
public partial class AppData
{
    /// <summary>How far a letter to the support is: it waits for the player, or is on its way.</summary>
    public const int SENDSTATE_WAIT = 0, SENDSTATE_CONNECTING = 1;
    public int sendState_;

    public const int CGI_RANKING = 1, CGI_REGIST_SCORE = 2, CGI_GET_SCORE = 3;

    public static readonly string CGI_COMMON_QUERY = Config.APPLI_TYPE == Config.APPLITYPE_DOCOMO ? "uid=AAAAAAAAAAAA" : "uid=1&sid=SITE";

    /// <summary>What every script is told after its name.</summary>
    internal static readonly string GameQuery = $"{CGI_COMMON_QUERY}&pid={PID}&ver={APPLI_VERSION}";

    public static readonly string[] CGI = ["", "ranking.php?" + GameQuery, "regist_score.php?" + GameQuery, "get_score.php?" + GameQuery];

    /// <summary>Names of data files on the server, and what each begins with.</summary>
    public static readonly string[] strDatFileName_ = ["g00", "g01", "g02", "g03", "g04"];
    public static readonly int[] dateFileHead_ = [0, 1, 7, 9];

    public static string HOST => Config.HOST_SCORE;
    public static string URL => Config.Address(HOST, "/");
    public static string URL_CGI => Config.Address(HOST, "/cgi/");
    public static string URL_DAT => Config.Address(HOST, "/data/");
    public static string SITE_URL => Config.URL_SITE;
    public static string VERSIONUP_URL => Config.URL_VERSIONUP;

    public string GetCgiUrl(int cgiId) => URL_CGI + CGI[cgiId];

    /// <summary>"" for a value that isn't given.</summary>
    public static string MakeQuery(string query, string? param) => param == null ? "" : query + param;

    public string CgiRegistScoreURL(string? m, string? s, string? r) =>
        GetCgiUrl(CGI_REGIST_SCORE) + MakeQuery("&m=", m) + MakeQuery("&s=", s) + MakeQuery("&r=", r);

    public string CgiGetScoreURL(string? m) => GetCgiUrl(CGI_GET_SCORE) + MakeQuery("&m=", m);

    public string CgiRankingURL(string? m, string? r, string? p) =>
        GetCgiUrl(CGI_RANKING) + MakeQuery("&m=", m) + MakeQuery("&r=", r) + MakeQuery("&p=", p);

    public byte[] CgiRegistScore(string? m, string? s, string? r) => Http.Connect(CgiRegistScoreURL(m, s, r), null, check: false);
    public byte[] CgiGetScore(string? m) => Http.Connect(CgiGetScoreURL(m), null, check: false);
    public byte[] CgiRanking(string? m, string? r, string? p) => Http.Connect(CgiRankingURL(m, r, p), null, check: false);

    /// <summary>All data files at once; the server has one answer, whatever is asked for.</summary>
    public byte[][] PhpDlFile(string dir, string file) => Http.Connect(URL_DAT, null, check: false, split: true);

    public string GetHttpErrorText() => Http.GetErrorText() is { Length: > 0 } text ? text : "通信を許可し電波状況\nを確認して下さい";

    public void SendSaveData(string text) => SendSaveData(text, SupportUpload.Game);
    public void SendSaveData(string text, bool scratchpad) => SendSaveData(text, scratchpad ? SupportUpload.Image : SupportUpload.Game);

    /// <summary>Opens the page that sends the player's game and a report to the support, once he has confirmed it.</summary>
    /// <param name="type">What goes along: a constant of <see cref="SupportUpload"/>.</param>
    public void SendSaveData(string text, int type)
    {
        if (URL == "") RuvodPlugin.ShowToast(Language.LT("サーバーが設定されていません"), 0);
        else FormManager.GetInstance().Push(new UploadForm(new(text, type)));
    }
}
