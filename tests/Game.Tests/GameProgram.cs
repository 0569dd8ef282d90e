namespace Brenquist.Game.Tests;

/// <summary>
/// The whole game in a machine without window, with the pictures that all screens use. Errors that it
/// would only log end the test.
/// </summary>
sealed class GameProgram : IDisposable, LogListener
{
    readonly DirectoryInfo folder;
    readonly bool keepsFolder;
    readonly List<string?> errors = [];

    /// <param name="locale">Language of the player's system.</param>
    /// <param name="folder">Of the player's files, for a second start; without one they are new, and go with the program.</param>
    /// <param name="change">Of the machine's options.</param>
    public GameProgram(string locale = "ja-JP", DirectoryInfo? folder = null, Func<MachineOptions, MachineOptions>? change = null)
    {
        this.folder = folder ?? Directory.CreateTempSubdirectory("brenquist");
        keepsFolder = folder != null;
        MachineOptions options = new() { Windowed = false, Clock = new StepClock(), DataFolder = this.folder.FullName, Locale = locale, Width = 480, Height = 800 };
        Machine = new(change?.Invoke(options) ?? options);
        Machine.Device.Answer = request =>
        {
            Asked.Add(request);
            return new(0);
        };
        Log.SetListener(this);
        try
        {
            Begin();
        }
        catch
        {
            Dispose();    // or every later test would fail too, for want of a machine
            throw;
        }
    }

    void Begin()
    {
        Machine.Begin(new Main());
        // Instead of the boot screen, whose thread would load everything meanwhile.
        FormManager.GetInstance().ChangeCurrentForm(new MyFormBase(AppData.FORMID_TEST));
        Data.InitSystemSaveData();
        (Data.resCom_ = new()).Load(RecordStore.ReadRecord(AppData.RS_RESOURCE, AppData.RSRES_COMMON));
        (Data.resCom2_ = new()).Load(RecordStore.ReadRecord(AppData.RS_RESOURCE, AppData.RSRES_COMMON2));
        Data.resSound_ = new();
        Frames(1);
    }

    public Machine Machine { get; }
    public AppData Data => AppData.GetInstance();
    public List<PanelRequest> Asked { get; } = [];

    /// <summary>All that the boot screen loads, for tests that need a store.</summary>
    public void LoadTables() => Data.frmBoot_.Load(Data);

    /// <summary>What a drawing puts on the screen, in units of the game.</summary>
    public List<Drawn> Draw(Action<Graphics> drawing)
    {
        var list = new DrawList();
        drawing(new Graphics(list, 240, 240));
        return list.Describe();
    }

    public void Frames(int count)
    {
        for (int i = 0; i < count; i++) Machine.Step();
        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }

    /// <summary>On a disk that refuses everything: where the player's games should go, there is no folder.</summary>
    public void WithoutDisk(Action action)
    {
        string saves = Path.Combine(folder.FullName, "saves");
        if (Directory.Exists(saves)) Directory.Delete(saves, recursive: true);
        File.WriteAllText(saves, "");
        try
        {
            action();
        }
        finally
        {
            File.Delete(saves);
        }
    }

    void LogListener.OnRecvLog(string? log) => errors.Add(log);

    public void Dispose()
    {
        Log.SetListener(null);
        Offscreen.DisposeAll();
        Machine.Dispose();
        if (!keepsFolder) folder.Delete(recursive: true);
        // What is kept for all games would reach into the next test.
        (TestForm.imgOffscreen, TestForm.state_, TestForm.tenantAllNow, TestForm.scale_, TestForm.mode_hanabi_tenant) = (null, TestForm.STATE_MAIN, 0, 100, 0);
        AppData.currentSaveSlot_ = 0;
    }
}
