using Brenquist.ContentBuilder.Checks;
using Brenquist.ContentBuilder.Tables;

namespace Brenquist.ContentBuilder.Economy;

/// <summary>A shop that stands in the reckoned store: its level, and the figures that follow from it.</summary>
sealed class Outlet(Shop model, int floor)
{
    const int TopLevel = 10, HighestFigure = 999;

    int services;

    public Shop Model => model;

    /// <summary>1 is the ground floor, 0 the first basement.</summary>
    public int Floor => floor;

    public int Level { get; private set; } = 1;
    public int Customers { get; private set; }
    public int Services => services;
    public int Quality { get; private set; }
    public int Fame { get; private set; }
    public int Price { get; private set; }
    public int Upkeep { get; private set; }
    public int Capacity { get; private set; }
    public int Stock { get; set; }
    public long MonthSales { get; set; }
    public long YearSales { get; set; }

    public bool IsOpen => Stock > 0;

    /// <summary>A quick player takes each level at once: one point in three goes to quality, the others to stock.</summary>
    public void CountCustomer()
    {
        if (Level == TopLevel) return;
        Customers++;
        int needed = model.NextLevel.After(Level - 1);
        if (Customers < needed) return;
        Customers -= needed;
        Level++;
    }

    public void LearnService() => services++;

    public void Reckon(GameTables tables, IEnumerable<Clerk> clerks, IReadOnlyList<Outlet> store)
    {
        int points = Enumerable.Range(0, Level - 1).Sum(model.Points.After);
        int liked = model.Floors.Where(name => FloorNumber(name) == floor).Select(PeopleCheck.LikedFloor).FirstOrDefault();
        Service[] learned = [.. model.Services.Take(services).Select(id => tables.Services[id])];
        SpecialFloor[] specials = [.. tables.SpecialFloors.Where(special => special.Shops.Contains(model) && special.Shops.All(shop => store.Any(outlet => outlet.Model == shop && outlet.Floor == floor)))];

        Quality = Grown(model.Quality) + points / 3 + liked + learned.Sum(service => service.Quality) + specials.Sum(special => special.Quality)
            + clerks.Where(clerk => clerk.Helps == model.Kind).Select(clerk => clerk.Quality).DefaultIfEmpty().Max();
        Fame = Math.Min(HighestFigure, Grown(model.Fame) + liked + learned.Sum(service => service.Fame) + specials.Sum(special => special.Fame) + FloorBand + Equipment(store));
        Price = Grown(model.Price) + learned.Sum(service => service.Price) + specials.Sum(special => special.Price);
        Upkeep = Grown(model.Upkeep) + learned.Sum(service => service.Upkeep);
        Capacity = Math.Min(HighestFigure, Grown(model.Stock) + points - points / 3 + learned.Sum(service => service.Stock));
    }

    int FloorBand => model.Kind == Kind.Equipment ? 0 : floor switch { >= 10 => 50, >= 5 => 30, < 1 => 10, _ => 0 };

    /// <summary>Benches, gardens and the like lend their fame to all shops of the floor, each model once.</summary>
    int Equipment(IReadOnlyList<Outlet> store) =>
        store.Where(outlet => outlet.Floor == floor && outlet.Model.Kind == Kind.Equipment && outlet.Model != model)
            .DistinctBy(outlet => outlet.Model).Sum(outlet => outlet.Grown(outlet.Model.Fame));

    int Grown(Span value) => value.Low + (value.High - value.Low) * (Level - 1) / (TopLevel - 1);

    public static int FloorNumber(string name) => name[0] == 'B' ? 1 - int.Parse(name[1..]) : int.Parse(name);
}
