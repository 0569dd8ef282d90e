namespace form;

// The store as a whole: a summary, its balance, and a year of profits; and the card that hands over a new shop.
public partial class SubForm
{
    const int Summary = 0, Balance = 1, ProfitChart = 2, StorePages = 3;

    static readonly string[] shareAreas_ = ["住宅街", "ｵﾌｨｽ街", "公園"];

    static void AddStorePages()
    {
        pages_[TYPE_DEPART_INFO] = new(page => page.UpdateStore(), (page, g) => page.DrawStore(g), page => page.InitStore());
        pages_[TYPE_DEPART_POLICY_EVENT_T] = Card(page => page.UpdateNewModel(), (page, g) => page.DrawNewModel(g), page => page.Init_miniC(), _ => new(Rise, 40, true));
    }

    void InitStore()
    {
        value1_ = apdat_.save_.ints[AppData.SAVEI_MONTH];
        p_data.SetDapartData();
        p_data.SetDepartSharePoint();
        ListSummary();
    }

    /// <summary>Names and figures of the summary, which don't change while it is read.</summary>
    readonly List<(string Name, int X, int Y, string Value, int Right, int Color)> summary_ = [];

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

    void UpdateStore()
    {
        frame_++;
        if (UpDown is not 0 and var direction) (page_, select_) = ((page_ + direction + StorePages) % StorePages, 0);
        if (page_ == ProfitChart) MoveMonth(Sideways);
        if (apdat_.IsPushSoftLabel(AppData.SOFT_CHANGE)) select_ = 1 - select_;
        SetSoftLabels(page_ == ProfitChart ? AppData.SOFT_CHANGE : AppData.SOFT_NONE, AppData.SOFT_MODORU);
        CloseOnSelectOrBack();
    }

    /// <summary>Beyond the ends of a chart lies the other of the two years.</summary>
    void MoveMonth(int direction)
    {
        value1_ += direction;
        if (value1_ is >= 0 and < AppData.MonthsOfYear) return;
        value1_ = (value1_ + AppData.MonthsOfYear) % AppData.MonthsOfYear;
        select_ = 1 - select_;
    }

    void DrawStore(Graphics g)
    {
        apdat_.DrawWindow(g, 222, 170, 0, "全体情報");
        apdat_.DrawBox(g, 17, 74, 224, 184);
        if (page_ == Summary) DrawSummary(g);
        else if (page_ == Balance) DrawBalance(g);
        else DrawProfits(g);
        apdat_.DrawVerticalScrollPage2(g, 226, 76, 4, 107, page_, StorePages - 1, 1);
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

    /// <summary>A district's name, and how many percent of its people shop in a store.</summary>
    void DrawShare(Graphics g, int area, int share, int nameX, int gaugeX, int y)
    {
        const int percentFrame = 10, numberX = 99;
        var res = apdat_.resCom2_;
        TextLayout.Draw(g, shareAreas_[area], nameX, y, gaugeX - nameX - 3, 12, SC_WINDOW_BLACK, 0);
        g.DrawImage(res.img[Pictures.Common2.ShareGauge], gaugeX, y + 1, 0, 0, 77, 9);
        g.DrawImage(res.img[Pictures.Common2.ShareGauge], gaugeX + 1, y + 2, 1, 9, GameUtil.RateConvert(share, 0, 100, 0, 75, true), 7);
        apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER02, share, gaugeX + numberX, y, 0, Graphics.ANCHOR_RIGHT);
        res.seb[AppData.RESCOM2_SEB_NUMBER02]?.DrawFrame(g, gaugeX + numberX, y, res.img, percentFrame, -1);
    }

    void DrawProfits(Graphics g)
    {
        int[] profits = p_data.depart_benefit_month;
        for (int month = 0; month < AppData.MonthsOfYear; month++)
        {
            int[] book = p_data.player_income[select_][PlayerData.REPORT_BENEFIT][month];
            profits[month] = book[0] - book[1];
        }
        TextLayout.Draw(g, select_ == 0 ? "今年" : "去年", 29, 59, 48, 13, SC_WINDOW_BLACK, 0);
        Sum("月間利益", profits[value1_], 59);
        DrawPageArrows(g, 42);
        DrawYearChart(g, profits, 23, 77);
        Sum("年間利益", profits.Sum(), 189);

        void Sum(string name, int profit, int y) =>
            DrawAmount(g, name, YEN("万", profit), y, SC_WINDOW_BLUE, profit < 0 ? SC_WINDOW_RED : SC_WINDOW_BLACK);
    }

    /// <summary>Twelve bars over the names of the months; losses have a colour of their own. Pointing at one chooses the month, <see cref="value1_"/>.</summary>
    void DrawYearChart(Graphics g, int[] values, int left, int top)
    {
        const int step = 16, barWidth = 9;
        int line = Graphics.GetColorOfRGB(142, 204, 206), height = apdat_.resCom2_.img[Pictures.Common2.ChartBar]?.Height ?? 0, largest = values.Max(Math.Abs);
        g.DrawRect(left, top, 193, 103, line);
        g.FillRect(left, top + 82, 194, 1, line);
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.ChartMonths], left + 1, top + 83);
        g.FillRect(left + 1, top + 1, 192, 81, Graphics.GetColorOfRGB(241, 241, 241));
        int lastX = 0, lastY = 0;
        for (int month = 0; month < values.Length; month++)
        {
            int x = left + 4 + step * month, length = largest == 0 ? 0 : GameUtil.RateConvert(Math.Abs(values[month]), 0, largest, 0, height, true);
            int y = top + 2 + height - length;
            g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.ChartBar], x, y, values[month] < 0 ? barWidth : 0, 0, barWidth, length);
            if (month > 0) g.DrawLine(lastX, lastY, x + 4, y, 1, Graphics.GetColorOfRGB(167, 205, 255));
            (lastX, lastY) = (x + 4, y);
            g.FillRect(x + 3, y - 1, 3, 3, Graphics.GetColorOfRGB(34, 93, 170));
            GameView.AddTouch(g, GameView.ID_NO, x, top + 2, step, height, Tv(GameView.VALUE_VALUE1, month));
        }
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.HandDown], left + 6 + step * value1_, top - 7 + 7 * (frame_ % 12) / 12);
    }

    void UpdateNewModel()
    {
        Update_miniC();
        if (!UpdateCard()) return;
        p_data.DiscoverTenant(apdat_.chipModels_K_[value1_]);
        Pop();
    }

    void DrawNewModel(Graphics g)
    {
        var model = apdat_.chipModels_K_[value1_];
        DrawEventWindow(g, apdat_.resEvent_.img[Pictures.Event.Board]);
        DrawModel(g, model, 85);
        Draw_miniC(g);
        PushUnrolled(g, 147);
        DrawCentered(g, "新しく", 147);
        string name = LT(model.name_), open = Jp() ? "「" : "", close = Jp() ? "」が" : "";
        int x = (DesignSize - g.StringWidth(open) - g.StringWidth(name) - g.StringWidth(close)) / 2;
        g.DrawString(open, x, 163, TopLeft, SC_WINDOW_BLACK);
        g.DrawString(name, x += g.StringWidth(open), 163, TopLeft, SC_WINDOW_BLUE);
        g.DrawString(close, x + g.StringWidth(name), 163, TopLeft, SC_WINDOW_BLACK);
        DrawCentered(g, "建設可能になりました。", 179);
        g.PopClip();
        DrawCardMark(g);
    }
}
