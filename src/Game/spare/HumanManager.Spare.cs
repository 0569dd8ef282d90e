namespace game_lumo;

// An older way to choose goals, by floor and in any order. Nothing calls it.
public partial class HumanManager
{
    /// <summary>1: shops are used from the passage before them, as they always are.</summary>
    public const int FLG_USE_FRONTTENANT = 1;

    /// <summary>The way to any shop of a floor, or home; null when there is none.</summary>
    public Vector<int[]>? GetMoveRouteData(int startPoint_address_x, int startPoint_address_y, int goalPoint_floor, int route_mode)
    {
        (int x, int y) = (startPoint_address_x, startPoint_address_y);
        bool returns = route_mode == ROUTE_MODE_RETURN, walks = y == Map.OFF_GFLOOR && goalPoint_floor == y && !returns;
        var goals = returns ? GetEntrancesTenant() : GetGoingTenant(goalPoint_floor);
        return FromStart(x, y, walks, "getMoveRouteData", () =>
        {
            foreach (int goal in GetRandArray(goals.Size()))
                if ((walks ? Walk(x, y, goals.ElementAt(goal)) : Search(goals.ElementAt(goal))) is { } route) return route;
            return null;
        });
    }

    /// <summary>The shortest way to the ground floor. The last two values are not used.</summary>
    public Vector<int[]>? GetMoveRouteDataReturn(int startPoint_address_x, int startPoint_address_y, int goalPoint_floor, Vector<int[]>? route_data) =>
        FromStart(startPoint_address_x, startPoint_address_y, false, "getMoveRouteDataReturn", () =>
        {
            var ways = TempNode.GetInstance();
            ways.node.Add(start_);
            try
            {
                return ways.GetRouteDataReturn(start_);
            }
            finally
            {
                ways.node.SetSize(ways.node.Size() - 1);
            }
        });

    /// <summary>Joins the start with its floor while something is searched.</summary>
    Vector<int[]>? FromStart(int x, int y, bool needsNoStairs, string asked, Func<Vector<int[]>?> search)
    {
        GetMovePoint(x, y, startPoints_);
        if (startPoints_.IsEmpty() && !needsNoStairs)
        {
            Log.Info($"■HumanManager {asked}() 移動ポイントからのSTEP系のパスが存在しません");
            return null;
        }
        Place(start_, x, y, startPoints_);
        try
        {
            return search();
        }
        finally
        {
            Remove(start_, startPoints_);
        }
    }

    /// <summary>Joins a place with the nearest ones on both sides of its floor.</summary>
    public void SetStartPath(MovePoint move_point)
    {
        int column = move_point.address[0];
        Tenant[] row = Building.tenant[move_point.address[1]];
        foreach (int step in (int[])[1, -1])
            for (int x = column + step; x >= 0 && x < row.Length && row[x].flg_exist; x += step)
            {
                if (row[x].move_point.flg_connect == MovePoint.FLG_NOTEXIST) continue;
                move_point.Link(row[x].move_point, TempNode.COST_ROUTE * Math.Abs(x - column));
                break;
            }
    }

    /// <summary>The shops of a floor, from left to right.</summary>
    public Vector<Tenant> GetGoingTenant(int floor)
    {
        Vector<Tenant> shops = new();
        foreach (Tenant cell in Building.tenant[floor])
            if (cell.flg_exist && cell.chip_tenant?.type_ == Tenant.TYPE_TENANT && cell.IsHead) shops.Add(cell);
        return shops;
    }

    /// <summary>The numbers below the size in any order.</summary>
    public int[] GetRandArray(int size)
    {
        List<int> left = [.. Enumerable.Range(0, size)];
        int[] order = new int[size];
        for (int i = 0; i < size; i++)
        {
            int next = GameUtil.Random(left.Count);
            order[i] = left[next];
            left.RemoveAt(next);
        }
        return order;
    }

    /// <summary>A floor on the way to the ground floor, or −1 for none.</summary>
    public int GetHashigoFloor(int now_floor)
    {
        int away = now_floor - Map.OFF_GFLOOR, chosen = GameUtil.Random(Math.Abs(away) + 1);
        return away == 0 || chosen == 0 ? -1 : Map.OFF_GFLOOR + Math.Sign(away) * (chosen - 1);
    }

    public MovePoint GetNode(int[] route_data) => Building.tenant[route_data[1]][route_data[0]].move_point;
}
