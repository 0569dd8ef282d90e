using System.Runtime.InteropServices;

namespace Brenquist.Engine;

/// <summary>
/// Without a sound card the system's sound library writes some sixty lines to the error output, past all settings.
/// While this lives, native code on Linux is mute there.
/// </summary>
sealed partial class QuietErrors : IDisposable
{
    const int ErrorOutput = 2, WriteOnly = 1;

    readonly int kept = -1;

    public QuietErrors()
    {
        if (!OperatingSystem.IsLinux()) return;
        kept = dup(ErrorOutput);
        int nowhere = open("/dev/null", WriteOnly);
        if (nowhere < 0) return;
        _ = dup2(nowhere, ErrorOutput);
        _ = close(nowhere);
    }

    public void Dispose()
    {
        if (kept < 0) return;
        _ = dup2(kept, ErrorOutput);
        _ = close(kept);
    }

    [LibraryImport("libc")]
    private static partial int dup(int file);

    [LibraryImport("libc")]
    private static partial int dup2(int file, int target);

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int open(string path, int mode);

    [LibraryImport("libc")]
    private static partial int close(int file);
}
