namespace main;

// Saved games for the screen that sends them away and gets others back.
public partial class AppData
{
    /// <summary>Games from elsewhere, by their records, replace those here: all of them, or none.</summary>
    public void InstallGames(IReadOnlyDictionary<int, byte[]> records)
    {
        Dictionary<int, Property> games = [];
        foreach (var (record, data) in records) (games[record] = NewSaveData()).Load(data);
        using var store = RecordStore.OpenRecordStore(RS_SYSTEM);
        store.WriteRecords(records);
        foreach (var (record, game) in games) Summarize(game, (record - RSSYS_SAVE1) % Slots, auto: record >= RSSYS_AUTO1);
        SaveSystem();
    }
}
