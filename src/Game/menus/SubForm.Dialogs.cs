namespace form;

// Messages with buttons, and waits.
public partial class SubForm
{
    public const string BUTTONSTR_HAI_IIE = "はい\tいいえ";

    string text_ = "";
    string[] selectButtons_ = [];

    static void AddTalkPages()
    {
        pages_[TYPE_TALK] = new(page => page.UpdateTalk(), (page, g) => page.DrawTalk(g)) { Keys = NoKeys };
        pages_[TYPE_DIALOG] = new(page => page.UpdateDialog(), (page, g) => page.DrawDialog(g));
        pages_[TYPE_WAIT] = new(page => page.UpdateWait());
    }

    /// <param name="buttons">Cut at tabs; without any there is one, "了解". The page's result is the number of the chosen one.</param>
    public static SubForm MakeDialog(string text, string buttons = "", int defaultSelect = 0)
    {
        var page = new SubForm(TYPE_DIALOG);
        page.InitDialog(text, buttons);
        page.select_ = defaultSelect;
        return page;
    }

    /// <summary>Holds the game for a number of updates.</summary>
    public static SubForm MakeWait(int frames) => new(TYPE_WAIT) { wait_ = frames };

    /// <summary>After <see cref="wait_"/> a wait can count on by its argument.</summary>
    void UpdateWait()
    {
        if (value1_-- <= 1) Pop();
    }

    void InitDialog(string text, string buttons) => (text_, selectButtons_) = (text, buttons == "" ? ["了解"] : buttons.Split('\t'));

    void UpdateDialog()
    {
        int count = selectButtons_.Length;
        if (Sideways is not 0 and var direction) select_ = (select_ + direction + count) % count;
        else if (Confirmed) Pop(select_);
        else CloseOnBack();
    }

    void DrawDialog(Graphics g)
    {
        DrawMessage(g);
        DrawButtons(g);
    }

    void DrawMessage(Graphics g)
    {
        apdat_.DrawWindow(g, 210, 110, 0, "メッセージ");
        apdat_.DrawBox(g, 26, 90, 213, 148);
        TextLayout.Draw(g, text_, 26, 105, 187, 32, SC_WINDOW_BLACK, 6, CenterMiddle);
    }

    /// <summary>Side by side around the middle. A single one is clicked anywhere.</summary>
    void DrawButtons(Graphics g, int step = 64, int barY = 152)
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
