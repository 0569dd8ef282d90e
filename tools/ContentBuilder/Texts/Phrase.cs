namespace Brenquist.ContentBuilder.Texts;

/// <summary>
/// A text that code asks for by its Japanese letters: "key tab English", and where another Japanese shall show, a third
/// cell. Blanks belong to the key; "\n" stands for a line break.
/// </summary>
public sealed record Phrase(int Line, string Key, string? English, string? Japanese)
{
    public string? In(Tongue tongue) => tongue == Tongue.Japanese ? Japanese : English;

    public static List<Phrase> ReadAll(string file)
    {
        List<Phrase> phrases = [];
        string[] lines = File.Exists(file) ? File.ReadAllLines(file) : [];
        for (int i = 0; i < lines.Length; i++)
        {
            if (lines[i].Length == 0 || lines[i][0] == '#') continue;
            string[] cells = lines[i].Split('\t');
            phrases.Add(new(i + 1, cells[0], cells.ElementAtOrDefault(1), cells.ElementAtOrDefault(2)));
        }
        return phrases;
    }
}
