namespace surface;

public partial class SurfaceManager
{
    public void SetLayoutMode(bool enable)
    {
        if (GameTools.Current is { } tools) tools.layoutMode_ = enable;
    }

    public bool IsLayoutMode() => GameTools.Current?.layoutMode_ == true;

    /// <summary>Shows where the screen can be touched, while it is touched.</summary>
    public override void DrawComponents(Graphics g)
    {
        if (GameTools.Current is { visibleTouchRange_: true } && (gpad_.IsTouch() || view_.IsTouch())) base.DrawComponents(g);
    }
}
