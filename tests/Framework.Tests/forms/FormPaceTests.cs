namespace Brenquist.Framework.Tests.forms;

public sealed class FormPaceTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly FormManagerBase manager = new();

    public void Dispose() => program.Dispose();

    sealed class Counter : FormBase
    {
        public int Updates { get; private set; }
        public int CatchingUp { get; private set; }

        public override bool Update()
        {
            Updates++;
            if (FormManagerBase.GetInstance().IsFrameSkipped()) CatchingUp++;
            return true;
        }
    }

    Counter Run(int frames, Action<Counter> set, int msFrame = 50)
    {
        var form = new Counter();
        set(form);
        manager.SetTargetFps(20);
        manager.Push(form);
        for (int i = 0; i < frames; i++)
        {
            manager.Execute();
            manager.OnDraw();
            ((StepClock)program.Machine.Clock).Advance(msFrame);
        }
        return form;
    }

    [Theory]
    [InlineData(-1, 20)]
    [InlineData(10, 20)]
    [InlineData(20, 20)]
    [InlineData(30, 30)]
    [InlineData(50, 50)]
    public void AFormIsUpdatedAsOftenAsItWantsButOnceAFrameAtLeast(int rate, int updates)
    {
        var form = Run(20, form => form.updateFrameRate_ = rate);
        Assert.Equal((updates, updates - 20), (form.Updates, form.CatchingUp));
    }

    /// <summary>The first frame has nothing to catch up; then two at most are made up.</summary>
    [Theory]
    [InlineData(50, 10)]
    [InlineData(100, 19)]
    [InlineData(500, 19)]
    [InlineData(1500, 10)]
    public void AfterSlowFramesAFormMayCatchUp(int msFrame, int updates) =>
        Assert.Equal(updates, Run(10, form => form.SetFrameRate(frameSkip: true), msFrame).Updates);

    [Fact]
    public void NobodyCatchesUpAfterADialog()
    {
        var form = Run(1, form => form.SetFrameRate(frameSkip: true), 500);
        manager.Deactivate();
        manager.Execute();
        Assert.Equal(2, form.Updates);
    }

    [Fact]
    public void OnlyTheOutermostLockTellsHowLongTheFormsWaited()
    {
        Run(1, _ => { });
        using var locked = new ManualResetEventSlim();
        var forms = Thread.CurrentThread;
        long inner = -1, outer = -1;
        var worker = new Thread(() =>
        {
            manager.LockUpdate();
            manager.LockUpdate();
            locked.Set();
            while (!forms.ThreadState.HasFlag(ThreadState.WaitSleepJoin)) Thread.Yield();
            ((StepClock)program.Machine.Clock).Advance(30);
            inner = manager.UnlockUpdate();
            outer = manager.UnlockUpdate();
        });
        worker.Start();
        while (!locked.IsSet) Thread.Yield();    // its first wait is the one for the lock
        manager.Execute();
        worker.Join();
        Assert.Equal((0, 30), (inner, outer));
    }
}
