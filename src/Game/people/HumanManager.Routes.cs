namespace game_lumo;

// The way there. The ends of stairs and the stops of elevators are already joined; the person and the goal join them
// only while a search runs, along the floors on which they stand.
public partial class HumanManager
{
    readonly MovePoint start_ = new(0, 0), goal_ = new(0, 0);
    readonly Vector<MovePoint> startPoints_ = new(), goalPoints_ = new();

    /// <summary>Chooses where the person goes, and queues the way there.</summary>
    /// <returns>False: there is no goal, or no way to any. Then nothing is queued.</returns>
    public bool SetMoveRoute(Human_K human_k, int route_mode)
    {
        bool clerk = human_k.c_data!.regular_info == Customer.CUSTOMER_ID_CLERK;
        int number;
        if (route_mode == ROUTE_MODE_HASHIGO && !clerk && !Ch_goHashigo(human_k)) route_mode = ROUTE_MODE_RETURN;
        if ((number = GetGoingTenantNew(route_mode, human_k)) == 0)
        {
            if (clerk || route_mode != ROUTE_MODE_HASHIGO) return false;
            route_mode = ROUTE_MODE_RETURN;
            if ((number = GetGoingTenantNew(route_mode, human_k)) == 0) return false;
        }
        if (GetMoveRouteDataGo(human_k.address[0], human_k.address[1], goingTenants_, number, human_k) is not { } route)
        {
            human_k.route_data.RemoveAllElements();
            return false;
        }
        human_k.route_data = route;
        Queue(human_k, route_mode);
        return true;
    }

    static void Queue(Human_K person, int route_mode)
    {
        int[] goal = person.route_data.ElementAt(0);
        (int x, int y) = (person.address[0], person.address[1]);
        if (route_mode == ROUTE_MODE_GO) person.AddCommandEntranceOut(x, y, Human_K.CommandSpeed);
        person.AddCommandDriveRoute(x, y, Human_K.CommandSpeed);
        (person.goal_address[0], person.goal_address[1]) = (goal[0], goal[1]);
        if (route_mode == ROUTE_MODE_RETURN)
        {
            person.AddCommandEntranceInPri(goal[0], goal[1], Human_K.CommandSpeed);
            SetReturnRouteFlg(person);
        }
        else if (route_mode != ROUTE_MODE_GO) SetHashigoRouteFlg(person);
        person.goal_tenantId = Building.tenant[goal[1]][goal[0]].chip_tenantId;
        if (goal[1] != y) person.flg_tuseHNum = 0;
        person.flg_tuseHNum |= 1 << goal[0];
    }

    public static void SetReturnRouteFlg(Human_K human_k) => human_k.flg_move = human_k.flg_move & ~Human_K.FLG_HASHIGO | Human_K.FLG_RETURNROUTE;
    public static void SetHashigoRouteFlg(Human_K human_k) => human_k.flg_move |= Human_K.FLG_HASHIGO | (hashigo_route == 1 ? Human_K.FLG_RETURNROUTE : 0);

    /// <summary>The way to the first goal that can be reached, from its end to its beginning.</summary>
    public Vector<int[]>? GetMoveRouteDataGo(int startPoint_address_x, int startPoint_address_y, Tenant[] going_tenant, int tenantNum, Human_K human_k)
    {
        (int x, int y) = (startPoint_address_x, startPoint_address_y);
        GetMovePoint(x, y, startPoints_);
        Place(start_, x, y, startPoints_);
        try
        {
            for (int i = 0; i < tenantNum; i++)
            {
                Tenant goal = going_tenant[i];
                // Somebody on a floor without stairs gets nowhere else, so takes what is there.
                bool walks = ChConnectRoad(x, y, goal.house_number, goal.floor) || startPoints_.IsEmpty() && goal.floor == y;
                if ((walks ? Walk(x, y, goal) : startPoints_.IsEmpty() ? null : Search(goal)) is not { } route) continue;
                human_k.hashigo_useCommonFlor = goal.floor == human_k.address[1] ? human_k.hashigo_useCommonFlor + 1 : 0;
                return route;
            }
            return null;
        }
        finally
        {
            Remove(start_, startPoints_);
        }
    }

    static Vector<int[]> Walk(int x, int y, Tenant goal)
    {
        Vector<int[]> route = new(2);
        route.Add([goal.house_number, goal.floor, MovePoint.FLG_NOTEXIST]);
        route.Add([x, y, MovePoint.FLG_NOTEXIST]);
        return route;
    }

    Vector<int[]>? Search(Tenant goal)
    {
        GetMovePoint(goal.house_number, goal.floor, goalPoints_);
        if (goalPoints_.IsEmpty()) return null;
        TempNode ways = TempNode.GetInstance();
        Place(goal_, goal.house_number, goal.floor, goalPoints_);
        ways.node.Add(start_);
        ways.node.Add(goal_);
        try
        {
            return ways.GetRouteData(start_, goal_);
        }
        finally
        {
            ways.node.SetSize(ways.node.Size() - 2);
            Remove(goal_, goalPoints_);
        }
    }

    /// <summary>Joins a place with others on its floor.</summary>
    static void Place(MovePoint place, int x, int y, Vector<MovePoint> others)
    {
        (place.address[0], place.address[1]) = (x, y);
        foreach (MovePoint other in others) place.Link(other, Map.GetDisAddress(x, other.address[0]));
    }

    static void Remove(MovePoint place, Vector<MovePoint> others)
    {
        foreach (MovePoint other in others) other.RemoveEdge(place);
        place.ClearEdges();
    }

    /// <summary>Collects, from left to right, where one can change the floor without leaving this one.</summary>
    static void GetMovePoint(int address_x, int address_y, Vector<MovePoint> found)
    {
        found.Clear();
        Tenant[] row = Building.tenant[address_y];
        int left, right;
        if (address_y == Map.OFF_GFLOOR)
        {
            // One can walk past the building on the ground.
            (left, right) = (Map.OpenArea.Left, Map.OpenArea.Right);
        }
        else
        {
            left = right = Math.Clamp(address_x, 0, row.Length - 1);
            if (!row[left].flg_exist) return;
            while (left > 0 && row[left - 1].flg_exist) left--;
            while (right < row.Length - 1 && row[right + 1].flg_exist) right++;
        }
        for (int x = left; x <= right; x++)
            if (row[x].move_point.flg_connect != MovePoint.FLG_NOTEXIST) found.Add(row[x].move_point);
    }

    /// <summary>Can one walk from one cell to the other without stairs?</summary>
    static bool ChConnectRoad(int address_x1, int address_y1, int address_x2, int address_y2)
    {
        if (address_y1 != address_y2) return false;
        if (address_y1 == Map.OFF_GFLOOR) return true;
        Tenant[] row = Building.tenant[address_y1];
        int step = Math.Sign(address_x2 - address_x1);
        for (int x = address_x1; x != address_x2; x += step)
            if (!row[x + step].flg_exist) return false;
        return true;
    }
}
