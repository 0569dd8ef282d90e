namespace ruvod.vavoz.util;

// The tables: the game's own, which come with its resources, and behind them the framework's.
public static partial class Language
{
    const string TEXT_FILE = "text.txt", SOFTKEY_FILE = "softkey.txt";

    const string BUILTIN_TEXTS = "English.txt", BUILTIN_SOFTLABELS = "EnglishSoftKeys.txt";

    static readonly Translations builtInTextTable_ = new(BuiltInLines(BUILTIN_TEXTS).Select(Cells)),
        builtInSoftLabelTable_ = new(BuiltInLines(BUILTIN_SOFTLABELS).Select(Cells));
    static Translations? textTable_, softlabelTable_;
    static Action? translateTableMethod_;

    static IEnumerable<string> BuiltInLines(string name)
    {
        using var reader = new StreamReader(typeof(Language).Assembly.GetManifestResourceStream(name)!);
        return reader.ReadToEnd().Split('\n').Where(line => line != "" && line[0] != '#');
    }

    /// <summary>The framework's own texts as lines of one file: language packs translate them like any other.</summary>
    /// <param name="texts">So many are texts; the labels of soft keys follow.</param>
    internal static string[] BuiltInLines(out int texts)
    {
        string[] lines = [.. BuiltInLines(BUILTIN_TEXTS)];
        texts = lines.Length;
        return [.. lines, .. BuiltInLines(BUILTIN_SOFTLABELS)];
    }

    /// <summary>The English of a text of the framework, whatever the game speaks.</summary>
    internal static string BuiltInEnglish(string text) => builtInTextTable_.TryGet(text, out string english) ? english : text;

    internal static string[] Cells(string line) => line.Replace("\\n", "\n").Split('\t');

    public static void SetTextTable(string[]?[]? rows)
    {
        textTable_ = rows == null ? null : new(rows);
        ClearCache();
    }

    public static void SetSoftLabelTable(string[]?[]? rows)
    {
        softlabelTable_ = rows == null ? null : new(rows);
        ClearCache();
    }

    public static void ClearTextTable() => SetTextTable(null);
    public static void ClearSoftLabelTable() => SetSoftLabelTable(null);

    /// <summary>For a game that keeps its texts elsewhere.</summary>
    public static void RegistTranslateTable(Action? method) => translateTableMethod_ = method;

    /// <summary>Installs the texts of the current language from the packaged tables; without them the framework's own remain.</summary>
    public static void LoadTranslateTable()
    {
        if (!chosen_) Choose();
        LoadTables();
    }

    /// <summary>Both tables or none: what can't be read leaves the old ones.</summary>
    static bool LoadTables()
    {
        try
        {
            if (translateTableMethod_ != null)
            {
                translateTableMethod_();
                return true;
            }
            if (AssetReader.GetData("xls.dat") is not { } data) return true;
            using var archive = new JarInflater(data);
            var (texts, labels) = (Rows(archive, TEXT_FILE), Rows(archive, SOFTKEY_FILE));
            SetTextTable(texts);
            SetSoftLabelTable(labels);
            return true;
        }
        catch (Exception e)
        {
            Log.Error("texts can't be read", e);
            return false;
        }
    }

    static string[][]? Rows(JarInflater archive, string file)
    {
        if (Lines() is not { } lines) return null;
        if (Pack is { } pack)
        {
            archive.UseLanguagePack = false;
            pack.FillGaps(lines, Lines()!);
            archive.UseLanguagePack = true;
        }
        return [.. lines.Select(Cells)];

        string[]? Lines() => archive.GetData(file) is { } text ? JString.New(text).Split('\n') : null;
    }
}
