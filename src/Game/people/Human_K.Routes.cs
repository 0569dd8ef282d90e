namespace game_lumo;

// Following a route leg by leg, and having none.
public partial class Human_K
{
    /// <summary>Whoever has no way asks again after this many steps.</summary>
    const int SearchInterval = 100;

    /// <summary>Steps after which somebody who is cut off is gone.</summary>
    const int GiveUpTime = 30;

    /// <summary>Turns the next leg of the route into commands, which run before this one. It stays until the route is used up.</summary>
    public bool Move_driveRoute(int address_x, int address_y, int eva_speed)
    {
        int last = route_data.Size() - 1;
        if (last < 0)
        {
            EndRoute(eva_speed);
            return true;
        }
        int[] point = route_data.ElementAt(last);
        int[]? next = last > 0 ? route_data.ElementAt(last - 1) : null;
        AddCommandMove2(0, point[0], point[1], eva_speed);
        if (next != null && next[1] != point[1])
        {
            if (ContinuesRide(point, next))
            {
                Ride(last, eva_speed);
                return false;
            }
            if (point[1] < next[1])
            {
                AddCommandStepUp2(1, point[0], point[1], eva_speed);
                AddCommandStepUpMain2(2, point[0], point[1], eva_speed);
            }
            else
            {
                AddCommandStepDown2(1, point[0], point[1], eva_speed);
                AddCommandStepDownMain2(2, point[0], point[1], eva_speed);
            }
        }
        route_data.RemoveElementAt(last);
        return false;
    }

    void EndRoute(int eva_speed)
    {
        if (IsClerk)
        {
            Tenant cell = Cell(address);
            AddCommandMoveTenantCenter(cell.body_x[Tenant.ID_TENANT], cell.body_y[Tenant.ID_TENANT], eva_speed);
        }
        else if (!Has(FLG_RETURNROUTE) || Has(FLG_HASHIGO))
        {
            AddCommandMove(goal_address[0], goal_address[1], eva_speed);
            AddCommandTenantLinePri(goal_address[0], goal_address[1], eva_speed);
        }
        // On the way home the commands for the exit follow.
    }

    /// <summary>Are both points stops of the same elevator?</summary>
    static bool ContinuesRide(int[] from, int[] to) => (from[2] & to[2] & MovePoint.FLG_ELEVATOR) != 0 && from[0] == to[0];

    /// <summary>In at the last point of the route, past all stops of this elevator, out at the last of them, which stays in the route.</summary>
    void Ride(int first, int eva_speed)
    {
        int[] stop = route_data.ElementAt(first);
        AddCommandElevatorIn2(1, stop[0], stop[1], eva_speed);
        int index = 2;
        while (route_data.Size() > 1 && ContinuesRide(stop, route_data.ElementAt(route_data.Size() - 2)))
        {
            route_data.RemoveElementAt(route_data.Size() - 1);
            stop = route_data.ElementAt(route_data.Size() - 1);
            AddCommandElevatorUse2(index++, stop[0], stop[1], eva_speed);
        }
        AddCommandElevatorOut2(index, stop[0], stop[1], eva_speed);
    }

    /// <summary>Cut off from everything: stands a moment, then is gone.</summary>
    public bool Move_imPossible(int address_x, int address_y, int eva_speed)
    {
        if (++imPossible_cnt < GiveUpTime) return false;
        imPossible_cnt = 0;
        HumanManager.GetInstance().TakeAway(this);
        return false;
    }

    /// <summary>No way out: asks again from time to time. The player hears of it once a game.</summary>
    public bool Move_imPossibleGround(int address_x, int address_y, int eva_speed)
    {
        if (!Cell(address_x, address_y).flg_exist) return CutOff(address_x, address_y, eva_speed);
        if (frame % SearchInterval != 0) return false;
        ClearScript();
        if (HumanManager.GetInstance().SetMoveRoute(this, HumanManager.ROUTE_MODE_RETURN))
        {
            flg_move &= ~FLG_MOVE_IMPOSSIBLE;
            flg_fukidashi = 0;
            return false;
        }
        AddCommandMoveImpossibleGround(address_x, address_y, eva_speed);
        Regist_fukidashi2(BalloonStuck);
        if (AppData.FirstTime(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_NONROUTE_GROUND)) StoreNews.FirstLost();
        return false;
    }

    public bool Proc_jamp(int address_x, int address_y, int eva_speed)
    {
        jamp_obj.Update();
        return Act(ANIME_JAMP, ANIME_JAMP_NUM * jamp_obj.GetAllTime());
    }
}
