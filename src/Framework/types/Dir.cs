namespace ruvod.vavoz.type;

/// <summary>The four ways out of a cell. Down is where y grows.</summary>
public static class Dir
{
    public const int UP = 0, RIGHT = 1, DOWN = 2, LEFT = 3, END = 4;

    // Pairs of x and y for each direction.
    public static readonly int[][] VECTOR = [[0, -1], [1, 0], [0, 1], [-1, 0]];
    public static readonly int[][] CELL_OFFSET = VECTOR;
    public static readonly int[][] ISOMETRIC_OFFSET = [[2, -1], [2, 1], [-2, 1], [-2, -1]];

    public static int GetDirect(Location loc1, Location loc2, bool adjacentOnly) => GetDirect(loc1.Xi, loc1.Yi, loc2.Xi, loc2.Yi, adjacentOnly);

    /// <summary>From the first cell to the second, which may lie further off in the same row or column; −1 for any other.</summary>
    public static int GetDirect(int xi1, int yi1, int xi2, int yi2, bool adjacentOnly)
    {
        var (x, y) = (xi2 - xi1, yi2 - yi1);
        if (!adjacentOnly) (x, y) = (Math.Sign(x), Math.Sign(y));
        return Array.FindIndex(CELL_OFFSET, offset => offset[0] == x && offset[1] == y);
    }
}
