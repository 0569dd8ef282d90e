using java.native;

namespace java.util;

/// <summary>A language and a country.</summary>
public sealed record JLocale(string Language, string Country = "")
{
    public static readonly JLocale ENGLISH = new("en"), US = new("en", "US"), UK = new("en", "GB"), CANADA = new("en", "CA"),
        CANADA_FRENCH = new("fr", "CA"), FRANCE = new("fr", "FR"), FRENCH = new("fr"), GERMAN = new("de"), GERMANY = new("de", "DE"),
        ITALIAN = new("it"), ITALY = new("it", "IT"), JAPAN = new("ja", "JP"), JAPANESE = new("ja"), KOREA = new("ko", "KR"),
        KOREAN = new("ko"), CHINESE = new("zh"), CHINA = new("zh", "CN"), PRC = CHINA, SIMPLIFIED_CHINESE = CHINA,
        TAIWAN = new("zh", "TW"), TRADITIONAL_CHINESE = TAIWAN, ROOT = new("");

    static JLocale? defaultLocale;

    /// <summary>The computer's, as it was at the first question.</summary>
    public static JLocale GetDefault()
    {
        if (defaultLocale != null) return defaultLocale;
        var names = JavaPlugin.GetDefaultLocale();
        return defaultLocale = new(names[0], names[1]);
    }

    /// <summary>The next question asks the computer again: a new machine in the same process may speak otherwise.</summary>
    internal static void ForgetDefault() => defaultLocale = null;

    public string GetLanguage() => Language;
    public string GetCountry() => Country;
    public override string ToString() => string.IsNullOrEmpty(Country) ? Language : $"{Language}-{Country}";
}
