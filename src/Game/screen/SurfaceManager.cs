namespace surface;

/// <summary>
/// The game's two surfaces: the view, on which forms draw, and the pad with the soft keys. The pad covers the whole
/// window; what changes with the window's shape is the room that it takes from the view.
/// </summary>
public class SurfaceManager : SurfaceManagerBase
{
    public static SurfaceManager? instance_ { get => Only<SurfaceManager>.Value; set => Only<SurfaceManager>.Value = value; }
    public static GameView view_ = null!;
    public static GamePad gpad_ = null!;

    /// <summary>The view is at least as wide and as high as this, in its units.</summary>
    const int ViewSize = 240;

    /// <summary>The plain band becomes this low, in pad units, as the window's width grows from 55 to 65 percent of its height.</summary>
    const int LowPlainBand = 65, NarrowWindow = 55, NarrowingSteps = 10;

    /// <summary>Makes the surfaces and reads their pictures.</summary>
    public static void Setup()
    {
        if (instance_ != null) return;
        instance_ = new();
        Canvas.GetInstance().SetSurfaceManager(instance_);
        LoadPictures();
        instance_.surfaceList_.AddElement(view_ = GameView.GetInstance());
        instance_.surfaceList_.AddElement(gpad_ = GamePad.GetInstance());
    }

    static void LoadPictures()
    {
        try
        {
            if (Storage.Read(Storage.MEDIA_RESOURCE, false, "system.dat") is not { } data) return;
            using var archive = new JarInflater(data);
            GameView.Load(archive);
            GamePad.Load(archive);
        }
        catch (Exception e)
        {
            // Without them keys have labels and no faces, which is better than no game.
            Log.Error("system.dat", e);
        }
    }

    public override void AdjustSurfaceLayout()
    {
        if (FormManagerBase.instance_?.GetTopForm() == null) return;
        var (canvas, app) = (Canvas.GetInstance(), IApplication.GetCurrentApp());
        int width = canvas.GetWidth2(), height = canvas.GetHeight2();
        var before = (view_.width_, view_.height_, gpad_.width_, gpad_.height_);
        view_.scaleRatio_ = app.GetScaleRatio(false);
        gpad_.scaleRatio_ = GamePad.GetScale(app);

        int square = ToPixels(ViewSize, view_), room = height - square;
        gpad_.mode_ = ChooseMode(room);
        bool overlaps = gpad_.mode_ == GamePad.MODE_OVERLAP;
        if (canvas.IsFullscreen() != overlaps) canvas.Fullscreen(overlaps);
        int band = gpad_.mode_ switch
        {
            GamePad.MODE_FULL => ToPixels(GamePad.SIZE_FULL, gpad_),
            GamePad.MODE_PLAIN => Math.Min(room, GetPlainBand(width, height)),
            _ => 0,
        };
        view_.SetSize(overlaps ? width : square, height - band);
        view_.SetLocation((width - view_.width_) / 2, 0);
        gpad_.SetSize(width, height);
        gpad_.SetLocation(0, 0);

        // Running effects would stand at places that are something else now.
        if (before.Item1 != view_.width_ || before.Item2 != view_.height_) TouchEffectManager.GetInstance().RemoveSurface(view_);
        if (before.Item3 != gpad_.width_ || before.Item4 != gpad_.height_) TouchEffectManager.GetInstance().RemoveSurface(gpad_);
    }

    static int ToPixels(int units, SurfaceBase surface) => (int)(units * surface.scaleRatio_ / 100 + 0.01f);

    /// <summary>The player may choose only where there is room for the whole keypad.</summary>
    static int ChooseMode(int room)
    {
        if (room < ToPixels(GamePad.SIZE_PLAIN_MIN, gpad_)) return GamePad.MODE_OVERLAP;
        if (room < ToPixels(GamePad.SIZE_FULL, gpad_)) return GamePad.MODE_PLAIN;
        return AppData.GetInstance().sysSave_?.ints?[AppData.SYSSAVEI_PADMODE] == GamePad.MODE_FULL ? GamePad.MODE_FULL : GamePad.MODE_PLAIN;
    }

    static int GetPlainBand(int width, int height) =>
        Graph.Easing(ToPixels(GamePad.SIZE_PLAIN, gpad_), ToPixels(LowPlainBand, gpad_), NarrowingSteps, width * 100 / height - NarrowWindow, 0);

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        g.ResetRender();
        TouchEffectManager.GetInstance().Draw(g);
        TouchEffectManager.GetInstance().Frame();
    }
}
