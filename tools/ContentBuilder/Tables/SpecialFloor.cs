namespace Brenquist.ContentBuilder.Tables;

/// <summary>Three shops side by side that lift each other.</summary>
public sealed class SpecialFloor(SourceRow row, int id, IReadOnlyDictionary<string, Shop> shops)
{
    public SourceRow Row => row;
    public int Id => id;
    public Words Name { get; } = row.Words("name");
    public Words About { get; } = row.Words("about");
    public Shop[] Shops { get; } = [.. row.List("shops").Select(key => row.Find("shops", key, shops))];
    public int Quality { get; } = row.Number("quality");
    public int Fame { get; } = row.Number("fame");
    public int Price { get; } = row.Number("price");
    public int Cost { get; } = row.Number("cost");

    /// <summary>The store level that puts the plan on sale; −1 never.</summary>
    public int Level { get; } = row.Number("level");

    public bool Known { get; } = row["known"] != "";

    public object[] Cells() =>
        [id, Name, .. Shops.Select(shop => (object)shop.Id), Quality, Fame, 0, 0, Price, 0, About, Cost, Level, Known ? 1 : 0];
}
