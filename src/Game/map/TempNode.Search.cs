namespace game_lumo;

// The cheapest way between two places. There are few places, so the next one is found by looking at all of them.
public partial class TempNode
{
    /// <summary>Column, floor row and connections of each place, from the goal back to the start; null when there is no way.</summary>
    public Vector<int[]>? GetRouteData(MovePoint start, MovePoint goal)
    {
        AppData.NUM_MOVESEARCH++;
        long begun = Config.DEBUG ? JSystem.CurrentTimeMillis() : 0;
        var found = Search(start, goal);
        if (Config.DEBUG) (AppData.ROOPCNT_MOVESEARCH, AppData.TIME_MOVESEARCH) = (node.Count(point => point.done), JSystem.CurrentTimeMillis() - begun);
        return found == null ? null : WayBack(start, goal);
    }

    /// <summary>The same to the nearest place on the ground floor.</summary>
    public Vector<int[]>? GetRouteDataReturn(MovePoint start)
    {
        if (Search(start, null) is { } exit) return WayBack(start, exit);
        Log.Info("■TempNode getRouteDataReturn() point_1F == null");
        return null;
    }

    /// <summary>Answers the goal, or without one the first place of the ground floor that is reached.</summary>
    MovePoint? Search(MovePoint start, MovePoint? goal)
    {
        foreach (var point in node) point.ClearMoveRouteData();
        start.cost = 0;
        while (GetMinNode() is { } place)
        {
            place.done = true;
            if (goal == null ? place.address[1] == Map.OFF_GFLOOR : place == goal) return place;
            for (int i = 0; i < place.edges_to.Size(); i++)
            {
                var next = place.edges_to.ElementAt(i);
                int cost = place.cost + place.edges_cost.ElementAt(i);
                if (cost < next.cost) (next.cost, next.from) = (cost, place);
            }
        }
        return null;
    }

    MovePoint? GetMinNode()
    {
        MovePoint? nearest = null;
        int least = MovePoint.UNREACHED;
        foreach (var point in node)
            if (!point.done && point.cost < least) (nearest, least) = (point, point.cost);
        return nearest;
    }

    static Vector<int[]> WayBack(MovePoint start, MovePoint goal)
    {
        var way = new Vector<int[]>();
        for (var point = goal; ; point = point.from!)
        {
            way.Add([point.address[0], point.address[1], point.flg_connect]);
            if (point == start) return way;
        }
    }
}
