/*
 * Reads a byte array through one MemoryStream, which the base class shares as Wrapped.
 */
namespace java.io;

public class ByteArrayInputStream : InputStream
{
    readonly MemoryStream memory;

    public ByteArrayInputStream(byte[] data) : this(data, 0, data.Length) { }
    public ByteArrayInputStream(byte[] data, int off, int len) => Wrapped = memory = new(data, off, len, writable: false);

    public override int Available() => (int)(memory.Length - memory.Position);
    public override int Read() => memory.ReadByte();
    /// <summary>
    /// MemoryStream reports its end as 0, while loops such as those in StreamUtil end on a negative
    /// count.
    /// </summary>
    public override int Read(byte[] b, int off, int len) => memory.Read(b, off, len) is var count and > 0 ? count : -1;
}
