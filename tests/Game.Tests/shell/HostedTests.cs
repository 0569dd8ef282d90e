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
        Copy(packaged, assets);
        Copy(packaged, Path.Combine(assets, "Brenquist.Game"));
        Console.SetError(errors);
        Log.SetListener(this);
        machine = new(new()
        {
            Windowed = false, Clock = new StepClock(), AssetFolder = assets, DataFolder = Path.Combine(folder.FullName, "player"), Locale = "en-US", Width = 1280, Height = 720,
        });
    }

    static void Copy(string from, string to)
    {
        foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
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

    TitleForm WaitForTitle()
    {
        for (int i = 0; i < 20_000; i++)
        {
            if (FormManagerBase.instance_?.GetTopForm() is TitleForm title) return title;
            machine.Step();
            if (i % 10 == 0) Thread.Sleep(1);    // the loader works in real time
        }
        throw new TimeoutException($"no title, but {FormManagerBase.instance_?.GetTopForm()}");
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
