namespace ruvod.vavoz.surface;

// A bar at the screen's foot, where a phone without a frame has its own.
public abstract partial class SurfaceManagerBase
{
    const int BarImage = 8, PixelsAPoint = 3, Foot = 3;

    /// <summary>Left, top, right, bottom, in points.</summary>
    static int[]? safeArea_;

    static bool IsDrawAutoSafeArea()
    {
        var machine = Machine.Current;
        return Config.SAFEAREA_TYPE_BOTTOM switch
        {
            Config.SAFEAREA_B_NONE => false,
            Config.SAFEAREA_B_PORTRAIT => machine.Height >= machine.Width,
            Config.SAFEAREA_B_LANDSCAPE => machine.Width > machine.Height,
            _ => true,
        };
    }

    public static void UpdateAutoSafeArea() => safeArea_ = IsDrawAutoSafeArea() ? RuvodPlugin.GetSafeArea(false) : null;

    /// <summary>Pixels to keep free: 0 left, 1 top, 2 right, 3 at the foot.</summary>
    public static int GetAutoSafeArea(int safeIndex) => safeArea_ == null ? 0 : PixelsAPoint * safeArea_[safeIndex % safeArea_.Length];

    static void DrawSafeAreaBar(Graphics g)
    {
        int height = GetAutoSafeArea(Foot);
        if (height < 1 || !IsDrawAutoSafeArea() || Dovezudu.resource.GetImage(BarImage) is not { } bar) return;
        var machine = Machine.Current;
        g.DrawScaledImage(bar, 0, machine.Height - height, machine.Width, height, 0, 0, bar.Width, bar.Height);
    }
}
