namespace form;

// Cards that announce what happened to the store: each plays its course, then waits to be closed; some hand over a gift.
public partial class SubForm
{
    const int BasementTalk = 74, HireClerksTalk = 125, GiftsTalk = 61, QuibbetTalk = 113, DelvaneTalk = 112, GivesShopTalk = 123,
        GivesFriendTalk = 120, GivesHeartsTalk = 122, GivesMoneyTalk = 121;
    const int UpperFloors = 0, Basement = 1, Width = 2;
    const int Walk = 16, WalkFrames = 4, PeopleInRow = 17, GiftFrame = 30, OfferFrame = 21;

    /// <summary>Frames of the new people's card: its words are there, and everybody has arrived.</summary>
    static readonly int[] eventComeCustomer_animeTime = [50, 75];

    static ApartArea? apart_area;

    /// <summary>The new people of a card: its own copy, for the turn of the month fills the shared list anew.</summary>
    Customer[] arrivals_ = [];

    static void AddCardPages()
    {
        pages_[TYPE_EVENT_EXPAND] = Card(page => page.UpdateExpand(), (page, g) => page.DrawExpand(g), page => page.Init_miniC(), _ => new(Joy, 40, false));
        pages_[TYPE_EVENT_NEWCUSTOMER] = Card(page => page.UpdateNewCustomer(), (page, g) => page.DrawNewCustomer(g), page => page.InitNewCustomer(), _ => new(Joy, eventComeCustomer_animeTime[^1], true));
        pages_[TYPE_EVENT_NEWREGULAR] = Card(page => page.UpdateNewRegular(), (page, g) => page.DrawNewRegular(g), page => page.InitRegular(), _ => new(Joy, 60, true, Back: false));
        pages_[TYPE_EVENT_NEWREGULAR_BONUS] = Card(page => page.UpdateGift(), (page, g) => page.DrawGift(g), page => page.InitRegular(), _ => new(NoJingle, 60, true, Back: false));
        Page project = Card(page => page.UpdateProject(), (page, g) => page.DrawProject(g), page => page.Init_miniC(), _ => new(NoJingle, 40, false)) with { Keys = (AppData.SOFT_NONE, AppData.SOFT_MODORU) };
        pages_[TYPE_EVENT_PROJECT_WEATHER] = pages_[TYPE_EVENT_PROJECT_BUSINESS] = project;
    }

    /// <summary>The window of all cards, with a picture on top.</summary>
    void DrawEventWindow(Graphics g, Image? picture, int y = 61)
    {
        apdat_.DrawWindow(g, 204, 176, 0, "イベント");
        apdat_.DrawBox(g, 26, 52, 215, 202);
        g.DrawImage(picture, 30, y);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }

    void DrawCentered(Graphics g, string text, int y, int color = SC_WINDOW_BLACK, string? format = null)
    {
        const int margin = 13;
        g.SetColor(color);
        TextLayout.Draw(format == null ? null : LF(format), g, text, margin, y, DesignSize - 2 * margin, 12, color, 0, TopCenter);
    }

    /// <summary>Words before a picture.</summary>
    void DrawPlate(Graphics g, string text, int y)
    {
        const int room = 5, height = 15, widest = 90;    // between the people at both sides
        int word = Math.Min(g.StringWidth(text), widest), width = word + 2 * room, x = (DesignSize - width) / 2;
        g.FillRect(x, y - 2, width, height, Graphics.WHITE);
        g.DrawRect(x - 1, y - 3, width + 1, height + 1, SC_WINDOW_BLUE);
        TextLayout.Draw(g, text, x + room, y, word, 12, SC_WINDOW_BLACK, 0, TopCenter);
    }

    int Step4 => frame_ % Walk / WalkFrames;

    /// <summary>A person of the customer table, from the front.</summary>
    void DrawPerson(Graphics g, Customer person, int x, int y, int frame, int sheet = Sheets.Human.WalkLeft) =>
        apdat_.DrawSeb(g, x, y, apdat_.resHuman_.seb[sheet], apdat_.resHuman_.img[person.imgId_], frame);

    void UpdateExpand()
    {
        Update_miniC();
        if (!UpdateCard()) return;
        Pop();
        switch (value1_)
        {
            case UpperFloors:
                PlayerData.now_FNum += 4;
                OpenClerks();
                break;
            case Basement:
                PlayerData.now_BFNum += 3;
                TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_UNDERG, BasementTalk);
                break;
            case Width:
                for (int i = 0; i < 4; i++)
                {
                    PlayerData.now_HNNum += 2;
                    Map.GetInstance().SetInitDepartEntrance(PlayerData.now_HNNum);
                }
                break;
        }
        camera_.SetCameraLimitData();
    }

    void OpenClerks()
    {
        if (!AppData.FirstTime(ref p_data.flg_game, PlayerData.GAME_OPEN_CLERK)) return;
        p_data.flg_newMark |= PlayerData.NEWMARK_CHANGECLERK;
        apdat_.frmTest_.Regist_topHelp(LT("ﾒﾆｭｰ｢店員変更｣が追加されました"), 60);
        Push(MakeTalkForm(HireClerksTalk, null));
    }

    /// <summary>A talk that is held once in a game.</summary>
    void TalkOnce(ref int flags, int bit, int talk, string? arg = null)
    {
        if (AppData.FirstTime(ref flags, bit)) Push(MakeTalkForm(talk, arg));
    }

    void DrawExpand(Graphics g)
    {
        DrawEventWindow(g, apdat_.resEvent_.img[Pictures.Event.Board]);
        if (value1_ <= Width) DrawIconProject(g, 108, 74, value1_ + 1);
        DrawPlate(g, "拡張権利", 103);
        Draw_miniC(g);
        PushUnrolled(g, 147);
        if (value1_ == Width) DrawCentered(g, "横幅が広くなりました!!", 163);
        else
        {
            string floors = value1_ == Basement ? "地下3階までの建築が" : PlayerData.now_FNum > 4 ? "12階までの建築が" : "8階までの建築が";
            DrawCentered(g, floors, 155);
            DrawCentered(g, "可能になりました!!", 173);
        }
        g.PopClip();
        DrawCardMark(g);
    }

    void InitNewCustomer()
    {
        apart_area = apdat_.apart_area[value1_];
        arrivals_ = [.. customer_v];
    }

    void UpdateNewCustomer()
    {
        if (UpdateCard()) Pop();
        else CloseOnBack();
    }

    void DrawNewCustomer(Graphics g)
    {
        DrawEventWindow(g, apdat_.resEvent_.img[Pictures.Event.Arrivals]);
        g.ClipRect(77, 64, 133, 79, push: true);
        for (int i = 0; i < arrivals_.Length; i++)
        {
            int x = GameUtil.RateConvert(frame_, 0, eventComeCustomer_animeTime[1], 216 + PeopleInRow * i, 98 + PeopleInRow * i, true);
            if (x > 226) break;
            DrawPerson(g, arrivals_[i], x, 133, Step4);
            if (i == 0 && frame_ > eventComeCustomer_animeTime[1]) DrawComeFan(g, x - 17, 94 + Step4 % 2);
        }
        g.PopClip();
        PushUnrolled(g, 158, 28, eventComeCustomer_animeTime[0]);
        DrawCentered(g, LT("<0>から新しい利用客が", apart_area!.name_), 158, format: "10");
        DrawCentered(g, "来れるようになりました。", 174, format: "10");
        g.PopClip();
        DrawCardMark(g);
    }

    void DrawComeFan(Graphics g, int x, int y) => DrawWordBalloon(g, apdat_.resEvent_.img[Pictures.Event.WordCantWait], "たのしみ", x + 19, y, Graphics.GetColorOfRGB(61, 10, 54));

    void InitRegular()
    {
        customer_select = apdat_.customer[value1_];
        Init_miniC();
    }

    void UpdateNewRegular()
    {
        Update_miniC();
        if (!UpdateCard())
        {
            CloseOnBack();
            return;
        }
        var regular = customer_select!;
        Pop();
        if (regular.regularBonus_id_ == Customer.REGULAR_BONUS_ID_NONE) return;
        string store = apdat_.save_.strs[AppData.SAVES_NAME];
        var (bit, talk) = regular.regularBonus_id_ switch
        {
            Customer.REGULAR_BONUS_ID_TENANT => (PlayerData.EVENT_ACT2_RBONUS_TENANT, GivesShopTalk),
            Customer.REGULAR_BONUS_ID_CUSTOMER => (PlayerData.EVENT_ACT2_RBONUS_FREND, GivesFriendTalk),
            Customer.REGULAR_BONUS_ID_HEART => (PlayerData.EVENT_ACT2_RBONUS_HEART, GivesHeartsTalk),
            Customer.REGULAR_BONUS_ID_MONEY => (PlayerData.EVENT_ACT2_RBONUS_MONEY, GivesMoneyTalk),
            _ => (0, 0),
        };
        if (bit != 0 && AppData.FirstTime(ref p_data.flg_eventAct2, bit))
        {
            var words = MakeTalkForm(talk, store);
            words.humanCharaIndex_ = regular.id_;
            Push(words);
        }
        Push(new SubForm(TYPE_EVENT_NEWREGULAR_BONUS, regular.id_));
    }

    void DrawNewRegular(Graphics g)
    {
        var regular = customer_select!;
        DrawEventWindow(g, apdat_.resCom2_.img[Pictures.Common2.Hall]);
        DrawPerson(g, regular, 120, 118, Step4);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_REGULAR_STAR], 112, 94);
        DrawWordBalloon(g, apdat_.resEvent_.img[Pictures.Event.WordHello], "よろしく", 120, 79 + Step4 % 2, Graphics.GetColorOfRGB(16, 56, 58));
        Draw_miniC(g);
        PushUnrolled(g, 149);
        string number = $"{regular.id_} {LT(regular.name_)}";
        DrawCentered(g, Jp() ? $"No.{number}さん" : LT("No.<0>", number), 149, format: "10");
        DrawCentered(g, LT("<0>に満足して", apdat_.chipModels_K_[value2_ != 0 ? value2_ : regular.regular_chipModelId].name_), 165, format: "10");
        DrawCentered(g, "ごひいきの常連になりました!!", 181, SC_WINDOW_BLUE, "10");
        g.PopClip();
        DrawCardMark(g);
    }

    void UpdateGift()
    {
        if (frame_ == 0) apdat_.PlaySe(AppData.RESSOUND_SND_SE_00_KIRAN1);
        Update_miniC();
        if (!UpdateCard()) return;
        var regular = customer_select!;
        Pop();
        Receive(regular.regularBonus_id_, regular.regularBonus_param_);
        TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_REGULARBONUS, GiftsTalk);
        if (regular.regularBonus_id_ != Customer.REGULAR_BONUS_ID_CUSTOMER) return;
        if (regular.regularBonus_param_ == Customer.ID_QUIBBET) Push(MakeTalkForm(QuibbetTalk, null));
        if (regular.regularBonus_param_ == Customer.ID_DELVANE) Push(MakeTalkForm(DelvaneTalk, null));
    }

    void Receive(int kind, int gift)
    {
        switch (kind)
        {
            case Customer.REGULAR_BONUS_ID_TENANT: p_data.DiscoverTenant(apdat_.chipModels_K_[gift]); break;
            case Customer.REGULAR_BONUS_ID_CUSTOMER: p_data.DiscovertCustomer(apdat_.customer[gift]); break;
            case Customer.REGULAR_BONUS_ID_HEART: p_data.AddHeart(gift); break;
            case Customer.REGULAR_BONUS_ID_POPULAR: p_data.Cal_departSalePoint(PlayerData.SALEPID_REGULARBONUS, gift); break;
            case Customer.REGULAR_BONUS_ID_CLERK: p_data.DiscoverClerk(apdat_.clerk[gift]); break;
            case Customer.REGULAR_BONUS_ID_MONEY:
                p_data.Earn(gift, PlayerData.REPORT_ELSE);
                break;
        }
    }

    void DrawGift(Graphics g)
    {
        var giver = customer_select!;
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
            int width = g.StringWidth(shop), x = (DesignSize - width - (Jp() ? particle : 0)) / 2;
            g.DrawString(shop, x, 165, TopLeft, SC_WINDOW_BLUE);
            if (Jp()) g.DrawString("を", x + width, 165, TopLeft, SC_WINDOW_BLACK);
            DrawCentered(g, "紹介してもらいました。", 181, format: format);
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

    /// <summary>A building in the middle of a card. Escalator and elevator are sheets, all others pictures.</summary>
    void DrawModel(Graphics g, ChipModel model, int y)
    {
        if (model.type_ is Tenant.TYPE_ESCALATOR or Tenant.TYPE_ELEVATOR)
        {
            bool elevator = model.type_ == Tenant.TYPE_ELEVATOR;
            apdat_.DrawSeb(g, elevator ? 104 : 92, y, apdat_.resCom_.seb[model.seb_], apdat_.resCom_.img[model.img_], elevator ? 1 : 0);
        }
        else if (model.type_ == Tenant.TYPE_STAIR) DrawModelIcon(g, model, (DesignSize - IconWidth) / 2, y);    // their picture holds both directions
        else g.DrawImage(apdat_.resCom_.img[model.img_], DesignSize / 2 - 16 * model.size_yoko_, y);
    }

    void UpdateProject()
    {
        Update_miniC();
        if (UpdateCard()) Pop();
        else CloseOnBack();
    }

    void DrawProject(Graphics g)
    {
        bool weather = type_ == TYPE_EVENT_PROJECT_WEATHER;
        DrawEventWindow(g, apdat_.resEvent_.img[Pictures.Event.Board]);
        DrawIconProject(g, 108, 81, weather ? 4 : 5);
        Draw_miniC(g);
        PushUnrolled(g, 147);
        DrawCentered(g, weather ? "悪天候でもお客さんが" : "お客さんが不景気に", 153);
        DrawCentered(g, weather ? "来やすくなりました!!" : "影響されにくくなりました!!", 173);
        g.PopClip();
        DrawCardMark(g);
    }
}
