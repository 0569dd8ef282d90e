namespace Brenquist.ContentBuilder.Tables;

/// <summary>The goals that end a store level, and a step of the yearly ranking.</summary>
public sealed class Goal(SourceRow row, int id, IReadOnlyDictionary<string, Shop> shops)
{
    public SourceRow Row => row;
    public int Id => id;
    public Span YearSales { get; } = row.Span("year sales");
    public Span QualityScore { get; } = row.Span("quality score");
    public Span FameScore { get; } = row.Span("fame score");

    /// <summary>For the worst and the best result: the smaller, the better.</summary>
    public Span Rank { get; } = row.Span("rank");

    public int NextRowFrom { get; } = row.Number("next from");
    public int MonthSales { get; } = row.Number("month sales");
    public int Shops { get; } = row.Number("shops");
    public int Regulars { get; } = row.Number("regulars");
    public Shop Shop { get; } = row.Find("build", row["build"], shops);

    public object[] Cells() =>
    [
        id, YearSales.Low, YearSales.High, QualityScore.Low, QualityScore.High, FameScore.Low, FameScore.High, Rank.Low, Rank.High,
        NextRowFrom, 0, MonthSales, Shops, Regulars, Shop.Id, 0,
    ];
}
