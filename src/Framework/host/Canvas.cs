namespace ruvod.vavoz.ui;

/// <summary>
/// The one place through which everything is shown and every input comes. Here: the object and its screen paint;
/// keys, keyboard, pointer, soft labels, device and overlays have files of their own.
/// </summary>
public partial class Canvas
{
    internal static Canvas? instance_ { get => Only<Canvas>.Value; set => Only<Canvas>.Value = value; }

    public SurfaceManagerBase? surfaceManager_;

    /// <summary>One context serves every picture; it is given out while the screen is painted.</summary>
    Graphics? graphicsBuffer_, graphics_;
    int background_;

    Canvas() => latch_ = Latch;

    public static Canvas GetInstance() => instance_ ??= new();
    public static Canvas? GetInstance(bool make) => make ? GetInstance() : instance_;

    public void SetSurfaceManager(SurfaceManagerBase manager) => surfaceManager_ = manager;
    public SurfaceManagerBase? GetSurfaceManager() => surfaceManager_;

    static readonly Vector<SurfaceBase> NoSurfaces = new();
    Vector<SurfaceBase> Surfaces => surfaceManager_?.GetSurfaceList() ?? NoSurfaces;
    internal SurfaceBase? FirstSurface => Surfaces.FirstElement();

    /// <summary>What <see cref="Graphics.ClearRect"/> fills with.</summary>
    public void SetBackground(int color) => background_ = color;
    public void SetBackColor(int color) => background_ = color;
    public int GetBackColor() => background_;

    /// <summary>Where this frame's screen is recorded; null outside the painting.</summary>
    public DrawList? Screen { get; set; }

    static DeveloperTools? Tools => IApplication.instance_?.Tools;

    /// <summary>Does a developer want the game to hurry?</summary>
    public bool IsGameSkip() => Tools is { } tools
        && (tools.TimeSkip.IsGameSkip || IApplication.IsMetaKeyEnable() && (Held(KeyCode.LeftControl) || Held(KeyCode.RightControl)));
    public bool IsTimeSkip() => Tools?.TimeSkip.IsRunning == true;

    /// <summary>The next frame's picture is saved.</summary>
    public void CaptureStart() => Tools?.CaptureStart();

    // Fixed here: each picture is complete at once, and sharp.
    public bool IsMessageSkip() => false;
    public bool IsLinearFilterEnable() => false;
    public int GetSyncMillSecound(int framerate) => 0;

    public Graphics? GetGraphicsInstance() => graphics_;

    /// <summary>Begins to paint the screen with fresh state, also when called again before its end. Null while there is nothing to paint on.</summary>
    public Graphics? BeginPaint()
    {
        if (Screen == null) return null;
        var (width, height) = (Machine.Current.Width, Machine.Current.Height);
        if (graphicsBuffer_ == null) graphicsBuffer_ = new(Screen, width, height);
        else graphicsBuffer_.Begin(Screen, width, height);
        return graphics_ = graphicsBuffer_;
    }

    public void EndPaint() => graphics_ = null;
}
