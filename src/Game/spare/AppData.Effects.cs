namespace main;

// Notes of what happened in the store: gains at a place, and at a customer. They only collect; no screen shows them.
public partial class AppData
{
    public const int EFF_SURPLUS = 0, EFF_SATISFACTION_UP = 1, EFF_SATISFACTION_DOWN = 2, EFF_ESTIMATION_UP = 3, EFF_ESTIMATION_DOWN = 4,
        EFF_POPULARITY_UP = 5, EFF_POPULARITY_DOWN = 6, EFF_PR = 7, EFF_LEVELUP = 8;

    /// <summary>Kind, x, y, value and a clock that starts at 0 or below; behind them the customer, where there is one.</summary>
    internal readonly List<int[]> effect_ = [];

    public void AddEffectSurplus(int x, int y, int value) => effect_.Add([EFF_SURPLUS, x, y, value, 0]);
    public void AddEffectSatisfactionUp(int x, int y, int value) => effect_.Add([EFF_SATISFACTION_UP, x, y, value, 0]);
    public void AddEffectSatisfactionDown(int x, int y, int value) => effect_.Add([EFF_SATISFACTION_DOWN, x, y, value, 0]);
    public void AddEffectEstimationUp(int value, int chara) => effect_.Add([EFF_ESTIMATION_UP, 0, 0, value, 0, chara]);
    public void AddEffectEstimationDown(int value, int chara) => effect_.Add([EFF_ESTIMATION_DOWN, 0, 0, value, 0, chara]);
    public void AddEffectPopularityUp(int value, int chara) => effect_.Add([EFF_POPULARITY_UP, 0, 0, value, 0, chara]);
    public void AddEffectPopularityDown(int value, int chara) => effect_.Add([EFF_POPULARITY_DOWN, 0, 0, value, 0, chara]);
    public void AddEffectPRPoint(int x, int y, int value) => effect_.Add([EFF_PR, x, y, value, 0]);
    public void AddEffectLevelUp(int x, int y, int wait, int chara) => effect_.Add([EFF_LEVELUP, x, y, 0, -wait, chara]);
}
