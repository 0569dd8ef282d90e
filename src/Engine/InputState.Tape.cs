namespace Brenquist.Engine;

/// <summary>A mouse button in one frame.</summary>
public readonly record struct ButtonFrame(bool Held, bool Down, bool Up);

/// <summary>The mouse in one frame, as the program sees it.</summary>
public readonly record struct MouseFrame(float X, float Y, float Wheel, ButtonFrame Left, ButtonFrame Right);

// Runs that repeat themselves: somebody listens to the mouse, or moves it.
public sealed partial class InputState
{
    /// <summary>Gets each frame's mouse and answers what the program sees of it. Keys, fingers and controllers are silent meanwhile.</summary>
    public Func<MouseFrame, MouseFrame>? Tape { get; set; }

    void PassTape()
    {
        if (Tape == null) return;
        var mouse = Tape(new(X, Y, Wheel, Button(KeyCode.MouseLeft), Button(KeyCode.MouseRight)));
        for (int key = 0; key < (int)KeyCode.MouseLeft; key++) (change[key], muted[key]) = (0, held[key]);
        HideMoves();
        (X, Y, Wheel) = (mouse.X, mouse.Y, mouse.Wheel);
        Play(KeyCode.MouseLeft, mouse.Left);
        Play(KeyCode.MouseRight, mouse.Right);
    }

    ButtonFrame Button(KeyCode key) => new(Held(key), WentDown(key), WentUp(key));

    void Play(KeyCode key, ButtonFrame button) =>
        (held[(int)key], change[(int)key], muted[(int)key]) = (button.Held, (sbyte)(button.Down ? 1 : button.Up ? -1 : 0), false);
}
