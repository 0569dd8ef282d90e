namespace Brenquist.Framework.Tests.develop;

public sealed class TimeSkipTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();

    public void Dispose()
    {
        TimeUtil.TimeOffset = 0;
        program.Dispose();
    }

    /// <summary>d, u: the button goes down, comes up; a digit: so many tens of milliseconds pass.</summary>
    [Theory]
    [InlineData("d5u5d", true)]
    [InlineData("d5u99d", false)]    // too late for a double click
    [InlineData("d99u5d", false)]
    [InlineData("d5u5du", false)]
    [InlineData("d", false)]
    public void ADoubleClickThatIsHeldLetsTheClockRun(string hand, bool runs)
    {
        var skip = new TimeSkip(enabled: true);
        long now = 1000;
        foreach (char c in hand)
        {
            if (char.IsDigit(c)) now += 10 * (c - '0');
            else skip.Update(c == 'd', now, null);
        }
        Assert.Equal(runs, skip.IsRunning);
    }

    [Fact]
    public void TheClockRunsFasterAndFasterUntilTheScreenIsLeft()
    {
        var skip = new TimeSkip(enabled: true);
        FormBase form = new(), other = new();
        foreach (bool down in (bool[])[true, false, true]) skip.Update(down, 1000, form);
        void Frames(int count)
        {
            for (int i = 0; i < count; i++) skip.Update(true, 1000, form);
        }
        Frames(19);
        Assert.Equal(19 * 60_000, TimeUtil.TimeOffset);
        Frames(1);
        Assert.Equal(19 * 60_000 + 300_000, TimeUtil.TimeOffset);
        Frames(140);
        long before = TimeUtil.TimeOffset;
        Frames(1);
        Assert.Equal(10_800_000, TimeUtil.TimeOffset - before);
        skip.Update(true, 1000, other);
        Assert.False(skip.IsRunning);
    }
}
