using System.Runtime.InteropServices;
using Brenquist.ContentBuilder.Art;

namespace Brenquist.ContentBuilder.Packing;

static class PictureFile
{
    public static byte[] Write(Bitmap picture) =>
        Png.Encode(picture.Width, picture.Height, MemoryMarshal.AsBytes<Rgba>(SpreadEdges(picture)));

    /// <summary>
    /// Gives clear pixels beside an edge the edge's colour. A picture that is drawn softly scaled mixes in the colours of
    /// its clear pixels, and would else get a dark rim.
    /// </summary>
    static Rgba[] SpreadEdges(Bitmap picture)
    {
        var pixels = (Rgba[])picture.Pixels.Clone();
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                if (picture[x, y].A == 0) pixels[y * picture.Width + x] = NeighbourColour(picture, x, y);
            }
        }
        return pixels;
    }

    static Rgba NeighbourColour(Bitmap picture, int x, int y)
    {
        int r = 0, g = 0, b = 0, count = 0;
        for (int ny = Math.Max(y - 1, 0); ny <= Math.Min(y + 1, picture.Height - 1); ny++)
        {
            for (int nx = Math.Max(x - 1, 0); nx <= Math.Min(x + 1, picture.Width - 1); nx++)
            {
                Rgba near = picture[nx, ny];
                if (near.A == 0) continue;
                r += near.R;
                g += near.G;
                b += near.B;
                count++;
            }
        }
        return count == 0 ? default : new((byte)(r / count), (byte)(g / count), (byte)(b / count), 0);
    }
}
