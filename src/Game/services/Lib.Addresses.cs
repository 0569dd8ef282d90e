namespace ext.util;

// Addresses of servers and shops.
public static partial class Lib
{
    /// <summary>Where the game's scripts lie; ends with a slash.</summary>
    internal static string host_ = "";

    public static void SetHost(string host) => host_ = Config.Address(host.TrimEnd('/'), "/");

    /// <summary>What a script on that server answers. It waits: for a worker thread.</summary>
    public static byte[] ConnectPHP(string cgi)
    {
        string platform = Config.APPLI_TYPE switch
        {
            Config.APPLITYPE_ANDROID => "android",
            Config.APPLITYPE_DOCOMO => "docomo",
            Config.APPLITYPE_SOFTBANK => "softbank",
            _ => "",
        };
        return Http.Connect($"{host_}{platform}/gm{Config.PID}/cgi/{cgi}", null, check: false);
    }

    /// <summary>The page of a program in the shop, which learns who sent the player. False: it didn't open.</summary>
    public static bool OpenGooglePlayBrowser(string destPackageName, string srcPackageName, string referrerName) =>
        Canvas.OpenBrowser($"market://details?id={destPackageName}&referrer=utm_source%3Dappli%26utm_medium%3Dhouse_ad%26utm_content%3D"
            + $"{srcPackageName[(srcPackageName.LastIndexOf('.') + 1)..]}_{referrerName}%26utm_campaign%3Dbanner");
}
