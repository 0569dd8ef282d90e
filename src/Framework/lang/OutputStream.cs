namespace java.io;

public class OutputStream : IDisposable
{
    public Stream? Wrapped { get; protected set; }

    public static OutputStream Wrap(Stream s) => new() { Wrapped = s };
    public static implicit operator OutputStream(Stream s) => Wrap(s);

    /// <summary>This stream for whoever wants a system stream.</summary>
    public Stream GetWrappedStream() => new WrappedSystemStream(this);
    public static implicit operator Stream(OutputStream s) => s.GetWrappedStream();

    OutputStream? Inner => (Wrapped as WrappedSystemStream)?.ost;

    /// <summary>The low 8 bits. Without a stream below it a class has its own.</summary>
    public virtual void Write(int b)
    {
        if (Inner is { } inner) inner.Write(b);
        else (Wrapped ?? throw new NotImplementedException()).WriteByte((byte)b);
    }

    public virtual void Write(byte[] b) => Write(b, 0, b.Length);

    public virtual void Write(byte[] b, int offset, int len)
    {
        if (Inner is { } inner) inner.Write(b, offset, len);
        else if (Wrapped != null) Wrapped.Write(b, offset, len);
        else
            for (int i = 0; i < len; i++) Write(b[offset + i]);
    }

    public virtual void Flush() => Wrapped?.Flush();
    public virtual void Close() => Wrapped?.Close();

    public virtual void Dispose()
    {
        Close();
        GC.SuppressFinalize(this);
    }
}
