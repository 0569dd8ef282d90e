namespace surface;

public partial class SurfaceManager
{
    public void SetLayoutMode(bool enable)
    {
        if (GameTools.Current is { } tools) tools.layoutMode_ = enable;
    }

    public bool IsLayoutMode() => GameTools.Current?.layoutMode_ == true;
}
