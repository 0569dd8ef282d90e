using Brenquist.ContentBuilder.Texts;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>
/// A text file of the game before it is written. A cell that somebody reads is still a <see cref="Words"/>,
/// <see cref="Piece"/> or <see cref="Phrase"/>, so the file can be written in each language and its texts can be listed
/// with their places.
/// </summary>
public sealed record TextFile(string Name, char LineMark, char CellMark, IReadOnlyList<object[]> Lines)
{
    /// <summary>A table: the reader takes a line after the last break for one more row.</summary>
    public static TextFile Table(string name, IEnumerable<object[]> rows) => new(name, '\n', '\t', [.. rows]);

    public string Write(Tongue tongue) => string.Join(LineMark, LinesIn(tongue).Select(line => string.Join(CellMark, line.SelectMany(cell => In(cell, tongue)))));

    /// <summary>A phrase has a line only in a language that shows something else than its key.</summary>
    IEnumerable<object[]> LinesIn(Tongue tongue) => Lines.Where(line => line[^1] is not Phrase phrase || phrase.In(tongue) != null);

    /// <summary>Everything that a translator has to read, where it stands in the English file.</summary>
    public IEnumerable<Text> Texts()
    {
        int number = 0;
        foreach (object[] line in LinesIn(Tongue.English))
        {
            int place = 0;
            foreach (object cell in line)
            {
                IReadOnlyList<string> english = In(cell, Tongue.English);
                if (cell is Words or Piece or Phrase && english.Any(text => text is not ("" or GameTexts.Unwritten)))
                    yield return new(Name, $"{number}-{place}", (cell as Phrase)?.Key, In(cell, Tongue.Japanese), english);
                place += english.Count;
            }
            number++;
        }
    }

    /// <summary>A piece has a cell for each of its pages.</summary>
    static IReadOnlyList<string> In(object cell, Tongue tongue) => cell switch
    {
        Words words => [words.In(tongue)],
        Piece piece => piece.In(tongue),
        Phrase phrase => [phrase.In(tongue) ?? phrase.Key],
        _ => [$"{cell}"],
    };
}

/// <param name="Place">Line and cell, "12-2".</param>
/// <param name="Key">By which code asks for it; null for what is found by its place.</param>
public sealed record Text(string File, string Place, string? Key, IReadOnlyList<string> Japanese, IReadOnlyList<string> English);
