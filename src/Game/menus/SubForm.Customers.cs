namespace form;

// Customers.
public partial class SubForm
{
    /// <summary>Fills <see cref="customer_v"/>: 0 who is in the store, 1 who is known, 2 the regulars.</summary>
    public static void CreateCustomerList(int mode)
    {
        customer_v.RemoveAllElements();
        foreach (var customer in AppData.GetInstance().customer)
        {
            bool known = p_data.customer_find[customer.id_];
            if (mode switch { 0 => customer.flg_inDepart, 1 => known, 2 => known && customer.regular_info == Customer.CUSTOMER_ID_REGULAR, _ => false })
                customer_v.AddElement(customer);
        }
    }

    static void AddCustomerPages()
    {
    }
}
