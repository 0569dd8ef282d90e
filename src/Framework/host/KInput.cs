namespace ruvod.vavoz.ui;

/// <summary>The frame's input in a few words: is any key held, how far was the wheel turned, which device is in use.</summary>
public static class KInput
{
    const int FramesUntilPinchArrives = 2;

    /// <summary>0.1 a notch, up positive.</summary>
    internal static float wheel_;

    /// <summary>What <see cref="TakeWheel"/> answers next.</summary>
    static float turned_;

    /// <summary>The wheel moved lately: a pinch that arrives now comes from it.</summary>
    public static bool mouseWheelMove_;
    static int mouseWheelMoveWait_;

    /// <summary>A key or a button of mouse or controller is held.</summary>
    internal static bool anyKey { get; private set; }

    /// <summary>A key of the keyboard was held when the keys were fixed.</summary>
    internal static bool anyKeyboard { get; set; }

    /// <summary>A button of a controller is held, or a stick is tilted.</summary>
    internal static bool anyJoystick { get; private set; }

    internal static bool GetKey(KeyCode key) => Machine.Current.Input.Held(key);
    internal static bool GetKeyDown(KeyCode key) => Machine.Current.Input.WentDown(key);
    internal static bool GetKeyUp(KeyCode key) => Machine.Current.Input.WentUp(key);
    internal static float GetMouseWheel() => wheel_;

    /// <summary>Whole notches, up positive.</summary>
    public static int Notches => Machine.Current.Input.Notches;

    public static bool IsMouseWheelMove() => mouseWheelMove_;

    /// <summary>How far the wheel was turned since the last call: for whoever gets its pinch, which is told in whole units.</summary>
    public static float TakeWheel()
    {
        float turned = turned_;
        turned_ = 0;
        return turned;
    }

    /// <summary>Once a frame, before anything asks.</summary>
    public static void Update()
    {
        var input = Machine.Current.Input;
        (anyKey, anyJoystick, anyKeyboard) = (input.AnyHeld, input.AnyControllerHeld, false);
        wheel_ = input.Wheel;
        if (wheel_ != 0) mouseWheelMoveWait_ = FramesUntilPinchArrives;
        else if (mouseWheelMoveWait_ > 0) mouseWheelMoveWait_--;
        mouseWheelMove_ = mouseWheelMoveWait_ > 0;
        turned_ = mouseWheelMove_ ? turned_ + wheel_ : 0;
        if (!input.Fingers.IsEmpty) Canvas.GetInstance().NoteDevice(Canvas.InputDevices.Touch, input.Fingers[0].X, input.Fingers[0].Y);
    }
}
