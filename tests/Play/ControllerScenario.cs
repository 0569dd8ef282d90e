using Raylib_cs;

namespace Brenquist.Play;

/// <summary>The game from the title to its end with nothing but a controller.</summary>
static class ControllerScenario
{
    static FormBase? Top => FormManagerBase.instance_?.GetTopForm();
    static TestForm Store => AppData.GetInstance().frmTest_;

    public static int Wide() => Play("ja-JP", 1280, 720);
    public static int UprightEnglish() => Play("en-US", 480, 800);

    static int Play(string locale, int width, int height) =>
        Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = locale, Width = width, Height = height }, _ => new Main(), play =>
    {
        play.Where = () => Top?.ToString() ?? "nowhere";
        ChooseLanguage(play);
        GameScenario.EnterStore(play, KeyCode.PadA);
        play.Picture("controller-store");
        UseMouse(play);
        Build(play, "corridor", tab: 0);
        Build(play, "shop", tab: 1);
        LosePlug(play);
        TouchPerson(play);
        UseLibrary(play);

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

    /// <summary>The screen cursor is explained once; then it opens what otherwise only the mouse reaches.</summary>
    static void ChooseLanguage(Driver play)
    {
        play.Until(() => Top is TitleForm);
        play.Frames(320);
        Press(play, KeyCode.PadPlus);
        play.Picture("controller-cursor-help");
        Press(play, KeyCode.PadA);
        play.Check.True("the cursor was explained", play.Read(() => Top is TitleForm));
        MoveCursor(play, () => (play.Machine.Width - 20 * Unit, 20 * Unit));
        play.Picture("controller-cursor");
        play.Press(KeyCode.PadA);
        play.Until(() => play.Machine.Device.Open.Any());
        play.Picture("controller-languages");
        Press(play, KeyCode.PadB);
        Press(play, KeyCode.PadPlus);
    }

    static void MoveCursor(Driver play, Func<(float X, float Y)> target)
    {
        for (int i = 0; i < 100; i++)
        {
            var (x, y) = play.Read(() => (target().X - Canvas.GetInstance().GetScreenCursor()![0], target().Y - Canvas.GetInstance().GetScreenCursor()![1]));
            if (Math.Abs(x) < 8 && Math.Abs(y) < 8) return;
            const float near = 45;    // what a frame moves it by
            play.Tilt(KeyCode.PadStickL, Math.Clamp(x / near, -1, 1), Math.Clamp(y / near, -1, 1), 1);
        }
        play.Check.True("the cursor arrived", false);
    }

    static void UseMouse(Driver play)
    {
        play.Check.True("hints are shown", play.Read(Joystick.IsShown));
        play.Click(play.Machine.Width / 2, play.Machine.Height / 3);
        play.Frames(3);
        play.Check.True("the mouse hides them", !play.Read(Joystick.IsShown));
        play.Picture("controller-no-hints");
    }

    /// <summary>Plugged out while an arrow and while a building is held.</summary>
    static void LosePlug(Driver play)
    {
        ChooseBuilding(play, tab: 1);
        MoveTo(play, play.Read(FindPlace));
        play.Do(() => play.Machine.Input.Send(InputKind.Press, KeyCode.PadRight));
        play.Frames(5);
        play.Window(InputKind.PlugOut);
        float x = play.Read(() => Camera.GetInstance().cursor_pos.x);
        play.Frames(10);
        play.Check.Same("the tool's place", x, play.Read(() => Camera.GetInstance().cursor_pos.x));

        play.Window(InputKind.PlugIn);
        MoveTo(play, play.Read(FindPlace));
        long money = play.Read(() => Money);
        Press(play, KeyCode.PadPlus);
        MoveCursor(play, () =>
        {
            int[] cell = Camera.GetInstance().cursor_address;
            var corner = Map.GetInstance().GetScreenPosFromAdress(cell[0], cell[1], new());
            return OnScreen(new(corner.x + 16, corner.y + 16, 0));
        });
        play.Do(() => play.Machine.Input.Send(InputKind.Press, KeyCode.PadA));
        play.Frames(5);
        play.Picture("controller-building-held");
        play.Check.True("the building is held", play.Read(() => TestForm.touchBuildDrag_));
        play.Window(InputKind.PlugOut);
        play.Frames(10);
        play.Check.Same("money", money, play.Read(() => Money));
        play.Window(InputKind.PlugIn);
        Press(play, KeyCode.PadA);
        play.Check.True("plugged in again, it is built", play.Read(() => Money) < money);
        Press(play, KeyCode.PadPlus);
        Leave(play);
    }

    static (float X, float Y) OnScreen(Vector3D place)
    {
        var view = TestForm.view_;
        float x = (place.x - Camera.pos.x + 120) * TestForm.scale_ / 100, y = (Camera.pos.y + 120 - TestForm.VIEW_Y - place.y) * TestForm.scale_ / 100 + TestForm.VIEW_Y;
        return (view.GetX() + x * view.GetScaleRatio() / 100, view.GetY() + y * view.GetScaleRatio() / 100);
    }

    static void TouchPerson(Driver play)
    {
        play.Until(() => Someone() != null);
        play.Frames(40);
        Return(play);    // the first customer is talked about
        Press(play, KeyCode.PadPlus);
        MoveCursor(play, () => Someone() is { } person ? OnScreen(new(person.screen_pos.x, person.screen_pos.y + 10, 0)) : (0, 0));
        play.Press(KeyCode.PadY);
        play.Frames(5);
        play.Picture("controller-person");
        play.Check.True("a person is followed", play.Read(() => Camera.GetInstance().scope_obj is Human_K));
        Press(play, KeyCode.PadPlus);
        Return(play);
    }

    static Human_K? Someone() => HumanManager.GetInstance().human_k.FirstOrDefault(person => person.flg_exist != 0);

    /// <summary>A few presses as the window's library sees them.</summary>
    static void UseLibrary(Driver play)
    {
        PretendedController controller = null!;
        play.Do(() => (controller = new()).PlugIn());
        play.Frames(2);
        play.Check.True("a controller is there", play.Read(SteamInputManager.HasController));
        play.Do(() => controller.Press(GamepadButton.RightFaceLeft));
        play.Frames(2);
        play.Do(() => controller.Release(GamepadButton.RightFaceLeft));
        play.Frames(5);
        play.Check.Same("the menu", SubForm.TYPE_MAIN_MENU, PageType(play));
        play.Do(() => controller.Press(GamepadButton.RightFaceRight));
        play.Frames(10);
        int scale = play.Read(() => TestForm.scale_);
        play.Do(() => controller.Tilt(-1));
        play.Frames(5);
        play.Check.True("its stick zooms", play.Read(() => TestForm.scale_) > scale);
        play.Do(controller.PlugOut);
        play.Frames(2);
        play.Check.True("it is gone", !play.Read(() => SteamInputManager.HasController() || play.Machine.Input.AnyHeld));
    }

    /// <summary>Of the view, in pixels.</summary>
    static float Unit => TestForm.view_.GetScaleRatio() / 100;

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

    static void Build(Driver play, string name, int tab)
    {
        long before = play.Read(() => Money);
        ChooseBuilding(play, tab);
        MoveTo(play, play.Read(FindPlace));
        play.Picture($"controller-{name}");
        for (int i = 0; i < 5 && play.Read(() => Money) == before; i++) Press(play, KeyCode.PadA);
        play.Check.True($"{name} built", play.Read(() => Money) < before);
        Leave(play);
    }

    /// <summary>The first thing under a tab of the list.</summary>
    static void ChooseBuilding(Driver play, int tab)
    {
        Open(play, SubForm.TYPE_BUILD);
        for (int i = 0; i < tab; i++) Press(play, KeyCode.PadRight);
        while (play.Read(() => Top is SubForm)) Press(play, KeyCode.PadA);
    }

    static void Leave(Driver play)
    {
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
