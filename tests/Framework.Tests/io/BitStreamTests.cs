namespace Brenquist.Framework.Tests.io;

public class BitStreamTests
{
    [Fact]
    public void BytesLieInBlocksAndComeBackInPieces()
    {
        byte[] data = [.. Enumerable.Range(0, 600).Select(i => (byte)(i * 7))];
        var stream = new ByteListOutputStream(0);
        for (int i = 0; i < 257; i++) stream.Write(data[i]);
        stream.Write(data, 257, 343);
        Assert.Equal(600, stream.Size());
        Assert.Equal(data, stream.ToByteArray());
        Assert.Equal(data[250..560], stream.ToByteArray(250, 310));
        stream.Reset();
        stream.Write(5);
        Assert.Equal([5], stream.ToByteArray());
        stream.Close();
        Assert.Throws<ObjectDisposedException>(() => stream.Write(1));
        Assert.Throws<ObjectDisposedException>(() => stream.ToByteArray());
    }

    [Fact]
    public void BitsFillBytesFromBelow()
    {
        var bits = new BitArrayOutputStream();
        Assert.Empty(bits.ToByteArray());
        foreach (int bit in new[] { 1, 0, 3 }) bits.Write(bit);
        Assert.Equal((0, 3), (bits.Size(), bits.BitCount()));
        Assert.Equal([5], bits.ToByteArray());
        for (int i = 0; i < 8; i++) bits.Write(1);
        Assert.Equal([5, 255], bits.ToByteArray());
        bits.Write(1);
        bits.Reset();
        Assert.Equal((0, 0), (bits.ToByteArray().Length, bits.BitCount()));

        var read = new BitArrayInputStream([5, 255]);
        Assert.Equal([1, 0, 1, 0], Enumerable.Range(0, 4).Select(_ => read.Read()));
        Assert.Equal(12, read.Skip(20));
        Assert.Equal(-1, read.Read());
        Assert.Equal(1, new BitArrayInputStream([5, 255], 1).Read());
    }
}
