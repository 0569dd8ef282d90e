namespace Brenquist.Engine;

/// <summary>What runs on a <see cref="Machine"/>: one call for each step of a frame and of the program's life.</summary>
public interface IGame
{
    void Awake();
    void Start();
    void Update();
    void LateUpdate();
    void PaintTargets();
    void Paint(DrawList screen);

    /// <summary>
    /// Between two frames the game may show another picture, of what the player drags: it calls <paramref name="paint"/>,
    /// and leaves everything as it was.
    /// </summary>
    void Follow(Action paint) { }
    void Focus(bool gained);

    /// <summary>Paused means minimised: a window that merely isn't in front goes on.</summary>
    void Pause(bool paused);

    /// <summary>
    /// The window's close button: the game calls <see cref="Machine.Quit"/>, or not. A question that blocks in here or
    /// in the update that follows is the end question: the button pressed again meanwhile ends the program.
    /// </summary>
    void CloseAsked();

    /// <summary>The last call.</summary>
    void Quit();
}
