namespace Brenquist.Play;

// What a player does again and again, with buttons and sticks alone.
static partial class ControllerScenario
{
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

    static (float X, float Y) OnScreen(Vector3D place)
    {
        var view = TestForm.view_;
        float x = (place.x - Camera.pos.x + 120) * TestForm.scale_ / 100, y = (Camera.pos.y + 120 - TestForm.VIEW_Y - place.y) * TestForm.scale_ / 100 + TestForm.VIEW_Y;
        return (view.GetX() + x * view.GetScaleRatio() / 100, view.GetY() + y * view.GetScaleRatio() / 100);
    }

    /// <summary>Of the view, in pixels.</summary>
    static float Unit => TestForm.view_.GetScaleRatio() / 100;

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
        for (int i = 0; i < 10 && play.Read(() => Top is SubForm { Page: MenuPage page } menu && page.menus_[menu.select_] != entry); i++) Press(play, direction);
        Press(play, KeyCode.PadA);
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
