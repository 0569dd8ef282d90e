using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace ruvod.vavoz.util;

/// <summary>
/// A record of records, numbers, texts and bytes. Loading never changes the length of an array that is there: what was
/// stored fills what both sides have, and the rest keeps its defaults, so that old games load into newer versions.
/// </summary>
public class Property : PropertyBase
{
    /// <summary>Damaged data must not lead deeper than the stack reaches.</summary>
    const int MaxDepth = 32;

    // Null in a record without that section; whoever knows the record reads without asking.
    [AllowNull] public Property[] pros = null;
    [AllowNull] public int[] ints = null;
    [AllowNull] public long[] lngs = null;
    [AllowNull] public string[] strs = null;

    public Property() { }

    public Property(Property?[]? pros, int[]? ints, long[]? lngs, string?[]? strs, byte[]?[]? bins)
    {
        SetData(ints);
        SetData(lngs);
        SetData(strs);
        SetData(bins);
        SetData(pros);
    }

    public Property(Property? property) : this(property?.pros, property?.ints, property?.lngs, property?.strs, property?.bins) { }

    // A record owns its arrays: defaults are never shared with a live record.
    public void SetData(int[]? data) => ints = (int[]?)data?.Clone();
    public void SetData(long[]? data) => lngs = (long[]?)data?.Clone();
    public void SetData(string?[]? data) => strs = (string[]?)data?.Clone();
    public void SetData(byte[]?[]? data) => bins = data?.Select(blob => (byte[])blob?.Clone()!).ToArray();
    public void SetData(Property?[]? data) => pros = data?.Select(record => new Property(record)).ToArray();

    public void Load(byte[] data) => Load(data, 0);
    public void Load(InputStream stream) => Load(stream, 0, stopAtEnd: false);

    /// <summary>An older edition announced more sections than it wrote: what is there counts.</summary>
    public void Load_iOS_OLD(byte[] data)
    {
        using var stream = new ByteArrayInputStream(data);
        Load_iOS_OLD(stream);
    }

    public void Load_iOS_OLD(InputStream stream) => Load(stream, 0, stopAtEnd: true);

    void Load(byte[] data, int depth)
    {
        using var stream = new ByteArrayInputStream(data);
        Load(stream, depth, stopAtEnd: false);
    }

    void Load(InputStream stream, int depth, bool stopAtEnd)
    {
        if (depth > MaxDepth) throw new IllegalFileException("records within records without end");
        int sections = StreamUtil.ReadInt(stream);
        for (int i = 0; i < sections && !(stopAtEnd && stream.Available() == 0); i++)
            Read(stream, StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream), depth);
    }

    void Read(InputStream stream, int type, int size, int depth)
    {
        switch (type)
        {
            case TYPE_PRO:
                pros = Fill(pros, size, i =>
                {
                    // What the stored record lacks keeps the defaults of its place.
                    var record = new Property(i < pros?.Length ? pros[i] : null);
                    record.Load(ReadItem(stream), depth + 1);
                    return record;
                });
                break;
            case TYPE_INT: ints = Fill(ints, size, _ => StreamUtil.ReadInt(stream)); break;
            case TYPE_LNG: lngs = Fill(lngs, size, _ => StreamUtil.ReadLong(stream)); break;
            case TYPE_STR: strs = Fill(strs, size, _ => StringUtil.GetString(ReadItem(stream))); break;
            case TYPE_BIN: bins = Fill(bins, size, _ => StreamUtil.Read(stream, true)!); break;
        }
    }

    /// <summary>An array that exists keeps its length. A new one grows with what is really read, whatever was announced.</summary>
    static T[] Fill<T>(T[]? array, int size, Func<int, T> read)
    {
        if (size < 0) throw new EOFException($"section of {size}");
        var items = new List<T>();
        for (int i = 0; i < size; i++)
        {
            T item = read(i);
            if (array == null) items.Add(item);
            else if (i < array.Length) array[i] = item;
        }
        return array ?? [.. items];
    }

    static byte[] ReadItem(InputStream stream) => StreamUtil.Read(stream, true) ?? throw new IllegalFileException("item without bytes");

    public override byte[] ToByteArray()
    {
        var stream = new ByteArrayOutputStream();
        ToByteArray(stream);
        return stream.ToByteArray();
    }

    public void ToByteArray(OutputStream os)
    {
        StreamUtil.WriteInt(os, TYPE_END);
        for (int type = 0; type < TYPE_END; type++)
        {
            StreamUtil.WriteInt(os, type);
            StreamUtil.WriteInt(os, Size(type));
            Write(os, type);
        }
    }

    void Write(OutputStream os, int type)
    {
        switch (type)
        {
            case TYPE_PRO:
                foreach (var record in pros ?? []) StreamUtil.Write(os, record!.ToByteArray(), true);
                break;
            case TYPE_INT:
                foreach (int value in ints ?? []) StreamUtil.WriteInt(os, value);
                break;
            case TYPE_LNG:
                foreach (long value in lngs ?? []) StreamUtil.WriteLong(os, value);
                break;
            case TYPE_STR:
                foreach (string? text in strs ?? []) StreamUtil.Write(os, Encoding.UTF8.GetBytes(text!), true);
                break;
            case TYPE_BIN:
                foreach (byte[]? blob in bins ?? []) StreamUtil.Write(os, blob, true);
                break;
        }
    }

    public int Size(int type) => type switch
    {
        TYPE_PRO => pros?.Length ?? 0,
        TYPE_INT => ints?.Length ?? 0,
        TYPE_LNG => lngs?.Length ?? 0,
        TYPE_STR => strs?.Length ?? 0,
        TYPE_BIN => bins?.Length ?? 0,
        _ => 0,
    };

    /// <summary>Empties the blobs; their number stays.</summary>
    public void DisposeBin()
    {
        if (bins != null) Array.Fill(bins, []);
    }

    public override Property ToProperty() => new(this);
}
