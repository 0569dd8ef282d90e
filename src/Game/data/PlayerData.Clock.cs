namespace data_lumo;

// What the clock does with the store: each step, week, month and year.
public partial class PlayerData
{
    public void Update(int add)
    {
        foreach (var shop in tenantData_v) shop.Update();
        if (tBonus_jamp.Update()) tBonus_jampCnt = (tBonus_jampCnt + 1) % 5;
        if (flg_fever == 1 && ++fever_cnt >= FEVER_TIME) EndFever();
        if (flg_nextRankWatch || nextRank_cnt < 1 || depart_lv == DEPART_LV_MAX) return;
        nextRank_cnt = Math.Max(nextRank_cnt - add, 0);
        if (nextRank_cnt > 0) return;
        flg_nextRankWatch = true;
        StoreNews.GoalsAhead();
    }

    void EndFever()
    {
        flg_fever = fever_cnt = 0;
        depart_popularPoint = GetInitDepartPopularPoint();
        Notice("フィーバーが終了しました。", 15);
        apdat_.PlayBgm(AppData.RESSOUND_SND_BGM_MAIN_NORMAL);
    }

    public void Update_chEvent(int add)
    {
        if (depart_lv > 2 && AppData.FirstTime(ref flg_eventAct, EVENT_ACT_RIVALAPPEAR)) Rival.GetInstance().AppearFirst();
    }

    public void Update_year()
    {
        for (int row = 0; row < player_income[0].Length; row++)
            for (int month = 0; month < AppData.MonthsOfYear; month++)
            {
                player_income[0][row][month].CopyTo(player_income[1][row][month], 0);
                Array.Clear(player_income[0][row][month]);
            }
        foreach (var shop in tenantData_v) shop.Update_year();
        numCustomer_year = 0;
    }

    public void Update_month()
    {
        int month = Save[AppData.SAVEI_MONTH];
        SetNowWeather();
        string[] comments = now_weather == WEATHER_SNOW ? WEATHER_COMMENT_SNOW : now_weather == WEATHER_RAIN ? WEATHER_COMMENT_RAIN : [];
        if (comments.Length > 0) Notice(comments[GameUtil.Random(comments.Length)], 120);
        depart_month_numCostomer[month] = 0;
        foreach (var shop in tenantData_v) shop.Update_month();
        PayWays();
        Notice("維持費を支払い在庫を補充しました", 60);
        foreach (int id in clerk_id)
            if (id != CLERK_ID_NONE) PayUpkeep(apdat_.clerk[id].salary_, REPORT_CLERK);
        VehicleManager.GetInstance().Start_vehicle();
        SetCustomerInRivalDepart();
        depart_topMonthIncome = Math.Max(depart_topMonthIncome, GetLastMonth(REPORT_TENANT)[0]);
    }

    /// <summary>What was booked in the month that has just ended.</summary>
    int[] GetLastMonth(int row) => Save[AppData.SAVEI_MONTH] is > 0 and var month ? player_income[0][row][month - 1] : player_income[1][row][JCalendar.DECEMBER];

    /// <summary>Elevators, stairs and escalators cost something in every cell.</summary>
    void PayWays()
    {
        foreach (var row in Map.GetInstance().tenant)
            foreach (var cell in row)
            {
                if (!cell.flg_exist) continue;
                if (cell.chip_tenant is { type_: Tenant.TYPE_ELEVATOR } elevator) PayUpkeep(elevator.upkeep_[0], REPORT_TENANT);
                if (cell.chip_step is { type_: Tenant.TYPE_STAIR or Tenant.TYPE_ESCALATOR } step) PayUpkeep(step.upkeep_[0], REPORT_TENANT);
            }
    }

    void PayUpkeep(int amount, int row) => Spend(amount, row, profit: true);

    public void Update_week()
    {
        Update_business();
        foreach (var shop in tenantData_v) shop.Update_week();
        if (rival_cntWeek > 0) rival_cntWeek--;
        SetDepartSharePoint();
        if (Save[AppData.SAVEI_WEEK] == 1) Advertise();
    }

    /// <summary>Looks one step ahead: the ending, and the notice that the store closes.</summary>
    public void Update_chEventNext(int add)
    {
        int time = Save[AppData.SAVEI_TIME] + add, week = Save[AppData.SAVEI_WEEK] + time / AppData.WEEK_SECOND;
        time %= AppData.WEEK_SECOND;
        int month = Save[AppData.SAVEI_MONTH] + week / AppData.WeeksOfMonth;
        week %= AppData.WeeksOfMonth;
        int year = Save[AppData.SAVEI_YEAR] + month / AppData.MonthsOfYear;
        month %= AppData.MonthsOfYear;
        if (week == 0 && month == JCalendar.APRIL && year == AppData.ENDING_YEAR && AppData.FirstTime(ref flg_eventAct, EVENT_ACT_ENDING)) End();
        if (!ChReturnHour() && ChReturnHour(week, time)) Notice("閉店時間になりました。", 1);
    }

    void End()
    {
        StoreNews.Ending();
        Save[AppData.SAVEI_ENDING] = 1;
        apdat_.sysSave_.ints[AppData.SYSSAVEI_OPEN_HIGHSPEED] = 1;
        CreateSecondGameParam();
    }

    /// <summary>Who leaves before he has his score finds the store as it was just before the ending, and has it before him again.</summary>
    public void PutOffEnding()
    {
        flg_eventAct &= ~EVENT_ACT_ENDING;
        Save[AppData.SAVEI_ENDING] = 0;
        Save[AppData.SAVEI_TIME] -= AppData.FRAME_TIME;
    }

    /// <summary>Time for everybody to go home?</summary>
    public bool ChReturnHour() => ChReturnHour(Save[AppData.SAVEI_WEEK], Save[AppData.SAVEI_TIME]);
    public bool ChReturnHour(int week, int time) => IsPast(RETURNHOUR, week, time);

    /// <summary>Does nobody come in any more?</summary>
    public bool ChReturnHour_entrance() => IsPast(RETURNHOUR_ENTRANCE, Save[AppData.SAVEI_WEEK], Save[AppData.SAVEI_TIME]);

    static bool IsPast(int hour, int week, int time) => week * 100 + time * 100 / AppData.WEEK_SECOND >= hour;

    public int GetSeason(int month) => apdat_.GetSeason(month);

    public bool Ch_saleMonth(int month) => month is JCalendar.AUGUST or JCalendar.DECEMBER;

    /// <summary>What this game has found is known in later ones.</summary>
    public void CreateSecondGameParam()
    {
        byte[][] found = apdat_.sysSave_.bins;
        // Earlier lists may be shorter than the tables.
        Array.Resize(ref found[AppData.SYSSAVEB_DISCOVER_TENANT], chipModel_find.Length);
        Array.Resize(ref found[AppData.SYSSAVEB_DISCOVER_SPFLOOR], spFloor_numFind.Length);
        for (int i = 0; i < chipModel_find.Length; i++)
            if (chipModel_find[i] && apdat_.chipModels_K_[i] is { type_: Tenant.TYPE_TENANT, category_: ChipModel.CATEGORY_WORKSHOP })
                found[AppData.SYSSAVEB_DISCOVER_TENANT][i] = 1;
        for (int i = 0; i < spFloor_numFind.Length; i++)
            if (spFloor_numFind[i]) found[AppData.SYSSAVEB_DISCOVER_SPFLOOR][i] = 1;
        apdat_.SaveSystem();
    }
}
