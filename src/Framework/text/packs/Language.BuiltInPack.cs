namespace ruvod.vavoz.util;

// The framework's own texts in all languages that came with the program.
public static partial class Language
{
    const string BUILTIN_PACK = "RuvodLibrary.resource.langpack.bytes";

    /// <summary>Japanese or English texts and their translations; nothing for a language that nobody has translated.</summary>
    public static Dictionary<string, string> GetBuiltInLanguagePack(string code, bool jp)
    {
        code = code.ToLowerInvariant();
        using var archive = new JarInflater(typeof(Language).Assembly, BUILTIN_PACK) { UseLanguagePack = false };
        string? file = new[] { code == "zh" ? "zh-tw.csv" : code + ".csv", code.Split('-')[0] + ".csv" }.FirstOrDefault(archive.Exist);
        if (file == null) return [];
        var sources = Numbered(jp ? "ja.csv" : "en.csv");
        var pairs = new Dictionary<string, string>();
        foreach (var (id, text) in Numbered(file))
            if (sources.TryGetValue(id, out string? source)) pairs[source] = text;
        return pairs;

        SortedDictionary<int, string> Numbered(string name)
        {
            var texts = new SortedDictionary<int, string>();
            foreach (string line in StringUtil.LoadStringArray(archive, name) ?? [])
                if (line.Split(',', 2) is [var id, var text]) texts[int.Parse(id.Trim('"'))] = text.Trim('"');
            return texts;
        }
    }

    /// <summary>What can be said in a language though its pack leaves it out: Japanese texts and theirs. English lies under every pack.</summary>
    internal static Dictionary<string, string> MakeBuiltInMultiLangTable(string code)
    {
        if (code.Split('-')[0].Equals("en", StringComparison.OrdinalIgnoreCase)) return [];
        var table = GetBuiltInLanguagePack(code, jp: true);
        int column = code.ToLowerInvariant().Split('-') switch
        {
            ["zh", "cn" or "sg", ..] => 1,
            ["zh", ..] => 2,
            ["ko", ..] => 3,
            ["th", ..] => 4,
            _ => 0,
        };
        if (column == 0) return table;
        foreach (string line in BuiltInLines("MultiLanguage.txt"))
            if (line.Split('\t') is var cells && column < cells.Length) table.TryAdd(cells[0], cells[column]);
        return table;
    }

    /// <summary>How a language calls itself; null for one that the framework doesn't know.</summary>
    static string? GetTitle(string? code) => code?.ToLowerInvariant().Split('-') switch
    {
        null => null,
        ["en"] or ["en", "us"] => "English",
        ["zh", "cn" or "sg", ..] => "中文(简体)",
        [var language, ..] when language.StartsWith("ja", StringComparison.Ordinal) => "日本語",
        [var language, ..] when language.StartsWith("zh", StringComparison.Ordinal) => "中文(繁體)",
        [var language, ..] when language.StartsWith("ko", StringComparison.Ordinal) => "한국어",
        _ => null,
    };
}
