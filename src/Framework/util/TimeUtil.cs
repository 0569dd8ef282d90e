using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace ruvod.vavoz.util;

/// <summary>Milliseconds as texts and dates.</summary>
public static class TimeUtil
{
    static readonly (string Text, long Seconds)[] Units = [("<0>日", 24 * 60 * 60), ("<0>時間", 60 * 60), ("<0>分", 60), ("<0>秒", 1)];

    static JTimeZone? timezone_;
    static Stopwatch? stopwatch_;

    /// <summary>The zone of all dates: the computer's, unless another is set.</summary>
    [AllowNull]
    public static JTimeZone TimeZone
    {
        get => timezone_ ??= JTimeZone.GetDefault();
        set => timezone_ = value;
    }

    /// <summary>How far the program's time runs ahead: developers skip time with it.</summary>
    public static long TimeOffset { get; set; }

    public static long GetTimeMillis() => ClockTime.GetTime() + TimeOffset;

    /// <summary>Since the first call.</summary>
    public static float GetTimeMillisF() => (float)(stopwatch_ ??= Stopwatch.StartNew()).Elapsed.TotalMilliseconds;

    public static TimeElements GetTimeElements(long time) => new(Math.Max(0, time));

    public static string GetTimeText(long time) => GetTimeText(time, false);

    /// <summary>"1d 02:03:04", or the largest unit and the next one in words.</summary>
    public static string GetTimeText(long time, bool digital)
    {
        var t = GetTimeElements(time);
        if (digital) return t.Days > 0 ? GetTimeDigital(time, true, true) : Format($"{t.Hour:D2}:{t.Minute:D2}:{t.Second:D2}");
        if (t.Days > 0) return Words("<0>日", t.Days, "と<0>時間", t.Hour);
        if (t.Hour > 0) return Words("<0>時間", t.Hour, "と<0>分", t.Minute);
        return t.Minute > 0 ? Words("<0>分", t.Minute, "と<0>秒", t.Second) : Language.LT("<0>秒", t.Second);
    }

    static string Words(string unit, int number, string nextUnit, int next) =>
        Language.LT(unit, number) + (next > 0 ? Language.LT(nextUnit, next) : "");

    static string Format(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    /// <summary>"1d 02:03:04", "2:03:04", "3:04", "04": hours and minutes only when there are any, or when they are asked for.</summary>
    public static string GetTimeDigital(long time, bool hour, bool minute)
    {
        var t = GetTimeElements(time);
        if (t.Days > 0) return Format($"{t.Days}d {t.Hour:D2}:{t.Minute:D2}:{t.Second:D2}");
        if (t.Hour > 0 || hour) return Format($"{t.Hour}:{t.Minute:D2}:{t.Second:D2}");
        return t.Minute > 0 || minute ? Format($"{t.Minute}:{t.Second:D2}") : Format($"{t.Second:D2}");
    }

    /// <summary>In words, rounded up to the last unit that is shown: who waits so long is never early.</summary>
    /// <param name="time">Milliseconds.</param>
    /// <param name="useDay">Without days, there may be more than 24 hours.</param>
    /// <param name="unitMax">So many units at most.</param>
    /// <param name="fig">Shows units of 0 behind the first, too, and all of them in two digits.</param>
    /// <param name="fill">Stands before a single digit then.</param>
    public static string GetTimeTextUnit(long time, bool useDay, int unitMax, bool fig, char fill)
    {
        ReadOnlySpan<(string Text, long Seconds)> units = Units.AsSpan(useDay ? 0 : 1);
        long seconds = RoundUp(Math.Max(0, time) / TimeElements.SecondMs, units, unitMax);
        string text = "";
        int shown = 0;
        for (int i = 0; i < units.Length; i++)
        {
            (long amount, seconds) = Math.DivRem(seconds, units[i].Seconds);
            if (amount == 0 && !(fig && shown > 0) && !(shown == 0 && i == units.Length - 1)) continue;
            string number = amount.ToString(CultureInfo.InvariantCulture);
            if (text != "" && !Language.Japanese()) text += " ";
            text += Language.LT(units[i].Text, fig && shown > 0 ? number.PadLeft(2, fill) : number);
            if (++shown >= unitMax) break;
        }
        return text;
    }

    /// <summary>To the smallest of so many units, counted from the largest that there is any of.</summary>
    static long RoundUp(long seconds, ReadOnlySpan<(string Text, long Seconds)> units, int count)
    {
        if (count <= 0) return seconds;
        int largest = 0;
        while (largest < units.Length - 1 && seconds < units[largest].Seconds) largest++;
        long smallest = units[(int)Math.Min((long)largest + count - 1, units.Length - 1)].Seconds;
        return (seconds + smallest - 1) / smallest * smallest;
    }

    public static Calendar GetCalendar() => GetCalendar(GetTimeMillis());

    public static Calendar GetCalendar(long time)
    {
        var calendar = new JCalendar(TimeZone);
        calendar.SetTimeInMillis(Math.Max(0, time));
        return new(calendar);
    }

    public static long GetCalendarTime(int year, int month, int day, int hour, int minute, int second, int ms) =>
        new Calendar(year, month, day, hour, minute, second, ms).GetTime();
}
