namespace Brenquist.Engine.Tests;

public class UiQueueTests
{
    [Fact]
    public void WorkersTasksRunInOrderAndTheirErrorsGoBackToThem()
    {
        using var twin = new Twin();
        var ui = twin.Machine.Ui;
        List<int> order = [];
        Exception? seen = null;
        var worker = new Thread(() =>
        {
            ui.Run(() => order.Add(1), wait: false);
            ui.Run(() => ui.Run(() => order.Add(2), wait: false), wait: false);
            try
            {
                ui.Run(() => throw new FormatException("mine"), wait: true);
            }
            catch (FormatException e)
            {
                seen = e;
            }
        });
        worker.Start();
        int succeeded = 0;
        while (!worker.Join(1)) succeeded += ui.Drain();
        Assert.Equal(2, succeeded);
        Assert.Equal([1, 2], order);
        Assert.Equal("mine", seen?.Message);
    }

    [Fact]
    public void TheEndOfTheProgramEndsWhoeverWaits()
    {
        using var twin = new Twin();
        var machine = twin.Machine;
        int ended = 0;
        Thread[] workers = [.. ((Action[])[() => machine.Clock.Sleep(60_000), () => { while (true) machine.Ui.Run(() => 1); }]).Select(Worker)];
        twin.Frames(3);
        machine.Quit();
        twin.Frames(1);
        Assert.All(workers, worker => Assert.True(worker.Join(10_000)));
        Assert.Equal(2, ended);
        Assert.Equal(["quit"], twin.Life);

        Thread Worker(Action wait)
        {
            var thread = new Thread(Run) { IsBackground = true };
            thread.Start();
            return thread;

            void Run()
            {
                try
                {
                    wait();
                }
                catch (ThreadEndException)
                {
                    Interlocked.Increment(ref ended);
                }
            }
        }
    }
}
