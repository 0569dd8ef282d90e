namespace form;

/// <summary>The attempt to learn a service.</summary>
sealed class AttemptCard(TenantData shop) : CardPage(NoJingle, serviceDevelop_animeTime[^1])
{
    const int FirstFailureTalk = 82, FirstServiceTalk = 73, Chime = AppData.RESSOUND_SND_SE_00_KIRAN1;

    /// <summary>Frames of an attempt, and what each of them brings; the last one is the end.</summary>
    static readonly int[] serviceDevelop_animeTime = [40, 50, 60, 90, 100, 130];
    const int DevelopFull = 0, DevelopSilence = 1, DevelopResult = 2, DevelopPause = 3, DevelopName = 4;

    /// <summary>The service that the page is about.</summary>
    Service service_ = null!;

    public override void Init()
    {
        service_ = apdat_.service[value1_];
        // The player is told less than is true: the chance counts twice.
        p_data.flg_serviceDevelopSccess = TenantData.FLG_SERVICE_DEVELOP == 1 || GameUtil.Random(100) < 2 * shop.GetRateServiceIntroduce(service_);
    }

    public override void Update()
    {
        base.Update();
        bool success = p_data.flg_serviceDevelopSccess;
        if (!success && frame_ == serviceDevelop_animeTime[DevelopPause]) frame_ = End;
        if (success && frame_ == serviceDevelop_animeTime[DevelopResult]) apdat_.PlaySe(Chime);
    }

    protected override void Close()
    {
        Pop();
        shop.service_knowhow++;
        if (!p_data.flg_serviceDevelopSccess)
        {
            TalkOnce(ref p_data.flg_eventAct2, PlayerData.EVENT_ACT2_INIT_FALSE_SERVICE, FirstFailureTalk);
            return;
        }
        apdat_.PlaySe(Chime);
        shop.Learn(service_);
        Open(SubForm.TYPE_SERVICE_CHANGE, shop, value1_);
        TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_SCCESSSERVICE, FirstServiceTalk);
    }

    /// <summary>The next card would have switched on what was learned.</summary>
    public override bool Settle()
    {
        Close();
        if (p_data.flg_serviceDevelopSccess) shop.SwitchOn(service_);
        return true;
    }

    public override void Draw(Graphics g)
    {
        const int barWidth = 102, barHeight = 10;
        DrawWindow(g, 222, 155, "ｻｰﾋﾞｽ導入", 17, 81, 224, 195);
        DrawShopHeader(g, shop, 68);
        g.DrawImage(apdat_.resEvent_.img[AppData.RESEVENT_IMG_NEWTENANT_BACK], 30, 86);
        g.DrawImage(apdat_.resCom_.img[shop.Model.img_], PageSize / 2 - Cell / 2 * shop.Model.size_yoko_, 109);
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
            int name = g.StringWidth(service_.name_), x = (PageSize - iconWidth - name - gap - g.StringWidth(learned)) / 2;
            DrawIconUp(g, x, y - 2);
            g.DrawString(service_.name_, x + iconWidth, y);
            g.DrawString(learned, x + iconWidth + name + gap, y);
            g.PopFont();
        }
    }
}
