namespace Brenquist.Play;

/// <summary>The game from the title to its end with nothing but a controller.</summary>
static class ControllerScenario
{
    static FormBase? Top => FormManagerBase.instance_?.GetTopForm();
    static TestForm Store => AppData.GetInstance().frmTest_;

    public static int Play() => Play("ja-JP");
    public static int English() => Play("en-US");

    static int Play(string locale) => Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = locale }, _ => new Main(), play =>
    {
        play.Where = () => Top?.ToString() ?? "nowhere";
        GameScenario.EnterStore(play, KeyCode.PadA);

        play.Picture("controller-hints");
        TouchWithCursor(play);
        Build(play, "corridor", tab: 0);
        Build(play, "shop", tab: 1);

        int scale = play.Read(() => TestForm.scale_);
        play.Tilt(KeyCode.PadStickR, 0, -1, 10);
        play.Picture("controller-zoom");
        play.Check.True("the right stick zooms in", play.Read(() => TestForm.scale_) > scale);
        play.Tilt(KeyCode.PadStickR, 0, 0.6f, 30);
        play.Check.True("and out", play.Read(() => TestForm.scale_) < scale);

        OpenFromMenu(play, SubForm.MENU_SYSTEM, SubForm.MENU_TUTORIAL);
        play.Picture("controller-manual");
        play.Check.Same("the manual's page", SubForm.TYPE_MANUAL, PageType(play));
        for (int i = 0; i < 4; i++) Press(play, KeyCode.PadRight);
        play.Picture("controller-manual-growing");
        for (int i = 0; i < 4; i++) Press(play, KeyCode.PadRight);
        play.Picture("controller-manual-buttons");
        Return(play);

        Press(play, KeyCode.PadL);
        play.Picture("controller-save");
        for (int i = 0; i < 10 && play.Read(() => Top != Store); i++) Press(play, KeyCode.PadY);
        play.Check.True("saved", play.Read(() => AppData.GetInstance().sysSave_.ints![AppData.SYSSAVEI_SAVE1_DATE]) != -1);

        int month = play.Read(() => Month);
        for (int i = 0; i < 300 && play.Read(() => Month) == month; i++)
        {
            play.Frames(40);
            Return(play);
        }
        play.Picture("controller-month");
        play.Check.Same("month", month + 1, play.Read(() => Month));
        for (int i = 0; i < 5; i++)
        {
            play.Frames(20);
            Return(play);    // the new month is talked about
        }

        OpenFromMenu(play, SubForm.MENU_SYSTEM, SubForm.MENU_EXIT);
        Press(play, KeyCode.PadLeft);
        play.Picture("controller-end");
        play.Ends(() => Press(play, KeyCode.PadA));
    });

    /// <summary>The screen cursor is explained once; then it opens what only a mouse reaches.</summary>
    static void TouchWithCursor(Driver play)
    {
        Press(play, KeyCode.PadPlus);
        play.Picture("controller-cursor-help");
        Press(play, KeyCode.PadA);
        play.Tilt(KeyCode.PadStickL, -1, 0.5f, 10);
        play.Picture("controller-cursor");
        Press(play, KeyCode.PadPlus);
    }

    static int Month => AppData.GetInstance().save_.ints[AppData.SAVEI_MONTH];
    static int PageType(Driver play) => play.Read(() => Top is SubForm page ? page.type_ : -1);

    /// <summary>Closes and confirms whatever lies over the store.</summary>
    static void Return(Driver play)
    {
        while (play.Read(() => Top != Store)) Press(play, play.Read(() => Canvas.GetInstance().GetShowBackSoftKey()) == -1 ? KeyCode.PadA : KeyCode.PadB);
    }

    static void OpenFromMenu(Driver play, int menu, int entry)
    {
        Press(play, KeyCode.PadX);
        Choose(play, KeyCode.PadDown, menu);
        Choose(play, KeyCode.PadStickLUp, entry);
    }

    static void Choose(Driver play, KeyCode direction, int entry)
    {
        for (int i = 0; i < 10 && play.Read(() => Top is SubForm menu && menu.menus_[menu.select_] != entry); i++) Press(play, direction);
        Press(play, KeyCode.PadA);
    }

    /// <summary>The first thing under a tab of the list, at the first place where it may stand.</summary>
    static void Build(Driver play, string name, int tab)
    {
        long before = play.Read(() => Money);
        Open(play, SubForm.TYPE_BUILD);
        for (int i = 0; i < tab; i++) Press(play, KeyCode.PadRight);
        play.Picture($"controller-{name}-list");
        while (play.Read(() => Top is SubForm)) Press(play, KeyCode.PadA);
        MoveTo(play, play.Read(FindPlace));
        play.Picture($"controller-{name}");
        for (int i = 0; i < 5 && play.Read(() => Money) == before; i++) Press(play, KeyCode.PadA);
        play.Picture($"controller-{name}-built");
        play.Check.True($"{name} built", play.Read(() => Money < before));
        while (play.Read(() => Top != Store || TestForm.state_ != TestForm.STATE_MAIN)) Press(play, KeyCode.PadB);
    }

    static long Money => AppData.GetInstance().save_.lngs[AppData.SAVEL_MONEY];

    static void Press(Driver play, KeyCode button)
    {
        play.Press(button);
        play.Frames(8);
    }

    /// <summary>Through the main menu to its first page, past those who explain it.</summary>
    static void Open(Driver play, int page)
    {
        Press(play, KeyCode.PadX);
        for (int i = 0; i < 20 && play.Read(() => Top is not SubForm form || form.type_ != page); i++) Press(play, KeyCode.PadA);
    }

    static (int X, int Y) FindPlace()
    {
        var model = AppData.GetInstance().chipModels_K_[Store.buildNo_];
        for (int y = 5; y < 20; y++)
            for (int x = 0; x < 30; x++)
                if (!Map.GetInstance().tenant[y][x].flg_exist && Store.ChPutTenant(model, x, y, false)) return (x, y);
        return default;
    }

    static void MoveTo(Driver play, (int X, int Y) cell)
    {
        for (int i = 0; i < 500; i++)
        {
            var (x, y) = play.Read(() => (Camera.GetInstance().cursor_address[0], Camera.GetInstance().cursor_address[1]));
            if ((x, y) == cell) return;
            play.Press(x < cell.X ? KeyCode.PadRight : x > cell.X ? KeyCode.PadStickLLeft : y < cell.Y ? KeyCode.PadUp : KeyCode.PadStickLDown);
        }
        play.Check.True($"the cursor arrived at {cell}", false);
    }
}
