namespace data_lumo;

/// <summary>A step of two ladders: how the year's best shop is ranked, and the goals of a store level.</summary>
public class RankingEva : BaseData
{
    public const int FLAG_INIT = 1;

    /// <summary>With 1 every ranking, or every goal, is won: for developers.</summary>
    public static int FLG_RANKING_WIN, FLG_MONTH_RANK_WIN;

    /// <summary>What gives no point, and what gives all.</summary>
    public readonly int[] eva_income_ = new int[2], eva_quality = new int[2], eva_topic = new int[2];

    /// <summary>National rank for the worst and for the best result.</summary>
    public readonly int[] eva_older = new int[2];

    /// <summary>Rank that leads to the next step.</summary>
    public int goal_older, goal_bonus;

    public int monthRankUp_term_income, monthRankUp_term_tenantRootNum, monthRankUp_term_regularNum, monthRankUp_term_tenantId;

    public RankingEva(int no, string row) => Load(no, row);

    public void Load(int no, string row)
    {
        var cells = new TableRow(row);
        id_ = cells.Int();
        cells.Ints(eva_income_);
        cells.Ints(eva_quality);
        cells.Ints(eva_topic);
        cells.Ints(eva_older);
        goal_older = cells.Int();
        goal_bonus = cells.Int();
        monthRankUp_term_income = cells.Int();
        monthRankUp_term_tenantRootNum = cells.Int();
        monthRankUp_term_regularNum = cells.Int();
        monthRankUp_term_tenantId = cells.Int();
        flag_ = cells.Int();
    }
}
