namespace form;

/// <summary>What a new regular brings.</summary>
sealed class GiftCard() : CardPage(NoJingle, 60, skips: true, back: false)
{
    const int GiftFrame = 30, OfferFrame = 21;

    public override void Update()
    {
        if (frame_ == 0) apdat_.PlaySe(AppData.RESSOUND_SND_SE_00_KIRAN1);
        base.Update();
    }

    protected override void Close()
    {
        Pop();
        p_data.Receive(apdat_.customer[value1_]);
    }

    public override void Draw(Graphics g)
    {
        var giver = apdat_.customer[value1_];
        DrawEventWindow(g, apdat_.resEvent_.img[Pictures.Event.Board], 60);
        Draw_miniC(g);
        PushUnrolled(g, 149);
        DrawGiftWords(g, giver, giver.regularBonus_param_);
        g.PopClip();
        if (frame_ > GiftFrame) DrawGiftPicture(g, giver.regularBonus_id_, giver.regularBonus_param_);
        bool offers = frame_ >= OfferFrame;
        DrawPerson(g, giver, 167, 138, offers ? 1 : 0, offers ? Sheets.Human.TakesLeft : Sheets.Human.WalkLeft);
        if (offers) DrawWordBalloon(g, apdat_.resCom2_.img[Pictures.Common2.WordForYou], "どうぞ", 166, 100, Graphics.GetColorOfRGB(75, 80, 0));
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_REGULAR_STAR], 159, 114);
        DrawCardMark(g);
    }

    void DrawGiftWords(Graphics g, Customer giver, int gift)
    {
        const string format = "11";
        if (giver.regularBonus_id_ == Customer.REGULAR_BONUS_ID_TENANT)
        {
            const int particle = 12;
            DrawCentered(g, LT("<0>さんに", giver.name_), 149, format: format);
            string shop = LT(apdat_.chipModels_K_[gift].name_);
            int width = g.StringWidth(shop), x = (PageSize - width - (Jp() ? particle : 0)) / 2;
            g.DrawString(shop, x, 165, TopLeft, SC_WINDOW_BLUE);
            if (Jp()) g.DrawString("を", x + width, 165, TopLeft, SC_WINDOW_BLACK);
            DrawCentered(g, p_data.chipModel_find[gift] ? "すすめてもらいました。" : "紹介してもらいました。", 181, format: format);
            return;
        }
        var (first, second) = giver.regularBonus_id_ switch
        {
            Customer.REGULAR_BONUS_ID_CUSTOMER => (LT("<0>さんが", apdat_.customer[gift].name_), "お店に来るようになりました。"),
            Customer.REGULAR_BONUS_ID_HEART => (LT("<0>さんから", giver.name_), LT("ﾊｰﾄを <0> もらいました。", gift)),
            Customer.REGULAR_BONUS_ID_POPULAR => (LT("<0>さんから", giver.name_), LT("人気を <0> もらいました。", gift)),
            Customer.REGULAR_BONUS_ID_CLERK => (LT("<0>さんを", apdat_.clerk[gift].name_), "雇用できるようになりました。"),
            _ => (LT("<0>さんから", giver.name_), LT("<0> もらいました。", YEN("万円", gift))),
        };
        DrawCentered(g, first, 157, format: format);
        DrawCentered(g, second, 173, format: format);
    }

    void DrawGiftPicture(Graphics g, int kind, int gift)
    {
        int markY = TH() ? 83 : 87;
        var res = apdat_.resCom2_;
        switch (kind)
        {
            case Customer.REGULAR_BONUS_ID_TENANT:
                DrawModel(g, apdat_.chipModels_K_[gift], 84);
                break;
            case Customer.REGULAR_BONUS_ID_CUSTOMER:
                DrawPerson(g, apdat_.customer[gift], 120, 116, 0);
                DrawComeFan(g, 102, 77);
                break;
            case Customer.REGULAR_BONUS_ID_HEART or Customer.REGULAR_BONUS_ID_POPULAR:
                if (kind == Customer.REGULAR_BONUS_ID_HEART) g.DrawImage(res.img[AppData.RESCOM2_IMG_HEARTBAR], 84, 83, 0, 0, 15, 15);
                else DrawFansPlate(g, 105, 84);
                apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, gift, 114, 86, 0, Graphics.ANCHOR_CENTER);
                DrawIconRegularBonus01(g, 129, markY);
                break;
            case Customer.REGULAR_BONUS_ID_CLERK:
                apdat_.DrawCommonSheet(g, 120, 116, Sheets.Common2.ClerkLeft, apdat_.clerk[gift].imgId_, 0);
                DrawWordBalloon(g, res.img[Pictures.Common2.WordHireMe], "やとってね", 120, 76, Graphics.GetColorOfRGB(145, 39, 36));
                break;
            case Customer.REGULAR_BONUS_ID_MONEY:
                DrawMoney(g, gift, Jp() ? 106 : 114, 86);
                DrawIconRegularBonus01(g, Jp() ? 142 : 134, markY);
                break;
        }
    }

    void DrawIconRegularBonus01(Graphics g, int x, int y)
    {
        if (LanguageAddVersion()) DrawWord(g, "GET", x, y - 1, 40, 12, Graphics.GetColorOfRGB(171, 51, 73), anchor: LeftMiddle);
        else g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.WordGet], x, y);
    }

    void DrawFansPlate(Graphics g, int right, int y)
    {
        if (apdat_.resCom2_.img[Pictures.Common2.WordFans] is not { } plate) return;
        int x = right - plate.Width;
        g.DrawImage(plate, x, y);
        if (LanguageAddVersion()) DrawWord(g, "人気", x + 1, y, plate.Width - 2, plate.Height, Graphics.GetColorOfRGB(251, 242, 219));
    }
}
