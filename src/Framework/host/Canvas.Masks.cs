namespace ruvod.vavoz.ui;

public partial class Canvas
{
    // A key's id is the number of its bit.
    public const int
        KEYID_0 = 0, KEYID_1 = 1, KEYID_2 = 2, KEYID_3 = 3, KEYID_4 = 4, KEYID_5 = 5, KEYID_6 = 6, KEYID_7 = 7, KEYID_8 = 8, KEYID_9 = 9,
        KEYID_ASTERISK = 10, KEYID_POUND = 11, KEYID_GAMEPAD1 = 12, KEYID_GAMEPAD2 = 13,
        KEYID_LEFT = 16, KEYID_UP = 17, KEYID_RIGHT = 18, KEYID_DOWN = 19, KEYID_SELECT = 20,
        KEYID_SOFT1 = 21, KEYID_SOFT2 = 22, KEYID_SOFT3 = 23, KEYID_SOFT4 = 24,
        KEYID_USER1 = 25, KEYID_USER2 = 26, KEYID_USER3 = 27, KEYID_USER4 = 28, KEYID_USER5 = 29, KEYID_USER6 = 30,
        KEYID_B_BACK = 31;

    public const int
        KEY_0 = 1 << KEYID_0, KEY_1 = 1 << KEYID_1, KEY_2 = 1 << KEYID_2, KEY_3 = 1 << KEYID_3, KEY_4 = 1 << KEYID_4,
        KEY_5 = 1 << KEYID_5, KEY_6 = 1 << KEYID_6, KEY_7 = 1 << KEYID_7, KEY_8 = 1 << KEYID_8, KEY_9 = 1 << KEYID_9,
        KEY_ASTERISK = 1 << KEYID_ASTERISK, KEY_POUND = 1 << KEYID_POUND,
        KEY_GAMEPAD1 = 1 << KEYID_GAMEPAD1, KEY_GAMEPAD2 = 1 << KEYID_GAMEPAD2, KEY_GAMEPAD = KEY_GAMEPAD1 | KEY_GAMEPAD2,
        KEY_LEFT = 1 << KEYID_LEFT, KEY_UP = 1 << KEYID_UP, KEY_RIGHT = 1 << KEYID_RIGHT, KEY_DOWN = 1 << KEYID_DOWN,
        KEY_SELECT = 1 << KEYID_SELECT,
        KEY_SOFT1 = 1 << KEYID_SOFT1, KEY_SOFT2 = 1 << KEYID_SOFT2, KEY_SOFT3 = 1 << KEYID_SOFT3, KEY_SOFT4 = 1 << KEYID_SOFT4,
        KEY_USER1 = 1 << KEYID_USER1, KEY_USER2 = 1 << KEYID_USER2, KEY_USER3 = 1 << KEYID_USER3,
        KEY_USER4 = 1 << KEYID_USER4, KEY_USER5 = 1 << KEYID_USER5, KEY_USER6 = 1 << KEYID_USER6,
        KEY_B_BACK = 1 << KEYID_B_BACK;

    /// <summary>Not bits to be held: the pulse tests answer it from the keypad's back flag.</summary>
    public const int KEY_BACK = 0x8001;

    // Buttons and sticks of a controller: one of the two controller bits, and a low bit that tells them apart.
    public const int
        KEY_A = KEY_GAMEPAD1 | 0x1, KEY_B = KEY_GAMEPAD1 | 0x2, KEY_X = KEY_GAMEPAD1 | 0x4, KEY_Y = KEY_GAMEPAD1 | 0x8,
        KEY_L = KEY_GAMEPAD1 | 0x10, KEY_R = KEY_GAMEPAD1 | 0x20, KEY_ZL = KEY_GAMEPAD1 | 0x40, KEY_ZR = KEY_GAMEPAD1 | 0x80,
        KEY_PLUS = KEY_GAMEPAD1 | 0x100, KEY_MINUS = KEY_GAMEPAD1 | 0x200,
        KEY_LSTICK_LEFT = KEY_GAMEPAD2 | 0x1, KEY_LSTICK_RIGHT = KEY_GAMEPAD2 | 0x2,
        KEY_LSTICK_UP = KEY_GAMEPAD2 | 0x4, KEY_LSTICK_DOWN = KEY_GAMEPAD2 | 0x8,
        KEY_RSTICK_LEFT = KEY_GAMEPAD2 | 0x10, KEY_RSTICK_RIGHT = KEY_GAMEPAD2 | 0x20,
        KEY_RSTICK_UP = KEY_GAMEPAD2 | 0x40, KEY_RSTICK_DOWN = KEY_GAMEPAD2 | 0x80;

    public const int
        JOYSTICK_INDEX_A = 0, JOYSTICK_INDEX_B = 1, JOYSTICK_INDEX_X = 2, JOYSTICK_INDEX_Y = 3, JOYSTICK_INDEX_StickL = 4, JOYSTICK_INDEX_StickR = 5,
        JOYSTICK_INDEX_L = 6, JOYSTICK_INDEX_R = 7, JOYSTICK_INDEX_ZL = 8, JOYSTICK_INDEX_ZR = 9,
        JOYSTICK_INDEX_Plus = 10, JOYSTICK_INDEX_Minus = 11,
        JOYSTICK_INDEX_Left = 12, JOYSTICK_INDEX_Up = 13, JOYSTICK_INDEX_Right = 14, JOYSTICK_INDEX_Down = 15,
        JOYSTICK_INDEX_StickLLeft = 16, JOYSTICK_INDEX_StickLUp = 17, JOYSTICK_INDEX_StickLRight = 18, JOYSTICK_INDEX_StickLDown = 19,
        JOYSTICK_INDEX_StickRLeft = 20, JOYSTICK_INDEX_StickRUp = 21, JOYSTICK_INDEX_StickRRight = 22, JOYSTICK_INDEX_StickRDown = 23,
        JOYSTICK_INDEX_MAX = 24;

    // Only their pictures are known: parts of a controller as a whole, and where they can be moved.
    public const int
        JOYSTICK_INDEX_LeftSL = 24, JOYSTICK_INDEX_LeftSR = 25, JOYSTICK_INDEX_RightSL = 26, JOYSTICK_INDEX_RightSR = 27,
        JOYSTICK_INDEX_Dpad = 28, JOYSTICK_INDEX_Lanalog = 29, JOYSTICK_INDEX_Ranalog = 30, JOYSTICK_INDEX_Home = 31,
        JOYSTICK_INDEX_DpadN = 32, JOYSTICK_INDEX_DpadALL = 33, JOYSTICK_INDEX_DpadUD = 34, JOYSTICK_INDEX_DpadLR = 35,
        JOYSTICK_INDEX_LanalogN = 36, JOYSTICK_INDEX_LanalogALL = 37, JOYSTICK_INDEX_LanalogUD = 38, JOYSTICK_INDEX_LanalogLR = 39,
        JOYSTICK_INDEX_RanalogN = 40, JOYSTICK_INDEX_RanalogALL = 41, JOYSTICK_INDEX_RanalogUD = 42, JOYSTICK_INDEX_RanalogLR = 43;

    /// <summary>What input systems call each button, by its index: the control's name and, where it has several, the direction.</summary>
    public static readonly string[][] JOYSTICK_INPUTSYSTEM_CODE =
    [
        ["aButton"], ["bButton"], ["xButton"], ["yButton"], ["leftStickButton"], ["rightStickButton"],
        ["leftShoulder"], ["rightShoulder"], ["leftTrigger"], ["rightTrigger"], ["startButton"], ["selectButton"],
        ["dpad", "left"], ["dpad", "up"], ["dpad", "right"], ["dpad", "down"],
        ["leftStick", "left"], ["leftStick", "up"], ["leftStick", "right"], ["leftStick", "down"],
        ["rightStick", "left"], ["rightStick", "up"], ["rightStick", "right"], ["rightStick", "down"],
    ];

    /// <summary>Key mask and controller button.</summary>
    static readonly (int Mask, int Button)[] KEY_TO_JOYSTICK =
    [
        (KEY_A, JOYSTICK_INDEX_A), (KEY_B, JOYSTICK_INDEX_B), (KEY_X, JOYSTICK_INDEX_X), (KEY_Y, JOYSTICK_INDEX_Y),
        (KEY_L, JOYSTICK_INDEX_L), (KEY_R, JOYSTICK_INDEX_R), (KEY_ZL, JOYSTICK_INDEX_ZL), (KEY_ZR, JOYSTICK_INDEX_ZR),
        (KEY_PLUS, JOYSTICK_INDEX_Plus), (KEY_MINUS, JOYSTICK_INDEX_Minus),
        (KEY_LEFT, JOYSTICK_INDEX_Left), (KEY_UP, JOYSTICK_INDEX_Up), (KEY_RIGHT, JOYSTICK_INDEX_Right), (KEY_DOWN, JOYSTICK_INDEX_Down),
        (KEY_LSTICK_LEFT, JOYSTICK_INDEX_StickLLeft), (KEY_LSTICK_UP, JOYSTICK_INDEX_StickLUp),
        (KEY_LSTICK_RIGHT, JOYSTICK_INDEX_StickLRight), (KEY_LSTICK_DOWN, JOYSTICK_INDEX_StickLDown),
        (KEY_RSTICK_LEFT, JOYSTICK_INDEX_StickRLeft), (KEY_RSTICK_UP, JOYSTICK_INDEX_StickRUp),
        (KEY_RSTICK_RIGHT, JOYSTICK_INDEX_StickRRight), (KEY_RSTICK_DOWN, JOYSTICK_INDEX_StickRDown),
    ];

    /// <summary>The controller button behind a combined mask, or −1.</summary>
    public static int GetJoystickIndex(int key)
    {
        if ((key & KEY_GAMEPAD) == 0) return -1;
        foreach (var (mask, button) in KEY_TO_JOYSTICK)
            if ((key & mask) == mask) return button;
        return -1;
    }
}
