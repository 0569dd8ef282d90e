using System.Text;

namespace java.lang;

/// <summary>
/// Decodes Japanese text as Windows writes it, with the special characters that some makers added twice.
/// Unknown and cut codes become the replacement character.
/// </summary>
static class ShiftJis
{
    const char Unknown = '\uFFFD';

    static readonly char[] Table = MakeTable();

    static bool IsLead(int b) => b is >= 0x81 and <= 0x9F or >= 0xE0 and <= 0xFC;

    public static char Character(int code) => code is >= 0 and <= 0xFFFF ? Table[code] : '\0';

    public static string Decode(ReadOnlySpan<byte> bytes)
    {
        var text = new StringBuilder(bytes.Length);
        for (int i = 0; i < bytes.Length; i++)
        {
            int code = bytes[i];
            if (IsLead(code) && i + 1 < bytes.Length) code = code << 8 | bytes[++i];
            text.Append(code == 0 || Table[code] != '\0' ? Table[code] : Unknown);
        }
        return text.ToString();
    }

    static char[] MakeTable()
    {
        var table = new char[0x10000];
        var system = Encodings.Windows932;
        for (int code = 1; code < 0x10000; code++)
        {
            int lead = code >> 8;
            bool single = lead == 0 && code is < 0x80 or >= 0xA1 and <= 0xDF;
            // The rows of private characters belong to nobody.
            if (!single && (!IsLead(lead) || lead is >= 0xF0 and <= 0xF9)) continue;
            string text = system.GetString(single ? [(byte)code] : [(byte)lead, (byte)code]);
            if (text.Length == 1 && text[0] is not Unknown and not '\u30FB' and not '?' || code is 0x3F or 0x8145) table[code] = text[0];
        }
        AddDoubles(table);
        return table;
    }

    static void AddDoubles(char[] table)
    {
        static IEnumerable<int> Codes(int first, int last)
        {
            for (int code = first; code <= last; code++)
                if ((code & 0xFF) is >= 0x40 and <= 0x7E or >= 0x80 and <= 0xFC) yield return code;
        }
        foreach (var (code, same) in Codes(0xED40, 0xEEEC).Zip(Codes(0xFA5C, 0xFC4B))) table[code] = table[same];
        for (int i = 0; i < 10; i++)
        {
            table[0xEEEF + i] = (char)(0x2170 + i);
            table[0xFA4A + i] = (char)(0x2160 + i);
        }
        ReadOnlySpan<(int Code, int Character)> rest =
        [
            (0xEEF9, 0xFFE2), (0xEEFA, 0xFFE4), (0xEEFB, 0xFF07), (0xEEFC, 0xFF02),
            (0xFA54, 0xFFE2), (0xFA58, 0x3231), (0xFA59, 0x2116), (0xFA5A, 0x2121), (0xFA5B, 0x2235),
            (0x8790, 0x2252), (0x8791, 0x2261), (0x8792, 0x222B), (0x8795, 0x221A), (0x8796, 0x22A5),
            (0x8797, 0x2220), (0x879A, 0x2235), (0x879B, 0x2229), (0x879C, 0x222A),
        ];
        foreach (var (code, character) in rest) table[code] = (char)character;
    }
}
