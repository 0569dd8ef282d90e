namespace surface;

/// <summary>
/// The surface on which all forms draw. While drawing they register what can be touched; in the next update a touch
/// becomes a key press or a small number in the top form, which therefore never sees a coordinate.
/// </summary>
public partial class GameView : SurfaceBase
{
    internal static GameView? instance_ { get => Only<GameView>.Value; set => Only<GameView>.Value = value; }

    readonly Canvas canvas_ = Canvas.GetInstance();
    readonly TouchEffectManager effMan_ = TouchEffectManager.GetInstance();
    readonly Font font_ = new(), fontBefore_ = new();

    /// <summary>Advances with each picture.</summary>
    int loopFrame_;

    GameView()
    {
        scaleRatio_ = IApplication.GetCurrentApp().GetScaleRatio(false);
        SetScrollComponent(ID_SCROLLBG, [ID_VSCROLLBAR, ID_VSCROLLBAR2, ID_VSCROLLBAR3]);
    }

    public static GameView GetInstance() => instance_ ??= new();
    public static void Load(JarInflater archive) => pieces_.Load(archive);

    public override bool IsGameSurface() => true;
    public override void OnKeyDown(int key) => ClearMarker();
    public override void RotateClear() => ClearMarker();

    // Rounded up, so that what forms fill reaches the view's last pixel.
    public override int GetGameWidth() => RoundUp(base.GetGameWidth(), width_);
    public override int GetGameHeight() => RoundUp(base.GetGameHeight(), height_);

    int RoundUp(int units, int pixels) => units * (graphics_?.GetScale() ?? scaleRatio_) / 100 < pixels - 0.5f ? units + 1 : units;

    /// <summary>Units at each side that the soft keys cover. Forms keep their bars clear of them.</summary>
    public int GetSideSoftWidth()
    {
        var pad = GamePad.GetInstance();
        return pad.mode_ == GamePad.MODE_OVERLAP ? (int)(pad.scaleRatio_ * pad.GetSideSize() / scaleRatio_ + 0.01f) : 0;
    }

    /// <summary>A touched piece swells and fades at this place; the caller may set its speed.</summary>
    /// <param name="imgId">−1 for effects without a piece.</param>
    public TouchEffect AddEffect(int id, float x, float y, int imgId, TouchComponent? component)
    {
        if (imgId == -1) return effMan_.AddEffect(this, id, x, y, component);
        var piece = pieces_[imgId];
        return effMan_.AddEffect(this, id, x + PieceScale * piece.X, y + PieceScale * piece.Y, component, pieces_.GetButtonPicture(imgId, PieceScale));
    }

    public override void Draw(Graphics g)
    {
        g.SetRenderRect(x_, y_, width_, height_);
        g.Scale(scaleRatio_);
        g.GetFont(fontBefore_);
        g.SetFont(font_);
        try
        {
            FormManager.GetInstance().Draw(g);
        }
        finally
        {
            g.SetFont(fontBefore_);
            g.Scale(100);
            g.ClearRenderRect();
        }
    }
}
