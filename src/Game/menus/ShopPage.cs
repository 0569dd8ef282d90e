namespace form;

/// <summary>One shop: its figures, where they come from, and its profits.</summary>
sealed class ShopPage(TenantData shop) : ChartPage
{
    const int BonusRows = 6;

    /// <summary>What adds to a shop's figures.</summary>
    sealed record Row(string Title, (string Name, string Gain)[] Figures);

    readonly List<Row> bonuses_ = [];

    static readonly string[] floorBonusNames_ = ["高層ボーナス", "中層ボーナス", "地下ボーナス"];

    public override void Init()
    {
        Init_tenantBonusInfo();
        pagesNum_ = Math.Max(1, (bonuses_.Count + BonusRows - 1) / BonusRows) + 2;
        value1_ = apdat_.save_.ints[AppData.SAVEI_MONTH];
    }

    public override void Update()
    {
        frame_++;
        page_ = Next(page_, UpDown, pagesNum_);
        if (!ShowsChart) select_ = 0;
        else
        {
            MoveMonth(Sideways);
            if (apdat_.IsPushSoftLabel(AppData.SOFT_CHANGE)) select_ ^= 1;
        }
        form_.SetSoftLabels(ShowsChart ? AppData.SOFT_CHANGE : AppData.SOFT_NONE, AppData.SOFT_MODORU);
        if (!Confirmed) CloseOnBack();
        else if (page_ == 0) Push(shop.num_serviceEquip != 0 ? new SubForm(SubForm.TYPE_SERVICE_ONOFF, shop) : SubForm.MakeDialog("サービスを導入できません"));
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 183, Title("ﾃﾅﾝﾄ情報", pagesNum_), 17, 68, 224, 191);
        if (page_ == 0) DrawShopSummary(g);
        else if (ShowsChart) DrawShopProfits(g);
        else Draw_tenantBonusInfo(g);
        apdat_.DrawVerticalScrollPage(g, 224, 70, 6, 119, page_, pagesNum_ - 1, 1);
    }

    void Init_tenantBonusInfo()
    {
        bonuses_.Clear();
        shop.SetParamData();
        foreach (var bonus in shop.Bonuses())
            bonuses_.Add(new(TitleOf(bonus), [.. Gains(bonus.Quality, bonus.Fame, bonus.Price).DefaultIfEmpty(("品質", "+0"))]));
    }

    string TitleOf(TenantData.Bonus bonus) => bonus.Kind switch
    {
        TenantData.BonusOf.SpecialFloor => apdat_.spFloor[bonus.Id].name_,
        TenantData.BonusOf.Clerk => "店員ﾎﾞｰﾅｽ",
        TenantData.BonusOf.Equipment => $"{FloorLabel(shop.parent.floor)} {LT(p_data.GetEquipBuildModel(bonus.Id).name_)}",
        TenantData.BonusOf.LikedFloor => LT("<0>相性抜群", FloorLabel(shop.parent.floor) + (Jp() ? " " : "")),
        _ => floorBonusNames_[bonus.Id],
    };

    /// <summary>One page of the list; the first follows the summary.</summary>
    void Draw_tenantBonusInfo(Graphics g)
    {
        const int top = 82, step = 16, height = 12, left = 26, gap = 6, widestTitle = 95, widestName = 43, narrowestGain = 18, widestGain = 24, onlyGain = 36;
        g.DrawString("ﾎﾞｰﾅｽ名", 39, 52, TopLeft, SC_WINDOW_BLUE);
        g.DrawString("効果", 159, 52, TopLeft, SC_WINDOW_BLUE);
        int first = BonusRows * (page_ - 1);
        for (int i = first; i < Math.Min(first + BonusRows, bonuses_.Count); i++)
        {
            var (title, figures) = bonuses_[i];
            int y = top + step * (i - first), right = 216;
            foreach (var (name, gain) in figures.Reverse())
            {
                int gainWidth = figures.Length == 1 ? onlyGain : Math.Clamp(Width(gain), narrowestGain, widestGain);
                int nameWidth = Math.Min(Width(name), widestName);
                right -= gainWidth;
                TextLayout.Draw(g, gain, right, y, gainWidth, height, SC_WINDOW_BLACK, 0, LeftMiddle);
                right -= nameWidth;
                TextLayout.Draw(g, name, right, y, nameWidth, height, SC_WINDOW_BLUE, 0, RightMiddle);
                right -= gap;
            }
            TextLayout.Draw(g, title, left, y, Math.Min(widestTitle, right - left), height, SC_WINDOW_BLACK, 0, LeftMiddle);
        }

        // In many windows letters aren't whole units wide, and a box that is a little too narrow makes them smaller.
        int Width(string text) => (int)Math.Ceiling(g.StringWidthF(text));
    }

    // Shown on page 0; the chart on the last; the bonuses, of which there is at least one page, between them.

    bool ShowsChart => page_ == pagesNum_ - 1;

    void DrawShopSummary(Graphics g)
    {
        apdat_.DrawBox2(g, 20, 116, 221, 173);
        DrawShopHeader(g, shop, 52, 25, 47, 137);
        DrawModelIcon(g, shop.Model, 33, 79);
        DrawFigures(g, shop.GetIncome(), shop.GetQuality(), shop.GetTopic(), shop.stock, shop.GetStock_max(), shop.GetUpkeep());
        if (shop.tenant_lv + 1 == TenantData.LV_MAX) DrawCentered(g, "最大Lvです", 176);
        else DrawCustomersToNextLevel(g, Math.Max(0, shop.Model.GetNumNextLvUp(shop.tenant_lv) - shop.tenant_numCustomer));
        DrawCommand(g, "ｻｰﾋﾞｽの導入", 120, 195);
    }

    void DrawShopProfits(Graphics g)
    {
        int[] profits = shop.report_benefit_month;
        for (int month = 0; month < AppData.MonthsOfYear; month++) profits[month] = shop.report_month_plus[select_][month] - shop.report_month_minus[select_][month];
        int profit = profits[value1_], ofYear = shop.GetReportYear(select_);
        DrawPageArrows(g, 35);
        TextLayout.Draw(LF(",-10"), g, select_ == 0 ? "今年" : "去年", 29, 52, 58, 12, SC_WINDOW_BLACK, 0, TopLeft);
        DrawAmount(g, "月間利益", YEN("万", profit), 52, SC_WINDOW_BLUE, profit < 0 ? SC_WINDOW_RED : SC_WINDOW_BLACK);
        DrawYearChart(g, profits, 23, 77);
        DrawAmount(g, "年間利益", YEN("万", ofYear), 194, ofYear < 0 ? SC_WINDOW_RED : SC_WINDOW_BLACK, SC_WINDOW_BLACK);
    }
}
