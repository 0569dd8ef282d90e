namespace Brenquist.Framework.Tests.lang;

public class TimeTests(MachineFixture computer) : IClassFixture<MachineFixture>
{
    static readonly JTimeZone Utc = new("UTC");

    static JCalendar At(int year, int month, int day, JTimeZone? zone = null)
    {
        var calendar = new JCalendar(zone ?? Utc);
        calendar.SetTimeInMillis(0);
        calendar.Set(year, month, day);
        return calendar;
    }

    static string Show(JCalendar calendar) => calendar.GetString("[YYYY]/[MM]/[DD] [HH]:[mm]:[ss].[ms]");

    [Fact]
    public void TheComputerAnswers()
    {
        Assert.Equal(computer.Clock.UnixMs, JSystem.CurrentTimeMillis());
        Assert.Equal(computer.Clock.UnixMs, JCalendar.GetInstance().GetTimeInMillis());
        Assert.Equal(("Asia/Tokyo", 32400000L), (JTimeZone.GetDefault().GetID(), JTimeZone.GetDefault().UtcOffset));
        Assert.Equal(("desktop", null), (JSystem.GetProperty("Platform"), JSystem.GetProperty("platform")));
        Assert.Null(JTimeZone.GetTimeZone(null));
        Assert.Equal(0, JTimeZone.GetTimeZone("Nowhere/Land")!.UtcOffset);
    }

    [Fact]
    public void FieldsOfTheFirstInstantInTokyo()
    {
        var calendar = new JCalendar(new("Asia/Tokyo"));
        calendar.SetTimeInMillis(0);
        int[] fields = [JCalendar.YEAR, JCalendar.MONTH, JCalendar.DATE, JCalendar.DAY_OF_YEAR, JCalendar.DAY_OF_WEEK, JCalendar.AM_PM, JCalendar.HOUR, JCalendar.HOUR_OF_DAY];
        Assert.Equal([1970, 0, 1, 1, JCalendar.THURSDAY, JCalendar.AM, 9, 9], fields.Select(calendar.Get));
        Assert.Throws<NotSupportedException>(() => calendar.Get(3));
    }

    [Theory]
    [InlineData(2024, 0, 31, JCalendar.MONTH, 1, "2024/02/29")]
    [InlineData(2023, 0, 31, JCalendar.MONTH, 1, "2023/02/28")]
    [InlineData(2023, 11, 5, JCalendar.MONTH, 12, "2024/01/05")]
    [InlineData(2024, 1, 29, JCalendar.YEAR, 2025, "2025/02/28")]
    [InlineData(2024, 0, 1, JCalendar.DATE, 32, "2024/02/01")]
    [InlineData(2024, 0, 1, JCalendar.HOUR_OF_DAY, -1, "2023/12/31")]
    [InlineData(2024, 0, 1, JCalendar.DAY_OF_YEAR, 366, "2024/12/31")]
    public void ValuesOutOfRangeCarryOver(int year, int month, int day, int field, int value, string date)
    {
        var calendar = At(year, month, day);
        calendar.Set(field, value);
        Assert.Equal(date, calendar.GetString("[YYYY]/[MM]/[DD]"));
    }

    [Fact]
    public void NoSummerTime()
    {
        var zone = new JTimeZone("America/New_York");
        Assert.Equal((-18000000L, -18000000.0), (zone.UtcOffset, zone.GetTimeZoneInfo().GetUtcOffset(new DateTime(2024, 7, 1)).TotalMilliseconds));
        var july = At(2024, JCalendar.JULY, 1, zone);
        Assert.Equal(19, july.Get(JCalendar.HOUR_OF_DAY));    // the first instant was at 19:00 there
        july.Clear();
        Assert.Equal(1, july.Get(JCalendar.YEAR));
    }

    [Fact]
    public void Templates()
    {
        var calendar = At(2024, JCalendar.MARCH, 5, new("Asia/Tokyo"));
        calendar.Set(2024, JCalendar.MARCH, 5, 7, 8, 9);
        calendar.Set(JCalendar.MILLISECOND, 10);
        Assert.Equal("2024/03/05 07:08:09.010", Show(calendar));
        Assert.Equal("24 3 5 Tue. 火 Asia/Tokyo [x]", calendar.GetString("[YY] [M] [D] [w] [wj] [tzd] [x]"));
        calendar.Set(JCalendar.HOUR_OF_DAY, 13);
        Assert.Equal("01PM", calendar.GetString("[hh][ap]"));
        calendar.Set(JCalendar.HOUR_OF_DAY, 0);
        Assert.Equal("0AM", calendar.GetString("[h][ap]"));
    }

    [Fact]
    public void CalendarsShareTheDateTheyAreGiven()
    {
        var date = new JDate(1234);
        var calendar = new JCalendar(Utc);
        calendar.SetTime(date);
        var copy = calendar.GetTime();
        calendar.Set(JCalendar.YEAR, 2000);
        Assert.Equal((946684801234, 1234), (date.GetTime(), copy.GetTime()));
        Assert.True(new JCalendar(Utc).Before(calendar));
        Assert.False(calendar.After("text"));
        Assert.Throws<ArgumentOutOfRangeException>(() => calendar.Set(JCalendar.YEAR, 10000));
        Assert.Equal(2000, calendar.Get(JCalendar.YEAR));
    }

    [Fact]
    public void Locales()
    {
        Assert.Equal(JLocale.JAPAN, new JLocale("ja", "JP"));
        Assert.NotEqual(JLocale.JAPAN, JLocale.JAPANESE);
        Assert.Equal(("ja-JP", "ja", ""), (JLocale.JAPAN.ToString(), JLocale.JAPANESE.ToString(), JLocale.ROOT.ToString()));
    }

    [Fact]
    public void EqualSeedsGiveEqualNumbers()
    {
        JRandom a = new(1), b = new(1 + (1L << 32));
        for (int i = 0; i < 1000; i++)
        {
            int value = a.NextInt();
            Assert.Equal(value, b.NextInt());
            Assert.InRange(value, 0, int.MaxValue - 1);
        }
        JRandom.fix_ = true;
        try
        {
            Assert.Equal(new JRandom(5).NextLong(), new JRandom().NextLong());
        }
        finally
        {
            JRandom.fix_ = false;
        }
    }
}
