using Raylib_cs;

namespace Brenquist.Engine;

// Controllers that the library knows; it names the buttons of all others by mere numbers, so those do nothing.
sealed partial class Window
{
    const int MostControllers = 4;

    /// <summary>In the order of the key codes. The triggers are asked as buttons: where their axes rest depends on the controller.</summary>
    static readonly GamepadButton[] ButtonTable =
    [
        GamepadButton.RightFaceDown, GamepadButton.RightFaceRight, GamepadButton.RightFaceLeft, GamepadButton.RightFaceUp,
        GamepadButton.LeftThumb, GamepadButton.RightThumb,
        GamepadButton.LeftTrigger1, GamepadButton.RightTrigger1, GamepadButton.LeftTrigger2, GamepadButton.RightTrigger2,
        GamepadButton.MiddleRight, GamepadButton.MiddleLeft,
        GamepadButton.LeftFaceLeft, GamepadButton.LeftFaceUp, GamepadButton.LeftFaceRight, GamepadButton.LeftFaceDown,
    ];

    readonly Controllers controllers;

    /// <summary>Called when the library has read its devices: a test pretends a controller here.</summary>
    internal static Action? AfterReading { get; set; }

    void PollControllers()
    {
        Span<ControllerState> states = stackalloc ControllerState[MostControllers];
        for (int i = 0; i < states.Length; i++) states[i] = Read(i);
        controllers.Read(states, Raylib.IsWindowFocused());
    }

    static ControllerState Read(int controller)
    {
        if (!Raylib.IsGamepadAvailable(controller)) return default;
        int buttons = 0;
        for (int i = 0; i < ButtonTable.Length; i++)
            if (Raylib.IsGamepadButtonDown(controller, ButtonTable[i])) buttons |= 1 << i;
        float Axis(GamepadAxis axis) => Raylib.GetGamepadAxisMovement(controller, axis);
        return new(true, buttons, new(Axis(GamepadAxis.LeftX), Axis(GamepadAxis.LeftY)), new(Axis(GamepadAxis.RightX), Axis(GamepadAxis.RightY)));
    }
}
