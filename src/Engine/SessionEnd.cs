using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brenquist.Engine;

/// <summary>
/// When the system's session ends, the window is taken away, and the program with it as soon as it has heard of that: it
/// must save at once. macOS presses the window's close button instead.
/// </summary>
static unsafe partial class SessionEnd
{
    /// <summary>What the window did with its messages before.</summary>
    static nint answer;

    /// <summary>With the window there.</summary>
    public static void Watch()
    {
        const int windowProcedure = -4;
        if (OperatingSystem.IsLinux()) _ = XSetIOErrorHandler(&Lose);
        else if (OperatingSystem.IsWindows())
            answer = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), windowProcedure, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Hear);
    }

    /// <summary>The connection to the screen is gone. The library ends the program when this returns.</summary>
    [UnmanagedCallersOnly]
    static int Lose(nint display)
    {
        Machine.SaveAtOnce();
        return 0;
    }

    [UnmanagedCallersOnly]
    static nint Hear(nint window, uint message, nint ends, nint why)
    {
        const uint endOfSession = 0x16;
        if (message == endOfSession && ends != 0) Machine.SaveAtOnce();
        return CallWindowProcW(answer, window, message, ends, why);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged<nint, int> handler);

    [LibraryImport("user32.dll")]
    private static partial nint SetWindowLongPtrW(nint window, int what, nint value);

    [LibraryImport("user32.dll")]
    private static partial nint CallWindowProcW(nint procedure, nint window, uint message, nint first, nint second);
}
