namespace game_lumo;

// In through a door, and out.
public partial class Human_K
{
    /// <summary>Depth at which whoever came in goes on.</summary>
    const float EntranceFront = 84;

    /// <summary>The row of the entrances, which is the first floor.</summary>
    const int EntranceRow = Map.OFF_GFLOOR;

    /// <summary>Stands the person behind the door of a random entrance, at one side of it.</summary>
    public void InitPosData()
    {
        Vector<Tenant> cells = HumanManager.GetInstance().GetEntrancesTenant();
        if (cells.IsEmpty()) return;
        Tenant cell = cells.ElementAt(GameUtil.Random(cells.Size()));
        mpoint_index = 0;
        entrance_direct = GameUtil.Random(2);
        pos.Set(Corner(cell.house_number, cell.floor));
        pos.x += Camera.DEPART_GLOBAL_BLOCK_W * (entrance_direct == 0 ? 0.1f : 0.9f);
        pos.z = Camera.MAP_GLOBAL_Z_ELEVATOR;
        floor_number = EntranceRow;
        FindAddress();
    }

    /// <summary>Behind the wall to the middle of the door, then forward into the store.</summary>
    public bool Move_entranceOut(int address_x, int address_y, int eva_speed)
    {
        FindAddress();
        if (Cell(address).chip_tenant == null) return Replan(HumanManager.ROUTE_MODE_RETURN, address_x, address_y, eva_speed);
        if (pos.z > Camera.MAP_GLOBAL_Z_DIS) flg_move |= FLG_ELEVATOR_HIDE_BACK;
        if (mpoint_index != 0) return Approach(pos.x, EntranceFront, Speed(GET_TYPE_SPD_V_ELSE));
        if (Approach(MiddleX(address[0]), pos.z, Speed(GET_TYPE_SPD_V_ELSE))) mpoint_index = 1;
        return false;
    }

    /// <summary>Opens the door on the way out.</summary>
    public bool Move_entranceInPri(int address_x, int address_y, int eva_speed)
    {
        Tenant cell = Cell(address_x, address_y);
        if (cell.chip_tenant == null || cell.entrance == null) return Replan(HumanManager.ROUTE_MODE_RETURN, address_x, address_y, eva_speed);
        cell.entrance.OpenCommand();
        mpoint_index = 0;
        AddCommandEntranceIn(address[0], address[1], eva_speed);
        return true;
    }

    /// <summary>Through the door, behind the wall to one side, and away.</summary>
    public bool Move_entranceIn(int address_x, int address_y, int eva_speed)
    {
        if (Cell(address_x, address_y).chip_tenant == null) return Replan(HumanManager.ROUTE_MODE_RETURN, address_x, address_y, eva_speed);
        FindAddress();
        bool away = mpoint_index != 0;
        float x = away ? Corner(address_x + entrance_direct, address_y).x : MiddleX(address_x);
        bool reached = Approach(x, Camera.MAP_GLOBAL_Z_ELEVATOR, Speed(GET_TYPE_SPD_V_ELSE));
        if (pos.z > Camera.MAP_GLOBAL_Z_DIS) flg_move |= FLG_ELEVATOR_HIDE_BACK;
        if (!reached) return false;
        if (!away)
        {
            mpoint_index = 1;
            entrance_direct = GameUtil.Random(2);
            return false;
        }
        int kind = c_data!.regular_info;
        HumanManager.SUM_HASHIGO[kind] += 10 * hashigo_cnt;
        HumanManager.NUM_HASHIGO_CUSTOMER[kind]++;
        HumanManager.GetInstance().TakeAway(this);
        return true;
    }
}
