namespace game_lumo;

// Where something may be built, and what it costs. A rule answers what speaks against it, or null.
public partial class Map
{
    const int FirstBasement = OFF_GFLOOR - 1, StepsOfFloor = 2, ShaftsOfFloor = 2;

    public static int PriceOf(int cost, int row) => cost + TenantData.TENANT_COST_FLOOR_RATE * Math.Abs(row - OFF_GFLOOR);
    public static int PriceOfMove(int row) => PriceOf(TenantData.TENANTMOVE_COST, row);

    /// <summary>Why the model can't stand with its lower left cell here.</summary>
    /// <param name="direct">Upper end of stairs: 0 right, 1 left.</param>
    /// <param name="moved">Head of a shop that leaves its place for it.</param>
    public string? WhyNot(ChipModel model, int column, int row, int direct = 0, Tenant? moved = null)
    {
        if (!ChSetSpace(model, column, row)) return OutsideText;
        if (row < OFF_GFLOOR && model.Check(ChipModel.FLAG_BUILD_ONLY_GROUND)) return "地下には設置できません";
        if (row >= OFF_GFLOOR && model.Check(ChipModel.FLAG_BUILD_ONLY_UNDERG)) return "地上には設置できません";
        if (model.type_ is Tenant.TYPE_ROUTE or Tenant.TYPE_ELEVATOR) return WhyNotFrom(model, column, row);
        if (!IsFree(model, column, row, moved)) return "すでに設置物があります";
        if (model.IsStep && CountSteps(model.type_, row) >= StepsOfFloor)
            return model.type_ == Tenant.TYPE_STAIR ? "階段は1ﾌﾛｱに2つまでです。" : "ｴｽｶﾚｰﾀは1ﾌﾛｱに2つまでです。";
        return IsSupported(model, column, row, direct) ? null : "設置面がありません";
    }

    /// <summary>Would nobody find the way to a shop that stood here?</summary>
    public bool IsCutOff(ChipModel model, int column, int row) => IsAttraction(model) && !IsReached(column, row, model.size_yoko_);

    /// <summary>Could people walk to these cells if they were built? From beside them, or over stairs that end there.</summary>
    bool IsReached(int column, int row, int width)
    {
        for (int x = Math.Max(column - 1, 0); x < Math.Min(column + width + 1, HOUSENUMBER_MAX); x++)
        {
            if (tenant[row][x].ch_movingGround) return true;
            if (x < column || x >= column + width) continue;
            foreach (var next in tenant[row][x].move_point.edges_to)
                if (tenant[next.address[1]][next.address[0]].ch_movingGround) return true;
        }
        return false;
    }

    /// <summary>Corridors may be built over. Stairs stand before shops, so only other stairs are in their way.</summary>
    bool IsFree(ChipModel model, int column, int row, Tenant? moved)
    {
        for (int y = row; y < Math.Min(row + model.size_tate_, FLOOR_MAX); y++)
            for (int x = column; x < Math.Min(column + model.size_yoko_, HOUSENUMBER_MAX); x++)
            {
                var cell = tenant[y][x];
                if (!cell.flg_exist) continue;
                if (model.IsStep ? cell.chip_step != null : cell.chip_tenant != null && cell.Head != moved) return false;
            }
        return true;
    }

    /// <summary>Stairs or escalators that begin on a floor.</summary>
    int CountSteps(int type, int row)
    {
        int count = 0;
        foreach (var cell in tenant[row])
            if (cell.chip_step?.type_ == type && cell.IsStepHead) count++;
        return count;
    }

    /// <summary>The store grows from the ground line, up and down, and sideways from whatever is built.</summary>
    bool IsSupported(ChipModel model, int column, int row, int direct)
    {
        if (row is OFF_GFLOOR or FirstBasement) return true;
        int right = column + model.size_yoko_ - 1, above = row + model.size_tate_;
        if (model.IsStep && IsBuilt(direct == 1 ? column : right, above)) return true;
        for (int x = column; x <= right; x++)
        {
            if (row > OFF_GFLOOR && (IsBuilt(x, row) || IsBuilt(x, row - 1))) return true;
            if (row < FirstBasement && !model.IsStep && IsBuilt(x, above)) return true;
        }
        for (int y = row; y < above; y++)
            if (IsBuilt(column - 1, y) || IsBuilt(right + 1, y)) return true;
        return false;
    }

    /// <summary>Why no sale mark can be put on a shop: only a finished one without a mark takes it, and equipment never does.</summary>
    public string? WhyNotOnSale(int column, int row)
    {
        if (!ChSetSpace(column, row)) return OutsideText;
        bool takes = tenant[row][column] is { flg_exist: true, chip_tenant: not null, construction_cnt: < 1 }
            and { Head: { tenantData.sale_point: < 1, chip_tenant: { type_: Tenant.TYPE_TENANT, kind_: not TenantData.KIND_EQUIPMENT } } };
        return takes ? null : "そこには貼れません";
    }
}
