using System.Globalization;
using System.Text.RegularExpressions;

namespace ruvod.vavoz.plugin;

/// <summary>
/// Tables of named values: integers, texts, bytes and nulls. A table is one entry of the player's files, its rows one after
/// the other, and what is written is there when the call returns. UI thread.
/// </summary>
static partial class TableStore
{
    const string Folder = "sql/";
    const int Integer = 0, Text = 1, Bytes = 2, Null = 3;

    /// <summary>A name and the text that its value must read as.</summary>
    readonly record struct Comparison(string Name, string Value);

    [GeneratedRegex("""^\s*(?<name>\w+)\s*=\s*(?:(?<number>-?\d+)|'(?<text>(?:[^']|'')*)'|(?<argument>\?))\s*(?<and>AND\b|$)""", RegexOptions.CultureInvariant | RegexOptions.IgnoreCase)]
    private static partial Regex NextComparison { get; }

    public static void Insert(string table, Dictionary<string, object?> row) => Write(table, [.. Read(table), row]);

    public static void Update(string table, Dictionary<string, object?> values, string? where, string[]? whereArgs)
    {
        var condition = Parse(where, whereArgs);
        var rows = Read(table);
        foreach (var row in rows.Where(row => Fits(row, condition)))
            foreach (var (name, value) in values) row[name] = value;
        Write(table, rows);
    }

    public static void Delete(string table, string? where, string[]? whereArgs)
    {
        var condition = Parse(where, whereArgs);
        Write(table, [.. Read(table).Where(row => !Fits(row, condition))]);
    }

    /// <summary>The rows that fit.</summary>
    /// <param name="get">Names with commas between; null for all.</param>
    public static Dictionary<string, object?>[] Select(string table, string? get, string? where)
    {
        var condition = Parse(where, null);
        string[]? names = get?.Split(',', StringSplitOptions.TrimEntries);
        var rows = Read(table).Where(row => Fits(row, condition));
        return [.. names == null ? rows : rows.Select(row => row.Where(value => names.Contains(value.Key)).ToDictionary())];
    }

    /// <summary>Comparisons of a name with a number, a text in quotes or the next argument, joined by AND.</summary>
    static List<Comparison> Parse(string? where, string[]? arguments)
    {
        var condition = new List<Comparison>();
        if (where == null) return condition;
        int position = 0, argument = 0;
        string and;
        do
        {
            var match = NextComparison.Match(where[position..]);
            if (!match.Success) throw new ArgumentException($"No condition: {where}", nameof(where));
            string value = match.Groups["number"] is { Success: true } number ? Number(number.Value)
                : match.Groups["text"] is { Success: true } text ? text.Value.Replace("''", "'")
                : argument < arguments?.Length ? arguments[argument++] : throw new ArgumentException($"An argument is missing: {where}", nameof(where));
            condition.Add(new(match.Groups["name"].Value, value));
            position += match.Length;
            and = match.Groups["and"].Value;
        }
        while (and != "");
        return condition;
    }

    static string Number(string digits) => int.Parse(digits, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture);

    static bool Fits(Dictionary<string, object?> row, List<Comparison> condition) => condition.TrueForAll(comparison =>
        row.GetValueOrDefault(comparison.Name) is (int or string) and var value && Convert.ToString(value, CultureInfo.InvariantCulture) == comparison.Value);

    static List<Dictionary<string, object?>> Read(string table) => Unpack(Machine.Current.Saves.Get(Folder + table) ?? []);

    static void Write(string table, List<Dictionary<string, object?>> rows)
    {
        if (rows.Count > 0) Machine.Current.Saves.Put(Folder + table, Pack(rows));
        else Machine.Current.Saves.Remove(Folder + table);
    }

    static byte[] Pack(IEnumerable<Dictionary<string, object?>> rows)
    {
        using var all = new ByteArrayOutputStream();
        foreach (var row in rows) StreamUtil.Write(all, PackRow(row), true);
        return all.ToByteArray();
    }

    /// <summary>Throws for a value of any other kind.</summary>
    static byte[] PackRow(Dictionary<string, object?> row)
    {
        using var packed = new ByteArrayOutputStream();
        foreach (var (name, value) in row)
        {
            StreamUtil.WriteString(packed, name);
            switch (value)
            {
                case null:
                    StreamUtil.WriteByte(packed, Null);
                    break;
                case int number:
                    StreamUtil.WriteByte(packed, Integer);
                    StreamUtil.WriteInt(packed, number);
                    break;
                case byte[] bytes:
                    StreamUtil.WriteByte(packed, Bytes);
                    StreamUtil.Write(packed, bytes, true);
                    break;
                default:
                    StreamUtil.WriteByte(packed, Text);
                    StreamUtil.WriteString(packed, (string)value);
                    break;
            }
        }
        return packed.ToByteArray();
    }

    static List<Dictionary<string, object?>> Unpack(byte[] data)
    {
        var rows = new List<Dictionary<string, object?>>();
        using var all = new ByteArrayInputStream(data);
        while (all.Available() > 0) rows.Add(UnpackRow(StreamUtil.Read(all, true) ?? []));
        return rows;
    }

    static Dictionary<string, object?> UnpackRow(byte[] data)
    {
        var row = new Dictionary<string, object?>();
        using var packed = new ByteArrayInputStream(data);
        while (packed.Available() > 0)
        {
            string name = StreamUtil.ReadString(packed) ?? "";
            switch (StreamUtil.ReadByte(packed))
            {
                case Integer: row[name] = StreamUtil.ReadInt(packed); break;
                case Text: row[name] = StreamUtil.ReadString(packed); break;
                case Bytes: row[name] = StreamUtil.Read(packed, true); break;
                case Null: row[name] = null; break;
            }
        }
        return row;
    }
}
