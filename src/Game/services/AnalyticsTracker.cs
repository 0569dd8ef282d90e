namespace analytics;

/// <summary>Counts the game's pages under the game's own id.</summary>
public static class AnalyticsTracker
{
    /// <param name="packageName">Does the page's path begin with the program's name?</param>
    public static void TrackPageView(bool packageName, params string[] path) => TrackPageViewId(packageName, Config.ANALYTICS_ID, path);

    public static void TrackPageViewId(bool packageName, string id, params string[] path) =>
        ruvod.vavoz.analytics.AnalyticsTracker.TrackPageView(packageName, id, string.Join('/', path));

    /// <summary>Nothing to do: the framework sends what waits when the player is back.</summary>
    public static void DispatchPageView() { }
}
