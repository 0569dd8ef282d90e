namespace Brenquist.Game.Tests.data;

/// <summary>The store lives without its screens: it tells <see cref="StoreNews"/> what happened, and asks them nothing.</summary>
public class DirectionTests
{
    [Theory]
    [InlineData("data")]
    [InlineData("map")]
    [InlineData("people")]
    public void TheStoreNamesNoForm(string folder)
    {
        var files = Directory.GetFiles($"{AppContext.BaseDirectory}/../../../../../src/Game/{folder}");
        Assert.All(files, file => Assert.DoesNotMatch(@"\b\w*Form(Base|Manager)?\b|\bfrm\w+_|\bExecEvent\b|\b(GameView|GamePad|SurfaceManager)\b", File.ReadAllText(file)));
    }

    [Fact]
    public void AMonthPassesBeforeTheScreenIsOpen()
    {
        using var store = new Store();
        int[] clock = store.Data.save_.ints;
        for (int month = clock[AppData.SAVEI_MONTH]; clock[AppData.SAVEI_MONTH] == month;) store.Player.Live(0);
        Assert.True(store.Player.numCustomer_allTime > 0, "nobody came");
    }
}
