using System.Diagnostics;

namespace Brenquist.Tests;

/// <summary>A twin's frames take no time, but loaders, servers and other threads work in real time.</summary>
static class Waiting
{
    /// <summary>Both have to run out: on a busy computer frames are quick and replies slow, or the other way round.</summary>
    const int Frames = 5000, Seconds = 60;

    /// <summary>Frames with a nap between, until something comes true.</summary>
    /// <param name="place">Where the program is, for a failure.</param>
    public static void Until(Func<bool> condition, Action frame, Func<string>? place = null)
    {
        var time = Stopwatch.StartNew();
        for (int i = 0; !condition(); i++)
        {
            if (i >= Frames && time.Elapsed.TotalSeconds >= Seconds) Assert.Fail($"waited in vain {place?.Invoke()}");
            frame();
            Thread.Sleep(1);
        }
    }
}
