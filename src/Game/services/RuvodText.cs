namespace system;

/// <summary>Texts of the online screens: from the language's tables, else from a table of the game's own.</summary>
public static class RuvodText
{
    /// <summary>Rows of a Japanese text and its translation. All texts stand in the language's tables, so it is empty.</summary>
    public static readonly string[][] TRANSLATE_TABLE = [];

    static readonly Lazy<Dictionary<string, string>> table_ = new(() =>
        TRANSLATE_TABLE.Where(row => row.Length > 1).DistinctBy(row => Lines(row[0])).ToDictionary(row => Lines(row[0]), row => Lines(row[1])));

    static string Lines(string text) => text.Replace("\n", "<br>", StringComparison.Ordinal);

    public static string LT(string text)
    {
        string translated = Language.TranslateText(text, true) ?? text;
        return translated != text || Language.Japanese() ? translated : table_.Value.GetValueOrDefault(Lines(text), text);
    }

    /// <param name="arg">Cut at tabs; each part, translated, takes the place of its mark.</param>
    public static string LT(string text, string arg) => StringUtil.Replace(LT(text), arg)!;
    public static string LT(string text, int arg) => LT(text, JInteger.ToString(arg));
}
