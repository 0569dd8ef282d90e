using System.Buffers;
using System.Text;
using System.Text.RegularExpressions;
using System.Text.Unicode;

namespace ruvod.vavoz.util;

/// <summary>Texts: from bytes, with placeholders, in parts, in columns.</summary>
public static partial class StringUtil
{
    const char Unreadable = '\uFFFD';

    /// <summary>Placeholders never give "さんさん", however the names end.</summary>
    public static bool SanSanRemove { get; set; }

    [GeneratedRegex("(さん(</co>)?)さん", RegexOptions.CultureInvariant)]
    private static partial Regex DoubledHonorific { get; }

    public static string GetString(byte[] bytes) => GetCode(bytes) is { } code ? JString.New(bytes, code) : JString.New(bytes);

    /// <summary>
    /// The encoding's name, guessed for bytes that aren't UTF-8; null when nothing fits. One unknown character doesn't make
    /// a whole text unreadable.
    /// </summary>
    public static string? GetCode(byte[] bytes)
    {
        if (Utf8.IsValid(bytes)) return "UTF-8";
        if (Reads(bytes, "Shift_JIS")) return "Shift_JIS";
        for (int i = 0; i + 1 < bytes.Length; i++)
            if (bytes[i] == 0 && bytes[i + 1] < 0x80) return "UTF-16";
        if (bytes.Any(b => b is <= 0x06 or 0x7F or 0xFF)) return null;    // no text at all
        if (SwitchesCharacterSets(bytes)) return "JIS";
        int utf8 = CountFitting(bytes, Utf8Length), shiftJis = CountFitting(bytes, ShiftJisLength);
        if (utf8 == 0 && shiftJis == 0) return null;
        return utf8 > shiftJis || utf8 == shiftJis && !Config.IsOldPhone ? "UTF-8" : "Shift_JIS";
    }

    /// <summary>How many bytes the character of several bytes takes that a text begins with; 0 when it is none.</summary>
    delegate int CharacterLength(ReadOnlySpan<byte> text);

    static int CountFitting(ReadOnlySpan<byte> bytes, CharacterLength measure)
    {
        int fitting = 0;
        for (int i = 0, length; i < bytes.Length; i += Math.Max(length, 1)) fitting += length = measure(bytes[i..]);
        return fitting;
    }

    static int Utf8Length(ReadOnlySpan<byte> text) =>
        Rune.DecodeFromUtf8(text, out _, out int length) == OperationStatus.Done && length > 1 ? length : 0;

    static int ShiftJisLength(ReadOnlySpan<byte> text) =>
        text is [>= 0x81 and <= 0x9F or >= 0xE0 and <= 0xFC, >= 0x40 and <= 0x7E or >= 0x80 and <= 0xFC, ..] ? 2 : 0;

    /// <summary>Older Japanese mail names its character sets after an escape.</summary>
    static bool SwitchesCharacterSets(ReadOnlySpan<byte> bytes) =>
        bytes.IndexOf("\e$@"u8) >= 0 || bytes.IndexOf("\e$B"u8) >= 0 || bytes.IndexOf("\e$(D"u8) >= 0
        || bytes.IndexOf("\e(J"u8) >= 0 || bytes.IndexOf("\e(B"u8) >= 0 || bytes.IndexOf("\e(I"u8) >= 0;

    static bool Reads(byte[] bytes, string code) => !JString.New(bytes, code).Contains(Unreadable);

    /// <summary>Fills "&lt;0&gt;", "&lt;1&gt;" … with the translated, tab-separated arguments.</summary>
    public static string? Replace(string? value, string? args)
    {
        if (value == null || string.IsNullOrEmpty(args)) return value;
        string[] parts = args.Split('\t');
        for (int i = 0; i < parts.Length; i++)
        {
            string argument = Language.TranslateText(parts[i], false) ?? "";
            bool mend = SanSanRemove && !DoubledHonorific.IsMatch(value) && !DoubledHonorific.IsMatch(argument);
            value = value.Replace($"<{i}>", argument, StringComparison.Ordinal);
            if (mend) value = DoubledHonorific.Replace(value, "$1");
        }
        return value;
    }

    public static string? Replace(string? value, string? oldStr, string? newStr) =>
        value == null || oldStr == null || newStr == null ? value : value.Replace(oldStr, newStr, StringComparison.Ordinal);

    public static string[] Split(string? value, string sep) => Split(value, sep, true, false, false);
    public static string[] Split(string? value, string sep, bool zeroSkip) => Split(value, sep, true, zeroSkip, false);

    /// <summary>With <paramref name="escape"/> a backslash keeps the separator behind it in the part.</summary>
    public static string[] Split(string? text, string sep, bool trim, bool excludeZeroLength, bool escape)
    {
        ArgumentException.ThrowIfNullOrEmpty(sep);
        if (string.IsNullOrEmpty(text)) return [];
        var parts = new List<string>();
        string prefix = "";
        for (int start = 0; start >= 0;)
        {
            int end = text.IndexOf(sep, start, StringComparison.Ordinal);
            if (escape && end >= 0 && IsEscaped(text, start, end))
            {
                prefix += text[start..(end - 1)] + sep;
                start = end + sep.Length;
                continue;
            }
            string part = prefix + (end < 0 ? text[start..] : text[start..end]);
            if (escape) part = Escape(part);
            if (trim) part = Trim(part);
            if (part != "" || !excludeZeroLength) parts.Add(part);
            prefix = "";
            start = end < 0 ? -1 : end + sep.Length;
        }
        return [.. parts];
    }

    static bool IsEscaped(string text, int start, int at)
    {
        int backslashes = 0;
        while (at - backslashes > start && text[at - backslashes - 1] == '\\') backslashes++;
        return backslashes % 2 != 0;
    }

    static string Trim(string text)
    {
        int start = 0, end = text.Length;
        while (start < end && text[start] <= ' ') start++;
        while (start < end && text[end - 1] <= ' ') end--;
        return text[start..end];
    }

    /// <summary>Resolves "\t", "\n" and "\\"; any other escaped character is dropped.</summary>
    public static string Escape(string text)
    {
        if (!text.Contains('\\')) return text;
        var result = new StringBuilder(text.Length);
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] != '\\') result.Append(text[i]);
            else if (++i < text.Length && text[i] is 't' or 'n' or '\\')
                result.Append(text[i] switch { 't' => '\t', 'n' => '\n', _ => '\\' });
        }
        return result.ToString();
    }

    public static string Join(string sep, params object?[] args)
    {
        var text = new StringBuilder();
        Join(text, sep, args);
        return text.ToString();
    }

    static void Join(StringBuilder text, string sep, Array args)
    {
        foreach (object? argument in args)
        {
            if (argument is Array inner)
            {
                Join(text, sep, inner);
                continue;
            }
            if (text.Length > 0) text.Append(sep);
            text.Append(argument);
        }
    }

    /// <summary>Padded to a width that counts UTF-8 bytes; <paramref name="left"/> puts the value to the left.</summary>
    public static string FormatString(string value, int len, char padding = ' ', bool left = false)
    {
        int missing = len - Encoding.UTF8.GetByteCount(value), each = Encoding.UTF8.GetByteCount([padding]);
        if (missing <= 0) return value;
        var pad = new string(padding, (missing + each - 1) / each);
        return left ? value + pad : pad + value;
    }

    public static string FormatString(long value, int len, char padding = ' ', bool left = false) =>
        FormatString(JLong.ToString(value), len, padding, left);

    public static string Format(long value, int len, char padding = ' ', bool left = false) => FormatString(value, len, padding, left);

    /// <summary>Printable ASCII in full width.</summary>
    public static string ToWideString(string text) =>
        string.Create(text.Length, text, (wide, source) =>
        {
            for (int i = 0; i < wide.Length; i++) wide[i] = source[i] is > ' ' and <= '~' ? (char)(source[i] + 0xFEE0) : source[i];
        });

    public static int[] SplitIntegers(string src, string sep) => [.. Split(src, sep, true, true, false).Select(part => JInteger.ParseInt(part))];

    /// <summary>The lines of an archive's entry, null when it is missing.</summary>
    public static string[]? LoadStringArray(JarInflater jar, string fileName, bool zeroSkip = false)
    {
        using var stream = jar.GetInputStream(fileName);
        return stream == null ? null : LoadStringArray(stream, zeroSkip);
    }

    public static string[] LoadStringArray(InputStream stream, bool zeroSkip = false) =>
        Split(JString.New(StreamUtil.Read(stream)), "\n", false, zeroSkip, false);
}
