namespace ruvod.vavoz.ui;

/// <summary>
/// The keys of one consumer as bits. Presses are collected as they come; <see cref="DecideKeyState"/> fixes them once an
/// update, and everything that asks sees the same state until the next one.
/// </summary>
public class Keypad
{
    public const int KEYBUFFER_SIZE = 60;

    public readonly FormBase? form_;
    public readonly UIComponent? component_;

    readonly int[] keyBuffer_ = new int[KEYBUFFER_SIZE];
    int keyBufIndex_;
    internal int keyStateWork_, keyState_, keyPulse_, keyPulseInvalid_, keyEventState_;
    internal bool keyBack_, keyBackWork_, physicalInputWork_, physicalInput_;

    /// <summary>Keys that are pressed for one latch only, however long they are held.</summary>
    internal int HeldForOneLatch { get; init; } = Canvas.KEY_SOFT1 | Canvas.KEY_SOFT2;

    public Keypad() { }
    public Keypad(FormBase form) => form_ = form;
    public Keypad(UIComponent component) => component_ = component;

    /// <summary>Repeat tests answer whether the key is held: each step of a turned wheel counts.</summary>
    public static bool InvalidKeyRepeat { get; set; }

    public void DecideKeyState()
    {
        int state = keyEventState_ | keyStateWork_;
        keyPulse_ = state & ~keyState_ & ~keyPulseInvalid_;
        keyState_ = state;
        keyBack_ = keyBackWork_;
        physicalInput_ = physicalInputWork_;
        keyBuffer_[keyBufIndex_] = state;
        keyBufIndex_ = (keyBufIndex_ + 1) % KEYBUFFER_SIZE;

        keyStateWork_ &= ~HeldForOneLatch;
        keyEventState_ = keyPulseInvalid_ = 0;
        keyBackWork_ = physicalInputWork_ = false;
    }

    /// <summary>The state that the given number of latches fixed, 1 for the last one.</summary>
    int History(int latchesAgo) => keyBuffer_[(keyBufIndex_ + KEYBUFFER_SIZE - latchesAgo % KEYBUFFER_SIZE) % KEYBUFFER_SIZE];

    public int GetKeyState() => keyState_;
    public int GetKeypadState() => keyStateWork_;
    public bool CheckKeyState(int key) => (keyState_ & key) != 0;

    /// <summary>Was it pressed? Answers only the first who asks.</summary>
    public bool CheckKeyPulse(int key)
    {
        bool pressed = GetKeyPulse(key);
        if (key != Canvas.KEY_BACK) keyPulse_ &= ~key;
        return pressed;
    }

    /// <summary>Was it pressed? The back key answers only the first who asks.</summary>
    public bool GetKeyPulse(int key)
    {
        if (key != Canvas.KEY_BACK) return (keyPulse_ & key) != 0;
        bool back = keyBack_;
        keyBack_ = false;
        return back;
    }

    /// <summary>True when the key goes down, and again and again once it was held alone for the interval.</summary>
    public bool CheckKeyRepeat(int key, int interval)
    {
        if (InvalidKeyRepeat) return CheckKeyState(key);
        if ((History(1) & key) == 0) return false;
        if ((History(2) & key) == 0) return true;
        for (int ago = 3; ago <= interval + 1; ago++)
            if ((History(ago) & key) == 0 || (History(ago) & ~key) != 0) return false;
        return true;
    }

    /// <summary>True when the key goes down for the second time within the interval, with nothing else between.</summary>
    public bool CheckKeyDouble(int key, int interval)
    {
        if ((History(1) & key) == 0 || (History(2) & key) != 0 || interval < 1) return false;
        for (int ago = 3; ago <= interval + 2; ago++)
        {
            if ((History(ago) & ~key) != 0) return false;
            if (History(ago) != 0) return true;
        }
        return false;
    }

    public void ClearKeyBuffer()
    {
        Array.Clear(keyBuffer_);
        keyBufIndex_ = keyEventState_ = keyStateWork_ = keyState_ = keyPulse_ = 0;
    }

    public override string ToString() => $"[{form_?.ToString() ?? component_?.ToString() ?? "default"}] {keyPulse_}";
}
