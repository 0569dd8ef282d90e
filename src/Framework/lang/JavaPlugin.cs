namespace java.native;

/// <summary>What the library asks the computer.</summary>
public static class JavaPlugin
{
    public static string[] GetDefaultLocale() => [Machine.Current.Device.Language, Machine.Current.Device.Country];
    public static string GetDefaultTimeZone() => Machine.Current.Device.TimeZone;

    /// <summary>The zone's standard offset in milliseconds, never with summer time; 0 for an unknown id.</summary>
    public static int GetUtcOffset(string timezone) =>
        TimeZoneInfo.TryFindSystemTimeZoneById(timezone, out var zone) ? (int)zone.BaseUtcOffset.TotalMilliseconds : 0;

    public static long TotalMemory() => GC.GetGCMemoryInfo().TotalCommittedBytes;
    public static long FreeMemory() => Math.Max(0, TotalMemory() - GC.GetTotalMemory(forceFullCollection: false));
}
