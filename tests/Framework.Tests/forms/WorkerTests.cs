/*
 * Puts worker threads against the running form manager: waiting for the end of an update, removing
 * the forms in the middle of one, and waiting for an error dialog to be closed. The constructor
 * hooks the manager into the program's frames, and Work starts a thread and keeps frames running
 * until it ends, because the worker may depend on them.
 */
namespace Brenquist.Framework.Tests.forms;

/// <summary>Threads that wait for the forms.</summary>
public sealed class WorkerTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly Manager manager = new();

    sealed class Manager : FormManagerBase
    {
        /// <summary>
        /// Called at the end of PreUpdate, which lets a test step into the middle of an update.
        /// </summary>
        public Action? Preparing { get; set; }

        protected override void PreUpdate()
        {
            base.PreUpdate();
            Preparing?.Invoke();
        }
    }

    public WorkerTests()
    {
        program.Updating = () => manager.Execute();
        program.Drawing = manager.OnDraw;
        manager.Push(new FormBase());
        program.Frames(1);
    }

    public void Dispose() => program.Dispose();

    /// <summary>Frames run until the worker is through.</summary>
    void Work(Action work, Action? eachFrame = null)
    {
        // As a background thread, a worker that hangs cannot keep the test process alive.
        var worker = new Thread(() => work()) { IsBackground = true };
        worker.Start();
        program.Until(() =>
        {
            eachFrame?.Invoke();
            return !worker.IsAlive;
        });
    }

    [Fact]
    public void TheEndOfAnUpdateIsWaitedFor()
    {
        // Here no frames run during the call, so it must return true instead of blocking.
        Assert.True(manager.WaitLateUpdate());
        bool waited = false;
        Work(() => waited = manager.WaitLateUpdate());
        Assert.True(waited);
    }

    /// <summary>Also when the top form is just about to be updated.</summary>
    [Fact]
    public void AWorkerCanRemoveAllForms()
    {
        using var updating = new ManualResetEventSlim();
        manager.Preparing = () =>
        {
            // Cleared first so that the pause happens in one update only.
            manager.Preparing = null;
            updating.Set();
            Thread.Sleep(50);    // time for the worker to take the form away
        };
        Work(() =>
        {
            // The worker waits for the signal, so its removal falls into an update that has
            // already begun.
            updating.Wait();
            manager.RemoveAllForms();
        });
        program.Frames(2);
        Assert.Equal(0, manager.GetFormsNum());
    }

    [Fact]
    public void AStartErrorStaysUntilThePlayerWantsAnotherTry()
    {
        int shown = 0;
        Work(() => XboxManager.ShowErrorDialog("Start", 255), () =>
        {
            // Select is pressed at the third check that finds the dialog, so a dialog that closed
            // by itself earlier would leave shown below 3.
            if (manager.GetTopForm() is DialogForm && ++shown == 3) Canvas.GetInstance().KeyClick(Canvas.KEY_SELECT);
        });
        Assert.True(shown >= 3);
        Assert.IsNotType<DialogForm>(manager.GetTopForm());
    }
}
