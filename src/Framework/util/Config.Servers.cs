using ruvod.vavoz.system.appli;

namespace ruvod.common.cfg;

/// <summary>
/// Servers, keys and the addresses made of them. No server stands behind the game: every host is empty, and so is each
/// address on it, to which nothing is ever sent.
/// </summary>
public partial class Config
{
    /// <summary>On, the game registers its online service and starts it.</summary>
    public static bool ONLINE;

    // Hosts: "www.example.org", "https://www.example.org", or "http://127.0.0.1:8090" on this machine.
    /// <summary>The product pages, and all pages for players: terms, help, friends.</summary>
    public static string HOST_SITE = "";
    /// <summary>The packages, with the folder that they lie in: "www.example.org/folder".</summary>
    public static string HOST_PACKAGE = "";
    public static string HOST_REVIEW = "";
    /// <summary>The page that shows what each key and button does.</summary>
    public static string HOST_CONTROLMAP = "";
    /// <summary>The shop that sells the maker's programs.</summary>
    public static string HOST_STORE = "";
    /// <summary>The same for the other kind of phones.</summary>
    public static string HOST_STORE_IPHONE = "";
    /// <summary>A carrier's campaign, without the "www." before it, and its numbers there.</summary>
    public static string HOST_CAMPAIGN = "", CAMPAIGN_ID = "01campaign", CAMPAIGN_ID_DEVELOPMENT = "02campaign";
    /// <summary>The page of the desktop shop's edition, a whole address.</summary>
    public static string HOST_DEVELOPER_PAGE = "";
    public static string HOST_ACCOUNT = "", HOST_ACCOUNT_DEVELOPMENT = "";
    public static string HOST_NOTIFICATION = "", HOST_NOTIFICATION_DEVELOPMENT = "";
    /// <summary>The game's own server, which the service talks to.</summary>
    public static string HOST_GAME = "", HOST_GAME_DEVELOPMENT = "";
    /// <summary>Of a provider who gives many customers names below his own; developers are warned of a game server there.</summary>
    public static string SHARED_DOMAIN = "";
    /// <summary>What all products share: news, adverts, app lists.</summary>
    public static string HOST_COMMON = "", HOST_COMMON_DEVELOPMENT = "";
    public static string HOST_PAYMENT = "", HOST_PAYMENT_DEVELOPMENT = "";
    public static string HOST_SAVE = "", HOST_SAVE_DEVELOPMENT = "";
    public static string HOST_COIN_LOG = "", HOST_TRANSFER = "", HOST_ANALYTICS = "", HOST_SCORE = "";

    /// <summary>Names of hosts that have moved, the former and the present one; while <see cref="HTTPS"/> is on.</summary>
    public static (string Former, string Current)[] HTTP_TO_HTTPS = [];

    // Names of accounts at shops and counting services.
    public static string STORE_PUBLIC_KEY = "", CLUB_PACKAGE = "";
    /// <summary>Whose page views are counted: the game's, those of the first start, of languages.</summary>
    public static string ANALYTICS_ID = "", ANALYTICS_ID_REFERRER = "", ANALYTICS_ID_LANGUAGE = "";

    // These only obscure. Stored receipts, waiting requests and servers depend on them: they never change.
    public static byte[] REQUEST_KEY = [0x5B, 0xC2, 0x37];
    public static byte[] TEXT_KEY = [0x9E, 0x14, 0x6D, 0xA3];
    public static byte[] RECEIPT_KEY = [0x2F, 0xB8, 0x71, 0x4C, 0xD5, 0x86];
    public static byte[] PACKET_KEY =
    [
        0x23, 0xE0, 0x7E, 0xB2, 0x8D, 0x08, 0xD9, 0x5C, 0xED, 0x58, 0xAB, 0xCF, 0xC7, 0x0D, 0x4D,
        0x06, 0x6E, 0x4D, 0xB1, 0xE4, 0x56, 0xF4, 0xBA, 0xDE, 0xB4, 0x8A, 0x4F, 0x2F, 0xB4, 0x29,
        0x0A, 0x8B, 0xE5, 0xD5, 0x82, 0x60, 0x30, 0x70, 0xA0, 0x1B, 0x3B, 0x47, 0xD2, 0xDC,
    ];
    /// <summary>The folder for saved games that travel.</summary>
    public static string TRANSFER_FOLDER = "Qm2vXr8e";

    // Addresses, made of the above by Init.
    public static string URL_SITE = "", URL_PACKAGE = "", URL_REVIEW = "", URL_CONTROLMAP = "", URL_VERSIONUP = "";
    public static string URL_RANKING = "", URL_REGIST_SCORE = "", URL_GET_SCORE = "", URL_DATA = "", URL_SP = "", URL_PHP = "";
    public static string RUVOD_ACOUNT_SERVER = "", NUMB_SERVER = "", RUVOD_NOTIFICATION_SERVER = "";

    const string CampaignPage = "/cs/cpsite.html?id=";

    /// <summary>Makes the addresses.</summary>
    /// <param name="sourceUrl">Where the program was loaded from, on phones that told it.</param>
    public static void Init(string? sourceUrl)
    {
        URL_PACKAGE = IsOldPhone ? sourceUrl ?? "" : Address(HOST_PACKAGE, $"/gm{PID}/{APPLI_NAME}.jar");
        string folder = URL_PACKAGE[..(URL_PACKAGE.LastIndexOf('/') + 1)];
        string scripts = folder == "" || APPLI_TYPE == APPLITYPE_ANDROID ? folder : folder + "../../cgi/";
        string query = $"{CGI_COMMON_QUERY}&pid={PID}";
        URL_RANKING = Below(scripts, "ranking.php?" + query);
        URL_REGIST_SCORE = Below(scripts, "regist_score.php?" + query);
        URL_GET_SCORE = Below(scripts, "get_score.php?" + query);
        URL_DATA = Below(folder, "903/");
        URL_SP = Below(folder, "save.php?" + query);
        URL_PHP = Below(folder, "php/");
        URL_SITE = APPLI_TYPE switch
        {
            APPLITYPE_ANDROID when BUILD_TYPE == BUILDTYPE_SUGO => HOST_CAMPAIGN == "" ? ""
                : DEBUG ? Address("stg." + HOST_CAMPAIGN, CampaignPage + CAMPAIGN_ID_DEVELOPMENT) : Address("www." + HOST_CAMPAIGN, CampaignPage + CAMPAIGN_ID),
            APPLITYPE_ANDROID => Address(HOST_SITE, $"/android/{Edition()}?pid={PID}&from=on50"),
            APPLITYPE_IPHONE => Address(HOST_SITE, $"/iphone/{Foreign()}?pid={PID}&from=on50"),
            APPLITYPE_STEAM => HOST_DEVELOPER_PAGE,
            _ => Below(Root(folder), $"?{CGI_COMMON_QUERY}&from=gm{PID}"),
        };
        URL_REVIEW = Address(HOST_REVIEW, $"/?gid={PID}&action=write-review");
        URL_CONTROLMAP = Address(HOST_CONTROLMAP, "/xbox/#controlmap");
        string account = RuvodBase.IsDevelopment ? HOST_ACCOUNT_DEVELOPMENT : HOST_ACCOUNT;
        RUVOD_ACOUNT_SERVER = Address(account, "/web/");
        NUMB_SERVER = Address(account, "/ncmb/");
        RUVOD_NOTIFICATION_SERVER = Address(DEBUG ? HOST_NOTIFICATION_DEVELOPMENT : HOST_NOTIFICATION, "/android/notification/cgi/");
        if (BUILD_TYPE == BUILDTYPE_HATCH) GUI_INPUTPANEL = GUI_DIALOG = FORM_LANGUAGESELECT = true;
        if (IsConsole()) SCREEN_ROTATION = false;

        static string Below(string folder, string path) => folder == "" ? "" : folder + path;
        static string Foreign() => Language.JapanesePackage() ? "" : "en/";
        static string Edition() => BUILD_TYPE switch { BUILDTYPE_AMAZON => "amazon/", BUILDTYPE_AU => "au/", _ => "" } + Foreign();
    }

    /// <summary>A program's page at the shop, which learns who sent the player; "" without a shop.</summary>
    public static string GetStorePage(string package) =>
        Address(HOST_STORE, $"/store/apps/details?id={package}&referrer=utm_source%3Dappli%26utm_medium%3Dhouse_ad%26utm_campaign%3Dgm{PID}");

    /// <summary>The same at the shop that knows its programs by numbers.</summary>
    public static string GetStorePage(GameAppli program) =>
        Address(HOST_STORE_IPHONE, $"{(program.Language == "ja" ? "/jp" : "")}/app/id{program.IOSId}?mt=8");

    /// <summary>
    /// An address on a host; "" without one. It is https, but for one on this very machine.
    /// </summary>
    public static string Address(string host, string path)
    {
        if (host == "") return "";
        if (!host.Contains("://")) return "https://" + host + path;
        return host.StartsWith("https://", StringComparison.Ordinal) || Uri.TryCreate(host, UriKind.Absolute, out var uri) && uri.IsLoopback ? host + path : "";
    }

    /// <summary>Scheme and host of an address.</summary>
    static string Root(string address)
    {
        const int afterScheme = 7;
        int end = address.Length <= afterScheme ? -1 : address.IndexOf('/', afterScheme);
        return address[..(end + 1)];
    }
}
