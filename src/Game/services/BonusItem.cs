namespace system.install.ui;

/// <summary>A bonus for having installed another of the maker's games. Two are the same only as one object.</summary>
public class BonusItem
{
    public int gid_, bonusValue_, state_, installDataGid_;
    public long receivedTimeMillis_;
    public List<InstallManager.GameAppliState> gameAppliStateList_;

    /// <param name="packed">From another program.</param>
    public BonusItem(string packed) : this(IntentUtil.UnpackReceivedData(packed)) { }

    public BonusItem(byte[] data)
    {
        var stream = new ByteArrayInputStream(data);
        gid_ = StreamUtil.ReadInt(stream);
        bonusValue_ = StreamUtil.ReadInt(stream);
        receivedTimeMillis_ = StreamUtil.ReadLong(stream);
        state_ = StreamUtil.ReadInt(stream);
        installDataGid_ = StreamUtil.ReadInt(stream);
        gameAppliStateList_ = Packed.ReadList(stream, InstallManager.GameAppliState.Deserialize);
    }

    public int GetGid() => gid_;
    public int GetBonusValue() => bonusValue_;
    public long GetReceivedTimeMillis() => receivedTimeMillis_;
    public int GetState() => state_;
    public int GetInstallDataGid() => installDataGid_;
    public void ClampBonusValue(int max) => bonusValue_ = Math.Min(bonusValue_, max);
}
