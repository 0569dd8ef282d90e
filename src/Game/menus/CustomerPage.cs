namespace form;

/// <summary>The card of a customer. Who is in the store can be followed there.</summary>
abstract class CustomerPage : Page
{
    internal const int FollowHim = 0;

    protected Customer Shown => apdat_.customer[value1_];

    protected bool CanFollow => type_ is SubForm.TYPE_CUSTOMER_REGULAR_INFO_DEPART or SubForm.TYPE_CUSTOMER_ITIGEN_INFO_DEPART;

    /// <summary>Closes the card; the camera goes with whom it shows, if that is possible.</summary>
    protected void Follow()
    {
        if (CanFollow) FollowPerson();
        Pop(FollowHim);
    }
}
