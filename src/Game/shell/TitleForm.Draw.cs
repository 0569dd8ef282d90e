namespace form;

// The drawing, on a page 240 wide in the middle of the view.
public partial class TitleForm
{
    const int PanelWidth = 40, ArrowCourse = 20, Board = 2, LogoRests = 105, LogoFoot = 98, SceneY = -117;

    static readonly int Sky = Graphics.GetColorOfRGB(30, 159, 236), Heading = Graphics.GetColorOfRGB(60, 100, 200), Ink = Graphics.GetColorOfRGB(30, 30, 30),
        SlotHighlight = Graphics.GetColorOfRGB(200, 200, 255), NothingThere = Graphics.GetColorOfRGB(212, 231, 243),
        LogoGround = Graphics.GetColorOfRGB(41, 69, 125), FaintInk = Graphics.GetColorOfRGB(78, 108, 142), Hint = Graphics.GetColorOfRGB(52, 108, 70);

    TitleCrowd crowd_ = null!;
    int frame_;

    bool IsTop => formMan_.GetTopForm() == this;

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        title_now = true;
        int width = view_.GetGameWidth(), height = view_.GetGameHeight();
        g.SetColor(Sky);
        g.FillRect(0, 0, width, height);
        int down = height <= PageSize ? 0 : Math.Max(height - 261, (height - PageSize) / 2);
        g.PushOrigin((width - PageSize) / 2, down, true);
        DrawStreet(g, width);
        DrawScene(g);
        if (titleFrame_ < title_anime[1]) DrawCurtain(g, height, down);
        else DrawLogo(g, height - down);
        if (!OpeningEnds) GameView.AddTouch(GameView.ID_DLGCMD);
        else if (state_ != STATE_MENU) DrawSlots(g);
        else if (formMan_.GetTopForm() is not RankForm) DrawMenu(g);    // half of it would look out below the scores
        DrawHiddenMark(g);
        g.PopOrigin();
        if (!IsTop || !OpeningEnds || state_ != STATE_MENU) return;
        LanguageForm.DrawButton(g, () => formMan_.ChangeCurrentForm(apdat_.frmBoot_), TopRight);
        if (Config.APPLI_TYPE != Config.APPLITYPE_STEAM) return;
        SteamInputManager.DrawButton(g, 20, 20, GameView.ID_DLGCMD, GameView.AddTouch);
        SteamInputManager.DrawKeyboardButton(g, 21, 51, GameView.ID_DLGCMD, GameView.AddTouch);
    }

    /// <summary>
    /// In wide windows the street goes on beside the scene. What of it lies left and right of the store makes a piece that
    /// fits to itself and to both ends.
    /// </summary>
    void DrawStreet(Graphics g, int width)
    {
        const int piece = 160, begin = 104, end = piece - begin;
        var scene = resTitle_.img[Pictures.Title.Storefront]!;
        int beside = (width - scene.Width) / 2, left = (PageSize - scene.Width) / 2;
        for (int away = 0; away < beside; away += piece)
            foreach (int x in new[] { left - away - piece, left + scene.Width + away })
            {
                g.DrawImage(scene, x, SceneY, 0, 0, begin, scene.Height);
                g.DrawImage(scene, x + begin, SceneY, scene.Width - end, 0, end, scene.Height);
            }
    }

    void DrawScene(Graphics g)
    {
        var images = resTitle_.img;
        g.DrawImage(images[Pictures.Title.Storefront], (PageSize - images[Pictures.Title.Storefront]!.Width) / 2, SceneY);
        crowd_.Draw(g);
        crowd_.Update();
        g.DrawImage(images[Pictures.Title.Bus], 264, 160);
        g.DrawImage(images[Pictures.Title.Subway], -102, 147);
        int strip = images[Pictures.Title.Lamp]!.Width;
        foreach (int x in new[] { -1, -1 - 2 * strip, -1 + 2 * strip }) g.DrawImage(images[Pictures.Title.Lamp], x, 179);
    }

    void DrawCurtain(Graphics g, int height, int down)
    {
        int width = view_.GetGameWidth(), panels = (width / PanelWidth + 2) / 2 * 2, left = (PageSize - panels * PanelWidth) / 2;
        int open = GameUtil.RateConvert(titleFrame_, title_anime[0], title_anime[1] - 1, 0, PanelWidth * panels / 2, true);
        for (int i = 0; i < panels; i++)
            resTitle_.DrawSeb(g, left + i * PanelWidth + (i < panels / 2 ? -open : open), height - 600 - down, Sheets.Title.Curtain, 0);
    }

    /// <summary>Drops from above and stops over the store.</summary>
    void DrawLogo(Graphics g, int room)
    {
        var logo = resTitle_.img[Pictures.Title.Logo]!;
        int y = GameUtil.RateConvert(titleFrame_, title_anime[1], title_anime[2] - 1, 0, 122, true) - 162 + Math.Clamp(room - PageSize, 30, 60);
        g.DrawScaledImage(logo, 0, y, logo.Width / 2f, logo.Height / 2f, 0, 0, logo.Width, logo.Height);
        // Behind the slots only specks of its letters would look out.
        if (state_ == STATE_SAVESLOT) g.FillRect(15, y + 53, 206, 37, LogoGround);
        if (titleFrame_ > LogoRests) DrawTranslatedTitle(g, y + LogoFoot);
    }

    /// <summary>A sign that hangs on the logo, in languages that came as a table and have a name of their own for the game.</summary>
    static void DrawTranslatedTitle(Graphics g, int y)
    {
        const int narrowest = 80, widest = 200, margin = 6;
        if (!LanguageAddVersion() || Language.GetLanguageCode().StartsWith('*')) return;
        string title = LT("ブレンキスト");
        if (title.Equals("Brenquist", StringComparison.OrdinalIgnoreCase)) return;
        int width = Math.Clamp(g.StringWidth(title), narrowest, widest), height = TH() ? 17 : 15, x = (PageSize - width) / 2;
        g.FillRect(x - margin - 1, y, width + 2 * margin + 2, height + 1, Graphics.GetColorOfRGB(42, 28, 56));
        g.FillRect(x - margin, y, width + 2 * margin, height, Graphics.GetColorOfRGB(240, 148, 58));
        g.FillRect(x - margin + 1, y, width + 2 * margin - 2, height - 1, LogoGround);
        DrawWord(g, title, x, y, width, height - 1, Graphics.WHITE);
    }

    void DrawMenu(Graphics g)
    {
        string[] items = ["スタート", "ハイスコア"];
        resTitle_.DrawSeb(g, 56, 151, Sheets.Title.Buttons, Board);    // nobody looks out over the plates
        for (int i = 0; i < items.Length; i++)
        {
            int y = 174 + 40 * i;
            bool selected = i == selMenu_;
            resTitle_.DrawSeb(g, 64, y - 16, Sheets.Title.Buttons, selected ? 0 : 1);
            if (selected) g.SetColor(236, 247, 255);
            else g.SetColor(177, 202, 204);
            g.DrawTextBold(items[i], 100, y - 6, 68, Graphics.GetColorOfRGB(32, 32, 32), TopLeft);
            if (MenuListens) GameView.AddTouch(g, GameView.ID_TITLEMENU, 70, y - 10, 100, 40, i, TouchOption.Create().Margin(15, 15, 10, 0));
            resTitle_.DrawSeb(g, 77, y - 8, Sheets.Title.MenuIcons, i + 2);
            if (selected) apdat_.resCom2_.DrawSeb(g, 172, y, AppData.RESCOM2_SEB_FINGER_L);
        }
    }

    void DrawSlots(Graphics g)
    {
        apdat_.DrawWindow(g, 198, 146, 0, $"{LT("セーブスロット")} {selectSave_ + 1}/{AppData.Slots}");
        if (IsTop)
        {
            int bounce = frame_ / 5;
            DrawArrow(g, 34 - bounce, 54, 3, GameView.KEYID_LEFT);
            DrawArrow(g, 203 + bounce, 54, 2, GameView.KEYID_RIGHT);
        }
        frame_ = (frame_ + 1) % ArrowCourse;
        g.DrawString(selectSaveType_ == SAVED ? "セーブデータを読込" : "中断データから再開", 120, 69, TopCenter, Heading);
        for (int kind = SUSPEND; kind <= SAVED; kind++) DrawSlot(g, kind, 78 + 47 * kind);
        g.DrawString("データを選択してください", 120, 176, TopCenter, Hint);
    }

    void DrawSlot(Graphics g, int kind, int y)
    {
        var game = apdat_.GetSummary(selectSave_, auto: kind == SUSPEND);
        bool selected = kind == selectSaveType_;
        // A game's name stands in the upper of two lines; an empty slot has a single one in its middle.
        var (lineX, lineY, lineWidth, iconY, handX, handY) = game != null ? (72, 11, 94, 11, 174, 18) : (78, 20, 82, 19, 177, 27);
        apdat_.DrawBox(g, 29, y + 6, 210, y + 47);
        if (selected) g.FillRect(lineX, y + lineY, lineWidth, 14, SlotHighlight);
        if (game != null) DrawSummary(g, game, y);
        else if (kind == SAVED) g.DrawString("空きスロット", 119, y + 21, TopCenter, Ink);
        else
        {
            g.FillRect(32, y + 9, 175, 35, NothingThere);
            g.DrawString("中断データなし", 126, y + 21, TopCenter, FaintInk);
        }
        bool canChoose = game != null || kind == SAVED;
        if (canChoose && titleFrame_ - slotsOpened_ > DoubleClick) GameView.AddTouch(g, GameView.ID_DLGSEL, 0, y + 1, 240, 51, GameView.VALUE_SELECT | kind);
        if (kind == SAVED) g.DrawImage(resTitle_.img[Pictures.Title.SaveIcons], 41, y + iconY, 7, 4, 14, 14);
        else
        {
            if (game == null) g.PushRenderMode(Graphics.OP_ADD, 110, 145);
            g.DrawImage(resTitle_.img[Pictures.Title.SaveIcons], 36, y + iconY, 2, 24, 25, 19);
            if (game == null) g.PopRenderMode();
        }
        if (selected && IsTop) apdat_.resCom2_.DrawSeb(g, handX, y + handY, AppData.RESCOM2_SEB_FINGER_L);
    }

    static void DrawSummary(Graphics g, AppData.GameSummary game, int y)
    {
        g.DrawString(game.Name, 118, y + 13, TopCenter, Ink);
        g.SetColor(Ink);
        g.DrawString(LF("10,,+2"), game.Date, 34, y + 30);
        g.DrawString(YEN("万円", game.Money), 201, y + 30, TopRight);
    }
}
