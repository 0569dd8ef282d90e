namespace ruvod.vavoz.io;

/// <summary>Single bits, the lowest of each byte first.</summary>
public sealed class BitArrayOutputStream
{
    readonly ByteListOutputStream blos_ = new();
    int buf_, len_, count_;

    /// <summary>The lowest bit of the number.</summary>
    public void Write(int b)
    {
        buf_ |= (b & 1) << len_;
        len_++;
        count_++;
        if (len_ == 8) CompleteByte();
    }

    void CompleteByte()
    {
        if (len_ > 0) blos_.Write(buf_);
        buf_ = len_ = 0;
    }

    public void Flush() { }

    /// <summary>Complete bytes.</summary>
    public int Size() => blos_.Size();

    /// <summary>Bits written.</summary>
    public int BitCount() => count_;

    // Whoever takes the bytes completes the last one with zeros.
    public byte[] ToByteArray()
    {
        CompleteByte();
        return blos_.ToByteArray();
    }

    public byte[] ToByteArray(int index, int length) => ToByteArray(index, length, null);

    public byte[] ToByteArray(int index, int length, byte[]? dst)
    {
        CompleteByte();
        return blos_.ToByteArray(index, length, dst);
    }

    public void Reset()
    {
        blos_.Reset();
        buf_ = len_ = count_ = 0;
    }

    public void Close() => blos_.Close();
}
