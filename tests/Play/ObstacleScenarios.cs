namespace Brenquist.Play;

/// <summary>Computers that lack something: one sentence that a player understands, and no crash.</summary>
static class ObstacleScenarios
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    public static int Obstacles()
    {
        if (!OperatingSystem.IsLinux() || !Tools.Has("Xvfb")) return Tools.Skipped;
        var check = new Check();
        string folder = Path.GetTempFileName();    // a file where the data folder should be: nothing can be stored

        using (var child = Child.Listen(["stay", folder], ("DISPLAY", null), ("WAYLAND_DISPLAY", null)))
        {
            check.Same("exit code without display", 1, child.End(Patience));
            check.Same("words without display", "The game needs a screen: no display was found.", child.Errors.ReadToEnd().TrimEnd());
        }

        using (var screen = Child.Tool("Xvfb", ["-extension", "GLX", "-displayfd", "1"]))
        {
            using var child = Child.Listen(["stay", folder], ("DISPLAY", ":" + screen.Output.ReadLine()));
            check.Same("exit code without GL", 1, child.End(Patience));
            check.Same("words without GL", "The window could not be opened: this display offers no OpenGL.", child.Errors.ReadToEnd().TrimEnd());
        }

        using (var child = Child.Listen(["stay", folder], ("MESA_GL_VERSION_OVERRIDE", "2.1")))
        {
            check.Same("exit code with an old GL", 1, child.End(Patience));
            check.Same("words with an old GL", "The window could not be opened: this computer offers no OpenGL 3.3.", child.Errors.ReadToEnd().TrimEnd());
        }

        using (var screen = Child.Tool("Xvfb", ["-terminate", "-displayfd", "1"]))
        {
            using var child = Child.Listen(["stay", folder], ("DISPLAY", ":" + screen.Output.ReadLine()));
            check.Same("exit code on a display that ends with its last connection", 0, child.End(Patience));
        }

        string fonts = Path.GetTempFileName();
        File.WriteAllText(fonts, "<fontconfig><dir>/nowhere</dir></fontconfig>");
        using (var child = Child.Listen(["stay", folder], ("PULSE_SERVER", "none"), ("FONTCONFIG_FILE", fonts)))
        {
            child.Output.ReadLine();
            check.Same("exit code, though a worker waits", 0, child.End(Patience));
            string[] words = child.Errors.ReadToEnd().TrimEnd().Split('\n');
            check.Same("words without sound, letters and data folder", 3, words.Length);
            foreach (string sentence in (string[])["No sound card", "No font with Japanese letters", "The settings could not be stored"])
                check.True($"{sentence} among: {string.Join(" / ", words)}", words.Any(word => word.StartsWith(sentence, StringComparison.Ordinal)));
        }
        WithoutLibrary(check, folder);
        File.Delete(folder);
        File.Delete(fonts);
        SecondProgram(check);
        return check.Failures;
    }

    /// <summary>As on a processor for which there is no window library.</summary>
    static void WithoutLibrary(Check check, string folder)
    {
        var program = Directory.CreateTempSubdirectory("brenquist");
        foreach (string file in Directory.GetFiles(AppContext.BaseDirectory)) File.Copy(file, Path.Combine(program.FullName, Path.GetFileName(file)));
        using (var child = Child.Tool("dotnet", [Path.Combine(program.FullName, "Brenquist.Play.dll"), "stay", folder]))
        {
            check.Same("exit code without the window library", 1, child.End(Patience));
            check.True("it is named in a sentence", child.Errors.ReadToEnd().StartsWith("The window could not be opened: a library is missing", StringComparison.Ordinal));
        }
        program.Delete(recursive: true);
    }

    /// <summary>The game itself, started twice by one player; where it was published, the one that players get.</summary>
    static void SecondProgram(Check check)
    {
        var home = Directory.CreateTempSubdirectory("brenquist");
        string[] game = [Environment.GetEnvironmentVariable("BRENQUIST_PROGRAM") ?? typeof(main.Main).Assembly.Location];
        (string, string?)[] player = [("XDG_CONFIG_HOME", home.FullName), ("PULSE_SERVER", "none"), ("LC_ALL", "en_US.UTF-8")];
        using (var first = Child.Tool("dotnet", game, player))
        {
            first.Errors.ReadLine();    // no sound card: it has the folder now
            using var second = Child.Tool("dotnet", game, player);
            string? words;
            do words = second.Errors.ReadLine(); while (words?.StartsWith("No sound card", StringComparison.Ordinal) == true);
            check.Same("words of a second program", "The game is already running.", words);
            check.True("the first one goes on", !first.HasEnded);
        }
        home.Delete(recursive: true);
    }

    /// <summary>Ends by itself after a few frames, while a worker still waits, and says when.</summary>
    public static int Stay(string folder)
    {
        using var machine = new Machine(new() { Title = "Brenquist", DataFolder = folder });
        new Thread(Wait) { IsBackground = true }.Start();
        var program = new SkyProgram(machine);
        program.Updating = () =>
        {
            machine.Device.Toast("…");
            if (program.Updates < 5) return;
            machine.Preferences.Set("seen", 1);
            Console.WriteLine("end");
            machine.Quit();
        };
        return machine.Run(program);

        void Wait()
        {
            try
            {
                machine.Clock.Sleep(60_000);
            }
            catch (ThreadEndException)
            {
                // What it waited for.
            }
        }
    }
}
