namespace data_lumo;

// The store's five levels, their goals, and the score at the end.
public partial class PlayerData
{
    /// <summary>Which goals of the next level have been met; once met, they stay so until the level rises.</summary>
    /// <param name="ch_year">0 this year, 1 last year.</param>
    public bool[] Ch_monthRankUp(int ch_year, int ch_month)
    {
        if (depart_lv == DEPART_LV_MAX) return flg_rup;
        var goals = apdat_.ranking_eva[depart_lv];
        flg_rup[0] |= player_income[ch_year][REPORT_TENANT][ch_month][0] >= goals.monthRankUp_term_income;
        flg_rup[1] |= tenantData_v.Count >= goals.monthRankUp_term_tenantRootNum;
        flg_rup[2] |= depart_numRegular >= goals.monthRankUp_term_regularNum;
        flg_rup[3] |= ChTenantExistDepart(goals.monthRankUp_term_tenantId);
        if (RankingEva.FLG_MONTH_RANK_WIN == 1) Array.Fill(flg_rup, true);
        return flg_rup;
    }

    /// <summary>Counted anew each time: guests become regulars while no shop changes.</summary>
    public int depart_numRegular => apdat_.customer.Count(guest => customer_find[guest.id_] && guest.IsRegular);

    /// <summary>The player applied for the next level, and its goals are met.</summary>
    public void DepartRankUp()
    {
        depart_lv = Math.Min(depart_lv + 1, DEPART_LV_MAX);
        bool top = depart_lv == DEPART_LV_MAX;
        if (!top) flg_newMark |= NEWMARK_ADVERTISE;
        if (depart_lv == 2 && AppData.FirstTime(ref flg_game, GAME_OPEN_SALE))
        {
            Notice("ﾒﾆｭｰ｢SALE開催｣が追加されました", 60);
            flg_newMark |= NEWMARK_SALE;
        }
        StoreNews.RankUp(depart_lv);
        nextRank_cnt = top ? 0 : NEXTRANKING_TIME;
        flg_nextRankWatch = false;
    }

    public void SetClearPoint()
    {
        Score(CPOINT_ENDMONEY, apdat_.save_.lngs[AppData.SAVEL_MONEY], MULTI_ENDMONEY);
        Score(CPOINT_NUMREGULAR, depart_numRegular, MULTI_NUMREGULAR);
        Score(CPOINT_COMENUM, numCustomer_allTime, MULTI_COMENUM);
        Score(CPOINT_GETHEARTNUM, getNum_heart, MULTI_GETHEARTNUM);
        int models = apdat_.chipModels_K_.Count(model => model != null && chipModel_find[model.id_]
            && model.type_ is Tenant.TYPE_TENANT or Tenant.TYPE_STATION or Tenant.TYPE_BUS or Tenant.TYPE_HELI);
        Score(CPOINT_DISCOVER_TENANT, models, MULTI_DISCOVER_TENANT);
    }

    void Score(int row, long value, float multiplier) => (clear_point[row][0], clear_point[row][1]) = (value, (long)(value * multiplier));
}
