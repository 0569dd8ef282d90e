using Brenquist.Engine;

namespace main;

/// <summary>The sky over the site where the store will stand.</summary>
sealed class EmptySky(Machine machine) : IGame
{
    static readonly Rgba Sky = new(116, 191, 238, 255);

    public void Awake() { }
    public void Start() { }
    public void Update() { }
    public void LateUpdate() { }
    public void PaintTargets() { }

    public void Paint(DrawList screen)
    {
        var corners = screen.Quad(null);
        corners[0] = new() { Color = Sky };
        corners[1] = new() { X = machine.Width, Color = Sky };
        corners[2] = new() { X = machine.Width, Y = machine.Height, Color = Sky };
        corners[3] = new() { Y = machine.Height, Color = Sky };
    }

    public void Focus(bool gained) { }
    public void Pause(bool paused) { }
    public void CloseAsked() => machine.Quit();
    public void Quit() { }
}
