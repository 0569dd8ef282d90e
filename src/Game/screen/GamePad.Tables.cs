namespace surface;

// Keys, where they can be touched, and the pieces that they are painted with.
public partial class GamePad
{
    /// <summary>A whole keypad below the view, a band with the soft keys, or soft keys in the corners of a view that fills the window.</summary>
    public const int MODE_FULL = 0, MODE_PLAIN = 1, MODE_OVERLAP = 2;

    /// <summary>Heights of the bands in units.</summary>
    public const int SIZE_FULL = 160, SIZE_PLAIN = 90, SIZE_PLAIN_MIN = 40;

    /// <summary>What a soft key takes of a view that it lies on.</summary>
    public const int SOFT_W = 82;

    public const int
        ID_SOFT1 = 0, ID_SOFT2 = 1, ID_SOFT3 = 2, ID_SOFT4 = 3, ID_SOFTM = 4, ID_WEB = 5, ID_UP = 6, ID_DOWN = 7, ID_LEFT = 8, ID_RIGHT = 9,
        ID_SELECT = 10, ID_PAD_ON = 21, ID_PAD_OFF = 22;

    const int
        TEX_BG_SHOW = 0, TEX_BG_HIDE2_BOTTOM = 1, TEX_BUTTON = 2, TEX_BUTTON_L = 3, TEX_BUTTON_H = 4, TEX_SBUTTON = 5, TEX_SBUTTON_L = 6,
        TEX_UP_L = 7, TEX_DOWN_L = 8, TEX_LEFT_L = 9, TEX_RIGHT_L = 10, TEX_SELECT_L = 11, TEX_RUVOD1 = 12, TEX_RUVOD2 = 13,
        TEX_COPYLIGHT = 14, TEX_COPYLIGHT_EN = 15, TEX_PAD_ON = 16, TEX_PAD_OFF = 17, TEX_SOFT1_FRAME = 18, TEX_SOFT2_FRAME = 19,
        TEX_0 = 20, TEX_COLON = 30, TEX_BATTERY0 = 31, TEX_BATTERY13 = 44, TEX_BATTERY_CHARGE = 45;

    const int KeypadImage = 0, BandImage = 1, BatteryImage = 2;

    static readonly PieceSheet pieces_ = new(["keypad01.png", "keypad02.png", "battery.png"], [512, 512, 128],
    [
        new(KeypadImage, 0, 0, 0, 0, 320, 160),
        new(BandImage, 0, 0, 0, 118, 320, 90),
        new(KeypadImage, 0, 0, 1, 161, 73, 37),
        new(KeypadImage, -5, -7, 75, 161, 81, 47),
        new(KeypadImage, -1, 1, 237, 161, 73, 34),
        new(KeypadImage, 0, 0, 0, 198, 75, 20),
        new(KeypadImage, -5, -2, 320, 230, 82, 22),
        new(KeypadImage, 0, 0, 322, 1, 109, 57),
        new(KeypadImage, 0, 0, 322, 59, 109, 57),
        new(KeypadImage, 0, 0, 322, 117, 56, 109),
        new(KeypadImage, 0, 0, 379, 117, 56, 109),
        new(KeypadImage, 0, 0, 157, 161, 78, 78),
        new(KeypadImage, 0, 0, 432, 13, 21, 19),
        new(KeypadImage, 0, 0, 454, 13, 20, 19),
        new(KeypadImage, 0, 0, 432, 0, 52, 12),
        new(KeypadImage, 0, 0, 432, 53, 52, 12),
        new(KeypadImage, 18, 0, 432, 65, 22, 12),
        new(KeypadImage, 18, 0, 453, 65, 22, 12),
        new(BandImage, -1, 0, 320, 0, 85, 46),
        new(BandImage, 1, 0, 320, 46, 85, 46),
        .. Enumerable.Range(0, 10).Select(digit => new Piece(BatteryImage, 0, 0, 2 + 10 * digit, 1, 8, 10)),
        new(BatteryImage, 0, 0, 102, 1, 3, 10),
        .. Enumerable.Range(0, 15).Select(level => new Piece(BatteryImage, 0, 0, 21 * (level % 5), 15 + 12 * (level / 5), 21, 11)),
    ]);

    /// <summary>
    /// How far a key can be touched beyond its lit look, and its looks: at rest, held, and without function. The keypad's
    /// picture shows its own keys at rest.
    /// </summary>
    readonly record struct Key(int Left, int Right, int Top, int Bottom, int Face, int Lit, int Idle = NoPiece);

    const int NoPiece = -1;

    static Key GetKey(int id) => id switch
    {
        ID_SOFT1 or ID_SOFT3 or ID_WEB => new(10, -7, 10, 10, TEX_BUTTON, TEX_BUTTON_L, TEX_BUTTON_H),
        ID_SOFT2 or ID_SOFT4 => new(-6, 10, 10, 10, TEX_BUTTON, TEX_BUTTON_L, TEX_BUTTON_H),
        ID_SOFTM => new(10, 10, 10, 10, TEX_BUTTON, TEX_BUTTON_L, TEX_BUTTON_H),
        ID_UP => new(25, 29, 0, -9, NoPiece, TEX_UP_L),
        ID_DOWN => new(27, 27, -5, 20, NoPiece, TEX_DOWN_L),
        ID_LEFT => new(30, -8, 27, 27, NoPiece, TEX_LEFT_L),
        ID_RIGHT => new(-7, 30, 25, 26, NoPiece, TEX_RIGHT_L),
        ID_SELECT => new(-16, -15, -16, -15, NoPiece, TEX_SELECT_L),
        _ => new(10, 10, 10, 10, TEX_SBUTTON, TEX_SBUTTON_L),
    };
}
