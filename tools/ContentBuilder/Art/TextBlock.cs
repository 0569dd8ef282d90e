namespace Brenquist.ContentBuilder.Art;

/// <summary>A small picture written as text: its name, its rows and the line it begins on.</summary>
sealed record TextBlock(string File, int Line, string Name, string[] Rows)
{
    /// <summary>Reads a file of such pictures: "@name", then the rows, all equally long. Lines beginning with "//" are remarks.</summary>
    public static IEnumerable<TextBlock> ReadAll(string path)
    {
        string file = Path.GetFileName(path);
        string? name = null;
        int begin = 0, number = 0;
        List<string> rows = [];
        foreach (string line in System.IO.File.ReadLines(path).Append("@"))
        {
            number++;
            if (line.Length == 0 || line.StartsWith("//", StringComparison.Ordinal)) continue;
            if (line[0] != '@')
            {
                if (rows.Count > 0 && line.Length != rows[0].Length)
                    throw new ContentException(file, number, $"a row of \"{name}\" is not as long as its first");
                rows.Add(line);
                continue;
            }
            if (name != null)
            {
                if (rows.Count == 0) throw new ContentException(file, begin, $"\"{name}\" has no rows");
                yield return new(file, begin, name, [.. rows]);
            }
            (name, begin) = (line[1..], number);
            rows.Clear();
        }
    }
}
