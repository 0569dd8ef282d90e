namespace Brenquist.Framework.Tests.lang;

public class ZoneTests
{
    /// <summary>By its id a zone is the same on each computer; the computer's own is what holds there today.</summary>
    [Theory]
    [InlineData("JST", 9)]
    [InlineData("Asia/Kolkata", 5.5)]
    [InlineData("Europe/Istanbul", 2, 3.0)]
    [InlineData("Europe/Dublin", 0)]
    [InlineData("Pacific/Kiritimati", 14)]
    public void StandardOffsets(string id, double hours, double? own = null)
    {
        using var computer = new Machine(new() { Windowed = false, Clock = new StepClock(), DataFolder = "", TimeZone = id });
        Assert.Equal(hours * 3_600_000, new JTimeZone(id).UtcOffset);
        Assert.Equal((own ?? hours) * 3_600_000, JTimeZone.GetDefault().Clone().UtcOffset);
    }
}
