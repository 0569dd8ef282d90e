namespace Brenquist.Game.Tests.menus;

/// <summary>Customers, clerks, the town and the rival.</summary>
public sealed class TownPageTests : PlayedPages
{
    const int GroundBand = 2;

    ApartArea Area(int id) => store.Program.Data.apart_area[id];

    /// <summary>Opens the town at the homes, whatever was looked at before.</summary>
    void OpenHomes()
    {
        EverythingIsExplained();
        Open(SubForm.TYPE_AREA_TOP2);
        while (Top!.page_ > 0) Look('l');
    }

    /// <summary>Then the shops are open.</summary>
    void WaitForCustomers()
    {
        while (!store.Program.Data.customer.Any(customer => customer.flg_inDepart)) store.Play(10);
    }

    void Look(char direction)
    {
        Press(direction.ToString());
        store.Program.Frames(12);
    }

    [Fact]
    public void NoCommandsOpenWhileTheStreetMoves()
    {
        OpenHomes();
        Canvas.GetInstance().KeyClick(Canvas.KEY_RIGHT | Canvas.KEY_SELECT);
        store.Program.Frames(2);
        Assert.Equal((1, 0), (Top!.page_, Top.value1_));
    }

    [Fact]
    public void OneInvestmentRunsAtATime()
    {
        var homes = Area(ApartArea.AREA_ID_HOUSE);
        var plan = homes.task_data[0];
        (homes.task_state, Area(ApartArea.AREA_ID_PARK).task_state) = (ApartArea.TASK_STATE_NONSELECT, ApartArea.TASK_STATE_NONSELECT);
        store.Money = plan.cost_ - 1;
        OpenHomes();
        Press("ss");
        Assert.Equal((SubForm.TYPE_DIALOG, plan.cost_ - 1), (TopType, store.Money));    // not enough
        Press("s");
        Assert.Equal(ApartArea.TASK_STATE_NONSELECT, homes.task_state);

        store.Money = plan.cost_;
        Press("srs");
        Assert.Equal((SubForm.TYPE_AREA_TOP2, plan.cost_), (TopType, store.Money));    // no
        Press("ss");
        CloseTalks();
        Assert.Equal((Closed, 0), (TopType, store.Money));
        Assert.Equal(ApartArea.TASK_STATE_ACTING, homes.task_state);
        Assert.InRange(homes.task_restCnt, plan.develop_term_ * 432 - 200, plan.develop_term_ * 432);    // the store runs on

        OpenHomes();
        Look('r');
        Look('r');
        Look('r');
        Look('r');
        Assert.Equal(ApartArea.AREA_ID_PARK, Top!.page_);
        Press("ss");
        Assert.Equal(SubForm.TYPE_TALK, TopType);    // the other one isn't finished
        CloseTalks();
        Press("22");
        Assert.Equal((Closed, ApartArea.TASK_STATE_NONSELECT), (TopType, Area(ApartArea.AREA_ID_PARK).task_state));
    }

    /// <summary>Its price pays for the plan alone.</summary>
    [Fact]
    public void APlanTellsWhatBuildingWillCost()
    {
        var own = Area(ApartArea.AREA_ID_DEPART);
        own.task_index = own.task_data.FindIndex(project => project.event_param_ == PlayerData.SP_TENANT_BUS && project.event_id_ == ApartArea.EVENT_ID_TENANT);
        own.task_state = ApartArea.TASK_STATE_NONSELECT;
        store.Model(PlayerData.SP_TENANT_BUS).build_cost_ = 1234;
        OpenHomes();
        Look('r');
        Assert.Contains(store.Program.Draw(Top!.Draw), drawn => drawn.Text?.EndsWith("別に1,234万円", StringComparison.Ordinal) == true);
    }

    [Theory]
    [InlineData(ApartArea.AREA_ID_HOUSE, Rival.MODE_SLEEP, SubForm.TYPE_CUSTOMER_APART_LIST)]
    [InlineData(ApartArea.AREA_ID_DEPART, Rival.MODE_SLEEP, SubForm.TYPE_AREA_TOP2)]
    [InlineData(ApartArea.AREA_ID_DEPART, Rival.MODE_EXIST, SubForm.TYPE_AREA_RIVAL_INFO)]
    public void SecondCommandOfADistrict(int area, int rival, int page)
    {
        Rival.GetInstance().mode_ = rival;
        OpenHomes();
        if (area > 0) Look('r');
        Press("sds");
        Assert.Equal(page, TopType);
    }

    [Fact]
    public void AClerkIsHiredAndDismissed()
    {
        var (player, people) = (store.Player, HumanManager.GetInstance().human_k);
        WaitForCustomers();
        (player.flg_eventAct, PlayerData.now_FNum, PlayerData.now_BFNum) = (-1 & ~PlayerData.EVENT_ACT_NOCLERK, 4, 0);
        Array.Fill(player.clerk_id, PlayerData.CLERK_ID_NONE);
        player.clerk_id[0] = 0;    // employed elsewhere
        Array.Fill(player.clerk_find, true);
        var hired = store.Program.Data.clerk[1];
        hired.talkId_employ_ = -1;
        store.Money = hired.contract_ - 1;
        var shop = player.tenantData_v.First(shop => shop.parent.floor == Map.OFF_GFLOOR);
        hired.bonus_tenantKind_ = shop.Model.kind_;
        shop.SetParamData();
        int quality = shop.quality;

        Open(SubForm.TYPE_CLERK_MANAGER);
        Press("ds");    // a floor that isn't there yet
        Assert.Equal(SubForm.TYPE_TALK, TopType);
        CloseTalks();
        Press("us");
        CloseTalks();
        Press("lrs");
        Assert.Equal((SubForm.TYPE_DIALOG, PlayerData.CLERK_ID_NONE), (TopType, player.clerk_id[GroundBand]));    // too dear
        store.Money++;
        Press("s s");
        Assert.Equal((SubForm.TYPE_TALK, hired.id_ + 1000), (TopType, Top!.humanCharaIndex_));
        CloseTalks();
        Assert.Equal(SubForm.TYPE_DIALOG, TopType);
        Press("s");
        Assert.Equal((SubForm.TYPE_CLERK_MANAGER, hired.id_, 0), (TopType, player.clerk_id[GroundBand], store.Money));
        Assert.Equal((1, hired.id_), (people[GroundBand].flg_exist, people[GroundBand].clerk_id));
        Assert.Equal(quality + hired.bonus_param_, shop.quality);    // he is paid, so he helps

        player.clerk_id[0] = PlayerData.CLERK_ID_NONE;
        Press("ss");
        Assert.Equal((SubForm.TYPE_CLERK_INFO, hired.id_), (TopType, player.clerk_id[GroundBand]));    // the second press was none
        Press(" s");
        CloseTalks();
        Assert.Equal((SubForm.TYPE_CLERK_MANAGER, PlayerData.CLERK_ID_NONE, 0), (TopType, player.clerk_id[GroundBand], people[GroundBand].flg_exist));
        Assert.Equal(quality, shop.quality);
        Press("2");
        Assert.Equal(SubForm.TYPE_TALK, TopType);    // a store without any clerk
        CloseTalks();
        Assert.Equal(Closed, TopType);
    }

    [Fact]
    public void NobodyIsLeftToHire()
    {
        foreach (var clerk in store.Program.Data.clerk) clerk.appear_lv_ = 99;
        Array.Clear(store.Player.clerk_find);
        Open(SubForm.TYPE_CLERK_SELECT_INFO, GroundBand);
        Assert.Equal(SubForm.TYPE_DIALOG, TopType);
        Press("s");
        Assert.Equal(Closed, TopType);
    }

    /// <summary>The last cell that the cursor reaches; on short lists it runs over empty ones.</summary>
    [Theory]
    [InlineData(3, 7)]
    [InlineData(10, 9)]
    [InlineData(11, 11)]
    public void CellsOfTheCustomers(int known, int last)
    {
        Array.Clear(store.Player.customer_find);
        Array.Fill(store.Player.customer_find, true, 1, known);
        Open(SubForm.TYPE_CUSTOMER_LIST);
        Press("rr");
        Assert.Equal((1, known), (Top!.page_, ((CustomersPage)Top.Page).customers_.Length));
        Press("rdddddddd");
        Assert.Equal((last, last / 2 - 3), (Top.select_, Top.scrollValue_));
        Press("s");
        Assert.Equal(last < known ? SubForm.TYPE_CUSTOMER_ITIGEN_INFO : SubForm.TYPE_CUSTOMER_LIST, TopType);
    }

    /// <summary>From the list of those who are in the store the player goes straight to one of them.</summary>
    [Theory]
    [InlineData(Customer.CUSTOMER_ID_ITIGEN, SubForm.TYPE_CUSTOMER_ITIGEN_INFO_DEPART)]
    [InlineData(Customer.CUSTOMER_ID_REGULAR, SubForm.TYPE_CUSTOMER_REGULAR_INFO_DEPART)]
    public void ACustomerIsFollowed(int kind, int card)
    {
        var customers = store.Program.Data.customer;
        WaitForCustomers();
        foreach (var customer in customers.Where(customer => customer.flg_inDepart)) customer.regular_info = kind;
        Open(SubForm.TYPE_CUSTOMER_LIST);
        Press("ss");    // the second belongs to the list, too
        Assert.Equal(card, TopType);
        Press(" 2");
        Assert.Equal(SubForm.TYPE_CUSTOMER_LIST, TopType);
        var first = ((CustomersPage)Top!.Page).customers_[0];
        Press("s s");
        Assert.Equal(Closed, TopType);
        Assert.Equal(first.id_, Camera.GetInstance().scope_obj?.c_data?.id_);
    }
}
