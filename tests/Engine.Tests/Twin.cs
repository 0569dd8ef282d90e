namespace Brenquist.Engine.Tests;

/// <summary>A machine without window, on a clock that moves with its frames, with a program that tests hang their code into.</summary>
sealed class Twin : IGame, IDisposable
{
    public Machine Machine { get; }
    public DirectoryInfo Folder { get; }
    public Action? Updating { get; set; }
    public Action<DrawList>? Painting { get; set; }
    public Action? Closing { get; set; }
    public List<string> Life { get; } = [];
    public int Updates { get; private set; }

    readonly bool ownFolder;

    /// <param name="folder">The player's files; without one, a fresh folder that goes with the twin.</param>
    public Twin(DirectoryInfo? folder = null)
    {
        ownFolder = folder == null;
        Folder = folder ?? Directory.CreateTempSubdirectory("brenquist");
        Machine = new(new() { Windowed = false, Clock = new StepClock(), DataFolder = Folder.FullName });
        Machine.Begin(this);
    }

    public Device Device => Machine.Device;
    public InputState Input => Machine.Input;

    public void Frames(int count)
    {
        for (int i = 0; i < count; i++) Machine.Step();
    }

    /// <summary>Runs something inside the next update, as the game would.</summary>
    public T InUpdate<T>(Func<T> call)
    {
        T result = default!;
        Updating = () =>
        {
            Updating = null;
            result = call();
        };
        Machine.Step();
        return result;
    }

    public void Tap(KeyCode key)
    {
        Input.Send(InputKind.Press, key);
        Input.Send(InputKind.Release, key);
    }

    public void Dispose()
    {
        Machine.Dispose();
        if (ownFolder) Folder.Delete(recursive: true);
    }

    void IGame.Awake() { }
    void IGame.Start() { }

    void IGame.Update()
    {
        Updates++;
        Updating?.Invoke();
    }

    void IGame.LateUpdate() { }
    void IGame.PaintTargets() { }
    void IGame.Paint(DrawList screen) => Painting?.Invoke(screen);
    void IGame.Focus(bool gained) => Life.Add(gained ? "focus" : "blur");
    void IGame.Pause(bool paused) => Life.Add(paused ? "pause" : "resume");

    void IGame.CloseAsked()
    {
        Life.Add("close");
        Closing?.Invoke();
    }

    void IGame.Quit() => Life.Add("quit");
}
