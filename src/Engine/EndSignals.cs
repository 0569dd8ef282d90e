using System.Runtime.InteropServices;

namespace Brenquist.Engine;

/// <summary>Ctrl+C, a closed terminal and the end of the system's session end the program as its window does: it can still save.</summary>
sealed class EndSignals : IDisposable
{
    /// <summary>One end may come as several signals at once. Who sends another one later has a program that hangs.</summary>
    const int OneEndMs = 1000;

    readonly Machine machine;
    readonly PosixSignalRegistration[] registrations;
    readonly ManualResetEventSlim ended = new();
    long first;

    public EndSignals(Machine machine)
    {
        this.machine = machine;
        registrations = [.. ((PosixSignal[])[PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGQUIT])
            .Select(signal => PosixSignalRegistration.Create(signal, End))];
    }

    void End(PosixSignalContext signal)
    {
        long now = Environment.TickCount64;
        if (Interlocked.CompareExchange(ref first, now, 0) is var before and > 0 && now - before > OneEndMs) return;
        signal.Cancel = true;
        if (signal.Signal == PosixSignal.SIGHUP)
        {
            // The terminal is gone: a word to it would be an error in the middle of saving.
            Console.SetOut(TextWriter.Null);
            Console.SetError(TextWriter.Null);
        }
        machine.Ui.Run(() => machine.Quit(), wait: false);
        if (OperatingSystem.IsWindows()) ended.Wait();    // it ends the program when this returns
    }

    public void Dispose()
    {
        ended.Set();
        foreach (var registration in registrations) registration.Dispose();
    }
}
