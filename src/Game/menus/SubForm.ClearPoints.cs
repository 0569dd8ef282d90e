namespace form;

// The final score.
public partial class SubForm
{
    static void AddClearPointPages()
    {
    }
}
