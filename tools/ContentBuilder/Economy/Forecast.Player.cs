using Brenquist.ContentBuilder.Tables;

namespace Brenquist.ContentBuilder.Economy;

// The quick player: buys what is new as soon as it can be paid.
public sealed partial class Forecast
{
    const int StairsUpkeep = 10, FirstInvestment = 2, FirstHeartShop = 3;
    const int FlyerCost = 10, FloorSurcharge = 50;

    // Popularity, from the best business climate to the worst.
    static readonly int[] FlyerEffect = [500, 450, 400, 200, 70], BuildingEffect = [1000, 800, 600, 400, 200];

    // The store of a new game: bakery, newsstand, bookshop, clothes.
    static readonly (int Shop, int Floor)[] Beginning = [(9, 1), (10, 1), (11, 2), (14, 2)];

    readonly List<Clerk> hired = [];
    readonly HashSet<SpecialFloor> plans = [];
    int floors = 4, basements, columns = 12;
    (Investment Plan, int Until)? running;
    int rankingRow, rank = 1000;

    void OpenStore()
    {
        hired.Add(tables.Clerks[0]);
        foreach ((int shop, int floor) in Beginning) store.Add(new(tables.Shops[shop], floor));
        foreach (Outlet outlet in store) outlet.Reckon(tables, hired, store);
        foreach (Outlet outlet in store) outlet.Stock = outlet.Capacity;
    }

    void Spend()
    {
        FinishInvestment();
        if (month >= FirstInvestment) Invest();
        if (month >= FirstHeartShop) BuyWithHearts();
        Hire();
        while (BuildOne()) { }
        if (money >= FlyerCost)
        {
            money -= FlyerCost;
            Please(FlyerEffect[outside.Column]);
        }
        if ((month + FirstMonth) % 12 == 0) BuyPlans();
    }

    /// <summary>Every known shop once.</summary>
    bool BuildOne()
    {
        long reserve = store.Sum(outlet => (long)outlet.Upkeep);
        IEnumerable<Shop> models = known.Select(id => tables.Shops[id]).Where(shop => shop.Building == Building.Shop && shop.Cost + reserve <= money);
        Shop? next = models.Where(shop => store.All(outlet => outlet.Model != shop)).OrderByDescending(Wanted).ThenBy(shop => shop.Cost).FirstOrDefault();
        if (next == null) return false;
        int? floor = BestFloor(next);
        if (floor == null) return false;
        money -= next.Cost + FloorSurcharge * Math.Abs(floor.Value - 1);
        var built = new Outlet(next, floor.Value);
        store.Add(built);
        foreach (Outlet outlet in store.Where(outlet => outlet.Floor == floor)) outlet.Reckon(tables, hired, store);
        built.Stock = built.Capacity;
        Please(BuildingEffect[outside.Column]);
        return true;
    }

    /// <summary>What the next store level asks for comes first, then what people are looking for.</summary>
    int Wanted(Shop shop) => level < tables.Goals.Count && shop == tables.Goals[level].Shop ? int.MaxValue : tables.Customers.Count(customer =>
        knownPeople.Contains(customer.Id) && !regulars.Contains(customer.Id) && customer.Wishes.Any(wish => wish.Shop == shop));

    int? BestFloor(Shop shop)
    {
        int[] free = [.. Enumerable.Range(1 - basements, floors + basements).Where(floor => Room(floor) >= shop.Width)];
        if (free.Length == 0) return null;
        int[] liked = [.. shop.Floors.Select(Outlet.FloorNumber).Intersect(free)];
        return (liked.Length > 0 ? liked : free).MinBy(floor => Math.Abs(floor - 2));
    }

    int Room(int floor)
    {
        const int entrances = 4;
        return columns - (floor == 1 ? entrances : 0) - store.Where(outlet => outlet.Floor == floor).Sum(outlet => outlet.Model.Width);
    }

    int Cells() => columns * (floors + basements);

    void BuyWithHearts()
    {
        while (tables.Shops.Where(shop => shop.Level >= 0 && shop.Level <= level && !known.Contains(shop.Id) && shop.Hearts <= hearts)
            .OrderByDescending(Wanted).ThenBy(shop => shop.Hearts).FirstOrDefault() is { } shop)
        {
            hearts -= shop.Hearts;
            known.Add(shop.Id);
        }
        // What is left teaches the best seller something that works at once.
        foreach (Outlet outlet in store.OrderByDescending(outlet => outlet.MonthSales).ToArray())
        {
            if (outlet.Services >= outlet.Model.Services.Length) continue;
            Service next = tables.Services[outlet.Model.Services[outlet.Services]];
            const int sureFrom = -6, reserve = 60;
            bool isSure = 50 * (outlet.Level - 1) / 9 - next.Difficulty >= sureFrom;
            if (!isSure || next.Hearts + reserve > hearts) continue;
            hearts -= next.Hearts;
            outlet.LearnService();
        }
    }

    void Invest()
    {
        if (running != null) return;
        Investment? plan = Enum.GetValues<District>().Where(district => district != District.Own || level > 0)
            .Select(district => tables.Investments.FirstOrDefault(plan => plan.District == district && plan.Position == finished[(int)district]))
            .Where(plan => plan != null && plan.Needs.All(need => store.Any(outlet => outlet.Model == need.Shop && outlet.Level >= need.Quality)))
            .MinBy(plan => plan!.Cost);
        if (plan == null || plan.Cost > money) return;
        money -= plan.Cost;
        running = (plan, month + (plan.Time + 99) / 100);
    }

    void FinishInvestment()
    {
        if (running is not { } work || month < work.Until) return;
        running = null;
        Investment plan = work.Plan;
        knownPeople.UnionWith(tables.Customers.Where(customer => customer.Home == plan.District && customer.MovesInWith == plan.Position).Select(customer => customer.Id));
        finished[(int)plan.District]++;
        if (plan.Effect == Effect.Model) known.Add(plan.Value);
        if (plan.Effect != Effect.Store) return;
        if (plan.Value == 0) floors += 4;
        if (plan.Value == 1) basements = 3;
        if (plan.Value == 2) columns += 8;
    }

    /// <summary>One clerk for every four floors, the newest ones first.</summary>
    void Hire()
    {
        int places = (floors + 3) / 4 + (basements > 0 ? 1 : 0);
        foreach (Clerk clerk in tables.Clerks.Where(clerk => clerk.Level >= 0 && clerk.Level <= level && !hired.Contains(clerk) && clerk.Fee <= money / 4))
        {
            money -= clerk.Fee;
            hired.Add(clerk);
        }
        while (hired.Count > places) hired.RemoveAt(0);
    }

    void BuyPlans()
    {
        const int aYear = 2;
        foreach (SpecialFloor plan in tables.SpecialFloors.Where(plan => !plan.Known && plan.Level <= level && !plans.Contains(plan) && plan.Cost <= money / 2).Take(aYear).ToArray())
        {
            money -= plan.Cost;
            plans.Add(plan);
        }
    }

    void Ranking()
    {
        Outlet best = store.MaxBy(outlet => outlet.YearSales)!;
        Goal row = tables.Goals[rankingRow];
        double result = 0.6 * Part(row.YearSales, best.YearSales) + 0.2 * Part(row.QualityScore, Score(best.Quality)) + 0.2 * Part(row.FameScore, Score(best.Fame));
        rank = (int)(row.Rank.Low + (row.Rank.High - row.Rank.Low) * result);
        money += 500 + 500 * ((1000 - rank) / 100);
        if (rank <= row.NextRowFrom && rankingRow < tables.Goals.Count - 1) rankingRow++;
        else if (rank == 1) known.Add(tables.Shops[^1].Id);
        foreach (Outlet outlet in store) outlet.YearSales = 0;

        static double Part(Span range, long value) => Math.Clamp((double)(value - range.Low) / (range.High - range.Low), 0, 1);
    }
}
