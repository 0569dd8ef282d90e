using Brenquist.Tests;

namespace Brenquist.Play;

/// <summary>A year of a game as it ships: no connection, no browser, no file but in the player's folder.</summary>
static class SilenceScenario
{
    const int Frames = 400_000;    // about thirty times as many as a year takes

    /// <summary>The player's whole world is an empty folder.</summary>
    public static int Silence()
    {
        if (!OperatingSystem.IsLinux()) return Tools.Skipped;    // elsewhere no HOME moves the player's folder: his own store would be played
        var check = new Check();
        var world = Directory.CreateTempSubdirectory("brenquist");
        string program = AppContext.BaseDirectory, home = world.CreateSubdirectory("home").FullName, temporary = world.CreateSubdirectory("temporary").FullName;
        string[] installed = Files(program);
        using (var child = Child.Listen(["silent-year", home], ("HOME", home), ("TMPDIR", temporary),
            ("XDG_CONFIG_HOME", null), ("XDG_DATA_HOME", null), ("XDG_CACHE_HOME", null), ("DOTNET_EnableDiagnostics", "0")))
        {
            check.Same("failures of the year", 0, child.End(TimeSpan.FromMinutes(3)));
            Console.Error.Write(child.Errors.ReadToEnd());
        }
        string own = Path.DirectorySeparatorChar + "Brenquist" + Path.DirectorySeparatorChar;
        string[] written = Files(world.FullName);
        check.True("the game was saved", written.Any(file => file.Contains(own)));
        check.Same("files elsewhere", "", string.Join(' ', written.Where(file => !file.Contains(own))));
        check.Same("files of the program", string.Join(' ', installed), string.Join(' ', Files(program)));
        world.Delete(recursive: true);
        return check.Failures;
    }

    static string[] Files(string folder) =>
        [.. Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(file => $"{file}:{File.GetLastWriteTimeUtc(file).Ticks}").Order()];

    /// <summary>From the first start to the next April; whoever plays only reads what comes, and at times goes back, in no rhythm that a page could share.</summary>
    public static int Year(string home)
    {
        var check = new Check();
        List<string> links = [];
        using var connections = new Connections();
        using var machine = new Machine(new() { Title = "Brenquist", Windowed = false, Clock = new StepClock() });
        check.True("the player's folder lies at home", machine.DataFolder.StartsWith(home, StringComparison.Ordinal));
        machine.Device.Opening = link =>
        {
            links.Add(link);
            return true;
        };
        machine.Device.Answer = _ => new(0);
        using var errors = new ErrorWatch();
        machine.Begin(new main.Main());
        var chance = new Random(1);
        var key = KeyCode.Return;
        bool aYear = false;
        for (int frame = 0; frame < Frames && !aYear; frame++)
        {
            machine.Step();
            var top = FormManagerBase.instance_?.GetTopForm();
            if (top is BootForm) Thread.Sleep(1);    // the loader works in real time
            else if (frame % 4 == 2) machine.Input.Send(InputKind.Release, key);
            else if (frame % 4 == 0 && top is not TestForm) machine.Input.Send(InputKind.Press, key = chance.Next(16) == 0 ? KeyCode.Escape : KeyCode.Return);
            aYear = top is TestForm && AppData.GetInstance().save_.ints[AppData.SAVEI_YEAR] == 1;
        }
        check.True("a year passed", aYear);
        check.Same("errors in the log", "", errors.Without(null));
        check.Same("connections", "", string.Join(' ', connections.Made));
        check.Same("opened links", "", string.Join(' ', links));
        return check.Failures;
    }
}
