namespace form;

// Clerks.
public partial class SubForm
{
    static void AddClerkPages()
    {
    }
}
