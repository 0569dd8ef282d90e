namespace form;

/// <summary>An offer to learn a service.</summary>
sealed class OfferPage(TenantData shop) : Page
{
    string text_ = "";

    /// <summary>What the shop would gain: nobody likes to pay for a mere name.</summary>
    (string Text, int Gap, int Color)[] gains_ = [];

    /// <summary>The service that the page is about.</summary>
    Service service_ = null!;

    /// <summary>Width of the word in languages that came as a table.</summary>
    const int AttemptWord = 30;

    public override (int, int) Keys => (AppData.SOFT_NONE, FromShop ? AppData.SOFT_NONE : AppData.SOFT_MODORU);

    /// <summary>What a shop offers by itself costs a quarter.</summary>
    bool FromShop => type_ == SubForm.TYPE_SERVICE_INTRODUCE;
    int Cost => FromShop ? service_.challenge_cost_ / 4 : service_.challenge_cost_;

    public override void Init()
    {
        int slot = FromShop ? shop.slot_nowIndex : value1_;
        service_ = apdat_.service[shop.Model.service_id[slot]];
        text_ = LT("<0>を導入したいです", service_.name_);
        gains_ = [.. Gain("品質", service_.quality_), .. Gain("評判", service_.topic_), .. Gain("在庫", service_.stockMax_)];
    }

    static (string Text, int Gap, int Color)[] Gain(string figure, int value) =>
        value == 0 ? [] : [(LT(figure), 0, SC_WINDOW_BLUE), ($"+{value}", 9, SC_WINDOW_BLACK)];

    public override void Update()
    {
        const int accept = 0;
        if (Sideways != 0) select_ ^= 1;
        if (!Confirmed) CloseOnBack();
        else if (MayBeStray) return;
        else if (select_ != accept) Pop();
        else if (p_data.num_heart < Cost) Push("ﾊｰﾄが足りません");
        else
        {
            Pop();
            p_data.SubHeart(Cost);
            Open(SubForm.TYPE_SERVICE_DEVELOP, shop, service_.id_);
        }
    }

    public override void Draw(Graphics g)
    {
        const int tail = 4;
        DrawWindow(g, 222, 155, "ｻｰﾋﾞｽ導入", 17, 81, 224, 177);
        apdat_.DrawBox2(g, 21, 85, 218, 137);
        DrawShopHeader(g, shop, 68);
        DrawModelIcon(g, shop.Model, 146, 139);
        apdat_.resCom2_.seb[AppData.RESCOM2_SEB_WNDCORNER2]?.DrawFrame(g, 176, 134, apdat_.resCom2_.img, tail, -1);
        TextLayout.Draw(g, text_, 26, 104, 187, 20, SC_WINDOW_BLACK, 0, TopCenter);
        DrawPieces(g, 119, gains_);
        int wordRoom = Jp() ? 78 : 60;    // seven letters, or what the longer caption leaves
        TextLayout.Draw(LF("11,-15"), g, "難度", 36, 141, 56, 12, SC_WINDOW_BLUE, 0, TopLeft);
        TextLayout.Draw(LF("11"), g, shop.GetStrServiceIntroduce(service_), (En() ? 108 : 102) - wordRoom / 2, 141, wordRoom, 12, SC_WINDOW_BLACK, 0, TopCenter);
        TextLayout.Draw(g, "費用", 36, 159, 40, 12, SC_WINDOW_BLUE, 0);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_HEARTBAR], 78, 157, 0, 0, 15, 15);
        apdat_.DrawNumImage(g, p_data.num_heart < Cost ? AppData.RESCOM2_SEB_NUMBER05 : Digits, Cost, 111, 160, 0, Graphics.ANCHOR_RIGHT);
        DrawAttempts(g, shop.service_knowhow + 1);
        DrawCommand(g, "導入する", 75, 181);
        DrawCommand(g, "見送る", 166, 181, 1);
        apdat_.resCom2_.DrawSeb(g, select_ == 0 ? 111 : 195, 186, AppData.RESCOM2_SEB_FINGER_L);
    }

    /// <summary>In the corner, on white: a wide shop's picture reaches under it.</summary>
    void DrawAttempts(Graphics g, int attempt)
    {
        const int digitWidth = 8, end = 218, y = 165;
        bool wordFirst = En() || LanguageAddVersion();
        int width = digitWidth * (attempt < 10 ? 1 : 2), left = end - width - (LanguageAddVersion() ? AttemptWord : En() ? 21 : 14) - 2;
        g.FillRect(left - 1, y - 2, end - left + 2, 11, Graphics.WHITE);
        DrawNumber(g, attempt, wordFirst ? end : left + width, y);
        DrawNumTime(g, wordFirst ? left : left + width, y);
    }

    /// <summary>The word that makes a number an attempt.</summary>
    void DrawNumTime(Graphics g, int x, int y)
    {
        const int word = 18;
        if (LanguageAddVersion()) DrawWord(g, "回目", x, y - 2, AttemptWord, 11, SC_WINDOW_BLACK);
        else apdat_.DrawCommonSheet(g, x, y, Digits, AppData.RESCOM2_IMG_NUMBER00, word);
    }
}
