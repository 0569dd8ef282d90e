namespace ruvod.vavoz.ui;

/// <summary>Buttons of a game controller by name: asked whether they are pressed, and shown beside what they do.</summary>
public static partial class Joystick
{
    public enum Buttons { None = -1, A = 0, B = 1, X = 2, Y = 3, L = 6, R = 7, ZL = 8, ZR = 9 }

    /// <summary>A picture's size in percent when nothing else is enlarged.</summary>
    const int PictureSize = 34;

    static Canvas Canvas => Canvas.GetInstance();

    /// <summary>Does a button whose picture appears lose its usual work for a moment? For screens that give it work of its own.</summary>
    public static bool AutoDisplayAssign { get; set; }

    /// <summary>Pictures of buttons come with the controller's first button and go with the next touch of anything else.</summary>
    public static bool IsShown()
    {
        var device = Canvas.GetInstance(false)?.lastInputDevice_ ?? Canvas.InputDevices.Unknown;    // loaders ask, too
        return device == Canvas.InputDevices.Joystick || Language.IsJoystickEmulation()
            || (Config.IsConsole() && (Config.VAVOZ_EDITOR || device == Canvas.InputDevices.Unknown));
    }

    /// <param name="scaleRatio">Of the surface, in percent.</param>
    public static void ShowButton(Graphics g, Buttons button, float x, float y, int scaleRatio)
    {
        if (button == Buttons.None || !IsShown()) return;
        float scale = PictureSize * scaleRatio / 100 / 100f;
        g.PushMatrix(Matrix.ScaleTemporary(scale, scale, 0, 0));
        Dovezudu.DrawButtons(g, (int)x, (int)y, (int)button, 0, true);
        g.PopMatrix();
    }

    /// <summary>Over everything, by the canvas.</summary>
    /// <param name="registerID">Tells hints of the same button apart.</param>
    public static void ShowFadeButton(Graphics g, Buttons button, float x, float y, int registerID, int scaleRatio)
    {
        if (button == Buttons.None || !IsShown()) return;
        float scale = g.GetScale();
        Canvas.SetSteamOffsetEnable(false);
        Canvas.SetJoystickButtonDraw((int)button, (int)(scale * (g.GetOriginX() + x) / 100), (int)(scale * (g.GetOriginY() + y) / 100), registerID, scaleRatio);
        Canvas.SetSteamOffsetEnable(true);
    }

    static Keys GetKey(Buttons button) => button switch
    {
        Buttons.A => Keys.A,
        Buttons.B => Keys.B,
        Buttons.X => Keys.X,
        Buttons.Y => Keys.Y,
        Buttons.L => Keys.L,
        Buttons.R => Keys.R,
        Buttons.ZL => Keys.ZL,
        Buttons.ZR => Keys.ZR,
        _ => throw new ArgumentOutOfRangeException(nameof(button), button, null),
    };

    public static bool CheckKeyPulse(Buttons button) => button != Buttons.None && Canvas.CheckKeyPulse(GetKey(button));
    public static bool CheckKeyState(Buttons button) => button != Buttons.None && Canvas.CheckKeyState(GetKey(button));
    public static bool CheckKeyRepeat(Buttons button) => button != Buttons.None && Canvas.CheckKeyRepeat(GetKey(button));
}
