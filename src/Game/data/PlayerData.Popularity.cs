namespace data_lumo;

// Popularity: what the player does raises it, and at its top the store has a fever.
public partial class PlayerData
{
    /// <summary>Column of the tables by climate: 0 the best.</summary>
    int ClimateColumn => business_value > 0 ? (100 - business_value) / 20 : 4;

    /// <summary>Adds what an action is worth, and answers it. During a fever nothing counts.</summary>
    public int Cal_departSalePoint(int id, int param1)
    {
        if (flg_fever == 1) return 0;
        int points = GetPoints(id, param1);
        depart_popularPoint = Math.Max(depart_popularPoint + points, 0);
        if (depart_popularPoint >= GetFeverPoint()) StartFever();
        Regist_departEfPUp(points);
        return points;
    }

    int GetPoints(int id, int param)
    {
        int month = Save[AppData.SAVEI_MONTH], season = param == GetSeason(month) ? SALE_ADD_SEASON : 0;
        switch (id)
        {
            case SALEPID_BUILDTENANT:
                return SALE_ADDVALUE[id][ClimateColumn] + season;
            case SALEPID_DESTRUCT or SALEPID_REGULAR or SALEPID_AREACONST:
                return SALE_ADDVALUE[id][ClimateColumn];
            case SALEPID_SALE:
                return Ch_saleMonth(month) ? SALE_ADDVALUE[id][ClimateColumn] + season : 0;
            case SALEPID_SPFLOOR:
                return SALE_ADDVALUE[id][ClimateColumn] + (param == 1 ? SALE_ADD_SPFLOOR_NEW : SALE_ADD_SPFLOOR_ANY);
            case SALEPID_MONTH:
                return month == JCalendar.AUGUST ? PARAM_SALE[1][ClimateColumn] : month == JCalendar.DECEMBER ? PARAM_SALE[2][ClimateColumn] : 0;
            case SALEPID_REGULARBONUS or SALEPID_USETENANT or SALEPID_EVENT:
                return Math.Clamp(param, 0, 100) * GetFeverPoint() / 100;
            case SALEPID_ADVERTISE:
                return param;
            default:
                return 0;
        }
    }

    void StartFever()
    {
        depart_popularPoint = GetFeverPoint();
        (flg_fever, fever_cnt) = (1, 0);
        apdat_.PlayBgm(AppData.RESSOUND_SND_BGM_MAIN_UPPER);
        StoreNews.Fever(AppData.FirstTime(ref flg_eventAct, EVENT_ACT_INIT_FEVER));
        if (AppData.FirstTime(ref flg_eventAct3, EVENT_ACT3_INIT_FEVER)) StoreNews.FirstFever();
    }

    /// <summary>Popularity that starts a fever.</summary>
    public int GetFeverPoint() => Math.Min(DEPART_FEVERP_INIT + depart_feverNum * DEPART_FEVERP_ADD, DEPART_FEVERP_MAX);

    /// <summary>Popularity after a fever, by the fame of the shops for the size of the building.</summary>
    public int GetInitDepartPopularPoint()
    {
        int cells = Math.Max(Map.GetInstance().GetSetSpaceTenantArea(), 1);
        return GameUtil.RateConvert(depart_topic * 100 / cells, 0, 2000, 0, 35, true) * 100;
    }

    /// <summary>A share of the popularity that starts a fever.</summary>
    int GetPercent(int points) => GameUtil.RateConvert(points, 0, GetFeverPoint(), 0, 100, true);

    /// <summary>Once a month the adverts are paid and work.</summary>
    void Advertise()
    {
        int cost = 0, points = 0, column = business_value < 100 ? 4 - business_value / 20 : 0;
        for (int i = 0; i < flg_adverUse.Length; i++)
        {
            if (!flg_adverUse[i]) continue;
            cost += ADVER_VALUE[i][AdvertCost];
            points += ADVER_VALUE[i][column];
        }
        if (cost != 0)
        {
            Spend(cost, REPORT_ELSE);
            int percent = GetPercent(points);
            if (percent != 0) Notice(Language.LT("宣伝を実施しました。人気<0>ｱｯﾌﾟ", percent), 15);
            else
            {
                Notice("宣伝の効果が今一つです", 15);
                if (AppData.FirstTime(ref flg_eventAct2, EVENT_ACT2_ADVER0)) StoreNews.FirstWeakAdvert();
            }
        }
        if (points != 0) Cal_departSalePoint(SALEPID_ADVERTISE, points);
    }
}
