namespace java.io;

/// <summary>Bytes to read, and the version of the data that is being read.</summary>
public class InputStream : IDisposable
{
    readonly Stack<int> versionStack_ = new();
    long mark;

    public Stream? Wrapped { get; protected set; }

    /// <summary>The data version in force.</summary>
    public int Version { get; set; }

    public static InputStream Wrap(Stream s) => new() { Wrapped = s };
    public static implicit operator InputStream(Stream s) => Wrap(s);

    /// <summary>This stream for whoever wants a system stream.</summary>
    public Stream GetWrappedStream() => new WrappedSystemStream(this);
    public static implicit operator Stream(InputStream s) => s.GetWrappedStream();

    /// <summary>A layer above another input stream asks that one: its meaning of an operation holds through all layers.</summary>
    InputStream? Inner => (Wrapped as WrappedSystemStream)?.ist;

    /// <summary>The next byte, −1 at the end. Without a stream below it a class has its own.</summary>
    public virtual int Read() => (Wrapped ?? throw new NotImplementedException()).ReadByte();

    public virtual int Read(byte[] buf) => Read(buf, 0, buf.Length);

    /// <summary>The number of bytes read, −1 at the end and for a request of none.</summary>
    public virtual int Read(byte[] b, int off, int len)
    {
        if (Inner is { } inner) return inner.Read(b, off, len);
        if (Wrapped != null) return Wrapped.Read(b, off, len) is var count and > 0 ? count : -1;
        for (int i = 0; i < len; i++)
        {
            int value = Read();
            if (value < 0) return -1;
            b[off + i] = (byte)value;
        }
        return Math.Max(0, len);
    }

    /// <summary>Bytes that can be had without waiting, as far as the stream knows.</summary>
    public virtual int Available() => Inner?.Available() ?? 0;

    public virtual long Skip(long cnt)
    {
        if (Inner is { } inner) return inner.Skip(cnt);
        long skipped = 0;
        while (skipped < cnt && Read() >= 0) skipped++;
        return skipped;
    }

    public virtual void Mark(int readlimit)
    {
        if (Inner is { } inner) inner.Mark(readlimit);
        else if (Wrapped != null) mark = Wrapped.Position;
    }

    public virtual bool MarkSupported() => Inner?.MarkSupported() ?? Wrapped?.CanSeek ?? false;

    public virtual void Reset()
    {
        if (Inner is { } inner) inner.Reset();
        else (Wrapped ?? throw new IOException("nothing to go back to")).Position = mark;
    }

    public long Position
    {
        get => (Wrapped ?? throw new NotSupportedException()).Position;
        set => (Wrapped ?? throw new NotSupportedException()).Position = value;
    }

    public void PushVersion(int version)
    {
        versionStack_.Push(version);
        Version = version;
    }

    public void PopVersion()
    {
        if (versionStack_.TryPop(out _)) Version = versionStack_.TryPeek(out int outer) ? outer : 0;
    }

    public virtual void Close() => Wrapped?.Close();

    public virtual void Dispose()
    {
        Close();
        GC.SuppressFinalize(this);
    }
}
