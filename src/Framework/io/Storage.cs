namespace ruvod.vavoz.io;

/// <summary>
/// A place for files: the player's data folder, memory, or (read only) what came with the program.
/// Denied access is an error of its own, which the player can mend.
/// </summary>
public class Storage
{
    public const int MEDIA_MEMORY = 0, MEDIA_DATAFOLDER = 1, MEDIA_HEAP = 2, MEDIA_RESOURCE = 3, MEDIA_RECORDSTORE = 4;

    static readonly Dictionary<string, byte[]> heap = [];

    readonly string? folder_;
    readonly int media_;

    Storage(int media, string? folder) => (media_, folder_) = (media, folder);

    /// <summary>Null for a medium that doesn't exist.</summary>
    public static Storage? Open(int media, bool security, string? assemblyName) =>
        media is < MEDIA_DATAFOLDER or > MEDIA_RECORDSTORE ? null
        : new(media, GetFolder(media) is { } folder ? Path.Combine(folder, assemblyName ?? "") : null);

    public static string? GetFolder(int media) => media switch
    {
        MEDIA_DATAFOLDER => IApplication.dataPath_ + "/files",
        MEDIA_RECORDSTORE => IApplication.dataPath_ + "/rs",
        _ => null,
    };

    public static byte[]? Read(int media, bool security, string filename) => Open(media, security, null)!.Read(filename);
    public static void Write(int media, bool security, string filename, byte[]? data) => Open(media, security, null)!.Write(filename, data);
    public static bool Exists(int media, string filename) => Open(media, false, null)!.Exists(filename);
    public static void Delete(int media, string filename) => Open(media, false, null)!.Delete(filename);

    /// <summary>Names lead to places inside the storage's folder, never out of it.</summary>
    string PathOf(string filename)
    {
        string root = Path.GetFullPath(folder_!), path = Path.GetFullPath(Path.Combine(root, Config.ConvertExtension(filename).TrimStart('/')));
        return path.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? path
            : throw new ArgumentException($"outside the folder: {filename}", nameof(filename));
    }

    static T Guard<T>(Func<T> action)
    {
        try
        {
            return action();
        }
        catch (UnauthorizedAccessException e)
        {
            throw new NotPermitException(PermissionType.Storage, e.Message, e);
        }
    }

    public byte[]? Read(string filename)
    {
        if (media_ == MEDIA_HEAP) return heap.GetValueOrDefault(filename);
        if (media_ == MEDIA_RESOURCE) return AssetReader.GetData(filename);
        return Guard(() => File.Exists(PathOf(filename)) ? File.ReadAllBytes(PathOf(filename)) : null);
    }

    public void Write(string filename, byte[]? data)
    {
        if (media_ == MEDIA_HEAP) heap[filename] = data ?? [];
        if (folder_ == null) return;
        Guard(() =>
        {
            string path = PathOf(filename);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            SafeFile.Write(path, data);
            return true;
        });
    }

    public bool Exists(string filename)
    {
        if (media_ == MEDIA_HEAP) return heap.ContainsKey(filename);
        if (media_ == MEDIA_RESOURCE) return AssetReader.Exist(filename);
        return Guard(() => filename.EndsWith('/') ? Directory.Exists(PathOf(filename)) : File.Exists(PathOf(filename)));
    }

    public void Delete(string filename)
    {
        if (media_ == MEDIA_HEAP) heap.Remove(filename);
        if (folder_ == null || !Exists(filename)) return;
        Guard(() =>
        {
            if (filename.EndsWith('/')) Directory.Delete(PathOf(filename), recursive: true);
            else File.Delete(PathOf(filename));
            return true;
        });
    }

    /// <summary>−1 when there is no such file.</summary>
    public int GetSize(string filename)
    {
        if (folder_ == null) return Read(filename)?.Length ?? -1;
        return Guard(() => File.Exists(PathOf(filename)) ? (int)new FileInfo(PathOf(filename)).Length : -1);
    }

    public string[]? GetFiles()
    {
        if (media_ == MEDIA_HEAP) return [.. heap.Keys];
        if (folder_ == null) return null;
        return Guard<string[]>(() => !Directory.Exists(folder_) ? []
            : [.. Directory.EnumerateFiles(folder_, "*", SearchOption.AllDirectories)
                .Where(file => !file.EndsWith(SafeFile.Unfinished, StringComparison.Ordinal))
                .Select(file => Path.GetRelativePath(folder_, file).Replace('\\', '/')).Order(StringComparer.Ordinal)]);
    }
}
