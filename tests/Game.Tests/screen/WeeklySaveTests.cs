namespace Brenquist.Game.Tests.screen;

public class WeeklySaveTests
{
    [Fact]
    public void ADiskThatRefusesTheWeeklySaveDoesNotEndTheGame()
    {
        using var store = new PlayedStore();
        store.Program.WithoutDisk(() =>
        {
            (store.Clock[AppData.SAVEI_WEEK], store.Clock[AppData.SAVEI_TIME]) = (1, 10_800 - 2 * AppData.FRAME_TIME);
            store.Play(5);
        });
        Assert.Equal(2, store.Clock[AppData.SAVEI_WEEK]);
        Assert.Contains(store.Program.Data.popupMessages_, notice => notice.Text == "セーブに失敗しました");
    }

    /// <summary>Whatever he was looking at; and he is told so.</summary>
    [Theory]
    [InlineData(SubForm.TYPE_SYSTEM_MENU)]
    [InlineData(SubForm.TYPE_TALK)]
    [InlineData(SubForm.TYPE_BUILD)]
    [InlineData(SubForm.TYPE_CONFIG)]
    public void WhoLeavesKeepsWhatHeHasBuiltSince(int page)
    {
        using var store = new PlayedStore();
        store.Program.Data.SaveGame(true);
        store.Money = 777;
        store.Screen.Push(page == SubForm.TYPE_TALK ? SubForm.MakeTalkForm(-1, "A", "") : new SubForm(page));
        store.Program.Frames(1);
        Leave(store.Program, told: "お店は自動でセーブします");
        store.Program.Data.LoadGame(0, true);
        Assert.Equal(777, store.Money);
    }

    /// <summary>He has read that it is. Once there is room, he needn't lose it; the system's end waits for no answer.</summary>
    [Theory]
    [InlineData("makes room", 1, true)]
    [InlineData("gives up", 1, false)]
    [InlineData("is ended", 0, false)]
    public void WhoLeavesHearsThatHisStoreCantBeSaved(string player, int questions, bool saved)
    {
        using var store = new PlayedStore();
        string saves = Path.Combine(store.Program.Machine.DataFolder, "saves");
        Directory.Delete(saves, recursive: true);
        File.WriteAllText(saves, "");    // in the folder's place
        var asked = new List<string>();
        store.Program.Machine.Device.Answer = request =>
        {
            asked.Add(request.Text);
            if (player != "makes room") return new(1);
            File.Delete(saves);
            return new(0);
        };
        if (player == "is ended") IApplication.GetCurrentApp().Terminate();
        else FormManager.GetInstance().Terminate();
        Assert.Equal(Enumerable.Repeat("セーブに失敗しました。\nもう一度試しますか？", questions), asked);
        Assert.Equal(saved, File.Exists(Path.Combine(saves, "k0003")));
    }

    [Fact]
    public void WhoLeavesGetsTheGiftThatTheOpenPageWouldHaveBrought()
    {
        using var store = new PlayedStore();
        var guest = store.Program.Data.customer.First(guest => guest.regularBonus_id_ == Customer.REGULAR_BONUS_ID_MONEY);
        long money = store.Money;
        StoreNews.NewRegular(guest, store.Model(60));
        store.Program.Frames(1);
        FormManager.GetInstance().Terminate();
        store.Program.Data.LoadGame(0, true);
        Assert.Equal(money + guest.regularBonus_param_, store.Money);
    }

    /// <summary>A next level asks for them again; behind the last one nothing would. One of the three he has given to the stock.</summary>
    [Theory]
    [InlineData(SubForm.TYPE_TENANT_LVUP, 5, 0, 0, 3)]
    [InlineData(SubForm.TYPE_TENANT_LVUP, TenantData.LV_MAX - 1, 3, 0, 0)]
    [InlineData(SubForm.TYPE_TENANT_BONUS, 5, 0, 1, 2)]
    [InlineData(SubForm.TYPE_TENANT_BONUS, TenantData.LV_MAX - 1, 2, 1, 0)]
    public void WhoLeavesBeforeHeHandsOutAShopsPointsLosesNone(int page, int level, int quality, int stock, int left)
    {
        using var store = new PlayedStore();
        var shop = store.Player.tenantData_v[0];
        (shop.tenant_lv, shop.tenant_bonusParam[TenantData.BONUSP_BONUS]) = (level, 3);
        shop.SetParamData();
        var (oldQuality, oldStock) = (shop.quality, shop.stock_max);
        store.Screen.Push(new SubForm(page, shop));
        store.Program.Frames(2);
        foreach (int key in (int[])[Canvas.KEY_DOWN, Canvas.KEY_RIGHT])
        {
            Canvas.GetInstance().KeyClick(key);
            store.Program.Frames(2);
        }
        FormManager.GetInstance().Terminate();
        store.Program.Data.LoadGame(0, true);
        shop = store.Player.tenantData_v[0];
        Assert.Equal((quality, stock, left), (shop.quality - oldQuality, shop.stock_max - oldStock, shop.tenant_bonusParam[TenantData.BONUSP_BONUS]));
    }

    [Fact]
    public void WhoLeavesDuringAnAttemptFindsTheServiceThatWasLearnedSwitchedOn()
    {
        using var store = new PlayedStore();
        var shop = store.Player.tenantData_v[0];
        store.Screen.Push(new SubForm(SubForm.TYPE_SERVICE_DEVELOP, shop, shop.Model.service_id[0]));
        store.Program.Frames(1);
        store.Player.flg_serviceDevelopSccess = true;
        FormManager.GetInstance().Terminate();
        store.Program.Data.LoadGame(0, true);
        Assert.Equal((1, true), (store.Player.tenantData_v[0].slot_release, store.Player.tenantData_v[0].service_onOff[0]));
    }

    [Fact]
    public void WhoLeavesDuringTheMerchantsFirstVisitFindsHimMarked()
    {
        using var store = new PlayedStore();
        StoreNews.MerchantComes();
        store.Program.Frames(1);
        FormManager.GetInstance().Terminate();
        store.Program.Data.LoadGame(0, true);
        Assert.NotEqual(0, store.Player.flg_newMark & PlayerData.NEWMARK_BUYTENANT);
    }

    /// <summary>Or the game would go on without having been explained.</summary>
    [Fact]
    public void WhoLeavesAtTheFirstWordsOfAGameHearsThemAgain()
    {
        using var program = new GameProgram();
        program.LoadTables();
        program.Data.NewGame(0, "A");
        FormManager.GetInstance().ChangeCurrentForm(program.Data.frmTest_);
        for (int i = 0; i < 100 && FormManager.GetInstance().GetTopForm() is not SubForm; i++) program.Frames(1);
        Assert.Equal(SubForm.TYPE_TALK, Assert.IsType<SubForm>(FormManager.GetInstance().GetTopForm()).type_);
        Leave(program, told: "ゲームを終了します");
        Assert.False(program.Data.HasGame(0, auto: true));
    }

    /// <summary>By the window's own button, and says yes.</summary>
    static void Leave(GameProgram program, string told)
    {
        FormManager.GetInstance().ShowTerminationDialog();
        program.Frames(1);
        Assert.EndsWith(told, Assert.Single(program.Asked).Text);
    }

    /// <summary>He comes with a new week, which in a fast game may begin in the frame in which the old one ends.</summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, false)]
    [InlineData(5, true)]    // there is room again when he leaves
    public void WhoLeavesWhileTheMerchantShowsHisPlansKeepsTheWeekBefore(int steps, bool diskWasFull)
    {
        using var store = new PlayedStore();
        int[] clock = store.Clock;
        (clock[AppData.SAVEI_MONTH], clock[AppData.SAVEI_WEEK], clock[AppData.SAVEI_GAME_SPEED]) = (JCalendar.JANUARY, 0, 1);
        clock[AppData.SAVEI_TIME] = AppData.WEEK_SECOND - steps * AppData.FRAME_TIME;
        store.Player.depart_lv = PlayerData.DEPART_LV_MAX;
        store.Program.Data.SaveGame(true);
        store.Money = 777;
        if (diskWasFull) store.Program.WithoutDisk(EndWeek);
        else EndWeek();
        Assert.Contains(Enumerable.Range(0, FormManager.GetInstance().GetFormsNum()), i => FormManager.GetInstance().GetForm(i) is SubForm { Page: PlanShop });
        FormManager.GetInstance().Terminate();
        store.Program.Data.LoadGame(0, true);
        Assert.Equal(777, store.Money);

        void EndWeek()
        {
            for (int i = 0; i < steps && FormManager.GetInstance().GetTopForm() == store.Screen; i++) store.Program.Frames(1);
        }
    }

    /// <summary>Who opened the menu in the week's last step has built between its save and the merchant.</summary>
    [Fact]
    public void WhoLeavesWhileTheMerchantShowsHisPlansKeepsWhatHeHasJustBuilt()
    {
        using var store = new PlayedStore();
        (store.Clock[AppData.SAVEI_WEEK], store.Clock[AppData.SAVEI_TIME]) = (0, AppData.WEEK_SECOND - AppData.FRAME_TIME);
        store.Clock[AppData.SAVEI_MONTH] = JCalendar.JANUARY;
        store.Program.Data.SaveGame(true);
        store.Screen.DestructMode();
        store.Money = 777;
        store.Screen.LeaveTool();
        store.Program.Frames(1);
        Assert.IsType<PlanShop>((FormManager.GetInstance().GetForm(1) as SubForm)?.Page);
        FormManager.GetInstance().Terminate();
        store.Program.Data.LoadGame(0, true);
        Assert.Equal(777, store.Money);
    }

    /// <summary>It comes with the end of a week, whose save would have it behind it. Who leaves by himself keeps that week, too.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheFinalScoreWaitsForWhoLeavesBeforeIt(bool crashes)
    {
        using var store = new PlayedStore();
        int[] clock = store.Clock;
        (clock[AppData.SAVEI_YEAR], clock[AppData.SAVEI_MONTH], clock[AppData.SAVEI_WEEK]) = (AppData.ENDING_YEAR, JCalendar.MARCH, AppData.WeeksOfMonth - 1);
        clock[AppData.SAVEI_TIME] = AppData.WEEK_SECOND - 3 * AppData.FRAME_TIME;
        store.Program.Data.SaveGame(true);
        long money = store.Money;
        store.Money = 777;
        store.Program.Frames(5);
        Assert.Equal(1, clock[AppData.SAVEI_ENDING]);
        if (!crashes) FormManager.GetInstance().Terminate();
        store.Program.Data.LoadGame(0, true);
        Assert.Equal((0, crashes ? money : 777), (store.Clock[AppData.SAVEI_ENDING], store.Money));
        while (store.Clock[AppData.SAVEI_ENDING] == 0 && store.Clock[AppData.SAVEI_MONTH] == JCalendar.MARCH) store.Player.ProgressTime(AppData.FRAME_TIME, 0);
        Assert.Equal((1, JCalendar.MARCH), (store.Clock[AppData.SAVEI_ENDING], store.Clock[AppData.SAVEI_MONTH]));    // before the month's accounts
    }
}
