using System.Buffers.Binary;
using System.IO.Compression;

namespace Brenquist.Engine;

/// <summary>Writes PNG files: the same pixels always give the same bytes.</summary>
public static class Png
{
    static ReadOnlySpan<byte> Signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    /// <param name="rgba">Four bytes a pixel, row 0 on top, alpha not multiplied in.</param>
    public static byte[] Encode(int width, int height, ReadOnlySpan<byte> rgba)
    {
        var file = new MemoryStream();
        file.Write(Signature);
        Span<byte> header = stackalloc byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], height);
        header[8] = 8;    // bits a channel
        header[9] = 6;    // colour with alpha
        Chunk(file, "IHDR"u8, header);
        Chunk(file, "IDAT"u8, Compress(width * 4, height, rgba));
        Chunk(file, "IEND"u8, []);
        return file.ToArray();
    }

    static byte[] Compress(int rowLength, int height, ReadOnlySpan<byte> rgba)
    {
        var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Optimal))
        {
            for (int y = 0; y < height; y++)
            {
                zlib.WriteByte(0);    // each row stands for itself
                zlib.Write(rgba.Slice(y * rowLength, rowLength));
            }
        }
        return packed.ToArray();
    }

    static void Chunk(Stream file, ReadOnlySpan<byte> type, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(type);
        file.Write(data);
        BinaryPrimitives.WriteUInt32BigEndian(number, Checksum(type, data));
        file.Write(number);
    }

    static uint Checksum(ReadOnlySpan<byte> type, ReadOnlySpan<byte> data)
    {
        uint crc = ~0u;
        foreach (byte b in type) crc = Step(crc, b);
        foreach (byte b in data) crc = Step(crc, b);
        return ~crc;
    }

    static readonly uint[] Table = MakeTable();

    static uint Step(uint crc, byte b) => Table[(byte)crc ^ b] ^ (crc >> 8);

    static uint[] MakeTable()
    {
        var table = new uint[256];
        for (uint n = 0; n < 256; n++)
        {
            uint c = n;
            for (int bit = 0; bit < 8; bit++) c = (c & 1) != 0 ? 0xEDB88320 ^ (c >> 1) : c >> 1;
            table[n] = c;
        }
        return table;
    }
}
