using System.Numerics;

namespace Brenquist.Engine;

/// <summary>One controller as a poll found it: a bit for each button, from <see cref="KeyCode.PadA"/> on, and both sticks.</summary>
readonly record struct ControllerState(bool IsThere, int Buttons = 0, Vector2 Left = default, Vector2 Right = default);

/// <summary>
/// Makes one controller of all: a button is held while any of them holds it, and the stick that is tilted most counts.
/// Nobody has to choose. Only what changed is told, so that a resting controller leaves the word to others.
/// </summary>
sealed class Controllers(InputState input)
{
    const int Buttons = KeyCode.PadStickLLeft - KeyCode.PadA;

    /// <summary>A stick that was let go may stay this far from its middle, as worn ones do: the map would zoom by itself.</summary>
    const float Rest = 0.24f;

    ControllerState[] last = [];
    ControllerState whole;

    /// <param name="focused">Otherwise they play another window's game.</param>
    public void Read(ReadOnlySpan<ControllerState> controllers, bool focused)
    {
        bool lost = !focused && (whole.Buttons != 0 || whole.Left != default || whole.Right != default);
        var now = new ControllerState();
        for (int i = 0; i < controllers.Length; i++)
        {
            var one = controllers[i];
            lost |= !one.IsThere && i < last.Length && last[i].IsThere;
            if (!one.IsThere) continue;
            now = focused ? new(true, now.Buttons | one.Buttons, Farther(now.Left, one.Left), Farther(now.Right, one.Right)) : new(true);
        }
        if (last.Length != controllers.Length) last = new ControllerState[controllers.Length];
        controllers.CopyTo(last);

        if (lost) input.LoseController();
        if (now.IsThere != whole.IsThere) input.PlugController(now.IsThere);
        for (int i = 0; i < Buttons; i++)
            if (((whole.Buttons ^ now.Buttons) & 1 << i) != 0) input.Send((now.Buttons & 1 << i) != 0 ? InputKind.Press : InputKind.Release, KeyCode.PadA + i);
        if (now.Left != whole.Left) input.Tilt(KeyCode.PadStickL, now.Left);
        if (now.Right != whole.Right) input.Tilt(KeyCode.PadStickR, now.Right);
        whole = now;
    }

    static Vector2 Farther(Vector2 a, Vector2 b) => b.LengthSquared() > Math.Max(a.LengthSquared(), Rest * Rest) ? b : a;
}
