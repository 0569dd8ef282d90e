using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

// Other words for those who play with a controller, in place of some about mouse and keyboard.
public static partial class Language
{
    const string CONSOLE_FILE = "console_{0}.txt", CONSOLE_ENTRY = "cstext.txt";

    /// <summary>Of the language with this code: what is shown, and what stands there instead.</summary>
    sealed record ConsoleTexts(string Code, Dictionary<string, string> Table);

    static ConsoleTexts? consoleTextTable_ { get => Only<ConsoleTexts>.Value; set => Only<ConsoleTexts>.Value = value; }

    /// <summary>Is the text another one while pictures of a controller's buttons are shown?</summary>
    internal static bool TranslateConsoleText(string text, out string result)
    {
        result = text;
        if (!Joystick.IsShown()) return false;
        string code = GetLanguageCode();
        if (consoleTextTable_ is not { } console || console.Code != code) consoleTextTable_ = console = new(code, LoadConsoleTexts(code.ToLowerInvariant()));
        int position = Translations.PositionLength(text);
        string key = position == 0 ? text : PositionTags().Replace(text, "");
        key = key.TrimEnd('\r').Replace("\r\n", "<br>").Replace("\n", "<br>");
        if (!console.Table.TryGetValue(key, out string? found)) return false;
        result = text[..position] + found;
        return true;
    }

    static Dictionary<string, string> LoadConsoleTexts(string code)
    {
        var (suffix, prefix) = code switch
        {
            _ when code.StartsWith("ja", StringComparison.Ordinal) => ("ja", "ja"),
            "en" or "en-us" => ("en", "en"),
            "zh-cn" or "zh-sg" => ("zh-cn", "sc"),
            _ when code.StartsWith("zh", StringComparison.Ordinal) => ("zh", "tc"),
            _ when code.StartsWith("ko", StringComparison.Ordinal) => ("ko", "ko"),
            _ when code.StartsWith("th", StringComparison.Ordinal) => ("th", "th"),
            _ => Japanese() ? ("ja", "ja") : ("en", "en"),
        };
        Dictionary<string, string> table = [];
        try
        {
            AddPairs(table, string.Format(CONSOLE_FILE, suffix));
            AddFromPacks(table, prefix);
        }
        catch (Exception e)
        {
            Log.Error("not all words for controllers can be read", e);
        }
        return table;
    }

    /// <summary>From a file of its own: a text, and in the next line what is said instead.</summary>
    static void AddPairs(Dictionary<string, string> table, string name)
    {
        if (Storage.Read(Storage.MEDIA_RESOURCE, false, name) is not { } file) return;
        string[] lines = [.. StringUtil.GetString(file).Split('\n').Select(line => line.Trim()).Where(line => line != "" && !line.StartsWith("//"))];
        for (int i = 0; i + 1 < lines.Length; i += 2) table[Translations.WithoutPosition(lines[i])] = Translations.WithoutPosition(lines[i + 1]);
    }

    /// <summary>From lines like 'ja: "text" => "other text"' beside the language packs.</summary>
    static void AddFromPacks(Dictionary<string, string> table, string prefix)
    {
        if (Storage.Read(Storage.MEDIA_RESOURCE, false, LANGUAGE_ARCHIVE) is not { } packs) return;
        using var archive = new JarInflater(packs);
        if (archive.GetData(CONSOLE_ENTRY) is not { } entry) return;
        foreach (string line in JString.New(entry).Split('\n'))
        {
            int arrow = line.LastIndexOf("=>", StringComparison.Ordinal);
            if (arrow < 0 || !line.StartsWith(prefix, StringComparison.Ordinal)) continue;
            string text = Own(line[(line.IndexOf(':', 0, arrow) + 1)..arrow]), instead = Own(line[(arrow + 2)..]);
            if (instead != "") table[text] = instead;
        }

        static string Own(string text) => PositionTags().Replace(text.Trim().Trim('"'), "");
    }

    [GeneratedRegex("(<po=[a-z]+>|</po>)")]
    private static partial Regex PositionTags();
}
