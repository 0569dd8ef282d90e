namespace Brenquist.Game.Tests.play;

/// <summary>Plays by the rules of the pages, but without pressing through them: fast enough for whole games by the dozen.</summary>
public sealed partial class Keeper : AutomaticPlayer
{
    public enum Habit { Dawdler, Builder, Optimiser, Careless, Watcher }

    /// <summary>What money was spent on.</summary>
    public enum Purpose { Shops, Town, Plans, Clerks, Ways }

    const int Elevator = 4, ShaftColumn = 19, ShelterHearts = 30;

    readonly Habit habit;
    public readonly Dictionary<Purpose, long> spent = Enum.GetValues<Purpose>().ToDictionary(purpose => purpose, _ => 0L);
    public long levelUps;

    public Keeper(int seed, Habit habit, DirectoryInfo? folder = null, bool goesOn = false) : base(seed, folder, goesOn) => this.habit = habit;

    protected override void Answer(SubForm page, int steps)
    {
        if (page.type_ == SubForm.TYPE_SKILL_BUY_SECRET) BuyPlans(page);
        base.Answer(page, steps);
    }

    int plansYear_ = -1;

    void BuyPlans(SubForm page)
    {
        if (habit == Habit.Dawdler || plansYear_ == Clock[AppData.SAVEI_YEAR]) return;
        plansYear_ = Clock[AppData.SAVEI_YEAR];
        foreach (var plan in ((PlanShop)page.Page).plans_.Where(plan => plan.buy_price_ < Money / 3).OrderByDescending(plan => plan.buy_price_).Take(2).ToArray())
        {
            Pay(plan.buy_price_, Purpose.Plans, PlayerData.REPORT_ELSE);
            Store.spFloor_numFind[plan.id_] = true;
        }
    }

    void Pay(int price, Purpose purpose, int row = PlayerData.REPORT_BUILD)
    {
        Data.SubMoney(price);
        Store.AddReportMonthMinus(price, row, 0);
        spent[purpose] += price;
    }

    /// <summary>What the player does when looking in.</summary>
    /// <returns>False: the game is busy with something else.</returns>
    public bool Manage()
    {
        if (TestForm.state_ != TestForm.STATE_MAIN || Top is SubForm || Store.flg_middleWindow) return false;
        switch (habit)
        {
            case Habit.Dawdler: Dawdle(); break;
            case Habit.Builder: Sensibly(); break;
            case Habit.Careless: Carelessly(); break;
            case Habit.Watcher: if (Month < 19) Sensibly(); break;    // a builder who stops in August of year 2
            default: Optimise(); break;
        }
        return true;
    }

    public long Reserve => habit == Habit.Careless ? 0 : 2L * Store.depart_upkeep + 60;

    // The careless one: spends the last coin, on anything, anywhere. In the fourth year he begins to look at the books.

    void Carelessly()
    {
        LevelUps(99, quality: 1, stock: 1);
        while (BuyForHearts()) { }
        InvestCheapest();
        bool wiser = Clock[AppData.SAVEI_YEAR] >= 3;
        if (wiser) Prune(3);
        else BuildNext(5, duplicates: true);
    }

    // The dawdler: what the secretary speaks of, one thing at a time.

    void Dawdle()
    {
        LevelUps(4, quality: 1, stock: 1);
        BuyForHearts();
        InvestCheapest();
        // What the next star asks for.
        int goal = GoalModel();
        if (Store.tenantData_v.Count < GoalShops() || goal >= 0 && Store.chipModel_find[goal] && !Store.ChTenantExistDepart(goal)) BuildNext(1, duplicates: false);
    }

    int GoalModel() => Store.depart_lv < 5 ? Data.ranking_eva[Store.depart_lv].monthRankUp_term_tenantId : -1;

    /// <summary>Hearts that are kept for shops: always for the one that the next star asks for, in two months of three for any.</summary>
    int SavedHearts()
    {
        if ((Store.flg_game & PlayerData.GAME_OPEN_BUYTENANT) == 0) return 0;
        int goal = GoalModel();
        if (goal >= 0 && Offered(Data.chipModels_K_[goal])) return Data.chipModels_K_[goal].buy_price_;
        return Month % 3 == 0 ? 0 : Data.chipModels_K_.Where(Offered).Select(model => model.buy_price_).DefaultIfEmpty().Min();
    }

    int GoalShops() => Store.depart_lv < 5 ? Data.ranking_eva[Store.depart_lv].monthRankUp_term_tenantRootNum : 42;

    // The builder: buys whatever he can use.

    void Sensibly()
    {
        LevelUps(99, quality: 2, stock: 1);
        while (BuyForHearts()) { }
        Teach(ShelterHearts + SavedHearts(), 3);
        if (Store.Ch_saleMonth(Clock[AppData.SAVEI_MONTH])) SaleMarks(3);
        Prune(1);
        Hire();
        Adverts(Money > 20 * Reserve ? 5 : Money > 4 * Reserve ? 2 : 1);
        InvestCheapest();
        BuildShaft();
        BuildNext(3, duplicates: Money > 6 * Reserve && Store.tenantData_v.Count < 90);
    }

    // The optimiser: a store of good shops on good floors, a fever whenever it can be had.

    void Optimise()
    {
        LevelUps(99, quality: 3, stock: 1);
        while (BuyForHearts()) { }
        if (Store.Ch_saleMonth(Clock[AppData.SAVEI_MONTH]) && Store.flg_fever == 0) SaleMarks(99);
        bool saleComes = Clock[AppData.SAVEI_MONTH] is 6 or 10;
        Teach((saleComes ? 90 : 30) + SavedHearts(), 99);
        Prune(3);
        Hire();
        Adverts(Money > 20 * Reserve ? 5 : Money > 4 * Reserve ? 2 : 1);
        InvestCheapest();
        BuildShaft();
        BuildNext(3, duplicates: false);
        if (Clock[AppData.SAVEI_WEEK] == 1) JoinNeighbours();
        if (Clock[AppData.SAVEI_WEEK] == 2 && Money > 5 * Reserve) Repeat();
    }

    static ChipModel ModelOf(TenantData shop) => shop.parent.chip_tenant!;
    static int Count(ChipModel model) => Store.tenantData_v.Count(shop => ModelOf(shop) == model);
    static bool IsEquipment(TenantData shop) => ModelOf(shop).kind_ == TenantData.KIND_EQUIPMENT;

    /// <summary>How long it has been open, of the last two years.</summary>
    static int Months(TenantData shop) => shop.report_month_minus[0].Count(cost => cost > 0) + shop.report_month_minus[1].Count(cost => cost > 0);

    /// <summary>What it has earned in that time.</summary>
    static int Earned(TenantData shop) => shop.GetReportYear(0) + shop.GetReportYear(1);

    /// <summary>A month; of a new shop nobody knows.</summary>
    static double Profit(TenantData shop) => Months(shop) < 4 ? 0 : (double)Earned(shop) / Months(shop);

    /// <summary>Once more what earns best, in place of what earns least if there is no room, and while it pays.</summary>
    void Repeat()
    {
        var shops = Store.tenantData_v.Where(shop => !IsEquipment(shop)).ToArray();
        var best = shops.Where(shop => ModelOf(shop).category_ == ChipModel.CATEGORY_WORKSHOP && ModelOf(shop).build_cost_ + 700 + Reserve < Money && Count(ModelOf(shop)) < 4)
            .MaxBy(shop => Profit(shop) / (1 + Count(ModelOf(shop))));
        if (best == null || Profit(best) * 18 < ModelOf(best).build_cost_) return;
        bool wantsMore = Store.depart_topic < 9000 || soldOut_.Count > 2;
        if (wantsMore && Put(ModelOf(best))) return;

        int width = best.parent.size_yoko[0];
        var worst = shops.Where(shop => shop.parent.size_yoko[0] == width && Months(shop) > 8 && shop.flg_spFloor == 0 && Count(ModelOf(shop)) > 1).MinBy(Profit);
        if (worst == null || Profit(worst) * 3 > Profit(best)) return;
        var (x, y) = (worst.parent.house_number, worst.parent.floor);
        TearDown(worst);
        if (Screen.ChPutTenant(ModelOf(best), x, y, false)) Build(ModelOf(best), x, y);
    }

    void TearDown(TenantData shop)
    {
        Building.Remove(Tenant.ID_TENANT, shop.parent.house_number, shop.parent.floor);
        Building.ChMoveGround();
    }

    /// <summary>Three shops of a known plan side by side, the dearest plan first.</summary>
    void JoinNeighbours()
    {
        foreach (var plan in Data.spFloor.Reverse())
        {
            if (!Store.spFloor_numFind[plan.id_] || Store.spFloor_numExist[plan.id_] || !plan.spFloorId.All(id => Store.chipModel_find[id])) continue;
            var models = plan.spFloorId.Select(id => Data.chipModels_K_[id]).ToArray();
            if (models.Sum(model => model.build_cost_) + 1000 + Reserve * 2 > Money || models.Any(model => model.category_ == ChipModel.CATEGORY_SIGHTSEEING)) continue;
            if (FindRoom(models) is not var (x, y)) continue;
            BuildBesideEachOther(models, x, y);
            return;
        }
    }

    (int X, int Y)? FindRoom(ChipModel[] models)
    {
        int top = Ground + PlayerData.now_FNum - 1, bottom = Ground - PlayerData.now_BFNum;
        int Liking(int y) => models.Count(model => model.Likes(y));
        foreach (int y in Enumerable.Range(bottom, top - bottom + 1).OrderByDescending(Liking).ThenBy(y => Math.Abs(y - Ground - 1)))
        {
            if (y == Ground || !IsOpen(y)) continue;
            for (int x = 0; x < Columns; x++)
                if (HasRoom(models, x, y)) return (x, y);
        }
        return null;
    }

    static bool HasRoom(ChipModel[] models, int x, int y)
    {
        int width = models.Sum(model => model.size_yoko_);
        if (x + width > Columns || x <= ShaftColumn && ShaftColumn < x + width || !Enumerable.Range(x - 1, width + 2).Any(column => Reached(column, y))) return false;
        return BesideEachOther(models, x).All(place => Building.ChSetSpace(place.Model, place.X, y)
            && Enumerable.Range(place.X, place.Model.size_yoko_).All(column => !Cell(column, y).flg_exist || Cell(column, y).chip_tenant == null));
    }

    static IEnumerable<(ChipModel Model, int X)> BesideEachOther(ChipModel[] models, int x)
    {
        foreach (var model in models)
        {
            yield return (model, x);
            x += model.size_yoko_;
        }
    }

    /// <summary>Begins at the side that people reach.</summary>
    void BuildBesideEachOther(ChipModel[] models, int x, int y)
    {
        var places = BesideEachOther(models, x).ToList();
        while (places.Count > 0)
        {
            int next = places.FindIndex(place => Screen.ChPutTenant(place.Model, place.X, y, false));
            if (next < 0) return;
            Build(places[next].Model, places[next].X, y);
            places.RemoveAt(next);
        }
    }

    void LevelUps(int most, int quality, int stock)
    {
        foreach (var shop in Store.tenantData_v.ToArray())
        {
            while (shop.CanLevelUp && most-- > 0)
            {
                var model = shop.parent.chip_tenant!;
                shop.tenant_numCustomer -= model.GetNumNextLvUp(shop.tenant_lv);
                shop.tenant_lv++;
                levelUps++;
                int points = model.GetLvUpBonus(shop.tenant_lv), toStock = points * stock / (quality + stock);
                if (soldOut_.Contains(shop)) toStock = points;
                shop.tenant_bonusParam[TenantData.BONUSP_QUALITY] += points - toStock;
                shop.tenant_bonusParam[TenantData.BONUSP_STOCKMAX] += toStock;
                if (shop.tenant_lv + 1 == TenantData.LV_MAX && AppData.FirstTime(ref Store.flg_eventAct3, PlayerData.EVENT_ACT3_INIT_LV10TENANT)) Store.AddHeart(20);
                shop.SetParamData();
            }
        }
    }

    readonly HashSet<TenantData> soldOut_ = [];

    /// <summary>Called late in the month: which shops have nothing left?</summary>
    public void LookAtShelves()
    {
        soldOut_.Clear();
        foreach (var shop in Store.tenantData_v) if (shop.stock < 1) soldOut_.Add(shop);
    }

    /// <summary>The shop that the next star asks for, else the cheapest.</summary>
    bool BuyForHearts()
    {
        if ((Store.flg_game & PlayerData.GAME_OPEN_BUYTENANT) == 0) return false;
        int goal = GoalModel();
        var wanted = Data.chipModels_K_.Where(Offered).OrderByDescending(model => model.id_ == goal).ThenBy(model => model.buy_price_).FirstOrDefault();
        if (wanted == null || wanted.buy_price_ > Store.num_heart) return false;
        Store.SubHeart(wanted.buy_price_);
        Store.DiscoverTenant(wanted);
        return true;
    }

    void InvestCheapest()
    {
        if ((Store.flg_game & PlayerData.GAME_OPEN_AREAAPART) == 0 || Array.Exists(Data.apart_area, area => area.task_state == ApartArea.TASK_STATE_ACTING)) return;
        var area = Data.apart_area.Where(area => area.task_state == ApartArea.TASK_STATE_NONSELECT).MinBy(area => area.task_data[area.task_index].cost_);
        if (area == null || area.task_data[area.task_index] is not { } project || project.cost_ + Reserve > Money) return;
        Pay(project.cost_, Purpose.Town, PlayerData.REPORT_APARTAREA);
        area.task_state = ApartArea.TASK_STATE_ACTING;
        area.task_restCnt = project.Ticks;
    }

    void Teach(int reserve, int most)
    {
        foreach (var shop in Store.tenantData_v.OrderByDescending(shop => shop.report_month_plus[0].Sum()).ToArray())
            for (int slot = 0; slot < shop.num_serviceEquip && most > 0; slot++)
            {
                if ((shop.slot_release & 1 << slot) != 0) continue;
                var service = Data.service[shop.parent.chip_tenant!.service_id[slot]];
                if (service.challenge_cost_ + reserve > Store.num_heart) continue;
                int chance = 2 * shop.GetRateServiceIntroduce(service);
                if (chance < 80) continue;
                Store.SubHeart(service.challenge_cost_);
                most--;
                shop.service_knowhow++;
                if (GameUtil.Random(100) >= chance) continue;
                shop.slot_release |= 1 << slot;
                shop.slot_nowIndex = 0;
                while (shop.slot_nowIndex < TenantData.ITEM_MAX - 1 && (shop.slot_release & 1 << shop.slot_nowIndex) != 0) shop.slot_nowIndex++;
                (shop.service_id[slot], shop.service_onOff[slot]) = (service.id_, true);
                shop.SetParamData();
            }
    }

    void SaleMarks(int most)
    {
        if ((Store.flg_game & PlayerData.GAME_OPEN_SALE) == 0) return;
        int season = Store.GetSeason(Clock[AppData.SAVEI_MONTH]);
        foreach (var shop in Store.tenantData_v.Where(shop => shop.sale_point < 1 && !IsEquipment(shop))
            .OrderByDescending(shop => shop.parent.chip_tenant!.season_id == season).ThenByDescending(shop => shop.GetIncome()).ToArray())
        {
            if (most-- <= 0 || Store.num_heart < TenantData.SALE_HEART_DECRE || Store.flg_fever == 1) return;
            Store.SubHeart(TenantData.SALE_HEART_DECRE);
            shop.PutSaleMark();
            Store.Cal_departSalePoint(PlayerData.SALEPID_SALE, shop.parent.chip_tenant!.season_id);
        }
    }

    /// <summary>For each place the clerk who helps most shops there.</summary>
    void Hire()
    {
        if ((Store.flg_game & PlayerData.GAME_OPEN_CLERK) == 0) return;
        for (int band = 0; band < Store.clerk_id.Length; band++)
        {
            bool stands = band switch { 0 => PlayerData.now_FNum > 8, 1 => PlayerData.now_FNum > 4, 2 => true, _ => PlayerData.now_BFNum > 0 };
            if (!stands) continue;
            int now = Store.clerk_id[band];
            var best = Data.clerk.Where(CanHire).MaxBy(clerk => Worth(clerk, now));
            if (best == null || now != PlayerData.CLERK_ID_NONE && Worth(best, now) <= 1.3 * Worth(Data.clerk[now], now)) continue;
            Pay(best.contract_, Purpose.Clerks, PlayerData.REPORT_CLERK);
            if (now != PlayerData.CLERK_ID_NONE) Dismiss(band);
            HumanManager.GetInstance().SetClerkData(band, best);
        }
    }

    bool CanHire(Clerk clerk) => (Store.clerk_find[clerk.id_] || clerk.Comes(Store.depart_lv)) && !Store.clerk_id.Contains(clerk.id_)
        && 2 * clerk.contract_ + Reserve < Money && clerk.salary_ * 8 < Sales(1) + 150;

    /// <summary>In the place of another one.</summary>
    static int Worth(Clerk clerk, int place) => clerk.bonus_param_ * (1 + Store.tenantData_v.Count(shop =>
        ModelOf(shop).kind_ == clerk.bonus_tenantKind_ && Store.GetClerkIdFromFloor(shop.parent.floor) == place));

    static void Dismiss(int band)
    {
        var people = HumanManager.GetInstance();
        Store.clerk_id[band] = PlayerData.CLERK_ID_NONE;
        people.TakeAway(people.human_k[band]);
    }

    void Adverts(int count)
    {
        for (int i = 0; i < PlayerData.ADVER_NUM; i++) Store.flg_adverUse[i] = i < count && PlayerData.ADVER_VALUE[i][6] <= Store.depart_lv;
    }

    public int Sales(int monthsAgo)
    {
        int month = Clock[AppData.SAVEI_MONTH] - monthsAgo;
        return month >= 0 ? Store.player_income[0][PlayerData.REPORT_TENANT][month][0] : Store.player_income[1][PlayerData.REPORT_TENANT][month + 12][0];
    }

    public int Upkeep(int monthsAgo)
    {
        int month = Clock[AppData.SAVEI_MONTH] - monthsAgo, year = month >= 0 ? 0 : 1, of = (month + 12) % 12;
        return Store.player_income[year][PlayerData.REPORT_BENEFIT][of][1];
    }

    /// <summary>Prices of what the player could wish for now: plans of the town, and what has never been built.</summary>
    public List<int> Wishes()
    {
        List<int> prices = [.. Data.apart_area.Where(area => area.task_state == ApartArea.TASK_STATE_NONSELECT).Select(area => area.task_data[area.task_index].cost_)];
        prices.AddRange(Data.chipModels_K_.Where(model => model.type_ is Tenant.TYPE_TENANT or Tenant.TYPE_BUS or Tenant.TYPE_STATION or Tenant.TYPE_HELI
            && (Store.getModelOrder_v.Contains(model.id_) && !Store.ChTenantExistDepart(model.id_) && !Enumerable.Range(0, 20).Any(y => Enumerable.Range(0, Columns).Any(x => Cell(x, y).chip_tenant == model))
                || Offered(model))).Select(model => model.build_cost_));
        prices.AddRange(Data.spFloor.Where(plan => !Store.spFloor_numFind[plan.id_] && plan.store_lv_ != -1 && Store.depart_lv >= plan.store_lv_).Select(plan => plan.buy_price_));
        return prices;
    }
}
