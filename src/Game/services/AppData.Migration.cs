namespace main;

// What another device sent: its settings, with its player's part of the online service, and its first saved game.
public partial class AppData
{
    /// <summary>Was the system record written by another device, and not by this one since?</summary>
    public bool IsSystemReceived
    {
        get => (sysSave_.ints[SYSSAVEI_FLAG] & SYSSAVE_FLAG_RECEIVED) != 0;
        set => sysSave_.ints[SYSSAVEI_FLAG] = sysSave_.ints[SYSSAVEI_FLAG] & ~SYSSAVE_FLAG_RECEIVED | (value ? SYSSAVE_FLAG_RECEIVED : 0);
    }

    /// <summary>
    /// Puts them in the place of those here: both, or none with an error. The other saved games stay. The online service
    /// has to begin anew afterwards.
    /// </summary>
    public void InstallReceived(byte[] system, byte[] game)
    {
        var settings = NewSystemData();
        settings.Load(system);
        NewSaveData().Load(game);
        settings.ints[SYSSAVEI_FLAG] |= SYSSAVE_FLAG_RECEIVED;
        settings.ints[SYSSAVEI_CURRENT_SAVE] = 0;    // where the game is now

        using (var store = RecordStore.OpenRecordStore(RS_SYSTEM))
            store.WriteRecords(new Dictionary<int, byte[]> { [RSSYS_SAVE1] = game, [RSSYS_SYSSAVE] = settings.ToByteArray() });
        RuvodBase.GetInstance().Reboot();    // from here on it has nothing to write over what came
        LoadSystem();
    }
}
