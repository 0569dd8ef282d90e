namespace ruvod.vavoz.ui;

/// <summary>
/// The one place through which everything is shown and every input comes. Here: the object and its screen paint;
/// keys, keyboard, pointer, soft labels, device and overlays have files of their own.
/// </summary>
public partial class Canvas
{
    static Canvas? instance_;

    public SurfaceManagerBase? surfaceManager_;
    readonly Font defaultFont_ = new();
    readonly Graphics graphicsBuffer_ = new();

    /// <summary>The screen's context while it is painted.</summary>
    Graphics? graphics_;
    int background_;

    Canvas() => latch_ = Latch;

    public static Canvas GetInstance() => instance_ ??= new();
    public static Canvas? GetInstance(bool make) => make ? GetInstance() : instance_;

    public void SetSurfaceManager(SurfaceManagerBase manager) => surfaceManager_ = manager;
    public SurfaceManagerBase? GetSurfaceManager() => surfaceManager_;

    static readonly Vector<SurfaceBase> NoSurfaces = new();
    Vector<SurfaceBase> Surfaces => surfaceManager_?.GetSurfaceList() ?? NoSurfaces;
    SurfaceBase? FirstSurface => Surfaces.FirstElement();

    /// <summary>What <see cref="Graphics.ClearRect"/> fills with.</summary>
    public void SetBackground(int color) => background_ = color;
    public void SetBackColor(int color) => background_ = color;
    public int GetBackColor() => background_;

    /// <summary>Where this frame's screen is recorded; null outside the painting.</summary>
    public DrawList? Screen { get; set; }

    public Graphics? GetGraphicsInstance() => graphics_;

    /// <summary>Begins to paint the screen. Called again before its end, it starts afresh on the same context.</summary>
    public Graphics? BeginPaint() => BeginPaint(graphics_);

    /// <summary>Begins to paint with a context, or with that of the screen; null while the screen can't be painted.</summary>
    public Graphics? BeginPaint(Graphics? g)
    {
        if (g == null)
        {
            if (graphics_ != null || Screen == null) return null;
            g = graphics_ = graphicsBuffer_;
            g.Init(Screen);
        }
        g.ResetRender();
        g.SetFont(defaultFont_);
        return Graphics.current_ = g;
    }

    public void EndPaint() => EndPaint(graphics_ ?? throw new InvalidOperationException("the screen isn't being painted"));

    public void EndPaint(Graphics g)
    {
        g.EndGLRender(true);
        if (g == graphics_) graphics_ = null;
        else if (graphics_ != null) Graphics.current_ = graphics_;    // a picture was painted in the middle of the screen
    }
}
