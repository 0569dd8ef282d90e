namespace form;

/// <summary>Shops for hearts.</summary>
sealed class ModelShop() : MerchantPage(AppData.SOFT_INFO)
{
    const int AllShopsSoldTalk = 116, NoNewShopsTalk = 11, MerchantAgainTalk = 9, MerchantFirstTalk = 76, MerchantStaysTalk = 56, ModelRows = 4;

    internal readonly List<ChipModel> model_v = [];

    public override void Init()
    {
        p_data.flg_newMark &= ~PlayerData.NEWMARK_BUYTENANT;
        model_v.Clear();
        for (int i = 0; i < apdat_.chipModels_K_.Length; i++)
            if (!p_data.chipModel_find[i] && IsForSale(p_data.chipModel_store[i], apdat_.chipModels_K_[i].store_lv_)) model_v.Add(apdat_.chipModels_K_[i]);
        if (model_v.Count == 0 || value1_ == SubForm.OpenedByClock) return;
        if (Check(p_data.flg_eventAct, PlayerData.EVENT_ACT_RANKUP_VODEZAR)) Talk(MerchantAgainTalk);
        else TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_RANKUP_VODEZAR, MerchantFirstTalk);
    }

    public override void Update()
    {
        if (model_v.Count == 0)    // he says so when it is his turn: on his first visit he is announced before
        {
            Talk(p_data.depart_lv == PlayerData.DEPART_LV_MAX ? AllShopsSoldTalk : NoNewShopsTalk);
            Pop();
            return;
        }
        var model = ChooseIn(model_v, ModelRows);
        if (Confirmed)
        {
            if (model != null && !MayBeStray) BuyModel(model);
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU))
        {
            Pop();
            if (!AppData.FirstTime(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_BUYTENANT2)) return;
            Talk(MerchantStaysTalk);
            p_data.flg_newMark |= PlayerData.NEWMARK_BUYTENANT;
        }
        else if (model != null && apdat_.IsPushSoftLabel(AppData.SOFT_INFO)) Open(SubForm.TYPE_TENANT_INFO_BUILD, model.id_);
    }

    /// <summary>Who leaves during his first visit finds the way back to him by the mark.</summary>
    public override bool Settle()
    {
        if (!Check(p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_BUYTENANT2)) p_data.flg_newMark |= PlayerData.NEWMARK_BUYTENANT;
        return base.Settle();
    }

    (int Row, int Update) lastClick_;

    /// <summary>Hearts don't come back: a double click only marks its row.</summary>
    public override bool OnTouchEvent(TouchEvent e)
    {
        const int doubleClick = 8;
        if (e is not { type: TouchEvent.TYPE_UP, component.id: GameView.ID_SLIST }) return true;
        bool isSecond = e.component.value == lastClick_.Row && form_.update_ - lastClick_.Update < doubleClick;
        lastClick_ = (e.component.value, form_.update_);
        return !isSecond;
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 200, "月見商会", 17, 54, 224, 201);
        g.DrawString("現在", 122, 41, TopRight, SC_WINDOW_BLACK);
        DrawHeartIcon(g, 126, 39);
        apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, p_data.num_heart, 144, 42);
        for (int i = scrollValue_; i < Math.Min(model_v.Count, scrollValue_ + ModelRows); i++) DrawModelOffer(g, i, 58 + 35 * (i - scrollValue_));
        apdat_.DrawVerticalScroll2(g, 225, 56, 4, 144, scrollValue_, model_v.Count - 1, ModelRows);
        TextLayout.Draw(g, "どの店舗を導入しますか", 64, 204, 150, 13, SC_WINDOW_BLACK, 0);
        DrawMerchant(g, 35, 201);
        apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, 181, 64 + 35 * (select_ - scrollValue_), apdat_.resCom2_.img, -1);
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
        Open(SubForm.TYPE_DEPART_POLICY_EVENT_T, model.id_);
        p_data.SubHeart(price);
        model_v.Remove(model);
        (select_, scrollValue_) = (Math.Min(select_, Math.Max(0, model_v.Count - 1)), Math.Min(scrollValue_, Math.Max(0, model_v.Count - ModelRows)));
        if (model_v.Count > 0) return;
        Talk(NothingLeftTalk);
        Pop();
    }

    void DrawHeartIcon(Graphics g, int x, int y) => g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_HEARTBAR], x, y, 0, 0, 15, 15);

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
            // Hearts bring it into the list of buildings; there it costs money.
            apdat_.resCom2_.seb[Sheets.Common2.MenuIcons]?.DrawFrame(g, 94, y + 15, apdat_.resCom2_.img, 0, -1);
            TextLayout.Draw(g, BuildPage.PriceFrom(model.build_cost_), 111, y + 18, 62, 13, SC_WINDOW_GRAY, 0);
            DrawHeartIcon(g, 175, y + 17);
            int digits = p_data.num_heart < price ? AppData.RESCOM2_SEB_NUMBER05 : AppData.RESCOM2_SEB_NUMBER00;
            apdat_.DrawNumImage(g, digits, price, 218, y + 20, 0, Graphics.ANCHOR_RIGHT);
        }
        if (index - scrollValue_ < ModelRows - 1) g.FillRect(18, y + 33, 205, 1, Graphics.GetColorOfRGB(185, 229, 245));
        GameView.AddTouch(g, GameView.ID_SLIST, 93, y, 85, 16, Tv(GameView.VALUE_SELECT, index),
            TouchOption.Create(TouchOption.FLAG_MARKER).Margin(75, 47, 1, 19));
    }
}
