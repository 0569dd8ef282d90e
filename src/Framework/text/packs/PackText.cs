using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

/// <summary>
/// A translator's table: "@title,Français" tells about the pack, "#00012,Bonjour" translates text 12, and lines
/// without a first cell are its further pages.
/// </summary>
static partial class PackText
{
    public readonly record struct Row(int Line, string Key, string Value);

    /// <summary>A text may hold commas and quotes, but no line break.</summary>
    public static IEnumerable<Row> Rows(string text)
    {
        string[] lines = text.Split('\n');
        for (int i = 0; i < lines.Length; i++)
        {
            if (string.IsNullOrWhiteSpace(lines[i])) continue;
            if (lines[i].Split(',', 2) is not [var key, var value]) throw new PackException(i + 1, "カンマがありません");
            yield return new(i + 1, Unquote(key), Unquote(value));
        }
    }

    static string Unquote(string cell) => cell.Length > 1 && cell[0] == '"' && cell[^1] == '"' ? cell[1..^1] : cell;

    /// <summary>Writes the translations into the records; answers the lines about the pack itself.</summary>
    /// <param name="lines">Where each record's translation stands.</param>
    public static IEnumerable<Row> Translate(string text, Language.LangPackRecord?[] records, Dictionary<Language.LangPackRecord, int> lines)
    {
        var about = new List<Row>();
        Language.LangPackRecord? current = null;
        foreach (var row in Rows(text))
        {
            if (row.Key.StartsWith('@')) about.Add(row);
            else if (row.Key == "") current?.To.Add(Plain(row, current));
            else if (row.Key[0] == '#' && int.TryParse(row.Key.AsSpan(1), out int number))
            {
                if (number < 0 || number >= records.Length) throw new PackException(row.Line, "この番号の文はありません");
                current = records[number];
                if (current == null) continue;    // a text that the game no longer has
                current.To = [Plain(row, current)];
                lines[current] = row.Line;
            }
        }
        return about;
    }

    /// <summary>A mark that cuts the game's files would shift all that stands behind it.</summary>
    static string Plain(Row row, Language.LangPackRecord record) =>
        row.Value.Contains('\t') || Language.langPackFormats_.TryGetValue(record.File!, out var format) && row.Value.Contains(format.LineCode)
            ? throw new PackException(row.Line, "この文字は使えません") : row.Value.Replace("\"\"", "\"");

    /// <summary>A text's place on the screen stands around its source; translators needn't repeat it.</summary>
    public static void Place(Language.LangPackRecord record)
    {
        string place = PlaceTag().Match(record.From[0]).Value, end = record.From[0].EndsWith("</po>", StringComparison.Ordinal) ? "</po>" : "";
        if (place != "" || end != "") record.To = record.To.ConvertAll(text => place + Without(text, place, end) + end);
    }

    static string Without(string text, string place, string end)
    {
        while (place != "" && text.StartsWith(place, StringComparison.Ordinal)) text = text[place.Length..];
        return end != "" && text.EndsWith(end, StringComparison.Ordinal) ? text[..^end.Length] : text;
    }

    [GeneratedRegex("^<po=[^>]+>")]
    private static partial Regex PlaceTag();
}
