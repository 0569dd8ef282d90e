/*
 * Pins down the byte format of StreamUtil, with bytes given as hex text. Written collects what a
 * delegate writes and Stream turns hex into input, so a value can be checked in either direction
 * or sent through both. The later tests cover input that arrives in pieces, input shorter than its
 * stated length, and the memory that reading numbers takes.
 */
namespace Brenquist.Framework.Tests;

public class StreamUtilTests
{
    static string Written(Action<OutputStream> write)
    {
        var stream = new ByteArrayOutputStream();
        write(stream);
        return Convert.ToHexString(stream.ToByteArray());
    }

    static InputStream Stream(string hex) => new ByteArrayInputStream(Convert.FromHexString(hex));

    /// <summary>Gives three bytes at a time, as a slow connection does.</summary>
    sealed class Trickle(byte[] data) : ByteArrayInputStream(data)
    {
        /// <summary>
        /// Ten bytes need four requests this way, so a reader that took the first answer for the
        /// whole would stop at three.
        /// </summary>
        public override int Read(byte[] b, int off, int len) => base.Read(b, off, Math.Min(len, 3));
    }

    [Fact]
    public void NumbersAndTextsHaveTheirBytes()
    {
        (string Expected, Action<OutputStream> Write)[] cases =
        [
            ("FFFE", os => StreamUtil.WriteShort(os, -2)),
            ("00000001", os => StreamUtil.WriteInt(os, 1)),
            ("FFFFFFFFFFFFFFFE", os => StreamUtil.WriteLong(os, ulong.MaxValue - 1)),
            ("3F800000", os => StreamUtil.WriteFloat(os, 1)),
            ("3FF0000000000000", os => StreamUtil.WriteDouble(os, 1)),
            ("01", os => StreamUtil.WriteBoolean(os, true)),
            ("FFFFFFFF", os => StreamUtil.WriteString(os, null)),
            ("00000000", os => StreamUtil.WriteString(os, "")),
            ("00000003616263", os => StreamUtil.WriteString(os, "abc")),
            ("00000006467269646179", os => StreamUtil.WriteEnum(os, DayOfWeek.Friday)),
            ("00000002" + "0102", os => StreamUtil.Write(os, [1, 2], true)),
            ("000000020000000100000002", os => StreamUtil.WriteArray(os, (int[])[1, 2], 4)),
            ("0200000001" + "00000002", os => StreamUtil.WriteArray(os, (int[])[1, 2], 1)),
            ("FFFF", os => StreamUtil.WriteArray(os, null, 2)),
        ];
        // Numbers go high byte first. Strings carry a four-byte count of bytes, with -1 for null.
        // The last argument of WriteArray is the width of the count: two elements give 00000002 at
        // width 4 and 02 at width 1.
        Assert.All(cases, item => Assert.Equal(item.Expected, Written(item.Write)));
        // A one-byte count already refuses 127 elements.
        Assert.Throws<ArgumentException>(() => Written(os => StreamUtil.WriteArray(os, new int[127], 1)));
    }

    [Fact]
    public void ReadingGivesBackWhatWasWritten()
    {
        string?[] texts = [null, "", "abc", "あおぞら百貨店", "A\uFFFD", "🏬"];
        Assert.All(texts, text => Assert.Equal(text, StreamUtil.ReadString(Stream(Written(os => StreamUtil.WriteString(os, text))))));
        // The same FFFE is -2 signed and 65534 unsigned. The LE readers take the low byte first,
        // so 00000001 becomes 0x01000000.
        Assert.Equal((-2, 65534, 0x01000000, -2L), (StreamUtil.ReadShort(Stream("FFFE")), StreamUtil.ReadUnsignedShort(Stream("FFFE")),
            StreamUtil.ReadIntLE(Stream("00000001")), StreamUtil.ReadLongLE(Stream("FEFFFFFFFFFFFFFF"))));
        // A boolean byte of 02 reads as false. FFFF9E58 is the integer -25000, and the old float
        // format holds ten-thousandths, which gives -2.5.
        Assert.Equal((false, -2.5f), (StreamUtil.ReadBoolean(Stream("02")), StreamUtil.ReadFloat_iOS_OLD(Stream("FFFF9E58"))));

        int[] kept = [9, 9, 9];
        // An array that is large enough is filled and returned itself, and elements beyond the
        // stored count keep their values.
        Assert.Same(kept, StreamUtil.ReadArray(Stream("000000020000000100000002"), kept, 4));
        Assert.Equal([1, 2, 9], kept);
        Assert.Null(StreamUtil.ReadArray<int[]>(Stream("FF"), 1));

        byte[] ten = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
        Assert.Equal(ten, StreamUtil.Read(new Trickle(ten), 10));
        Assert.Equal(ten, StreamUtil.Read(new Trickle(ten), new byte[10], 10));
        Assert.Equal(ten, StreamUtil.Read(new Trickle(ten)));
    }

    [Fact]
    public void ShortDataIsToldWithItsLengths()
    {
        Assert.Equal("request[4] read[2]", Assert.Throws<EOFException>(() => StreamUtil.ReadInt(Stream("0001"))).Message);
        // The length claims far more than the single byte present. It must end as missing data
        // with the count really read, not as a failed allocation of that size.
        Assert.Equal("request[2147483647] read[1]", Assert.Throws<EOFException>(() => StreamUtil.ReadString(Stream("7FFFFFFF00"))).Message);
        Assert.Throws<EOFException>(() => StreamUtil.ReadArray<int[]>(Stream("7FFFFFFF00000001"), 4));
        Assert.Throws<OverflowException>(() => StreamUtil.Read(Stream("00"), -2));
        // A length of -1 means null, but -2 is no valid length and marks the data as broken.
        Assert.Throws<IllegalFileException>(() => StreamUtil.ReadString(Stream("FFFFFFFE00")));
    }

    [Fact]
    public void NumbersAreReadWithoutAllocating()
    {
        // A round reads 1 + 2 + 4 = 7 bytes, so 9999 rounds and the first integer take 69997.
        // Raising the rounds needs a longer array, or the reads hit the end.
        var stream = new ByteArrayInputStream(new byte[70_000]);
        _ = StreamUtil.ReadInt(stream) + BitUtil.Split(0)[0];    // what is made once is made now
        const int rounds = 9999;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < rounds; i++) _ = StreamUtil.ReadByte(stream) + StreamUtil.ReadShort(stream) + StreamUtil.ReadInt(stream) + BitUtil.Split(i)[0];
        // The limit is one byte a round, far below what even one small object a round would take.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, rounds);    // a busy runtime takes a little for itself
    }
}
