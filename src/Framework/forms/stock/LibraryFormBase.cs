namespace ruvod.vavoz.form;

/// <summary>
/// What the framework's own screens share: the host's services, a selection that a touch changes, and touch areas that
/// press keys. They lie over any game, whose view needs to know nothing of them.
/// </summary>
public partial class LibraryFormBase(int id) : FormBase(id)
{
    protected const string BackLabel = "戻る";

    protected IApplication app_ = null!;
    protected Canvas canvas_ = null!;

    /// <summary>The game's main surface, where there is one.</summary>
    protected SurfaceBase? view_;

    /// <summary>Updates and pictures since it opened.</summary>
    protected int update_, draw_;
    protected int select_;

    public override bool Init()
    {
        (app_, canvas_, update_, draw_) = (IApplication.GetCurrentApp(), Canvas.GetInstance(), 0, 0);
        canvas_.DecideKeyState();
        view_ = canvas_.GetSurfaceManager()?.GetSurfaceList().FirstOrDefault(surface => surface.IsGameSurface());
        view_?.RegistTouchEventHook(this, OnTouchEvent);
        return true;
    }

    public override bool Update()
    {
        update_ = (update_ + 1) % int.MaxValue;
        return true;
    }

    public override void Draw(Graphics g) => draw_ = (draw_ + 1) % int.MaxValue;

    public override bool Finish()
    {
        view_?.UnregistTouchEventHook(this);
        return true;
    }

    /// <summary>Was the key pressed, or a soft key that shows the label?</summary>
    protected bool IsPushSoftLabel(string softlabel, int key) =>
        canvas_.CheckKeyPulse(key)
        || canvas_.GetSoftLabelL() == softlabel && canvas_.CheckKeyPulse(Canvas.KEY_SOFT1)
        || canvas_.GetSoftLabelR() == softlabel && canvas_.CheckKeyPulse(Canvas.KEY_SOFT2);

    protected bool IsPushBack() => IsPushSoftLabel(BackLabel, 0);

    /// <summary>Translated; what stands between tabs fills the places "&lt;0>", "&lt;1>" …</summary>
    public static string LT(string text, string? arg = null) => Language.LT(text, arg);
    public static string LT(string text, long arg) => Language.LT(text, arg);

    // The same without translation, and another text for one.
    public static string? Replace(string? text, string? arg) => StringUtil.Replace(text, arg);
    public static string? Replace(string? text, string? oldStr, string? newStr) => StringUtil.Replace(text, oldStr, newStr);
}
