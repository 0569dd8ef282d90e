namespace ruvod.vavoz.util;

/// <summary>A span of time in days, hours, minutes, seconds and milliseconds. What is set out of range carries over.</summary>
public struct TimeElements(long milis)
{
    internal const long SecondMs = 1000, MinuteMs = 60 * SecondMs, HourMs = 60 * MinuteMs, DayMs = 24 * HourMs;

    long time_ = milis;

    public int Days
    {
        readonly get => (int)(time_ / DayMs);
        set => time_ += (value - Days) * DayMs;
    }

    public int Hour
    {
        readonly get => (int)(time_ / HourMs % 24);
        set => time_ += (value - Hour) * HourMs;
    }

    public int Minute
    {
        readonly get => (int)(time_ / MinuteMs % 60);
        set => time_ += (value - Minute) * MinuteMs;
    }

    public int Second
    {
        readonly get => (int)(time_ / SecondMs % 60);
        set => time_ += (value - Second) * SecondMs;
    }

    public int Milisecond
    {
        readonly get => (int)(time_ % SecondMs);
        set => time_ += value - Milisecond;
    }

    public readonly long GetTime() => time_;
}
