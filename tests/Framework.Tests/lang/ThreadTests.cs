namespace Brenquist.Framework.Tests.lang;

public class ThreadTests
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    [Fact]
    public void AThreadKnowsItself()
    {
        using var done = new ManualResetEventSlim();
        JThread? inside = null;
        var thread = new JThread(() =>
        {
            inside = JThread.CurrentThread();
            done.Set();
        });
        thread.Start();
        Assert.True(done.Wait(Patience));
        Assert.True(inside == thread);
        Assert.True(inside != JThread.CurrentThread());
        Assert.True(JThread.IsCurrentThread(JThread.CurrentThread()));
        Assert.False(JThread.IsCurrentThread(null));
        Assert.True(new JThread() == new JThread());
        Assert.False(thread == null);
    }

    [Fact]
    public void PrioritiesAreOnlyRememberedWhereTheyMeanNothing()
    {
        var thread = new JThread();
        thread.SetPriority(5);
        Assert.Equal(5, thread.GetPriority());
        thread.Start();
        thread.Interrupt();
    }

    /// <summary>What the program's end does to a worker: its handlers run, its work does not go on.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheEndOfTheProgramEndsSleepers(bool byMachine)
    {
        using var computer = new MachineFixture();
        using var started = new ManualResetEventSlim();
        using var ended = new ManualResetEventSlim();
        bool wentOn = false;
        new JThread(() =>
        {
            try
            {
                started.Set();
                while (true) JThread.Sleep(byMachine ? 60_000 : 1);
            }
            finally
            {
                ended.Set();
            }
#pragma warning disable CS0162 // that it can't be reached is what the test is about
            wentOn = true;
#pragma warning restore CS0162
        }).Start();
        Assert.True(started.Wait(Patience));
        Assert.False(ended.IsSet);
        if (byMachine) computer.Machine.Quit();
        else JThread.abort_ = true;
        Assert.True(ended.Wait(Patience));
        JThread.Sleep(1);    // never the UI thread
        Assert.False(wentOn);
    }

    /// <summary>Programs in one process, one after the other: each has its own workers, and its own end.</summary>
    [Fact]
    public void AWorkerServesOneProgram()
    {
        using ManualResetEventSlim goOn = new(), ended = new();
        List<string> slept = [];
        JThread MakeSleeper(string name) => new(() =>
        {
            try
            {
                goOn.Wait();
                JThread.Sleep(1);
                slept.Add(name);
            }
            finally
            {
                ended.Set();
            }
        });
        using (new MachineFixture())
        {
            MakeSleeper("first").Start();
            JThread.abort_ = true;
        }
        using var next = new MachineFixture();
        goOn.Set();
        Assert.True(ended.Wait(Patience));
        ended.Reset();
        MakeSleeper("second").Start();
        Assert.True(ended.Wait(Patience));
        Assert.Equal(["second"], slept);
    }
}
