namespace ruvod.vavoz.ui;

// Clipping by any shape: what is drawn between begin and end isn't shown, but lets through what follows.
public partial class Graphics
{
    static bool clipWarned_;

    MaskUse figure_;

    /// <summary>Tells, once, who clips while clipping is off.</summary>
    public bool CheckClip()
    {
        if (!clipEnable_ && !clipWarned_)
        {
            clipWarned_ = true;
            Log.Info("クリップが無効です");
        }
        return clipEnable_;
    }

    /// <param name="clear">Nothing is let through at first; else the clip in force is.</param>
    public void SetFigureClipBegin(bool clear)
    {
        if (!CheckClip()) return;
        ResetFigure();
        if (!clear)
        {
            list_.Mask = MaskUse.Open;
            Fill(new(clipLeft_, clipTop_, clipRight_, clipBottom_), new(255, 255, 255, 255));
        }
        list_.BeginSection();
        figure_ = MaskUse.Open;
    }

    void ResetFigure()
    {
        BeginSection();
        (list_.Mask, list_.Shading) = (MaskUse.Reset, null);
        list_.ClearClip();
        list_.Quad(null);
    }

    /// <summary>What is drawn as figure from now on lets through, or keeps out.</summary>
    public void SetFigureClipMode(bool clip)
    {
        if (figure_ is MaskUse.Open or MaskUse.Close) figure_ = clip ? MaskUse.Open : MaskUse.Close;
    }

    public void SetFigureClipEnd()
    {
        if (!CheckClip()) return;
        BeginSection();
        figure_ = MaskUse.Obey;
    }

    public void ClearFigureClip()
    {
        if (CheckClip()) figure_ = MaskUse.None;
    }
}
