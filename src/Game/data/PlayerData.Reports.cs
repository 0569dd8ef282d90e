namespace data_lumo;

// The report book, and how the shops do in comparison.
public partial class PlayerData
{
    const int Income = 0, Expense = 1;

    /// <summary>Money comes in, and the books say for what.</summary>
    public void Earn(int amount, int row, bool profit = false)
    {
        apdat_.AddMoney(amount);
        AddReportMonthPlus(amount, row, profit ? 1 : 0);
    }

    public void Spend(int amount, int row, bool profit = false)
    {
        apdat_.SubMoney(amount);
        AddReportMonthMinus(amount, row, profit ? 1 : 0);
    }

    /// <param name="flg_benefit">Not 0: it counts as profit.</param>
    public void AddReportMonthPlus(int value, int mode, int flg_benefit) => Book(value, mode, flg_benefit, Income);
    public void AddReportMonthMinus(int value, int mode, int flg_benefit) => Book(value, mode, flg_benefit, Expense);

    void Book(int value, int row, int profit, int side)
    {
        int month = Save[AppData.SAVEI_MONTH];
        player_income[0][row][month][side] += value;
        if (profit != 0) player_income[0][REPORT_BENEFIT][month][side] += value;
    }

    /// <summary>Sales of all shops in a month of this year.</summary>
    public int GetAllTenantIncome(int month) => GetAllTenantIncome(0, month);

    /// <param name="year_state">0 this year, 1 last year.</param>
    public int GetAllTenantIncome(int year_state, int month)
    {
        int sum = 0;
        foreach (var shop in tenantData_v) sum += shop.report_month_plus[year_state][month];
        return sum;
    }

    public TenantData? GetTopTenantOfYear() => tenantData_v.MaxBy(shop => shop.report_month_plus[0].Sum());

    /// <summary>The national rank that the store reaches with a shop.</summary>
    public int GetDepartRanking(TenantData t_data)
    {
        const int lastStep = 4;
        var table = RankingRow(ranking_step);
        if (RankingEva.FLG_RANKING_WIN == 1) return table.eva_older[1];
        int income = Rate(t_data.report_month_plus[0].Sum(), table.eva_income_);
        int quality = Rate(GameUtil.ConvertGameEva(t_data.GetQuality()), table.eva_quality);
        int topic = Rate(GameUtil.ConvertGameEva(t_data.GetTopic()), table.eva_topic);
        int result = (int)(quality * 0.2f + income * 0.6f + topic * 0.2f);
        return GameUtil.RateConvert(result, 0, ranking_step == lastStep ? 93 : 100, table.eva_older[0], table.eva_older[1], true);

        static int Rate(int value, int[] range) => GameUtil.RateConvert(value, range[0], range[1], 0, 100, true);
    }

    internal RankingEva RankingRow(int step) => apdat_.ranking_eva[Math.Min(step, apdat_.ranking_eva.Length - 1)];

    public int GetDepartRankingPrice(int rank) => (WorstRank - rank) / 100 * 500 + 500;

    public string GetTopicStr(int topic_param) => TOPIC_STR[topic_param switch
    {
        >= 0 and < 30 => 0,
        >= 30 and < 70 => 1,
        >= 70 and < 100 => 2,
        >= 100 and < 200 => 3,
        >= 200 and < 300 => 4,
        _ => 5,
    }];
}
