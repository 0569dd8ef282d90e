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
        Packed.Read(Packed.Write(src.Serialize), dst.Deserialize);
        (dst.flg_spFloor, dst.flg_equipBonus, dst.regiUseCustomerId) = (0, 0, USER_NONE);
        Array.Fill(dst.userSpace, USER_NONE);
    }
}
