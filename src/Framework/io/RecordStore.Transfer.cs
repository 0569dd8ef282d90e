/*
 * Carries whole records between the store and other places. ReadAllRecords and WriteAllRecords are
 * the two ways of one bundle format. Backup and Restore copy a record's file within rootStorage_,
 * while PreferencesToFile and FileToPreferences hand Move the calls for their source and target.
 * usePreference_ says which side is in use, and each of these two moves only towards that side, so
 * it must be set before they are called.
 */
namespace ruvod.vavoz.io;

/// <summary>Records in other places: as one bundle, as backups, moved between device layer and files.</summary>
public partial class RecordStore
{
    const int GameStore = 0;

    /// <summary>Store 0 as one piece: a byte that tells whether the rest is compressed, then each record's number and content.</summary>
    public static byte[] ReadAllRecords(int[]? exclude, bool compress = false)
    {
        var store = new RecordStore(GameStore);
        var bundle = new ByteArrayOutputStream();
        int count = store.GetNumRecords();
        for (int i = 0; i < count; i++)
        {
            // Records left out don't shift the others: without 1, the bundle of three records
            // holds the numbers 0 and 2.
            if (exclude != null && exclude.Contains(i)) continue;
            StreamUtil.WriteInt(bundle, i);
            StreamUtil.Write(bundle, store.ReadRecord(i), true);
        }
        byte[] body = bundle.ToByteArray();
        return compress ? [1, .. Compressor.Compress(body)] : [0, .. body];
    }

    /// <summary>Nothing is written unless the whole bundle is sound.</summary>
    public static void WriteAllRecords(byte[] data)
    {
        // Without this, reading the form byte below would fail with an index error.
        if (data.Length == 0) throw new EOFException("an empty bundle");
        using var bundle = new ByteArrayInputStream(data[0] switch
        {
            0 => data[1..],
            1 => Compressor.Expand(data[1..]),
            var form => throw new IllegalFileException($"a bundle of form {form}"),
        });
        var records = new List<(int Number, byte[] Data)>();
        while (bundle.Available() > 0)
        {
            int number = StreamUtil.ReadInt(bundle);
            // The limit keeps a damaged number from adding records without end below, and from
            // running into the next store's numbers, which begin at MaxRecords.
            if (number is < 0 or >= MaxRecords) throw new IllegalFileException($"record {number}");
            records.Add((number, StreamUtil.Read(bundle, true) ?? throw new IllegalFileException($"record {number} without content")));
        }
        var store = new RecordStore(GameStore);
        // Missing records are added up to the number first. A bundle with only record 2, put into
        // an empty store, thus makes 0 and 1 as well, and these stay as AddRecord made them.
        // Existing records that the bundle doesn't name are not touched.
        foreach (var (number, content) in records)
        {
            while (store.GetNumRecords() <= number) store.AddRecord(0);
            store.WriteRecord(number, content);
        }
    }

    /// <summary>The device layer makes no backups, and only phones want them.</summary>
    public static bool IsSupportsBackup() => !usePreference_ && Config.APPLI_TYPE is Config.APPLITYPE_ANDROID or Config.APPLITYPE_IPHONE;

    public static string GetBackupFileName(int rsId, int rcId) => GetFileName(rsId, rcId) + "_backup";
    public static bool ExistBackup(int rsId, int rcId) => IsSupportsBackup() && rootStorage_.Exists(GetBackupFileName(rsId, rcId));
    public static bool Backup(int rsId, int rcId) => Copy(GetFileName(rsId, rcId), GetBackupFileName(rsId, rcId));

    public static bool Restore(int rsId, int rcId)
    {
        string backup = GetBackupFileName(rsId, rcId);
        if (!Copy(backup, GetFileName(rsId, rcId))) return false;
        // Deleted only after the copy has been written, so a failed restore keeps its backup.
        rootStorage_.Delete(backup);
        return true;
    }

    static bool Copy(string from, string to)
    {
        // A missing or empty source counts as a failure and leaves the target as it was.
        if (!IsSupportsBackup() || rootStorage_.Read(from) is not { Length: > 0 } stored) return false;
        rootStorage_.Write(to, stored);
        return true;
    }

    public static void PreferencesToFile()
    {
        if (usePreference_) return;
        Move(PreferenceNames(), RuvodPlugin.GetPreference, RuvodPlugin.RemovePreference, rootStorage_.Exists, rootStorage_.Write);
    }

    public static void FileToPreferences()
    {
        if (!usePreference_) return;
        Move(rootStorage_.GetFiles() ?? [], rootStorage_.Read, rootStorage_.Delete, key => RuvodPlugin.GetPreference(key) != null, RuvodPlugin.PutPreference);
    }

    /// <summary>What is there already is newer and stays. A record that can't be moved stays where it is.</summary>
    static void Move(string[] names, Func<string, byte[]?> read, Action<string> remove, Func<string, bool> exists, Action<string, byte[]> write)
    {
        foreach (string name in names)
        {
            // Names that yield no number are left alone.
            if (NumberOf(name) is not { } number) continue;
            try
            {
                // The number holds store and record together: MaxRecords + 2 is record 2 of store
                // 1.
                string target = GetFileName(number / MaxRecords, number % MaxRecords);
                if (read(name) is { Length: > 0 } stored && !exists(target)) write(target, stored);
                // Comes after the write, so an exception there leaves the source in place. A
                // source that is empty, or whose target exists, is removed without being copied.
                remove(name);
            }
            catch (Exception e)
            {
                // Caught for each name, so that one failure doesn't stop the rest.
                Log.Info($"{name}: {e}");
            }
        }
    }
}
