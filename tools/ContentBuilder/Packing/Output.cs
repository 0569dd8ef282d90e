using System.Security.Cryptography;
using System.Text;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>A part of the game's data that is made from sources of its own.</summary>
/// <param name="Sources">Folders and files; the part is made again when one of them changes.</param>
public sealed record Part(string Name, string[] Sources, Func<IEnumerable<(string File, byte[] Data)>> Make);

/// <summary>The folder <c>Data</c>: writes what has changed since the last time, and removes what is no longer made.</summary>
public sealed class Output
{
    readonly string folder;
    // Beside the folder, since everything in it belongs to the game.
    readonly string stampFile;

    public Output(string folder)
    {
        this.folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        stampFile = this.folder + ".stamps";
    }

    public IEnumerable<string> Update(IEnumerable<Part> parts)
    {
        Dictionary<string, string[]> old = File.Exists(stampFile)
            ? File.ReadLines(stampFile).Select(line => line.Split('\t')).ToDictionary(cells => cells[0], cells => cells[1..])
            : [];
        Dictionary<string, string[]> now = [];
        List<string> made = [];
        foreach (Part part in parts)
        {
            string stamp = Stamp(part.Sources);
            if (old.TryGetValue(part.Name, out string[]? before) && before[0] == stamp && before[1..].All(file => File.Exists(PathOf(file))))
            {
                now[part.Name] = before;
                continue;
            }
            Save(old.Where(entry => entry.Key != part.Name));    // should the making fail, the part counts as old
            List<string> files = [];
            foreach ((string file, byte[] data) in part.Make())
            {
                Write(PathOf(file), data);
                files.Add(file);
            }
            now[part.Name] = [stamp, .. files];
            made.Add(part.Name);
        }
        foreach (string file in old.Values.SelectMany(cells => cells[1..]).Except(now.Values.SelectMany(cells => cells[1..])))
            File.Delete(PathOf(file));
        if (made.Count > 0 || old.Count != now.Count) Save(now);
        return made;
    }

    void Save(IEnumerable<KeyValuePair<string, string[]>> parts)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(stampFile)!);
        File.WriteAllLines(stampFile, parts.Select(part => string.Join('\t', [part.Key, .. part.Value])));
    }

    string PathOf(string file) => Path.Combine(folder, file);

    /// <summary>An unchanged file keeps its date, so nothing copies or compiles it again.</summary>
    public static void Write(string path, byte[] data)
    {
        if (File.Exists(path) && File.ReadAllBytes(path).AsSpan().SequenceEqual(data)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, data);
    }

    static string Stamp(string[] sources)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string source in sources.Where(Path.Exists))
        {
            string[] files = File.Exists(source) ? [source] : Directory.GetFiles(source, "*", SearchOption.AllDirectories);
            foreach (string file in files.Order(StringComparer.Ordinal))
            {
                hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(source, file)));
                hash.AppendData(SafeFile.ReadShared(file));
            }
        }
        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
