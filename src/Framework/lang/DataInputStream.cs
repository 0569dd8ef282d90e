/*
 * Reads typed values from another InputStream. Numbers go through Take, which has Fill gather
 * their bytes in one shared buffer for BinaryPrimitives to decode. ReadUTF and ReadFully let Fill
 * write straight into arrays of their own or the caller's. Close drops the source, after which
 * Fill throws ObjectDisposedException.
 */
using System.Buffers.Binary;
using System.Text;

namespace java.io;

/// <summary>Typed reading, most significant byte first. A value that isn't there whole is an error.</summary>
public class DataInputStream : InputStream
{
    readonly byte[] buffer = new byte[8];
    InputStream? source;

    public DataInputStream(InputStream stream)
    {
        source = stream;
        Wrapped = new WrappedSystemStream(stream);
    }

    /// <summary>
    /// The span looks into the shared buffer, so decode it before the next Take overwrites it. At
    /// most 8 bytes fit.
    /// </summary>
    ReadOnlySpan<byte> Take(int count)
    {
        Fill(buffer, 0, count);
        return buffer.AsSpan(0, count);
    }

    void Fill(byte[] target, int off, int len)
    {
        ObjectDisposedException.ThrowIf(source == null, this);
        for (int done = 0; done < len;)
        {
            int count = source.Read(target, off + done, len - done);
            // 0 counts as the end too, so a source that makes no progress can't keep the loop
            // running.
            if (count <= 0) throw new EOFException($"request[{len}] read[{done}]");
            done += count;
        }
    }

    public bool ReadBoolean() => Take(1)[0] != 0;
    public sbyte ReadByte() => (sbyte)Take(1)[0];
    public byte ReadUnsignedByte() => Take(1)[0];
    public char ReadChar() => (char)BinaryPrimitives.ReadUInt16BigEndian(Take(2));
    public short ReadShort() => BinaryPrimitives.ReadInt16BigEndian(Take(2));
    public int ReadUnsignedShort() => BinaryPrimitives.ReadUInt16BigEndian(Take(2));
    public int ReadInt() => BinaryPrimitives.ReadInt32BigEndian(Take(4));
    public int ReadIntLE() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));
    public long ReadLong() => BinaryPrimitives.ReadInt64BigEndian(Take(8));
    public float ReadFloat() => BinaryPrimitives.ReadSingleBigEndian(Take(4));
    public double ReadDouble() => BinaryPrimitives.ReadDoubleBigEndian(Take(8));

    /// <summary>
    /// A two-byte unsigned length counts the UTF-8 bytes that follow: 00 02 C3 A9 gives "é", and 00
    /// 00 an empty text.
    /// </summary>
    public string ReadUTF()
    {
        var bytes = new byte[ReadUnsignedShort()];
        Fill(bytes, 0, bytes.Length);
        string text = Encoding.UTF8.GetString(bytes);
        return Config.SAVEDATA_LOCALIZE ? StreamUtil.ReadTranslate(text)! : text;
    }

    public void ReadFully(byte[] b) => Fill(b, 0, b.Length);
    public void ReadFully(byte[] b, int off, int len) => Fill(b, off, len);
    public static void Reverse(byte[] data) => Array.Reverse(data);
    public int SkipBytes(int n) => (int)Skip(n);

    public override void Close()
    {
        source = null;
        base.Close();
    }
}
