namespace ruvod.vavoz.ui;

// Keys as forms ask for them. Once an update they are fixed; keyboard, pointer and touch areas all end up as key bits.
public partial class Canvas
{
    public enum InputDevices { Unknown, Touch, Keyboard, Mouse, Joystick }

    const long LongestGuard = 10_000;
    const int FloatPriority = 1000;

    readonly Action latch_;
    readonly Keypad keypad_ = new();
    Keypad? currentKeypad_;

    /// <summary>Which keypad got a key that is still down. It gets the release too, whatever is in front by then.</summary>
    readonly List<(int Key, Keypad Keypad)> pressed_ = [];

    int keyRepeatInterval_ = 10, keyDoubleInterval_ = 4;
    int disableKeyBits_;
    bool beginPhysicalInput_;
    long inputGuard_;
    bool inputGuardAnyKey_;

    /// <summary>Whether a form asked for up or down since the last latch: then the wheel scrolls that way.</summary>
    bool asksForUpDown_;

    /// <summary>What the player used last, as of the last latch, and since.</summary>
    public InputDevices lastInputDevice_;
    InputDevices lastInputDeviceWork_;

    /// <summary>The texts that are remembered have the words for a controller.</summary>
    bool textsShowButtons_;

    /// <summary>The keypad that queries read; a modal component puts its own here while it updates.</summary>
    public Keypad CurrentKeypad
    {
        get => currentKeypad_ ?? keypad_;
        set => currentKeypad_ = value;
    }

    public void SetKeyRepeatInterval(int frames) => keyRepeatInterval_ = frames;
    public int GetKeyRepeatInterval() => keyRepeatInterval_;
    public void SetKeyDoubleInterval(int frames) => keyDoubleInterval_ = frames;
    public int GetKeyDoubleInterval() => keyDoubleInterval_;

    /// <summary>Keys of the keyboard that press no bit.</summary>
    public void SetDisableKeyBits(int keyBits) => disableKeyBits_ = keyBits;

    // What is pressed between them counts as the keyboard's.
    public void BeginPhysicalInput() => beginPhysicalInput_ = true;
    public void EndPhysicalInput() => beginPhysicalInput_ = false;

    public InputDevices GetCurrentInputDevice() => lastInputDevice_;
    public void SetCurrentInputDevice(InputDevices device) => lastInputDeviceWork_ = device;
    public bool IsPointingDevice() => lastInputDevice_ is InputDevices.Touch or InputDevices.Mouse || IsScreenCursor();

    /// <summary>In a run that is recorded or repeated the mouse stands for a finger.</summary>
    bool IsReplayInput => ActionReplay.Current != null && (Held(KeyCode.MouseLeft) || Held(KeyCode.MouseRight));
    public bool IsFingerTouch() => IsReplayInput || ActionReplay.Mode != ActionReplay.Modes.Play && !Machine.Current.Input.Fingers.IsEmpty;
    public int GetFingersNum() => Machine.Current.Input.Fingers.Length;
    public bool IsAnyInput() => ActionReplay.Mode != ActionReplay.Modes.Play && KInput.anyKey || IsFingerTouch();

    /// <summary>Fixes the keys for one update. Any thread.</summary>
    public void DecideKeyState()
    {
        lastInputDevice_ = lastInputDeviceWork_;
        Machine.Current.Ui.Run(latch_, wait: true);
        asksForUpDown_ = false;
    }

    void Latch()
    {
        Keypad.InvalidKeyRepeat = false;
        if (textsShowButtons_ != Joystick.IsShown())
        {
            textsShowButtons_ = !textsShowButtons_;
            TextLayout.ClearCache();
        }
        var input = Machine.Current.Input;
        if (input.Fingers.IsEmpty && !input.Held(KeyCode.MouseLeft)) invalidTouch_ = false;
        if (Config.VAVOZ_EDITOR && input.WentUp(KeyCode.F6)) ChangeJoystickButtonType();
        PollController();
        PollKeyboard(GetMouseWheelMode() == WheelZooms ? 0 : KInput.Notches);
        if (!mousePolled_) PollMouse();
        mousePolled_ = false;
        CurrentKeypad.DecideKeyState();
        if (KInput.anyKeyboard || KInput.anyJoystick || !input.Fingers.IsEmpty) IApplication.instance_?.SetMouseCursor(Point.Null);
    }

    /// <summary>Forgets all keys and ends all touches; what is touched now counts again after it was let go. Any thread.</summary>
    public void ClearKeyBuffer() => Machine.Current.Ui.Run(() =>
    {
        CurrentKeypad.ClearKeyBuffer();
        ForgetButtons();
        foreach (var surface in Surfaces)
        {
            surface.ClearTouchEvent();
            surface.touch_ = false;
        }
        invalidTouch_ = true;
        CancelFingers();
    }, wait: true);

    /// <summary>The keypad of the modal component in front, or the canvas's own.</summary>
    public Keypad GetFocusKeypad()
    {
        var result = keypad_;
        int best = int.MinValue;
        var manager = FormManagerBase.instance_;
        for (int i = 0; i < (manager?.GetFormsNum() ?? 0); i++)
        {
            var form = manager!.GetForm(i);
            foreach (var component in form.Components)
            {
                bool floats = component.DisplayMode == UIComponent.DisplayModes.Float;
                if (!component.Visible || !component.Enable || component.Keypad == null || (!floats && form != manager.GetTopForm())) continue;
                int priority = component.Layer + (floats ? FloatPriority : 0);
                if (priority < best) continue;
                (result, best) = (component.Keypad, priority);
            }
        }
        return result;
    }

    // Queries. While an input guard holds, the answer is no.

    public int GetKeyState() => CurrentKeypad.GetKeyState();
    public int GetKeypadState() => CurrentKeypad.GetKeypadState();
    public bool CheckPhysicalKey() => CurrentKeypad.physicalInput_;

    public bool CheckKeyState(int key) =>
        Ask(key, StandIn(key), 0, static (keypad, bits, _) => keypad.CheckKeyState(bits))
        || (key == KEY_SELECT && keyStateSelectToAButton_ && CheckKeyState(KEY_A));

    public bool CheckKeyPulse(int key)
    {
        NoteQuery(key);
        return Ask(key, StandIn(key), 0, static (keypad, bits, _) => keypad.CheckKeyPulse(bits));
    }

    public bool CheckKeyRepeat(int key) => CheckKeyRepeat(key, keyRepeatInterval_);

    public bool CheckKeyRepeat(int key, int interval)
    {
        NoteQuery(key);
        return Ask(key, StandIn(key), interval, static (keypad, bits, interval) => keypad.CheckKeyRepeat(bits, interval));
    }

    public bool GetKeyPulse(int key)
    {
        NoteQuery(key);
        return Ask(key, 0, 0, static (keypad, bits, _) => keypad.GetKeyPulse(bits));
    }

    public bool CheckKeyDouble(int key) => CheckKeyDouble(key, keyDoubleInterval_);

    public bool CheckKeyDouble(int key, int interval)
    {
        NoteQuery(key);
        return Ask(key, 0, interval, static (keypad, bits, interval) => keypad.CheckKeyDouble(bits, interval));
    }

    void NoteQuery(int key) => asksForUpDown_ |= key is KEY_UP or KEY_DOWN;

    /// <summary>The soft key that does the work of a controller's trigger; no key for all others.</summary>
    static int StandIn(int key) => key switch
    {
        KEY_ZL => KEY_SOFT3,
        KEY_ZR => KEY_SOFT4,
        _ => 0,
    };

    /// <summary>A mask of the controller asks the controller's keypad for its button, and the keys for what stands in for it.</summary>
    bool Ask(int key, int standIn, int interval, Func<Keypad, int, int, bool> test)
    {
        if (CheckInputGuard()) return false;
        if ((key & KEY_GAMEPAD) == 0) return test(CurrentKeypad, key, interval);
        bool answer = standIn != 0 && test(CurrentKeypad, standIn, interval);
        int button = GetJoystickIndex(key);
        return (button >= 0 && ControllerAnswers && test(joystickKeypad_, 1 << button, interval)) || answer;    // both, so that both are used up
    }

    public bool CheckKeyState(Keys key) => CheckKeyState((int)key);
    public bool CheckKeyPulse(Keys key) => CheckKeyPulse((int)key);
    public bool CheckKeyRepeat(Keys key) => CheckKeyRepeat((int)key);
    public bool CheckKeyRepeat(Keys key, int interval) => CheckKeyRepeat((int)key, interval);
    public bool GetKeyPulse(Keys key) => GetKeyPulse((int)key);
    public bool CheckKeyDouble(Keys key) => CheckKeyDouble((int)key);
    public bool CheckKeyDouble(Keys key, int interval) => CheckKeyDouble((int)key, interval);

    // Guards: after a change of screens the player's last press shall not hit the new one.

    public void SetInputGuard(long ms) => inputGuard_ = JSystem.CurrentTimeMillis() + ms;

    /// <summary>Until no key is held.</summary>
    public void SetInputGuardKey() => inputGuardAnyKey_ = true;

    public bool CheckInputGuard()
    {
        inputGuardAnyKey_ &= KInput.anyKey;
        if (inputGuardAnyKey_) return true;
        if (inputGuard_ == 0) return false;
        long rest = inputGuard_ - JSystem.CurrentTimeMillis();
        if (rest is > 0 and <= LongestGuard) return true;    // longer only after the clock was set back
        inputGuard_ = 0;
        return false;
    }

    // Keys that are pressed by touch areas and by the program itself.

    /// <param name="pulse">False holds the key without a press that anybody would notice.</param>
    public void KeyDown(int key, bool pulse)
    {
        if (key == (int)Keys.None) return;
        var keypad = GetFocusKeypad();
        keypad.keyEventState_ |= key;
        if (pulse) keypad.keyPulseInvalid_ &= ~key;
        else keypad.keyPulseInvalid_ |= key;
        Hold(key, keypad);
        surfaceManager_?.OnKeyDown(key);
    }

    public void KeyUp(int key)
    {
        if (key == (int)Keys.None) return;
        var keypad = GetFocusKeypad();
        LetGo(key, keypad);
        keypad.physicalInputWork_ = beginPhysicalInput_;
    }

    /// <summary>Pressed for one update.</summary>
    public void KeyClick(int key)
    {
        if (key == (int)Keys.None) return;
        var keypad = GetFocusKeypad();
        keypad.keyEventState_ |= key;
        keypad.physicalInputWork_ = beginPhysicalInput_;
        surfaceManager_?.OnKeyDown(key);
    }

    /// <summary>Pressed in the update that runs now.</summary>
    public void KeyClickImmediate(int key)
    {
        if (key == (int)Keys.None) return;
        var keypad = GetFocusKeypad();
        keypad.keyPulse_ |= key;
        keypad.physicalInput_ = beginPhysicalInput_;
        surfaceManager_?.OnKeyDown(key);
    }

    public void KeyDown(Keys key, bool pulse) => KeyDown((int)key, pulse);
    public void KeyUp(Keys key) => KeyUp((int)key);
    public void KeyClick(Keys key) => KeyClick((int)key);
    public void KeyClickImmediate(Keys key) => KeyClickImmediate((int)key);

    void Hold(int key, Keypad keypad)
    {
        keypad.keyStateWork_ |= key;
        keypad.physicalInputWork_ = beginPhysicalInput_;
        if (!pressed_.Contains((key, keypad))) pressed_.Add((key, keypad));
    }

    void LetGo(int key, Keypad keypad)
    {
        keypad.keyStateWork_ &= ~key;
        for (int i = pressed_.Count - 1; i >= 0; i--)
        {
            if (pressed_[i].Key != key) continue;
            pressed_[i].Keypad.keyStateWork_ &= ~key;
            pressed_.RemoveAt(i);
        }
    }
}
