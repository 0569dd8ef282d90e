namespace form;

// The town and its districts.
public partial class SubForm
{
    static void AddAreaPages()
    {
    }
}
