using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

// For developers who don't read Japanese: what the tables leave untranslated is looked for in the game's own files,
// which hold both languages, and in a list of patterns.
public static partial class Language
{
    const string FORCE_FILE = "force_translation.txt";
    const int LongestForced = 127;
    const char LastLatin = '\u00FF';

    static bool forceTranslateEnable_;
    static Translations? forceTextTable_;
    static (Regex Pattern, string Replacement)[] forceTranslateTable_ = [];

    internal static void StartForceTranslation()
    {
        forceTextTable_ = Japanese() ? null : new(ReadBothLanguages());
        forceTranslateTable_ = [.. ReadForcePatterns()];
        forceTranslateEnable_ = true;
        ClearCache();
    }

    /// <summary>Cells that stand at the same place of a file's two versions.</summary>
    static IEnumerable<string[]> ReadBothLanguages()
    {
        if (AssetReader.GetData("xls.dat") is not { } data) return [];
        using JarInflater japanese = new(data) { UseLanguagePack = false }, english = new(data);
        Dictionary<string, string> pairs = [];
        foreach (string name in japanese.GetFiles()!.Select(file => file[(file.LastIndexOf('/') + 1)..]).Distinct())
        {
            string[] from = Cells(japanese, JAPANESE, name), to = Cells(english, ENGLISH, name);
            foreach (var (text, translation) in from.Zip(to))
                if (text != translation && text.Length <= LongestForced && !text.Contains('\n') && text.Any(c => c > LastLatin)) pairs[text] = translation;
        }
        return pairs.Select(pair => new[] { pair.Key, pair.Value });

        static string[] Cells(JarInflater archive, int language, string name) =>
            archive.Exist(FOLDERS[language] + "/" + name) ? StringUtil.GetString(archive.GetData(FOLDERS[language] + "/" + name)!).Split('\t') : [];
    }

    /// <summary>A pattern, tabs, and what to write instead.</summary>
    static IEnumerable<(Regex, string)> ReadForcePatterns()
    {
        if (Storage.Read(Storage.MEDIA_RESOURCE, false, FORCE_FILE) is not { } file) yield break;
        foreach (string line in StringUtil.GetString(file).Split('\n'))
        {
            if (line.StartsWith("//", StringComparison.Ordinal) || line.Split('\t', StringSplitOptions.TrimEntries) is not [var pattern and not "", .., var replacement]) continue;
            if (Japanese() && pattern.Any(c => c > LastLatin)) continue;
            Regex regex;
            try
            {
                regex = new(pattern);
            }
            catch (ArgumentException e)
            {
                Log.Error($"{FORCE_FILE}: {pattern}", e);
                continue;
            }
            yield return (regex, replacement);
        }
    }

    /// <summary>Null when no pattern fits.</summary>
    static string? ForceTranslation(string text)
    {
        string result = text;
        foreach (var (pattern, replacement) in forceTranslateTable_)
            if (pattern.IsMatch(result)) result = pattern.Replace(result, _translateText2(replacement, forced: false) ?? replacement);
        return result == text ? null : result;
    }
}
