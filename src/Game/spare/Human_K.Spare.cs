namespace game_lumo;

// Builders of commands that nobody queues, and what was once asked of a person.
public partial class Human_K
{
    /// <summary>Happiness counts in ten-thousandths of the points that customers' levels are given in.</summary>
    const int HappyUnit = 10000;

    const int HappyHeartsMax = 5;

    /// <summary>Passed over by the queue.</summary>
    public void AddCommandMoveRoute(int address_x, int address_y, int rapid, int offset) => AddCommand([SCR_MOVE_ROUTE, address_x, address_y, rapid, offset]);
    public void AddCommandMoveRoute(int[] pos, int rapid, int offset) => AddCommandMoveRoute(pos[0], pos[1], rapid, offset);
    public void AddCommandFukidashi(int address_x, int address_y, int eva_speed) => AddCommand([SCR_FUKIDASHI2, address_x, address_y, eva_speed]);

    // These have no steps of their own: a person who gets one stands still for good, until somebody clears the queue.
    public void AddCommandTenantUseOld(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_USE_OLD, address_x, address_y, eva_speed]);
    public void AddCommandTenantUseOld2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_USE_OLD, address_x, address_y, eva_speed);
    public void AddCommandGetHappy(int address_x, int address_y, int eva_speed) => AddCommand([SCR_GET_HAPPY, address_x, address_y, eva_speed]);
    public void AddCommandGetHeart(int address_x, int address_y, int eva_speed) => AddCommand([SCR_GET_HEART, address_x, address_y, eva_speed]);
    public void AddCommandUseRegi(int address_x, int address_y, int eva_speed) => AddCommand([SCR_USEREGI, address_x, address_y, eva_speed]);

    /// <summary>Pays out happiness in equal shares; whoever reaches a new level with it gives hearts at the end.</summary>
    public bool Update_getHappyPoint()
    {
        if (!flg_getHappyPoint) return false;
        if (cnt_getHappyPoint < 0)
        {
            cnt_getHappyPoint++;
            return false;
        }
        int sharesLeft = GET_HAPPY_END_TIME - GET_HAPPY_TIME_P4 - cnt_getHappyPoint;
        if (sharesLeft > 0) GainHappiness(getHappyPoint / sharesLeft);
        if (++cnt_getHappyPoint < GET_HAPPY_END_TIME) return true;

        (flg_getHappyPoint, cnt_getHappyPoint) = (false, 0);
        if (heart_overLine)
        {
            p_data.AddHeart(heart_getNum);
            Regist_getHeartPoint(heart_getNum);
        }
        return true;
    }

    void GainHappiness(int share)
    {
        getHappyPoint -= share;
        Customer customer = c_data!;
        customer.param_happy += share;
        int level = customer.GetSatisfactoryPoint(customer.satisfactory_grade, customer.satisfactory_lv) * HappyUnit;
        if (customer.param_happy <= level) return;
        customer.param_happy -= level;
        customer.satisfactory_lv++;
        heart_overLine = true;
        heart_getNum = Math.Min(heart_getNum + 1, HappyHeartsMax);
    }

    public void SetFukidashiFromTenant(Tenant tenant) => SetFukidashiFromTenant(tenant, must: false, wait: 0);

    public ResourceManager GetResource() => AppData.GetInstance().resHuman_;
    public int[] GetBoundingRect() => AppData.GetInstance().GetBRectSeb(GetResource().seb[Sheets.Human.WalkLeft]!, (int)pos.x, (int)pos.y, frame);
}
