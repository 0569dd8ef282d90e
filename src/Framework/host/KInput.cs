namespace ruvod.vavoz.ui;

/// <summary>The frame's input in a few words: is any key held, how far was the wheel turned, which device is in use.</summary>
public static class KInput
{
    public static float wheel_;
    public static bool mouseWheelMove_;
    public static bool anyKey { get; set; }
    public static bool anyJoystick { get; set; }
    public static bool anyKeyboard { get; set; }

    public static void Update() => throw new NotImplementedException();
    public static bool IsMouseWheelMove() => mouseWheelMove_;
}
