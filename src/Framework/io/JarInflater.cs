namespace ruvod.vavoz.util;

/// <summary>
/// Reads a resource archive: many named files in one, with their variants for languages. Or, given a folder's name,
/// the loose files of that folder and the archive beside it.
/// </summary>
public class JarInflater : IDisposable
{
    sealed record FileInfo(string Name, int Offset, int Size, byte Flag);

    const byte FLAG_DEFLATE = 1;

    readonly Dictionary<string, FileInfo> files_ = [];
    byte[] data_ = [];
    string? directory_;

    public JarInflater(byte[] data) : this(new ByteArrayInputStream(data)) { }
    public JarInflater(InputStream stream) => _load(stream);

    public JarInflater(string directory)
    {
        directory_ = directory.EndsWith('/') ? directory : directory + "/";
        string archive = directory_[..^1] + ".dat";
        using var stream = GetResourceAsStream(archive) ?? GetResourceAsStream(directory_ + archive);
        if (stream != null) _load(stream);
    }

    /// <summary>Do texts pass through the player's language pack?</summary>
    public bool UseLanguagePack { get; set; } = true;

    void _load(InputStream stream)
    {
        StreamUtil.ReadInt(stream);
        int length = StreamUtil.ReadInt(stream), count = StreamUtil.ReadInt(stream);
        if (count < 0) throw new IOException("Jarファイルが破損しています");
        // The lists grow with what is really read, so a damaged count ends at the end of the data.
        var names = new List<string>();
        for (int i = 0; i < count; i++) names.Add(JString.New(StreamUtil.Read(stream, true) ?? []));
        var offsets = ReadInts(stream, count);
        var sizes = ReadInts(stream, count);
        for (int i = 0; i < count; i++)
            files_[names[i].ToLowerInvariant()] = new(names[i], offsets[i], sizes[i], StreamUtil.ReadUnsignedByte(stream));
        data_ = StreamUtil.Read(stream, length) ?? [];
    }

    static List<int> ReadInts(InputStream stream, int count)
    {
        var values = new List<int>();
        for (int i = 0; i < count; i++) values.Add(StreamUtil.ReadInt(stream));
        return values;
    }

    /// <summary>In a folder, lists are plain texts.</summary>
    public string ConvertExtension(string file)
    {
        file = Config.ConvertExtension(file);
        if (directory_ == null) return file;
        return file.EndsWith(".inf", StringComparison.OrdinalIgnoreCase) || file.EndsWith(".ini", StringComparison.OrdinalIgnoreCase)
            ? file[..^4] + ".txt" : file;
    }

    FileInfo? _search(string name)
    {
        if (files_.Count == 0) return null;
        foreach (string candidate in AssetReader.GetAccessFilesList(ConvertExtension(name.Trim()).ToLowerInvariant()))
            if (files_.TryGetValue(candidate.ToLowerInvariant(), out var file)) return file;
        return null;
    }

    static InputStream? GetResourceAsStream(string file) => AssetReader.GetInputStream(file) ?? AssetReader.GetInputStream(file + ".bytes");
    static bool CheckResourceAsStream(string file) => AssetReader.Exist(file) || AssetReader.Exist(file + ".bytes");

    public InputStream? GetInputStream(string name)
    {
        name = ConvertExtension(name);
        if (directory_ != null && GetResourceAsStream(directory_ + name) is { } loose) return loose;
        if (_search(name) is not { } file) return null;
        if ((file.Flag & FLAG_DEFLATE) != 0 && file.Size > 0)
            throw new IOException("JarInflater.getInputStream() 圧縮には対応していません");
        using var area = new ByteArrayInputStream(data_);
        area.Position = file.Offset;
        byte[] data = StreamUtil.Read(area, true) ?? [];
        return new ByteArrayInputStream(UseLanguagePack ? Language.ConvertLanguagePack(name, data) : data);
    }

    public byte[]? GetData(string name)
    {
        using var stream = GetInputStream(name);
        if (stream != null) return StreamUtil.Read(stream);
        Log.Info($"JarInflater.getData: [{name}]が見つかりません");
        return null;
    }

    public long GetSize(string name)
    {
        name = ConvertExtension(name);
        if (directory_ != null && AssetReader.GetData(directory_ + name) is { } loose) return loose.Length;
        return _search(name)?.Size ?? -1;
    }

    public bool Exist(string name)
    {
        name = ConvertExtension(name);
        return directory_ != null ? CheckResourceAsStream(directory_ + name) : _search(name) != null;
    }

    public string[]? GetFiles() => directory_ != null ? null : [.. files_.Keys];
    public string? GetDirectory() => directory_;

    public void Close()
    {
        files_.Clear();
        data_ = [];
        directory_ = null;
    }

    public void Dispose()
    {
        Close();
        GC.SuppressFinalize(this);
    }
}
