using System.Diagnostics;

namespace Brenquist.Engine;

/// <summary>The computer's clock.</summary>
sealed class SystemClock : Clock
{
    readonly Stopwatch watch = Stopwatch.StartNew();

    public override long UnixMs => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
    public override TimeSpan Elapsed => watch.Elapsed;

    public override void Sleep(int ms)
    {
        if (Machine.Current.Ui.IsHere) Machine.Current.RestUi(ms);
        else Machine.Current.RestWorker(ms);
    }
}
