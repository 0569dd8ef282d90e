using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Brenquist.Engine;

/// <summary>
/// A typeface. Its size is the em and the height of a line, in target pixels. Widths add up: no kerning,
/// advances without hinting, so the width of two texts is the width of both together.
/// </summary>
public sealed partial class Typeface
{
    const string Default = "default";
    const float Baseline = 0.88f;

    /// <summary>Where all letters are equally wide, a sum would fall apart at its commas.</summary>
    const float Comma = 0.625f;

    /// <summary>Letters with hard edges match pixel art, but of smaller ones some strokes are thin and others fat.</summary>
    const int SharpFrom = 20;

    /// <summary>In a window whose shorter side is less, that would be true of many letters. All are smoothed there, so that they look alike.</summary>
    const int SharpWindow = 640;

    static bool isWindowSmall;

    static readonly string[] Families =
        ["DotGothic16", "Yu Gothic", "Meiryo", "MS Gothic", "Hiragino Sans", "Noto Sans CJK JP", "IPAGothic"];

    static readonly Lazy<Typeface> System = new(FindOnSystem);

    /// <summary>By their files.</summary>
    static readonly ConcurrentDictionary<string, Typeface?> Packaged = new();

    /// <summary>The twin's face: ASCII and half-width kana half an em, marks 0, all else one em.</summary>
    public static Typeface Grid { get; } = new(null);

    /// <summary>Where the typeface lacks a letter, a font for readers of this language is asked first.</summary>
    public static string Language { get; set; } = "ja";

    readonly SKTypeface? face;
    readonly Lock gate = new();    // loaders measure texts too
    readonly Dictionary<int, SKTypeface> substitutes = [];
    readonly Dictionary<int, float> rare = [];
    readonly float[] advances = new float[0x10000];    // of an em; NaN: not asked yet

    Typeface(SKTypeface? face)
    {
        this.face = face;
        Array.Fill(advances, float.NaN);
    }

    /// <summary>One that comes with the program, in its folder "Fonts"; else "default" is one of the system's.</summary>
    public static Typeface? Find(string name) =>
        FindPackaged(name) ?? (name != Default ? null : Machine.HasWindow ? System.Value : Grid);

    static Typeface? FindPackaged(string name)
    {
        foreach (string ending in (ReadOnlySpan<string>)[".ttf", ".otf"])
            if (Machine.Current.Assets.Locate("Data/Fonts/" + name + ending) is { } file
                && Packaged.GetOrAdd(file, path => SKTypeface.FromFile(path) is { } found ? new(found) : null) is { } face) return face;
        return null;
    }

    static Typeface FindOnSystem()
    {
        var fonts = SKFontManager.Default;
        SKTypeface? found = null;
        foreach (string family in Families)
        {
            found = fonts.MatchFamily(family);
            if (found != null && found.ContainsGlyph('あ')) break;
            found = null;
        }
        found ??= fonts.MatchCharacter(null, ["ja"], 'あ');
        if (found != null) return new(found);
        Console.Error.WriteLine("No font with Japanese letters was found; please install one, for example DotGothic16.");
        return new(fonts.MatchCharacter('A') ?? SKTypeface.Default);    // English at least can be read
    }

    /// <summary>Tells how large the window is, measured in painted pixels.</summary>
    internal static void FitWindow(int width, int height) => isWindowSmall = Math.Min(width, height) < SharpWindow;

    internal static bool IsSharp(int size) => size >= SharpFrom && !isWindowSmall;

    /// <summary>The width of the widest line, in pixels; the same in all styles.</summary>
    public float Width(ReadOnlySpan<char> text, int size)
    {
        float width = 0, widest = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] == '\n')
            {
                widest = Math.Max(widest, width);
                width = 0;
                continue;
            }
            width += Advance(Character(text, ref i));
        }
        return Math.Max(widest, width) * size;
    }

    /// <summary>The character at i; of a pair i moves on to its second half. Half a pair is nothing (−1).</summary>
    internal static int Character(ReadOnlySpan<char> text, ref int i)
    {
        char c = text[i];
        if (!char.IsSurrogate(c)) return c;
        if (char.IsHighSurrogate(c) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1]))
            return char.ConvertToUtf32(c, text[++i]);
        return -1;
    }

    /// <summary>How far the pen moves, in ems. A blank is as wide as a full stop.</summary>
    internal float Advance(int character)
    {
        if (character < 0) return 0;
        if (character < advances.Length)
        {
            float known = advances[character];
            return float.IsNaN(known) ? advances[character] = Measure(character) : known;
        }
        lock (gate)
        {
            if (!rare.TryGetValue(character, out float width)) rare[character] = width = Measure(character);
            return width;
        }
    }

    float Measure(int character)
    {
        if (character < ' ') return 0;
        if (character == ' ') return Measure('.');
        if (CharUnicodeInfo.GetUnicodeCategory(character)
            is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format) return 0;
        if (face == null) return character < 0x7F || character is >= 0xFF61 and <= 0xFF9F ? 0.5f : 1;
        var ownFace = FaceFor(character);
        int units = ownFace.UnitsPerEm;    // at this size advances are whole numbers
        using var font = new SKFont(ownFace, units) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        float width = MathF.Round(font.MeasureText(new Rune(character).ToString())) / units;
        return character == ',' && width >= Advance('0') ? width * Comma : width;
    }

    SKTypeface FaceFor(int character)
    {
        if (face!.ContainsGlyph(character)) return face;
        lock (gate)
        {
            if (substitutes.TryGetValue(character, out var known)) return known;
            return substitutes[character] = SKFontManager.Default.MatchCharacter(null, [Language], character) ?? face;
        }
    }

    /// <summary>Can a letter be shown, in this face or another of the system? The twin shows all that have a meaning.</summary>
    public bool Has(Rune letter) => face == null
        ? Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned)
        : FaceFor(letter.Value).ContainsGlyph(letter.Value);

    /// <summary>The letter's coverage, cut to what is inked; x and y lead there from the pen at the top of the line.</summary>
    internal (byte[] Coverage, int Width, int Height, int X, int Y) Rasterize(int character, int size, TextStyle style)
    {
        if (character <= ' ') return ([], 0, 0, 0, 0);
        if (face == null) return Block((int)(Advance(character) * size) - 1, size - 1);
        var ownFace = FaceFor(character);
        bool isMark = Advance(character) == 0;
        if (isMark && !ownFace.ContainsGlyph(character)) return ([], 0, 0, 0, 0);
        string letter = new Rune(character).ToString();
        bool sharp = IsSharp(size);
        using var font = new SKFont(ownFace, size)
        {
            Hinting = SKFontHinting.None,
            Edging = sharp ? SKFontEdging.Alias : SKFontEdging.Antialias,
            Subpixel = true,
            Embolden = style.HasFlag(TextStyle.Bold),
            SkewX = style.HasFlag(TextStyle.Italic) ? -0.25f : 0,
        };
        int margin = 2 + size / 4, advance = (int)MathF.Ceiling(font.MeasureText(letter));
        int width = advance + 2 * margin, height = size + 2 * margin;    // letters of other fonts may reach out of their line
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint { Color = SKColors.White, IsAntialias = !sharp })
        {
            string? unvoiced = Unvoiced(ownFace, letter);
            canvas.DrawText(unvoiced ?? letter, margin, margin + MathF.Round(Baseline * size), font, paint);
            if (unvoiced != null) DrawVoicing(canvas, letter, size, margin, margin, paint);
        }
        // A mark stands over the letter before it, also where the font gives it a width.
        return Cut(bitmap.GetPixelSpan(), bitmap.RowBytes, width, height, isMark ? margin + advance : margin, margin);
    }

    /// <summary>The twin's letters have no shapes: each is a block with a gap behind it.</summary>
    static (byte[], int, int, int, int) Block(int width, int height) =>
        width <= 0 || height <= 0 ? ([], 0, 0, 0, 0) : ([.. Enumerable.Repeat((byte)255, width * height)], width, height, 0, 0);

    static (byte[], int, int, int, int) Cut(ReadOnlySpan<byte> pixels, int stride, int width, int height, int penX, int penY)
    {
        int left = width, right = -1, top = height, bottom = -1;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                if (pixels[y * stride + x] == 0) continue;
                (left, right) = (Math.Min(left, x), Math.Max(right, x));
                (top, bottom) = (Math.Min(top, y), Math.Max(bottom, y));
            }
        if (right < 0) return ([], 0, 0, 0, 0);
        int w = right - left + 1, h = bottom - top + 1;
        var coverage = new byte[w * h];
        for (int y = 0; y < h; y++) pixels.Slice((top + y) * stride + left, w).CopyTo(coverage.AsSpan(y * w));
        return (coverage, w, h, left - penX, top - penY);
    }
}
