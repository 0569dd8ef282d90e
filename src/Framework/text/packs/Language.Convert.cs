using System.Text;

namespace ruvod.vavoz.util;

// Puts a pack's texts in place while the game reads its files, so that the game's own readers know of no languages.
public static partial class Language
{
    /// <summary>By the files' names in small letters.</summary>
    internal static Dictionary<string, LangPackFormat> langPackFormats_ = [];

    /// <summary>A text file in the pack's language; anything else comes back as it is.</summary>
    public static byte[] ConvertLanguagePack(string file, byte[] data)
    {
        file = file.Replace("\r", "");
        if (Pack is not { } pack || !file.EndsWith(".txt", StringComparison.Ordinal)) return data;
        string name = Path.GetFileNameWithoutExtension(file).ToLowerInvariant();
        if (!pack.Lines.TryGetValue(name, out var places) || !langPackFormats_.TryGetValue(name, out var format)) return data;
        string[] lines = StringUtil.GetString(data).Split(format.LineCode);
        Translate(lines, places, format);
        return Encoding.UTF8.GetBytes(string.Join(format.LineCode, lines));
    }

    /// <param name="places">For each line the records that stand in it, in the order of their segments.</param>
    internal static void Translate(string[] lines, List<RecordPosition>?[] places, LangPackFormat format)
    {
        for (int i = 0; i < lines.Length && i < places.Length; i++)
        {
            if (places[i] is not { Count: > 0 } records) continue;
            var segments = Segments(lines[i], format.SegCode);
            // From the last to the first, since a record may take more or fewer segments than its source.
            for (int k = records.Count - 1; k >= 0; k--)
            {
                var (_, segment, record) = records[k];
                if (record.To.Count == 0) continue;
                if (segment + record.From.Count > segments.Count)
                {
                    Log.Info($"{format.File}: no place {i}-{segment} for text {record.Id}");
                    continue;
                }
                segments.RemoveRange(segment, record.From.Count);
                segments.InsertRange(segment, record.To);
            }
            lines[i] = string.Join(format.SegCode, segments);
        }
    }

    /// <summary>A mark behind a backslash doesn't cut.</summary>
    static List<string> Segments(string line, char mark)
    {
        var segments = new List<string>();
        int begin = 0;
        for (int i = 0; i < line.Length; i++)
        {
            if (line[i] != mark || i > 0 && line[i - 1] == '\\') continue;
            segments.Add(line[begin..i]);
            begin = i + 1;
        }
        segments.Add(line[begin..]);
        return segments;
    }
}
