using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

/// <summary>
/// A language that came as a table and lies over the English texts. It is made whole or not at all, and never changes;
/// the one in force is <see cref="Language.Pack"/>.
/// </summary>
public sealed partial class LanguagePack
{
    /// <summary>Pictures whose words the game writes itself, in any language.</summary>
    const string WORDLESS_FOLDER = "Pack.lproj/";

    const string TEMPLATE = "language_pack_template_en.txt", FRAMEWORK_TEXTS = "lib.language", GAME_TEXTS = "text";

    readonly Dictionary<string, List<Language.LangPackRecord>> files;
    readonly Dictionary<string, string> known = [];

    /// <param name="texts">The translator's tables; what a later one says counts.</param>
    public LanguagePack(params ReadOnlySpan<byte[]> texts)
    {
        byte[] template = Storage.Read(Storage.MEDIA_RESOURCE, false, TEMPLATE) ?? throw new FileNotFoundException(TEMPLATE);
        files = Language.ReadTemplate(Language.ReadText(template), out var records);
        Records = records;
        foreach (var row in new PackText(records, texts).About)
            switch (row.Key)
            {
                case "@author": Author = row.Value; break;
                case "@language": Code = CodeOf(row.Value); break;
                case "@title": Title = row.Value; break;
                case "@scale": WantedScale = ScaleOf(row.Value); break;
            }
        if (Title == "") Title = Code;
        CheckLetters();
        if (files.ContainsKey(FRAMEWORK_TEXTS)) known = Language.MakeBuiltInMultiLangTable(Code);
        Lines = files.ToDictionary(file => file.Key, file => PlacesOf(file.Value));
        (Texts, SoftLabels) = FrameworkTexts();
        Folders = [.. CodeFolders(Code).Select(code => code + "/"), WORDLESS_FOLDER, Language.GetFolder(Language.ENGLISH) + "/"];
        Scale = FontScale(WantedScale);
    }

    /// <summary>The language, "fr" or "pt-BR".</summary>
    public string Code { get; } = "en-US";

    public string Title { get; } = "English";
    public string Author { get; } = Language.MAKER;

    /// <summary>Letters are as large as this, in per cent.</summary>
    public int Scale { get; }

    /// <summary>What the translator wrote; −1 for "auto".</summary>
    internal int WantedScale { get; } = AutoScale;

    /// <summary>Where a file's version for this language may lie, the best first.</summary>
    public string[] Folders { get; }

    internal Language.LangPackRecord?[] Records { get; }

    /// <summary>For each file and line the texts that stand there, in the order of their segments.</summary>
    internal Dictionary<string, List<Language.RecordPosition>?[]> Lines { get; }

    /// <summary>The framework's own texts; null when the template doesn't have them.</summary>
    internal Translations? Texts { get; }
    internal Translations? SoftLabels { get; }

    /// <summary>A language whose letters no font has would be a page of boxes.</summary>
    void CheckLetters()
    {
        if (Language.HasChanakya(Code) || Font.FaceFor(Code) is not { } typeface) return;
        var letters = Records.OfType<Language.LangPackRecord>().SelectMany(record => record.To).SelectMany(text => text.EnumerateRunes()).ToHashSet();
        if (letters.Count(letter => letter.Value > ' ' && !typeface.Has(letter)) * 100 > letters.Count) throw new NotSupportedException(Language.LT("この言語の文字を持つフォントがありません。"));
    }

    static List<Language.RecordPosition>?[] PlacesOf(List<Language.LangPackRecord> records)
    {
        var lines = new List<Language.RecordPosition>?[records.Max(record => record.Positions.Max(place => place.Line)) + 1];
        foreach (var record in records)
            foreach (var (line, segment) in record.Positions) (lines[line] ??= []).Add(new(line, segment, record));
        return Array.ConvertAll(lines, line => line?.OrderBy(place => place.Segment).ToList());
    }

    (Translations?, Translations?) FrameworkTexts()
    {
        if (!Lines.TryGetValue(FRAMEWORK_TEXTS, out var places)) return default;
        string[] english = Language.BuiltInLines(out int texts), lines = [.. english];
        Language.Translate(lines, places, new(FRAMEWORK_TEXTS, '\n', '\t'));
        FillGaps(lines, english);
        return (new(lines[..texts].Select(Language.Cells)), new(lines[texts..].Select(Language.Cells)));
    }

    /// <summary>What its translator has left in English, but the framework says in his language by itself.</summary>
    internal void FillGaps(string[] lines, string[] english)
    {
        for (int i = 0; i < lines.Length; i++)
            if (lines[i] == english[i] && english[i].Split('\t')[0] is var key && known.TryGetValue(key, out string? text)) lines[i] = $"{key}\t{text}";
    }

    /// <summary>"zh-tw" is "zh-TW"; longer codes stay as they are.</summary>
    static string CodeOf(string text)
    {
        string code = NoCode().Replace(text, "");
        return code.Split('-') is [var language, var country] ? $"{language.ToLowerInvariant()}-{country.ToUpperInvariant()}" : code;
    }

    /// <summary>Hongkong and Macao read what was made for Taiwan, Singapore what was made for China.</summary>
    static IEnumerable<string> CodeFolders(string code)
    {
        if (code == "") yield break;
        yield return code;
        if (code is "zh-HK" or "zh-MO") yield return "zh-TW";
        if (code == "zh-SG") yield return "zh-CN";
        if (code.Split('-') is [var language, _, ..]) yield return language;
    }

    [GeneratedRegex("[^a-zA-Z-]")]
    internal static partial Regex NoCode();
}
