using System.Globalization;
using Xunit.Abstractions;

namespace Brenquist.Game.Tests.play;

/// <summary>
/// People who never sleep. A short game each time; with the variable BRENQUIST_YEARS whole ones, and their accounts are printed.
/// </summary>
public sealed class WholeGameTests(ITestOutputHelper output)
{
    static readonly int Years = int.Parse(Environment.GetEnvironmentVariable("BRENQUIST_YEARS") ?? "1", CultureInfo.InvariantCulture);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_sensible_player_gets_on(int seed)
    {
        using var player = new Player(seed);
        for (int month = -1; player.Clock[AppData.SAVEI_YEAR] < Years;)
        {
            player.PlaySensibly(100);
            if (player.Month == month) continue;
            month = player.Month;
            output.WriteLine(player.Report());
        }
        Assert.True(player.Store.depart_numRegular > 0, "nobody became a regular");
        Assert.True(player.Store.tenantData_v.Count > 10, "the store didn't grow");
        StoreOrder.Check(player.Data);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    public void A_wild_player_breaks_nothing(int seed)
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
