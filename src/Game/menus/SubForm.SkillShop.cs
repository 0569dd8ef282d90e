namespace form;

// The merchant: shops for hearts, plans of special floors for money.
public partial class SubForm
{
    const int AllShopsSoldTalk = 116, NoNewShopsTalk = 11, MerchantAgainTalk = 9, MerchantFirstTalk = 76, MerchantStaysTalk = 56,
        NothingLeftTalk = 10, BlueprintsTalk = 6, MerchantLeavesTalk = 7, BlueprintTalk = 92, FloorBookTalk = 93, TwoBlueprintsTalk = 8;
    const int ModelRows = 4, PlanRows = 5, MostPlansAVisit = 2;

    /// <summary>The merchant came by himself, and has just introduced himself.</summary>
    internal const int OpenedByClock = 1;

    internal readonly List<ChipModel> model_v = [];
    internal readonly List<SpFloor> plans_ = [];

    /// <summary>What <see cref="DrawGoods"/> shows: a name, and a price or an amount.</summary>
    readonly List<(string Name, string Value)> goods_ = [];

    static void AddSkillShopPages()
    {
        pages_[TYPE_SKILL_BUY_TENANT] = new(page => page.UpdateModelShop(), (page, g) => page.DrawModelShop(g), page => page.InitModelShop()) { Keys = (AppData.SOFT_INFO, AppData.SOFT_MODORU), Stays = true };
        pages_[TYPE_SKILL_BUY_SECRET] = new(page => page.UpdatePlanShop(), (page, g) => page.DrawPlanShop(g), page => page.InitPlanShop()) { Stays = true };
    }

    static bool IsForSale(bool offered, int fromLevel) => offered || fromLevel != -1 && p_data.depart_lv >= fromLevel;

    void InitModelShop()
    {
        p_data.flg_newMark &= ~PlayerData.NEWMARK_BUYTENANT;
        model_v.Clear();
        for (int i = 0; i < apdat_.chipModels_K_.Length; i++)
            if (!p_data.chipModel_find[i] && IsForSale(p_data.chipModel_store[i], apdat_.chipModels_K_[i].store_lv_)) model_v.Add(apdat_.chipModels_K_[i]);
        if (model_v.Count == 0)
        {
            Push(MakeTalkForm(p_data.depart_lv == PlayerData.DEPART_LV_MAX ? AllShopsSoldTalk : NoNewShopsTalk, null));
            Pop();
        }
        else if (value1_ != OpenedByClock)
        {
            if (Check(p_data.flg_eventAct, PlayerData.EVENT_ACT_RANKUP_VODEZAR)) Push(MakeTalkForm(MerchantAgainTalk, null));
            else TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_RANKUP_VODEZAR, MerchantFirstTalk);
        }
    }

    void UpdateModelShop()
    {
        MoveInList(ModelRows, Math.Max(model_v.Count, ModelRows) - 1, paging: true);
        var model = select_ < model_v.Count ? model_v[select_] : null;
        if (Confirmed)
        {
            if (model != null && !MayBeStrayClick) BuyModel(model);
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU))
        {
            Pop();
            if (!AppData.FirstTime(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_BUYTENANT2)) return;
            Push(MakeTalkForm(MerchantStaysTalk, null));
            p_data.flg_newMark |= PlayerData.NEWMARK_BUYTENANT;
        }
        else if (model != null && apdat_.IsPushSoftLabel(AppData.SOFT_INFO)) Push(new SubForm(TYPE_TENANT_INFO_BUILD, model.id_));
    }

    static bool IsShareModel(ChipModel model) => AppData.shareBlockTenantID.Contains(model.id_);

    /// <summary>In hearts. A picture of the store that was shared makes some models free.</summary>
    int PriceNow(ChipModel model) => IsShareModel(model) && apdat_.sysSave_.ints[AppData.SYSSAVEI_ZUZUZURI_TWITTED] != 0 ? 0 : model.buy_price_;

    /// <summary>The card that announces it also hands it over.</summary>
    void BuyModel(ChipModel model)
    {
        int price = PriceNow(model);
        if (p_data.num_heart < price)
        {
            if (!IsShareModel(model)) Push("ハートが足りません");
            return;
        }
        Push(new SubForm(TYPE_DEPART_POLICY_EVENT_T, model.id_));
        p_data.SubHeart(price);
        model_v.Remove(model);
        (select_, scrollValue_) = (Math.Min(select_, Math.Max(0, model_v.Count - 1)), Math.Min(scrollValue_, Math.Max(0, model_v.Count - ModelRows)));
        if (model_v.Count > 0) return;
        Push(MakeTalkForm(NothingLeftTalk, null));
        Pop();
    }

    void DrawModelShop(Graphics g)
    {
        apdat_.DrawWindow(g, 222, 200, 0, "月見商会");
        apdat_.DrawBox(g, 17, 54, 224, 201);
        g.DrawString("現在", 122, 41, TopRight, SC_WINDOW_BLACK);
        DrawHeartIcon(g, 126, 39);
        apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, p_data.num_heart, 144, 42);
        for (int i = scrollValue_; i < Math.Min(model_v.Count, scrollValue_ + ModelRows); i++) DrawModelOffer(g, i, 58 + 35 * (i - scrollValue_));
        apdat_.DrawVerticalScroll2(g, 225, 56, 4, 144, scrollValue_, model_v.Count - 1, ModelRows);
        TextLayout.Draw(g, "どの店舗を導入しますか", 64, 204, 150, 13, SC_WINDOW_BLACK, 0);
        DrawMerchant(g, 35, 201);
        apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, 181, 64 + 35 * (select_ - scrollValue_), apdat_.resCom2_.img, -1);
    }

    void DrawHeartIcon(Graphics g, int x, int y) => g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_HEARTBAR], x, y, 0, 0, 15, 15);
    void DrawMerchant(Graphics g, int x, int y) => g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_CHARA_VODEZAR], x, y, 18, 0, 18, 18);

    void DrawModelOffer(Graphics g, int index, int y)
    {
        var model = model_v[index];
        if (index == select_) g.FillRect(94, y, 83, 15, SC_WINDOW_SELECT);
        TextLayout.Draw(g, model.name_, 97, y + 1, 79, 13, SC_WINDOW_BLACK, 0);
        DrawModelIcon(g, model, 30, y);
        DrawIconTenantMath(g, 26, y + 22, model.size_yoko_);
        int price = PriceNow(model);
        if (price == 0 && IsShareModel(model))
        {
            g.DrawString("[シェア済]", 217, y + 1, TopRight, SC_WINDOW_BLUE);
            g.DrawString("無料で購入できます。", 97, y + 18, TopLeft, SC_WINDOW_BLACK);
        }
        else
        {
            DrawHeartIcon(g, 175, y + 17);
            int digits = p_data.num_heart < price ? AppData.RESCOM2_SEB_NUMBER05 : AppData.RESCOM2_SEB_NUMBER00;
            apdat_.DrawNumImage(g, digits, price, 218, y + 20, 0, Graphics.ANCHOR_RIGHT);
        }
        if (index - scrollValue_ < ModelRows - 1) g.FillRect(18, y + 33, 205, 1, Graphics.GetColorOfRGB(185, 229, 245));
        GameView.AddTouch(g, GameView.ID_SLIST, 93, y, 85, 16, Tv(GameView.VALUE_SELECT, index),
            TouchOption.Create(TouchOption.FLAG_MARKER).Margin(75, 47, 1, 19));
    }

    void InitPlanShop()
    {
        plans_.Clear();
        for (int i = 0; i < apdat_.spFloor.Length; i++)
            if (!p_data.spFloor_numFind[i] && IsForSale(p_data.spFloor_store[i], apdat_.spFloor[i].store_lv_)) plans_.Add(apdat_.spFloor[i]);
        ListGoods(plans_, plan => (plan.name_, YEN("万", plan.buy_price_)));
        if (plans_.Count == 0) Pop();
        else Push(MakeTalkForm(BlueprintsTalk, null));
    }

    void ListGoods<T>(List<T> goods, Converter<T, (string, string)> text)
    {
        goods_.Clear();
        goods_.AddRange(goods.ConvertAll(text));
    }

    void UpdatePlanShop()
    {
        if (TakeAnswer() == Yes)
        {
            p_data.flg_newMark |= PlayerData.NEWMARK_SPFLOOR;
            Push(MakeTalkForm(MerchantLeavesTalk, null));
            Pop();
            return;
        }
        MoveInList(PlanRows, plans_.Count - 1);
        if (Confirmed)
        {
            if (!MayBeStrayClick) BuyPlan(plans_[select_]);
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) Push("取引を終了しますか", BUTTONSTR_HAI_IIE);
    }

    void BuyPlan(SpFloor plan)
    {
        if (Money < plan.buy_price_)
        {
            Push("お金が足りません");
            return;
        }
        (select_, scrollValue_) = (0, 0);
        Push(LT("<0>を購入しました!", plan.name_));
        Push(MakeTalkForm(BlueprintTalk, plan.name_));
        Push(new SubForm(TYPE_SPFLOOR_DICTIONARY_TBUY, plan.id_));
        Push(MakeTalkForm(FloorBookTalk, null));
        value1_++;
        p_data.spFloor_numFind[plan.id_] = true;
        p_data.Spend(plan.buy_price_, PlayerData.REPORT_ELSE);
        goods_.RemoveAt(plans_.IndexOf(plan));
        plans_.Remove(plan);
        if (plans_.Count == 0) Push(MakeTalkForm(NothingLeftTalk, null));
        else if (value1_ < MostPlansAVisit) return;
        else
        {
            Push(MakeTalkForm(TwoBlueprintsTalk, null));
            Push(MakeTalkForm(MerchantLeavesTalk, null));
        }
        Pop();
    }

    void DrawPlanShop(Graphics g) => DrawGoods(g, PlanRows, "価格");

    /// <summary>A window with a row for each of the <see cref="goods_"/>.</summary>
    /// <param name="value">Heads the second column.</param>
    void DrawGoods(Graphics g, int rows, string value)
    {
        const int rowHeight = 16, nameX = 50, valueX = 207, gap = 4;
        int top = 96 - rowHeight * (rows - PlanRows) / 2;
        apdat_.DrawWindow(g, 222, 136 + rowHeight * (rows - PlanRows), 0, "月見商会");
        apdat_.DrawBox(g, 17, top - 7, 224, top + 8 + rowHeight * rows);
        DrawMerchant(g, 20, top - 26);
        g.DrawString("名称", 56, top - 21, TopLeft, SC_WINDOW_BLACK);
        g.DrawString(value, 175, top - 21, TopLeft, SC_WINDOW_BLACK);
        for (int i = scrollValue_; i < Math.Min(goods_.Count, scrollValue_ + rows); i++)
        {
            int y = top + rowHeight * (i - scrollValue_);
            if (i == select_) g.FillRect(44, y, 175, rowHeight, SC_WINDOW_SELECT);
            g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_ICON_SECRET], 28, y);
            TextLayout.Draw(g, goods_[i].Name, nameX, y + 2, valueX - nameX - gap - g.StringWidth(goods_[i].Value), 13, SC_WINDOW_BLACK, 0);
            g.DrawString(goods_[i].Value, valueX, y + 2, TopRight, SC_WINDOW_BLACK);
            GameView.AddTouch(g, GameView.ID_SLIST, 44, y, 176, rowHeight, Tv(GameView.VALUE_SELECT, i), TouchOption.Create(TouchOption.FLAG_MARKER).Margin(0, 0, 0, 0));
        }
        DrawScroll(g, 222, top - 5, 4, 16 + rowHeight * rows, goods_.Count, rows, 0, GameView.VALUE_SELECT);
        apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, 220, top + 7 + rowHeight * (select_ - scrollValue_), apdat_.resCom2_.img, -1);
    }
}
