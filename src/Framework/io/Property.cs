using System.Text;

namespace ruvod.vavoz.util;

/// <summary>
/// A record of records, numbers, texts and bytes. Loading never changes the length of an array that is there: what was
/// stored fills what both sides have, and the rest keeps its defaults, so that old games load into newer versions.
/// </summary>
public class Property : PropertyBase
{
    public Property?[]? pros;
    public int[]? ints;
    public long[]? lngs;
    public string?[]? strs;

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
    public void SetData(string?[]? data) => strs = (string?[]?)data?.Clone();
    public void SetData(byte[]?[]? data) => bins = data?.Select(blob => (byte[]?)blob?.Clone()).ToArray();
    public void SetData(Property?[]? data) => pros = data?.Select(record => new Property(record)).ToArray();

    public void Load(byte[] data)
    {
        using var stream = new ByteArrayInputStream(data);
        Load(stream);
    }

    public void Load(InputStream stream)
    {
        int sections = StreamUtil.ReadInt(stream);
        for (int i = 0; i < sections; i++) Read(stream, StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream));
    }

    void Read(InputStream stream, int type, int size)
    {
        // Every item takes at least 4 bytes: a damaged count must not make a giant array.
        if (type is >= 0 and < TYPE_END && (size < 0 || size > stream.Available() / 4)) throw new EOFException($"section of {size}");
        switch (type)
        {
            case TYPE_PRO:
                pros ??= new Property?[size];
                for (int i = 0; i < size; i++)
                {
                    byte[] data = ReadItem(stream);
                    if (i >= pros.Length) continue;
                    var record = new Property(pros[i]);
                    record.Load(data);
                    pros[i] = record;
                }
                break;
            case TYPE_INT:
                ints ??= new int[size];
                for (int i = 0; i < size; i++)
                {
                    int value = StreamUtil.ReadInt(stream);
                    if (i < ints.Length) ints[i] = value;
                }
                break;
            case TYPE_LNG:
                lngs ??= new long[size];
                for (int i = 0; i < size; i++)
                {
                    long value = StreamUtil.ReadLong(stream);
                    if (i < lngs.Length) lngs[i] = value;
                }
                break;
            case TYPE_STR:
                strs ??= new string?[size];
                for (int i = 0; i < size; i++)
                {
                    byte[] data = ReadItem(stream);
                    if (i < strs.Length) strs[i] = StringUtil.GetString(data);
                }
                break;
            case TYPE_BIN:
                bins ??= new byte[]?[size];
                for (int i = 0; i < size; i++)
                {
                    byte[]? data = StreamUtil.Read(stream, true);
                    if (i < bins.Length) bins[i] = data;
                }
                break;
        }
    }

    static byte[] ReadItem(InputStream stream) => StreamUtil.Read(stream, true) ?? throw new ArgumentException("item without bytes");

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
