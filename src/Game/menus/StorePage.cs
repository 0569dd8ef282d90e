namespace form;

/// <summary>The store as a whole: a summary, its balance, and a year of profits.</summary>
sealed class StorePage : ChartPage
{
    const int Summary = 0, Balance = 1, ProfitChart = 2, StorePages = 3;

    /// <summary>Names and figures of the summary, which don't change while it is read.</summary>
    readonly List<(string Name, int X, int Y, string Value, int Right, int Color)> summary_ = [];

    public override void Init()
    {
        value1_ = apdat_.save_.ints[AppData.SAVEI_MONTH];
        p_data.SetDepartSharePoint();
        ListSummary();
    }

    public override void Update()
    {
        frame_++;
        if (UpDown is not 0 and var direction) (page_, select_) = (Next(page_, direction, StorePages), 0);
        if (page_ == ProfitChart) MoveMonth(Sideways);
        if (apdat_.IsPushSoftLabel(AppData.SOFT_CHANGE)) select_ = 1 - select_;
        form_.SetSoftLabels(page_ == ProfitChart ? AppData.SOFT_CHANGE : AppData.SOFT_NONE, AppData.SOFT_MODORU);
        CloseOnSelectOrBack();
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 170, "全体情報", 17, 74, 224, 184);
        if (page_ == Summary) DrawSummary(g);
        else if (page_ == Balance) DrawBalance(g);
        else DrawProfits(g);
        apdat_.DrawVerticalScrollPage2(g, 226, 76, 4, 107, page_, StorePages - 1, 1);
    }

    void ListSummary()
    {
        summary_.Clear();
        Add("全国ﾗﾝｸ", 88, 86, LT("<0>位", Comma(p_data.now_departRank)), 215);
        Add("総合評判", 88, 115, Comma(p_data.depart_topic), Jp() ? 202 : 215);    // in line with the figures that have a unit
        Add("平均単価", 88, 131, YEN("万", p_data.depart_averageIncome), 215);
        Add("地上", 25, 147, LT("<0>階", PlayerData.now_FNum), 76);    // the highest that may be built
        Add("全体維持費", 88, 147, YEN("万", p_data.depart_upkeep), 215, SC_WINDOW_RED);
        if (PlayerData.now_BFNum > 0) Add("地下", 25, 164, Jp() ? LT("<0>階", PlayerData.now_BFNum) : JInteger.ToString(PlayerData.now_BFNum), 76);
        Add("常連数 ", 88, 164, LT("<0>人", p_data.depart_numRegular), 215);
        Add("月間最高売上", 22, 188, YEN("万", p_data.depart_topMonthIncome), 215);

        void Add(string name, int x, int y, string value, int right, int color = SC_WINDOW_BLACK) => summary_.Add((name, x, y, value, right, color));
    }

    void DrawSummary(Graphics g)
    {
        apdat_.DrawBox2(g, 80, 108, 221, 180);
        TextLayout.Draw(g, apdat_.save_.strs[AppData.SAVES_NAME], 33, 59, 110, 13, SC_WINDOW_BLACK, 0);
        DrawStars(g, p_data.depart_lv, 58);
        if (apdat_.resArea_.img[p_data.depart_lv / 2 + Pictures.Area.Store20] is { } house) g.DrawImage(house, 51 - house.Width / 2, 129 - house.Height);
        foreach (var (name, x, y, value, right, color) in summary_)
        {
            int room = right - x - g.StringWidth(value) - 6;
            if (LanguageAddVersion()) DrawWord(g, name, x, y - 2, room, 16, SC_WINDOW_BLUE, anchor: LeftMiddle);
            else TextLayout.Draw(g, name, x, y, room, 13, SC_WINDOW_BLUE, 0);
            g.DrawString(value, right, y, TopRight, color);
        }
    }

    void DrawBalance(Graphics g)
    {
        var picture = apdat_.resCom2_.img[Pictures.Common2.ShareGauge];
        DrawCentered(g, "店舗ﾊﾞﾗﾝｽ", 59);
        for (int column = 0; column < 2; column++)
        {
            int x = 30 + 94 * column;
            g.DrawRect(x, 78, 86, 51, Graphics.GetColorOfRGB(137, 159, 142));
            g.FillRect(x + 35, 78, 1, 51, Graphics.GetColorOfRGB(137, 159, 142));
            g.FillRect(x + 36, 79, 50, 50, Graphics.GetColorOfRGB(38, 78, 41));
            for (int row = 0; row < 3; row++)
            {
                int kind = 3 * column + row, y = 82 + 16 * row;
                TextLayout.Draw(g, TenantData.KIND_NAME[kind], x + 3, y, 31, 12, SC_WINDOW_BLUE, 0);
                g.DrawImage(picture, x + 36, y + 1, 0, 16, GameUtil.RateConvert(p_data.depart_kindParsent[kind], 0, 100, 0, 50, true), 8);
            }
        }
        TextLayout.Draw(g, "ｼｪｱ率", 24, 150, 40, 13, SC_WINDOW_BLUE, 0);
        bool shared = Rival.GetInstance().ChExistNow();
        for (int area = 0; area < shareAreas_.Length; area++) DrawShare(g, area, shared ? p_data.depart_share[area] : 100, 67, 110, 136 + 16 * area);
    }

    void DrawProfits(Graphics g)
    {
        int[] profits = p_data.depart_benefit_month;
        for (int month = 0; month < AppData.MonthsOfYear; month++)
        {
            int[] book = p_data.player_income[select_][PlayerData.REPORT_BENEFIT][month];
            profits[month] = book[0] - book[1];
        }
        TextLayout.Draw(LF(",-10"), g, select_ == 0 ? "今年" : "去年", 29, 59, 58, 13, SC_WINDOW_BLACK, 0, TopLeft);
        Sum("月間利益", profits[value1_], 59);
        DrawPageArrows(g, 42);
        DrawYearChart(g, profits, 23, 77);
        Sum("年間利益", profits.Sum(), 189);

        void Sum(string name, int profit, int y) =>
            DrawAmount(g, name, YEN("万", profit), y, SC_WINDOW_BLUE, profit < 0 ? SC_WINDOW_RED : SC_WINDOW_BLACK);
    }
}
