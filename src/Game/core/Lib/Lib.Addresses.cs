namespace ext.util;

// Addresses of servers and shops.
public static partial class Lib
{
    /// <summary>Where the game's scripts lie; ends with a slash.</summary>
    internal static string host_ = "";

    public static void SetHost(string host) => host_ = $"http://{host}{(host.EndsWith('/') ? "" : "/")}";

    /// <summary>The page of another program in the shop, which learns who sent the player.</summary>
    public static void OpenGooglePlayBrowser(string destPackageName, string srcPackageName, string referrerName) =>
        Canvas.OpenBrowser($"market://details?id={destPackageName}&referrer=utm_source%3Dappli%26utm_medium%3Dhouse_ad%26utm_content%3D"
            + $"{srcPackageName[(srcPackageName.LastIndexOf('.') + 1)..]}_{referrerName}%26utm_campaign%3Dbanner");
}
