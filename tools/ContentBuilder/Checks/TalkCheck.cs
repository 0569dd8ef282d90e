using System.Text.RegularExpressions;
using Brenquist.ContentBuilder.Texts;

namespace Brenquist.ContentBuilder.Checks;

/// <summary>Whether words fit the moment at which they are said: what is filled in, the buttons that they name, where lines break.</summary>
static partial class TalkCheck
{
    /// <summary>How many things the game fills in; nothing in all other talks.</summary>
    static readonly Dictionary<int, int> Filled = new()
    {
        [1] = 1, [2] = 1, [3] = 1, [16] = 3, [21] = 1, [25] = 2, [46] = 2, [47] = 1, [48] = 1, [49] = 2, [60] = 1, [63] = 3, [75] = 1, [81] = 2, [92] = 1,
        [96] = 1, [97] = 1, [98] = 1, [99] = 1, [100] = 1, [108] = 1, [109] = 1, [117] = 2, [120] = 1, [121] = 1, [122] = 1, [123] = 1,
    };

    /// <summary>Buttons whose English the program itself has.</summary>
    static readonly string[] BuiltIn = ["メニュー", "建築", "Build"];

    const string NeverFirst = "ー｣！？ぁぃぅぇぉっゃゅょァィゥェォッャュョｰｧｨｩｪｫｯｬｭｮ";

    public static IEnumerable<Fault> Run(GameTexts texts)
    {
        foreach (Piece talk in texts.Talks)
        {
            int given = Filled.GetValueOrDefault(talk.Number);
            foreach (string page in talk.Japanese.Concat(talk.English))
                foreach (Match mark in Placeholder().Matches(page))
                    if (int.Parse(mark.Groups[1].ValueSpan) >= given) yield return Fault.At(talk, $"nothing is filled in for {mark.Value}");
        }

        HashSet<string> buttons = [.. BuiltIn, .. texts.Interface.Concat(texts.SoftKeys).SelectMany(phrase => new[] { phrase.Japanese ?? phrase.Key, phrase.English ?? "" })];
        foreach (Piece piece in texts.Talks.Concat(texts.Manual))
        {
            var named = piece.Japanese.SelectMany(page => JapaneseButton().Matches(page)).Concat(piece.English.SelectMany(page => EnglishButton().Matches(page)));
            foreach (string name in named.Select(match => match.Groups[1].Value).Where(name => !buttons.Contains(name)))
                yield return Fault.At(piece, $"no button is called \"{name}\"");
        }
    }

    /// <summary>A line whose first letter belongs to the line before. Behind a name that is filled in nobody knows where lines break.</summary>
    public static string? BadlyBroken(string text, double width) =>
        text.Split("<br>").SelectMany(part => Room.Lines(Placeholder().Split(part)[0], width).Skip(1)).FirstOrDefault(line => NeverFirst.Contains(line[0]));

    [GeneratedRegex(@"<(\d)>")]
    private static partial Regex Placeholder();

    /// <summary>What somebody says stands in the same marks; "と" or the like follows it.</summary>
    [GeneratedRegex("｢([^｣<]+)｣(?!と|そう|ではなく)")]
    private static partial Regex JapaneseButton();

    /// <summary>A capital letter, and no full stop as in what somebody says.</summary>
    [GeneratedRegex("(?<!\\w)\"([A-Z][^\"<]*[^\"<.,!?])\"")]
    private static partial Regex EnglishButton();
}
