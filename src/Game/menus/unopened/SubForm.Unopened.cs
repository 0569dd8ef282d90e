namespace form;

// Pages that no menu, event or talk opens: they work, and wait for a way that leads to them.
public partial class SubForm
{
    static void AddUnopenedPages()
    {
        AddSkillTradePages();
        AddSkillPages();
        AddSharePage();
        AddSmallPages();
    }
}
