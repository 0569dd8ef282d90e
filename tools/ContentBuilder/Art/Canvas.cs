using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>A picture while it is painted: palette colours, row 0 on top. What lies outside is ignored, and reads as clear.</summary>
public sealed partial class Canvas(int width, int height)
{
    readonly Colour[] pixels = new Colour[width * height];

    public int Width { get; } = width;
    public int Height { get; } = height;

    public Colour this[int x, int y]
    {
        get => Contains(x, y) ? pixels[y * Width + x] : None;
        set { if (Contains(x, y)) pixels[y * Width + x] = value; }
    }

    bool Contains(int x, int y) => (uint)x < (uint)Width && (uint)y < (uint)Height;

    public void Fill(Colour colour) => Array.Fill(pixels, colour);

    public void Fill(int x, int y, int width, int height, Colour colour)
    {
        for (int row = y; row < y + height; row++) Row(x, x + width - 1, row, colour);
    }

    /// <summary>A row of pixels from <paramref name="x0"/> to <paramref name="x1"/>, both included.</summary>
    public void Row(int x0, int x1, int y, Colour colour)
    {
        for (int x = x0; x <= x1; x++) this[x, y] = colour;
    }

    /// <summary>A column of pixels from <paramref name="y0"/> to <paramref name="y1"/>, both included.</summary>
    public void Column(int x, int y0, int y1, Colour colour)
    {
        for (int y = y0; y <= y1; y++) this[x, y] = colour;
    }

    public void Dots(Colour colour, params ReadOnlySpan<(int X, int Y)> places)
    {
        foreach ((int x, int y) in places) this[x, y] = colour;
    }

    /// <summary>A shape written row by row: "5-10 4-11 3,12" fills 5 to 10, below it 4 to 11, below it 3 and 12; "." leaves a row out.</summary>
    public void Spans(int x, int y, Colour colour, string rows)
    {
        foreach (string row in rows.Split(' '))
        {
            foreach (string span in row == "." ? [] : row.Split(','))
            {
                int dash = span.IndexOf('-');
                int from = int.Parse(dash < 0 ? span : span[..dash]);
                Row(x + from, x + (dash < 0 ? from : int.Parse(span[(dash + 1)..])), y, colour);
            }
            y++;
        }
    }

    public void Line(int x0, int y0, int x1, int y1, Colour colour)
    {
        int steps = Math.Max(Math.Abs(x1 - x0), Math.Abs(y1 - y0));
        for (int i = 0; i <= steps; i++)
        {
            double part = steps == 0 ? 0 : (double)i / steps;
            this[(int)Math.Round(x0 + (x1 - x0) * part), (int)Math.Round(y0 + (y1 - y0) * part)] = colour;
        }
    }

    public void Ellipse(int x, int y, int width, int height, Colour colour)
    {
        for (int row = 0; row < height; row++)
        {
            for (int column = 0; column < width; column++)
            {
                double u = (column + 0.5) / width * 2 - 1, v = (row + 0.5) / height * 2 - 1;
                if (u * u + v * v <= 1) this[x + column, y + row] = colour;
            }
        }
    }

    /// <summary>A rectangle whose corners are cut off by <paramref name="corner"/> pixels.</summary>
    public void Plate(int x, int y, int width, int height, Colour colour, int corner = 1)
    {
        for (int row = 0; row < height; row++)
        {
            int cut = Math.Max(0, corner - Math.Min(row, height - 1 - row));
            Row(x + cut, x + width - 1 - cut, y + row, colour);
        }
    }

    public void Put(Canvas picture, int x, int y, bool mirrored = false)
    {
        for (int row = 0; row < picture.Height; row++)
        {
            for (int column = 0; column < picture.Width; column++)
            {
                Colour colour = picture[mirrored ? picture.Width - 1 - column : column, row];
                if (colour != None) this[x + column, y + row] = colour;
            }
        }
    }

    public Canvas Cut(int x, int y, int width, int height)
    {
        var part = new Canvas(width, height);
        part.Put(this, -x, -y);
        return part;
    }

    public Canvas Enlarged(int factor)
    {
        var large = new Canvas(Width * factor, Height * factor);
        for (int y = 0; y < large.Height; y++)
        {
            for (int x = 0; x < large.Width; x++) large[x, y] = this[x / factor, y / factor];
        }
        return large;
    }

    /// <summary>Twice as large, with steps in slanting and round edges filled in: two equal neighbours round the corner between them.</summary>
    public Canvas Rounded()
    {
        Canvas large = Enlarged(2);
        for (int y = 0; y < Height; y++)
        {
            for (int x = 0; x < Width; x++)
            {
                Colour up = this[x, y - 1], down = this[x, y + 1], left = this[x - 1, y], right = this[x + 1, y];
                if (up == down || left == right) continue;
                if (up == left) large[2 * x, 2 * y] = up;
                if (up == right) large[2 * x + 1, 2 * y] = up;
                if (down == left) large[2 * x, 2 * y + 1] = down;
                if (down == right) large[2 * x + 1, 2 * y + 1] = down;
            }
        }
        return large;
    }

    public void Replace(Colour from, Colour to)
    {
        for (int i = 0; i < pixels.Length; i++) if (pixels[i] == from) pixels[i] = to;
    }

    /// <summary>Exchanges many colours at once, as a clear sky becomes an evening sky.</summary>
    public void Replace(IReadOnlyDictionary<Colour, Colour> exchange)
    {
        for (int i = 0; i < pixels.Length; i++) pixels[i] = exchange.GetValueOrDefault(pixels[i], pixels[i]);
    }

    public Bitmap ToBitmap()
    {
        var bitmap = new Bitmap(Width, Height);
        for (int i = 0; i < pixels.Length; i++) bitmap.Pixels[i] = Palette.Rgba(pixels[i]);
        return bitmap;
    }
}
