namespace Brenquist.Engine;

/// <summary>
/// Paints panels as the game's own windows look: hard pixels of a third of the letters' size, navy frame, light body.
/// Measures are art pixels, 240 on the window's short side as in the game.
/// </summary>
sealed class PanelPainter(DrawList list, int windowWidth, int windowHeight)
{
    public const int LineHeight = 14, TextSize = 12;

    public static readonly Rgba Ink = Rgb(0x2A1C38), Night = Rgb(0x1F2A54), Navy = Rgb(0x29457D), Text = Rgb(0x364151),
        Mint = Rgb(0xAEF2E9), Sky0 = Rgb(0xE4F6FD), Sky1 = Rgb(0xAFE0F6), Sky2 = Rgb(0x74BFEE), Sky3 = Rgb(0x3F86CF),
        White = Rgb(0xFFFCF0), Line = Rgb(0x8AC8E8), List = Rgb(0x3148A6), Pick = Rgb(0xF8C16C),
        Gold1 = Rgb(0xFFF0A0), Gold3 = Rgb(0xF0943A), Gold4 = Rgb(0xB95A2E), Brown = Rgb(0x573232), Shadow = new(31, 28, 56, 110);

    readonly Typeface? face = Typeface.Find("default");

    public float Scale { get; } = Math.Max(1, Math.Min(windowWidth, windowHeight) / 240f);
    public int Width => (int)(windowWidth / Scale);
    public int Height => (int)(windowHeight / Scale);

    /// <summary>For a panel: something is left free beside it.</summary>
    public int RoomWidth => Width - 8;

    /// <summary>As wide as its content needs, but not less than usual, nor more than there is room.</summary>
    public int PanelWidth(int needed, int usual) => Math.Min(Math.Max(usual, needed), RoomWidth);

    int LetterSize => Pixels(TextSize);

    /// <summary>Edges lie between two pixels of the window, whatever the scale.</summary>
    int Pixels(int measure) => (int)MathF.Round(measure * Scale);

    static Rgba Rgb(int rgb) => Rgba.FromArgb(rgb | unchecked((int)0xFF000000));

    public void Fill(int x, int y, int width, int height, Rgba color)
    {
        if (width <= 0 || height <= 0) return;
        Vertex.SetRectangle(list.Quad(null), new(Pixels(x), Pixels(y), Pixels(x + width), Pixels(y + height)), default, color);
    }

    /// <summary>A rectangle whose corners are cut by some pixels, in steps.</summary>
    public void Round(int x, int y, int width, int height, Rgba color, int cut = 1)
    {
        for (int i = 0; i < cut; i++)
        {
            Fill(x + cut - i, y + i, width - 2 * (cut - i), 1, color);
            Fill(x + cut - i, y + height - 1 - i, width - 2 * (cut - i), 1, color);
        }
        Fill(x, y + cut, width, height - 2 * cut, color);
    }

    /// <summary>Darkens what lies behind the panel, so that the eye knows where to go.</summary>
    public void Dim() => Fill(0, 0, Width + 1, Height + 1, new(31, 42, 84, 96));

    public void Frame(int x, int y, int width, int height, string title)
    {
        // The shadow shows right and below only: under the frame it would shine through the cut corners.
        Fill(x + width, y + 4, 2, height - 3, Shadow);
        Fill(x + 4, y + height, width - 4, 2, Shadow);
        Round(x, y, width, height, Navy, 2);
        Round(x + 1, y + 1, width - 2, height - 2, Mint);
        Round(x + 2, y + 2, width - 4, height - 4, Sky0);
        if (title == "") return;
        Round(x + 2, y + 2, width - 4, 14, Navy);
        Fill(x + 3, y + 2, width - 6, 1, Sky3);
        Fill(x + 2, y + 15, width - 4, 1, Night);
        Fill(x + 2, y + 16, width - 4, 1, Mint);
        int dots = x + width - 10, room = Math.Min(6, (width - 24 - TextWidth(title)) / 5);
        for (int i = 0; i < room; i++)
        {
            Fill(dots - 5 * i, y + 6, 1, 1, Sky3);
            Fill(dots - 5 * i + 2, y + 8, 1, 1, Sky3);
            Fill(dots - 5 * i, y + 10, 1, 1, Sky3);
        }
        Write(title, x + 8, y + 3, White);
    }

    public void Box(int x, int y, int width, int height)
    {
        Round(x, y, width, height, Line);
        Round(x + 1, y + 1, width - 2, height - 2, White);
        Fill(x + 2, y + 1, width - 4, 1, Sky0);
    }

    public void ScrollBar(int x, int y, int height, int top, int visible, int count)
    {
        int size = Math.Max(6, height * visible / count);
        Fill(x, y, 3, height, Sky1);
        Fill(x, y + (height - size) * top / Math.Max(1, count - visible), 3, size, Sky3);
    }

    public void Button(int x, int y, int width, int height, string caption, bool chosen)
    {
        Round(x, y, width, height, chosen ? Gold4 : List, 2);
        Round(x + 1, y + 1, width - 2, height - 3, chosen ? Pick : Sky2);
        Fill(x + 3, y + 1, width - 6, 1, chosen ? Gold1 : Sky0);
        Fill(x + 2, y + 2, width - 4, 1, chosen ? Gold1 : Sky1);
        Fill(x + 2, y + height - 3, width - 4, 1, chosen ? Gold3 : Sky3);
        Write(caption, x + (width - TextWidth(caption)) / 2, y + (height - TextSize) / 2, chosen ? Brown : Night);
    }

    public void Write(ReadOnlySpan<char> text, int x, int y, Rgba color)
    {
        if (face == null) return;
        // Strokes as thick as art pixels look like the rest of the window.
        if (Scale >= 2) list.Text(face, LetterSize, TextStyle.Plain, text, Pixels(x) + 1, Pixels(y), color);
        list.Text(face, LetterSize, TextStyle.Plain, text, Pixels(x), Pixels(y), color);
    }

    public int TextWidth(ReadOnlySpan<char> text) =>
        face == null ? 0 : (int)MathF.Ceiling(face.Width(text, LetterSize) / Scale);

    public void Clip(int x, int y, int width, int height) =>
        list.SetClip(Pixels(x), Pixels(y), Pixels(x + width) - Pixels(x), Pixels(y + height) - Pixels(y));
    public void ClearClip() => list.ClearClip();

    /// <summary>These never begin a line.</summary>
    const string EndMarks = "、。！？」』）!?…";

    /// <summary>Breaks a text into lines: at its line feeds, between words, and anywhere where there are none.</summary>
    public List<string> Wrap(string text, int width)
    {
        var lines = new List<string>();
        foreach (string paragraph in text.Split('\n'))
        {
            int start = 0, blank = -1;
            for (int i = 0; i < paragraph.Length; i++)
            {
                if (paragraph[i] == ' ') blank = i;
                if (TextWidth(paragraph.AsSpan(start, i + 1 - start)) <= width || i == start) continue;
                int end = blank > start && paragraph[i] < 0x2E80 ? blank : i;
                if (end == i && EndMarks.Contains(paragraph[i]) && i - 1 > start) end--;
                lines.Add(paragraph[start..end]);
                start = end == blank ? end + 1 : end;
                blank = -1;
            }
            lines.Add(paragraph[start..]);
        }
        return lines;
    }
}
