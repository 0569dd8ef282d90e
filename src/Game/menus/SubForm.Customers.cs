namespace form;

// Customers: lists of them in cells, two a row, and their cards.
public partial class SubForm
{
    const int CellRows = 4, CellsShown = 2 * CellRows, CellStepX = 100, CellStepY = 36, FollowHim = 0;

    static readonly (string Title, string Count)[] customerTabs_ =
        [("滞在中一覧", "滞在人数"), ("全地域お客数一覧", "全地域お客数"), ("常連一覧", "常連数 ")];

    static readonly int CellEmpty = Graphics.GetColorOfRGB(177, 226, 244), CellGuest = Graphics.GetColorOfRGB(110, 141, 152),
        CellChosen = Graphics.GetColorOfRGB(255, 149, 87);

    /// <summary>Whom the next investment in a district brings.</summary>
    readonly List<Customer> nextCustomer_v = [];

    /// <summary>Fills <see cref="customer_v"/>: 0 who is in the store, 1 who is known, 2 the regulars.</summary>
    public static void CreateCustomerList(int mode)
    {
        customer_v.RemoveAllElements();
        foreach (var customer in AppData.GetInstance().customer)
        {
            bool known = p_data.customer_find[customer.id_];
            if (mode switch { 0 => customer.flg_inDepart, 1 => known, 2 => known && IsRegular(customer), _ => false }) customer_v.AddElement(customer);
        }
    }

    static bool IsRegular(Customer customer) => customer.regular_info == Customer.CUSTOMER_ID_REGULAR;

    static void AddCustomerPages()
    {
        pages_[TYPE_CUSTOMER_LIST] = new(page => page.UpdateCustomers(), (page, g) => page.DrawCustomers(g), _ => CreateCustomerList(0));
        pages_[TYPE_CUSTOMER_APART_LIST] = new(page => page.UpdateResidents(), (page, g) => page.DrawResidents(g), page => page.InitResidents());
        Page regular = new(page => page.UpdateRegular(), (page, g) => page.DrawRegular(g), page => page.customer_select = page.apdat_.customer[page.value1_]);
        pages_[TYPE_CUSTOMER_REGULAR_INFO] = pages_[TYPE_CUSTOMER_REGULAR_INFO_DEPART] = regular;
        Page guest = new(page => page.UpdateGuest(), (page, g) => page.DrawGuest(g), page => page.InitGuest());
        pages_[TYPE_CUSTOMER_ITIGEN_INFO] = pages_[TYPE_CUSTOMER_ITIGEN_INFO_DEPART] = guest;
    }

    void SetNextComeCustoemr(int area_number)
    {
        var area = apdat_.apart_area[area_number];
        nextCustomer_v.Clear();
        nextCustomer_v.AddRange(apdat_.customer.Where(customer =>
            !p_data.customer_find[customer.id_] && customer.apartArea_id_ == area.id_ && customer.appearApart_taskId_ == area.task_lv));
    }

    /// <summary>The walking person of a customer who is in the store, or −1.</summary>
    static int GetHumanId(int c_id) =>
        Array.FindIndex(HumanManager.GetInstance().human_k, person => person.c_data is { flg_inDepart: true } customer && customer.id_ == c_id);

    /// <summary>Up and down move by a row. The window follows; on a short list the cursor runs over empty cells.</summary>
    void MoveInCells()
    {
        int count = customer_v.Size(), last = count <= CellsShown ? CellsShown - 1 : (count - 1) | 1;
        frame_++;
        int moved = select_ + 2 * UpDown;
        if (moved >= 0 && moved <= last) select_ = moved;
        scrollValue_ = Math.Clamp(scrollValue_, select_ / 2 - CellRows + 1, select_ / 2);
    }

    Customer? ChosenCustomer => select_ < customer_v.Size() ? customer_v.ElementAt(select_) : null;

    void UpdateCustomers()
    {
        if (TakeAnswer() == FollowHim)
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

    /// <summary>Somebody who is in the store can be followed there.</summary>
    void OpenCard(Customer customer)
    {
        if (customer.regular_info == Customer.CUSTOMER_ID_CLERK) return;
        int person = type_ == TYPE_CUSTOMER_LIST && page_ == 0 ? GetHumanId(customer.id_) : -1;
        bool regular = IsRegular(customer), here = person != -1;
        int type = regular ? here ? TYPE_CUSTOMER_REGULAR_INFO_DEPART : TYPE_CUSTOMER_REGULAR_INFO
            : here ? TYPE_CUSTOMER_ITIGEN_INFO_DEPART : TYPE_CUSTOMER_ITIGEN_INFO;
        var card = new SubForm(type, customer.id_) { human_id = person };
        if (here) dialog_ = card;
        Push(card);
    }

    void DrawCustomers(Graphics g)
    {
        apdat_.DrawWindow(g, 222, 200, 0, $"{LT("お客リスト")} {page_ + 1}/{Tabs}");
        apdat_.DrawBox(g, 17, 52, 224, 202);
        DrawCentered(g, customerTabs_[page_].Title, 39);
        DrawCells(g, 55);
        g.DrawString(customerTabs_[page_].Count, 62, 205, TopLeft, SC_WINDOW_BLUE);
        g.DrawString(LT("<0>人", customer_v.Size()), 200, 205, TopRight, SC_WINDOW_BLUE);
        DrawPageArrows(g, 28);
    }

    void DrawCells(Graphics g, int top)
    {
        for (int cell = 0; cell < CellsShown; cell++) DrawCell(g, cell + 2 * scrollValue_, 20 + CellStepX * (cell % 2), top + CellStepY * (cell / 2));
        int grid = Graphics.GetColorOfRGB(158, 163, 187);
        for (int column = 0; column < 2; column++) g.FillRect(20 + CellStepX * column, top, 1, CellStepY * CellRows - 2, grid);
        for (int row = 0; row < CellRows; row++) g.FillRect(20, top + CellStepY * row, 200, 1, grid);
        const int barHeight = 146;
        int rows = Math.Max((customer_v.Size() + 1) / 2, CellRows);
        g.FillRect(224, top, 4, barHeight, Graphics.GetColorOfRGB(52, 109, 163));
        GameView.AddTouch(g, GameView.ID_VSCROLLBAR2, 225, top, 2, barHeight, GameView.VALUE_SCROLL, TouchOption.Create([rows, CellRows, GameView.VALUE_SELECT]));
        GameView.AddTouch(g, GameView.ID_SCROLLBG, 224, top, 4, barHeight);
    }

    void DrawCell(Graphics g, int index, int x, int y)
    {
        var customer = index < customer_v.Size() ? customer_v.ElementAt(index) : null;
        bool chosen = index == select_, regular = customer != null && IsRegular(customer);
        g.DrawRect(x, y, 99, 35, Graphics.GetColorOfRGB(206, 208, 232));
        g.FillRect(x + 2, y + 2, 18, 33, chosen ? CellChosen : customer == null || regular ? CellEmpty : CellGuest);
        g.FillRect(x + 20, y + 2, 79, 33, chosen ? Graphics.GetColorOfRGB(255, 217, 194) : Graphics.GetColorOfRGB(240, 242, 251));
        if (customer != null)
        {
            DrawCustomer(g, customer, x, y, regular, chosen);
            GameView.AddTouch(g, GameView.ID_DLGCMD, x, y, 99, 35, Tv(GameView.VALUE_SELECT, index), TouchOption.Create(TouchOption.FLAG_MARKER).Margin(0, 0, 0, 0));
        }
        // Within the cell, or the next one would cover it; below a badge beside the name.
        if (chosen) apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, x + 80, y + (regular && customer!.flg_inRivalDepart ? 24 : 10), apdat_.resCom2_.img, -1);
    }

    void DrawCustomer(Graphics g, Customer customer, int x, int y, bool regular, bool chosen)
    {
        DrawPerson(g, customer, x + 10, y + 29, chosen ? frame_ % 12 / 3 : 0);
        if (regular) g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_REGULAR_STAR], x + 2, y + 5);
        // The badge takes the line that says less: a regular is known by name, all others by their number.
        bool away = customer.flg_inRivalDepart;
        if (!away || !regular) g.DrawString(LT("No.<0>", customer.id_), x + 23, y + 4, TopLeft, chosen ? SC_WINDOW_BLACK : SC_WINDOW_GRAY);
        if (regular) TextLayout.Draw(g, customer.name_, x + 23, y + 20, 74, 12, SC_WINDOW_BLACK, 0);
        if (away) DrawRivalDepartUsing(g, x + 24, regular ? y + 4 : y + 19);
    }

    void InitResidents()
    {
        apart_area = apdat_.apart_area[value1_];
        customer_v.RemoveAllElements();
        foreach (var customer in apdat_.customer)
            if (p_data.customer_find[customer.id_] && customer.apartArea_id_ == apart_area.id_) customer_v.AddElement(customer);
    }

    void UpdateResidents()
    {
        MoveInCells();
        if (Sideways != 0) select_ ^= 1;
        if (!Confirmed) CloseOnBack();
        else if (ChosenCustomer is { } customer) OpenCard(customer);
    }

    void DrawResidents(Graphics g)
    {
        apdat_.DrawWindow(g, 222, 189, 0, "利用者一覧");
        apdat_.DrawBox(g, 17, 44, 224, 194);
        DrawCells(g, 47);
        g.DrawString("常連数 ", 62, 198, TopLeft, SC_WINDOW_BLUE);
        g.DrawString(LT("<0>人", apart_area!.num_regular), 200, 198, TopRight, SC_WINDOW_BLUE);
    }

    bool CanFollow => type_ is TYPE_CUSTOMER_REGULAR_INFO_DEPART or TYPE_CUSTOMER_ITIGEN_INFO_DEPART;

    void UpdateRegular()
    {
        if (CanFollow && Sideways != 0) select_ = 1 - select_;
        if (!Confirmed) CloseOnBack();
        else if (CanFollow && select_ == 1) Listen(customer_select!);
        else Follow();
    }

    void Listen(Customer regular)
    {
        if (regular.regular_commentId is not { Length: > 0 } remarks) return;
        Push(MakeTalkForm(regular.id_, apdat_.customer_comment[remarks[GameUtil.Random(remarks.Length)]].comment_, null));
    }

    /// <summary>Closes the card; the camera goes with whom it shows, if that is possible.</summary>
    void Follow()
    {
        if (CanFollow) camera_.SetScopeMode(human_id);
        Pop(FollowHim);
    }

    void DrawRegular(Graphics g)
    {
        var regular = customer_select!;
        apdat_.DrawWindow(g, 222, 151, 0, "常連情報");
        apdat_.DrawBox(g, 17, 65, 224, 175);
        g.DrawString(LT("No.<0>", regular.id_), 122, 73, TopLeft, SC_WINDOW_GRAY);
        TextLayout.Draw(g, regular.name_, 122, 89, 95, 13, SC_WINDOW_BLACK, 0);
        TextLayout.Draw(g, "好きな系統", 27, 105, 88, 13, SC_WINDOW_GRAY, 0);
        TextLayout.Draw(g, regular.job_, 122, 105, 95, 13, SC_WINDOW_BLACK, 0);
        for (int i = 0; i < regular.hobby_.Length; i++)
        {
            int y = 122 + 16 * i;
            g.DrawString(favourites_[i], 27, y, TopLeft, SC_WINDOW_BLUE);
            int x = Math.Max(54, 27 + g.StringWidth(favourites_[i]) + 4);
            TextLayout.Draw(g, TenantData.KIND_NAME[regular.hobby_[i]], x, y, 116 - x, 13, SC_WINDOW_BLACK, 0);
        }
        TextLayout.Draw(g, LT("在住"), 180, 129, 32, 13, SC_WINDOW_BLACK, 0, Graphics.ANCHOR_RIGHT);
        TextLayout.Draw(g, apdat_.apart_area[regular.apartArea_id_].name_, 122, 129, 56, 13, SC_WINDOW_BLACK, 0);
        g.DrawString("来店数", 122, 147, TopLeft, SC_WINDOW_BLUE);
        g.DrawString(LT("<0>回", regular.num_comeDepart), 212, 147, TopRight, SC_WINDOW_BLACK);
        g.DrawImage(apdat_.resHuman_.img[regular.imgId_], 61, 75, 0, 0, 14, 23);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_REGULAR_STAR], 60, 74);
        if (CanFollow)
        {
            DrawCommand(g, "追跡する", 75, 178, 0);
            DrawCommand(g, "話を聞く", 165, 178, 1);
        }
        else DrawCommand(g, "閉じる", 120, 178);
    }

    static readonly string[] favourites_ = ["1位", "2位", "3位"];

    void InitGuest()
    {
        customer_select = apdat_.customer[value1_];
        textLay_ = Typed(new TextLayout(), 180, 60, lineSpace: 6);
        textLay_.SetText(InPhrases(customer_select.toRegular_hint.Split('\t')[0], 15, 3));
    }

    void UpdateGuest()
    {
        textLay_.Frame();
        if (Confirmed) Follow();
        else CloseOnBack();
    }

    /// <summary>What would make a regular of this guest.</summary>
    void DrawGuest(Graphics g)
    {
        var guest = customer_select!;
        apdat_.DrawWindow(g, 222, 151, 0, "一見情報");
        apdat_.DrawBox(g, 17, 65, 224, 175);
        apdat_.DrawBox2(g, 24, 91, 219, 140);
        int needed = guest.toRegular_numCome.Length > 0 ? guest.toRegular_numCome[0] : 0;
        string condition = LT(guest.toRegular_hintParam), count = Comma(needed), result = LT("で常連に変化");
        DrawPieces(g, 74, (condition, Jp() ? 3 : 7, SC_WINDOW_GRAY), (count, 3, SC_WINDOW_BLUE), (result, 0, SC_WINDOW_BLACK));
        textLay_.Draw(g, 32, 101);
        g.DrawImage(apdat_.resHuman_.img[guest.imgId_], 161, 141, 0, 0, 14, 23);
        TextLayout.Draw(g, guest.job_, 40, 150, 110, 13, SC_WINDOW_BLACK, 0);
        apdat_.resCom2_.seb[AppData.RESCOM2_SEB_WNDCORNER2]?.DrawFrame(g, 159, 137, apdat_.resCom2_.img, 4, -1);
        DrawCommand(g, CanFollow ? "追跡する" : "閉じる", 120, 178);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }
}
