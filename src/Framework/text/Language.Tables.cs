namespace ruvod.vavoz.util;

// The tables: the game's own, which come with its resources, and behind them the framework's.
public static partial class Language
{
    const string TEXT_FILE = "text.txt", SOFTKEY_FILE = "softkey.txt";

    static readonly TextTable builtInTextTable_ = ReadBuiltIn("English.txt"), builtInSoftLabelTable_ = ReadBuiltIn("EnglishSoftKeys.txt");
    static TextTable? textTable_, softlabelTable_;

    static TextTable ReadBuiltIn(string name)
    {
        using var reader = new StreamReader(typeof(Language).Assembly.GetManifestResourceStream(name)!);
        return new(reader.ReadToEnd().Split('\n').Where(line => !line.StartsWith('#')).Select(Cells));
    }

    static string[] Cells(string line) => line.Replace("\\n", "\n").Split('\t');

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

    /// <summary>Installs the texts of the current language from the packaged tables; without them the framework's own remain.</summary>
    public static void LoadTranslateTable() => TryLoadTranslateTable();

    /// <summary>Both tables or none: what can't be read leaves the old ones.</summary>
    static bool TryLoadTranslateTable()
    {
        try
        {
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

    static string[][]? Rows(JarInflater archive, string file) =>
        archive.GetData(file) is { } text ? [.. JString.New(text).Split('\n').Select(Cells)] : null;
}
