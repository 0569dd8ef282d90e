namespace ruvod.vavoz.plugin;

// Tables of the player's data. A condition is null for all rows, or like "level=3 AND name='Aoi' AND town=?".
public static partial class RuvodPlugin
{
    /// <summary>Values are integers, texts, bytes or null.</summary>
    public static void InsertSQL(string table, Dictionary<string, object?> records) => OnUi(() => TableStore.Insert(table, records));

    public static void UpdateSQL(string table, Dictionary<string, object?> records, string? where, string[]? whereArgs) =>
        OnUi(() => TableStore.Update(table, records, where, whereArgs));

    public static void DeleteSQL(string table, string? where, string[]? whereArgs) => OnUi(() => TableStore.Delete(table, where, whereArgs));

    public static bool ExistsSQL(string table, string? where) => SelectSQL(table, null, where) != null;

    /// <param name="get">Names with commas between; null for all.</param>
    /// <returns>Null when no row fits.</returns>
    public static Dictionary<string, object?>[]? SelectSQL(string table, string? get, string? where) =>
        Machine.Current.Ui.Run(() => TableStore.Select(table, get, where)) is { Length: > 0 } rows ? rows : null;

    static void OnUi(Action task) => Machine.Current.Ui.Run(task, wait: true);
}
