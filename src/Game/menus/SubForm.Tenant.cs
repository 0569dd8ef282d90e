namespace form;

// One shop.
public partial class SubForm
{
    static void AddTenantPages()
    {
    }
}
