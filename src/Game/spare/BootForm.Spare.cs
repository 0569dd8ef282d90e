namespace form;

public partial class BootForm
{
    /// <summary>
    /// Best results from the network, where they are better than those here. Waits for a server, so it belongs on a thread.
    /// Nothing calls it.
    /// </summary>
    public void UpdateScoreFromNetwork()
    {
        var data = AppData.GetInstance();
        string[] lines = StringUtil.GetString(data.CgiGetScore("0,1")).Split('\n'), scores = lines.Length > 1 ? lines[1].Split(',') : [];
        long[] best = data.sysSave_.lngs;
        for (int i = 0; i < Math.Min(2, scores.Length); i++)
        {
            int own = i == 0 ? AppData.SYSSAVEL_HIGHSCORE : AppData.SYSSAVEL_MONEY_HIGHSCORE;
            if (!long.TryParse(scores[i], out long score) || score <= best[own]) continue;
            best[own] = best[own + 1] = score;    // the second one remembers that it came from there
            data.sysSave_.strs[i] = "[以前のスコア]";
        }
        data.SaveSystem();
    }
}
