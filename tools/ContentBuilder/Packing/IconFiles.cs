using System.Buffers.Binary;
using Brenquist.ContentBuilder.Art;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>The program's icon in the form of each system: pictures for windows, one file for Windows and one for macOS.</summary>
static class IconFiles
{
    static readonly int[] WindowSizes = [16, 32, 48, 256], WindowsSizes = [16, 24, 32, 48, 64, 256];

    /// <summary>What macOS calls the sizes.</summary>
    static readonly (string Name, int Size)[] MacSizes = [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512)];

    public static IEnumerable<(string File, byte[] Data)> Make() =>
    [
        .. WindowSizes.Select(size => ($"icon/{size}.png", Png(size))),
        ("icon/windows.ico", ForWindows()),
        ("icon/mac.icns", ForMac()),
    ];

    static byte[] Png(int size) => PictureFile.Write(Icon.Paint(size));

    /// <summary>A list of sizes and places, then the pictures.</summary>
    static byte[] ForWindows()
    {
        const int Head = 6, Entry = 16;
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        byte[][] pictures = [.. WindowsSizes.Select(Png)];
        writer.Write([0, 0, 1, 0, (byte)pictures.Length, 0]);    // kind 1: icons
        int place = Head + Entry * pictures.Length;
        for (int i = 0; i < pictures.Length; i++)
        {
            byte side = (byte)WindowsSizes[i];    // 256 is written as 0
            writer.Write([side, side, 0, 0, 1, 0, 32, 0]);    // one plane of 32 bits a pixel
            writer.Write(pictures[i].Length);
            writer.Write(place);
            place += pictures[i].Length;
        }
        foreach (byte[] picture in pictures) writer.Write(picture);
        return file.ToArray();
    }

    /// <summary>Chunks: a name of four letters, the length with this head, the picture. The file is one itself.</summary>
    static byte[] ForMac() => Chunk("icns", [.. MacSizes.SelectMany(entry => Chunk(entry.Name, Png(entry.Size)))]);

    static byte[] Chunk(string name, byte[] data)
    {
        byte[] chunk = [.. System.Text.Encoding.ASCII.GetBytes(name), 0, 0, 0, 0, .. data];
        BinaryPrimitives.WriteInt32BigEndian(chunk.AsSpan(4), chunk.Length);
        return chunk;
    }
}
