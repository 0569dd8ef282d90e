namespace ruvod.vavoz.ui;

// Controllers play keys of the keyboard and turn the wheel: what these can do, they can do. Forms may also ask for their buttons.
public partial class Canvas
{
    public const int CONTROLLER_TYPE_JOYSTICK = 0, CONTROLLER_TYPE_REMOTECONTROLLER = 1, CONTROLLER_TYPE_SCREENCURSOR = 2, CONTROLLER_TYPE_MAX = 3;

    static readonly string[] CONTROLLER_TYPE_NAMES = ["JoyStick", "RemoteController", "ScreenCusror"];

    /// <summary>The types that the player can choose.</summary>
    static readonly int[] CONTROLLER_TABLE = [CONTROLLER_TYPE_JOYSTICK, CONTROLLER_TYPE_SCREENCURSOR];

    /// <summary>The screen cursor takes these for itself.</summary>
    static readonly (KeyCode Button, KeyCode Key)[] DirectionKeys =
    [
        (KeyCode.PadLeft, KeyCode.LeftArrow), (KeyCode.PadUp, KeyCode.UpArrow), (KeyCode.PadRight, KeyCode.RightArrow), (KeyCode.PadDown, KeyCode.DownArrow),
        (KeyCode.PadStickLLeft, KeyCode.LeftArrow), (KeyCode.PadStickLUp, KeyCode.UpArrow),
        (KeyCode.PadStickLRight, KeyCode.RightArrow), (KeyCode.PadStickLDown, KeyCode.DownArrow),
    ];

    static readonly (KeyCode Button, KeyCode Key)[] SoftKeyButtons =
        [(KeyCode.PadL, KeyCode.LeftShift), (KeyCode.PadR, KeyCode.RightShift), (KeyCode.PadZL, KeyCode.F11), (KeyCode.PadZR, KeyCode.F12)];

    /// <summary>A fully tilted stick turns the wheel by a notch a frame.</summary>
    const float WheelOfStick = 0.1f;

    const int FramesAfterGuard = 2;

    int controllerIndex_;

    /// <summary>A bit for each button, as the screens' key masks mean them.</summary>
    readonly Keypad joystickKeypad_ = new() { HeldForOneLatch = 0 };

    /// <summary>Held when the keys were forgotten: they count again once they were let go.</summary>
    int forgottenButtons_;

    /// <summary>For how many latches each button has been held; −1 right after it was let go.</summary>
    readonly int[] joystickHeld_ = new int[JOYSTICK_INDEX_MAX];

    /// <summary>The left stick: x, y and how far it is tilted.</summary>
    readonly float[] joystickPointer_ = new float[3];

    /// <summary>A stick that is tilted less rests.</summary>
    float joystickPointerAsobi_ = 0.1f;

    bool joystickKeyReverse_, inputGuardJoystick_;
    int inputGuardJoystickAppFrame_ = -FramesAfterGuard;
    KeyCode assignedKeyCodeZL_ = KeyCode.Keypad0, assignedKeyCodeZR_ = KeyCode.Keypad4;

    /// <summary>Does the select key ask for the controller's confirming button, too?</summary>
    readonly bool keyStateSelectToAButton_ = Config.USE_FORMEDITOR || Config.FRAMEWORK;

    /// <summary>Controllers do nothing.</summary>
    public bool InvalidJoystick { get; set; }

    public static bool IsJoystickEnable() => Machine.Current.Input.HasController;

    public bool IsJoystick() => CONTROLLER_TABLE[controllerIndex_] == CONTROLLER_TYPE_JOYSTICK;
    public bool IsRemocon() => CONTROLLER_TABLE[controllerIndex_] == CONTROLLER_TYPE_REMOTECONTROLLER;
    public bool IsScreenCursor() => CONTROLLER_TABLE[controllerIndex_] == CONTROLLER_TYPE_SCREENCURSOR;
    public bool IsPointingMode() => !IsJoystick();

    public void ChangeControllerType()
    {
        controllerIndex_ = (controllerIndex_ + 1) % CONTROLLER_TABLE.Length;
        Array.Clear(joystickPointer_);
    }

    // Which button confirms and which goes back. Everything that reads or shows one asks here.

    public void SetJoystickKeyReverse(bool reverse) => joystickKeyReverse_ = reverse;
    public int GetJoystickKeyOK() => InUse(JOYSTICK_INDEX_A);
    public int GetJoystickKeyCancel() => InUse(JOYSTICK_INDEX_B);

    int InUse(int button) => joystickKeyReverse_ && button is JOYSTICK_INDEX_A or JOYSTICK_INDEX_B ? JOYSTICK_INDEX_B - button : button;

    bool HoldsButton(int button) => Held(KeyCode.PadA + InUse(button));

    /// <summary>Fixes the controller for one update.</summary>
    void PollController()
    {
        var input = Machine.Current.Input;
        var stick = input.LeftStick;
        (joystickPointer_[0], joystickPointer_[1], joystickPointer_[2]) = (stick.X, stick.Y, stick.Length());
        int buttons = 0;
        for (int i = 0; i < JOYSTICK_INDEX_MAX; i++)
        {
            bool held = HoldsButton(i);
            joystickHeld_[i] = held ? Math.Max(joystickHeld_[i], 0) + 1 : joystickHeld_[i] > 0 ? -1 : 0;
            if (held) buttons |= 1 << i;
        }
        forgottenButtons_ &= buttons;
        joystickKeypad_.keyStateWork_ = buttons & ~forgottenButtons_;
        joystickKeypad_.DecideKeyState();
        if (buttons != 0 && ControllerAnswers) lastInputDeviceWork_ = InputDevices.Joystick;
        PollScreenCursor();
    }

    void ForgetButtons()
    {
        forgottenButtons_ |= joystickKeypad_.GetKeyState();
        joystickKeypad_.ClearKeyBuffer();
    }

    /// <summary>Does a controller hold this key of the keyboard?</summary>
    bool ControllerHolds(KeyCode key)
    {
        if (!ControllerAnswers) return false;
        key = key switch
        {
            KeyCode.LeftControl => KeyCode.LeftShift,      // in the soft keys' place while developers paint with shift
            KeyCode.RightControl => KeyCode.RightShift,
            _ => key,
        };
        for (int i = 0; i < FormBase.JOYIDX_END; i++)
            if (HoldsButton(i) && !Touches(i) && TopForm?.GetJoystickKeycode(i) == key) return true;
        return Holds(SoftKeyButtons, key) || (!IsScreenCursor() && Holds(DirectionKeys, key)) || editorPad_?.Holds(key) == true;
    }

    static bool Holds((KeyCode Button, KeyCode Key)[] table, KeyCode key)
    {
        foreach (var (button, played) in table)
            if (played == key && Held(button)) return true;
        return false;
    }

    /// <summary>What the right stick adds to the wheel where it zooms.</summary>
    float PollStickWheel()
    {
        float up = GetJoystickAnalog(JOYSTICK_INDEX_StickRUp, true);
        if (up != 0) lastInputDeviceWork_ = InputDevices.Joystick;
        return up * WheelOfStick;
    }

    // Queries by a button's index. While controllers are guarded or off, the answer is no.

    public bool GetJoystickPress(int index) => GetJoystickPressCount(index) > 0;
    public bool GetJoystickDown(int index) => GetJoystickPressCount(index) == 1;
    public bool GetJoystickUp(int index) => GetHeld(index) < 0;
    public bool GetJoystickHoldDown(int index, int frame) => GetJoystickPressCount(index) >= Math.Max(1, frame);
    public int GetJoystickPressCount(int index) => Math.Max(0, GetHeld(index));
    public bool GetJoystickAnalogPress(int index, bool asobi) => GetJoystickAnalog(index, asobi) > 0;

    int GetHeld(int index) => (uint)index < JOYSTICK_INDEX_MAX && !CheckInputGuard() && ControllerAnswers ? joystickHeld_[index] : 0;

    /// <summary>How far a stick is tilted towards one of its directions, negative for away from it; a button is wholly pressed or not at all.</summary>
    /// <param name="asobi">A stick that nearly rests answers 0.</param>
    public float GetJoystickAnalog(int index, bool asobi)
    {
        if (index is < JOYSTICK_INDEX_StickLLeft or >= JOYSTICK_INDEX_MAX) return GetJoystickPress(index) ? 1 : 0;
        if (CheckInputGuard() || !ControllerAnswers) return 0;
        var input = Machine.Current.Input;
        var stick = index < JOYSTICK_INDEX_StickRLeft ? input.LeftStick : input.RightStick;
        float tilt = ((index - JOYSTICK_INDEX_StickLLeft) % 4) switch { 0 => -stick.X, 1 => -stick.Y, 2 => stick.X, _ => stick.Y };
        return asobi && Math.Abs(tilt) < joystickPointerAsobi_ ? 0 : tilt;
    }

    /// <param name="enableAsobi">A stick that nearly rests answers null.</param>
    public float[]? GetJoystickPointer(bool enableAsobi) => enableAsobi && joystickPointer_[2] < joystickPointerAsobi_ ? null : joystickPointer_;

    public void SetJoystickAsobi(float asobi) => joystickPointerAsobi_ = asobi;

    public void SetJoystickKeyCode(KeyCode zl, KeyCode zr) => (assignedKeyCodeZL_, assignedKeyCodeZR_) = (zl, zr);

    public KeyCode GetJoystick2Keycode(int index) => index switch
    {
        JOYSTICK_INDEX_ZL => assignedKeyCodeZL_,
        JOYSTICK_INDEX_ZR => assignedKeyCodeZR_,
        _ => KeyCode.None,
    };

    bool ControllerAnswers => !InvalidJoystick && !CheckJoystickGuard();

    /// <summary>Until the controller is let go.</summary>
    public void SetInputGuardJoystick() => inputGuardJoystick_ = true;

    public bool CheckJoystickGuard()
    {
        if (inputGuardJoystick_)
        {
            if (KInput.anyJoystick) return true;
            inputGuardJoystick_ = false;
            inputGuardJoystickAppFrame_ = IApplication.TotalFrames;
        }
        return IApplication.TotalFrames - inputGuardJoystickAppFrame_ < FramesAfterGuard;
    }
}
