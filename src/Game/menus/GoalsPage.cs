namespace form;

/// <summary>The goals of the next level.</summary>
sealed class GoalsPage : Page
{
    const int WhereGoalsAreTalk = 105, OneGoalLeftTalk = 124, GoalsLeftTalk = 101;

    static readonly string[] goalLabels_ = ["月間売上", "店舗数", "常連数 "];

    /// <summary>What the store has of the first three.</summary>
    string[] reached_ = [];

    public override void Init()
    {
        int month = apdat_.save_.ints[AppData.SAVEI_MONTH];
        p_data.Ch_monthRankUp(0, month);
        reached_ =
        [
            LT("今月は<0>", YEN("万円", p_data.player_income[0][PlayerData.REPORT_TENANT][month][0])),
            LT("いまは<0>軒", Comma(p_data.tenantData_v.Count)),
            LT("いまは<0>人", Comma(p_data.depart_numRegular)),
        ];
    }

    public override void Update()
    {
        if (!Confirmed)
        {
            CloseOnBack();
            return;
        }
        Pop();
        if (value1_ == SubForm.GoalsAhead) Talk(WhereGoalsAreTalk);
        if (value1_ != SubForm.GoalsToApply) return;
        int reached = p_data.flg_rup.Count(goal => goal);
        if (reached == p_data.flg_rup.Length) p_data.DepartRankUp();
        else Talk(reached == p_data.flg_rup.Length - 1 ? OneGoalLeftTalk : GoalsLeftTalk);
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 196, "ﾗﾝｸｱｯﾌﾟ", 17, 57, 224, 194);
        TextLayout.Draw(g, StoreName, 33, 42, 110, 12, SC_WINDOW_BLACK, 0);
        DrawStars(g, p_data.depart_lv, 42);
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
            int y = 87 + 27 * i;
            if (i < amounts.Length)
            {
                Text(goalLabels_[i], 25, y, Graphics.ANCHOR_LEFT, SC_WINDOW_BLUE);
                Text(amounts[i], 169, y, Graphics.ANCHOR_RIGHT, SC_WINDOW_BLACK);
                if (!p_data.flg_rup[i]) Text(reached_[i], 169, y + 13, Graphics.ANCHOR_RIGHT, SC_WINDOW_GRAY);
            }
            else Text(LT("<0>を建設する", apdat_.chipModels_K_[goal.monthRankUp_term_tenantId].name_), 90, y, Graphics.ANCHOR_CENTER, SC_WINDOW_BLACK);
            TextLayout.Draw(LF("10"), g, p_data.flg_rup[i] ? "達成" : "未達成", 175, y, 48, 12, p_data.flg_rup[i] ? SC_WINDOW_BLACK : SC_WINDOW_RED, 0, TopCenter);
        }
        DrawCommand(g, value1_ == SubForm.GoalsToApply ? "申請する" : "閉じる", 120, 200);

        void Text(string text, int x, int y, int anchor, int color)
        {
            g.SetColor(color);
            g.DrawString(LF("10"), text, x, y, anchor | Graphics.ANCHOR_TOP);
        }
    }
}
