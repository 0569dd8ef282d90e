namespace form;

/// <summary>Which of two things in one cell is to go?</summary>
sealed class DemolishPage(Tenant cell) : Page
{
    public override void Init() => select_ = Tenant.ID_STEP;

    public override void Update()
    {
        frame_++;
        if (Sideways != 0) select_ = 1 - select_;
        if (!Confirmed) CloseOnBack();
        else if (!MayBeStray) Pop(select_);
    }

    public override void Draw(Graphics g)
    {
        const int itemStep = 89, blink = 16;
        DrawWindow(g, 210, 127, "メッセージ", 26, 92, 213, 177);
        DrawCentered(g, "どちらを撤去しますか", 78);
        for (int i = 0; i < 2; i++)
        {
            int x = 41 + itemStep * i;
            var model = i == Tenant.ID_TENANT ? cell.chip_tenant! : cell.chip_step!;
            g.FillRect(x, 125, IconWidth, IconHeight, IconBack);
            DrawModelIcon(g, model, x, 125);
            TextLayout.Draw(g, model.name_, x - 10, 107, IconWidth + 20, 12, SC_WINDOW_BLACK, 0, Graphics.ANCHOR_CENTER);
            GameView.AddTouch(g, GameView.ID_SLIST, x - 3, 123, 71, 38, Tv(GameView.VALUE_SELECT, i),
                TouchOption.Create(TouchOption.FLAG_MARKER).Margin(20, 20, 20, 20));
        }
        g.DrawRect(41 + itemStep * select_, 125, IconWidth, IconHeight, frame_ % blink > blink / 2 ? Graphics.GetColorOfRGB(255, 178, 116) : Graphics.GetColorOfRGB(244, 196, 164));
        apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, 98 + itemStep * select_, 140, apdat_.resCom2_.img, -1);
    }
}
