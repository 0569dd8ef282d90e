namespace form;

// What the tools say: a question, the price, or why something can't be done.
public partial class TestForm
{
    const int HelpLineHeight = 20;

    /// <summary>Room for the price behind a question.</summary>
    const string PriceGap = "　　　　　　　";

    static readonly int priceColor_ = Graphics.GetColorOfRGB(99, 101, 112), tooDearColor_ = Graphics.GetColorOfRGB(210, 0, 0);

    /// <summary>The line above the lower bar.</summary>
    void DrawBtmMessage(Graphics g)
    {
        if (Ages && IsEditing) constructBlinkWait_ = (constructBlinkWait_ + 1) % BlinkPeriod;
        if (Ages && tool_?.Carried != null && constructBlinkWait_ < BlinkOn) constructBlinkWait_++;    // what is carried is hidden longer
        if (!refusalOver_) Draw_hishoTalk(g);
        else if (tool_?.Question is { } question)
        {
            apdat_.Draw_helpMessage(g, tool_.Price == null ? question : question + PriceGap, HelpLineY);
            if (tool_.Price is { } price) DrawPrice(g, price);
        }
    }

    static int HelpLineY => Bottom - HelpLineHeight;

    void DrawPrice(Graphics g, int price) =>
        g.DrawString(YEN("万円", price), view_.GetSideSoftWidth() + 226, Bottom - 14, Graphics.ANCHOR_RIGHT, Money < price ? tooDearColor_ : priceColor_);

    /// <summary>Why the last attempt was refused.</summary>
    public void Draw_hishoTalk(Graphics g) => apdat_.Draw_helpMessage(g, Building.underExplain_str ?? "", HelpLineY);
}
