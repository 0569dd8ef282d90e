namespace main;

// The neighbours of a cell on a route map, whose rows are y and whose columns are x.
public partial class AppData
{
    /// <summary>Fields of a node on a route map.</summary>
    public const int
        NODE_COST = 0,
        NODE_HCOST = 1,
        NODE_X = 2,
        NODE_Y = 3,
        NODE_FROM_X = 4,
        NODE_FROM_Y = 5,
        NODE_FIX = 6,
        NODE_QUEUE = 7,
        NODE_END = 8;

    /// <summary>Cost of a node that no search has reached.</summary>
    const int Unreached = int.MaxValue;

    /// <summary>The four steps on a grid, in the orders in which searches try them.</summary>
    public static readonly int[][]
        DIRECT1 = [[0, -1], [1, 0], [0, 1], [-1, 0]],
        DIRECT2 = [[1, 0], [0, 1], [-1, 0], [0, -1]],
        DIRECT3 = [[0, 1], [0, -1], [1, 0], [-1, 0]];

    static IEnumerable<int[]> Neighbours(int[][][] nodeMap, int x, int y) =>
        from step in DIRECT1
        let column = x + step[0]
        let row = y + step[1]
        where row >= 0 && row < nodeMap.Length && column >= 0 && column < nodeMap[0].Length
        select nodeMap[row][column];

    /// <summary>The cheapest neighbour, or the preferred one if it is a neighbour; null when none was reached.</summary>
    public int[]? GetNearNeighborNode(int[][][] nodeMap, int x, int y, int[]? preferred = null)
    {
        int[]? nearest = null;
        foreach (int[] node in Neighbours(nodeMap, x, y))
        {
            if (node == preferred) return node;
            if (node[NODE_COST] < (nearest?[NODE_COST] ?? Unreached)) nearest = node;
        }
        return nearest;
    }

    /// <summary>All reached neighbours, the cheapest first.</summary>
    public int[][] GetNeighborNodeList(int[][][] nodeMap, int x, int y) =>
        [.. Neighbours(nodeMap, x, y).Where(node => node[NODE_COST] != Unreached).OrderBy(node => node[NODE_COST])];
}
