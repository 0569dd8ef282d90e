namespace form;

sealed class ShopListPage : Page
{
    const int ShopRows = 8, ShopColumnPages = 7, MoneyPage = 3;

    /// <summary>Headings over the pages of the list.</summary>
    static readonly (string Text, int X, string Format)[][] shopHeadings_ =
    [
        [("Lv", 144, "11,,"), ("最大在庫", 174, "11,-5,")],
        [("次のﾚﾍﾞﾙまで", 144, "11,-6,")],
        [("品質", 138, "11,,"), ("評判", 186, "11,,")],
        [("価格", 138, "11,,"), ("維持", 186, "11,,")],
        [("ｻｰﾋﾞｽ数", 130, "11,,"), ("ﾎﾞｰﾅｽ数", 178, "11,,")],
        [("月間利益", 146, "11,,")],
        [("年間利益", 146, "11,,")],
    ];

    /// <summary>The shops from the deepest floor to the highest, with their floors' names.</summary>
    (TenantData Shop, string Floor)[] shops_ = [];

    public override void Init()
    {
        shops_ = [.. p_data.tenantData_v.OrderBy(shop => shop.parent.floor).Select(shop => (shop, FloorLabel(shop.parent.floor)))];
        if (shops_.Length == 0)
        {
            Pop();
            Push("現在デパート内に\n施設は存在しません。");
        }
        else p_data.CalNumDepartObj();
    }

    public override void Update()
    {
        const int cameraFrames = 10;
        TestForm.tenantAllNow = cameraFrames;
        frame_++;
        MoveInList(ShopRows, Math.Max(shops_.Length, ShopRows) - 1);
        select_ = Math.Min(select_, shops_.Length - 1);
        TurnPages(ShopColumnPages);
        if (!Confirmed) CloseOnBack();
        else
        {
            FlyTo(shops_[select_].Shop.parent);
            Pop();
        }
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 230, 192, Title("施設一覧", ShopColumnPages), 13, 65, 228, 199);
        DrawPageArrows(g, 31);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_CHARA_HISHO], 28, 45, 16, 0, 16, 20);
        TextLayout.Draw(g, "店舗名", 59, 49, 65, 11, SC_WINDOW_GRAY, 0);
        var headings = shopHeadings_[page_];
        for (int i = 0; i < headings.Length; i++)
        {
            var (text, x, format) = headings[i];
            int right = i + 1 < headings.Length ? headings[i + 1].X : 231;
            TextLayout.Draw(LF(format), g, text, x, 49, right - x - 2, 12, SC_WINDOW_GRAY, 0, TopLeft);
        }
        DrawObjectCounts(g);
        for (int row = scrollValue_; row < Math.Min(scrollValue_ + ShopRows, shops_.Length); row++) DrawShopRow(g, row, 70 + 16 * (row - scrollValue_));
        apdat_.DrawVerticalScroll2(g, 229, 67, 4, 127, scrollValue_, shops_.Length - 1, ShopRows);
        apdat_.resCom2_.DrawSeb(g, 220, 77 + 16 * (select_ - scrollValue_), AppData.RESCOM2_SEB_FINGER_L);
    }

    void FlyTo(Tenant shop)
    {
        var place = Map.GetInstance().GetScreenPosFromAdress(shop.house_number, shop.floor, new());
        place.Add(Cell / 2 * shop.size_yoko[Tenant.ID_TENANT], Cell, 0);
        camera_.CenterCursor(view_.GetGameWidth(), view_.GetGameHeight());
        camera_.SetAutoFocusMode(place);
    }

    void DrawObjectCounts(Graphics g)
    {
        const int behindName = 3, behindCount = 8;
        List<(string Name, int Count)> kinds = [("店舗", p_data.tenantData_v.Count), ("階段", p_data.num_stair)];
        if (p_data.chipModel_find[Tenant.TENANT_ID_ESCALATOR]) kinds.Add(("ｴｽｶﾚｰﾀ", p_data.num_escalator));
        if (p_data.chipModel_find[Tenant.TENANT_ID_ELEVATOR]) kinds.Add(("ｴﾚﾍﾞｰﾀ", p_data.num_elevator));
        DrawPieces(g, 202, [.. kinds.SelectMany(kind => new (string, int, int)[]
            { (LT(kind.Name), behindName, SC_WINDOW_BLUE), (JInteger.ToString(kind.Count), behindCount, SC_WINDOW_BLACK) })]);
    }

    void DrawShopRow(Graphics g, int row, int y)
    {
        var (shop, floor) = shops_[row];
        if (row == select_) g.FillRect(23, y - 2, 191, 16, SC_WINDOW_SELECT);
        if (shop.CanLevelUp) g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_TENANT_BONUS], 17, y - 1, 0, 0, 14, 14);
        else if (shop.ChSlotRelease()) g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_TENANT_SERVICE_ICON], 17, y + 2, 2, 2, 12, 8);
        int letters = LettersFor(g, floor, 21);    // beside the coin
        g.PushFont(letters);
        DrawFloor(g, floor, 53, y + (UsualLetters - letters) / 2, anchor: TopRight);
        g.PopFont();
        const int nameX = 63, qualityX = 136;
        int nameEnd = page_ == MoneyPage ? PriceEnd - SumWidth(shop.GetIncome()) : qualityX;
        TextLayout.Draw(LF("10,-4"), g, shop.parent.chip_tenant!.name_, nameX, y + 1, nameEnd - nameX, 12, SC_WINDOW_BLACK, 0, TopLeft);
        DrawShopColumns(g, shop, y);
        GameView.AddTouch(g, GameView.ID_SLIST, 18, y - 1, 206, 16, Tv(GameView.VALUE_SELECT, row));
    }

    void DrawShopColumns(Graphics g, TenantData shop, int y)
    {
        const int left = 162, right = 209;
        int money = CountsTenThousands ? 187 : 199;    // 万円 follows
        int month = apdat_.save_.ints[AppData.SAVEI_MONTH];
        switch (page_)
        {
            case 0:
                DrawNumber(g, shop.tenant_lv + 1, left, y);
                DrawNumber(g, shop.GetStock_max(), right, y);
                break;
            case 1 when shop.tenant_lv + 1 < TenantData.LV_MAX:
                DrawNumber(g, Math.Max(0, shop.parent.chip_tenant!.GetNumNextLvUp(shop.tenant_lv) - shop.tenant_numCustomer), right, y);
                break;
            case 2:
                DrawNumber(g, shop.GetQuality(), left, y);
                DrawNumber(g, shop.GetTopic(), right, y);
                break;
            case MoneyPage:
                DrawPlainMoney(g, shop.GetIncome(), PriceEnd, y);
                DrawPlainMoney(g, shop.GetUpkeep(), UpkeepEnd, y);
                break;
            case 4:
                DrawNumber(g, shop.service_onOff.Count(on => on), left, y);
                DrawNumber(g, shop.bonus_num, right, y);
                break;
            case 5:
                DrawMoney(g, shop.report_month_plus[0][month] - shop.report_month_minus[0][month], money, y);
                break;
            case 6:
                DrawMoney(g, shop.GetReportYear(0), money, y);
                break;
        }
    }

    // A grown store's prices and upkeep fill the row. There is no room for 円 behind them, nor for a dollar sign before.

    const int PriceEnd = 164, UpkeepEnd = 211;
    static bool CountsTenThousands => Jp() && !ShowsDollars;

    /// <summary>From the point that the drawing kit is given to a sum's end: its mark lies between.</summary>
    static int BehindDigits => ShowsDollars ? 13 : HasCurrencies && !Jp() ? 7 : 11;

    void DrawPlainMoney(Graphics g, int amount, int end, int y)
    {
        int x = end - BehindDigits;
        if (!CountsTenThousands)
        {
            apdat_.DrawMoneyNumImage2(g, Digits, PictureMoney(amount), x, y, 0, Graphics.ANCHOR_RIGHT);
            return;
        }
        DrawNumber(g, amount, x, y);
        apdat_.DrawMoneyIconG(g, x + 1, y);
    }

    static int SumWidth(int amount)
    {
        const int digit = 8, comma = 3;
        int digits = JInteger.ToString(PictureMoney(amount) * (ShowsDollars ? 100 : 1)).Length;
        return digit * digits + (digits > 3 ? comma : 0) + (ShowsDollars ? 0 : BehindDigits);
    }
}
