namespace Brenquist.Game.Tests.shell;

/// <summary>The game can host itself: it begins anew each time, whatever the other one left in its variables.</summary>
public sealed class HostedTests : IDisposable, LogListener
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brenquist");
    readonly Machine machine;
    readonly TextWriter console = Console.Error;
    readonly StringWriter errors = new();

    public HostedTests()
    {
        string packaged = Path.Combine(AppContext.BaseDirectory, "Data"), assets = Path.Combine(folder.FullName, "assets");
        Folders.Copy(packaged, assets);
        Folders.Copy(packaged, Path.Combine(assets, "Brenquist.Game"));
        Console.SetError(errors);
        Log.SetListener(this);
        machine = new(new()
        {
            Windowed = false, Clock = new StepClock(), AssetFolder = assets, DataFolder = Path.Combine(folder.FullName, "player"), Locale = "en-US", Width = 1280, Height = 720,
        });
    }

    void LogListener.OnRecvLog(string? log) => errors.WriteLine(log);

    public void Dispose()
    {
        Log.SetListener(null);
        Console.SetError(console);
        Offscreen.DisposeAll();
        machine.Dispose();
        folder.Delete(recursive: true);
        (Config.MULTIPLE_PACKAGE, TestForm.imgOffscreen) = (false, null);
    }

    static FormBase? Top => FormManagerBase.instance_?.GetTopForm();

    TitleForm WaitForTitle()
    {
        Waiting.Until(() => Top is TitleForm, machine.Step, () => $"{Top}");
        return (TitleForm)Top!;
    }

    [Fact]
    public void TheTitleStandsAgain()
    {
        Config.MULTIPLE_PACKAGE = true;
        machine.Begin(new Main());
        var titles = new HashSet<TitleForm> { WaitForTitle() };
        foreach (string name in new[] { "Brenquist.Game", "" })
        {
            ApplicationManager.Boot(name, BootFlags.Default);
            machine.Step();
            Assert.Equal(name == "", ApplicationManager.IsRootApplication);
            Assert.True(titles.Add(WaitForTitle()));
            for (int i = 0; i < 250; i++) machine.Step();
        }
        Assert.Equal("", errors.ToString());
    }
}
