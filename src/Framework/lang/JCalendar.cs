using System.Globalization;
using System.Text;

namespace java.util;

/// <summary>An instant as calendar fields of one zone. Months count from 0, days of the week from 1 (Sunday).</summary>
public class JCalendar
{
    public const int YEAR = 1, MONTH = 2, DATE = 5, DAY_OF_MONTH = 5, DAY_OF_YEAR = 6, DAY_OF_WEEK = 7, AM_PM = 9, HOUR = 10,
        HOUR_OF_DAY = 11, MINUTE = 12, SECOND = 13, MILLISECOND = 14;
    public const int SUNDAY = 1, MONDAY = 2, TUESDAY = 3, WEDNESDAY = 4, THURSDAY = 5, FRIDAY = 6, SATURDAY = 7;
    public const int JANUARY = 0, FEBRUARY = 1, MARCH = 2, APRIL = 3, MAY = 4, JUNE = 5, JULY = 6, AUGUST = 7, SEPTEMBER = 8,
        OCTOBER = 9, NOVEMBER = 10, DECEMBER = 11;
    public const int AM = 0, PM = 1;

    static readonly string[] EnglishDays = ["Sun.", "Mon.", "Tue.", "Wed.", "Thu.", "Fri.", "Sat."];
    const string JapaneseDays = "日月火水木金土";

    JDate date_ = new();
    JTimeZone timezone_;

    public JCalendar() : this(JTimeZone.GetDefault()) { }
    public JCalendar(JTimeZone zone) => timezone_ = zone;

    public static JCalendar GetInstance() => new();
    public static JCalendar GetInstance(JTimeZone zone) => new(zone);

    DateTime Wall => date_.GetDateTime().AddMilliseconds(timezone_.UtcOffset);

    public int Get(int field)
    {
        var w = Wall;
        return field switch
        {
            YEAR => w.Year,
            MONTH => w.Month - 1,
            DATE => w.Day,
            DAY_OF_YEAR => w.DayOfYear,
            DAY_OF_WEEK => (int)w.DayOfWeek + 1,
            AM_PM => w.Hour > 11 ? PM : AM,
            HOUR => w.Hour % 12,
            HOUR_OF_DAY => w.Hour,
            MINUTE => w.Minute,
            SECOND => w.Second,
            MILLISECOND => w.Millisecond,
            _ => throw new NotSupportedException($"field {field}"),
        };
    }

    /// <summary>Moves the instant so that the field reads the value; values out of range carry over.</summary>
    public void Set(int field, int value) => Add(field, value - Get(field));

    public void Add(int field, int amount)
    {
        var w = Wall;
        w = field switch
        {
            YEAR => w.AddYears(amount),
            MONTH => w.AddMonths(amount),
            DATE or DAY_OF_YEAR or DAY_OF_WEEK => w.AddDays(amount),
            AM_PM => w.AddHours(12.0 * amount),
            HOUR or HOUR_OF_DAY => w.AddHours(amount),
            MINUTE => w.AddMinutes(amount),
            SECOND => w.AddSeconds(amount),
            MILLISECOND => w.AddMilliseconds(amount),
            _ => throw new NotSupportedException($"field {field}"),
        };
        var instant = w.AddMilliseconds(-timezone_.UtcOffset);
        date_.SetTime((instant - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond);
    }

    public void Set(int year, int month, int date)
    {
        Set(YEAR, year);
        Set(MONTH, month);
        Set(DATE, date);
    }

    public void Set(int year, int month, int date, int hourOfDay, int minute)
    {
        Set(year, month, date);
        Set(HOUR_OF_DAY, hourOfDay);
        Set(MINUTE, minute);
    }

    public void Set(int year, int month, int date, int hourOfDay, int minute, int second)
    {
        Set(year, month, date, hourOfDay, minute);
        Set(SECOND, second);
    }

    /// <summary>The earliest instant that the zone's fields can show.</summary>
    public void Clear() =>
        date_.SetTime(DateTime.SpecifyKind(DateTime.MinValue, DateTimeKind.Utc).AddMilliseconds(Math.Max(0, -timezone_.UtcOffset)));

    public bool Before(object? when) => when is JCalendar other && GetTimeInMillis() < other.GetTimeInMillis();
    public bool After(object? when) => when is JCalendar other && GetTimeInMillis() > other.GetTimeInMillis();
    public override bool Equals(object? obj) => obj is JCalendar other && GetTimeInMillis() == other.GetTimeInMillis();
    public override int GetHashCode() => GetTimeInMillis().GetHashCode();

    public JDate GetTime() => date_.Clone();

    /// <summary>Keeps the caller's object: later changes of the calendar show in it.</summary>
    public void SetTime(JDate date) => date_ = date;

    public long GetTimeInMillis() => date_.GetTime();
    public void SetTimeInMillis(long millis) => date_.SetTime(millis);
    public JTimeZone GetTimeZone() => timezone_.Clone();
    public void SetTimeZone(JTimeZone value) => timezone_ = value;

    /// <summary>Fills the tags of a template: "[YYYY]/[MM]/[DD] [HH]:[mm]".</summary>
    public string GetString(string format)
    {
        var w = Wall;
        string zone = timezone_.GetID();
        ReadOnlySpan<(string Tag, object Value)> tags =
        [
            ("[YYYY]", w.Year.ToString("D4", CultureInfo.InvariantCulture)), ("[YY]", Two(w.Year % 100)),
            ("[MM]", Two(w.Month)), ("[M]", w.Month), ("[DD]", Two(w.Day)), ("[D]", w.Day),
            ("[HH]", Two(w.Hour)), ("[H]", w.Hour), ("[hh]", Two(w.Hour % 12)), ("[h]", w.Hour % 12),
            ("[ap]", w.Hour > 11 ? "PM" : "AM"), ("[mm]", Two(w.Minute)), ("[m]", w.Minute), ("[ss]", Two(w.Second)), ("[s]", w.Second),
            ("[ms]", w.Millisecond.ToString("D3", CultureInfo.InvariantCulture)),
            ("[w]", EnglishDays[(int)w.DayOfWeek]), ("[wj]", JapaneseDays[(int)w.DayOfWeek]), ("[we]", EnglishDays[(int)w.DayOfWeek]),
            ("[tz]", zone), ("[tzs]", zone), ("[tzd]", zone), ("[date]", GetTimeInMillis()),
        ];
        var text = new StringBuilder(format);
        foreach (var (tag, value) in tags) text.Replace(tag, Convert.ToString(value, CultureInfo.InvariantCulture));
        return text.ToString();

        static string Two(int number) => number.ToString("D2", CultureInfo.InvariantCulture);
    }
}
