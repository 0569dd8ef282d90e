using ruvod.vavoz.ad;

namespace surface;

/// <summary>
/// The game's two surfaces: the view, on which forms draw, and the pad with the soft keys. The pad covers the whole
/// window; what changes with the window's shape is the room that it takes from the view.
/// </summary>
public partial class SurfaceManager : SurfaceManagerBase
{
    public static SurfaceManager? instance_ { get => Only<SurfaceManager>.Value; set => Only<SurfaceManager>.Value = value; }
    public static GameView view_ = null!;
    public static GamePad gpad_ = null!;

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
        canvas.UpdateAdMobView();
        int width = canvas.GetWidth2(), height = canvas.GetHeight2();
        if (Config.ADMOB_ENABLE && (width < height || Config.AD_SIZE == AdSize.SMART_BANNER)) height -= AdMobView.GetAdHeight();
        var before = (view_.width_, view_.height_, gpad_.width_, gpad_.height_);
        var layout = Layout(width, height);
        app.SetScaleRatio(layout.Scale == app.GetScaleRatio(true) ? float.NaN : layout.Scale);
        view_.scaleRatio_ = layout.Scale;
        gpad_.scaleRatio_ = GamePad.GetScale(app);
        gpad_.mode_ = layout.Mode;
        bool overlaps = layout.Mode == GamePad.MODE_OVERLAP;
        if (canvas.IsFullscreen() != overlaps) canvas.Fullscreen(overlaps);
        int left = (width - layout.Width) / 2, top = (height - layout.Height) / 2;
        int room = layout.Height - layout.Band, viewHeight = GameTools.Current?.GetViewHeight(room) ?? room;
        view_.SetSize(layout.Width, viewHeight);
        view_.SetLocation(left, top + room - viewHeight);
        gpad_.SetSize(layout.Width, layout.Height);
        gpad_.SetLocation(left, top);

        // Running effects would stand at places that are something else now.
        if (before.Item1 != view_.width_ || before.Item2 != view_.height_) TouchEffectManager.GetInstance().RemoveSurface(view_);
        if (before.Item3 != gpad_.width_ || before.Item4 != gpad_.height_) TouchEffectManager.GetInstance().RemoveSurface(gpad_);
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        g.ResetRender();
        TouchEffectManager.GetInstance().Draw(g);
        if (IApplication.commonFramesUpdate_) TouchEffectManager.GetInstance().Frame();
    }
}
