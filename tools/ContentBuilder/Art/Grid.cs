using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>
/// A small picture placed by hand, read from the text files in content/art/grids. A letter is a palette colour, "." is
/// clear, the digits 1 to 4 are light, base, shade and dark of a ramp, 5 to 8 those of a second one.
/// </summary>
public sealed class Grid
{
    static readonly Lazy<Dictionary<string, Grid>> All = new(ReadAll);

    readonly string[] rows;

    Grid(string[] rows) => this.rows = rows;

    public int Width => rows[0].Length;
    public int Height => rows.Length;

    public static Grid Named(string name) =>
        All.Value.TryGetValue(name, out Grid? grid) ? grid : throw new ArgumentException($"no grid \"{name}\" in content/art/grids");

    public Canvas Paint(Ramp first = default, Ramp second = default)
    {
        var canvas = new Canvas(Width, Height);
        for (int y = 0; y < Height; y++)
        {
            for (int x = 0; x < Width; x++) canvas[x, y] = Read(rows[y][x], first, second);
        }
        return canvas;
    }

    static Colour Read(char letter, Ramp first, Ramp second) => letter switch
    {
        '1' => first.Light,
        '2' => first.Base,
        '3' => first.Shade,
        '4' => first.Dark,
        '5' => second.Light,
        '6' => second.Base,
        '7' => second.Shade,
        '8' => second.Dark,
        _ => Palette.TryParse(letter, out Colour colour) ? colour : None,
    };

    static Dictionary<string, Grid> ReadAll()
    {
        var grids = new Dictionary<string, Grid>();
        string folder = Path.Combine(Sources.Find().Art, "grids");
        foreach (TextBlock block in Directory.GetFiles(folder, "*.txt").Order(StringComparer.Ordinal).SelectMany(TextBlock.ReadAll))
        {
            if (string.Concat(block.Rows).FirstOrDefault(letter => !IsKnown(letter)) is var unknown and not '\0')
                throw new ContentException(block.File, block.Line, $"\"{block.Name}\" has the unknown letter '{unknown}'");
            if (!grids.TryAdd(block.Name, new Grid(block.Rows)))
                throw new ContentException(block.File, block.Line, $"there is a second \"{block.Name}\"");
        }
        return grids;
    }

    static bool IsKnown(char letter) => letter is >= '1' and <= '8' || Palette.TryParse(letter, out _);
}

public static class GridPainting
{
    /// <summary>Puts a hand-placed grid onto a picture.</summary>
    public static void Put(this Canvas canvas, string grid, int x, int y, Ramp first = default, Ramp second = default, bool mirrored = false) =>
        canvas.Put(Grid.Named(grid).Paint(first, second), x, y, mirrored);
}
