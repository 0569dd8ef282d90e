using Brenquist.ContentBuilder.Packing;
using Brenquist.ContentBuilder.Tables;

namespace Brenquist.ContentBuilder.Checks;

/// <summary>Districts, investments, special floors, goals and events.</summary>
static class TownCheck
{
    const int Plots = 4, FullShelter = 100, MostFloors = 32, ShopsOfAFloor = 3, FigureColumns = 2;
    const int Columns = 12, StairColumns = 2, StoreLevels = 5, CodedEvents = 30, FirstCodedEvent = 2, LastEvent = 999;
    const int FloorsUp = 0, Basements = 1, Wider = 2;
    const int Year = 3, MonthOfYear = 4;
    const int Cartographer = 69, Inventor = 57;

    /// <summary>Of a shop that a star demands, from the second star on. Before that any shop is visited.</summary>
    const int DemandedFame = 70;

    // The own district's finished investments open these, whatever they were.
    static readonly (int Count, string Shop)[] OpenedByCount = [(2, "busstop"), (7, "station"), (9, "deck"), (10, "planetarium"), (11, "heliport")];

    public static IEnumerable<Fault> Run(GameTables tables, IReadOnlyList<PictureEntry> pictures) =>
        [.. Areas(tables), .. Investments(tables, pictures), .. OwnDistrict(tables), .. Floors(tables), .. Goals(tables), .. Events(tables)];

    static IEnumerable<Fault> Areas(GameTables tables)
    {
        if (tables.Areas.Count != Enum.GetValues<District>().Length) yield return Fault.At(tables.Areas[^1].Row, "there are exactly four districts");
        foreach (Area area in tables.Areas)
        {
            if (area.Slow <= area.Fast || area.Fast < 1) yield return Fault.At(area.Row, "slow takes more steps than fast");
        }
    }

    static IEnumerable<Fault> Investments(GameTables tables, IReadOnlyList<PictureEntry> pictures)
    {
        foreach (District district in Enum.GetValues<District>())
        {
            List<Investment> list = [.. tables.Investments.Where(investment => investment.District == district)];
            if (list.Count < 2)
            {
                yield return new("investments.txt", 1, $"{district} has {list.Count} investments, at least two");
                continue;
            }
            foreach (Effect shelter in new[] { Effect.Shelter, Effect.Slump })
            {
                int points = list.Where(investment => investment.Effect == shelter).Sum(investment => investment.Value);
                if (points > FullShelter) yield return Fault.At(list[^1].Row, $"{district} gets {points} points of {shelter}, {FullShelter} are all".ToLowerInvariant());
            }
        }
        foreach (Investment investment in tables.Investments)
            foreach (string reason in Faults(investment, pictures)) yield return Fault.At(investment.Row, reason);
    }

    static IEnumerable<string> Faults(Investment investment, IReadOnlyList<PictureEntry> pictures)
    {
        if (investment.Plot is < 0 or >= Plots) yield return $"plot {investment.Plot} doesn't exist";
        if (investment.Cost < 1 || investment.Time < 1) yield return "cost and time are above 0";
        if (investment.Effect == Effect.Building && !pictures.Any(entry => entry.Set == "area" && entry.Number == investment.Value))
            yield return $"no picture {investment.Value} in the set \"area\"";
        foreach (Wish need in investment.Needs)
        {
            if (need.Quality is < 1 or > 10) yield return $"level {need.Quality} of {need.Shop.Key} doesn't exist";
            if (need.Shop.Level < 0) yield return $"needs {need.Shop.Key}, which isn't on sale";
        }
        if (investment.AskedBy is not { } customer || customer.Id is Cartographer or Inventor) yield break;
        if (investment.Needs.Length == 0) yield return $"{customer.Key} asks for it and has to name a shop: needs";
        bool isThere = customer.Marks.HasFlag(PersonMarks.Known) || customer.Home == investment.District && customer.MovesInWith < investment.Position;
        if (!isThere) yield return $"{customer.Key} asks for it before anybody knows them";
    }

    static IEnumerable<Fault> OwnDistrict(GameTables tables)
    {
        List<Investment> own = [.. tables.Investments.Where(investment => investment.District == District.Own)];
        if (own.Count == 0) yield break;
        SourceRow last = own[^1].Row;
        foreach ((int count, string key) in OpenedByCount)
        {
            Investment? opener = own.ElementAtOrDefault(count - 1);
            if (opener is not { Effect: Effect.Model } || tables.Shops[opener.Value].Key != key)
                yield return Fault.At(opener?.Row ?? last, $"number {count} of the own district opens {key}");
        }
        if (own.Count(Grows(FloorsUp)) != 2) yield return Fault.At(last, "the store grows upwards exactly twice");
        if (own.Count(Grows(Basements)) != 1) yield return Fault.At(last, "the store gets basements exactly once");
        if (own.Count(Grows(Wider)) > 2) yield return Fault.At(last, "the store grows sideways at most twice");
        if (!own[0].Effect.Equals(Effect.Store)) yield return Fault.At(own[0].Row, "the first new floors open the clerk menu: they come first");
        int basements = own.FindIndex(new(Grows(Basements))), station = own.FindIndex(investment => investment.Effect == Effect.Model && tables.Shops[investment.Value].Key == "station");
        if (station >= 0 && basements > station) yield return Fault.At(own[station].Row, "a station needs the basements first");

        static Func<Investment, bool> Grows(int way) => investment => investment.Effect == Effect.Store && investment.Value == way;
    }

    static IEnumerable<Fault> Floors(GameTables tables)
    {
        SourceRow last = tables.SpecialFloors[^1].Row;
        if (tables.SpecialFloors.Count > MostFloors) yield return Fault.At(last, $"{MostFloors} special floors at most");
        if (!tables.SpecialFloors.Any(floor => floor.Known)) yield return Fault.At(last, "one special floor is known at the start");
        HashSet<string> found = [];
        foreach (SpecialFloor floor in tables.SpecialFloors)
        {
            if (floor.Shops.Length != ShopsOfAFloor)
            {
                yield return Fault.At(floor.Row, "three shops make a special floor");
                continue;
            }
            if (new[] { floor.Quality, floor.Fame, floor.Price }.Count(figure => figure > 0) is 0 or > FigureColumns)
                yield return Fault.At(floor.Row, "one or two figures above 0: more don't fit the page");
            if (floor.Shops.Sum(shop => shop.Width) > Columns - StairColumns) yield return Fault.At(floor.Row, $"too wide for {Columns} columns with stairs beside it");
            if (!found.Add(string.Join(',', floor.Shops.Select(shop => shop.Id).Order()))) yield return Fault.At(floor.Row, "an earlier row has the same shops and counts instead");
            int level = floor.Shops.Max(shop => shop.Level);
            if (floor.Shops.Any(shop => shop.Level < 0) || (floor.Known ? level > 0 : level > floor.Level && floor.Level >= 0))
                yield return Fault.At(floor.Row, "its shops come later than its plan");
        }
    }

    static IEnumerable<Fault> Goals(GameTables tables)
    {
        if (tables.Goals.Count != StoreLevels) yield return Fault.At(tables.Goals[^1].Row, $"exactly {StoreLevels} rows, one for each level to leave");
        foreach (Goal goal in tables.Goals)
        {
            if (goal.Shop.Level < 0 || goal.Shop.Level > goal.Id) yield return Fault.At(goal.Row, $"{goal.Shop.Key} isn't on sale at level {goal.Id}");
            if (goal.Id > 0 && goal.Shop.Fame.Low < DemandedFame) yield return Fault.At(goal.Row, $"everybody must build {goal.Shop.Key}, and few will visit it: fame {DemandedFame} at least");
            if (goal.Rank.Low <= goal.Rank.High || goal.NextRowFrom < goal.Rank.High) yield return Fault.At(goal.Row, "the best rank is the smaller one, and must reach the next row");
            if (goal.Regulars >= tables.Customers.Count) yield return Fault.At(goal.Row, "more regulars than people");
        }
    }

    static bool Falls(StoryEvent story, int kind, int value) =>
        story.Conditions.Any(line => line is [0, var condition, var from, var to] && condition == kind && from <= value && value <= to);

    static IEnumerable<Fault> Events(GameTables tables)
    {
        if (tables.Events.Count < CodedEvents || tables.Events.Count > LastEvent + 1) yield return Fault.At(tables.Events[^1].Row, $"code runs {CodedEvents} events; {LastEvent} is the last number");
        foreach (StoryEvent story in tables.Events)
        {
            bool isCoded = story.Id is >= FirstCodedEvent and < CodedEvents;
            if (isCoded && story.Row["conditions"] != "0,0") yield return Fault.At(story.Row, $"event {story.Id} is run by code: conditions 0,0");
            if (story.Conditions.Any(line => line.Length < 2 || line[0] is not (0 or 1) || line[1] is < 0 or > 6)) yield return Fault.At(story.Row, "a condition is \"not,kind,from,to\"");
            if (Falls(story, Year, 1) && Falls(story, MonthOfYear, 6)) yield return Fault.At(story.Row, "June of year 1 belongs to the goals and the first investments");
            if (story.Commands.Length == 0) yield return Fault.At(story.Row, "an event does something");
        }
    }
}
