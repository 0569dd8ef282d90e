using Brenquist.ContentBuilder.Packing;
using Brenquist.ContentBuilder.Tables;

namespace Brenquist.ContentBuilder.Checks;

/// <summary>Customers and clerks: the guests that code knows, who lives where, and whether everybody can become a regular.</summary>
static class PeopleCheck
{
    const int MostOfADistrict = 33, MostMovingIn = 4, LikedKinds = 3;
    const int StoreLevels = 5, TopLevel = 10;

    // Code finds them by their pictures, and takes the first row that has one.
    static readonly (int Row, int Picture)[] Guests = [(57, 12), (69, 86), (83, 85), (84, 78)];

    public static IEnumerable<Fault> Run(GameTables tables, IReadOnlyList<PictureEntry> pictures)
    {
        const int knownToGames = 89;
        SourceRow last = tables.Customers[^1].Row;
        if (tables.Customers.Count < knownToGames)
        {
            yield return Fault.At(last, $"{tables.Customers.Count} rows, saved games know {knownToGames}");
            yield break;
        }
        Customer staff = tables.Customers[0];
        if (staff.Home != District.Homes || staff.Marks != 0 || staff.MovesInWith != -1) yield return Fault.At(staff.Row, "row 0 stands for the clerks: lives in the homes, never comes");
        foreach ((int row, int picture) in Guests)
        {
            if (tables.Customers.First(customer => customer.Picture == picture).Id != row)
                yield return Fault.At(tables.Customers[row].Row, $"the first row with picture {picture} must be {row}");
        }
        foreach (IGrouping<int, Customer> twins in tables.Customers.Skip(1).GroupBy(customer => customer.Picture).Where(group => group.Count() > 1))
            yield return Fault.At(twins.Last().Row, $"picture {twins.Key} is used twice");
        foreach (Customer customer in tables.Customers.Skip(1))
        {
            foreach (string reason in Faults(customer, tables, pictures)) yield return Fault.At(customer.Row, $"{customer.Key}: {reason}");
        }
        if (!tables.Customers.Skip(1).Any(customer => customer.Likes.Contains(Kind.Equipment))) yield return Fault.At(last, "nobody likes equipment: it would stand unused");
        foreach (Fault fault in Districts(tables, last)) yield return fault;
        foreach (Fault fault in Clerks(tables, pictures)) yield return fault;
    }

    static IEnumerable<Fault> Districts(GameTables tables, SourceRow last)
    {
        foreach (District district in new[] { District.Homes, District.Offices, District.Park })
        {
            List<Customer> residents = [.. tables.Customers.Skip(1).Where(customer => customer.Home == district)];
            if (residents.Count > MostOfADistrict) yield return Fault.At(last, $"{residents.Count} people live in {district}, {MostOfADistrict} at most");
            if (!residents.Any(customer => customer.Marks.HasFlag(PersonMarks.Known))) yield return Fault.At(last, $"nobody of {district} is known at the start: it would send nobody");
            foreach (IGrouping<int, Customer> together in residents.GroupBy(customer => customer.MovesInWith).Where(group => group.Key >= 0))
            {
                int count = together.Count(customer => !customer.Marks.HasFlag(PersonMarks.Known));
                if (count > MostMovingIn) yield return Fault.At(together.Last().Row, $"{count} people move in at once, {MostMovingIn} at most");
            }
        }
    }

    static IEnumerable<string> Faults(Customer customer, GameTables tables, IReadOnlyList<PictureEntry> pictures)
    {
        if (!pictures.Any(entry => entry.Set == "human" && entry.Number == customer.Picture)) yield return $"no picture {customer.Picture} in the set \"human\"";
        if (customer.Likes.Length != LikedKinds || customer.Likes.Distinct().Count() != LikedKinds || customer.Likes.Any(kind => kind > Kind.Equipment))
            yield return $"likes {LikedKinds} different kinds from food to equipment";
        if (customer.Remarks.Length == 0) yield return "has nothing to say in remarks.txt";
        if (customer.Wishes.Length == 0) yield return "can never become a regular";
        int investments = tables.Investments.Count(investment => investment.District == customer.Home);
        if (customer.MovesInWith >= investments) yield return $"moves in with investment {customer.MovesInWith}, the last one is {investments - 1}";
        bool isBrought = tables.Customers.Any(other => other.Gift == Gift.Friend && other.GiftValue == customer.Id);
        if (customer.MovesInWith < 0 && !isBrought && !customer.Marks.HasFlag(PersonMarks.Known)) yield return "never comes: neither known, nor with an investment, nor as a friend";
        foreach (Wish wish in customer.Wishes)
        {
            int best = BestQuality(wish.Shop, tables);
            if (wish.Quality > best) yield return $"asks for quality {wish.Quality} at {wish.Shop.Key}, which reaches {best}";
            if (!CanBeHad(wish.Shop, tables)) yield return $"asks for {wish.Shop.Key}, which nobody can build";
            if (wish.Shop.Kind == Kind.Equipment) yield return $"asks for {wish.Shop.Key}: few guests use equipment";
        }
        if (customer.Gift == Gift.Popularity && customer.GiftValue is < 1 or > 100) yield return $"popularity {customer.GiftValue}: 1 to 100 per cent";
        if (customer.Gift == Gift.Shop && tables.Shops[customer.GiftValue].Marks.HasFlag(ShopMarks.Known)) yield return $"brings {tables.Shops[customer.GiftValue].Key}, which is known already";
        if (customer.Gift == Gift.Clerk && tables.Clerks[customer.GiftValue].Known) yield return $"brings {tables.Clerks[customer.GiftValue].Key}, who is known already";
    }

    /// <summary>On the best floor, at the top level, with every service, clerk and special floor.</summary>
    public static int BestQuality(Shop shop, GameTables tables)
    {
        int points = Enumerable.Range(0, TopLevel - 1).Sum(shop.Points.After);
        int floor = shop.Floors.Select(LikedFloor).DefaultIfEmpty().Max();
        int clerk = tables.Clerks.Where(clerk => clerk.Helps == shop.Kind).Select(clerk => clerk.Quality).DefaultIfEmpty().Max();
        int special = tables.SpecialFloors.Where(special => special.Shops.Contains(shop)).Select(special => special.Quality).DefaultIfEmpty().Max();
        return shop.Quality.High + points + floor + clerk + special + shop.Services.Sum(service => tables.Services[service].Quality);
    }

    /// <summary>Quality and fame that a liked floor adds.</summary>
    public static int LikedFloor(string floor) => floor switch
    {
        "B3" => 30,
        "B1" or "B2" => 20,
        _ => int.Parse(floor) switch { <= 3 => 10, <= 6 => 25, <= 9 => 40, _ => 50 },
    };

    public static bool CanBeHad(Shop shop, GameTables tables) =>
        shop.Level >= 0 || shop.Marks.HasFlag(ShopMarks.Known) || shop.Id == ShopCheck.RankingPrize
        || tables.Investments.Any(investment => investment.Effect == Effect.Model && investment.Value == shop.Id)
        || tables.Customers.Any(customer => customer.Gift == Gift.Shop && customer.GiftValue == shop.Id);

    static IEnumerable<Fault> Clerks(GameTables tables, IReadOnlyList<PictureEntry> pictures)
    {
        Clerk first = tables.Clerks[0];
        if (!first.Known) yield return Fault.At(first.Row, "the first clerk works in a new game: known");
        for (int level = 1; level <= StoreLevels; level++)
        {
            if (tables.Clerks.Count(clerk => clerk.Level == level) != 1) yield return Fault.At(tables.Clerks[^1].Row, $"store level {level} brings exactly one clerk");
        }
        foreach (Clerk clerk in tables.Clerks)
        {
            if (!pictures.Any(entry => entry.Set == "common2" && entry.Number == clerk.Picture)) yield return Fault.At(clerk.Row, $"{clerk.Key}: no picture {clerk.Picture} in the set \"common2\"");
            if (clerk.HiredTalk is not (-1 or >= 26 and <= 30)) yield return Fault.At(clerk.Row, $"{clerk.Key}: talks 26 to 30 are for hiring");
            if (clerk.DismissedTalk is not (-1 or >= 36 and <= 40)) yield return Fault.At(clerk.Row, $"{clerk.Key}: talks 36 to 40 are for dismissing");
            if (clerk.Care is < 0 or > 100 || clerk.Wits is < 0 or > 100) yield return Fault.At(clerk.Row, $"{clerk.Key}: care and wits are 0 to 100");
            if (clerk.Helps >= Kind.Equipment) yield return Fault.At(clerk.Row, $"{clerk.Key}: helps food to leisure");
            if (clerk.Level < 0 && !clerk.Known && !tables.Customers.Any(customer => customer.Gift == Gift.Clerk && customer.GiftValue == clerk.Id))
                yield return Fault.At(clerk.Row, $"{clerk.Key}: nobody brings this clerk");
        }
    }
}
