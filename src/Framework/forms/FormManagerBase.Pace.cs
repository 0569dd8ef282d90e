namespace ruvod.vavoz.form;

// How fast it goes, and when the top form stands still although the program runs: while it waits, in a pause, in slow motion.
public partial class FormManagerBase
{
    const int ChangingFps = 120, SlowFactor = 20, SecondMs = 1000;

    /// <summary>Frames a second when the top form has no wish of its own.</summary>
    public int tagFps_;

    int wait_;
    FormBase? waitForm_;
    bool pause_, frameAdvance_, slow_;
    int slowCount_, fps_, frameCount_;
    long fpsTime_;

    public int GetTargetFps() => IsFormChanging() ? ChangingFps : GetTopForm() is { frameRate_: not -1 } form ? form.frameRate_ : tagFps_;
    public void SetTargetFps(int fps) => tagFps_ = fps;

    /// <summary>Frames in the last full second.</summary>
    public int GetFps() => fps_;

    void CountFrame()
    {
        long now = JSystem.CurrentTimeMillis();
        if (now - fpsTime_ is >= 0 and < SecondMs) frameCount_++;
        else (fps_, frameCount_, fpsTime_) = (Math.Max(1, frameCount_), 0, now);
    }

    /// <summary>The top form isn't updated for so many frames.</summary>
    public virtual void SetWait(int frames) => (wait_, waitForm_) = (frames, GetCurrentForm());
    public bool IsWait() => wait_ > 0;

    /// <summary>Who asked for the wait.</summary>
    public FormBase? GetWaitForm() => IsWait() ? waitForm_ : null;

    bool Waits()
    {
        if (wait_ == 0) return false;
        if (--wait_ > 0) return true;
        OnWaitFinished();
        ExecuteInitAndFinish();
        return false;
    }

    protected virtual void OnWaitFinished() { }

    /// <summary>Forms are drawn and hear touches, but the top one isn't updated.</summary>
    public void SetPause(bool pause) => pause_ = pause;
    public bool IsPause() => pause_;

    /// <summary>One frame of a paused program.</summary>
    public void FrameAdvance()
    {
        if (pause_) (pause_, frameAdvance_) = (false, true);
    }

    /// <summary>For developers: one update in many frames.</summary>
    public void SetSlow(bool slow) => (slow_, slowCount_) = (slow && Config.DEBUG, 0);
    public bool IsSlow() => slow_;

    bool Stands() => pause_ || asyncThread_ != null || slow_ && ++slowCount_ % SlowFactor != 0;
}
