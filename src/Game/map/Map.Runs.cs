namespace game_lumo;

// Corridors and elevator shafts: lines of cells from one end to the other.
public partial class Map
{
    /// <summary>Cells in one column or one row, from the lower to the higher number.</summary>
    public readonly record struct Run(bool Vertical, int Line, int From, int To)
    {
        /// <summary>Along the longer side; shafts only go up.</summary>
        public static Run Between(ChipModel model, int column, int row, int endColumn, int endRow) =>
            model.type_ == Tenant.TYPE_ELEVATOR || Math.Abs(endColumn - column) < Math.Abs(endRow - row)
                ? new(true, column, Math.Min(row, endRow), Math.Max(row, endRow))
                : new(false, row, Math.Min(column, endColumn), Math.Max(column, endColumn));

        public int X(int i) => Vertical ? Line : i;
        public int Y(int i) => Vertical ? i : Line;

        /// <summary>It may become empty.</summary>
        public Run WithinOpenArea()
        {
            var (top, bottom, left, right) = OpenArea;
            return this with { From = Math.Max(From, Vertical ? bottom : left), To = Math.Min(To, Vertical ? top : right) };
        }
    }

    /// <summary>Why no corridor or shaft can begin here.</summary>
    public string? WhyNotFrom(ChipModel model, int column, int row) =>
        !ChSetSpace(column, row) ? OutsideText
        : model.type_ != Tenant.TYPE_ELEVATOR ? null
        : tenant[row][column].chip_tenant != null ? "設置物があります"
        : CountShafts(row) >= ShaftsOfFloor ? "ｴﾚﾍﾞｰﾀは1ﾌﾛｱに2つまでです" : null;

    /// <summary>Why it can't lead from one cell to the other.</summary>
    public string? WhyNotTo(ChipModel model, int column, int row, int endColumn, int endRow)
    {
        if (!ChSetSpace(column, row) || !ChSetSpace(endColumn, endRow)) return OutsideText;
        var run = Run.Between(model, column, row, endColumn, endRow);
        bool shaft = model.type_ == Tenant.TYPE_ELEVATOR;
        if (shaft && HasFullFloor(run)) return "ｴﾚﾍﾞｰﾀは1ﾌﾛｱに2つまでです。";
        if (shaft && CrossesShop(run)) return "間に設置物があります！";
        return TouchesBuilding(run, shaft) ? null : "設置面がないので設置できません";
    }

    bool IsShaft(int column, int row) => tenant[row][column].IsShaft;

    int CountShafts(int row)
    {
        int count = 0;
        foreach (var cell in tenant[row])
            if (cell.IsShaft) count++;
        return count;
    }

    /// <summary>No further shaft may go through one of its floors.</summary>
    bool HasFullFloor(Run run)
    {
        for (int y = run.From; y <= run.To; y++)
            if (CountShafts(y) >= ShaftsOfFloor) return true;
        return false;
    }

    bool CrossesShop(Run run)
    {
        for (int y = run.From; y <= run.To; y++)
            if (tenant[y][run.Line] is { flg_exist: true, chip_tenant: not null, IsShaft: false }) return true;
        return false;
    }

    /// <summary>Stands on the ground line, or on, under or beside something that is built.</summary>
    /// <param name="shaft">A corridor that it runs through doesn't carry it; another shaft does.</param>
    bool TouchesBuilding(Run run, bool shaft)
    {
        if (run.Vertical)
        {
            if (run is { From: <= OFF_GFLOOR, To: >= FirstBasement }) return true;
            for (int y = run.From; y <= run.To; y++)
                if ((shaft ? IsShaft(run.Line, y) : IsBuilt(run.Line, y)) || IsBuilt(run.Line - 1, y) || IsBuilt(run.Line + 1, y)) return true;
            return IsBuilt(run.Line, run.From >= OFF_GFLOOR ? run.From - 1 : run.To + 1);
        }
        if (run.Line is OFF_GFLOOR or FirstBasement) return true;
        int carrying = run.Line > OFF_GFLOOR ? run.Line - 1 : run.Line + 1;
        for (int x = run.From; x <= run.To; x++)
            if (IsBuilt(x, run.Line) || IsBuilt(x, carrying)) return true;
        return IsBuilt(run.From - 1, run.Line) || IsBuilt(run.To + 1, run.Line);
    }

    /// <summary>Only new cells of the open area are paid.</summary>
    public int PriceOf(ChipModel model, int column, int row, int endColumn, int endRow)
    {
        var run = Run.Between(model, column, row, endColumn, endRow).WithinOpenArea();
        int price = 0;
        for (int i = run.From; i <= run.To; i++)
        {
            var cell = tenant[run.Y(i)][run.X(i)];
            bool paid = model.type_ == Tenant.TYPE_ELEVATOR ? cell.chip_tenant == null : !cell.flg_exist;
            if (paid) price += PriceOf(model.build_cost_, run.Y(i));
        }
        return price;
    }

    /// <summary>Builds a corridor or a shaft, and the ways through it.</summary>
    public void Lay(ChipModel model, int column, int row, int endColumn, int endRow)
    {
        Build_route(model, column, row, endColumn, endRow);
        if (model.type_ == Tenant.TYPE_ELEVATOR)
        {
            JoinShafts(column);
            TempNode.GetInstance().Build_elevator(column, row);
        }
        FindWays();
    }

    /// <summary>Builds the cells of a run that aren't built yet.</summary>
    public void Build_route(ChipModel buildModel, int start_x, int start_y, int end_x, int end_y)
    {
        var run = Run.Between(buildModel, start_x, start_y, end_x, end_y);
        for (int i = run.From; i <= run.To; i++)
        {
            var cell = tenant[run.Y(i)][run.X(i)];
            if (buildModel.type_ != Tenant.TYPE_ELEVATOR)
            {
                if (!cell.flg_exist) cell.Build(buildModel, cell.house_number, cell.floor, 1, 1);
            }
            else if (!cell.IsShaft)
            {
                cell.Build(buildModel, run.Line, run.From, 1, run.To - run.From + 1);
                cell.elevator = new(cell);
            }
        }
        SetDepartParts();
    }

    /// <summary>Elevators that stand on one another in a column become one shaft.</summary>
    public void JoinShafts(int column)
    {
        for (int bottom = 0; bottom < FLOOR_MAX; bottom++)
        {
            int top = bottom;
            while (top < FLOOR_MAX && tenant[top][column].IsShaft) top++;
            for (int y = bottom; y < top; y++)
            {
                var cell = tenant[y][column];
                (cell.body_x[0], cell.body_y[0]) = (column, bottom);
                (cell.size_yoko[0], cell.size_tate[0]) = (1, top - bottom);
            }
            bottom = Math.Max(bottom, top);
        }
    }
}
