namespace ext.util;

// Units of time, ratios and curves. An hour has 3600 units, a month 24 hours.
public static partial class Lib
{
    const int HourUnits = 3600, MonthHours = 24, YearMonths = 12;

    public static int ConvertYearToHour(int year) => year * YearMonths * MonthHours;
    public static int ConvertMonthToHour(int month) => month * MonthHours;
    public static int ConvertMonthToTime(int month) => month * MonthHours * HourUnits;
    public static int ConvertHourToTime(int hour) => hour * HourUnits;
    public static int ConvertHourToMillis(int hour) => hour * HourUnits * 1000;
    public static int ConvertMinuteToTime(int minute) => minute * 60;
    public static int ConvertTimeToHour(int time) => time / HourUnits;
    public static int ConvertTimeToMinute(int time) => time / 60;
    public static int ConvertFrameToTime(int frame) => frame * AppData.FRAME_TIME;

    /// <summary>How much of the greatest value is reached, out of a range: percent unless told otherwise.</summary>
    public static int GetRatio(long now, long max, int range = 100) => now < 1 || max < 1 || range < 1 ? 0 : (int)Math.Min(now * range / max, range);
    public static int GetRatio(double now, double max, int range = 100) => GetRatio((long)now, (long)max, range);

    /// <summary>Half a wave: up to the greatest value and back.</summary>
    public static int SinCurve(int max, int length, int frame) => (int)(FastMath.Sin(Math.Clamp(frame * 100 / length, 0, 100) * 180 / 100) * max);

    /// <summary>There and back.</summary>
    public static int Easing2(int v0, int v1, int length, int frame, int edging)
    {
        int half = length / 2;
        return frame <= half ? Graph.Easing(v0, v1, half, frame, edging) : Graph.Easing(v1, v0, length - half, frame - half, -edging);
    }

    public static float Easing2(float v0, float v1, float length, float frame, float edging)
    {
        float half = length * 0.5f;
        return frame <= half ? Graph.Easing(v0, v1, half, frame, edging) : Graph.Easing(v1, v0, length - half, frame - half, -edging);
    }
}
