namespace form;

/// <summary>The customers who live in a district.</summary>
sealed class ResidentsPage : PeoplePage
{
    ApartArea District => apdat_.apart_area[value1_];

    public override void Init() =>
        customers_ = Array.FindAll(apdat_.customer, customer => p_data.customer_find[customer.id_] && customer.apartArea_id_ == District.id_);

    public override void Update()
    {
        MoveInCells();
        if (Sideways != 0) select_ ^= 1;
        if (!Confirmed) CloseOnBack();
        else if (ChosenCustomer is { } customer) OpenCard(customer);
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 189, "利用者一覧", 17, 44, 224, 194);
        DrawCells(g, 47);
        g.DrawString("常連数 ", 62, 198, TopLeft, SC_WINDOW_BLUE);
        g.DrawString(LT("<0>人", District.num_regular), 200, 198, TopRight, SC_WINDOW_BLUE);
    }
}
