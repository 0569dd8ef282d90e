namespace game_lumo;

public partial class TempNode
{
    /// <summary>The way to the nearest place on the ground floor, from its end to its beginning. Nobody in the store asks for it.</summary>
    public Vector<int[]>? GetRouteDataReturn(MovePoint start)
    {
        ClearNodeData();
        start.cost = 0;
        if (MainReturn() is { } exit) return WayBack(start, exit);
        Log.Info("■TempNode getRouteDataReturn() point_1F == null");
        return null;
    }

    /// <summary>Searches up to the first place on the ground floor.</summary>
    MovePoint? MainReturn()
    {
        while (Settle() is { } place)
            if (place.address[1] == Map.OFF_GFLOOR) return place;
        return null;
    }
}
