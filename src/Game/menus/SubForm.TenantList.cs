namespace form;

// All shops, the store's income and expense, a shop's new level.
public partial class SubForm
{
    const int ShopRows = 8, ShopColumnPages = 7, AccountPages = 2;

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

    static readonly (string Name, int Report)[] accounts_ =
    [
        ("建設費", PlayerData.REPORT_BUILD), ("店舗", PlayerData.REPORT_TENANT), ("店員", PlayerData.REPORT_CLERK),
        ("投資", PlayerData.REPORT_APARTAREA), ("その他", PlayerData.REPORT_ELSE),
    ];

    static readonly int AccountLine = Graphics.GetColorOfRGB(200, 200, 245);

    /// <summary>The shops from the deepest floor to the highest, with their floors' names.</summary>
    (TenantData Shop, string Floor)[] shops_ = [];

    /// <summary>Income and expense as texts; the last row is their sum.</summary>
    readonly string[,] amounts_ = new string[accounts_.Length + 1, 2];

    /// <summary>Price and fame before and after the new level.</summary>
    int[] oldFigures_ = [], newFigures_ = [];

    static void AddTenantListPages()
    {
        pages_[TYPE_TENANT_ALL] = new(page => page.UpdateShops(), (page, g) => page.DrawShops(g), page => page.InitShops());
        pages_[TYPE_TENANT_INCOME] = new(page => page.UpdateAccounts(), (page, g) => page.DrawAccounts(g), page => page.SumUpAccounts());
        pages_[TYPE_TENANT_LVUP] = Card(page => page.UpdateShopLevel(), (page, g) => page.DrawShopLevel(g), page => page.InitShopLevel(), _ => new(Rise, 64, true));
    }

    void InitShops()
    {
        shops_ = [.. p_data.tenantData_v.OrderBy(shop => shop.parent.floor).Select(shop => (shop, FloorLabel(shop.parent.floor)))];
        if (shops_.Length == 0)
        {
            Pop();
            Push(MakeDialog("現在デパート内に\n施設は存在しません。"));
        }
        else p_data.CalNumDepartObj();
    }

    void UpdateShops()
    {
        const int cameraFrames = 10;
        TestForm.tenantAllNow = cameraFrames;
        frame_++;
        MoveInList(ShopRows, Math.Max(shops_.Length, ShopRows) - 1);
        select_ = Math.Min(select_, shops_.Length - 1);
        TurnPages(ShopColumnPages);
        if (!Confirmed)
        {
            CloseOnBack();
            return;
        }
        FlyTo(shops_[select_].Shop.parent);
        Pop();
    }

    void FlyTo(Tenant shop)
    {
        var place = Map.GetInstance().GetScreenPosFromAdress(shop.house_number, shop.floor, new());
        place.Add(Cell / 2 * shop.size_yoko[Tenant.ID_TENANT], Cell, 0);
        camera_.CenterCursor(view_.GetGameWidth(), view_.GetGameHeight());
        camera_.SetAutoFocusMode(place);
    }

    void DrawShops(Graphics g)
    {
        apdat_.DrawWindow(g, 230, 192, 0, Title("施設一覧", ShopColumnPages));
        apdat_.DrawBox(g, 13, 65, 228, 199);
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

    void DrawObjectCounts(Graphics g)
    {
        const int y = 202, behindName = 3, behindCount = 8;
        List<(string Name, int Left, int Right, int Count)> kinds = [("店舗", 14, 60, p_data.tenantData_v.Count), ("階段", Jp() ? 68 : 64, 112, p_data.num_stair)];
        if (p_data.chipModel_find[3]) kinds.Add(("ｴｽｶﾚｰﾀ", 116, 170, p_data.num_escalator));
        if (p_data.chipModel_find[4]) kinds.Add(("ｴﾚﾍﾞｰﾀ", 176, 230, p_data.num_elevator));
        if (LanguageAddVersion())
        {
            DrawPieces(g, y, [.. kinds.SelectMany(kind => new (string, int, int)[]
                { (LT(kind.Name), behindName, SC_WINDOW_BLUE), (JInteger.ToString(kind.Count), behindCount, SC_WINDOW_BLACK) })]);
            return;
        }
        foreach (var (name, left, right, count) in kinds)
        {
            int room = Math.Max(14, g.StringWidth(JInteger.ToString(count)) + 2);
            TextLayout.Draw(g, name, left, y, right - left - room, 12, SC_WINDOW_BLUE, 0);
            g.SetColor(SC_WINDOW_BLACK);
            g.DrawString(count, right, y, TopRight);
        }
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
        g.DrawString(LF("10,-4"), shop.parent.chip_tenant!.name_, 63, y + 1, TopLeft, SC_WINDOW_BLACK);
        DrawShopColumns(g, shop, y);
        GameView.AddTouch(g, GameView.ID_SLIST, 18, y - 1, 206, 16, Tv(GameView.VALUE_SELECT, row));
    }

    void DrawShopColumns(Graphics g, TenantData shop, int y)
    {
        const int left = 162, right = 209;
        int money = Jp() ? 187 : 199;    // 万円 follows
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
            case 3:
                DrawPlainMoney(g, shop.GetIncome(), Jp() ? 144 : 156, y);
                DrawPlainMoney(g, shop.GetUpkeep(), money, y);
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

    void DrawPlainMoney(Graphics g, int amount, int x, int y) =>
        apdat_.DrawMoneyNumImage2(g, Digits, PictureMoney(amount), x, y, 0, Graphics.ANCHOR_RIGHT);

    /// <summary>Of this month on the first page, of this year on the second.</summary>
    void SumUpAccounts()
    {
        int month = apdat_.save_.ints[AppData.SAVEI_MONTH];
        for (int side = 0; side < 2; side++)
        {
            long sum = 0;
            for (int i = 0; i < accounts_.Length; i++)
            {
                int[][] months = p_data.player_income[0][accounts_[i].Report];
                long amount = page_ == 0 ? months[month][side] : months.Sum(book => (long)book[side]);
                amounts_[i, side] = YEN("万", amount);
                sum += amount;
            }
            amounts_[accounts_.Length, side] = YEN("万", sum);
        }
        text_ = LT("<0>人", page_ == 0 ? p_data.depart_month_numCostomer[month] : p_data.numCustomer_year);
    }

    void UpdateAccounts()
    {
        frame_++;
        if (TurnPages(AccountPages)) SumUpAccounts();
        CloseOnSelectOrBack();
    }

    void DrawAccounts(Graphics g)
    {
        apdat_.DrawWindow(g, 221, 161, 0, Title("収支一覧", AccountPages));
        apdat_.DrawBox(g, 18, 75, 224, 180);
        DrawPageArrows(g, 47);
        g.DrawString(page_ == 0 ? "月間" : "年間", 29, 61, TopLeft, SC_WINDOW_BLACK);
        TextLayout.Draw(LF(",+8"), g, "収入", 98, 61, 56, 12, SC_WINDOW_GRAY, 0, TopLeft);
        TextLayout.Draw(LF(",-8"), g, "支出", 174, 61, 56, 12, SC_WINDOW_GRAY, 0, TopLeft);
        for (int i = 0; i <= accounts_.Length; i++)
        {
            int y = 82 + 16 * i;
            bool isSum = i == accounts_.Length;
            if (!isSum) g.DrawLine(24, y + 14, 216, y + 14, 1, AccountLine);
            g.DrawString(LF("11"), isSum ? "合計" : accounts_[i].Name, 29, y, TopLeft, isSum ? SC_WINDOW_BLUE : SC_WINDOW_BLACK);
            Amount(amounts_[i, 0], 146, y, SC_WINDOW_BLUE);
            Amount(amounts_[i, 1], 216, y, SC_WINDOW_RED);
        }
        g.DrawString("来客数", 48, 184, TopLeft, SC_WINDOW_BLUE);
        g.DrawString(text_, 194, 184, TopRight, SC_WINDOW_BLUE);

        void Amount(string text, int right, int y, int color)
        {
            const int widest = 66;
            int letters = LettersFor(g, text, widest);
            g.PushFont(letters);
            g.DrawString(text, right, y + (UsualLetters - letters) / 2, TopRight, color);
            g.PopFont();
        }
    }

    void InitShopLevel()
    {
        StartHop();
        (oldFigures_, newFigures_) = (PriceAndFame(Shop.tenant_lv - 1), PriceAndFame(Shop.tenant_lv));

        static int[] PriceAndFame(int level)
        {
            int[] figures = GetTenantParamLv(Shop, level);
            return [figures[TenantData.PID_INCOME] * PriceScale, figures[TenantData.PID_TOPIC]];
        }
    }

    /// <summary>From the unit of prices to the one that the player reads.</summary>
    static int PriceScale => !HasCurrencies ? 1 : ShowsDollars ? 100 : Jp() ? 1 : 10;

    void UpdateShopLevel()
    {
        bool closed = UpdateCard();
        UpdateHop();
        if (!closed) return;
        Pop();
        if (Shop.tenant_bonusParam[TenantData.BONUSP_BONUS] > 0) Push(new SubForm(TYPE_TENANT_BONUS, value1_));
    }

    void DrawShopLevel(Graphics g)
    {
        const int unit = 16, priceY = 124, fameY = 147, figureX = 127, differenceX = 178;
        apdat_.DrawWindow(g, 222, 155, 0, "レベルアップ");
        GameView.AddTouch(GameView.ID_DLGCMD);
        apdat_.DrawBox(g, 19, 63, 224, 176);
        apdat_.DrawBox2(g, 25, 114, 217, 167);
        DrawModelIcon(g, Model, 44, 74);
        DrawLvUp(g, 51, 68);
        TextLayout.Draw(g, Model.name_, 114, 77, 106, 12, SC_WINDOW_BLACK, 0, TopCenter);
        DrawLv(g, 154, 93);
        apdat_.DrawNumImage(g, Digits, Shop.tenant_lv + 1, 171, 94);
        DrawTenantInfo(g, 60, priceY, 2);
        DrawTenantInfo(g, LanguageAddVersion() ? 54 : 55, fameY, 3);
        if (!ShowsDollars) apdat_.DrawCommonSheet(g, 130, priceY, Digits, AppData.RESCOM2_IMG_NUMBER00, unit);
        DrawGrowth(g, figureX, priceY, oldFigures_[0], Math.Min(newFigures_[0], FigureMax * PriceScale), differenceX, newFigures_[0] - oldFigures_[0]);
        DrawGrowth(g, figureX, fameY, oldFigures_[1], Math.Min(newFigures_[1], FigureMax), differenceX, newFigures_[1] - oldFigures_[1]);
        if (frame_ < CardCourse.End) return;
        DrawCommand(g, "次へ", 120, 181);
        apdat_.resCom2_.DrawSeb(g, 145, 186, AppData.RESCOM2_SEB_FINGER_L);
    }
}
