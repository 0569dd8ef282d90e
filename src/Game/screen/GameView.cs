namespace surface;

/// <summary>
/// The surface on which all forms draw. While drawing they register what can be touched; in the next update a touch
/// becomes a key press or a small number in the top form, which therefore never sees a coordinate.
/// </summary>
public partial class GameView : SurfaceBase
{
    static GameView? instance_;

    readonly Canvas canvas_ = Canvas.GetInstance();
    readonly TouchEffectManager effMan_ = TouchEffectManager.GetInstance();
    readonly Font font_ = new();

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

    /// <summary>Units at each side that the soft keys cover. Forms keep their bars clear of them.</summary>
    public int GetSideSoftWidth() => throw new NotImplementedException();

    /// <summary>A touched piece swells and fades at this place; the caller may set its speed.</summary>
    public TouchEffect AddEffect(int id, float x, float y, int imgId, TouchComponent? component) => throw new NotImplementedException();

    public override void Draw(Graphics g) => throw new NotImplementedException();

    /// <summary>Place and size of a piece, relative to where it is drawn. The next call overwrites the array.</summary>
    public static float[] GetImageRect(int imgId) => throw new NotImplementedException();

    public void DrawImage(Graphics g, float x, float y, int imgId) => throw new NotImplementedException();
    public void DrawScaledImage(Graphics g, float x, float y, float w, float h, int imgId) => throw new NotImplementedException();
}
