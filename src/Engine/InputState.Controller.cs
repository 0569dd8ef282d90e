using System.Numerics;

namespace Brenquist.Engine;

// Controllers, which count as one. Their buttons are keys; each stick is a place and, far enough out, a key, too.
public sealed partial class InputState
{
    /// <summary>From here on a stick is a direction, and below the other one no more: between them it would flicker.</summary>
    const float Turns = 0.5f, TurnsBack = 0.35f;

    Vector2 newLeftStick, newRightStick;
    bool newlyLost;

    /// <summary>From −1 to 1, right and down positive.</summary>
    public Vector2 LeftStick { get; private set; }
    public Vector2 RightStick { get; private set; }

    public bool AnyControllerHeld => AnyHeldBetween(KeyCode.PadA, KeyCode.PadStickRDown);

    public bool HasController { get; private set; }

    /// <summary>
    /// In this frame a controller was plugged out, or all lost the input to another window:
    /// what they held came up, but nobody let it go.
    /// </summary>
    public bool LostController { get; private set; }

    internal void LoseController() => newlyLost = true;

    /// <summary>Plugged in the first one, or plugged out the last.</summary>
    internal void PlugController(bool plugged)
    {
        HasController = plugged;
        if (plugged) return;
        LoseController();
        Tilt(KeyCode.PadStickL, default);
        Tilt(KeyCode.PadStickR, default);
        for (var key = KeyCode.PadA; key <= KeyCode.PadStickRDown; key++) Send(InputKind.Release, key);
    }

    /// <param name="stick">Named by the button under it.</param>
    internal void Tilt(KeyCode stick, Vector2 place)
    {
        bool left = stick == KeyCode.PadStickL;
        if (left) newLeftStick = place;
        else newRightStick = place;
        ReadOnlySpan<float> outwards = [-place.X, -place.Y, place.X, place.Y];
        for (int i = 0; i < outwards.Length; i++)
        {
            var direction = (left ? KeyCode.PadStickLLeft : KeyCode.PadStickRLeft) + i;
            bool before = Latest((int)direction);
            if (before != outwards[i] >= (before ? TurnsBack : Turns)) Change(direction, 1);
        }
    }

    void LatchController()
    {
        (LeftStick, RightStick, LostController) = (newLeftStick, newRightStick, newlyLost);
        newlyLost = false;
    }
}
