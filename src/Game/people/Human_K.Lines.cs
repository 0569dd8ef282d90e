namespace game_lumo;

// Into the line of a shop, and out of the shop again.
public partial class Human_K
{
    /// <summary>How many say so, of a hundred who find the line full, and of a hundred who are sent home.</summary>
    const int RateGrumble = 33;

    /// <summary>Is this still the shop that the person set out for?</summary>
    public bool Move_tenantLinePri(int address_x, int address_y, int eva_speed)
    {
        cnt_getHappyPoint = mpoint_index = 0;
        AddCommandTenantLine(goal_address[0], goal_address[1], eva_speed);
        Tenant cell = Cell(address_x, address_y);
        if (cell.chip_tenant == null) return true; // the next step finds the shop gone
        return cell.Head.chip_tenant?.id_ == goal_tenantId || Replan(HumanManager.ROUTE_MODE_HASHIGO, address_x, address_y, eva_speed);
    }

    /// <summary>Waits in line until nobody stands ahead.</summary>
    public bool Move_tenantLine(int address_x, int address_y, int eva_speed)
    {
        if (!ChTenantExist(address_x, address_y, eva_speed)) return false;
        Tenant shop = Cell(address_x, address_y);
        if (!shop.flg_business || shop.chip_tenant!.type_ != Tenant.TYPE_TENANT) return ChangeGoTenant_Hashigo(address_x, address_y, eva_speed);

        FindAddress();
        int size = shop.size_yoko[Tenant.ID_TENANT] - 1;
        int place = Array.IndexOf(shop.procession, id);
        if (place < 0 && shop.procession.Length - Free(shop.procession) < Tenant.num_procession[size]) place = TakePlace(shop.procession);
        if (place < 0) return GiveUpLine(address_x, address_y, eva_speed);

        if (StandInLine(shop, place, size)) flg_anime &= ~ANIME_WALK;
        if (place > 0) return false;
        cnt_anime = 0;
        AddCommandTenantUseTerminal(address_x, address_y, eva_speed);
        return true;
    }

    static int Free(int[] list)
    {
        int free = 0;
        foreach (int entry in list)
            if (entry == -1) free++;
        return free;
    }

    bool GiveUpLine(int address_x, int address_y, int eva_speed)
    {
        bool found = HumanManager.GetInstance().SetMoveRoute(this, HumanManager.ROUTE_MODE_HASHIGO);
        if (GameUtil.Random(100) < RateGrumble) Regist_fukidashi2(GameUtil.Random(100) > 49 ? BalloonHome : BalloonFull, 0);
        if (!Has(FLG_HASHIGO)) flg_move &= ~FLG_SHOPPING_BAG;
        if (found) return true;
        ClearScript();
        Strand(address_x, address_y, eva_speed);
        return false;
    }

    /// <summary>One step towards a place of the line, which winds to and fro in rows. Is it reached?</summary>
    bool StandInLine(Tenant shop, int place, int size)
    {
        int inRow = Tenant.num_lineYoko[size], row = place / inRow, column = place % inRow;
        float begin = Percent(Tenant.eva_startLine_x[size], size + 1), end = Percent(Tenant.eva_endLine_x[size], size + 1);
        bool right = row % 2 == 0;
        if (right) (begin, end) = (end, begin);
        SetDirection(right);
        Vector3D corner = Corner(shop.house_number, shop.floor);
        g_pos.x = corner.x + GameUtil.RateConvert(column, 0f, inRow - 1, begin, end, true);
        g_pos.z = GameUtil.RateConvert(row, 0f, Tenant.num_lineTate[size] - 1, Depth(Tenant.eva_startLine_z[size]), Depth(Tenant.eva_endLine_z[size]), true);
        return WalkInShop();
    }

    void SetDirection(bool right) => flg_anime = right ? flg_anime | ANIME_DIRECT : flg_anime & ~ANIME_DIRECT;

    /// <summary>Steps out in front of the shop, and hops if it is one that may make the customer a regular.</summary>
    public bool Move_tenantOut(int address_x, int address_y, int eva_speed)
    {
        FindAddress();
        if (!Approach(pos.x, Depth(HumanManager.tenantOut_stopDis), Speed(GET_TYPE_SPD_TENANT_OUT))) return false;
        if (Cell(address).chip_tenant is { } model && c_data!.Ch_regularRoadTenant(this, model.id_))
        {
            jamp_obj.SetInitData(0, ANIME_JAMP_DIS, ANIME_JAMP_TIME, ANIME_JAMP_WAIT);
            AddCommandJamp(address_x, address_y, eva_speed);
        }
        return true;
    }
}
