namespace surface;

/// <summary>The game's two surfaces: the view, on which forms draw, and the pad with the soft keys.</summary>
public class SurfaceManager : SurfaceManagerBase
{
    public static SurfaceManager? instance_;
    public static GameView view_ = null!;
    public static GamePad gpad_ = null!;

    /// <summary>For developers: the view is no higher than the game's layout.</summary>
    public bool layoutMode_;

    /// <summary>Makes the surfaces and reads their pictures.</summary>
    public static void Setup() => throw new NotImplementedException();

    public override void AdjustSurfaceLayout() => throw new NotImplementedException();

    public void SetLayoutMode(bool enable) => layoutMode_ = enable;
    public bool IsLayoutMode() => layoutMode_;
}
