namespace form;

sealed class RivalPage : Page
{
    /// <summary>It has just opened, or given up.</summary>
    bool IsNews => type_ != SubForm.TYPE_AREA_RIVAL_INFO;

    public override (int, int) Keys => (AppData.SOFT_NONE, IsNews ? AppData.SOFT_NONE : AppData.SOFT_MODORU);
    public override bool Stays => IsNews;

    public override void Init() => p_data.SetDepartSharePoint();

    public override void Update()
    {
        frame_++;
        if (Confirmed || BackKey) Pop();
        else CloseOnBack();
    }

    public override void Draw(Graphics g)
    {
        var rival = Rival.GetInstance();
        DrawWindow(g, 234, 190, "ライバル情報", 11, 64, 230, 194);
        apdat_.DrawBox2(g, 18, 132, 223, 189);
        TextLayout.Draw(g, rival.name_, 20, 48, 124, 13, SC_WINDOW_BLACK, 0);
        DrawStars(g, rival.rival_departLv, 47);
        if (apdat_.resArea_.img[RivalHouse] is { } house) g.DrawImage(house, 50 - house.Width / 2, 122 - house.Height);
        DrawRivalProfits(g, rival);
        DrawChartLabel(g);
        TextLayout.Draw(g, "ｼｪｱ率", 22, 155, 38, 13, SC_WINDOW_BLUE, 0);
        for (int area = 0; area < shareAreas_.Length; area++) DrawShare(g, area, 100 - p_data.depart_share[area], 61, 107, 139 + 16 * area);
        g.DrawString("年間利益", 51, 199, TopLeft, SC_WINDOW_BLACK);
        g.DrawString(YEN("万円", rival.rival_income.Sum()), 189, 199, TopRight, SC_WINDOW_BLACK);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }

    /// <summary>Its picture in the town grows with its level.</summary>
    internal static int RivalHouse => Pictures.Area.Rival23 + Rival.GetInstance().rival_departLv / 2;

    /// <summary>The latest month stands at the right. Losses hang from the line.</summary>
    static void DrawRivalProfits(Graphics g, Rival rival)
    {
        const int axis = 119, profitHeight = 42, lossHeight = 6;
        g.DrawRect(85, 74, 136, 53, Graphics.GetColorOfRGB(168, 190, 173));
        g.FillRect(86, 75, 135, 52, Graphics.GetColorOfRGB(228, 246, 253));
        int largest = rival.rival_income.Max(Math.Abs), months = Math.Min(rival.exist_month, rival.rival_income.Length);
        for (int i = 0; i < months && largest > 0; i++)
        {
            int profit = rival.rival_income[months - 1 - i], x = 90 + 11 * i;
            int height = GameUtil.RateConvert(Math.Abs(profit), 0, largest, 0, profit < 0 ? lossHeight : profitHeight, true);
            if (profit < 0) g.FillRect(x, axis, 6, height, Graphics.GetColorOfRGB(255, 32, 76));
            else g.FillRect(x, axis - height, 6, height, Graphics.GetColorOfRGB(32, 255, 74));
        }
        g.FillRect(85, axis - 1, 137, 1, Graphics.GetColorOfRGB(172, 172, 172));
    }

    void DrawChartLabel(Graphics g)
    {
        const string words = "最近の売上";
        const int middle = 158, widest = 120;
        var (x, y, width, height) = TH() ? (119, 65, 68, 16) : (129, 69, 59, 12);    // Thai letters are high
        if (LanguageAddVersion())
        {
            width = Math.Clamp(g.StringWidth(words) + 6, width, widest);
            x = middle - width / 2;
        }
        g.FillRect(x + 1, y + 1, width - 1, height - 1, Graphics.WHITE);
        g.DrawRect(x, y, width, height, Graphics.GetColorOfRGB(159, 175, 203));
        if (LanguageAddVersion()) DrawWord(g, words, x + 1, y, width - 1, height, Graphics.GetColorOfRGB(86, 122, 239));
        else g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.WordRecentSales], x + 3, y + 1);
    }
}
