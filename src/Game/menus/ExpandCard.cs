namespace form;

/// <summary>The store may grow.</summary>
sealed class ExpandCard() : CardPage(Joy, 40)
{
    protected override void Close()
    {
        Pop();
        p_data.Grow(value1_);
    }

    public override void Draw(Graphics g)
    {
        DrawEventWindow(g, apdat_.resEvent_.img[Pictures.Event.Board]);
        if (value1_ is >= PlayerData.UpperFloors and <= PlayerData.Width) DrawIconProject(g, 108, 74, value1_ + 1);
        DrawPlate(g, "拡張権利", 103);
        Draw_miniC(g);
        PushUnrolled(g, 147);
        if (value1_ == PlayerData.Width) DrawCentered(g, "横幅が広くなりました!!", 163);
        else if (value1_ is PlayerData.UpperFloors or PlayerData.Basement)
        {
            string floors = value1_ == PlayerData.Basement ? "地下3階までの建築が" : PlayerData.now_FNum > 4 ? "12階までの建築が" : "8階までの建築が";
            DrawCentered(g, floors, 155);
            DrawCentered(g, "可能になりました!!", 173);
        }
        g.PopClip();
        DrawCardMark(g);
    }

    /// <summary>Words before a picture.</summary>
    void DrawPlate(Graphics g, string text, int y)
    {
        const int room = 5, height = 15, widest = 90;    // between the people at both sides
        int word = Math.Min(g.StringWidth(text), widest), width = word + 2 * room, x = (PageSize - width) / 2;
        g.FillRect(x, y - 2, width, height, Graphics.WHITE);
        g.DrawRect(x - 1, y - 3, width + 1, height + 1, SC_WINDOW_BLUE);
        TextLayout.Draw(g, text, x + room, y, word, 12, SC_WINDOW_BLACK, 0, TopCenter);
    }
}
