namespace Brenquist.Game.Tests.develop;

public sealed class ReplayTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brenquist");

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>What a run leaves behind: where all people stand tells whether anything went another way.</summary>
    sealed record Outcome(long Money, int People, int Week, int Time, int Frame);

    Outcome Run(string word, Action<Machine, int>? play)
    {
        var words = DeveloperWords.Parse(["--developer", .. word.Split(' '), "PTW=on"]);
        using var replay = ActionReplay.Create(words, folder.FullName);
        Assert.NotNull(replay);
        var options = new MachineOptions { Windowed = false, Developer = words, Width = 1280, Height = 720, Locale = "ja-JP" };
        using var machine = new Machine(replay.Change(options, folder.FullName) with { Clock = new StepClock() });
        machine.Device.Answer = request => new(0, request.Text == "" ? null : "Lumo");
        replay.Begin(machine);
        machine.Begin(new Main());
        Waiting.Until(() => FormManagerBase.instance_.GetTopForm() is TitleForm, machine.Step);
        Outcome last = new(0, 0, 0, 0, 0);
        for (int frame = 0; frame < 1500 && !machine.Ending; frame++)
        {
            play?.Invoke(machine, frame);
            machine.Step();
            if (machine.Ending || AppData.GetInstance().save_ is not { } save) continue;
            last = new(save.lngs[AppData.SAVEL_MONEY], HumanManager.GetInstance().human_k.Sum(person => (int)person.pos.x), save.ints[AppData.SAVEI_WEEK], save.ints[AppData.SAVEI_TIME], frame);
        }
        replay.End();
        TestForm.imgOffscreen = null;
        Offscreen.DisposeAll();
        return last;
    }

    [Fact]
    public void ARunRepeatsItself()
    {
        File.WriteAllText(Path.Combine(folder.FullName, "preferences"), "{}");
        string before = Content();
        var random = new Random(5);
        // Clicks all over the window: a store opens, menus come and go.
        var recorded = Run("DEVCMD_REPLAY_RECORD=on", (machine, frame) =>
        {
            bool opened = AppData.GetInstance().save_ != null;
            if (frame % 7 == 0) machine.Input.Send(InputKind.Move, x: opened ? random.Next(1280) : 640, y: opened ? random.Next(600) : 520 - frame / 7 % 3 * 120);
            if (frame % 7 == 2) machine.Input.Send(InputKind.Press, KeyCode.MouseLeft);
            if (frame % 7 == 4) machine.Input.Send(InputKind.Release, KeyCode.MouseLeft);
        });
        Assert.Equal(before, Content());
        var played = Run("DEVCMD_REPLAY_PLAY=default", null);
        Assert.True(recorded.Time + recorded.Week > 0, "no store was opened");
        Assert.Equal(recorded, played);
        Assert.Equal(before, Content());
    }

    /// <summary>It begins with the games of a recorded run, but not with its clicks.</summary>
    [Fact]
    public void ANewRecordingKeepsTheGamesOfAnOldOne()
    {
        string file = Path.Combine(folder.FullName, "replays", "default.bin");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var click = new ActionReplay.Record(new(640, 400, 0, new(true, true, false), new(false, false, false)), true);
        File.WriteAllBytes(file, ActionReplay.Save(new(false, [.. Enumerable.Repeat(click, 100)], [("mine", [1, 2])])));
        Run("DEVCMD_REPLAY_RECORD=on DEVCMD_REPLAY_PLAY=default", (machine, frame) =>
        {
            if (frame == 3) machine.Quit();
        });
        var again = ActionReplay.Load(File.ReadAllBytes(file));
        Assert.Contains(again.Files, game => game.Name == "mine");
        Assert.InRange(again.Records.Count, 0, 4);
    }

    /// <summary>The player's files, without the recorded runs.</summary>
    string Content() => string.Join('\n', folder.GetFiles("*", SearchOption.AllDirectories).Where(file => file.Directory!.Name != "replays")
        .Select(file => $"{file.FullName} {Convert.ToHexString(System.Security.Cryptography.MD5.HashData(File.ReadAllBytes(file.FullName)))}").Order());

    [Fact]
    public void FilesOldNewAndCutShort()
    {
        var mouse = new MouseFrame(3, 4, 0.1f, new(true, true, false), new(false, false, true));
        byte[] data = ActionReplay.Save(new(false, [new(mouse, true)], [("a", [1, 2])]));
        var run = ActionReplay.Load(data);
        Assert.Equal((false, new ActionReplay.Record(mouse, true)), (run.Old, run.Records.Single()));
        Assert.Equal(("a", 2), (run.Files.Single().Name, run.Files.Single().Data.Length));

        byte[] old = [0, 0, 0, 11, .. Enumerable.Repeat<byte[]>([0, 0, 0, 0, 0, 0, 0, 0, .. new byte[12], 1, 1, 0], 11).SelectMany(record => record)];
        Assert.Equal((true, 11, true), (ActionReplay.Load(old).Old, ActionReplay.Load(old).Records.Count, ActionReplay.Load(old).Records[10].Mouse.Left.Down));
        for (int length = 0; length < data.Length; length++) Assert.ThrowsAny<IOException>(() => ActionReplay.Load(data[..length]));
        string replays = Directory.CreateDirectory(Path.Combine(folder.FullName, "replays")).FullName;
        File.WriteAllBytes(Path.Combine(replays, "cut.bin"), data[..^1]);
        var words = new Dictionary<string, string> { ["DEVCMD_REPLAY_PLAY"] = "cut" };
        Assert.Equal("The recording cut can't be read.", Assert.Throws<ArgumentException>(() => ActionReplay.Create(words, folder.FullName)).Message);
        // Two thousand million are announced: records, games, letters of a name, bytes of a game. Nothing becomes as large.
        foreach (int length in (int[])[4, 39, 43, 48])
        {
            byte[] lying = [.. data];
            lying[length] = 0x7F;
            long before = GC.GetAllocatedBytesForCurrentThread();
            Assert.ThrowsAny<IOException>(() => ActionReplay.Load(lying));
            Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < 1_000_000, $"length at {length}");
        }
    }
}
