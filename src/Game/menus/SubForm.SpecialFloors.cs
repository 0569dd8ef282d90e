namespace form;

// The book of special floors.
public partial class SubForm
{
    static void AddSpecialFloorPages()
    {
    }
}
