using System.Numerics;
using Raylib_cs;

namespace Brenquist.Engine;

// Pointer, keys and text: polls the library and hands what it saw to the collector.
sealed partial class Window
{
    static readonly (KeyCode Key, KeyboardKey Code)[] KeyTable = MakeKeyTable();

    /// <summary>A gesture that no mouse makes. It is set after each poll, and any button that goes down replaces it.</summary>
    const Gesture Untouched = Gesture.PinchOut;
    const uint SetsGesture = 17;    // INPUT_GESTURE of the library's recorder

    readonly bool[] down = new bool[KeyTable.Length];
    readonly bool[] taken = new bool[KeyTable.Length];
    readonly Composition composition = new();
    readonly int[] presses = new int[512];
    readonly bool[] buttons = new bool[2];
    int writer;    // the key that last went down to write something
    bool methodMayWrite = true;
    bool anyHeld;
    Vector2 lastPointer;

    public void Poll()
    {
        FollowTextField();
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

    /// <summary>Who has named the store in Japanese on Windows leaves the input method on, and M would open no menu.</summary>
    unsafe void FollowTextField()
    {
        if (methodMayWrite == input.WritesText) return;
        methodMayWrite = input.WritesText;
        if (OperatingSystem.IsWindows()) WindowsScreen.LetInputMethodWrite(Raylib.GetWindowHandle(), methodMayWrite);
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
        PressLetter(text);
        if (!input.WritesText) composition.End();
        else if (!MayBeShortcut) composition.Follow(writing, text, deleted, accepted);
    }

    /// <summary>Letters that are pressed now give no text, and no input method takes them.</summary>
    static bool MayBeShortcut => Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl)
        || Raylib.IsKeyDown(KeyboardKey.LeftSuper) || Raylib.IsKeyDown(KeyboardKey.RightSuper);

    /// <summary>How often each key went down since the last poll.</summary>
    /// <returns>How many of these presses write something. The key below Escape may switch a Japanese input method instead.</returns>
    int CountPresses()
    {
        int writing = 0;
        while (Raylib.GetKeyPressed() is var code and not 0)
        {
            if (code < presses.Length) presses[code]++;
            if (code is < (int)KeyboardKey.Apostrophe or >= (int)KeyboardKey.Grave) continue;
            writing++;
            writer = code;
        }
        return writing;
    }

    /// <summary>
    /// Players are told to press M. The library knows keys by their place on an American keyboard, and a French one has
    /// that letter elsewhere: what writes it is the key, too.
    /// </summary>
    void PressLetter(int text)
    {
        if (text is not ('m' or 'M') || writer == (int)KeyboardKey.M) return;
        input.Change(KeyCode.M, 2);
        writer = (int)KeyboardKey.M;    // held, it writes on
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
}
