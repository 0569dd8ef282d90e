namespace form;

// Sale marks: they cost hearts, stay for some weeks and make the whole store popular.
public partial class TestForm
{
    const int SaleSound = AppData.RESSOUND_SND_SE_03_SALE;

    void UpdateSale()
    {
        if (buildEffectWait_ > 0) buildEffectWait_--;
        if (IsSelected()) ConfirmSale(camera.cursor_address[0], camera.cursor_address[1]);
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) LeaveTool();
        else ToggleHint();
    }

    void ConfirmSale(int x, int y)
    {
        if (!Map.InGrid(x, y) || !ChPutSaleMark(x, y, true)) return;
        if (p_data.num_heart < TenantData.SALE_HEART_DECRE)
        {
            Push(SubForm.MakeDialog("ハートが足りません"));
            return;
        }
        p_data.SubHeart(TenantData.SALE_HEART_DECRE);
        apdat_.PlaySe(SaleSound);
        var head = Building.tenant[y][x].Head;
        head.tenantData!.PutSaleMark();
        int points = p_data.Cal_departSalePoint(PlayerData.SALEPID_SALE, head.chip_tenant!.season_id);
        p_data.SetEf_fireWork(head);
        Building.ResetUnderExplain();
        int percent = GameUtil.RateConvert(points, 0, p_data.GetFeverPoint(), 0, 100, true);
        if (percent != 0) Building.SetUnderExplain(LT("ﾃﾞﾊﾟｰﾄ人気が <0>ｱｯﾌﾟ", percent));
        SetPutTenantRect(None);
    }

    /// <summary>Only a finished shop without a mark takes one; equipment never does.</summary>
    public bool ChPutSaleMark(int address_x, int address_y, bool message)
    {
        if (!Building.ChSetSpace(address_x, address_y)) return Refuse(Map.OutsideText, message);
        var cell = Building.tenant[address_y][address_x];
        bool takes = cell is { flg_exist: true, chip_tenant: not null, construction_cnt: < 1 }
            && cell.Head is { tenantData.sale_point: < 1, chip_tenant: { type_: Tenant.TYPE_TENANT, kind_: not TenantData.KIND_EQUIPMENT } };
        return takes || Refuse("そこには貼れません", message);
    }
}
