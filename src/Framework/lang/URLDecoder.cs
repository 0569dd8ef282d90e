using System.Globalization;

namespace java.net;

public static class URLDecoder
{
    public static string Decode(string s) => Decode(s, "UTF-8");

    public static string Decode(string s, string enc)
    {
        var encoding = Encodings.Get(enc);
        var bytes = new MemoryStream();
        for (int i = 0; i < s.Length; i++)
        {
            if (s[i] == '%')
            {
                bytes.WriteByte(byte.Parse(s.Substring(i + 1, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture));
                i += 2;
                continue;
            }
            // Both halves of a large character belong together.
            int units = i + 1 < s.Length && char.IsSurrogatePair(s[i], s[i + 1]) ? 2 : 1;
            bytes.Write(encoding.GetBytes(s[i] == '+' ? " " : s.Substring(i, units)));
            i += units - 1;
        }
        return encoding.GetString(bytes.ToArray());
    }
}
