namespace Brenquist.Engine;

// The program's own threads. They end with it and never reach into the next one in the same process.
public sealed partial class Machine
{
    [ThreadStatic] static Machine? employer;

    static bool OutlivesItsProgram => employer != null && employer != current;

    /// <summary>A worker whose program has ended ends here.</summary>
    internal static void EndStrayWorker()
    {
        if (OutlivesItsProgram) throw new ThreadEndException();
    }

    /// <summary>The program is about to end: its workers stop at their next sleep.</summary>
    public bool StopsWorkers { get; set; }

    /// <summary>A thread that works for the running program. It isn't started yet.</summary>
    public static Thread MakeWorker(ThreadStart work)
    {
        var machine = current;
        return new(() =>
        {
            employer = machine;
            work();
        })
        { IsBackground = true };
    }

    /// <summary>A worker sleeps, and is ended when the program ends.</summary>
    internal void RestWorker(int ms)
    {
        if (EndToken.WaitHandle.WaitOne(ms)) throw new ThreadEndException();
    }
}
