namespace Brenquist.Framework.Tests.util;

public class ArrayTests
{
    static long Compare(int x, int y) => x - y;

    [Fact]
    public void ASortInsideAComparisonLeavesBothListsSorted()
    {
        int[] outer = [5, 3, 8, 1, 9, 2], inner = [];
        ArrayUtil.QuickSort(outer, (x, y) =>
        {
            inner = [7, 4, 6, 0];
            ArrayUtil.QuickSort(inner, Compare, null);
            return Compare(x, y);
        }, null);
        Assert.Equal([1, 2, 3, 5, 8, 9], outer);
        Assert.Equal([0, 4, 6, 7], inner);
    }

    [Fact]
    public void SortsAgreeWithEachOther()
    {
        var random = new Random(1);
        for (int length = 0; length < 40; length++)
        {
            int[] numbers = [.. Enumerable.Range(0, length).Select(_ => random.Next(10))], quick = [.. numbers], swapped = [.. numbers];
            ArrayUtil.QuickSort(quick, null, null);
            ArrayUtil.Sort(swapped, Compare, (a, b) => ArrayUtil.Change(swapped, a, b));
            ArrayUtil.Sort(numbers, Compare, null);
            Assert.Equal([.. quick.Order()], quick);
            Assert.Equal(quick, swapped);
            Assert.Equal(quick, numbers);
        }
    }

    [Fact]
    public void EqualElementsStayWhereTheyAre()
    {
        (string Name, int Id)[] pairs = [("b", 1), ("a", 2), ("b", 0)];
        ArrayUtil.Sort(pairs, (x, y) => string.CompareOrdinal(x.Name, y.Name), null);
        Assert.Equal([("a", 2), ("b", 1), ("b", 0)], pairs);
        ArrayUtil.QuickSort([4, 4, 4], Compare, (_, _) => Assert.Fail("swapped"));
        Assert.Throws<ArgumentException>(() => ArrayUtil.Sort(pairs.Select(pair => new object()).ToList(), null, null));
    }

    [Fact]
    public void TheAreaThatStaysAfterTrimming()
    {
        Assert.Equal(new Rect(1, 1, 2, 2), ArrayUtil.GetTrimArea(4, 3, (x, y) => (x, y) is not ((1, 1) or (2, 2))));
        Assert.Equal(new Rect(-1, -1, 1, 1), ArrayUtil.GetTrimArea(4, 3, (_, _) => true));
    }

    [Fact]
    public void SearchesLookOnlyIntoTheirRange()
    {
        string[] words = ["a", "b", "a"];
        Assert.Equal(2, ArrayUtil.Search(words, "a", 1, -1, (CompareMethod<string>?)null));
        Assert.Equal(-1, ArrayUtil.Search(words, "a", 1, 0, (CompareMethod<string>?)null));
        Assert.Equal(1, ArrayUtil.Search(words, 'b', (word, letter) => word[0] == letter));
        Assert.Equal([1, 2], ArrayUtil.GetHighIndices([3, 7, 7, 1]));
        Assert.Equal((int.MinValue, -1), (ArrayUtil.GetHigh([]), ArrayUtil.GetHighIndex([])));
    }
}
