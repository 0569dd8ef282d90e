using Brenquist.ContentBuilder.Packing;
using Brenquist.ContentBuilder.Tables;

namespace Brenquist.ContentBuilder.Checks;

/// <summary>Shops and services: figures, the rows that code calls by number, what each store level brings.</summary>
static class ShopCheck
{
    const int Corridor = 0, Stairs = 1, WideStairs = 2, Escalator = 3, Elevator = 4, Entrance = 5, BusStop = 6, Station = 7, Heliport = 8;
    const int Bakery = 9, Newsstand = 10, Bookshop = 11, Clothes = 14;
    internal const int RankingPrize = 85;
    const int Highest = 999, StoreLevels = 5, FirstShopPicture = 200, CellWidth = 32;
    const int LowestFame = 13, LowestCost = 50, ServicePlaces = 5, MostEquipment = 32;

    /// <summary>
    /// Who goes on to another shop looks no further than between his floor and the ground. Hardly anybody passes a basement or a high
    /// floor, so shops that are at their best there must be what people came for.
    /// </summary>
    const int RemoteLevel = 2, RemoteFame = 120, LowestRemoteFloor = 4;

    /// <summary>Shops that come so late stand among many famous ones, on whatever floor.</summary>
    const int LateLevel = 4;

    const int BalloonWords = 47, RedBalloon = 41, Articles = 64;

    // What code expects of single rows.
    static readonly (int Row, string Wanted, Func<Shop, bool> Holds)[] Rows =
    [
        (Corridor, "the corridor, known and laid as a line", shop => shop is { Building: Building.Corridor, Marks: ShopMarks.Known | ShopMarks.Line }),
        (Stairs, "stairs one cell wide, known", shop => shop is { Building: Building.Stairs, Width: 1, Marks: ShopMarks.Known }),
        (WideStairs, "stairs two cells wide", shop => shop is { Building: Building.Stairs, Width: 2 }),
        (Escalator, "an escalator two cells wide, never on sale", shop => shop is { Building: Building.Escalator, Width: 2, Level: -1 }),
        (Elevator, "an elevator laid as a line, never on sale", shop => shop is { Building: Building.Elevator, Width: 1, Marks: ShopMarks.Line, Level: -1 }),
        (Entrance, "the entrance, in no list", shop => shop is { Building: Building.Entrance, Marks: 0, Level: -1 }),
        (BusStop, "a single bus stop two cells wide, above ground", shop =>
            shop is { Building: Building.Bus, Class: ShopClass.Single, Width: 2, Marks: ShopMarks.Bus | ShopMarks.AboveGround, Level: -1 }),
        (Station, "a single station four cells wide, in a basement", shop =>
            shop is { Building: Building.Station, Class: ShopClass.Single, Width: 4, Marks: ShopMarks.Station | ShopMarks.Basement, Level: -1 }),
        (Heliport, "a single heliport two cells wide, above ground", shop =>
            shop is { Building: Building.Heliport, Class: ShopClass.Single, Width: 2, Marks: ShopMarks.Heliport | ShopMarks.AboveGround, Level: -1 }),
        (Bakery, "known, at most two cells wide: it stands in a new game", shop => shop.Marks == ShopMarks.Known && shop.Width <= 2),
        (Newsstand, "known, one cell wide: it stands in a new game", shop => shop.Marks == ShopMarks.Known && shop.Width == 1),
        (Bookshop, "known, at most two cells wide: it stands in a new game", shop => shop.Marks == ShopMarks.Known && shop.Width <= 2),
        (Clothes, "known: it stands in a new game", shop => shop.Marks == ShopMarks.Known),
        (66, "never on sale: an investment brings it", shop => shop.Level == -1),
        (84, "never on sale: an investment brings it", shop => shop.Level == -1),
        (RankingPrize, "never on sale: the prize of the ranking", shop => shop.Level == -1),
    ];

    public static IEnumerable<Fault> Run(GameTables tables, IReadOnlyList<PictureEntry> pictures)
    {
        const int knownToCode = 86;
        SourceRow last = tables.Shops[^1].Row;
        if (tables.Shops.Count < knownToCode)
        {
            yield return Fault.At(last, $"{tables.Shops.Count} rows, code knows {knownToCode}");
            yield break;
        }
        foreach ((int row, string wanted, Func<Shop, bool> holds) in Rows)
        {
            if (!holds(tables.Shops[row])) yield return Fault.At(tables.Shops[row].Row, $"row {row} must be {wanted}");
        }
        foreach (Shop shop in tables.Shops)
        {
            foreach (string reason in Faults(shop, pictures)) yield return Fault.At(shop.Row, $"{shop.Key}: {reason}");
        }
        foreach (Building only in new[] { Building.Corridor, Building.Entrance })
        {
            if (tables.Shops.Count(shop => shop.Building == only) != 1) yield return Fault.At(last, $"exactly one row is a {only}".ToLowerInvariant());
        }
        for (int level = 1; level <= StoreLevels; level++)
        {
            if (!tables.Shops.Any(shop => shop.Level == level)) yield return Fault.At(last, $"store level {level} brings no shop");
        }
        foreach (Fault fault in Balance(tables, last)) yield return fault;
        foreach (Fault fault in Services(tables)) yield return fault;
    }

    static IEnumerable<Fault> Services(GameTables tables)
    {
        foreach (Service service in tables.Services)
        {
            if (service.Hearts < 1) yield return Fault.At(service.Row, $"{service.Key}: an attempt costs 1 heart or more");
            if (service.Difficulty is < 0 or > 110) yield return Fault.At(service.Row, $"{service.Key}: difficulty {service.Difficulty} is not within 0 to 110");
            if (service.Kind is < 0 or > 4) yield return Fault.At(service.Row, $"{service.Key}: kind {service.Kind} is not within 0 to 4");
            if (!tables.Shops.Any(shop => shop.Services.Contains(service.Id))) yield return Fault.At(service.Row, $"{service.Key}: no shop learns it");
        }
    }

    /// <summary>A kind's shops share one weight when a district judges the store, so no kind may be much larger.</summary>
    static IEnumerable<Fault> Balance(GameTables tables, SourceRow last)
    {
        int[] sizes = [.. Enumerable.Range(0, (int)Kind.Equipment).Select(kind => tables.Shops.Count(shop => (int)shop.Kind == kind))];
        if (sizes.Max() > 1.5 * sizes.Min()) yield return Fault.At(last, $"kinds food to leisure have {string.Join(", ", sizes)} models: keep them of similar size");
        if (tables.Shops.Count(shop => shop.Kind == Kind.Equipment) > MostEquipment) yield return Fault.At(last, $"more than {MostEquipment} models are equipment");
    }

    static IEnumerable<string> Faults(Shop shop, IReadOnlyList<PictureEntry> pictures) =>
        [.. Figures(shop), .. Construction(shop), .. Trade(shop), .. Look(shop, pictures)];

    static IEnumerable<string> Figures(Shop shop)
    {
        foreach ((string name, Span value) in new[]
            { ("quality", shop.Quality), ("fame", shop.Fame), ("price", shop.Price), ("upkeep", shop.Upkeep), ("stock", shop.Stock), ("gift", shop.Gift) })
        {
            if (value.Low < 0 || value.High > Highest || value.High < value.Low) yield return $"{name} {value.Low},{value.High} must rise within 0 to {Highest}";
        }
        if (shop.Stock.Low < 1) yield return "stock is 1 or more";
        if (shop.Width is < 1 or > 4) yield return $"{shop.Width} cells wide, 4 at most";
        if (shop.Hearts is < 0 or > 9999) yield return "a price in hearts is 0 to 9,999";
        if (shop.Level is < -1 or > StoreLevels) yield return $"store level {shop.Level} doesn't exist";
    }

    static IEnumerable<string> Construction(Shop shop)
    {
        if (shop.Building is Building.Shop or Building.Station or Building.Bus or Building.Heliport)
        {
            if (shop.Fame.Low < LowestFame) yield return $"fame {shop.Fame.Low}: below {LowestFame} hardly anybody comes";
            if (shop.Fame.Low < RemoteFame && IsForRemoteFloors(shop)) yield return $"fame {shop.Fame.Low}: nobody passes its favourite floors, {RemoteFame} at least";
            if (shop.Fame.Low < RemoteFame && shop.Level >= LateLevel && shop.Kind != Kind.Equipment) yield return $"fame {shop.Fame.Low}: too little for a late shop, {RemoteFame} at least";
            if (shop.Cost < LowestCost) yield return $"costs {shop.Cost}: tearing down would pay more, {LowestCost} at least";
            if (shop.BuildingTime is < 1 or > 60) yield return "takes 1 to 60 steps to build";
        }
        else
        {
            if (shop.BuildingTime != 0) yield return "stands at once: time 0";
            if (shop.Kind != Kind.Other) yield return "is no shop: kind other";
        }
        if (shop.Building is Building.Corridor or Building.Elevator && shop.Cost is < 1 or > 5) yield return "is paid for every cell: 1 to 5";
        if (shop.Building is Building.Stairs or Building.Escalator != (shop.Climb != "")) yield return "way points belong to stairs and escalators, and only there";
        if (shop.Climb != "" && !IsPath(shop.Climb)) yield return $"climb \"{shop.Climb}\" is not four points \"x,depth\" within 32 and 16";
        foreach (string floor in shop.Floors.Where(floor => !IsFloor(floor))) yield return $"no floor \"{floor}\"";
    }

    static IEnumerable<string> Trade(Shop shop)
    {
        bool isShop = shop.Building == Building.Shop;
        if (isShop && shop.Kind == Kind.Other) yield return "a shop has a kind";
        if (shop.Use is Use.Toilet or Use.Rests && shop.Price != default) yield return "earns nothing there: price 0,0";
        if (shop.Services.Length > ServicePlaces) yield return $"has {shop.Services.Length} services, {ServicePlaces} at most";
        if (shop.Services.Distinct().Count() != shop.Services.Length) yield return "has a service twice";
        if (shop.TillPicture is < -1 or >= Articles) yield return $"till: no article {shop.TillPicture}";
        if (isShop && shop.Article is < 1 or >= Articles) yield return $"article {shop.Article} is not within 1 to {Articles - 1}";
    }

    static IEnumerable<string> Look(Shop shop, IReadOnlyList<PictureEntry> pictures)
    {
        foreach (int word in shop.Balloons.Where(word => word is < 0 or >= BalloonWords or RedBalloon)) yield return $"balloon word {word} isn't for shops";
        PictureEntry? picture = pictures.FirstOrDefault(entry => entry.Set == "common" && entry.Number == shop.Picture);
        if (picture == null) yield return $"no picture {shop.Picture} in the set \"common\"";
        else if (shop.Picture > FirstShopPicture && picture.Width != CellWidth * shop.Width) yield return $"{shop.Width} cells wide, its picture {picture.Width} pixels";
    }

    static bool IsForRemoteFloors(Shop shop) => shop.Level >= RemoteLevel && shop.Kind != Kind.Equipment && shop.Floors.Length > 0
        && shop.Floors.All(floor => floor.StartsWith('B') || int.TryParse(floor, out int number) && number >= LowestRemoteFloor);

    static bool IsPath(string climb)
    {
        string[] points = climb.Split('&');
        return points.Length == 4 && points.All(point => point.Split(',') is [var x, var depth]
            && int.TryParse(x, out int column) && int.TryParse(depth, out int row) && column is >= 0 and <= 32 && row is >= 0 and <= 16);
    }

    static bool IsFloor(string floor) =>
        floor.StartsWith('B') ? floor is "B1" or "B2" or "B3" : int.TryParse(floor, out int number) && number is >= 1 and <= 12;
}
