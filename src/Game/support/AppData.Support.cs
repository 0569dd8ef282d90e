namespace main;

// Saved games for the screen that sends them away and gets others back.
public partial class AppData
{
    public sealed record GameSummary(string Name, long Money, int Date);

    /// <summary>What the system record knows of a saved game; null without one.</summary>
    public GameSummary? GetSummary(int slot, bool auto)
    {
        int date = sysSave_.ints[SummaryDate(slot, auto)];
        return date == NoGame ? null : new(sysSave_.strs[(auto ? SYSSAVES_AUTO1_NAME : SYSSAVES_SAVE1_NAME) + slot],
            JLong.ParseLong(sysSave_.strs[(auto ? SYSSAVES_AUTO1_MONEY : SYSSAVES_SAVE1_MONEY) + slot]), date);
    }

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
