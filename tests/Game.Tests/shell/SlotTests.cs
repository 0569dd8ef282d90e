namespace Brenquist.Game.Tests.shell;

/// <summary>The title offers what lies in the player's folder, and nothing there is replaced without a question.</summary>
public sealed class SlotTests : IDisposable
{
    const string Settings = "k0000", Manual1 = "k0001", Auto1 = "k0003", Auto2 = "k0004";

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brenquist");

    public void Dispose() => folder.Delete(recursive: true);

    string PathOf(string file) => Path.Combine(folder.FullName, "saves", file);

    /// <summary>The whole program, started in earnest up to the title, with a player's keys.</summary>
    sealed class Started : IDisposable
    {
        readonly Machine machine;
        public readonly List<PanelRequest> Asked = [];

        public Started(DirectoryInfo folder, int steps = 220)
        {
            machine = new(new() { Windowed = false, Clock = new StepClock(), DataFolder = folder.FullName, Locale = "en-US", Width = 1280, Height = 720 });
            machine.Device.Answer = request =>
            {
                Asked.Add(request);
                return new(0, "Fresh");
            };
            machine.Begin(new Main());
            Until(() => Top is TitleForm || machine.Ending);
            for (int i = 0; i < steps; i++) machine.Step();    // the curtain opens
        }

        /// <summary>It didn't get to the title.</summary>
        public bool HasEnded => machine.Ending;

        public static FormBase? Top => FormManagerBase.instance_?.GetTopForm();

        public void Until(Func<bool> condition) => Waiting.Until(condition, machine.Step, () => $"at {Top}; asked: {string.Join(' ', Asked)}");

        public void Press(params KeyCode[] keys)
        {
            foreach (var key in keys)
            {
                machine.Input.Send(InputKind.Press, key);
                machine.Step();
                machine.Input.Send(InputKind.Release, key);
                for (int i = 0; i < 6; i++) machine.Step();
            }
        }

        /// <summary>Over "start".</summary>
        public void Click(int steps)
        {
            machine.Input.Send(InputKind.Move, x: 640, y: 524);
            machine.Input.Send(InputKind.Press, KeyCode.MouseLeft);
            for (int i = 0; i < steps; i++) machine.Step();
            machine.Input.Send(InputKind.Release, KeyCode.MouseLeft);
            for (int i = 0; i < 6; i++) machine.Step();
        }

        public void Dispose()
        {
            Offscreen.DisposeAll();
            machine.Dispose();
            TestForm.imgOffscreen = null;
        }
    }

    /// <summary>A store of some weeks, saved as the table says: by hand, and by itself.</summary>
    void Play(int slot, string name, int week, bool byHand)
    {
        using var game = new GameProgram(folder: folder);
        game.LoadTables();
        game.Data.LoadSystem();
        game.Data.NewGame(slot, name);
        game.Data.save_.ints[AppData.SAVEI_WEEK] = week;
        Array.Fill(game.Data.eventNum_, 1);    // nobody has anything to say
        game.Data.SaveGame(auto: true);
        if (byHand) game.Data.SaveGame();
    }

    /// <summary>At whichever of the last steps it begins, and however long it is held.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(12)]
    public void AClickThatOutlastsTheOpeningStartsNothing(int held)
    {
        for (int steps = 190; steps <= 196; steps++) Assert.False(Starts(steps));
        Assert.True(Starts(200));

        bool Starts(int steps)
        {
            using var game = new Started(folder, steps);
            game.Click(held);
            return Started.Top!.ToString() != "TitleForm:0";
        }
    }

    [Fact]
    public void AGameThatWasOnlySavedByItselfGoesOn()
    {
        Play(0, "Rosa", 2, byHand: false);
        byte[] before = File.ReadAllBytes(PathOf(Auto1));
        using var game = new Started(folder);
        game.Press(KeyCode.Return, KeyCode.Return);
        game.Until(() => AppData.GetInstance().save_ != null);
        Assert.Equal("Rosa", AppData.GetInstance().save_.strs[AppData.SAVES_NAME]);
        Assert.Equal(before, File.ReadAllBytes(PathOf(Auto1)));
    }

    [Fact]
    public void TheHandLiesWhereThePlayerLeftOff()
    {
        Play(1, "Rosa", 1, byHand: true);
        Play(1, "Rosa", 3, byHand: false);
        using var game = new Started(folder);
        game.Press(KeyCode.Return, KeyCode.Return);
        game.Until(() => AppData.GetInstance().save_ != null);
        Assert.Equal(3, AppData.GetInstance().save_.ints[AppData.SAVEI_WEEK]);
    }

    /// <summary>The program crashed after he had saved: the automatic save is of the week's beginning.</summary>
    [Fact]
    public void TheHandLiesOnOnesOwnSaveWhenThatIsTheLaterOne()
    {
        using (var game = new GameProgram(folder: folder))
        {
            game.LoadTables();
            game.Data.LoadSystem();
            game.Data.NewGame(0, "Rosa");
            game.Data.SaveGame(auto: true);
            game.Data.save_.ints[AppData.SAVEI_TIME] = 5000;
            game.Data.AddMoney(70);
            game.Data.SaveGame();
        }
        using var next = new Started(folder);
        next.Press(KeyCode.Return, KeyCode.Return, KeyCode.Return);    // start, his own save, continue: no question, for nothing is lost
        next.Until(() => AppData.GetInstance().save_ != null);
        Assert.InRange(AppData.GetInstance().save_.ints[AppData.SAVEI_TIME], 5000, 6000);
    }

    /// <summary>Hearts buy shops, and customers bring levels, without a coin and while the clock stands.</summary>
    [Fact]
    public void AGameGoesOnWithoutMoneyToo()
    {
        Play(0, "Rosa", 1, byHand: true);
        using var game = new GameProgram(folder: folder);
        game.LoadTables();
        game.Data.LoadSystem();
        Assert.False(game.Data.WentOn(0));
        game.Data.LoadGame(0);
        game.Data.save_.ints[AppData.SAVEI_TIME] += AppData.FRAME_TIME;
        PlayerData.GetInstance().AddHeart(-5);
        game.Data.SaveGame(auto: true);
        Assert.True(game.Data.WentOn(0));
    }

    /// <summary>For the game that went on would be lost with the next automatic save, or when the window closes.</summary>
    [Fact]
    public void GoingBackToOnesOwnSaveIsAQuestion()
    {
        Play(0, "Rosa", 1, byHand: true);
        Play(0, "Rosa", 3, byHand: false);
        byte[] later = File.ReadAllBytes(PathOf(Auto1));
        using (var game = new Started(folder))
        {
            game.Press(KeyCode.Return, KeyCode.DownArrow, KeyCode.Return, KeyCode.Return);    // start, one's own save, continue
            game.Press(KeyCode.Return);    // "no" is chosen
            Assert.Null(AppData.GetInstance().save_);
            game.Press(KeyCode.Return, KeyCode.LeftArrow, KeyCode.Return);
            game.Until(() => Started.Top is TestForm);
            Assert.Equal(1, AppData.GetInstance().save_.ints[AppData.SAVEI_WEEK]);
            Assert.Equal(later, File.ReadAllBytes(PathOf(Auto1)));
            FormManager.GetInstance().Terminate();
        }
        Play(1, "Emil", 1, byHand: true);
        using (var game = new Started(folder))
        {
            game.Press(KeyCode.Return, KeyCode.Return, KeyCode.Return);    // nothing went on: no question
            game.Until(() => AppData.GetInstance().save_ != null);
        }
    }

    [Fact]
    public void ANewGameInItsSlotIsAQuestion()
    {
        Play(0, "Rosa", 2, byHand: false);
        byte[] before = File.ReadAllBytes(PathOf(Auto1));
        using var game = new Started(folder);
        game.Press(KeyCode.Return, KeyCode.UpArrow, KeyCode.Return);    // the empty row for games saved by hand
        var question = Assert.IsType<SubForm>(Started.Top);
        game.Press(KeyCode.Return);    // "no" is chosen
        Assert.IsType<TitleForm>(Started.Top);
        Assert.Equal(before, File.ReadAllBytes(PathOf(Auto1)));
        game.Press(KeyCode.Return, KeyCode.LeftArrow, KeyCode.Return);
        game.Until(() => Started.Top is TestForm or SubForm);
        Assert.StartsWith("Fresh", AppData.GetInstance().save_.strs[AppData.SAVES_NAME]);
    }

    [Fact]
    public void OldSettingsHideNoNewerGame()
    {
        Play(0, "Rosa", 0, byHand: true);
        byte[] old = File.ReadAllBytes(PathOf(Settings));    // what a sync tool, or a program that ran beside, brings back
        Play(1, "Emil", 3, byHand: false);
        Play(0, "Ida", 3, byHand: true);
        File.WriteAllBytes(PathOf(Settings), old);
        using var game = new Started(folder);
        string[] names = AppData.GetInstance().sysSave_.strs!;
        Assert.Equal(("Ida", "Ida", "Emil"), (names[AppData.SYSSAVES_SAVE1_NAME], names[AppData.SYSSAVES_AUTO1_NAME], names[AppData.SYSSAVES_AUTO2_NAME]));
        Assert.Equal(-1, AppData.GetInstance().sysSave_.ints[AppData.SYSSAVEI_SAVE2_DATE]);
    }

    [LinuxTheory]
    [InlineData("pipe")]
    [InlineData("broken link")]
    [InlineData("unreadable")]
    public void StrangeFilesHarmNoSoundGame(string how) => SpoiledFilesHarmNoSoundGame(how);

    static bool MayBeSound(string how) => how is "broken link" or "unreadable";

    /// <summary>Whatever lies in place of the settings and of one game, the other games are offered.</summary>
    [Theory]
    [InlineData("cut")]
    [InlineData("empty")]
    [InlineData("folder")]
    [InlineData("gigantic")]
    [InlineData("another record")]
    [InlineData("missing")]
    public void SpoiledFilesHarmNoSoundGame(string how)
    {
        Play(0, "Rosa", 1, byHand: true);
        Play(1, "Emil", 2, byHand: false);
        foreach (string file in MayBeSound(how) ? (string[])[Manual1] : [Settings, Manual1]) Spoil(PathOf(file), how);
        byte[] sound = File.ReadAllBytes(PathOf(Auto2));
        using (var game = new Started(folder))
        {
            var settings = AppData.GetInstance().sysSave_;
            Assert.Equal(("Rosa", "Emil"), (settings.strs[AppData.SYSSAVES_AUTO1_NAME], settings.strs[AppData.SYSSAVES_AUTO2_NAME]));
            Assert.Equal((5, 0L), (settings.ints[AppData.SYSSAVEI_SE_LEVEL], settings.lngs[AppData.SYSSAVEL_HIGHSCORE]));
        }
        Assert.Equal(sound, File.ReadAllBytes(PathOf(Auto2)));
    }

    /// <summary>Settings that can't be read now may be sound: the player hears of it, and they stay as they are.</summary>
    [Theory]
    [InlineData("broken link")]
    [InlineData("unreadable")]
    [InlineData("held")]
    public void SettingsThatCantBeReadAreNotMadeAnew(string how)
    {
        Play(0, "Rosa", 1, byHand: true);
        string settings = PathOf(Settings);
        byte[] before = File.ReadAllBytes(settings);
        if (MayBeSound(how)) Spoil(settings, how);
        string? link = new FileInfo(settings).LinkTarget;
        using (var holder = how == "held" ? new FileStream(settings, FileMode.Open, FileAccess.ReadWrite, FileShare.None) : null)
        {
            using var game = new Started(folder);
            Assert.True(game.HasEnded);
            Assert.StartsWith("Cannot start.", Assert.Single(game.Asked).Text);
        }
        Assert.Equal(link, new FileInfo(settings).LinkTarget);
        if (link == null) Assert.Equal(before, File.ReadAllBytes(settings));
    }

    /// <summary>With settings that have to be made anew, too. The links stand for what the test can't do to a real disk.</summary>
    [LinuxTheory]
    [InlineData("full disk")]
    [InlineData("read-only folder")]
    public void WhereNothingCanBeStoredTheGamesAreOfferedAllTheSame(string how)
    {
        Play(0, "Rosa", 1, byHand: true);
        Spoil(PathOf(Settings), "cut");
        foreach (string file in (string[])[Settings, "kdamaged-002dsystem"])
            File.CreateSymbolicLink(PathOf(file) + SafeFile.Unfinished, how == "full disk" ? "/dev/full" : "/proc/version");
        using var game = new Started(folder);
        game.Press(KeyCode.Return, KeyCode.DownArrow, KeyCode.Return);
        game.Until(() => AppData.GetInstance().save_ != null);
        Assert.Equal("Rosa", AppData.GetInstance().save_.strs[AppData.SAVES_NAME]);
    }

    void Spoil(string path, string how)
    {
        byte[] old = File.ReadAllBytes(path);
        File.Delete(path);
        switch (how)
        {
            case "cut": File.WriteAllBytes(path, old[..(old.Length / 2)]); break;
            case "empty": File.WriteAllBytes(path, []); break;
            case "folder": Directory.CreateDirectory(path); break;
            case "gigantic":
                using (var file = File.Create(path)) file.SetLength(3L << 30);
                break;
            case "another record": File.Copy(PathOf(Auto1), path); break;
            case "pipe": System.Diagnostics.Process.Start("mkfifo", path).WaitForExit(); break;
            case "broken link": File.CreateSymbolicLink(path, "nowhere"); break;
            case "unreadable": File.CreateSymbolicLink(path, path); break;    // a link to itself: whoever reads it gets an error
        }
    }

    [Fact]
    public void TwoProgramsDontShareAFolder()
    {
        using (new FileStream(Path.Combine(folder.FullName, "lock"), FileMode.Create, FileAccess.ReadWrite, FileShare.None))
        using (var second = new Machine(new() { Windowed = false, DataFolder = folder.FullName })) Assert.True(second.FolderInUse);
        using (var next = new Machine(new() { Windowed = false, DataFolder = folder.FullName })) Assert.False(next.FolderInUse);
    }

    [Fact]
    public void TablesMayGrow()
    {
        Play(0, "Rosa", 1, byHand: true);
        using var game = new GameProgram(folder: folder);
        game.LoadTables();
        var data = game.Data;
        data.LoadSystem();
        int shops = data.chipModels_K_.Length, guests = data.customer.Length;
        data.spFloor = [.. data.spFloor, data.spFloor[^1]];
        data.clerk = [.. data.clerk, data.clerk[^1]];
        data.eventData_ = [.. data.eventData_, data.eventData_[^1]];
        data.service = [.. data.service, data.service[^1]];
        data.chipModels_K_ = [.. data.chipModels_K_, data.chipModels_K_[^1]];
        data.customer = [.. data.customer, new Customer { id_ = guests }];
        data.LoadGame(0);
        Assert.Equal((shops + 1, guests + 1), (PlayerData.GetInstance().chipModel_find.Length, PlayerData.GetInstance().customer_find.Length));
        data.SaveGame();
        data.LoadGame(0);
        Assert.Equal("Rosa", data.save_.strs[AppData.SAVES_NAME]);
    }
}
