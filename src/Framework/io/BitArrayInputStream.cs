namespace ruvod.vavoz.io;

/// <summary>Reads the bits that <see cref="BitArrayOutputStream"/> wrote.</summary>
public sealed class BitArrayInputStream(byte[] buf, int offset)
{
    byte[]? buf_ = buf;
    int index_ = offset, bit_;

    public BitArrayInputStream(byte[] buf) : this(buf, 0) { }

    /// <summary>The next bit, −1 at the end.</summary>
    public int Read()
    {
        var buf = buf_ ?? throw new ObjectDisposedException(nameof(BitArrayInputStream));
        if (index_ >= buf.Length) return -1;
        int bit = buf[index_] >> bit_ & 1;
        if (++bit_ == 8) (index_, bit_) = (index_ + 1, 0);
        return bit;
    }

    /// <summary>Answers how many bits there were to skip.</summary>
    public long Skip(long n)
    {
        long skipped = 0;
        while (skipped < n && Read() >= 0) skipped++;
        return skipped;
    }

    public void Close() => buf_ = null;
}
