/*
 * Reads a service row into numbers and bilingual texts on construction, and hands them out as
 * cells in a fixed order.
 */
namespace Brenquist.ContentBuilder.Tables;

/// <summary>What a shop can learn.</summary>
public sealed class Service(SourceRow row, int id)
{
    public SourceRow Row => row;
    public int Id => id;
    public string Key { get; } = row["key"];
    public Words Name { get; } = row.Words("name");
    public Words About { get; } = row.Words("about");
    public int Kind { get; } = row.Number("kind");
    public int Quality { get; } = row.Number("quality");
    public int Fame { get; } = row.Number("fame");
    public int Price { get; } = row.Number("price");
    public int Upkeep { get; } = row.Number("upkeep");
    public int Stock { get; } = row.Number("stock");
    public int Hearts { get; } = row.Number("hearts");
    public int Difficulty { get; } = row.Number("difficulty");

    /// <summary>
    /// Cells carry no column names, so the constants keep later values at their index: Price stands
    /// at 7, About at 11. Key is not written.
    /// </summary>
    public object[] Cells() =>
        [id, Name, Kind, Quality, Fame, 0, 0, Price, Upkeep, Stock, 0, About, Hearts, Difficulty, 1];
}
