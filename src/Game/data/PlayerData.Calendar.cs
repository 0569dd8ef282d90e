namespace data_lumo;

// The calendar: ticks, weeks of four to the month, and what ends with them.
public partial class PlayerData
{
    /// <summary>Rockets over the window that opens a sale: place and delay.</summary>
    static readonly (int X, int Y, int Wait)[] saleRockets_ = [(30, 80, 23), (65, 65, 38), (100, 50, 53), (140, 50, 35), (175, 65, 20), (210, 80, 50)];
    const int RocketGround = 200, SaleFireworks = 80, NoWindow = -1;

    /// <summary>One step of the whole store. True: a week is about to end.</summary>
    /// <param name="frameCount">How many steps there were in this frame.</param>
    public bool Live(int frameCount)
    {
        HumanManager.GetInstance().Update();
        VehicleManager.GetInstance().Update();
        Map.GetInstance().Update();
        Update(AppData.FRAME_TIME);
        apdat_.UpdatePopupMessage();
        return ProgressTime(AppData.FRAME_TIME, frameCount);
    }

    public bool ProgressTime(int add, int frameCount)
    {
        int year = Save[AppData.SAVEI_YEAR], month = Save[AppData.SAVEI_MONTH], week = Save[AppData.SAVEI_WEEK];
        int time = Save[AppData.SAVEI_TIME] += add;
        bool weekEnds = time < AppData.WEEK_SECOND && time + add >= AppData.WEEK_SECOND;
        if (frameCount != 0 && time >= AppData.WEEK_SECOND && week == AppData.WeeksOfMonth - 1)
        {
            // A month ends in the first step of a frame only.
            Save[AppData.SAVEI_TIME] = AppData.WEEK_SECOND - 1;
            return weekEnds;
        }
        RollOver();
        Update_chEvent(add);
        foreach (var area in apdat_.apart_area) area.Update(add);
        Rival.GetInstance().Update(add);
        if (Save[AppData.SAVEI_YEAR] != year) Update_year();
        if (Save[AppData.SAVEI_MONTH] != month) BeginMonth();
        if (GetMiddleWindowMode() is var mode and not NoWindow) OpenMiddleWindow(mode, year, month);
        if (Save[AppData.SAVEI_WEEK] != week) BeginWeek();
        Update_chEventNext(add);
        return weekEnds;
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
        Update_month();
        if (month == JCalendar.JANUARY) Ch_monthRankUp(1, JCalendar.DECEMBER);
        else Ch_monthRankUp(0, month - 1);
        if (Array.TrueForAll(flg_rup, reached => reached)) StoreNews.GoalsReached();
        if (month is JCalendar.JULY or JCalendar.NOVEMBER) Notice("来月は商戦が行われます", 180);
        Rival.GetInstance().Update_month();
        SendHomeTheLost();
        if (month != JCalendar.JUNE || !AppData.FirstTime(ref flg_eventAct2, EVENT_ACT2_GO_1STAR)) return;
        StoreNews.FirstGoals();
        (flg_nextRankWatch, nextRank_cnt) = (true, 0);
    }

    /// <summary>Whoever finds no way out is gone with the new month.</summary>
    static void SendHomeTheLost()
    {
        var people = HumanManager.GetInstance();
        foreach (var person in people.human_k)
        {
            if (person.flg_exist == 0 || person.c_data is not { flg_inDepart: true } || (person.flg_move & Human_K.FLG_MOVE_IMPOSSIBLE) == 0) continue;
            people.TakeAway(person);
        }
    }

    void BeginWeek()
    {
        int month = Save[AppData.SAVEI_MONTH], week = Save[AppData.SAVEI_WEEK];
        Update_week();
        foreach (var area in apdat_.apart_area) area.Update_week();
        if (Save[AppData.SAVEI_YEAR] == 0 && month == JCalendar.JULY && week == 1 && AppData.FirstTime(ref flg_game, GAME_OPEN_BUYTENANT))
        {
            StoreNews.MerchantComes();
            Notice("ﾒﾆｭｰ｢店舗導入｣が追加されました", 60);
            flg_newMark |= NEWMARK_BUYTENANT;
        }
        if (month == JCalendar.JANUARY && week == 1) StoreNews.NewPlans();
        if (depart_lv == 1 && AppData.FirstTime(ref flg_eventAct2, EVENT_ACT2_INIT_RANKUP)) StoreNews.FirstStar();
    }

    /// <param name="year">Before the clock moved on.</param>
    internal void OpenMiddleWindow(int mode, int year, int month)
    {
        if (month == JCalendar.DECEMBER && GetTopTenantOfYear() is { } best) StoreNews.ShopOfYear(best, now_departRank, first: year == 0);
        if (mode == MIDDLEWINDOW_MODE_REPORT) Update_priMiddleWindow();
        flg_middleWindow = true;
        cnt_middleWindow = 0;
        mode_middleWindow = mode;
    }

    /// <summary>One step of the window that stands in the middle of the screen for a while.</summary>
    public void Update_middleWindow()
    {
        if (!flg_middleWindow) return;
        if (ShowsSale && cnt_middleWindow == 0) StartSaleRockets();
        MoveWindow(cnt_middleWindow + 1);
    }

    /// <summary>The player hurries the window to its next change.</summary>
    public void HurryWindow() =>
        MoveWindow(middleWindow_animeTime[ShowsSale ? SaleAppears..(SaleEnds + 1) : SumAppears..(ReportEnds + 1)].First(stop => cnt_middleWindow < stop));

    /// <summary>The month's window has come to what the month has brought.</summary>
    internal bool ShowsTotal => flg_middleWindow && !ShowsSale
        && cnt_middleWindow >= middleWindow_animeTime[SumAppears] && cnt_middleWindow < middleWindow_animeTime[BooksGo];

    bool ShowsSale => mode_middleWindow == MIDDLEWINDOW_MODE_SALE;

    void MoveWindow(int count)
    {
        cnt_middleWindow = count;
        if (count < middleWindow_animeTime[ShowsSale ? SaleEnds : ReportEnds]) return;
        flg_middleWindow = false;
        cnt_middleWindow = 0;
        if (ShowsSale) BeginSale(Save[AppData.SAVEI_MONTH]);
    }

    void StartSaleRockets()
    {
        foreach (var (x, y, wait) in saleRockets_) SetEf_fireWork2(x, RocketGround, y - RocketGround, wait);
        mode_sale_hanabi = SaleFireworks;
    }

    void BeginSale(int month)
    {
        if (!Ch_saleMonth(month)) return;
        if (Save[AppData.SAVEI_YEAR] == 0) StoreNews.FirstSale(summer: month == JCalendar.AUGUST);    // before the fever that it may bring
        Cal_departSalePoint(SALEPID_MONTH, 0);
        Notice(month == JCalendar.AUGUST ? "夏休み商戦が始まりましたよー！" : "年末商戦が始まりましたよー！", 10);
    }

    /// <summary>Which window opens in this step: the month's report, which closes as the month ends, or the beginning of a sale.</summary>
    public int GetMiddleWindowMode()
    {
        if (flg_middleWindow) return NoWindow;
        int week = Save[AppData.SAVEI_WEEK], time = Save[AppData.SAVEI_TIME];
        int left = (AppData.WEEK_SECOND - time + AppData.FRAME_TIME - 1) / AppData.FRAME_TIME;
        if (week == AppData.WeeksOfMonth - 1 && left == middleWindow_animeTime[ReportEnds]) return MIDDLEWINDOW_MODE_REPORT;
        if (week == 0 && time <= AppData.FRAME_TIME && Ch_saleMonth(Save[AppData.SAVEI_MONTH])) return MIDDLEWINDOW_MODE_SALE;
        return NoWindow;
    }
}
