namespace form;

// All shops, their income, a shop's new level.
public partial class SubForm
{
    static void AddTenantListPages()
    {
    }
}
