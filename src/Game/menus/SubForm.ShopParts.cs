namespace form;

// What several pages show of a shop: its floor, name and level, its picture, money, and figures that grow.
public partial class SubForm
{
    const int Digits = AppData.RESCOM2_SEB_NUMBER00, FigureMax = 999;

    static readonly int Separator = Graphics.GetColorOfRGB(197, 227, 243);

    /// <summary>Hop of the differences that <see cref="DrawGrowth"/> shows.</summary>
    readonly JampObj hop_ = new();
    readonly int[] counting_ = new int[3], hopLine_ = new int[1];

    /// <summary>Texts of the header: a page shows one shop all its life.</summary>
    string? floorText_, numberText_;

    static ChipModel Model => tenant!.chip_tenant!;
    static TenantData Shop => tenant!.tenantData!;

    static void DrawFloor(Graphics g, string floor, int x, int y, string? format = null, int anchor = TopLeft)
    {
        const int small = 7, lower = 3;
        bool isSmall = Zh_CN();
        if (isSmall) PushFontSize(g, small);
        g.DrawString(format == null ? null : LF(format), floor, x, isSmall ? y + lower : y, anchor, SC_WINDOW_BLACK);
        if (isSmall) BackFontSize(g);
    }

    /// <summary>One line with the floor, the model, the level and which of the model's shops it is.</summary>
    void DrawShopHeader(Graphics g, int y, int floorX = 29, int nameX = 53, int levelX = 143)
    {
        DrawFloor(g, floorText_ ??= FloorLabel(tenant!.floor), floorX, y, ",-7,");
        DrawNameAndLevel(g, Model, Shop.tenant_lv, y, nameX, levelX);
        g.DrawString(LF(",+8"), numberText_ ??= LT("<0>号店", Shop.number_shop + 1), 215, y, TopRight, SC_WINDOW_BLACK);
    }

    void DrawNameAndLevel(Graphics g, ChipModel model, int level, int y, int nameX, int levelX)
    {
        TextLayout.Draw(g, model.name_, nameX, y, levelX - nameX - 2, 12, SC_WINDOW_BLACK, 0);
        DrawLv(g, levelX, y - 1);
        apdat_.DrawNumImage(g, Digits, level + 1, levelX + 17, y);
    }

    /// <summary>Money as the digit pictures want it: in English yen are counted in thousands.</summary>
    static int PictureMoney(int amount) => Jp() || ShowsDollars || !HasCurrencies ? amount : amount * 10;

    void DrawNumber(Graphics g, int value, int x, int y) =>
        apdat_.DrawNumImage(g, value < 0 ? AppData.RESCOM2_SEB_NUMBER05 : Digits, value, x, y, 0, Graphics.ANCHOR_RIGHT);

    void DrawMoney(Graphics g, int amount, int x, int y) =>
        apdat_.DrawMoneyNumImage(g, Digits, PictureMoney(amount), x, y, 0, Graphics.ANCHOR_RIGHT);

    void StartHop()
    {
        const int height = 120000;    // in ten thousandths
        hop_.SetInitData(0, height, (equipChange_animeTime[1] - equipChange_animeTime[0]) / 2, 0);
    }

    void UpdateHop()
    {
        if (frame_ >= equipChange_animeTime[0] && frame_ < equipChange_animeTime[1]) hop_.Update();
    }

    /// <summary>A figure that counts up to its new value, after the difference has hopped in beside it.</summary>
    void DrawGrowth(Graphics g, int x, int y, int from, int to, int differenceX, int difference)
    {
        const int ground = 8, line = 10, settled = 10, pixel = 10000;
        int start = equipChange_animeTime[0], end = equipChange_animeTime[1], count = equipChange_animeTime[2];
        (counting_[0], counting_[1], counting_[2]) = (frame_ - count, equipChange_animeTime[3] - count, to);
        Draw_paramEffect(g, x, y, ANIME_DISP_MODE_COUNTER, from, counting_);
        if (frame_ < start) return;
        bool hops = frame_ < end;
        int height = hop_.py / pixel;
        int top = !hops || frame_ - start > settled && height < ground ? y : y + ground - height;
        hopLine_[0] = y + line;
        Draw_paramEffect(g, differenceX, top, hops ? ANIME_DISP_MODE_CLIPLINE : ANIME_DISP_MODE_NORMAL, difference, hopLine_,
            flg_sign: true, AppData.RESCOM2_SEB_NUMBER04);
    }
}
