namespace ruvod.vavoz.analytics;

public static class AnalyticsTracker
{
    public static void Setup() => throw new NotImplementedException();
    public static void TrackPageView(bool packageName, string id, params string[] p) => throw new NotImplementedException();
    public static void DispatchPageView() => throw new NotImplementedException();
}
