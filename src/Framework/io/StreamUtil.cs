/*
 * Turns numbers, byte blocks, texts, enumeration names and object ids into bytes and back. Integer
 * writers split a value down to single bytes, while the readers of wider integers gather theirs in
 * ReadBigEndian. Texts are byte blocks with a length in front, and ids are plain ints. The bytes
 * carry no type marks, so a reader must ask for the same types in the same order as they were
 * written. A stream that ends inside a number or a block of known length raises EOFException.
 */
using System.Buffers.Binary;
using System.Text;

namespace ruvod.vavoz.util;

/// <summary>
/// The byte form of every record and data file: numbers most significant byte first, lengths in 4 bytes, −1 for null,
/// texts in UTF-8.
/// </summary>
public static partial class StreamUtil
{
    /// <summary>Announced lengths are trusted only so far: longer data is read piece by piece.</summary>
    const int Piece = 1 << 16;

    public static void WriteByte(OutputStream os, int data) => os.Write(data);
    public static void WriteBoolean(OutputStream os, bool data) => os.Write(data ? 1 : 0);

    public static void WriteShort(OutputStream os, int data)
    {
        // Relies on Write(int) sending only the low eight bits: 0x1234 goes out as 12, then 34,
        // and higher bits are dropped.
        os.Write(data >> 8);
        os.Write(data);
    }

    public static void WriteInt(OutputStream os, int data)
    {
        // 0x12345678 becomes the shorts 0x1234 and 0x5678; the second call gets the whole value
        // and drops its upper half.
        WriteShort(os, data >> 16);
        WriteShort(os, data);
    }

    public static void WriteInt(OutputStream os, uint data) => WriteInt(os, (int)data);

    public static void WriteLong(OutputStream os, long data)
    {
        WriteInt(os, (int)(data >> 32));
        WriteInt(os, (int)data);
    }

    public static void WriteLong(OutputStream os, ulong data) => WriteLong(os, (long)data);

    /// <summary>
    /// The raw bits are written, so every value comes back exactly: 1f is 0x3F800000 and goes out
    /// as 3F 80 00 00.
    /// </summary>
    public static void WriteFloat(OutputStream os, float data) => WriteInt(os, BitConverter.SingleToInt32Bits(data));
    public static void WriteDouble(OutputStream os, double data) => WriteLong(os, BitConverter.DoubleToInt64Bits(data));

    public static sbyte ReadByte(InputStream stream) => (sbyte)ReadUnsignedByte(stream);

    /// <summary>
    /// Read gives an int so that −1 can mark the end; checking before the cast keeps that apart
    /// from a real byte 255.
    /// </summary>
    public static byte ReadUnsignedByte(InputStream stream) =>
        stream.Read() is var value and >= 0 ? (byte)value : throw Missing(1, 0);

    /// <summary>
    /// The cast restores the sign: FF FE is gathered as 65534 and becomes −2 here, but stays 65534
    /// in ReadUnsignedShort.
    /// </summary>
    public static short ReadShort(InputStream stream) => (short)ReadBigEndian(stream, 2);
    public static ushort ReadUnsignedShort(InputStream stream) => (ushort)ReadBigEndian(stream, 2);
    public static int ReadInt(InputStream stream) => (int)ReadBigEndian(stream, 4);
    public static uint ReadUnsignedInt(InputStream stream) => (uint)ReadBigEndian(stream, 4);
    public static long ReadLong(InputStream stream) => (long)ReadBigEndian(stream, 8);
    public static ulong ReadUnsignedLong(InputStream stream) => ReadBigEndian(stream, 8);

    /// <summary>
    /// Shifts the earlier bytes up and puts each new one below: 01 02 gives 1, then 0x0102 = 258.
    /// At an early end the bytes already taken stay consumed.
    /// </summary>
    static ulong ReadBigEndian(InputStream stream, int size)
    {
        ulong value = 0;
        for (int i = 0; i < size; i++)
        {
            int b = stream.Read();
            if (b < 0) throw Missing(size, i);
            value = value << 8 | (uint)b;
        }
        return value;
    }

    /// <summary>
    /// Reads as if the highest byte came first, then swaps: 34 12 is read as 0x3412 and becomes
    /// 0x1234.
    /// </summary>
    public static short ReadShortLE(InputStream stream) => BinaryPrimitives.ReverseEndianness(ReadShort(stream));
    public static int ReadIntLE(InputStream stream) => BinaryPrimitives.ReverseEndianness(ReadInt(stream));
    public static long ReadLongLE(InputStream stream) => BinaryPrimitives.ReverseEndianness(ReadLong(stream));

    /// <summary>True only for the byte 1.</summary>
    public static bool ReadBoolean(InputStream stream) => ReadUnsignedByte(stream) == 1;

    public static float ReadFloat(InputStream stream) => BitConverter.Int32BitsToSingle(ReadInt(stream));
    public static double ReadDouble(InputStream stream) => BitConverter.Int64BitsToDouble(ReadLong(stream));

    /// <summary>Records of an older edition hold ten-thousandths.</summary>
    public static float ReadFloat_iOS_OLD(InputStream stream) => ReadInt(stream) / 10000f;

    /// <summary>
    /// Only builds the exception, with the bytes wanted and the bytes obtained; the caller throws
    /// it.
    /// </summary>
    static EOFException Missing(int request, int read) => new($"request[{request}] read[{read}]");

    /// <summary>The bytes alone.</summary>
    public static void Write(OutputStream os, byte[] data) => os.Write(data);

    /// <summary>With <paramref name="size"/> the length goes before the bytes, −1 for null.</summary>
    public static void Write(OutputStream os, byte[]? data, bool size)
    {
        // Null is the length −1 with nothing after it, an empty array the length 0. Without a
        // length null couldn't be told from empty, so it is refused below.
        if (size) WriteInt(os, data?.Length ?? -1);
        if (data != null) os.Write(data);
        else if (!size) throw new ArgumentNullException(nameof(data));
    }

    /// <summary>Exactly so many bytes; null for −1.</summary>
    public static byte[]? Read(InputStream stream, int size)
    {
        // Must come before the check for negative lengths, as −1 is the valid mark for null. Size
        // 0 gives an empty array without touching the stream.
        if (size == -1) return null;
        if (size < 0) throw new OverflowException($"length {size}");
        // The buffer grows only as data really arrives: for 200,000 bytes it has 65,536, then
        // 131,072, then 200,000. It never exceeds size, so a full read ends with an array of
        // exactly that length.
        var data = new byte[Math.Min(size, Piece)];
        for (int done = 0; done < size;)
        {
            // 2L makes the doubling a long, which can't overflow before Math.Min limits it to
            // size.
            if (done == data.Length) Array.Resize(ref data, (int)Math.Min(size, data.Length * 2L));
            int count = stream.Read(data, done, data.Length - done);
            if (count < 0) throw Missing(size, done);
            done += count;
        }
        return data;
    }

    /// <summary>Exactly so many bytes into the start of a buffer that exists.</summary>
    public static byte[]? Read(InputStream stream, byte[] buf, int size)
    {
        if (size == -1) return null;
        for (int done = 0; done < size;)
        {
            // A stream may deliver less than asked, so the loop goes on behind what has arrived.
            // Bytes of buf beyond size stay as they were.
            int count = stream.Read(buf, done, size - done);
            if (count < 0) throw Missing(size, done);
            done += count;
        }
        return buf;
    }

    /// <summary>With <paramref name="size"/> a length and so many bytes, else all to the end.</summary>
    public static byte[]? Read(InputStream stream, bool size)
    {
        if (!size) return Read(stream);
        int length = ReadInt(stream);
        // Lengths below −1 are reported as a bad file here, before the other Read would raise
        // OverflowException.
        return length >= -1 ? Read(stream, length) : throw new IllegalFileException($"length {length}");
    }

    /// <summary>Everything to the end of the stream.</summary>
    public static byte[] Read(InputStream stream)
    {
        // Only a negative count ends the loop; an empty stream gives an empty array, not null.
        var all = new MemoryStream();
        var buffer = new byte[1024];
        while (stream.Read(buffer, 0, buffer.Length) is var count and >= 0) all.Write(buffer, 0, count);
        return all.ToArray();
    }

    public static void WriteString(OutputStream os, string? data)
    {
        // WriteTranslate only gets to see the text; what goes to the stream is the text as passed
        // in.
        if (Config.SAVEDATA_LOCALIZE) WriteTranslate(data);
        // The length counts bytes, not characters: "é" goes out as 00 00 00 02 C3 A9.
        Write(os, data == null ? null : Encoding.UTF8.GetBytes(data), true);
    }

    public static string? ReadString(InputStream stream)
    {
        string? text = Read(stream, true) is { } bytes ? StringUtil.GetString(bytes) : null;
        return Config.SAVEDATA_LOCALIZE ? ReadTranslate(text) : text;
    }

    /// <summary>An enumeration's value by its name.</summary>
    public static void WriteEnum(OutputStream os, Enum data) => WriteString(os, data.ToString());

    /// <summary>An object's number, which the program's <see cref="CommonControl"/> knows; −1 for null.</summary>
    public static void WriteId<T>(OutputStream os, T? data) where T : class =>
        WriteInt(os, data == null ? -1 : IApplication.GetCurrentApp().GetCommonControl().ToId(data));

    /// <summary>
    /// The four bytes are consumed for null too, so the next read starts at the right place.
    /// </summary>
    public static T? ReadId<T>(InputStream stream) where T : class =>
        ReadInt(stream) is var id and not -1 ? IApplication.GetCurrentApp().GetCommonControl().FromId<T>(id) : null;
}
