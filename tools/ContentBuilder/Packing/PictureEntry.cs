namespace Brenquist.ContentBuilder.Packing;

/// <summary>What the program expects of a picture: <c>content/art/pictures.txt</c>.</summary>
public sealed record PictureEntry(string Set, int Number, string Name, int Width, int Height, SizeRule Rule, int Need, bool HasWord, bool IsClear, (int, int)? CountsAs)
{
    public bool Fits(int width, int height) => Rule switch
    {
        SizeRule.AtMost => width <= Width && height <= Height,
        SizeRule.About => true,
        _ => width == Width && height == Height,
    };

    public static List<PictureEntry> ReadAll(string file)
    {
        SourceTable table = SourceTable.Read(file);
        return [.. table.Rows.Select(Read)];
    }

    static PictureEntry Read(SourceRow row)
    {
        string size = row["size"];
        SizeRule rule = size[0] switch { '~' => SizeRule.About, '<' => SizeRule.AtMost, _ => SizeRule.Exact };
        (int width, int height) = Size(row, size.TrimStart('~', '<'));
        string[] marks = row["marks"].Split(", ");
        string? counts = marks.FirstOrDefault(mark => mark.StartsWith("counts ", StringComparison.Ordinal));
        return new(row["set"], row.Number("number"), row["name"], width, height, rule, row.Number("need"),
            marks.Contains("word"), marks.Contains("clear"), counts == null ? null : Size(row, counts["counts ".Length..]));
    }

    static (int, int) Size(SourceRow row, string text)
    {
        string[] parts = text.Split('x');
        return parts.Length == 2 ? (row.Number("size", parts[0]), row.Number("size", parts[1])) : throw row.Fault($"\"{text}\" is no size");
    }
}

public enum SizeRule { Exact, About, AtMost }
