using Brenquist.ContentBuilder.Packing;

namespace Brenquist.ContentBuilder.Tables;

/// <summary>All that the game counts: the rows of <c>content/tables</c>. A row's place is its number in the program.</summary>
public sealed class GameTables
{
    public GameTables(string folder)
    {
        Services = Rows(folder, "services.txt", (row, id) => new Service(row, id));
        Dictionary<string, int> services = Keys(Services, service => (service.Row, service.Key, service.Id));
        Shops = Rows(folder, "shops.txt", (row, id) => new Shop(row, id, services));
        Dictionary<string, int> shopNumbers = Keys(Shops, shop => (shop.Row, shop.Key, shop.Id));
        Dictionary<string, Shop> shops = Shops.ToDictionary(shop => shop.Key);
        Clerks = Rows(folder, "clerks.txt", (row, id) => new Clerk(row, id));
        Dictionary<string, int> clerks = Keys(Clerks, clerk => (clerk.Row, clerk.Key, clerk.Id));
        Remarks = Rows(folder, "remarks.txt", (row, id) => new Remark(row, id));
        ILookup<string, int> remarks = Remarks.ToLookup(remark => remark.Speaker, remark => remark.Id);

        // Customers bring friends who stand further down.
        (SourceRow Row, int Id)[] people = Numbered(folder, "customers.txt");
        Dictionary<string, int> names = Keys(people, person => (person.Row, person.Row["key"], person.Id));
        Customers = [.. people.Select(person => new Customer(person.Row, person.Id, FindGift, shops, [.. remarks[person.Row["key"]]]))];
        Dictionary<string, Customer> customers = Customers.ToDictionary(customer => customer.Key);
        if (Remarks.FirstOrDefault(remark => !names.ContainsKey(remark.Speaker)) is { } lost) throw lost.Row.Fault($"no customer \"{lost.Speaker}\"");

        Goals = Rows(folder, "goals.txt", (row, id) => new Goal(row, id, shops));
        Areas = Rows(folder, "districts.txt", (row, id) => new Area(row, id));
        int[] positions = new int[Enum.GetValues<District>().Length];
        Investments = Rows(folder, "investments.txt", (row, id) =>
            new Investment(row, id, positions[(int)row.Choice<District>("district")]++, shops, customers));
        SpecialFloors = Rows(folder, "floors.txt", (row, id) => new SpecialFloor(row, id, shops));
        Events = Rows(folder, "events.txt", (row, id) => new StoryEvent(row, id));

        int FindGift(SourceRow row, Gift gift, string value)
        {
            Dictionary<string, int>? keys = gift switch { Gift.Shop => shopNumbers, Gift.Friend => names, Gift.Clerk => clerks, _ => null };
            return keys == null ? row.Number("gift", value) : row.Find("gift", value, keys);
        }
    }

    public IReadOnlyList<Shop> Shops { get; }
    public IReadOnlyList<Service> Services { get; }
    public IReadOnlyList<Customer> Customers { get; }
    public IReadOnlyList<Remark> Remarks { get; }
    public IReadOnlyList<Clerk> Clerks { get; }
    public IReadOnlyList<Goal> Goals { get; }
    public IReadOnlyList<Area> Areas { get; }
    public IReadOnlyList<Investment> Investments { get; }
    public IReadOnlyList<SpecialFloor> SpecialFloors { get; }
    public IReadOnlyList<StoryEvent> Events { get; }

    /// <summary>The tables under the names that the program asks for.</summary>
    public IEnumerable<TextFile> Files() =>
    [
        TextFile.Table("tenant", Shops.Select(shop => shop.Cells())),
        TextFile.Table("service", Services.Select(service => service.Cells())),
        TextFile.Table("sp_floor", SpecialFloors.Select(floor => floor.Cells())),
        TextFile.Table("customer", Customers.Select(customer => customer.Cells())),
        TextFile.Table("customer_comment", Remarks.Select(remark => remark.Cells())),
        TextFile.Table("clerk", Clerks.Select(clerk => clerk.Cells())),
        TextFile.Table("ranking_eva", Goals.Select(goal => goal.Cells())),
        TextFile.Table("apart_area", Areas.Select(area => area.Cells())),
        TextFile.Table("apart_project2", Investments.Select(investment => investment.Cells())),
        TextFile.Table("events", Events.Select(story => story.Cells())),
    ];

    static T[] Rows<T>(string folder, string file, Func<SourceRow, int, T> read) => [.. Numbered(folder, file).Select(row => read(row.Row, row.Id))];

    /// <summary>The program finds a row by its place; the number in front only helps people to find it.</summary>
    static (SourceRow Row, int Id)[] Numbered(string folder, string file)
    {
        (SourceRow Row, int Id)[] rows = [.. SourceTable.Read(Path.Combine(folder, file)).Rows.Select((row, id) => (row, id))];
        if (rows.Length == 0) throw new ContentException(file, 1, "no rows");
        foreach ((SourceRow row, int id) in rows)
        {
            if (row.Number("no") != id) throw row.Fault($"no: this is row {id}, not {row["no"]}");
        }
        return rows;
    }

    static Dictionary<string, int> Keys<T>(IReadOnlyList<T> rows, Func<T, (SourceRow Row, string Key, int Id)> read)
    {
        Dictionary<string, int> keys = [];
        foreach ((SourceRow row, string key, int id) in rows.Select(read))
        {
            if (!keys.TryAdd(key, id)) throw row.Fault($"a second row is called \"{key}\"");
        }
        return keys;
    }
}
