using System.Reflection;
using System.Text.Json;

namespace Brenquist.Game.Tests.data;

public sealed class StoreStateTests : IDisposable
{
    readonly Store store = new();

    public void Dispose() => store.Dispose();

    PlayerData Player => store.Player;
    int[] Clock => store.Data.save_.ints;

    byte[] Save() => Packed.Write(Player.Serialize);

    /// <summary>Half a store must never count as loaded: the next save would replace the good one.</summary>
    [Theory]
    [InlineData(-1, typeof(EOFException))]
    [InlineData(1, typeof(InvalidDataException))]
    public void ARecordOfAnotherLengthIsRefused(int more, Type error)
    {
        byte[] record = Save();
        Array.Resize(ref record, record.Length + more);
        Assert.Throws(error, () => Player.Deserialize(new ByteArrayInputStream(record)));
    }

    /// <summary>Beyond the map's grid it couldn't. And the view reaches as far as before.</summary>
    [Theory]
    [InlineData(PlayerData.UpperFloors)]
    [InlineData(PlayerData.Basement)]
    [InlineData(PlayerData.Width)]
    public void AStoreThatHasGrownOftenCanBeLoaded(int right)
    {
        for (int i = 0; i < 5; i++) Player.Grow(right);
        byte[] record = Save();
        var view = View();
        Player.Reset();
        Camera.GetInstance().Reset();
        Player.Deserialize(new ByteArrayInputStream(record));
        Assert.Equal(record, Save());
        Assert.Equal(view, View());

        static (int, int, int, int) View() => (Camera.limit_left, Camera.limit_right, Camera.limit_top, Camera.limit_bottom);
    }

    /// <summary>The others come with the store's level, or a regular brings them.</summary>
    [Fact]
    public void ClerksAreKnownWhoseFlagSaysSo()
    {
        var clerks = store.Data.clerk;
        Assert.Equal(clerks.Where(clerk => clerk.flag_ == Clerk.FLAG_INIT).Select(clerk => clerk.id_), clerks.Where(clerk => Player.clerk_find[clerk.id_]).Select(clerk => clerk.id_));
        Assert.Contains(true, Player.clerk_find);
        Assert.All(clerks.Where(clerk => clerk.appear_lv_ < 0), clerk => Assert.False(clerk.Comes(departLevel: 5)));
        Assert.All(clerks.Where(clerk => clerk.appear_lv_ >= 0), clerk => Assert.True(clerk.Comes(clerk.appear_lv_)));
    }

    /// <summary>All numbers and flags that change in a game, alone and in lists.</summary>
    static readonly FieldInfo[] State = [.. typeof(PlayerData).GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static)
        .Where(member => !member.IsLiteral && !(member.IsStatic && member.IsInitOnly) && IsState(member.FieldType))];

    static bool IsState(Type type) => type.IsArray ? IsState(type.GetElementType()!) : type == typeof(int) || type == typeof(long) || type == typeof(bool);

    string Told(FieldInfo member) => $"{member.Name} {JsonSerializer.Serialize(member.GetValue(Player), member.FieldType)}";

    /// <summary>The number is one that every record takes.</summary>
    static object? Spoil(object? value)
    {
        if (value is not Array array) return value switch { bool => true, long => 2L, _ => 2 };
        for (int i = 0; i < array.Length; i++) array.SetValue(Spoil(array.GetValue(i)), i);
        return array;
    }

    /// <summary>Sums that are reckoned anew, what pages and effects remember, and two counters that begin again with each loading.</summary>
    static readonly string[] Unstored =
    [
        "depart_charm", "depart_topic", "depart_serving", "depart_romance", "depart_upkeep", "depart_averageIncome", "depart_userNum", "num_stair", "num_escalator", "num_elevator",
        "depart_benefit_month", "clear_point", "flg_serviceDevelopSccess", "depart_efPup_flgExist", "depart_efPup_cnt", "depart_efPup_value", "depart_efPup_index", "ef_firework_index", "mode_sale_hanabi",
        "business_revise", "num_lostItem",
    ];

    /// <summary>A new number or flag needs a line in the record, unless a loaded game can do without it.</summary>
    [Fact]
    public void WhatAGameChangesIsStored()
    {
        foreach (FieldInfo member in State) member.SetValue(Player, Spoil(member.GetValue(Player)));
        string[] played = Stored();
        byte[] record = Save();
        Player.Reset();
        Player.Deserialize(new ByteArrayInputStream(record));
        Assert.Empty(played.Except(Stored()));

        string[] Stored() => [.. State.Where(member => !Unstored.Contains(member.Name)).Select(Told)];
    }

    [Fact]
    public void ANewGameKnowsNothingOfTheOneBefore()
    {
        string[] first = Begin();
        foreach (FieldInfo member in State) member.SetValue(Player, Spoil(member.GetValue(Player)));
        Player.getModelOrder_v.Add(7);
        foreach (var guest in store.Data.customer) (guest.num_comeDepart, guest.param_happy, guest.satisfactory_lv, guest.flg_inRivalDepart) = (7, 7, 7, true);
        foreach (var area in store.Data.apart_area) (area.task_lv, area.task_state, area.task_restCnt, area.step_rain, area.step_business) = (1, 1, 7, 7, 7);
        var rival = Rival.GetInstance();
        (rival.mode_, rival.decline_, rival.eva_[0], rival.rival_share[2][2]) = (Rival.MODE_EXIST, -5, 7, 7);
        VehicleManager.GetInstance().StartBus(7, Map.OFF_GFLOOR);
        Assert.Equal(first, Begin());

        string[] Begin()
        {
            GameUtil.random = new(1);
            store.Data.NewGame(0, "A");
            store.Data.SaveGame();
            return
            [
                .. State.Select(Told),
                .. store.Data.save_.bins.Select(blob => Convert.ToHexString(blob)),
            ];
        }
    }

    [Fact]
    public void TheBuildMenuShowsSightsWhileTheyCanBeBuilt()
    {
        ChipModel sight = store.Data.chipModels_K_[PlayerData.SP_TENANT_BUS], equipment = store.Data.chipModels_K_[3];
        int[] before = [.. Player.getModelOrder_v];
        Player.DiscoverTenant(sight);
        Player.DiscoverTenant(equipment);
        Assert.Equal([sight.id_, .. before, equipment.id_], Player.getModelOrder_v);
        Player.LostTenant(sight);
        Player.LostTenant(equipment);
        Assert.Equal([.. before, equipment.id_], Player.getModelOrder_v);
    }

    [Fact]
    public void TheOwnDistrictBringsItsBuildingsInTurn()
    {
        int[] special = [PlayerData.SP_TENANT_BUS, PlayerData.SP_TENANT_STATION, PlayerData.SP_TENANT_TENBOUDAI, PlayerData.SP_TENANT_PURANETA, PlayerData.SP_TENANT_HELI];
        store.Data.apart_area[ApartArea.AREA_ID_DEPART].task_lv = 10;
        Player.ChSpecialModel();
        Player.ChSpecialModel();
        Assert.Equal([1, 1, 1, 1, 0], special.Select(id => Player.getModelOrder_v.Count(known => known == id)));
    }

    [Fact]
    public void AdvertsArePaidAndWorkOnceAMonth()
    {
        Player.flg_adverUse[PlayerData.ADVER_TIRASHI] = Player.flg_adverUse[PlayerData.ADVER_NET] = true;
        Player.business_v = 0;
        int popularity = PlayerData.depart_popularPoint;
        for (int week = 0; week < 4; week++)
        {
            Clock[AppData.SAVEI_WEEK] = week;
            Player.business_value = 75;
            Player.business_week = 4;
            Player.Update_week();
        }
        Assert.Equal((popularity + 950, 2000 - 55), (PlayerData.depart_popularPoint, store.Data.save_.lngs[AppData.SAVEL_MONEY]));
        Assert.Equal([0, 55], Player.player_income[0][PlayerData.REPORT_ELSE][Clock[AppData.SAVEI_MONTH]]);
        Assert.Equal("宣伝を実施しました。人気4アップ", Assert.Single(store.Data.popupMessages_).Text);
    }

    [Theory]
    [InlineData(PlayerData.SALEPID_BUILDTENANT, PlayerData.SEASON_WINTER, 3, 80, 800)]
    [InlineData(PlayerData.SALEPID_BUILDTENANT, PlayerData.SEASON_SPRING, 3, 81, 1500)]
    [InlineData(PlayerData.SALEPID_SALE, PlayerData.SEASON_SPRING, 3, 50, 0)]
    [InlineData(PlayerData.SALEPID_SALE, PlayerData.SEASON_SUMMER, 7, 50, 2500)]
    [InlineData(PlayerData.SALEPID_SPFLOOR, 1, 3, 50, 800)]
    [InlineData(PlayerData.SALEPID_MONTH, 0, 11, 0, 1000)]
    [InlineData(PlayerData.SALEPID_EVENT, 130, 3, 50, 20000)]
    public void WhatAnActionIsWorth(int action, int param, int month, int climate, int points)
    {
        (Clock[AppData.SAVEI_MONTH], Player.business_value) = (month, climate);
        Assert.Equal(points, Player.Cal_departSalePoint(action, param));
    }

    [Fact]
    public void AFeverBeginsAtTheTopAndBurnsOut()
    {
        Player.Cal_departSalePoint(PlayerData.SALEPID_ADVERTISE, 30_000);
        Assert.Equal((1, 20_000), (Player.flg_fever, PlayerData.depart_popularPoint));
        Assert.Equal(0, Player.Cal_departSalePoint(PlayerData.SALEPID_DESTRUCT, 0));
        for (int i = 1; i < PlayerData.FEVER_TIME; i++) Player.Update(AppData.FRAME_TIME);
        Assert.Equal(1, Player.flg_fever);
        Player.depart_topic = 960;    // 20 for each cell of the first four floors
        Player.Update(AppData.FRAME_TIME);
        Assert.Equal((0, 3500), (Player.flg_fever, PlayerData.depart_popularPoint));
    }

    [Fact]
    public void TheWeatherSeldomRepeatsItself()
    {
        GameUtil.random = new(2);
        Player.ChangeWeather();
        Assert.Equal(PlayerData.WEATHER_SUN, Player.next_weather);
        Assert.Equal([2360, 120, 60], Player.nowWeather_point);

        Clock[AppData.SAVEI_MONTH] = 11;
        var seen = new HashSet<int>();
        foreach (int year in new[] { 1, 2 })
        {
            Clock[AppData.SAVEI_YEAR] = year;
            for (int i = 0; i < 300; i++)
            {
                Player.ChangeWeather();
                seen.Add(Player.next_weather);
            }
            Assert.Equal(year == 1 ? 2 : 4, seen.Count);
        }
    }

    /// <summary>Long booms push the draw's range down to nothing, and beyond. The window of each month's end foretells what comes.</summary>
    [Fact]
    public void TheClimateStaysInItsYearsLimits()
    {
        GameUtil.random = new(3);
        for (int week = 0; week < 15 * 48; week++)
        {
            (Clock[AppData.SAVEI_YEAR], Clock[AppData.SAVEI_MONTH], Clock[AppData.SAVEI_WEEK]) = (week / 48, week / 4 % 12, week % 4);
            Player.Update_business();
            Assert.InRange(Player.business_value, week < 36 * 4 ? 41 : week < 84 * 4 ? 21 : 0, week < 84 * 4 ? 79 : 100);
            if (week > 0 && week % 4 == 0) Assert.Equal(Player.businessValue_middleWindow, Player.business_value);
            if (week % 4 == 3) Player.SetBusinessValue_middleWindow();
        }
        (Player.business_value, Player.business_v, Player.business_week, Player.business_revise) = (90, 0, 1, -93);
        Player.Update_business();
        Assert.InRange(Player.business_goalValue, 0, 100);
    }

    [Fact]
    public void WithoutShopsAndRivalOpinionsAreDivided()
    {
        Player.tenantData_v.Clear();
        Player.SetDepartSharePoint();
        Assert.Equal([60, 60, 60], Player.depart_share);
        Assert.Equal([40, 40, 40], Rival.GetInstance().rival_share[0]);
    }

    /// <summary>The last line asks for one more than there are.</summary>
    [Theory]
    [InlineData(4, 60, 1)]
    [InlineData(33, 60, 13)]
    [InlineData(34, 30, 34)]
    public void TheRivalDrawsItsShareOfTheKnown(int known, int share, int lost)
    {
        Rival.GetInstance().mode_ = Rival.MODE_EXIST;
        Array.Fill(Player.depart_share, share);
        Array.Fill(Player.customer_find, true);
        foreach (var guest in store.Data.customer) guest.apartArea_id_ = guest.id_ < known ? ApartArea.AREA_ID_OFFICE : ApartArea.AREA_ID_DEPART;
        Player.Update_month();
        Assert.Equal(lost, store.Data.customer.Count(guest => guest.flg_inRivalDepart));
    }

    /// <summary>The first one is the player's equal, each other one stands between the last and the player's store.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(300)]
    [InlineData(900)]
    public void ARivalGrowsWithTheStore(int last)
    {
        foreach (var area in store.Data.apart_area) area.task_lv = area.task_data.Count;
        int[] own = Player.GetAreaEva()[..3];
        var rival = Rival.GetInstance();
        Array.Fill(rival.eva_, last);
        (rival.mode_, rival.rivalCnt_) = (Rival.MODE_NOTAPPEAR, 1);
        rival.Update(AppData.FRAME_TIME);
        Assert.True(rival.ChExistNow());
        Assert.Equal(own.Select(eva => last == 0 ? eva : (last + 30 + eva) / 2), rival.eva_);
        Assert.Equal(Player.depart_share.Select(share => 100 - share), rival.rival_share[0]);
    }

    [Fact]
    public void AShaftIsPaidForEachFloorAndCountsOnce()
    {
        Player.tenantData_v.Clear();
        foreach (var model in store.Data.chipModels_K_) model.upkeep_[0] = 0;
        ChipModel elevator = store.Data.chipModels_K_[Tenant.TENANT_ID_ELEVATOR];
        elevator.upkeep_[0] = 3;
        Map.GetInstance().Build_route(elevator, 16, 5, 16, 8);
        ChipModel escalator = store.Data.chipModels_K_[Tenant.TENANT_ID_ESCALATOR];
        escalator.upkeep_[0] = 50;
        store.Cells[6][12].Build(escalator, 12, 6, 2, 1);
        Player.Update_month();
        Player.CalNumDepartObj();
        int month = Clock[AppData.SAVEI_MONTH];
        Assert.Equal((62, 62), (Player.player_income[0][PlayerData.REPORT_TENANT][month][1], Player.player_income[0][PlayerData.REPORT_BENEFIT][month][1]));
        Assert.Equal((2, 1), (Player.num_stair, Player.num_elevator));
    }

    [Fact]
    public void GoalsStayReachedUntilTheLevelRises()
    {
        RankingEva goals = store.Data.ranking_eva[0];
        Player.player_income[0][PlayerData.REPORT_TENANT][3][0] = goals.monthRankUp_term_income;
        goals.monthRankUp_term_tenantRootNum = Player.tenantData_v.Count;
        Assert.Equal([true, true], Player.Ch_monthRankUp(0, 3)[..2]);
        Assert.True(Player.Ch_monthRankUp(0, 4)[0]);
        for (int level = 1; level <= 6; level++)
        {
            Player.flg_nextRankWatch = true;
            Player.DepartRankUp();
            Assert.Equal((Math.Min(level, 5), level < 5 ? PlayerData.NEXTRANKING_TIME : 0, false), (Player.depart_lv, Player.nextRank_cnt, Player.flg_nextRankWatch));
        }
        Player.BeginLevel();
        Assert.DoesNotContain(true, Player.flg_rup);
        store.Data.save_.lngs[AppData.SAVEL_MONEY] = 123_456_789;
        Player.AddHeart(7);
        Player.SubHeart(7);
        Player.SetClearPoint();
        Assert.Equal([123_456_789, 12_345_679], Player.clear_point[PlayerData.CPOINT_ENDMONEY]);
        Assert.Equal(7, Player.clear_point[PlayerData.CPOINT_GETHEARTNUM][0]);
    }

    [Fact]
    public void EachFloorHasItsClerk()
    {
        new[] { 0, 1, 2, 3 }.CopyTo(Player.clerk_id, 0);
        Assert.Equal([3, 3, 3, 3, 3, 2, 2, 2, 2, 1, 1, 1, 1, 0, 0, 0, 0], Enumerable.Range(0, 17).Select(Player.GetClerkIdFromFloor));
    }

    /// <summary>A list from a time when there were fewer models must not cost the player what was found.</summary>
    [Fact]
    public void DiscoveriesOutliveTheGame()
    {
        int[] found = [.. store.Data.chipModels_K_.Where(model => model is { type_: Tenant.TYPE_TENANT, category_: ChipModel.CATEGORY_WORKSHOP } && !Player.chipModel_find[model.id_])
            .OrderBy(model => model.build_cost_).Select(model => model.id_)];
        foreach (int id in found) Player.DiscoverTenant(store.Data.chipModels_K_[id]);
        store.Data.sysSave_.bins[AppData.SYSSAVEB_DISCOVER_TENANT] = [0, 0, 0];
        (Clock[AppData.SAVEI_YEAR], Clock[AppData.SAVEI_MONTH], Clock[AppData.SAVEI_WEEK], Clock[AppData.SAVEI_TIME]) = (15, 2, 3, AppData.WEEK_SECOND - 1);
        Player.Update_chEventNext(AppData.FRAME_TIME);
        Assert.Equal(1, Clock[AppData.SAVEI_ENDING]);
        store.Data.NewGame(0, "next");
        Assert.All(found, id => Assert.True(Player.chipModel_find[id]));
        int[] costs = [.. Player.getModelOrder_v.Take(found.Length).Select(id => store.Data.chipModels_K_[id].build_cost_)];
        Assert.Equal(found.Select(id => store.Data.chipModels_K_[id].build_cost_), costs);    // what a beginner can pay stands first
    }

    [Fact]
    public void AStepAllocatesNothing()
    {
        var (rival, vehicles) = (Rival.GetInstance(), VehicleManager.GetInstance());
        vehicles.StartBus(9, Map.OFF_GFLOOR);
        vehicles.StartTrain(13, 3);
        vehicles.StartHeli(12, 7);
        vehicles.Start_vehicle();
        Steps(10);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Steps(500);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Steps(int count)
        {
            for (int i = 0; i < count; i++)
            {
                Player.Update(AppData.FRAME_TIME);
                vehicles.Update();
                rival.Update(AppData.FRAME_TIME);
                foreach (var area in store.Data.apart_area) area.Update(AppData.FRAME_TIME);
                Player.Update_chEventNext(AppData.FRAME_TIME);
                Player.Update_departEfPUp();
                Player.Update_ef();
            }
        }
    }
}
