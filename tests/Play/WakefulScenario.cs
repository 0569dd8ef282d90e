using System.Runtime.InteropServices;

namespace Brenquist.Play;

/// <summary>The screen stays lit while the game is in front, and only then.</summary>
static partial class WakefulScenario
{
    const string Title = "Brenquist stays awake", Inhibit = "member=Inhibit", ProgramLeft = "member=NameLost";

    public static int Lit()
    {
        if (!OperatingSystem.IsLinux() || !Tools.Has("xdotool", "dbus-daemon", "dbus-monitor") || !NativeLibrary.TryLoad("libXss.so.1", out _)) return Tools.Skipped;
        var check = new Check();
        using var desktop = Child.Tool("dbus-daemon", ["--session", "--nofork", "--print-address"]);
        (string, string?) address = ("DBUS_SESSION_BUS_ADDRESS", desktop.Output.ReadLine());
        using var monitor = Child.Tool("dbus-monitor", ["--session"], address);
        WaitFor(ProgramLeft);    // the monitor listens: it has given up its own name
        nint display = XOpenDisplay(0);

        Thread.Sleep(1000);
        long began = Environment.TickCount64;
        using var game = Child.Listen(["play-on", Title], address);
        WaitFor(Inhibit);
        check.True("a sign of life to the display", IdleMs(display) <= Environment.TickCount64 - began);

        string window = WindowScenarios.Hand("search", "--sync", "--name", Title);
        WindowScenarios.Hand("windowunmap", "--sync", window);
        WaitFor(ProgramLeft);    // and with the connection ends what it asked for
        WindowScenarios.Hand("windowmap", "--sync", window, "windowfocus", "--sync", window);
        WaitFor(Inhibit);
        check.True("the game goes on", !game.HasEnded);
        return check.Failures;

        void WaitFor(string word)
        {
            var line = Task.Run(() =>
            {
                while (monitor.Output.ReadLine() is { } line && !line.Contains(word, StringComparison.Ordinal)) { }
            });
            check.True($"{word} within ten seconds", line.Wait(TimeSpan.FromSeconds(10)));
        }
    }

    /// <summary>An empty program that runs until it is stopped.</summary>
    public static int PlayOn(string title)
    {
        using var machine = new Machine(new() { Title = title, DataFolder = "" });
        return machine.Run(new SkyProgram(machine));
    }

    [StructLayout(LayoutKind.Sequential)]
    struct Saver
    {
        public nuint Window;
        public int State, Kind;
        public nuint MsToGo, IdleMs, Events;
    }

    /// <summary>For how long the display has seen no sign of life.</summary>
    static long IdleMs(nint display)
    {
        _ = XScreenSaverQueryInfo(display, XDefaultRootWindow(display), out var saver);
        return (long)saver.IdleMs;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libXss.so.1")]
    private static partial int XScreenSaverQueryInfo(nint display, nuint window, out Saver saver);
}
