using Brenquist.ContentBuilder.Art;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>What the program expects of a sprite sheet: <c>content/art/sheets.txt</c>.</summary>
public sealed record SheetEntry(Sheet StandIn, int Picture)
{
    public string Set => StandIn.Set;
    public int Number => StandIn.Number;

    public static List<SheetEntry> ReadAll(string file) => [.. SourceTable.Read(file).Rows.Select(Read)];

    static SheetEntry Read(SourceRow row)
    {
        int picture = row.Number("picture");
        int[] offset = row.Numbers("offset");
        Cell[][] frames = [.. row["frames"].Split(' ').SelectMany(frame => Frames(row, picture, offset, frame))];
        return new(new(row["set"], row.Number("number"), row["name"], frames), picture);
    }

    static IEnumerable<Cell[]> Frames(SourceRow row, int picture, int[] offset, string text)
    {
        if (text == "-") return [[]];
        if (text.Contains('+')) return [[.. text.Split('+').Select(part => Cut(row, picture, offset, part)[0])]];
        return Cut(row, picture, offset, text).Select(cell => new[] { cell });
    }

    /// <summary>"x,y,width,height", then "*3" for three side by side and ":x,y" for an offset of its own.</summary>
    static Cell[] Cut(SourceRow row, int picture, int[] offset, string text)
    {
        string[] parts = text.Split(':');
        if (parts.Length > 1) offset = Numbers(row, parts[1], 2);
        parts = parts[0].Split('*');
        int count = parts.Length > 1 ? row.Number("frames", parts[1]) : 1;
        int[] place = Numbers(row, parts[0], 4);
        return [.. Enumerable.Range(0, count).Select(i =>
            new Cell(picture, place[0] + i * place[2], place[1], place[2], place[3], offset[0], offset[1]))];
    }

    static int[] Numbers(SourceRow row, string text, int count)
    {
        int[] numbers = [.. text.Split(',').Select(part => row.Number("frames", part))];
        return numbers.Length == count ? numbers : throw row.Fault($"frames: \"{text}\" should be {count} numbers");
    }
}
