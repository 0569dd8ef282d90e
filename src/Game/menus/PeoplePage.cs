namespace form;

/// <summary>Customers in cells, two a row.</summary>
abstract class PeoplePage : Page
{
    const int CellRows = 4, CellsShown = 2 * CellRows, CellStepX = 100, CellStepY = 36;

    static readonly int CellEmpty = Graphics.GetColorOfRGB(177, 226, 244), CellGuest = Graphics.GetColorOfRGB(110, 141, 152),
        CellChosen = Graphics.GetColorOfRGB(255, 149, 87);

    /// <summary>Who is shown.</summary>
    internal Customer[] customers_ = [];

    /// <summary>The walking person of a customer who is in the store, or −1.</summary>
    static int GetHumanId(int c_id) =>
        Array.FindIndex(HumanManager.GetInstance().human_k, person => person.c_data is { flg_inDepart: true } customer && customer.id_ == c_id);

    /// <summary>Up and down move by a row. The window follows; on a short list the cursor runs over empty cells.</summary>
    protected void MoveInCells()
    {
        int count = customers_.Length, last = count <= CellsShown ? CellsShown - 1 : (count - 1) | 1;
        frame_++;
        int direction = UpDown, moved = select_ + 2 * direction;
        if (IsWheel && direction != 0) Scroll(direction, CellRows, (last + 1) / 2, columns: 2);
        else if (moved >= 0 && moved <= last) select_ = moved;
        scrollValue_ = Math.Clamp(scrollValue_, select_ / 2 - CellRows + 1, select_ / 2);
    }

    protected Customer? ChosenCustomer => select_ < customers_.Length ? customers_[select_] : null;

    /// <summary>Somebody who is in the store can be followed there.</summary>
    protected void OpenCard(Customer customer)
    {
        if (customer.regular_info == Customer.CUSTOMER_ID_CLERK) return;
        int person = type_ == SubForm.TYPE_CUSTOMER_LIST && page_ == 0 ? GetHumanId(customer.id_) : -1;
        bool regular = customer.IsRegular, here = person != -1;
        int type = regular ? here ? SubForm.TYPE_CUSTOMER_REGULAR_INFO_DEPART : SubForm.TYPE_CUSTOMER_REGULAR_INFO
            : here ? SubForm.TYPE_CUSTOMER_ITIGEN_INFO_DEPART : SubForm.TYPE_CUSTOMER_ITIGEN_INFO;
        var card = new SubForm(type, customer.id_) { human_id = person, isSurprise_ = true };    // for who clicks a face twice
        if (here) form_.dialog_ = card;
        Push(card);
    }

    protected void DrawCells(Graphics g, int top)
    {
        for (int cell = 0; cell < CellsShown; cell++) DrawCell(g, cell + 2 * scrollValue_, 20 + CellStepX * (cell % 2), top + CellStepY * (cell / 2));
        int grid = Graphics.GetColorOfRGB(158, 163, 187);
        for (int column = 0; column < 2; column++) g.FillRect(20 + CellStepX * column, top, 1, CellStepY * CellRows - 2, grid);
        for (int row = 0; row < CellRows; row++) g.FillRect(20, top + CellStepY * row, 200, 1, grid);
        const int barHeight = 146;
        int rows = Math.Max((customers_.Length + 1) / 2, CellRows);
        g.FillRect(224, top, 4, barHeight, Graphics.GetColorOfRGB(52, 109, 163));
        GameView.AddTouch(g, GameView.ID_VSCROLLBAR2, 225, top, 2, barHeight, GameView.VALUE_SCROLL, TouchOption.Create([rows, CellRows, GameView.VALUE_SELECT]));
        GameView.AddTouch(g, GameView.ID_SCROLLBG, 224, top, 4, barHeight);
    }

    void DrawCell(Graphics g, int index, int x, int y)
    {
        var customer = index < customers_.Length ? customers_[index] : null;
        bool chosen = index == select_, regular = customer != null && customer.IsRegular;
        g.DrawRect(x, y, 99, 35, Graphics.GetColorOfRGB(206, 208, 232));
        g.FillRect(x + 2, y + 2, 18, 33, chosen ? CellChosen : customer == null || regular ? CellEmpty : CellGuest);
        g.FillRect(x + 20, y + 2, 79, 33, chosen ? Graphics.GetColorOfRGB(255, 217, 194) : Graphics.GetColorOfRGB(240, 242, 251));
        if (customer != null)
        {
            DrawCustomer(g, customer, x, y, regular, chosen);
            GameView.AddTouch(g, GameView.ID_DLGCMD, x, y, 99, 35, Tv(GameView.VALUE_SELECT, index), TouchOption.Create(TouchOption.FLAG_MARKER).Margin(0, 0, 0, 0));
        }
        // Within the cell, or the next one would cover it; below a badge beside the name.
        if (chosen) apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, x + 80, y + (regular && ShopsElsewhere(customer!) ? 24 : 10), apdat_.resCom2_.img, -1);
    }

    /// <summary>Who was lost to the rival while he walked through the store is still here.</summary>
    static bool ShopsElsewhere(Customer customer) => customer is { flg_inRivalDepart: true, flg_inDepart: false };

    void DrawCustomer(Graphics g, Customer customer, int x, int y, bool regular, bool chosen)
    {
        DrawPerson(g, customer, x + 10, y + 29, chosen ? frame_ % 12 / 3 : 0);
        if (regular) g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_REGULAR_STAR], x + 2, y + 5);
        // The badge takes the line that says less: a regular is known by name, all others by their number.
        bool away = ShopsElsewhere(customer);
        if (!away || !regular) g.DrawString(LT("No.<0>", customer.id_), x + 23, y + 4, TopLeft, chosen ? SC_WINDOW_BLACK : SC_WINDOW_GRAY);
        if (regular) TextLayout.Draw(g, customer.name_, x + 23, y + 20, away ? 56 : 74, 12, SC_WINDOW_BLACK, 0);    // below a badge the hand stands in its line
        if (away) DrawRivalDepartUsing(g, x + 24, regular ? y + 4 : y + 19);
    }

    /// <summary>The badge of a customer who is shopping there: its words begin at the point.</summary>
    void DrawRivalDepartUsing(Graphics g, int x, int y)
    {
        const int margin = 7;
        if (apdat_.resCom2_.img[Pictures.Common2.WordAtTheRival] is not { } plate) return;
        g.DrawImage(plate, x - margin, y);
        if (LanguageAddVersion()) DrawWord(g, "ライバル店 利用中", x - margin + 2, y, plate.Width - 4, plate.Height, Graphics.WHITE);
    }
}
