namespace ruvod.vavoz.system.lobi;

/// <summary>Opens the club's chat and rankings with the scores of this game. A game that has them derives its own.</summary>
public abstract class LobiManager
{
    public const int TYPE_CHAT = 0, TYPE_RANKING = 1;

    public static LobiManager? instance_ { get => Only<LobiManager>.Value; set => Only<LobiManager>.Value = value; }
    public static LobiManager? GetInstance() => instance_;

    readonly string country_ = JLocale.GetDefault().GetCountry();

    /// <summary>The scores to show, a list for each ranking.</summary>
    protected abstract long[][] GetScoreList();

    /// <summary>Is the club there for players of every country?</summary>
    protected abstract bool IsGlobal();

    public bool IsEnabled() => IsGlobal() || country_ == "JP";

    public byte[] WriteSendData(int type, int number) => Packed.Write(os =>
    {
        StreamUtil.WriteInt(os, Config.PID);
        StreamUtil.WriteLong(os, (long)number);
        if (type != TYPE_RANKING) return;
        long[][] lists = GetScoreList();
        StreamUtil.WriteInt(os, lists.Length);
        foreach (long[] scores in lists)
        {
            StreamUtil.WriteInt(os, scores.Length);
            foreach (long score in scores) StreamUtil.WriteLong(os, score);
        }
    });

    public void Open(int type, int number)
    {
        if (!IsEnabled()) return;
        RuvodBase.GetInstance().SaveAll();
        try
        {
            RuvodPlugin.LaunchLobi(IntentUtil.PackSendData(WriteSendData(type, number)), type, number);
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info("LobiManager: Open Lobi failed.", e);
        }
    }
}
