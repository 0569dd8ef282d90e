namespace data_lumo;

public partial class TenantData
{
    public void SetParamData() => throw new NotImplementedException();
    public void SetParamData(int flg_efEquip, TenantData? equipTenantData) => throw new NotImplementedException();
}
