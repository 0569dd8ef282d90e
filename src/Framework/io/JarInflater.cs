using System.Buffers.Binary;
using System.Reflection;

namespace ruvod.vavoz.util;

/// <summary>
/// Reads a resource archive: many named files in one, with their variants for languages. Or, given a folder's name,
/// the loose files of that folder and the archive beside it. Any thread, once it is open.
/// </summary>
public class JarInflater : IDisposable
{
    sealed record FileInfo(string Name, int Offset, int Size, byte Flag);

    const byte FLAG_DEFLATE = 1;

    readonly Dictionary<string, FileInfo> files_ = [];
    byte[] data_ = [];
    string? directory_;
    readonly string? customFolder_;

    /// <summary>Do texts come in the player's language, when that lies over the archive's own?</summary>
    public bool UseLanguagePack { get; set; } = true;

    public JarInflater(byte[] data) : this(Checked(data)) { }
    public JarInflater(InputStream stream) => _load(stream);

    public JarInflater(string directory)
    {
        directory_ = directory.EndsWith('/') ? directory : directory + "/";
        string archive = directory_[..^1] + ".dat";
        if ((GetResource(archive) ?? GetResource(directory_ + archive)) is { } data) _load(Checked(data));
    }

    /// <summary>An archive that a module of the program carries in itself, or else the packaged one of that name.</summary>
    public JarInflater(Assembly assembly, string name)
    {
        string? resource = assembly.GetManifestResourceNames().FirstOrDefault(resource =>
            resource.EndsWith("." + name, StringComparison.Ordinal) || resource.Contains($".{name}.bytes", StringComparison.Ordinal));
        if (resource != null)
        {
            customFolder_ = "lib/" + Path.GetFileNameWithoutExtension(name);
            using InputStream stream = assembly.GetManifestResourceStream(resource)!;
            _load(stream);
        }
        else
            _load(Checked(AssetReader.GetData(name) ?? throw new IOException($"No resource assmbly. \"{name}\"")));
    }

    static ReadOnlySpan<byte> SealMark => "sum="u8;

    /// <summary>What the game's own archives have behind their end: a mark and the checksum of all before it.</summary>
    public static byte[] Seal(ReadOnlySpan<byte> archive)
    {
        byte[] seal = [.. SealMark, 0, 0, 0, 0];
        BinaryPrimitives.WriteInt32BigEndian(seal.AsSpan(SealMark.Length), (int)CRC64.GetValue(archive));
        return seal;
    }

    static ByteArrayInputStream Checked(byte[] data)
    {
        int end = data.Length - SealMark.Length - sizeof(int);
        if (end >= 0 && data.AsSpan(end).StartsWith(SealMark) && !data.AsSpan(end).SequenceEqual(Seal(data.AsSpan(0, end))))
            throw new IllegalFileException("a damaged archive");
        return new(data);
    }

    void _load(InputStream stream)
    {
        StreamUtil.ReadInt(stream);    // means nothing here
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

    static byte[]? GetResource(string file) => AssetReader.GetData(file) ?? AssetReader.GetData(file + ".bytes");

    /// <summary>A file that replaces the entry.</summary>
    byte[]? GetCustom(FileInfo file) => customFolder_ == null ? null : AssetReader.GetCustomResource(customFolder_, file.Name);

    internal byte[]? Read(string name)
    {
        name = ConvertExtension(name);
        if (directory_ != null && GetResource(directory_ + name) is { } loose) return loose;
        if (_search(name) is not { } file) return null;
        if (GetCustom(file) is { } custom) return custom;
        if ((file.Flag & FLAG_DEFLATE) != 0 && file.Size > 0)
            throw new IOException("JarInflater.getInputStream() 圧縮には対応していません");
        var area = data_.AsSpan(file.Offset);
        byte[] data = area.Slice(sizeof(int), BinaryPrimitives.ReadInt32BigEndian(area)).ToArray();
        return UseLanguagePack ? Language.ConvertLanguagePack(file.Name, data) : data;
    }

    public InputStream? GetInputStream(string name) => Read(name) is { } data ? new ByteArrayInputStream(data) : null;

    public byte[]? GetData(string name)
    {
        byte[]? data = Read(name);
        if (data == null) Log.Info($"JarInflater.getData: [{name}]が見つかりません");
        return data;
    }

    /// <summary>−1 when there is no such file.</summary>
    public long GetSize(string name)
    {
        name = ConvertExtension(name);
        if (directory_ != null && GetResource(directory_ + name) is { } loose) return loose.Length;
        return _search(name) is { } file ? GetCustom(file)?.Length ?? file.Size : -1;
    }

    /// <summary>In a folder only the loose files count, not what its archive holds.</summary>
    public bool Exist(string name)
    {
        name = ConvertExtension(name);
        if (directory_ == null) return _search(name) != null;
        return AssetReader.Exist(directory_ + name) || AssetReader.Exist(directory_ + name + ".bytes");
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
