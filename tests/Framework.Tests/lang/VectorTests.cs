namespace Brenquist.Framework.Tests.lang;

public class VectorTests
{
    static Vector<string?> Of(params string?[] elements)
    {
        var vector = new Vector<string?>();
        foreach (string? element in elements) vector.AddElement(element);
        return vector;
    }

    [Fact]
    public void EdgesOfIndexesAndSizes()
    {
        var empty = Of();
        Assert.Null(empty.FirstElement());
        Assert.Null(empty.LastElement());
        Assert.Equal(-1, empty.LastIndexOf("a", -1));
        Assert.Throws<ArgumentOutOfRangeException>(() => empty.ElementAt(0));

        var v = Of("a", "b", "a");
        Assert.Equal((-1, 0, 2), (v.IndexOf("a", 3), v.IndexOf("a"), v.LastIndexOf("a")));
        Assert.ThrowsAny<ArgumentException>(() => v.LastIndexOf("a", 3));
        Assert.ThrowsAny<ArgumentException>(() => v.InsertElementAt("x", 4));
        v.Add(2, "x");
        v.Set("y", 0);
        v.InsertElementAt("z", 4);
        Assert.Equal(["y", "b", "x", "a", "z"], v);
        Assert.True(v.RemoveElement("a"));
        Assert.False(v.RemoveElement("a"));

        v.SetSize(6);
        Assert.Equal(["y", "b", "x", "z", null, null], v);
        v.SetSize(1);
        Assert.Equal(["y"], v);
        Assert.ThrowsAny<ArgumentException>(() => v.SetSize(-1));

        var few = new string?[2];
        Of("a", "b", "c").CopyInto(few);
        Assert.Equal(("a", "b"), (few[0], few[1]));
    }

    [Fact]
    public void CapacityIsExact()
    {
        var v = new Vector<int>(4);
        v.EnsureCapacity(5);
        Assert.Equal(5, v.Capacity());
        v.AddElement(1);
        v.TrimToSize();
        Assert.Equal(1, v.Capacity());
    }

    [Fact]
    public void BoxesAreFoundByValueAndListsByIdentity()
    {
        var numbers = new Vector<JInteger> { 3, 5 };
        Assert.True(numbers.RemoveElement(new JInteger(5)));
        Assert.Equal(3, (int)numbers.LastElement()!);
        Assert.False(Of("a").Equals(Of("a")));
        Assert.Throws<InvalidOperationException>(() =>
        {
            foreach (var number in numbers) numbers.Add(number);
        });
    }

    [Fact]
    public void AnUntypedVectorSharesTheElements()
    {
        var texts = Of("a");
        Vector any = texts;
        texts.Add("b");
        Assert.Equal(("b", true, true), (any.ElementAt(1), texts == any, any.Equals(texts)));
        Assert.True(texts != new Vector { "a", "b" });
        Assert.Throws<ArrayTypeMismatchException>(() => any.Add(7));
    }

    [Fact]
    public void ShortListsGrowByTheirStepAndKeepWhatLiesBehindTheEnd()
    {
        var v = new FastVector<string?>(3, 5);
        for (int i = 0; i < 4; i++) v.Add("x");
        Assert.Equal(8, v.Capacity());
        v = new();
        foreach (string s in new[] { "a", "b", "c" }) v.Add(s);
        Assert.Equal(4, v.Capacity());
        v.RemoveElementAt(0);
        Assert.Equal((2, "c"), (v.Size(), v.ElementAt(2)));
        Assert.Equal(["b", "c"], v);
        v.InsertElementAt("x", 1);
        Assert.Equal(["b", "x", "c"], v);
        v.SetSize(1);
        Assert.Equal((1, 1), (v.Size(), v.Capacity()));
        v.SetSize(3);
        Assert.Equal((3, 1, -1), (v.Capacity(), v.IndexOf(null), v.IndexOfFast("b", 7)));

        string copy = new(['b']);
        Assert.False(v.RemoveElementFast(copy));
        Assert.True(v.Remove(copy));
        v.RemoveAllElementsKeep();
        Assert.Equal((0, 3), (v.Size(), v.Capacity()));
        v.Clear();
        Assert.Equal(0, v.Capacity());
    }

    [Fact]
    public void NestedArraysFollowTheCounts()
    {
        int[][] table = JTool.MakeArray<int[][]>(3, 4)!;
        Assert.Equal((3, 4), (table.Length, table[2].Length));
        Assert.NotSame(table[0], table[1]);
        Assert.Null(JTool.MakeArray<int[][]>());
        Assert.All(JTool.MakeArray<int[][]>(3)!, Assert.Null);
        Assert.Equal(3, JTool.MakeArray<int[][]>(2, 3, 4)![1].Length);
    }
}
