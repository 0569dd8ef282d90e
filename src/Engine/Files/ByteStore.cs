using System.Globalization;
using System.Text;

namespace Brenquist.Engine;

/// <summary>Named bytes, one file a key: the player's games. Any thread.</summary>
public sealed class ByteStore
{
    readonly string folder;
    readonly Lock gate = new();

    internal ByteStore(string folder) => this.folder = folder;

    public byte[]? Get(string key)
    {
        lock (gate)
        {
            string path = PathOf(key);
            return File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
    }

    /// <summary>Returns when the value is safely there, and throws when it can't be; the old value then remains.</summary>
    public void Put(string key, ReadOnlySpan<byte> data)
    {
        lock (gate)
        {
            Directory.CreateDirectory(folder);
            SafeFile.Write(PathOf(key), data);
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
            return [.. Directory.EnumerateFiles(folder).Select(Path.GetFileName)
                .Where(name => !name!.EndsWith(SafeFile.Unfinished, StringComparison.Ordinal)).Select(name => KeyOf(name!))
                .Order(StringComparer.Ordinal)];
        }
    }

    string PathOf(string key) => Path.Combine(folder, NameOf(key));

    /// <summary>File names that hold any key, and tell capitals apart on systems that don't.</summary>
    internal static string NameOf(string key)
    {
        var name = new StringBuilder("k");
        foreach (byte b in Encoding.UTF8.GetBytes(key))
        {
            if (b is >= (byte)'a' and <= (byte)'z' or >= (byte)'0' and <= (byte)'9' or (byte)'_') name.Append((char)b);
            else name.Append(CultureInfo.InvariantCulture, $"-{b:x2}");
        }
        return name.ToString();
    }

    static string KeyOf(string name)
    {
        var bytes = new List<byte>();
        for (int i = 1; i < name.Length; i++)
        {
            if (name[i] != '-' || !byte.TryParse(name.AsSpan(i + 1, Math.Min(2, name.Length - i - 1)), NumberStyles.HexNumber,
                    CultureInfo.InvariantCulture, out byte b))
            {
                bytes.Add((byte)name[i]);
                continue;
            }
            bytes.Add(b);
            i += 2;
        }
        return Encoding.UTF8.GetString([.. bytes]);
    }
}
