using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>Small pixel letters for pictures that hold a word. Their shapes are in content/art/letters.txt.</summary>
public static class Lettering
{
    const int Gap = 1, Space = 3;

    static readonly Lazy<Dictionary<string, string[]>> Letters = new(() =>
        TextBlock.ReadAll(Path.Combine(Sources.Find().Art, "letters.txt")).ToDictionary(block => block.Name, block => block.Rows));

    /// <summary>The size that a word takes up. A word is as high as its highest letter.</summary>
    public static (int Width, int Height) Measure(string word)
    {
        int width = 0, height = 0;
        foreach (char letter in word)
        {
            string[] rows = Shape(letter);
            width += rows[0].Length + Gap;
            height = Math.Max(height, rows.Length);
        }
        return (width - Gap, height);
    }

    /// <summary>Writes a word whose box begins at x, y. Letters stand on a common line.</summary>
    public static void Write(this Canvas canvas, string word, int x, int y, Colour colour)
    {
        int height = Measure(word).Height;
        foreach (char letter in word)
        {
            string[] rows = Shape(letter);
            for (int row = 0; row < rows.Length; row++)
            {
                for (int column = 0; column < rows[row].Length; column++)
                {
                    if (rows[row][column] == '#') canvas[x + column, y + height - rows.Length + row] = colour;
                }
            }
            x += rows[0].Length + Gap;
        }
    }

    /// <summary>Writes a word into the middle of a rectangle.</summary>
    public static void Write(this Canvas canvas, string word, int x, int y, int width, int height, Colour colour)
    {
        (int wide, int high) = Measure(word);
        canvas.Write(word, x + (width - wide) / 2, y + (height - high) / 2, colour);
    }

    /// <summary>The word as a shape of its own, to be outlined or coloured by rows; one clear pixel round it.</summary>
    public static Canvas Shape(string word, Colour colour = White)
    {
        (int width, int height) = Measure(word);
        var shape = new Canvas(width + 2, height + 2);
        shape.Write(word, 1, 1, colour);
        return shape;
    }

    static string[] Shape(char letter) =>
        letter == ' ' ? [new string('.', Space - Gap)]
        : Letters.Value.TryGetValue(letter.ToString(), out string[]? rows) ? rows
        : throw new ArgumentException($"no letter '{letter}' in content/art/letters.txt");
}
