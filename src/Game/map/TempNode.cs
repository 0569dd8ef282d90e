namespace game_lumo;

/// <summary>
/// Ways through the store. Only the ends of stairs and the stops of elevators are places of the search, joined along
/// unbroken floors; whoever looks for a way adds a start and a goal of their own to <see cref="node"/> meanwhile.
/// Between equal ways the order of places and edges decides, so people's habits depend on it.
/// </summary>
public partial class TempNode
{
    /// <summary>What it costs to walk one column, and to change the floor once. No constants: they may be tuned while people walk.</summary>
    public static int COST_ROUTE = 10, COST_STAIR_1 = 5, COST_STAIR_2 = 5, COST_ESCALATOR = 4, COST_ELEVATOR = 3;

    const int LowerEnds = MovePoint.FLG_UP_STEP_STAIR_1 | MovePoint.FLG_UP_STEP_STAIR_2 | MovePoint.FLG_UP_STEP_ESCALATOR;
    const int UpperEnds = MovePoint.FLG_DOWN_STEP_STAIR_1 | MovePoint.FLG_DOWN_STEP_STAIR_2 | MovePoint.FLG_DOWN_STEP_ESCALATOR;

    static TempNode? instance { get => Only<TempNode>.Value; set => Only<TempNode>.Value = value; }

    public readonly Vector<MovePoint> node = new();

    public static TempNode GetInstance() => instance ??= new();

    static Tenant[][] Cells => Map.GetInstance().tenant;
    static MovePoint Point(int column, int row) => Cells[row][column].move_point;

    /// <summary>Joins all places anew; necessary after every change of the building.</summary>
    public void SetMovePathData()
    {
        node.Clear();
        foreach (var row in Cells)
            foreach (var cell in row) cell.move_point.ClearEdges();
        foreach (var row in Cells)
            foreach (var cell in row)
            {
                if (cell.move_point.flg_connect == MovePoint.FLG_NOTEXIST) continue;
                LinkFloor(cell);
                LinkStep(cell.move_point);
                node.Add(cell.move_point);
            }
        for (int column = 0; column < Map.HOUSENUMBER_MAX; column++) LinkShafts(column);
    }

    /// <summary>With the next place to the right, as long as the floor is unbroken.</summary>
    static void LinkFloor(Tenant cell)
    {
        if (!CanWalk(cell)) return;    // stairs may still lead there when the floor is torn down
        for (int x = cell.house_number + 1; x < Map.HOUSENUMBER_MAX && CanWalk(Cells[cell.floor][x]); x++)
        {
            var next = Point(x, cell.floor);
            if (next.flg_connect == MovePoint.FLG_NOTEXIST) continue;
            cell.move_point.Link(next, COST_ROUTE * (x - cell.house_number));
            return;
        }
    }

    /// <summary>On the ground people also walk where nothing is built.</summary>
    static bool CanWalk(Tenant cell) => cell.flg_exist || cell.floor == Map.OFF_GFLOOR;

    static void LinkStep(MovePoint lower)
    {
        int x = lower.address[0], above = lower.address[1] + 1, beside = x + 1 - 2 * lower.step_direct;
        if (!lower.Has(LowerEnds) || above >= Map.FLOOR_MAX) return;
        if (lower.Has(MovePoint.FLG_UP_STEP_STAIR_1)) lower.Link(Point(x, above), COST_STAIR_1);
        else lower.Link(Point(beside, above), lower.Has(MovePoint.FLG_UP_STEP_STAIR_2) ? COST_STAIR_2 : COST_ESCALATOR);
    }

    static bool IsShaft(int column, int row) => Cells[row][column].IsShaft;

    /// <summary>All ways up first, then all ways down.</summary>
    static void LinkShafts(int column)
    {
        for (int row = 0; row < Map.FLOOR_MAX - 1; row++)
            if (IsShaft(column, row) && IsShaft(column, row + 1)) Point(column, row).AddEdge(Point(column, row + 1), COST_ELEVATOR);
        for (int row = Map.FLOOR_MAX - 1; row > 0; row--)
            if (IsShaft(column, row) && IsShaft(column, row - 1)) Point(column, row).AddEdge(Point(column, row - 1), COST_ELEVATOR);
    }

    /// <param name="direct">0: rises to the right, 1: to the left.</param>
    public void Build_step(ChipModel model, int column, int floor_row, int direct)
    {
        Mark_step(model, column, floor_row, direct);
        SetMovePathData();
    }

    /// <summary>Marks both ends of stairs; the places are joined later.</summary>
    public static void Mark_step(ChipModel model, int column, int floor_row, int direct)
    {
        int width = model.size_yoko_ - 1, lowerX = column + direct * width, upperX = column + (1 - direct) * width;
        var (up, down) = model.type_ == Tenant.TYPE_ESCALATOR ? (MovePoint.FLG_UP_STEP_ESCALATOR, MovePoint.FLG_DOWN_STEP_ESCALATOR)
            : model.type_ == Tenant.TYPE_STAIR && width > 0 ? (MovePoint.FLG_UP_STEP_STAIR_2, MovePoint.FLG_DOWN_STEP_STAIR_2)
            : (MovePoint.FLG_UP_STEP_STAIR_1, MovePoint.FLG_DOWN_STEP_STAIR_1);
        var (lower, upper) = (Point(lowerX, floor_row), Point(upperX, floor_row + 1));
        lower.flg_connect |= up;
        upper.flg_connect |= down;
        lower.step_direct = direct;
        upper.address.CopyTo(lower.upper_address, 0);
        lower.address.CopyTo(upper.downer_address, 0);
    }

    public void Build_elevator(int column, int floor_row)
    {
        Mark_elevator(column);
        SetMovePathData();
    }

    /// <summary>Marks every stop of a column.</summary>
    public static void Mark_elevator(int column)
    {
        for (int row = 0; row < Map.FLOOR_MAX; row++)
            if (IsShaft(column, row)) Point(column, row).flg_connect |= MovePoint.FLG_ELEVATOR;
    }

    public void Destruct_step(MovePoint lower)
    {
        lower.flg_connect &= ~LowerEnds;
        Point(lower.upper_address[0], lower.upper_address[1]).flg_connect &= ~UpperEnds;
        SetMovePathData();
    }

    public void Destruct_elevator(int column, int start_row, int end_row)
    {
        for (int row = start_row; row <= end_row; row++) Point(column, row).flg_connect &= ~MovePoint.FLG_ELEVATOR;
        SetMovePathData();
    }
}
