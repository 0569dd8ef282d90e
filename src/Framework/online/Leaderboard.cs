namespace ruvod.vavoz.system.social;

/// <summary>The game's rankings at the platform's game service. Their number is the row of the table.</summary>
public static class Leaderboard
{
    public const int RESULT_CONNECTING = -1, RESULT_ERROR = -2, RESULT_ERROR_OS = -3, RESULT_ERROR_NODATA = -4, RESULT_ERROR_CLOSE = -5;

    public sealed class LeaderboardData
    {
        public int id_;
        public string key_ = "", title_ = "";
        public int score_, ranking_;
        public long date_ = -1;
        public bool enable_ = true;
    }

    public static LeaderboardData[]? leaderboardDatas_ { get => Only<LeaderboardData[]>.Value; private set => Only<LeaderboardData[]>.Value = value; }
    public static LeaderboardData[]? GetData() => leaderboardDatas_;

    /// <summary>Rows of a number, the service's name and, if given, 0 for a closed one and a title; tabs between them.</summary>
    public static void SetData(string[]? rows)
    {
        if (rows == null) return;
        leaderboardDatas_ = [.. rows.Select(row => StringUtil.Split(row, "\t")).Select(cells => new LeaderboardData
        {
            id_ = JInteger.ParseInt(cells[0]),
            key_ = cells[1],
            enable_ = cells.Length < 3 || JInteger.ParseInt(cells[2]) != 0,
            title_ = cells.ElementAtOrDefault(3) ?? "",
        })];
    }

    public static bool IsLogin() => RuvodPlugin.IsAuthenticateNativeUser();
    public static void Show() => RuvodPlugin.ShowScores();

    /// <summary>"" for a number that the table doesn't have, and for a closed ranking.</summary>
    public static string GetKey(int leaderboardId)
    {
        string? error = leaderboardDatas_ is not { } table ? "Not Set Data" : (uint)leaderboardId >= table.Length ? $"Array Over({leaderboardId}/{table.Length})"
            : !table[leaderboardId].enable_ ? "Flag Disable" : null;
        if (error == null) return leaderboardDatas_![leaderboardId].key_;
        Log.Info($"Leaderboard.GetKey( {leaderboardId} )    [ERROR]{error}");
        return "";
    }

    static string GetAllKey()
    {
        string keys = string.Join('|', (leaderboardDatas_ ?? []).Where(row => row.enable_ && row.key_ != "").Select(row => row.key_));
        Log.Info($"GetAllKey({keys})");
        return keys;
    }

    /// <summary>False if there is nothing to load. <see cref="IsEndRankingLoad"/> then tells how far it is.</summary>
    public static bool StartRankingLoad()
    {
        string keys = GetAllKey();
        Log.Info($"StartRankingLoad({keys})");
        if (keys == "") return false;
        RuvodPlugin.StartRankingLoad(keys);
        return true;
    }

    /// <summary>Above 0: done. Else one of the results.</summary>
    public static int IsEndRankingLoad() => RuvodPlugin.IsEndRankingLoad();
    public static string GetResultRankingLoad() => RuvodPlugin.GetResultRankingLoad();

    public static void Send(int leaderboardId, long score)
    {
        string key = GetKey(leaderboardId);
        if (key == "") return;
        Log.Info($"Leaderboard.SendS( {key} / {score} )");
        RuvodPlugin.SendScore(key, score);
    }
}
