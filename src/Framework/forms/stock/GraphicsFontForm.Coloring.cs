/*
 * Turns a captured picture in key colours into a transparent lettering in the colours of its task.
 * Make runs the steps in order: Cut takes out the drawn part with a margin, Smooth softens
 * staircases at the edges, and Convert replaces the key colours, lays them over a shadow and trims
 * the result. Pixels lie row by row in one array, with channels from 0 to 1, and a mixture of two
 * key colours is read as the share of each.
 */
using System.Numerics;

namespace ruvod.vavoz.form;

// From key colours to a lettering: blue is the ground, red the text, black the only or the outer outline, white the inner one.
public partial class GraphicsFontForm
{
    const int Same = 50, Similar = 100, FillEdge = 30, Margin = 10, ShadowRows = 2;

    static readonly Vector4 Ground = new(0, 0, 1, 1), Fill = new(1, 0, 0, 1);

    /// <param name="max">In 255ths of each channel.</param>
    public static bool CheckPixel(Vector4 p1, Vector4 p2, int max)
    {
        // Alpha isn't compared, and a difference of exactly max already counts as too much.
        var difference = Vector4.Abs(p1 - p2) * 255;
        return difference.X < max && difference.Y < max && difference.Z < max;
    }

    static bool IsFill(Vector4 p) => (p.X - Math.Max(p.Y, p.Z)) * 255 > FillEdge;

    internal static Texture Make(GraphicsFont.Data task, Texture screen, RectangleF area)
    {
        var (width, height, pixels) = Cut(screen, (int)area.left, (int)area.top, (int)area.Width(), (int)area.Height());
        Smooth(pixels, width, height);
        return Convert(task, pixels, width, height);
    }

    /// <summary>What isn't ground, and a margin.</summary>
    static (int Width, int Height, Vector4[] Pixels) Cut(Texture screen, int x, int y, int width, int height)
    {
        (width, height) = (Math.Min(width, screen.Width - x), Math.Min(height, screen.Height - y));
        var area = ArrayUtil.GetTrimArea(width, height, (column, row) => At(x + column, y + row) == Ground);
        // The margin may reach beyond the screen; At answers Ground there.
        int left = x + (int)area.X - Margin, top = y + (int)area.Y - Margin;
        (width, height) = ((int)area.Width + 2 * Margin, (int)area.Height + 2 * Margin);
        var pixels = new Vector4[width * height];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = At(left + i % width, top + i / width);
        return (width, height, pixels);

        Vector4 At(int column, int row)
        {
            // As uint a negative number becomes a huge one, so one comparison checks both ends.
            if ((uint)column >= (uint)screen.Width || (uint)row >= (uint)screen.Height) return Ground;
            var pixel = screen.Pixels[row * screen.Width + column];
            return new Vector4(pixel.R, pixel.G, pixel.B, pixel.A) / 255;
        }
    }

    static void Smooth(Vector4[] pixels, int width, int height)
    {
        // The averages of both rounds come from this untouched copy, so blur doesn't add up; the
        // staircases are searched in the pixels as changed so far.
        var source = (Vector4[])pixels.Clone();
        for (int round = 0; round < 2; round++)
        {
            for (int y = 0; y < height; y++) SmoothLine(pixels, source, y * width, 1, width);
            for (int x = 0; x < width; x++) SmoothLine(pixels, source, x, width, height);
        }
    }

    static void SmoothLine(Vector4[] pixels, Vector4[] source, int start, int step, int count)
    {
        var line = new Vector4[count];
        for (int i = 0; i < count; i++) line[i] = pixels[start + i * step];
        var check = new bool[count];
        AntiAliasing(line, check);
        for (int i = 1; i < count - 1; i++)
        {
            if (!check[i]) continue;
            var sum = Vector4.Zero;
            int summed = 0;
            for (int near = i - 1; near <= i + 1; near++)
            {
                var pixel = source[start + near * step];
                // Red stays out of the average, or the text would bleed into its outline.
                if (IsFill(pixel)) continue;
                sum += pixel;
                summed++;
            }
            if (summed > 0) pixels[start + i * step] = (sum / summed) with { W = 1 };
        }
    }

    /// <summary>Marks the steps of a staircase: short patterns of changes that come again at once.</summary>
    public static void AntiAliasing(ReadOnlySpan<Vector4> line, Span<bool> check)
    {
        const int shortest = 2, longest = 4;
        for (int start = 0; start < line.Length - 1; start++)
        {
            if (IsFill(line[start])) continue;
            int length = 0;
            // Counts pixels up to the second change, which is one period. In A A B B A A B B A the
            // changes lie after the second and fourth pixel, so length is 4; the repetition at 4
            // to 7 is marked, the first period isn't.
            for (int changes = 0; changes < 2 && start + length < line.Length - 1; length++)
                if (!CheckPixel(line[start + length], line[start + length + 1], Same)) changes++;
            if (length is < shortest or > longest) continue;
            for (int at = start + length; at < line.Length - length && Repeats(line, start, at, length); at += length) check.Slice(at, length).Fill(true);
        }
    }

    static bool Repeats(ReadOnlySpan<Vector4> line, int start, int at, int length)
    {
        if (!CheckPixel(line[at], line[at - length], Similar)) return false;
        for (int i = 0; i < length; i++)
        {
            // Only the places of the changes must agree, not the colours; the check above compares
            // just the first pixel with the one a period earlier.
            bool same = CheckPixel(line[at + i], line[at + i + 1], Same), expected = CheckPixel(line[start + i], line[start + i + 1], Same);
            if (same != expected || IsFill(line[at + i])) return false;
        }
        return true;
    }

    /// <summary>The lettering in its own colours, as small as it can be.</summary>
    static Texture Convert(GraphicsFont.Data data, Vector4[] pixels, int width, int height)
    {
        // Blue becomes transparency: pure ground gets alpha 0, and black half mixed with blue
        // becomes black with alpha 0.5.
        foreach (ref var pixel in pixels.AsSpan())
            if (pixel is { X: 0, Y: 0, Z: > 0, W: > 0 }) pixel = new(0, 0, 0, 1 - pixel.Z);
        // Rows of pure red bound the colour gradient, so outline and margin don't stretch it.
        // Without any, IndexOf gives −1, and the division makes it row 0.
        int first = Array.IndexOf(pixels, Fill) / width, last = Array.LastIndexOf(pixels, Fill) / width;
        var result = Shadow(data, pixels, width);
        for (int i = 0; i < pixels.Length; i++)
        {
            if (Colored(data, pixels[i], i / width - first, last - first + 1) is not { } color) continue;
            var below = result[i];
            result[i] = below.W > 0 && color.W < 1 ? Vector4.Lerp(below, color, color.W) with { W = Math.Min(1, below.W + color.W) } : color;
        }
        var area = ArrayUtil.GetTrimArea(width, height, (x, y) => result[y * width + x].W == 0);
        int from = Math.Max(0, (int)area.Y * width + (int)area.X);
        var lettering = new Texture((int)area.Width, (int)area.Height);
        // Steps by rows of the large picture: in a lettering 10 wide, pixel 23 is read two rows
        // down and three columns right of the corner.
        for (int i = 0; i < lettering.Pixels.Length; i++)
            lettering.Pixels[i] = Rgba.FromArgb(Graphics.ColorToArgb(result[from + i / lettering.Width * width + i % lettering.Width]));
        return lettering;
    }

    static Vector4[] Shadow(GraphicsFont.Data data, Vector4[] pixels, int width)
    {
        var shadow = new Vector4[pixels.Length];
        if (data.ShadowColor.W <= 0) return shadow;
        for (int i = 0; i < pixels.Length - ShadowRows * width; i++)
        {
            var pixel = pixels[i];
            // Below two outlines, blue in an opaque pixel means ground shining through, so the
            // shadow fades with it. With two, the white inner outline contains blue as well, and
            // only alpha tells.
            if (pixel.W > 0) shadow[i + ShadowRows * width] = data.ShadowColor with { W = data.OutlineColors.Length < 2 && pixel.W == 1 ? 1 - pixel.Z : pixel.W };
        }
        return shadow;
    }

    /// <summary>What a key colour stands for; null for nothing.</summary>
    static Vector4? Colored(GraphicsFont.Data data, Vector4 key, int row, int rows)
    {
        Vector4[] outlines = data.OutlineColors;
        // Red with its edges. With one outline red fades to black, so X is the share of the fill;
        // with two it fades to white, and (1, 0.4, 0.4) gives 0.6 fill and 0.4 inner outline.
        if (key.W == 1 && key.X > key.Y && (outlines.Length == 0 || key.X > key.Z))
        {
            var fill = FillColor(data, row, rows);
            var colour = outlines.Length switch
            {
                0 => fill,
                1 => Vector4.Lerp(outlines[0], fill, key.X),
                _ => Vector4.Lerp(outlines[1], fill, 1 - key.Y),
            };
            return colour with { W = key.W };
        }
        if (outlines.Length == 0) return null;
        bool isBlack = key is { X: 0, Y: 0, Z: 0 }, isGrey = Math.Abs(key.X - key.Y) <= 0.5f && Math.Abs(key.X - key.Z) <= 0.5f;
        if (isBlack) return outlines[0] with { W = key.W };
        if (isGrey) return (outlines.Length == 1 ? outlines[0] : Vector4.Lerp(outlines[0], outlines[1], key.X)) with { W = key.W };
        // What remains is an outline fading into blue, where red equals green; its strength
        // becomes alpha.
        if (key.X != key.Y || key.X >= key.Z) return null;
        return outlines.Length == 1 ? outlines[0] with { W = 1 - key.Z } : outlines[1] with { W = key.Y };
    }

    /// <summary>One colour, or two or three that go over into one another.</summary>
    static Vector4 FillColor(GraphicsFont.Data data, int row, int rows)
    {
        var (colors, edging) = (data.FontColors, data.FontColorEasing ?? []);
        // With three colours and 9 rows, rows 0 to 3 blend the first two and rows 4 to 8 the last
        // two. A missing second easing falls back to the first.
        int upper = rows / 2;
        return colors.Length switch
        {
            1 => colors[0],
            2 => Blend(colors[0], colors[1], rows, row, edging.FirstOrDefault()),
            _ when row < upper => Blend(colors[0], colors[1], upper, row, edging.FirstOrDefault()),
            _ => Blend(colors[1], colors[2], rows - upper, row - upper, edging.Length > 1 ? edging[1] : edging.FirstOrDefault()),
        };

        static Vector4 Blend(Vector4 from, Vector4 to, int length, int at, int edging) =>
            Vector4.Lerp(from, to, Graph.Easing(0, 1, (float)length, at, edging));
    }
}
