namespace game_lumo;

// The cheapest way between two places. There are few places, so the next one is found by looking at all of them.
public partial class TempNode
{
    /// <summary>Column, floor row and connections of each place, from the goal back to the start; null when there is no way.</summary>
    public Vector<int[]>? GetRouteData(MovePoint start, MovePoint goal)
    {
        AppData.NUM_MOVESEARCH++;
        long begun = Config.DEBUG ? JSystem.CurrentTimeMillis() : 0;
        ClearNodeData();
        start.cost = 0;
        AppData.ROOPCNT_MOVESEARCH = Main(goal);
        if (Config.DEBUG) AppData.TIME_MOVESEARCH = JSystem.CurrentTimeMillis() - begun;
        return goal.cost == MovePoint.UNREACHED ? null : WayBack(start, goal);
    }

    void ClearNodeData()
    {
        foreach (var point in node) point.ClearMoveRouteData();
    }

    /// <summary>Searches up to the goal, or as far as ways lead, and answers how many places that took.</summary>
    int Main(MovePoint goal)
    {
        int places = 0;
        while (!goal.done && Settle() != null) places++;
        return places;
    }

    /// <summary>The nearest place that is left: the way to it is certain, and its neighbours learn what the way over it costs.</summary>
    MovePoint? Settle()
    {
        if (GetMinNode() is not { } place) return null;
        place.done = true;
        for (int i = 0; i < place.edges_to.Size(); i++)
        {
            var next = place.edges_to.ElementAt(i);
            int cost = place.cost + place.edges_cost.ElementAt(i);
            if (cost < next.cost) (next.cost, next.from) = (cost, place);
        }
        return place;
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
