namespace support;

/// <summary>
/// How saved games travel: "save", two letters about the sender, what follows, and then a blob for each record, a length
/// and its bytes. One game alone may also come as it is stored.
/// </summary>
static class SaveStream
{
    /// <summary>Not the number of a slot: every record of the store, in order.</summary>
    public const int WholeStore = -1;

    const int HeadLength = 7;

    static ReadOnlySpan<byte> Mark => "save"u8;

    /// <param name="kind">The slot, or <see cref="WholeStore"/>.</param>
    /// <param name="records">Null for one that can't be read.</param>
    public static byte[] Write(int kind, IEnumerable<byte[]?> records) => Packed.Write(os =>
    {
        os.Write([.. Mark, (byte)'0', (byte)Config.APPLI_TYPE, (byte)kind]);
        foreach (byte[]? record in records) StreamUtil.Write(os, record, true);
    });

    /// <summary>Games and the records that they belong into. A single one always goes to the first slot.</summary>
    public static Dictionary<int, byte[]> Read(byte[] data)
    {
        if (data.Length < HeadLength || !data.AsSpan().StartsWith(Mark)) return new() { [AppData.RSSYS_SAVE1] = data };
        int kind = (sbyte)data[HeadLength - 1];
        using var stream = new ByteArrayInputStream(data[HeadLength..]);
        List<byte[]?> blobs = [];
        while (stream.Available() > 0) blobs.Add(StreamUtil.Read(stream, true));
        IEnumerable<(int Record, byte[]? Data)> records = kind == WholeStore
            ? blobs.Select((blob, record) => (record, blob)).Where(entry => entry.record is >= AppData.RSSYS_SAVE1 and < AppData.RSSYS_AUTO1 + AppData.Slots)
            : blobs.Take(kind < 0 ? 0 : 1).Select(blob => (AppData.RSSYS_SAVE1, blob));
        var games = records.Where(entry => entry.Data is { Length: > 0 }).ToDictionary(entry => entry.Record, entry => entry.Data!);
        return games.Count > 0 ? games : throw new IllegalFileException("no saved game");
    }
}
