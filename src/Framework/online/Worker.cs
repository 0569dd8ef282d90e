namespace ruvod.vavoz.system;

/// <summary>
/// A screen's job on a thread of its own. The job leaves its outcome in the screen's fields and touches no form; the
/// screen asks <see cref="Take"/> once in each update and opens or closes pages itself.
/// </summary>
public sealed class Worker
{
    public const int THSTATE_NONE = 0, THSTATE_RUN = 1, THSTATE_SUCCESS = 2, THSTATE_FAILURE = 3;

    volatile int state;

    public int State => state;

    /// <summary>Which of the screen's jobs runs, or ran last.</summary>
    public int Type { get; private set; }

    /// <summary>Updates since it began.</summary>
    public int Frames { get; private set; }
    public long BeginTime { get; private set; }

    public Exception? Exception { get; private set; }

    /// <summary>What the player reads of a failure, and the server's number for it.</summary>
    public string Error { get; private set; } = "";
    public int ErrorCode { get; private set; }

    public void Start(int type, Action job)
    {
        if (state == THSTATE_RUN) throw new InvalidOperationException("a job runs already");
        (Type, Frames, BeginTime) = (type, 0, JSystem.CurrentTimeMillis());
        (Exception, Error, ErrorCode) = (null, "", 0);
        state = THSTATE_RUN;
        new JThread(() => Run(job)).Start();
    }

    void Run(Action job)
    {
        int outcome = THSTATE_SUCCESS;
        try
        {
            job();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            outcome = THSTATE_FAILURE;
            (Exception, ErrorCode) = (e, Http.PopErrorCode());
            string text = Http.PopErrorText();
            Error = text != "" ? text : e.Message;
        }
        state = outcome;    // last: who sees it may read all the rest
    }

    /// <summary>The state; a finished job tells its outcome once.</summary>
    /// <param name="shortest">For so many milliseconds a job counts as running, so that what shows it doesn't flicker.</param>
    public int Take(int shortest = 0)
    {
        int now = state;
        if (now is THSTATE_SUCCESS or THSTATE_FAILURE && JSystem.CurrentTimeMillis() - BeginTime is var time && time >= 0 && time < shortest) now = THSTATE_RUN;
        if (now == THSTATE_RUN) Frames++;
        else state = THSTATE_NONE;
        return now;
    }
}
