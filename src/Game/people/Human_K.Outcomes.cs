namespace game_lumo;

// What a visit yields: articles, money, hearts and words. Most of it depends on one score, from the shop's quality and on
// whether the customer is a regular.
public partial class Human_K
{
    /// <summary>What a regular adds to the score, and the most that a shop's quality gives.</summary>
    const int ScoreRegular = 30, ScoreQuality = 70;

    /// <summary>Percent of the shops' offers of a balloon that are taken.</summary>
    const int RateBalloon = 34;

    /// <summary>Balloon words that the people use on their own: they are numbers in the list of words.</summary>
    const int BalloonHome = 2, BalloonFull = 3, BalloonWelcome = 24, BalloonThanks = 28, BalloonClosed = 33, BalloonStuck = 41;

    /// <summary>Steps after which a balloon's time starts anew.</summary>
    const int BalloonRest = 30;

    /// <summary>From this amount on a sale is news, once a game.</summary>
    const int LargeSale = 100;

    /// <summary>A fine article costs half as much again.</summary>
    const int FinePrice = 15, FullPrice = 10;

    internal int VisitScore(Tenant tenant)
    {
        int quality = GameUtil.ConvertGameEva(tenant.tenantData!.GetQuality());
        return (c_data!.IsRegular ? ScoreRegular : 0) + GameUtil.RateConvert(quality, 0, 100, 0, ScoreQuality, true);
    }

    // Articles

    void TakeItems(int command, Tenant tenant)
    {
        switch (command)
        {
            case SCR_TENANT_USE_DINNER: GetDinner_inTenant(tenant, 0, 0); break;
            case SCR_TENANT_USE_PLAY: GetPlay_inTenant(tenant, 0, 0); break;
            case SCR_TENANT_USE_REFRESH: GetRefresh_inTenant(tenant, 0, 0); break;
            case SCR_TENANT_USE_ADMIRE: GetAdmire_inTenant(tenant, 0, 0); break;
            default: GetItem_inTenant(tenant, 0, 0); break;
        }
    }

    public void GetItem_inTenant(Tenant tenant, int address_x, int address_y) =>
        TakeItems(tenant, TenantData.TENANT_USESPACE_BUYITEM, 0, 6, (flg_anime & ANIME_DIRECT) != 0 ? 6 : -6);
    public void GetDinner_inTenant(Tenant tenant, int address_x, int address_y) => TakeItems(tenant, TenantData.TENANT_USESPACE_DINNER, 0, 6, -6);
    public void GetPlay_inTenant(Tenant tenant, int address_x, int address_y) => TakeItems(tenant, TenantData.TENANT_USESPACE_PLAY, 10, 4, -6);
    public void GetRefresh_inTenant(Tenant tenant, int address_x, int address_y) => TakeItems(tenant, TenantData.TENANT_USESPACE_REFRESH, 0, 6, 0);
    public void GetAdmire_inTenant(Tenant tenant, int address_x, int address_y) => TakeItems(tenant, TenantData.TENANT_USESPACE_ADMIRE, 20, 6, 0);

    /// <summary>One pass: a few articles from the stock into the purchase list.</summary>
    /// <param name="wait">Steps before the first article's icon shows, and between two icons.</param>
    void TakeItems(Tenant tenant, int kind, int wait, int interval, int icon_dx)
    {
        if (!tenant.flg_business) return;
        int[] row = UseRow(kind)!;
        int number = GameUtil.AddRand(GameUtil.RateConvert(VisitScore(tenant), 0, 100, row[0], row[1], true), -1, 1, row[0], row[1]);
        if (p_data.flg_fever == 1) number *= 2;

        bool offersFine = ChHighQualityItem(tenant);
        ChipModel model = tenant.chip_tenant!;
        for (int i = 0; i < number; i++)
        {
            int item = offersFine && GameUtil.Random(100) < Service.RATE_GETHQITEM ? Fine : Normal;
            if (tenant.tenantData!.stock < 1) return;
            TakeFromStock(tenant.tenantData, item);
            ShowIcon(item == Fine ? 0 : model.getItemIcon_id_, EffectObj.EFMODE_V0, 230000, 10, wait + i * interval, 8, icon_dx, 0);
            if (inTenant_buyIndex == INTENANT_BUYITEM_MAX) return;
            if (i == 0 && kind == TenantData.TENANT_USESPACE_PLAY && model.regiIcon_id_ != -1)
                ShowIcon(model.getItemIcon_id_, EffectObj.EFMODE_VELOCITY, 0, 0, 1, 11, -8, 1);
        }
    }

    void TakeFromStock(TenantData data, int item)
    {
        data.stock--;
        inTenant_buyList[inTenant_buyIndex++] = item;
    }

    /// <summary>Lets an icon rise beside the person. The oldest one makes room.</summary>
    void ShowIcon(int icon, int mode, int rise, int time, int wait, int stay, int dx, int dy)
    {
        int[] screen = Camera.ConvertGlobalToScreen(pos);
        ef_tenantItem[ef_tenantItem_index].SetInitData(Pictures.Common2.Goods, icon, mode, 0, rise, time, wait, stay, screen[0] + dx, screen[1] + dy);
        ef_tenantItem_index = (ef_tenantItem_index + 1) % EF_TENANTITEM_NUM;
    }

    /// <summary>Has the shop the service of fine articles, released and switched on?</summary>
    public bool ChHighQualityItem(Tenant tenant)
    {
        TenantData data = tenant.tenantData!;
        for (int i = 0; i < data.service_id.Length; i++)
            if ((data.slot_release & 1 << i) != 0 && data.service_onOff[i] && data.service_id[i] == Service.HIGHQUALITYITEM_ID) return true;
        return false;
    }

    /// <summary>Empties the purchase list.</summary>
    public void Out_inTenant()
    {
        Array.Fill(inTenant_buyList, Nothing);
        inTenant_buyIndex = 0;
    }

    // Money

    /// <summary>What the purchase list costs.</summary>
    int GetAmount(TenantData data)
    {
        int price = data.GetIncome(), amount = 0;
        for (int i = 0; i < inTenant_buyIndex; i++) amount += inTenant_buyList[i] == Fine ? price * FinePrice / FullPrice : price;
        return amount;
    }

    void CountVisit(Tenant shop)
    {
        shop.tenantData!.CntCustomer(shop);
        c_data!.Set_regularRoadParam(this, shop.chip_tenant!.id_, shop.tenantData);
    }

    /// <summary>Books a visit that was paid.</summary>
    public void Proc_tenantUse(int address_x, int address_y)
    {
        Tenant shop = Cell(address_x, address_y);
        if (shop.tenantData is not { } data) return;
        hashigo_cnt++;
        CountVisit(shop);
        if (data.GetIncome() > 0)
        {
            int amount = GetAmount(data);
            data.Proc_income(amount);
            if (amount >= LargeSale && AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_INIT_REGI100)) StoreNews.LargePurchase(data);
            flg_move |= FLG_BUY | FLG_SHOPPING_BAG;
            c_data!.num_buyItem++;
            item_bag = GameUtil.RateConvert(c_data.num_buyItem, 1, 3, 0, 3, true);
        }
        Out_inTenant();
        GetHeartFromTenant(shop);
    }

    // Hearts

    public void GetHeartFromTenant(Tenant tenant)
    {
        ChipModel model = tenant.chip_tenant!;
        if (model.getHeart_min_ <= 0) return;
        int hearts = GameUtil.RateConvert(VisitScore(tenant), 0, 100, model.getHeart_min_, model.getHeart_max_, true);
        Regist_getHeartPoint(hearts);
        p_data.AddHeart(hearts);
    }

    /// <summary>Shows hearts over the person, after a moment.</summary>
    public void Regist_getHeartPoint(int in_disp_efPoint) => (flg_getHeartPoint, disp_heartEfPoint, cnt_getHeartPoint) = (true, in_disp_efPoint, -GET_HEART_WAIT);

    public bool Update_getHeartPoint()
    {
        if (!flg_getHeartPoint) return false;
        if (cnt_getHeartPoint == GET_HEART_WAIT) (heart_screenPos[0], heart_screenPos[1]) = ((int)screen_pos.x, (int)screen_pos.y);
        if (++cnt_getHeartPoint >= GET_HEART_END_TIME + GET_HEART_HEART_STOP + GET_HEART_AFTER) (flg_getHeartPoint, cnt_getHeartPoint) = (false, 0);
        return true;
    }

    // Balloons

    /// <summary>Offers the person one of the shop's remarks.</summary>
    /// <param name="must">It is made in any case, unless the person is saying something.</param>
    public void SetFukidashiFromTenant(Tenant tenant, bool must, int wait)
    {
        int[]? words = tenant.chip_tenant!.fukidashi_id_;
        if (words == null || words.Length == 0 || flg_fukidashi == 1) return;
        if (must || GameUtil.Random(100) < RateBalloon) Regist_fukidashi2(words[GameUtil.Random(words.Length)], wait);
    }

    public void Regist_fukidashi2(int fukidashi_id, int wait = 0)
    {
        (flg_fukidashi, id_fukidashi, isHeard_) = (1, fukidashi_id, null);
        cnt_fukidashi = GameUtil.RateConvert(GameUtil.Random(101), 0, 100, HumanManager.fukidashi_time_min, HumanManager.fukidashi_time_max, true);
        wait_fukidashi = GameUtil.RateConvert(GameUtil.Random(101), 0, 100, HumanManager.fukidashi_wait_min, HumanManager.fukidashi_wait_max, true);
    }

    /// <summary>Steps until the person has said it.</summary>
    int WordTime => flg_fukidashi == 0 || isHeard_ == false ? 0 : wait_fukidashi + cnt_fukidashi;

    /// <summary>False: the person says nothing.</summary>
    public bool Update_fukidashi()
    {
        if (flg_fukidashi == 0) return false;
        if (wait_fukidashi >= 1) wait_fukidashi--;
        else if (--cnt_fukidashi < 0) (flg_fukidashi, cnt_fukidashi) = (0, BalloonRest);
        return true;
    }
}
