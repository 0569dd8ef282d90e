using System.Globalization;

namespace Brenquist.Game.Tests.play;

/// <summary>
/// People who never sleep. A short game each time; with the variable BRENQUIST_YEARS whole ones, and their accounts are printed.
/// </summary>
public sealed class WholeGameTests(ITestOutputHelper output)
{
    static readonly int Years = int.Parse(Environment.GetEnvironmentVariable("BRENQUIST_YEARS") ?? "1", CultureInfo.InvariantCulture);

    /// <summary>Whole games are played by ten of a kind.</summary>
    public static TheoryData<int> Some => [.. Enumerable.Range(1, Years > 1 ? 10 : 3)];

    public static TheoryData<int> Many => [.. Enumerable.Range(1, Years > 1 ? 10 : 7)];

    [Theory]
    [MemberData(nameof(Some))]
    public void ASensiblePlayerGetsOn(int seed)
    {
        using var player = new Player(seed);
        for (int month = -1; player.Clock[AppData.SAVEI_YEAR] < Years;)
        {
            player.PlaySensibly(100);
            if (player.Month == month) continue;
            month = player.Month;
            output.WriteLine(player.Report());
        }
        Assert.True(Player.Store.depart_numRegular > 0, "nobody became a regular");
        Assert.True(Player.Store.tenantData_v.Count > 10, "the store didn't grow");
        StoreOrder.Check(player.Data);
    }

    /// <summary>Whoever stops each Sunday and comes back on Monday finds the store as it was.</summary>
    [Fact]
    public void APlayerComesBackEachWeek()
    {
        using var player = new Player(1);
        for (int week = player.Week; player.Clock[AppData.SAVEI_YEAR] < Years;)
        {
            player.PlaySensibly(20);
            if (player.Week == week) continue;
            week = player.Week;
            StoreOrder.Check(player.Data);
        }
        Assert.True(Player.Store.tenantData_v.Count > 10, "the store didn't grow");
    }

    [Theory]
    [MemberData(nameof(Many))]
    public void AWildPlayerBreaksNothing(int seed)
    {
        using var player = new Player(seed);
        for (int turn = 0; turn < 4 * Years; turn++)
        {
            player.PlaySensibly(400);
            player.PlayWildly(300);
            StoreOrder.Check(player.Data);
        }
    }
}
