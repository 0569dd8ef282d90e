using java.native;

namespace java.util;

/// <summary>A time zone by its standard offset; there is no summer time in this library.</summary>
public class JTimeZone
{
    readonly string id_;

    public JTimeZone(string id) : this(id, JavaPlugin.GetUtcOffset(id)) { }
    JTimeZone(string id, long offset) => (id_, UtcOffset) = (id, offset);

    public long UtcOffset { get; }

    /// <summary>The computer's own. It knows better than the table what holds there today.</summary>
    public static JTimeZone GetDefault() => JavaPlugin.GetDefaultTimeZone() is var id && JavaPlugin.GetSystemOffset(id) is { } offset ? new(id, offset) : new(id);

    public static JTimeZone? GetTimeZone(string? ID) => string.IsNullOrEmpty(ID) ? null : new(ID);
    public JTimeZone Clone() => new(id_, UtcOffset);
    public string GetID() => id_;
    public TimeZoneInfo GetTimeZoneInfo() => TimeZoneInfo.CreateCustomTimeZone(id_, TimeSpan.FromMilliseconds(UtcOffset), id_, id_);
    public override string ToString() => id_;
}
