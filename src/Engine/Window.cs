using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brenquist.Engine;

/// <summary>The real window: polls the library and hands what it saw to the collector.</summary>
sealed partial class Window
{
    static readonly (KeyCode Key, KeyboardKey Code)[] KeyTable = MakeKeyTable();

    /// <summary>A gesture that no mouse makes. It is set after each poll, and any button that goes down replaces it.</summary>
    const Gesture Untouched = Gesture.PinchOut;
    const uint SetsGesture = 17;    // INPUT_GESTURE of the library's recorder
    const string NoOpenGl = "The window could not be opened: this computer offers no OpenGL 3.3.";

    /// <summary>Systems take the one that fits the place.</summary>
    static readonly int[] IconSizes = [16, 32, 48, 256];

    readonly InputState input;
    readonly WakefulScreen screen;
    readonly bool[] down = new bool[KeyTable.Length];
    readonly bool[] taken = new bool[KeyTable.Length];
    readonly Composition composition = new();
    readonly int[] presses = new int[512];
    readonly bool[] buttons = new bool[2];
    bool anyHeld, closeAsked;
    Vector2 lastPointer;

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
            string? reason = Obstacle(ref probe) ?? OpenWindow(title, width, height, fixedSize);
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
        if (!fixedSize && !OperatingSystem.IsMacOS()) EnlargeOnFineScreen(new(width, height));
        Raylib.SetExitKey(KeyboardKey.Null);
        return null;
    }

    /// <summary>So that the window looks as large as on other screens. macOS counts in larger pixels itself.</summary>
    static void EnlargeOnFineScreen(Vector2 size)
    {
        const float most = 0.85f;    // the window's frame and the system's bars need the rest
        int screen = Raylib.GetCurrentMonitor();
        Vector2 room = new(Raylib.GetMonitorWidth(screen), Raylib.GetMonitorHeight(screen));
        float scale = Math.Min(Raylib.GetWindowScaleDPI().X, most * Math.Min(room.X / size.X, room.Y / size.Y));
        if (scale <= 1) return;
        size *= scale;
        var corner = Raylib.GetMonitorPosition(screen) + (room - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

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
        try
        {
            NativeLibrary.Load("libfontconfig.so.1");    // the letters need it
            display = XOpenDisplay(null);
            if (display == 0) return "The game needs a screen: no display was found.";
            int error, @event;
            return glXQueryExtension(display, &error, &@event) != 0 ? null : "The window could not be opened: this display offers no OpenGL.";
        }
        catch (DllNotFoundException e)
        {
            return $"The window could not be opened: a system library is missing ({e.Message.Split('\n')[0]}).";
        }
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libGL.so.1")]
    private static unsafe partial int glXQueryExtension(nint display, int* error, int* @event);

    public void Poll()
    {
        Raylib.PollInputEvents();
        AfterReading?.Invoke();
        closeAsked |= Raylib.WindowShouldClose();
        var pointer = Raylib.GetMousePosition();
        if (pointer != lastPointer) input.Point(pointer.X, pointer.Y);    // a resting mouse leaves the place to a test's
        lastPointer = pointer;
        input.Turn(Raylib.GetMouseWheelMoveV().Y);
        PollButtons();
        PollKeys(PollText());
        PollControllers();
    }

    /// <summary>The last character that came; 0 for none.</summary>
    int PollText()
    {
        int last = 0;
        Span<char> units = stackalloc char[2];
        while (Raylib.GetCharPressed() is var character and not 0)
        {
            last = character;
            if (System.Text.Rune.TryCreate(character, out var rune)) input.Type(units[..rune.EncodeToUtf16(units)]);
        }
        return last;
    }

    void PollButtons()
    {
        // A press and release inside one poll leave only this trace.
        bool touched = Raylib.GetGestureDetected() != Untouched, holds = AnyButtonDown();
        if (touched && !anyHeld && !holds) input.Change(KeyCode.MouseLeft, 2);
        anyHeld = holds;
        SetGesture(Untouched);
        for (int i = 0; i < buttons.Length; i++)
        {
            bool now = Raylib.IsMouseButtonDown(i == 0 ? MouseButton.Left : MouseButton.Right);
            input.Sample(KeyCode.MouseLeft + i, buttons[i], now, 0);
            buttons[i] = now;
        }
    }

    static unsafe void SetGesture(Gesture gesture)
    {
        AutomationEvent change = new() { Type = SetsGesture };
        change.Params[0] = (int)gesture;
        Raylib.PlayAutomationEvent(change);
    }

    static bool AnyButtonDown()
    {
        for (var button = MouseButton.Left; button <= MouseButton.Back; button++)
            if (Raylib.IsMouseButtonDown(button)) return true;
        return false;
    }

    void PollKeys(int text)
    {
        int writing = CountPresses();
        bool deleted = presses[(int)KeyboardKey.Backspace] > 0 || presses[(int)KeyboardKey.Escape] > 0;
        bool accepted = presses[(int)KeyboardKey.Enter] > 0 || presses[(int)KeyboardKey.KpEnter] > 0;
        SampleKeys(composition.IsOpen);
        if (!input.WritesText) composition.End();
        else if (!MayBeShortcut) composition.Follow(writing, text, deleted, accepted);
    }

    /// <summary>Letters that are pressed now give no text, and no input method takes them.</summary>
    static bool MayBeShortcut => Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl)
        || Raylib.IsKeyDown(KeyboardKey.LeftSuper) || Raylib.IsKeyDown(KeyboardKey.RightSuper);

    /// <summary>How often each key went down since the last poll.</summary>
    /// <returns>How many of these presses write something.</returns>
    int CountPresses()
    {
        int writing = 0;
        while (Raylib.GetKeyPressed() is var code and not 0)
        {
            if (code < presses.Length) presses[code]++;
            if (code is >= (int)KeyboardKey.Apostrophe and <= (int)KeyboardKey.Grave) writing++;
        }
        return writing;
    }

    /// <summary>Hands on what the keys did, and forgets the counted presses.</summary>
    void SampleKeys(bool composing)
    {
        for (int i = 0; i < KeyTable.Length; i++)
        {
            var (key, code) = KeyTable[i];
            bool now = Raylib.IsKeyDown(code);
            int pressed = presses[(int)code];
            presses[(int)code] = 0;
            if (!down[i] && (taken[i] || (composing && (now || pressed > 0))))
            {
                taken[i] = now;    // the input method's, until it is let go
                continue;
            }
            input.Sample(key, down[i], now, pressed);
            down[i] = now;
        }
    }

    static (KeyCode, KeyboardKey)[] MakeKeyTable()
    {
        List<(KeyCode, KeyboardKey)> table =
        [
            (KeyCode.Backspace, KeyboardKey.Backspace), (KeyCode.Return, KeyboardKey.Enter),
            (KeyCode.Escape, KeyboardKey.Escape), (KeyCode.Space, KeyboardKey.Space), (KeyCode.Home, KeyboardKey.Home),
            (KeyCode.End, KeyboardKey.End), (KeyCode.Delete, KeyboardKey.Delete),
            (KeyCode.UpArrow, KeyboardKey.Up), (KeyCode.DownArrow, KeyboardKey.Down),
            (KeyCode.RightArrow, KeyboardKey.Right), (KeyCode.LeftArrow, KeyboardKey.Left),
            (KeyCode.KeypadPeriod, KeyboardKey.KpDecimal), (KeyCode.KeypadDivide, KeyboardKey.KpDivide),
            (KeyCode.KeypadMultiply, KeyboardKey.KpMultiply), (KeyCode.KeypadMinus, KeyboardKey.KpSubtract),
            (KeyCode.KeypadPlus, KeyboardKey.KpAdd), (KeyCode.KeypadEnter, KeyboardKey.KpEnter),
            (KeyCode.RightShift, KeyboardKey.RightShift), (KeyCode.LeftShift, KeyboardKey.LeftShift),
            (KeyCode.RightControl, KeyboardKey.RightControl), (KeyCode.LeftControl, KeyboardKey.LeftControl),
            (KeyCode.RightAlt, KeyboardKey.RightAlt), (KeyCode.LeftAlt, KeyboardKey.LeftAlt),
            (KeyCode.RightCommand, KeyboardKey.RightSuper), (KeyCode.LeftCommand, KeyboardKey.LeftSuper),
        ];
        for (int i = 0; i < 26; i++) table.Add((KeyCode.A + i, KeyboardKey.A + i));
        for (int i = 0; i < 12; i++) table.Add((KeyCode.F1 + i, KeyboardKey.F1 + i));
        for (int i = 0; i < 10; i++)
        {
            table.Add((KeyCode.Alpha0 + i, KeyboardKey.Zero + i));
            table.Add((KeyCode.Keypad0 + i, KeyboardKey.Kp0 + i));
        }
        return [.. table];
    }

    public static void Resize(int width, int height) => Raylib.SetWindowSize(width, height);

    public static string Clipboard => Machine.HasWindow ? Raylib.GetClipboardText_() ?? "" : "";

    public static void Swap() => Raylib.SwapScreenBuffer();

    public static void Close() => Raylib.CloseWindow();
}
