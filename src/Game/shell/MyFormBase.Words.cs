namespace form;

// Words that Japanese and English have in pictures. Languages that came as a table get them written over empty ones,
// and theirs may be much longer.
public partial class MyFormBase
{
    public const int UsualLetters = 12;
    const int LeastLetters = 6;

    /// <summary>In a box, on one line or two: whichever has the larger letters.</summary>
    /// <param name="rim">Colour of an outline, for what lies over a picture.</param>
    /// <param name="anchor">In the middle, at the left or at the right.</param>
    public static void DrawWord(Graphics g, string word, float x, float y, float width, float height, int color, int? rim = null, int anchor = CenterMiddle)
    {
        string text = LT(word).Trim();
        int size = LettersFor(g, text, width, height), blank = size < Math.Min(UsualLetters, (int)height / 2) ? MiddleBlank(text) : -1;
        if (blank > 0)
        {
            string first = text[..blank], second = text[(blank + 1)..];
            int half = Math.Min(LettersFor(g, first, width, height / 2), LettersFor(g, second, width, height / 2));
            if (half > size)
            {
                Line(first, (height - half) / 2f, half);
                Line(second, (height + half) / 2f, half);
                return;
            }
        }
        Line(text, height / 2f, size);

        void Line(string line, float middle, int letters)
        {
            float at = Check(anchor, Graphics.ANCHOR_CENTER) ? x + width / 2 : Check(anchor, Graphics.ANCHOR_RIGHT) ? x + width : x;
            g.PushFont(letters);
            if (rim is { } outline) DrawOutlined(g, line, at, y + middle, color, outline, anchor);
            else g.DrawString(line, at, y + middle, anchor, color);
            g.PopFont();
        }
    }

    /// <summary>On a ground that is as wide as the word.</summary>
    public static void DrawTag(Graphics g, string word, float x, float y, float widest, float height, int color, int ground)
    {
        const int rim = 2;
        g.PushFont(LettersFor(g, word, widest - 2 * rim, height));
        float width = g.StringWidthF(word) + 2 * rim;
        g.PopFont();
        g.FillRect(x, y, width, height, ground);
        DrawWord(g, word, x, y, width, height, color);
    }

    /// <summary>A thin outline leaves small letters open.</summary>
    static void DrawOutlined(Graphics g, string text, float x, float y, int color, int outline, int anchor)
    {
        int before = g.GetColor();
        float width = Graphics.GetOutlineWidth();
        Graphics.SetOutlineWidth(0.4f);
        g.SetColor(color);
        g.DrawStringBold(text, x, y, outline, anchor);
        g.SetColor(before);
        Graphics.SetOutlineWidth(width);
    }

    /// <summary>The size at which a text fits, at most the usual one.</summary>
    public static int LettersFor(Graphics g, string text, float width, float height = UsualLetters)
    {
        int size = Math.Min(UsualLetters, (int)height);
        for (; size > LeastLetters; size--)
        {
            g.PushFont(size);
            float needed = g.StringWidthF(text);
            g.PopFont();
            if (needed <= width) break;
        }
        return size;
    }

    static int MiddleBlank(string text)
    {
        int middle = text.Length / 2, before = text.LastIndexOf(' ', middle), behind = text.IndexOf(' ', middle);
        return before < 0 ? behind : behind < 0 || middle - before <= behind - middle ? before : behind;
    }
}
