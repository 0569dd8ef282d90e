using System.Numerics;
using System.Text;

namespace Brenquist.Engine;

/// <summary>
/// Keys, pointer and text. Everything that happens between two frames is kept, and a key shows one change a frame:
/// a quick tap is down in one frame and up in the next, never lost.
/// </summary>
public sealed partial class InputState
{
    const int Keys = 402;

    readonly bool[] held = new bool[Keys];
    readonly sbyte[] change = new sbyte[Keys];
    readonly int[] waiting = new int[Keys];
    readonly bool[] muted = new bool[Keys];
    readonly Queue<(float X, float Y)>[] buttonPlaces = [new(), new()];    // where each mouse button's waiting changes happened
    readonly List<Finger> newFingers = [];
    readonly StringBuilder newText = new();
    readonly Action<InputKind, float, float> window;

    Finger[] fingers = [];
    int fingerCount;
    float pointerX, pointerY, newNotches;
    bool hidden;

    internal InputState(Action<InputKind, float, float> window) => this.window = window;

    public bool Held(KeyCode k) => !hidden && held[(int)k] && !muted[(int)k];
    public bool WentDown(KeyCode k) => !hidden && change[(int)k] > 0;
    public bool WentUp(KeyCode k) => !hidden && change[(int)k] < 0;

    /// <summary>Is it down on the device? Also when a panel has the input, or was closed by this key.</summary>
    public bool IsDown(KeyCode k) => Latest((int)k);

    /// <summary>Any key, mouse button or controller button.</summary>
    public bool AnyHeld => AnyHeldBetween(0, (KeyCode)(Keys - 1));

    bool AnyHeldBetween(KeyCode first, KeyCode last)
    {
        for (var key = first; key <= last; key++)
            if (Held(key)) return true;
        return false;
    }

    public float X { get; private set; }
    public float Y { get; private set; }

    /// <summary>Where the pointer is now; <see cref="X"/> and <see cref="Y"/> are its place in this frame.</summary>
    public (float X, float Y) Pointer => (pointerX * Share.X, pointerY * Share.Y);

    /// <summary>0.1 a notch, up positive, all notches of the frame.</summary>
    public float Wheel { get; private set; }

    /// <summary>Notches that became whole in this frame, up positive. Touchpads and fine wheels tell them in parts.</summary>
    public int Notches { get; private set; }
    float partOfNotch;

    /// <summary>Text as the keyboard's layout or input method gave it.</summary>
    public string Typed { get; private set; } = "";

    public ReadOnlySpan<Finger> Fingers => fingers.AsSpan(0, fingerCount);

    /// <summary>The picture's size, measured by the window's: places are told in the picture.</summary>
    internal Vector2 Share { get; set; } = Vector2.One;

    /// <summary>A text field has the input.</summary>
    internal bool WritesText { get; set; }

    /// <summary>Feeds the same collector as the window: tests and the driver play with it.</summary>
    public void Send(InputKind kind, KeyCode key = 0, float x = 0, float y = 0, string? text = null, Finger finger = default)
    {
        switch (kind)
        {
            case InputKind.Press:
                if (!Latest((int)key)) Change(key, 1);
                break;
            case InputKind.Release:
                if (Latest((int)key)) Change(key, 1);
                break;
            case InputKind.Move:
                Point(x, y);
                break;
            case InputKind.Wheel:
                Turn(y);
                break;
            case InputKind.Text:
                Type(text ?? "");
                break;
            case InputKind.Finger:
                newFingers.Add(finger);
                break;
            case InputKind.Stick:
                Tilt(key, new(x, y));
                break;
            case InputKind.PlugIn or InputKind.PlugOut:
                PlugController(kind == InputKind.PlugIn);
                break;
            default:
                window(kind, x, y);
                break;
        }
    }

    /// <summary>The state of a key after all changes that still wait for their frame.</summary>
    bool Latest(int key) => held[key] ^ (waiting[key] % 2 != 0);

    internal void Change(KeyCode key, int times)
    {
        waiting[(int)key] += times;
        if (key < KeyCode.MouseLeft) return;
        for (int i = 0; i < times; i++) buttonPlaces[key - KeyCode.MouseLeft].Enqueue((pointerX, pointerY));
    }

    /// <summary>Tells what a poll of the device saw of a key: its state before and after, and the presses between.</summary>
    internal void Sample(KeyCode key, bool before, bool after, int presses)
    {
        // Each press is two changes. What was held must have come up first, and what is held now hasn't come up yet.
        int times = before ? 2 * presses + (after ? 0 : 1) : 2 * presses - (after ? 1 : 0);
        if (before != after && times < 1) times = 1;
        if (times > 0) Change(key, times);
    }

    internal void Point(float x, float y) => (pointerX, pointerY) = (x, y);
    internal void Turn(float notches) => newNotches += notches;
    internal void Type(ReadOnlySpan<char> text) => newText.Append(text);

    /// <summary>
    /// What is held now counts as up until it is let go and pressed anew, and what was typed is forgotten:
    /// the key that closed a panel never reaches the game.
    /// </summary>
    internal void Mute()
    {
        for (int key = 0; key < Keys; key++)
        {
            held[key] = muted[key] = Latest(key);
            (change[key], waiting[key]) = (0, 0);
        }
        foreach (var places in buttonPlaces) places.Clear();
        newText.Clear();
        newFingers.Clear();
        newNotches = partOfNotch = 0;
        HideMoves();
    }

    /// <summary>A panel had this frame's input; the game sees none.</summary>
    internal void Hide()
    {
        hidden = true;
        HideMoves();
    }

    void HideMoves()
    {
        (Wheel, Notches, Typed, fingerCount) = (0, 0, "", 0);
        LeftStick = RightStick = default;
    }

    /// <summary>Fixes the state for one frame.</summary>
    internal void Latch()
    {
        hidden = false;
        LatchKeys();
        Wheel = newNotches * 0.1f;
        newNotches = 0;
        LatchController();
        Typed = newText.Length == 0 ? "" : newText.ToString();
        newText.Clear();
        LatchFingers();
        PassTape();
        CountNotches();
    }

    /// <summary>A wheel that turns back begins anew.</summary>
    void CountNotches()
    {
        const float notch = 0.1f, nearlyWhole = 0.001f;
        if (Wheel * partOfNotch < 0) partOfNotch = 0;
        partOfNotch += Wheel / notch;
        Notches = (int)(partOfNotch + MathF.CopySign(nearlyWhole, partOfNotch));
        partOfNotch -= Notches;
    }

    /// <summary>One change of each key. The pointer is where a mouse button changed, else where it is now.</summary>
    void LatchKeys()
    {
        (X, Y) = (pointerX, pointerY);
        for (int key = Keys - 1; key >= 0; key--)    // the left button after the right one: its place counts
        {
            change[key] = 0;
            if (waiting[key] == 0) continue;
            waiting[key]--;
            if (key >= (int)KeyCode.MouseLeft) (X, Y) = buttonPlaces[key - (int)KeyCode.MouseLeft].Dequeue();
            bool down = !held[key];
            held[key] = down;
            if (muted[key]) muted[key] = down;
            else change[key] = (sbyte)(down ? 1 : -1);
        }
        (X, Y) = (X * Share.X, Y * Share.Y);
    }

    void LatchFingers()
    {
        fingerCount = newFingers.Count;
        if (fingers.Length < fingerCount) fingers = new Finger[fingerCount];
        for (int i = 0; i < fingerCount; i++)
        {
            var finger = newFingers[i];
            fingers[i] = finger with { X = finger.X * Share.X, Y = finger.Y * Share.Y, DX = finger.DX * Share.X, DY = finger.DY * Share.Y };
        }
        newFingers.Clear();
    }
}
