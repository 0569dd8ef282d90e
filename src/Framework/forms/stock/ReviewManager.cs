namespace ruvod.vavoz.ui;

/// <summary>
/// When the player is asked for a review: once, some time after <see cref="Start"/>, also over restarts. Without a page
/// for reviews nobody is asked.
/// </summary>
public static class ReviewManager
{
    public const int STATE_NONE = 0, STATE_START = 1, STATE_SHOW = 2, STATE_FINISH = 3;

    /// <summary>For <see cref="Start"/>: at once.</summary>
    public const int AtOnce = -1;

    const string PREF_STATE = "@REVIEW_MANAGER_STATE", PREF_FRAME = "@REVIEW_MANAGER_WAIT";

    static int state_, frame_, wait_;
    static ReviewForm? form_;
    static bool initialized_;

    public static void Initialize() =>
        (state_, frame_, form_, initialized_) = (PlayerPrefs.GetInt(PREF_STATE), PlayerPrefs.GetInt(PREF_FRAME), null, true);

    static bool IsUsable()
    {
        if (Config.URL_REVIEW == "") return false;
        if (!initialized_) Initialize();
        return true;
    }

    /// <param name="wait">Updates until the question.</param>
    public static void Start(int wait)
    {
        if (!IsUsable() || state_ != STATE_NONE) return;
        wait_ = wait;
        ChangeState(STATE_START, 0);
        if (wait != AtOnce) return;
        Show();
        ChangeState(STATE_FINISH, 0);
    }

    /// <summary>Once an update of the game; true when the question has just opened.</summary>
    public static bool Update()
    {
        if (!IsUsable()) return false;
        if (state_ == STATE_START)
        {
            if (++frame_ < wait_) return false;
            ChangeState(STATE_SHOW, 0);
        }
        if (state_ != STATE_SHOW || form_ != null) return false;
        Show();
        return true;
    }

    public static void ChangeState(int state, int frame)
    {
        (state_, frame_) = (state, frame);
        Save();
    }

    public static void Show()
    {
        var surface = Canvas.GetInstance().FirstSurface!;
        form_ = new(surface.GetGameWidth(), surface.GetGameHeight());
        if (wait_ != AtOnce) form_.FadeIn();
        FormManagerBase.GetInstance().Push(form_);
    }

    public static void Reset()
    {
        form_ = null;
        ChangeState(STATE_NONE, 0);
    }

    public static void Save()
    {
        PlayerPrefs.SetInt(PREF_STATE, state_);
        PlayerPrefs.SetInt(PREF_FRAME, frame_);
        PlayerPrefs.Save();
    }

    public static bool IsFinish() => state_ == STATE_FINISH;
}
