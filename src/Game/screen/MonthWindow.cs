namespace form;

/// <summary>
/// The window in the middle: the month's books with a look at the next month, or the beginning of a sale. The store knows how
/// far it has come.
/// </summary>
static class MonthWindow
{
    const int HeaderRow = 12, WeatherIcon = 21, WeatherFrames = 4;

    static readonly int
        windowEdge_ = Graphics.GetColorOfRGB(58, 78, 105), windowRim_ = Graphics.GetColorOfRGB(238, 249, 254),
        windowBack_ = Graphics.GetColorOfRGB(183, 221, 243), innerRim_ = Graphics.GetColorOfRGB(187, 232, 248),
        iconRim_ = Graphics.GetColorOfRGB(244, 254, 255);

    static AppData apdat_ => AppData.GetInstance();
    static PlayerData p_data => PlayerData.GetInstance();
    static int[] Save => apdat_.save_.ints;

    public static void Draw(Graphics g)
    {
        if (!p_data.flg_middleWindow) return;
        int x = (view_.GetGameWidth() - PageSize) / 2, y = (view_.GetGameHeight() - PageSize) / 2;
        g.DrawRect(x + 47, y + 82, 145, 100, windowEdge_);
        g.DrawRect(x + 48, y + 83, 143, 98, windowRim_);
        g.FillRect(x + 49, y + 84, 142, 97, windowBack_);
        g.DrawRect(x + 51, y + 113, 137, 66, innerRim_);
        g.FillRect(x + 52, y + 114, 136, 65, Graphics.WHITE);
        if (p_data.mode_middleWindow == PlayerData.MIDDLEWINDOW_MODE_REPORT) DrawReport(g, x, y, p_data.cnt_middleWindow);
        else DrawSaleSign(g, x, y, p_data.cnt_middleWindow);
    }

    /// <summary>This month's sales and costs; the calendar rolls on to the next month; their sum; what the economy will be like.</summary>
    static void DrawReport(Graphics g, int x, int y, int count)
    {
        int[] stops = PlayerData.middleWindow_animeTime;
        DrawHeader(g, x, y);
        DrawCalendar(g, x, y, count, stops[PlayerData.CalendarRolls], stops[PlayerData.SumAppears]);
        g.DrawRect(x + 149, y + 88, WeatherIcon, WeatherIcon, iconRim_);
        if (count < stops[PlayerData.BooksGo]) DrawBooks(g, x, y, Save[AppData.SAVEI_MONTH], total: count >= stops[PlayerData.SumAppears]);
        else if (count >= stops[PlayerData.ForecastAppears]) DrawForecast(g, x, y);
    }

    /// <summary>Year, month and weather; from one frame to another they roll on.</summary>
    static void DrawCalendar(Graphics g, int x, int y, int count, int from, int to)
    {
        int year = Save[AppData.SAVEI_YEAR], month = Save[AppData.SAVEI_MONTH];
        int nextYear = month == JCalendar.DECEMBER ? year + 1 : year, nextMonth = (month + 1) % AppData.MonthsOfYear;
        if (count < from || count >= to)
        {
            bool before = count < from;
            DrawNumber(g, (before ? year : nextYear) + 1, x + 85, y + 94);
            DrawMonth(g, x, y, before ? month : nextMonth);
            DrawWeather(g, x, y, before ? p_data.now_weather : p_data.next_weather);
            return;
        }
        int rolled = GameUtil.RateConvert(count, from, to - 1, 0, HeaderRow, true), turned = GameUtil.RateConvert(count, from, to - 1, 0, WeatherIcon, true);
        g.PushClip(x + 53, y + 94, 80, HeaderRow);
        DrawYear(g, x, y, year, nextYear, rolled);
        DrawMonth(g, x, y - rolled, month);
        DrawMonth(g, x, y - rolled + HeaderRow, nextMonth);
        g.PopClip();
        g.PushClip(x + 149, y + 88, WeatherIcon + 1, WeatherIcon);
        DrawWeather(g, x, y - turned, p_data.now_weather);
        DrawWeather(g, x, y - turned + WeatherIcon, p_data.next_weather);
        g.PopClip();
    }

    static void DrawHeader(Graphics g, int x, int y)
    {
        var common2 = apdat_.resCom2_;
        g.DrawImage(common2.img[Pictures.Common2.MonthHeader], x + 53, y + 86);
        TestForm.DrawDateWord(g, 0, x + 89, y + 97);
        TestForm.DrawDateWord(g, 1, x + 125, y + 97);
    }

    static void DrawYear(Graphics g, int x, int y, int year, int nextYear, int rolled)
    {
        if (year == nextYear) rolled = 0;
        DrawNumber(g, year + 1, x + 85, y + 94 - rolled);
        if (year != nextYear) DrawNumber(g, nextYear + 1, x + 85, y + 94 - rolled + HeaderRow);
    }

    static void DrawNumber(Graphics g, int value, int x, int y) => apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER01, value, x, y, 0, MyFormBase.TopRight);

    static void DrawMonth(Graphics g, int x, int y, int month) => DrawNumber(g, month + 1, x + 122, y + 94);

    static void DrawWeather(Graphics g, int x, int y, int weather) =>
        apdat_.DrawCommonSheet(g, x + 150, y + 89, Sheets.Common2.Seasons, Pictures.Common2.Seasons, weather + WeatherFrames);

    static void DrawBooks(Graphics g, int x, int y, int month, bool total)
    {
        int[] book = p_data.player_income[0][PlayerData.REPORT_BENEFIT][month];
        DrawAmount(g, x, y + 123, "売上", book[0], book[0] < 0);
        DrawAmount(g, x, y + 140, "経費", book[1], book[1] >= 0);
        if (total) DrawAmount(g, x, y + 157, "合計", book[0] - book[1], book[0] < book[1]);
    }

    static void DrawAmount(Graphics g, int x, int y, string name, int amount, bool red)
    {
        g.DrawString(name, x + 57, y, TopLeft, SC_WINDOW_BLACK);
        g.DrawString(YEN("万", amount), x + 183, y, TopRight, red ? SC_WINDOW_RED : SC_WINDOW_BLACK);
    }

    /// <summary>The adviser on the economy.</summary>
    static void DrawForecast(Graphics g, int x, int y)
    {
        var common2 = apdat_.resCom2_;
        apdat_.DrawBox2(g, x + 54, y + 115, x + 186, y + 158, 0);
        common2.seb[Sheets.Common2.CornersTail]?.DrawFrame(g, x + 150, y + 155, common2.img, 4, -1);
        g.DrawImage(common2.img[AppData.RESCOM2_IMG_CHARA_HISHO], x + 165, y + 159, 0, 0, 16, 20);
        string[] lines = PlayerData.BUSINESS_COMMENT[Math.Min(p_data.businessValue_middleWindow / 20, 4)];
        g.DrawString(lines[0], x + 57, y + 123, TopLeft, SC_WINDOW_BLACK);
        g.DrawString(lines[1], x + 57, y + 139, TopLeft, SC_WINDOW_BLACK);
    }

    static void DrawSaleSign(Graphics g, int x, int y, int count)
    {
        int month = Save[AppData.SAVEI_MONTH], picture = month == JCalendar.AUGUST ? Pictures.Sale.Summer : Pictures.Sale.YearEnd;
        DrawHeader(g, x, y);
        DrawNumber(g, Save[AppData.SAVEI_YEAR] + 1, x + 85, y + 94);
        DrawMonth(g, x, y, month);
        DrawWeather(g, x, y, p_data.next_weather);
        g.DrawRect(x + 149, y + 88, WeatherIcon, WeatherIcon, iconRim_);
        if (count < PlayerData.middleWindow_animeTime[PlayerData.SaleAppears]) return;
        g.DrawImage(apdat_.resSale_.img[picture], x + 52, y + 116);
        if (!LanguageAddVersion()) return;
        var (text, fill, outline) = picture == Pictures.Sale.Summer
            ? ("夏休み商戦", Graphics.GetColorOfRGB(210, 43, 1), Graphics.GetColorOfRGB(243, 243, 243))
            : ("年末商戦", Graphics.GetColorOfRGB(209, 103, 0), Graphics.GetColorOfRGB(244, 248, 162));
        SubForm.DrawStringBold_colorAndFontSizeAndWidth(g, LT(text), x + 60, y + 131, 120, fill, outline, 20, CenterMiddle);
    }
}
