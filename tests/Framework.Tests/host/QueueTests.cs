namespace Brenquist.Framework.Tests.host;

public class QueueTests
{
    static void Fail() => throw new IllegalFileException();

    /// <summary>The task's own exception arrives, with the place where it was thrown.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoWaitsGetsTheResultOrTheError(bool onUiThread)
    {
        using var program = new Program().Begin();
        object? result = null;
        Exception? error = null;
        bool done = false;
        void Ask()
        {
            result = program.RunOnUiThread(() => program.CheckUiThread(), true);
            error = Record.Exception(() => program.RunOnUiThread(Fail, true));
            done = true;
        }
        if (onUiThread) Ask();
        else new JThread(Ask).Start();
        Assert.True(program.Wait(() => done, 1, 10_000));
        Assert.Equal(true, result);
        Assert.IsType<IllegalFileException>(error);
        Assert.Contains(nameof(Fail), error.StackTrace);
    }

    [Fact]
    public void WorkForTheUpdateRunsAtOnceInsideAndOtherwiseInTheNext()
    {
        using var program = new Program().Begin();
        var order = new List<string>();
        Assert.False(program.RunOnUpdate(() => order.Add("queued")));
        program.Updating = () =>
        {
            order.Add("update");
            Assert.True(program.RunOnUpdate(() => order.Add("inside")));
        };
        program.Frames(1);
        Assert.Equal(["queued", "update", "inside"], order);
    }

    [Fact]
    public void PostsComeWhenTheyAreDue()
    {
        using var program = new Program().Begin();
        var clock = (StepClock)program.Machine.Clock;
        var order = new List<string>();
        var handler = program.GetHandler();
        handler.PostDelayed(() => order.Add("never"), long.MaxValue);
        handler.PostDelayed(() => order.Add("late"), 5000);
        handler.PostAtTime(() => order.Add("past"), 0);
        handler.Post(() => order.Add("now"));
        Assert.Equal(["now"], order);
        Assert.True(program.Wait(() => order.Count == 2, 1, 4000));
        clock.Advance(5000);
        program.Until(() => order.Count == 3);
        Assert.Equal(["now", "past", "late"], order);
    }

    [Fact]
    public void WaitingEnds()
    {
        using var program = new Program().Begin();
        Assert.True(program.Wait(() => true, 0, 0));
        Assert.False(program.Wait(() => false, 10, 100));
        Assert.False(program.IsWaiting());
    }
}
