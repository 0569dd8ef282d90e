namespace Brenquist.Play;

/// <summary>The smallest program: a sky, and whatever a scenario hangs into its frames.</summary>
sealed class SkyProgram(Machine machine) : IGame
{
    public Action? Updating { get; set; }
    public Action<DrawList>? Painting { get; set; }

    /// <summary>The close button; it ends the program unless a scenario wants something else.</summary>
    public Action Closing { get; set; } = () => machine.Quit();
    public List<string> Life { get; } = [];
    public int Updates { get; private set; }

    public void Awake() { }
    public void Start() { }

    public void Update()
    {
        Updates++;
        Updating?.Invoke();
    }

    public void LateUpdate() { }
    public void PaintTargets() { }

    public void Paint(DrawList screen)
    {
        screen.Fill(0, 0, machine.Width, machine.Height, new(116, 191, 238, 255));
        Painting?.Invoke(screen);
    }

    public void Focus(bool gained) => Life.Add(gained ? "focus" : "blur");
    public void Pause(bool paused) => Life.Add(paused ? "pause" : "resume");

    public void CloseAsked()
    {
        Life.Add("close");
        Closing();
    }

    public void Quit() => Life.Add("quit");
}
