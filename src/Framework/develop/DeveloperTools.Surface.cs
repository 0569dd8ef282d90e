namespace ruvod.vavoz.develop;

// What lies over the surfaces: the phone's frame, painted rectangles, the clock that runs ahead.
public partial class DeveloperTools
{
    const int ClockGround = unchecked(128 << 24);

    public Bezel Bezel { get; }
    public PaintTool PaintTool { get; } = new();

    static SurfaceBase? FirstSurface => Canvas.GetInstance().FirstSurface;

    void DrawOverSurfaces(Graphics g)
    {
        Bezel.Draw(g);
        if (FirstSurface is not { } surface) return;
        if (Config.DEBUG && IApplication.IsPaintModeEnable()) DrawOn(g, surface, PaintTool.Draw);
        if (TimeSkip.IsRunning) DrawOn(g, surface, DrawClock);
    }

    /// <summary>In the surface's units.</summary>
    static void DrawOn(Graphics g, SurfaceBase surface, Action<Graphics, SurfaceBase> draw)
    {
        g.SetRenderRect(surface.GetX(), surface.GetY(), surface.GetWidth(), surface.GetHeight());
        g.Scale(surface.GetScaleRatio());
        try
        {
            draw(g, surface);
        }
        finally
        {
            g.Scale(100);
            g.ClearRenderRect();
        }
    }

    /// <summary>How much time was skipped.</summary>
    void DrawClock(Graphics g, SurfaceBase surface)
    {
        int x = surface.GetGameWidth() / 2, y = surface.GetGameHeight() / 2;
        g.DrawRect2(x - 41, y - 8, 82, 16, Graphics.RED);
        g.FillRect(x - 40, y - 7, 80, 14, ClockGround);
        string time = TimeUtil.GetTimeDigital(TimeUtil.GetTimeMillis() - TimeSkip.BeginTime, true, true);
        g.DrawString(time, x + 35, y, Graphics.ANCHOR_RIGHT | Graphics.ANCHOR_MIDDLE, Graphics.WHITE);
    }
}
