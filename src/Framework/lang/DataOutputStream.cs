/*
 * Writes typed values to another OutputStream. Numbers are laid into one shared buffer, whose
 * first bytes Put passes on in a single call. WriteUTF sends a length the same way and then its
 * text directly. Close drops the target, after which Put throws ObjectDisposedException.
 */
using System.Buffers.Binary;
using System.Text;

namespace java.io;

/// <summary>Typed writing, most significant byte first.</summary>
public class DataOutputStream : OutputStream
{
    readonly byte[] buffer = new byte[8];
    OutputStream? target;

    public DataOutputStream(OutputStream stream)
    {
        target = stream;
        Wrapped = new WrappedSystemStream(stream);
    }

    void Put(int count)
    {
        ObjectDisposedException.ThrowIf(target == null, this);
        target.Write(buffer, 0, count);
    }

    public void WriteBoolean(bool v) => WriteByte(v ? 1 : 0);

    public void WriteByte(int v)
    {
        // Only the low eight bits are kept: 300 goes out as 44.
        buffer[0] = (byte)v;
        Put(1);
    }

    public void WriteChar(int v) => WriteShort(v);
    public void WriteUnsignedShort(int v) => WriteShort(v);

    public void WriteShort(int v)
    {
        BinaryPrimitives.WriteInt16BigEndian(buffer, (short)v);
        Put(2);
    }

    public void WriteInt(int v)
    {
        BinaryPrimitives.WriteInt32BigEndian(buffer, v);
        Put(4);
    }

    public void WriteLong(long v)
    {
        BinaryPrimitives.WriteInt64BigEndian(buffer, v);
        Put(8);
    }

    public void WriteFloat(float v)
    {
        BinaryPrimitives.WriteSingleBigEndian(buffer, v);
        Put(4);
    }

    public void WriteDouble(double v)
    {
        BinaryPrimitives.WriteDoubleBigEndian(buffer, v);
        Put(8);
    }

    public void WriteUTF(string str)
    {
        if (Config.SAVEDATA_LOCALIZE) StreamUtil.WriteTranslate(str);
        var bytes = Encoding.UTF8.GetBytes(str);
        // The limit is on UTF-8 bytes, as the length has only two: 30,000 characters of three
        // bytes make 90,000 and are refused before the target gets anything.
        if (bytes.Length > ushort.MaxValue) throw new ArgumentException("longer than 65,535 bytes", nameof(str));
        // Lengths above 32,767 turn negative in the cast to short but keep their bits: 40,000 goes
        // out as 9C 40, which ReadUnsignedShort reads as 40,000.
        WriteShort(bytes.Length);
        target!.Write(bytes);
    }

    public static void Reverse(byte[] data) => Array.Reverse(data);

    public override void Close()
    {
        target = null;
        base.Close();
    }
}
