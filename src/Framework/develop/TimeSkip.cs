namespace ruvod.vavoz.develop;

/// <summary>
/// The right mouse button for developers: key 4 while it is held. A quick double click whose second press is held lets the
/// program's clock run, faster and faster, until the button or the screen is left.
/// </summary>
/// <param name="enabled">Without it the button only hurries pages.</param>
public sealed class TimeSkip(bool enabled)
{
    const int ClickMs = 150;

    /// <summary>Up to which frame the clock runs ahead by how much in each.</summary>
    static readonly (int Frames, long Ms)[] Steps = [(19, 60_000), (39, 300_000), (59, 600_000), (79, 1_800_000), (159, 3_600_000), (int.MaxValue, 10_800_000)];

    long press_, release_;    // of the first click; 0 without one
    bool right_;
    int count_;
    FormBase? form_;

    public bool IsRunning { get; private set; }

    /// <summary>The program's time when its clock began to run.</summary>
    public long BeginTime { get; private set; }

    /// <summary>The button is held, and not for the clock.</summary>
    public bool IsGameSkip => right_ && !IsRunning;

    /// <param name="now">In milliseconds, of a clock that this one doesn't move.</param>
    public void Update(bool right, long now, FormBase? top)
    {
        if (IsRunning) Run(top);
        if (enabled && right != right_)
        {
            if (right) Press(now, top);
            else Release(now);
        }
        right_ = right;
    }

    void Run(FormBase? top)
    {
        if (top != form_)
        {
            End();
            return;
        }
        count_++;
        TimeUtil.TimeOffset += Steps.First(step => count_ <= step.Frames).Ms;
    }

    void End() => (IsRunning, press_, release_) = (false, 0, 0);

    void Press(long now, FormBase? top)
    {
        if (press_ == 0) press_ = now;
        else if (release_ != 0 && now - release_ <= ClickMs) (IsRunning, count_, form_, BeginTime) = (true, 0, top, TimeUtil.GetTimeMillis());
        else if (release_ != 0) End();
        if (!IsRunning) Canvas.GetInstance().KeyDown(Canvas.KEY_4, pulse: true);
    }

    void Release(long now)
    {
        if (!IsRunning) Canvas.GetInstance().KeyUp(Canvas.KEY_4);
        if (release_ != 0) End();
        else if (press_ != 0 && now - press_ <= ClickMs) release_ = now;
        else press_ = 0;
    }
}
