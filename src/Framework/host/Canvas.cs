namespace ruvod.vavoz.ui;

/// <summary>The one place through which everything is shown and every input comes.</summary>
public partial class Canvas
{
    public enum InputDevices { Unknown, Touch, Keyboard, Mouse, Joystick }

    public static Canvas? instance_;
    public static int lastOpenBrowserFrame_ = -1;
    public SurfaceManagerBase? surfaceManager_;
    public InputDevices lastInputDevice_;
    public bool touchCancel_;

    public static Canvas GetInstance() => instance_ ??= new();
    public static Canvas? GetInstance(bool make) => make ? GetInstance() : instance_;

    /// <summary>Where the screen is recorded in this frame.</summary>
    public DrawList? Screen { get; set; }
    public Graphics? BeginPaint() => throw new NotImplementedException();
    public Graphics? BeginPaint(Graphics? g) => throw new NotImplementedException();
    public void EndPaint() => throw new NotImplementedException();
    public void EndPaint(Graphics g) => throw new NotImplementedException();
    public Graphics? GetGraphicsInstance() => throw new NotImplementedException();
    public void SetSurfaceManager(SurfaceManagerBase manager) => surfaceManager_ = manager;
    public SurfaceManagerBase? GetSurfaceManager() => surfaceManager_;
    public void SetBackground(int color) => throw new NotImplementedException();
    public void SetBackColor(int color) => throw new NotImplementedException();
    public int GetBackColor() => throw new NotImplementedException();

    public void OnInputUpdate() => throw new NotImplementedException();
    public void DecideKeyState() => throw new NotImplementedException();
    public void ClearKeyBuffer() => throw new NotImplementedException();
    public Keypad CurrentKeypad { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Keypad GetFocusKeypad() => throw new NotImplementedException();
    public int GetKeyState() => throw new NotImplementedException();
    public int GetKeypadState() => throw new NotImplementedException();
    public bool CheckKeyState(int key) => throw new NotImplementedException();
    public bool CheckKeyState(Keys key) => CheckKeyState((int)key);
    public bool CheckKeyPulse(int key) => throw new NotImplementedException();
    public bool CheckKeyPulse(Keys key) => CheckKeyPulse((int)key);
    public bool GetKeyPulse(int key) => throw new NotImplementedException();
    public bool GetKeyPulse(Keys key) => GetKeyPulse((int)key);
    public bool CheckKeyRepeat(int key) => throw new NotImplementedException();
    public bool CheckKeyRepeat(Keys key) => CheckKeyRepeat((int)key);
    public bool CheckKeyRepeat(int key, int interval) => throw new NotImplementedException();
    public bool CheckKeyDouble(int key) => throw new NotImplementedException();
    public void KeyDown(int key, bool pulse) => throw new NotImplementedException();
    public void KeyUp(int key) => throw new NotImplementedException();
    public void KeyClick(int key) => throw new NotImplementedException();
    public void SetInputGuard(long ms) => throw new NotImplementedException();
    public void SetInputGuardKey() => throw new NotImplementedException();

    public void SetSoftLabel(string? sk1, string? sk2, string? sk3, string? sk4) => throw new NotImplementedException();
    public void SetSoftLabel(int type, string? label) => throw new NotImplementedException();
    public void UpdateSoftLabel() => throw new NotImplementedException();
    public string? GetSoftLabel(int id) => throw new NotImplementedException();
    public static bool OpenBrowser(string url) => throw new NotImplementedException();
    public void Fullscreen(bool enable) => throw new NotImplementedException();
    public bool IsFullscreen() => throw new NotImplementedException();
    public int GetWidth() => throw new NotImplementedException();
    public int GetHeight() => throw new NotImplementedException();
    public int GetWidth2() => throw new NotImplementedException();
    public int GetHeight2() => throw new NotImplementedException();
    public void AddTouchEffect(float x, float y) => throw new NotImplementedException();
    public void DrawTouchEffect(Graphics g) => throw new NotImplementedException();
}
