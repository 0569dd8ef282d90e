using System.Buffers.Binary;
using System.Text;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>
/// Many files in one, as <see cref="JarInflater"/> reads them: a number without a meaning, lengths, names, offsets, sizes
/// and flags first, then each file as its length and its bytes. Numbers have four bytes, the highest first.
/// </summary>
public sealed class Archive
{
    readonly SortedDictionary<string, byte[]> files = new(StringComparer.Ordinal);

    public void Add(string name, byte[] data)
    {
        if (!files.TryAdd(name, data)) throw new ArgumentException($"two files \"{name}\" in one archive");
    }

    public void Add(string name, string text) => Add(name, Encoding.UTF8.GetBytes(text));

    /// <summary>Sealed by a checksum: a changed price or a spoiled picture must not be played.</summary>
    public byte[] ToArray()
    {
        byte[] archive = Pack();
        return [.. archive, .. JarInflater.Seal(archive)];
    }

    byte[] Pack()
    {
        var output = new MemoryStream();
        Write(output, 0);
        Write(output, files.Values.Sum(data => 4 + data.Length));
        Write(output, files.Count);
        foreach (string name in files.Keys) WriteBlock(output, Encoding.UTF8.GetBytes(name));
        int offset = 0;
        foreach (byte[] data in files.Values)
        {
            Write(output, offset);
            offset += 4 + data.Length;
        }
        foreach (byte[] data in files.Values) Write(output, data.Length);
        output.Write(new byte[files.Count]);    // no flags: nothing is compressed
        foreach (byte[] data in files.Values) WriteBlock(output, data);
        return output.ToArray();
    }

    static void WriteBlock(Stream output, byte[] data)
    {
        Write(output, data.Length);
        output.Write(data);
    }

    static void Write(Stream output, int number)
    {
        Span<byte> bytes = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, number);
        output.Write(bytes);
    }
}
