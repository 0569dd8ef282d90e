namespace ruvod.vavoz.io;

/// <summary>Collects bytes in small blocks, so that nothing is copied to make room, and hands out all of them or any piece.</summary>
public class ByteListOutputStream : OutputStream
{
    public const int BUFFER_SIZE = 256;

    List<byte[]>? list_ = [];
    int count_;

    public ByteListOutputStream() : this(BUFFER_SIZE) { }

    /// <param name="size">Room for so many bytes is made at once.</param>
    public ByteListOutputStream(int size)
    {
        do Blocks.Add(new byte[BUFFER_SIZE]);
        while ((size -= BUFFER_SIZE) > 0);
    }

    List<byte[]> Blocks => list_ ?? throw new ObjectDisposedException(nameof(ByteListOutputStream));

    /// <summary>What is free of the block that is being filled.</summary>
    Span<byte> Room()
    {
        int block = count_ / BUFFER_SIZE;
        if (block == Blocks.Count) Blocks.Add(new byte[BUFFER_SIZE]);
        return Blocks[block].AsSpan(count_ % BUFFER_SIZE);
    }

    public override void Write(int b)
    {
        Room()[0] = (byte)b;
        count_++;
    }

    public override void Write(byte[] b, int off, int len)
    {
        if (len <= 0) return;
        for (var rest = b.AsSpan(off, len); rest.Length > 0;)
        {
            var room = Room();
            int step = Math.Min(room.Length, rest.Length);
            rest[..step].CopyTo(room);
            rest = rest[step..];
            count_ += step;
        }
    }

    public int Size() => count_;
    public byte[] ToByteArray() => ToByteArray(0, count_);
    public byte[] ToByteArray(int index, int length) => ToByteArray(index, length, null);

    /// <summary>A piece, into the start of a buffer if there is one. Whoever asks beyond the end gets what the blocks hold there.</summary>
    public byte[] ToByteArray(int index, int length, byte[]? dst)
    {
        var blocks = Blocks;
        dst ??= new byte[length];
        for (int done = 0; done < length && index / BUFFER_SIZE < blocks.Count;)
        {
            int start = index % BUFFER_SIZE, step = Math.Min(BUFFER_SIZE - start, length - done);
            Array.Copy(blocks[index / BUFFER_SIZE], start, dst, done, step);
            index += step;
            done += step;
        }
        return dst;
    }

    /// <summary>Empty again, with the first block kept.</summary>
    public void Reset()
    {
        Blocks.RemoveRange(1, Blocks.Count - 1);
        count_ = 0;
    }

    /// <summary>Lets go of the bytes: nothing can be written or read any more.</summary>
    public override void Close() => (list_, count_) = (null, 0);
}
