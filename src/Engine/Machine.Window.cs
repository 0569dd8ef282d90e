using System.Numerics;

namespace Brenquist.Engine;

// What the window tells, and at which size the game paints.
public sealed partial class Machine
{
    const string KeptWidth = "window_width", KeptHeight = "window_height", KeptMaximised = "window_maximised";

    /// <summary>What tests pretend: all there is without a window, and what happens to a real one besides.</summary>
    WindowState pretended;

    (int Width, int Height) windowSize, openedSize;
    bool keepsShape;
    float share = 1, nextShare = 1;
    bool toldHidden, closePending;

    /// <summary>The game asks whether to end: the close button pressed again ends the program.</summary>
    bool endQuestion;

    /// <summary>At which the game paints. It stands still while the player types into a panel, or the game waits for an answer.</summary>
    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>The window's size in the same pixels: panels have all of it, also while the game's size stands still.</summary>
    internal (int Width, int Height) Room { get; private set; }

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

    /// <summary>Only then the player counts as away: people watch their store beside other work.</summary>
    public bool Minimised { get; private set; }

    /// <summary>Pixels of the screen a painted pixel.</summary>
    internal Vector2 Scale => window == null ? Vector2.One : PictureSize == null ? Window.Scale / Input.Share
        : Window.Scale * Math.Min((float)windowSize.Width / Room.Width, (float)windowSize.Height / Room.Height);

    /// <summary>As the player left it, if he may change it at all.</summary>
    Window? OpenWindow(MachineOptions options)
    {
        const int least = 240, most = 8192;
        keepsShape = !options.FixedSize && !FolderInUse;
        var opened = Window.Open(options.Title, Kept(KeptWidth, options.Width), Kept(KeptHeight, options.Height), options.FixedSize, Input);
        if (opened == null) return null;
        openedSize = Window.Size;
        if (keepsShape && Preferences.GetInt(KeptMaximised) != 0) Window.Maximise();
        return opened;

        int Kept(string key, int usual) => keepsShape && Preferences.Has(key) ? Math.Clamp(Preferences.GetInt(key), least, most) : usual;
    }

    /// <summary>For the next start. A maximised window has its former size to go back to, and what only a small screen made of it isn't kept.</summary>
    void KeepShape()
    {
        if (window == null || !keepsShape) return;
        int maximised = Window.IsMaximised ? 1 : 0;
        if (maximised != Preferences.GetInt(KeptMaximised)) Preferences.Set(KeptMaximised, maximised);
        if (maximised != 0 || windowSize == openedSize) return;
        Preferences.Set(KeptWidth, (int)MathF.Round(windowSize.Width / Window.Fineness));
        Preferences.Set(KeptHeight, (int)MathF.Round(windowSize.Height / Window.Fineness));
    }

    /// <summary>Takes over the window's size and state; answers whether its close button was pressed.</summary>
    bool ReadWindow(bool gameRests = false)
    {
        var state = window == null ? pretended : window.TakeState().With(pretended);
        pretended = pretended with { CloseAsked = false };
        if (state.Minimised != Minimised) Speaker.Pause(state.Minimised);
        Minimised = state.Minimised;
        // A minimised window has no size worth knowing: it keeps its last one.
        if (state is { Minimised: false, Width: > 0, Height: > 0 }) windowSize = (state.Width, state.Height);
        share = nextShare;
        Room = PictureSize ?? (Shared(windowSize.Width), Shared(windowSize.Height));
        if (!gameRests && !Device.IsTyping) (Width, Height) = Room;
        Typeface.FitWindow(Room.Width, Room.Height);
        Input.Share = new((float)Room.Width / windowSize.Width, (float)Room.Height / windowSize.Height);
        return state.CloseAsked;
    }

    int Shared(int pixels) => Math.Max(1, (int)(pixels * share + 0.01f));

    /// <summary>Tells the game that it was hidden or is seen again, and that the player wants to close the window.</summary>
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

    void Pretend(InputKind kind, float x, float y)
    {
        switch (kind)
        {
            case InputKind.Minimise or InputKind.Restore:
                pretended = pretended with { Minimised = kind == InputKind.Minimise };
                break;
            case InputKind.Close:
                pretended = pretended with { CloseAsked = true };
                break;
            case InputKind.Resize:
                pretended = pretended with { Width = (int)x, Height = (int)y };
                if (window != null) Window.Resize((int)x, (int)y);
                break;
        }
    }
}
