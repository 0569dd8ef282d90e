namespace data_lumo;

public partial class TenantData
{
    public void Serialize(OutputStream os) => Fields(new(os));
    public void Deserialize(InputStream stream) => Fields(new(stream));

    void Fields(RecordFields fields)
    {
        fields.Short(ref tenant_lv, 0, LV_MAX - 1);
        fields.Int(ref tenant_numCustomer);
        fields.Shorts(tenant_bonusParam);
        fields.Short(ref quality);
        fields.Short(ref serving);
        fields.Short(ref topic);
        fields.Short(ref romance);
        fields.Short(ref income);
        fields.Short(ref upkeep);
        fields.Short(ref stock_max);
        fields.Short(ref stock);
        fields.Short(ref bonus_num);
        for (int year = 0; year < report_month_plus.Length; year++)
        {
            for (int month = 0; month < report_month_plus[year].Length; month++)
            {
                fields.Int(ref report_month_plus[year][month]);
                fields.Int(ref report_month_minus[year][month]);
            }
        }
        fields.Short(ref number_shop);
        fields.Shorts(service_id, -1, apdat_.service.Length - 1);
        fields.Short(ref num_serviceEquip, 0, ITEM_MAX);
        fields.Bools(service_onOff);
        fields.Int(ref flg_spFloor);
        fields.Int(ref flg_equipBonus);
        fields.Short(ref sale_point);
        fields.Short(ref slot_nowIndex, 0, ITEM_MAX);
        fields.Short(ref slot_release);
        fields.Short(ref slot_point);
        fields.Short(ref service_knowhow);
        fields.Short(ref regiUseCustomerId, USER_NONE, HumanManager.HUMAN_MAX - 1);
        fields.Shorts(userSpace, USER_NONE, HumanManager.HUMAN_MAX - 1);
    }

    /// <summary>Takes a shop's business to a new place, where special floors, equipment and users are found anew.</summary>
    public static void Copy(TenantData src, TenantData dst)
    {
        (dst.tenant_lv, dst.tenant_numCustomer) = (src.tenant_lv, src.tenant_numCustomer);
        src.tenant_bonusParam.CopyTo(dst.tenant_bonusParam, 0);
        (dst.quality, dst.serving, dst.topic, dst.romance) = (src.quality, src.serving, src.topic, src.romance);
        (dst.income, dst.upkeep, dst.stock_max, dst.stock, dst.bonus_num) = (src.income, src.upkeep, src.stock_max, src.stock, src.bonus_num);
        for (int year = 0; year < src.report_month_plus.Length; year++)
        {
            src.report_month_plus[year].CopyTo(dst.report_month_plus[year], 0);
            src.report_month_minus[year].CopyTo(dst.report_month_minus[year], 0);
        }
        dst.number_shop = src.number_shop;
        src.service_id.CopyTo(dst.service_id, 0);
        src.service_onOff.CopyTo(dst.service_onOff, 0);
        (dst.num_serviceEquip, dst.sale_point) = (src.num_serviceEquip, src.sale_point);
        (dst.slot_nowIndex, dst.slot_release, dst.slot_point) = (src.slot_nowIndex, src.slot_release, src.slot_point);
        dst.service_knowhow = src.service_knowhow;
        (dst.flg_spFloor, dst.flg_equipBonus, dst.regiUseCustomerId) = (0, 0, USER_NONE);
        Array.Fill(dst.userSpace, USER_NONE);
    }
}
