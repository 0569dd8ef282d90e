namespace form;

/// <summary>Who is in the store, who is known, and the regulars.</summary>
sealed class CustomersPage : PeoplePage
{
    static readonly (string Title, string Count)[] customerTabs_ =
        [("滞在中一覧", "滞在人数"), ("全地域お客数一覧", "全地域お客数"), ("常連一覧", "常連数 ")];

    public override void Init() => ListCustomers();

    public override void Update()
    {
        if (TakeAnswer() == CustomerPage.FollowHim)
        {
            Pop();
            return;
        }
        MoveInCells();
        if (Sideways is not 0 and var direction)
        {
            // Beyond the edge lies the next tab.
            if (select_ % 2 == (direction < 0 ? 0 : 1)) ChangeCustomerTab(page_ + direction);
            else select_ += direction;
        }
        if (!Confirmed) CloseOnBack();
        else if (ChosenCustomer is { } customer) OpenCard(customer);
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 200, $"{LT("お客リスト")} {page_ + 1}/{customerTabs_.Length}", 17, 52, 224, 202);
        DrawCentered(g, customerTabs_[page_].Title, 39);
        DrawCells(g, 55);
        g.DrawString(customerTabs_[page_].Count, 62, 205, TopLeft, SC_WINDOW_BLUE);
        g.DrawString(LT("<0>人", customers_.Length), 200, 205, TopRight, SC_WINDOW_BLUE);
        DrawPageArrows(g, 28);
    }

    /// <summary>Opens a tab of the list of customers, at its top.</summary>
    void ChangeCustomerTab(int tab)
    {
        page_ = (tab + customerTabs_.Length) % customerTabs_.Length;
        select_ = scrollValue_ = 0;
        ListCustomers();
    }

    void ListCustomers() => customers_ = Array.FindAll(apdat_.customer, page_ switch
    {
        0 => customer => customer.flg_inDepart,
        1 => customer => p_data.customer_find[customer.id_],
        _ => customer => p_data.customer_find[customer.id_] && customer.IsRegular,
    });

    public override bool OnTouchEvent(TouchEvent e)
    {
        if (e.component.id != GameView.ID_DLGPAGE) return true;
        if (e.type == TouchEvent.TYPE_DOWN) ChangeCustomerTab(page_ + SlideAway(e.component));
        return false;
    }
}
