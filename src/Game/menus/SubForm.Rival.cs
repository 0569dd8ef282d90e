namespace form;

// The rival store.
public partial class SubForm
{
    static void AddRivalPages()
    {
    }
}
