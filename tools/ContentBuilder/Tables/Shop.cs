/*
 * Holds one buildable thing, read from a table row and written back as a long flat list of cells.
 * The constructor does all the parsing, fills in defaults for optional cells and turns service
 * keys into ids through the dictionary it is given, which must therefore be complete beforehand.
 * Cells then spreads spans and steps over neighbouring columns and writes enums as their numbers.
 */
namespace Brenquist.ContentBuilder.Tables;

/// <summary>A thing to build: a shop, a facility, stairs, a stop.</summary>
public sealed class Shop
{
    const int FirstShopPicture = 200, ServicePlaces = 5;

    public Shop(SourceRow row, int id, IReadOnlyDictionary<string, int> services)
    {
        Row = row;
        Id = id;
        Key = row["key"];
        Name = row.Words("name");
        About = row.Words("about");
        Kind = row.Choice<Kind>("kind");
        Class = row.Choice<ShopClass>("class");
        // Building, use, season and till may be left empty; they then become Shop, Till, Any and
        // -1.
        Building = row["building"] == "" ? Building.Shop : row.Choice<Building>("building");
        Use = row["use"] == "" ? Use.Till : row.Choice<Use>("use");
        Width = row.Number("width");
        Marks = row.Marks<ShopMarks>("marks");
        Level = row.Number("level");
        Hearts = row.Number("hearts");
        Cost = row.Number("cost");
        Quality = row.Span("quality");
        Fame = row.Span("fame");
        Price = row.Span("price");
        Upkeep = row.Span("upkeep");
        Stock = row.Span("stock");
        NextLevel = row.Steps("customers");
        Points = row.Steps("points");
        // The ids keep the order of the cell, which is also the order in which Cells writes them.
        Services = [.. row.List("services").Select(key => row.Find("services", key, services))];
        Floors = row.List("floors");
        Season = row["season"] == "" ? Season.Any : row.Choice<Season>("season");
        TillPicture = row["till"] == "" ? -1 : row.Number("till");
        Article = row.Number("article");
        Balloons = row.Numbers("balloons");
        Gift = row.Span("gift");
        BuildingTime = row.Number("time");
        Climb = row["climb"];
        // Exactly two numbers are taken as picture and sheet. Any other count, none included,
        // falls back to sheet 0 and a picture derived from the id: shop 12 gets 200 + 12 = 212, so
        // a changed id also changes the picture.
        int[] picture = row.Numbers("picture");
        (Picture, Sheet) = picture.Length == 2 ? (picture[0], picture[1]) : (FirstShopPicture + id, 0);
    }

    public SourceRow Row { get; }
    public int Id { get; }
    public string Key { get; }
    public Words Name { get; }
    public Words About { get; }
    public Kind Kind { get; }
    public ShopClass Class { get; }
    public Building Building { get; }
    public Use Use { get; }
    public int Width { get; }
    public ShopMarks Marks { get; }

    /// <summary>The store level that puts it on sale; −1 never.</summary>
    public int Level { get; }

    public int Hearts { get; }
    public int Cost { get; }
    public Span Quality { get; }
    public Span Fame { get; }
    public Span Price { get; }
    public Span Upkeep { get; }
    public Span Stock { get; }

    /// <summary>Customers to the next level.</summary>
    public Steps NextLevel { get; }

    public Steps Points { get; }
    public int[] Services { get; }
    public string[] Floors { get; }
    public Season Season { get; }
    public int TillPicture { get; }
    public int Article { get; }
    public int[] Balloons { get; }
    public Span Gift { get; }
    public int BuildingTime { get; }
    public string Climb { get; }
    public int Picture { get; }
    public int Sheet { get; }

    /// <summary>
    /// The services follow their count and are padded with -1 to five places, so that later columns
    /// stay put: services 4 and 9 give 2, 4, 9, -1, -1, -1, and then the constant -1. Known goes
    /// out twice, as its own 1 or 0 and as a bit of Marks: Known with Station gives 1 and 5.
    /// </summary>
    public object[] Cells() =>
    [
        Id, (int)Kind, Name, "", (int)Class,
        Quality.Low, Quality.High, Fame.Low, Fame.High, 0, 0, 0, 0,
        Price.Low, Price.High, Upkeep.Low, Upkeep.High, Stock.Low, Stock.High, Cost, Hearts,
        NextLevel.Base, NextLevel.Step, NextLevel.Cap, Points.Base, Points.Step, Points.Cap,
        Services.Length, .. Enumerable.Range(0, ServicePlaces).Select(place => (object)(place < Services.Length ? Services[place] : -1)), -1,
        string.Join(',', Floors), (int)Season, Picture, Sheet, 0, (int)Building, Marks.HasFlag(ShopMarks.Known) ? 1 : 0,
        About, (int)Use, TillPicture, Article, string.Join(',', Balloons), Level, Gift.Low, Gift.High, BuildingTime,
        Width, 1, 0, 0, 0, 0, Climb, (int)Marks,
    ];
}
