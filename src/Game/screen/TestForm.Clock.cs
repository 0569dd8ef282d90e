namespace form;

// The calendar: ticks, weeks of four to the month, and what ends with them.
public partial class TestForm
{
    const int GoalsReachedTalk = 96, RanksTalk = 102, RankGoalsTalk = 103, MerchantComesTalk = 78, OneStarTalk = 88, FirstAwardTalk = 20,
        AwardTalk = 21, SummerSaleTalk = 18, WinterSaleTalk = 19;

    /// <summary>Rockets over the window that opens a sale: place and delay.</summary>
    static readonly (int X, int Y, int Wait)[] saleRockets_ = [(30, 80, 23), (65, 65, 38), (100, 50, 53), (140, 50, 35), (175, 65, 20), (210, 80, 50)];
    const int RocketGround = 200, SaleFireworks = 80;

    public static bool mode_sale_now;

    /// <summary>Pictures for which the rockets of a sale still fly.</summary>
    public static int mode_sale_hanabi;

    public void ProgressTime(int add, int frameCount)
    {
        int year = Save[AppData.SAVEI_YEAR], month = Save[AppData.SAVEI_MONTH], week = Save[AppData.SAVEI_WEEK];
        int time = Save[AppData.SAVEI_TIME] += add;
        if (time < AppData.WEEK_SECOND && time + add >= AppData.WEEK_SECOND) autoSave_ = true;
        if (frameCount != 0 && time >= AppData.WEEK_SECOND && week == AppData.WeeksOfMonth - 1)
        {
            // A month ends in the first step of a frame only.
            Save[AppData.SAVEI_TIME] = AppData.WEEK_SECOND - 1;
            return;
        }
        RollOver();
        p_data.Update_chEvent(add);
        foreach (var area in apdat_.apart_area) area.Update(add);
        Rival.GetInstance().Update(add);
        if (Save[AppData.SAVEI_YEAR] != year) p_data.Update_year();
        if (Save[AppData.SAVEI_MONTH] != month) BeginMonth();
        if (GetMiddleWindowMode() is var mode and not None) OpenMiddleWindow(mode, year, month);
        if (Save[AppData.SAVEI_WEEK] != week) BeginWeek();
        p_data.Update_chEventNext(add);
    }

    void RollOver()
    {
        for (; Save[AppData.SAVEI_TIME] >= AppData.WEEK_SECOND; Save[AppData.SAVEI_TIME] -= AppData.WEEK_SECOND)
        {
            if (++Save[AppData.SAVEI_WEEK] < AppData.WeeksOfMonth) continue;
            Save[AppData.SAVEI_WEEK] = 0;
            if (++Save[AppData.SAVEI_MONTH] < AppData.MonthsOfYear) continue;
            Save[AppData.SAVEI_MONTH] = JCalendar.JANUARY;
            Save[AppData.SAVEI_YEAR]++;
        }
    }

    void BeginMonth()
    {
        int month = Save[AppData.SAVEI_MONTH];
        p_data.Update_month();
        if (month == JCalendar.JANUARY) p_data.Ch_monthRankUp(1, JCalendar.DECEMBER);
        else p_data.Ch_monthRankUp(0, month - 1);
        if (Array.TrueForAll(p_data.flg_rup, reached => reached))
        {
            Push(SubForm.MakeTalkForm(GoalsReachedTalk, StoreName));
            Push(new SubForm(SubForm.TYPE_MONTH_RANKUP, SubForm.GoalsToApply));
        }
        if (month is JCalendar.JULY or JCalendar.NOVEMBER) apdat_.AddPopupMessage(None, "来月は商戦が行われます", 180);
        Rival.GetInstance().Update_month();
        SendHomeTheLost();
        if (month == JCalendar.JUNE && AppData.FirstTime(ref p_data.flg_eventAct2, PlayerData.EVENT_ACT2_GO_1STAR)) IntroduceRanks();
    }

    void IntroduceRanks()
    {
        Push(SubForm.MakeTalkForm(RanksTalk, null));
        Push(new SubForm(SubForm.TYPE_MONTH_RANKUP, SubForm.FirstGoals));
        Push(SubForm.MakeTalkForm(RankGoalsTalk, null));
        p_data.flg_nextRankWatch = true;
        p_data.nextRank_cnt = 0;
    }

    /// <summary>Whoever finds no way out is gone with the new month.</summary>
    static void SendHomeTheLost()
    {
        var people = HumanManager.GetInstance();
        foreach (var person in people.human_k)
        {
            if (person.flg_exist == 0 || person.c_data is not { flg_inDepart: true } || !Check(person.flg_move, Human_K.FLG_MOVE_IMPOSSIBLE)) continue;
            people.TakeAway(person);
        }
    }

    void BeginWeek()
    {
        int month = Save[AppData.SAVEI_MONTH], week = Save[AppData.SAVEI_WEEK];
        p_data.Update_week();
        foreach (var area in apdat_.apart_area) area.Update_week();
        bool merchantComes = Save[AppData.SAVEI_YEAR] == 0 && month == JCalendar.JULY && week == 1;
        if (merchantComes && AppData.FirstTime(ref p_data.flg_game, PlayerData.GAME_OPEN_BUYTENANT)) IntroduceMerchant();
        if (month == JCalendar.JANUARY && week == 1) Push(new SubForm(SubForm.TYPE_SKILL_BUY_SECRET));
        if (p_data.depart_lv == 1 && AppData.FirstTime(ref p_data.flg_eventAct2, PlayerData.EVENT_ACT2_INIT_RANKUP)) Push(SubForm.MakeTalkForm(OneStarTalk, null));
    }

    void IntroduceMerchant()
    {
        Push(SubForm.MakeTalkForm(MerchantComesTalk, null));
        Push(new SubForm(SubForm.TYPE_SKILL_BUY_TENANT, SubForm.OpenedByClock));
        apdat_.AddPopupMessage(None, "ﾒﾆｭｰ｢店舗導入｣が追加されました", 60);
        p_data.flg_newMark |= PlayerData.NEWMARK_BUYTENANT;
    }

    /// <param name="year">Before the clock moved on.</param>
    void OpenMiddleWindow(int mode, int year, int month)
    {
        if (month == JCalendar.DECEMBER && p_data.GetTopTenantOfYear() is { } best) PraiseShopOfYear(best, year);
        if (mode == PlayerData.MIDDLEWINDOW_MODE_REPORT) p_data.Update_priMiddleWindow();
        p_data.flg_middleWindow = true;
        p_data.cnt_middleWindow = 0;
        p_data.mode_middleWindow = mode;
    }

    void PraiseShopOfYear(TenantData best, int year)
    {
        SubForm.tenant_data = best;
        Push(year == 0 ? SubForm.MakeTalkForm(FirstAwardTalk, null) : SubForm.MakeTalkForm(AwardTalk, JInteger.ToString(p_data.now_departRank)));
        long sales = 0;
        foreach (int amount in best.report_month_plus[0]) sales += amount;
        Push(SubForm.MakeTalkForm(SubForm.NominationTalk, $"{YEN("万円", sales)}\t{best.parent.chip_tenant!.name_} {LT("<0>号店", best.number_shop + 1)}"));
        Push(new SubForm(SubForm.TYPE_SALE_RESULT));
    }

    /// <summary>One step of the window that stands in the middle of the screen for a while.</summary>
    public void Update_middleWindow()
    {
        if (!p_data.flg_middleWindow) return;
        mode_sale_now = false;
        bool sale = p_data.mode_middleWindow == PlayerData.MIDDLEWINDOW_MODE_SALE;
        if (sale && p_data.cnt_middleWindow == 0) StartSaleRockets();
        p_data.cnt_middleWindow++;
        var (first, last) = sale ? (PlayerData.SaleAppears, PlayerData.SaleEnds) : (PlayerData.SumAppears, PlayerData.ReportEnds);
        var stops = PlayerData.middleWindow_animeTime.AsSpan(first..(last + 1));
        int end = stops[^1];
        if (p_data.cnt_middleWindow < end && Confirmed) p_data.cnt_middleWindow = NextStop(stops, p_data.cnt_middleWindow);
        if (p_data.cnt_middleWindow < end) return;
        p_data.flg_middleWindow = false;
        p_data.cnt_middleWindow = 0;
        if (sale) BeginSale(Save[AppData.SAVEI_MONTH]);
    }

    static int NextStop(ReadOnlySpan<int> stops, int count)
    {
        foreach (int stop in stops)
            if (count < stop) return stop;
        return count;
    }

    void StartSaleRockets()
    {
        foreach (var (x, y, wait) in saleRockets_) p_data.SetEf_fireWork2(x, RocketGround, y - RocketGround, wait);
        mode_sale_hanabi = SaleFireworks;
    }

    void BeginSale(int month)
    {
        p_data.Cal_departSalePoint(PlayerData.SALEPID_MONTH, 0);
        if (month is not (JCalendar.AUGUST or JCalendar.DECEMBER)) return;
        if (Save[AppData.SAVEI_YEAR] == 0) Push(SubForm.MakeTalkForm(month == JCalendar.AUGUST ? SummerSaleTalk : WinterSaleTalk, null));
        apdat_.AddPopupMessage(None, month == JCalendar.AUGUST ? "夏休み商戦が始まりましたよー！" : "年末商戦が始まりましたよー！", 10);
    }

    /// <summary>Which window opens in this step: the month's report, which closes as the month ends, or the beginning of a sale.</summary>
    public int GetMiddleWindowMode()
    {
        if (p_data.flg_middleWindow) return None;
        int week = Save[AppData.SAVEI_WEEK], time = Save[AppData.SAVEI_TIME];
        int left = (AppData.WEEK_SECOND - time + AppData.FRAME_TIME - 1) / AppData.FRAME_TIME;
        if (week == AppData.WeeksOfMonth - 1 && left == PlayerData.middleWindow_animeTime[PlayerData.ReportEnds]) return PlayerData.MIDDLEWINDOW_MODE_REPORT;
        if (week == 0 && time <= AppData.FRAME_TIME && p_data.Ch_saleMonth(Save[AppData.SAVEI_MONTH])) return PlayerData.MIDDLEWINDOW_MODE_SALE;
        return None;
    }

    public static bool Ch_DrawMiddleWindow() => PlayerData.GetInstance().flg_middleWindow;

    /// <summary>Marks the cursor where the tool can't be used.</summary>
    public void Ch_cursorNo()
    {
        if (!IsEditing) return;
        int[] cell = camera.cursor_address;
        bool open = state_ == STATE_BUILD ? Building.ChSetSpace(Model, cell[0], cell[1]) : Building.ChSetSpace(cell[0], cell[1]);
        if (!open) camera.SetDrawCusrsorNo();
    }
}
