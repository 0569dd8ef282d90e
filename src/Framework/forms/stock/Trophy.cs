namespace ruvod.vavoz.util;

/// <summary>Achievements, where the platform has such. They last until the program ends.</summary>
public static class Trophy
{
    public const int TROPHY_GRADE_BRONZE = 0, TROPHY_GRADE_SILVER = 1, TROPHY_GRADE_GOLD = 2, TROPHY_GRADE_PLATINUM = 3, TROPHY_GRADE_MAX = 4;

    const long Locked = -1;

    public class TrophyData
    {
        public int id_, grade_;
        public bool hide_;
        public string title_ = "", explain_ = "";

        /// <summary>When it was unlocked; −1 until then.</summary>
        public long getDate_ = Locked;

        public bool IsUnlocked => getDate_ != Locked;

        /// <param name="line">The id alone, or with it grade, "1" for a hidden one, title and explanation, between tabs.</param>
        public void Load(string line)
        {
            string[] fields = line.Split('\t');
            id_ = int.Parse(fields[0]);
            if (fields.Length > 1) (grade_, hide_, title_, explain_) = (int.Parse(fields[1]), fields[2] == "1", fields[3], fields[4]);
        }
    }

    /// <summary>The shop's names of them.</summary>
    public static readonly string[] STEAM_ACHIEVEMENT_IDS = [.. Enumerable.Repeat("", 100)];

    static int[] trophyPoints_ = [3, 6, 18, 36];
    static TrophyData[]? trophyDatas_;

    /// <summary>More than that aren't taken.</summary>
    public static int LimitNum => Config.IsXbox() ? 10 : 6;

    public static TrophyData[]? GetData() => trophyDatas_;

    public static void SetData(int trophyMax)
    {
        if (trophyMax < 1) return;
        trophyDatas_ = new TrophyData[Math.Min(trophyMax, LimitNum)];
        for (int i = 0; i < trophyDatas_.Length; i++) (trophyDatas_[i] = new()).Load($"{i}");
    }

    /// <param name="points">Of bronze, silver, gold and platinum.</param>
    public static void SetPoints(int[] points)
    {
        if (points.Length == TROPHY_GRADE_MAX) trophyPoints_ = points;
        else Log.Info($"Trophy.SetPoints[ERROR]    points.Length = {points.Length}(MISMATCH)");
    }

    public static void Initialise() => RuvodPlugin.TrophyInitialise();
    public static bool IsEnable() => Config.Platform is Platforms.PS4 or Platforms.x86;

    /// <summary>Null when there is none of that number.</summary>
    static TrophyData? Find(int trophyId) => trophyDatas_ != null && (uint)trophyId < trophyDatas_.Length ? trophyDatas_[trophyId] : null;

    static void ReportNoData(string method, int trophyId)
    {
        if (trophyDatas_ == null) Log.Info($"Trophy.{method}({trophyId})    [ERROR]Not Set Data");
    }

    /// <param name="trophyId">Its number.</param>
    /// <param name="checkOnetime">Tells in the log when it was unlocked before. It keeps its first time in any case.</param>
    public static void Unlock(int trophyId, bool checkOnetime)
    {
        if (!IsEnable() || trophyId >= LimitNum) return;
        ReportNoData(nameof(Unlock), trophyId);
        if (Find(trophyId) is not { } trophy) return;
        bool already = checkOnetime && trophy.IsUnlocked;
        if (!trophy.IsUnlocked) trophy.getDate_ = JSystem.CurrentTimeMillis();
        Log.Info($"Trophy.Unlock({trophyId}){(already ? "    ALREADY" : "")}");
    }

    public static void Lock(int trophyId)
    {
        if (Find(trophyId) is { } trophy) trophy.getDate_ = Locked;
    }

    public static void Clear()
    {
        foreach (var trophy in trophyDatas_ ?? []) trophy.getDate_ = Locked;
    }

    /// <summary>Those that can't be had count as unlocked.</summary>
    public static bool IsUnlock(int trophyId)
    {
        if (trophyId >= LimitNum) return true;
        if (!IsEnable()) return false;
        ReportNoData(nameof(IsUnlock), trophyId);
        return Find(trophyId)?.IsUnlocked == true;
    }

    public static bool shouldUnlock(int trophyId) => IsEnable() && !IsUnlock(trophyId);

    public static int GetGradePoint(int grade) => trophyPoints_[grade % TROPHY_GRADE_MAX];

    public static int GetUnlockPoint(int trophyId)
    {
        if (trophyId >= LimitNum) return 0;
        ReportNoData("_getUnlockPoint", trophyId);
        return Find(trophyId) is { IsUnlocked: true } trophy ? GetGradePoint(trophy.grade_) : 0;
    }

    /// <summary>Of all together.</summary>
    public static int GetUnlockPoint() => (trophyDatas_ ?? []).Where(trophy => trophy.IsUnlocked).Sum(trophy => GetGradePoint(trophy.grade_));

    public static void StartAchievementSystem(string[]? achievementIds)
    {
        if (achievementIds != null) Array.Copy(achievementIds, STEAM_ACHIEVEMENT_IDS, Math.Min(achievementIds.Length, LimitNum));
    }

    public static string? GetAchievementId(int trophyId) =>
        (uint)trophyId < STEAM_ACHIEVEMENT_IDS.Length && STEAM_ACHIEVEMENT_IDS[trophyId] is not (null or "") and var id ? id : null;
}
