using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

// A language pack calls each text by its number. The template tells for each number the text, the file that holds it,
// and its places there.
public static partial class Language
{
    /// <summary>A text of the game, and what a pack says instead.</summary>
    public sealed class LangPackRecord
    {
        public readonly int Id;
        public string? File;
        public List<Position> Positions = [];

        /// <summary>A cell for each page.</summary>
        public List<string> From = [], To = [];

        /// <summary>Found in another pack, or like another text: what is left to translate is shorter for it.</summary>
        public bool RefOther;
        public LangPackRecord? RefRecord;

        public LangPackRecord(int id, string? file, string? text)
        {
            (Id, File) = (id, file);
            if (text != null) From.Add(text);
        }

        public void AddPosition(int line, int segment) => Positions.Add(new(line, segment));
    }

    public readonly record struct Position(int Line, int Segment);

    public readonly record struct RecordPosition(int Line, int Segment, LangPackRecord Record);

    /// <summary>By which characters a file is cut into lines, and these into segments.</summary>
    public sealed record LangPackFormat(string File, char LineCode, char SegCode);

    const int RecordBlock = 512;

    /// <summary>The mark of UTF-32 begins like that of UTF-16, so it comes first.</summary>
    static readonly Encoding[] markedEncodings_ = [Encoding.UTF8, Encoding.UTF32, new UTF32Encoding(bigEndian: true, byteOrderMark: true), Encoding.Unicode, Encoding.BigEndianUnicode];

    /// <summary>Lines "id,file,line-segment&amp;line-segment,text"; one without an id is a further page of the text above.</summary>
    /// <param name="records">By their numbers, with gaps.</param>
    /// <returns>The records of each file.</returns>
    public static Dictionary<string, List<LangPackRecord>> ReadTemplate(string templateSource, out LangPackRecord?[] records)
    {
        const int Cells = 4;
        var files = new Dictionary<string, List<LangPackRecord>>();
        records = [];
        LangPackRecord? current = null;
        foreach (string line in templateSource.Split('\n'))
        {
            if (string.IsNullOrWhiteSpace(line)) continue;
            if (line.Split(',', Cells) is not [var id, var file, var places, var text]) throw new FormatException(line);
            if (string.IsNullOrWhiteSpace(id))
            {
                current?.From.Add(text);
                continue;
            }
            current = new(int.Parse(id), file.ToLowerInvariant(), text);
            foreach (string place in places.Trim().Split('&'))
            {
                string[] numbers = place.Split('-');
                current.AddPosition(int.Parse(numbers[0]), int.Parse(numbers[1]));
            }
            if (current.Id >= records.Length) Array.Resize(ref records, (current.Id / RecordBlock + 1) * RecordBlock);
            records[current.Id] = current;
            if (!files.TryGetValue(current.File!, out var list)) files[current.File!] = list = [];
            list.Add(current);
        }
        return files;
    }

    /// <summary>With "\n" between its lines, whatever the program that wrote it puts there: the first one tells.</summary>
    internal static string ReadText(byte[] data)
    {
        string text = Decode(data);
        int end = text.AsSpan().IndexOfAny('\r', '\n');
        return end >= 0 && text[end] == '\r' && text.ElementAtOrDefault(end + 1) != '\n' ? text.Replace('\r', '\n') : text.Replace("\r", "");
    }

    /// <summary>Programs for tables save them in many encodings, and mark most of these.</summary>
    static string Decode(byte[] data) => Array.Find(markedEncodings_, encoding => data.AsSpan().StartsWith(encoding.Preamble)) is { } marked
        ? marked.GetString(data.AsSpan(marked.Preamble.Length)) : WindowsEncoding(data)?.GetString(data) ?? StringUtil.GetString(data);

    /// <summary>What Windows has for the table's language, if hardly a letter is UTF-8; null for Japanese, which is known by its letters.</summary>
    static Encoding? WindowsEncoding(byte[] data)
    {
        // Japanese computers save every language in their own encoding. There "―" and "…" begin with a byte that European ones lack.
        if (data.Contains((byte)0x81) && !Encodings.Windows932.GetString(data).Contains('\uFFFD')) return null;
        string text = Encoding.UTF8.GetString(data);
        if (text.Count(c => c == '\uFFFD') * 2 <= text.Count(c => c > '~') || LanguageRow().Match(text) is not { Success: true } row) return null;
        try
        {
            return CultureInfo.GetCultureInfo(row.Groups[1].Value).TextInfo.ANSICodePage is var page and not (0 or 932) ? Encodings.Windows(page) : null;
        }
        catch (CultureNotFoundException)
        {
            return null;
        }
    }

    [GeneratedRegex("@language\"*[,;\t]\"*([a-zA-Z]{2,3}(?:-[a-zA-Z]{2})?)\\b")]
    private static partial Regex LanguageRow();
}
