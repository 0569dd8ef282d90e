using Brenquist.ContentBuilder.Texts;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>All texts of the game with their numbers: what packs translate, and where the game puts it.</summary>
public sealed class LanguageTemplate
{
    /// <summary>The framework's own texts, as the lines of one file.</summary>
    const string Framework = "lib.language";

    public LanguageTemplate(IEnumerable<TextFile> files, TextNumbers numbers)
    {
        TextFile framework = TextFile.Table(Framework, Language.BuiltInLines(out _).Select(line => line.Split('\t')).Select(cells =>
            new object[] { cells[0], new Phrase(0, cells[0], cells[1], null) }));
        Texts = [.. files.Append(framework).SelectMany(file => file.Texts()).Select(text => (numbers.Of(text), text)).OrderBy(text => text.Item1)];
    }

    public IReadOnlyList<(int Number, Text Text)> Texts { get; }

    /// <summary>A line for each text, "12,talk,3-2,Hello"; further pages follow without a number.</summary>
    public string Write(Tongue tongue) => string.Join('\n', Texts.SelectMany(entry => Pages(entry.Text, tongue).Select((page, index) =>
        index == 0 ? $"{entry.Number},{entry.Text.File},{entry.Text.Place},{page}" : $",,,{page}")));

    /// <summary>The framework's own texts with their numbers.</summary>
    public IEnumerable<(int Number, string Text)> FrameworkTexts(Tongue tongue) =>
        Texts.Where(entry => entry.Text.File == Framework).Select(entry => (entry.Number, Pages(entry.Text, tongue)[0]));

    /// <summary>The same as far as a pack has them; no code for a pack that can't be read, which the check tells.</summary>
    public (string? Code, IEnumerable<(int Number, string Text)> Texts) FrameworkTexts(byte[] pack)
    {
        Language.ReadTemplate(Write(Tongue.English), out var records);
        try
        {
            var table = new PackText(records, pack);
            return (table.About.Find(row => row.Key == "@language").Value,
                FrameworkTexts(Tongue.English).Where(text => records[text.Number]!.To.Count > 0).Select(text => (text.Number, records[text.Number]!.To[0])));
        }
        catch (PackException)
        {
            return (null, []);
        }
    }

    static IReadOnlyList<string> Pages(Text text, Tongue tongue) => tongue == Tongue.Japanese ? text.Japanese : text.English;
}
