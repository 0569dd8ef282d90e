using System.Diagnostics;

namespace Brenquist.Engine;

/// <summary>A clock that tests move; the twin moves it by itself, one frame a step.</summary>
public sealed class StepClock(long startUnixMs = 1_750_000_000_000) : Clock
{
    readonly int thread = Environment.CurrentManagedThreadId;
    readonly Stopwatch watch = Stopwatch.StartNew();
    long passedMs;

    /// <summary>A person plays on it: no frame comes before its time.</summary>
    public bool Paced { get; init; }

    /// <summary>Waits until real time has caught up.</summary>
    internal void Wait()
    {
        if (Paced && Elapsed - watch.Elapsed is var early && early > TimeSpan.Zero) Thread.Sleep(early);
    }

    public override long UnixMs => startUnixMs + Interlocked.Read(ref passedMs);
    public override TimeSpan Elapsed => TimeSpan.FromMilliseconds(Interlocked.Read(ref passedMs));

    public void Advance(int ms) => Interlocked.Add(ref passedMs, ms);

    /// <summary>As when somebody sets the computer's time: no less has passed.</summary>
    public void SetBack(int ms) => startUnixMs -= ms;

    /// <summary>The UI thread moves the clock and naps a moment, so that workers get on; the others really sleep.</summary>
    public override void Sleep(int ms)
    {
        if (Environment.CurrentManagedThreadId != thread)
        {
            Machine.Current.RestWorker(ms);
            return;
        }
        Advance(ms);
        Thread.Sleep(Math.Min(ms, 1));
    }
}
