namespace ruvod.vavoz.ui;

// Controllers play keys of the keyboard and turn the wheel: what these can do, they can do.
public partial class Canvas
{
    /// <summary>The buttons A, B, X and Y aren't here: what they play is the top form's choice.</summary>
    static readonly (KeyCode Button, KeyCode Key)[] ControllerKeys =
    [
        (KeyCode.PadLeft, KeyCode.LeftArrow), (KeyCode.PadUp, KeyCode.UpArrow), (KeyCode.PadRight, KeyCode.RightArrow), (KeyCode.PadDown, KeyCode.DownArrow),
        (KeyCode.PadStickLLeft, KeyCode.LeftArrow), (KeyCode.PadStickLUp, KeyCode.UpArrow),
        (KeyCode.PadStickLRight, KeyCode.RightArrow), (KeyCode.PadStickLDown, KeyCode.DownArrow),
        (KeyCode.PadL, KeyCode.LeftShift), (KeyCode.PadR, KeyCode.RightShift), (KeyCode.PadZL, KeyCode.F11), (KeyCode.PadZR, KeyCode.F12),
    ];

    /// <summary>A fully tilted stick turns the wheel by a notch a frame.</summary>
    const float WheelOfStick = 0.1f;

    /// <summary>A stick that is tilted less rests.</summary>
    float joystickPointerAsobi_ = 0.1f;

    /// <summary>Does a controller hold this key?</summary>
    bool ControllerHolds(KeyCode key)
    {
        for (int i = 0; i < FormBase.JOYIDX_END; i++)
            if (Held(KeyCode.PadA + i) && GetFormKey(i) == key) return UsesController();
        foreach (var (button, played) in ControllerKeys)
            if (played == key && Held(button)) return UsesController();
        return false;
    }

    static KeyCode GetFormKey(int button) => TopForm?.GetJoystickKeycode(button) ?? KeyCode.None;

    bool UsesController()
    {
        lastInputDeviceWork_ = InputDevices.Joystick;
        return true;
    }

    /// <summary>What the right stick adds to the wheel where it zooms.</summary>
    float GetStickWheel()
    {
        var stick = Machine.Current.Input.RightStick;
        if (Math.Abs(stick.Y) < joystickPointerAsobi_) return 0;
        UsesController();
        return -stick.Y * WheelOfStick;
    }
}
