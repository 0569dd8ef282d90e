namespace Brenquist.Engine;

// Texts as pictures. They are painted in memory, so it works without a graphics card.
public sealed partial class Typeface
{
    /// <summary>The text on clear ground, its lines below each other.</summary>
    /// <param name="thicker">So many pixels are added to the strokes, and to the picture, on each side.</param>
    public Texture Picture(string text, int size, Rgba color, int thicker = 0)
    {
        int lines = text.Count(c => c == '\n') + 1, width = (int)MathF.Ceiling(Width(text, size));
        var picture = new Texture(Math.Clamp(width + 2 * thicker, 1, Texture.MaxSide), Math.Clamp(lines * size + 2 * thicker, 1, Texture.MaxSide));
        picture.Pixels.Fill(color with { A = 0 });
        var letters = new Letters(this, size, text, thicker, thicker);
        while (letters.Next())
        {
            var (coverage, letterWidth, _, offsetX, offsetY) = Rasterize(letters.Character, size, TextStyle.Plain);
            if (letterWidth > 0) Stamp(picture, coverage, letterWidth, (int)letters.X + offsetX, (int)letters.Y + offsetY, color, thicker);
        }
        return picture;
    }

    static void Stamp(Texture picture, byte[] coverage, int width, int left, int top, Rgba color, int radius)
    {
        for (int dy = -radius; dy <= radius; dy++)
            for (int dx = -radius; dx <= radius; dx++)
            {
                if (dx * dx + dy * dy > radius * radius) continue;
                for (int i = 0; i < coverage.Length; i++)
                {
                    int x = left + dx + i % width, y = top + dy + i / width;
                    if ((uint)x >= (uint)picture.Width || (uint)y >= (uint)picture.Height) continue;
                    ref var pixel = ref picture.Pixels[y * picture.Width + x];
                    pixel = pixel with { A = Math.Max(pixel.A, (byte)(coverage[i] * color.A / 255)) };
                }
            }
    }
}
