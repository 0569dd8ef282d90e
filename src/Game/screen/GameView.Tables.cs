namespace surface;

// Kinds of touch areas and of the numbers that they set, keys, and pieces of pictures.
public partial class GameView
{
    public const int
        ID_TITLEMENU = 0, ID_DLGPAGE = 1, ID_DLGCMD = 2, ID_DLGSEL = 3, ID_KEYCLICK = 4, ID_KEYPRESS = 5, ID_KEYDOWN = 6, ID_KEYUP = 7,
        ID_MAINMENU = 8, ID_SUBMENU = 9, ID_LIST = 10, ID_SLIST = 11, ID_VSCROLLBAR = 12, ID_VSCROLLBTN = 13, ID_VSCROLLBAR2 = 14,
        ID_VSCROLLBAR3 = 15, ID_UNMARKER = 16, ID_CAMERA = 17, ID_ARROW = 18, ID_TRACKBAR = 19, ID_PLUS = 20, ID_MINUS = 21, ID_OVER = 22,
        ID_ARROWPRESS = 23, ID_ARROWPRESS_L = 24, ID_ARROWPRESS_R = 25, ID_NOTES = 26, ID_PREV = 27, ID_NEXT = 28, ID_NO = 29, ID_SCROLLBG = 30;

    // A touch value: its kind in the high half, the number that a form stores under the kind in the low one.
    public const int
        VALUE_KEY = 0x10000, VALUE_SELECT = 0x20000, VALUE_SELMENU = 0x30000, VALUE_SCROLL = 0x40000, VALUE_BUILDCATEGORY = 0x50000,
        VALUE_QUALITY = 0x60000, VALUE_GAMESPEED = 0x70000, VALUE_BGM_VOLUME = 0x80000, VALUE_SE_VOLUME = 0x90000, VALUE_CURRENCY = 0xA0000,
        VALUE_ORIENTATION = 0xB0000, VALUE_PAGE = 0xC0000, VALUE_SELECT2 = 0xD0000, VALUE_VALUE1 = 0xE0000;

    public const int
        KEYID_0 = Canvas.KEYID_0, KEYID_1 = Canvas.KEYID_1, KEYID_2 = Canvas.KEYID_2, KEYID_3 = Canvas.KEYID_3, KEYID_4 = Canvas.KEYID_4,
        KEYID_5 = Canvas.KEYID_5, KEYID_6 = Canvas.KEYID_6, KEYID_7 = Canvas.KEYID_7, KEYID_8 = Canvas.KEYID_8, KEYID_9 = Canvas.KEYID_9,
        KEYID_ASTERISK = Canvas.KEYID_ASTERISK, KEYID_POUND = Canvas.KEYID_POUND, KEYID_LEFT = Canvas.KEYID_LEFT, KEYID_UP = Canvas.KEYID_UP,
        KEYID_RIGHT = Canvas.KEYID_RIGHT, KEYID_DOWN = Canvas.KEYID_DOWN, KEYID_SELECT = Canvas.KEYID_SELECT, KEYID_SOFT1 = Canvas.KEYID_SOFT1,
        KEYID_SOFT2 = Canvas.KEYID_SOFT2, KEYID_SOFT3 = Canvas.KEYID_SOFT3, KEYID_SOFT4 = Canvas.KEYID_SOFT4, KEYID_USER1 = Canvas.KEYID_USER1,
        KEYID_USER2 = Canvas.KEYID_USER2, KEYID_USER3 = Canvas.KEYID_USER3, KEYID_USER4 = Canvas.KEYID_USER4, KEYID_USER5 = Canvas.KEYID_USER5,
        KEYID_USER6 = Canvas.KEYID_USER6;

    public const int
        TEX_LEFT_ARW = 0, TEX_RIGHT_ARW = 1, TEX_LEFT_ARW_L = 2, TEX_RIGHT_ARW_L = 3, TEX_MINUS = 4, TEX_PLUS = 5, TEX_MINUS_L = 6,
        TEX_PLUS_L = 7, TEX_MARKER_LEFT = 8, TEX_MARKER_CENTER = 9, TEX_MARKER_RIGHT = 10, TEX_TRACK_BAR = 11, TEX_NOTES = 12;

    /// <summary>Pieces are drawn this much smaller than the table says.</summary>
    const float PieceScale = 0.75f;

    static readonly PieceSheet pieces_ = new(["buttoneffect.png", "notes.png"], [128, 63],
    [
        new(0, -5, -8, 0, 57, 15, 20),
        new(0, -4, -8, 15, 57, 15, 20),
        new(0, -9, -12, 31, 57, 20, 26),
        new(0, -6, -12, 52, 57, 20, 26),
        new(0, -11, -11, 1, 85, 22, 21),
        new(0, -11, -11, 24, 85, 22, 21),
        new(0, -14, -14, 47, 85, 28, 28),
        new(0, -14, -14, 76, 85, 28, 28),
        new(0, 0, 0, 70, 1, 7, 26),
        new(0, 0, 0, 78, 1, 8, 26),
        new(0, 0, 0, 87, 1, 7, 26),
        new(0, -2, -13, 73, 57, 9, 23),
        new(1, 0, 0, 0, 0, 63, 22),
    ]);

    /// <summary>How far an area reaches beyond its picture, whether it shares room with its neighbours, and whether it ends at the view's edge.</summary>
    readonly record struct Reach(int Left, int Right, int Top, int Bottom, bool Collides = true, bool InView = true);

    static readonly Reach[] TOUCHPARAMS = MakeReaches();

    static Reach[] MakeReaches()
    {
        var reaches = new Reach[ID_SCROLLBG + 1];
        Array.Fill(reaches, new(0, 0, 0, 0));
        reaches[ID_TITLEMENU] = new(10, 10, 10, 10);
        reaches[ID_DLGPAGE] = new(60, 60, 60, 20);
        reaches[ID_DLGCMD] = new(31, 31, 18, 18);
        reaches[ID_DLGSEL] = new(16, 16, 8, 8);
        reaches[ID_KEYCLICK] = new(0, 0, 0, 0, Collides: false);
        reaches[ID_MAINMENU] = reaches[ID_SUBMENU] = new(40, 40, 10, 10);
        reaches[ID_LIST] = new(240, 240, 10, 10);
        reaches[ID_SLIST] = new(80, -10, 3, 3);
        reaches[ID_VSCROLLBAR] = reaches[ID_VSCROLLBAR2] = reaches[ID_VSCROLLBAR3] = new(20, 40, 0, 0, Collides: false);
        reaches[ID_VSCROLLBTN] = reaches[ID_TRACKBAR] = new(0, 0, 0, 0, Collides: false, InView: false);
        reaches[ID_UNMARKER] = reaches[ID_CAMERA] = new(0, 0, 0, 0, Collides: false);
        return reaches;
    }
}
