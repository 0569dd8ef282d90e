using System.Text;

namespace ruvod.vavoz.util;

/// <summary>Bytes as letters that every way lets through. Texts travel in UTF-8.</summary>
public static class Base64
{
    public static string Encode(byte[] bytes) => Convert.ToBase64String(bytes);
    public static string Encode(string str) => Encode(Encoding.UTF8.GetBytes(str));

    /// <summary>Null for a text that isn't one.</summary>
    public static byte[]? Decode(string? str)
    {
        try
        {
            return str == null ? null : Convert.FromBase64String(str);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    public static byte[]? Decode(byte[] bytes) => Decode(Encoding.UTF8.GetString(bytes));
}
