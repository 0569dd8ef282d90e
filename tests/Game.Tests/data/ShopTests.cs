namespace Brenquist.Game.Tests.data;

public sealed class ShopTests : IDisposable
{
    const int Row = 7;

    readonly Store store = new();

    public void Dispose() => store.Dispose();

    [Theory]
    [InlineData(0, 10, 5, 100)]
    [InlineData(3, 40, 16, 84)]
    [InlineData(4, 50, 20, 78)]
    [InlineData(9, 100, 40, 50)]
    public void FiguresFollowTheLevel(int level, int quality, int fame, int stock)
    {
        TenantData shop = store.Open(Store.Model(60), 10, Row).tenantData!;
        int[] promised = shop.GetTenantParamLv(level);
        shop.tenant_lv = level;
        shop.SetParamData();
        Assert.Equal((quality, fame, stock), (shop.quality, shop.topic, shop.stock_max));
        Assert.Equal([shop.quality, shop.topic, shop.income, shop.upkeep, shop.stock_max], promised);
    }

    [Fact]
    public void FiguresGainFromWhatIsAround()
    {
        ChipModel model = Store.Model(60);
        model.like_floor = [Row];
        model.num_itemEquip = 2;
        TenantData shop = store.Open(model, 10, Row).tenantData!;
        Assert.Equal((20, 15, 1), (shop.quality, shop.topic, shop.bonus_num));

        // A special floor never takes anything away, but it counts.
        SpFloor special = store.Data.spFloor[2];
        (special.quality_, special.topic_, special.income_) = (-5, 7, 1);
        shop.flg_spFloor = 1 << 2;
        shop.tenant_bonusParam[TenantData.BONUSP_QUALITY] = 4;
        Service service = store.Data.service[1];
        (shop.service_id[0], shop.service_id[1], shop.service_onOff[0]) = (1, 2, true);
        shop.SetParamData();
        Assert.Equal((24 + service.quality_, 22 + service.topic_, 4 + service.income_, 2), (shop.quality, shop.topic, shop.income, shop.bonus_num));
    }

    [Fact]
    public void OfEachEquipmentModelOnAFloorTheMostFamousCounts()
    {
        ChipModel equipment = store.Player.equipBuild_v[0];
        TenantData shop = store.Open(Store.Model(60), 8, Row).tenantData!;
        Tenant small = store.Open(equipment, 10, Row), great = store.Open(equipment, 14, Row);
        int before = shop.topic;
        (small.tenantData!.topic, great.tenantData!.topic) = (30, 1500);
        SpFloor.SetEquipmentBonus(Row, 1);
        Assert.Equal((before + 999, 1), (shop.topic, shop.flg_equipBonus));
        Assert.True(shop.parent.ef_equipBonus.flg_exist);
        Assert.Equal((0, 1500), (great.tenantData.flg_equipBonus, great.tenantData.topic));
    }

    [Fact]
    public void ThreeNeighboursInAnyOrderFormASpecialFloor()
    {
        int[] ids = [60, 61, 62];
        ids.CopyTo(store.Data.spFloor[3].spFloorId, 0);
        Tenant c = store.Open(Store.Model(62, width: 2), 10, Row), a = store.Open(Store.Model(60), 12, Row), b = store.Open(Store.Model(61), 13, Row);
        SpFloor.Ch_spFloorMain(a);
        Assert.All([a, b, c], shop => Assert.Equal(1 << 3, shop.tenantData!.flg_spFloor));
        Assert.Equal((true, true), (store.Player.spFloor_numExist[3], store.Player.spFloor_numFind[3]));
        SpFloor.Ch_spFloorMain(b);    // the next one that opens
        Assert.Single(store.Data.popupMessages_, notice => notice.Text.StartsWith(store.Data.spFloor[3].name_, StringComparison.Ordinal));

        // A corridor between them ends it.
        store.Cells[Row][13].Destruct(Tenant.DESTRUCT_MODE_TENANT_ONLY, 13, Row);
        store.Open(Store.Model(61), 14, Row);
        SpFloor.SetSpFloorData(Row, 0);
        Assert.Equal((0, false), (a.tenantData!.flg_spFloor, store.Player.spFloor_numExist[3]));
    }

    /// <summary>Its own figures follow at once, and so does the store's sum.</summary>
    [Fact]
    public void AMovedShopTakesOnWhatItsNewPlaceGives()
    {
        const int higher = 10, bonusOfTheMiddle = 30;
        store.Open(store.Player.equipBuild_v[0], 14, higher);
        int equipment = store.Cells[higher][14].tenantData!.GetTopic();
        var shop = store.Open(Store.Model(60), 10, Row).tenantData!;
        store.Player.SetDapartData();
        int fame = shop.topic, all = store.Player.depart_topic;
        Map.GetInstance().Move(shop.parent, 10, higher);
        Assert.Equal(fame + bonusOfTheMiddle + equipment, store.Cells[higher][10].tenantData!.topic);
        Assert.Equal(all + bonusOfTheMiddle + equipment, store.Player.depart_topic);
    }

    /// <summary>They did so only when the player looked at the shop, or it reached a new level.</summary>
    [Fact]
    public void AShopsFiguresFollowTheEquipmentOfItsFloorAtOnce()
    {
        var map = Map.GetInstance();
        var model = store.Data.chipModels_K_[Tenant.TENANT_ID_CONVINI];
        map.Build(model, 10, Row);
        var shop = store.Cells[Row][10].tenantData!;
        int alone = shop.topic;
        map.Build(store.Player.equipBuild_v[0], 14, Row);
        map.Build(model, 18, Row);
        var (equipment, next) = (store.Cells[Row][14].tenantData!, store.Cells[Row][18].tenantData!);
        Assert.Equal((alone + equipment.topic, alone + equipment.topic), (shop.topic, next.topic));
        equipment.tenant_lv = 5;
        equipment.SetParamData();
        Assert.Equal(alone + equipment.topic, next.topic);
        map.Demolish(Tenant.ID_TENANT, 14, Row);
        Assert.Equal((alone, alone), (shop.topic, next.topic));
    }

    [Fact]
    public void AShopThatIsGoneMakesTheStoreNoMoreFamous()
    {
        store.Player.SetDapartData();
        int fame = store.Player.depart_topic;
        store.Open(Store.Model(60), 10, Row);
        store.Player.SetDapartData();
        Assert.NotEqual(fame, store.Player.depart_topic);
        Map.GetInstance().Demolish(Tenant.ID_TENANT, 10, Row);
        Assert.Equal(fame, store.Player.depart_topic);
    }

    /// <summary>An elevator is finished at once; it had the scaffold of the shop before.</summary>
    [Fact]
    public void ATornDownShopLeavesNothingToTheNextOne()
    {
        var cell = store.Open(Store.Model(60), 10, Row);
        (cell.construction_cnt, cell.flg_fukidashi) = (20, Tenant.FLG_FUKIDASHI_OPEN);
        cell.Destruct(Tenant.DESTRUCT_MODE_TENANT_ONLY, 10, Row);
        Assert.Equal((0, 0), (cell.construction_cnt, cell.flg_fukidashi));

        // Stairs in front of a shop are no part of it.
        store.Open(Store.Model(60), 10, Row);
        cell.construction_cnt = 20;
        cell.Destruct(Tenant.DESTRUCT_MODE_STEP_ONLY, 10, Row);
        Assert.Equal(20, cell.construction_cnt);
    }

    [Fact]
    public void AtTheTopThereIsNoFurtherLevel()
    {
        Tenant cell = store.Open(Store.Model(60), 10, Row);
        TenantData shop = cell.tenantData!;
        (shop.tenant_lv, shop.tenant_numCustomer) = (TenantData.LV_MAX - 2, 100);
        Assert.True(shop.CanLevelUp);
        shop.Tenant_lvUp(cell.chip_tenant!);
        Assert.Equal(TenantData.LV_MAX - 1, shop.tenant_lv);
        int points = shop.tenant_bonusParam[TenantData.BONUSP_BONUS];
        Assert.False(shop.CanLevelUp);
        shop.Tenant_lvUp(cell.chip_tenant!);
        shop.CntCustomer(cell);
        Assert.Equal((points, 100), (shop.tenant_bonusParam[TenantData.BONUSP_BONUS], shop.tenant_numCustomer));
    }

    [Fact]
    public void ASoldOutShopClosesBehindItsLastCustomerAndOpensWithNewStock()
    {
        Tenant cell = store.Open(Store.Model(60), 10, Row);
        TenantData shop = cell.tenantData!;
        Human_K buyer = HumanManager.GetInstance().human_k[20];
        (buyer.flg_exist, buyer.inTenant_buyIndex, buyer.address[0], buyer.address[1]) = (1, 1, 10, Row);
        shop.stock = 0;
        shop.Update();
        Assert.True(cell.flg_business);
        buyer.inTenant_buyIndex = 0;
        shop.Update();
        Assert.False(cell.flg_business);

        for (int i = 0; i < 40_000; i++) shop.Update();
        Assert.Equal((0, short.MaxValue), (cell.cnt_shutter, cell.cnt_shutterFukidashi));    // 16 bits are stored
        shop.stock = 1;
        for (int i = 0; i < TenantData.SHUTTER_ANIME_TIME; i++) shop.Update();
        Assert.True(cell.flg_business);
    }

    [Fact]
    public void AStoredBuildingIsTheSameAgain()
    {
        TenantData shop = store.Player.tenantData_v[0];
        (shop.tenant_lv, shop.stock, shop.report_month_minus[1][11], shop.service_onOff[4], shop.userSpace[6]) = (4, 7, -70_000, true, 299);
        store.Cells[6][11].procession[3] = 17;
        byte[] first = Save();

        using (var stream = new ByteArrayInputStream(first))
        {
            store.Player.tenantData_v.Clear();
            Map.GetInstance().Reset();
            Map.GetInstance().Deserialize(stream);
            Assert.Equal(0, stream.Available());
        }
        Assert.Equal(first, Save());
        Assert.NotSame(shop, store.Player.tenantData_v[0]);
        Assert.Equal(-70_000, store.Player.tenantData_v[0].report_month_minus[1][11]);

        // Somebody else's bytes: the first built cell claims to stand elsewhere.
        int cell = Array.IndexOf(first, (byte)1);
        first[cell + 4]++;
        Map.GetInstance().Reset();
        Assert.Throws<InvalidDataException>(() => Map.GetInstance().Deserialize(new ByteArrayInputStream(first)));
        Assert.All(store.Cells[5], (place, column) => Assert.Equal(column, place.house_number));
    }

    static byte[] Save() => Packed.Write(Map.GetInstance().Serialize);
}
