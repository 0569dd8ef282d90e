using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>Small pixel letters for pictures that hold a word. Their shapes are in content/art/letters.txt.</summary>
public static class Lettering
{
    const int Gap = 1, Space = 3;

    /// <summary>The rows that stand on the line, and those that hang under it.</summary>
    sealed record Letter(string[] Above, string[] Below)
    {
        public int Width => Above[0].Length;
    }

    static readonly Letter Blank = new([new string('.', Space - Gap)], []);

    static readonly Lazy<Dictionary<string, Letter>> Letters = new(() =>
        TextBlock.ReadAll(Path.Combine(Sources.Find().Art, "letters.txt")).ToDictionary(block => block.Name, block =>
        {
            int line = Array.FindIndex(block.Rows, row => row[0] == '_');
            return line < 0 ? new Letter(block.Rows, []) : new Letter(block.Rows[..line], block.Rows[(line + 1)..]);
        }));

    /// <summary>The size that a word takes up above the line. It is as high as its highest letter.</summary>
    public static (int Width, int Height) Measure(string word)
    {
        int width = 0, height = 0;
        foreach (char sign in word)
        {
            Letter letter = Find(sign);
            width += letter.Width + Gap;
            height = Math.Max(height, letter.Above.Length);
        }
        return (Math.Max(0, width - Gap), height);
    }

    /// <summary>Writes a word whose box begins at x, y.</summary>
    public static void Write(this Canvas canvas, string word, int x, int y, Colour colour)
    {
        int line = y + Measure(word).Height;
        foreach (char sign in word)
        {
            Letter letter = Find(sign);
            Draw(letter.Above, line - letter.Above.Length);
            Draw(letter.Below, line);
            x += letter.Width + Gap;
        }

        void Draw(string[] rows, int top)
        {
            for (int row = 0; row < rows.Length; row++)
            {
                for (int column = 0; column < rows[row].Length; column++)
                {
                    if (rows[row][column] == '#') canvas[x + column, top + row] = colour;
                }
            }
        }
    }

    /// <summary>Writes a word into the middle of a rectangle, which must be wide enough.</summary>
    public static void Write(this Canvas canvas, string word, int x, int y, int width, int height, Colour colour)
    {
        (int wide, int high) = Measure(word);
        if (wide > width) throw new ArgumentException($"\"{word}\" is {wide} pixels wide, its place only {width}");
        canvas.Write(word, x + (width - wide) / 2, y + (height - high) / 2, colour);
    }

    /// <summary>The word as a shape of its own, to be outlined or coloured by rows; one clear pixel round it.</summary>
    public static Canvas Shape(string word, Colour colour = White)
    {
        (int width, int height) = Measure(word);
        int below = word.Select(sign => Find(sign).Below.Length).DefaultIfEmpty().Max();
        var shape = new Canvas(width + 2, height + below + 2);
        shape.Write(word, 1, 1, colour);
        return shape;
    }

    /// <summary>The shape twice as large. Latin letters get round corners; they would close the gaps of kanji.</summary>
    public static Canvas Large(string word, Colour colour)
    {
        Canvas shape = Shape(word, colour);
        return word.All(char.IsAscii) ? shape.Rounded() : shape.Enlarged(2);
    }

    static Letter Find(char sign) =>
        sign == ' ' ? Blank
        : Letters.Value.TryGetValue(sign.ToString(), out Letter? letter) ? letter
        : throw new ArgumentException($"no letter '{sign}' in content/art/letters.txt");
}
