namespace game_lumo;

/// <summary>What developers of this game have beyond those of any other: months in seconds, figures over the store, and how people choose.</summary>
public partial class GameTools : DeveloperTools
{
    static readonly int Red = Graphics.GetColorOfRGB(255, 0, 0), Green = Graphics.GetColorOfRGB(0, 255, 0), Yellow = Graphics.GetColorOfRGB(255, 255, 0);

    public static GameTools? Current => IApplication.instance_?.Tools as GameTools;

    readonly Canvas canvas_ = Canvas.GetInstance();

    public GameTools(IReadOnlyDictionary<string, string> words) : base(words)
    {
        // Keys switch these; the next program begins without them.
        MyConfig.DEBUG_CMD_TEMP = 0;
        MyConfig.SHOW_PROC_TIMIE = MyConfig.SHOW_PROC2 = false;
        TextLayout.CheckAll(false);
        // A recorded run begins with the numbers that it will begin with when it is played.
        GameUtil.random = new();
    }

    /// <summary>How many steps a frame of the store runs while a speed key is held.</summary>
    public int Steps(int steps)
    {
        if (Config.DEBUG_CMD) steps = Faster(40, steps);
        if (Config.PTW) steps = Faster(2, steps);
        return steps;

        int Faster(int first, int steps)
        {
            if (canvas_.CheckKeyRepeat(Canvas.KEY_4) && canvas_.CheckKeyRepeat(Canvas.KEY_5)) return 2000;
            return canvas_.CheckKeyState(Canvas.KEY_4) ? first : canvas_.CheckKeyState(Canvas.KEY_5) ? 20 : canvas_.CheckKeyState(Canvas.KEY_6) ? 10 : steps;
        }
    }

    /// <summary>The store's own keys, once a frame.</summary>
    public void TakeKeys()
    {
        if (!Config.DEBUG_CMD) return;
        if (canvas_.CheckKeyPulse(Canvas.KEY_1))
        {
            MyConfig.DEBUG_CMD_TEMP = (MyConfig.DEBUG_CMD_TEMP + 1) % 3;
            TextLayout.CheckAll(MyConfig.DEBUG_CMD_TEMP == 2);
        }
        if (canvas_.CheckKeyRepeat(Canvas.KEY_2)) Config.SHOW_FPS = !Config.SHOW_FPS;
        if (canvas_.CheckKeyRepeat(Canvas.KEY_3)) MyConfig.SHOW_PROC_TIMIE = !MyConfig.SHOW_PROC_TIMIE;
        if (canvas_.CheckKeyRepeat(Canvas.KEY_7)) Config.SHOW_MEM = !Config.SHOW_MEM;
        if (canvas_.CheckKeyRepeat(Canvas.KEY_8)) MyConfig.SHOW_PROC2 = !MyConfig.SHOW_PROC2;
    }

    bool ShowsMap => Config.DEBUG_CMD && MyConfig.DEBUG_CMD_TEMP == 1;

    /// <summary>In the map's picture, so that it moves and grows with it: the floors' names, and how the person whom the camera follows chooses.</summary>
    public void DrawMap(Graphics g)
    {
        (FormManager.GetInstance().GetForm(0) as TestForm)?.ShowTouchArrow(g, ref touchBuildDragFrame_);
        if (!ShowsMap) return;
        var map = Map.GetInstance();
        for (int floor = 0; floor < Map.FLOOR_MAX; floor++) DrawFloorName(g, map, floor);
        foreach (var (shop, percent) in OddsOfShops(map))
        {
            int[] at = map.GetDepartDispPos([shop.house_number, shop.floor]);
            int y = at[1] - Camera.MAP_SCREEN_PASSAGE_LEN - Camera.MAP_SCREEN_TENANT_H + 4;
            g.DrawString($"{percent}%", at[0] + 5, y, Graphics.ANCHOR_LEFT, Graphics.BLACK);
            g.DrawString($"{percent}%", at[0] + 4, y, Graphics.ANCHOR_LEFT, Yellow);
        }
    }

    static IEnumerable<(Tenant Shop, int Percent)> OddsOfShops(Map map)
    {
        var person = Camera.GetInstance().scope_obj as Human_K ?? HumanManager.GetInstance().human_k.FirstOrDefault(person => person is { flg_exist: not 0, c_data: not null });
        if (person == null) return [];
        var weights = map.tenant.SelectMany(row => row).Where(cell => cell is { flg_exist: true, tenantData: not null })
            .Select(shop => (Shop: shop, Weight: HumanManager.Weight(shop, person, mindsDistance: false))).ToList();
        int sum = Math.Max(weights.Sum(shop => shop.Weight), 1);
        return weights.Select(shop => (shop.Shop, Percent: shop.Weight * 100 / sum)).Where(shop => shop.Percent != 0);
    }

    static void DrawFloorName(Graphics g, Map map, int floor)
    {
        const int ground = 5;
        int[] corner = map.GetDepartDispPos([0, floor]);
        int left = Math.Max(corner[0], 0) + 10;
        g.DrawString(floor < ground ? $"地下{ground - floor}F" : $"{floor - ground + 1}F", left, corner[1], Graphics.ANCHOR_BOTTOM, Green);
    }

    public override void Draw(Graphics g)
    {
        SurfaceManager.instance_?.DrawComponents(g);
        if (FormManager.GetInstance() is var forms && !hide_ && !forms.IsPause() && !forms.IsCapturing() && SurfaceManager.view_ is { } view)
        {
            float before = g.GetScale();
            g.Scale(view.GetScaleRatio());
            g.PushOrigin((int)(view.GetX() * 100 / view.GetScaleRatio()), (int)(view.GetY() * 100 / view.GetScaleRatio()), true);
            g.PushFont(9);
            if (forms.GetForm(0) is TestForm store) DrawFigures(g, store);
            else if (forms.GetForm(0) is TitleForm && Config.DEBUG && Config.SHOW_DEBUG) DrawStamp(g);
            g.PopFont();
            g.PopOrigin();
            g.Scale(before);
            DrawTouch(g, view);
            if (Config.SHOW_FPS) DrawPace(g, view, forms.GetFps());
        }
        base.Draw(g);
    }

    static void DrawStamp(Graphics g)
    {
        g.DrawString($"DEBUG MODE[{Language.GetLanguageCode() ?? " null "}]", 2, 2, Graphics.ANCHOR_LEFT, Red);
        g.SetColor(Red);
        g.DrawStringBold(Config.BUILD_TIMESTAMP, 2, 19, Graphics.WHITE);
    }

    /// <summary>Of the store's screen, in its last frame.</summary>
    long proc_time, draw_time;

    public override void Took(FormBase form, CallMethodType step, long time)
    {
        if (form is not TestForm) return;
        if (step == CallMethodType.Update) proc_time = time;
        else if (step == CallMethodType.Draw) draw_time = time;
    }

    void DrawFigures(Graphics g, TestForm store)
    {
        void Line(string text, int x, int y) => g.DrawString(text, x, y, Graphics.ANCHOR_LEFT, Red);
        store.ShowTouchEdges(g, touchBuildDragFrame_);
        if (ShowsMap)
        {
            Line($"{GameUtil.RateConvert(AppData.GetInstance().save_.ints[AppData.SAVEI_TIME], 0, AppData.WEEK_SECOND, 0, 10, true)}", 113, 4);
            string[] legend = ["1key:debug", "2key:FPS", "3key:処理時間", "7key:メモリ", "8key:経路", $"お客:{HumanManager.GetInstance().GetActiveHumanNum()}"];
            for (int i = 0; i < legend.Length; i++) Line(legend[i], 5, 40 + 15 * i);
        }
        var data = AppData.GetInstance();
        if (Config.SHOW_FPS) data.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, store.aveFps_, 5, 25);
        if (Config.SHOW_MEM)
        {
            const int unit = 1024;
            data.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, JRuntime.GetRuntime().FreeMemory() / unit, 10, 195);
            data.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, JRuntime.GetRuntime().TotalMemory() / unit, 10, 210);
        }
        if (MyConfig.SHOW_PROC_TIMIE)
        {
            Line($"proc:{proc_time}", 176, 40);
            Line($"draw:{draw_time}", 176, 55);
        }
        if (MyConfig.SHOW_PROC2)
        {
            Line("一見:" + Mean(0), 176, 70);
            Line("常連:" + Mean(1), 176, 85);
        }
        if (Config.DEBUG) g.DrawString($"{TestForm.scale_}%", SurfaceManager.view_.GetGameWidth() - 4, 30, Graphics.ANCHOR_RIGHT, Red);
    }

    /// <summary>Stairs a guest, with one decimal.</summary>
    static string Mean(int kind)
    {
        int guests = HumanManager.NUM_HASHIGO_CUSTOMER[kind];
        if (guests < 1) return "-";
        int tenths = HumanManager.SUM_HASHIGO[kind] / guests;
        return $"{tenths / 10}.{tenths % 10}";
    }
}
