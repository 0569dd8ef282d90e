namespace ruvod.vavoz.util;

/// <summary>A date and a time of day, without a zone. What is set out of range carries over: day 0 is the last one of the month before.</summary>
public struct Calendar
{
    DateTime wall_;

    public Calendar(int year, int month, int day, int hour, int minute, int second, int milisecond) =>
        Set(year, month, day, hour, minute, second, milisecond);

    public Calendar(JCalendar cal) : this(cal.Get(JCalendar.YEAR), cal.Get(JCalendar.MONTH) + 1, cal.Get(JCalendar.DATE),
        cal.Get(JCalendar.HOUR_OF_DAY), cal.Get(JCalendar.MINUTE), cal.Get(JCalendar.SECOND), cal.Get(JCalendar.MILLISECOND))
    {
    }

    void Set(int year, int month, int day, int hour, int minute, int second, int milisecond) =>
        wall_ = new DateTime(year, 1, 1).AddMonths(month - 1).AddDays(day - 1).AddHours(hour).AddMinutes(minute).AddSeconds(second).AddMilliseconds(milisecond);

    public int Year
    {
        readonly get => wall_.Year;
        set => Set(value, Month, Day, Hour, Minute, Second, Milisecond);
    }

    public int Month
    {
        readonly get => wall_.Month;
        set => Set(Year, value, Day, Hour, Minute, Second, Milisecond);
    }

    public int Day
    {
        readonly get => wall_.Day;
        set => wall_ = wall_.AddDays(value - Day);
    }

    public int Hour
    {
        readonly get => wall_.Hour;
        set => wall_ = wall_.AddHours(value - Hour);
    }

    public int Minute
    {
        readonly get => wall_.Minute;
        set => wall_ = wall_.AddMinutes(value - Minute);
    }

    public int Second
    {
        readonly get => wall_.Second;
        set => wall_ = wall_.AddSeconds(value - Second);
    }

    public int Milisecond
    {
        readonly get => wall_.Millisecond;
        set => wall_ = wall_.AddMilliseconds(value - Milisecond);
    }

    /// <summary>0 is Sunday. Setting it moves on to the next such day, or stays.</summary>
    public int DeyOfWeek
    {
        readonly get => (int)wall_.DayOfWeek;
        set => wall_ = wall_.AddDays((value - DeyOfWeek + 7) % 7);
    }

    /// <summary>The milliseconds since 1970 at which clocks in <see cref="TimeUtil.TimeZone"/> show it.</summary>
    public readonly long GetTime() => (wall_ - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond - TimeUtil.TimeZone.UtcOffset;
}
