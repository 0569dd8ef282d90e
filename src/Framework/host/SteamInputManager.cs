namespace ruvod.vavoz.ui;

/// <summary>What a desktop edition shows beside the game: buttons for the controller, for the keys, and for a review.</summary>
public static partial class SteamInputManager
{
    /// <summary>Registers a touch area on the surface that is drawn.</summary>
    public delegate TouchComponent? AddTouchDelegate(Graphics g, int id, int x, int y, int w, int h, int value, TouchOption? opt);

    /// <summary>1 after the player has followed the button to the reviews.</summary>
    internal const string PREF_STEAM_REVIEW = "@STEAM_THANKS";

    /// <summary>They tell the buttons apart, whatever id they are registered with.</summary>
    const int ControllerValue = 20211130, KeyboardValue = 20220329, ReviewValue = 20220418;

    const float ButtonSize = 0.5f, ReviewSize = 0.15f, PressedSize = 1.1f;
    const int ButtonMargin = 15, ReviewMargin = 5, HintOffset = 14, HintId = 24, ReviewHintSize = 67;
    const long LongPress = 3000;

    static long downButtonTime_;

    static bool IsDesktop => Config.Platform == Platforms.x86;

    public static bool HasController() => Machine.Current.Input.HasController;
    public static bool IsSteamDeck() => false;

    /// <summary>The picture of a mouse button: the same one for each.</summary>
    public static Image? GetMouseButtonImage(int button) =>
        Dovezudu.RightClick.GetSprite(0, 0) is { } cell ? Dovezudu.resource.img[cell[Seb.SP_TEX_ID]] : null;

    /// <summary>For the controller's settings.</summary>
    public static void DrawButton(Graphics g, int x, int y, int id, AddTouchDelegate method)
    {
        if (!IsDesktop) return;
        DrawIcon(g, Dovezudu.ButtonGamePad, x, y, id, ControllerValue, method, OpenTrophies);
        float ratio = IApplication.GetCurrentApp().GetScaleRatio(false) / 100;
        Canvas.GetInstance().SetJoystickButtonDraw((int)Joystick.Buttons.ZL, (int)(ratio * (x - HintOffset)), (int)(ratio * (y - HintOffset)), HintId, 100);
    }

    /// <summary>Leads to the page that shows what each key does.</summary>
    public static void DrawKeyboardButton(Graphics g, int x, int y, int id, AddTouchDelegate method)
    {
        if (!IsDesktop || Config.IsXboxConsole() || Config.URL_CONTROLMAP == "") return;
        DrawIcon(g, Dovezudu.ButtonKeyboard, x, y, id, KeyboardValue, method, e =>
        {
            OpenTrophies(e);
            if (e.type == TouchEvent.TYPE_CLICK) Canvas.OpenBrowser(Config.URL_CONTROLMAP);
        });
    }

    /// <summary>For developers: who holds the button gets the achievements' own page.</summary>
    static void OpenTrophies(TouchEvent e)
    {
        long now = JSystem.CurrentTimeMillis();
        if (!Config.DEBUG || e.type is not (TouchEvent.TYPE_ENTER or TouchEvent.TYPE_ON)) return;
        bool held = e.type == TouchEvent.TYPE_ON && now - downButtonTime_ > LongPress;
        if (held) FormManagerBase.GetInstance().Push(new TrophyManagementForm());
        if (held || e.type == TouchEvent.TYPE_ENTER) downButtonTime_ = now;
    }

    static void DrawIcon(Graphics g, Seb icon, int x, int y, int id, int value, AddTouchDelegate method, TouchOption.OnTouchEventDelegate touched)
    {
        if (Dovezudu.ButtonGamePad.GetSprite(0, 0) is not { } cell) return;
        g.PushOrigin(0, 0, false);
        Draw(g, icon, x, y, ButtonSize, id, value);
        method(g, id, x + (int)(cell[Seb.SP_TRANS_X] * ButtonSize), y + (int)(cell[Seb.SP_TRANS_Y] * ButtonSize), (int)(cell[Seb.SP_W] * ButtonSize), (int)(cell[Seb.SP_H] * ButtonSize),
            value, TouchOption.Create().Margin(ButtonMargin, ButtonMargin, ButtonMargin, ButtonMargin).OnTouchEvent(touched));
        g.PopOrigin();
    }

    /// <summary>Lighter and larger while it is pressed.</summary>
    static void Draw(Graphics g, Seb icon, float x, float y, float size, int id, int value)
    {
        bool pressed = SurfaceManagerBase.CurrentSurface?.CheckTouch(id, value) == true;
        if (pressed)
        {
            size *= PressedSize;
            g.PushBlendMode(Graphics.BLEND_LIGHT, 255, 255, 255, 128);
        }
        g.PushMatrix(Matrix.ScaleTemporary(size, size, 0, 0));
        icon.Draw(g, x, y);
        g.PopMatrix();
        if (pressed) g.PopBlendMode();
    }

    /// <summary>Asks for a review until somebody has clicked it, for good.</summary>
    /// <param name="anchor">Where the place lies on the button; the middle without one.</param>
    /// <param name="button">A controller's button that clicks it.</param>
    public static void DrawReviewButton(
        Graphics g, int x, int y, float scale, int anchor, int id, AddTouchDelegate method, Joystick.Buttons button = Joystick.Buttons.None)
    {
        if (!IsDesktop || Config.IsXbox() || Config.URL_REVIEW == "" || PlayerPrefs.GetInt(PREF_STEAM_REVIEW) == 1) return;
        if (Dovezudu.ButtonReview.GetSprite(0, 0) is not { } cell) return;
        float size = scale * ReviewSize;
        int width = cell[Seb.SP_W], height = cell[Seb.SP_H], halfWidth = (int)(size * (width / 2)), halfHeight = (int)(size * (height / 2));
        x += (anchor & Graphics.ANCHOR_LEFT) != 0 ? halfWidth : (anchor & Graphics.ANCHOR_RIGHT) != 0 ? -halfWidth : 0;
        y += (anchor & Graphics.ANCHOR_TOP) != 0 ? halfHeight : (anchor & Graphics.ANCHOR_BOTTOM) != 0 ? -halfHeight : 0;
        int top = y + (int)(size * cell[Seb.SP_TRANS_Y]);
        g.PushOrigin(0, 0, false);
        Draw(g, Dovezudu.ButtonReview, x, y, size, id, ReviewValue);
        method(g, id, x + (int)(size * cell[Seb.SP_TRANS_X]), top, (int)(size * width), (int)(size * height), ReviewValue,
            TouchOption.Create(TouchOption.FLAG_MAX_PRIORITY).Margin(ReviewMargin, ReviewMargin, ReviewMargin, ReviewMargin)
                .Button(button, 0, 0, 0, ReviewHintSize).OnTouchEvent(Review));
        if (!Config.FRAMEWORK) Joystick.ShowButton(g, button, x + size * (cell[Seb.SP_TRANS_X] + width), top, ReviewHintSize);
        g.PopOrigin();
    }

    public static void DrawReviewButton(Graphics g, int x, int y, int anchor, int id, AddTouchDelegate method, Joystick.Buttons button = Joystick.Buttons.None) =>
        DrawReviewButton(g, x, y, 1, anchor, id, method, button);

    static void Review(TouchEvent e)
    {
        if (e.type != TouchEvent.TYPE_CLICK) return;
        PlayerPrefs.SetInt(PREF_STEAM_REVIEW, 1);
        PlayerPrefs.Save();
        Canvas.OpenBrowser(Config.URL_REVIEW);
    }
}
