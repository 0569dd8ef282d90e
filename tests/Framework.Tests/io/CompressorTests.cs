namespace Brenquist.Framework.Tests.io;

public class CompressorTests
{
    [Theory]
    [InlineData("414141", 23, "061904")]    // 0, A, 0, A, and a 0 for each byte
    [InlineData("0001", 22, "021820")]
    [InlineData("00010202", 37, "0A10C08006")]    // 31 for the tree, 2 + 2 + 1 + 1 for the bytes
    public void TheFormIsFixed(string data, int bits, string packed)
    {
        byte[] result = Compressor.Compress(Convert.FromHexString(data));
        Assert.Equal(bits, result[0] << 24 | result[1] << 16 | result[2] << 8 | result[3]);
        Assert.Equal(4 + (bits + 7) / 8, result.Length);
        Assert.Equal(packed, Convert.ToHexString(result[4..]));
        Assert.Equal(data, Convert.ToHexString(Compressor.Expand(result)));
    }

    static byte[] Text(Random random, int length) => [.. Enumerable.Range(0, length).Select(_ => (byte)Math.Min(255, random.Next(4, 40) * random.Next(1, 9)))];

    [Fact]
    public void DataComesBackOnSeveralThreadsAtOnce() => Parallel.For(0, 4, seed =>
    {
        var random = new Random(seed);
        for (int i = 0; i < 200; i++)
        {
            byte[] data = Text(random, 1 + i * 7);
            Assert.Equal(data, Compressor.Expand(Compressor.Compress(data)));
        }
    });

    [Fact]
    public void DamageIsToldAsDamage()
    {
        var random = new Random(5);
        byte[] packed = Compressor.Compress(Text(random, 300));
        for (int i = 0; i < 100_000; i++)
        {
            byte[] damaged = i % 3 == 0 ? packed[..random.Next(packed.Length)] : [.. packed];
            for (int n = random.Next(1, 4); n > 0 && damaged.Length > 0; n--) damaged[random.Next(Math.Min(damaged.Length, 60))] = (byte)random.Next(256);
            try
            {
                Compressor.Expand(damaged);
            }
            catch (IllegalFileException)
            {
                // As it should be.
            }
        }
        byte[] zeros = new byte[100_000];    // a tree without end
        zeros[1] = 1;
        Assert.Throws<IllegalFileException>(() => Compressor.Expand(zeros));
    }
}
