namespace ruvod.vavoz.io;

/// <summary>
/// A place for files: the player's data folder, memory, or (read only) what came with the program.
/// Denied access is an error of its own, which the player can mend.
/// </summary>
public class Storage
{
    public const int MEDIA_MEMORY = 0, MEDIA_DATAFOLDER = 1, MEDIA_HEAP = 2, MEDIA_RESOURCE = 3, MEDIA_RECORDSTORE = 4;
    public const int FILENAME_MAX = 8, FILEEXT_MAX = 3;
    public const int ACCESS_UIM = 1, ACCESS_PLATFORM = 2, ACCESS_SERIES = 4, SHARE_APPLICATION = 8, SHARE_CONTENTS_PROVIDER = 16;

    /// <summary>The files in memory, in the order of their making.</summary>
    static readonly OrderedDictionary<string, byte[]> heap = [];

    readonly int media_;
    string? folder_;

    Storage(int media, string? folder) => (media_, folder_) = (media, folder);

    /// <summary>Null for a medium that doesn't exist. With a name, the storage is a folder within the medium's.</summary>
    public static Storage? Open(int media, bool security, string? assemblyName)
    {
        if (media is < MEDIA_DATAFOLDER or > MEDIA_RECORDSTORE) return null;
        if (media == MEDIA_HEAP && !Config.USE_HEAP_STORAGE) throw new IOException("media not found");
        string root = string.IsNullOrEmpty(assemblyName) ? Config.ROOT_FOLDER : assemblyName;
        return new(media, GetFolder(media) is { } folder ? Path.GetFullPath(Path.Combine(folder, root.Replace("/", ""))) : null);
    }

    public static string? GetFolder(int media) => media switch
    {
        MEDIA_DATAFOLDER => Path.Combine(IApplication.dataPath_, "files"),
        MEDIA_RECORDSTORE => Path.Combine(IApplication.dataPath_, "rs"),
        _ => null,
    };

    /// <summary>What older phones wanted to know; nothing here depends on it.</summary>
    public static void Setup(int access, int share, string root) { }

    public static byte[]? Read(int media, bool security, string filename) => Open(media, security, null)!.Read(filename);
    public static void Write(int media, bool security, string filename, byte[]? data) => Open(media, security, null)!.Write(filename, data);
    public static bool Exists(int media, string filename) => Open(media, false, null)!.Exists(filename);
    public static void Delete(int media, string filename) => Open(media, false, null)!.Delete(filename);

    /// <summary>A full path ("C:/…") is taken as it is; any other name leads to a place inside the storage's folder, never out of it.</summary>
    string PathOf(string filename)
    {
        if (filename.Contains(':') && Path.IsPathFullyQualified(filename)) return filename;
        string path = Path.GetFullPath(Path.Combine(folder_!, filename.TrimStart('/')));
        return path.StartsWith(folder_ + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? path
            : throw new ArgumentException($"outside the folder: {filename}", nameof(filename));
    }

    /// <summary>Runs an access to the player's files and names a refusal, and damage, for what it is.</summary>
    internal static T Access<T>(Func<T> access)
    {
        try
        {
            return access();
        }
        catch (UnauthorizedAccessException e)
        {
            throw new NotPermitException(PermissionType.Storage, e.Message, e);
        }
        catch (InvalidDataException e)
        {
            throw new IllegalFileException(e.Message);
        }
    }

    internal static void Access(Action access) => Access(() =>
    {
        access();
        return true;
    });

    public byte[]? Read(string filename)
    {
        filename = Config.ConvertExtension(filename);
        if (media_ == MEDIA_HEAP) return heap.GetValueOrDefault(filename);
        if (media_ == MEDIA_RESOURCE) return AssetReader.GetData(filename);
        return Access(() => PathOf(filename) is var path && File.Exists(path) ? SafeFile.Read(path, Array.MaxLength) : null);
    }

    /// <summary>A name that ends in "/" makes a folder.</summary>
    public void Write(string filename, byte[]? data)
    {
        filename = Config.ConvertExtension(filename);
        if (media_ == MEDIA_HEAP) heap[filename] = data ?? [];
        if (folder_ == null) return;
        Access(() =>
        {
            string path = PathOf(filename);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (!filename.EndsWith('/')) SafeFile.Write(path, data, Array.MaxLength);
        });
    }

    public bool Exists(string filename)
    {
        filename = Config.ConvertExtension(filename);
        if (media_ == MEDIA_HEAP) return heap.ContainsKey(filename);
        if (media_ == MEDIA_RESOURCE) return AssetReader.Exist(filename);
        return Access(() => filename.EndsWith('/') ? Directory.Exists(PathOf(filename)) : File.Exists(PathOf(filename)));
    }

    /// <summary>A name that ends in "/" takes a folder away, with everything in it.</summary>
    public void Delete(string filename)
    {
        filename = Config.ConvertExtension(filename);
        if (media_ == MEDIA_HEAP) heap.Remove(filename);
        if (folder_ == null || !Exists(filename)) return;
        Access(() =>
        {
            if (filename.EndsWith('/')) Directory.Delete(PathOf(filename), recursive: true);
            else File.Delete(PathOf(filename));
        });
    }

    /// <summary>−1 when there is no such file.</summary>
    public int GetSize(string filename)
    {
        if (folder_ == null) return Read(filename)?.Length ?? -1;
        filename = Config.ConvertExtension(filename);
        return Access(() => new FileInfo(PathOf(filename)) is { Exists: true } file ? (int)file.Length : -1);
    }

    /// <summary>The names of all files, those in folders with "/".</summary>
    public string[]? GetFiles()
    {
        if (media_ == MEDIA_HEAP) return [.. heap.Keys];
        if (folder_ == null) return null;
        return Access<string[]>(() => !Directory.Exists(folder_) ? []
            : [.. Directory.EnumerateFiles(folder_, "*", SearchOption.AllDirectories)
                .Where(file => !file.EndsWith(SafeFile.Unfinished, StringComparison.Ordinal))
                .Select(file => Path.GetRelativePath(folder_, file).Replace('\\', '/')).Order(StringComparer.Ordinal)]);
    }

    public void Close() => folder_ = null;
}
