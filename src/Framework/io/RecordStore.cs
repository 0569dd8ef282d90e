using System.Buffers.Binary;
using System.Globalization;
using ruvod.vavoz.plugin;

namespace ruvod.vavoz.io;

/// <summary>
/// Numbered records under a small number of their own: store 0 holds the player's games, store 1 may stand for the
/// packaged archives. A record carries a checksum, so a damaged one is refused instead of being loaded.
/// </summary>
public class RecordStore : IDisposable
{
    public const int CRC_SIZE = 8;
    const int MaxRecords = 1000, PackagedStore = 1;

    static Storage rootStorage_ = null!;
    static bool usePreference_;
    static string?[]? resourceFiles_;

    readonly int rsId_;

    public RecordStore(int rsId) => rsId_ = rsId;

    /// <summary>Opens the folder of the records.</summary>
    public static bool Setup()
    {
        rootStorage_ = Storage.Open(Storage.MEDIA_RECORDSTORE, true, null)!;
        return true;
    }

    /// <summary>Records are kept by the device layer, not as files of ours.</summary>
    public static void SetPreferenceMode(bool use) => usePreference_ = use;

    public static RecordStore OpenRecordStore(int rsId) => new(rsId);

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

    static byte[]? ReadStored(string name) => usePreference_ ? RuvodPlugin.GetPreference(name) : rootStorage_.Read(name);

    static void WriteStored(string name, byte[] data)
    {
        if (usePreference_) RuvodPlugin.PutPreference(name, data);
        else rootStorage_.Write(name, data);
    }

    static void RemoveStored(string name)
    {
        if (usePreference_) RuvodPlugin.RemovePreference(name);
        else rootStorage_.Delete(name);
    }

    static string[] StoredNames() => usePreference_ ? RuvodPlugin.GetPreferenceKeys() : rootStorage_.GetFiles() ?? [];

    /// <summary>The highest record's number + 1.</summary>
    public int GetNumRecords()
    {
        if (IsPackaged) return 0;
        int count = 0;
        foreach (string name in StoredNames())
        {
            if (name == "" || name[0] != '0' + rsId_) continue;
            if (int.TryParse(Path.GetFileNameWithoutExtension(name), NumberStyles.None, CultureInfo.InvariantCulture, out int number))
                count = Math.Max(count, number % MaxRecords + 1);
        }
        return count;
    }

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
        Encrypter.Encode(stored);
        WriteStored(GetFileName(rsId_, rcId), stored);
    }

    /// <summary>A missing record is empty, a damaged one an <see cref="IllegalFileException"/>.</summary>
    public byte[] ReadRecord(int rcId)
    {
        if (IsPackaged) return ReadPackaged(rcId) ?? [];
        byte[] stored = ReadStored(GetFileName(rsId_, rcId)) ?? [];
        if (stored.Length == 0) return stored;
        if (stored.Length < CRC_SIZE) throw new IllegalFileException();
        stored = [.. stored];
        Encrypter.Decode(stored);
        byte[] data = stored[CRC_SIZE..];
        return CRC64.GetValue(data) == BinaryPrimitives.ReadInt64BigEndian(stored) ? data : throw new IllegalFileException();
    }

    static byte[]? ReadPackaged(int rcId)
    {
        if (GetResourceFile(rcId) is not { } name) return null;
        return AssetReader.GetData(name.EndsWith(".dat", StringComparison.Ordinal) ? name : name + ".dat");
    }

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

    /// <summary>Every write goes through at once.</summary>
    public void CloseRecordStore() { }

    public void Dispose() => GC.SuppressFinalize(this);
}
