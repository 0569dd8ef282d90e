using Brenquist.Game.Tests.data;

namespace Brenquist.Game.Tests.map;

/// <summary>The building of a new game, and what happens to it.</summary>
public sealed class BuildingTests : IDisposable
{
    readonly Store store = new();

    static Map Building => Map.GetInstance();
    ChipModel Corridor => Models[Tenant.TENANT_ID_ROUTE];
    ChipModel[] Models => store.Data.chipModels_K_;

    static byte[] Save() => Packed.Write(Building.Serialize);

    static IEnumerable<int> Columns(int row, Func<Tenant, bool> which) => Building.tenant[row].Where(which).Select(cell => cell.house_number);

    [Fact]
    public void TheFirstStoreStandsAndItsThirdFloorIsCutOff()
    {
        Assert.Equal([9, 14, 15, 20], Columns(5, cell => cell.entrance != null));
        Assert.Equal(Enumerable.Range(9, 12), Columns(5, cell => cell.flg_exist));
        Assert.Equal(Enumerable.Range(11, 8), Columns(6, cell => cell.ch_movingGround));
        Assert.Equal(Enumerable.Range(11, 3), Columns(7, cell => cell.flg_exist && !cell.ch_movingGround));
        Assert.Equal(Tenant.DEPART_ROOFTOP, store.Cells[6][14].depart_setup);
        Assert.Equal(Tenant.DEPART_ROOFTOP | Tenant.DEPART_ROOFTOP_RIGHT | Tenant.DEPART_FLOORRIGHT, store.Cells[6][18].depart_setup);
    }

    [Fact]
    public void AHeliportHasNoRoof()
    {
        store.Cells[7][12].Build(Models[PlayerData.SP_TENANT_HELI], 12, 7, 1, 1);
        Building.SetDepartParts();
        Assert.Equal(0, store.Cells[7][12].depart_setup);
        Assert.Equal(0, store.Cells[6][12].depart_setup);
        Assert.Equal(Tenant.DEPART_ROOFTOP | Tenant.DEPART_ROOFTOP_RIGHT | Tenant.DEPART_FLOORRIGHT, store.Cells[7][11].depart_setup & ~(Tenant.DEPART_ROOFTOP_LEFT | Tenant.DEPART_FLOORLEFT));
    }

    [Fact]
    public void AStoredBuildingHasItsWaysAgain()
    {
        Building.Build_route(Models[Tenant.TENANT_ID_ELEVATOR], 12, 6, 12, 8);
        byte[] record = Save();
        Building.Reset();
        Building.Deserialize(new ByteArrayInputStream(record));
        Assert.Equal((6, 3), (store.Cells[8][12].body_y[0], store.Cells[8][12].size_tate[0]));
        Assert.Equal((true, true), (store.Cells[8][12].ch_movingGround, store.Cells[7][11].ch_movingGround));
        Assert.True(store.Cells[5][11].move_point.Has(MovePoint.FLG_UP_STEP_STAIR_1));
    }

    [Fact]
    public void NobodyReachesAFloorWhoseElevatorIsTornDown()
    {
        Building.Lay(Models[Tenant.TENANT_ID_ELEVATOR], 12, 6, 12, 8);
        Assert.True(store.Cells[8][12].ch_movingGround);
        Building.Demolish(Tenant.ID_TENANT, 12, 6);
        Assert.Equal((true, false), (store.Cells[6][12].ch_movingGround, store.Cells[8][12].ch_movingGround));
    }

    /// <summary>Who comes up one staircase goes on to the other, without a detour over the ground floor.</summary>
    [Fact]
    public void AShopThatClosesAGapInAFloorLetsPeopleThrough()
    {
        Building.Demolish(Map.BareFloor, 17, 6);
        Assert.Equal(4, Places());
        Building.Build(Models[10], 17, 6);
        Assert.Equal(2, Places());

        int Places() => TempNode.GetInstance().GetRouteData(store.Cells[6][18].move_point, store.Cells[6][11].move_point)!.Size();
    }

    [Fact]
    public void AWiderStoreMovesItsOuterDoors()
    {
        var middle = store.Cells[5][14].entrance;
        PlayerData.now_HNNum += 2;
        Building.SetInitDepartEntrance(PlayerData.now_HNNum);
        Assert.Equal([8, 14, 15, 21], Columns(5, cell => cell.entrance != null));
        Assert.Same(middle, store.Cells[5][14].entrance);
        Assert.True(store.Cells[5][9] is { flg_exist: true, chip_tenant: null });
    }

    [Theory]
    [InlineData(ChipModel.FLAG_BUILD_ONLY_GROUND, 12, 3, "領域外です")]
    [InlineData(ChipModel.FLAG_BUILD_ONLY_GROUND, 12, 4, "地下には設置できません")]
    [InlineData(ChipModel.FLAG_BUILD_ONLY_UNDERG, 12, 5, "地上には設置できません")]
    [InlineData(0, 8, 5, "領域外です")]
    [InlineData(0, 9, 5, "すでに設置物があります")]
    [InlineData(0, 19, 8, "設置面がありません")]
    [InlineData(0, 12, 7, null)]
    public void ARefusalSaysWhy(int flag, int column, int row, string? reason)
    {
        PlayerData.now_BFNum = 1;
        Assert.Equal(reason, Building.WhyNot(new ChipModel { flag_ = flag, size_yoko_ = 1, size_tate_ = 1 }, column, row));
    }

    [Fact]
    public void ADemolishedShopPaysBackByItsLevel()
    {
        var cell = store.Cells[6][12];
        var shop = cell.tenantData!;
        var model = cell.chip_tenant!;
        model.category_ = ChipModel.CATEGORY_SIGHTSEEING;    // there is only one, which can be built again
        store.Player.LostTenant(model);
        shop.tenant_lv = 2;
        long money = store.Data.save_.lngs[AppData.SAVEL_MONEY];
        Building.Demolish(Tenant.ID_TENANT, 12, 6);
        Assert.Equal(money + 150, store.Data.save_.lngs[AppData.SAVEL_MONEY]);
        Assert.Equal((true, null), (cell.flg_exist, cell.chip_tenant));
        Assert.DoesNotContain(shop, store.Player.tenantData_v);
        Assert.Contains(model.id_, store.Player.getModelOrder_v);
    }

    [Theory]
    [InlineData(14, 5, "出入り口は撤去できません")]
    [InlineData(11, 6, "上の階があります")]
    [InlineData(19, 3, "孤立する場所ができてしまいます")]
    [InlineData(19, 4, "下の階があります")]
    [InlineData(10, 7, "宙に浮く場所ができてしまいます")]
    [InlineData(19, 5, null, Tenant.DESTRUCT_MODE_ALL)]
    [InlineData(9, 4, null, Tenant.DESTRUCT_MODE_ALL)]
    [InlineData(9, 7, null, Tenant.DESTRUCT_MODE_ALL)]
    [InlineData(18, 3, null, Tenant.DESTRUCT_MODE_ALL)]
    [InlineData(13, 5, null, Tenant.DESTRUCT_MODE_TENANT_ONLY)]
    public void NothingMayHangFree(int column, int row, string? reason, int mode = Tenant.DESTRUCT_MODE_NOTHING)
    {
        // A piece of the third floor that only its neighbour holds, and one of the second basement.
        Building.Build_route(Corridor, 9, 7, 10, 7);
        Building.Build_route(Corridor, 19, 4, 19, 4);
        Building.Build_route(Corridor, 18, 3, 20, 3);
        Building.ResetUnderExplain();
        Assert.Equal(mode, Building.GetDestructModeTenant(column, row));
        Assert.Equal(reason, Building.underExplain_str);
    }

    /// <summary>It may be dug where no ground floor lies over it.</summary>
    [Fact]
    public void ALoneBasementForbidsNothingUpstairs()
    {
        store.Cells[5][19].flg_exist = false;
        Building.Build_route(Corridor, 19, 4, 19, 4);
        Building.Build_route(Corridor, 9, 7, 10, 7);
        Assert.Equal(Tenant.DESTRUCT_MODE_ALL, Building.GetDestructModeTenant(9, 7));
        Assert.Equal(Tenant.DESTRUCT_MODE_NOTHING, Building.GetDestructModeTenant(10, 7));
    }

    [Fact]
    public void TheReasonOfARefusalIsShownForAMoment()
    {
        Building.SetUnderExplain("領域外です");
        int pictures = 0;
        while (!Building.ChFinishUnderExplain()) pictures++;
        Assert.Equal(26, pictures);
    }

    [Theory]
    [InlineData(19, 7, false)]
    [InlineData(18, 8, false)]
    [InlineData(18, 7, true)]
    [InlineData(9, 4, false)]
    public void OnlyTheOpenPartCanBeBuiltOn(int column, int row, bool open) =>
        Assert.Equal(open, Building.ChSetSpace(new ChipModel { size_yoko_ = 3, size_tate_ = 2 }, column, row));

    [Fact]
    public void PositionsFindTheirCells()
    {
        var place = Building.GetGlobalPosFromAdress(0, 5, new());
        Assert.Equal((-3750, -2000), (place.x, place.y));
        Assert.Equal(["B2F", "B1F", "1F"], Enumerable.Range(3, 3).Select(MyFormBase.FloorLabel));
        Assert.Equal([0, 5], Building.GetAddressFromGlobal(new(-3750, -2000.5f, 0), new int[2]));
        Assert.Equal([0, 4], Building.GetAddressFromGlobal(new(-3750, -2001.5f, 0), new int[2]));
        Assert.Equal([29, 19], Building.GetAddressFromScreen(448, 432, new int[2]));
        Assert.Equal([30, 20], Building.GetAddressFromScreen(480, 480, new int[2]));
        Assert.Equal([-480, -464], Camera.ConvertGlobalToScreen(new Vector3D(-3750, -4000, 96)));
    }

    public void Dispose() => store.Dispose();
}
