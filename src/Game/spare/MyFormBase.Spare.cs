namespace form;

// Windows whose content has several pages, which look like all others, and more forms and languages. Nothing calls these.
public partial class MyFormBase
{
    public int[] DrawWindow(Graphics g, int width, int height, string title, int sideSpace, int topSpace, int bottomSpace, int flag, int page, int pageMax) =>
        DrawWindow(g, width, height, title, sideSpace, topSpace, bottomSpace, flag);

    public int[] DrawWindow(Graphics g, int width, int height, string title, int sideSpace, int topSpace, int bottomSpace, int barArwSpace, int flag, int page, int pageMax) =>
        DrawWindow(g, width, height, title, sideSpace, topSpace, bottomSpace, barArwSpace, flag);

    public static string Replace(string text, string from, string to) => text.Replace(from, to, StringComparison.Ordinal);

    /// <summary>Filled on the left up to a width.</summary>
    public static string Format(string s, int len, char fill = ' ') => StringUtil.FormatString(s, len, fill);
    public static string Format(long v, int len, char fill = ' ') => Format(Unit(v, false), len, fill);

    public static bool Korea() => Language.GetLanguageCode() == "ko";
    public static bool Zh() => Language.GetLanguageCode() == "zh";
    public static bool DE() => Language.GetLanguageCode() == "de";
    public static bool RU() => Language.GetLanguageCode() == "ru";
    public static bool FR() => Language.GetLanguageCode() == "fr";
    public static bool PT() => Language.GetLanguageCode() == "pt";
}
