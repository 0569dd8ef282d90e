namespace Brenquist.ContentBuilder;

/// <summary>A table that people edit: cells between tabs, the first line names the columns, "#" begins a remark.</summary>
public sealed class SourceTable
{
    readonly Dictionary<string, int> columns;

    SourceTable(string file, string[] head, List<SourceRow> rows)
    {
        File = file;
        Head = head;
        columns = head.Select((name, index) => (name, index)).ToDictionary(c => c.name, c => c.index);
        Rows = rows;
    }

    public string File { get; }
    public IReadOnlyList<string> Head { get; }
    public IReadOnlyList<SourceRow> Rows { get; }

    public static SourceTable Read(string file)
    {
        string name = Path.GetFileName(file);
        using var text = new StreamReader(new MemoryStream(SafeFile.ReadShared(file)));
        string[] lines = text.ReadToEnd().ReplaceLineEndings("\n").Split('\n');
        SourceTable? table = null;
        List<SourceRow> rows = [];
        for (int i = 0; i < lines.Length; i++)
        {
            if (lines[i].Length == 0 || lines[i][0] == '#') continue;
            string[] cells = [.. lines[i].Split('\t').Select(cell => cell.Trim())];
            if (table == null) table = new(name, cells, rows);
            else if (cells.Length > table.Head.Count) throw new ContentException(name, i + 1, $"more cells than the {table.Head.Count} columns");
            else rows.Add(new(table, i + 1, cells));
        }
        return table ?? throw new ContentException(name, 1, "the line that names the columns is missing");
    }

    internal int Column(string name) =>
        columns.TryGetValue(name, out int column) ? column : throw new ContentException(File, 1, $"no column \"{name}\"");
}

/// <summary>A line of a <see cref="SourceTable"/>; cells left out at its end are empty.</summary>
public sealed class SourceRow(SourceTable table, int line, string[] cells)
{
    public string File => table.File;
    public int Line => line;

    public string this[string column]
    {
        get
        {
            int index = table.Column(column);
            return index < cells.Length ? cells[index] : "";
        }
    }

    public int Number(string column) => Number(column, this[column]);

    public int Number(string column, string text) =>
        int.TryParse(text, out int number) ? number : throw Fault($"{column}: \"{text}\" is no whole number");

    public int[] Numbers(string column) =>
        this[column] is { Length: > 0 } text ? [.. text.Split(',').Select(part => Number(column, part))] : [];

    /// <summary>The Japanese text of a column, and the English one of the column beside it, ".en".</summary>
    public Words Words(string column) => new(this[column], this[column + ".en"]);

    /// <summary>"low,high": the values at the first and the last level.</summary>
    public Span Span(string column) => Numbers(column) is [var low, var high] ? new(low, high) : throw Fault($"{column}: two numbers, \"low,high\"");

    /// <summary>"base,step,cap".</summary>
    public Steps Steps(string column) =>
        Numbers(column) is [var first, var step, var cap] ? new(first, step, cap) : throw Fault($"{column}: three numbers, \"base,step,cap\"");

    /// <summary>The place of the cell's word among the words that the column knows.</summary>
    public T Choice<T>(string column) where T : struct, Enum => Choice<T>(column, this[column]);

    public T Choice<T>(string column, string text) where T : struct, Enum =>
        Enum.TryParse(text.Replace(" ", ""), ignoreCase: true, out T choice) && Enum.IsDefined(choice)
            ? choice : throw Fault($"{column}: \"{text}\" is none of {string.Join(", ", Enum.GetNames<T>())}");

    /// <summary>Words between commas, added up.</summary>
    public T Marks<T>(string column) where T : struct, Enum
    {
        if (this[column] == "") return default;
        return Enum.TryParse(this[column].Replace(" ", ""), ignoreCase: true, out T marks)
            ? marks : throw Fault($"{column}: \"{this[column]}\" holds something else than {string.Join(", ", Enum.GetNames<T>())}");
    }

    /// <summary>The row that another table calls so.</summary>
    public T Find<T>(string column, string key, IReadOnlyDictionary<string, T> known) =>
        known.TryGetValue(key, out T? found) ? found : throw Fault($"{column}: \"{key}\" is unknown");

    public string[] List(string column) => this[column].Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    public ContentException Fault(string reason) => new(table.File, line, reason);
}

public readonly record struct Span(int Low, int High);

public readonly record struct Steps(int Base, int Step, int Cap)
{
    public int After(int steps) => Math.Min(Base + Step * steps, Cap);
}
