using System.Globalization;
using System.Text;

namespace java.lang;

/// <summary>Makes strings from bytes and values.</summary>
public static class JString
{
    static ReadOnlySpan<byte> Mark => [0xEF, 0xBB, 0xBF];

    public static string New() => "";
    public static string New(string value) => value;
    public static string New(byte[] bytes) => Encoding.UTF8.GetString(WithoutMark(bytes));
    public static string New(byte[] bytes, int off, int len) => Encoding.UTF8.GetString(bytes, off, len);
    public static string New(byte[] bytes, int off, int len, string enc) => Decode(bytes.AsSpan(off, len), enc);

    public static string New(byte[] bytes, string enc) =>
        IsShiftJis(enc) ? ShiftJis.Decode(bytes) : Decode(WithoutMark(bytes), enc);

    static ReadOnlySpan<byte> WithoutMark(byte[] bytes) => bytes.AsSpan().StartsWith(Mark) ? bytes.AsSpan(Mark.Length) : bytes;

    static bool IsShiftJis(string enc) => enc.Equals("Shift_JIS", StringComparison.OrdinalIgnoreCase);

    static string Decode(ReadOnlySpan<byte> bytes, string enc) =>
        IsShiftJis(enc) ? ShiftJis.Decode(bytes) : Encodings.Get(enc).GetString(bytes);

    public static string ValueOf(bool b) => b ? "True" : "False";
    public static string ValueOf(char c) => c.ToString();
    public static string ValueOf(char[]? data) => new(data);
    public static string ValueOf(char[] data, int offset, int count) => new(data, offset, count);
    public static string ValueOf(int i) => i.ToString(CultureInfo.InvariantCulture);
    public static string ValueOf(long l) => l.ToString(CultureInfo.InvariantCulture);
    public static string ValueOf(double d) => d.ToString(CultureInfo.InvariantCulture);
    public static string ValueOf(float f) => f.ToString(CultureInfo.InvariantCulture);
    public static string ValueOf(object? obj) => obj == null ? "null" : obj.ToString() ?? "";

    public static string GetSJIS(byte[] sjis_bytes, int offset, int length) => ShiftJis.Decode(sjis_bytes.AsSpan(offset, length));

    /// <summary>The character of one Shift_JIS code, 0 when there is none.</summary>
    public static char GetUnicode(int sjis) => ShiftJis.Character(sjis);
}
