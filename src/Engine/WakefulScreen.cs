using System.Runtime.InteropServices;

namespace Brenquist.Engine;

/// <summary>
/// Keeps the screen from going dark while the game is in front: to the system neither a controller nor somebody who watches
/// his store is a sign of life. Where a system offers no way, it stays with its habits.
/// </summary>
sealed partial class WakefulScreen(string title)
{
    const string Reason = "A game is being played";

    /// <summary>From one sign of life to the next: less than any screen waits.</summary>
    const int IntervalMs = 25_000;

    long due;

    /// <summary>Called with each frame.</summary>
    public void Follow(bool inFront)
    {
        if (!inFront)
        {
            if (due != 0) Rest();
            due = 0;
            return;
        }
        long now = Environment.TickCount64;
        if (now < due) return;
        due = now + IntervalMs;
        try
        {
            if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(Continuous | NeedsSystem | NeedsDisplay);
            else if (OperatingSystem.IsMacOS()) DeclareActivity();
            else if (OperatingSystem.IsLinux()) StirDesktop();
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // Then the screen does as it always does.
        }
    }

    void Rest()
    {
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(Continuous);
        else LetDesktopRest();
    }

    /// <summary>The needs beside it hold until it is given alone.</summary>
    const uint Continuous = 0x80000000;
    const uint NeedsSystem = 1, NeedsDisplay = 2;

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint state);

    const string MacFrameworks = "/System/Library/Frameworks/";

    uint activity;

    void DeclareActivity()
    {
        const uint utf8 = 0x08000100;
        nint name = CFStringCreateWithCString(0, Reason, utf8);
        _ = IOPMAssertionDeclareUserActivity(name, 0, ref activity);
        CFRelease(name);
    }

    [LibraryImport(MacFrameworks + "CoreFoundation.framework/CoreFoundation", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint CFStringCreateWithCString(nint allocator, string text, uint encoding);

    [LibraryImport(MacFrameworks + "CoreFoundation.framework/CoreFoundation")]
    private static partial void CFRelease(nint thing);

    [LibraryImport(MacFrameworks + "IOKit.framework/IOKit")]
    private static partial int IOPMAssertionDeclareUserActivity(nint name, int kind, ref uint activity);
}
