namespace form;

// What the tools say: a question, the price, or why something can't be done.
public partial class TestForm
{
    /// <summary>Room for the price behind a question.</summary>
    const string PriceGap = "　　　　　　　";

    static readonly int priceColor_ = Graphics.GetColorOfRGB(99, 101, 112), tooDearColor_ = Graphics.GetColorOfRGB(210, 0, 0);

    /// <summary>The line above the lower bar.</summary>
    void DrawBtmMessage(Graphics g)
    {
        if (IsEditing) constructBlinkWait_ = (constructBlinkWait_ + 1) % BlinkPeriod;
        if (state_ == STATE_TENANTMOVE && HasStart && constructBlinkWait_ < BlinkOn) constructBlinkWait_++;    // what is carried is hidden longer
        if (!refusalOver_)
        {
            Draw_hishoTalk(g);
            return;
        }
        int x = camera.cursor_address[0], y = camera.cursor_address[1];
        bool inside = Map.InGrid(x, y);
        string? text = state_ switch
        {
            STATE_BUILD when inside => LT("どこに設置しますか") + PriceGap,
            STATE_BUILD_ROAD when !HasStart => LT("どこから<0>を設置しますか", Model.name_),
            STATE_BUILD_ROAD => LT(inside ? "どこまで設置しますか" : "そこには建てられません"),
            STATE_DESTRUCT when inside => DestructQuestion(Building.tenant[y][x]),
            STATE_TENANTMOVE when !HasStart => LT("どの店舗を移動しますか"),
            STATE_TENANTMOVE => inside ? LT("どこに移動しますか") + PriceGap : LT("そこには移動できません"),
            STATE_SALE when inside => LT("どこに貼りますか(ﾊｰﾄ 10消費)"),
            _ => null,
        };
        if (text == null) return;
        apdat_.Draw_helpMessage(g, text, HelpLineY);
        if (state_ == STATE_BUILD) DrawPrice(g, PriceOf(Model.build_cost_, y));
        if (state_ == STATE_TENANTMOVE && HasStart && inside) DrawPrice(g, PriceOf(CostOfHeight, y));
    }

    static int HelpLineY => Bottom - 20;

    static string? DestructQuestion(Tenant cell) =>
        cell.chip_step != null ? LT(cell.chip_step.type_ == Tenant.TYPE_ESCALATOR ? "ｴｽｶﾚｰﾀも撤去できます" : "階段も撤去できます")
        : cell.chip_tenant != null ? LT("どこを撤去しますか") : null;

    void DrawPrice(Graphics g, int price) =>
        g.DrawString(YEN("万円", price), view_.GetSideSoftWidth() + 226, Bottom - 14, Graphics.ANCHOR_RIGHT, Money < price ? tooDearColor_ : priceColor_);

    /// <summary>Why the last attempt was refused.</summary>
    public void Draw_hishoTalk(Graphics g) => apdat_.Draw_helpMessage(g, Building.underExplain_str ?? "", HelpLineY);
}
