namespace game_lumo;

/// <summary>
/// Ways through the store. Only the ends of stairs and the stops of elevators are places of the search, joined along
/// unbroken floors; whoever looks for a way adds a start and a goal of their own to <see cref="node"/> meanwhile.
/// Between equal ways the order of places and edges decides, so people's habits depend on it.
/// </summary>
public class TempNode
{
    /// <summary>What it costs to walk one column, and to change the floor once.</summary>
    public static int COST_ROUTE = 10, COST_STAIR_1 = 5, COST_STAIR_2 = 5, COST_ESCALATOR = 4, COST_ELEVATOR = 3;

    static TempNode? instance;

    public readonly Vector<MovePoint> node = new();

    public static TempNode GetInstance() => instance ??= new();

    public void SetMovePathData() => throw new NotImplementedException();
    public void Build_step(ChipModel model, int column, int floor_row, int direct) => throw new NotImplementedException();
    public static void Mark_step(ChipModel model, int column, int floor_row, int direct) => throw new NotImplementedException();
    public void Build_elevator(int column, int floor_row) => throw new NotImplementedException();
    public static void Mark_elevator(int column) => throw new NotImplementedException();
    public void Destruct_step(MovePoint lower) => throw new NotImplementedException();
    public void Destruct_elevator(int column, int start_row, int end_row) => throw new NotImplementedException();
    public Vector<int[]>? GetRouteData(MovePoint start, MovePoint goal) => throw new NotImplementedException();
    public Vector<int[]>? GetRouteDataReturn(MovePoint start) => throw new NotImplementedException();
}
