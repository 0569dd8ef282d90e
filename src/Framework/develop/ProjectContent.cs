namespace ruvod.vavoz.develop;

/// <summary>The content of the project that a development build belongs to: what is made here goes there, and into the next build.</summary>
static class ProjectContent
{
    static string? folder_;

    /// <summary>Null if the program lies in no project.</summary>
    public static string? Folder
    {
        get => folder_ ?? Find();
        set => folder_ = value;
    }

    public static string GetPath(string file) => Path.Combine(Folder ?? throw new DirectoryNotFoundException("no folder \"content\" above the program"), file);

    public static void Write(string file, byte[] data)
    {
        string path = GetPath(file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, data);
    }

    static string? Find()
    {
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, "content") is var content && Directory.Exists(content)) return content;
        return null;
    }
}
