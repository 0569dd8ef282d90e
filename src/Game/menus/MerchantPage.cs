namespace form;

/// <summary>What the merchant offers.</summary>
abstract class MerchantPage(int left = AppData.SOFT_NONE) : Page(left, stays: true)
{
    protected const int NothingLeftTalk = 10;

    /// <summary>What <see cref="DrawGoods"/> shows: a name, and a price or an amount.</summary>
    protected readonly List<(string Name, string Value)> goods_ = [];

    protected static bool IsForSale(bool offered, int fromLevel) => offered || fromLevel != -1 && p_data.depart_lv >= fromLevel;
    protected void DrawMerchant(Graphics g, int x, int y) => g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_CHARA_VODEZAR], x, y, 18, 0, 18, 18);

    protected void ListGoods<T>(List<T> goods, Converter<T, (string, string)> text)
    {
        goods_.Clear();
        goods_.AddRange(goods.ConvertAll(text));
    }

    protected void Refuse(string reason)
    {
        Push(reason);
        Pop();
    }

    /// <summary>A window with a row for each of the <see cref="goods_"/>.</summary>
    /// <param name="value">Heads the second column.</param>
    protected void DrawGoods(Graphics g, int rows, string value)
    {
        const int fewest = 5, rowHeight = 16, nameX = 50, valueX = 207, gap = 4;
        int top = 96 - rowHeight * (rows - fewest) / 2;
        DrawWindow(g, 222, 136 + rowHeight * (rows - fewest), "月見商会", 17, top - 7, 224, top + 8 + rowHeight * rows);
        DrawMerchant(g, 20, top - 26);
        g.DrawString("名称", 56, top - 21, TopLeft, SC_WINDOW_BLACK);
        g.DrawString(value, 175, top - 21, TopLeft, SC_WINDOW_BLACK);
        for (int i = scrollValue_; i < Math.Min(goods_.Count, scrollValue_ + rows); i++)
        {
            int y = top + rowHeight * (i - scrollValue_);
            if (i == select_) g.FillRect(44, y, 175, rowHeight, SC_WINDOW_SELECT);
            g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_ICON_SECRET], 28, y);
            TextLayout.Draw(g, goods_[i].Name, nameX, y + 2, valueX - nameX - gap - g.StringWidth(goods_[i].Value), 13, SC_WINDOW_BLACK, 0);
            g.DrawString(goods_[i].Value, valueX, y + 2, TopRight, SC_WINDOW_BLACK);
            GameView.AddTouch(g, GameView.ID_SLIST, 44, y, 176, rowHeight, Tv(GameView.VALUE_SELECT, i), TouchOption.Create(TouchOption.FLAG_MARKER).Margin(0, 0, 0, 0));
        }
        SubForm.DrawScroll(g, 222, top - 5, 4, 16 + rowHeight * rows, goods_.Count, rows, 0, GameView.VALUE_SELECT);
        apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, 212, top + 7 + rowHeight * (select_ - scrollValue_), apdat_.resCom2_.img, -1);
    }
}
