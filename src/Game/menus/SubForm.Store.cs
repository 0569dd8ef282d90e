namespace form;

// The whole store: its figures and its policy.
public partial class SubForm
{
    static void AddStorePages()
    {
    }
}
