namespace Brenquist.Framework.Tests;

public class PropertyTests
{
    static Property Ints(params int[] ints) => new(null, ints, null, null, null);

    static Property Loaded(Property defaults, Property stored)
    {
        defaults.Load(stored.ToByteArray());
        return defaults;
    }

    [Fact]
    public void TheStoredFormStays()
    {
        Assert.Equal("00000005" + "0000000000000000" + "00000001000000020000000100000002" + "0000000200000000" + "0000000300000000" + "0000000400000000",
            Convert.ToHexString(Ints(1, 2).ToByteArray()));
        Assert.Equal(44, new Property().ToByteArray().Length);
    }

    [Fact]
    public void OldRecordsLoadIntoNewerDefaults()
    {
        Assert.Equal([1, 2, 3, 9, 9], Loaded(Ints(9, 9, 9, 9, 9), Ints(1, 2, 3)).ints!);
        Assert.Equal([1, 2, 3, 4, 5], Loaded(Ints(9, 9, 9, 9, 9), Ints(1, 2, 3, 4, 5, 6, 7)).ints!);
        var nested = Loaded(new([Ints(9, 9), Ints(8)], null, null, ["x"], [null, [1]]), new([Ints(1)], null, [7], ["店", "y"], [null]));
        Assert.Equal([1, 9], nested.pros![0]!.ints!);
        Assert.Equal([8], nested.pros[1]!.ints!);
        Assert.Equal((7L, "店", null), (nested.lngs![0], Assert.Single(nested.strs!), nested.bins![0]));
        Assert.Equal([1], nested.bins[1]!);
    }

    [Fact]
    public void CopiesShareNothing()
    {
        var original = new Property([Ints(1)], [1], [1], ["a"], [[1], null]);
        var copy = original.ToProperty();
        (copy.pros![0]!.ints![0], copy.ints![0], copy.bins![0]![0]) = (2, 2, 2);
        Assert.Equal((1, 1, 1), (original.pros![0]!.ints![0], original.ints![0], (int)original.bins![0]![0]));
        Assert.Null(copy.bins[1]);
        copy.DisposeBin();
        Assert.Equal([[], []], copy.bins);
    }

    [Fact]
    public void AnOlderEditionAnnouncedTooMuch()
    {
        byte[] cut = Ints(1, 2).ToByteArray()[..28];
        var record = new Property();
        record.Load_iOS_OLD(cut);
        Assert.Equal([1, 2], record.ints!);
        Assert.Throws<EOFException>(() => new Property().Load(cut));
    }

    [Fact]
    public void DamagedRecordsEndInErrors()
    {
        var record = new Property([Ints(1, 2), new([Ints(3)], null, null, null, null)], [1, 2, 3], [4], ["店", "abc"], [[1, 2, 3], null]);
        Damage.Try(record.ToByteArray(), data => new Property().Load(data));
        Damage.Try(record.ToByteArray(), data => record.ToProperty().Load(data));

        var deep = new Property();
        for (int i = 0; i < 1000; i++) deep = new() { pros = [deep] };
        Assert.Throws<IllegalFileException>(() => new Property().Load(deep.ToByteArray()));
    }
}
