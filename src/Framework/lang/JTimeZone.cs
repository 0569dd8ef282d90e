using java.native;

namespace java.util;

/// <summary>A time zone by its standard offset; there is no summer time in this library.</summary>
public class JTimeZone(string id)
{
    public long UtcOffset { get; } = JavaPlugin.GetUtcOffset(id);

    public static JTimeZone GetDefault() => new(JavaPlugin.GetDefaultTimeZone());
    public static JTimeZone? GetTimeZone(string? ID) => ID == null ? null : new(ID);
    public JTimeZone Clone() => new(id);
    public string GetID() => id;
    public TimeZoneInfo GetTimeZoneInfo() => TimeZoneInfo.CreateCustomTimeZone(id, TimeSpan.FromMilliseconds(UtcOffset), id, id);
    public override string ToString() => id;
}
