namespace ruvod.vavoz.plugin;

// Pictures that the player keeps, and files by their path.
public static partial class RuvodPlugin
{
    const string TmpCaptureDirectory = "tmp/capture", DateMark = "{date}";

    static string DataPath(string name) => Path.Combine(Machine.Current.DataFolder, name);

    public static bool SaveToSd(string file, byte[] data) => SaveToSd(file, data, out _);

    /// <summary>Into the player's pictures folder.</summary>
    /// <param name="file">"{date}" stands for the time; without a point it is only the ending.</param>
    /// <param name="save">The whole path; null when the file can't be written.</param>
    public static bool SaveToSd(string file, byte[] data, out string? save) => (save = Save(Machine.Current.PicturesFolder, file, data)) != null;

    /// <summary>For pictures that are handed on and not kept.</summary>
    public static bool SaveToTmpCaptureDirectory(string file, byte[] data, out string? save) =>
        (save = Save(DataPath(TmpCaptureDirectory), file, data)) != null;

    public static void DeleteTmpCaptureDirectory()
    {
        if (Directory.Exists(DataPath(TmpCaptureDirectory))) Directory.Delete(DataPath(TmpCaptureDirectory), recursive: true);
    }

    static string? Save(string folder, string file, byte[] data)
    {
        if (!file.Contains('.')) file = $"{DateMark}.{file}";
        string path = Path.Combine(folder, file.Replace(DateMark, JCalendar.GetInstance().GetString("[YYYY][MM][DD]-[HH][mm][ss]")));
        try
        {
            Directory.CreateDirectory(folder);
            using var stream = Create(ref path);
            stream.Write(data);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(path, e);
            return null;
        }
        Log.Info(path);
        return path;
    }

    /// <summary>A name that is taken gets a number: no picture replaces another.</summary>
    static FileStream Create(ref string path)
    {
        string name = Path.ChangeExtension(path, null), extension = Path.GetExtension(path);
        for (int number = 2; File.Exists(path); number++) path = $"{name}-{number}{extension}";
        return new(path, FileMode.CreateNew);
    }

    public static bool FileExists(string path) => File.Exists(path);
    public static byte[]? ReadFile(string path) => FileExists(path) ? File.ReadAllBytes(path) : null;
    public static bool ExistsSaveDirectory(string dirName) => Directory.Exists(DataPath(dirName));
}
