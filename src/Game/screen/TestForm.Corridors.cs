namespace form;

// Corridors and elevator shafts: the player fixes one end, then the other, and pays for each new cell between them.
public partial class TestForm
{
    const int ShaftsOfFloor = 2;

    /// <summary>First end of a corridor, or the shop that is being moved; −1 while there is none.</summary>
    int buildRoadStartX_ = None, buildRoadStartY_ = None;

    /// <summary>Price up to the cursor, and the cell for which it was worked out.</summary>
    int cost_buildRoad, old_cursor_x, old_cursor_y;

    /// <summary>Cells in one column or one row, from the lower to the higher number.</summary>
    readonly record struct Run(bool Vertical, int Line, int From, int To)
    {
        public int X(int i) => Vertical ? Line : i;
        public int Y(int i) => Vertical ? i : Line;

        /// <summary>Leaves out what lies beyond; it may become empty.</summary>
        public Run Within(int first, int last) => this with { From = Math.Max(From, first), To = Math.Min(To, last) };
    }

    bool HasStart => buildRoadStartX_ != None || buildRoadStartY_ != None;
    void DropStart() => buildRoadStartX_ = buildRoadStartY_ = old_cursor_x = None;

    /// <summary>Along the longer side; shafts only go up.</summary>
    static Run RunBetween(ChipModel model, int startX, int startY, int endX, int endY) =>
        model.type_ == Tenant.TYPE_ELEVATOR || Math.Abs(endX - startX) < Math.Abs(endY - startY)
            ? new(true, startX, Math.Min(startY, endY), Math.Max(startY, endY))
            : new(false, startY, Math.Min(startX, endX), Math.Max(startX, endX));

    void UpdateRoad()
    {
        int x = camera.cursor_address[0], y = camera.cursor_address[1];
        if (x != old_cursor_x || y != old_cursor_y) SetRoadCost(x, y);
        if (IsSelected())
        {
            if (HasStart) ConfirmRoad(x, y);
            else if (ChPutRouteStart(Model, x, y, true))
            {
                (buildRoadStartX_, buildRoadStartY_) = (x, y);
                SetRoadCost(x, y);
                Building.ResetUnderExplain();
                SetPutRoadRect(Model, x, y);
            }
        }
        else if (!apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) ToggleHint();
        else if (HasStart)
        {
            DropStart();
            SetPutTenantRect(Model.id_);
        }
        else LeaveTool();
    }

    /// <summary>Without a first end, of the cell alone.</summary>
    void SetRoadCost(int x, int y)
    {
        var (startX, startY) = HasStart ? (buildRoadStartX_, buildRoadStartY_) : (x, y);
        cost_buildRoad = HasStart || Building.ChSetSpace(x, y) ? GetBuildRoadCost(Model, startX, startY, x, y) : 0;
        (old_cursor_x, old_cursor_y) = (x, y);
    }

    void ConfirmRoad(int x, int y)
    {
        int startX = buildRoadStartX_, startY = buildRoadStartY_;
        if (!Map.InGrid(x, y) || !ChPutRoute(Model, startX, startY, x, y, true) || !CanPay(cost_buildRoad)) return;
        apdat_.PlaySe(BuildSound);
        Building.Build_route(Model, startX, startY, x, y);
        var nodes = TempNode.GetInstance();
        if (Model.type_ == Tenant.TYPE_ELEVATOR)
        {
            Proc_connectionElevator(Model, startX, startY, x, y);
            nodes.Build_elevator(startX, startY);
        }
        nodes.SetMovePathData();
        DropStart();
        Building.ChMoveGround();
        SetPutTenantRect(Model.id_);
        Pay(cost_buildRoad);
    }

    static bool IsShaft(int x, int y) => Building.tenant[y][x].IsShaft;

    static int CountShafts(int y)
    {
        int count = 0;
        for (int x = 0; x < Columns; x++)
            if (IsShaft(x, y)) count++;
        return count;
    }

    /// <summary>May a corridor or a shaft begin here?</summary>
    public bool ChPutRouteStart(ChipModel model, int address_x, int address_y, bool message)
    {
        if (!Building.ChSetSpace(address_x, address_y)) return Refuse(Map.OutsideText, message);
        if (model.type_ != Tenant.TYPE_ELEVATOR) return true;
        if (Building.tenant[address_y][address_x].chip_tenant != null) return Refuse("設置物があります", message);
        return CountShafts(address_y) < ShaftsOfFloor || Refuse("ｴﾚﾍﾞｰﾀは1ﾌﾛｱに2つまでです", message);
    }

    public bool ChPutRoute(ChipModel buildModel, int start_x, int start_y, int end_x, int end_y, bool message)
    {
        if (!Building.ChSetSpace(start_x, start_y) || !Building.ChSetSpace(end_x, end_y)) return Refuse(Map.OutsideText, message);
        var run = RunBetween(buildModel, start_x, start_y, end_x, end_y);
        bool shaft = buildModel.type_ == Tenant.TYPE_ELEVATOR;
        if (shaft && HasFullFloor(run)) return Refuse("ｴﾚﾍﾞｰﾀは1ﾌﾛｱに2つまでです。", message);
        if (shaft && CrossesShop(run)) return Refuse("間に設置物があります！", message);
        return TouchesBuilding(run, shaft) || Refuse("設置面がないので設置できません", message);
    }

    /// <summary>No further shaft may go through one of its floors.</summary>
    static bool HasFullFloor(Run run)
    {
        for (int y = run.From; y <= run.To; y++)
            if (CountShafts(y) >= ShaftsOfFloor) return true;
        return false;
    }

    static bool CrossesShop(Run run)
    {
        for (int y = run.From; y <= run.To; y++)
            if (IsBuilt(run.Line, y) && Building.tenant[y][run.Line].chip_tenant != null && !IsShaft(run.Line, y)) return true;
        return false;
    }

    /// <summary>Stands on the ground line, or on, under or beside something that is built.</summary>
    /// <param name="shaft">A corridor that it runs through doesn't carry it; another shaft does.</param>
    static bool TouchesBuilding(Run run, bool shaft)
    {
        if (run.Vertical)
        {
            if (run is { From: <= GroundFloor, To: >= FirstBasement }) return true;
            for (int y = run.From; y <= run.To; y++)
                if ((shaft ? IsShaft(run.Line, y) : IsBuilt(run.Line, y)) || IsBuilt(run.Line - 1, y) || IsBuilt(run.Line + 1, y)) return true;
            return IsBuilt(run.Line, run.From >= GroundFloor ? run.From - 1 : run.To + 1);
        }
        if (run.Line is GroundFloor or FirstBasement) return true;
        int carrying = run.Line > GroundFloor ? run.Line - 1 : run.Line + 1;
        for (int x = run.From; x <= run.To; x++)
            if (IsBuilt(x, run.Line) || IsBuilt(x, carrying)) return true;
        return IsBuilt(run.From - 1, run.Line) || IsBuilt(run.To + 1, run.Line);
    }

    /// <summary>Marks where a corridor or shaft that begins here may end.</summary>
    public void SetPutRoadRect(ChipModel model, int address_x, int address_y)
    {
        ClearTenantRect();
        for (int y = 0; y < Rows; y++) MarkEnd(address_x, y);
        if (model.type_ == Tenant.TYPE_ELEVATOR) return;
        for (int x = 0; x < Columns; x++) MarkEnd(x, address_y);

        void MarkEnd(int x, int y) => Building.tenant[y][x].flg_build = ChPutRoute(model, address_x, address_y, x, y, false);
    }

    /// <summary>Only new cells of the open area are paid.</summary>
    public int GetBuildRoadCost(ChipModel model, int start_x, int start_y, int end_x, int end_y)
    {
        var run = WithinOpenArea(RunBetween(model, start_x, start_y, end_x, end_y));
        int cost = 0;
        for (int i = run.From; i <= run.To; i++)
        {
            var cell = Building.tenant[run.Y(i)][run.X(i)];
            bool paid = model.type_ == Tenant.TYPE_ELEVATOR ? cell.chip_tenant == null : !cell.flg_exist;
            if (paid) cost += PriceOf(model.build_cost_, run.Y(i));
        }
        return cost;
    }

    static Run WithinOpenArea(Run run)
    {
        var open = Map.OpenArea;
        return run.Vertical ? run.Within(open.Bottom, open.Top) : run.Within(open.Left, open.Right);
    }

    public void Proc_connectionElevator(ChipModel? buildModel, int start_x, int start_y, int end_x, int end_y) => Building.JoinShafts(start_x);
}
