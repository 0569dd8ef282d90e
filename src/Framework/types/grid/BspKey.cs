namespace tvf.bsp;

/// <summary>An object that a <see cref="BspMap{T}"/> can find by its place.</summary>
public interface IBspObject
{
    /// <summary>False while it has no place.</summary>
    bool GetBspRect(ref RectF rect);

    /// <summary>What <see cref="SetBspKey"/> was given last.</summary>
    BspKey? GetBspKey();
    void SetBspKey(BspKey? key);
}

/// <summary>Where a map has filed an object.</summary>
public sealed class BspKey
{
    internal readonly IBspObject contents_;
    internal BspRange range_ = BspRange.None;

    /// <summary>The last search that found it: one that lies in several cells is found once.</summary>
    internal int search_;

    internal BspKey(IBspObject contents) => contents_ = contents;
}

/// <summary>Columns and rows from the first to the last.</summary>
readonly record struct BspRange(int X1, int Y1, int X2, int Y2)
{
    public static readonly BspRange None = new(0, 0, -1, -1);

    public IEnumerable<(int X, int Y)> Except(BspRange other)
    {
        for (int y = Y1; y <= Y2; y++)
            for (int x = X1; x <= X2; x++)
                if (x < other.X1 || x > other.X2 || y < other.Y1 || y > other.Y2) yield return (x, y);
    }
}
