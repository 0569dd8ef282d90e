namespace game_lumo;

/// <summary>A place where a way through the store can change the floor; every cell of the map owns one.</summary>
public class MovePoint(int column, int floor_row)
{
    /// <summary>Bits of <see cref="flg_connect"/>: what begins or ends here.</summary>
    public const int
        FLG_NOTEXIST = 0, FLG_ELEVATOR = 2,
        FLG_UP_STEP_STAIR_1 = 4, FLG_UP_STEP_STAIR_2 = 8, FLG_UP_STEP_ESCALATOR = 16,
        FLG_DOWN_STEP_STAIR_1 = 32, FLG_DOWN_STEP_STAIR_2 = 64, FLG_DOWN_STEP_ESCALATOR = 128,
        FLG_CUSTOMER = 256;

    /// <summary>Cost of a place that no search has reached.</summary>
    public const int UNREACHED = int.MaxValue;

    /// <summary>0: the cell takes no part in the search.</summary>
    public int flg_connect;

    /// <summary>At the lower end of stairs: 0 they rise to the right, 1 to the left.</summary>
    public int step_direct;

    /// <summary>Column and floor row of this place and of the other end of its stairs.</summary>
    public readonly int[] address = [column, floor_row], upper_address = new int[2], downer_address = new int[2];

    /// <summary>Neighbours, and what the way to each of them costs.</summary>
    public readonly Vector<MovePoint> edges_to = new();
    public readonly Vector<int> edges_cost = new();

    // What the current search knows.
    public bool done;
    public int cost = UNREACHED;
    public MovePoint? from;

    public void ClearMoveRouteData() => (cost, done) = (UNREACHED, false);

    /// <summary>Joins two places, both ways.</summary>
    public void Link(MovePoint other, int way_cost)
    {
        AddEdge(other, way_cost);
        other.AddEdge(this, way_cost);
    }

    public void AddEdge(MovePoint to, int way_cost)
    {
        edges_to.Add(to);
        edges_cost.Add(way_cost);
    }

    /// <summary>Forgets the way from here to the other place, if there is one.</summary>
    public void RemoveEdge(MovePoint to)
    {
        int index = edges_to.IndexOf(to);
        if (index < 0) return;
        edges_to.Remove(index);
        edges_cost.Remove(index);
    }

    public void ClearEdges()
    {
        edges_to.Clear();
        edges_cost.Clear();
    }

    public bool Has(int flags) => (flg_connect & flags) != 0;
}
