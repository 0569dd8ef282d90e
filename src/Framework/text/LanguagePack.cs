namespace ruvod.vavoz.util;

/// <summary>
/// A language that came as a table and lies over the English texts. It is made whole and never changes; the one in
/// force is <see cref="Language.Pack"/>.
/// </summary>
public sealed class LanguagePack
{
    /// <summary>Pictures whose words the game writes itself, in any language.</summary>
    const string WORDLESS_FOLDER = "Pack.lproj/";

    /// <summary>The language, "fr" or "pt-BR".</summary>
    public required string Code { get; init; }

    public required string Title { get; init; }
    public required string Author { get; init; }

    /// <summary>Letters are as large as this, in per cent.</summary>
    public required int Scale { get; init; }

    /// <summary>Where a file's version for this language may lie, the best first.</summary>
    public string[] Folders => field ??= [.. CodeFolders(Code).Select(code => code + "/"), WORDLESS_FOLDER];

    /// <summary>Hongkong and Macao read what was made for Taiwan, Singapore what was made for China.</summary>
    static IEnumerable<string> CodeFolders(string code)
    {
        if (code == "") yield break;
        yield return code;
        if (code is "zh-HK" or "zh-MO") yield return "zh-TW";
        if (code == "zh-SG") yield return "zh-CN";
        if (code.Split('-') is [var language, _, ..]) yield return language;
    }
}
