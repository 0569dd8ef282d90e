namespace ruvod.vavoz.util;

/// <summary>Records in memory: bytes from a writer, and back to a reader.</summary>
public static class Packed
{
    public static byte[] Write(Action<OutputStream> write)
    {
        var os = new ByteArrayOutputStream();
        write(os);
        return os.ToByteArray();
    }

    /// <summary>Nothing is read from nothing.</summary>
    public static void Read(byte[]? data, Action<InputStream> read)
    {
        if (data is { Length: > 0 }) read(new ByteArrayInputStream(data));
    }

    /// <summary>The number, then each item.</summary>
    public static void WriteList<T>(OutputStream os, IReadOnlyCollection<T> items, Action<OutputStream, T> write)
    {
        StreamUtil.WriteInt(os, items.Count);
        foreach (var item in items) write(os, item);
    }

    public static List<T> ReadList<T>(InputStream stream, Func<InputStream, T> read)
    {
        int count = StreamUtil.ReadInt(stream);
        if (count < 0) throw new IllegalFileException($"a list of {count}");
        List<T> items = [];    // no room for an announced number before its items are there
        for (int i = 0; i < count; i++) items.Add(read(stream));
        return items;
    }

    /// <summary>Blobs one behind the other, each a length and its bytes, until the end.</summary>
    public static byte[][] Blobs(byte[] data)
    {
        var stream = new ByteArrayInputStream(data);
        List<byte[]> blobs = [];
        while (stream.Available() > 0) blobs.Add(StreamUtil.Read(stream, StreamUtil.ReadInt(stream)) ?? throw new EOFException("length -1"));
        return [.. blobs];
    }
}
