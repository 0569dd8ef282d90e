namespace form;

// Services of a shop: an offer to learn one, the attempt, and the switches of those that it knows.
public partial class SubForm
{
    const int FirstFailureTalk = 82, FirstServiceTalk = 73;
    const int KnowhowOfRate = 15, KnowhowOfWord = 30;

    /// <summary>What an attempt promises, from the easiest: how far the shop may fall short, and the chance in percent.</summary>
    static readonly (int Shortage, int Rate)[] difficulties_ = [(0, 100), (3, 80), (6, 60), (9, 40), (12, 20), (int.MaxValue, 0)];

    static readonly string[] DIFFICULT_MESSAGE = ["とてもやさしい", "やさしい", "ふつう", "むずかしい", "ややきびしい", "きびしい"];

    /// <summary>Frames of an attempt, and what each of them brings; the last one is the end.</summary>
    static readonly int[] serviceDevelop_animeTime = [40, 50, 60, 90, 100, 130];
    const int DevelopFull = 0, DevelopSilence = 1, DevelopResult = 2, DevelopPause = 3, DevelopName = 4;

    /// <summary>The service that the page is about.</summary>
    Service service_ = null!;

    static void AddServicePages()
    {
        Page offer = new(page => page.UpdateOffer(), (page, g) => page.DrawOffer(g), page => page.InitOffer());
        (pages_[TYPE_SERVICE_INTRODUCE], pages_[TYPE_SERVICE_INTRODUCE2]) = (offer with { Keys = NoKeys }, offer);
        pages_[TYPE_SERVICE_ONOFF] = new(page => page.UpdateServices(), (page, g) => page.DrawServices(g), page => page.SetSoftLabel_serviceOnOff());
        pages_[TYPE_SERVICE_CHANGE] = Card(page => page.UpdateServiceOn(), (page, g) => page.DrawServiceOn(g), page => page.InitServiceOn(), _ => new(NoJingle, 64, true));
        pages_[TYPE_SERVICE_DEVELOP] = Card(page => page.UpdateDevelopment(), (page, g) => page.DrawDevelopment(g), page => page.InitDevelopment(), _ => new(NoJingle, serviceDevelop_animeTime[^1], false));
    }

    static int Difficulty(Service service, TenantData shop, int fullKnowhow)
    {
        int knowhow = GameUtil.RateConvert(shop.service_knowhow, 0, fullKnowhow, 0, 100, true);
        int level = GameUtil.RateConvert(shop.tenant_lv, 0, TenantData.LV_MAX - 1, 0, 100, true);
        int shortage = service.challenge_difficult_ - (knowhow + level) * 50 / 100;
        return Array.FindIndex(difficulties_, step => shortage <= step.Shortage);
    }

    public static int GetRateServiceIntroduce(Service service, TenantData t_data) => difficulties_[Difficulty(service, t_data, KnowhowOfRate)].Rate;

    /// <summary>It counts experience more slowly than the chance does.</summary>
    public static string GetStrServiceIntroduce(Service service, TenantData t_data) => DIFFICULT_MESSAGE[Difficulty(service, t_data, KnowhowOfWord)];

    static int SlotOf(int service) => Math.Max(0, Array.IndexOf(Model.service_id, service));
    static bool IsReleased(int slot) => Check(Shop.slot_release, 1 << slot);

    /// <summary>An offer that a shop makes by itself costs a quarter.</summary>
    int Cost => type_ == TYPE_SERVICE_INTRODUCE ? service_.challenge_cost_ / 4 : service_.challenge_cost_;

    void InitOffer()
    {
        int slot = type_ == TYPE_SERVICE_INTRODUCE ? Shop.slot_nowIndex : value1_;
        service_ = apdat_.service[Model.service_id[slot]];
        text_ = LT("<0>を導入したいです", service_.name_);
    }

    void UpdateOffer()
    {
        const int accept = 0;
        if (Sideways != 0) select_ ^= 1;
        if (!Confirmed)
        {
            CloseOnBack();
            return;
        }
        if (select_ != accept) Pop();
        else if (p_data.num_heart < Cost) Push(MakeDialog("ﾊｰﾄが足りません"));
        else
        {
            Pop();
            p_data.SubHeart(Cost);
            Push(new SubForm(TYPE_SERVICE_DEVELOP, service_.id_));
        }
    }

    void DrawOffer(Graphics g)
    {
        const int tail = 4;
        apdat_.DrawWindow(g, 222, 155, 0, "ｻｰﾋﾞｽ導入");
        apdat_.DrawBox(g, 17, 81, 224, 177);
        apdat_.DrawBox2(g, 21, 85, 218, 137);
        DrawShopHeader(g, 68);
        DrawModelIcon(g, Model, 146, 139);
        apdat_.resCom2_.seb[AppData.RESCOM2_SEB_WNDCORNER2]?.DrawFrame(g, 176, 134, apdat_.resCom2_.img, tail, -1);
        TextLayout.Draw(g, text_, 26, 104, 187, 20, SC_WINDOW_BLACK, 0, TopCenter);
        const int wordRoom = 60;
        TextLayout.Draw(LF("11,-15"), g, "難度", 36, 141, 56, 12, SC_WINDOW_BLUE, 0, TopLeft);
        TextLayout.Draw(LF("11"), g, GetStrServiceIntroduce(service_, Shop), (En() ? 108 : 102) - wordRoom / 2, 141, wordRoom, 12, SC_WINDOW_BLACK, 0, TopCenter);
        TextLayout.Draw(g, "費用", 36, 159, 40, 12, SC_WINDOW_BLUE, 0);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_HEARTBAR], 78, 157, 0, 0, 15, 15);
        apdat_.DrawNumImage(g, p_data.num_heart < Cost ? AppData.RESCOM2_SEB_NUMBER05 : Digits, Cost, 111, 160, 0, Graphics.ANCHOR_RIGHT);
        DrawAttempts(g, Shop.service_knowhow + 1);
        DrawCommand(g, "導入する", 75, 181);
        DrawCommand(g, "見送る", 166, 181, 1);
        apdat_.resCom2_.DrawSeb(g, select_ == 0 ? 111 : 195, 186, AppData.RESCOM2_SEB_FINGER_L);
    }

    /// <summary>In the corner, on white: a wide shop's picture reaches under it.</summary>
    void DrawAttempts(Graphics g, int attempt)
    {
        const int digitWidth = 8, end = 218, y = 165;
        bool wordFirst = En() || LanguageAddVersion();
        int width = digitWidth * (attempt < 10 ? 1 : 2), left = end - width - (LanguageAddVersion() ? AttemptWord : 14) - 2;
        g.FillRect(left - 1, y - 2, end - left + 2, 11, Graphics.WHITE);
        DrawNumber(g, attempt, wordFirst ? end : left + width, y);
        DrawNumTime(g, wordFirst ? left : left + width, y);
    }

    /// <summary>Width of the word in languages that came as a table.</summary>
    const int AttemptWord = 30;

    /// <summary>The word that makes a number an attempt.</summary>
    void DrawNumTime(Graphics g, int x, int y)
    {
        const int word = 18;
        if (LanguageAddVersion()) DrawWord(g, "回目", x, y - 2, AttemptWord, 11, SC_WINDOW_BLACK);
        else apdat_.DrawCommonSheet(g, x, y, Digits, AppData.RESCOM2_IMG_NUMBER00, word);
    }

    void DrawIconUp(Graphics g, int x, int y)
    {
        apdat_.DrawCommonSheet(g, x, y, Sheets.Common2.UpBadge, Pictures.Common2.WordUp, 1);
        if (LanguageAddVersion())
            DrawStringBold_colorAndFontSizeAndWidth(g, "UP", x + 1, y + 11, 16, Graphics.GetColorOfRGB(44, 4, 12), Graphics.GetColorOfRGB(246, 246, 246),
                7, CenterMiddle);
    }

    /// <summary>The left key switches the chosen service, if the shop knows it.</summary>
    void SetSoftLabel_serviceOnOff()
    {
        int label = !IsReleased(select_) ? AppData.SOFT_NONE : Shop.service_onOff[select_] ? AppData.SOFT_OFF : AppData.SOFT_ON;
        SetSoftLabels(label, AppData.SOFT_MODORU);
    }

    void UpdateServices()
    {
        int count = Shop.num_serviceEquip;
        if (count > 0) select_ = (select_ + UpDown + count) % count;
        SetSoftLabel_serviceOnOff();
        if (Confirmed)
        {
            if (select_ < count && !IsReleased(select_)) Push(new SubForm(TYPE_SERVICE_INTRODUCE2, select_));
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_ON)) SwitchService(true);
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_OFF)) SwitchService(false);
        else CloseOnBack();
    }

    void SwitchService(bool on)
    {
        Shop.service_onOff[select_] = on;
        SetSoftLabel_serviceOnOff();
        // What it adds is shown first, and then counted.
        if (on) Push(new SubForm(TYPE_SERVICE_CHANGE, Model.service_id[select_]));
        else Shop.SetParamData();
    }

    void DrawServices(Graphics g)
    {
        apdat_.DrawWindow(g, 222, 170, 0, "ｻｰﾋﾞｽ導入");
        apdat_.DrawBox(g, 17, 74, 224, 185);
        DrawShopHeader(g, 59);
        g.DrawString("ｻｰﾋﾞｽ", 68, 81, TopLeft, SC_WINDOW_BLACK);
        g.DrawString("維持費", 155, 81, TopLeft, SC_WINDOW_BLACK);
        g.DrawLine(19, 94, 221, 94, 1, Separator);
        for (int slot = 0; slot < Shop.num_serviceEquip; slot++) DrawServiceRow(g, slot, 107 + 16 * slot);
        DrawCentered(g, IsReleased(select_) ? apdat_.service[Model.service_id[select_]].explain_ : "決定キーで習得に挑戦します", 188);
    }

    void DrawServiceRow(Graphics g, int slot, int y)
    {
        const int onIcon = 2, offIcon = 0;
        var service = apdat_.service[Model.service_id[slot]];
        bool on = Shop.service_onOff[slot], chosen = slot == select_;
        if (chosen)
        {
            g.FillRect(40, y - 8, 168, 16, SC_WINDOW_SELECT);
            apdat_.resCom2_.DrawSeb(g, 209, y, AppData.RESCOM2_SEB_FINGER_L);
        }
        if (IsReleased(slot))
        {
            if (on && Shop.service_id[slot] != Service.HIGHQUALITYITEM_ID) DrawIconUp(g, 23, y - 8);
            else apdat_.DrawCommonSheet(g, 23, y - 8, AppData.RESCOM2_SEB_ICON_ITEM, AppData.RESCOM2_IMG_ICON_ITEM, on ? onIcon : offIcon);
            TextLayout.Draw(g, service.name_, 45, y - 6, on ? 108 : 160, 12, on ? SC_WINDOW_BLACK : SC_WINDOW_GRAY, 0);
        }
        else
        {
            g.DrawString("？？？？", 45, y - 6, TopLeft, SC_WINDOW_BLACK);
            if (chosen) g.DrawImage(apdat_.resCom_.img[AppData.RESCOM_IMG_BUILD_SET_ICON2], 20, y - 10);
        }
        if (on) DrawMoney(g, service.upkeep_, 177, y - 5);
        GameView.AddTouch(g, GameView.ID_SLIST, 39, y - 8, 170, 17, Tv(GameView.VALUE_SELECT, slot), TouchOption.Create(TouchOption.FLAG_MARKER).Margin(0, 0, 0, 0));
    }

    void InitServiceOn()
    {
        StartHop();
        service_ = apdat_.service[value1_];
        text_ = LT("<0>を導入しました。", service_.name_);
    }

    void UpdateServiceOn()
    {
        bool closed = UpdateCard();
        UpdateHop();
        if (!closed) return;
        int slot = SlotOf(value1_);
        Shop.TakeSkill(slot);
        (Shop.service_id[slot], Shop.service_onOff[slot]) = (value1_, true);
        Shop.SetParamData();
        Pop();
    }

    void DrawServiceOn(Graphics g)
    {
        const int iconWidth = 19;
        apdat_.DrawWindow(g, 222, 145, 0, "ｻｰﾋﾞｽ導入");
        apdat_.DrawBox(g, 17, 68, 224, 189);
        g.SetColor(SC_WINDOW_BLACK);
        int left = (DesignSize - g.StringWidth(text_) - iconWidth) / 2;
        DrawIconUp(g, left, 71);
        g.DrawString(text_, left + iconWidth, 73);
        g.DrawImage(apdat_.resCom_.img[Model.img_], DesignSize / 2 - Cell / 2 * Model.size_yoko_, 93);
        DrawTenantInfo(g, 68, 132, 1);
        DrawTenantInfo(g, LanguageAddVersion() ? 62 : 68, 149, 3);
        DrawTenantInfo(g, 68, 166, 5);
        DrawGain(132, Shop.GetQuality(), Shop.quality, service_.quality_);
        DrawGain(149, Shop.GetTopic(), Shop.topic, service_.topic_);
        DrawGain(166, Shop.GetStock_max(), Shop.stock_max, service_.stockMax_);
        DrawCardMark(g, 211, 181);
        GameView.AddTouch(GameView.ID_DLGCMD);

        void DrawGain(int y, int shown, int full, int gain) => DrawGrowth(g, 132, y, shown, Math.Min(full + gain, FigureMax), 170, gain);
    }

    void InitDevelopment()
    {
        service_ = apdat_.service[value1_];
        // The player is told less than is true: the chance counts twice.
        p_data.flg_serviceDevelopSccess = TenantData.FLG_SERVICE_DEVELOP == 1 || GameUtil.Random(100) < 2 * GetRateServiceIntroduce(service_, Shop);
    }

    void UpdateDevelopment()
    {
        const int chime = AppData.RESSOUND_SND_SE_00_KIRAN1;
        bool success = p_data.flg_serviceDevelopSccess, closed = UpdateCard();
        if (!success && frame_ == serviceDevelop_animeTime[DevelopPause]) frame_ = CardCourse.End;
        if (success && frame_ == serviceDevelop_animeTime[DevelopResult]) apdat_.PlaySe(chime);
        if (!closed) return;
        Pop();
        Shop.service_knowhow++;
        if (!success)
        {
            TalkOnce(ref p_data.flg_eventAct2, PlayerData.EVENT_ACT2_INIT_FALSE_SERVICE, FirstFailureTalk);
            return;
        }
        apdat_.PlaySe(chime);
        Shop.TakeSkill(SlotOf(value1_));
        Shop.slot_release |= 1 << SlotOf(value1_);
        Shop.slot_nowIndex = 0;
        while (Shop.slot_nowIndex < TenantData.ITEM_MAX - 1 && IsReleased(Shop.slot_nowIndex)) Shop.slot_nowIndex++;
        Push(new SubForm(TYPE_SERVICE_CHANGE, value1_));
        TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_SCCESSSERVICE, FirstServiceTalk);
    }

    void DrawDevelopment(Graphics g)
    {
        const int barWidth = 102, barHeight = 10;
        apdat_.DrawWindow(g, 222, 155, 0, "ｻｰﾋﾞｽ導入");
        apdat_.DrawBox(g, 17, 81, 224, 195);
        DrawShopHeader(g, 68);
        g.DrawImage(apdat_.resEvent_.img[AppData.RESEVENT_IMG_NEWTENANT_BACK], 30, 86);
        g.DrawImage(apdat_.resCom_.img[Model.img_], DesignSize / 2 - Cell / 2 * Model.size_yoko_, 109);
        var bar = apdat_.resCom2_.img[AppData.RESCOM2_IMG_AREABLOCK_BAR];
        g.DrawImage(bar, 69, 151, 0, 0, barWidth, barHeight);
        g.DrawImage(bar, 70, 152, 1, barHeight, GameUtil.RateConvert(frame_, 0, serviceDevelop_animeTime[DevelopFull] - 1, 0, barWidth - 2, true), barHeight - 2);
        DrawOutcome(g, p_data.flg_serviceDevelopSccess);
        DrawCardMark(g, 212, 186);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }

    void DrawOutcome(Graphics g, bool success)
    {
        const int y = 173, iconWidth = 18, gap = 6;
        int[] stops = serviceDevelop_animeTime;
        if (frame_ < stops[DevelopSilence]) DrawCentered(g, "新サービスを開発中...", y);
        else if (frame_ >= stops[DevelopResult] && frame_ < stops[DevelopPause]) DrawCentered(g, success ? "成功" : "失敗…", y);
        else if (frame_ >= stops[DevelopName] && !success) DrawCentered(g, "失敗…", y);
        else if (frame_ >= stops[DevelopName])
        {
            const string learned = "習得!";
            g.SetColor(SC_WINDOW_BLACK);
            g.PushFont(LettersFor(g, $"{LT(service_.name_)} {LT(learned)}", 172));    // beside the mark that it can be closed
            int name = g.StringWidth(service_.name_), x = (DesignSize - iconWidth - name - gap - g.StringWidth(learned)) / 2;
            DrawIconUp(g, x, y - 2);
            g.DrawString(service_.name_, x + iconWidth, y);
            g.DrawString(learned, x + iconWidth + name + gap, y);
            g.PopFont();
        }
    }
}
