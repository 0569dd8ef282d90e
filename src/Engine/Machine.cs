using System.Globalization;
using System.Numerics;

namespace Brenquist.Engine;

/// <summary>
/// The computer as the system sees it: one window, one UI thread, one loop. A frame is: input in, update,
/// pictures recorded, pictures played.
/// </summary>
public sealed partial class Machine : IDisposable
{
    /// <summary>A still picture is played all the same in each fourth frame: nobody tells when a window that was covered has lost it.</summary>
    const int StillFrames = 4;

    static Machine? current;

    readonly bool failed;
    readonly FolderLock folderLock;
    readonly DrawList overlay = new();
    readonly DisposedTextures disposed = new();
    readonly CancellationTokenSource end = new();
    Window? window;    // gone at the end, and with it all that draws
    DrawList screen = new(), shown = new();
    int exitCode, fingerprint, stillFrames;
    bool ended, keepsShown;

    public Machine(MachineOptions options)
    {
        if (current != null) throw new InvalidOperationException("One machine at a time.");
        (current, Life) = (this, new());
        HasWindow = options.Windowed;
        Clock = options.Clock ?? new SystemClock();
        Developer = options.Developer;
        Input = new(Pretend);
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
        pretended = new(options.Width, options.Height, Minimised: false, CloseAsked: false);
        (Width, Height) = Room = windowSize = (options.Width, options.Height);
        if (options.Windowed)
        {
            window = OpenWindow(options);
            failed = window == null;
            if (!failed) Window.SetIcon(Assets);
        }
        Speaker.Open(withCard: window != null);
    }

    /// <summary>A worker whose program has ended gets a <see cref="ThreadEndException"/>, also when another program runs by then.</summary>
    public static Machine Current => OutlivesItsProgram ? throw new ThreadEndException() : current ?? throw new InvalidOperationException("There is no machine.");

    /// <summary>Otherwise this is the twin.</summary>
    internal static bool HasWindow { get; private set; }

    public bool Ending => end.IsCancellationRequested;

    /// <summary>Ends what waits on other threads.</summary>
    internal CancellationToken EndToken => end.Token;

    /// <summary>Frames a second: 20 for play, more while loading.</summary>
    public int FrameRate { get; set; } = 20;

    /// <summary>The last complete screen.</summary>
    public DrawList Shown => shown;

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

    /// <summary>Where the player's files lie.</summary>
    public string DataFolder { get; }

    /// <summary>Where pictures of the game go; it may not be there yet.</summary>
    public string PicturesFolder { get; }

    /// <summary>Does another program play on the same files? Then this one must not.</summary>
    public bool FolderInUse => folderLock.IsTaken;

    /// <summary>What stands behind the developers' switch; null without it.</summary>
    public IReadOnlyDictionary<string, string>? Developer { get; }

    /// <summary>False for the twin, and where no window could be had.</summary>
    public bool HasOpened => window != null;

    internal Renderer? Renderer => window?.Renderer;

    /// <summary>Where a program of that title keeps its player's files, unless told otherwise.</summary>
    public static string GetDataFolder(string title)
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(home != "" ? home : AppContext.BaseDirectory, title);
    }

    /// <summary>Runs the game to its end and answers the exit code.</summary>
    public int Run(IGame game)
    {
        if (failed) return 1;
        using var signals = new EndSignals(this);
        if (window != null) SessionEnd.Watch();
        Begin(game);
        while (!ended) Step();
        return exitCode;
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
        else Idle(follows: !Minimised && PictureSize == null);
    }

    void Advance()
    {
        Guard(update);
        endQuestion = false;
        window?.Poll();
        Guard(lateUpdate);
        Picture();
        window?.Renderer.Trim();
    }

    void Picture()
    {
        Guard(paintTargets);
        window?.Poll();
        keepsShown = false;
        bool painted = Guard(paint) && !keepsShown;
        if (painted) (screen, shown) = (shown, screen);    // half a screen is never shown
        screen.Clear();
        window?.Poll();
        Show();
        shown.LetGo();
        if (painted) disposed.FreeUnseen();
    }

    /// <summary>For a game that doesn't paint this time: the last screen stays.</summary>
    public void KeepShown() => keepsShown = true;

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
        Device.Paint(overlay, Room.Width, Room.Height);
        if (window == null) return;
        if (!Minimised)
        {
            if (StandsStill()) return;
            // A game whose size stands still is enlarged until it fills the window, and its edges are cut.
            float zoom = Math.Max((float)Room.Width / Width, (float)Room.Height / Height);
            var corner = (new Vector2(Room.Width, Room.Height) - zoom * new Vector2(Width, Height)) / 2 * Scale;
            window.Renderer.PlayToWindow(shown, Width, Height, zoom * Scale, clear: true, corner);
            window.Renderer.PlayToWindow(overlay, Room.Width, Room.Height, Scale, clear: false);
        }
        Window.Swap();
    }

    /// <summary>Is what was shown last still right, and not too old?</summary>
    bool StandsStill()
    {
        int before = fingerprint;
        fingerprint = HashCode.Combine(shown.Fingerprint(), overlay.Fingerprint(), Width, Height, Room, Scale);
        stillFrames = fingerprint == before ? (stillFrames + 1) % StillFrames : 0;
        return stillFrames > 0;
    }

    /// <summary>The program ends with this frame.</summary>
    public void Quit(int exitCode = 0)
    {
        this.exitCode = exitCode;
        end.Cancel();
    }

    void End()
    {
        ended = true;
        Guard(game.Quit);
        Release();
    }

    /// <summary>The system ends the program right after this, without another frame.</summary>
    internal static void SaveAtOnce()
    {
        if (current is not { ended: false } machine) return;
        Guard(machine.game.Quit);
        machine.KeepShape();
        machine.Preferences.Save();
    }

    void Release()
    {
        end.Cancel();
        Ui.Close();
        KeepShape();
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
        DisposedTextures.Clear();
        (current, Life) = (null, null);
    }
}
