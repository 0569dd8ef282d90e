namespace ruvod.vavoz.form;

// How fast it goes, and when the top form stands still although the program runs: while it waits, in a pause, in slow motion.
public partial class FormManagerBase
{
    const int ChangingFps = 120, SlowFactor = 20, SecondMs = 1000, VibrationMs = 50;

    /// <summary>So many frames, and no more, are caught up at once.</summary>
    const int MostCaughtUp = 2;

    /// <summary>Frames a second when the top form has no wish of its own.</summary>
    public int tagFps_;

    int wait_;
    FormBase? waitForm_;
    bool pause_, frameAdvance_, slow_, vibeFlag_;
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

    /// <summary>The device trembles once, at the end of the frame. It is always the same short while.</summary>
    public void StartVibrator(int ms) => vibeFlag_ = true;
    public void StopVibrator() => vibeFlag_ = false;

    void Vibrate()
    {
        if (vibeFlag_) Canvas.Vibrator(VibrationMs);
        vibeFlag_ = false;
    }

    /// <summary>The top form isn't updated for so many frames.</summary>
    public virtual void SetWait(int frames) => (wait_, waitForm_) = (frames, GetCurrentForm());
    public bool IsWait() => wait_ > 0;

    /// <summary>Who asked for the wait.</summary>
    public FormBase? GetWaitForm() => IsWait() ? waitForm_ : null;

    /// <summary>One frame of the wait.</summary>
    public void ProcWait() => CountWait();

    /// <summary>Takes a frame off the wait; answers whether it goes on.</summary>
    bool CountWait()
    {
        if (wait_ <= 0) return false;
        if (--wait_ > 0) return true;
        OnWaitFinished();
        ExecuteInitAndFinish();
        return false;
    }

    protected virtual void OnWaitFinished() { }

    /// <summary>Forms are drawn and hear touches, but the top one isn't updated.</summary>
    public void SetPause(bool pause)
    {
        pause_ = pause;
        if (pause) endUpdateForm_ = null;
    }

    public bool IsPause() => pause_;

    /// <summary>One frame of a paused program.</summary>
    public void FrameAdvance()
    {
        if (pause_) (pause_, frameAdvance_) = (false, true);
    }

    /// <summary>For developers: one update in many frames.</summary>
    public void SetSlow(bool slow) => (slow_, slowCount_) = (slow && Config.DEBUG, 0);
    public bool IsSlow() => slow_;

    FormBase? endUpdateForm_;
    long endUpdateTime_, updateStartTime_;
    int updateRemainder_;
    bool frameSkipped_;

    /// <summary>When the latest pass over the forms began; no two have the same time.</summary>
    public long GetUpdateStartTime() => Volatile.Read(ref updateStartTime_);

    /// <summary>Is this the second update of a frame, or a later one?</summary>
    public bool IsFrameSkipped() => frameSkipped_;

    /// <summary>How often the top form is updated in this frame: once, unless it wants more or catches up after a slow one.</summary>
    int CountUpdates(FormBase top)
    {
        int frameRate = Math.Max(1, GetTargetFps()), wish = top.updateFrameRate_;
        updateRemainder_ = (top == endUpdateForm_ ? updateRemainder_ % frameRate : 0) + Math.Max(frameRate, wish);
        int updates = Math.DivRem(updateRemainder_, frameRate, out updateRemainder_);
        long passed = JSystem.CurrentTimeMillis() - endUpdateTime_;
        if (!top.frameSkip_ || top != endUpdateForm_ || passed is < 0 or >= SecondMs) return updates;
        float period = SecondMs / (wish < 1 ? frameRate : wish);
        return Math.Max(updates, (int)(Math.Min(passed, MostCaughtUp * SecondMs / frameRate) / Math.Max(1, period) + 0.1f));
    }

    void EndUpdate()
    {
        bool slowed = Config.DEBUG_SLOW && Canvas.GetInstance().CheckKeyState(Canvas.KEY_ASTERISK);
        endUpdateTime_ = JSystem.CurrentTimeMillis();
        endUpdateForm_ = !slowed && GetTopForm() is { } top && top.IsAlive() ? top : null;
    }

    /// <summary>Doesn't the top form move on in this pass? Slow motion counts them.</summary>
    bool StandsStill() => pause_ || asyncThread_ != null || slow_ && ++slowCount_ % SlowFactor != 0;
}
