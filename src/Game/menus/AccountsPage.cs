namespace form;

/// <summary>The store's income and expense.</summary>
sealed class AccountsPage : Page
{
    string text_ = "";

    const int AccountPages = 2;

    static readonly (string Name, int Report)[] accounts_ =
    [
        ("建設費", PlayerData.REPORT_BUILD), ("店舗", PlayerData.REPORT_TENANT), ("店員", PlayerData.REPORT_CLERK),
        ("投資", PlayerData.REPORT_APARTAREA), ("その他", PlayerData.REPORT_ELSE),
    ];

    static readonly int AccountLine = Graphics.GetColorOfRGB(200, 200, 245);

    /// <summary>Income and expense as texts; the last row is their sum.</summary>
    readonly string[,] amounts_ = new string[accounts_.Length + 1, 2];

    /// <summary>Of this month on the first page, of this year on the second.</summary>
    public override void Init()
    {
        int month = apdat_.save_.ints[AppData.SAVEI_MONTH];
        for (int side = 0; side < 2; side++)
        {
            long sum = 0;
            for (int i = 0; i < accounts_.Length; i++)
            {
                int[][] months = p_data.player_income[0][accounts_[i].Report];
                long amount = page_ == 0 ? months[month][side] : months.Sum(book => (long)book[side]);
                amounts_[i, side] = YEN("万", amount);
                sum += amount;
            }
            amounts_[accounts_.Length, side] = YEN("万", sum);
        }
        text_ = LT("<0>人", page_ == 0 ? p_data.depart_month_numCostomer[month] : p_data.numCustomer_year);
    }

    public override void Update()
    {
        frame_++;
        if (TurnPages(AccountPages)) Init();
        CloseOnSelectOrBack();
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 221, 161, Title("収支一覧", AccountPages), 18, 75, 224, 180);
        DrawPageArrows(g, 47);
        g.DrawString(page_ == 0 ? "月間" : "年間", 29, 61, TopLeft, SC_WINDOW_BLACK);
        TextLayout.Draw(LF(",+8"), g, "収入", 98, 61, 56, 12, SC_WINDOW_GRAY, 0, TopLeft);
        TextLayout.Draw(LF(",-8"), g, "支出", 174, 61, 56, 12, SC_WINDOW_GRAY, 0, TopLeft);
        for (int i = 0; i <= accounts_.Length; i++)
        {
            int y = 82 + 16 * i;
            bool isSum = i == accounts_.Length;
            if (!isSum) g.DrawLine(24, y + 14, 216, y + 14, 1, AccountLine);
            g.DrawString(LF("11"), isSum ? "合計" : accounts_[i].Name, 29, y, TopLeft, isSum ? SC_WINDOW_BLUE : SC_WINDOW_BLACK);
            Amount(amounts_[i, 0], 146, y, SC_WINDOW_BLUE);
            Amount(amounts_[i, 1], 216, y, SC_WINDOW_RED);
        }
        g.DrawString("来客数", 48, 184, TopLeft, SC_WINDOW_BLUE);
        g.DrawString(text_, 194, 184, TopRight, SC_WINDOW_BLUE);

        void Amount(string text, int right, int y, int color)
        {
            const int widest = 66;
            int letters = LettersFor(g, text, widest);
            g.PushFont(letters);
            g.DrawString(text, right, y + (UsualLetters - letters) / 2, TopRight, color);
            g.PopFont();
        }
    }
}
