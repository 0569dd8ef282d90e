using System.Runtime.InteropServices;

namespace Brenquist.Play;

/// <summary>Where pixels are small the window has more of them, as many as the screen has room for.</summary>
static partial class FineScreenScenario
{
    public static int Enlarged()
    {
        if (!OperatingSystem.IsLinux() || !Tools.Has("Xvfb")) return Tools.Skipped;
        var check = new Check();
        foreach (var (screen, dots, expected) in ((string, int, string)[])[("1920x1080", 96, "1280 x 720"), ("1920x1080", 144, "1632 x 918"), ("3840x2160", 192, "2560 x 1440")])
        {
            using var server = Child.Tool("Xvfb", ["-noreset", "-screen", "0", screen + "x24", "-displayfd", "1"]);
            string display = ":" + server.Output.ReadLine();
            SetDots(display, dots);
            using var game = Child.Listen(["measure", ""], ("DISPLAY", display));
            check.Same($"window on {screen} with {dots} dots an inch", expected, game.Output.ReadLine());
        }
        return check.Failures;
    }

    /// <summary>Tells its size when the window has settled.</summary>
    public static int Measure(string folder)
    {
        using var machine = new Machine(new() { DataFolder = folder });
        var program = new SkyProgram(machine);
        program.Updating = () =>
        {
            if (program.Updates < 10) return;
            Console.WriteLine($"{machine.Width} x {machine.Height}");
            machine.Quit();
        };
        return machine.Run(program);
    }

    /// <summary>As a desktop's settings do.</summary>
    static void SetDots(string name, int dots)
    {
        const int settings = 23, text = 31, letter = 8;
        byte[] line = [.. System.Text.Encoding.ASCII.GetBytes($"Xft.dpi:\t{dots}\n")];
        nint display = XOpenDisplay(name);
        _ = XChangeProperty(display, XDefaultRootWindow(display), settings, text, letter, 0, line, line.Length);
        _ = XCloseDisplay(display);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XChangeProperty(nint display, nint window, nint name, nint kind, int format, int mode, byte[] data, int length);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
