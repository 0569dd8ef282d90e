namespace ruvod.vavoz.ui;

/// <summary>Buttons of a game controller. None is read yet.</summary>
public static class Joystick
{
    public enum Buttons { None = -1, A = 0, B = 1, X = 2, Y = 3, L = 6, R = 7, ZL = 8, ZR = 9 }

    /// <summary>Does a button whose picture appears lose its usual work for a moment?</summary>
    public static bool AutoDisplayAssign { get; set; }

    public static bool CheckKeyPulse(Buttons button) => false;
}
