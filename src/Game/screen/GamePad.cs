namespace surface;

/// <summary>
/// The keypad on the screen. Its keys press the same bits as the keyboard's, so forms needn't know it. The manager of
/// the surfaces decides by the window's shape which of its modes it has.
/// </summary>
public partial class GamePad : SurfaceBase
{
    internal static GamePad? instance_ { get => Only<GamePad>.Value; set => Only<GamePad>.Value = value; }

    /// <summary>Until the title screen leaves.</summary>
    public static bool versionVisible_ = true;

    readonly IApplication app_ = IApplication.GetCurrentApp();
    readonly Canvas canvas_ = Canvas.GetInstance();
    readonly Font font_ = new(), fontBefore_ = new();

    public int mode_ = MODE_PLAIN;

    GamePad()
    {
        scaleRatio_ = GetScale(app_);
        font_.SetSize(14, true);
    }

    public static GamePad GetInstance() => instance_ ??= new();

    protected override bool KeepsTouches => true;

    /// <summary>A unit of the pad in units of the view: 320 are as wide as 240.</summary>
    public const float UnitsOfView = 240f / 320;

    public static float GetScale(IApplication app) => app.GetScaleRatio(false) * UnitsOfView;

    public static void Load(JarInflater archive)
    {
        pieces_.Load(archive);
        if (pieces_.GetWidth(KeypadImage) is 384 or 512 or 576 or 768) return;
        // Pictures of any other width were cut to what they show.
        pieces_.SetNominalWidth(KeypadImage, 484);
        pieces_.SetNominalWidth(BandImage, 405);
    }

    public override bool IsGameSurface() => false;
    public override void RotateClear() { }

    /// <summary>How much smaller the soft keys are because the view below them is narrow; 0 while they have their own size.</summary>
    public float GetSideViewRatio()
    {
        if (mode_ != MODE_OVERLAP) return 0;
        float ratio = (GameView.GetInstance().GetGameWidth() - 2 * SOFT_W) / 240f;
        return ratio < 0.9f ? ratio : 0;
    }

    public bool IsSmallSideView() => GetSideViewRatio() > 0;

    /// <summary>Units of the pad at each side that its soft keys take of the view.</summary>
    public int GetSideSize() => GetSideViewRatio() is > 0 and var ratio ? (int)(ratio * SOFT_W) : SOFT_W;

    void DrawImage(Graphics g, float x, float y, int id) => DrawScaledImage(g, x, y, pieces_[id].W, pieces_[id].H, id);

    void DrawScaledImage(Graphics g, float x, float y, float w, float h, int id) =>
        pieces_.Draw(g, x + pieces_[id].X, y + pieces_[id].Y, w, h, id);
}
