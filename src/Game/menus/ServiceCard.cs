namespace form;

/// <summary>What a service adds to its shop.</summary>
sealed class ServiceCard(TenantData shop) : GrowthCard(NoJingle)
{
    string text_ = "";

    /// <summary>The service that the page is about.</summary>
    Service service_ = null!;

    public override void Init()
    {
        base.Init();
        service_ = apdat_.service[value1_];
        text_ = LT("<0>を導入しました。", service_.name_);
    }

    protected override void Close()
    {
        shop.SwitchOn(service_);
        Pop();
    }

    public override void Draw(Graphics g)
    {
        const int iconWidth = 19;
        DrawWindow(g, 222, 145, "ｻｰﾋﾞｽ導入", 17, 68, 224, 189);
        g.SetColor(SC_WINDOW_BLACK);
        int left = (PageSize - g.StringWidth(text_) - iconWidth) / 2;
        DrawIconUp(g, left, 71);
        g.DrawString(text_, left + iconWidth, 73);
        g.DrawImage(apdat_.resCom_.img[shop.Model.img_], PageSize / 2 - Cell / 2 * shop.Model.size_yoko_, 93);
        DrawTenantInfo(g, 68, 132, 1);
        DrawTenantInfo(g, LanguageAddVersion() ? 62 : 68, 149, 3);
        DrawTenantInfo(g, 68, 166, 5);
        DrawGain(132, shop.GetQuality(), shop.quality, service_.quality_);
        DrawGain(149, shop.GetTopic(), shop.topic, service_.topic_);
        DrawGain(166, shop.GetStock_max(), shop.stock_max, service_.stockMax_);
        DrawCardMark(g, 211, 181);
        GameView.AddTouch(GameView.ID_DLGCMD);

        void DrawGain(int y, int shown, int full, int gain) => DrawGrowth(g, 132, y, shown, Math.Min(full + gain, FigureMax), 170, gain);
    }
}
