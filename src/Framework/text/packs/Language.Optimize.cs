using System.Text;
using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

// Leaves a translator as little as possible: what is like another text follows it by a formula, and what an older pack
// for the player's language has translated is taken from there.
public static partial class Language
{
    /// <param name="data">A fresh table, made from the template.</param>
    /// <param name="fileFooter">The older pack's mark for file names, if there was one.</param>
    /// <param name="originalText">The table, in short.</param>
    /// <param name="copyText">With <paramref name="separate"/>, what was taken from older packs.</param>
    public static void OptimizeLanguagePack(string data, string templateSource, out string? fileFooter, out string originalText, out string copyText, bool separate)
    {
        int begin = data.IndexOf("\n\"#", StringComparison.Ordinal);
        if (begin < 0) throw new FormatException("no texts");
        string head = data[..begin];
        var records = ReadLangPackRecords(data);
        ReadTemplate(templateSource, out var template);
        for (int i = 0; i < records.Length && i < template.Length; i++)
            if (records[i] is { } record && template[i] is { } source)
                (record.File, record.Positions, record.From) = (source.File, source.Positions, source.From);

        int before = Length(records);
        ShareStems(records);
        fileFooter = TakeFromOlderPacks(records, ref head);
        int after = records.Sum(record => record is null or { RefRecord: not null } or { RefOther: true } ? 0 : record.To.Sum(text => text.Length));

        StringBuilder original = new(head), copy = new();
        foreach (var record in records)
        {
            if (record == null) continue;
            var target = separate && (record.RefRecord ?? record).RefOther ? copy : original;
            for (int i = 0; i < record.To.Count; i++)
            {
                if (target.Length > 0) target.Append('\n');
                target.Append(RawRow(i == 0 ? $"{record.Id}" : "", record.To[i]));
            }
        }
        (originalText, copyText) = ($"{original}", copy.Length == 0 ? "" : $"{head}\n{copy}");
        Log.Info($"言語パックの最適化:{before} => {after} 文字 (-{(before == 0 ? 0 : (before - after) * 100L / before)}%)");
    }

    static int Length(LangPackRecord?[] records) => records.Sum(record => record?.To.Sum(text => text.Length) ?? 0);

    /// <summary>A text that differs from an earlier one only by numbers and signs at its end. What a translator has put otherwise stays.</summary>
    static void ShareStems(LangPackRecord?[] records)
    {
        var stems = new Dictionary<string, NameElement>();
        foreach (var record in records)
        {
            if (record is not { From: [var source], To: [var text] }) continue;
            var name = new NameElement($"{record.Id}", source);
            if (name.Text == "" || stems.TryAdd(name.Text, name)) continue;
            var first = stems[name.Text];
            var known = records[int.Parse(first.Id)]!;
            if (IsFormula(known.To[0]) || !known.To[0].EndsWith(first.Footer, StringComparison.Ordinal)) continue;
            string result = known.To[0][..^first.Footer.Length] + name.Footer;
            if (result != text && text != WithoutPlace(source).Replace("\"", "\"\"")) continue;
            string reference = $"#{known.Id:00000}";
            record.To[0] = first.Footer == "" && name.Footer == "" ? $"={reference}" : $"=MID({reference},1,-{first.Footer.Length})&'{name.Footer}'";
            record.RefRecord = known;
        }
    }

    static bool IsFormula(string text) => PackFormulas.IsFormula(text);

    /// <summary>Each folder of the language archive may hold packs of another game, with that game's template.</summary>
    static string? TakeFromOlderPacks(LangPackRecord?[] records, ref string head)
    {
        if (Storage.Read(Storage.MEDIA_RESOURCE, false, LANGUAGE_ARCHIVE) is not { } data) return null;
        string? footer = null;
        using var archive = new JarInflater(data);
        foreach (var folder in archive.GetFiles()!.Where(name => name.Contains('/')).GroupBy(name => name[..name.LastIndexOf('/')]))
        {
            if (BestPack(archive, folder) is not { } name) continue;
            string pack = ReadText(archive.GetData(name)!);
            foreach (string key in new[] { "@title", "@language", "@author" })
                head = HeadRow(key).Replace(head, row => row.Groups[1].Value + HeadRow(key).Match(pack).Groups[2].Value, 1);
            if (Footer().Match(name) is { Success: true } mark) footer = mark.Groups[1].Value;
            TakeFrom(ReadLangPackRecords(pack), ReadText(archive.GetData(folder.Key + "/language_pack_template_ja.txt")!), records);
        }
        return footer;
    }

    /// <summary>The pack for the player's country, else the one for his language.</summary>
    static string? BestPack(JarInflater archive, IEnumerable<string> names)
    {
        string locale = JLocale.GetDefault().ToString().ToLowerInvariant(), language = locale.Split('-')[0];
        return names.Where(name => name.EndsWith(".csv", StringComparison.Ordinal)).Select(name => (name, score: Score(ReadText(archive.GetData(name)!))))
            .Where(pack => pack.score > 0).OrderByDescending(pack => pack.score).Select(pack => pack.name).FirstOrDefault();

        int Score(string pack) => HeadRow("@language").Match(pack).Groups[2].Value.ToLowerInvariant() is var code && code == locale ? 2 : code == language ? 1 : 0;
    }

    /// <summary>Takes over what stands in a file of the same name with the very same source.</summary>
    static void TakeFrom(LangPackRecord?[] pack, string templateSource, LangPackRecord?[] records)
    {
        ReadTemplate(templateSource, out var template);
        for (int i = 0; i < pack.Length && i < template.Length; i++)
            if (pack[i] is { } translated && template[i] is { } source && !translated.To.Any(text => text.StartsWith('='))) source.To = translated.To;
        var files = template.OfType<LangPackRecord>().Where(source => source.To.Count > 0).ToLookup(source => source.File);
        foreach (var record in records)
        {
            if (record is not { File: not null, RefRecord: null }) continue;
            if (files[record.File].FirstOrDefault(source => source.From.SequenceEqual(record.From)) is not { } same) continue;
            (record.To, record.RefOther) = (same.To, true);
        }
    }

    /// <summary>A table's texts by their numbers, as they are written.</summary>
    public static LangPackRecord?[] ReadLangPackRecords(string langSource)
    {
        LangPackRecord?[] records = [];
        LangPackRecord? current = null;
        foreach (var row in PackText.Rows(langSource.Replace("\r", "")))
        {
            if (row.Key.StartsWith('#'))
            {
                if (!int.TryParse(row.Key.AsSpan(1), out int number) || number < 0) continue;
                if (number >= records.Length) Array.Resize(ref records, number + 1);
                current = records[number] ??= new(number, null, null);
            }
            else if (row.Key != "") continue;
            current?.To.Add(row.Value);
        }
        return records;
    }

    static Regex HeadRow(string key) => new($"(\"?{key}\"?,\"?)([^\"\r\n]+)");

    [GeneratedRegex(@"_([a-zA-Z]+)\.csv$")]
    private static partial Regex Footer();
}
