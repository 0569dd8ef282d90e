using Brenquist.Game.Tests.screen;

namespace Brenquist.Game.Tests.data;

public sealed class DistrictTests : IDisposable
{
    const int MonthOfTicks = 4 * AppData.WEEK_SECOND;

    readonly PlayedStore store = new();

    public void Dispose() => store.Dispose();

    ApartArea[] Areas => store.Program.Data.apart_area;
    ApartArea Homes => Areas[ApartArea.AREA_ID_HOUSE];

    [Fact]
    public void RecordsHaveAFixedLength()
    {
        Assert.Equal(192, Packed.Write(stream => Array.ForEach(Areas, area => area.Serialize(stream))).Length);
        Rival.GetInstance().name_ = "A";
        Assert.Equal(137, Packed.Write(Rival.GetInstance().Serialize).Length);
    }

    [Fact]
    public void InvestmentsAreOfferedFromJuneOn()
    {
        (store.Clock[AppData.SAVEI_WEEK], store.Clock[AppData.SAVEI_TIME]) = (0, 0);
        for (int i = 0; i < 3199; i++) store.Screen.ProgressTime(AppData.FRAME_TIME, 0);
        Assert.All(Areas, area => Assert.Equal(ApartArea.TASK_STATE_INIT, area.task_state));
        store.Screen.ProgressTime(AppData.FRAME_TIME, 0);
        Assert.Equal([0, -1, 0, 0], Areas.Select(area => area.task_state));
        Assert.Equal(PlayerData.GAME_OPEN_AREAAPART, store.Player.flg_game);

        store.Player.depart_lv = 1;
        Areas[ApartArea.AREA_ID_DEPART].Update_week();
        Assert.Equal(ApartArea.TASK_STATE_NONSELECT, Areas[ApartArea.AREA_ID_DEPART].task_state);
    }

    [Fact]
    public void AFinishedInvestmentWorksAndTheNextNeedsItsShops()
    {
        var (first, second) = (Homes.task_data[0], Homes.task_data[1]);
        (first.event_id_, first.event_param_, first.block_id_) = (ApartArea.EVENT_ID_BUILD, 6, 2);
        Customer neighbour = store.Program.Data.customer.First(guest => guest.apartArea_id_ == Homes.id_ && !store.Player.customer_find[guest.id_]);
        neighbour.appearApart_taskId_ = 0;
        (Homes.task_state, Homes.task_restCnt) = (ApartArea.TASK_STATE_ACTING, 2 * AppData.FRAME_TIME);
        Homes.Update(AppData.FRAME_TIME);
        Assert.Equal(0, Homes.task_lv);
        Homes.Update(AppData.FRAME_TIME);
        Assert.Equal((1, 6, ApartArea.TASK_STATE_CLEAR), (Homes.task_lv, Homes.apart_img_id[2], Homes.task_state));
        Assert.True(store.Player.customer_find[neighbour.id_]);
        store.Play(2);
        Assert.Contains(store.Pages, page => page.type_ == SubForm.TYPE_EVENT_NEWCUSTOMER);

        TenantData shop = store.Player.tenantData_v[0];
        (second.term_tenantId_, second.term_tenantLv_) = ([shop.parent.chip_tenant!.id_], [2]);
        store.Clock[AppData.SAVEI_MONTH] = 5;
        Homes.Update_week();
        Assert.Equal(ApartArea.TASK_STATE_CLEAR, Homes.task_state);
        shop.tenant_lv = 1;
        Homes.Update_week();
        Assert.Equal((ApartArea.TASK_STATE_NONSELECT, 1), (Homes.task_state, Homes.task_index));
    }

    [Theory]
    [InlineData(ApartArea.EVENT_ID_WEATHER, 50, 0)]
    [InlineData(ApartArea.EVENT_ID_BUSINESS, 0, 50)]
    public void AnInvestmentHelpsAgainstRainOrSlumps(int kind, int rain, int slump)
    {
        (Homes.task_data[0].event_id_, Homes.task_data[0].event_param_) = (kind, 50);
        (Homes.task_state, Homes.task_restCnt) = (ApartArea.TASK_STATE_ACTING, 1);
        Homes.Update(AppData.FRAME_TIME);
        Assert.Equal((rain, slump), (Homes.step_rain, Homes.step_business));
    }

    /// <summary>An earlier game may have found what the plan brings.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyWhatIsNewIsAnnounced(bool known)
    {
        var own = Areas[ApartArea.AREA_ID_DEPART];
        own.task_index = own.task_data.FindIndex(project => project.Model?.id_ == PlayerData.SP_TENANT_TENBOUDAI);
        store.Player.chipModel_find[PlayerData.SP_TENANT_TENBOUDAI] = known;
        (own.task_state, own.task_restCnt) = (ApartArea.TASK_STATE_ACTING, 1);
        own.Update(AppData.FRAME_TIME);
        store.Play(2);
        Assert.Equal(!known, store.Pages.Exists(page => page.type_ == SubForm.TYPE_DEPART_POLICY_EVENT_T));
    }

    [Theory]
    [InlineData(PlayerData.WEATHER_SUN, 0, 1)]
    [InlineData(PlayerData.WEATHER_RAIN, 0, 2)]
    [InlineData(PlayerData.WEATHER_RAIN, 150, 1.2)]
    [InlineData(PlayerData.WEATHER_SNOW, 50, 1.9)]
    public void BadWeatherKeepsPeopleAway(int weather, int shelter, double longer)
    {
        (store.Player.now_weather, Homes.step_rain, store.Player.depart_topic) = (weather, shelter, 10_000);
        (store.Player.business_value, PlayerData.depart_popularPoint) = (100, 20_000);
        Homes.SetAppearRate();
        Assert.Equal(120, Homes.appearRate_eva);
        Assert.Equal((int)((float)longer * Homes.base_appearRate_[1]), Homes.appear_rate);
    }

    /// <summary>Whatever its fame and the weather. Only the store's own street sends nobody.</summary>
    [Fact]
    public void InAFeverPeopleComeAsToTheBestStore()
    {
        store.Player.flg_fever = 1;
        foreach (var area in Areas) (area.appear_cnt, area.appear_rate) = (area.base_appearRate_[1] - 1, int.MaxValue);
        HumanManager.GetInstance().Update();
        Assert.Equal([0, Areas[ApartArea.AREA_ID_DEPART].base_appearRate_[1] - 1, 0, 0], Areas.Select(area => area.appear_cnt));
    }

    [Fact]
    public void OnlyPeopleAtHomeSetOut()
    {
        foreach (var guest in store.Program.Data.customer) guest.flg_inDepart = guest.flg_inRivalDepart = false;
        Customer[] known = [.. store.Program.Data.customer.Where(guest => guest.id_ > 0 && guest.apartArea_id_ == Homes.id_ && store.Player.customer_find[guest.id_])];
        Assert.InRange(known.Length, 2, int.MaxValue);
        foreach (var guest in known[1..]) guest.flg_inRivalDepart = true;
        for (int i = 0; i < 5; i++) Assert.Same(known[0], Homes.Appear()?.c_data);
        known[0].flg_inDepart = true;
        (Homes.appear_cnt, Homes.appear_rate) = (7, 8);
        Assert.Null(Homes.Proc_appearCnt());
        Assert.Equal(0, Homes.appear_cnt);
    }

    [Fact]
    public void ARivalOpensWeakensAndGivesUp()
    {
        var rival = Rival.GetInstance();
        store.Player.depart_lv = 3;
        store.Player.Update_chEvent(AppData.FRAME_TIME);
        Assert.False(rival.ChExistNow());
        Assert.InRange(rival.rivalCnt_, 9 * MonthOfTicks, 14 * MonthOfTicks - 1);
        rival.Update(rival.rivalCnt_);
        Assert.Equal(Rival.MODE_EXIST, rival.mode_);
        Assert.NotEqual("", rival.name_);
        Assert.InRange(rival.rival_departLv, 2, 4);

        Array.Fill(rival.rival_share[0], 11);
        rival.Update_month();
        Assert.Equal(Rival.MODE_EXIST, rival.mode_);
        Array.Fill(rival.rival_share[0], 9);
        rival.Update_month();
        Assert.Equal(Rival.MODE_TOESCAPE, rival.mode_);
        store.Program.Data.customer[5].flg_inRivalDepart = true;
        rival.Update(rival.rivalCnt_);
        Assert.Equal(Rival.MODE_NOTAPPEAR, rival.mode_);
        Assert.False(store.Program.Data.customer[5].flg_inRivalDepart);
        store.Play(2);
        Assert.Equal([SubForm.TYPE_EVENT_RIVALAPPEAR, SubForm.TYPE_EVENT_RIVALESCAPE],
            store.Pages.Select(page => page.type_).Where(type => type is SubForm.TYPE_EVENT_RIVALAPPEAR or SubForm.TYPE_EVENT_RIVALESCAPE));
    }

    [Fact]
    public void AGoodShopMakesARegular()
    {
        TenantData shop = store.Player.tenantData_v[0];
        int model = shop.parent.chip_tenant!.id_;
        Customer guest = store.Program.Data.customer.First(guest => guest.id_ > 0 && guest.regular_info == 0);
        (guest.toRegular_kind, guest.toRegular_numCome) = ([model, model], [500, 20]);
        shop.SetQuality(19);
        guest.Set_regularRoadParam(new(0), model, shop);
        Assert.Equal(Customer.CUSTOMER_ID_ITIGEN, guest.regular_info);
        shop.SetQuality(20);
        guest.Set_regularRoadParam(new(0), model, shop);
        Assert.Equal((Customer.CUSTOMER_ID_REGULAR, model), (guest.regular_info, guest.regular_chipModelId));
        store.Play(2);
        Assert.Single(store.Pages, page => page.type_ == SubForm.TYPE_EVENT_NEWREGULAR);
    }
}
