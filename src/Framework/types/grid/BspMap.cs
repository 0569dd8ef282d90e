using System.Runtime.InteropServices;

namespace tvf.bsp;

/// <summary>
/// Tells which objects may lie in a part of the plane: each is filed in all the cells that its rectangle touches.
/// For one thread.
/// </summary>
public class BspMap<T>(int width, int height) where T : IBspObject
{
    readonly int bspWidth_ = width, bspHeight_ = height;
    readonly Dictionary<(int X, int Y), List<BspKey>> cells_ = [];
    readonly List<T> list_ = [];

    /// <summary>All filed cells lie in it, so that a wide search ends there.</summary>
    BspRange bounds_ = BspRange.None;
    T[] bspResult_ = new T[10];
    int search_;

    public int Count => list_.Count;
    public T this[int index] => list_[index];

    /// <summary>An object without a rectangle stays outside.</summary>
    public void Add(T contents)
    {
        var rect = default(RectF);
        if (!contents.GetBspRect(ref rect)) return;
        var key = new BspKey(contents);
        File(key, Cells(rect.X, rect.Y, rect.Width, rect.Height));
        contents.SetBspKey(key);
        list_.Add(contents);
    }

    public void Remove(T contents)
    {
        if (contents.GetBspKey() is not { } key) return;
        File(key, BspRange.None);
        contents.SetBspKey(null);
        list_.Remove(contents);
    }

    /// <summary>After the object has moved. A new one is added.</summary>
    public void Update(T contents)
    {
        var rect = default(RectF);
        if (contents.GetBspKey() is not { } key) Add(contents);
        else if (contents.GetBspRect(ref rect)) File(key, Cells(rect.X, rect.Y, rect.Width, rect.Height));
    }

    void File(BspKey key, BspRange range)
    {
        if (range == key.range_) return;
        foreach (var cell in key.range_.Except(range)) cells_[cell].Remove(key);
        foreach (var cell in range.Except(key.range_)) (CollectionsMarshal.GetValueRefOrAddDefault(cells_, cell, out _) ??= []).Add(key);
        key.range_ = range;
        bounds_ = new(Math.Min(bounds_.X1, range.X1), Math.Min(bounds_.Y1, range.Y1), Math.Max(bounds_.X2, range.X2), Math.Max(bounds_.Y2, range.Y2));
    }

    BspRange Cells(float x, float y, float width, float height) =>
        new(Cell(x, bspWidth_), Cell(y, bspHeight_), Cell(x + width - 1, bspWidth_), Cell(y + height - 1, bspHeight_));

    /// <summary>Left of 0 a cell's border belongs to the next one.</summary>
    static int Cell(float place, int size) => (int)place / size - ((int)place < 0 ? 1 : 0);

    /// <summary>How many lie in the cells that the rectangle touches; <paramref name="list"/> begins with them until the next search.</summary>
    public int GetRange(float x, float y, float width, float height, ref T[] list)
    {
        var range = Cells(x, y, width, height);
        int found = 0;
        search_++;
        for (int row = Math.Max(range.Y1, bounds_.Y1); row <= Math.Min(range.Y2, bounds_.Y2); row++)
            for (int column = Math.Max(range.X1, bounds_.X1); column <= Math.Min(range.X2, bounds_.X2); column++)
            {
                if (!cells_.TryGetValue((column, row), out var cell)) continue;
                foreach (var key in cell)
                {
                    if (key.search_ == search_) continue;
                    key.search_ = search_;
                    if (found == bspResult_.Length) Array.Resize(ref bspResult_, found * 2);
                    bspResult_[found++] = (T)key.contents_;
                }
            }
        list = bspResult_;
        return found;
    }

    public T[] GetRange(float x, float y, float width, float height)
    {
        T[] list = bspResult_;
        int found = GetRange(x, y, width, height, ref list);
        return list[..found];
    }
}
