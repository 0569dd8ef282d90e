namespace form;

/// <summary>What another skill changes, before it happens.</summary>
sealed class SkillCard() : GrowthCard(NoJingle, back: false)
{
    string text_ = "";

    public override void Init()
    {
        base.Init();
        text_ = LT("<0>を装備した", SlotsPage.service_change!.name_);
    }

    public override void Draw(Graphics g)
    {
        const int iconWidth = 19;
        DrawWindow(g, 222, 145, "装備変更", 17, 68, 224, 189);
        g.SetColor(SC_WINDOW_BLACK);
        int left = (DesignSize - g.StringWidth(text_) - iconWidth) / 2;
        DrawSkillIcon(g, SlotsPage.service_change, left, 73);
        g.DrawString(text_, left + iconWidth, 76);
        DrawModelIcon(g, Model, 88, 93);
        int[] gain = SubForm.GetItemSub(SlotsPage.service_change!, SlotsPage.serviceSelect_equip);
        DrawChange(0, 35, 130, Shop.GetQuality(), Shop.quality);
        DrawChange(1, 35, 148, Shop.GetTopic(), Shop.topic);
        DrawChange(2, 136, 130, Shop.GetStock_max(), Shop.stock_max);
        DrawChange(3, 136, 148, Shop.GetUpkeep(), Shop.upkeep);
        DrawCardMark(g, 211, 181);
        GameView.AddTouch(GameView.ID_DLGCMD);

        void DrawChange(int figure, int x, int y, int shown, int full)
        {
            bool isLeft = x == 35;
            TextLayout.Draw(g, skillFigures_[figure], x - SkillFigureWidth / 2, y, SkillFigureWidth, 13, SC_WINDOW_BLUE, 0, TopCenter);
            DrawGrowth(g, isLeft ? 74 : 181, y, shown, Math.Min(full + gain[figure], FigureMax), isLeft ? 101 : 208, gain[figure]);
        }
    }
}
