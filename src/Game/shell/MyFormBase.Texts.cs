using System.Globalization;

namespace form;

// Texts in the player's language; numbers and money as he wants to read them.
public partial class MyFormBase
{
    public static string LT(string? text) => Language.LT(text);

    /// <param name="args">Cut at tabs; each part, translated, takes the place of its mark.</param>
    public static string LT(string? text, string args) => Language.LT(text, args);
    public static string LT(string? text, long number) => Language.LT(text, number);
    public static TextFormat LF(string? format) => TextFormat.Create(format);
    public static string Replace(string text, string args) => StringUtil.Replace(text, args)!;

    /// <summary>What people call a row of the building.</summary>
    public static string FloorLabel(int row)
    {
        bool above = row >= Map.OFF_GFLOOR;
        int number = above ? row - Map.OFF_GFLOOR + 1 : Map.OFF_GFLOOR - row;
        if (!Jp()) return LT(above ? "<0>階" : "B<0>F", number);
        return above ? $"{number}F" : $"B{number}F";
    }

    public static string Unit(long value, bool comma) => value.ToString(comma ? "N0" : "D", CultureInfo.InvariantCulture);
    public static string Comma(long value) => Unit(value, true);

    /// <summary>Money in the player's currency and language.</summary>
    /// <param name="unit">Of the value: "万円", "万", "円" or "\".</param>
    public static string YEN(string unit, long value, bool comma = true)
    {
        const int yenOfUnit = 100;
        if (!HasCurrencies) return Unit(unit is "円" or "\\" ? value * yenOfUnit : value, comma) + "G";
        return (unit, ShowsDollars, Jp()) switch
        {
            ("万円" or "万", true, _) => Dollars(value, comma),
            ("万円" or "万", false, false) => "¥" + Unit(value * 10, comma) + "k",
            ("円" or "\\", true, _) => "$" + Unit(value / yenOfUnit, comma),
            ("円" or "\\", false, false) => "¥" + Unit(value, comma),
            ("\\", false, true) => "\\" + Unit(value, comma),
            (_, true, _) => Unit(value / yenOfUnit, comma) + unit,
            _ => Unit(value, comma) + unit,
        };
    }

    public static bool HasCurrencies => AppData.HasCurrencies;
    public static bool ShowsDollars => AppData.ShowsDollars;

    /// <summary>Ten thousand yen are a hundred dollars. The last group is always set off.</summary>
    static string Dollars(long value, bool comma) => value switch
    {
        0 => "$0",
        > -10 and < 10 => $"${value}00",
        _ => $"${Unit(value / 10, comma)},{Math.Abs(value % 10)}00",
    };

    /// <summary>An amount; only Japanese has words for the units.</summary>
    public static string UNI(string unit, long value, bool comma = true) =>
        Language.Japanese() ? Unit(value, comma) + unit :
        unit.Contains('万') ? Unit(value * 10, comma) + "k" : Unit(value, comma);

    public static bool Jp() => Language.Japanese();
    public static bool En() => Language.English();
    public static bool Zh_CN() => Language.GetLanguageCode() == "zh-CN";
    public static bool TH() => Language.GetLanguageCode() == "th";

    /// <summary>Does the game write the words over empty pictures? In every language that came as a table.</summary>
    public static bool LanguageAddVersion() => Language.Pack != null;
}
