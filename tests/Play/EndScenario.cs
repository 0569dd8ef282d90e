namespace Brenquist.Play;

/// <summary>A program that the system ends saves the store first.</summary>
static class EndScenario
{
    /// <summary>Ctrl+C, a closed terminal, and the end of the system's session, which comes as two signals.</summary>
    public static int Ended()
    {
        if (!OperatingSystem.IsLinux()) return Tools.Skipped;
        var check = new Check();
        foreach (string[] signals in (string[][])[["INT"], ["HUP"], ["TERM", "HUP"]])
        {
            string when = string.Join(" and ", signals);
            var folder = Directory.CreateTempSubdirectory("brenquist");
            // What a shell starts beside itself ignores Ctrl+C, and all that it starts in turn.
            using (var child = Child.Tool("env", ["--default-signal", "dotnet", typeof(EndScenario).Assembly.Location, "open", folder.FullName]))
            {
                child.Output.ReadLine();    // the store is open
                foreach (string signal in signals) child.Signal(signal);
                check.Same($"exit code after {when}", 0, child.End(TimeSpan.FromSeconds(10)));
            }
            KillScenario.OnTitle(folder.FullName, data => check.True($"the new store was saved after {when}", data.HasGame(0, auto: true)));
            folder.Delete(recursive: true);
        }
        LoseScreen(check);
        EndHanging(check);
        return check.Failures;
    }

    /// <summary>It can't save any more: whoever asks again means it.</summary>
    static void EndHanging(Check check)
    {
        var folder = Directory.CreateTempSubdirectory("brenquist");
        using (var child = Child.Listen(["hang", folder.FullName]))
        {
            child.Output.ReadLine();
            child.Signal("TERM");
            Thread.Sleep(1500);
            check.True("a hanging program waits for a second signal", !child.HasEnded);
            child.Signal("TERM");
            check.True("and ends then", child.End(TimeSpan.FromSeconds(10)) > 0);
        }
        folder.Delete(recursive: true);
    }

    public static int Hang(string folder)
    {
        using var machine = new Machine(new() { Windowed = false, DataFolder = folder });
        machine.BetweenFrames = () =>
        {
            Console.WriteLine("hanging");
            Thread.Sleep(Timeout.Infinite);
        };
        return machine.Run(new main.Main());
    }

    /// <summary>A session that ends may take the screen away before it ends the programs.</summary>
    static void LoseScreen(Check check)
    {
        if (!Tools.Has("Xvfb")) return;
        var folder = Directory.CreateTempSubdirectory("brenquist");
        using (var screen = Child.Tool("Xvfb", ["-displayfd", "1"]))
        using (var child = Child.Listen(["open-window", folder.FullName], ("DISPLAY", $":{screen.Output.ReadLine()}")))
        {
            child.Output.ReadLine();
            screen.Signal("TERM");
            check.True("it ends with its screen", child.End(TimeSpan.FromSeconds(10)) >= 0);
        }
        KillScenario.OnTitle(folder.FullName, data => check.True("the new store was saved when the screen went", data.HasGame(0, auto: true)));
        folder.Delete(recursive: true);
    }

    public static int OpenWithWindow(string folder) => Open(folder, windowed: true);
    public static int Open(string folder) => Open(folder, windowed: false);

    /// <summary>Opens a new store and keeps it open.</summary>
    static int Open(string folder, bool windowed)
    {
        using var machine = new Machine(new() { Windowed = windowed, DataFolder = folder });
        machine.BetweenFrames = () =>
        {
            var data = AppData.GetInstance();
            switch (FormManagerBase.instance_?.GetTopForm())
            {
                case TitleForm when data.save_ == null:
                    data.NewGame(0, "Rosa");
                    Array.Fill(data.eventNum_, 1);    // nobody has anything to say
                    FormManager.GetInstance().ChangeCurrentForm(data.frmTest_);
                    break;
                case TestForm when data.save_.ints[AppData.SAVEI_TIME] > 0:
                    machine.BetweenFrames = null;
                    Console.WriteLine("open");
                    break;
            }
        };
        return machine.Run(new main.Main());
    }
}
