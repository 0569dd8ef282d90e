using System.Text;

namespace ruvod.vavoz.plugin.util;

/// <summary>
/// Texts handed over as one: each in quotes, null as nothing. The encoders put the comma outermost, the decoders
/// innermost; both are what the other side speaks, so nested arrays don't come back as they were.
/// </summary>
public static class StringUtil
{
    const string ESCAPES = ",&@\\";

    static string Escape(string? text)
    {
        if (text == null) return "";
        var token = new StringBuilder("\"");
        foreach (char c in text)
        {
            if (ESCAPES.Contains(c)) token.Append('\\');
            token.Append(c);
        }
        return token.Append('"').ToString();
    }

    static string? Unescape(string token)
    {
        if (token == "") return null;
        var text = new StringBuilder();
        for (int i = 1; i < token.Length - 1; i++) text.Append(ESCAPES.Contains(token[i]) ? token[++i] : token[i]);
        return text.ToString();
    }

    static string[] Split(string src, char sep)
    {
        var parts = new List<string>();
        int start = 0;
        for (int i = 0; i < src.Length; i++)
        {
            if (src[i] == '\\') i++;
            else if (src[i] == sep)
            {
                parts.Add(src[start..i]);
                start = i + 1;
            }
        }
        parts.Add(src[start..]);
        return [.. parts];
    }

    public static string? GetString(string?[]? array) => Join(array, ',');
    public static string? GetString(string?[]?[]? array) => array == null ? null : string.Join(',', array.Select(inner => Join(inner, '&')));

    public static string? GetString(string?[]?[]?[]? array) => array == null ? null
        : string.Join(',', array.Select(middle => middle == null ? null : string.Join('&', middle.Select(inner => Join(inner, '@')))));

    static string? Join(string?[]? array, char separator) => array == null ? null : string.Join(separator, array.Select(Escape));

    public static string?[]? GetStrArray(string? src) => src == null ? null : [.. Split(src, ',').Select(Unescape)];
    public static string?[]?[]? GetStrArray2(string? src) => src == null ? null : [.. Split(src, '&').Select(GetStrArray)];
    public static string?[]?[]?[]? GetStrArray3(string? src) => src == null ? null : [.. Split(src, '@').Select(GetStrArray2)];
}
