using System.Globalization;

namespace Brenquist.Game.Tests.play;

/// <summary>Accounts of whole games, for whoever changes the tables: only with the variable BRENQUIST_KEEPER, e.g. "Builder,1,15,file".</summary>
public sealed class BalanceTests
{
    [Fact]
    public void Accounts()
    {
        if (Environment.GetEnvironmentVariable("BRENQUIST_KEEPER") is not { } wish) return;
        string[] parts = wish.Split(',');
        int seed = int.Parse(parts[1], CultureInfo.InvariantCulture), years = int.Parse(parts[2], CultureInfo.InvariantCulture);
        var habit = Enum.Parse<Keeper.Habit>(parts[0]);
        using var writer = new StreamWriter(parts[3]);
        string? old = Environment.GetEnvironmentVariable("BRENQUIST_LOAD"), kept = Environment.GetEnvironmentVariable("BRENQUIST_SAVE");
        using var keeper = new Keeper(seed, habit, (old ?? kept) is { } path ? Directory.CreateDirectory(path) : null, old != null);
        // How often somebody looks in: once a month, twice a month, each week.
        int weeks = habit switch { Keeper.Habit.Dawdler => 4, Keeper.Habit.Builder => 2, _ => 1 };
        int lastWeek = -1, lastMonth = keeper.Month, visitors = 0;
        writer.WriteLine("month\tshops\tvisitors\tsales\tupkeep\tmoney\tregulars\thearts\twon\tlevel\trank\topen\twishes\tdear\tlevelups\tfever\tspentShops\tspentTown\tspentPlans\tspentClerks\tspentWays\thShops\thServices\thSales\tquality\tfame\tclimate\tcheap\tpruned\tall\toffered\trival\tshare");
        while (keeper.Clock[AppData.SAVEI_YEAR] < years + (years >= 15 ? 1 : 0) && keeper.Month < 12 * years + 3)
        {
            keeper.Wait();
            if (keeper.Month != lastMonth)
            {
                lastMonth = keeper.Month;
                var store = Keeper.Store;
                int sales = keeper.Sales(1), upkeep = keeper.Upkeep(1), months = Math.Min(12, keeper.Month - 3);
                double profit = Math.Max(30, Enumerable.Range(1, Math.Max(1, months)).Average(ago => keeper.Sales(ago) - keeper.Upkeep(ago)));
                var wishes = keeper.Wishes();
                int within = wishes.Count(price => price >= profit / 2 && price <= 8 * profit), dear = wishes.Count(price => price > 8 * profit), cheap = wishes.Count(price => price < profit / 2);
                int came = store.numCustomer_allTime - visitors;
                visitors = store.numCustomer_allTime;
                writer.WriteLine(string.Join('\t', keeper.Month - 1, store.tenantData_v.Count, came, sales, upkeep, keeper.Money, store.depart_numRegular, store.num_heart, store.getNum_heart,
                    store.depart_lv, store.now_departRank, keeper.OpenLevelUps, within, dear, keeper.levelUps, keeper.feverSteps, keeper.spent[0], keeper.spent[1], keeper.spent[2], keeper.spent[3], keeper.spent[4],
                    keeper.heartsOnShops, keeper.heartsOnServices, keeper.heartsOnSales,
                    store.tenantData_v.Count == 0 ? 0 : (int)store.tenantData_v.Average(shop => shop.GetQuality()), store.depart_topic, store.business_value, cheap, keeper.pruned, keeper.AllWishes(), wishes.Sum(), Rival.GetInstance().ChExistNow() ? 1 : 0, Rival.GetInstance().ChExistNow() ? store.depart_share.Sum() / 3 : 100));
                writer.Flush();
            }
            if (keeper.Week == lastWeek || keeper.Clock[AppData.SAVEI_TIME] < 600) continue;
            if (keeper.Clock[AppData.SAVEI_WEEK] == 3) keeper.LookAtShelves();
            if (keeper.Week % weeks != 0 || keeper.Manage()) lastWeek = keeper.Week;
        }
        if (kept != null) keeper.Data.SaveGame();
    }
}
