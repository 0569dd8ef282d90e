using System.Globalization;
using System.Text;

namespace java.net;

/// <summary>Text for addresses. All but five characters are escaped, letters and digits too.</summary>
public static class URLEncoder
{
    const string Plain = "*-._";

    public static string Encode(string s) => Encode(s, "UTF-8");

    public static string Encode(string s, string enc)
    {
        var encoding = Encodings.Get(enc);
        var text = new StringBuilder();
        foreach (var rune in s.EnumerateRunes())
        {
            string character = rune.ToString();
            if (character == " ") text.Append('+');
            else if (Plain.Contains(character, StringComparison.Ordinal)) text.Append(character);
            else
                foreach (byte b in encoding.GetBytes(character)) text.Append(CultureInfo.InvariantCulture, $"%{b:X2}");
        }
        return text.ToString();
    }
}
