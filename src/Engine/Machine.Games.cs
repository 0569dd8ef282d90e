namespace Brenquist.Engine;

// The game that runs, and the one that takes its place.
public sealed partial class Machine
{
    IGame game = null!;
    Action update = null!, follow = null!, lateUpdate = null!, paintTargets = null!, paint = null!;    // made once: a frame allocates nothing
    (Action Leave, Func<IGame> Make)? next;

    /// <summary>Another one for each game: what belongs to a game knows by it whether its time is over.</summary>
    internal static object? Life { get; private set; }

    public void Begin(IGame game)
    {
        this.game = game;
        (update, lateUpdate, paintTargets, paint) = (game.Update, game.LateUpdate, game.PaintTargets, () => game.Paint(screen));
        Action picture = Picture;
        follow = () => game.Follow(picture);
        closePending |= ReadWindow();
        Guard(game.Awake);
        Guard(game.Start);
        frameDue = Clock.Elapsed;
    }

    /// <summary>Another game takes the running one's place when this frame has ended. Window, files and threads stay.</summary>
    public void Replace(Action leave, Func<IGame> make) => next = (leave, make);

    void Succeed(Action leave, Func<IGame> make)
    {
        next = null;
        Device.AnswerAllAsBack();
        Guard(leave);
        Life = new();
        Input.Mute();    // what is pressed was meant for the other one
        if (!Guard(() => Begin(make()))) Quit(1);
    }
}
