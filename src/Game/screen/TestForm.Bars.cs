namespace form;

// The two bars, the popularity of the store, and everything else that stands over the map.
public partial class TestForm
{
    const int NumberSheet = AppData.RESCOM2_SEB_NUMBER01, SmallNumberSheet = AppData.RESCOM2_SEB_NUMBER00;

    /// <summary>In views as narrow as this the upper bar leaves no room for the hearts.</summary>
    const int NarrowBar = 320;

    /// <summary>In the lower bar: from its right end to that of the stock, and the width of the word before it.</summary>
    const int StockRight = 71, StockWord = 30;
    const int FeverEnd = 1199, FeverDrains = 850, GaugeWidth = 60;

    static readonly int barText_ = Graphics.GetColorOfRGB(220, 239, 255);
    static readonly int moneyColor_ = Graphics.GetColorOfRGB(20, 29, 49), debtColor_ = Graphics.GetColorOfRGB(255, 0, 0);

    int offscreenFloor_ = int.MinValue;
    string offscreenFloorString_ = "";

    /// <summary>The text under the map was asked for once in this picture: asking counts it down.</summary>
    bool refusalOver_;

    /// <summary>Pictures for which neither rockets nor the window in the middle are drawn.</summary>
    public static int mode_hanabi_tenant;

    static int Bottom => VIEW_H - view_.GetBezellessSafeArea().Bottom;

    /// <summary>Everything over the map.</summary>
    public void DrawPermanent(Graphics g)
    {
        int width = view_.GetGameWidth(), side = view_.GetSideSoftWidth();
        if (Ages) refusalOver_ = Building.ChFinishUnderExplain();
        DrawBtmMessage(g);
        g.SetRenderMode();
        if (AppData.ShowsEffects) Building.Draw_weather(g);
        if (state_ == STATE_MAIN) DrawNews(g);
        DrawLowerBar(g, width, side);
        ShowDepartNinki(g, width - side);
        if (!refusalOver_ || tool_?.DrawInBar(g, width - side - 88, Bottom + 6) != true) Draw_btmMessage(g, width - side);
        DrawUpperBar(g, width);
        DrawHearts(g, width, Math.Max(width, 2 * side + 240));
        p_data.Draw_departEfPUp(g, width - side - 7, view_.GetGameHeight());
    }

    /// <summary>Notices, rockets and the window in the middle.</summary>
    void DrawNews(Graphics g)
    {
        if (!apdat_.IsTopForm(this)) return;    // notices wait with the game
        apdat_.DrawPopupMessage(g, Bottom);
        if (mode_hanabi_tenant > 0)
        {
            mode_hanabi_tenant--;
            return;
        }
        p_data.Draw_firework(g);
        MonthWindow.Draw(g);
    }

    void DrawUpperBar(Graphics g, int width)
    {
        var common2 = apdat_.resCom2_;
        bool narrow = width <= NarrowBar;
        int right = width - (narrow ? 128 : 188), month = Save[AppData.SAVEI_MONTH];
        g.DrawImage(common2.img[Pictures.Common2.TopBarLeft], 0, 0);
        g.DrawImage(common2.img[Pictures.Common2.TopBar], 124, 0, 0, 0, right, 22);
        g.DrawImage(common2.img[Pictures.Common2.TopBarRight], right + 124, 0);
        g.DrawImage(common2.img[Pictures.Common2.TopBarLeft], right + 128, 0, 21, 0, 60, 22);

        DrawDateWord(g, 0, 47, 6);
        DrawDateWord(g, 1, 77, 6);
        DrawDateWord(g, 2, 102, 6);
        apdat_.DrawCommonSheet(g, 0, 0, Sheets.Common2.Seasons, Pictures.Common2.Seasons, apdat_.GetSeason(month));
        DrawNumber(g, NumberSheet, Save[AppData.SAVEI_YEAR] + 1, 45, 4);
        DrawNumber(g, NumberSheet, month + 1, 76, 4);
        DrawNumber(g, NumberSheet, Save[AppData.SAVEI_WEEK] + 1, 99, 4);

        g.DrawString(MoneyText(), width - (narrow ? 8 : 68), 4, Graphics.ANCHOR_RIGHT, Money < 0 ? debtColor_ : moneyColor_);
        int time = GameUtil.RateConvert(Save[AppData.SAVEI_TIME], 0, AppData.WEEK_SECOND, 0, 10, true);
        g.FillRect(117, 2 * time + 1, 4, 1, Graphics.GetColorOfRGB(230, 194, 57));
    }

    static readonly string[] dateWords_ = ["年 ", "月 ", "週 "];

    /// <param name="word">0 year, 1 month, 2 week.</param>
    internal static void DrawDateWord(Graphics g, int word, int x, int y)
    {
        const int firstFrame = 10, width = 13, middle = 4;
        if (LanguageAddVersion())
            SubForm.DrawStringBold_colorAndFontSizeAndWidth(g, dateWords_[word], x, y + middle, width - 1, barText_, Graphics.GetColorOfRGB(46, 81, 133), 9, CenterMiddle);
        else AppData.GetInstance().resCom2_.DrawSeb(g, x, y, NumberSheet, firstFrame + word);
    }

    long offscreenMoney_ = long.MinValue;
    string offscreenMoneyString_ = "";
    (int Language, int Currency) moneyStyle_;

    string MoneyText()
    {
        var style = (Language.Get(), SystemSave[AppData.SYSSAVEI_CURRENCY]);
        if (Money == offscreenMoney_ && style == moneyStyle_) return offscreenMoneyString_;
        (offscreenMoney_, moneyStyle_) = (Money, style);
        return offscreenMoneyString_ = YEN("万円", Money);
    }

    void DrawNumber(Graphics g, int sheet, long value, int x, int y) => apdat_.DrawNumImage(g, sheet, value, x, y, 0, TopRight);

    void DrawHearts(Graphics g, int width, int place)
    {
        if (apdat_.resCom2_.img[AppData.RESCOM2_IMG_HEARTBAR] is not { } heart) return;
        bool below = width <= NarrowBar;
        g.DrawImage(heart, below ? width - heart.Width : place - heart.Width - 4, below ? 22 : 3);
        int margin = p_data.num_heart < 1000 ? 8 : 7;    // four figures just fit, in the middle
        DrawNumber(g, SmallNumberSheet, p_data.num_heart, below ? width - 4 : place - margin, below ? 25 : 6);
    }

    /// <summary>In a low view the build list reaches down into the lower bar, and would cut the words there.</summary>
    bool IsBarCovered => formMan_.GetTopForm() is SubForm { type_: SubForm.TYPE_BUILD } && (VIEW_H - PageSize) / 2 + BuildPage.Foot > Bottom;

    /// <summary>Floor and name of the cell under the cursor.</summary>
    void DrawLowerBar(Graphics g, int width, int side)
    {
        int y = Bottom;
        g.DrawScaledImage(apdat_.resCom2_.img[Pictures.Common2.BottomBar], side, y, Math.Max(width, 2 * side + 200) - 2 * side, BOTTOM_INFO_BAR, 0, 0, 240, BOTTOM_INFO_BAR);
        if (IsBarCovered) return;
        g.DrawString(LF(Zh_CN() ? "7,-5,+3" : "10,-5,+1"), FloorText(), side + 10, y + 6, TopLeft, barText_);
        const int gap = 6;
        int nameX = Jp() && FloorText().Length > 2 ? 36 : 30;    // its letters are wider
        var cell = CellAtCursor();
        int behind = ShopAtCursor is { } shop ? StockRoom(shop) + StockWord : StockRight;
        if (cell.flg_exist)
            TextLayout.Draw(LF("10,,+1"), g, cell.chip_tenant?.name_ ?? "通路", side + nameX, y + 6, width - 2 * side - nameX - behind - gap, 12, barText_, 0, TopLeft);
    }

    string FloorText()
    {
        int row = Math.Clamp(camera.cursor_address[1], 0, Rows - 1);
        if (row == offscreenFloor_) return offscreenFloorString_;
        offscreenFloor_ = row;
        return offscreenFloorString_ = FloorLabel(row);
    }

    /// <summary>Popularity: its bar fills up to a fever and empties in it.</summary>
    public void ShowDepartNinki(Graphics g, int bottom_w)
    {
        const int word = 60;    // begins there, from the right
        if (IsBarCovered && (VIEW_W - PageSize) / 2 + BuildPage.Right > bottom_w - word) return;
        int y = Bottom;
        var gauge = apdat_.resCom2_.img[Pictures.Common2.Popularity];
        g.DrawImage(gauge, bottom_w - 64, y + 3, 0, 0, 62, 17);
        if (LanguageAddVersion()) DrawWord(g, "人気", bottom_w - 61, y + 4, 29, 12, Graphics.GetColorOfRGB(192, 79, 134));
        int full = p_data.GetFeverPoint(), points = PlayerData.depart_popularPoint;
        DrawNumber(g, SmallNumberSheet, GameUtil.RateConvert(points, 0, full, 0, 100, true), bottom_w - 5, y + 5);
        int length = p_data.flg_fever == 1
            ? GameUtil.RateConvert(PlayerData.fever_cnt, FeverDrains, FeverEnd, GaugeWidth, 0, true)
            : GameUtil.RateConvert(points, 0, full, 0, GaugeWidth, true);
        g.DrawImage(gauge, bottom_w - 63, y + 16, 1, 17, length, 3);
        if (p_data.flg_fever == 1) DrawFeverSign(g, bottom_w, y);
    }

    void DrawFeverSign(Graphics g, int right, int y)
    {
        int frame = frame_ % 18;
        apdat_.DrawSeb(g, right - 50, y + 9, apdat_.resSale_.seb[Sheets.Sale.Fever], apdat_.resSale_.img[Pictures.Sale.Fever], frame / 6);
        if (LanguageAddVersion())
            DrawWord(g, "フィーバー", right - 66, y + (frame <= 5 ? 2 : 3), 35, 12, Graphics.GetColorOfRGB(255, 225, 200), Graphics.GetColorOfRGB(88, 45, 13));
    }

    /// <summary>The shop under the cursor, whose stock the bar tells.</summary>
    TenantData? ShopAtCursor =>
        camera.camera_mode == Camera.CAMERA_MODE_TENANTCUSTOMER && CellAtCursor() is { flg_exist: true, chip_tenant: not null } cell ? cell.Head.tenantData : null;

    /// <summary>Room for the stock of a full shop, from the bar's right end.</summary>
    static int StockRoom(TenantData shop)
    {
        const int digit = 5, gap = 6;
        int digits = shop.GetStock_max() switch { < 10 => 1, < 100 => 2, _ => 3 };
        return StockRight + digit * (2 * digits + 1) + gap;
    }

    void Draw_btmMessage(Graphics g, int right)
    {
        if (ShopAtCursor is not { } shop || IsBarCovered) return;
        int y = Bottom + 6, left = right - StockRoom(shop) - StockWord;
        var format = LF("10,,+1");
        if (LanguageAddVersion()) DrawWord(g, "在庫 ", left, y + 1, StockWord, 10, barText_, anchor: Graphics.ANCHOR_RIGHT | Graphics.ANCHOR_MIDDLE);
        else TextLayout.Draw(format, g, "在庫 ", left, y, StockWord, 12, barText_, 0, TopRight);
        g.DrawString(format, StockText(shop.stock, shop.GetStock_max()), right - StockRight, y, TopRight, barText_);
    }

    /// <summary>A text that changes slowly is kept, so that a picture makes none.</summary>
    (int Stock, int Full, string Text) stock_ = (int.MinValue, 0, "");

    string StockText(int stock, int full)
    {
        if ((stock, full) != (stock_.Stock, stock_.Full)) stock_ = (stock, full, $"{stock}/{full}");
        return stock_.Text;
    }
}
