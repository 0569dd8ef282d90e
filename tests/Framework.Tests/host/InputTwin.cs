namespace Brenquist.Framework.Tests.host;

/// <summary>The engine without window, whose input a test plays. One step of it is one frame.</summary>
sealed class InputTwin : IGame, IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brenquist");

    public Machine Machine { get; }
    public Action? Updating { get; set; }

    public InputTwin(int width = 1280, int height = 720)
    {
        Machine = new(new() { Windowed = false, Clock = new StepClock(), DataFolder = folder.FullName, Width = width, Height = height });
        Machine.Begin(this);
    }

    public void Frame() => Machine.Step();

    public void Press(params KeyCode[] keys)
    {
        foreach (var key in keys) Machine.Input.Send(InputKind.Press, key);
        Frame();
    }

    public void Release(params KeyCode[] keys)
    {
        foreach (var key in keys) Machine.Input.Send(InputKind.Release, key);
        Frame();
    }

    public void Dispose()
    {
        Machine.Dispose();
        folder.Delete(recursive: true);
    }

    void IGame.Awake() { }
    void IGame.Start() { }
    void IGame.Update() => Updating?.Invoke();
    void IGame.LateUpdate() { }
    void IGame.PaintTargets() { }
    void IGame.Paint(DrawList screen) { }
    void IGame.Focus(bool gained) { }
    void IGame.Pause(bool paused) { }
    void IGame.CloseAsked() { }
    void IGame.Quit() { }
}
