namespace java.io;

/// <summary>One of our streams for whoever wants a system stream.</summary>
public sealed class WrappedSystemStream : Stream
{
    internal readonly InputStream? ist;
    internal readonly OutputStream? ost;
    int position, markedPosition;

    public WrappedSystemStream(InputStream stream) => ist = stream;
    public WrappedSystemStream(OutputStream stream) => ost = stream;

    public override bool CanRead => ist != null;
    public override bool CanWrite => ost != null;
    public override bool CanSeek => true;
    public override long Length => throw new NotSupportedException();
    public override void SetLength(long value) => throw new NotSupportedException();

    public override int Read(byte[] buffer, int offset, int count)
    {
        int read = Math.Max(0, ist!.Read(buffer, offset, count));
        position += read;
        return read;
    }

    public override int ReadByte()
    {
        int value = ist!.Read();
        if (value >= 0) position++;
        return value;
    }

    public override void Write(byte[] buffer, int offset, int count)
    {
        ost!.Write(buffer, offset, count);
        position += count;
    }

    public override void WriteByte(byte value)
    {
        ost!.Write(value);
        position++;
    }

    public override void Flush() => ost?.Flush();

    bool SourceSeeks => ist?.Wrapped is { CanSeek: true };

    public override long Position
    {
        get => SourceSeeks ? ist!.Position : position;
        set
        {
            if (SourceSeeks) ist!.Position = value;
            else if (value != position)
            {
                if (ist == null || value != markedPosition) throw new NotSupportedException();
                ist.Reset();
                position = markedPosition;
            }
        }
    }

    public override long Seek(long offset, SeekOrigin origin)
    {
        if (origin == SeekOrigin.Begin) Position = offset;
        else if (origin == SeekOrigin.Current) Position += offset;
        else if (origin == SeekOrigin.End) Position = Length + offset;
        return Position;
    }

    internal void OnMark(int nb)
    {
        markedPosition = position;
        ist!.Mark(nb);
    }

    public override void Close()
    {
        ist?.Close();
        ost?.Close();
        base.Close();
    }
}
