using System.Globalization;

namespace Brenquist.Game.Tests.play;

/// <summary>
/// Whether there is always something to save for. A short game each time; for whoever changes the tables whole ones, with their
/// monthly accounts: BRENQUIST_KEEPER=habit,seed,years,file, e.g. "Builder,1,15,$PWD/accounts.txt". The game can begin with the one
/// in the folder BRENQUIST_LOAD and is kept in the folder BRENQUIST_SAVE.
/// </summary>
public sealed class BalanceTests
{
    /// <summary>What stands in the accounts of a month. Wishes are things that can be had and never were.</summary>
    static readonly (string Name, Func<Keeper, double> Value)[] Columns =
    [
        ("month", keeper => keeper.Month - 1),
        ("money", keeper => keeper.Money),
        ("sales", keeper => keeper.Sales(1)),
        ("upkeep", keeper => keeper.Upkeep(1)),
        ("hearts", _ => Keeper.Store.num_heart),
        ("level", _ => Keeper.Store.depart_lv),
        ("rank", _ => Keeper.Store.now_departRank),
        ("shops", _ => Keeper.Store.tenantData_v.Count),
        ("customers", _ => Keeper.Store.numCustomer_allTime),
        ("regulars", _ => Keeper.Store.depart_numRegular),
        ("share", _ => Rival.GetInstance().ChExistNow() ? Keeper.Store.depart_share.Sum() / 3 : 100),
        ("cheap wishes", keeper => Wishes(keeper).Cheap),
        ("wishes", keeper => Wishes(keeper).Within),
        ("dear wishes", keeper => Wishes(keeper).Dear),
        ("level-ups", keeper => keeper.levelUps),
        ("on shops", keeper => keeper.spent[Keeper.Purpose.Shops]),
        ("on the town", keeper => keeper.spent[Keeper.Purpose.Town]),
        ("on plans", keeper => keeper.spent[Keeper.Purpose.Plans]),
        ("on clerks", keeper => keeper.spent[Keeper.Purpose.Clerks]),
    ];

    [Theory]
    [InlineData(Keeper.Habit.Dawdler)]
    [InlineData(Keeper.Habit.Builder)]
    [InlineData(Keeper.Habit.Optimiser)]
    public void ThereIsSomethingToSaveFor(Keeper.Habit habit)
    {
        const int secondYear = 15, fewest = 6;
        using var keeper = new Keeper(seed: 1, habit);
        Play(keeper, habit, years: 2, () =>
        {
            if (keeper.Month < secondYear) return;
            var (cheap, within, _) = Wishes(keeper);
            Assert.True(within >= fewest, $"month {keeper.Month}: {within} wishes within reach, {cheap} cheap ones");
        });
        Assert.True(Keeper.Store.depart_lv > 0, "no star in two years");
    }

    [Fact]
    public void Accounts()
    {
        string? wanted = Environment.GetEnvironmentVariable("BRENQUIST_KEEPER");
        Assert.SkipWhen(wanted == null, "nobody asks for accounts: BRENQUIST_KEEPER");
        if (wanted.Split(',') is not [var name, var seed, var years, var file]) throw new ArgumentException("habit,seed,years,file", "BRENQUIST_KEEPER");
        string? old = Environment.GetEnvironmentVariable("BRENQUIST_LOAD"), kept = Environment.GetEnvironmentVariable("BRENQUIST_SAVE");
        if (old != null && kept != null && kept != old) Folders.Copy(old, kept);
        var habit = Enum.Parse<Keeper.Habit>(name);
        using var writer = new StreamWriter(file) { AutoFlush = true };
        using var keeper = new Keeper(Number(seed), habit, (kept ?? old) is { } path ? Directory.CreateDirectory(path) : null, old != null);
        writer.WriteLine(string.Join('\t', Columns.Select(column => column.Name)));
        Play(keeper, habit, Number(years), () => writer.WriteLine(string.Join('\t', Columns.Select(column => column.Value(keeper)))));
        if (kept != null) keeper.Data.SaveGame();

        static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }

    /// <summary>Up to the end of a year's March. How often somebody looks in: once a month, twice a month, each week.</summary>
    static void Play(Keeper keeper, Keeper.Habit habit, int years, Action monthEnds)
    {
        const int opening = 600, lastWeek = 3;
        int weeks = habit switch { Keeper.Habit.Dawdler => 4, Keeper.Habit.Builder => 2, _ => 1 };
        int done = -1, month = keeper.Month;
        while (keeper.Month < 12 * years + 3)
        {
            keeper.Wait();
            if (keeper.Month != month)
            {
                month = keeper.Month;
                monthEnds();
            }
            if (keeper.Week == done || keeper.Clock[AppData.SAVEI_TIME] < opening) continue;
            if (keeper.Clock[AppData.SAVEI_WEEK] == lastWeek) keeper.LookAtShelves();
            if (keeper.Week % weeks != 0 || keeper.Manage()) done = keeper.Week;
        }
    }

    /// <summary>Within reach is what costs between half a month's and eight months' profit.</summary>
    static (int Cheap, int Within, int Dear) Wishes(Keeper keeper)
    {
        const double poor = 30;
        int months = Math.Clamp(keeper.Month - 3, 1, 12);
        double profit = Math.Max(poor, Enumerable.Range(1, months).Average(ago => keeper.Sales(ago) - keeper.Upkeep(ago)));
        var prices = keeper.Wishes();
        int cheap = prices.Count(price => price < profit / 2), dear = prices.Count(price => price > 8 * profit);
        return (cheap, prices.Count - cheap - dear, dear);
    }
}
