using system.billing;

namespace system.form;

// The pages, in 240 × 240 units in the middle of the view. What can be touched is registered while it is drawn.
public partial class BillingForm
{
    const int
        RESBILLING_SEB_OWNER_L = Sheets.Billing.OwnersAtRight,
        RESBILLING_SEB_OWNER_R = Sheets.Billing.OwnersAtLeft,
        RESBILLING_SEB_TICKET = Sheets.Billing.Ticket,
        RESBILLING_SEB_TALK_ASSIST00R = Sheets.Billing.ClerkAtFront,
        RESBILLING_SEB_TALK_ASSIST01R = Sheets.Billing.ClerkBehind,
        RESBILLING_SEB_FOUNDATION = Sheets.Billing.Stage,
        RESBILLING_SEB_JUMP_ASSIST01 = Sheets.Billing.Jump,
        RESBILLING_SEB_GET = Sheets.Billing.Get,
        RESBILLING_SEB_EFFECT00 = Sheets.Billing.Burst;

    /// <summary>The ticket shop's keeper, as talks show her.</summary>
    const int RESBILLING_IMG_OWNER = Pictures.Billing.Keeper;

    const int Middle = PageSize / 2;
    const int Left = Graphics.ANCHOR_LEFT, Centre = Graphics.ANCHOR_CENTER, Right = Graphics.ANCHOR_RIGHT;

    static readonly int
        Ink = Rgb(30, 30, 30), Text = Rgb(55, 55, 55), Label = Rgb(79, 79, 79), Cream = Rgb(255, 251, 240), White = Rgb(255, 255, 255),
        SoldOut = Rgb(255, 0, 0), PriceRim = Rgb(29, 73, 156), PriceText = Rgb(248, 248, 251),
        BarLine = Rgb(28, 64, 0), BarRim = Rgb(115, 196, 1), BarBody = Rgb(55, 123, 0), ListLine = Rgb(212, 216, 231), ListRim = Rgb(176, 185, 206),
        PriceColumn = Rgb(221, 224, 228), ChosenRow = Rgb(144, 229, 201), Dots = Rgb(178, 198, 213), Speech = Rgb(37, 35, 54),
        BannerLine = Rgb(19, 73, 130), BannerTop = Rgb(12, 175, 255), BannerBottom = Rgb(140, 228, 255), PlateBody = Rgb(236, 241, 249),
        BuyLine = Rgb(7, 57, 159), BuyRim = Rgb(206, 217, 152), BuyBody = Rgb(114, 140, 174), News = Rgb(0, 128, 255),
        ChoiceLine = Rgb(150, 153, 225), ChoiceRim = Rgb(85, 87, 171), ChoiceBody = Rgb(253, 253, 253);

    static int Rgb(int red, int green, int blue) => Graphics.GetColorOfRGB(red, green, blue);

    sealed class BillingPictures : ResourceManager { }

    static BillingPictures? resBilling_ { get => Only<BillingPictures>.Value; set => Only<BillingPictures>.Value = value; }

    public static void LoadResource() => resBilling_ ??= Boxes.LoadPictures<BillingPictures>("billing.dat");

    /// <summary>For the talk windows of other pages.</summary>
    public static Image? OwnerPicture
    {
        get
        {
            LoadResource();
            return resBilling_?.img[RESBILLING_IMG_OWNER];
        }
    }

    static void Sprite(Graphics g, int sheet, int x, int y, int frame = 0) => resBilling_?.DrawSeb(g, x, y, sheet, frame);

    static void WritePrice(Graphics g, string price, int x, int y)
    {
        g.SetColor(PriceText);
        g.DrawStringBold(price, x, y, PriceRim, Right);
    }

    int[] Command(Graphics g, string text, int x, int y, bool active, int margin = 1) =>
        apdat_.DrawCommand(g, text, x, y, Centre, active, margin, true, this, loopCounter_);

    public override void Draw(Graphics g)
    {
        const int quick = 2, belowStatusBar = 13;
        base.Draw(g);
        if (untilActiveHide_ || !Active()) return;
        if (worker_.State != Worker.THSTATE_NONE)
        {
            if (worker_.Frames >= quick) ConnectForm.DrawConnect(g);
            return;
        }
        try
        {
            Boxes.Page(g, formMan_.GetForm(0) == apdat_.frmTest_ ? belowStatusBar : 0, () => DrawPage(g));
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);    // the rest of this picture is missing; the page goes on
        }
    }

    void DrawPage(Graphics g)
    {
        switch (type_)
        {
            case TYPE_MARKET_NOTES:
                DrawWindow(g, 180, 180, $"{RuvodText.LT("購入の注意点")} {page_ + 1}/{marketNotes_.Length}", 7, 25, 9, WNDFLAG_LEFT_ARW | WNDFLAG_RIGHT_ARW);
                apdat_.DrawBox(g, 37, 55, 203, 202);
                textLay_!.Draw(g, 48, 70);
                break;
            case TYPE_HTTP_CONNECT_ERR:
                apdat_.DrawWindow(g, 190, 180, 0, RuvodText.LT("メッセージ"));
                apdat_.DrawBox(g, 34, 54, 206, 181);
                textLay_!.Draw(g, 40, 68);
                Command(g, RuvodText.LT("了解"), Middle, 189, active: true);
                GameView.AddTouch(GameView.ID_KEYCLICK);
                break;
            case TYPE_SHOP:
                DrawShop(g);
                break;
            case TYPE_BILLING_ITEM:
                DrawItem(g, item_!);
                break;
            case TYPE_RECEIVED_MARKET:
                DrawReport(g, task_!);
                break;
            case TYPE_SHOP_CHOICE:
                DrawChoice(g);
                break;
        }
    }

    void DrawShop(Graphics g)
    {
        int[] edges = DrawWindow(g, 222, 191, RuvodText.LT("チケットショップ"), 9, 21, 23, 0);
        var (left, top, right) = (edges[WNDRET_LEFT], edges[WNDRET_TOP], edges[WNDRET_RIGHT]);
        Boxes.FillRect3(g, left + 9, top + 4, 204, 18, BarLine, BarRim, BarBody);
        g.DrawString(RuvodText.LT("いらっしゃいませ"), Middle, top + 7, Centre, Cream);
        Boxes.FillRect3(g, left + 8, top + 23, 206, 110, ListLine, ListRim, White);
        Boxes.FillRect(g, left + 133, top + 25, 77, 106, PriceColumn);
        if (sales_ is { Length: > 0 })
        {
            GameView.AddTouch(g, GameView.ID_VSCROLLBAR, right - 6, top + 25, 3, 107, GameView.VALUE_SCROLL,
                TouchOption.Create([sales_.Length, SHOW_SALE_H, GameView.VALUE_SELECT]));
        }
        for (int row = 0; row < SHOW_SALE_H; row++) DrawRow(g, scrollValue_ + row, left, top + 27 + 17 * row, right);

        apdat_.DrawBox(g, left + 8, top + 134, left + 213, top + 171);
        string explanation = sales_ != null && (uint)select_ < sales_.Length ? sales_[select_].explain_ : "";
        if (explanation == "") explanation = RuvodText.LT("ﾌﾌﾌﾌ。\nどれにします");
        TextLayout.Draw(g, explanation, left + 8, top + 134, 190, 38, Speech, 5, Centre | Graphics.ANCHOR_MIDDLE);
        g.PushClip(0, top, PageSize, 168);
        Sprite(g, RESBILLING_SEB_OWNER_L, left + 200, top + 175, 1);
        g.PopClip();
        if (Config.DEBUG) DrawLogButtons(g, left, top, right);
    }

    void DrawRow(Graphics g, int index, int left, int y, int right)
    {
        if (index == select_) Boxes.FillRect(g, left + 12, y, 198, 16, ChosenRow);
        if (sales_ == null || index >= sales_.Length) return;
        var item = sales_[index];
        if (item.provisionType_ == MyBilling.TICKET_PRODUCT)
        {
            string[] name = item.name_.Split('|');
            Sprite(g, RESBILLING_SEB_TICKET, left + 20, y);
            g.DrawString(LF(",+40,"), name[0], left + 42, y + 2, Left, Label);    // elsewhere the number goes before the name
            apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, item.provisionValueI_, left + (Jp() ? 89 : 78), y + 3, 0, Right);
            if (name.Length > 1) g.DrawString(name[1], left + (Jp() ? 92 : 112), y + 2, Left, Label);
        }
        else g.DrawString(item.name_, left + 42, y + 2, Left, Label);

        if (item.state_ == BillingItem.STATE_PURCHASED) g.DrawString(RuvodText.LT("売り切れ"), left + 192, y + 3, Right, SoldOut);
        else WritePrice(g, Array.Exists(sales_, IsPriceMissing) ? "･･･" : item.price_, left + 192, y + 3);
        GameView.AddTouch(g, GameView.ID_SLIST, left + 12, y, 198, 16, Tv(GameView.VALUE_SELECT, index),
            TouchOption.Create(TouchOption.FLAG_MARKER).Margin(40, 0, 10, 10));
        if (index < SHOW_SALE_H - 1) Boxes.DrawDotLine(g, left + 12, y + 16, right - 13, y + 16, Dots);
    }

    static bool IsPriceMissing(BillingItem item) => item.state_ != BillingItem.STATE_PURCHASED && item.price_ == "";

    void DrawLogButtons(Graphics g, int left, int top, int right)
    {
        int middle = (left + right) / 2;
        apdat_.DrawBox(g, left - 5, top - 44, right + 5, top - 20);
        Button("過去の購入履歴", 0, middle - 55, 30, 12);
        Button("現在の購入状態", 1, middle + 55, 12, 30);

        void Button(string text, int value, int x, int beforeIt, int behindIt)
        {
            int[] area = Command(g, text, x, top - 38, select2_ == value);
            GameView.AddTouch(g, GameView.ID_KEYCLICK, area[0], area[1], area[2], area[3], value, TouchOption.Create().Margin(beforeIt, behindIt, 20, 20));
        }
    }

    void DrawItem(Graphics g, BillingItem item)
    {
        var (x, width) = Jp() ? (23, 193) : (21, 197);
        int[] edges = DrawWindow(g, 222, 191, RuvodText.LT("アイテムの購入"), 9, 21, 25, WNDFLAG_BOX);
        var (left, boxLeft, top, boxTop) = (edges[WNDRET_LEFT], edges[WNDRET_BOX_LEFT], edges[WNDRET_TOP], edges[WNDRET_BOX_TOP]);
        DrawTerms(g, top + 5);

        Boxes.DrawRect(g, x, boxTop + 12, width - 1, 53, BannerLine);
        Boxes.DrawGradation(g, x + 1, boxTop + 13, 0, width - 2, 52, BannerTop, BannerBottom);
        g.PushClip(0, 0, PageSize, boxTop + 65);
        Sprite(g, RESBILLING_SEB_TALK_ASSIST01R, boxLeft + 68, boxTop + 74);
        Sprite(g, RESBILLING_SEB_TALK_ASSIST00R, boxLeft + 84, boxTop + 74);
        Sprite(g, RESBILLING_SEB_OWNER_L, left + 128, boxTop + 73, 2);
        g.PopClip();

        Boxes.FillRect2(g, boxLeft + 35, 87, 132, 21, Label, PlateBody);
        if (item.provisionType_ == MyBilling.TICKET_PRODUCT)
        {
            string[] name = item.name_.Split('|');
            int digits = item.provisionValueI_.ToString().Length;
            Sprite(g, RESBILLING_SEB_TICKET, boxLeft + 39, boxTop + 27);
            apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, item.provisionValueI_, boxLeft + 57, boxTop + 31);
            if (name.Length > 2) g.DrawString(LF("10,,+2"), name[2], boxLeft + 57 + 9 * digits + (Jp() ? 3 : 5), boxTop + 30, Left, Label);
        }
        else g.DrawString(LF("10,+70,+3"), item.name_, boxLeft + 39, boxTop + 30, Left, Label);
        if (item.price_ != "") WritePrice(g, item.price_, boxLeft + 162, boxTop + 30);

        Boxes.FillRect3(g, x, boxTop + 67, width, 46, BuyLine, BuyRim, BuyBody);
        if (select_ == 1) Boxes.DrawRect(g, x + 2, boxTop + 69, width - 5, 41, Cream);
        GameView.AddTouch(g, GameView.ID_DLGSEL, x, boxTop + 67, width, 46, Tv(GameView.VALUE_SELECT, 1));
        g.DrawString(LF("10,,+1"), RuvodText.LT("規約に同意してﾏｰｹｯﾄへ移動"), Middle, boxTop + 89, Centre, Cream);
    }

    /// <summary>The key glows now and then: its text is to be read before buying.</summary>
    void DrawTerms(Graphics g, int y)
    {
        int[] area = Command(g, RuvodText.LT("利用規約を読む(必読)"), Middle, y, select_ == 0, 10);
        GameView.AddTouch(g, GameView.ID_DLGSEL, area[0], area[1], area[2], area[3], Tv(GameView.VALUE_SELECT, 0),
            TouchOption.Create(AppData.KeyIn(area), TouchOption.FLAG_TOUCH_F_RECT).Margin(5, 5, 5, 5));
    }

    void DrawReport(Graphics g, ApplyTask task)
    {
        const int burstBegin = 4, burstEnd = 20, burstStep = 4, still = 20, slide = 10, away = -80;
        int[] edges = DrawWindow(g, 214, 118, RuvodText.LT("報告"), 6, 4, 7, WNDFLAG_BOX);
        var (left, top) = (edges[WNDRET_BOX_LEFT], edges[WNDRET_BOX_TOP]);
        Sprite(g, RESBILLING_SEB_FOUNDATION, left + 4, top + 6);
        int jumps = Math.Max(1, resBilling_?.seb[RESBILLING_SEB_JUMP_ASSIST01]?.Length ?? 1);
        Sprite(g, RESBILLING_SEB_JUMP_ASSIST01, left + 46, top + 70, frame_ < still ? 0 : frame_ % jumps);
        Sprite(g, RESBILLING_SEB_TICKET, left + 24, top + 15);
        Sprite(g, RESBILLING_SEB_GET, left + 44, top + 18);
        if (frame_ is >= burstBegin and < burstEnd) Sprite(g, RESBILLING_SEB_EFFECT00, left + 32, top + 23, (frame_ - burstBegin) / burstStep);

        string[] name = task.name_.Split('|');
        string text = name.Length == 1 ? name[0] : Jp() ? $"{name[0]}{task.provisionValueI_}{name[1]}" : $"{task.provisionValueI_} {RuvodText.LT(name[0])}";
        g.PushClip(117, top + 16, 100, 16);
        g.DrawString(text, 167 + (frame_ < slide ? Graph.Easing(away, 0, slide, frame_, away) : 0), top + 16, Centre, News);
        g.PopClip();
        if (frame_ >= MAKET_ITEM_GET_END_FRAME)
        {
            g.PushClip(0, top + 41, PageSize, Math.Min(frame_ - MAKET_ITEM_GET_END_FRAME, PageSize - (top + 41)));
            TextLayout.Draw(g, RuvodText.LT("アイテムが無事に\n届きました"), left + 102, top + 41, 100, 30, Text, 4, Left);
            g.PopClip();
        }
        GameView.AddTouch(GameView.ID_DLGCMD);
    }

    void DrawChoice(Graphics g)
    {
        Boxes.FillRect3(g, 33, 67, 174, 107, ChoiceLine, ChoiceRim, ChoiceBody);
        apdat_.DrawBox(g, 42, 91, 198, 168);
        g.DrawString(RuvodText.LT("どちらに入店しますか"), Middle, 75, Centre, Text);
        string[] shops = ["ヴェルモラ商会", "チケットショップ"];
        for (int i = 0; i < shops.Length; i++)
        {
            int y = 102 + 37 * i;
            int[] area = Command(g, RuvodText.LT(shops[i]), 131, y + 2, select_ == i);
            GameView.AddTouch(g, GameView.ID_DLGSEL, area[0], area[1], area[2], area[3], Tv(GameView.VALUE_SELECT, i));
            g.PushClip(0, 0, PageSize, y + 16);
            Sprite(g, RESBILLING_SEB_OWNER_R, 55, y + 24 - i, i);
            g.PopClip();
        }
    }
}
