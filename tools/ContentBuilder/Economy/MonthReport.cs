namespace Brenquist.ContentBuilder.Economy;

/// <summary>A month of the reckoned store; over several runs, the mean.</summary>
public sealed record MonthReport(
    int Month, double Shops, double Visitors, double Visits, double Sales, double Upkeep, double Money, double Regulars, double Hearts, double Level, double Rank)
{
    const int FirstMonth = JCalendar.APRIL;

    public int Year => (Month + FirstMonth) / 12 + 1;
    public int MonthOfYear => (Month + FirstMonth) % 12 + 1;

    public static MonthReport Mean(IReadOnlyCollection<MonthReport> runs) => new(
        runs.First().Month, runs.Average(run => run.Shops), runs.Average(run => run.Visitors), runs.Average(run => run.Visits),
        runs.Average(run => run.Sales), runs.Average(run => run.Upkeep), runs.Average(run => run.Money), runs.Average(run => run.Regulars),
        runs.Average(run => run.Hearts), runs.Average(run => run.Level), runs.Average(run => run.Rank));
}
