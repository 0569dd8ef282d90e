namespace form;

/// <summary>The yearly ranking of all stores.</summary>
sealed class SaleResultCard(TenantData shop) : CardPage(NoJingle, saleResult_animeTime[^1])
{
    const int PrizeFrame = 143;

    /// <summary>Frames in which digits roll, the rank stands, and the end.</summary>
    static readonly int[] saleResult_animeTime = [20, 120, 135];

    public override void Init() => p_data.RankStore(shop);

    protected override void Close()
    {
        Pop();
        p_data.ReceivePrize();
    }

    public override void Draw(Graphics g)
    {
        var model = shop.Model;
        DrawWindow(g, 222, 162, "結果発表", 17, 60, 224, 182);
        GameView.AddTouch(GameView.ID_DLGCMD);
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.Hall], 30, 81);
        Frame(58, 85, 127, 23, Graphics.GetColorOfRGB(41, 15, 10));
        Frame(59, 86, 125, 21, Graphics.GetColorOfRGB(169, 119, 86));
        Frame(60, 87, 123, 19, Graphics.GetColorOfRGB(254, 249, 235));
        DrawCentered(g, "今年の一番売上の高い建物", 66);
        if (LanguageAddVersion()) DrawWord(g, "全国ﾗﾝｸ", 63, 88, RankRight - 105, 18, SC_WINDOW_BLUE);
        else TextLayout.Draw(g, "全国ﾗﾝｸ", 64, 92, RankRight - 106, 12, SC_WINDOW_BLUE, 0);
        g.FillRect(RankRight - 40, 89, 42, 15, Graphics.GetColorOfRGB(41, 69, 125));    // the digits are light
        DrawRollingRank(g, p_data.now_departRank);
        g.DrawString("位", 178, 92, Graphics.ANCHOR_RIGHT, SC_WINDOW_BLACK);
        g.DrawImage(apdat_.resCom_.img[model.img_], PageSize / 2 - 16 * model.size_yoko_, 114);
        DrawCentered(g, $"{LT(model.name_)} {LT("<0>号店", shop.number_shop + 1)}", 165);
        DrawPresenters(g);
        if (frame_ >= PrizeFrame) DrawCentered(g, LT("賞金  <0>ｹﾞｯﾄ", YEN("万円", p_data.GetDepartRankingPrice(p_data.now_departRank))), 185);

        void Frame(int x, int y, int width, int height, int color)
        {
            g.SetColor(color);
            g.FillRect(x, y, width + 1, height + 1);
        }
    }

    static int RankRight => Jp() ? 159 : 167;

    /// <summary>Digits roll, and stop from the left to the right.</summary>
    void DrawRollingRank(Graphics g, int rank)
    {
        const int digitWidth = 9, firstStop = 60, stopEvery = 20;
        int right = RankRight;
        if (frame_ < saleResult_animeTime[0]) return;
        if (frame_ >= saleResult_animeTime[1])
        {
            apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER01, rank, right, 91, 1, Graphics.ANCHOR_RIGHT);
            return;
        }
        for (int place = 3, unit = 1000; place >= 0; place--, unit /= 10)
        {
            bool rolls = frame_ < firstStop + stopEvery * (3 - place);
            if (rolls || rank >= unit)
                apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER01, rolls ? GameUtil.Random(10) : rank / unit % 10, right - digitWidth * place, 91, 0, Graphics.ANCHOR_RIGHT);
        }
    }

    void DrawPresenters(Graphics g)
    {
        const int blink = 6;
        var res = apdat_.resCom2_;
        int left = 1, right = 0;
        if (frame_ < End) DrawWordBalloon(g, res.img[Pictures.Common2.WordThump], "ドキドキ…", 51, 118, balloonInk_);
        else if (p_data.pri_departRank < p_data.now_departRank) left = right = 2;
        else if (p_data.now_departRank <= p_data.RankingRow(p_data.depart_lv).goal_older) left = right = frame_ % blink * 2 / blink + 3;
        apdat_.DrawCommonSheet(g, 194, 157, Sheets.Common2.Secretary, AppData.RESCOM2_IMG_CHARA_HISHO, right);
        apdat_.DrawCommonSheet(g, 48, 157, Sheets.Common2.Presenter, Pictures.Common2.Presenter, left);
    }
}
