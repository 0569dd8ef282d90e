namespace game_lumo;

// Nothing calls these: where vehicles are seen, and single runs.
public partial class VehicleManager
{
    /// <summary>For each place the vehicle's floor, or −1 while there is nothing to see.</summary>
    public int[] ChInDisplay_train() => FindFloors(trains, Picture(Pictures.Common2.Train), Cars);
    public int[] ChInDisplay_bus() => FindFloors(buses, Picture(Pictures.Common2.Bus), 1);

    int[] FindFloors(GroundVehicle[] vehicles, Image? picture, int cars) =>
        Array.ConvertAll(vehicles, vehicle => picture != null && Find(vehicle, picture, cars) ? vehicle.Floor : -1);

    /// <summary>Sends one that is registered to this stop.</summary>
    public void InitTrain(int stop_x, int floor, int index) => Send(trains[index], stop_x, floor);
    public void InitBus(int stop_x, int floor, int index) => Send(buses[index], stop_x, floor);

    static void Send(GroundVehicle vehicle, int stop_x, int floor)
    {
        (vehicle.StopX, vehicle.Floor) = (stop_x, floor);
        vehicle.SetOut();
    }

    public void InitHeli(int goal_x, int goal_y, int index)
    {
        (helis[index].PadX, helis[index].PadY) = (goal_x, goal_y);
        helis[index].SetOut();
    }
}
