namespace form;

/// <summary>What another skill changes, before it happens.</summary>
sealed class SkillCard(TenantData shop, Service skill, Service? before) : GrowthCard(NoJingle, back: false)
{
    readonly string text_ = LT("<0>を装備した", skill.name_);

    public override void Draw(Graphics g)
    {
        const int iconWidth = 19;
        DrawWindow(g, 222, 145, "装備変更", 17, 68, 224, 189);
        g.SetColor(SC_WINDOW_BLACK);
        int left = (PageSize - g.StringWidth(text_) - iconWidth) / 2;
        DrawSkillIcon(g, skill, left, 73);
        g.DrawString(text_, left + iconWidth, 76);
        DrawModelIcon(g, shop.Model, 88, 93);
        int[] gain = skill.GetItemSub(before);
        DrawChange(0, 35, 130, shop.GetQuality(), shop.quality);
        DrawChange(1, 35, 148, shop.GetTopic(), shop.topic);
        DrawChange(2, 136, 130, shop.GetStock_max(), shop.stock_max);
        DrawChange(3, 136, 148, shop.GetUpkeep(), shop.upkeep);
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
