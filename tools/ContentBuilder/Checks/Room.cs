using System.Text.RegularExpressions;

namespace Brenquist.ContentBuilder.Checks;

/// <param name="Width">Full-width letters of a line.</param>
sealed record Box(double Width, int Lines);

/// <summary>How much fits into a box, in full-width letters. English may shrink a little.</summary>
static partial class Room
{
    const double Shrunk = 0.75;

    // What the game fills in: a shop, a name, a sum.
    const double Filled = 4;

    // The picture of a controller's button.
    const double Button = 1.2;

    public static double Width(string text)
    {
        double width = Filled * Placeholder().Count(text) + Button * Buttons().Count(text);
        foreach (char letter in Markup().Replace(text, "")) width += IsHalf(letter) ? 0.5 : 1;
        return width;
    }

    public static bool FitsLine(string text, double room, Tongue tongue) => Width(text) <= Allowed(room, tongue);

    public static bool FitsBox(string text, double room, int lines, Tongue tongue) =>
        text.Split("<br>").Sum(line => Wrapped(line, Allowed(room, tongue))) <= lines;

    static double Allowed(double room, Tongue tongue) => tongue == Tongue.English ? room / Shrunk : room;

    /// <summary>Lines that a text takes.</summary>
    static int Wrapped(string text, double room) => Lines(text, room).Count();

    /// <summary>A text as its box breaks it: Japanese breaks anywhere, words stay whole.</summary>
    public static IEnumerable<string> Lines(string text, double room)
    {
        double used = 0;
        int begin = 0;
        foreach (Match piece in Piece().Matches(text))
        {
            double width = Width(piece.Value), visible = Width(piece.Value.TrimEnd());
            if (used > 0 && used + visible > room)
            {
                yield return text[begin..piece.Index];
                begin = piece.Index;
                used = 0;
            }
            used += width;
        }
        yield return text[begin..];
    }

    /// <summary>Letters of alphabets, and half-width kana.</summary>
    static bool IsHalf(char letter) => letter is < '\u1100' or >= '\uFF61' and <= '\uFF9F';

    [GeneratedRegex(@"<\d>")]
    private static partial Regex Placeholder();

    [GeneratedRegex("<btn=")]
    private static partial Regex Buttons();

    [GeneratedRegex(@"<[^>]*>")]
    private static partial Regex Markup();

    [GeneratedRegex(@"<[^>]*>|[!-;=?-\u10FF]+ *|.")]
    private static partial Regex Piece();
}
