namespace form;

/// <summary>A shop's new level.</summary>
sealed class ShopLevelCard(TenantData shop) : GrowthCard(Rise)
{
    /// <summary>Price and fame before and after the new level.</summary>
    int[] oldFigures_ = [], newFigures_ = [];

    public override void Init()
    {
        base.Init();
        (oldFigures_, newFigures_) = (PriceAndFame(shop.tenant_lv - 1), PriceAndFame(shop.tenant_lv));

        int[] PriceAndFame(int level)
        {
            int[] figures = shop.GetTenantParamLv(level);
            return [figures[TenantData.PID_INCOME] * PriceScale, figures[TenantData.PID_TOPIC]];
        }
    }

    protected override void Close()
    {
        Pop();
        if (shop.tenant_bonusParam[TenantData.BONUSP_BONUS] > 0) Open(SubForm.TYPE_TENANT_BONUS, shop);
    }

    public override bool Settle()
    {
        shop.KeepPoints();
        return base.Settle();
    }

    public override void Draw(Graphics g)
    {
        const int priceY = 124, fameY = 147, figureX = 127, differenceX = 178, longPrice = 10_000;
        DrawWindow(g, 222, 155, "レベルアップ", 19, 63, 224, 176);
        GameView.AddTouch(GameView.ID_DLGCMD);
        apdat_.DrawBox2(g, 25, 114, 217, 167);
        DrawModelIcon(g, shop.Model, 44, 74);
        DrawLvUp(g, 51, 68);
        TextLayout.Draw(g, shop.Model.name_, 114, 77, 106, 12, SC_WINDOW_BLACK, 0, TopCenter);
        DrawLv(g, 154, 93);
        apdat_.DrawNumImage(g, Digits, shop.tenant_lv + 1, 171, 94);
        DrawTenantInfo(g, 60, priceY, 2);
        DrawTenantInfo(g, LanguageAddVersion() ? 54 : 55, fameY, 3);
        if (!ShowsDollars) apdat_.DrawMoneyIconG(g, Jp() ? 130 : figureX, priceY);
        int priceX = ShowsDollars && newFigures_[0] >= longPrice ? figureX + 10 : figureX;    // the word stands before it
        DrawGrowth(g, priceX, priceY, oldFigures_[0], Math.Min(newFigures_[0], FigureMax * PriceScale), differenceX, newFigures_[0] - oldFigures_[0], isPrice: true);
        DrawGrowth(g, figureX, fameY, oldFigures_[1], Math.Min(newFigures_[1], FigureMax), differenceX, newFigures_[1] - oldFigures_[1]);
        if (frame_ < End) return;
        DrawCommand(g, "次へ", 120, 181);
        apdat_.resCom2_.DrawSeb(g, 145, 186, AppData.RESCOM2_SEB_FINGER_L);
    }

    void DrawLvUp(Graphics g, int x, int y)
    {
        if (LanguageAddVersion()) DrawWord(g, "LEVEL UP!!", x - 7, y - 1, 64, 12, Graphics.GetColorOfRGB(255, 225, 56), Graphics.GetColorOfRGB(123, 42, 18));
        else g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_LVUP], x, y);
    }
}
