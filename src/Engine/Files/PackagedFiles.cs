namespace Brenquist.Engine;

/// <summary>The read-only files that come with the program. Paths look like "Data/xls.dat", letters exact on every system.</summary>
public sealed class PackagedFiles
{
    const string Root = "Data/";

    // Read once, so that a miss costs nothing.
    readonly Dictionary<string, string> files = new(StringComparer.Ordinal);

    internal PackagedFiles(string folder)
    {
        if (!Directory.Exists(folder)) return;
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            files[Root + Path.GetRelativePath(folder, file).Replace('\\', '/')] = file;
    }

    public bool Exists(string path) => files.ContainsKey(path);

    /// <summary>Where it lies on the disk.</summary>
    internal string? Locate(string path) => files.GetValueOrDefault(path);

    public byte[]? Read(string path) => files.TryGetValue(path, out string? file) ? File.ReadAllBytes(file) : null;
}
