namespace ruvod.vavoz.ui;

/// <summary>The framework's own pictures, and the small things drawn with them on any screen.</summary>
public static partial class Dovezudu
{
    public const int BUTTON_LANGUAGE = 0, CONNECTING_BG = 1, CONNECTING_ANIM = 2, BALLOON = 3, BUTTON_CANCEL = 4, RANKING = 5,
        LINKED = 6, UNLINKED = 7, SAFEAREA_BG = 8, IPHONEX = 9, SCREEN_CURSOR = 10, BUTTON_MIGRATION = 11, DATA_TRANSFER = 12,
        BUTTONS_SWITCH = 13, WINDOW = 14, PRIVACY_POLICY = 15, CURRENCY_POLICY = 16, AUTO_SAVE = 17, ZUZUZURI = 18,
        BUTTONS_PS4 = 19, EMOJI = 20, NEW = 21, STEAM_BG = 22, BUTTON_GAMEPAD = 23, SPLASH = 24, BUTTON_KEYBOARD = 25,
        BUTTON_REVIEW = 26, RIGHT_CLICK = 27, BUTTON_STORAGE_DELETE = 28, BUTTONS_XBOX = 29, REVIEW = 30;
    public const int SCREEN_CURSOR_WINDOW = 0, SCREEN_CURSOR_FINGER = 1, SCREEN_CURSOR_ZUZUZURI = 2, SCREEN_CURSOR_ZUZUZURI_PS4 = 3;

    const int IMG_TOUCH_EFFECT = 25, TouchEffectSize = 80;
    const int ConnectingStepMs = 100, ConnectingPauseMs = 10_000, ConnectingStepAngle = 30;
    const int NewFrames = 16, IdleFrames = 40;

    static ResourceManager? resource_;
    static long lastConnectingTime_;
    static int connectingFrame_;

    /// <summary>Empty while the pictures couldn't be read: screens then do without them.</summary>
    public static ResourceManager resource
    {
        get => resource_ ??= new();
        set => resource_ = value;
    }

    public static Image?[] img => resource.img;
    public static Seb?[] seb => resource.seb;
    public static SoundBase?[] sound => resource.sound;

    public static Seb ButtonLanguage => Sheet(BUTTON_LANGUAGE);
    public static Seb ConnectingBg => Sheet(CONNECTING_BG);
    public static Seb ConnectingAnim => Sheet(CONNECTING_ANIM);
    public static Seb Balloon => Sheet(BALLOON);
    public static Seb ButtonCancel => Sheet(BUTTON_CANCEL);
    public static Seb Ranking => Sheet(RANKING);
    public static Seb Linked => Sheet(LINKED);
    public static Seb Unlinked => Sheet(UNLINKED);
    public static Seb SafeareaBg => Sheet(SAFEAREA_BG);
    public static Seb IPhoneX => Sheet(IPHONEX);
    public static Seb ScreenCursor => Sheet(SCREEN_CURSOR);
    public static Seb ButtonMigration => Sheet(BUTTON_MIGRATION);
    public static Seb DataTransfer => Sheet(DATA_TRANSFER);
    public static Seb ButtonsSwitch => Sheet(BUTTONS_SWITCH);
    public static Seb Window => Sheet(WINDOW);
    public static Seb PrivacyPolicy => Sheet(PRIVACY_POLICY);
    public static Seb CurrencyPolicy => Sheet(CURRENCY_POLICY);
    public static Seb AutoSave => Sheet(AUTO_SAVE);
    public static Seb Zuzuzuri => Sheet(ZUZUZURI);
    public static Seb ButtonsPs4 => Sheet(BUTTONS_PS4);
    public static Seb Emoji => Sheet(EMOJI);
    public static Seb NewText => Sheet(NEW);
    public static Seb SteamBg => Sheet(STEAM_BG);
    public static Seb ButtonGamePad => Sheet(BUTTON_GAMEPAD);
    public static Seb Splash => Sheet(SPLASH);
    public static Seb ButtonKeyboard => Sheet(BUTTON_KEYBOARD);
    public static Seb ButtonReview => Sheet(BUTTON_REVIEW);
    public static Seb RightClick => Sheet(RIGHT_CLICK);
    public static Seb ButtonStorageDelete => Sheet(BUTTON_STORAGE_DELETE);
    public static Seb ButtonsXbox => Sheet(BUTTONS_XBOX);
    public static Seb Review => Sheet(REVIEW);

    static readonly Seb missing_ = new();

    static Seb Sheet(int slot) => slot < resource.seb.Length && resource.seb[slot] is { } sheet ? sheet : missing_;

    public static void Load()
    {
        var loaded = new ResourceManager();
        loaded.Load(typeof(Dovezudu).Assembly, "dovezudu");
        foreach (var image in loaded.img) image?.SetExpiration(true, IdleFrames);
        resource = loaded;
    }

    /// <summary>In the middle of the surface that is being drawn.</summary>
    public static void DrawConnectingAnim(Graphics g, bool bg)
    {
        if (SurfaceManagerBase.currentSurface_ is { } surface) DrawConnectingAnim(g, (int)surface.GetWidth() / 2, (int)surface.GetHeight() / 2, bg);
    }

    /// <summary>Turns by the clock, not by frames.</summary>
    public static void DrawConnectingAnim(Graphics g, int x, int y, bool bg)
    {
        long now = JSystem.CurrentTimeMillis(), elapsed = now - lastConnectingTime_;
        if (elapsed is < 0 or > ConnectingPauseMs) (lastConnectingTime_, connectingFrame_) = (now, 0);
        else
        {
            int steps = (int)(elapsed / ConnectingStepMs);
            connectingFrame_ += steps;
            lastConnectingTime_ += steps * ConnectingStepMs;
        }
        if (bg) ConnectingBg.Draw(g, x, y);
        g.PushMatrix(Matrix.RotateTemporary(connectingFrame_ * ConnectingStepAngle % 360, 0, 0));
        ConnectingAnim.Draw(g, x, y, 0, -1);
        g.PopMatrix();
    }

    /// <summary>Does the current form learn which pictures of buttons it shows?</summary>
    public static bool AutoCancelJoystick { get; set; } = true;

    /// <summary>A button of a controller, by its index.</summary>
    /// <param name="layer">1: a direction of the left stick stands for all that the stick or the cross can do.</param>
    /// <param name="autoKeyReverse">The button that confirms and the one that goes back, whichever these are.</param>
    /// <param name="force">Also where no controller is connected.</param>
    public static void DrawButtons(Graphics g, float x, float y, int buttonFrame, int layer, bool autoKeyReverse, bool force = false)
    {
        bool connected = Config.APPLI_TYPE != Config.APPLITYPE_STEAM || SteamInputManager.HasController();
        if (!connected && !force && buttonFrame != Canvas.JOYSTICK_INDEX_R) return;
        var canvas = Canvas.GetInstance();
        int frame = buttonFrame switch
        {
            Canvas.JOYSTICK_INDEX_A when autoKeyReverse => canvas.GetJoystickKeyOK(),
            Canvas.JOYSTICK_INDEX_B when autoKeyReverse => canvas.GetJoystickKeyCancel(),
            >= Canvas.JOYSTICK_INDEX_StickLLeft and <= Canvas.JOYSTICK_INDEX_StickLDown when layer == 1 =>
                buttonFrame - Canvas.JOYSTICK_INDEX_StickLLeft + Canvas.JOYSTICK_INDEX_DpadN,
            _ => buttonFrame,
        };
        var sheet = canvas.GetJoystickButtonType() switch
        {
            Canvas.JOYSTICK_BUTTON_SWITCH => ButtonsSwitch,
            Canvas.JOYSTICK_BUTTON_PS4 => ButtonsPs4,
            Canvas.JOYSTICK_BUTTON_XBOX => ButtonsXbox,
            _ => null,
        };
        sheet?.Draw(g, x, y, frame, 0);
        if (AutoCancelJoystick) FormManagerBase.instance_?.GetCurrentForm()?.SetAutoCancelJoystick(frame);
    }

    public static void DrawNewText(Graphics g, float x, float y, int frame, float scale)
    {
        if (scale != 1) g.PushMatrix(Matrix.ScaleTemporary(scale, scale, 0, 0));
        NewText.Draw(g, x, y, frame % NewFrames, -1);
        if (scale != 1) g.PopMatrix();
    }

    /// <summary>A ring that grows and fades.</summary>
    public static void DrawTouchEffect(Graphics g, float x, float y, int frame, int maxFrame)
    {
        int length = Math.Max(1, maxFrame), alpha = Graph.Easing(255, 0, length, frame, 0);
        if (alpha < 1 || IMG_TOUCH_EFFECT >= resource.img.Length) return;
        float size = IApplication.GetCurrentApp().GetScaleRatio(false) / 100 * Graph.Easing(1f, 1.5f, length, frame, 0) * TouchEffectSize;
        g.SetRenderMode(Graphics.OP_ADD, alpha, 255 - alpha);
        g.DrawScaledImage(resource.img[IMG_TOUCH_EFFECT], x - size / 2, y - size / 2, size, size, 0, 0, TouchEffectSize, TouchEffectSize);
        g.SetRenderMode();
    }
}
