using System.Text;
using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

// Stored texts can be shown in other words: a table that came with the program says which. Records keep the stored ones.
// A developer's build writes down what isn't in the table yet, for translators.
public static partial class StreamUtil
{
    const string TRANSLATE_TABLE = "translate_table.txt";
    const int LongestTranslated = 127;

    static readonly Lock translateLock_ = new();
    static Dictionary<string, string>? translateTable_;
    static HashSet<string> translateTableRev_ = [];

    /// <summary>Off while records are packed that others will read.</summary>
    public static bool TranslateEnable { get; set; } = true;

    internal static void InitStaticFields() => (translateTable_, TranslateEnable) = (null, true);

    /// <summary>What to show for a stored text.</summary>
    public static string? ReadTranslate(string? s)
    {
        if (!TranslateEnable) return s;
        lock (translateLock_)
            return IsTranslated(s) && TranslateTable().TryGetValue(TableForm(s), out string? shown) ? shown.Replace("\\n", "\n").Replace("\\t", "\t") : s;
    }

    /// <summary>Writes down a text that the table doesn't have.</summary>
    public static void WriteTranslate(string? s)
    {
        if (!Config.DEBUG || !TranslateEnable || !IsTranslated(s)) return;
        string text = TableForm(s);
        lock (translateLock_)
        {
            var table = TranslateTable();
            if (table.ContainsKey(text) || translateTableRev_.Contains(text)) return;
            Log.Info($"{s.Length}:{text}");
            table[text] = text;
            translateTableRev_.Add(text);
            Storage.Write(Storage.MEDIA_DATAFOLDER, false, TRANSLATE_TABLE, Encoding.UTF8.GetBytes(string.Join('\n', table.Select(row => $"{row.Key}\t{row.Value}"))));
        }
    }

    static Dictionary<string, string> TranslateTable()
    {
        if (translateTable_ != null) return translateTable_;
        (translateTable_, translateTableRev_) = ([], []);    // at once: reading the file may read texts
        try
        {
            byte[]? data = Config.DEBUG ? Storage.Read(Storage.MEDIA_DATAFOLDER, false, TRANSLATE_TABLE) : null;
            data ??= Storage.Read(Storage.MEDIA_RESOURCE, false, TRANSLATE_TABLE);
            foreach (string line in Encoding.UTF8.GetString(data ?? []).Split('\n'))
            {
                if (line.Split('\t') is not [var stored, var shown, ..]) continue;
                translateTable_[stored] = shown;
                translateTableRev_.Add(shown);
            }
        }
        catch (Exception e)
        {
            Log.Info(e);
        }
        return translateTable_;
    }

    /// <summary>Long texts, numbers, addresses and the numbers of orders aren't words to translate.</summary>
    static bool IsTranslated([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] string? s) =>
        s is { Length: <= LongestTranslated } && !NumberOrAddress().IsMatch(s);

    [GeneratedRegex(@"^([0-9]*\z|https?://|GPA\.)")]
    private static partial Regex NumberOrAddress();

    static string TableForm(string s) => s.Replace("\r\n", "\n").Replace("\n", "\\n").Replace("\t", "\\t").Replace("\b", "");
}
