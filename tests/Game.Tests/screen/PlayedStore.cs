namespace Brenquist.Game.Tests.screen;

/// <summary>A new game on the main screen. Pages that open are written down and closed at once.</summary>
sealed class PlayedStore : IDisposable
{
    /// <param name="folder">Of the player's files.</param>
    public PlayedStore(DirectoryInfo? folder = null)
    {
        Program = new(folder: folder);
        Program.LoadTables();
        Camera.firstInit = true;
        Program.Data.NewGame(0, "A");
        FormManager.GetInstance().ChangeCurrentForm(Screen);
        Play(3);
        Pages.Clear();
    }

    public GameProgram Program { get; }
    public TestForm Screen => Program.Data.frmTest_;
    public List<SubForm> Pages { get; } = [];

    public int[] Clock => Program.Data.save_.ints;
    public PlayerData Player => PlayerData.GetInstance();
    public static Tenant Cell(int x, int y) => Map.GetInstance().tenant[y][x];

    public long Money
    {
        get => Program.Data.save_.lngs[AppData.SAVEL_MONEY];
        set => Program.Data.save_.lngs[AppData.SAVEL_MONEY] = value;
    }

    public string? Refusal => Map.GetInstance().underExplain_str;

    public void Dispose() => Program.Dispose();

    public void Play(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Program.Frames(1);
            ClosePages();
        }
    }

    void ClosePages()
    {
        while (FormManager.GetInstance().GetTopForm() is SubForm page)
        {
            Pages.Add(page);
            page.Pop();
            Program.Frames(1);
        }
    }

    public void Press(int key)
    {
        Canvas.GetInstance().KeyClick(key);
        Play(2);    // pressed and let go
    }

    /// <summary>Moves the cursor to a cell of the store, as a click does.</summary>
    public void Point(int x, int y)
    {
        var place = new Vector3D();
        Map.GetInstance().GetScreenPosFromAdress(x, y, place);
        Camera.GetInstance().cursor_pos.Set(place.x + 16, place.y + 16, 0);
        Play(1);
        Screen.touch_.cursorPlaced_ = true;
        Assert.Equal([x, y], Camera.GetInstance().cursor_address);
    }

    public void Select(int x, int y)
    {
        Point(x, y);
        Press(Canvas.KEY_SELECT);
    }

    public ChipModel Model(int id) => Program.Data.chipModels_K_[id];

    /// <summary>Takes a model from the build menu.</summary>
    public void Hold(int id, int cost)
    {
        Model(id).build_cost_ = cost;
        Screen.BuildMode(id);
        Play(1);
        Pages.Clear();
    }
}
