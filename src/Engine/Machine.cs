using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;

namespace Brenquist.Engine;

/// <summary>
/// The computer as the system sees it: one window, one UI thread, one loop. A frame is: input in, update,
/// pictures recorded, pictures played.
/// </summary>
public sealed partial class Machine : IDisposable
{
    const int PollMs = 4;

    /// <summary>A still picture is played all the same in each fourth frame: nobody tells when a window that was covered has lost it.</summary>
    const int StillFrames = 4;

    /// <summary>How long a panel of the twin may stand unanswered, in real time, before it counts as forgotten.</summary>
    const int PatienceMs = 1000;

    static readonly ConcurrentQueue<Texture> Retired = new();

    /// <summary>Disposed, but the last screen may show them, and it is played again for panels and captures.</summary>
    readonly List<Texture> leaving = [];
    static Machine? current;

    readonly bool failed;
    readonly FolderLock folderLock;
    readonly DrawList overlay = new();
    readonly CancellationTokenSource end = new();
    Window? window;    // gone at the end, and with it all that draws
    DrawList screen = new(), shown = new();
    IGame game = null!;
    Action update = null!, lateUpdate = null!, paintTargets = null!, paint = null!;    // made once: a frame allocates nothing
    TimeSpan frameDue;
    int exitCode, fingerprint, stillFrames;
    bool endQuestion, toldHidden, closePending, ended, keepsShown;
    (int Width, int Height) windowSize;
    int twinWidth, twinHeight;
    float share = 1, nextShare = 1;
    bool twinMinimised, twinClose;

    public Machine(MachineOptions options)
    {
        if (current != null) throw new InvalidOperationException("One machine at a time.");
        (current, Life) = (this, new());
        HasWindow = options.Windowed;
        Clock = options.Clock ?? new SystemClock();
        Developer = options.Developer;
        (twinWidth, twinHeight) = (options.Width, options.Height);
        Input = new(FromOutside);
        Device = new(this, options.Locale, options.TimeZone);
        // The system's texts and numbers never depend on the computer's culture; Device has read it by now.
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentUICulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        Assets = new(options.AssetFolder ?? Path.Combine(AppContext.BaseDirectory, "Data"));
        DataFolder = options.DataFolder ?? GetDataFolder(options.Title);
        // A program that was told where its files go leaves the player's own folders alone.
        PicturesFolder = options.PicturesFolder ?? (options.DataFolder != null ? Path.Combine(DataFolder, "pictures") : Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify), options.Title));
        folderLock = new(DataFolder);
        Saves = new(Path.Combine(DataFolder, "saves"));
        Preferences = new(Path.Combine(DataFolder, "preferences"));
        if (options.Windowed)
        {
            window = Window.Open(options.Title, options.Width, options.Height, options.FixedSize, Input);
            failed = window == null;
        }
        Speaker.Open(withCard: window != null);
        (Width, Height) = windowSize = (options.Width, options.Height);
    }

    /// <summary>A worker whose program has ended gets a <see cref="ThreadEndException"/>, also when another program runs by then.</summary>
    public static Machine Current => OutlivesItsProgram ? throw new ThreadEndException() : current ?? throw new InvalidOperationException("There is no machine.");
    internal static bool HasWindow { get; private set; }

    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>
    /// While it is set, the game paints at this size, whatever the window's, and gets no input: pictures of any size
    /// are taken so, with <see cref="Capture"/>. The window shows them made smaller.
    /// </summary>
    public (int Width, int Height)? PictureSize { get; set; }

    /// <summary>
    /// The game paints at this share of the window's pixels and is shown enlarged; the pointer's places shrink alike.
    /// Another one holds from the next frame on.
    /// </summary>
    public float PictureShare { get => share; set => nextShare = value; }

    /// <summary>Only a hidden window counts as away: people watch their store beside other work.</summary>
    public bool Focused => !Minimised;
    public bool Minimised { get; private set; }
    public bool Ending => end.IsCancellationRequested;

    /// <summary>Ends what waits on other threads.</summary>
    internal CancellationToken EndToken => end.Token;

    /// <summary>Frames a second: 20 for play, more while loading.</summary>
    public int FrameRate { get; set; } = 20;

    /// <summary>The last complete screen.</summary>
    public DrawList Shown => shown;

    /// <summary>For a game that doesn't paint this time: the last screen stays.</summary>
    public void KeepShown() => keepsShown = true;

    /// <summary>The panels over it.</summary>
    internal DrawList Overlay => overlay;

    /// <summary>Called between two frames, also those of a blocking call: here a test's driver takes its turn.</summary>
    internal Action? BetweenFrames { get; set; }

    public Clock Clock { get; }
    public UiQueue Ui { get; } = new();
    public InputState Input { get; }
    public PackagedFiles Assets { get; }
    public ByteStore Saves { get; }
    public Preferences Preferences { get; }
    public Device Device { get; }

    /// <summary>Where a program of that title keeps its player's files, unless told otherwise.</summary>
    public static string GetDataFolder(string title)
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(home != "" ? home : AppContext.BaseDirectory, title);
    }

    /// <summary>Where the player's files lie.</summary>
    public string DataFolder { get; }

    /// <summary>What stands behind the developers' switch; null without it.</summary>
    public IReadOnlyDictionary<string, string>? Developer { get; }

    /// <summary>Is there a window?</summary>
    public bool HasOpened => window != null;

    /// <summary>Does another program play on the same files? Then this one must not.</summary>
    public bool FolderInUse => folderLock.IsTaken;

    /// <summary>Where pictures of the game go; it may not be there yet.</summary>
    public string PicturesFolder { get; }

    internal Renderer? Renderer => window?.Renderer;
    internal Vector2 Scale => window == null ? Vector2.One : PictureSize == null ? Window.Scale / Input.Share
        : Window.Scale * Math.Min((float)windowSize.Width / Width, (float)windowSize.Height / Height);

    /// <summary>Runs the game to its end and answers the exit code.</summary>
    public int Run(IGame game)
    {
        if (failed) return 1;
        Begin(game);
        while (!ended) Step();
        return exitCode;
    }

    public void Quit(int exitCode = 0)
    {
        this.exitCode = exitCode;
        end.Cancel();
    }

    /// <summary>One frame.</summary>
    public void Step()
    {
        if (ended) return;
        Collect();
        closePending |= ReadWindow();
        Input.Latch();
        Device.React(Input);
        if (PictureSize != null) Input.Hide();
        ReportLife();
        if (!Minimised || PictureSize != null) Advance();    // a store that nobody can see waits
        if (!Ending && next != null) Succeed(next.Value.Leave, next.Value.Make);
        if (Ending) End();
        else Idle();
    }

    void Advance()
    {
        Guard(update);
        endQuestion = false;
        window?.Poll();
        Guard(lateUpdate);
        Guard(paintTargets);
        window?.Poll();
        keepsShown = false;
        bool painted = Guard(paint) && !keepsShown;
        if (painted) (screen, shown) = (shown, screen);    // half a screen is never shown
        screen.Clear();
        window?.Poll();
        Show();
        shown.LetGo();
        Tidy(painted);
    }

    /// <summary>Size and state of the window; answers whether its close button was pressed.</summary>
    bool ReadWindow()
    {
        bool minimised = twinMinimised || (window != null && Window.Minimised);
        if (minimised != Minimised) Speaker.Pause(minimised);
        Minimised = minimised;
        if (!Minimised)
        {
            // A minimised window has no size worth knowing: it keeps its last one.
            int width = window == null ? twinWidth : Window.Width, height = window == null ? twinHeight : Window.Height;
            if (width > 0 && height > 0) windowSize = (width, height);
        }
        share = nextShare;
        (Width, Height) = PictureSize ?? (Share(windowSize.Width), Share(windowSize.Height));
        Input.Share = new((float)Width / windowSize.Width, (float)Height / windowSize.Height);
        bool closed = twinClose || (window != null && window.CloseAsked);
        twinClose = false;
        if (window != null) window.CloseAsked = false;
        return closed;
    }

    int Share(int pixels) => Math.Max(1, (int)(pixels * share + 0.01f));

    void ReportLife()
    {
        if (Minimised != toldHidden) ReportHidden(toldHidden = Minimised);
        if (!closePending) return;
        closePending = false;
        if (Minimised && endQuestion)
        {
            Quit();    // asked twice, with nobody to see the question
            return;
        }
        Device.AnswerAllAsBack();
        endQuestion = true;
        Guard(game.CloseAsked);
    }

    // Apart, so that ordinary frames allocate nothing for the lambdas.
    void ReportHidden(bool hidden)
    {
        Guard(() => game.Pause(hidden));
        Guard(() => game.Focus(!hidden));
    }

    /// <summary>An exception out of one callback doesn't stop the next; telling the player is the game's task.</summary>
    static bool Guard(Action callback)
    {
        try
        {
            callback();
            return true;
        }
        catch (Exception e)
        {
            Console.Error.WriteLine(e);
            return false;
        }
    }

    void Show()
    {
        overlay.Clear();
        Device.Paint(overlay, Width, Height);
        if (window == null) return;
        if (!Minimised)
        {
            if (StandsStill()) return;
            window.Renderer.PlayToWindow(shown, Width, Height, Scale, clear: true);
            window.Renderer.PlayToWindow(overlay, Width, Height, Scale, clear: false);
        }
        Window.Swap();
    }

    bool StandsStill()
    {
        int before = fingerprint;
        fingerprint = HashCode.Combine(shown.Fingerprint(), overlay.Fingerprint(), Width, Height, Scale);
        stillFrames = fingerprint == before ? (stillFrames + 1) % StillFrames : 0;
        return stillFrames > 0;
    }

    void Tidy(bool newScreen)
    {
        if (newScreen)
        {
            for (int i = leaving.Count - 1; i >= 0; i--)
            {
                if (leaving[i].IsHeld) continue;
                Renderer.Free(leaving[i]);
                leaving.RemoveAt(i);
            }
            while (Retired.TryDequeue(out var texture)) leaving.Add(texture);
        }
        window?.Renderer.Trim();
    }

    void Collect()
    {
        window?.Poll();
        Ui.Drain();
    }

    /// <summary>Until the next frame is due: input is collected and other threads are served.</summary>
    void Idle()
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
        while (true)
        {
            Collect();
            double rest = (frameDue - Clock.Elapsed).TotalMilliseconds;
            if (rest <= 0) return;
            Ui.Rest((int)Math.Clamp(rest, 1, PollMs));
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
            if (ReadWindow()) AnswerClose();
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

    void End()
    {
        ended = true;
        Guard(game.Quit);
        Release();
    }

    void Release()
    {
        end.Cancel();
        Ui.Close();
        Preferences.Save();
        folderLock.Dispose();
        Speaker.Close();
        if (window == null) return;
        window = null;
        HasWindow = false;
        Window.Close();
    }

    public void Dispose()
    {
        if (current != this) return;
        if (!ended) Release();
        ended = true;
        Retired.Clear();
        (current, Life) = (null, null);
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

    /// <summary>What tests and the driver pretend about the window.</summary>
    void FromOutside(InputKind kind, float x, float y)
    {
        switch (kind)
        {
            case InputKind.Minimise: twinMinimised = true; break;
            case InputKind.Restore: twinMinimised = false; break;
            case InputKind.Close: twinClose = true; break;
            case InputKind.Resize:
                (twinWidth, twinHeight) = ((int)x, (int)y);
                if (window != null) Window.Resize((int)x, (int)y);
                break;
        }
    }
}
