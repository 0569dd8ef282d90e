namespace form;

// Cards that announce what happened.
public partial class SubForm
{
    static void AddCardPages()
    {
    }
}
