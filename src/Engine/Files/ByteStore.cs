using System.Globalization;
using System.Text;

namespace Brenquist.Engine;

/// <summary>Named bytes, one file a key: the player's games. Any thread.</summary>
public sealed class ByteStore
{
    /// <summary>Keeps clear of names that systems reserve.</summary>
    const string Prefix = "k";

    /// <summary>A saved game has some hundred thousand bytes.</summary>
    const long MostBytes = 64 << 20;

    readonly string folder;
    readonly Lock gate = new();

    internal ByteStore(string folder) => this.folder = folder;

    public byte[]? Get(string key)
    {
        lock (gate) return SafeFile.Read(PathOf(key), MostBytes);
    }

    /// <summary>Returns when the value is safely there, and throws when it can't be; the old value then remains.</summary>
    public void Put(string key, ReadOnlySpan<byte> data)
    {
        lock (gate)
        {
            Directory.CreateDirectory(folder);
            SafeFile.Write(PathOf(key), data, MostBytes);
        }
    }

    public void Remove(string key)
    {
        lock (gate)
            if (Directory.Exists(folder)) File.Delete(PathOf(key));
    }

    public string[] Keys()
    {
        lock (gate)
        {
            if (!Directory.Exists(folder)) return [];
            return [.. Directory.EnumerateFiles(folder).Select(file => KeyOf(Path.GetFileName(file)))
                .OfType<string>().Order(StringComparer.Ordinal)];
        }
    }

    string PathOf(string key) => Path.Combine(folder, NameOf(key));

    /// <summary>
    /// A file name for any key. Small letters, digits and "_" stand for themselves, all else as "-" and four digits:
    /// capitals differ on systems that don't tell them apart, and no key leads out of the folder.
    /// </summary>
    static string NameOf(string key)
    {
        var name = new StringBuilder(Prefix);
        foreach (char c in key)
        {
            if (char.IsAsciiLetterLower(c) || char.IsAsciiDigit(c) || c == '_') name.Append(c);
            else name.Append(CultureInfo.InvariantCulture, $"-{(int)c:x4}");
        }
        return name.ToString();
    }

    /// <summary>Null for files that aren't a value's: unfinished ones, and what the system puts into folders.</summary>
    static string? KeyOf(string name)
    {
        if (!name.StartsWith(Prefix, StringComparison.Ordinal)) return null;
        var key = new StringBuilder();
        for (int i = Prefix.Length; i < name.Length; i++)
        {
            if (name[i] != '-') key.Append(name[i]);
            else if (i + 4 < name.Length && ushort.TryParse(name.AsSpan(i + 1, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort unit))
            {
                key.Append((char)unit);
                i += 4;
            }
        }
        return NameOf(key.ToString()) == name ? key.ToString() : null;
    }
}
