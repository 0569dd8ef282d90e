using Brenquist.ContentBuilder;
using Brenquist.ContentBuilder.Economy;

namespace Brenquist.Content.Tests;

/// <summary>The tables, played by a quick player, keep near the curves that the game is balanced for.</summary>
public class EconomyTests
{
    static readonly IReadOnlyList<MonthReport> Months = Forecast.Run(new(Sources.Find().Tables), games: 16);

    /// <summary>The first year decides whether people go on playing.</summary>
    [Theory]
    [InlineData(0, 10, 20, 280, 0)]
    [InlineData(2, 10, 22, 400, 6)]
    [InlineData(5, 11, 23, 770, 13)]
    [InlineData(8, 11, 26, 1120, 17)]
    public void TheFirstYearGrowsAsPlanned(int month, int shops, int visitors, int sales, int regulars)
    {
        MonthReport report = Months[month];
        Assert.InRange(report.Shops, shops - 2, shops + 5);
        Assert.InRange(report.Visitors, visitors * 0.7, visitors * 1.4);
        Assert.InRange(report.Sales, sales * 0.6, sales * 1.6);
        Assert.InRange(report.Regulars, regulars - 6, regulars + 4);
        Assert.True(report.Money > 0);
    }

    /// <summary>Fevers make single months jump: half a year's mean tells more.</summary>
    [Theory]
    [InlineData(2, 1600, 4500)]
    [InlineData(4, 3000, 9000)]
    [InlineData(6, 4000, 10_000)]
    [InlineData(9, 8000, 20_000)]
    public void SalesKeepGrowing(int year, int least, int most) =>
        Assert.InRange(Months.Where(month => month.Year == year).Average(month => month.Sales), least, most);

    [Theory]
    [InlineData(1, 4, 9)]
    [InlineData(2, 10, 21)]
    [InlineData(3, 22, 38)]
    [InlineData(4, 36, 60)]
    [InlineData(5, 70, 112)]
    public void EachStoreLevelHasItsTime(int level, int earliest, int latest) =>
        Assert.InRange(Months.First(month => month.Level > level - 0.5).Month, earliest, latest);

    [Fact]
    public void LateMoneyHasAims()
    {
        MonthReport tenthYear = Months.Last(month => month.Year == 10), last = Months[^1];
        const int aYear = 12;
        Assert.True(tenthYear.Money < aYear * (tenthYear.Sales - tenthYear.Upkeep), "after ten years the player has more than a year's profit left over");
        Assert.True(last.Regulars > tenthYear.Regulars, "nobody is left to be won");
        Assert.InRange(last.Rank, 1, 60);
    }
}
