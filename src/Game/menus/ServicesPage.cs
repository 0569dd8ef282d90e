namespace form;

/// <summary>The services of a shop, each with a switch.</summary>
sealed class ServicesPage(TenantData shop) : Page
{
    public override void Init() => SetSoftLabel_serviceOnOff();

    public override void Update()
    {
        int count = shop.num_serviceEquip;
        if (count > 0) select_ = Next(select_, UpDown, count);
        SetSoftLabel_serviceOnOff();
        if (Confirmed)
        {
            if (select_ < count && !shop.IsReleased(select_)) Open(SubForm.TYPE_SERVICE_INTRODUCE2, shop, select_);
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_ON)) SwitchService(true);
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_OFF)) SwitchService(false);
        else CloseOnBack();
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 170, "ｻｰﾋﾞｽ導入", 17, 74, 224, 185);
        DrawShopHeader(g, shop, 59);
        g.DrawString("ｻｰﾋﾞｽ", 68, 81, TopLeft, SC_WINDOW_BLACK);
        g.DrawString("維持費", 155, 81, TopLeft, SC_WINDOW_BLACK);
        g.DrawLine(19, 94, 221, 94, 1, Separator);
        for (int slot = 0; slot < shop.num_serviceEquip; slot++) DrawServiceRow(g, slot, 107 + 16 * slot);
        DrawCentered(g, shop.IsReleased(select_) ? apdat_.service[shop.Model.service_id[select_]].explain_ : "決定キーで習得に挑戦します", 188);
    }

    /// <summary>The left key switches the chosen service, if the shop knows it.</summary>
    void SetSoftLabel_serviceOnOff()
    {
        int label = !shop.IsReleased(select_) ? AppData.SOFT_NONE : shop.service_onOff[select_] ? AppData.SOFT_OFF : AppData.SOFT_ON;
        form_.SetSoftLabels(label, AppData.SOFT_MODORU);
    }

    void SwitchService(bool on)
    {
        shop.service_onOff[select_] = on;
        SetSoftLabel_serviceOnOff();
        // What it adds is shown first, and then counted.
        if (on) Open(SubForm.TYPE_SERVICE_CHANGE, shop, shop.Model.service_id[select_]);
        else shop.SetParamData();
    }

    void DrawServiceRow(Graphics g, int slot, int y)
    {
        const int onIcon = 2, offIcon = 0;
        var service = apdat_.service[shop.Model.service_id[slot]];
        bool on = shop.service_onOff[slot], chosen = slot == select_;
        if (chosen)
        {
            g.FillRect(40, y - 8, 168, 16, SC_WINDOW_SELECT);
            apdat_.resCom2_.DrawSeb(g, 209, y, AppData.RESCOM2_SEB_FINGER_L);
        }
        if (shop.IsReleased(slot))
        {
            if (on && shop.service_id[slot] != Service.HIGHQUALITYITEM_ID) DrawIconUp(g, 23, y - 8);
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
}
