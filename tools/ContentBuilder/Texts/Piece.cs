using System.Text.RegularExpressions;

namespace Brenquist.ContentBuilder.Texts;

/// <summary>
/// Numbered pieces of text in both languages. "[12] words" begins piece 12, "ja" and "en" lines are its pages:
/// <code>
/// [12] secretary
/// ja シャッターは上がりました。
/// en The shutters are up.
/// </code>
/// </summary>
public sealed partial record Piece(string File, int Line, int Number, string[] Words, IReadOnlyList<string> Japanese, IReadOnlyList<string> English)
{
    /// <summary>What has no English yet is shown in Japanese.</summary>
    public IReadOnlyList<string> In(Tongue tongue) => tongue == Tongue.Japanese || English.Count == 0 ? Japanese : English;

    public ContentException Fault(string reason) => new(File, Line, reason);

    public static List<Piece> ReadAll(string file)
    {
        List<Piece> pieces = [];
        List<string> japanese = [], english = [];
        string name = Path.GetFileName(file);
        string[] lines = System.IO.File.Exists(file) ? System.IO.File.ReadAllLines(file) : [];
        for (int i = 0; i < lines.Length; i++)
        {
            string line = lines[i];
            if (line.Length == 0 || line[0] == '#') continue;
            if (Head().Match(line) is { Success: true } head)
            {
                int number = int.Parse(head.Groups[1].ValueSpan);
                if (pieces.Any(piece => piece.Number == number)) throw new ContentException(name, i + 1, $"a second piece {number}");
                (japanese, english) = ([], []);
                pieces.Add(new(name, i + 1, number, head.Groups[2].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries), japanese, english));
            }
            else if (line.StartsWith("ja ", StringComparison.Ordinal)) japanese.Add(line[3..]);
            else if (line.StartsWith("en ", StringComparison.Ordinal)) english.Add(line[3..]);
            else throw new ContentException(name, i + 1, "a line begins with \"[number]\", \"ja \" or \"en \"");
        }
        return pieces;
    }

    [GeneratedRegex(@"^\[(\d+)\](.*)$")]
    private static partial Regex Head();
}
