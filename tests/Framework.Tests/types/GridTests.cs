/*
 * Tests a path search over a grid of costs and a map that sorts objects into square cells to find
 * those near a place. Grids are written as text and found ways are read back as letters, so a case
 * can be checked by eye. For the map, Thing supplies a rectangle that may be missing and stores
 * the key the map hands it. A query answers by cell and not by exact overlap, which explains most
 * of the expected lists.
 */
using tvf.bsp;

namespace Brenquist.Framework.Tests.types;

/// <summary>Ways over a grid, and who is near a place.</summary>
public class GridTests
{
    /// <summary>A row for each text: digits are costs, # is a wall.</summary>
    static int[][] Grid(params string[] rows) => [.. rows.Select(row => row.Select(c => c == '#' ? -1 : c - '0').ToArray())];

    /// <summary>
    /// Pairs each cell with the one before it. Neighbours are demanded, so a jump in the way yields
    /// -1 and fails at the index.
    /// </summary>
    static string Way(Location[]? way) => way == null ? "none" : string.Concat(way.Skip(1).Zip(way, (to, from) => "URDL"[Dir.GetDirect(from, to, true)]));

    [Theory]
    [InlineData(-1, "DDDDRRRR")]
    [InlineData(Dir.DOWN, "DDDDRRRR")]
    [InlineData(Dir.RIGHT, "RRRRDDDD")]
    public void SetsOutInTheWantedDirectionAndTurnsOnce(int priority, string way)
    {
        var finder = new PassFinder();
        finder.Init(Grid("11111", "11111", "11111", "11111", "11111"));
        // All ways of eight steps cost the same here; without a wish (-1) the search sets out
        // downwards.
        Assert.Equal(way, Way(finder.Search(0, 0, 4, 4, priority)));
    }

    [Fact]
    public void GoesAroundWallsAndDearCellsToTheNearestGoal()
    {
        var finder = new PassFinder();
        Assert.Equal("グラフが設定されていません", Assert.ThrowsAny<Exception>(() => finder.Search(0, 0, 1, 1, -1)).Message);
        finder.Init(Grid("111", "1#1", "111"));
        Assert.Equal("DDRR", Way(finder.Search(0, 0, 2, 2, -1)));
        // Start and goal coincide, so the way is one cell, even though that cell is a wall.
        Assert.Equal([new(1, 1, 0)], finder.Search(1, 1, 1, 1, -1)!);
        Assert.Null(finder.Search(0, 0, 1, 1, -1));
        // A goal of width 0 contains no cell, hence no way.
        Assert.Null(finder.Search(0, 0, new Rect(1, 0, 0, 1), -1));
        Assert.ThrowsAny<IndexOutOfRangeException>(() => finder.Search(0, 0, 3, 0, -1));
        finder.Init(Grid("19111", "19191", "11191"));
        // The ten steps cost 1 each, less than a single step onto a 9.
        Assert.Equal("DDRRUURRDD", Way(finder.Search(0, 0, 4, 2, -1)));
        Assert.Equal("DDRR", Way(finder.Search(0, 0, new Rect(2, 1, 3, 2), -1)));

        // A fan of cheap ways keeps hundreds of cells waiting.
        finder.Init([.. Enumerable.Range(0, 200).Select(y => Enumerable.Range(0, 200).Select(x => x * 7 % 13 == y % 13 ? 3 : 1).ToArray())]);
        // The way has 1 + 100 + 199 = 300 cells, counting the start.
        Assert.Equal(399, finder.Search(100, 0, new Rect(0, 199, 1, 1), -1)!.Length + 99);

        finder.Init(Grid("11", "11"));
        // The cell (4, 2) existed in earlier grids, so their size must not outlive Init.
        Assert.ThrowsAny<IndexOutOfRangeException>(() => finder.Search(0, 0, 4, 2, -1));
    }

    sealed class Thing(float x, float y, float width, float height) : IBspObject
    {
        BspKey? key;
        public RectF? Place { get; set; } = new(x, y, width, height);

        public bool GetBspRect(ref RectF rect)
        {
            rect = Place.GetValueOrDefault();
            return Place != null;
        }

        public BspKey? GetBspKey() => key;
        public void SetBspKey(BspKey? key) => this.key = key;
    }

    [Fact]
    public void WhoTouchesTheSameCellsIsFoundOnce()
    {
        var map = new BspMap<Thing>(32, 32);
        Thing left = new(-40, 0, 8, 8), wide = new(0, 0, 100, 40), thin = new(32, 0, 0, 8), nowhere = new(0, 0, 1, 1) { Place = null };
        foreach (var thing in new[] { left, wide, thin, nowhere }) map.Add(thing);
        // The thing without a rectangle is not taken in. The one of width 0 is counted, yet no
        // range finds it.
        Assert.Equal(3, map.Count);
        Assert.Equal([left], map.GetRange(-32, 0, 1, 1));
        // Below zero, -32 shares a cell with -40, while -31 already belongs to the next.
        Assert.Empty(map.GetRange(-31, 0, 1, 1));
        Assert.Equal([left, wide], map.GetRange(-1e9f, -1e9f, 2e9f, 2e9f));

        wide.Place = new(64, 0, 100, 40);
        map.Update(wide);
        Assert.Empty(map.GetRange(0, 0, 64, 64));
        Assert.Equal([wide], map.GetRange(160, 32, 1, 1));

        map.Remove(wide);
        map.Remove(nowhere);
        Assert.Equal([left], map.GetRange(-100, -100, 1000, 1000));
        // Updating a thing that was removed adds it again, at the end.
        map.Update(wide);
        Assert.Equal((3, wide), (map.Count, map[2]));
        Assert.Equal([wide], map.GetRange(64, 0, 1, 1));
    }

    [Fact]
    public void HundredsFitIntoOneCell()
    {
        var map = new BspMap<Thing>(32, 32);
        for (int i = 0; i < 300; i++) map.Add(new(i % 30, 0, 1, 1));
        Assert.Equal(300, map.GetRange(0, 0, 1, 1).Length);
        Thing[] list = [];
        Assert.Equal(300, map.GetRange(0, 0, 1, 1, ref list));
        // The returned number, not the length of the array, says how many entries count.
        Assert.Equal(300, list.Take(300).Distinct().Count());
    }
}
