namespace ruvod.vavoz.util;

public static partial class Language
{
    public static string? TranslateText(string? text, bool layout) => text;
    public static string LT(string text, string args) => StringUtil.Replace(text, args) ?? "";
    public static byte[] ConvertLanguagePack(string name, byte[] data) => data;

    public static string GetLanguageCode() => Machine.Current.Device.Language;
    public static bool JapanesePackage() => true;
    public static bool TranslateEnable { get; set; }
    public static void Init() { }

    /// <summary>Folders in which a file's version for the player's language lies, the best first.</summary>
    public static IEnumerable<string> GetResourceFolders() => [];
}
