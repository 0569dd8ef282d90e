namespace ruvod.vavoz.math;

/// <summary>Whole numbers: powers, roots, sorting, lines on a grid.</summary>
public static partial class RuvodMath
{
    public static int Pow(int x, int y)
    {
        int result = 1;
        for (int i = 0; i < y; i++) result = unchecked(result * x);
        return result;
    }

    /// <summary>The whole part of the root.</summary>
    public static long Sqrt(long c)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(c);
        long root = (long)Math.Sqrt(c);
        // Beyond 53 bits the root may be one off. Divisions, because the square might not fit.
        if (root > 0 && root > c / root) root--;
        else if (root + 1 <= c / (root + 1)) root++;
        return root;
    }

    public static float Cbrt(float c) => (float)Math.Cbrt(c);

    public static void Sort(int[] list) => Array.Sort(list);

    /// <summary>
    /// Sorts the rows by one of their elements. Upwards <paramref name="data"/> itself is the answer, else a new array.
    /// </summary>
    public static int[][] QSort(int[][] data, int target, bool upOrDown)
    {
        QuickSort(data, 0, data.Length - 1, target);
        return upOrDown ? data : [.. data.Reverse()];
    }

    /// <summary>Sorts the rows i to j.</summary>
    public static void QuickSort(int[][] a, int i, int j, int target) =>
        a.AsSpan(i, j - i + 1).Sort((x, y) => x[target].CompareTo(y[target]));

    /// <summary>The greater of the first two different rows; −1 when all are equal.</summary>
    public static int Pivot(int[][] a, int i, int j, int target)
    {
        for (int k = i + 1; k <= j; k++)
            if (a[k][target] != a[i][target]) return a[k][target] > a[i][target] ? k : i;
        return -1;
    }

    /// <summary>Brings the rows smaller than <paramref name="x"/> to the front and answers where the others begin.</summary>
    public static int Partition(int[][] a, int i, int j, int x, int target)
    {
        int l = i, r = j;
        while (true)
        {
            while (l <= j && a[l][target] < x) l++;
            while (r >= i && a[r][target] >= x) r--;
            if (l > r) return l;
            (a[l], a[r]) = (a[r], a[l]);
        }
    }

    public static List<Point> GetLine(int x1, int y1, int x2, int y2) => GetLine(x1, y1, x2, y2, out _);

    /// <summary>The cells of a line on a grid, with both ends.</summary>
    /// <param name="isXInc">Does each step change x? Else each changes y.</param>
    public static List<Point> GetLine(int x1, int y1, int x2, int y2, out bool isXInc)
    {
        int dx = Math.Abs(x2 - x1), dy = Math.Abs(y2 - y1), sx = x2 < x1 ? -1 : 1, sy = y2 < y1 ? -1 : 1;
        isXInc = dx >= dy;
        int length = Math.Max(dx, dy), rise = Math.Min(dx, dy);
        var cells = new List<Point>(length + 1);
        int x = x1, y = y1, error = 2 * rise - length;
        for (int i = 0; i <= length; i++)
        {
            cells.Add(new(x, y, 0));
            bool both = error >= 0;
            error += both ? 2 * rise - 2 * length : 2 * rise;
            if (isXInc || both) x += sx;
            if (!isXInc || both) y += sy;
        }
        return cells;
    }
}
