namespace Brenquist.Game.Tests.screen;

/// <summary>The tools of the main screen, used with the select key.</summary>
public sealed class BuildingTests : IDisposable
{
    const int Corridor = 0, Stairs = 1, Elevator = 4, Newsstand = 10, Bookshop = 11;

    readonly PlayedStore store = new();

    public void Dispose() => store.Dispose();

    [Fact]
    public void AShopIsDearerTheHigherItStands()
    {
        Lay(Corridor, 12, 6, 12, 8);
        store.Hold(Newsstand, 300);
        store.Money = 449;
        store.Select(12, 8);
        Assert.Equal(SubForm.TYPE_DIALOG, Assert.Single(store.Pages).type_);
        Assert.Null(PlayedStore.Cell(12, 8).chip_tenant);
        Assert.Equal(449, store.Money);

        store.Money = 450;
        store.Select(12, 8);
        Assert.Equal(Newsstand, PlayedStore.Cell(12, 8).chip_tenant?.id_);
        Assert.Equal(0, store.Money);
        Assert.Contains(PlayedStore.Cell(12, 8).tenantData, store.Player.tenantData_v);
    }

    /// <summary>It was meant for a list or a talk that has just closed.</summary>
    [Fact]
    public void ASecondPressOfTheKeyBuildsNothing()
    {
        store.Money = 100_000;
        store.Point(12, 7);
        store.Screen.Push(SubForm.MakeDialog("A"));
        store.Hold(Newsstand, 1);    // closes it
        store.Press(Canvas.KEY_SELECT);
        Assert.Null(PlayedStore.Cell(12, 7).chip_tenant);
        store.Play(10);
        store.Press(Canvas.KEY_SELECT);
        Assert.Equal(Newsstand, PlayedStore.Cell(12, 7).chip_tenant?.id_);
    }

    /// <summary>What was refused doesn't, and the cursor may go on at once.</summary>
    [Fact]
    public void ANewShopPopsUpWhereItStands()
    {
        store.Hold(Newsstand, 100);
        store.Money = 0;
        store.Select(12, 7);
        Assert.Empty(Pops());
        store.Money = 10_000;
        store.Select(12, 7);
        store.Point(14, 7);
        int middle = Map.GetInstance().GetDepartDispPos([12, 7])[0] + 16;
        var pops = Pops();
        Assert.Equal([1.3f, 1.35f, 1.4f, 1.45f], pops.Select(pop => MathF.Round(pop.Width / 32, 2)));
        Assert.All(pops, pop => Assert.Equal(middle, pop.X + pop.Width / 2, 1f));

        // A shop is as large as its cell. Nothing else is square and a little larger.
        List<Drawn> Pops() => [.. Enumerable.Range(0, 10).SelectMany(_ => store.Program.Draw(g => store.Screen.DynamicRender(g, TestForm.imgOffscreen!)))
            .Where(drawn => drawn is { Texture: not null, Width: > 33 and < 50 } && Math.Abs(drawn.Width - drawn.Height) < 0.01f)];
    }

    void Lay(int model, int x1, int y1, int x2, int y2)
    {
        store.Money = 100_000;
        store.Hold(model, 10);
        store.Select(x1, y1);
        store.Select(x2, y2);
        Assert.True(PlayedStore.Cell(x2, y2).flg_exist);
    }

    [Fact]
    public void TheHelpLineJudgesTheCellUnderTheCursor()
    {
        store.Money = 100_000;
        store.Hold(Newsstand, 1);
        Look(9, 5, "すでに設置物があります");
        Look(12, 7, null);
        store.Press(Canvas.KEY_SELECT);
        Assert.Equal(Newsstand, PlayedStore.Cell(12, 7).chip_tenant?.id_);
        Look(12, 7, null);    // the player knows what stands there now
        Look(13, 7, null);
        Look(12, 7, "すでに設置物があります");
        store.Screen.ChangeState(TestForm.STATE_MAIN);
        store.Hold(Newsstand, 1);
        Look(12, 7, null);    // nobody has chosen that place yet
        Assert.Empty(Preview());    // and what stands there is seen
        Look(9, 5, "すでに設置物があります");
        Assert.NotEmpty(Preview());
        store.Hold(Newsstand, 1);
        store.Press(Canvas.KEY_SELECT);
        Look(9, 5, "すでに設置物があります");

        void Look(int x, int y, string? refusal)
        {
            store.Point(x, y);
            store.Play(2);
            Assert.Equal(refusal, store.Refusal);
        }

        List<Drawn> Preview() => store.Program.Draw(g => store.Screen.tool_!.Draw(g, shows: true));
    }

    /// <summary>The question of a tool stands above the lower bar.</summary>
    /// <param name="below">The ground floor ends so far below the upper edge of that bar.</param>
    [Theory]
    [InlineData(-30, 0)]
    [InlineData(0, 20)]
    [InlineData(40, 60)]
    [InlineData(50, 0)]    // the player looks at the floors above it
    public void TheGroundFloorMovesUpFromUnderTheQuestion(int below, int moved)
    {
        int ground = Camera.DEPART_SCREEN_BOTTOM + Map.OFF_GFLOOR * Map.FloorHeight, before = ground + TestForm.VIEW_H - Camera.VIEW_CENTER + below;
        Camera.pos.y = before;
        Camera.scale_ = 100;
        store.Screen.BuildMode(Newsstand);
        Assert.Equal(before - moved, Camera.pos.y);
    }

    /// <summary>It hangs on the floor above, where another shop stands.</summary>
    [Fact]
    public void ThePlateOfANewLevelTakesTheClick()
    {
        var (lower, upper) = (BuildShop(12, 6), BuildShop(12, 7));
        PlayedStore.Cell(12, 6).construction_cnt = PlayedStore.Cell(12, 7).construction_cnt = 0;
        store.Screen.ChangeState(TestForm.STATE_MAIN);
        lower.tenant_numCustomer = lower.parent.chip_tenant!.GetNumNextLvUp(0);
        var place = Map.GetInstance().GetScreenPosFromAdress(12, 7, new());
        Camera.GetInstance().cursor_pos.Set(place.x + 16, place.y + 4, 0);
        store.Press(Canvas.KEY_SELECT);
        Assert.Equal((1, 0, 0), (lower.tenant_lv, lower.tenant_numCustomer, upper.tenant_lv));
        Assert.Equal([12, 6], Camera.GetInstance().cursor_address);
    }

    [Fact]
    public void AServiceIsPaidWithWhatTheShopHasLearned()
    {
        var shop = PlayedStore.Cell(12, 6).tenantData!;
        shop.slot_point = TenantData.TORELEASE_VALUE[0] + 1;
        store.Select(12, 6);
        Assert.Equal((SubForm.TYPE_SERVICE_INTRODUCE, 0), (Assert.Single(store.Pages).type_, shop.slot_point));
    }

    [Fact]
    public void OnlyNewCellsOfACorridorArePaid()
    {
        Lay(Corridor, 15, 6, 15, 7);
        Lay(Corridor, 16, 7, 16, 7);
        store.Money = 1000;
        store.Hold(Corridor, 10);
        store.Select(12, 8);
        store.Press(Canvas.KEY_SOFT2);    // lets go of this end only
        store.Select(15, 7);
        store.Select(19, 7);
        Assert.Equal(1000 - 3 * 110, store.Money);
    }

    [Fact]
    public void ShaftsOnOneAnotherAreOneAndGoTogether()
    {
        Lay(Elevator, 18, 5, 18, 6);
        store.Money = 1000;
        store.Hold(Elevator, 10);
        Assert.Equal(60 + 110 + 160, Map.GetInstance().PriceOf(store.Model(Elevator), 17, 6, 17, 8));
        Assert.Equal(110 + 160, Map.GetInstance().PriceOf(store.Model(Elevator), 18, 6, 18, 8));
        PlayerData.now_BFNum = 2;
        Assert.Equal(60 + 110, Map.GetInstance().PriceOf(store.Model(Elevator), 17, 4, 17, 3));
        store.Select(18, 7);
        store.Select(18, 8);
        Assert.Equal(1000 - 110 - 160, store.Money);
        for (int y = 5; y <= 8; y++) Assert.Equal((5, 4), (PlayedStore.Cell(18, y).body_y[0], PlayedStore.Cell(18, y).size_tate[0]));
        Lay(Elevator, 19, 5, 19, 6);
        Assert.False(store.Screen.ChPutRoute(store.Model(Elevator), 17, 8, 17, 6, message: true));
        Assert.Equal("ｴﾚﾍﾞｰﾀは1ﾌﾛｱに2つまでです。", store.Refusal);
        Assert.Equal(store.Refusal, Map.GetInstance().WhyNotTo(store.Model(Elevator), 17, 4, 17, 5));    // from below, too

        store.Screen.DestructMode();
        store.Select(18, 7);
        for (int y = 5; y <= 8; y++) Assert.Null(PlayedStore.Cell(18, y).chip_tenant);
    }

    [Fact]
    public void AFloorTakesTwoStaircases()
    {
        store.Money = 100_000;
        store.Hold(Stairs, 10);
        int stairs = Enumerable.Range(0, 30).Count(x => PlayedStore.Cell(x, 5).chip_step != null);
        for (int x = 9; x <= 20 && stairs < 2; x++)
        {
            store.Select(x, 5);
            stairs = Enumerable.Range(0, 30).Count(column => PlayedStore.Cell(column, 5).chip_step != null);
        }
        int free = Enumerable.Range(9, 12).First(x => PlayedStore.Cell(x, 5).chip_step == null);
        store.Select(free, 5);
        Assert.Equal("階段は1ﾌﾛｱに2つまでです。", store.Refusal);
    }

    TenantData BuildShop(int x, int y)
    {
        store.Money = 100_000;
        store.Hold(Newsstand, 10);
        store.Select(x, y);
        return PlayedStore.Cell(x, y).tenantData!;
    }

    /// <summary>Stairs lead up to a place where there is no floor yet.</summary>
    [Theory]
    [InlineData(10, 5, false)]
    [InlineData(12, 7, true)]
    [InlineData(16, 7, false)]
    [InlineData(18, 7, true)]
    public void APlaceTellsBeforehandThatNobodyWouldCome(int x, int y, bool cutOff)
    {
        store.Money = 100_000;
        store.Hold(Stairs, 10);
        store.Select(17, 6);
        Assert.Equal(cutOff, Map.GetInstance().IsCutOff(store.Model(Bookshop), x, y));
        store.Hold(Bookshop, 10);
        store.Select(x, y);
        var shop = PlayedStore.Cell(x, y);
        Assert.Equal(Bookshop, shop.chip_tenant?.id_);
        Assert.Equal(!cutOff, shop.ch_movingGround);
    }

    [Fact]
    public void AMovedShopKeepsItsBusiness()
    {
        var shop = BuildShop(12, 6);
        (shop.tenant_lv, shop.service_onOff[1], shop.sale_point) = (3, true, 2);
        shop.SetParamData();
        byte[] before = Packed.Write(shop.Serialize);
        var neighbour = PlayedStore.Cell(14, 6).tenantData!;
        neighbour.flg_spFloor = neighbour.flg_equipBonus = 1;    // from what goes
        store.Screen.TenantMoveMode();
        store.Money = 1000;
        store.Select(12, 6);
        store.Select(12, 6);
        Assert.Equal(1000, store.Money);
        store.Select(12, 6);
        store.Select(12, 7);
        Assert.Equal(1000 - 150, store.Money);
        Assert.Null(PlayedStore.Cell(12, 6).chip_tenant);
        Assert.Equal(before, Packed.Write(PlayedStore.Cell(12, 7).tenantData!.Serialize));
        Assert.Equal((0, 0, 0), (PlayedStore.Cell(12, 7).construction_cnt, neighbour.flg_spFloor, neighbour.flg_equipBonus));
    }

    /// <summary>Until then the question is which shop, and the marks of the last one would answer it wrongly.</summary>
    [Fact]
    public void PlacesAreMarkedWhileAShopIsCarried()
    {
        BuildShop(12, 6);
        store.Money = 1000;
        store.Screen.TenantMoveMode();
        Assert.False(AnyMarked());
        store.Select(12, 6);
        Assert.True(AnyMarked());
        store.Press(Canvas.KEY_SOFT2);
        Assert.False(AnyMarked());
        store.Select(12, 6);
        store.Select(12, 7);
        Assert.NotNull(PlayedStore.Cell(12, 7).chip_tenant);
        Assert.False(AnyMarked());

        static bool AnyMarked() => Map.GetInstance().tenant.SelectMany(row => row).Any(cell => cell.flg_build);
    }

    [Fact]
    public void ASaleMarkCostsHeartsAndSticksOnlyOnce()
    {
        var shop = BuildShop(12, 6);
        PlayedStore.Cell(12, 6).construction_cnt = 0;
        store.Player.num_heart = 19;
        store.Screen.ChangeState(TestForm.STATE_SALE);
        store.Select(12, 6);
        Assert.Equal((9, TenantData.SALE_WEEK), (store.Player.num_heart, shop.sale_point));
        store.Select(12, 6);
        Assert.Equal("そこには貼れません", store.Refusal);
        shop.sale_point = 0;
        store.Select(12, 6);
        Assert.Equal((9, 0), (store.Player.num_heart, shop.sale_point));
    }
}
