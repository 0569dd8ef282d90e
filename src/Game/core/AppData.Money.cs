namespace main;

// Drawing kit: amounts of money in the player's currency. The odd steps and offsets belong to the pictures.
public partial class AppData
{
    /// <summary>The two currencies belong to two languages; others have one of their own.</summary>
    public static bool HasCurrencies => Language.GetLanguageCode() is "ja-JP" or "en-US";
    public static bool ShowsDollars => HasCurrencies && GetInstance().sysSave_.ints[SYSSAVEI_CURRENCY] == 1;

    public void DrawMoneyIcon(Graphics g, int x, int y)
    {
        if (sysSave_.ints[SYSSAVEI_CURRENCY] != 0)
        {
            DrawCommonSheet(g, x, y, RESCOM2_SEB_DOLLAR, RESCOM2_IMG_DOLLAR, 0);
            return;
        }
        DrawMark(g, x, y, UnitFrame);
        DrawMark(g, x, y, YenFrame);
    }

    /// <summary>The mark for languages other than Japanese and English.</summary>
    public void DrawMoneyIconG(Graphics g, int x, int y) => DrawMark(g, x, y, UnitFrame);

    public void DrawMoneyNumImage(Graphics g, int seb, long value, int x, int y, int padding = 0, int anchor = Graphics.ANCHOR_LEFT) =>
        DrawMoneyNumImage(g, seb, "", value, "", x, y, padding, anchor);

    public void DrawMoneyNumImage(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding = 0,
        int anchor = Graphics.ANCHOR_LEFT) => DrawMoney(g, seb, header, value, footer, x, y, padding, anchor, signed: true);

    public void DrawMoneyNumImage2(Graphics g, int seb, long value, int x, int y, int padding = 0, int anchor = Graphics.ANCHOR_LEFT) =>
        DrawMoneyNumImage2(g, seb, "", value, "", x, y, padding, anchor);

    /// <summary>For amounts that are never negative: without a sign, and without a mark before dollars.</summary>
    public void DrawMoneyNumImage2(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding = 0,
        int anchor = Graphics.ANCHOR_LEFT) => DrawMoney(g, seb, header, value, footer, x, y, padding, anchor, signed: false);

    void DrawMoney(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding, int anchor, bool signed)
    {
        if (!HasCurrencies) DrawMoneyNumImageG(g, seb, header, value, footer, x, y, padding, anchor);
        else if (ShowsDollars) DrawDollars(g, seb, header, value, footer, x, y, padding, anchor, signed);
        else if (!Language.Japanese()) DrawThousandYen(g, seb, header, value, footer, x, y, padding, anchor, signed);
        else
        {
            var (markX, markY) = DrawAmount(g, seb, header, value, footer, x, y, padding, anchor, signed);
            DrawMoneyIcon(g, markX, markY);
        }
    }

    public void DrawMoneyNumImageG(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding, int anchor)
    {
        var (markX, markY) = DrawAmount(g, seb, header, value, footer, x, y, padding, anchor, signed: true);
        DrawMoneyIconG(g, markX, markY);
    }

    /// <summary>A price that counts up: the sign and the commas of its currency, but no unit behind it.</summary>
    /// <param name="value">As the player reads it.</param>
    public void DrawPrice(Graphics g, int seb, long value, int right, int y)
    {
        const int dollarWidth = 10;
        if (!HasCurrencies || !ShowsDollars && Language.Japanese())
        {
            DrawNumImage(g, seb, value, right, y, 0, Graphics.ANCHOR_RIGHT);
            return;
        }
        var digits = GetDigits(value, stackalloc char[LongestNumber]);
        int width = GetDigitWidth(seb), x = right - width * digits.Length - WidthOfCommas(digits);
        if (ShowsDollars) DrawMoneyIcon(g, x - dollarWidth, y);
        else DrawMark(g, x - YenSignWidth, y, YenSignFrame);
        DrawGroups(g, seb, digits, x, y, width);
    }

    /// <summary>Draws the amount and answers where its mark stands, which keeps its own pace of nine pixels a digit.</summary>
    (int X, int Y) DrawAmount(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding, int anchor, bool signed)
    {
        var digits = GetDigits(value, stackalloc char[LongestNumber]);
        int step = GetDigitWidth(seb) + padding;
        x = GetStart(x, step * (digits.Length + header.Length + footer.Length) - padding, anchor);
        x = DrawCharacters(g, seb, header, x, y, step);
        int markX = x + 10 + 9 * (signed || value > 0 ? digits.Length - 1 : 0);
        if (signed && value < 0)
        {
            DrawMinus(g, x - MinusWidth, y);
            seb = RESCOM2_SEB_NUMBER05;
        }
        x = DrawCharacters(g, seb, digits, x, y, step);
        DrawCharacters(g, seb, footer, x, y, step);
        return (markX, y);
    }

    /// <summary>In English the mark behind yen says that thousands are counted. They read as in texts: ¥1,230k.</summary>
    void DrawThousandYen(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding, int anchor, bool signed)
    {
        var digits = GetDigits(value, stackalloc char[LongestNumber]);
        int step = GetDigitWidth(seb) + padding, minus = value < 0 ? MinusWidth : 0;
        x = GetStart(x, step * (digits.Length + header.Length + footer.Length) - padding + WidthOfCommas(digits), anchor);
        x = DrawCharacters(g, seb, header, x, y, step);
        if (signed) DrawMark(g, x - minus - YenSignWidth, y, YenSignFrame);
        if (value < 0)
        {
            DrawMinus(g, x - MinusWidth, y);
            seb = RESCOM2_SEB_NUMBER05;
        }
        x = DrawGroups(g, seb, digits, x, y, step);
        DrawMark(g, x, y, UnitFrame);
        DrawCharacters(g, seb, footer, x, y, step);
    }

    /// <summary>A stored unit is a hundred dollars.</summary>
    void DrawDollars(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding, int anchor, bool signed)
    {
        var digits = GetDigits(value * 100, stackalloc char[LongestNumber]);
        int width = GetDigitWidth(seb), step = width + padding;
        // Commas count, and the pixel that a minus takes more: sums end below each other.
        int more = WidthOfCommas(digits) + (value < 0 ? 1 : 0);
        x = GetStart(x, step * (digits.Length + header.Length + footer.Length) - padding + more, anchor);
        x = DrawCharacters(g, seb, header, x, y, step) - (value < 0 ? 12 : 3);
        if (signed) DrawMoneyIcon(g, x + 6, y);
        x += 16;
        if (value < 0)
        {
            DrawMinus(g, x, y);
            x += MinusWidth;
            seb = RESCOM2_SEB_NUMBER05;
        }
        x = DrawGroups(g, seb, digits, x, y, width);
        DrawCharacters(g, seb, footer, x, y, step);
    }
}
