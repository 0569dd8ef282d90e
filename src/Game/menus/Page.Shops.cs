namespace form;

// What several pages show of a shop: its floor, name and level, its picture, money, and its figures.
abstract partial class Page
{
    protected const int IconWidth = 64, IconHeight = 32, Cell = 32;

    protected static readonly int IconBack = Graphics.GetColorOfRGB(187, 229, 242);

    /// <summary>A model that the player has and that doesn't stand in the store; corridors, stairs and doors don't count.</summary>
    protected static bool IsNeverBuilt(int model) => model != Tenant.TENANT_ID_ROUTE
        && AppData.GetInstance().chipModels_K_[model].type_ is < Tenant.TYPE_STAIR or > Tenant.TYPE_ENTRANCE && !p_data.ChTenantExistDepart(model);

    protected long Money => apdat_.save_.lngs[AppData.SAVEL_MONEY];

    /// <summary>A model in a box of two cells: in the middle, or cut off at the right.</summary>
    protected void DrawModelIcon(Graphics g, ChipModel model, int left, int top)
    {
        int width = Cell * model.size_yoko_, x = left + Math.Max(0, (IconWidth - width) / 2);
        var res = apdat_.resCom_;
        g.PushClip(left, top, IconWidth, IconHeight);
        switch (model.type_)
        {
            case Tenant.TYPE_ROUTE when model.id_ == 0: g.DrawImage(res.img[Pictures.Common.StripGround], x, top + 8); break;
            case Tenant.TYPE_ESCALATOR: Centered(Sheets.Common.Escalator); break;
            case Tenant.TYPE_STAIR: Centered(model.id_ == Tenant.TENANT_ID_STAIRS1 ? Sheets.Common.Stairs : Sheets.Common.StairsWide); break;
            case Tenant.TYPE_ELEVATOR: res.seb[Sheets.Common.Elevator]?.DrawFrame(g, x, top, res.img, 1, -1); break;
            default:
                if (model.Check(ChipModel.FLAG_TRAIN)) DrawTrain();
                g.DrawImage(res.img[model.img_], x, top);
                break;
        }
        g.PopClip();

        // A station alone is little more than two pillars.
        void DrawTrain()
        {
            const int nextCar = 40;
            var car = apdat_.resCom2_.img[Pictures.Common2.Train];
            for (int at = 0; at < IconWidth; at += nextCar) g.DrawImage(car, x + at, top + 1);
        }

        void Centered(int sheet)
        {
            if (res.seb[sheet] is not { } seb) return;
            var area = seb.GetBRect(0);
            seb.DrawFrame(g, left + IconWidth / 2 - area.X - area.Width / 2, top + IconHeight / 2 - area.Y - area.Height / 2, res.img, 0, -1);
        }
    }

    /// <summary>Colours of the widths from one to four cells, with that of the ground, for languages without pictures of the words.</summary>
    static readonly (int Color, int Ground)[] widthColors_ =
    [
        (Graphics.GetColorOfRGB(169, 250, 0), Graphics.GetColorOfRGB(0, 79, 0)),
        (Graphics.GetColorOfRGB(250, 210, 0), Graphics.GetColorOfRGB(78, 38, 18)),
        (Graphics.GetColorOfRGB(245, 92, 0), Graphics.GetColorOfRGB(79, 30, 0)),
        (Graphics.GetColorOfRGB(0, 250, 214), Graphics.GetColorOfRGB(0, 42, 96)),
    ];

    /// <summary>How many cells wide a shop is.</summary>
    protected void DrawIconTenantMath(Graphics g, int x, int y, int size)
    {
        const int width = 24, height = 11, room = 40;
        if (!LanguageAddVersion())
        {
            g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.SizeBadges], x, y, 0, height * (size - 1), width, height);
            return;
        }
        var (color, ground) = widthColors_[size - 1];
        DrawTag(g, $"{size}マス", x, y, room, height, color, ground);
    }

    /// <summary>With the room that figures of three digits leave them.</summary>
    protected static readonly (string Text, int Width, int Shift)[] captions_ =
    [
        ("", 0, 0), ("品質 ", 45, -7), ("価格 ", 41, -7), ("評判 ", 41, -1), ("維持費 ", 43, -1), ("在庫  ", 35, -7), ("あと", 16, -1), ("あと　人でﾚﾍﾞﾙｱｯﾌﾟ", 96, 3),
    ];

    /// <param name="value">1 quality, 2 price, 3 fame, 4 upkeep, 5 stock; 6 and 7 the words around the customers that a new level needs.</param>
    protected void DrawTenantInfo(Graphics g, int x, int y, int value)
    {
        if (value < 1 || value >= captions_.Length) return;
        if (LanguageAddVersion())
        {
            var (text, width, shift) = captions_[value];
            DrawWord(g, text, x + shift, y - 2, width, 12, SC_WINDOW_BLUE, anchor: LeftMiddle);
        }
        else apdat_.DrawCommonSheet(g, x, y, AppData.RESCOM2_SEB_TENANTINFO_TIP2, AppData.RESCOM2_IMG_TENANTINFO_TIP2, value);
    }

    protected void DrawIconUp(Graphics g, int x, int y)
    {
        apdat_.DrawCommonSheet(g, x, y, Sheets.Common2.UpBadge, Pictures.Common2.WordUp, 1);
        if (LanguageAddVersion())
            SubForm.DrawStringBold_colorAndFontSizeAndWidth(g, "UP", x + 1, y + 11, 16, Graphics.GetColorOfRGB(44, 4, 12), Graphics.GetColorOfRGB(246, 246, 246),
                7, CenterMiddle);
    }

    protected const int Digits = AppData.RESCOM2_SEB_NUMBER00, FigureMax = 999;

    protected static readonly int Separator = Graphics.GetColorOfRGB(197, 227, 243);

    /// <summary>Texts of the header: a page shows one shop all its life.</summary>
    string? floorText_, numberText_;

    protected static void DrawFloor(Graphics g, string floor, int x, int y, string? format = null, int anchor = TopLeft)
    {
        const int small = 7, lower = 3;
        bool isSmall = Zh_CN();
        if (isSmall) PushFontSize(g, small);
        g.DrawString(format == null ? null : LF(format), floor, x, isSmall ? y + lower : y, anchor, SC_WINDOW_BLACK);
        if (isSmall) BackFontSize(g);
    }

    /// <summary>One line with the floor, the model, the level and which of the model's shops it is.</summary>
    protected void DrawShopHeader(Graphics g, TenantData shop, int y, int floorX = 29, int nameX = 53, int levelX = 143)
    {
        DrawFloor(g, floorText_ ??= FloorLabel(shop.parent.floor), floorX, y, ",-7,");
        DrawNameAndLevel(g, shop.Model, shop.tenant_lv, y, nameX, levelX);
        g.DrawString(LF(",+8"), numberText_ ??= LT("<0>号店", shop.number_shop + 1), 215, y, TopRight, SC_WINDOW_BLACK);
    }

    protected void DrawNameAndLevel(Graphics g, ChipModel model, int level, int y, int nameX, int levelX)
    {
        TextLayout.Draw(g, model.name_, nameX, y, levelX - nameX - 2, 12, SC_WINDOW_BLACK, 0);
        DrawLv(g, levelX, y - 1);
        apdat_.DrawNumImage(g, Digits, level + 1, levelX + 17, y);
    }

    /// <summary>Money as the digit pictures want it: in English yen are counted in thousands.</summary>
    protected static int PictureMoney(int amount) => CountsThousands ? amount * 10 : amount;

    protected void DrawNumber(Graphics g, int value, int x, int y) =>
        apdat_.DrawNumImage(g, value < 0 ? AppData.RESCOM2_SEB_NUMBER05 : Digits, value, x, y, 0, Graphics.ANCHOR_RIGHT);

    protected void DrawMoney(Graphics g, int amount, int x, int y) =>
        apdat_.DrawMoneyNumImage(g, Digits, PictureMoney(amount), x, y, 0, Graphics.ANCHOR_RIGHT);

    protected void DrawFigures(Graphics g, int price, int quality, int fame, int stock, int fullStock, int upkeep)
    {
        const int separator = 15, digitWidth = 8, behindSeparator = 90, emptyGauge = 8, gaugeWidth = 60, dollarsRight = 199;    // they have no unit behind them
        DrawTenantInfo(g, 129, 88, 2);
        DrawMoney(g, price, ShowsDollars ? dollarsRight : Jp() ? 186 : 194, 88);
        DrawTenantInfo(g, 29, 127, 1);
        DrawNumber(g, quality, 94, 127);
        DrawTenantInfo(g, 123, 127, 3);
        g.DrawString(p_data.GetTopicStr(fame), 186, 126, Graphics.ANCHOR_CENTER, SC_WINDOW_BLACK);
        DrawTenantInfo(g, 29, En() ? 149 : 151, 5);    // on one line with the figures over the gauge
        DrawNumber(g, stock, 83, 149);
        apdat_.DrawCommonSheet(g, 83, 150, Digits, AppData.RESCOM2_IMG_NUMBER00, separator);
        DrawNumber(g, fullStock, behindSeparator + digitWidth * JInteger.ToString(fullStock).Length, 149);
        apdat_.DrawCommonSheet(g, 54, 160, AppData.RESCOM2_SEB_TENANTINFO_TIP2, AppData.RESCOM2_IMG_TENANTINFO_TIP2, emptyGauge);
        int gauge = GameUtil.RateConvert(stock, 0, fullStock, 0, gaugeWidth, true);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_TENANTINFO_TIP2], 54, 160, 1, 22, gauge, 2);
        DrawTenantInfo(g, 123, 151, 4);
        DrawMoney(g, upkeep, ShowsDollars ? dollarsRight : 191, 151);
    }

    protected void DrawCustomersToNextLevel(Graphics g, int customers)
    {
        const int y = 175;
        if (customers == 0)
        {
            DrawPieces(g, y, (LT("印をクリックでレベルアップ"), 0, SC_WINDOW_BLACK));
            return;
        }
        if (En())
        {
            DrawPieces(g, y, (LT("あと　人でﾚﾍﾞﾙｱｯﾌﾟ"), 6, SC_WINDOW_BLACK), (JInteger.ToString(customers), 0, SC_WINDOW_BLACK));
            return;
        }
        int right = 118;
        if (!LanguageAddVersion())
        {
            // A word stands on each side: both close to the number, whatever its length.
            const int wordWidth = 19, longest = 30;
            int width = g.StringWidth(JInteger.ToString(customers));
            right -= (longest - width) / 2;
            DrawTenantInfo(g, right - width - wordWidth, 176, 6);
        }
        g.SetColor(SC_WINDOW_BLACK);
        g.DrawString(customers, right, y, Graphics.ANCHOR_RIGHT);
        DrawTenantInfo(g, right + 2, 176, 7);
    }

    /// <summary>In English yen are counted in thousands: "¥40k".</summary>
    protected static bool CountsThousands => HasCurrencies && !ShowsDollars && !Jp();

    /// <summary>From the unit of prices to the one that the player reads.</summary>
    protected static int PriceScale => ShowsDollars ? 100 : CountsThousands ? 10 : 1;

    /// <summary>What a bonus adds to a shop's figures. There is room for two of them.</summary>
    protected static IEnumerable<(string Name, string Gain)> Gains(int quality, int fame, int price)
    {
        (int Figure, int Gain, string Unit)[] gains =
            [(TenantData.PID_QUALITY, quality, ""), (TenantData.PID_TOPIC, fame, ""), (TenantData.PID_INCOME, price * PriceScale, CountsThousands ? "k" : "")];
        return gains.Where(gain => gain.Gain > 0).Take(2).Select(gain => (TenantData.PID_STR[gain.Figure], $"+{gain.Gain}{gain.Unit}"));
    }
}
