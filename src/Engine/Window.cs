using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brenquist.Engine;

/// <summary>The real window. Here: how it opens, its state and its end; its input has files of its own.</summary>
sealed partial class Window
{
    const string NoOpenGl = "The window could not be opened: this computer offers no OpenGL 3.3.";

    /// <summary>Version 3.3, core profile: to Windows and to X displays the same numbers.</summary>
    internal static ReadOnlySpan<int> WantedOpenGl => [0x2091, 3, 0x2092, 3, 0x9126, 1, 0];

    /// <summary>Systems take the one that fits the place.</summary>
    static readonly int[] IconSizes = [16, 32, 48, 256];

    readonly InputState input;
    readonly WakefulScreen screen;
    bool closeAsked;

    Window(string title, InputState input)
    {
        (this.input, screen, controllers) = (input, new(title), new(input));
        SetGesture(Untouched);
    }

    public Renderer Renderer { get; } = new();

    public WindowState TakeState()
    {
        bool closed = closeAsked;
        closeAsked = false;
        screen.Follow(inFront: Raylib.IsWindowFocused());
        return new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), Raylib.IsWindowMinimized(), closed);
    }

    /// <summary>Frame-buffer pixels a window pixel; other than 1 only where the system scales windows itself.</summary>
    public static Vector2 Scale => new(
        (float)Raylib.GetRenderWidth() / Math.Max(1, Raylib.GetScreenWidth()), (float)Raylib.GetRenderHeight() / Math.Max(1, Raylib.GetScreenHeight()));

    /// <summary>Null where no window can be had; the reason went to the error output.</summary>
    public static Window? Open(string title, int width, int height, bool fixedSize, InputState input)
    {
        nint probe = 0;
        try
        {
            string? reason;
            try
            {
                reason = Obstacle(ref probe) ?? OpenWindow(title, width, height, fixedSize);
            }
            catch (DllNotFoundException e)    // the window library, too: there is none for some processors
            {
                reason = $"The window could not be opened: a library is missing ({e.Message.Split('\n')[0]}).";
            }
            if (reason == null) return new(title, input);
            Console.Error.WriteLine(reason);
            if (OperatingSystem.IsWindows()) WindowsScreen.Tell(title, reason);
            return null;
        }
        finally
        {
            // Some displays end with their last connection, so that the window's would come too late.
            if (probe != 0) _ = XCloseDisplay(probe);
        }
    }

    static string? OpenWindow(string title, int width, int height, bool fixedSize)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        // Always running: a minimised window would stop the poll for good.
        Raylib.SetConfigFlags(ConfigFlags.AlwaysRunWindow | (fixedSize ? 0 : ConfigFlags.ResizableWindow));
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady()) return NoOpenGl;
        if (!fixedSize) FitScreen(new(width, height));
        Raylib.SetExitKey(KeyboardKey.Null);
        return null;
    }

    /// <summary>The window looks as large as on other screens, and is never too large for this one.</summary>
    static void FitScreen(Vector2 size)
    {
        const float bars = 50, lower = 16, roomy = 0.85f;    // the window's frame and the system's bars need their room, below more than above
        int screen = Raylib.GetCurrentMonitor();
        Vector2 room = new(Raylib.GetMonitorWidth(screen), Raylib.GetMonitorHeight(screen));
        float scale = Fineness;
        if ((int)(size.X * scale) > room.X || (size.Y + bars) * scale > room.Y) scale = roomy * Math.Min(room.X / size.X, room.Y / size.Y);
        else if (scale == 1 && size.Y <= roomy * room.Y) return;    // it opened so, in the middle
        size *= scale;
        room.Y -= lower * scale;
        var corner = Raylib.GetMonitorPosition(screen) + (room - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>Pixels of a fine screen for one of an ordinary screen. macOS counts in larger pixels itself.</summary>
    public static float Fineness => OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().X;

    public static (int Width, int Height) Size => (Raylib.GetScreenWidth(), Raylib.GetScreenHeight());

    public static bool IsMaximised => Raylib.IsWindowMaximized();

    public static void Maximise() => Raylib.MaximizeWindow();

    /// <summary>Takes the program's icon, "icon/16.png" and so on. On macOS it belongs to the application's folder instead.</summary>
    public static unsafe void SetIcon(PackagedFiles assets)
    {
        if (OperatingSystem.IsMacOS()) return;
        Image[] pictures = [.. from size in IconSizes
                               let file = assets.Read($"Data/icon/{size}.png")
                               where file != null
                               select Raylib.LoadImageFromMemory(".png", file)];
        fixed (Image* first = pictures) Raylib.SetWindowIcons(first, pictures.Length);
        foreach (var picture in pictures) Raylib.UnloadImage(picture);
    }

    /// <summary>The library crashes without a display or without GL on it, so ask first.</summary>
    /// <param name="display">Gets the connection, which the caller closes.</param>
    static unsafe string? Obstacle(ref nint display)
    {
        if (OperatingSystem.IsWindows()) return WindowsScreen.OffersOpenGl() ? null : NoOpenGl;
        if (!OperatingSystem.IsLinux()) return null;
        NativeLibrary.Load("libfontconfig.so.1");    // the letters need it
        display = XOpenDisplay(null);
        if (display == 0) return "The game needs a screen: no display was found.";
        int error, @event;
        if (glXQueryExtension(display, &error, &@event) == 0) return "The window could not be opened: this display offers no OpenGL.";
        return OffersOpenGl(display) ? null : NoOpenGl;
    }

    public static void Resize(int width, int height) => Raylib.SetWindowSize(width, height);

    public static string Clipboard => Machine.HasWindow ? Raylib.GetClipboardText_() ?? "" : "";

    public static void Swap() => Raylib.SwapScreenBuffer();

    public static void Close() => Raylib.CloseWindow();
}
