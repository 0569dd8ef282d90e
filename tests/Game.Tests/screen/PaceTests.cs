namespace Brenquist.Game.Tests.screen;

public sealed class PaceTests : IDisposable
{
    readonly StepClock clock = new();
    readonly Machine machine;
    readonly TestForm screen = new() { apdat_ = new() { save_ = new() { ints = new int[AppData.SAVEI_END] } } };

    public PaceTests() => machine = new(new() { Windowed = false, Clock = clock, DataFolder = "" });

    public void Dispose() => machine.Dispose();

    int Play(int frames, int frameMs = 50)
    {
        int steps = 0;
        for (int i = 0; i < frames; i++)
        {
            steps += screen.StepsOfFrame();
            screen.continuousUpdate_++;
            clock.Advance(frameMs);
        }
        return steps;
    }

    /// <summary>A slow computer plays as fast as others, in fewer pictures.</summary>
    [Theory]
    [InlineData(16, 1, 0)]
    [InlineData(50, 1, 0)]
    [InlineData(71, 15, 2)]
    [InlineData(90, 1, 1)]
    [InlineData(200, 1, 1)]
    public void MissingFramesAreMadeUpFor(int frameMs, int length, int doubled)
    {
        Play(10_000 / frameMs, frameMs);
        Assert.Equal((length, doubled), (screen.frameSkipList_.Length, screen.frameSkipList_.Count(steps => steps == 2)));
    }

    [Fact]
    public void VisitsToTheMenuDoNotCountAsSlowness()
    {
        Play(60);
        for (int visit = 0; visit < 10; visit++)
        {
            clock.Advance(3000);
            screen.continuousUpdate_ = 0;
            Play(5);
        }
        Assert.Equal(100, Play(100));
    }

    [Fact]
    public void FastForwardDoublesTheStepsOfTheRunningStore()
    {
        screen.apdat_.save_.ints[AppData.SAVEI_GAME_SPEED] = 1;
        TestForm.state_ = TestForm.STATE_MAIN;
        Assert.Equal(20, Play(10));
        var store = PlayerData.GetInstance();
        (store.flg_middleWindow, store.mode_middleWindow, store.cnt_middleWindow) = (true, PlayerData.MIDDLEWINDOW_MODE_REPORT, 50);
        Assert.Equal(10, Play(10));    // the month's total is to be read
        store.cnt_middleWindow = 90;
        Assert.Equal(20, Play(10));
        store.flg_middleWindow = false;
        TestForm.state_ = TestForm.STATE_BUILD;
        Assert.Equal(10, Play(10));
        TestForm.state_ = TestForm.STATE_MAIN;
    }
}
