namespace main;

// The system record: settings, best scores, what earlier games have found, and a summary of each saved game.
public partial class AppData
{
    const string DamagedRecord = "damaged-system";

    /// <summary>A saved game has its own version in the same place, which stays below.</summary>
    const int LowestSettingsVersion = 100;

    static Property NewSystemData() => new(defSysSaveP_, defSysSaveI_, defSysSaveL_, defSysSaveS_, WithService(defSysSaveB_));

    public void InitSystemSaveData()
    {
        sysSave_ = NewSystemData();
        ChooseFirstSettings();
        if (Config.MUTE_SE && platform_.StartsWith("ap", StringComparison.Ordinal)) sysSave_.ints[SYSSAVEI_SE_LEVEL] = 0;
    }

    /// <summary>
    /// Answers false when there is none yet. From a damaged one the saved games must not suffer. One that can't be read now
    /// may be sound: then the game doesn't start, a <see cref="NotPermitException"/>, and nothing is written.
    /// </summary>
    public bool LoadSystem()
    {
        using var store = RecordStore.OpenRecordStore(RS_SYSTEM);
        try
        {
            // An interrupted first start leaves an empty record.
            byte[] record = ReadSystem(store);
            if (record.Length == 0) return store.GetNumRecords() > RSSYS_SAVE1 && Rebuild(store);
            InitSystemSaveData();
            sysSave_.Load(record);
            CheckSettings();
            SummarizeAll(store);
            return true;
        }
        catch (Exception e) when (e is not NotPermitException)
        {
            Log.Error("system record", e);
            try { store.SetAside(RSSYS_SYSSAVE, DamagedRecord); } catch (Exception f) { Log.Info(f); }
            return Rebuild(store);
        }
    }

    static byte[] ReadSystem(RecordStore store)
    {
        try
        {
            return store.ReadRecord(RSSYS_SYSSAVE);
        }
        catch (IOException e) when (e is not IllegalFileException)
        {
            string text = Language.LT("セーブデータを読めません。少し待ってから起動し直してください。");
            throw new NotPermitException(PermissionType.Storage, e.Message, $"{text}<br>{e.Message}", e);
        }
    }

    /// <summary>Another record in their place has a sound checksum, too.</summary>
    void CheckSettings()
    {
        int[] settings = sysSave_.ints;
        if (settings[SYSSAVEI_VER] < LowestSettingsVersion) throw new IllegalFileException("no settings, but perhaps a game");
        foreach (var (setting, most) in ((int, int)[])[(SYSSAVEI_BGM_LEVEL, 5), (SYSSAVEI_SE_LEVEL, 5), (SYSSAVEI_CURRENT_SAVE, Slots - 1), (SYSSAVEI_CURRENCY, 1)])
            if (settings[setting] < 0 || settings[setting] > most) throw new IllegalFileException($"setting {setting} is {settings[setting]}");
    }

    /// <summary>Defaults, with the summaries of all saved games that can be read.</summary>
    bool Rebuild(RecordStore store)
    {
        InitSystemSaveData();
        SummarizeAll(store);
        SaveSystem();
        RuvodPlugin.ShowToast(Language.LT("設定の記録が壊れていたので作り直しました。セーブデータは無事です。"), 0);
        return true;
    }

    void SummarizeAll(RecordStore store)
    {
        foreach (bool auto in (bool[])[false, true])
            for (int slot = 0; slot < Slots; slot++)
            {
                try
                {
                    byte[] record = store.ReadRecord(GetRecord(slot, auto));
                    if (record.Length == 0)
                    {
                        sysSave_.ints[SummaryDate(slot, auto)] = NoGame;
                        continue;
                    }
                    var game = NewSaveData();
                    game.Load(record);
                    Summarize(game, slot, auto);
                }
                catch (Exception e)
                {
                    Log.Error($"slot {slot}", e);
                    // Something lies here: a new game must not take its place unasked.
                    ref int date = ref sysSave_.ints[SummaryDate(slot, auto)];
                    date = Math.Max(date, 0);
                }
            }
    }

    /// <summary>Never throws: settings that can't be stored are no reason to stop playing.</summary>
    public void SaveSystem()
    {
        try
        {
            WriteSystem();
        }
        catch (Exception e)
        {
            Log.Info(e);
        }
    }

    /// <summary>For those who have to know whether it went well.</summary>
    public void WriteSystem()
    {
        StoreServiceSystem();
        RecordStore.WriteRecord(RS_SYSTEM, RSSYS_SYSSAVE, sysSave_.ToByteArray());
    }
}
