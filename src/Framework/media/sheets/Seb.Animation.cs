namespace ruvod.vavoz.ui;

/// <summary>Who moves a sheet on: its screen once an update, or each frame that shows it.</summary>
public partial class Seb
{
    static readonly List<Seb> thisFrameRenderSebs_ = [];

    bool isThisFrameRender_;
    int lastRenderFrame_;

    /// <summary>Sheets drawn at their current frame play by themselves.</summary>
    public static bool AutoAnimation { get; set; }

    /// <summary>The next frame; once an update for sheets that a screen animates.</summary>
    public void Frame()
    {
        if (!AutoAnimation && IApplication.commonFramesUpdate_) Next();
    }

    void Next()
    {
        if (maxFrame_ > 0) currentFrame_ = (currentFrame_ + 1) % maxFrame_;
    }

    /// <summary>Tells that the sheet is on the screen in this frame. After a frame without it, it starts again.</summary>
    public bool PushThisFrameRender()
    {
        if (!AutoAnimation || isThisFrameRender_) return false;
        if (IApplication.TotalFrames - lastRenderFrame_ > 1) currentFrame_ = 0;
        thisFrameRenderSebs_.Add(this);
        (isThisFrameRender_, lastRenderFrame_) = (true, IApplication.TotalFrames);
        return true;
    }

    /// <summary>Before a new frame is drawn: sheets that were in the last one move on.</summary>
    internal static void PlaySheets()
    {
        if (IApplication.commonFramesUpdate_) ThisFrameRenderAnimation();
        ResetThisFrameRender();
    }

    public static void ThisFrameRenderAnimation()
    {
        foreach (var sheet in thisFrameRenderSebs_) sheet.Next();
    }

    public static void ResetThisFrameRender()
    {
        foreach (var sheet in thisFrameRenderSebs_) sheet.isThisFrameRender_ = false;
        thisFrameRenderSebs_.Clear();
    }
}
