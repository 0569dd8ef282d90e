namespace Brenquist.ContentBuilder.Packing;

/// <summary>
/// The number by which language packs call a text, for life: a pack survives changes of the game. What code asks for
/// is known by its key, all else by its place. Lines of <c>content/languages/numbers.txt</c> are only ever added.
/// </summary>
public sealed class TextNumbers
{
    const string Head = """
        # The number of each text in language packs. The tool adds new texts at the end; no line may go, no number come twice.
        # When a text takes on another sense, put "-" in place of its file: the packs' old translations are then left out.
        """;

    readonly string file;
    readonly List<string> added = [];
    // A text that stands in a file more than once has a number for each place.
    readonly Dictionary<(string File, string Key), Queue<int>> numbers = [];
    int last = -1;

    public TextNumbers(string folder)
    {
        file = Path.Combine(folder, "numbers.txt");
        if (!File.Exists(file)) return;
        string[] lines = File.ReadAllLines(file);
        for (int i = 0; i < lines.Length; i++)
        {
            if (lines[i].Length == 0 || lines[i][0] == '#') continue;
            if (lines[i].Split('\t') is not [var cell, var name, var key] || !int.TryParse(cell, out int number))
                throw new ContentException("numbers.txt", i + 1, "a number, a file and a text's place or key");
            if (number <= last) throw new ContentException("numbers.txt", i + 1, $"{number} doesn't follow {last}");
            last = number;
            Add((name, key), number);
        }
    }

    /// <summary>Texts that the file doesn't have yet.</summary>
    public int Added => added.Count;

    /// <summary>To be asked for all texts once, in their order.</summary>
    public int Of(Text text)
    {
        var key = (text.File, text.Key ?? text.Place);
        if (numbers.TryGetValue(key, out var known) && known.TryDequeue(out int number)) return number;
        added.Add($"{++last}\t{key.File}\t{key.Item2}");
        return last;
    }

    public void Save()
    {
        if (added.Count == 0) return;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        if (!File.Exists(file)) File.WriteAllText(file, Head + "\n");
        File.AppendAllText(file, string.Join('\n', added) + "\n");
        added.Clear();
    }

    void Add((string, string) key, int number)
    {
        if (!numbers.TryGetValue(key, out var list)) numbers[key] = list = [];
        list.Enqueue(number);
    }
}
