namespace data_lumo;

// The shop's day, its books, and its way up.
public partial class TenantData
{
    const int IncomeNews = 500, GreatIncomeNews = 5000;

    /// <summary>Opens at once, with full shelves.</summary>
    public void Build_initParam()
    {
        (parent.flg_business, parent.cnt_shutter) = (true, SHUTTER_ANIME_TIME);
        stock = stock_max;
    }

    /// <summary>One step of the simulation: the shop closes when it is sold out or the day ends, and opens again.</summary>
    public void Update()
    {
        bool dayEnds = p_data.ChReturnHour();
        if (parent.flg_business)
        {
            if ((dayEnds || stock <= 0) && regiUseCustomerId == USER_NONE && !ChBuyerInside()) Close(dayEnds);
        }
        else if (dayEnds || stock < 1) LowerShutter();
        else RaiseShutter();
    }

    bool ChBuyerInside()
    {
        Human_K[] people = HumanManager.GetInstance().human_k;
        int left = parent.house_number, right = left + parent.size_yoko[Tenant.ID_TENANT];
        for (int i = HumanManager.OFF_CUSTOMER; i < people.Length; i++)
        {
            Human_K person = people[i];
            if (person.flg_exist != 0 && person.inTenant_buyIndex != 0 && person.address[1] == parent.floor &&
                person.address[0] >= left && person.address[0] < right) return true;
        }
        return false;
    }

    void Close(bool dayEnds)
    {
        parent.flg_business = false;
        // At the end of the day everybody knows why the shop is closed.
        parent.cnt_shutterFukidashi = dayEnds ? Tenant.SHUTTER_BALLOON_TIME : 0;
        Array.Fill(parent.procession, -1);
        if (!dayEnds && stock == 0) p_data.CntLostItem(this);
    }

    void LowerShutter()
    {
        if (parent.cnt_shutter > 0) parent.cnt_shutter--;
        // Stored games keep 16 bits of it.
        if (parent.cnt_shutter == 0) parent.cnt_shutterFukidashi = Math.Min(parent.cnt_shutterFukidashi + 1, short.MaxValue);
    }

    void RaiseShutter()
    {
        if (++parent.cnt_shutter < SHUTTER_ANIME_TIME) return;
        (parent.cnt_shutter, parent.cnt_shutterFukidashi, parent.flg_business) = (SHUTTER_ANIME_TIME, 0, true);
    }

    /// <summary>Books what one customer paid.</summary>
    public void Proc_income(int in_income)
    {
        int month = apdat_.save_.ints[AppData.SAVEI_MONTH];
        report_month_plus[0][month] += in_income;
        p_data.Earn(in_income, PlayerData.REPORT_TENANT, profit: true);
        int sum = report_month_plus[0][month];
        if (sum >= IncomeNews && AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_INIT_TICOME_500OVER)) StoreNews.SoldFor(this, IncomeNews, great: false);
        if (sum >= GreatIncomeNews && AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_INIT_TICOME_5000OVER)) StoreNews.SoldFor(this, GreatIncomeNews, great: true);
    }

    public void Proc_upkeep()
    {
        int cost = GetUpkeep();
        report_month_minus[0][apdat_.save_.ints[AppData.SAVEI_MONTH]] += cost;
        p_data.Spend(cost, PlayerData.REPORT_TENANT, profit: true);
    }

    public void Update_week()
    {
        if (sale_point >= 1 && --sale_point == 0) SetParamData();
    }

    public void Update_month()
    {
        Proc_upkeep();
        stock = stock_max;
    }

    public void Update_year()
    {
        foreach (int[][] report in new[] { report_month_plus, report_month_minus })
        {
            report[0].CopyTo(report[1], 0);
            Array.Clear(report[0]);
        }
    }

    public void PutSaleMark()
    {
        sale_point = SALE_WEEK;
        SetParamData();
    }

    /// <summary>Profit of this year (0) or last year (1).</summary>
    public int GetReportYear(int year) => report_month_plus[year].Sum() - report_month_minus[year].Sum();

    int AllSlots => (1 << num_serviceEquip) - 1;
    bool HasSlotToRelease => slot_nowIndex < num_serviceEquip && (slot_release & AllSlots) != AllSlots;

    public bool ChSlotRelease() => HasSlotToRelease && slot_point >= TORELEASE_VALUE[slot_nowIndex];

    /// <summary>A clerk has helped: that brings the next slot nearer.</summary>
    public void UpPoint_slotRelease(Clerk clerk)
    {
        if (!HasSlotToRelease) return;
        bool couldRelease = ChSlotRelease();
        slot_point += UPPOINT;
        if (couldRelease || !ChSlotRelease()) return;
        if (AppData.FirstTime(ref p_data.flg_eventAct2, PlayerData.EVENT_ACT2_INIT_SDEVELOP)) StoreNews.FirstSlot(this);
    }

    /// <summary>Opens the page on which a slot gets its service.</summary>
    public void Clik_slotRelease()
    {
        slot_point = 0;
        StoreNews.SlotChosen(this);
    }

    /// <summary>Counts a customer toward the next level and tells when that is reached.</summary>
    public void CntCustomer(Tenant tenant)
    {
        if (tenant_lv + 1 == LV_MAX) return;
        if (++tenant_numCustomer != tenant.chip_tenant!.GetNumNextLvUp(tenant_lv)) return;
        StoreNews.LevelUpPossible(this, AppData.FirstTime(ref p_data.flg_eventAct2, PlayerData.EVENT_ACT2_INIT_LVUP));
        p_data.SetEf_fireWork(tenant);
    }

    /// <summary>One level up, and the page that shows it. The customers it took have already been subtracted.</summary>
    public void Tenant_lvUp(ChipModel model)
    {
        if (tenant_lv + 1 >= LV_MAX) return;
        tenant_lv++;
        if (tenant_lv + 1 == LV_MAX && AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_INIT_LV10TENANT)) StoreNews.HighestLevel(this);
        SetParamData();
        tenant_bonusParam[BONUSP_BONUS] += model.GetLvUpBonus(tenant_lv);
        StoreNews.LevelUp(this);
    }

    /// <summary>Who leaves the game before he has handed out points gets them again at the next level. Behind the last one they raise the quality.</summary>
    public void KeepPoints()
    {
        if (tenant_lv + 1 < LV_MAX) return;
        tenant_bonusParam[BONUSP_QUALITY] += tenant_bonusParam[BONUSP_BONUS];
        tenant_bonusParam[BONUSP_BONUS] = 0;
        SetParamData();
    }
}
