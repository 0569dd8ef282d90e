using System.Globalization;
using System.Text;

namespace ruvod.vavoz.util;

/// <summary>
/// Numbers that stand for texts: those below <see cref="USERHEAD"/> come with the program, the others are given out while it
/// runs.
/// </summary>
public static class TextTable
{
    const int USERHEAD = 1_000_000;

    readonly record struct TextData(string? Tag, string? Text);

    // By number, of the user's texts less USERHEAD. Numbers come from files, too, so these are no lists that grow up to them.
    static readonly SortedDictionary<int, TextData> systemTable_ = [], userTable_ = [];
    static string tag_ = "";

    /// <summary>Texts that are registered from now on belong to this group.</summary>
    public static void SetTag(string tag) => tag_ = tag;

    /// <summary>The text's number, as long as it isn't cleared. The same text has another one in each group.</summary>
    public static int Regist(string? text)
    {
        var entry = new TextData(tag_, text);
        int free = 0;
        foreach (var (id, known) in userTable_)
        {
            if (known == entry) return USERHEAD + id;
            if (id == free) free++;
        }
        userTable_[free] = entry;
        return USERHEAD + free;
    }

    public static string? Get(int id) => (id < USERHEAD ? systemTable_.GetValueOrDefault(id) : userTable_.GetValueOrDefault(id - USERHEAD)).Text;

    /// <summary>Forgets the current group's texts; their numbers are given out again.</summary>
    public static void Clear()
    {
        foreach (int id in userTable_.Where(entry => entry.Value.Tag == tag_).Select(entry => entry.Key).ToArray()) userTable_.Remove(id);
    }

    /// <summary>The program's own texts, a line "number, tab, group, tab, text" for each. Other lines are passed over.</summary>
    public static void Load(JarInflater jar)
    {
        const string file = "strtbl.txt";
        systemTable_.Clear();
        if (!jar.Exist(file)) return;
        foreach (string line in Encoding.UTF8.GetString(jar.GetData(file)!).Split('\n'))
        {
            string[] parts = line.Split('\t', 3);
            if (parts.Length == 3 && int.TryParse(parts[0], CultureInfo.InvariantCulture, out int id) && id is >= 0 and < USERHEAD)
                systemTable_[id] = new(WithBreaks(parts[1]), WithBreaks(parts[2]));
        }
    }

    static string WithBreaks(string text) => text.Replace("\\n", "\n");

    /// <summary>The texts given out while the program ran.</summary>
    public static void Serialize(OutputStream stream)
    {
        StreamUtil.WriteInt(stream, userTable_.Count);
        foreach (var (id, entry) in userTable_)
        {
            StreamUtil.WriteInt(stream, id);
            StreamUtil.WriteString(stream, entry.Tag);
            StreamUtil.WriteString(stream, entry.Text);
        }
    }

    public static void Deserialize(InputStream stream)
    {
        userTable_.Clear();
        if (stream.Available() < 1) return;
        for (int count = StreamUtil.ReadInt(stream); count > 0; count--)
        {
            int id = StreamUtil.ReadInt(stream);
            if (id is < 0 or > int.MaxValue - USERHEAD) throw new IllegalFileException($"text {id}");
            userTable_[id] = new(StreamUtil.ReadString(stream), StreamUtil.ReadString(stream));
        }
    }
}
