namespace ruvod.vavoz.util;

/// <summary>
/// The time that counts for servers. Once a server has told its own, the clock runs on from there, whatever is done to the
/// computer's; until then it is the computer's.
/// </summary>
public static class ClockTime
{
    /// <summary>A server's time, and when it came by the clock that never jumps.</summary>
    sealed record Told(long Time, TimeSpan At);

    /// <summary>The thread that asks a server.</summary>
    sealed record Asking(JThread Thread);

    static Told? told_ { get => Only<Told>.Value; set => Only<Told>.Value = value; }
    static Asking? thServer_ { get => Only<Asking>.Value; set => Only<Asking>.Value = value; }

    /// <summary>Seconds until the next try.</summary>
    static readonly int[] pauses_ = [5, 15, 30, 60];

    /// <summary>Milliseconds since 1970, UTC.</summary>
    public static long GetTime() =>
        told_ is { } told ? told.Time + (long)(Machine.Current.Clock.Elapsed - told.At).TotalMilliseconds : JSystem.CurrentTimeMillis();

    /// <param name="precision">How many milliseconds it may be off; this clock is never off by one.</param>
    public static void SetTime(long time, int precision) => told_ = new(time, Machine.Current.Clock.Elapsed);

    public static void Destroy() => told_ = null;

    /// <summary>Asks the server anew, in the background, if it has ever told the time.</summary>
    public static void UpdateServerTime()
    {
        if (told_ == null || thServer_ != null) return;
        thServer_ = new(new(AskServer));
        thServer_.Thread.Start();
    }

    static void AskServer()
    {
        try
        {
            for (int tries = 0; !Ask(RuvodBase.GetInstance()); tries++) JThread.Sleep(pauses_[Math.Min(tries, pauses_.Length - 1)] * 1000L);
        }
        finally
        {
            if (!JThread.abort_) thServer_ = null;
        }
    }

    /// <summary>False: try again later.</summary>
    static bool Ask(RuvodBase service)
    {
        try
        {
            using (service.ReadyConnection()) service.ConnectTime();
            return true;
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            bool unknown = e.Message.Contains("404");    // this server has no time to tell
            if (unknown) Log.Info("time.php : " + e.Message);
            return unknown;
        }
    }
}
