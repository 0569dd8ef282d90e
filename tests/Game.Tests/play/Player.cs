namespace Brenquist.Game.Tests.play;

/// <summary>Plays with the keys that a person has, from the main menu to the cell under the cursor.</summary>
sealed class Player(int seed, DirectoryInfo? folder = null) : AutomaticPlayer(seed, folder)
{
    readonly Random random = new(seed);

    /// <summary>Spends what there is, but never the next month's upkeep.</summary>
    public void PlaySensibly(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Wait();
            if (i % 150 == 0) Manage();
        }
    }

    /// <summary>Presses and clicks whatever comes into its mind. No money comes or goes but what the books know of.</summary>
    public void PlayWildly(int presses)
    {
        int[] keys = [Canvas.KEY_SELECT, Canvas.KEY_SELECT, Canvas.KEY_UP, Canvas.KEY_DOWN, Canvas.KEY_LEFT, Canvas.KEY_RIGHT, Canvas.KEY_SOFT1, Canvas.KEY_SOFT2, Canvas.KEY_BACK];
        for (int i = 0; i < presses; i++)
        {
            var (save, month, unbooked) = (Data.save_, Month, Unbooked);
            // It never gives up the game.
            if (Top is SubForm { type_: SubForm.TYPE_SYSTEM_MENU } or RankForm) Press(Canvas.KEY_SOFT2);
            else if (random.Next(8) == 0) Point(random.Next(8, 23), random.Next(3, 12));
            else if (random.Next(4) == 0) UseMouse();
            else Press(keys[random.Next(keys.Length)]);
            game.Frames(random.Next(4));
            if ((save, month) == (Data.save_, Month)) Assert.Equal(unbooked, Unbooked);
        }
        Leave();
    }

    /// <summary>What this month's books leave of the money.</summary>
    long Unbooked => Money - Store.player_income[0].Where((_, row) => row != PlayerData.REPORT_BENEFIT).Select(row => row[Clock[AppData.SAVEI_MONTH]]).Sum(book => (long)book[0] - book[1]);

    /// <summary>Clicks a word or pulls it along, turns the wheel, or takes another window.</summary>
    void UseMouse()
    {
        (int Width, int Height)[] windows = [(480, 800), (1280, 720), (320, 480), (900, 900)];
        var input = game.Machine.Input;
        var words = game.Machine.Shown.Describe().Where(drawn => drawn.Text != null).ToArray();
        var word = words[random.Next(words.Length)];
        input.Send(InputKind.Move, x: word.X + word.Width / 2, y: word.Y + word.Height / 2);
        int whim = random.Next(12);
        if (whim == 0) input.Send(InputKind.Wheel, y: random.Next(-3, 4));
        else if (whim == 1 && windows[random.Next(windows.Length)] is var (width, height)) input.Send(InputKind.Resize, x: width, y: height);
        else input.Send(InputKind.Press, KeyCode.MouseLeft);
        game.Frames(2);
        if (whim == 2) input.Send(InputKind.Move, x: random.Next(game.Machine.Width), y: random.Next(game.Machine.Height));
        game.Frames(1);
        input.Send(InputKind.Release, KeyCode.MouseLeft);
        game.Frames(1);
    }

    protected override void Answer(SubForm page, int steps)
    {
        switch (page.Page)
        {
            case ModelShop shop when shop.model_v.FindIndex(model => model.buy_price_ <= Store.num_heart) is >= 0 and var index:
                Choose(page, index);
                break;
            case PlanShop shop when shop.plans_.FindIndex(plan => plan.buy_price_ < Money / 3) is >= 0 and var index:
                Choose(page, index);
                break;
            case PointsPage:
                if (page.select_ == 0) Press(Canvas.KEY_RIGHT, 6);
                Press(Canvas.KEY_SELECT);
                break;
            default:
                base.Answer(page, steps);
                break;
        }
    }

    /// <summary>From any row: the mouse may have left the list anywhere.</summary>
    void Choose(SubForm list, int row)
    {
        while (list.select_ != row) Press(Canvas.KEY_DOWN);
        Press(Canvas.KEY_SELECT);
    }

    /// <summary>Back to the running store, whatever is open.</summary>
    void Leave()
    {
        Wait();
        for (int i = 0; TestForm.state_ != TestForm.STATE_MAIN; i++)
        {
            Assert.True(i < 10, $"nobody can leave state {TestForm.state_}");
            Press(Canvas.KEY_SOFT2);
            Wait();
        }
    }

    int monthOfApplication_ = -1;

    void Manage()
    {
        long reserve = 2 * Store.depart_upkeep + 60;
        AnswerShops();
        if (Store.flg_nextRankWatch && Month != monthOfApplication_)
        {
            monthOfApplication_ = Month;
            Choose(SubForm.MENU_ACTION, SubForm.MENU_RANKUP);
        }
        else if (Array.Exists(Data.apart_area, area => area.task_state == ApartArea.TASK_STATE_NONSELECT && area.task_data[area.task_index].cost_ + reserve < Money)
            && !Array.Exists(Data.apart_area, area => area.task_state == ApartArea.TASK_STATE_ACTING)) Invest(reserve);
        else if (CanBuyForHearts()) Choose(SubForm.MENU_ACTION, SubForm.MENU_BUYTENANT);
        else Build(reserve);
        Leave();
    }

    /// <summary>Shops that call: for a new level, or with a service on offer.</summary>
    void AnswerShops()
    {
        foreach (var shop in Store.tenantData_v.Where(shop => shop.CanLevelUp || shop.ChSlotRelease()).ToArray())
        {
            if (Top is not TestForm) return;
            Point(shop.parent.house_number, shop.parent.floor);
            Press(Canvas.KEY_SELECT);
            Leave();
        }
    }

    bool CanBuyForHearts() => (Store.flg_game & PlayerData.GAME_OPEN_BUYTENANT) != 0
        && Data.chipModels_K_.Any(model => Offered(model) && model.buy_price_ <= Store.num_heart);

    /// <summary>Through the main menu, and one of its own.</summary>
    void Choose(params ReadOnlySpan<int> entries)
    {
        Screen.SetStateSoftLabel(TestForm.state_);
        Press(Screen.GetRightSoftLabel() == AppData.softLabels_[AppData.SOFT_MENU] ? Canvas.KEY_SOFT2 : Canvas.KEY_SOFT1);
        foreach (int entry in entries)
        {
            if (Top is not SubForm { Page: MenuPage page } menu) return;    // an event came first
            int index = Array.IndexOf(page.menus_, entry);
            Assert.True(index >= 0, $"no entry {entry} in {menu}");
            Choose(menu, index);
        }
        while (Top is SubForm { type_: SubForm.TYPE_TALK }) Press(Canvas.KEY_SELECT);
    }

    void Invest(long reserve)
    {
        Choose(SubForm.MENU_AREA);
        if (Top is not SubForm { type_: SubForm.TYPE_AREA_TOP2 } town) return;
        int district = Array.FindIndex(Data.apart_area, area => area.task_state == ApartArea.TASK_STATE_NONSELECT && area.task_data[area.task_index].cost_ + reserve < Money);
        if (district < 0) return;    // the upkeep was due meanwhile
        while (town.page_ != district)
        {
            Press(town.page_ < district ? Canvas.KEY_RIGHT : Canvas.KEY_LEFT);
            game.Frames(14);    // the street rolls by
        }
        Press(Canvas.KEY_SELECT, 3);
    }

    void Build(long reserve)
    {
        var wanted = Store.getModelOrder_v.Select(id => Data.chipModels_K_[id])
            .Where(model => model.type_ == Tenant.TYPE_TENANT && model.build_cost_ * 3 / 2 + reserve < Money)
            .OrderBy(model => Store.tenantData_v.Count(shop => shop.parent.chip_tenant == model)).ThenByDescending(model => model.build_cost_).FirstOrDefault();
        if (wanted == null) return;
        if (FindPlace(wanted) is var (x, y)) Place(wanted.id_, (x, y));
        else if (Money > 500 + reserve) Extend();
    }

    /// <summary>On a corridor that people can reach.</summary>
    (int X, int Y)? FindPlace(ChipModel model)
    {
        for (int y = Ground; y < Ground + PlayerData.now_FNum && (y == Ground || HasStairs(y - 1)); y++)
            for (int x = 0; x + model.size_yoko_ <= Columns; x++)
                if (Enumerable.Range(x, model.size_yoko_).All(column => Cell(column, y) is { flg_exist: true, chip_tenant: null or { id_: Corridor } })
                    && Screen.ChPutTenant(model, x, y, false)) return (x, y);
        return null;
    }

    static bool HasStairs(int y) => Enumerable.Range(0, Columns).Any(x => Cell(x, y).chip_step != null && Cell(x, y).body_y[1] == y);

    /// <summary>The lowest floor with free room gets a corridor, and stairs that lead there.</summary>
    void Extend()
    {
        var corridor = Data.chipModels_K_[Corridor];
        for (int y = Ground; y < Ground + PlayerData.now_FNum; y++)
        {
            if (y > Ground && !HasStairs(y - 1))
            {
                for (int x = 0; x < Columns; x++)
                    if (Cell(x, y).flg_exist && Screen.ChPutTenant(Data.chipModels_K_[Stairs], x, y - 1, false))
                    {
                        Place(Stairs, (x, y - 1));
                        return;
                    }
            }
            int[] free = [.. Enumerable.Range(0, Columns).Where(x => !Cell(x, y).flg_exist && (y == Ground || Cell(x, y - 1).flg_exist) && Screen.ChPutRoute(corridor, x, y, x, y, false))];
            if (free.Length == 0) continue;
            int end = free[0];
            while (free.Contains(end + 1) && end - free[0] < 5) end++;
            Place(Corridor, (free[0], y), (end, y));
            return;
        }
    }

    void Place(int model, params ReadOnlySpan<(int X, int Y)> cells)
    {
        Choose(SubForm.MENU_BUILD);
        if (Top is not SubForm { Page: BuildPage page } list) return;
        game.Frames(4);
        while (list.page_ != Data.chipModels_K_[model].category_) Press(Canvas.KEY_RIGHT);
        while (Top is SubForm { type_: SubForm.TYPE_TALK }) Press(Canvas.KEY_SELECT);
        int row = page.buildList_[list.page_].FindIndex(choice => choice.Id == model);
        Assert.True(row >= 0, $"model {model} isn't in the list");
        Choose(list, row);
        while (Top is SubForm) Press(Canvas.KEY_SELECT);
        foreach (var (x, y) in cells)
        {
            Point(x, y);
            Press(Canvas.KEY_SELECT);
        }
    }

    void Point(int x, int y)
    {
        if (Top is not TestForm screen) return;
        var place = new Vector3D();
        Map.GetInstance().GetScreenPosFromAdress(x, y, place);
        Camera.GetInstance().cursor_pos.Set(place.x + 16, place.y + 16, 0);
        game.Frames(1);
        screen.touch_.cursorPlaced_ = true;
    }

    /// <summary>A line of the accounts.</summary>
    public string Report()
    {
        int lastMonth = (Clock[AppData.SAVEI_MONTH] + 11) % 12;
        return $"{Clock[AppData.SAVEI_YEAR] + 1,2}/{Clock[AppData.SAVEI_MONTH] + 1,2} shops {Store.tenantData_v.Count,3} " +
            $"inside {HumanManager.GetInstance().GetActiveHumanNum(),3} visitors {Store.numCustomer_year,5} " +
            $"sales {Store.GetAllTenantIncome(lastMonth),6} upkeep {Store.depart_upkeep,5} money {Money,7} " +
            $"regulars {Store.depart_numRegular,3} hearts {Store.num_heart,4} level {Store.depart_lv} rank {Store.now_departRank}";
    }
}
