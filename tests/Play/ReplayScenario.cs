using System.Security.Cryptography;

namespace Brenquist.Play;

/// <summary>
/// The first months of a store are recorded with the mouse, played again by a second process, and a third one is killed
/// while it records: the run repeats itself, and the player's files stay as they are.
/// </summary>
static class ReplayScenario
{
    const int Weeks = 9;
    const string Week = "week ", Outcome = "outcome ";

    /// <summary>Buttons of the title and the first pages, and what answers a page in the store.</summary>
    static readonly (float X, float Y) Start = (653, 525), NewGame = (640, 461), Confirm = (498, 424), Page = (640, 400), Back = (1208, 668);

    public static int Repeats()
    {
        var check = new Check();
        var folder = Directory.CreateTempSubdirectory("brenquist");
        string player = Path.Combine(folder.FullName, "player");
        using (var machine = new Machine(new() { Windowed = false, DataFolder = player })) machine.Saves.Put("keepsake", [1, 2, 3]);
        string before = Content(player);

        string recorded = Run(check, "record", folder.FullName), played = Run(check, "play-recorded", folder.FullName);
        check.True($"a store was open: {recorded}", recorded != "");
        check.Same("money, people and date", recorded, played);
        check.Same("the player's files", before, Content(player));

        using (var child = Listen("record", folder.FullName))
        {
            while (child.Output.ReadLine() is { } line && !line.StartsWith(Week, StringComparison.Ordinal)) { }
            check.Same("it still records", false, child.HasEnded);
            child.Kill();
            child.End(TimeSpan.FromSeconds(10));
        }
        check.Same("the player's files after a kill", before, Content(player));
        folder.Delete(recursive: true);
        return check.Failures;
    }

    /// <summary>What a killed process leaves in the temporary folder goes with ours.</summary>
    static Child Listen(string what, string folder) => Child.Listen([what, Path.Combine(folder, "player")], ("TMPDIR", folder));

    static string Run(Check check, string what, string folder)
    {
        using var child = Listen(what, folder);
        var errors = child.Errors.ReadToEndAsync();
        string[] lines = child.Output.ReadToEnd().Split('\n');
        int code = child.End(TimeSpan.FromSeconds(10));
        check.True($"{what} ended with {code}: {errors.Result}", code == 0);
        return lines.LastOrDefault(line => line.StartsWith(Outcome, StringComparison.Ordinal)) ?? "";
    }

    static string Content(string player) => string.Join('\n', Directory.GetFiles(player, "*", SearchOption.AllDirectories)
        .Where(file => !file.Contains("replays")).Order().Select(file => $"{file} {Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(file)))}"));

    public static int Record(string player) => Play(player, "DEVCMD_REPLAY_RECORD=on", play =>
    {
        play.Frames(320);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[Start, NewGame, Confirm])
        {
            play.Click(x, y);
            play.Frames(10);
        }
        play.Until(() => AppData.GetInstance().save_ != null);
        // For developers this button hurries the store.
        play.Do(() => play.Machine.Input.Send(InputKind.Press, KeyCode.MouseRight));
        int page = 0, began = play.Read(Time);
        for (int week = 1; week <= Weeks;)
        {
            if (play.Read(() => FormManagerBase.instance_.GetTopForm() is not TestForm))
            {
                var (x, y) = ++page % 8 == 0 ? Back : Page;
                play.Click(x, y);
                play.Frames(2);
                if (page > 1000) throw new ScenarioException("a page isn't answered");
                continue;
            }
            play.Frames(10);
            if (play.Read(Time) - began < (week - 0.5) * AppData.WEEK_SECOND) continue;    // while guests are in the store
            Console.WriteLine($"{Week}{week++}");
        }
    });

    public static int Replay(string player) => Play(player, "DEVCMD_REPLAY_PLAY=default", play => play.Ends(() => play.Until(() => false, seconds: 600)));

    static int Play(string player, string word, Action<Driver> scenario)
    {
        var words = DeveloperWords.Parse(["--developer", word, "PTW=on"]);
        using var replay = ActionReplay.Create(words, player)!;
        var options = replay.Change(new() { Windowed = false, Title = "Brenquist", Locale = "ja-JP", Developer = words }, player) with { Clock = new StepClock() };
        int failures = Driver.Run(options, machine =>
        {
            replay.Begin(machine);
            return new Watched();
        }, play =>
        {
            play.Where = () => FormManagerBase.instance_?.GetTopForm()?.ToString() ?? "nowhere";
            play.Until(() => FormManagerBase.instance_?.GetTopForm() is TitleForm);
            scenario(play);
        });
        replay.End();
        return failures;
    }

    static int Time()
    {
        int[] save = AppData.GetInstance().save_.ints;
        int weeks = (save[AppData.SAVEI_YEAR] * 12 + save[AppData.SAVEI_MONTH]) * 4 + save[AppData.SAVEI_WEEK];
        return weeks * AppData.WEEK_SECOND + save[AppData.SAVEI_TIME];
    }

    /// <summary>The game, which tells at its end what the store had come to.</summary>
    sealed class Watched : Main
    {
        string outcome = "";

        protected override void OnUpdate()
        {
            base.OnUpdate();
            if (IsTermination() || AppData.GetInstance().save_ is not { } save) return;
            float places = HumanManager.GetInstance().human_k.Sum(person => person.pos.x);
            outcome = $"{Outcome}{save.lngs[AppData.SAVEL_MONEY]} money, people at {places}, date {Time()}";
        }

        protected override void OnDestroy()
        {
            base.OnDestroy();
            Console.WriteLine(outcome);
        }
    }
}
