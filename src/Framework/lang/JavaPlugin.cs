using System.Globalization;

namespace java.native;

/// <summary>What the library asks the computer.</summary>
public static class JavaPlugin
{
    public static string[] GetDefaultLocale() => [Machine.Current.Device.Language, Machine.Current.Device.Country];
    public static string GetDefaultTimeZone() => Machine.Current.Device.TimeZone;

    static readonly Lazy<Dictionary<string, int>> utcOffsetTable_ = new(CreateUtcOffsetTable);

    /// <summary>The zone's standard offset in milliseconds, never with summer time: the table's, so that each computer answers alike; 0 for an unknown id.</summary>
    public static int GetUtcOffset(string timezone) =>
        utcOffsetTable_.Value.TryGetValue(timezone, out int offset) ? offset : GetSystemOffset(timezone) ?? 0;

    /// <summary>What holds in the zone this year, without summer time; null for an id that the computer doesn't know.</summary>
    internal static int? GetSystemOffset(string timezone)
    {
        if (!TimeZoneInfo.TryFindSystemTimeZoneById(timezone, out var zone)) return null;
        int year = DateTime.UnixEpoch.AddMilliseconds(JSystem.CurrentTimeMillis()).Year;
        double In(int month) => zone.GetUtcOffset(new DateTime(year, month, 1, 0, 0, 0, DateTimeKind.Utc)).TotalMilliseconds;
        return (int)Math.Min(In(1), In(7));    // the system takes some zones' summer time for their standard
    }

    static Dictionary<string, int> CreateUtcOffsetTable()
    {
        var table = new Dictionary<string, int>();
        using var reader = new StreamReader(typeof(JavaPlugin).Assembly.GetManifestResourceStream("zones.txt")!);
        while (reader.ReadLine() is { } line)
        {
            if (line.StartsWith('#')) continue;
            string[] columns = line.Split('\t');
            foreach (string id in columns[1].Split(' ')) table.Add(id, int.Parse(columns[0], CultureInfo.InvariantCulture));
        }
        return table;
    }

    public static long TotalMemory() => GC.GetGCMemoryInfo().TotalCommittedBytes;
    public static long FreeMemory() => Math.Max(0, TotalMemory() - GC.GetTotalMemory(forceFullCollection: false));
}
