namespace form;

// One shop: its figures, its bonuses and its profits. Before it is built, its model.
public partial class SubForm
{
    static void AddTenantPages()
    {
        pages_[TYPE_TENANT_INFO_2] = new(page => page.UpdateShop(), (page, g) => page.DrawShop(g), page => page.InitShop());
        pages_[TYPE_TENANT_INFO_BUILD] = new(page => page.CloseOnSelectOrBack(), (page, g) => page.DrawModelInfo(g)) { Keys = (AppData.SOFT_MODORU, AppData.SOFT_MODORU) };
    }

    // Shown on page 0; the chart on the last; the bonuses, of which there is at least one page, between them.

    bool ShowsChart => page_ == pagesNum_ - 1;

    void InitShop()
    {
        Init_tenantBonusInfo();
        pagesNum_ = Math.Max(1, (bonuses_.Count + BonusRows - 1) / BonusRows) + 2;
        value1_ = apdat_.save_.ints[AppData.SAVEI_MONTH];
    }

    void UpdateShop()
    {
        frame_++;
        page_ = (page_ + UpDown + pagesNum_) % pagesNum_;
        if (!ShowsChart) select_ = 0;
        else
        {
            MoveMonth(Sideways);
            if (apdat_.IsPushSoftLabel(AppData.SOFT_CHANGE)) select_ ^= 1;
        }
        SetSoftLabels(ShowsChart ? AppData.SOFT_CHANGE : AppData.SOFT_NONE, AppData.SOFT_MODORU);
        if (!Confirmed) CloseOnBack();
        else if (page_ == 0) Push(Shop.num_serviceEquip != 0 ? new SubForm(TYPE_SERVICE_ONOFF) : MakeDialog("サービスを導入できません"));
    }

    void DrawShop(Graphics g)
    {
        apdat_.DrawWindow(g, 222, 183, 0, Title("ﾃﾅﾝﾄ情報", pagesNum_));
        apdat_.DrawBox(g, 17, 68, 224, 191);
        if (page_ == 0) DrawShopSummary(g);
        else if (ShowsChart) DrawShopProfits(g);
        else Draw_tenantBonusInfo(g);
        apdat_.DrawVerticalScrollPage(g, 224, 70, 6, 119, page_, pagesNum_ - 1, 1);
    }

    void DrawShopSummary(Graphics g)
    {
        var shop = Shop;
        apdat_.DrawBox2(g, 20, 116, 221, 173);
        DrawShopHeader(g, 52, 25, 47, 137);
        DrawModelIcon(g, Model, 33, 79);
        DrawFigures(g, shop.GetIncome(), shop.GetQuality(), shop.GetTopic(), shop.stock, shop.GetStock_max(), shop.GetUpkeep());
        if (shop.tenant_lv + 1 == TenantData.LV_MAX) DrawCentered(g, "最大Lvです", 176);
        else DrawCustomersToNextLevel(g, Math.Max(0, Model.GetNumNextLvUp(shop.tenant_lv) - shop.tenant_numCustomer));
        DrawCommand(g, "ｻｰﾋﾞｽの導入", 120, 195);
    }

    void DrawFigures(Graphics g, int price, int quality, int fame, int stock, int fullStock, int upkeep)
    {
        const int separator = 15, emptyGauge = 8, gaugeWidth = 60, dollarsRight = 199;    // they have no unit behind them
        DrawTenantInfo(g, 129, 88, 2);
        DrawMoney(g, price, ShowsDollars ? dollarsRight : Jp() ? 186 : 194, 88);
        DrawTenantInfo(g, 29, 127, 1);
        DrawNumber(g, quality, 94, 127);
        DrawTenantInfo(g, 123, 127, 3);
        g.DrawString(p_data.GetTopicStr(fame), 186, 126, Graphics.ANCHOR_CENTER, SC_WINDOW_BLACK);
        DrawTenantInfo(g, 29, 151, 5);
        DrawNumber(g, stock, 83, 149);
        apdat_.DrawCommonSheet(g, 83, 150, Digits, AppData.RESCOM2_IMG_NUMBER00, separator);
        DrawNumber(g, fullStock, 114, 149);
        apdat_.DrawCommonSheet(g, 54, 160, AppData.RESCOM2_SEB_TENANTINFO_TIP2, AppData.RESCOM2_IMG_TENANTINFO_TIP2, emptyGauge);
        int gauge = GameUtil.RateConvert(stock, 0, fullStock, 0, gaugeWidth, true);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_TENANTINFO_TIP2], 54, 160, 1, 22, gauge, 2);
        DrawTenantInfo(g, 123, 151, 4);
        DrawMoney(g, upkeep, ShowsDollars ? dollarsRight : 191, 151);
    }

    void DrawCustomersToNextLevel(Graphics g, int customers)
    {
        int right = 118;
        if (!En() && !LanguageAddVersion())
        {
            // A word stands on each side: both close to the number, whatever its length.
            const int wordWidth = 19, longest = 30;
            int width = g.StringWidth(JInteger.ToString(customers));
            right -= (longest - width) / 2;
            DrawTenantInfo(g, right - width - wordWidth, 176, 6);
        }
        g.SetColor(SC_WINDOW_BLACK);
        g.DrawString(customers, right, 175, Graphics.ANCHOR_RIGHT);
        DrawTenantInfo(g, right + 2, 176, 7);
    }

    void DrawShopProfits(Graphics g)
    {
        var shop = Shop;
        int[] profits = shop.report_benefit_month;
        for (int month = 0; month < AppData.MonthsOfYear; month++) profits[month] = shop.report_month_plus[select_][month] - shop.report_month_minus[select_][month];
        int profit = profits[value1_], ofYear = shop.GetReportYear(select_);
        DrawPageArrows(g, 35);
        TextLayout.Draw(LF(",-10"), g, select_ == 0 ? "今年" : "去年", 29, 52, 58, 12, SC_WINDOW_BLACK, 0, TopLeft);
        DrawAmount(g, "月間利益", YEN("万", profit), 52, SC_WINDOW_BLUE, profit < 0 ? SC_WINDOW_RED : SC_WINDOW_BLACK);
        DrawYearChart(g, profits, 23, 77);
        DrawAmount(g, "年間利益", YEN("万", ofYear), 194, ofYear < 0 ? SC_WINDOW_RED : SC_WINDOW_BLACK, SC_WINDOW_BLACK);
    }

    /// <summary>What stands over and under a year's chart.</summary>
    static void DrawAmount(Graphics g, string name, string amount, int y, int nameColor, int color)
    {
        const int left = 81, right = 220, gap = 4;
        TextLayout.Draw(g, name, left, y, right - g.StringWidth(amount) - gap - left, 12, nameColor, 0);
        g.DrawString(amount, right, y, TopRight, color);
    }

    void DrawModelInfo(Graphics g)
    {
        var model = apdat_.chipModels_K_[value1_];
        apdat_.DrawWindow(g, 222, 183, 0, "ﾃﾅﾝﾄ情報");
        apdat_.DrawBox(g, 17, 68, 224, 191);
        apdat_.DrawBox2(g, 20, 116, 221, 173);
        DrawNameAndLevel(g, model, 0, 52, 47, 137);
        DrawModelIcon(g, model, 33, 79);
        DrawFigures(g, model.income_[0], model.quality_[0], model.topic_[0], model.stock_[0], model.stock_[0], model.upkeep_[0]);
        DrawCustomersToNextLevel(g, model.GetNumNextLvUp(0));
    }
}
