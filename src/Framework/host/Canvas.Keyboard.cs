namespace ruvod.vavoz.ui;

// The keyboard, and the wheel where it works like arrow keys.
public partial class Canvas
{
    /// <summary>Keys that do the same; each group reports as its first key.</summary>
    internal static readonly KeyCode[][] VALID_KEYS =
    [
        [KeyCode.Keypad0, KeyCode.Alpha0], [KeyCode.Keypad1, KeyCode.Alpha1], [KeyCode.Keypad2, KeyCode.Alpha2],
        [KeyCode.Keypad3, KeyCode.Alpha3], [KeyCode.Keypad4, KeyCode.Alpha4], [KeyCode.Keypad5, KeyCode.Alpha5],
        [KeyCode.Keypad6, KeyCode.Alpha6], [KeyCode.Keypad7, KeyCode.Alpha7], [KeyCode.Keypad8, KeyCode.Alpha8],
        [KeyCode.Keypad9, KeyCode.Alpha9],
        [KeyCode.Asterisk], [KeyCode.Hash], [KeyCode.KeypadMultiply], [KeyCode.KeypadDivide],
        [KeyCode.UpArrow, KeyCode.W], [KeyCode.RightArrow, KeyCode.D], [KeyCode.DownArrow, KeyCode.S], [KeyCode.LeftArrow, KeyCode.A],
        [KeyCode.Escape], [KeyCode.Home], [KeyCode.Backspace], [KeyCode.M],
        [KeyCode.F11, KeyCode.Z], [KeyCode.F12, KeyCode.C],
        [KeyCode.LeftShift], [KeyCode.RightShift],
        [KeyCode.KeypadEnter, KeyCode.Space, KeyCode.Z, KeyCode.Return],
    ];

    /// <summary>Developers may need the soft keys' own for their tools.</summary>
    static KeyCode[][] KeyGroups => Tools?.KeyGroups ?? VALID_KEYS;

    readonly bool[] onValidKeys_ = new bool[VALID_KEYS.Length];

    /// <summary>The form on which the wheel went sideways: there it goes on so until a key is pressed.</summary>
    FormBase? sidewaysWheelForm_;

    int pressKeyboardCount_;

    /// <summary>Has a key ever been pressed?</summary>
    public bool HasKeyboard() => pressKeyboardCount_ > 0;

    static FormBase? TopForm => FormManagerBase.instance_?.GetTopForm();
    static bool Held(KeyCode key) => Machine.Current.Input.Held(key);

    /// <summary>The number of the key's bit, or −1.</summary>
    static int GetKeyID(KeyCode keyCode) => keyCode switch
    {
        >= KeyCode.Keypad0 and <= KeyCode.Keypad9 => keyCode - KeyCode.Keypad0,
        KeyCode.Backspace => Config.USE_FORMEDITOR ? -1 : KEYID_B_BACK,
        KeyCode.Return or KeyCode.Space or KeyCode.KeypadEnter => KEYID_SELECT,
        KeyCode.Hash or KeyCode.KeypadDivide => KEYID_POUND,
        KeyCode.Asterisk or KeyCode.KeypadMultiply => KEYID_ASTERISK,
        KeyCode.UpArrow => KEYID_UP,
        KeyCode.DownArrow => KEYID_DOWN,
        KeyCode.LeftArrow => KEYID_LEFT,
        KeyCode.RightArrow => KEYID_RIGHT,
        KeyCode.LeftShift or KeyCode.LeftControl => KEYID_SOFT1,
        KeyCode.RightShift or KeyCode.RightControl => KEYID_SOFT2,
        KeyCode.Z or KeyCode.F11 => KEYID_SOFT3,
        KeyCode.C or KeyCode.F12 => KEYID_SOFT4,
        _ => -1,
    };

    /// <summary>Is a finger on the key, even if what it was pressed for is over, as after a panel?</summary>
    public static bool IsKeyDown(int keyId) =>
        Array.Exists(KeyGroups, group => GetKeyID(group[0]) == keyId && Array.Exists(group, Machine.Current.Input.IsDown));

    void PollKeyboard(int notches)
    {
        var keypad = GetFocusKeypad();
        var wheelKey = PollWheel(notches);
        var groups = KeyGroups;
        beginPhysicalInput_ = true;
        for (int i = 0; i < groups.Length; i++)
        {
            bool down = Poll(groups[i], wheelKey);
            if (down == onValidKeys_[i]) continue;
            onValidKeys_[i] = down;
            if (down) OnKeyDown(groups[i][0], keypad);
            else OnKeyUp(groups[i][0], keypad);
        }
        beginPhysicalInput_ = false;
    }

    /// <summary>Does any device hold one of the group? If it is the keyboard, that is in use.</summary>
    bool Poll(KeyCode[] group, KeyCode wheelKey)
    {
        foreach (var key in group)
        {
            if (key == wheelKey || ControllerHolds(key)) return true;
            if (!Held(key)) continue;
            lastInputDeviceWork_ = InputDevices.Keyboard;
            KInput.anyKeyboard = true;
            pressKeyboardCount_++;
            if (!TurnsWheel(key)) return true;
        }
        return false;
    }

    /// <summary>With its control key a shift key presses nothing, and only turns the wheel's direction.</summary>
    static bool TurnsWheel(KeyCode shift) => shift switch
    {
        KeyCode.LeftShift => Held(KeyCode.LeftShift) && Held(KeyCode.LeftControl),
        KeyCode.RightShift => Held(KeyCode.RightShift) && Held(KeyCode.RightControl),
        _ => false,
    };

    /// <summary>The arrow key that the turned wheel presses: up and down where the form asks for them, else sideways.</summary>
    KeyCode PollWheel(int notches)
    {
        if (TopForm != sidewaysWheelForm_ || KInput.anyKey) sidewaysWheelForm_ = null;
        if (notches == 0) return KeyCode.None;

        Keypad.InvalidKeyRepeat = true;
        bool modifier = TurnsWheel(KeyCode.LeftShift) || TurnsWheel(KeyCode.RightShift);
        int orientation = FirstSurface?.GetMouseWheelOrientation() ?? 0;
        if (orientation == WheelUpDown || (orientation == 0 && !modifier && asksForUpDown_ && sidewaysWheelForm_ == null))
            return notches < 0 ? KeyCode.DownArrow : KeyCode.UpArrow;
        if (!modifier) sidewaysWheelForm_ = TopForm;
        return notches < 0 ? KeyCode.RightArrow : KeyCode.LeftArrow;
    }

    /// <summary>Numbers and signs are for the fields of a form that was made with the form editor.</summary>
    static bool IsForFields(KeyCode keyCode) =>
        keyCode is KeyCode.Hash or KeyCode.Asterisk or KeyCode.KeypadDivide or KeyCode.KeypadMultiply
            or (>= KeyCode.Alpha0 and <= KeyCode.Alpha9) or (>= KeyCode.Keypad0 and <= KeyCode.Keypad9)
        && !Config.VAVOZ_EDITOR && TopForm?.IsSubFormEx() == true;

    void OnKeyDown(KeyCode keyCode, Keypad keypad)
    {
        if (IsForFields(keyCode)) return;
        surfaceManager_?.OnKeyDown((int)keyCode, new KeyEvent(KeyEvent.ACTION_DOWN, keyCode));
        int id = GetKeyID(keyCode);
        if (id >= 0 && (disableKeyBits_ & 1 << id) == 0)
        {
            Hold(1 << id, keypad);
            surfaceManager_?.OnKeyDown(id);
        }
        if (keyCode is KeyCode.Backspace or KeyCode.Escape or KeyCode.M && IApplication.instance_?.termination_ != true) GoBackOrToMenu(keyCode);
    }

    void OnKeyUp(KeyCode keyCode, Keypad keypad)
    {
        int id = GetKeyID(keyCode);
        if (id >= 0) LetGo(1 << id, keypad);
    }

    /// <summary>Presses the soft key that means it; a form without one is asked to go back.</summary>
    void GoBackOrToMenu(KeyCode keyCode)
    {
        bool menu = keyCode == KeyCode.M;
        if (!menu) GetFocusKeypad().keyBackWork_ = true;
        int softKey = FindSoftKey(menu ? menuSoftLabels_ : backSoftLabels_, SoftKeys.Length);
        if (softKey != -1) KeyClick(softKey);
        else if (!menu && !CheckInputGuard()) FormManagerBase.instance_?.ProcessBackKey(keyCode == KeyCode.Escape);
    }
}
