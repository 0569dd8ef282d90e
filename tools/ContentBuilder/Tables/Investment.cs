/*
 * Turns one investment row into typed values and lays them out again as a flat list of cells. The
 * constructor does the parsing and resolves keys through the shops and customers it is given, so
 * both must already hold what the row names. Cells only rearranges the finished values.
 */
namespace Brenquist.ContentBuilder.Tables;

/// <summary>A plan for a district; each district is offered its own one after the other.</summary>
public sealed class Investment
{
    const string SecretaryJapanese = "青井ﾐﾄﾞﾘ", SecretaryEnglish = "Midori Aoi";
    const int AsksForIt = 2;

    public Investment(SourceRow row, int id, int position, IReadOnlyDictionary<string, Shop> shops, IReadOnlyDictionary<string, Customer> customers)
    {
        Row = row;
        Id = id;
        Position = position;
        Name = row.Words("name");
        About = row.Words("about");
        District = row.Choice<District>("district");
        Plot = row["plot"] == "" ? 0 : row.Number("plot");
        if (row["asked by"] != "") AskedBy = row.Find("asked by", row["asked by"], customers);
        Cost = row.Number("cost");
        Time = row.Number("time");
        Needs = [.. row.List("needs").Select(need => Wish.Read(row, "needs", need, shops))];
        Effect = row["effect"] == "" ? Effect.None : row.Choice<Effect>("effect");
        // Effect has to be set before this, because it decides how the cell is read: for Model it
        // is a shop key and becomes that shop's id, otherwise a number, with empty giving 0.
        Value = Effect == Effect.Model
            ? row.Find("value", row["value"], shops).Id
            : row["value"] == "" ? 0 : row.Number("value");
    }

    public SourceRow Row { get; }
    public int Id { get; }

    /// <summary>Place in the district's list.</summary>
    public int Position { get; }

    public Words Name { get; }
    public Words About { get; }
    public District District { get; }
    public int Plot { get; }

    /// <summary>None: the secretary shows the plan.</summary>
    public Customer? AskedBy { get; }

    public int Cost { get; }

    /// <summary>Per cent of a month.</summary>
    public int Time { get; }

    /// <summary>Shops that must stand, and their levels.</summary>
    public Wish[] Needs { get; }

    public Effect Effect { get; }
    public int Value { get; }

    /// <summary>
    /// Without an asker the row carries -1, the secretary's name and a closing 0; with customer 7
    /// it carries 7, that customer's name and 2. Needs becomes two parallel lists: shops 3 and 5
    /// with qualities 1 and 2 give "3,5" and "1,2".
    /// </summary>
    public object[] Cells() =>
    [
        Id, Name, (int)District, Plot, Position, About, AskedBy?.Id ?? -1,
        AskedBy?.Name ?? new(SecretaryJapanese, SecretaryEnglish), Cost, Time,
        string.Join(',', Needs.Select(need => need.Shop.Id)), string.Join(',', Needs.Select(need => need.Quality)),
        (int)Effect, Value, AskedBy == null ? 0 : AsksForIt,
    ];
}
