namespace form;

/// <summary>Which adverts run. They are paid, and work, when the second week of each month begins.</summary>
sealed class AdvertsPage : Page
{
    const int AdvertsTalk = 85, AdvertRow = 28, AdvertTop = 66;

    /// <summary>Better adverts come with the store's level.</summary>
    static int OfferedAdverts => PlayerData.ADVER_VALUE.Count(advert => advert[PlayerData.AdvertLevel] <= p_data.depart_lv);

    public override void Init()
    {
        TalkOnce(ref p_data.flg_eventAct2, PlayerData.EVENT_ACT2_INIT_ADVER, AdvertsTalk);
        p_data.flg_newMark &= ~PlayerData.NEWMARK_ADVERTISE;
    }

    public override void Update()
    {
        frame_++;
        select_ = Next(select_, UpDown, OfferedAdverts);
        if (Sideways != 0 || canvas_.CheckKeyPulse(Canvas.KEY_SELECT) && !MayBeStray) p_data.flg_adverUse[select_] ^= true;
        else CloseOnBack();
    }

    /// <summary>A row may lie where the menu was that opened the page. A second click there presses none of its arrows.</summary>
    public override bool OnTouchEvent(TouchEvent e) => !form_.MayBeStrayClick;

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 200, "広告宣伝の方針", 17, 54, 224, 205);
        int sum = 0;
        for (int i = 0; i < p_data.flg_adverUse.Length; i++)
            if (p_data.flg_adverUse[i]) sum += PlayerData.ADVER_VALUE[i][PlayerData.AdvertCost];
        g.DrawString("合計広告費", 40, 39, TopLeft, SC_WINDOW_BLUE);
        g.DrawString(YEN("万円", sum), 201, 39, TopRight, SC_WINDOW_BLACK);
        for (int i = 0; i < OfferedAdverts; i++) DrawAdvert(g, i, AdvertTop + AdvertRow * i);
        DrawCentered(g, PlayerData.ADVER_EXPLAIN[select_], 205, SC_WINDOW_BLUE);
    }

    void DrawAdvert(Graphics g, int advert, int y)
    {
        bool on = p_data.flg_adverUse[advert];
        int sway = frame_ % 20 / 5;
        if (advert == select_)
        {
            g.SetColor(SC_WINDOW_SELECT);
            g.FillRect(172, y - 2, 44, 17);
        }
        // Chooses the row and presses the key in one click, from the picture to the right arrow.
        int row = Tv(GameView.VALUE_SELECT, advert);
        GameView.AddTouch(g, GameView.ID_PREV, 151 - sway, y - 13, 60, 36, row,
            TouchOption.Create(TouchOption.FLAG_MAX_PRIORITY).Margin(151 - sway - 17, -10, 0, 0).ExtendValues(GameView.VALUE_KEY | GameView.KEYID_LEFT));
        GameView.AddTouch(g, GameView.ID_NEXT, 203 + sway, y - 13, 60, 36, row,
            TouchOption.Create(TouchOption.FLAG_MAX_PRIORITY).Margin(10, 50, 0, 0).ExtendValues(GameView.VALUE_KEY | GameView.KEYID_RIGHT));
        apdat_.DrawCommonSheet(g, 23, y - 2, Sheets.Common2.Adverts, Pictures.Common2.Adverts, advert);
        TextLayout.Draw(g, PlayerData.ADVER_NAME[advert], 41, y, Jp() ? 66 : 62, 12, SC_WINDOW_BLACK, 0);
        g.DrawString("月", Jp() ? 108 : 146, y, TopLeft, SC_WINDOW_BLUE);
        string cost = YEN("万", PlayerData.ADVER_VALUE[advert][PlayerData.AdvertCost]);
        TextLayout.Draw(g, cost, Jp() ? 119 : 103, y - 2, Jp() ? 31 : 40, 15, SC_WINDOW_BLACK, 0, RightMiddle);
        g.DrawString(on ? "する" : "しない", 194, y, TopCenter, on || advert == select_ ? SC_WINDOW_BLACK : SC_WINDOW_GRAY);
    }
}
