using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

/// <summary>
/// A translator's table: "@title,Français" tells about the pack, "#00012,Bonjour" translates text 12, and lines
/// without a first cell are its further pages.
/// </summary>
sealed partial class PackText
{
    public readonly record struct Row(int Line, string Key, string Value);

    /// <summary>Where each record's translation stands.</summary>
    public readonly Dictionary<Language.LangPackRecord, int> Lines = [];

    /// <summary>What the table says about itself.</summary>
    public readonly List<Row> About = [];

    /// <summary>Texts that the game no longer has, by their numbers. Others may still be made of them.</summary>
    readonly Dictionary<int, Language.LangPackRecord> gone = [];

    /// <summary>Writes the translations into the records; what a later table says counts.</summary>
    public PackText(Language.LangPackRecord?[] records, params ReadOnlySpan<byte[]> tables)
    {
        foreach (byte[] table in tables) Translate(Language.ReadText(table), records);
        if (Lines.Count + About.Count == 0) throw new PackException(1, "カンマがありません");
        new PackFormulas(records, gone, Lines).Resolve();
        foreach (var record in Lines.Keys)
        {
            Place(record);
            CheckCells(record);
        }
    }

    /// <summary>
    /// A text may hold commas and quotes, but no line break. Programs for tables also write empty cells that were used once,
    /// beside the texts and below the last.
    /// </summary>
    public static IEnumerable<Row> Rows(string text)
    {
        string[] lines = text.Split('\n');
        int end = Array.FindLastIndex(lines, line => line.AsSpan().ContainsAnyExcept(" ,;\t")) + 1;
        for (int i = 0; i < end; i++)
        {
            if (string.IsNullOrWhiteSpace(lines[i])) continue;
            if (Cut(lines[i]) is not [var key, var value]) throw new PackException(i + 1, "カンマがありません");
            yield return new(i + 1, Unquote(key), Unquote(value));
        }
    }

    /// <summary>
    /// The first cell and the rest. Where numbers have a decimal comma, programs for tables put semicolons between cells. They
    /// take a line that has other signs there for a single cell, or for several where its text has theirs.
    /// </summary>
    public static string[] Cut(string line)
    {
        if (LineInCell().IsMatch(line)) line = QuotedCell().Replace(line, cell => cell.Groups[1].Value.Replace("\"\"", "\"")).TrimEnd([',', ';']);
        else line = CellsInCell().Replace(line, "$1$2$3");
        int end = line.AsSpan().IndexOfAny(',', ';', '\t');
        return end < 0 ? [line] : [line[..end], line[(end + 1)..].TrimEnd(line[end])];
    }

    static string Unquote(string cell) => cell.Length > 1 && cell[0] == '"' && cell[^1] == '"' ? cell[1..^1] : cell;

    void Translate(string text, Language.LangPackRecord?[] records)
    {
        Language.LangPackRecord? current = null;
        foreach (var row in Rows(text))
        {
            if (row.Key.StartsWith('@')) About.Add(row);
            else if (row.Key == "") current?.To.Add(Plain(row, current));
            else if (row.Key[0] == '#' && int.TryParse(row.Key.AsSpan(1), out int number))
            {
                if (number < 0 || number >= records.Length) throw new PackException(row.Line, "この番号の文はありません");
                current = records[number] ?? (gone[number] = new(number, "", ""));
                current.To = [Plain(row, current)];
                Lines[current] = row.Line;
            }
        }
    }

    /// <summary>A mark that cuts the game's files would shift all that stands behind it.</summary>
    static string Plain(Row row, Language.LangPackRecord record) =>
        row.Value.Contains('\t') || Language.langPackFormats_.TryGetValue(record.File!, out var format) && row.Value.Contains(format.LineCode)
            ? throw new PackException(row.Line, "この文字は使えません") : row.Value.Replace("\"\"", "\"");

    /// <summary>In a table each cell has its meaning, so there may be neither more nor fewer; elsewhere a text may take more pages.</summary>
    void CheckCells(Language.LangPackRecord record)
    {
        if (record.To.Count > 0 && record.To.Count != record.From.Count && Language.langPackFormats_.TryGetValue(record.File!, out var format) && format.LineCode == '\n')
            throw new PackException(Lines[record], "行の数が違います");
    }

    /// <summary>A text's place on the screen stands around its source; translators needn't repeat it.</summary>
    static void Place(Language.LangPackRecord record)
    {
        string place = PlaceTag().Match(record.From[0]).Value, end = record.From[0].EndsWith("</po>", StringComparison.Ordinal) ? "</po>" : "";
        if (place != "" || end != "") record.To = record.To.ConvertAll(text => place + Without(text, place, end) + end);
    }

    static string Without(string text, string place, string end)
    {
        while (place != "" && text.StartsWith(place, StringComparison.Ordinal)) text = text[place.Length..];
        return end != "" && text.EndsWith(end, StringComparison.Ordinal) ? text[..^end.Length] : text;
    }

    /// <summary>A first cell holds none of these signs.</summary>
    [GeneratedRegex("^\"[^\",;\t]*[,;\t]")]
    private static partial Regex LineInCell();

    /// <summary>Some programs take only the line's first and last quote for those of the cell.</summary>
    [GeneratedRegex("^(\"[^\",;\t]*\")\"([,;\t])\"(\".*\")[,;\t]*$")]
    private static partial Regex CellsInCell();

    [GeneratedRegex("(?<=^|[,;\t])\"((?:[^\"]|\"\")*)\"(?=[,;\t]|$)")]
    private static partial Regex QuotedCell();

    [GeneratedRegex("^<po=[^>]+>")]
    private static partial Regex PlaceTag();
}
