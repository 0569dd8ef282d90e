namespace form;

// Yearly ranking, the store's level, goals of the month.
public partial class SubForm
{
    static void AddRankingPages()
    {
    }
}
