namespace ruvod.vavoz.ui;

// The records of hosted applications, read and written from outside, and the keys that open them.
public static partial class ApplicationManager
{
    const int SystemStore = 0;

    static readonly OrderedDictionary<string, byte[]> encryptionKeyTable_ = [];

    /// <summary>Registers the key that an application names itself.</summary>
    public static void RegisterEncryptionKey(string? assemblyName)
    {
        if (string.IsNullOrWhiteSpace(assemblyName) || encryptionKeyTable_.ContainsKey(assemblyName) || GetContainerPlugin(assemblyName) is not { } plugin) return;
        byte[] before = Encrypter.Key;
        try
        {
            RegisterEncryptionKey(assemblyName, plugin.GetEncryptionKey());
        }
        finally
        {
            Encrypter.Key = before;    // the plug-in may set its own on the way
        }
    }

    /// <summary>The first key of an application stays.</summary>
    public static void RegisterEncryptionKey(string? assemblyName, byte[] key)
    {
        if (!string.IsNullOrWhiteSpace(assemblyName)) encryptionKeyTable_.TryAdd(assemblyName, key);
    }

    public static byte[]? GetEncryptionKey(string assemblyName) => encryptionKeyTable_.GetValueOrDefault(assemblyName);

    /// <summary>Whose key is it?</summary>
    public static string? SearchKeyAssembly(byte[] key) => encryptionKeyTable_.FirstOrDefault(entry => entry.Value.AsSpan().SequenceEqual(key)).Key;

    /// <summary>All records of an application's first store in one: their number, then each with its length before it.</summary>
    public static byte[]? ReadSystemRecord(string assemblyName) => Ask(assemblyName, _ =>
    {
        using var store = RecordStore.OpenRecordStore(SystemStore, null, GetEncryptionKey(assemblyName));
        var bundle = new ByteArrayOutputStream();
        int count = store.GetNumRecords();
        StreamUtil.WriteInt(bundle, count);
        for (int i = 0; i < count; i++) StreamUtil.Write(bundle, Read(store, i, assemblyName), true);
        return bundle.ToByteArray();
    });

    /// <summary>A record may have been written under another application's key.</summary>
    static byte[] Read(RecordStore store, int number, string assemblyName)
    {
        try
        {
            return store.ReadRecord(number);
        }
        catch (IllegalFileException)
        {
            foreach (var (name, key) in encryptionKeyTable_)
            {
                Encrypter.Key = key;
                try
                {
                    byte[] data = store.ReadRecord(number);
                    Log.Info($"[ApplicationManager.ReadSystemRecord] {assemblyName}「{name}」の暗号化キーが適用されていました。");
                    return data;
                }
                catch (IllegalFileException)
                {
                    // Not this one.
                }
            }
            throw;
        }
    }

    /// <summary>Writes what <see cref="ReadSystemRecord"/> read; nothing unless all of it is sound.</summary>
    public static void WriteSystemRecord(string assemblyName, byte[] data) => Ask<object>(assemblyName, _ =>
    {
        using var bundle = new ByteArrayInputStream(data);
        var records = new List<byte[]>();
        for (int count = StreamUtil.ReadInt(bundle); records.Count < count;)
            records.Add(StreamUtil.Read(bundle, true) ?? throw new IllegalFileException($"record {records.Count} without content"));
        using var store = RecordStore.OpenRecordStore(SystemStore, null, GetEncryptionKey(assemblyName));
        for (int i = 0; i < records.Count; i++) store.WriteRecord(i, records[i]);
        return null;
    });
}
