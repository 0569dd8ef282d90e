using Raylib_cs;

namespace Brenquist.Play;

/// <summary>A controller as the window's library sees one: no machine for tests has a real one.</summary>
sealed unsafe class PretendedController
{
    const uint PluggedIn = 9, PluggedOut = 10, ButtonUp = 11, ButtonDown = 12, Axis = 13;
    const int AxisSteps = 32768;

    readonly HashSet<GamepadButton> held = [];
    bool isThere;
    float upDown;

    public PretendedController() => Window.AfterReading = Tell;

    public void PlugIn() => isThere = true;

    public void PlugOut()
    {
        isThere = false;
        Play(PluggedOut);
        Window.AfterReading = null;
    }

    public void Press(GamepadButton button) => held.Add(button);
    public void Release(GamepadButton button)
    {
        held.Remove(button);
        Play(ButtonUp, (int)button);
    }

    /// <summary>The right stick, down positive.</summary>
    public void Tilt(float y) => upDown = y;

    /// <summary>At each reading the library finds none, and is told again.</summary>
    void Tell()
    {
        if (!isThere) return;
        Play(PluggedIn);
        foreach (var button in held) Play(ButtonDown, (int)button);
        Play(Axis, (int)GamepadAxis.RightY, (int)(upDown * AxisSteps));
    }

    static void Play(uint type, int what = 0, int value = 0)
    {
        var e = new AutomationEvent { Type = type };
        e.Params[0] = 0;
        e.Params[1] = what;
        e.Params[2] = value;
        Raylib.PlayAutomationEvent(e);
    }
}
