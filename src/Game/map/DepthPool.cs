namespace game_lumo;

/// <summary>
/// Pictures of one painting of the map, ordered by depth without comparing them: each depth has a few places, and what
/// finds them taken goes one step deeper.
/// </summary>
public sealed class DepthPool
{
    public const int Capacity = 556, LowestDepth = -120, Depths = 560, PlacesOfDepth = 10;

    public const int NoSheet = -1;

    /// <summary>What to draw where; the type tells what the numbers mean.</summary>
    public readonly record struct Entry(int Type, int X = 0, int Y = 0, int Id = 0, int Image = 0, int Sheet = NoSheet, int Frame = 0);

    readonly Entry[] entries = new Entry[Capacity];
    readonly short[] places = new short[Depths * PlacesOfDepth];
    readonly byte[] counts = new byte[Depths];
    int first = Depths, last = -1;

    public int Count { get; private set; }

    public void Clear()
    {
        if (last >= first) counts.AsSpan(first, last - first + 1).Clear();
        (first, last, Count) = (Depths, -1, 0);
    }

    /// <summary>An entry too many, or beyond the depths, isn't drawn.</summary>
    public bool Insert(int depth, in Entry entry)
    {
        if (Count >= Capacity) return false;
        int bucket = depth - LowestDepth;
        if (bucket < 0) return false;
        while (bucket < Depths && counts[bucket] >= PlacesOfDepth) bucket++;
        if (bucket >= Depths) return false;
        places[bucket * PlacesOfDepth + counts[bucket]++] = (short)Count;
        entries[Count++] = entry;
        first = Math.Min(first, bucket);
        last = Math.Max(last, bucket);
        return true;
    }

    /// <summary>From the back to the front.</summary>
    public Enumerator GetEnumerator() => new(this);

    public struct Enumerator(DepthPool pool)
    {
        int bucket = pool.first, place = -1;

        public readonly ref readonly Entry Current => ref pool.entries[pool.places[bucket * PlacesOfDepth + place]];

        public bool MoveNext()
        {
            place++;
            while (bucket <= pool.last && place >= pool.counts[bucket]) (bucket, place) = (bucket + 1, 0);
            return bucket <= pool.last;
        }
    }
}
