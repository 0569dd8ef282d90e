namespace game_lumo;

// Clerks go from shop to shop of their floors. Now and then one puts on a little show, which gives hearts to the customers
// around or brings the shop closer to its next service.
public partial class Human_K
{
    const int ClerkActTime = CLERKACT_FRAME * CLERKACT_NUM * 2, ClerkHeartTime = CLERKACT_FRAME * CLERKACT_NUM * 114 / 100;

    /// <summary>Hearts that the least and the most kind clerk gives to a customer.</summary>
    const int ClerkHeartsMin = 1, ClerkHeartsMax = 5;

    /// <summary>From how many balloon words a clerk draws one; those without a word of their own are welcomes.</summary>
    const int ClerkWords = 8;

    /// <summary>What the next show brings: 1 hearts, 0 points for the shop's service.</summary>
    public void SetClerkActBonus()
    {
        int r = GameUtil.Random(100);
        clerk_afterActBonus = 0;
        while (CLERK_ACT_RAND[clerk_afterActBonus] <= r) clerk_afterActBonus++;
    }

    bool DrawsClerkAct() => IsClerk && GameUtil.Random(CLERKACT_RATE) == 0;

    /// <summary>Puts a show before the running step, at random.</summary>
    bool StartsClerkAct(int address_x, int address_y, int eva_speed)
    {
        if (!DrawsClerkAct()) return false;
        AddCommandClerkAction2(0, address_x, address_y, eva_speed);
        return true;
    }

    /// <summary>Stands and waits for a shop to go to.</summary>
    public bool Proc_searchRoute(int address_x, int address_y, int eva_speed)
    {
        flg_anime &= ~ANIME_WALK;
        bool acts = DrawsClerkAct();
        if (frame % SearchInterval == SearchInterval - 1) return HumanManager.GetInstance().SetMoveRoute(this, HumanManager.ROUTE_MODE_HASHIGO);
        if (acts) AddCommandClerkAction2(0, address_x, address_y, eva_speed);
        return false;
    }

    public bool Proc_moveTenantCenter(int address_x, int address_y, int eva_speed)
    {
        if (StartsClerkAct(address_x, address_y, eva_speed)) return false;
        int width = Cell(address_x, address_y).size_yoko[Tenant.ID_TENANT];
        float middle = Corner(address_x, address_y).x + Camera.DEPART_GLOBAL_BLOCK_W * width / 2;
        if (!Approach(middle, Depth(HumanManager.eva_moveLine[LineClerk]), Speed(GET_TYPE_SPD_TENANT_IN))) return false;
        if (!HumanManager.GetInstance().SetMoveRoute(this, HumanManager.ROUTE_MODE_HASHIGO)) AddCommandSearchRoute(address_x, address_y, eva_speed);
        return true;
    }

    public bool Proc_clerkAction(int address_x, int address_y, int eva_speed)
    {
        if (clerk_afterActBonus == 1 && cnt_anime >= ClerkHeartTime) GiveHearts();
        if (!Act(ANIME_CLERKACT, ClerkActTime)) return false;
        Proc_clerkActEnd();
        return true;
    }

    /// <summary>To each customer in the clerk's cell who isn't showing any.</summary>
    void GiveHearts()
    {
        heart_getNum = GameUtil.RateConvert(apdat_.clerk[clerk_id].tender_, 0, 100, ClerkHeartsMin, ClerkHeartsMax, true);
        Human_K[] people = HumanManager.GetInstance().human_k;
        for (int i = HumanManager.OFF_CUSTOMER; i < people.Length; i++)
        {
            Human_K customer = people[i];
            if (customer.flg_exist == 0 || customer.flg_getHeartPoint) continue;
            if (customer.address[0] != address[0] || customer.address[1] != address[1]) continue;
            customer.Regist_getHeartPoint(heart_getNum);
            p_data.AddHeart(heart_getNum);
            if (flg_fukidashi != 0) continue;
            int word = BalloonWelcome + GameUtil.Random(ClerkWords);
            Regist_fukidashi2(word > BalloonThanks ? BalloonWelcome : word);
        }
    }

    public void Proc_clerkActEnd()
    {
        Tenant shop = Cell(address).Head;
        if (clerk_afterActBonus == 0 && shop.chip_tenant != null) shop.tenantData?.UpPoint_slotRelease(apdat_.clerk[clerk_id]);
    }
}
