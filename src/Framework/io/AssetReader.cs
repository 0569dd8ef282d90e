namespace ruvod.vavoz.io;

/// <summary>
/// Reads what came with the program. A file may have variants for the display's density and for the language, in
/// folders beside it; the best one is taken. Any thread.
/// </summary>
public static class AssetReader
{
    public const int DPI_LDPI = 0, DPI_MDPI = 1, DPI_HDPI = 2, DPI_XHDPI = 3;

    static readonly string[] DPI_FOLDERS = ["drawable-ldpi/", "drawable-mdpi/", "drawable-hdpi/", "drawable-xhdpi/"];

    /// <summary>Developers put it there as it is.</summary>
    const string DebugSave = "save.bytes";

    static bool encrypt_;

    /// <summary>Are packaged archives obscured with the current key?</summary>
    public static void SetSecurity(bool encrypt) => encrypt_ = encrypt;

    static int Density()
    {
        int dots = (int)(0.5f + 160 * DisplayMetrics.Density);
        return dots switch { < 140 => DPI_LDPI, < 190 => DPI_MDPI, < 250 => DPI_HDPI, _ => DPI_XHDPI };
    }

    /// <summary>The names under which a file may lie, the best first.</summary>
    public static List<string> GetAccessFilesList(string file)
    {
        file = Config.ConvertExtension(file);
        int slash = file.LastIndexOf('/') + 1;
        string prefix = file[..slash], name = file[slash..];
        string[] languages = [.. Language.GetResourceFolders(), ""];
        int dpi = Density();
        var names = new List<string>();
        for (int i = dpi; i <= DPI_XHDPI; i++) Add(DPI_FOLDERS[i]);
        for (int i = dpi - 1; i >= DPI_LDPI; i--) Add(DPI_FOLDERS[i]);
        Add("");
        return names;

        void Add(string folder)
        {
            foreach (string language in languages) names.Add(prefix + folder + language + name);
        }
    }

    static string? Find(string folder, string file)
    {
        foreach (string name in GetAccessFilesList(file.Trim()))
        {
            string path = "Data/" + Config.ROOT_FOLDER + folder + name;
            if (Machine.Current.Assets.Exists(path)) return path;
        }
        return null;
    }

    public static bool Exist(string file) => Find("", file) != null;

    public static byte[]? GetData(string file)
    {
        if (Find("", file) is not { } path || Machine.Current.Assets.Read(path) is not { } data) return null;
        bool archive = !file.Contains('/') && (file.EndsWith(".dat", StringComparison.Ordinal) || file.EndsWith(".bytes", StringComparison.Ordinal));
        if (archive && encrypt_ && !(Config.DEBUG && file == DebugSave)) Encrypter.Decode(data);
        return data;
    }

    public static InputStream? GetInputStream(string file) => GetData(file) is { } data ? new ByteArrayInputStream(data) : null;

    /// <summary>A file that lies in a folder of its own to replace an archive's entry.</summary>
    public static byte[]? GetCustomResource(string customFolder, string file) =>
        Find(customFolder.Replace('\\', '/') + "/", file) is { } path ? Machine.Current.Assets.Read(path) : null;
}
