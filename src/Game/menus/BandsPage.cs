namespace form;

/// <summary>Who looks after which floors.</summary>
sealed class BandsPage : ClerksPage
{
    const int ClerksTalk = 62, NoSuchFloorsTalk = 68, NoClerkTalk = 71, Bands = 4;

    static readonly string[] bandNames_ = ["9F ⇔ 12F", "5F ⇔  8F", "1F ⇔  4F", "B1F ⇔ B3F"];

    /// <summary>The first band that stands, and how many do. There is always the one of the ground floor.</summary>
    int firstBand_, bandCount_;

    public override void Init()
    {
        firstBand_ = PlayerData.now_FNum > 8 ? 0 : PlayerData.now_FNum > 4 ? 1 : 2;
        bandCount_ = (PlayerData.now_BFNum > 0 ? Bands : Bands - 1) - firstBand_;
        TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_CLERK, ClerksTalk);
        p_data.flg_newMark &= ~PlayerData.NEWMARK_CHANGECLERK;
    }

    public override void Update()
    {
        select_ = Next(select_, UpDown, Bands);
        if (Confirmed)
        {
            int band = firstBand_ + select_;
            if (select_ >= bandCount_)
            {
                p_data.flg_eventAct |= PlayerData.EVENT_ACT_SELECT_NONCLERK;
                Talk(NoSuchFloorsTalk);
            }
            else if (ClerkOf(band) is { } employed) Push(new SubForm(SubForm.TYPE_CLERK_INFO, new ClerkPage(employed, band)));
            else Open(SubForm.TYPE_CLERK_SELECT_INFO, band);
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU))
        {
            Pop();
            if (p_data.clerk_id.All(id => id == PlayerData.CLERK_ID_NONE)) TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_NOCLERK, NoClerkTalk);
        }
    }

    public override void Draw(Graphics g)
    {
        const int rowHeight = 24;
        int line = Graphics.GetColorOfRGB(215, 205, 227);
        DrawWindow(g, 222, 181, "ﾌﾛｱﾏﾈｰｼﾞｬｰ設定", 17, 67, 224, 174);
        g.DrawString("担当", 35, 52, TopLeft, SC_WINDOW_BLACK);
        g.DrawString("店員名", 134, 52, TopLeft, SC_WINDOW_BLACK);
        for (int row = 0; row < Bands; row++)
        {
            int y = 73 + rowHeight * row, band = firstBand_ + row;
            g.DrawRect(22, y, 197, 22, line);
            g.FillRect(89, y, 1, 22, line);
            g.FillRect(23, y + 1, 66, 21, Graphics.GetColorOfRGB(239, 232, 248));
            if (row == select_) g.FillRect(94, y + 4, 122, 15, SC_WINDOW_SELECT);
            if (row >= bandCount_) continue;
            g.DrawString(bandNames_[band], 56, y + 6, TopCenter, SC_WINDOW_BLUE);
            var employed = ClerkOf(band);
            g.DrawString(employed?.name_ ?? "設定なし", 155, y + 6, TopCenter, employed == null && (Jp() || row != select_) ? SC_WINDOW_GRAY : SC_WINDOW_BLACK);
            GameView.AddTouch(g, GameView.ID_SLIST, 92, y + 3, 126, 17, Tv(GameView.VALUE_SELECT, row), TouchOption.Create(TouchOption.FLAG_MARKER).Margin(0, 0, 6, 6));
        }
        apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, 220, 84 + rowHeight * select_, apdat_.resCom2_.img, -1);
        if (select_ >= bandCount_) return;
        if (ClerkOf(firstBand_ + select_) is { } shown) DrawClerkLine(g, shown);
        else DrawCentered(g, "選ぶと、応募者に会えます", 193);
    }

    static void DrawClerkLine(Graphics g, Clerk shown)
    {
        const int behindName = 4, behindFigure = 12;
        DrawPieces(g, 177, (LT("気配り"), behindName, SC_WINDOW_BLUE), (Comma(shown.tender_), behindFigure, SC_WINDOW_BLACK),
            (LT("察知力"), behindName, SC_WINDOW_BLUE), (Comma(shown.sharp_), behindFigure, SC_WINDOW_BLACK),
            (LT("月給"), behindName, SC_WINDOW_BLUE), (YEN("万", shown.salary_), 0, SC_WINDOW_BLACK));
        TextLayout.Draw(g, shown.explain_, 20, 193, 200, 13, SC_WINDOW_BLACK, 0, Graphics.ANCHOR_CENTER);
    }
}
