/*
 * Collects written bytes in a growing MemoryStream, shared with the base class as Wrapped, until
 * ToByteArray copies them out.
 */
using System.Text;

namespace java.io;

public class ByteArrayOutputStream : OutputStream
{
    readonly MemoryStream memory;

    public ByteArrayOutputStream() : this(0) { }
    public ByteArrayOutputStream(int bufferSize) => Wrapped = memory = new(bufferSize);

    public long Size() => memory.Length;
    public byte[] ToByteArray() => memory.ToArray();

    /// <summary>Begins anew in the same memory.</summary>
    public void Reset() => memory.SetLength(0);

    /// <summary>The bytes stay readable.</summary>
    public override void Close() { }

    /// <summary>
    /// GetBuffer avoids a copy but may be longer than the content, so Length limits the decoding.
    /// </summary>
    public override string ToString() => Encoding.UTF8.GetString(memory.GetBuffer(), 0, (int)memory.Length);
}
