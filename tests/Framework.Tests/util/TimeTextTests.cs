using Program = Brenquist.Framework.Tests.host.Program;

namespace Brenquist.Framework.Tests.util;

public sealed class TimeTextTests : IDisposable
{
    readonly Program program = new Program().Begin();

    public void Dispose()
    {
        TimeUtil.TimeZone = null;
        program.Dispose();
    }

    [Theory]
    [InlineData(-5000, "0秒", "00:00:00", "00")]
    [InlineData(59_999, "59秒", "00:00:59", "59")]
    [InlineData(123_000, "2分と3秒", "00:02:03", "2:03")]
    [InlineData(3_723_000, "1時間と2分", "01:02:03", "1:02:03")]
    [InlineData(86_460_000, "1日", "1d 00:01:00", "1d 00:01:00")]
    [InlineData(93_784_000, "1日と2時間", "1d 02:03:04", "1d 02:03:04")]
    public void Durations(long time, string words, string digital, string compact) =>
        Assert.Equal((words, digital, compact), (TimeUtil.GetTimeText(time), TimeUtil.GetTimeText(time, true), TimeUtil.GetTimeDigital(time, false, false)));

    [Theory]
    [InlineData(3_599_000, true, 1, false, "1時間")]
    [InlineData(3_630_000, true, 2, false, "1時間1分")]
    [InlineData(7_260_000, true, 2, true, "2時間01分")]
    [InlineData(7_200_000, true, 2, true, "2時間00分")]
    [InlineData(86_399_000, true, 2, false, "1日")]
    [InlineData(86_399_000, false, 2, false, "24時間")]
    [InlineData(3_630_000, true, 0, false, "1時間")]
    [InlineData(0, true, 1, false, "0秒")]
    public void UnitsAreRoundedUp(long time, bool useDay, int units, bool fig, string text) =>
        Assert.Equal(text, TimeUtil.GetTimeTextUnit(time, useDay, units, fig, '0'));

    [Fact]
    public void EnglishHasBlanks()
    {
        Language.SetLanguagePack(Language.RUVOD_ENGLISH, save: false);
        Assert.Equal(("1 d 2 hr", "2 min 3 sec"), (TimeUtil.GetTimeText(93_784_000), TimeUtil.GetTimeText(123_000)));
        Assert.Equal("1 hr 1 min", TimeUtil.GetTimeTextUnit(3_630_000, true, 2, false, ' '));
    }

    [Fact]
    public void ElementsCarry()
    {
        var time = new TimeElements(90_061_001);
        Assert.Equal((1, 1, 1, 1, 1), (time.Days, time.Hour, time.Minute, time.Second, time.Milisecond));
        time = new() { Minute = 60 };
        Assert.Equal((1, 0), (time.Hour, time.Minute));
        time.Second = -1;
        Assert.Equal((0, 59, 59), (time.Hour, time.Minute, time.Second));
        time.Days = 30_000;
        Assert.Equal(30_000 * 86_400_000L + 3_599_000, time.GetTime());
    }

    [Fact]
    public void DatesCarryAndBelongToAZone()
    {
        var date = new Calendar(2024, 2, 30, 0, 0, 0, 0);
        Assert.Equal((2024, 3, 1, 5), (date.Year, date.Month, date.Day, date.DeyOfWeek));
        date.DeyOfWeek = 5;
        Assert.Equal(1, date.Day);
        date.DeyOfWeek = 4;
        Assert.Equal(7, date.Day);
        date.Month = 13;
        date.Day = 0;
        Assert.Equal((2024, 12, 31), (date.Year, date.Month, date.Day));

        TimeUtil.TimeZone = new("Asia/Tokyo");
        long noon = TimeUtil.GetCalendarTime(1970, 1, 2, 12, 0, 0, 5);
        Assert.Equal(27 * 3_600_000 + 5, noon);
        Assert.Equal((2, 12, 5), (TimeUtil.GetCalendar(noon).Day, TimeUtil.GetCalendar(noon).Hour, TimeUtil.GetCalendar(noon).Milisecond));
        Assert.Equal(noon, TimeUtil.GetCalendar(noon).GetTime());
    }

    /// <summary>Once a server has told the time, the computer's own no longer matters.</summary>
    [Fact]
    public void TheToldTimeRunsOn()
    {
        var clock = (StepClock)program.Machine.Clock;
        Assert.Equal(clock.UnixMs, TimeUtil.GetTimeMillis());
        ClockTime.SetTime(5000, 10);
        clock.Advance(3000);
        TimeUtil.TimeOffset = 100;
        Assert.Equal(8100, TimeUtil.GetTimeMillis());
        TimeUtil.TimeOffset = 0;
        ClockTime.Destroy();
        Assert.Equal(clock.UnixMs, ClockTime.GetTime());
    }
}
