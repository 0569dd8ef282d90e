namespace ruvod.vavoz.ui;

// The lists of a set: a line a thing, "number tab file,option,option" or without a number.
public partial class ResourceManager
{
    public const int RES_IMAGE = 0, RES_SEB = 1, RES_SOUND = 2, RES_FIGURE = 3, RES_ACT_TABLE = 4, RES_TEXTURE = 5, RES_GROUP = 6;

    public static readonly string[] LIST_FILE = ["img.inf", "seb.inf", "snd.inf", "fig.inf", "act.inf", "tex.inf", "grp.inf"];

    readonly string[] listFile_;

    /// <summary>A list a kind. Once the set is loaded, a line stands at its number, without it.</summary>
    public string[][] list_ = [.. LIST_FILE.Select(_ => Array.Empty<string>())];

    static string GetListName(string? list, int kind) => list == null ? LIST_FILE[kind] : list == "" || list.Contains('.') ? list : list + ".inf";

    /// <summary>Other lines for a kind, before the set is loaded.</summary>
    public void SetLoadFileList(int type, string[]? list)
    {
        loadNum_ -= list_[type].Length;
        list_[type] = [.. (list ?? []).Select(line => line.Trim())];
        loadNum_ += list_[type].Length;
    }

    /// <summary>The list of a language may leave out what is the same in all of them, and leave lines empty for it.</summary>
    static string[] ReadList(JarInflater jar, string file)
    {
        if (file == "" || StringUtil.LoadStringArray(jar, file) is not { } lines) return [];
        if (Language.Pack == null) return lines;
        Language.UseResourceLanguage = false;
        try
        {
            var own = Numbered(lines).Where(line => line.Text != "").ToArray();
            var missing = Numbered(StringUtil.LoadStringArray(jar, file) ?? []).Where(line => line.Text != "").ExceptBy(own.Select(line => line.Number), line => line.Number);
            return [.. own.Concat(missing).Select(line => $"{line.Number}\t{line.Text}")];
        }
        catch (FormatException e)
        {
            Log.Info(e);
            return lines;
        }
        finally
        {
            Language.UseResourceLanguage = true;
        }
    }

    /// <summary>Lines without a number take the free ones in order.</summary>
    static (int Number, string Text)[] Numbered(string[] lines)
    {
        var parsed = Array.ConvertAll(lines, line => line.Split('\t') is [var number, var text, ..] ? (JInteger.ParseInt(number.Trim()), text.Trim()) : (-1, line.Trim()));
        var used = parsed.Select(line => line.Item1).ToHashSet();
        int next = 0;
        return Array.ConvertAll(parsed, line =>
        {
            if (line.Item1 >= 0) return line;
            while (used.Contains(next)) next++;
            return (next++, line.Item2);
        });
    }

    /// <summary>The lines of a loaded set.</summary>
    static (int Number, string Text)[] Placed(string[] lines) => [.. lines.Select((text, number) => (number, text))];

    static int CountNumbers((int Number, string Text)[] lines) => lines.Select(line => line.Number + 1).DefaultIfEmpty(0).Max();

    static string[] Place((int Number, string Text)[] lines)
    {
        var list = new string[CountNumbers(lines)];
        Array.Fill(list, "");
        foreach (var (number, text) in lines) list[number] = text;
        return list;
    }

    /// <summary>Files that begin with "../" lie in a second archive.</summary>
    static bool IsElsewhere(string file) => file.StartsWith("../", StringComparison.Ordinal) || file.StartsWith(@"..\", StringComparison.Ordinal);

    /// <summary>Is it the turn of this line?</summary>
    public bool CheckFileEffective(string? file) => !string.IsNullOrEmpty(file) && IsElsewhere(file) == loaded_;

    public static string GetFileName(string file) => (IsElsewhere(file) ? file[(file.LastIndexOfAny(['/', '\\']) + 1)..] : file).Trim();
}
