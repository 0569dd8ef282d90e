namespace ruvod.vavoz.util;

/// <summary>The time that counts for servers: the computer's own, as long as no server has told another.</summary>
public static class ClockTime
{
    /// <summary>Milliseconds since 1970, UTC.</summary>
    public static long GetTime() => JSystem.CurrentTimeMillis();
}
