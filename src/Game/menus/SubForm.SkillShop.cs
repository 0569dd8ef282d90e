namespace form;

// What the trading company sells.
public partial class SubForm
{
    static void AddSkillShopPages()
    {
    }
}
