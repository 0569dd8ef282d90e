using System.Globalization;

namespace main;

// Drawing kit: numbers and money made of digit pictures. Frame n of a number sheet is the character '0' + n.
public partial class AppData
{
    /// <summary>Pictures that the number sheet has besides its digits.</summary>
    const int CommaFrame = 10, YenFrame = 11, MinusFrame = 11, UnitFrame = 16, YenSignFrame = 17;

    const int CommaWidth = 3, MinusWidth = 10, YenSignWidth = 9, LongestNumber = 20;

    public static string CommaSeparate(long value) => value.ToString("N0", CultureInfo.InvariantCulture);

    static ReadOnlySpan<char> GetDigits(long value, Span<char> buffer)
    {
        // Unsigned, so that the smallest number has digits too.
        (value < 0 ? 0 - (ulong)value : (ulong)value).TryFormat(buffer, out int length, provider: CultureInfo.InvariantCulture);
        return buffer[..length];
    }

    int GetDigitWidth(int seb) => resCom2_.seb[seb]?.GetSprite(0, 0)?[Seb.SP_W] ?? 0;

    static int GetStart(int x, int width, int anchor) =>
        (anchor & Graphics.ANCHOR_CENTER) != 0 ? x - width / 2 : (anchor & Graphics.ANCHOR_RIGHT) != 0 ? x - width : x;

    /// <summary>Draws characters in a row and answers where the next one stands.</summary>
    int DrawCharacters(Graphics g, int seb, ReadOnlySpan<char> text, int x, int y, int step)
    {
        foreach (char c in text)
        {
            if (c != ' ') resCom2_.seb[seb]?.DrawFrame(g, x, y, resCom2_.img, c - '0', -1);
            x += step;
        }
        return x;
    }

    public void DrawNumImage(Graphics g, int seb, long value, int x, int y, int padding = 0, int anchor = Graphics.ANCHOR_LEFT) =>
        DrawNumImage(g, seb, "", value, "", x, y, padding, anchor);

    /// <param name="g">Where to draw.</param>
    /// <param name="seb">Number sheet of the second common set.</param>
    /// <param name="header">Characters before the number; a space leaves room.</param>
    /// <param name="value">Drawn without its sign.</param>
    /// <param name="footer">Characters behind the number.</param>
    /// <param name="x">Left, centre or right, as the anchor says.</param>
    /// <param name="y">Top.</param>
    /// <param name="padding">Room between two characters.</param>
    /// <param name="anchor">Of the whole row; only its horizontal part counts.</param>
    public void DrawNumImage(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding = 0,
        int anchor = Graphics.ANCHOR_LEFT)
    {
        var digits = GetDigits(value, stackalloc char[LongestNumber]);
        int step = GetDigitWidth(seb) + padding;
        x = GetStart(x, step * (digits.Length + header.Length + footer.Length) - padding, anchor);
        x = DrawCharacters(g, seb, header, x, y, step);
        x = DrawCharacters(g, seb, digits, x, y, step);
        DrawCharacters(g, seb, footer, x, y, step);
    }

    static int WidthOfCommas(ReadOnlySpan<char> digits) => CommaWidth * ((digits.Length - 1) / 3);

    /// <summary>Draws digits with commas between the thousands and answers where the next character stands.</summary>
    int DrawGroups(Graphics g, int seb, ReadOnlySpan<char> digits, int x, int y, int step)
    {
        for (int i = 0; i < digits.Length; i++)
        {
            x = DrawCharacters(g, seb, digits.Slice(i, 1), x, y, step);
            int rest = digits.Length - 1 - i;
            if (rest == 0 || rest % 3 != 0) continue;
            DrawMark(g, x, y, CommaFrame);
            x += CommaWidth;
        }
        return x;
    }

    void DrawMark(Graphics g, int x, int y, int frame) =>
        DrawCommonSheet(g, x, y, RESCOM2_SEB_NUMBER00, RESCOM2_IMG_NUMBER00, frame);

    void DrawMinus(Graphics g, int x, int y) =>
        DrawCommonSheet(g, x, y, RESCOM2_SEB_NUMBER05, RESCOM2_IMG_NUMBER05, MinusFrame);
}
