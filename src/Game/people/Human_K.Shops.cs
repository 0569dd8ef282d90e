namespace game_lumo;

// A visit: from the head of the line to a place of use, there for a while, often several times, then to the till and out.
// The shop holds the ids of whoever uses its places and its till; the steps write them in and take them out again.
public partial class Human_K
{
    /// <summary>Toilets have as many places at any width.</summary>
    const int ToiletPlaces = 3;

    /// <summary>An article and a fine one in the purchase list.</summary>
    const int Normal = 0, Fine = 1, Nothing = -1;

    /// <summary>False: the shop is gone, and the person plans its way home.</summary>
    public bool ChTenantExist(int address_x, int address_y, int eva_speed)
    {
        Tenant cell = Cell(address_x, address_y);
        if (cell.chip_tenant != null && cell.tenantData != null) return true;
        Out_inTenant();
        return Replan(HumanManager.ROUTE_MODE_RETURN, address_x, address_y, eva_speed);
    }

    /// <summary>Plans the way to the next shop, or home. True, as the running step is finished then.</summary>
    public bool ChangeGoTenant_Hashigo(int address_x, int address_y, int eva_speed)
    {
        if (HumanManager.GetInstance().SetMoveRoute(this, HumanManager.ROUTE_MODE_HASHIGO)) return true;
        ClearScript();
        Strand(address_x, address_y, eva_speed);
        return false;
    }

    /// <summary>At the head of the line: goes in as soon as there is room.</summary>
    public bool Move_tenantUseTerminal(int address_x, int address_y, int eva_speed)
    {
        if (!ChTenantExist(address_x, address_y, eva_speed)) return false;
        Tenant shop = Cell(address_x, address_y);
        TenantData data = shop.tenantData!;
        int kind = shop.chip_tenant!.proc_id_, size = shop.size_yoko[Tenant.ID_TENANT] - 1;
        bool onlyTill = kind == TenantData.TENANT_USESPACE_NONUSESPACE;
        int place = onlyTill ? -1 : FindPlace(data.userSpace, kind, size);
        if (onlyTill ? data.regiUseCustomerId != TenantData.USER_NONE : place < 0)
        {
            WaitAtHead(shop, size);
            return false;
        }

        mpoint_index = GoesThere;
        bool countsNow = kind is TenantData.TENANT_USESPACE_TOLET or TenantData.TENANT_USESPACE_REST;
        bool takesNow = onlyTill || countsNow;
        if (takesNow && data.stock < 1) return ChangeGoTenant_Hashigo(address_x, address_y, eva_speed);

        if (onlyTill) data.regiUseCustomerId = id;
        else data.userSpace[place] = id;
        var (command, goal) = UseOf(kind);
        SetGoalPos(goal, address_x, address_y);
        Pripare_inTenant(kind, shop);
        if (takesNow) TakeFromStock(data, Normal);
        if (countsNow) CountVisit(shop);
        AddCommand([command, address_x, address_y, eva_speed]);
        Proc_goProcession(shop);
        return true;
    }

    /// <summary>The command of a visit, and where in the shop it begins.</summary>
    static (int Command, int Goal) UseOf(int kind) => kind switch
    {
        TenantData.TENANT_USESPACE_NONUSESPACE => (SCR_TENANT_USE_REGI, TenantData.GOALPOS_TENANTUSE_REGI),
        TenantData.TENANT_USESPACE_DINNER => (SCR_TENANT_USE_DINNER, TenantData.GOALPOS_TENANTUSE_DINNER),
        TenantData.TENANT_USESPACE_TOLET => (SCR_TENANT_USE_TOLET, TenantData.GOALPOS_TENANTUSE_TOLET),
        TenantData.TENANT_USESPACE_REST => (SCR_TENANT_USE_REST, TenantData.GOALPOS_TENANTUSE_REST),
        TenantData.TENANT_USESPACE_PLAY => (SCR_TENANT_USE_PLAY, TenantData.GOALPOS_TENANTUSE_BUYITEM),
        TenantData.TENANT_USESPACE_REFRESH => (SCR_TENANT_USE_REFRESH, TenantData.GOALPOS_TENANTUSE_BUYITEM),
        TenantData.TENANT_USESPACE_ADMIRE => (SCR_TENANT_USE_ADMIRE, TenantData.GOALPOS_TENANTUSE_DINNER),
        _ => (SCR_TENANT_USE_BUYITEM, TenantData.GOALPOS_TENANTUSE_BUYITEM),
    };

    void WaitAtHead(Tenant shop, int size)
    {
        g_pos.x = Corner(shop.house_number, shop.floor).x + Percent(Tenant.eva_endLine_x[size], size + 1);
        g_pos.z = Depth(Tenant.eva_startLine_z[size]);
        if (!WalkInShop()) return;
        flg_anime &= ~ANIME_WALK;
        SetDirection(right: true);
    }

    /// <summary>A free place for this kind of use, or −1. Seats are drawn, the other places fill up from the first.</summary>
    static int FindPlace(int[] places, int kind, int size)
    {
        int count = kind switch
        {
            TenantData.TENANT_USESPACE_TOLET => ToiletPlaces,
            TenantData.TENANT_USESPACE_REST => 1,
            > TenantData.TENANT_USESPACE_NONUSESPACE and <= TenantData.TENANT_USESPACE_ADMIRE => TenantData.NUM_USEPOINT[size],
            _ => TenantData.MAX_USERSPACE,
        };
        int free = 0;
        for (int i = 0; i < count; i++)
            if (places[i] == TenantData.USER_NONE) free++;
        if (free == 0) return -1;

        int skip = kind is TenantData.TENANT_USESPACE_DINNER or TenantData.TENANT_USESPACE_ADMIRE ? GameUtil.Random(free) : 0;
        int place = 0;
        while (places[place] != TenantData.USER_NONE || skip-- > 0) place++;
        return place;
    }

    /// <summary>Moves the line up by one.</summary>
    public void Proc_goProcession(Tenant tenant) => Tenant.Leave(tenant.procession, 0);

    /// <summary>Frees the person's place of use.</summary>
    public void Proc_goUseSpace(Tenant tenant)
    {
        int[] places = tenant.tenantData!.userSpace;
        places[Math.Max(0, Array.IndexOf(places, id))] = TenantData.USER_NONE;
    }

    public bool Move_tenantUse_buyItem(int address_x, int address_y, int eva_speed) => UseAndBuy(SCR_TENANT_USE_BUYITEM, ANIME_GETITEM, address_x, address_y, eva_speed);
    public bool Move_tenantUse_dinner(int address_x, int address_y, int eva_speed) => UseAndBuy(SCR_TENANT_USE_DINNER, ANIME_TEATIME, address_x, address_y, eva_speed);
    public bool Move_tenantUse_play(int address_x, int address_y, int eva_speed) => UseAndBuy(SCR_TENANT_USE_PLAY, ANIME_USEREGI, address_x, address_y, eva_speed);
    public bool Move_tenantUse_refresh(int address_x, int address_y, int eva_speed) => UseAndBuy(SCR_TENANT_USE_REFRESH, ANIME_REFRESH, address_x, address_y, eva_speed);
    public bool Move_tenantUse_admire(int address_x, int address_y, int eva_speed) => UseAndBuy(SCR_TENANT_USE_ADMIRE, ANIME_ADMIRE, address_x, address_y, eva_speed);
    public bool Move_tenantUse_tolet(int address_x, int address_y, int eva_speed) => UseAndGo(ANIME_TOLET, TenantData.MAXTIME_TEATIME, address_x, address_y, eva_speed);
    public bool Move_tenantUse_rest(int address_x, int address_y, int eva_speed) => UseAndGo(ANIME_REST, TenantData.MAXTIME_REST, address_x, address_y, eva_speed);

    /// <summary>Phases of a visit, kept in <see cref="mpoint_index"/>; not all kinds of use have all of them.</summary>
    const int GoesThere = 0, Uses = 1, GoesToTill = 2;

    /// <summary>In a shop nobody is seen with bags, but some have a basket.</summary>
    const int InShop = FLG_NODISP_BAG | FLG_SHOPPING_CAGO;

    /// <summary>Is the shop still there? If not, the person stops what it was doing in it.</summary>
    bool StaysInShop(int act, int address_x, int address_y, int eva_speed)
    {
        if (ChTenantExist(address_x, address_y, eva_speed)) return true;
        flg_anime &= ~act;
        flg_move &= ~InShop;
        return false;
    }

    /// <summary>Chooses articles at a shelf, now and then at several, or sits down once; then goes to the till.</summary>
    bool UseAndBuy(int command, int act, int address_x, int address_y, int eva_speed)
    {
        if (!StaysInShop(act, address_x, address_y, eva_speed)) return false;
        Tenant shop = Cell(address_x, address_y);
        flg_move |= command == SCR_TENANT_USE_BUYITEM ? InShop : FLG_NODISP_BAG;
        switch (mpoint_index)
        {
            case GoesThere when WalkInShop():
                TakeItems(command, shop);
                if (inTenant_buyIndex == 0) return LeaveWithNothing(shop, address_x, address_y, eva_speed);
                mpoint_index = Uses;
                return false;
            case Uses:
                bool sits = command is SCR_TENANT_USE_DINNER or SCR_TENANT_USE_ADMIRE;
                if (Act(act, sits ? TenantData.MAXTIME_TEATIME : TenantData.MAXTIME_GETITEM)) EndUse(shop, sits, address_x, address_y);
                return false;
            case GoesToTill when WalkInShop() && shop.tenantData!.regiUseCustomerId == TenantData.USER_NONE:
                flg_move &= ~FLG_SHOPPING_CAGO;
                mpoint_index = GoesThere;
                shop.tenantData.regiUseCustomerId = id;
                SetGoalPos(TenantData.GOALPOS_TENANTUSE_REGI, address_x, address_y);
                AddCommandTenantUseRegi(address_x, address_y, eva_speed);
                return true;
            default:
                return false;
        }
    }

    bool LeaveWithNothing(Tenant shop, int address_x, int address_y, int eva_speed)
    {
        Proc_goUseSpace(shop);
        flg_move &= ~InShop;
        return ChangeGoTenant_Hashigo(address_x, address_y, eva_speed);
    }

    /// <summary>Looks around once more, or gives the place to the next and turns to the till.</summary>
    void EndUse(Tenant shop, bool sits, int address_x, int address_y)
    {
        if (sits) SetDirection(right: false);
        SetFukidashiFromTenant(shop, false, 0);
        inTenant_buyNum--;
        if (!sits && inTenant_buyNum > 0 && inTenant_buyIndex < INTENANT_BUYITEM_MAX && shop.tenantData!.stock != 0)
        {
            mpoint_index = GoesThere;
            SetGoalPos(TenantData.GOALPOS_TENANTUSE_BUYITEM, address_x, address_y);
            return;
        }
        mpoint_index = GoesToTill;
        SetGoalPos(TenantData.GOALPOS_TENANTUSE_PRIREGI, address_x, address_y);
        Proc_goUseSpace(shop);
    }

    /// <summary>Stays a while and leaves without paying.</summary>
    bool UseAndGo(int act, int time, int address_x, int address_y, int eva_speed)
    {
        if (!StaysInShop(act, address_x, address_y, eva_speed)) return false;
        Tenant shop = Cell(address_x, address_y);
        flg_move |= FLG_NODISP_BAG;
        if (mpoint_index == GoesThere)
        {
            if (WalkInShop()) mpoint_index = Uses;
            return false;
        }
        if (!Act(act, time)) return false;
        mpoint_index = GoesThere;
        Proc_goUseSpace(shop);
        flg_move &= ~FLG_NODISP_BAG;
        Out_inTenant();
        SetFukidashiFromTenant(shop, false, 0);
        GetHeartFromTenant(shop);
        return ChangeGoTenant_Hashigo(address_x, address_y, eva_speed);
    }

    /// <summary>Is the person seen doing something long enough?</summary>
    bool Act(int act, int time)
    {
        flg_anime |= act;
        if (++cnt_anime < time) return false;
        cnt_anime = 0;
        flg_anime &= ~act;
        return true;
    }

    /// <summary>Walks to the till and pays.</summary>
    public bool Move_tenantUseRegi(int address_x, int address_y, int eva_speed)
    {
        if (!StaysInShop(ANIME_USEREGI, address_x, address_y, eva_speed)) return false;
        Tenant shop = Cell(address_x, address_y);
        flg_move |= FLG_NODISP_BAG;
        if (mpoint_index == GoesThere)
        {
            if (!WalkInShop()) return false;
            if (shop.chip_tenant!.id_ != goal_tenantId) return LeaveWrongShop(shop, address_x, address_y, eva_speed);
            mpoint_index = Uses;
            if (shop.chip_tenant.regiIcon_id_ != -1) ShowIcon(shop.chip_tenant.regiIcon_id_, EffectObj.EFMODE_VELOCITY, 0, 2, 6, 9, -10, 3);
            SetFukidashiFromTenant(shop, false, 0);
            return false;
        }

        if (cnt_anime == 0 && shop.tenantData!.GetIncome() > 0)
        {
            int amount = GetAmount(shop.tenantData), wait = Math.Max(Tenant.MONEY_WAIT, WordTime);    // the customer's word doesn't lie over the sum
            for (int i = 0; i < c_data!.buy_num; i++) shop.Regist_money(amount, wait + i * Tenant.MONEY_NUM_FRAME);
        }
        if (!Act(ANIME_USEREGI, TenantData.MAXTIME_GETITEM)) return false;
        mpoint_index = GoesThere;
        flg_move &= ~InShop;
        SetDirection(right: false);
        shop.tenantData!.regiUseCustomerId = TenantData.USER_NONE;
        Proc_tenantUse(address_x, address_y);
        AddCommandTenantOut(address[0], address[1], eva_speed);
        return ChangeGoTenant_Hashigo(address_x, address_y, eva_speed);
    }

    /// <summary>Another shop was built here meanwhile: nothing is bought.</summary>
    bool LeaveWrongShop(Tenant shop, int address_x, int address_y, int eva_speed)
    {
        cnt_anime = 0;
        flg_move &= ~FLG_SHOPPING_CAGO;
        SetDirection(right: false);
        shop.tenantData!.regiUseCustomerId = TenantData.USER_NONE;
        Out_inTenant();
        Regist_fukidashi2(BalloonHome, 0);
        ClearScript();
        AddCommandTenantOut(address[0], address[1], eva_speed);
        ChangeGoTenant_Hashigo(address_x, address_y, eva_speed);
        return false;
    }

    /// <summary>Plans how often the customer looks around, with an empty purchase list.</summary>
    public void Pripare_inTenant(int tenantUseSpape_id, Tenant tenant)
    {
        inTenant_buyNum = 1;
        if (UseRow(tenantUseSpape_id) is { } row)
        {
            int passes = GameUtil.RateConvert(VisitScore(tenant), 0, 100, row[2], row[3], true);
            inTenant_buyNum = GameUtil.AddRand(passes, -1, 1, row[2], row[3]);
        }
        Out_inTenant();
    }

    /// <summary>Least and most articles a pass, least and most passes.</summary>
    static int[]? UseRow(int kind) => kind switch
    {
        TenantData.TENANT_USESPACE_BUYITEM => TenantData.TUSE_PARAM[0],
        TenantData.TENANT_USESPACE_DINNER => TenantData.TUSE_PARAM[1],
        TenantData.TENANT_USESPACE_PLAY => TenantData.TUSE_PARAM[2],
        TenantData.TENANT_USESPACE_ADMIRE => TenantData.TUSE_PARAM[3],
        TenantData.TENANT_USESPACE_REFRESH => TenantData.TUSE_PARAM[4],
        _ => null,
    };

    // Places in a shop

    /// <summary>Percent of a shop's width, which is given in cells.</summary>
    static float Percent(int percent, int width) => GameUtil.RateConvert(percent, 0f, 100, 0, Camera.DEPART_GLOBAL_BLOCK_W * width, true);

    /// <summary>Sets where the person walks to.</summary>
    public void SetGoalPos(int goalPos_id, int address_x, int address_y)
    {
        Tenant shop = Cell(address_x, address_y);
        int width = shop.size_yoko[Tenant.ID_TENANT], points = TenantData.NUM_USEPOINT[width - 1];
        float cell = Camera.DEPART_GLOBAL_BLOCK_W, till = Percent(Tenant.eva_entrance[width - 1], width);
        float? x = goalPos_id switch
        {
            TenantData.GOALPOS_TENANTUSE_BUYITEM => UsePoint(GameUtil.Random(points), points, width),
            TenantData.GOALPOS_TENANTUSE_PRIREGI => till + cell / 10,
            TenantData.GOALPOS_TENANTUSE_REGI => till,
            TenantData.GOALPOS_TENANTUSE_DINNER => UsePoint(Math.Max(0, Array.IndexOf(shop.tenantData!.userSpace, id, 0, points)), points, width),
            TenantData.GOALPOS_TENANTUSE_TOLET => cell / 2,
            TenantData.GOALPOS_TENANTUSE_REST => cell * 3 / 4,
            _ => null,
        };
        if (x == null) return;
        g_pos.x = Corner(address_x, address_y).x + x.Value;
        g_pos.z = Camera.MAP_GLOBAL_Z_DIS;
    }

    /// <summary>One of the points on the back wall at which people take things or sit.</summary>
    static float UsePoint(int point, int points, int width) => GameUtil.RateConvert(point, 0f, points - 1,
        Percent(TenantData.USEPOINT_LINE_LEFT[width - 1], width), Percent(TenantData.USEPOINT_LINE_RIGHT[width - 1], width), true);

    /// <summary>One step towards <see cref="g_pos"/>. Is it reached?</summary>
    bool WalkInShop()
    {
        MoveToGoalPos(SCR_TENANT_LINE, g_pos, pos, old_pos);
        return pos.x == g_pos.x && pos.z == g_pos.z;
    }

    /// <summary>One step inside a shop; only the commands that stand for walking in a shop move anybody.</summary>
    public void MoveToGoalPos(int script_id, Vector3D goal_pos, Vector3D pos, Vector3D old_pos)
    {
        bool walks = script_id is SCR_TENANT_LINE or SCR_TENANT_USE_BUYITEM or SCR_TENANT_USE_DINNER;
        Aim(goal_pos.x, goal_pos.z, walks ? Speed(GET_TYPE_SPD_TENANT_IN) : 0, pos);
        Advance(pos, old_pos, goal_pos.x, goal_pos.z);
    }
}
