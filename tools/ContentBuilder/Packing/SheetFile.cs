using System.Buffers.Binary;
using Brenquist.ContentBuilder.Art;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>
/// Writes a sprite sheet as <see cref="Seb"/> reads it. Every layer names every frame: between two named frames the
/// reader would move the earlier cell, before the first and after the last it shows nothing.
/// </summary>
static class SheetFile
{
    const int LargeKeys = 256, NoPicture = -1;

    /// <param name="handedIn">Stands in the cells whose picture the program hands in.</param>
    public static byte[] Write(Sheet sheet, int handedIn)
    {
        int layers = sheet.Frames.Max(cells => cells.Length);
        if (layers == 0) layers = 1;
        var output = new MemoryStream();
        output.WriteByte(0xFF);
        Write(output, layers, sheet.Frames.Length);
        int large = 0;
        for (int layer = 0; layer < layers; layer++)
        {
            Write(output, sheet.Frames.Length);
            for (int frame = 0; frame < sheet.Frames.Length; frame++)
            {
                if (layer >= sheet.Frames[frame].Length)
                {
                    Write(output, frame, NoPicture, 0, 0);
                    output.WriteByte(0);
                    Write(output, 0, 0);
                    continue;
                }
                Cell cell = sheet.Frames[frame][layer];
                int picture = cell.Picture < 0 ? handedIn : cell.Picture;
                Write(output, frame, picture, cell.X, cell.Y);
                output.WriteByte(0);    // no blending
                Write(output, cell.SourceX, cell.SourceY, cell.Width, cell.Height);
                output.WriteByte(0);    // not mirrored
                if (IsLarge(picture, cell)) large++;
            }
        }
        if (large > LargeKeys)
            throw new ArgumentException($"sheet {sheet.Number} of {sheet.Set} has {large} cells with large numbers, {LargeKeys} at most");
        return output.ToArray();
    }

    /// <summary>The reader keeps such a cell in a place of its own, and has 256 of them.</summary>
    static bool IsLarge(int picture, Cell cell) =>
        picture > sbyte.MaxValue || cell.X != (sbyte)cell.X || cell.Y != (sbyte)cell.Y
        || cell.SourceX != (byte)cell.SourceX || cell.SourceY != (byte)cell.SourceY
        || cell.Width != (byte)cell.Width || cell.Height != (byte)cell.Height;

    static void Write(Stream output, params ReadOnlySpan<int> numbers)
    {
        Span<byte> bytes = stackalloc byte[2];
        foreach (int number in numbers)
        {
            BinaryPrimitives.WriteInt16BigEndian(bytes, checked((short)number));
            output.Write(bytes);
        }
    }
}
