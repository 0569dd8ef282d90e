namespace Brenquist.Engine;

/// <summary>Keys by the numbers that the framework's tables use. Letters and digits are their ASCII codes.</summary>
public enum KeyCode
{
    None = 0,
    Backspace = 8, Return = 13, Escape = 27, Space = 32, Hash = 35, Asterisk = 42,
    Alpha0 = 48, Alpha1, Alpha2, Alpha3, Alpha4, Alpha5, Alpha6, Alpha7, Alpha8, Alpha9,
    A = 97, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Delete = 127,
    Keypad0 = 256, Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9,
    KeypadPeriod = 266, KeypadDivide, KeypadMultiply, KeypadMinus, KeypadPlus, KeypadEnter,
    UpArrow = 273, DownArrow, RightArrow, LeftArrow,
    Home = 278, End = 279,
    F1 = 282, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    RightShift = 303, LeftShift, RightControl, LeftControl, RightAlt, LeftAlt, RightCommand, LeftCommand,

    // A controller's buttons by their place: A is the lower one, B the right one. After them come the sticks' directions.
    PadA = 360, PadB, PadX, PadY, PadStickL, PadStickR, PadL, PadR, PadZL, PadZR, PadPlus, PadMinus, PadLeft, PadUp, PadRight, PadDown,
    PadStickLLeft, PadStickLUp, PadStickLRight, PadStickLDown, PadStickRLeft, PadStickRUp, PadStickRRight, PadStickRDown,

    MouseLeft = 400, MouseRight = 401,
}
