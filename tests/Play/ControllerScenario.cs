using Raylib_cs;

namespace Brenquist.Play;

/// <summary>The game from the title to its end with nothing but a controller.</summary>
static partial class ControllerScenario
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
        for (int i = 0; i < 5; i++) Press(play, KeyCode.PadRight);
        play.Picture("controller-manual-growing");
        for (int i = 0; i < 6; i++) Press(play, KeyCode.PadRight);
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
        play.Check.True("no hints before the first button", !play.Read(Joystick.IsShown));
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
        play.Check.True("the building is held", play.Read(() => AppData.GetInstance().frmTest_.touch_.touchBuildDrag_));
        play.Window(InputKind.PlugOut);
        play.Frames(10);
        play.Check.Same("money", money, play.Read(() => Money));
        play.Window(InputKind.PlugIn);
        Press(play, KeyCode.PadA);
        play.Check.True("plugged in again, it is built", play.Read(() => Money) < money);
        Press(play, KeyCode.PadPlus);
        Leave(play);
    }

    static void TouchPerson(Driver play)
    {
        for (int i = 0; i < 50 && (i < 3 || play.Read(() => Someone() == null)); i++)
        {
            play.Frames(20);
            Return(play);    // the first customer is talked about
        }
        Press(play, KeyCode.PadPlus);
        MoveCursor(play, () => Someone() is { } person ? PlaceOf(person) : (0, 0));
        play.Press(KeyCode.PadY);
        play.Frames(5);
        play.Picture("controller-person");
        play.Check.True("a person is followed", play.Read(() => Camera.GetInstance().scope_obj is Human_K));
        Press(play, KeyCode.PadPlus);
        Return(play);
    }

    static (float X, float Y) PlaceOf(Human_K person) => OnScreen(new(person.screen_pos.x, person.screen_pos.y + 10, 0));

    static Human_K? Someone() => HumanManager.GetInstance().human_k.FirstOrDefault(person =>
        person.flg_exist != 0 && PlaceOf(person).X is > 50 and var x && x < Machine.Current.Width - 50);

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
        play.Frames(2);
        play.Do(() => controller.Release(GamepadButton.RightFaceRight));
        play.Frames(10);
        play.Check.True("the menu is closed", play.Read(() => Top == Store));
        int scale = play.Read(() => TestForm.scale_);
        play.Do(() => controller.Tilt(-1));
        play.Frames(5);
        play.Check.True("its stick zooms", play.Read(() => TestForm.scale_) > scale);
        play.Do(controller.PlugOut);
        play.Frames(2);
        play.Check.True("it is gone", !play.Read(() => SteamInputManager.HasController() || play.Machine.Input.AnyHeld));
    }

    static int Month => AppData.GetInstance().save_.ints[AppData.SAVEI_MONTH];
    static int PageType(Driver play) => play.Read(() => Top is SubForm page ? page.type_ : -1);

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

    static long Money => AppData.GetInstance().save_.lngs[AppData.SAVEL_MONEY];
}
