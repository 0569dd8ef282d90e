namespace form;

// Services of a shop.
public partial class SubForm
{
    static void AddServicePages()
    {
    }
}
