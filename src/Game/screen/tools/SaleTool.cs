namespace form;

/// <summary>Puts sale marks on shops: they cost hearts, stay for some weeks and make the whole store popular.</summary>
sealed class SaleTool : Tool
{
    const int SaleSound = AppData.RESSOUND_SND_SE_03_SALE;

    public override string? Question => IsInside ? LT("どこに貼りますか(ﾊｰﾄ 10消費)") : null;

    public override void MarkPlaces() => screen_.SetPutTenantRect(TestForm.ShopsForSale);

    protected override void Select()
    {
        if (!IsInside || !screen_.ChPutSaleMark(X, Y, message: true)) return;
        if (p_data.num_heart < TenantData.SALE_HEART_DECRE)
        {
            screen_.Push("ハートが足りません");
            return;
        }
        apdat_.PlaySe(SaleSound);
        int percent = Building.PutOnSale(Building.tenant[Y][X].Head);
        Building.ResetUnderExplain();
        if (percent != 0) Building.SetUnderExplain(LT("ﾃﾞﾊﾟｰﾄ人気が <0>ｱｯﾌﾟ", percent));
        MarkPlaces();
    }

    public override void Draw(Graphics g, bool shows)
    {
        if (!shows) return;
        int[] at = Camera.ConvertScreenToCamera(TestForm.camera.cursor_pos);
        apdat_.DrawCommonSheet(g, at[0], at[1], Sheets.Common2.SaleTag, Pictures.Common2.SaleTag, 1);
    }
}
