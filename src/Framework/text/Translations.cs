using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

/// <summary>Texts by their Japanese key. Keys that differ only in how they write a colour or a line break are one.</summary>
sealed partial class Translations
{
    readonly Dictionary<string, string> texts_ = new(StringComparer.Ordinal);

    public Translations(IEnumerable<string[]?> rows)
    {
        foreach (var row in rows)
            if (row?.Length >= 2) texts_.TryAdd(Normalize(WithoutPosition(row[0])), WithoutPosition(row[1]).Replace('\\', '¥'));
    }

    public bool TryGet(string key, out string text) => texts_.TryGetValue(key, out text!);

    /// <summary>The one notation under which a text is kept and looked for.</summary>
    public static string Normalize(string key)
    {
        key = key.Replace('\\', '¥').Replace("\r\n", "<br>").Replace("\n", "<br>").Replace('～', '〜');
        return key.Contains("<co=") ? ColorTag().Replace(key, tag => $"<co={Hex(tag.Groups[1].Value)}>") : key;
    }

    static string Hex(string color)
    {
        var parts = color.Split(',');
        if (parts.Length != 3) return color.ToLowerInvariant();
        return string.Concat(parts.Select(part => (int.TryParse(part, out int value) ? value : 0).ToString("x2")));
    }

    /// <summary>The place belongs to the text on the screen, not to the table.</summary>
    public static string WithoutPosition(string text) => text[PositionLength(text)..];

    /// <summary>Of the tag at the beginning that places the text.</summary>
    public static int PositionLength(string text) => text.StartsWith("<po=", StringComparison.Ordinal) ? text.IndexOf('>') + 1 : 0;

    [GeneratedRegex("<co=([0-9A-Fa-f, ]+)>")]
    private static partial Regex ColorTag();
}
