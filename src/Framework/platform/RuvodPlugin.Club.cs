namespace ruvod.vavoz.plugin;

public static partial class RuvodPlugin
{
    /// <summary>No club program answers on a computer: its guide opens in the browser.</summary>
    public static bool LaunchLobi(string data, int type, int number) => Canvas.OpenBrowser(RuvodClub.SITE_URL);
}
