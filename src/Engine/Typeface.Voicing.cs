using SkiaSharp;

namespace Brenquist.Engine;

// DotGothic16 draws the two strokes of "ば" so close that they enclose a ring, and it reads as "ぱ". Here they stand apart.
public sealed partial class Typeface
{
    /// <summary>The face's own name is the same whatever language the system speaks.</summary>
    const string DotFace = "DotGothic16-Regular", Voiced = "ばびぶべぼバビブベボ", Low = "べベ";

    /// <summary>The letter without its strokes, which stands before it in Unicode; nothing where the typeface's own can be read.</summary>
    static string? Unvoiced(SKTypeface face, string letter) =>
        Voiced.Contains(letter) && face.PostScriptName == DotFace ? ((char)(letter[0] - 1)).ToString() : null;

    /// <summary>Two upright strokes at the upper right, as thick as those of the letter, with as much between them.</summary>
    /// <param name="top">Of the line.</param>
    static void DrawVoicing(SKCanvas canvas, string letter, int size, int left, int top, SKPaint paint)
    {
        const float dot = 0.062f, column = 0.775f, length = 0.14f, lower = 0.09f;
        float width = MathF.Max(1, MathF.Round(dot * size)), x = left + MathF.Round(column * size);
        float y = Low.Contains(letter) ? top + MathF.Round(lower * size) : top;
        for (int stroke = 0; stroke < 2; stroke++) canvas.DrawRect(x + 2 * stroke * width, y, width, MathF.Round(length * size), paint);
    }
}
