namespace ruvod.vavoz.ui;

/// <summary>A key of the keyboard went down or up.</summary>
public class KeyEvent(int action, KeyCode keyCode)
{
    public const int ACTION_DOWN = 0, ACTION_UP = 1;
    public const int KEYCODE_HOME = (int)KeyCode.Home, KEYCODE_BACK = (int)KeyCode.Escape, KEYCODE_FOCUS = 311;

    public int action_ = action;
    public KeyCode keyCode_ = keyCode;

    public int GetAction() => action_;
    public int GetKeyCode() => (int)keyCode_;
    public int GetRepeatCount() => 0;
}
