namespace Brenquist.Game.Tests.play;

/// <summary>The whole game in a machine without window, played by a program. It reads the store's state instead of the screen.</summary>
public abstract class AutomaticPlayer : IDisposable
{
    protected const int Corridor = 0, Stairs = 1, Columns = Map.HOUSENUMBER_MAX, Ground = Map.OFF_GFLOOR;

    const int StepsToLeave = 10, MostSteps = 3000;

    private protected readonly GameProgram game;

    /// <summary>For the message when one of them can't be left.</summary>
    readonly List<string> pages_ = [];

    /// <param name="seed">Of the store's own chances.</param>
    /// <param name="folder">Of the player's files.</param>
    /// <param name="goesOn">The game in the folder is played on.</param>
    protected AutomaticPlayer(int seed, DirectoryInfo? folder, bool goesOn = false)
    {
        game = new(folder: folder);
        GameUtil.random = new(seed);
        game.LoadTables();
        Camera.firstInit = true;
        if (goesOn) Data.LoadGame(0);
        else Data.NewGame(0, "A&B");
        FormManager.GetInstance().ChangeCurrentForm(Screen);
        Clock[AppData.SAVEI_GAME_SPEED] = 1;
        game.Frames(3);
    }

    public void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    public AppData Data => game.Data;
    public TestForm Screen => Data.frmTest_;
    public static PlayerData Store => PlayerData.GetInstance();
    public int[] Clock => Data.save_.ints;
    public long Money => Data.save_.lngs[AppData.SAVEL_MONEY];
    public int Month => Clock[AppData.SAVEI_YEAR] * 12 + Clock[AppData.SAVEI_MONTH];
    public int Week => Month * 4 + Clock[AppData.SAVEI_WEEK];

    protected static FormBase? Top => FormManager.GetInstance().GetTopForm();
    protected static Map Building => Map.GetInstance();
    protected static Tenant Cell(int x, int y) => Building.tenant[y][x];

    /// <summary>Is it sold for hearts now?</summary>
    protected static bool Offered(ChipModel model) => !Store.chipModel_find[model.id_]
        && (Store.chipModel_store[model.id_] || model.store_lv_ != -1 && Store.depart_lv >= model.store_lv_);

    /// <summary>One frame of the running store; pages are answered first.</summary>
    public void Wait()
    {
        game.Frames(1);
        for (int i = 0; Top is SubForm page; i++)
        {
            Assert.True(i < MostSteps, $"nobody can leave {page}: {string.Join(" ", pages_.TakeLast(30))}");
            pages_.Add($"{page.type_}:{page.humanCharaIndex_}");
            Answer(page, i);
        }
    }

    protected void Press(int key, int times = 1)
    {
        for (int i = 0; i < times; i++)
        {
            Canvas.GetInstance().KeyClick(key);
            game.Frames(2);    // pressed and let go
        }
    }

    /// <summary>Leaves shops, menus, the town and lists of people, and confirms everything else; what can't be confirmed it tries to leave, too.</summary>
    /// <param name="steps">So many pages have been answered since the store ran.</param>
    protected virtual void Answer(SubForm page, int steps)
    {
        bool leaves = page.IsMenu() || page.type_ is SubForm.TYPE_SKILL_BUY_TENANT or SubForm.TYPE_SKILL_BUY_SECRET
            or SubForm.TYPE_BUILD or SubForm.TYPE_AREA_TOP2 or SubForm.TYPE_CLERK_MANAGER
            or SubForm.TYPE_CUSTOMER_LIST or SubForm.TYPE_CUSTOMER_APART_LIST;
        bool declines = page.type_ == SubForm.TYPE_SERVICE_INTRODUCE && steps >= StepsToLeave;    // no key goes back from it
        if (declines && page.select_ == 0) Press(Canvas.KEY_RIGHT);
        bool givesUp = steps >= StepsToLeave && steps % 3 != 0 && page.type_ != SubForm.TYPE_DIALOG;    // a question is about what he has just chosen
        Press(leaves || givesUp ? Canvas.KEY_SOFT2 : Canvas.KEY_SELECT);
    }
}
