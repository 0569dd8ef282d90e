using System.Buffers.Binary;

namespace ruvod.vavoz.ui;

// What files of pictures tell without being decoded. Cut ones are an error.
public partial class Image
{
    static ReadOnlySpan<byte> PngMark => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];

    /// <summary>"gif", "png", "jpg" or null.</summary>
    public static string? GetFileFormat(byte[]? data) =>
        data.AsSpan().StartsWith("GIF"u8) ? "gif" : data.AsSpan().StartsWith(PngMark) ? "png" : data.AsSpan().StartsWith<byte>([0xFF, 0xD8]) ? "jpg" : null;

    /// <summary>Width and height; 0 for anything that isn't a picture.</summary>
    public static int[] GetAreaSize(byte[] data)
    {
        try
        {
            return GetFileFormat(data) switch
            {
                "gif" => [BinaryPrimitives.ReadUInt16LittleEndian(data.AsSpan(6)), BinaryPrimitives.ReadUInt16LittleEndian(data.AsSpan(8))],
                "png" => [BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(20))],
                "jpg" => GetJpegSize(data),
                _ => [0, 0],
            };
        }
        catch (ArgumentOutOfRangeException)
        {
            throw new IOException("the picture's header is cut");
        }
    }

    /// <summary>The size stands where the frame begins, a plain one or a progressive one, after any number of other segments.</summary>
    static int[] GetJpegSize(byte[] data)
    {
        int at = 2;
        while (BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at)) is not (0xFFC0 or 0xFFC1 or 0xFFC2))
            at += 2 + BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at + 2));
        return [BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at + 7)), BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at + 5))];
    }

    /// <summary>Where a GIF's colours begin, and how many there are; null if it has none.</summary>
    public static int[]? GetPaletteInfo(byte[] data)
    {
        const int globalColors = 13, blockMark = 0x21, pictureMark = 0x2C, hasColors = 0x80;
        string? format = GetFileFormat(data);
        if (format == "png" && Config.DEBUG) Log.Info("getPaletteInfo:PNGは対応していません");
        if (format != "gif" || data.Length <= globalColors) return null;
        if ((data[10] & hasColors) != 0) return Colors(globalColors, data[10]);
        int at = globalColors;
        while (at < data.Length - 2 && data[at] == blockMark)
        {
            at += 3 + data[at + 2];
            if (at < data.Length && data[at] == 0) at++;
        }
        return at < data.Length - 9 && data[at] == pictureMark && (data[at + 9] & hasColors) != 0 ? Colors(at + 10, data[at + 9]) : null;

        int[]? Colors(int from, int flags)
        {
            int count = 2 << (flags & 7);
            return from + 3 * count <= data.Length ? [from, count] : null;
        }
    }

    /// <summary>Other colours for a GIF, written into its own bytes.</summary>
    public static byte[]? OverwritePaletteData(byte[]? image, byte[]? palette) =>
        image == null || palette == null ? image : OverwritePaletteData(image, palette, 0, 0, palette.Length / 3);

    public static byte[] OverwritePaletteData(byte[] image, byte[] palette, int imageOffset, int paletteOffset, int colors)
    {
        if (GetPaletteInfo(image) is not [int from, int known]) return image;
        int count = Math.Min(colors, Math.Min(palette.Length / 3 - paletteOffset, known - imageOffset));
        if (count > 0) palette.AsSpan(paletteOffset * 3, count * 3).CopyTo(image.AsSpan(from + imageOffset * 3));
        return image;
    }

    public static bool IsAlphaFormat(Format format) => format is not (Format.RGB24 or Format.RGB565);

    /// <summary>The smallest power of two that is at least as large.</summary>
    public static int GetPowerOf2Value(int v) => v <= 1 ? v : (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)v);
}
