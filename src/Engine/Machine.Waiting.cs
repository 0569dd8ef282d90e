namespace Brenquist.Engine;

// Between two frames, and whatever else makes the UI thread wait: input is collected and other threads are served meanwhile.
public sealed partial class Machine
{
    const int PollMs = 4;

    /// <summary>From one picture to the next while the player drags something.</summary>
    static readonly TimeSpan FollowTime = TimeSpan.FromMilliseconds(16);

    /// <summary>How long a panel of the twin may stand unanswered, in real time, before it counts as forgotten.</summary>
    const int PatienceMs = 1000;

    TimeSpan frameDue;

    void Collect()
    {
        window?.Poll();
        Ui.Drain();
    }

    /// <summary>Until the next frame is due: input is collected and other threads are served.</summary>
    void Idle(bool follows = false)
    {
        BetweenFrames?.Invoke();
        var length = TimeSpan.FromSeconds(1.0 / FrameRate);
        frameDue += length;
        var now = Clock.Elapsed;
        if (frameDue < now - length) frameDue = now;    // missed frames are not made up
        if (Clock is StepClock stepped)
        {
            stepped.Advance(1000 / FrameRate);
            stepped.Wait();
            Ui.Drain();
            return;
        }
        var lastPicture = frameDue - length;
        var frameTook = now - lastPicture;    // a picture alone takes less: the next frame isn't late for it
        while (true)
        {
            Collect();
            now = Clock.Elapsed;
            var rest = frameDue - now;
            if (rest <= TimeSpan.Zero) return;
            if (follows && rest > frameTook && now - lastPicture >= FollowTime)
            {
                lastPicture += FollowTime;
                Guard(follow);
            }
            else Ui.Rest((int)Math.Clamp(rest.TotalMilliseconds, 1, PollMs));
        }
    }

    /// <summary>
    /// A blocking call: the window lives on with the last screen and the panels over it, but no callback of the
    /// game runs. May be called from anywhere on the UI thread.
    /// </summary>
    internal void WaitFor(Panel panel)
    {
        long patienceEnd = Environment.TickCount64 + PatienceMs;
        while (!panel.Closed)
        {
            Collect();
            if (ReadWindow(gameRests: true)) AnswerClose();
            if (Ending) Device.AnswerAllAsBack();
            Input.Latch();
            Device.React(Input);
            if (panel.Closed) break;
            if (window == null)
            {
                if (Environment.TickCount64 > patienceEnd)
                {
                    Device.Drop(panel);
                    throw new InvalidOperationException($"Nobody answered: {panel.Request.Title} {panel.Request.Text}");
                }
                Ui.Rest(1);    // another thread may be about to answer
            }
            Show();
            Idle();
        }
        Input.Mute();
        frameDue = Clock.Elapsed;
    }

    /// <summary>
    /// The close button answers every open panel as the back key does, and then it is the game's turn.
    /// Pressed while the game's end question stands, it ends the program.
    /// </summary>
    void AnswerClose()
    {
        Device.AnswerAllAsBack();
        if (endQuestion) Quit();
        else closePending = true;
    }

    /// <summary>The UI thread sleeps, but misses no input meanwhile.</summary>
    internal void RestUi(int ms)
    {
        var until = Clock.Elapsed + TimeSpan.FromMilliseconds(ms);
        while (true)
        {
            double rest = (until - Clock.Elapsed).TotalMilliseconds;
            if (rest <= 0) return;
            window?.Poll();
            Thread.Sleep((int)Math.Clamp(rest, 1, PollMs));
        }
    }
}
