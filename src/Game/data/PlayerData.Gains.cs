namespace data_lumo;

// What the player wins: rights to grow, gifts of regulars, the prize for the year's rank, and what comes with a new level.
public partial class PlayerData
{
    /// <summary>Rights to grow.</summary>
    public const int UpperFloors = 0, Basement = 1, Width = 2;

    /// <summary>Never beyond the map's grid, however many rights the tables bring.</summary>
    public void Grow(int right)
    {
        const int columnsOfSide = 4;
        switch (right)
        {
            case UpperFloors: now_FNum = Math.Min(now_FNum + 4, Map.FLOOR_MAX - Map.OFF_GFLOOR); break;
            case Basement: now_BFNum = Math.Min(now_BFNum + 3, Map.OFF_GFLOOR); break;
            case Width:
                for (int i = 0; i < columnsOfSide && now_HNNum + 2 <= Map.HOUSENUMBER_MAX; i++)
                {
                    now_HNNum += 2;
                    Map.GetInstance().SetInitDepartEntrance(now_HNNum);
                }
                break;
        }
        Camera.GetInstance().SetCameraLimitData();
        if (right == UpperFloors && AppData.FirstTime(ref flg_game, GAME_OPEN_CLERK))
        {
            flg_newMark |= NEWMARK_CHANGECLERK;
            Notice("ﾒﾆｭｰ｢店員変更｣が追加されました", 60);
            StoreNews.FirstUpperFloors();
        }
        if (right == Basement && AppData.FirstTime(ref flg_eventAct, EVENT_ACT_INIT_UNDERG)) StoreNews.FirstBasement();
    }

    /// <summary>The gift of a new regular.</summary>
    public void Receive(Customer giver)
    {
        int gift = giver.regularBonus_param_;
        switch (giver.regularBonus_id_)
        {
            case Customer.REGULAR_BONUS_ID_TENANT: DiscoverTenant(apdat_.chipModels_K_[gift]); break;
            case Customer.REGULAR_BONUS_ID_CUSTOMER: DiscovertCustomer(apdat_.customer[gift]); break;
            case Customer.REGULAR_BONUS_ID_HEART: AddHeart(gift); break;
            case Customer.REGULAR_BONUS_ID_POPULAR: Cal_departSalePoint(SALEPID_REGULARBONUS, gift); break;
            case Customer.REGULAR_BONUS_ID_CLERK: DiscoverClerk(apdat_.clerk[gift]); break;
            case Customer.REGULAR_BONUS_ID_MONEY: Earn(gift, REPORT_ELSE); break;
        }
    }

    /// <summary>Compares the year's best shop with those of all other stores.</summary>
    public void RankStore(TenantData best)
    {
        pri_departRank = now_departRank;
        now_departRank = GetDepartRanking(best);
    }

    /// <summary>The player has seen the rank. A good one makes the next ranking a harder one.</summary>
    public void ReceivePrize()
    {
        int prize = GetDepartRankingPrice(now_departRank);
        if (prize > 0) Earn(prize, REPORT_ELSE);
        StoreNews.Ranked(now_departRank, pri_departRank, prize, first: AppData.FirstTime(ref flg_eventAct2, EVENT_ACT2_INIT_RANKING));
        if (now_departRank == 1 && AppData.FirstTime(ref flg_eventAct3, EVENT_ACT3_RANKING1))
        {
            StoreNews.NumberOne();
            DiscoverTenant(apdat_.chipModels_K_[Tenant.TENANT_ID_CAJINO]);
        }
        if (now_departRank <= RankingRow(ranking_step).goal_older) ranking_step = Math.Min(ranking_step + 1, apdat_.ranking_eva.Length - 1);
    }

    /// <summary>The merchant has more shops, clerks apply, and the next goals begin.</summary>
    public void BeginLevel()
    {
        if (apdat_.chipModels_K_.Any(model => model != null && model.store_lv_ == depart_lv && !chipModel_find[model.id_]))
        {
            Notice("購入できる店舗が増えました", 60);
            flg_newMark |= NEWMARK_BUYTENANT;
        }
        Clerk[] candidates = [.. apdat_.clerk.Where(clerk => clerk.appear_lv_ == depart_lv && !clerk_find[clerk.id_])];
        foreach (var candidate in candidates) DiscoverClerk(candidate);
        bool canHire = (flg_game & GAME_OPEN_CLERK) != 0; // before, players would look in vain for where
        if (canHire && candidates.Length > 0) Notice("雇える店員の候補が増えました", 120);
        flg_eventAct &= ~EVENT_ACT_RANKUP_VODEZAR;
        Array.Clear(flg_rup);
    }
}
