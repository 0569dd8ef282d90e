using Brenquist.ContentBuilder.Packing;
using static System.Buffers.Binary.BinaryPrimitives;

namespace Brenquist.Content.Tests;

public class IconTests
{
    static readonly Dictionary<string, byte[]> Files = IconFiles.Make().ToDictionary(file => file.File, file => file.Data);

    /// <summary>It lies where the list at the beginning says, and nothing else is in the file.</summary>
    [Fact]
    public void WindowsFindsEachSize()
    {
        ReadOnlySpan<byte> file = Files["icon/windows.ico"];
        int end = 6 + 16 * file[4];
        for (int i = 0; i < file[4]; i++)
        {
            var entry = file[(6 + 16 * i)..];
            int length = ReadInt32LittleEndian(entry[8..]), place = ReadInt32LittleEndian(entry[12..]);
            Assert.Equal(end, place);
            Assert.Equal(entry[0] == 0 ? 256 : entry[0], WidthOf(file.Slice(place, length)));
            end += length;
        }
        Assert.Equal(file.Length, end);
    }

    [Fact]
    public void MacFindsEachSize()
    {
        ReadOnlySpan<byte> file = Files["icon/mac.icns"];
        Assert.Equal(file.Length, ReadInt32BigEndian(file[4..]));
        List<int> widths = [];
        for (var rest = file[8..]; rest.Length > 0; rest = rest[ReadInt32BigEndian(rest[4..])..]) widths.Add(WidthOf(rest[8..]));
        Assert.Equal([32, 64, 128, 256, 512], widths);
    }

    static int WidthOf(ReadOnlySpan<byte> png)
    {
        Assert.True(png[1..].StartsWith("PNG"u8));
        return ReadInt32BigEndian(png[16..]);
    }
}
