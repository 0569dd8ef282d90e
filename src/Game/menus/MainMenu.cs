namespace form;

/// <summary>The first menu. Beside its commands it tells how the store does, and how far an investment has come.</summary>
sealed class MainMenu : MenuPage
{
    string text_ = "";

    const int NoProject = -1;

    /// <summary>The climate from slump to boom, for languages without a picture of the word, with its colour and that of its ground.</summary>
    static readonly (string Word, int Color, int Ground)[] strSaleBusiness_ =
    [
        ("大恐慌", Graphics.GetColorOfRGB(243, 44, 44), Graphics.GetColorOfRGB(23, 19, 17)),
        ("不況", Graphics.GetColorOfRGB(243, 110, 44), Graphics.GetColorOfRGB(23, 21, 17)),
        ("普通", Graphics.GetColorOfRGB(50, 243, 44), Graphics.GetColorOfRGB(17, 23, 19)),
        ("好景気", Graphics.GetColorOfRGB(32, 255, 236), Graphics.GetColorOfRGB(16, 21, 23)),
        ("バブル", Graphics.GetColorOfRGB(198, 253, 255), Graphics.GetColorOfRGB(10, 15, 30)),
    ];

    public override void Init()
    {
        base.Init();
        select_ = Math.Min(select_, menus_.Length - 1);
        SetApartAreaProject_pp();
    }

    public override void Draw(Graphics g)
    {
        DrawCurrentProject(g);
        DrawStoreStrip(g);
        base.Draw(g);    // in a low window its last row reaches into the strip
    }

    /// <summary>Name and progress in percent of the first investment that runs.</summary>
    void SetApartAreaProject_pp()
    {
        value1_ = NoProject;
        if (Array.Find(apdat_.apart_area, area => area.task_state == ApartArea.TASK_STATE_ACTING) is not { } area) return;
        var project = area.task_data[area.task_index];
        value1_ = GameUtil.RateConvert(area.task_restCnt, project.Ticks, 0, 0, 100, true);
        text_ = project.name_;
    }

    void DrawCurrentProject(Graphics g)
    {
        int above = Math.Min(formMan_.GetFormIndex(form_) + 1, formMan_.GetFormsNum() - 1);
        if (value1_ == NoProject || formMan_.GetForm(above) is SubForm second && second != form_ && second.IsMenu()) return;    // it takes its place
        const int x = MainMenuWidth + 3, y = 13, widest = 175;
        int width = Math.Min(widest, view_.GetGameWidth() - form_.x_ - x) * Opened / MenuOpen, height = 20 * Opened / MenuOpen;
        g.DrawRect(x, y, width - 2, height + 14, Graphics.GetColorOfRGB(49, 72, 166));
        g.DrawRect(x + 1, y + 1, width - 4, height + 12, Graphics.GetColorOfRGB(252, 252, 254));
        g.DrawRect(x + 2, y + 2, width - 6, height + 10, Graphics.GetColorOfRGB(138, 200, 232));
        g.FillRect(x + 3, y + 3, width - 7, height + 9, Graphics.GetColorOfRGB(63, 116, 240));
        if (Opened < MenuOpen) return;
        int color = Graphics.GetColorOfRGB(255, 236, 245);
        TextLayout.Draw(g, LT("<0>を開発中", text_), x + 25, y + 4, width - 32, 13, color, 0, CenterMiddle);
        g.DrawString($"{value1_}%", x + width - 9, y + 17, Graphics.ANCHOR_RIGHT, color);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_CHARA_HISHO], x + 7, y + 9, 16, 0, 16, 17);
    }

    /// <summary>This month's sales, guests now and this year, and the climate, at the foot of the map.</summary>
    void DrawStoreStrip(Graphics g)
    {
        const int height = 40, shortest = 240, gap = 4;
        var pictures = apdat_.resCom2_.img;
        int end = pictures[Pictures.Common2.StoreStripLeft]!.Width, start = pictures[Pictures.Common2.StoreStripRight]!.Width, endOfMiddle = shortest - start - gap;
        int side = view_.GetSideSoftWidth(), width = view_.GetGameWidth() - 2 * side, x = side - form_.x_, y = TestForm.VIEW_H - height - form_.y_;
        if (width < shortest) (x, width) = (x - (shortest - width) / 2, shortest);
        g.DrawImage(pictures[Pictures.Common2.StoreStripLeft], x, y);
        g.DrawScaledImage(pictures[Pictures.Common2.StoreStrip], x + end, y, width - end - start, height, 0, 0, 120, height);
        g.DrawImage(pictures[Pictures.Common2.StoreStripRight], x + width - start, y);
        int right = x + width - shortest;
        int rightWords = (start - 8) / 2;
        if (LanguageAddVersion()) DrawStripWords(g, x + 2, right + shortest - start + 2, rightWords, y + 6);
        if (Opened < MenuOpen) return;

        int month = apdat_.save_.ints[AppData.SAVEI_MONTH];
        int unit = ShowsDollars ? 20 : Jp() ? 28 : 12;    // of the money, behind the digits
        DrawMoney(g, p_data.player_income[0][PlayerData.REPORT_TENANT][month][0], right + endOfMiddle - unit, y + 7);
        apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, HumanManager.GetInstance().GetActiveHumanNum(), right + endOfMiddle, y + 25, 0, Graphics.ANCHOR_RIGHT);
        int closer = p_data.numCustomer_year < 10_000 ? 0 : -1;    // five digits just fit beside the word
        apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, p_data.numCustomer_year, right + 235, y + 7, closer, Graphics.ANCHOR_RIGHT);
        DrawBusiness(g, right + shortest - start + rightWords + 4, y + 24, 0, Math.Min(p_data.business_value / 20, strSaleBusiness_.Length - 1));
    }

    static void DrawStripWords(Graphics g, int left, int right, int rightWidth, int y)
    {
        const int row = 18, leftWidth = 51;
        Word("今月の売上", left, y, leftWidth);
        Word("滞在 ", left, y + row, leftWidth);
        Word("年間 ", right, y, rightWidth);
        Word("景気：", right, y + row, rightWidth);

        void Word(string text, int x, int top, int width) => DrawWord(g, text, x, top, width, 12, Graphics.WHITE);
    }

    void DrawBusiness(Graphics g, int x, int y, int addX, int id)
    {
        if (LanguageAddVersion())
        {
            const int width = 40, height = 12;
            var (word, color, ground) = strSaleBusiness_[id];
            g.FillRect(x, y, width, height, ground);
            DrawWord(g, word, x, y, width, height, color);
            return;
        }
        if (!Jp()) (x, y) = (x - addX, y + 1);
        apdat_.DrawSeb(g, x, y, apdat_.resSale_.seb[Sheets.Sale.Climate], apdat_.resSale_.img[Pictures.Sale.Climate], id);
    }
}
