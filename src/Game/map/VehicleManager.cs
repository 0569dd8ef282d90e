namespace game_lumo;

/// <summary>Trains, buses and helicopters: each comes once a month, lets people into the store and leaves.</summary>
public partial class VehicleManager
{
    public const int TRAIN_MAX = 2, BUS_MAX = 2, HELI_MAX = 3;
    public const int VEHICLE_MODE_STANDBY = 0, VEHICLE_MODE_GOING = 1, VEHICLE_MODE_STOP = 2, VEHICLE_MODE_RETURN = 3;

    /// <summary>Steps at a stop, and where vehicles wait outside the map.</summary>
    internal const int StopSteps = 50;
    internal const float Outside = 5000;

    /// <summary>A train or a bus runs on the ground floor, so that its line needs no supports.</summary>
    public static int flg_train1F, flg_bus1F;

    /// <summary>People that a vehicle brings at most, steps in which they get off, and their spread in percent of a cell.</summary>
    public static int train_customerNum = 20, bus_customerNum = 5, heli_customerNum = 10;
    public static int train_customerWaitMax = 60, bus_customerWaitMax = 60, heli_customerWaitMax = 60;
    public static int train_customerW = 20, bus_customerW = 8, heli_customerW = 8;

    static VehicleManager? instance { get => Only<VehicleManager>.Value; set => Only<VehicleManager>.Value = value; }

    readonly GroundVehicle[] trains = [new(7000), new(7000)], buses = [new(6000), new(6000)];
    readonly Helicopter[] helis = [new(), new(), new()];
    int now_trainIndex, now_busIndex, now_heliIndex, temp_cnt;

    public static VehicleManager GetInstance() => instance ??= new();

    public void Reset()
    {
        foreach (var vehicle in trains) vehicle.Exists = false;
        foreach (var vehicle in buses) vehicle.Exists = false;
        foreach (var vehicle in helis) vehicle.Exists = false;
        flg_train1F = flg_bus1F = now_trainIndex = now_busIndex = now_heliIndex = temp_cnt = 0;
    }

    /// <summary>The next place that is free; only when there is none, one in use.</summary>
    static int ChoosePlace(Func<int, bool> isTaken, int count, ref int next)
    {
        int place = next;
        for (int i = 0; i < count && isTaken(place); i++) place = (place + 1) % count;
        next = (place + 1) % count;
        return place;
    }

    public void StartTrain(int stop_x, int floor)
    {
        trains[ChoosePlace(i => trains[i].Exists, TRAIN_MAX, ref now_trainIndex)].Register(stop_x, floor);
        if (floor == Map.OFF_GFLOOR) flg_train1F = 1;
    }

    public void StartBus(int stop_x, int floor)
    {
        buses[ChoosePlace(i => buses[i].Exists, BUS_MAX, ref now_busIndex)].Register(stop_x, floor);
        flg_bus1F = floor == Map.OFF_GFLOOR ? 1 : 0;
    }

    public void StartHeli(int goal_x, int goal_y) => helis[ChoosePlace(i => helis[i].Exists, HELI_MAX, ref now_heliIndex)].Register(goal_x, goal_y);

    /// <summary>A new month: all set out.</summary>
    public void Start_vehicle()
    {
        foreach (var train in trains) if (train.Exists) train.SetOut();
        foreach (var bus in buses) if (bus.Exists) bus.SetOut();
        foreach (var heli in helis) if (heli.Exists) heli.SetOut();
    }

    /// <summary>All trains of a floor leave with any of its stations.</summary>
    public void DeleteTrain(int x, int y)
    {
        foreach (var train in trains) if (train.Floor == y) train.Exists = false;
    }

    public void DeleteBus(int x, int y)
    {
        foreach (var bus in buses) if (bus.Floor == y) bus.Exists = false;
    }

    public void DeleteHeli(int x, int y)
    {
        foreach (var heli in helis) if (heli.PadX == x && heli.PadY == y) heli.Exists = false;
    }

    public void Update()
    {
        temp_cnt = (temp_cnt + 1) % int.MaxValue;
        var people = HumanManager.GetInstance();
        foreach (var train in trains)
            if (train.Exists && train.Update() && IsReached(train.StopX, train.Floor)) people.AppearCustomer_fromTrain(train_customerNum, train.StopX, train.Floor);
        foreach (var bus in buses)
        {
            if (!bus.Exists) continue;
            if (bus.Floor != Map.OFF_GFLOOR) flg_bus1F = 0;
            if (bus.Update() && IsReached(bus.StopX + 1, bus.Floor)) people.AppearCustomer_fromBus(bus_customerNum, bus.StopX, bus.Floor);
        }
        foreach (var heli in helis)
            if (heli.Exists && heli.Update() && IsReached(heli.PadX, heli.PadY)) people.AppearCustomer_fromHeli(heli_customerNum, heli.PadX, heli.PadY);
    }

    /// <summary>Can people walk on from the stop?</summary>
    static bool IsReached(int x, int y) => (uint)x < Map.HOUSENUMBER_MAX && Map.GetInstance().tenant[y][x].Head.ch_movingGround;

    public void Serialize(OutputStream os) => Fields(new(os));
    public void Deserialize(InputStream stream) => Fields(new(stream));

    void Fields(RecordFields fields)
    {
        fields.Int(ref flg_train1F, 0, 1);
        fields.Int(ref flg_bus1F, 0, 1);
        foreach (var train in trains) train.Fields(fields);
        foreach (var bus in buses) bus.Fields(fields);
        foreach (var heli in helis) heli.Fields(fields);
    }
}
