namespace game_lumo;

// A ride: wait at the doors, walk in, stand until they have shut, be carried hidden from floor to floor, get off.
// There is no car: each floor has doors with a cycle of their own, which the people waiting before and behind them start.
public partial class Human_K
{
    /// <summary>Depth at which whoever got off stands.</summary>
    const float ElevatorFront = 76.8f;

    /// <summary>The person's place in a list of ids; the first free one if it has none yet, −1 if there is none.</summary>
    int TakePlace(int[] list)
    {
        int place = Array.IndexOf(list, id);
        if (place >= 0) return place;
        place = Array.IndexOf(list, -1);
        if (place >= 0) list[place] = id;
        return place;
    }

    public bool Move_elevatorIn(int address_x, int address_y, int eva_speed)
    {
        Tenant cell = Cell(address_x, address_y);
        if (cell.chip_tenant == null)
        {
            flg_move &= ~FLG_ELEVATOR_IN;
            return Replan(HumanManager.ROUTE_MODE_RETURN, address_x, address_y, eva_speed);
        }
        if (cell.elevator != null && !Has(FLG_ELEVATOR_IN) && !Board(cell.procession, cell.elevator)) return false;

        FindAddress();
        bool inside = Approach(MiddleX(address_x), Camera.MAP_GLOBAL_Z_ELEVATOR, Speed(GET_TYPE_SPD_V_ELSE));
        if (pos.z > Camera.MAP_GLOBAL_Z_DIS) flg_move |= FLG_ELEVATOR_HIDE_BACK;
        if (!inside) return false;

        flg_anime &= ~ANIME_WALK;
        if (Has(FLG_ELEVATOR_IN) && cell.elevator != null && cell.elevator.mode != Elevator.MODE_CLOSE) return false;
        flg_move &= ~FLG_ELEVATOR_IN;
        return true;
    }

    /// <summary>Goes in if the doors are open, nobody is getting off any more, and there is room. Otherwise waits its turn.</summary>
    bool Board(int[] line, Elevator elevator)
    {
        int place = TakePlace(line);
        if (place < 0) return false;
        if (elevator.mode != Elevator.MODE_OPEN || elevator.wait_cnt > 0 || place >= elevator.num_inElevator)
        {
            flg_anime &= ~ANIME_WALK;
            return false;
        }
        Tenant.Leave(line, place);
        flg_move |= FLG_ELEVATOR_IN;
        elevator.num_inElevator--;
        elevator.door_cnt = 0;
        return true;
    }

    /// <summary>Rides to the next stop.</summary>
    public bool Move_elevatorUse(int address_x, int address_y, int eva_speed)
    {
        flg_disp = false;
        if (Cell(address_x, address_y).chip_tenant == null) return CutOff(address_x, address_y, eva_speed);

        FindAddress();
        float x = MiddleX(address_x), y = Corner(address_x, address_y).y;
        int steps = (int)Speed(GET_TYPE_SPD_ELEVATOR);
        float rise = Camera.DEPART_GLOBAL_BLOCK_H / steps;
        v.Set((x - MiddleX(address[0])) / steps, pos.y > y ? -rise : rise, 0);
        Advance(pos, old_pos, x, Camera.MAP_GLOBAL_Z_ELEVATOR);
        pos.y = Snap(old_pos.y, pos.y, y);
        return pos.x == x && pos.y == y && pos.z == Camera.MAP_GLOBAL_Z_ELEVATOR;
    }

    public bool Move_elevatorOut(int address_x, int address_y, int eva_speed)
    {
        FindAddress();
        Tenant cell = Cell(address);
        if (cell.chip_tenant == null || cell.elevator == null)
        {
            flg_move &= ~(FLG_ELEVATOR_OUT_CLO | FLG_ELEVATOR_OUT_GO);
            return Replan(HumanManager.ROUTE_MODE_RETURN, address_x, address_y, eva_speed);
        }
        if (pos.z > Camera.MAP_GLOBAL_Z_DIS)
        {
            flg_move |= FLG_ELEVATOR_HIDE_BACK;
            if (!Has(FLG_ELEVATOR_OUT_CLO)) flg_disp = false;
        }
        flg_anime &= ~ANIME_WALK;
        if (Has(FLG_ELEVATOR_OUT_GO)) return GetOff();

        int place = TakePlace(cell.elevator.pro_inElevator);
        if (place < 0) return false;
        if (Has(FLG_ELEVATOR_OUT_CLO))
        {
            if (cell.elevator.mode != Elevator.MODE_OPEN) return false;
            flg_move |= FLG_ELEVATOR_OUT_GO;
            Tenant.Leave(cell.elevator.pro_inElevator, place);
        }
        else if (cell.elevator.mode == Elevator.MODE_CLOSE)
        {
            // Seen from now on, somewhere in the car, so that those who get off together don't stand in one spot.
            flg_move |= FLG_ELEVATOR_OUT_CLO;
            float width = Camera.DEPART_GLOBAL_BLOCK_W;
            pos.x = Corner(address[0], address[1]).x + GameUtil.RateConvert(GameUtil.Random(101), 0f, 100, 0.3f * width, 0.7f * width, true);
        }
        return false;
    }

    bool GetOff()
    {
        if (wait_elevatorOut > 0)
        {
            wait_elevatorOut--;
            return false;
        }
        flg_anime |= ANIME_WALK;
        if (!Approach(pos.x, ElevatorFront, Speed(GET_TYPE_SPD_V_ELSE))) return false;
        flg_move &= ~(FLG_ELEVATOR_OUT_CLO | FLG_ELEVATOR_OUT_GO);
        return true;
    }
}
