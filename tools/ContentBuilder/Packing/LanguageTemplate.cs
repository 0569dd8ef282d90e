namespace Brenquist.ContentBuilder.Packing;

/// <summary>All texts of the game with their numbers: what packs translate, and where the game puts it.</summary>
public sealed class LanguageTemplate
{
    /// <summary>The framework's own texts, as the lines of one file.</summary>
    const string Framework = "lib.language";

    readonly (int Number, Text Text)[] texts;

    public LanguageTemplate(IEnumerable<TextFile> files, TextNumbers numbers)
    {
        TextFile framework = TextFile.Table(Framework, Language.BuiltInLines(out _).Select(line => line.Split('\t')).Select(cells =>
            new object[] { cells[0], new Texts.Phrase(0, cells[0], cells[1], null) }));
        texts = [.. files.Append(framework).SelectMany(file => file.Texts()).Select(text => (numbers.Of(text), text)).OrderBy(text => text.Item1)];
    }

    /// <summary>A line for each text, "12,talk,3-2,Hello"; further pages follow without a number.</summary>
    public string Write(Tongue tongue) => string.Join('\n', texts.SelectMany(entry => Pages(entry.Text, tongue).Select((page, index) =>
        index == 0 ? $"{entry.Number},{entry.Text.File},{entry.Text.Place},{page}" : $",,,{page}")));

    /// <summary>The framework's own texts with their numbers.</summary>
    public IEnumerable<(int Number, string Text)> FrameworkTexts(Tongue tongue) =>
        texts.Where(entry => entry.Text.File == Framework).Select(entry => (entry.Number, Pages(entry.Text, tongue)[0]));

    static IReadOnlyList<string> Pages(Text text, Tongue tongue) => tongue == Tongue.Japanese ? text.Japanese : text.English;
}
