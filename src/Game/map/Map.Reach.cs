namespace game_lumo;

// What may be torn down, which floors can be reached, and why something can't be done.
public partial class Map
{
    const int ExplainTime = 25;

    /// <summary>Why nothing can be done in a place beyond the building's grid.</summary>
    internal const string OutsideText = "領域外です";

    /// <summary>Why the player's last wish was refused, and how long that is still shown.</summary>
    public string? underExplain_str;
    public int underExplain_cnt;

    readonly Queue<Tenant> flood_ = new();

    /// <summary>What of a cell may be torn down; if nothing, the player learns why.</summary>
    public int GetDestructModeTenant(int x, int y)
    {
        if (tenant[y][x].chip_tenant is { id_: not Tenant.TENANT_ID_ROUTE } model)
            return model.type_ == Tenant.TYPE_ENTRANCE ? Refuse("出入り口は撤去できません") : Tenant.DESTRUCT_MODE_TENANT_ONLY;
        bool basement = y < OFF_GFLOOR;
        if (basement ? IsBuilt(x, y - 1) : IsBuilt(x, y + 1)) return Refuse(basement ? "下の階があります" : "上の階があります");
        if (y is OFF_GFLOOR or OFF_GFLOOR - 1 || ChConnectGround(x, y)) return Tenant.DESTRUCT_MODE_ALL;
        return Refuse(basement ? "孤立する場所ができてしまいます" : "宙に浮く場所ができてしまいます");
    }

    int Refuse(string reason)
    {
        SetUnderExplain(reason);
        return Tenant.DESTRUCT_MODE_NOTHING;
    }

    public int GetDestructModeStep(int x, int y) => Tenant.DESTRUCT_MODE_STEP_ONLY;

    /// <summary>Would everything else that holds on to the ground floor still do so without this cell?</summary>
    public static bool ChConnectGround(int destruct_x, int destruct_y)
    {
        var map = GetInstance();
        var gone = map.tenant[destruct_y][destruct_x];
        // A first basement can be dug where no ground floor lies over it. It mustn't forbid everything else.
        int others = map.Connect(null);
        if (gone.ch_connectGround) others--;
        return map.Connect(gone) == others;
    }

    /// <summary>Marks what holds on to the ground floor when a cell is gone, and counts it.</summary>
    int Connect(Tenant? gone)
    {
        int count = 0;
        foreach (var row in tenant)
            foreach (var cell in row) cell.ch_connectGround = false;
        foreach (var cell in tenant[OFF_GFLOOR]) Reach(cell.house_number, OFF_GFLOOR, gone);
        while (flood_.TryDequeue(out var cell))
        {
            count++;
            Reach(cell.house_number - 1, cell.floor, gone);
            Reach(cell.house_number + 1, cell.floor, gone);
            Reach(cell.house_number, cell.floor - 1, gone);
            Reach(cell.house_number, cell.floor + 1, gone);
        }
        return count;
    }

    void Reach(int column, int row, Tenant? gone)
    {
        if (!IsBuilt(column, row)) return;
        var cell = tenant[row][column];
        if (cell.ch_connectGround || cell == gone) return;
        cell.ch_connectGround = true;
        flood_.Enqueue(cell);
    }

    /// <summary>Finds the floors that people can reach from the middle of the ground floor.</summary>
    public void ChMoveGround()
    {
        foreach (var row in tenant)
            foreach (var cell in row) cell.ch_movingGround_finish = cell.ch_movingGround = false;
        WalkFloor(HOUSENUMBER_MAX / 2, OFF_GFLOOR);
    }

    /// <summary>An unbroken stretch of floor, then every other floor to which stairs or elevators lead from it.</summary>
    void WalkFloor(int column, int row)
    {
        int left = column, right = column;
        if (row == OFF_GFLOOR) (left, right) = (OpenArea.Left, OpenArea.Right);
        else
        {
            while (IsBuilt(left - 1, row)) left--;
            while (IsBuilt(right + 1, row)) right++;
        }
        for (int x = left; x <= right; x++)
        {
            var cell = tenant[row][x];
            cell.ch_movingGround_finish = cell.ch_movingGround = true;
            foreach (var next in cell.move_point.edges_to)
                if (next.address[1] != row && IsBuilt(next.address[0], next.address[1]) && !tenant[next.address[1]][next.address[0]].ch_movingGround_finish)
                    WalkFloor(next.address[0], next.address[1]);
        }
    }

    /// <summary>Shows for a moment why something can't be done.</summary>
    public void SetUnderExplain(string reason)
    {
        (underExplain_str, underExplain_cnt) = (reason, ExplainTime);
        if (reason == OutsideText && AppData.FirstTime(ref p_data.flg_eventAct2, PlayerData.EVENT_ACT2_INIT_SELECT_OUT)) StoreNews.FirstOutside();
    }

    public void ResetUnderExplain() => (underExplain_str, underExplain_cnt) = (null, 0);

    /// <summary>Is nothing to be explained any more? Each question brings that nearer.</summary>
    public bool ChFinishUnderExplain()
    {
        if (underExplain_str == null || underExplain_cnt < 0) return true;
        underExplain_cnt--;
        return false;
    }
}
