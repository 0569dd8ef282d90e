namespace form;

/// <summary>A message with buttons.</summary>
/// <param name="buttons">Cut at tabs; without any there is one.</param>
class DialogPage(string text, string buttons = "") : Page
{
    readonly string[] selectButtons_ = buttons == "" ? ["了解"] : buttons.Split('\t');
    protected string text_ = text;

    public override void Update()
    {
        int count = selectButtons_.Length;
        if (Sideways is not 0 and var direction) select_ = Next(select_, direction, count);
        else if (Confirmed) Pop(select_);
        else CloseOnBack();
    }

    public override void Draw(Graphics g)
    {
        DrawMessage(g);
        DrawButtons(g);
    }

    protected void DrawMessage(Graphics g)
    {
        DrawWindow(g, 210, 110, "メッセージ", 26, 90, 213, 148);
        TextLayout.Draw(g, text_, 26, 105, 187, 32, SC_WINDOW_BLACK, 6, CenterMiddle);
    }

    /// <summary>Side by side around the middle. A single one is clicked anywhere.</summary>
    protected void DrawButtons(Graphics g, int step = 64, int barY = 152)
    {
        const int middle = 115;
        int count = selectButtons_.Length, widest = 0;
        foreach (string button in selectButtons_) widest = Math.Max(widest, g.StringWidth(button));
        for (int i = 0; i < count; i++) AppData.DrawKey(g, Left(i), barY, widest + 12, 17, i == select_);
        for (int i = 0; i < count; i++)
        {
            g.DrawString(selectButtons_[i], Middle(i) + 5, barY + 3, Graphics.ANCHOR_CENTER, SC_WINDOW_BLACK);
            if (count > 1) GameView.AddTouch(g, GameView.ID_DLGCMD, Left(i), barY + 2, widest + 12, 14, Tv(GameView.VALUE_SELECT, i));
        }
        if (count == 1) GameView.AddTouch(GameView.ID_DLGCMD);

        int Middle(int index) => middle + step * index - step * (count - 1) / 2;
        int Left(int index) => Middle(index) - (widest + 2) / 2;
    }
}
