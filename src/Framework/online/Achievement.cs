namespace ruvod.vavoz.system.social;

/// <summary>The game's achievements at the platform's game service. Their number is the row of the table.</summary>
public static class Achievement
{
    public const int ACHIEVEMENT_GRADE_BRONZE = 0, ACHIEVEMENT_GRADE_SILVER = 1, ACHIEVEMENT_GRADE_GOLD = 2, ACHIEVEMENT_GRADE_MAX = 3;

    public sealed class AchievementData
    {
        public int id_;
        public string key_ = "";
        /// <summary>When it was reached; −1: not yet.</summary>
        public long getDate_ = -1;
    }

    public static AchievementData[]? achievementDatas_ { get => Only<AchievementData[]>.Value; private set => Only<AchievementData[]>.Value = value; }
    public static AchievementData[]? GetData() => achievementDatas_;

    /// <summary>Rows of a number and the service's name, with a tab between them.</summary>
    public static void SetData(string[]? rows)
    {
        if (rows == null) return;
        achievementDatas_ = [.. rows.Select(row => StringUtil.Split(row, "\t")).Select(cells => new AchievementData { id_ = JInteger.ParseInt(cells[0]), key_ = cells[1] })];
    }

    public static bool IsLogin() => RuvodPlugin.IsAuthenticateNativeUser();
    public static void Show() => RuvodPlugin.AchievementShow();
    public static void LoadAll() => RuvodPlugin.AchievementLoad();

    public static void ResetAll()
    {
        foreach (var row in achievementDatas_ ?? []) row.getDate_ = -1;
        RuvodPlugin.AchievementResetAll();
    }

    /// <summary>"" for a number that the table doesn't have.</summary>
    public static string GetKey(int achievementId)
    {
        string? error = achievementDatas_ is not { } table ? "Not Set Data" : (uint)achievementId >= table.Length ? $"Array Over({achievementId}/{table.Length})" : null;
        if (error == null) return achievementDatas_![achievementId].key_;
        Log.Info($"Achievement.GetKey( {achievementId} )    [ERROR]{error}");
        return "";
    }

    /// <param name="progress">Percent.</param>
    /// <param name="checkOnetime">Is nothing sent for what was reached before?</param>
    public static void Unlock(int achievementId, int progress, bool checkOnetime)
    {
        string key = GetKey(achievementId);
        if (key == "") return;
        var row = achievementDatas_![achievementId];
        if (checkOnetime && row.getDate_ != -1)
        {
            Log.Info($"Achievement.Unlock( {key} )    ALREADY");
            return;
        }
        progress = Math.Clamp(progress, 0, 100);
        if (row.getDate_ == -1 && progress == 100) row.getDate_ = JSystem.CurrentTimeMillis();
        Log.Info($"Achievement.Unlock( {key} / {progress} )");
        RuvodPlugin.AchievementSend(key, progress);
    }

    // No achievement is worth points.
    public static int GetUnlockPoint() => GetUnlockPoint(-1);

    public static int GetUnlockPoint(int achievementId)
    {
        if (achievementDatas_ == null) Log.Info($"Achievement._getUnlockPoint({achievementId})    [ERROR]Not Set Data");
        return 0;
    }
}
