/*
 * Sums a log of coin changes per day and posts the sums to the coin server. SendCoinLog groups the
 * entries newer than lastCoinTime_ into CoinDay records, packs each as three ints, and moves
 * lastCoinTime_ on once ConnectCoinLog returns true.
 */
namespace ruvod.vavoz.system;

/// <summary>How many coins were earned and spent each day.</summary>
partial class RuvodBase
{
    const int MostCoins = 1_000_000_000;

    sealed record CoinDay(long Time, long Day)
    {
        public long Earned, Spent;

        /// <summary>Takes the coins if its sums stay printable.</summary>
        public bool Takes(long earned, long spent)
        {
            if (Earned + earned >= MostCoins || Spent + spent >= MostCoins) return false;
            (Earned, Spent) = (Earned + earned, Spent + spent);
            return true;
        }
    }

    /// <param name="log">Pairs of time and change. What was reported before is left out.</param>
    public void SendCoinLog(long[][] log, bool async)
    {
        if (log.Length == 0) return;
        long newest = log.Max(entry => entry[0]);
        List<CoinDay> days = [];
        foreach (long[] entry in log)
        {
            if (entry[0] <= lastCoinTime_) continue;
            // A change beyond the limit is split: 2,500,000,000 gives 1,000,000,000 twice and then
            // 500,000,000, so the casts to int below hold. A change of zero leaves no record.
            for (long left = entry[1]; left != 0;)
            {
                long part = Math.Clamp(left, -MostCoins, MostCoins);
                left -= part;
                (long earned, long spent) = part > 0 ? (part, 0L) : (0L, -part);
                long day = DayInTokyo(entry[0]);
                // Only the last record is tried, so a log in order of time gives the fewest
                // records.
                if (days.Count > 0 && days[^1].Day == day && days[^1].Takes(earned, spent)) continue;
                days.Add(new(entry[0], day) { Earned = earned, Spent = spent });
            }
        }
        if (days.Count == 0) return;
        byte[] body = Packed.Write(os =>
        {
            foreach (var day in days)
            {
                StreamUtil.WriteInt(os, (int)(day.Time / 1000));
                StreamUtil.WriteInt(os, (int)day.Earned);
                StreamUtil.WriteInt(os, (int)day.Spent);
            }
        });
        // An exception or false leaves lastCoinTime_ alone, and the same entries go out with the
        // next call.
        if (ConnectCoinLog(body, async)) lastCoinTime_ = newest;
    }

    static long DayInTokyo(long time)
    {
        // Days begin at midnight in UTC+9: 15:00 UTC is 54,000,000 ms, and with 32,400,000 added
        // it reaches day 1.
        const long ahead = 9 * 3_600_000, day = 86_400_000;
        return (time + ahead) / day;
    }

    public bool ConnectCoinLog(byte[] body, bool async)
    {
        if (OfflineMode) return true;
        string host = IsDevelopment ? GetCommonServer() : Config.Address(Config.HOST_COIN_LOG, "/");
        if (userId_ == "" || host == "") return false;
        string cgi = host + "com/cgi/coin.php" + MakeQuery("userid", userId_) + MakeQuery("pkg", IApplication.GetCurrentApp().GetPackageName()) +
            MakeQuery("c", JLocale.GetDefault().GetCountry());
        if (async) ConnectAsync(cgi, body, -1, -1);
        else Connect(cgi, body);
        return true;
    }
}
