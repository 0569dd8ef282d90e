namespace ruvod.vavoz.util;

public static class MD5
{
    /// <summary>The digest in lower-case hexadecimal.</summary>
    public static string GetValue(byte[] buf) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(buf));
}
