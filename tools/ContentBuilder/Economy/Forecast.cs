using Brenquist.ContentBuilder.Tables;

namespace Brenquist.ContentBuilder.Economy;

/// <summary>
/// Plays the tables: the rules of the game without walls and walking, and a quick player who spends what there is.
/// It tells whether the numbers fit together, not what a single game will be like.
/// </summary>
public sealed partial class Forecast
{
    const int MonthSteps = 1600, LastArrival = 1040, WeekSteps = 400, Months = 180;
    const int FeverPopularity = 20_000, FeverSteps = 1200, StartMoney = 2000, StartHearts = 10, StartPopularity = 10_000;
    const int FirstMonth = JCalendar.APRIL, ClerkHearts = 4;

    // Popularity, from the best business climate to the worst.
    static readonly int[] AugustSale = [2500, 1850, 1200, 1000, 800], DecemberSale = [3000, 2250, 1500, 1250, 1000];

    readonly GameTables tables;
    readonly Random random;
    readonly Outside outside;
    readonly List<Outlet> store = [];
    readonly HashSet<int> known = [], knownPeople = [], regulars = [];
    readonly Dictionary<int, int> backAt = [];    // people on their way: the step when they may come again
    readonly int[] counters = [230, 260, 290, 320], finished = new int[4];
    readonly double[] intervals;

    long money = StartMoney, bestSales;
    int hearts = StartHearts, heartsWon = StartHearts, popularity = StartPopularity, level, month, feverLeft, visitors, visits;

    Forecast(GameTables tables, int seed)
    {
        this.tables = tables;
        random = new(seed);
        outside = new(random);
        known.UnionWith(tables.Shops.Where(shop => shop.Marks.HasFlag(ShopMarks.Known)).Select(shop => shop.Id));
        knownPeople.UnionWith(tables.Customers.Where(customer => customer.Marks.HasFlag(PersonMarks.Known)).Select(customer => customer.Id));
        OpenStore();
        intervals = [.. tables.Areas.Select(Interval)];
    }

    /// <summary>The mean of several games, month by month.</summary>
    public static IReadOnlyList<MonthReport> Run(GameTables tables, int games)
    {
        MonthReport[][] runs = [.. Enumerable.Range(1, games).AsParallel().AsOrdered().Select(seed => new Forecast(tables, seed).Play())];
        return [.. Enumerable.Range(0, Months).Select(month => MonthReport.Mean([.. runs.Select(run => run[month])]))];
    }

    MonthReport[] Play()
    {
        var reports = new MonthReport[Months];
        for (month = 0; month < Months; month++)
        {
            (visitors, visits) = (0, 0);
            foreach (Outlet outlet in store) outlet.MonthSales = 0;
            Spend();
            Season();
            for (int step = 0; step < MonthSteps; step++)
            {
                if (step % WeekSteps == 0) outside.NextWeek(month);
                if (feverLeft > 0 && --feverLeft == 0) popularity = AfterFever();
                if (step < LastArrival) Arrivals(step);
            }
            long sales = store.Sum(outlet => outlet.MonthSales), upkeep = CloseMonth();
            reports[month] = new(month, store.Count, visitors, visits, sales, upkeep, money, regulars.Count, heartsWon, level, rank);
            bestSales = Math.Max(bestSales, sales);
            if (level < tables.Goals.Count && Reached(tables.Goals[level])) (level, bestSales) = (level + 1, 0);
        }
        return reports;
    }

    /// <summary>Sale seasons and a clerk's small kindnesses.</summary>
    void Season()
    {
        int season = (month + FirstMonth) % 12;
        if (season == JCalendar.AUGUST) Please(AugustSale[outside.Column]);
        if (season == JCalendar.DECEMBER) Please(DecemberSale[outside.Column]);
        Win(ClerkHearts);
        outside.NextMonth(month);
    }

    void Arrivals(int step)
    {
        foreach (Area area in tables.Areas)
        {
            if (feverLeft > 0 && area.Id == (int)District.Own) continue;
            if (++counters[area.Id] < (feverLeft > 0 ? area.Fast : intervals[area.Id])) continue;
            counters[area.Id] = 0;
            intervals[area.Id] = Interval(area);
            int now = month * MonthSteps + step;
            Customer[] free = [.. tables.Customers.Where(customer =>
                knownPeople.Contains(customer.Id) && (int)customer.Home == area.Id && backAt.GetValueOrDefault(customer.Id) <= now)];
            if (free.Length == 0) continue;
            Customer guest = free[random.Next(free.Length)];
            visitors++;
            if (feverLeft > 0) Win(1);
            backAt[guest.Id] = now + Trip(guest, step);
        }
    }

    double Interval(Area area)
    {
        const int fullFame = 10_000;
        double fame = Math.Min(100, store.Sum(outlet => outlet.Fame) * 100.0 / fullFame), liked = popularity * 100.0 / FeverPopularity;
        double evaluation = Math.Min(100, 0.6 * (outside.Climate + liked) / 2 + 0.6 * fame);
        return (area.Slow + (area.Fast - area.Slow) * evaluation / 100) * outside.Delay;
    }

    int AfterFever()
    {
        const int fullFame = 2000, most = 3500;
        return (int)Math.Min(most, most * (store.Sum(outlet => outlet.Fame) * 100L / Cells()) / fullFame);
    }

    long CloseMonth()
    {
        long upkeep = store.Sum(outlet => (long)outlet.Upkeep) + hired.Sum(clerk => (long)clerk.Pay) + StairsUpkeep;
        money = Math.Max(0, money - upkeep);
        foreach (Outlet outlet in store)
        {
            outlet.YearSales += outlet.MonthSales;
            outlet.Reckon(tables, hired, store);
            outlet.Stock = outlet.Capacity;
        }
        if ((month + FirstMonth) % 12 == JCalendar.DECEMBER) Ranking();
        return upkeep;
    }

    /// <summary>One good month is enough: a goal once met stays met.</summary>
    bool Reached(Goal goal) =>
        bestSales >= goal.MonthSales && store.Count >= goal.Shops && regulars.Count >= goal.Regulars && store.Any(outlet => outlet.Model == goal.Shop);

    void Please(int points)
    {
        if (feverLeft > 0) return;
        popularity = Math.Max(0, popularity + points);
        if (popularity >= FeverPopularity) feverLeft = FeverSteps;
    }

    void Win(int count)
    {
        hearts += count;
        heartsWon += count;
    }
}
