namespace Brenquist.Game.Tests.menus;

/// <summary>The pages with which a player raises a shop, worked with his keys.</summary>
public sealed class ShopPageTests : PlayedPages
{
    readonly TenantData shop;

    public ShopPageTests() => shop = store.Player.tenantData_v[0];

    ChipModel Model => shop.parent.chip_tenant!;

    void OpenShop(int type, int value = 0) => Open(new SubForm(type, shop, value));

    [Fact]
    public void ANewLevelBringsPointsToHandOut()
    {
        shop.tenant_bonusParam[TenantData.BONUSP_BONUS] = 0;
        int quality = shop.quality, stock = shop.stock_max;
        shop.Tenant_lvUp(Model);
        store.Program.Frames(2);
        int points = shop.tenant_bonusParam[TenantData.BONUSP_BONUS];
        Assert.True(points >= 3, $"{points} points");
        (quality, stock) = (shop.quality, shop.stock_max);
        Press("ss");    // to the animation's end, and on
        Assert.Equal(SubForm.TYPE_TENANT_BONUS, TopType);

        Press("rrldrds");
        Assert.Equal(SubForm.TYPE_DIALOG, TopType);    // points are left
        Press("rs");
        Assert.Equal((SubForm.TYPE_TENANT_BONUS, quality), (TopType, shop.quality));
        Press("ss");
        Assert.Equal(Closed, TopType);
        Assert.Equal((quality + 1, stock + 1, points - 2), (shop.quality, shop.stock_max, shop.tenant_bonusParam[TenantData.BONUSP_BONUS]));
    }

    [Theory]
    [InlineData(SubForm.TYPE_SERVICE_INTRODUCE, 2)]
    [InlineData(SubForm.TYPE_SERVICE_INTRODUCE2, 10)]
    public void AServiceIsLearnedAndSwitched(int offer, int cost)
    {
        var service = store.Program.Data.service[Model.service_id[0]];
        (service.challenge_cost_, service.challenge_difficult_, service.quality_) = (10, 0, 5);
        (store.Player.num_heart, shop.slot_release, shop.slot_nowIndex) = (cost - 1, 0, 0);
        int quality = shop.quality, fame = shop.topic, stock = shop.stock_max;
        OpenShop(offer);
        Assert.Contains("+5", store.Program.Draw(Top!.Draw).Select(drawn => drawn.Text));    // said before it is paid
        Press(" s");
        Assert.Equal((SubForm.TYPE_DIALOG, cost - 1), (TopType, store.Player.num_heart));

        store.Player.num_heart = cost;
        Press("ss");
        Assert.Equal((offer, cost), (TopType, store.Player.num_heart));    // a press too many spends nothing
        Press(" s");
        Assert.Equal((SubForm.TYPE_SERVICE_DEVELOP, 0), (TopType, store.Player.num_heart));
        Press("s");    // it can't be hurried
        Assert.Equal(SubForm.TYPE_SERVICE_DEVELOP, TopType);
        store.Program.Frames(130);
        Press("s");
        CloseTalks();
        Assert.Equal((SubForm.TYPE_SERVICE_CHANGE, 1, 1, 1), (TopType, shop.slot_release, shop.slot_nowIndex, shop.service_knowhow));
        Press("ss");
        Assert.Equal(Closed, TopType);
        Assert.Equal((quality + service.quality_, fame + service.topic_, stock + service.stockMax_), (shop.quality, shop.topic, shop.stock_max));

        OpenShop(SubForm.TYPE_SERVICE_ONOFF);
        Press("1");
        Assert.Equal((false, quality), (shop.service_onOff[0], shop.quality));
        Press("1ss");
        Assert.Equal((true, quality + service.quality_), (shop.service_onOff[0], shop.quality));
        Press("2");
        Assert.Equal(Closed, TopType);
    }

    [Fact]
    public void AFailedAttemptLeavesExperienceOnly()
    {
        var service = store.Program.Data.service[Model.service_id[0]];
        service.challenge_difficult_ = 100;
        OpenShop(SubForm.TYPE_SERVICE_DEVELOP, service.id_);
        store.Program.Frames(130);
        Press("s");
        CloseTalks();
        Assert.Equal((Closed, 0, 1), (TopType, shop.slot_release, shop.service_knowhow));
    }

    [Theory]
    [InlineData(0, 0, 0, 100, "とてもやさしい")]
    [InlineData(0, 0, 7, 40, "むずかしい")]
    [InlineData(0, 0, 13, 0, "きびしい")]
    [InlineData(0, 3, 13, 80, "むずかしい")]
    [InlineData(0, 15, 50, 100, "きびしい")]
    [InlineData(9, 0, 50, 100, "とてもやさしい")]
    public void ChanceAndWordOfAnAttempt(int level, int attempts, int difficulty, int rate, string word)
    {
        var service = store.Program.Data.service[0];
        (shop.tenant_lv, shop.service_knowhow, service.challenge_difficult_) = (level, attempts, difficulty);
        Assert.Equal((rate, word), (shop.GetRateServiceIntroduce(service), shop.GetStrServiceIntroduce(service)));
    }

    [Fact]
    public void TheMonthsOfTwoYearsFormARing()
    {
        store.Clock[AppData.SAVEI_MONTH] = 0;
        (shop.report_month_plus[1][11], shop.report_month_minus[1][11]) = (500, 77);
        OpenShop(SubForm.TYPE_TENANT_INFO_2);
        Press("ul");
        Assert.Equal((2, 1, 11), (Top!.page_, Top.select_, Top.value1_));
        Assert.Equal(2, store.Program.Draw(Top.Draw).Count(drawn => drawn.Text == "423万"));    // of the month and of the year
        Press("r1");
        Assert.Equal((1, 0), (Top.select_, Top.value1_));
        Press("d");
        Assert.Equal((0, 0), (Top.page_, Top.select_));
    }

    /// <summary>Six bonuses fill a page; each names only what it really adds.</summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(6, 3)]
    [InlineData(7, 4)]
    public void BonusesAreListed(int floors, int pages)
    {
        foreach (var special in store.Program.Data.spFloor) (special.quality_, special.topic_, special.income_) = (0, 7, 0);
        (Model.like_floor, Model.kind_, shop.flg_equipBonus, shop.flg_spFloor) = (null, TenantData.KIND_EQUIPMENT, 0, (1 << floors) - 1);
        Array.Fill(store.Player.clerk_id, PlayerData.CLERK_ID_NONE);
        OpenShop(SubForm.TYPE_TENANT_INFO_2);
        Assert.Equal(pages, Top!.pagesNum_);
        Press("d");
        var gains = store.Program.Draw(Top.Draw).Where(drawn => drawn.Text?.StartsWith('+') == true).Select(drawn => drawn.Text);
        Assert.Equal(Enumerable.Repeat("+7", Math.Min(floors, 6)), gains);
    }

    /// <summary>A row of the list reads as a name and two sums, however large they are.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void LargeSumsStandApart(int currency)
    {
        const int digitHeight = 10, moneyPage = 3;
        store.Program.Data.sysSave_.ints[AppData.SYSSAVEI_CURRENCY] = currency;
        (shop.income, shop.upkeep) = (910, 956);
        Open(new SubForm(SubForm.TYPE_TENANT_ALL) { page_ = moneyPage });
        var drawn = store.Program.Draw(Top!.Draw);
        var name = drawn.First(text => text.Text == Model.name_);
        float end = name.X + name.Width;
        int sums = 0;
        foreach (var digit in drawn.Where(piece => piece.Texture != null && piece.Height == digitHeight && Math.Abs(piece.Y - name.Y) < digitHeight))
        {
            Assert.True(digit.X >= end, $"{digit.X} lies before {end}");
            if (digit.X > end + 1) sums++;
            end = digit.X + digit.Width;
        }
        Assert.Equal(2, sums);
    }

    /// <summary>A shop chosen in the list is the one that the camera flies to, also after a double click.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheListLeadsToAShop(bool clickedAgain)
    {
        Open(SubForm.TYPE_TENANT_ALL);
        Press("u");
        var chosen = store.Player.tenantData_v.OrderBy(other => other.parent.floor).Last().parent;
        Press("s");
        Assert.Equal(Closed, TopType);
        if (clickedAgain)
        {
            var input = store.Program.Machine.Input;
            input.Send(InputKind.Move, x: 120, y: 300);
            input.Send(InputKind.Press, KeyCode.MouseLeft);
            store.Program.Frames(2);
            input.Send(InputKind.Release, KeyCode.MouseLeft);
        }
        store.Program.Frames(60);
        Assert.Equal(Closed, TopType);
        int[] cell = Camera.GetInstance().cursor_address;
        Assert.Equal(chosen.floor, cell[1]);
        Assert.InRange(cell[0], chosen.house_number, chosen.house_number + chosen.size_yoko[Tenant.ID_TENANT] - 1);
    }
}
