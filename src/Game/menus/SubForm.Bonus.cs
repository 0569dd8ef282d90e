namespace form;

// Bonus points of a shop.
public partial class SubForm
{
    static void AddBonusPages()
    {
    }
}
