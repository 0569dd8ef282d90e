namespace main;

// Money, best scores, seasons, news.
public partial class AppData
{
    /// <summary>Only money that comes in can make a new best score, and none after the ending.</summary>
    public long AddMoney(int add)
    {
        long money = save_.lngs[SAVEL_MONEY] += add;
        if (save_.ints[SAVEI_ENDING] == 0 && money > sysSave_.lngs[SYSSAVEL_MONEY_HIGHSCORE])
        {
            sysSave_.strs[SYSSAVES_MONEY_HIGHSCORE_NAME] = save_.strs[SAVES_NAME];
            sysSave_.lngs[SYSSAVEL_MONEY_HIGHSCORE] = money;
        }
        return money;
    }

    /// <summary>Money may fall below 0.</summary>
    public long SubMoney(int sub) => save_.lngs[SAVEL_MONEY] -= sub;

    /// <summary>The player prefers a fine picture to a fast one; true also before there is a game.</summary>
    public static bool ShowsEffects => GetInstance().save_?.ints[SAVEI_QUALITY] != 0;

    public int GetSeason(int month) => month switch
    {
        >= 2 and <= 4 => PlayerData.SEASON_SPRING,
        >= 5 and <= 7 => PlayerData.SEASON_SUMMER,
        >= 8 and <= 10 => PlayerData.SEASON_AUTUMN,
        _ => PlayerData.SEASON_WINTER,
    };

    public long GetHighScore() => sysSave_.lngs[SYSSAVEL_HIGHSCORE];
    public void SetHighScore(long score) => sysSave_.lngs[SYSSAVEL_HIGHSCORE] = score;
    public long GetMoneyHighScore() => sysSave_.lngs[SYSSAVEL_MONEY_HIGHSCORE];
}
