/*
 * Turns the manager's fields into bytes in two layouts: the stored block, which Write makes and
 * Load reads back, and the description that WriteSendData makes for the server and the bonus
 * program. The order of the stream calls is the format, so a field added to Write needs its read
 * at the same place in Load. WriteHistory, WriteInstalled and WriteStates serve both layouts, and
 * a change in one of them changes both.
 */
namespace system.install.ui;

// What is kept of the bonuses, and what the other side is sent.
public partial class InstallManager
{
    public const int INSTALLSAVEI_FALG = 0, INSTALLSAVEI_END = 1, INSTALLSAVES_SEND_APPLI = 0, INSTALLSAVES_END = 1;
    public const int INSTALLSAVEB_INSTALL_BONUS = 0, INSTALLSAVEB_GAME_APPLI_STATE_LIST = 1, INSTALLSAVEB_END = 4;

    /// <summary>Who has no account sends this.</summary>
    const string Nobody = " ";

    public Property installSave_ = NewBlock();

    /// <summary>
    /// The sizes follow the _END constants: one number, one text, four byte blocks. Raising one of
    /// those means adding an entry here.
    /// </summary>
    static Property NewBlock() => new([], [0], [], [""], [[], [], [], []]);

    public byte[] Write()
    {
        Service.On(RuvodService.FLAG_INSTALL_BONUS_SYSTEM_SAVE_DATA);
        // Both blocks are built anew from the fields, so whatever was put straight into these bins
        // is lost.
        installSave_.bins[INSTALLSAVEB_INSTALL_BONUS] = Packed.Write(os =>
        {
            WriteHistory(os);
            StreamUtil.WriteInt(os, state_);
            WriteInstalled(os);
        });
        installSave_.bins[INSTALLSAVEB_GAME_APPLI_STATE_LIST] = Packed.Write(WriteStates);
        return installSave_.ToByteArray();
    }

    public void Load(byte[] data)
    {
        installSave_ = NewBlock();
        installSave_.Load(data);
        // Same order as in Write: mark, time, state, then the count and its pairs. ibResult_ and
        // ibBonus_ aren't stored, and loading leaves them alone.
        Packed.Read(installSave_.bins[INSTALLSAVEB_INSTALL_BONUS], stream =>
        {
            hasReceivedToday_ = StreamUtil.ReadUnsignedByte(stream) != 0;
            lastReceivedTimeMillis_ = StreamUtil.ReadLong(stream);
            state_ = StreamUtil.ReadInt(stream);
            int count = StreamUtil.ReadShort(stream);
            installList_ = [];
            // Arguments are evaluated from left to right, so the id is read before the time, as
            // WriteInstalled puts them.
            for (int i = 0; i < count; i++) installList_.Add(new(StreamUtil.ReadInt(stream), StreamUtil.ReadLong(stream)));
        });
        Packed.Read(installSave_.bins[INSTALLSAVEB_GAME_APPLI_STATE_LIST], stream => gameAppliStateList_ = Packed.ReadList(stream, GameAppliState.Deserialize));
    }

    // A saved game has no part in it but for the mark.
    public byte[] WriteGame()
    {
        Service.On(RuvodService.FLAG_INSTALL_BONUS_GAME_SAVE_DATA);
        return [];
    }

    /// <summary>
    /// Both do nothing, so the bonuses outlast a new game and the loading of an old one.
    /// </summary>
    public void NewGame(bool take) { }
    public void LoadGame(byte[] data) { }

    /// <summary>Describes the game and its bonuses to the other side.</summary>
    public byte[] WriteSendData(string? objId)
    {
        // Here the layout and a byte stand between history and state, so Load can't read these
        // bytes. LaunchBonusFlow passes no id, which sends the single space.
        byte[] data = Packed.Write(os =>
        {
            StreamUtil.WriteString(os, objId ?? Nobody);
            StreamUtil.WriteInt(os, Config.PID);
            StreamUtil.WriteString(os, IApplication.GetCurrentApp().GetPackageName());
            StreamUtil.WriteDoubleIntArray(os, GetBonusItemRateTable());
            StreamUtil.WriteString(os, BONUS_NAME);
            WriteHistory(os);
            StreamUtil.WriteInt(os, LAYOUT_ID);
            StreamUtil.WriteByte(os, 1);
            StreamUtil.WriteInt(os, state_);
            StreamUtil.WriteInt(os, BONUS_MAX);
            WriteInstalled(os);
            WriteStates(os);
        });
        Log.Info($"[writeSendData] GameDataRecord.Data size is {data.Length}bytes.");
        return data;
    }

    void WriteHistory(OutputStream os)
    {
        StreamUtil.WriteBoolean(os, hasReceivedToday_);
        StreamUtil.WriteLong(os, lastReceivedTimeMillis_);
    }

    void WriteInstalled(OutputStream os)
    {
        StreamUtil.WriteShort(os, installList_.Count);
        foreach (var installed in installList_)
        {
            StreamUtil.WriteInt(os, installed.gid_);
            StreamUtil.WriteLong(os, installed.gottenTime_);
        }
    }

    void WriteStates(OutputStream os) => Packed.WriteList(os, gameAppliStateList_, (stream, state) => state.Serialize(stream));
}
