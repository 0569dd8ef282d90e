namespace Brenquist.Framework.Tests.platform;

public sealed class TableTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brenquist");
    Machine machine;

    public TableTests()
    {
        machine = Start();
        foreach (var (name, level) in new[] { ("Aoi", 1), ("Ren", 2), ("O'Neil", 2) })
            RuvodPlugin.InsertSQL("staff", new() { ["name"] = name, ["level"] = level, ["note"] = null, ["face"] = new byte[] { 1, 2 } });
    }

    Machine Start() => new(new() { Windowed = false, Clock = new StepClock(), DataFolder = folder.FullName });

    public void Dispose()
    {
        machine.Dispose();
        folder.Delete(recursive: true);
    }

    static string Names(string? where) =>
        string.Join(' ', RuvodPlugin.SelectSQL("staff", "name", where)?.Select(row => $"{row["name"]}") ?? []);

    [Theory]
    [InlineData(null, "Aoi Ren O'Neil")]
    [InlineData("level=2", "Ren O'Neil")]
    [InlineData("level = 02 AND name = 'Ren'", "Ren")]
    [InlineData("name='O''Neil'", "O'Neil")]
    [InlineData("level=3", "")]
    [InlineData("note=''", "")]
    [InlineData("missing=1", "")]
    public void RowsAreFoundByTheirValues(string? where, string names)
    {
        Assert.Equal(names, Names(where));
        Assert.Equal(names != "", RuvodPlugin.ExistsSQL("staff", where));
    }

    [Theory]
    [InlineData("")]
    [InlineData("level")]
    [InlineData("level>1")]
    [InlineData("level=1 OR 1=1")]
    [InlineData("level=1 AND")]
    [InlineData("name='Aoi' --")]
    [InlineData("name=?")]
    public void AConditionThatIsNotUnderstoodTouchesNothing(string where)
    {
        Assert.ThrowsAny<ArgumentException>(() => RuvodPlugin.DeleteSQL("staff", where, null));
        Assert.ThrowsAny<ArgumentException>(() => RuvodPlugin.UpdateSQL("staff", new() { ["level"] = 9 }, where, null));
        Assert.Equal("Aoi Ren O'Neil", Names(null));
    }

    [Fact]
    public void RowsSurviveARestart()
    {
        RuvodPlugin.UpdateSQL("staff", new() { ["level"] = 5, ["note"] = "x' OR '1'='1" }, "name=?", ["O'Neil"]);
        RuvodPlugin.DeleteSQL("staff", "level=? AND name=?", ["1", "Aoi"]);
        Assert.Throws<InvalidCastException>(() => RuvodPlugin.InsertSQL("staff", new() { ["level"] = 1.5f }));
        machine.Dispose();
        machine = Start();
        var rows = RuvodPlugin.SelectSQL("staff", null, null)!;
        Assert.Equal(2, rows.Length);
        Assert.Equal(new() { ["name"] = "Ren", ["level"] = 2, ["note"] = null, ["face"] = new byte[] { 1, 2 } }, rows[0]);
        Assert.Equal(("O'Neil", 5, "x' OR '1'='1"), (rows[1]["name"], rows[1]["level"], rows[1]["note"]));
        Assert.Empty(RuvodPlugin.GetPreferenceKeys());
    }
}
