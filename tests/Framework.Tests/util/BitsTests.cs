using System.Text;

namespace Brenquist.Framework.Tests;

public class BitsTests
{
    [Fact]
    public void HalvesAreJoinedAndSplitWithTheirSigns()
    {
        Assert.Equal((-32767, -32767, 0x0002FFFF, 0x1FFFFFFFFL),
            (BitUtil.Join((byte)0x80, (byte)1), BitUtil.Join((sbyte)-128, (sbyte)1), BitUtil.Join((short)2, (short)-1), BitUtil.Join(1, -1)));
        short[] first = BitUtil.Split(0x0000FFFF);
        Assert.Equal([0, -1], first);
        BitUtil.Split(0x00020003);
        Assert.Equal([2, 3], first);
        Assert.Equal((-127, 129, (short)4), (BitUtil.On((sbyte)-128, (sbyte)1), BitUtil.On((byte)0x80, (byte)1), BitUtil.Off((short)6, (short)2)));
    }

    [Fact]
    public void NumbersBecomeBytesAndBack()
    {
        Assert.Equal([0, 0, 0, 1], EncodeUtil.IntToByteAry(1, true));
        Assert.Equal([0x3F, 0xF0, 0, 0, 0, 0, 0, 0], EncodeUtil.DoubleToByteAry(1, true));
        byte[] buffer = [9, 9, 9];
        Assert.Same(buffer, EncodeUtil.ShortToByteAry((short)-2, buffer, true));
        Assert.Equal([0xFF, 0xFE, 9], buffer);
        byte[] data = [0, 0, 1, 2];
        Assert.Equal((0x102, 0x102), (EncodeUtil.ByteAryToInt(data, true), EncodeUtil.ByteAryToInt(data, true)));
        Assert.Equal(1.5f, EncodeUtil.ByteAryToFloat(EncodeUtil.FloatToByteAry(1.5f, false), false));
        Assert.ThrowsAny<ArgumentException>(() => EncodeUtil.ByteAryToLong(new byte[7], true));
    }

    [Theory]
    [InlineData("123456789", 0xC6DD3518)]
    [InlineData("\0", 0xFF000000)]
    [InlineData("", 0)]
    public void ChecksumsAreThoseOfStoredGames(string text, long expected) => Assert.Equal(expected, CRC64.GetValue(Encoding.ASCII.GetBytes(text)));

    [Fact]
    public void KeysNestAndComeBack()
    {
        static byte Key()
        {
            byte[] data = [0];
            Encrypter.Encode(data);
            return data[0];
        }
        Encrypter.SetEncryptionKey([1]);
        Encrypter.BackupKey();
        Encrypter.PushEncryptionKey([2]);
        Assert.Equal(2, Key());
        Encrypter.PopEncryptionKey();
        Assert.Equal(1, Key());
        Encrypter.PushEncryptionKey([2]);
        Encrypter.SetEncryptionKey([3]);
        Encrypter.PopEncryptionKey();
        Assert.Equal(3, Key());
        Encrypter.RestoreKey();
        Assert.Equal(1, Key());
        Encrypter.SetEncryptionKey([0]);
        byte[] seven = new byte[7];
        Encrypter.Encode(seven, [1, 2, 3]);
        Assert.Equal([1, 2, 3, 1, 2, 3, 1], seven);
        Encrypter.Decode(seven, new sbyte[] { 1, 2, -128 });
        Assert.Equal([0, 0, 131, 0, 0, 131, 0], seven);
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", MD5.GetValue([]));
    }
}
