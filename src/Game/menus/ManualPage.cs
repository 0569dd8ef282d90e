namespace form;

/// <summary>The manual. On its last page the town goes by.</summary>
sealed class ManualPage : Page
{
    /// <summary>Updates since the street began anew.</summary>
    int frame2_;

    /// <summary>How far the street has rolled, how far it rolls each update, and to where.</summary>
    int manual_bus_px;
    const int MANUAL_DIS = 25700, MANUAL_TIME = 1200, MANUAL_V = 21;

    /// <summary>The walkers: where they start, how far they go, and their pictures.</summary>
    static readonly (int Start, int Distance, int Person)[] MANUAL_PERSON_POS =
    [
        (80, 600, 18), (115, 600, 53), (205, 600, 55), (217, 600, 16), (330, 700, 21), (455, 600, 83), (470, 600, 70), (580, 700, 29),
        (705, 600, 30), (720, 600, 51), (830, 600, 32), (845, 600, 36), (860, 600, 23), (955, 600, 62), (970, 600, 41), (1080, 600, 18),
        (1095, 600, 6), (1205, 600, 76), (1220, 600, 71), (1320, 600, 38),
    ];

    TextLayout textLay_ = null!;

    /// <summary>Other languages need wider pages.</summary>
    static int ManualMargin => Jp() ? 0 : 20;

    public override void Init()
    {
        textLay_ = new TextLayout();
        textLay_.SetSize(Jp() ? 146 : 186, 124);
        textLay_.SetLineSpace(Jp() ? 6 : 8);
        if (!Jp()) textLay_.SetFontSize(10);
        textLay_.SetColor(ManualColor);
        textLay_.SetText(apdat_.manualTexts_[page_]);
        textLay_.Flush();
    }

    public override void Update()
    {
        frame_++;
        frame2_ = (frame2_ + 1) % MANUAL_TIME;
        manual_bus_px += MANUAL_V;
        if (manual_bus_px > MANUAL_DIS) (manual_bus_px, frame2_) = (manual_bus_px - MANUAL_DIS, 0);
        if (TurnPages(apdat_.manualTexts_.Length)) Init();
        CloseOnSelectOrBack();
    }

    public override void Draw(Graphics g)
    {
        int pages = apdat_.manualTexts_.Length, margin = ManualMargin;
        apdat_.DrawWindow(g, 180 + 2 * margin, 180, 0, Title("遊び方", pages));
        GameView.AddTouch(GameView.ID_DLGCMD);
        DrawPageArrows(g, 37, margin - 15, margin - 15);
        apdat_.DrawBox(g, 37 - margin, 55, 203 + margin, 202);
        if (page_ == pages - 1) DrawAbout(g);
        else textLay_.Draw(g, 48 - margin, 70);
    }

    void DrawAbout(Graphics g)
    {
        const int left = 40, top = 99, width = 160, height = 47, tile = 80, street = 2080;
        DrawCentered(g, "このゲームについて", 70, ManualColor);
        DrawCentered(g, "ブレンキスト", 162, ManualColor);
        DrawCentered(g, "© Brenquist project", 178, ManualColor);
        int rolled = GameUtil.RateConvert(manual_bus_px, 0, MANUAL_DIS, 0, street, true);
        g.PushClip(left, top, width, height);
        for (int x = left - rolled % tile; x < left + width; x += tile) g.DrawImage(apdat_.resArea_.img[Pictures.Area.Street], x, top, 0, 22, tile, height);
        foreach (var (start, distance, person) in MANUAL_PERSON_POS)
        {
            int x = 120 - rolled + GameUtil.RateConvert(frame2_, 0, MANUAL_TIME - 1, start, start + distance, true);
            if (x > left - 16 && x < left + width + 16) DrawWalker(person, x, 133, frame2_ % 24 / 6);
        }
        int sway = frame2_ % 12 / 6;
        DrawWalker(86, 128, 128 + sway, 0);
        DrawWalker(85, 112, 128 + sway, 0);
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.Bus], 100, 121 + sway, 0, 0, 41, 10);
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.Bus], 100, 131, 0, 10, 41, 10);
        g.PopClip();

        void DrawWalker(int person, int x, int y, int frame) => apdat_.DrawSeb(g, x, y, apdat_.resHuman_.seb[Sheets.Human.WalkRight], apdat_.resHuman_.img[person], frame);
    }
}
