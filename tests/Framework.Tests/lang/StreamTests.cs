/*
 * Checks the Java-style streams: typed values, texts, wrapped streams, conversion to and from
 * system streams, and nested data versions. The rows of Values feed one theory, which writes a
 * value, compares the bytes and reads it back from whole input, from input that comes byte by byte
 * and from input one byte short. The other tests build their own streams and follow the position
 * step by step.
 */
namespace Brenquist.Framework.Tests.lang;

public class StreamTests
{
    /// <summary>Hands over one byte a request, as a network does.</summary>
    sealed class Trickle(byte[] data) : InputStream
    {
        int next;

        public override int Read() => next < data.Length ? data[next++] : -1;
        /// <summary>
        /// Caps a request at one byte but leaves a request for zero at zero.
        /// </summary>
        public override int Read(byte[] b, int off, int len) => base.Read(b, off, Math.Min(1, len));
    }

    static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    /// <summary>
    /// Each row holds the bytes, a writer, a reader and the value expected back. Texts start with a
    /// two-byte count of bytes and use plain UTF-8: NUL is a single 00 and the emoji takes four
    /// bytes, unlike Java's modified form.
    /// </summary>
    public static TheoryData<string, Action<DataOutputStream>, Func<DataInputStream, object>, object> Values => new()
    {
        { "01", o => o.WriteBoolean(true), i => i.ReadBoolean(), true },
        { "FE", o => o.WriteByte(-2), i => i.ReadByte(), (sbyte)-2 },
        { "30 42", o => o.WriteChar('あ'), i => i.ReadChar(), 'あ' },
        { "FF FE", o => o.WriteShort(-2), i => i.ReadShort(), (short)-2 },
        { "FF FE", o => o.WriteUnsignedShort(65534), i => i.ReadUnsignedShort(), 65534 },
        { "00 00 00 01", o => o.WriteInt(1), i => i.ReadInt(), 1 },
        { "01 00 00 00", o => o.WriteInt(0x01000000), i => i.ReadIntLE(), 1 },
        { "FF FF FF FF FF FF FF FE", o => o.WriteLong(-2), i => i.ReadLong(), -2L },
        { "3F 80 00 00", o => o.WriteFloat(1), i => i.ReadFloat(), 1f },
        { "3F F0 00 00 00 00 00 00", o => o.WriteDouble(1), i => i.ReadDouble(), 1.0 },
        { "00 02 41 00", o => o.WriteUTF("A\0"), i => i.ReadUTF(), "A\0" },
        { "00 04 F0 9F 8F AC", o => o.WriteUTF("🏬"), i => i.ReadUTF(), "🏬" },
    };

    [Theory, MemberData(nameof(Values))]
    public void TypedValuesHaveTheirBytesAndNeverComeHalf(string hex, Action<DataOutputStream> write, Func<DataInputStream, object> read, object value)
    {
        var bytes = Bytes(hex);
        var memory = new ByteArrayOutputStream();
        using (var data = new DataOutputStream(memory)) write(data);
        Assert.Equal(bytes, memory.ToByteArray());
        Assert.Equal(value, read(new(new ByteArrayInputStream(bytes))));
        Assert.Equal(value, read(new(new Trickle(bytes))));
        // Without its last byte a value must throw, not come back partly filled. For one-byte
        // values the input is then empty.
        Assert.Throws<EOFException>(() => read(new(new ByteArrayInputStream(bytes, 0, bytes.Length - 1))));
    }

    [Fact]
    public void OddTextsAreReplacedOrRefused()
    {
        // C0 80 is Java's modified form of NUL. Here it counts as two invalid bytes, each
        // replaced.
        Assert.Equal("\uFFFD\uFFFD", new DataInputStream(new ByteArrayInputStream(Bytes("00 02 C0 80"))).ReadUTF());
        var memory = new ByteArrayOutputStream();
        // At three bytes a character this makes 65538, just over the 65535 that the count can
        // hold. The refusal comes before anything is written, so the size stays 0.
        Assert.Throws<ArgumentException>(() => new DataOutputStream(memory).WriteUTF(new('あ', 21846)));
        Assert.Equal(0, memory.Size());
    }

    [Fact]
    public void LayersKeepTheInnermostMeaning()
    {
        var source = new ByteArrayInputStream(Bytes("01 02 03 04 05 06"));
        var outer = new DataInputStream(new DataInputStream(source));
        Assert.Equal(1, outer.Read());
        // The mark reaches the source through both layers, and reading two bytes does not void it
        // despite the limit of 0.
        outer.Mark(0);
        Assert.Equal(0x0203, outer.ReadShort());
        Assert.Equal((3, true), (outer.Available(), outer.MarkSupported()));
        outer.Reset();
        Assert.Equal(2, outer.Read());
        // After the 02 is read again four bytes are left, so a skip of 10 moves 4 and a negative
        // one moves none.
        Assert.Equal((0, 4, 0), (outer.Skip(-5), outer.Skip(10), outer.Available()));
        // At the end even a request for zero bytes gives -1.
        Assert.Equal(-1, source.Read(new byte[1], 0, 0));
        Assert.Equal(-1, outer.Read());
        Assert.Throws<IOException>(() => new InputStream().Reset());
    }

    [Fact]
    public void SystemStreamsGoInAndOut()
    {
        using InputStream wrapped = new MemoryStream(Bytes("01 02 03"));
        Stream view = wrapped;
        view.Seek(1, SeekOrigin.Begin);
        Assert.Equal(2, view.ReadByte());
        view.Position = 1;
        Assert.Equal(2, view.ReadByte());
        // The position is 2 after the read, so two back is the start, where 01 lies.
        view.Seek(-2, SeekOrigin.Current);
        Assert.Equal(1, view.ReadByte());
        // A wrapped system stream reports 0 although the view still has 02 and 03 ahead, so this
        // is no test for the end.
        Assert.Equal(0, wrapped.Available());

        var memory = new ByteArrayOutputStream();
        using (Stream target = memory) target.Write(Bytes("41 42"));
        // The buffer can still be read after the system stream made from it is disposed.
        Assert.Equal("AB", memory.ToString());
        memory.Reset();
        Assert.Empty(memory.ToByteArray());
    }

    [Fact]
    public void DataVersionsNest()
    {
        var stream = new InputStream { Version = 7 };
        // With nothing pushed, a pop leaves the version alone.
        stream.PopVersion();
        Assert.Equal(7, stream.Version);
        stream.PushVersion(3);
        stream.PushVersion(5);
        stream.PopVersion();
        Assert.Equal(3, stream.Version);
        stream.PopVersion();
        // The first push did not keep the 7 that was set directly, so the last pop gives 0.
        Assert.Equal(0, stream.Version);
    }
}
