namespace Brenquist.Engine;

/// <summary>All waiting and reading of time goes through a clock, so that tests can move it.</summary>
public abstract class Clock
{
    /// <summary>UTC in milliseconds since 1970; may jump back.</summary>
    public abstract long UnixMs { get; }

    /// <summary>Time since the clock was made; never jumps.</summary>
    public abstract TimeSpan Elapsed { get; }

    public long ElapsedMs => (long)Elapsed.TotalMilliseconds;

    public abstract void Sleep(int ms);
}
