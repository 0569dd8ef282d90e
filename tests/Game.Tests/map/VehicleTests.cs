using Brenquist.Game.Tests.data;

namespace Brenquist.Game.Tests.map;

public sealed class VehicleTests : IDisposable
{
    const int MonthOfSteps = 1600;

    readonly Store store = new();

    public void Dispose() => store.Dispose();

    static VehicleManager Vehicles => VehicleManager.GetInstance();

    static byte[] Save() => Packed.Write(Vehicles.Serialize);

    static void Load(byte[] record)
    {
        Vehicles.Reset();
        Vehicles.Deserialize(new ByteArrayInputStream(record));
    }

    [Fact]
    public void ATrainStopsInItsStationAndIsGoneWithinTheMonth()
    {
        var train = new GroundVehicle(7000);
        train.Register(13, 3);
        Assert.False(train.Update());    // it waits for the month
        train.SetOut();
        int steps = 1;
        while (!train.Update()) steps++;
        Assert.Equal([14, 3], Map.GetInstance().GetAddressFromGlobal(train.Position, new int[2]));
        float stop = train.Position.x;
        for (int i = 0; i < 50; i++) train.Update();
        Assert.Equal((stop, VehicleManager.VEHICLE_MODE_RETURN), (train.Position.x, train.Mode));
        for (steps += 50; train.Mode != VehicleManager.VEHICLE_MODE_STANDBY; steps++) train.Update();
        Assert.InRange(steps, 400, MonthOfSteps);
    }

    [Fact]
    public void AHelicopterLandsOnItsPadAndLeaves()
    {
        var heli = new Helicopter();
        heli.Register(12, 7);
        heli.SetOut();
        int steps = 0;
        while (!heli.Update()) Assert.True(++steps < MonthOfSteps, "it never lands");
        Assert.Equal((-3750 + 250 * 13.1f, -4000 + 400 * 7, 126), (heli.Position.x, heli.Position.y, heli.Position.z));
        while (heli.Mode != VehicleManager.VEHICLE_MODE_STANDBY)
        {
            heli.Update();
            Assert.True(++steps < MonthOfSteps, "it never leaves");
        }
        Assert.Equal(-4000 + 400 * 10, heli.Position.y);
    }

    [Theory]
    [InlineData(Map.OFF_GFLOOR, true)]
    [InlineData(9, false)]
    public void PeopleGetOffWhereTheyCanWalkOn(int row, bool reached)
    {
        foreach (var shop in store.Player.tenantData_v) shop.Build_initParam();
        for (int x = 10; x < 12; x++) store.Cells[row][x].Build(store.Data.chipModels_K_[PlayerData.SP_TENANT_BUS], 10, row, 2, 1);
        Vehicles.StartBus(9, row);
        Vehicles.Start_vehicle();
        for (int i = 0; i < MonthOfSteps; i++) Vehicles.Update();
        Assert.Equal(reached, store.Data.customer.Any(guest => guest is { flg_inDepart: true, apartArea_id_: ApartArea.AREA_ID_HOUSE, id_: > 0 }));
    }

    /// <summary>A new one must not take the place of one that runs while another is free.</summary>
    [Fact]
    public void ARemovedPadTakesItsOwnHelicopter()
    {
        Vehicles.StartHeli(12, 7);
        int one = Save().Length;
        Vehicles.StartHeli(12, 9);
        Vehicles.DeleteHeli(12, 9);
        Assert.Equal(one, Save().Length);
    }

    [Fact]
    public void VehiclesAreStoredOnTheirWay()
    {
        Assert.Equal(15, Save().Length);
        Vehicles.StartTrain(13, 3);
        Vehicles.StartBus(9, 8);
        Vehicles.StartHeli(12, 7);
        Vehicles.Start_vehicle();
        for (int i = 0; i < 200; i++) Vehicles.Update();
        byte[] record = Save();
        Assert.Equal(8 + 2 * (61 + 1) + 105 + 2, record.Length);
        Load(record);
        Assert.Equal(record, Save());

        Vehicles.StartTrain(13, 2);
        Assert.Equal([0, 0, 1, 1, 0], Enumerable.Range(0, 5).Select(Vehicles.GetTrainDrawStatus));
        Vehicles.StartTrain(13, 1);
        Assert.Equal(2, Enumerable.Range(0, 5).Count(row => Vehicles.GetTrainDrawStatus(row) == VehicleManager.TRAIN_DRAW_STATUS_RAIL_UNDERG));
        Assert.Equal([13, 14, 14, 12, 10], Enumerable.Range(5, 5).Select(Vehicles.GetRailDrawStatus));
    }
}
