namespace form;

/// <summary>The player hands out a shop's bonus points.</summary>
sealed class PointsPage(TenantData shop) : Page(right: AppData.SOFT_NONE)
{
    /// <summary>What points can raise, in the order of the rows, and the caption of each figure.</summary>
    static readonly int[] TBONUS_ELEMENT_ID = [TenantData.PID_QUALITY, TenantData.PID_STOCKMAX], TBONUS_IMG_ID = [1, 3, 2, 4, 5];

    /// <summary>Points handed out on this visit by figure; the last are left.</summary>
    int[] points_ = [];

    public override void Init()
    {
        points_ = new int[TenantData.BONUSP_MAX];
        points_[TenantData.BONUSP_BONUS] = shop.tenant_bonusParam[TenantData.BONUSP_BONUS];
    }

    public override void Update()
    {
        frame_++;
        if (TakeAnswer() == Yes)
        {
            CommitPoints();
            return;
        }
        int rows = TBONUS_ELEMENT_ID.Length;
        select_ = Next(select_, UpDown, rows + 1);
        if (select_ < rows) MovePoint(TBONUS_ELEMENT_ID[select_], Sideways);
        if (!Confirmed && !BackKey) return;
        if (select_ < rows) select_ = rows;
        else if (points_[TenantData.BONUSP_BONUS] > 0) Ask("ﾎﾞｰﾅｽﾎﾟｲﾝﾄがまだありますが\nよろしいですか");
        else CommitPoints();
    }

    public override bool Settle()
    {
        CommitPoints();
        shop.KeepPoints();
        return true;
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 172, "ボーナス配分", 17, 70, 224, 188);
        apdat_.DrawBox2(g, 96, 74, 220, 163);
        DrawModelIcon(g, shop.Model, 28, 105);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_TENANT_BONUS], 33, 95);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_CHARA_HISHO], 36, 51, 16, 0, 16, 19);
        TextLayout.Draw(g, "ﾎﾞｰﾅｽﾎﾟｲﾝﾄを割り振れます", 59, 56, 168, 12, SC_WINDOW_BLUE, 0);
        if (LanguageAddVersion()) TextLayout.Draw(g, "残り", 120, 80, 48, 12, SC_WINDOW_BLUE, 0);
        else g.DrawString("残り", 135, 80, TopLeft, SC_WINDOW_BLUE);
        DrawNumber(g, points_[TenantData.BONUSP_BONUS], 186, 81);
        g.DrawLine(98, 96, 217, 96, 1, Separator);
        for (int i = 0; i < TBONUS_ELEMENT_ID.Length; i++) DrawPointRow(g, i, 101 + (LanguageAddVersion() ? 32 : 24) * i);
        g.DrawLine(19, 165, 221, 165, 1, Separator);
        DrawCentered(g, select_ switch { 0 => "多くの商品が売れやすくなります", 1 => "在庫があると品切れになりにくい", _ => "ﾎﾞｰﾅｽ配分を終了します" }, 170, SC_WINDOW_GRAY);
        DrawPointsDone(g);
    }

    int Figure(int id) => id == TenantData.PID_QUALITY ? shop.GetQuality() : shop.GetStock_max();

    void MovePoint(int id, int direction)
    {
        bool possible = direction > 0 ? points_[TenantData.BONUSP_BONUS] > 0 && Figure(id) + points_[id] < FigureMax : points_[id] > 0;
        if (direction == 0 || !possible) return;
        points_[id] += direction;
        points_[TenantData.BONUSP_BONUS] -= direction;
    }

    /// <summary>Until now nothing has reached the shop. What is left stays with it.</summary>
    void CommitPoints()
    {
        foreach (int id in TBONUS_ELEMENT_ID) shop.tenant_bonusParam[id] += points_[id];
        shop.tenant_bonusParam[TenantData.BONUSP_BONUS] = points_[TenantData.BONUSP_BONUS];
        foreach (var other in p_data.tenantData_v)
            if (other.Model == shop.Model) other.SetParamData();
        Pop();
    }

    void DrawPointRow(Graphics g, int row, int y)
    {
        const int plus = 10, digitWidth = 8;
        int id = TBONUS_ELEMENT_ID[row], shift = TH() ? 3 : En() ? 2 : 0, sway = frame_ % 20 / 5, added = points_[id];
        if (LanguageAddVersion()) DrawWord(g, captions_[TBONUS_IMG_ID[id]].Text, 102, y - 3, 116, 10, SC_WINDOW_BLUE);    // longer words stand above
        else DrawTenantInfo(g, En() ? 98 : 104, y + 11, TBONUS_IMG_ID[id]);
        if (row == select_) g.FillRect(140 + shift, y + 8, 35, 16, SC_WINDOW_SELECT);
        else g.DrawRect(140 + shift, y + 8, 34, 15, SC_WINDOW_SELECT);
        // Chooses the row and presses the key in one click.
        int value = Tv(GameView.VALUE_SELECT, row);
        GameView.AddTouch(g, GameView.ID_PREV, 119 + shift - sway, y, 60, 30, value,
            TouchOption.Create().Margin(50, -10, 0, 0).ExtendValues(GameView.VALUE_KEY | GameView.KEYID_LEFT));
        GameView.AddTouch(g, GameView.ID_NEXT, 163 + shift + sway, y, 60, 30, value,
            TouchOption.Create().Margin(10, 50, 0, 0).ExtendValues(GameView.VALUE_KEY | GameView.KEYID_RIGHT));
        DrawNumber(g, Math.Min(Figure(id) + added, FigureMax), 170 + shift, y + 11);
        if (added == 0) return;
        int digits = added < 10 ? 1 : added < 100 ? 2 : 3, gainShift = En() ? shift : 0;
        apdat_.DrawCommonSheet(g, 208 + gainShift - digitWidth * digits, y + 11, AppData.RESCOM2_SEB_NUMBER04, AppData.RESCOM2_IMG_NUMBER04, plus);
        apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER04, added, 215 + gainShift, y + 11, 0, Graphics.ANCHOR_RIGHT);
    }

    void DrawPointsDone(Graphics g)
    {
        const string done = "完了";
        int row = TBONUS_ELEMENT_ID.Length, width = Math.Max(40, g.StringWidth(done) + 10), left = (PageSize - width) / 2;
        AppData.DrawKey(g, left, 188, width, 16, select_ == row);
        DrawCentered(g, done, 191);
        if (select_ == row) apdat_.resCom2_.DrawSeb(g, left + width + 4, 196, AppData.RESCOM2_SEB_FINGER_L);
        GameView.AddTouch(g, GameView.ID_SLIST, 80, 186, 90, 20, Tv(GameView.VALUE_SELECT, row));
    }
}
