namespace form;

// The yearly ranking of all stores, the goals of the next level, and the card of a level reached.
public partial class SubForm
{
    const int FirstRankTalk = 115, RankTalk = 114, WhereGoalsAreTalk = 105, OneGoalLeftTalk = 124, GoalsLeftTalk = 101;

    /// <summary>Why the page of goals opens: the player may apply for the next level; its goals are new; he sees such a page for the first time.</summary>
    internal const int GoalsToApply = 0, GoalsAhead = 1, FirstGoals = 2;

    const int PrizeFrame = 143, NumberOneShop = 85;

    /// <summary>Frames of the result: digits roll, the rank stands, the end. Of the card: a word, the stamp, the end.</summary>
    static readonly int[] saleResult_animeTime = [20, 120, 135], saleRankUp_animeTime = [70, 80, 95];

    static readonly string[] goalLabels_ = ["月間売上", "店舗数", "常連数 "];

    static void AddRankingPages()
    {
        pages_[TYPE_SALE_RESULT] = Card(page => page.UpdateSaleResult(), (page, g) => page.DrawSaleResult(g), page => page.InitSaleResult(), _ => new(NoJingle, saleResult_animeTime[^1], false));
        pages_[TYPE_SALE_RESULT_RANKUP] = Card(page => page.UpdateRankUp(), (page, g) => page.DrawRankUp(g), null, _ => new(Triumph, saleRankUp_animeTime[^1], false));
        pages_[TYPE_MONTH_RANKUP] = new(page => page.UpdateGoals(), (page, g) => page.DrawGoals(g), page => page.InitGoals());
    }

    string StoreName => apdat_.save_.strs[AppData.SAVES_NAME];
    RankingEva RankingRow(int step) => apdat_.ranking_eva[Math.Min(step, apdat_.ranking_eva.Length - 1)];

    void InitSaleResult()
    {
        p_data.pri_departRank = p_data.now_departRank;
        p_data.now_departRank = p_data.GetDepartRanking(tenant_data!);
    }

    void UpdateSaleResult()
    {
        if (!UpdateCard()) return;
        Pop();
        int rank = p_data.now_departRank, prize = p_data.GetDepartRankingPrice(rank);
        if (prize > 0)
        {
            p_data.Earn(prize, PlayerData.REPORT_ELSE);
        }
        bool first = AppData.FirstTime(ref p_data.flg_eventAct2, PlayerData.EVENT_ACT2_INIT_RANKING);
        // It is said after the result, and so lies below it.
        if (!first && rank > p_data.pri_departRank)
            Push(MakeTalkForm(SpeakerSecretary, $"{LT("番付が<0>つ下がりました。", rank - p_data.pri_departRank)}\tお店をふやしても、いいお店にはなりません。見られるのは代表の一軒。売上と品質と評判です。", null));
        Push(MakeTalkForm(first ? FirstRankTalk : RankTalk, $"{rank}\t{YEN("万円", prize)}"));
        if (rank == 1 && AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_RANKING1))
        {
            apdat_.ExecEvent(AppData.EVENT_RANKING1, StoreName);
            p_data.DiscoverTenant(apdat_.chipModels_K_[NumberOneShop]);
        }
        if (rank <= RankingRow(p_data.ranking_step).goal_older) p_data.ranking_step = Math.Min(p_data.ranking_step + 1, apdat_.ranking_eva.Length - 1);
    }

    void DrawSaleResult(Graphics g)
    {
        var shop = tenant_data!;
        var model = shop.parent.chip_tenant!;
        apdat_.DrawWindow(g, 222, 162, 0, "結果発表");
        apdat_.DrawBox(g, 17, 60, 224, 182);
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
        g.DrawImage(apdat_.resCom_.img[model.img_], DesignSize / 2 - 16 * model.size_yoko_, 114);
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

    static readonly int balloonInk_ = Graphics.GetColorOfRGB(45, 100, 141);

    void DrawPresenters(Graphics g)
    {
        const int blink = 6;
        var res = apdat_.resCom2_;
        int left = 1, right = 0;
        if (frame_ < CardCourse.End) DrawWordBalloon(g, res.img[Pictures.Common2.WordThump], "ドキドキ…", 51, 118, balloonInk_);
        else if (p_data.pri_departRank < p_data.now_departRank) left = right = 2;
        else if (p_data.now_departRank <= RankingRow(p_data.depart_lv).goal_older) left = right = frame_ % blink * 2 / blink + 3;
        apdat_.DrawCommonSheet(g, 194, 157, Sheets.Common2.Secretary, AppData.RESCOM2_IMG_CHARA_HISHO, right);
        apdat_.DrawCommonSheet(g, 48, 157, Sheets.Common2.Presenter, Pictures.Common2.Presenter, left);
    }

    void InitGoals() => p_data.Ch_monthRankUp(0, apdat_.save_.ints[AppData.SAVEI_MONTH]);

    void UpdateGoals()
    {
        if (!Confirmed)
        {
            CloseOnBack();
            return;
        }
        Pop();
        if (value1_ == GoalsAhead) Push(MakeTalkForm(WhereGoalsAreTalk, null));
        if (value1_ != GoalsToApply) return;
        int reached = p_data.flg_rup.Count(goal => goal);
        if (reached == p_data.flg_rup.Length) p_data.DepartRankUp(this);
        else Push(MakeTalkForm(reached == p_data.flg_rup.Length - 1 ? OneGoalLeftTalk : GoalsLeftTalk, null));
    }

    void DrawGoals(Graphics g)
    {
        apdat_.DrawWindow(g, 222, 196, 0, "ﾗﾝｸｱｯﾌﾟ");
        apdat_.DrawBox(g, 17, 57, 224, 194);
        TextLayout.Draw(g, StoreName, 33, 42, 110, 12, SC_WINDOW_BLACK, 0);
        for (int i = 0; i < PlayerData.DEPART_LV_MAX; i++) g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.Stars], 146 + 13 * i, 42, i < p_data.depart_lv ? 0 : 11, 0, 11, 12);
        if (p_data.depart_lv >= PlayerData.DEPART_LV_MAX) return;
        var goal = apdat_.ranking_eva[p_data.depart_lv];
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.Presenter], 45, 60, 16, 0, 16, 21);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_CHARA_HISHO], 178, 60, 0, 0, 16, 21);
        DrawCentered(g, "ランクアップ条件", 66);
        string[] amounts =
        [
            LT("<0>以上", YEN("万円", goal.monthRankUp_term_income)),
            LT("<0>軒以上", AppData.CommaSeparate(goal.monthRankUp_term_tenantRootNum)),
            LT("<0>人以上", AppData.CommaSeparate(goal.monthRankUp_term_regularNum)),
        ];
        for (int i = 0; i < p_data.flg_rup.Length; i++)
        {
            int y = 91 + 25 * i;
            if (i < amounts.Length)
            {
                Text(goalLabels_[i], 25, y, Graphics.ANCHOR_LEFT, SC_WINDOW_BLUE);
                Text(amounts[i], 169, y, Graphics.ANCHOR_RIGHT, SC_WINDOW_BLACK);
            }
            else Text(LT("<0>を建設する", apdat_.chipModels_K_[goal.monthRankUp_term_tenantId].name_), 90, y, Graphics.ANCHOR_CENTER, SC_WINDOW_BLACK);
            TextLayout.Draw(LF("10"), g, p_data.flg_rup[i] ? "達成" : "未達成", 175, y, 48, 12, p_data.flg_rup[i] ? SC_WINDOW_BLACK : SC_WINDOW_RED, 0, TopCenter);
        }
        DrawCommand(g, value1_ == GoalsToApply ? "申請する" : "閉じる", 120, 200);

        void Text(string text, int x, int y, int anchor, int color)
        {
            g.SetColor(color);
            g.DrawString(LF("10"), text, x, y, anchor | Graphics.ANCHOR_TOP);
        }
    }

    void UpdateRankUp()
    {
        if (!UpdateCard()) return;
        Pop();
        if (apdat_.chipModels_K_.Any(model => model != null && model.store_lv_ == p_data.depart_lv && !p_data.chipModel_find[model.id_]))
        {
            apdat_.frmTest_.Regist_topHelp(LT("購入できる店舗が増えました"), 60);
            p_data.flg_newMark |= PlayerData.NEWMARK_BUYTENANT;
        }
        Clerk[] candidates = [.. apdat_.clerk.Where(clerk => clerk.appear_lv_ == p_data.depart_lv && !p_data.clerk_find[clerk.id_])];
        foreach (var candidate in candidates) p_data.DiscoverClerk(candidate);
        if (candidates.Length > 0) apdat_.frmTest_.Regist_topHelp(LT("雇える店員の候補が増えました"), 120);
        p_data.flg_eventAct &= ~PlayerData.EVENT_ACT_RANKUP_VODEZAR;
        Array.Clear(p_data.flg_rup);
    }

    void DrawRankUp(Graphics g)
    {
        DrawEventWindow(g, apdat_.resEvent_.img[Pictures.Event.RankUp], 62);
        if (LanguageAddVersion()) DrawWord(g, "デパートランク", 84, 67, 72, 11, Graphics.GetColorOfRGB(243, 253, 184));
        DrawCentered(g, LT("<0>は", StoreName), 155);
        DrawCentered(g, LT("<0>つ星にランクアップ!", p_data.depart_lv), 175);
        for (int star = 0; star < p_data.depart_lv; star++) DrawFallingStar(g, star, frame_ - 5 * star);
        apdat_.DrawSeb(g, 87, 103, apdat_.resEvent_.seb[Sheets.Event.Stamp], apdat_.resEvent_.img[Pictures.Event.Stamp], frame_ < saleRankUp_animeTime[1] ? 0 : 1);
        if (frame_ >= saleRankUp_animeTime[0]) DrawRankUpCon(g, 72, 89);
        bool cheers = frame_ >= CardCourse.End, waves = cheers && (frame_ + 5) % 16 >= 8;
        apdat_.DrawCommonSheet(g, waves ? 140 : 141, 131, Sheets.Common2.Presenter, Pictures.Common2.Presenter, waves ? 7 : 0);
        apdat_.DrawCommonSheet(g, 170, 134, Sheets.Common2.Secretary, AppData.RESCOM2_IMG_CHARA_HISHO, cheers ? frame_ % 6 / 3 + 3 : 0);
        DrawCardMark(g);
    }

    void DrawRankUpCon(Graphics g, int x, int y) =>
        DrawWordBalloon(g, apdat_.resEvent_.img[Pictures.Event.WordBravo], "おめでとう!!", x + 26, y, balloonInk_);

    void DrawFallingStar(Graphics g, int star, int time)
    {
        const int fall = 45, gleam = 58, gleamEnd = 60;
        ReadOnlySpan<int> turns = [0, 0, 2, 2, 3, 3, 4, 4, 4, 4, 3, 3, 2, 2, 0, 0];
        if (time < 0) return;
        int frame = time is >= gleam and <= gleamEnd ? 5 : time < fall ? turns[time % turns.Length] : 0;
        apdat_.DrawCommonSheet(g, 94 + 13 * star, GameUtil.RateConvert(time, 0, fall, 64, 82, true), Sheets.Common2.RankStar, Pictures.Common2.Stars, frame);
    }
}
