namespace Brenquist.ContentBuilder.Art;

/// <summary>The program's own picture, as systems show it in lists, on buttons and beside the title: square, with clear corners.</summary>
public static class Icon
{
    /// <summary>Placed by hand in content/art/grids/icon.txt; all other sizes are one of these enlarged.</summary>
    static readonly int[] Grids = [16, 24, 32];

    /// <param name="size">In pixels; a multiple of one of the grids.</param>
    public static Bitmap Paint(int size)
    {
        int grid = Grids.Last(grid => size % grid == 0);
        return Grid.Named($"icon-{grid}").Paint().Outlined().Enlarged(size / grid).ToBitmap();
    }
}
