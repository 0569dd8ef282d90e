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

    const int LowerEnd = MovePoint.FLG_UP_STEP_STAIR_1 | MovePoint.FLG_UP_STEP_STAIR_2 | MovePoint.FLG_UP_STEP_ESCALATOR;
    const int UpperEnd = MovePoint.FLG_DOWN_STEP_STAIR_1 | MovePoint.FLG_DOWN_STEP_STAIR_2 | MovePoint.FLG_DOWN_STEP_ESCALATOR;

    static TempNode? instance;

    public readonly Vector<MovePoint> node = new();

    public static TempNode GetInstance() => instance ??= new();

    static Tenant[][] Cells => Map.GetInstance().tenant;

    /// <summary>Joins all places anew. Everything that changes the building calls it afterwards.</summary>
    public void SetMovePathData()
    {
        Tenant[][] cells = Cells;
        node.Clear();
        foreach (Tenant[] row in cells)
            foreach (Tenant cell in row) cell.move_point.ClearEdges();
        foreach (Tenant[] row in cells)
        {
            foreach (Tenant cell in row)
            {
                if (cell.move_point.flg_connect == MovePoint.FLG_NOTEXIST) continue;
                LinkFloor(row, cell.house_number);
                LinkStep(cells, cell.move_point);
                node.Add(cell.move_point);
            }
        }
        for (int x = 0; x < Map.HOUSENUMBER_MAX; x++)
            for (int bottom = 0; bottom < Map.FLOOR_MAX; bottom++)
            {
                int top = GetShaftTop(cells, x, bottom);
                for (int y = bottom; y < top; y++) cells[y][x].move_point.AddEdge(cells[y + 1][x].move_point, COST_ELEVATOR);
                for (int y = top; y > bottom; y--) cells[y][x].move_point.AddEdge(cells[y - 1][x].move_point, COST_ELEVATOR);
                bottom = Math.Max(bottom, top);
            }
    }

    /// <summary>Joins a place with the next one to its right, as far as the floor goes.</summary>
    static void LinkFloor(Tenant[] row, int x)
    {
        for (int right = x + 1; right < row.Length && row[right].flg_exist; right++)
        {
            if (row[right].move_point.flg_connect == MovePoint.FLG_NOTEXIST) continue;
            row[x].move_point.Link(row[right].move_point, COST_ROUTE * (right - x));
            return;
        }
    }

    static void LinkStep(Tenant[][] cells, MovePoint lower)
    {
        if (!lower.Has(LowerEnd)) return;
        bool narrow = lower.Has(MovePoint.FLG_UP_STEP_STAIR_1);
        int cost = narrow ? COST_STAIR_1 : lower.Has(MovePoint.FLG_UP_STEP_STAIR_2) ? COST_STAIR_2 : COST_ESCALATOR;
        int column = lower.address[0] + (narrow ? 0 : 1 - 2 * lower.step_direct);
        lower.Link(cells[lower.address[1] + 1][column].move_point, cost);
    }

    /// <summary>Last row of the elevator shaft that begins in this row, or −1 where none does.</summary>
    static int GetShaftTop(Tenant[][] cells, int x, int bottom)
    {
        int y = bottom;
        while (y < Map.FLOOR_MAX && cells[y][x] is { flg_exist: true, chip_tenant.type_: Tenant.TYPE_ELEVATOR }) y++;
        return y == bottom ? -1 : y - 1;
    }

    public void Build_step(ChipModel model, int column, int floor_row, int direct)
    {
        Mark_step(model, column, floor_row, direct);
        SetMovePathData();
    }

    /// <summary>Enters stairs without joining the places anew, for somebody who enters many.</summary>
    public static void Mark_step(ChipModel model, int column, int floor_row, int direct)
    {
        int further = model.size_yoko_ - 1;
        int lower_x = column + direct * further, upper_x = column + (1 - direct) * further;
        MovePoint lower = Cells[floor_row][lower_x].move_point, upper = Cells[floor_row + 1][upper_x].move_point;
        (int up, int down) = model.type_ switch
        {
            Tenant.TYPE_ESCALATOR => (MovePoint.FLG_UP_STEP_ESCALATOR, MovePoint.FLG_DOWN_STEP_ESCALATOR),
            Tenant.TYPE_STAIR when further > 0 => (MovePoint.FLG_UP_STEP_STAIR_2, MovePoint.FLG_DOWN_STEP_STAIR_2),
            _ => (MovePoint.FLG_UP_STEP_STAIR_1, MovePoint.FLG_DOWN_STEP_STAIR_1),
        };
        lower.flg_connect |= up;
        upper.flg_connect |= down;
        lower.step_direct = direct;
        (lower.upper_address[0], lower.upper_address[1]) = (upper_x, floor_row + 1);
        (upper.downer_address[0], upper.downer_address[1]) = (lower_x, floor_row);
    }

    /// <summary>Enters all elevators of a column.</summary>
    public void Build_elevator(int column, int floor_row)
    {
        Mark_elevator(column);
        SetMovePathData();
    }

    public static void Mark_elevator(int column)
    {
        foreach (Tenant[] row in Cells)
            if (row[column] is { flg_exist: true, chip_tenant.type_: Tenant.TYPE_ELEVATOR } cell)
                cell.move_point.flg_connect |= MovePoint.FLG_ELEVATOR;
    }

    public void Destruct_step(MovePoint lower)
    {
        lower.flg_connect &= ~LowerEnd;
        Cells[lower.upper_address[1]][lower.upper_address[0]].move_point.flg_connect &= ~UpperEnd;
        SetMovePathData();
    }

    public void Destruct_elevator(int column, int start_row, int end_row)
    {
        for (int y = start_row; y <= end_row; y++) Cells[y][column].move_point.flg_connect &= ~MovePoint.FLG_ELEVATOR;
        SetMovePathData();
    }

    public void ClearNodeData()
    {
        foreach (MovePoint point in node) point.ClearMoveRouteData();
    }

    /// <summary>The cheapest place that isn't settled yet, the first of equals; null when the rest can't be reached.</summary>
    public MovePoint? GetMinNode()
    {
        MovePoint? min = null;
        int least = MovePoint.UNREACHED;
        foreach (MovePoint point in node)
        {
            if (point.done || point.cost >= least) continue;
            min = point;
            least = point.cost;
        }
        return min;
    }

    /// <summary>Settles the next place and offers its neighbours the way over it.</summary>
    MovePoint? Settle()
    {
        if (GetMinNode() is not { } point) return null;
        point.done = true;
        for (int i = 0; i < point.edges_to.Size(); i++)
        {
            MovePoint neighbour = point.edges_to.Get(i);
            int cost = point.cost + point.edges_cost.Get(i);
            if (cost >= neighbour.cost) continue;
            neighbour.from = point;
            neighbour.cost = cost;
        }
        return point;
    }

    /// <summary>Searches until the goal is settled; answers the number of steps.</summary>
    public int Main(MovePoint goal)
    {
        int steps = 1;
        while (Settle() is { } point && point != goal) steps++;
        return steps;
    }

    /// <summary>Searches until a place on the ground floor is settled.</summary>
    public MovePoint? MainReturn()
    {
        while (Settle() is { } point)
            if (point.address[1] == Map.OFF_GFLOOR) return point;
        return null;
    }

    /// <summary>
    /// The cheapest way: column, floor row and kind of each place from the goal back to the start. Null when there is none.
    /// </summary>
    public Vector<int[]>? GetRouteData(MovePoint start, MovePoint goal)
    {
        AppData.NUM_MOVESEARCH++;
        ClearNodeData();
        start.cost = 0;
        long before = JSystem.CurrentTimeMillis();
        AppData.ROOPCNT_MOVESEARCH = Main(goal);
        AppData.TIME_MOVESEARCH = JSystem.CurrentTimeMillis() - before;
        return goal.cost == MovePoint.UNREACHED ? null : GetWay(start, goal);
    }

    /// <summary>The cheapest way to the ground floor, in the same form.</summary>
    public Vector<int[]>? GetRouteDataReturn(MovePoint start)
    {
        ClearNodeData();
        start.cost = 0;
        return MainReturn() is { } exit ? GetWay(start, exit) : null;
    }

    static Vector<int[]> GetWay(MovePoint start, MovePoint goal)
    {
        var route = new Vector<int[]>();
        for (MovePoint point = goal; ; point = point.from!)
        {
            route.Add([point.address[0], point.address[1], point.flg_connect]);
            if (point == start) return route;
        }
    }
}
