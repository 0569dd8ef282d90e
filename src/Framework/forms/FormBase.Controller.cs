namespace ruvod.vavoz.form;

// What the buttons A, B, X and Y of a controller do while the form is on top: each plays a key of the keyboard.
public partial class FormBase
{
    public const int JOYIDX_A = 0, JOYIDX_B = 1, JOYIDX_X = 2, JOYIDX_Y = 3, JOYIDX_END = 4;

    const int SilentFrames = 5;

    static readonly KeyCode[] joystickKeycodeBase_ = [KeyCode.KeypadEnter, KeyCode.Backspace, KeyCode.M, KeyCode.KeypadEnter];

    readonly KeyCode[] joystickKeycode_ = [.. joystickKeycodeBase_];
    readonly int[] joystickCancelFrame_ = new int[JOYIDX_END];
    readonly bool[] joystickAssigned_ = new bool[JOYIDX_END];

    public KeyCode JoystickAKeycode { get => GetJoystickKeycode(JOYIDX_A); set => SetJoystickKeycode(JOYIDX_A, value); }
    public KeyCode JoystickBKeycode { get => GetJoystickKeycode(JOYIDX_B); set => SetJoystickKeycode(JOYIDX_B, value); }
    public KeyCode JoystickXKeycode { get => GetJoystickKeycode(JOYIDX_X); set => SetJoystickKeycode(JOYIDX_X, value); }
    public KeyCode JoystickYKeycode { get => GetJoystickKeycode(JOYIDX_Y); set => SetJoystickKeycode(JOYIDX_Y, value); }

    void SetJoystickKeycode(int button, KeyCode key) => (joystickKeycode_[button], joystickAssigned_[button]) = (key, true);

    internal KeyCode GetJoystickKeycode(int button)
    {
        bool silent = Joystick.AutoDisplayAssign && !joystickAssigned_[button] && IApplication.TotalFrames - joystickCancelFrame_[button] < SilentFrames;
        return silent ? KeyCode.None : joystickKeycode_[button];
    }

    /// <summary>A button whose picture just appeared is about to get other work: for a moment it doesn't do its usual one.</summary>
    public void SetAutoCancelJoystick(int button)
    {
        if (Joystick.AutoDisplayAssign && button is >= 0 and < JOYIDX_END && !joystickAssigned_[button])
            joystickCancelFrame_[button] = IApplication.TotalFrames;
    }
}
