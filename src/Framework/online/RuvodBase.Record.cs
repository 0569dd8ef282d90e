namespace ruvod.vavoz.system;

/// <summary>
/// What is kept: the service's state in the system record, and in each saved game what belongs to it.
/// </summary>
partial class RuvodBase
{
    const int RecordVersion = 1;

    /// <summary>The lower half of the flags belongs to the player, the upper one to the running game.</summary>
    const int GameFlags = ~0xFFFF;

    public int flag_;

    /// <summary>A wish to be saved soon: 1 the service's state, 2 the game, too.</summary>
    public int reserveSave;
    public bool reserveSaveEnable = true;

    /// <summary>Carried along for servers that know it.</summary>
    long reserved_;

    /// <summary>When purchases were reported last.</summary>
    protected static long lastCoinTime_;

    protected virtual void OnLoad(InputStream stream) { }
    protected virtual void OnWrite(OutputStream os) { }
    protected virtual void OnNewGame(bool take) { }
    protected virtual void OnLoadGame(InputStream stream) { }
    protected virtual void OnWriteGame(OutputStream os) { }
    public virtual void OnSaveGameBegin() { }
    public virtual void OnSaveGameEnd() { }

    public bool Check(int bits) => (flag_ & bits) != 0;
    public void On(int bits) => flag_ |= bits;
    public void Off(int bits) => flag_ &= ~bits;

    public void SetReserveSave(bool all) => reserveSave = Math.Max(reserveSave, all ? 2 : 1);
    public void SetReserveSaveEnable(bool enable) => reserveSaveEnable = enable;

    /// <summary>Empty until the service is ready: whoever stores it leaves the old state then.</summary>
    public byte[] Write() => !init_ ? [] : Packed.Write(os =>
    {
        StreamUtil.WriteByte(os, RecordVersion);
        StreamUtil.WriteString(os, userId_);
        StreamUtil.WriteString(os, friendId_);
        StreamUtil.WriteByte(os, accountType_);
        StreamUtil.WriteInt(os, startCount_);
        StreamUtil.WriteLong(os, reserved_);
        StreamUtil.WriteInt(os, flag_ & ~GameFlags);
        StreamUtil.WriteLong(os, lastCoinTime_);
        WriteCounters(os);
        lock (queueLock_) Packed.WriteList(os, connectTaskList_, (stream, task) => task.Write(stream));
        OnWrite(os);
    });

    public void Load(byte[]? data) => Packed.Read(data, stream =>
    {
        int version = StreamUtil.ReadByte(stream);
        userId_ = StreamUtil.ReadString(stream) ?? "";
        friendId_ = StreamUtil.ReadString(stream) ?? "";
        accountType_ = StreamUtil.ReadByte(stream);
        startCount_ = StreamUtil.ReadInt(stream);
        reserved_ = StreamUtil.ReadLong(stream);
        flag_ = StreamUtil.ReadInt(stream);
        if (version >= 1) lastCoinTime_ = StreamUtil.ReadLong(stream);
        ReadCounters(stream);
        var tasks = Packed.ReadList(stream, ConnectTask.Read);
        lock (queueLock_) connectTaskList_ = tasks;
        OnLoad(stream);
    });

    public byte[] WriteGame() => Packed.Write(os =>
    {
        StreamUtil.WriteInt(os, flag_ & GameFlags);
        OnWriteGame(os);
    });

    public void NewGame(bool take)
    {
        GetTapjoy()?.CallBalance();
        flag_ &= ~GameFlags;
        OnNewGame(take);
        GetInstance().SetGameState(true);
    }

    public void LoadGame(byte[]? data)
    {
        GetTapjoy()?.CallBalance();
        Packed.Read(data, stream =>
        {
            flag_ = StreamUtil.ReadInt(stream) | flag_ & ~GameFlags;
            OnLoadGame(stream);
        });
        GetInstance().SetGameState(true);
    }
}
