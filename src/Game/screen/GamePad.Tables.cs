namespace surface;

// Keys, where they can be touched, and the pieces that they are painted with.
public partial class GamePad
{
    /// <summary>A whole keypad below the view, a band with the soft keys, or soft keys in the corners of a view that fills the window.</summary>
    public const int MODE_FULL = 0, MODE_PLAIN = 1, MODE_OVERLAP = 2;

    /// <summary>Heights of the bands in units.</summary>
    public const int SIZE_FULL = 160, SIZE_PLAIN = 90, SIZE_PLAIN_MIN = 40;

    public const int SOFT_W = 82;

    public const int
        ID_SOFT1 = 0, ID_SOFT2 = 1, ID_SOFT3 = 2, ID_SOFT4 = 3, ID_SOFTM = 4, ID_WEB = 5, ID_UP = 6, ID_DOWN = 7, ID_LEFT = 8, ID_RIGHT = 9,
        ID_SELECT = 10, ID_PAD_ON = 21, ID_PAD_OFF = 22;

    public const int
        TEX_BG_SHOW = 0, TEX_BG_HIDE1 = 1, TEX_BG_HIDE2_TOP = 2, TEX_BG_HIDE2_BOTTOM = 3, TEX_BUTTON = 4, TEX_BUTTON_L = 5, TEX_BUTTON_H = 6,
        TEX_SBUTTON = 7, TEX_SBUTTON_L = 8, TEX_SBUTTON_H = 9, TEX_UP_L = 10, TEX_DOWN_L = 11, TEX_LEFT_L = 12, TEX_RIGHT_L = 13,
        TEX_SELECT_L = 14, TEX_RUVOD1 = 15, TEX_RUVOD2 = 16, TEX_COPYLIGHT = 17, TEX_COPYLIGHT_EN = 18, TEX_PAD_ON = 19, TEX_PAD_OFF = 20,
        TEX_SOFT1_FRAME = 21, TEX_SOFT2_FRAME = 22, TEX_AM = 23, TEX_PM = 24, TEX_0 = 25, TEX_COLON = 35, TEX_BATTERY0 = 36,
        TEX_BATTERY_CHARGE = 50;
}
