namespace form;

// Adverts.
public partial class SubForm
{
    static void AddAdvertPages()
    {
    }
}
