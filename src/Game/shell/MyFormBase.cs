namespace form;

/// <summary>
/// What all screens of the game share: the game's services, a dialog that they wait for, windows, collected touch areas.
/// Texts and settings have files of their own.
/// </summary>
public partial class MyFormBase(int id) : FormBase(id)
{
    // How texts and pictures hang on their point.
    public const int TopLeft = Graphics.ANCHOR_LEFT | Graphics.ANCHOR_TOP, TopCenter = Graphics.ANCHOR_CENTER | Graphics.ANCHOR_TOP,
        TopRight = Graphics.ANCHOR_RIGHT | Graphics.ANCHOR_TOP, CenterMiddle = Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE,
        LeftMiddle = Graphics.ANCHOR_LEFT | Graphics.ANCHOR_MIDDLE, RightMiddle = Graphics.ANCHOR_RIGHT | Graphics.ANCHOR_MIDDLE;

    protected const int ArrowKeys = Canvas.KEY_LEFT | Canvas.KEY_UP | Canvas.KEY_RIGHT | Canvas.KEY_DOWN;

    /// <summary>One area to be touched, until the view gets it.</summary>
    public record struct sTouchPoint(int id, int x, int y, int w, int h, int val, TouchOption? opt);

    public IApplication app_ = null!;
    public AppData apdat_ = null!;
    public Canvas canvas_ = null!;
    public FormManager formMan_ = null!;
    public GamePad pad_ = null!;
    public Camera camera_ = null!;

    /// <summary>The game's main surface.</summary>
    public static GameView view_ = null!;

    /// <summary>How many updates and pictures there were.</summary>
    public int update_, draw_;

    /// <summary>The page whose answer this screen awaits.</summary>
    public SubForm? dialog_;

    /// <summary>The answer of this screen to whoever opened it; −1 without one.</summary>
    public int result_ = -1;

    /// <summary>Where the pointer was when a screen last opened or closed; null when an arrow key has been used since.</summary>
    static (float X, float Y)? pointerAtChange_;

    /// <summary>
    /// A talk or a page over this one closed less than a second ago, and the pointer rests since: who clicks it away often
    /// clicks once too often. Whoever has pointed at something else means what he does.
    /// </summary>
    internal bool MayBeStrayClick => continuousUpdate_ < 20 && pointerAtChange_ is var (x, y) && IsNearPointer(x, y);

    /// <summary>So does who presses Enter, but half a second later he means it.</summary>
    internal bool MayBeStrayKey => continuousUpdate_ < 10 && MayBeStrayClick;

    /// <summary>No hand is quite still while it clicks.</summary>
    static bool IsNearPointer(float x, float y)
    {
        const int tremor = 10;    // in units of the view
        var (pointerX, pointerY) = Canvas.MousePlace;
        return Math.Max(Math.Abs(pointerX - x), Math.Abs(pointerY - y)) <= tremor * view_.scaleRatio_ / 100;
    }

    public override bool Init()
    {
        (app_, apdat_, canvas_, formMan_) = (IApplication.GetCurrentApp(), AppData.GetInstance(), Canvas.GetInstance(), FormManager.GetInstance());
        (view_, pad_, camera_) = (SurfaceManager.view_, SurfaceManager.gpad_, Camera.GetInstance());
        result_ = -1;
        pointerAtChange_ = Canvas.MousePlace;
        canvas_.DecideKeyState();    // the key that opened it isn't meant for it
        TouchEffectManager.GetInstance().RemoveSurface(view_);
        return true;
    }

    public override bool Update()
    {
        update_ = (update_ + 1) % int.MaxValue;
        if ((canvas_.GetKeyState() & ArrowKeys) != 0) pointerAtChange_ = null;
        return true;
    }

    public override void Draw(Graphics g) => draw_ = (draw_ + 1) % int.MaxValue;

    public override bool Finish()
    {
        pointerAtChange_ = Canvas.MousePlace;
        TouchEffectManager.GetInstance().RemoveSurface(view_);
        return true;
    }

    /// <summary>Gets every touch before the view does. False: the view does nothing more with it.</summary>
    public virtual bool OnTouchEvent(TouchEvent e) => true;

    /// <summary>A touch value: the kind in the high half, the value in the low one.</summary>
    public static int Tv(int kind, int value) => kind | ValueOf(value);
    public static int KindOf(int touchValue) => touchValue & ~0xFFFF;
    public static int ValueOf(int touchValue) => touchValue & 0xFFFF;

    public static bool Check(int flag, int bit) => (flag & bit) != 0;

    /// <summary>The select key went down. Developers may hold another one, which hurries through pages.</summary>
    internal bool Confirmed => canvas_.CheckKeyPulse(Canvas.KEY_SELECT) || Config.DEBUG_CMD && canvas_.CheckKeyState(Canvas.KEY_6);

    /// <summary>On top, and the player looks at it.</summary>
    public bool Active() => formMan_.GetTopForm() == this && app_.Focus();

    /// <summary>What the two soft keys do now: numbers of <see cref="AppData.softLabels_"/>.</summary>
    internal void SetSoftLabels(int left, int right) => SetSoftLabel(AppData.softLabels_[left], AppData.softLabels_[right], null, null);

    public bool Push(string text) => Push(SubForm.MakeDialog(text));

    /// <summary>Asks a question; <see cref="dialog_"/> will have the answer.</summary>
    public bool Push(string text, string buttons, int defaultSelect = 0) => Push(dialog_ = SubForm.MakeDialog(text, buttons, defaultSelect));

    /// <summary>The left answer of every question.</summary>
    public const int Yes = 0;

    /// <summary>What <see cref="dialog_"/> was closed with. It is told once; null without a question.</summary>
    internal int? TakeAnswer()
    {
        int? answer = dialog_?.result_;
        dialog_ = null;
        return answer;
    }

    /// <summary>Closes this screen with an answer.</summary>
    public bool Pop(int result)
    {
        result_ = result;
        return Pop();
    }
}
