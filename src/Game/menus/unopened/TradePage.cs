namespace form;

/// <summary>The merchant's trade in skills: services that the player holds as goods.</summary>
sealed class TradePage() : Page(right: AppData.SOFT_NONE)
{
    readonly string[] SKILLBUYTOP_ELEMENTNAME = ["スキル購入", "スキル売却", "秘密の設計図", "帰る"];

    public override void Update()
    {
        const int buy = 0, sell = 1, plans = 2;
        select_ = Next(select_, UpDown, SKILLBUYTOP_ELEMENTNAME.Length);
        if (TakeAnswer() == Yes) Pop();
        else if (!Confirmed) return;
        else if (select_ is buy or sell or plans) Open(select_ switch { buy => SubForm.TYPE_SKILL_BUY, sell => SubForm.TYPE_SKILL_SELL, _ => SubForm.TYPE_SKILL_BUY_SECRET });
        else Ask("取引を終了しますか");
    }

    public override void Draw(Graphics g)
    {
        const int rowHeight = 24;
        DrawWindow(g, 210, 151, "月見商会", 20, 84, 222, 193);
        DrawCentered(g, "zuderuv", 68);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_CHARA_HISHO], 48, 65, 16, 0, 16, 19);
        for (int i = 0; i < SKILLBUYTOP_ELEMENTNAME.Length; i++)
        {
            int y = 102 + rowHeight * i;
            g.DrawRect(34, y - 11, 176, 22, Graphics.GetColorOfRGB(215, 205, 227));
            g.FillRect(35, y - 10, 175, 21, Graphics.GetColorOfRGB(239, 232, 248));
            if (i == select_) g.FillRect(70, y - 8, 100, 17, SC_WINDOW_SELECT);
            DrawCentered(g, SKILLBUYTOP_ELEMENTNAME[i], y - 5, i == select_ ? SC_WINDOW_BLACK : SC_WINDOW_BLUE);
        }
        apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, 175, 102 + rowHeight * select_, apdat_.resCom2_.img, -1);
    }
}
