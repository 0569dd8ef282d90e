using System.Buffers.Binary;
using System.Globalization;

namespace ruvod.vavoz.io;

/// <summary>
/// Numbered records under a small number of their own: store 0 holds the player's games, store 1 may stand for the
/// packaged archives. A record carries a checksum, so a damaged one is refused instead of being loaded.
/// </summary>
public partial class RecordStore : IDisposable
{
    public const int CRC_SIZE = CRC64.SIZE;
    const int MaxRecords = 1000, PackagedStore = 1;

    static Storage rootStorage_ = null!;
    static bool usePreference_;
    static string?[]? resourceFiles_;

    readonly int rsId_;
    readonly Storage storage_;
    readonly byte[]? encryptionKey_;

    public RecordStore(int rsId) => (rsId_, storage_) = (rsId, rootStorage_);

    /// <param name="rsId">The store's number, 0 to 9.</param>
    /// <param name="assemblyName">A program of its own has its records in a folder of its own.</param>
    /// <param name="encryptionKey">Null for the key that holds for all.</param>
    public RecordStore(int rsId, string? assemblyName, byte[]? encryptionKey) : this(rsId)
    {
        if (!string.IsNullOrEmpty(assemblyName)) storage_ = Storage.Open(Storage.MEDIA_RECORDSTORE, true, assemblyName)!;
        encryptionKey_ = encryptionKey;
        OfferTestData();
    }

    /// <summary>Opens the folder of the records.</summary>
    public static bool Setup()
    {
        rootStorage_ = Storage.Open(Storage.MEDIA_RECORDSTORE, true, null)!;
        return true;
    }

    public static void CreateRecordStore() => Setup();

    /// <summary>Are records kept by the device layer, or as files of ours?</summary>
    public static void SetPreferenceMode(bool use) => usePreference_ = use;

    public static RecordStore OpenRecordStore(int rsId) => new(rsId, null, null);
    public static RecordStore OpenRecordStore(int rsId, string? assemblyName, byte[]? encryptionKey) => new(rsId, assemblyName, encryptionKey);

    /// <summary>Store 1 stands for packaged files: record n is the archive named by entry n.</summary>
    public static void SetResourceFiles(string?[]? files) => resourceFiles_ = files;

    public static int CreateResource(string file)
    {
        int id = resourceFiles_?.Length ?? 0;
        RegistResource(id, file);
        return id;
    }

    public static void RegistResource(int id, string file)
    {
        if (resourceFiles_ == null || resourceFiles_.Length <= id) Array.Resize(ref resourceFiles_, id + 1);
        resourceFiles_[id] = file;
    }

    public static string? GetResourceFile(int id) => resourceFiles_ != null && id < resourceFiles_.Length ? resourceFiles_[id] : null;

    bool IsPackaged => rsId_ == PackagedStore && resourceFiles_ != null;

    static string GetFileName(int rsId, int rcId) => string.Create(CultureInfo.InvariantCulture, $"{rsId}{rcId:D3}");

    public static byte[] ReadRecord(int rsId, int rcId) => new RecordStore(rsId).ReadRecord(rcId);
    public static void WriteRecord(int rsId, int rcId, byte[] data) => new RecordStore(rsId).WriteRecord(rcId, data);

    /// <summary>A record that has to be there, or else is called by its name.</summary>
    public static byte[] ReadArchive(int rsId, int rcId) => ReadRecord(rsId, rcId) ?? throw new FileNotFoundException(GetResourceFile(rcId));

    byte[]? ReadStored(string name) => usePreference_ ? Storage.Access(() => RuvodPlugin.GetPreference(name)) : storage_.Read(name);

    void WriteStored(string name, byte[] data)
    {
        if (usePreference_) Storage.Access(() => RuvodPlugin.PutPreference(name, data));
        else storage_.Write(name, data);
    }

    void RemoveStored(string name)
    {
        if (usePreference_) Storage.Access(() => RuvodPlugin.RemovePreference(name));
        else storage_.Delete(name);
    }

    string[] StoredNames() => usePreference_ ? Storage.Access(PreferenceNames) : storage_.GetFiles() ?? [];

    /// <summary>The device layer lists its keys with the running program's folder, and is asked without it.</summary>
    static string[] PreferenceNames() => [.. RuvodPlugin.GetPreferenceKeys().Select(key => key[Config.ROOT_FOLDER.Length..])];

    /// <summary>The highest record's number + 1.</summary>
    public int GetNumRecords()
    {
        if (IsPackaged) return 0;
        int count = 0;
        foreach (string name in StoredNames())
            if (name.StartsWith((char)('0' + rsId_)) && NumberOf(name) is { } number) count = Math.Max(count, number % MaxRecords + 1);
        return count;
    }

    /// <summary>A record's store and number in one, null for the name of anything else. What lies in a folder is another program's.</summary>
    static int? NumberOf(string name) =>
        !name.Contains('/') && int.TryParse(Path.GetFileNameWithoutExtension(name.AsSpan()), NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : null;

    public bool ExistRecord(int rcId) => IsPackaged || ReadStored(GetFileName(rsId_, rcId)) != null;

    /// <summary>Appends an empty record and answers its number.</summary>
    public int AddRecord(int size)
    {
        if (IsPackaged) return -1;
        int rcId = GetNumRecords();
        WriteStored(GetFileName(rsId_, rcId), []);
        return rcId;
    }

    public int AddRecord(byte[] data)
    {
        int rcId = AddRecord(data.Length);
        if (rcId >= 0) WriteRecord(rcId, data);
        return rcId;
    }

    public void WriteRecord(int rcId, byte[] data)
    {
        if (IsPackaged) return;
        var stored = new byte[CRC_SIZE + data.Length];
        BinaryPrimitives.WriteInt64BigEndian(stored, CRC64.GetValue(data));
        data.CopyTo(stored, CRC_SIZE);
        if (encryptionKey_ != null) Encrypter.Encode(stored, encryptionKey_);
        else Encrypter.Encode(stored);
        WriteStored(GetFileName(rsId_, rcId), stored);
    }

    /// <summary>All or none: if one can't be written, the others are as before.</summary>
    public void WriteRecords(IReadOnlyDictionary<int, byte[]> records)
    {
        var before = records.Keys.ToDictionary(rcId => rcId, rcId => ReadStored(GetFileName(rsId_, rcId)));
        List<int> written = [];
        try
        {
            foreach (var (rcId, data) in records)
            {
                WriteRecord(rcId, data);
                written.Add(rcId);
            }
        }
        catch
        {
            foreach (int rcId in written)
            {
                if (before[rcId] is { } stored) WriteStored(GetFileName(rsId_, rcId), stored);
                else RemoveRecord(rcId);
            }
            throw;
        }
    }

    /// <summary>Writes the first element and lets go of it, so that large data needn't be held twice.</summary>
    public void WriteRecord(int rcId, byte[]?[] data)
    {
        WriteRecord(rcId, data[0]!);
        data[0] = null;
    }

    /// <summary>A missing record is empty, a missing packaged archive null, a damaged record an <see cref="IllegalFileException"/>.</summary>
    public byte[] ReadRecord(int rcId)
    {
        if (IsPackaged) return ReadPackaged(rcId)!;
        byte[] stored = ReadStored(GetFileName(rsId_, rcId)) ?? [];
        if (stored.Length == 0) return stored;
        if (stored.Length < CRC_SIZE) throw new IllegalFileException();
        if (encryptionKey_ != null) Encrypter.Decode(stored, encryptionKey_);
        else Encrypter.Decode(stored);
        byte[] data = stored[CRC_SIZE..];
        return CRC64.GetValue(data) == BinaryPrimitives.ReadInt64BigEndian(stored) ? data : throw new IllegalFileException();
    }

    /// <summary>Keeps a damaged record's bytes under a name of their own, which must not begin with a digit.</summary>
    public void SetAside(int rcId, string name)
    {
        if (ReadStored(GetFileName(rsId_, rcId)) is { } stored) WriteStored(name, stored);
    }

    static byte[]? ReadPackaged(int rcId)
    {
        if (GetResourceFile(rcId) is not { } name) return null;
        return AssetReader.GetData(name.EndsWith(".dat", StringComparison.Ordinal) ? name : name + ".dat");
    }

    /// <summary>The numbers of the others stay.</summary>
    public void RemoveRecord(int rcId) => RemoveStored(GetFileName(rsId_, rcId));

    public void RemoveLastRecord()
    {
        if (GetNumRecords() is var count and > 0) RemoveStored(GetFileName(rsId_, count - 1));
    }

    /// <summary>Clears every store of the medium, not only this one.</summary>
    public void RemoveAllRecord()
    {
        if (IsPackaged) return;
        foreach (string name in StoredNames()) RemoveStored(name);
    }

    /// <summary>The stored length, checksum included; −1 when the record is missing.</summary>
    public int GetRecordSize(int rcId) => IsPackaged ? 0 : ReadStored(GetFileName(rsId_, rcId))?.Length ?? -1;

    // What older phones answered about their room. There is always enough here.
    public int GetSizeAvailable() => GetCapacity();
    public int GetCapacity() => 1 << 20;
    public int GetSize() => 0;
    public static int GetRecordInfoSize() => 33;
    public int GetDataWriteSize(int size) => size + 9;

    /// <summary>Every write goes through at once.</summary>
    public void CloseRecordStore() { }

    public void Dispose() => GC.SuppressFinalize(this);
}
