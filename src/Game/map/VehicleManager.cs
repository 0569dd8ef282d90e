namespace game_lumo;

/// <summary>Trains, buses and helicopters: each comes once a month, lets people into the store and leaves.</summary>
public partial class VehicleManager
{
    public const int TRAIN_MAX = 2, BUS_MAX = 2, HELI_MAX = 3;

    /// <summary>A train or a bus runs on the ground floor, so that its line needs no supports.</summary>
    public static int flg_train1F, flg_bus1F;

    /// <summary>People that a vehicle brings at most, steps in which they get off, and their spread in percent of a cell.</summary>
    public static int train_customerNum = 20, bus_customerNum = 5, heli_customerNum = 10;
    public static int train_customerWaitMax = 60, bus_customerWaitMax = 60, heli_customerWaitMax = 60;
    public static int train_customerW = 20, bus_customerW = 8, heli_customerW = 8;

    static VehicleManager? instance;

    public static VehicleManager GetInstance() => instance ??= new();

    public void Reset() => throw new NotImplementedException();
    public void StartTrain(int stop_x, int floor) => throw new NotImplementedException();
    public void StartBus(int stop_x, int floor) => throw new NotImplementedException();
    public void StartHeli(int goal_x, int goal_y) => throw new NotImplementedException();
    public void Start_vehicle() => throw new NotImplementedException();
    public void DeleteTrain(int x, int y) => throw new NotImplementedException();
    public void DeleteBus(int x, int y) => throw new NotImplementedException();
    public void DeleteHeli(int x, int y) => throw new NotImplementedException();
    public void Update() => throw new NotImplementedException();
    public void Serialize(OutputStream os) => throw new NotImplementedException();
    public void Deserialize(InputStream stream) => throw new NotImplementedException();
}
