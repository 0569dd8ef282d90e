using System.Text;

namespace java.lang;

/// <summary>Operations on strings; indexes count 16-bit units.</summary>
public static class StringEx
{
    public static char CharAt(string str, int index) => str[index];
    public static int Length(string? str) => str?.Length ?? 0;
    public static string SubstringJ(string str, int beginIndex, int endIndex) => str.Substring(beginIndex, endIndex - beginIndex);
    public static string SubstringJ(string str, int beginIndex) => str[beginIndex..];
    public static int IndexOf(string str, int ch) => str.IndexOf((char)ch);
    public static int IndexOf(string str, int ch, int fromIndex) => str.IndexOf((char)ch, fromIndex);
    public static int LastIndexOf(string str, int ch) => str.LastIndexOf((char)ch);
    public static int LastIndexOf(string str, int ch, int fromIndex) => str.LastIndexOf((char)ch, fromIndex);

    public static bool StartsWith(string str, string prefix, int toffset) =>
        prefix == "" || (toffset <= str.Length && str.AsSpan(toffset).StartsWith(prefix, StringComparison.Ordinal));

    public static bool EqualsIgnoreCase(string? str, string? anotherString) => string.Equals(str, anotherString, StringComparison.OrdinalIgnoreCase);
    public static string ToLowerCase(string str) => str.ToLowerInvariant();
    public static string ToUpperCase(string str) => str.ToUpperInvariant();
    public static byte[] GetBytes(string str) => Encoding.UTF8.GetBytes(str);
    public static byte[] GetBytes(string str, string enc) => Encodings.Get(enc).GetBytes(str);
}
