namespace form;

/// <summary>Hands over a new shop.</summary>
sealed class NewModelCard() : CardPage(Rise, 40, skips: true)
{
    protected override void Close()
    {
        p_data.DiscoverTenant(apdat_.chipModels_K_[value1_]);
        Pop();
    }

    public override void Draw(Graphics g)
    {
        var model = apdat_.chipModels_K_[value1_];
        DrawEventWindow(g, apdat_.resEvent_.img[Pictures.Event.Board]);
        DrawModel(g, model, 85);
        Draw_miniC(g);
        PushUnrolled(g, 147);
        DrawCentered(g, "新しく", 147);
        string name = LT(model.name_), open = Jp() ? "「" : "", close = Jp() ? "」が" : "";
        int x = (PageSize - g.StringWidth(open) - g.StringWidth(name) - g.StringWidth(close)) / 2;
        g.DrawString(open, x, 163, TopLeft, SC_WINDOW_BLACK);
        g.DrawString(name, x += g.StringWidth(open), 163, TopLeft, SC_WINDOW_BLUE);
        g.DrawString(close, x + g.StringWidth(name), 163, TopLeft, SC_WINDOW_BLACK);
        DrawCentered(g, "建設可能になりました。", 179);
        g.PopClip();
        DrawCardMark(g);
    }
}
