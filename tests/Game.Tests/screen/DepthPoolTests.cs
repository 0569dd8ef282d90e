namespace Brenquist.Game.Tests.screen;

public class DepthPoolTests
{
    readonly DepthPool pool = new();

    bool Insert(int depth, int id) => pool.Insert(depth, new(0, Id: id));

    List<int> Drawn()
    {
        List<int> ids = [];
        foreach (ref readonly var entry in pool) ids.Add(entry.Id);
        return ids;
    }

    [Fact]
    public void DeeperOnesComeFirstAndAFullDepthGivesToTheNext()
    {
        Assert.Empty(Drawn());
        for (int i = 0; i < 11; i++) Assert.True(Insert(50, i));
        Assert.True(Insert(51, 11));
        Assert.True(Insert(-120, 12));
        Assert.Equal([12, .. Enumerable.Range(0, 12)], Drawn());
        pool.Clear();
        Assert.Empty(Drawn());
        Assert.True(Insert(439, 1));
        Assert.Equal([1], Drawn());
    }

    [Fact]
    public void WhatFindsNoPlaceIsLeftOut()
    {
        Assert.False(Insert(-121, 0));
        Assert.False(Insert(440, 0));
        for (int i = 0; i < 10; i++) Assert.True(Insert(439, i));
        Assert.False(Insert(439, 10));
        for (int i = 10; i < DepthPool.Capacity; i++) Assert.True(Insert(0, i));
        Assert.False(Insert(300, 0));
        Assert.Equal(DepthPool.Capacity, Drawn().Count);
    }
}
