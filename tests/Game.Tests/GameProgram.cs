using Brenquist.Engine;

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
    public GameProgram(string locale = "ja-JP", DirectoryInfo? folder = null)
    {
        this.folder = folder ?? Directory.CreateTempSubdirectory("brenquist");
        keepsFolder = folder != null;
        Machine = new(new() { Windowed = false, Clock = new StepClock(), DataFolder = this.folder.FullName, Locale = locale, Width = 480, Height = 800 });
        Machine.Device.Answer = request =>
        {
            Asked.Add(request);
            return new(0);
        };
        Log.SetListener(this);
        Machine.Begin(new Main());
        Data = AppData.GetInstance();
        // Instead of the boot screen, whose thread would load everything meanwhile.
        FormManager.GetInstance().ChangeCurrentForm(new MyFormBase(AppData.FORMID_TEST));
        (Data.resCom_ = new()).Load(Read(AppData.RSRES_COMMON));
        (Data.resCom2_ = new()).Load(Read(AppData.RSRES_COMMON2));
        Data.resSound_ = new();
        Data.InitSystemSaveData();
        Frames(1);
    }

    public Machine Machine { get; }
    public AppData Data { get; }
    public List<PanelRequest> Asked { get; } = [];

    static byte[] Read(int record) => RecordStore.ReadRecord(AppData.RS_RESOURCE, record);

    /// <summary>For tests that need a store.</summary>
    public void LoadTables()
    {
        using var tables = new JarInflater(Read(AppData.RSRES_XLS));
        Data.chipModels_K_ = (ChipModel[])Data.AdjustDataList(Rows("tenant.txt", (no, row) => new ChipModel(no, row)), AppData.DATA_CHIP)!;
        Data.service = Rows("service.txt", (no, row) => new Service(no, row));
        Data.spFloor = Rows("sp_floor.txt", (no, row) => new SpFloor(no, row));
        Data.apart_area = Rows("apart_area.txt", (no, row) => new ApartArea(no, row));
        Data.apart_project2 = Rows("apart_project2.txt", (no, row) => new ApartProject2(no, row));
        ApartArea.SetTaskData(Data.apart_area, Data.apart_project2);
        Data.customer = Rows("customer.txt", (no, row) => new Customer(no, row));
        Data.clerk = Rows("clerk.txt", (no, row) => new Clerk(no, row));
        Data.ranking_eva = Rows("ranking_eva.txt", (no, row) => new RankingEva(no, row));
        Data.eventData_ = (EventData[])Data.AdjustDataList(Rows("events.txt", (_, row) => new EventData(row)), AppData.DATA_EVENT)!;

        T[] Rows<T>(string table, Func<int, string, T> read) => [.. StringUtil.LoadStringArray(tables, table)!.Select((row, no) => read(no, row))];
    }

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
        Assert.Empty(errors);
    }

    void LogListener.OnRecvLog(string? log) => errors.Add(log);

    public void Dispose()
    {
        Log.SetListener(null);
        Machine.Dispose();
        if (!keepsFolder) folder.Delete(recursive: true);
        JThread.abort_ = false;
        IApplication.instance_ = null!;
        Canvas.instance_ = null;
        FormManagerBase.instance_ = null!;
        AppData.instance_ = null;
        SurfaceManager.instance_ = null;
        GameView.instance_ = null;
        GamePad.instance_ = null;
        TouchEffectManager.GetInstance().Clear();
    }
}
