using System.Runtime.InteropServices;

namespace Brenquist.Play;

/// <summary>
/// Where pixels are small the window has more of them, as many as the screen has room for. The size that the player gives
/// it lasts, whatever screens come between.
/// </summary>
static partial class FineScreenScenario
{
    public static int Enlarged()
    {
        if (!OperatingSystem.IsLinux() || !Tools.Has("Xvfb")) return Tools.Skipped;
        var check = new Check();
        string folder = Directory.CreateTempSubdirectory("brenquist").FullName;
        foreach (var (what, screen, dots, expected) in ((string, string, int, string)[])
        [
            ("measure", "1920x1080", 96, "1280 x 720"), ("measure", "1920x1080", 144, "1632 x 918"), ("measure", "3840x2160", 192, "2560 x 1440"),
            ("measure", "1366x768", 96, "1160 x 652"), ("pull", "1920x1080", 96, "1500 x 900"), ("measure", "1920x1080", 96, "1500 x 900"),
            ("measure", "1920x976", 96, "1500 x 900"), ("measure", "1280x800", 96, "1088 x 652"), ("measure", "3840x2160", 192, "3000 x 1800"),
            ("pull", "1500x1100", 132, "1500 x 900"), ("measure", "1500x1100", 132, "1500 x 900"),
        ])
        {
            using var server = Child.Tool("Xvfb", ["-noreset", "-screen", "0", screen + "x24", "-displayfd", "1"]);
            string display = ":" + server.Output.ReadLine();
            SetDots(display, dots);
            using var game = Child.Listen([what, folder], ("DISPLAY", display));
            check.Same($"{what}: window on {screen} with {dots} dots an inch", expected, game.Output.ReadLine());
            game.End(TimeSpan.FromSeconds(20));    // the next one needs the folder
        }
        Directory.Delete(folder, recursive: true);
        return check.Failures;
    }

    /// <summary>Tells its size when the window has settled.</summary>
    public static int Measure(string folder) => Show(folder, _ => { });

    public static int Pull(string folder) => Show(folder, machine => machine.Input.Send(InputKind.Resize, x: 1500, y: 900));

    static int Show(string folder, Action<Machine> first)
    {
        using var machine = new Machine(new() { DataFolder = folder });
        var program = new SkyProgram(machine);
        program.Updating = () =>
        {
            if (program.Updates == 1) first(machine);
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
