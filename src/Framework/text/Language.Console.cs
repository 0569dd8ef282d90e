using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

// Other words for those who play with a controller, in place of some about mouse and keyboard.
public static partial class Language
{
    const string CONSOLE_FILE = "console_{0}.txt", CONSOLE_ENTRY = "cstext.txt";

    /// <summary>Of the language with this code: what is shown, and what stands there instead.</summary>
    static (string Code, Dictionary<string, string> Table)? consoleTextTable_;

    /// <summary>Is the text another one while pictures of a controller's buttons are shown?</summary>
    internal static bool TranslateConsoleText(string text, out string result)
    {
        result = text;
        if (!Joystick.IsShown()) return false;
        string code = GetLanguageCode();
        if (consoleTextTable_ is not { } console || console.Code != code) consoleTextTable_ = console = (code, LoadConsoleTexts(code.ToLowerInvariant()));
        int position = PositionOf(text);
        string key = position == 0 ? text : PositionTags().Replace(text, "");
        key = key.TrimEnd('\r').Replace("\r\n", "<br>").Replace("\n", "<br>");
        if (!console.Table.TryGetValue(key, out string? found)) return false;
        result = text[..position] + found;
        return true;
    }

    /// <summary>Up to the end of the tag that places the text.</summary>
    static int PositionOf(string text) => text.StartsWith("<po=", StringComparison.Ordinal) ? text.IndexOf('>') + 1 : 0;

    static Dictionary<string, string> LoadConsoleTexts(string code)
    {
        var (suffix, prefix) = code switch
        {
            _ when code.StartsWith("ja", StringComparison.Ordinal) => ("ja", "ja"),
            "zh-cn" or "zh-sg" => ("zh-cn", "sc"),
            _ when code.StartsWith("zh", StringComparison.Ordinal) => ("zh", "tc"),
            _ when code.StartsWith("ko", StringComparison.Ordinal) => ("ko", "ko"),
            _ when code.StartsWith("th", StringComparison.Ordinal) => ("th", "th"),
            _ => Japanese() ? ("ja", "ja") : ("en", "en"),
        };
        Dictionary<string, string> table = [];
        if (Storage.Read(Storage.MEDIA_RESOURCE, false, string.Format(CONSOLE_FILE, suffix)) is { } file)
        {
            string[] lines = [.. StringUtil.GetString(file).Split('\n').Select(line => line.Trim()).Where(line => line != "" && !line.StartsWith("//"))];
            for (int i = 0; i + 1 < lines.Length; i += 2) table[lines[i][PositionOf(lines[i])..]] = lines[i + 1][PositionOf(lines[i + 1])..];
        }
        if (Storage.Read(Storage.MEDIA_RESOURCE, false, LANGUAGE_ARCHIVE) is not { } packs) return table;
        using var archive = new JarInflater(packs);
        if (archive.GetData(CONSOLE_ENTRY) is not { } entry) return table;
        foreach (string line in JString.New(entry).Split('\n'))
            if (line.StartsWith(prefix, StringComparison.Ordinal) && line.LastIndexOf("=>", StringComparison.Ordinal) is > 0 and var arrow
                && Own(line[(arrow + 2)..]) is not "" and var instead)
                table[Own(line[(line.IndexOf(':') is var colon && colon < arrow ? colon + 1 : 0)..arrow])] = instead;
        return table;

        static string Own(string text) => PositionTags().Replace(text.Trim().Trim('"'), "");
    }

    [GeneratedRegex("(<po=[a-z]+>|</po>)")]
    private static partial Regex PositionTags();
}
