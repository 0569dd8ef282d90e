/*
 * Scales a texture on the CPU into a new one. Each target row is a separate parallel job that
 * finds its source rows through Row, then either blends four neighbours or copies one sample.
 */
using System.Numerics;

namespace ruvod.vavoz.ui;

// A texture in another size, worked out by all processors.
public partial class Image
{
    /// <summary>
    /// Any filter but 0 means bilinear, so -1 and 2 do too.
    /// </summary>
    public static Texture Resize(Texture texture, int newWidth, int newHeight, int filter) => ThreadedScale(texture, newWidth, newHeight, filter != 0);

    /// <summary>A new texture. Rows count from the bottom, and the first sample of each is the lower left corner.</summary>
    public static Texture ThreadedScale(Texture texture, int newWidth, int newHeight, bool useBilinear)
    {
        texture.ReadBack();
        var scaled = new Texture(newWidth, newHeight) { Smooth = texture.Smooth, Repeats = texture.Repeats };
        // No lock is needed: each job writes only its own row, and the call returns once all are
        // done.
        Parallel.For(0, newHeight, y =>
        {
            if (useBilinear) BilinearScale(texture, scaled, y);
            else PointScale(texture, scaled, y);
        });
        return scaled;
    }

    /// <summary>
    /// Pixels holds the top row first, so y = 0 gives the last stored row.
    /// </summary>
    static Span<Rgba> Row(Texture texture, int y) => texture.Pixels.Slice((texture.Height - 1 - y) * texture.Width, texture.Width);

    static void BilinearScale(Texture texture, Texture scaled, int y)
    {
        // Size minus one keeps samples inside the source: from 4 to 8 wide the step is 0.375, and
        // x = 7 gives 2.625, blending columns 2 and 3.
        float stepX = (texture.Width - 1f) / scaled.Width, at = (texture.Height - 1f) / scaled.Height * y;
        int below = (int)at;
        // The limit matters for a source one row high, where below + 1 would lie outside.
        Span<Rgba> row = Row(scaled, y), lower = Row(texture, below), upper = Row(texture, Math.Min(below + 1, texture.Height - 1));
        for (int x = 0; x < row.Length; x++)
        {
            int left = (int)(x * stepX), right = Math.Min(left + 1, texture.Width - 1);
            float part = x * stepX - left;
            row[x] = FromColor(ColorLerpUnclamped(
                ColorLerpUnclamped(ToColor(lower[left]), ToColor(lower[right]), part),
                ColorLerpUnclamped(ToColor(upper[left]), ToColor(upper[right]), part), at - below));
        }
    }

    static void PointScale(Texture texture, Texture scaled, int y)
    {
        // The cast rounds down: from 2 rows to 4, the source rows are 0, 0, 1, 1.
        Span<Rgba> row = Row(scaled, y), source = Row(texture, (int)((float)texture.Height / scaled.Height * y));
        for (int x = 0; x < row.Length; x++) row[x] = source[(int)((float)texture.Width / scaled.Width * x)];
    }

    /// <summary>Beyond 0 and 1 it goes on.</summary>
    public static Vector4 ColorLerpUnclamped(Vector4 c1, Vector4 c2, float t) => c1 + (c2 - c1) * t;
}
