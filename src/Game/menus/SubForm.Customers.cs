namespace form;

// Customers.
public partial class SubForm
{
    /// <summary>Fills <see cref="customer_v"/>: 0 who is in the store, 1 who is known, 2 the regulars.</summary>
    public static void CreateCustomerList(int mode) => throw new NotImplementedException();

    static void AddCustomerPages()
    {
    }
}
